/*
 * Follows a log from the call that makes it to the attribution event and the HTTP record, and
 * checks the queue and the plain requests beneath. The base class supplies the network and the
 * event service: Answer decides the reply, Sent keeps the requests, and Story collects events and
 * callbacks. Host.Step and Host.Run let the frames pass in which requests go out.
 */
namespace Pelmora.Tests;

using System.Text.Json;
using orvane.Client.IAP;
using orvane.Client.Util;
using Pelmora.Engine;

using EventLog = orvane.Client.Log.Log;
using Map = Dictionary<string, object>;

public class LogTests : PlatformTest
{
    /// <summary>
    /// The order counts: the whole list is compared in sequence, and the test picks I_PID as the
    /// fourth value and I_LogDes as the last.
    /// </summary>
    static readonly string[] recordKeys =
    [
        "I_LogId", "I_LogDetailId", "I_CountryCD", "I_PID", "I_GameVersion", "I_UDID", "I_PlatformADID", "I_OS", "I_DeviceOSVersion",
        "I_DeviceModel", "I_UserTimeZone", "I_TimeZone", "I_Now", "I_LanguageCD", "I_SDKVersion", "I_ConnectIP", "I_LocalIP", "I_GameCode",
        "I_ChannelType", "I_PaymentPlatform", "I_Store", "I_PackageName", "I_LogDes",
    ];

    [Fact]
    public void A_log_keeps_its_ids_details_and_keys_in_order()
    {
        _ = EventLog.Instance;
        TellsEvents = true;
        Map map = new() { ["uid"] = 5_000_000_000, ["zeta"] = "Zoë", ["alpha"] = 0.5, ["btn_type"] = 3 };
        EventLog.SendGameLog("button", "slot", map, _ => Story.Add("answered"));
        Host.Step(2);
        Assert.Equal("button_slot[uid=5000000000,zeta=Zoë,alpha=0.5,btn_type=3] answered", Story.Take());
        // The game log ends as an event and a callback without a request. Only the Orvane log
        // below, made once a player is known, is sent.
        Assert.Empty(Sent);

        Util.BackendPlayerID = "P1";
        EventLog.SendOrvaneLog("orvane_util", "pause", map, _ => Story.Add("answered"));
        Host.Step(2);
        Assert.Equal("orvane_util_pause[uid=5000000000,zeta=Zoë,alpha=0.5,btn_type=3] answered", Story.Take());

        JsonElement call = BodyOf(Assert.Single(Sent));
        Assert.Equal("orvane_util_pause", call.GetProperty("name").GetString());
        // JSON lies inside JSON here: the request holds "body" as text, that text holds
        // "quenlo_log" as text, and only this one is the record. Its last value, I_LogDes, is JSON
        // text once more.
        string record = JsonDocument.Parse(call.GetProperty("body").GetString()!).RootElement.GetProperty("quenlo_log").GetString()!;
        JsonElement[] values = [.. JsonDocument.Parse(record).RootElement.EnumerateObject().Select(property => property.Value)];
        Assert.Equal(recordKeys, JsonDocument.Parse(record).RootElement.EnumerateObject().Select(property => property.Name));
        Assert.Equal(("orvane_util", "pause", "P1"), (values[0].GetString(), values[1].GetString(), values[3].GetString()));
        Assert.Equal("""{"uid":5000000000,"zeta":"Zo\u00EB","alpha":0.5,"btn_type":3}""", values[^1].GetString());
    }

    [Theory]
    [InlineData(Zone.REAL, "REAL 로그 전송은 비활성화 되었습니다.")]
    [InlineData(Zone.QA, "QA/DEV 로그 전송은 비활성화 되었습니다.")]
    public void The_zone_words_the_answer(Zone zone, string message)
    {
        Util.CreateOrvaneHost(zone, null);
        EventLog.SendGameLog("a", "b", new Map(), result => Story.Add($"{result.Code},{result.DetailCode},{result.Message}"));
        // The answer is already there before any frame has run, and it counts as a success
        // although sending is switched off.
        Assert.Equal($"Success,700002,{message}", Story.Take());
        Host.Step(2);
    }

