/*
 * Sends JSON messages to the host object the way a plug-in would and checks which callback hears
 * them and what is stored. Register hands out a numbered callback that writes to Story, and
 * Receive delivers a message that names such a number or a page. Story.Take also empties the
 * story, so each check sees only what came since the last one.
 */
namespace Pelmora.Tests;

using Keltro;
using orvane.Client;
using orvane.Client.Info;
using orvane.Client.Util;
using orvane.Client.WebView;
using Pelmora.Engine;
using Pelmora.StandIns;

public class HostMessageTests : PlatformTest
{
    int Register(string name) => OrvaneNativeCallBackManager.AddReturnMessage(answer => Story.Add($"{name}:{answer.GetInt("WebViewState")}"));

    static void Receive(string message) => SceneObject.Find(Util.OrvaneObject.SceneObject.Name)!.Send("Callback", message);

    [Fact]
    public void Answers_find_who_asked_by_number()
    {
        // Numbers count up from zero, and a null callback uses one up as well.
        Assert.Equal((0, 1, 2), (OrvaneNativeCallBackManager.AddReturnMessage(null), Register("a"), Register("b")));
        Receive("""{"callBackNum":"2","WebViewState":"0"}""");
        // The second answer to number 2 is heard too, so an answer does not use up the
        // registration. The unknown number, the text that is no JSON and the removed callback
        // leave no trace in the story.
        Receive("""{"callBackNum":"2","WebViewState":"1"}""");
        Receive("""{"callBackNum":"9"}""");
        Receive("nonsense");
        OrvaneNativeCallBackManager.RemoveReturnMessage(1);
        Receive("""{"callBackNum":1}""");
        Assert.Equal("b:0 b:1", Story.Take());
    }

    /// <summary>
    /// Case does not matter in "TRUE", night outranks day when both are agreed to, and the
    /// agreement to all outranks a refused day. Without any of the three keys the choice is AllOff.
    /// </summary>
    [Theory]
    [InlineData("\"DayPushAgreement\":\"TRUE\"", "DayOnly")]
    [InlineData("\"DayPushAgreement\":\"true\",\"NightPushAgreement\":\"true\"", "NightOnly")]
    [InlineData("\"AllPushAgreement\":\"true\",\"DayPushAgreement\":\"no\"", "AllOn")]
    [InlineData("\"Other\":\"true\"", "AllOff")]
    public void The_terms_page_also_asks_for_notifications(string choice, string kept)
    {
        int number = Register("terms");
        string message = $$"""{"callBackNum":"{{number}}","WebViewState":"3","WebLocation":"My_TermsInfo",{{choice}}}""";
        Receive(message);
        Assert.Equal(("terms:3", kept), (Story.Take(), OrvaneHost.GetTempNotificationInfo()));

        OrvaneHost.RemoveTempNotificationInfo();
        // Without a player the choice was only kept for later; with one it goes to the player's
        // preferences. The message comes twice, yet P1 is listed once.
        Util.BackendPlayerID = "P1";
        Receive(message);
        Receive(message);
        Host.Run(1);
        Assert.Equal(("terms:3 terms:3", ""), (Story.Take(), OrvaneHost.GetTempNotificationInfo()));
        Assert.Equal(("1", ", P1", "P1"), (Preferences.Get("GetTermsInfo+P1"), Preferences.Get("GetTermsInfo"), Preferences.Get("LPID")));
    }

    [Fact]
    public void Promotions_follow_each_other()
    {
        WebView.promotionCallBackNum = Register("promotions");
        WebView.promotionURLs.AddRange([new PromotionInfoData(), new PromotionInfoData(), new PromotionInfoData()]);
        // Each closed page takes one promotion off the list, 3 to 2, 1 and 0. The caller hears
        // nothing until the last is closed, and then its number is reset to -1.
        foreach (int left in new[] { 2, 1, 0 })
        {
            Assert.Equal("", Story.Take());
            Receive("""{"WebViewState":"1","WebLocation":"Promotion"}""");
            Assert.Equal(left, WebView.promotionURLs.Count);
        }
        Assert.Equal(("promotions:1", -1), (Story.Take(), WebView.promotionCallBackNum));
    }

    /// <summary>The portal's token is good for an hour; the game asks for another twice as often.</summary>
    [Fact]
    public void The_portals_token_is_renewed_while_the_game_runs()
    {
        KeltroPrefs.SetLocalValue(OrvaneHost.PORTAL_TOKEN_KEY, "old");
        KeltroPrefs.SetLocalValue(OrvaneHost.PORTAL_PLAYER_KEY, "P1");
        Answer = _ => Json("""{"ResultCode":1,"IDToken":"id","AccessToken":"new"}""");
        _ = Util.OrvaneObject;
        Host.Step();
        for (int i = 0; i < 5; i++)
        {
            Host.Pause(true);
            Host.Pause(false);
        }

        // Four steps of 600.1 seconds make 2400.4, past one half hour but short of two. A single
        // request is expected, so the five pauses before must not add any.
        Host.Step(4, 600.1);
        WebRequest request = Assert.Single(Sent, sent => sent.Url.EndsWith("/api/GetRefreshAccessToken/"));
        Assert.Equal("old", BodyOf(request).GetProperty("AccessToken").GetString());
        Assert.Equal("point :: SetPQRefresh, HasKey :: True", BodyOf(request).GetProperty("etc").GetString());
        Assert.Equal(("id", "new", "new"), (Util.PalqoIDToken, Util.PalqoToken, KeltroPrefs.GetLocalValue(OrvaneHost.PORTAL_TOKEN_KEY)));

        // Another result code leaves the stored token alone. A success without an AccessToken
        // empties it, and from then on no renewal is sent, even over eight more steps.
        Answer = _ => Json("""{"ResultCode":"2"}""");
        Host.Step(4, 600.1);
        Assert.Equal("new", KeltroPrefs.GetLocalValue(OrvaneHost.PORTAL_TOKEN_KEY));
        Answer = _ => Json("""{"ResultCode":"1","IDToken":"id"}""");
        Host.Step(4, 600.1);
        Assert.Equal("", KeltroPrefs.GetLocalValue(OrvaneHost.PORTAL_TOKEN_KEY));
        Sent.Clear();
        Host.Step(8, 600.1);
        Assert.Empty(Sent);
    }

    /// <summary>Where there is no plug-in, every question still gets an answer.</summary>
    [Fact]
    public void A_desktop_answers_in_the_plug_ins_place()
    {
        DesktopPlugin plugin = new();
        PageVisit.Present = visit => visit.End();
        _ = Util.OrvaneObject;
        plugin.Call(NativePlugin.WebView, "ShowWebView", 3, "{}", Register("page"), "");
        plugin.Call(NativePlugin.WebView, "ShowWebView", "https://a.test", 0);
        plugin.Call(NativePlugin.TZService, "GetTZPlayerID", "OrvaneGameObject", "TZPlayerIDCallBack");
        // The visit ends as soon as it is presented, but the answers must wait for a later frame.
        Assert.Equal("", Story.Take());
        Host.Run(0.5);
        Assert.Equal(("page:2", DeviceFacts.UniqueId), (Story.Take(), Util.TZPlayerInfo!.TZDeviceID));
        Assert.Equal(32, ((string)plugin.Call(NativePlugin.CorePlayer, "GetAndroidID")!).Length);
    }
}