    [Theory]
    [InlineData(StoreOption.GooglePlayStore, "0")]
    [InlineData(StoreOption.AppleInAppStore, "1")]
    [InlineData(StoreOption.OneStore, "2")]
    [InlineData(StoreOption.Xsolla, "4")]
    [InlineData(StoreOption.Palqo, "3")]
    [InlineData(StoreOption.Deskora, "3")]
    [InlineData(StoreOption.MicrosoftStore, "5")]
    [InlineData(StoreOption.None, "100")]
    public void The_store_that_is_paid_has_a_number(StoreOption store, string number)
    {
        IAP.SetMarketStore(store);
        // The text starts with "body=", which the range cuts off to leave plain JSON.
        JsonElement record = JsonDocument.Parse(new OrvaneHttpRequests().ToString()["body=".Length..]).RootElement;
        Assert.Equal(number, record.GetProperty("I_PaymentPlatform").GetString());
        // An unknown player is written as null, while a missing description is an empty text.
        Assert.Equal((JsonValueKind.Null, ""), (record.GetProperty("I_PID").ValueKind, record.GetProperty("I_LogDes").GetString()));
    }

    [Fact]
    public void Logs_wait_for_the_first_frame_and_the_newest_of_a_collector_wins()
    {
        void post(string endpoint, string detail) => OrvaneHttp.MakeApiCall(endpoint, "https://log.test/", "id", detail, new Map(), text => Story.Add($"{detail}:{text}"));
        Answer = _ => Json("taken", 500);
        // Before the first frame, log 3 replaces log 1 of the same endpoint, and log 2 stays
        // because its endpoint differs. Once frames have run, 4 and 5 both go out.
        post("a", "1");
        post("b", "2");
        post("a", "3");
        Host.Run(0.5);
        post("a", "4");
        post("a", "5");
        Host.Run(0.5);

        // Sorted, because the order of the answers is not part of the promise. The text is passed
        // on even with status 500.
        Assert.Equal("2:taken 3:taken 4:taken 5:taken", string.Join(' ', Story.Take().Split(' ').Order()));
        Assert.StartsWith("body={\"I_LogId\":\"id\",\"I_LogDetailId\":\"", TextOf(Sent[0]));
        Assert.DoesNotContain("logkey", Sent[0].Headers.Keys);
    }

    [Fact]
    public void Questions_are_sent_as_they_are_asked()
    {
        Answer = _ => Json("gone", 404);
        string[] answers = ["", "", "", ""];
        OrvaneHttp.MakeApiCall(OrvaneHttp.Mode.Get, "https://a.test", null, new Dictionary<string, string> { ["a"] = "b" }, text => answers[0] = text);
        OrvaneHttp.MakeApiCall(OrvaneHttp.Mode.Put, "https://a.test", new Dictionary<string, string> { ["Content-Type"] = "text/plain", ["X-A"] = "b" }, null, text => answers[1] = text);
        OrvaneHttp.MakeApiCall(OrvaneHttp.Mode.Get, "https://a.test", null, null, text => answers[2] = text, form: new Dictionary<string, string> { ["a b"] = "c&d" });
        OrvaneHttp.Instance.StartRoutine(OrvaneHttp.Get("https://a.test", text => answers[3] = text));
        Host.Run(0.5);

        // The first three callbacks get the text of the reply, but the routine made by Get passes
        // on the status.
        Assert.Equal(["gone", "gone", "gone", "404"], answers);
        // False sorts before true, so the GET with a body comes first, then the one without, then
        // POST and PUT.
        List<WebRequest> sent = [.. Sent.OrderBy(request => request.Method).ThenBy(request => request.Body is null)];
        Assert.Equal(("GET", "{\"a\":\"b\"}", "application/json"), (sent[0].Method, TextOf(sent[0]), sent[0].Headers["Content-Type"]));
        // A form turns the request into a POST although Mode.Get was asked for.
        Assert.Equal(("POST", "a%20b=c%26d"), (sent[2].Method, TextOf(sent[2])));
        Assert.Equal(("PUT", "text/plain", "b"), (sent[3].Method, sent[3].Headers["Content-Type"], sent[3].Headers["X-A"]));
    }
}
