/*
 * Runs RestClient against scripted replies: a test sets Answer, which produces the reply to each
 * attempt, then sends a request and steps the host until the handle reports isDone. Sent holds the
 * attempts that went out, so their number, headers, bodies and timeouts can be compared with what
 * the caller was told. GlobalTime.Instance is shared with the client, which sets it from the ts of
 * some replies, so tests that expect it to keep its time give it a known value first.
 */
namespace Pelmora.Tests;

using Keltro.Net;
using Keltro.Net.Client;
using Nibo;
using Pelmora.Engine;

public class RestClientTests : NetworkTest
{
    readonly RestClient client;

    public RestClientTests() => client = New<RestClient>();

    /// <summary>
    /// Returns once the handle is done, so callers can read data and Sent straight away. The 10 is
    /// the timeout that each attempt carries, and retry counts the attempts allowed after the
    /// first.
    /// </summary>
    IRequest<UserCoreResponse> Ask(int retry, Action<UserCoreResponse>? onComplete = null)
    {
        IRequest<UserCoreResponse> request = client.Post("https://server.test/api", new() { ["req"] = "user_core" }, onComplete, 10, retry);
        Assert.True(Host.RunUntil(() => request.isDone));
        return request;
    }

    /// <summary>What the caller gets when every try ends the same way, and how many there are.</summary>
    [Theory]
    [InlineData("lost", 0, 1, false, 0, "No connection to the server")]
    [InlineData("lost", 3, 4, false, 0, "No connection to the server")]
    [InlineData("late", 3, 4, false, 0, "The server doesn't answer")]
    [InlineData("503", 3, 4, false, 503, "HTTP 503")]
    [InlineData("404", 0, 1, false, 404, "HTTP 404")]
    [InlineData("", 3, 4, true, 200, "Json parsing error (200)")]
    [InlineData("{\"user\":{\"coin\":", 3, 4, true, 200, "Json parsing error (200)")]
    [InlineData("{\"user\":{\"coin\":\"many\"}}", 0, 1, true, 200, "Json parsing error (200)")]
    [InlineData("<html>", 0, 1, true, 200, "Json parsing error (200)")]
    public void A_failure_is_tried_again_and_then_told(string reply, int retry, int tries, bool isSuccess, int status, string error)
    {
        // A known time makes a wrongly adopted ts visible: the 503 and 404 replies carry ts 5,
        // which must not reach the clock.
        GlobalTime.Instance.SetTimeStamp(1_800_000_000);
        Answer = _ => reply switch
        {
            "lost" => throw new HttpRequestException(),
            "late" => throw new OperationCanceledException(),
            "503" or "404" => Json("{\"ts\":5}", int.Parse(reply)),
            _ => Json(reply),
        };

        UserCoreResponse told = Ask(retry).data!;

        // A body that can't be parsed still has isSuccess true and status 200, because the reply
        // itself arrived; ret 1 and the error text tell the failure. An empty or cut-off body uses
        // up its retries: 1 + 3 = 4 tries.
        Assert.Equal((tries, isSuccess, 1, error, status), (Sent.Count, told.isSuccess, told.ret, told.error, told.statusCode));
        Assert.Null(told.user);
        // The clock runs on by whole elapsed seconds, so taking those off again must give the
        // starting value.
        Assert.Equal(1_800_000_000, GlobalTime.Instance.GetTimeStamp() - (long)Clock.RealNow);
        // A third of a second lies between tries. Four tries have three waits and end after 1.0 to
        // 1.2 seconds; a single try has no wait.
        Assert.InRange(Clock.RealNow, (tries - 1) / 3.0, ((tries - 1) / 3.0) + 0.2);
        // The id belongs to the request, not to the attempt, so repeats can be recognised as the
        // same request.
        Assert.Single(Sent.Select(request => request.Headers["X-Request-Id"]).Distinct());
        Assert.All(Sent, request => Assert.Equal(10, request.Timeout));
    }

    [Fact]
    public void Each_kind_of_failure_has_its_own_tries()
    {
        int count = 0;
        // Odd replies are status 500 and even ones are empty bodies, so by the seventh each kind
        // has failed three times. With one common count, retry 3 would end after the fourth reply.
        // The arm for 7 comes first because 7 is odd too.
        Answer = _ => ++count switch { 7 => Json("{\"ret\":0}"), var odd when odd % 2 == 1 => Json("", 500), _ => Json("") };

        Assert.True(Ask(3).isSuccess);
        Assert.Equal(7, count);
    }

    [Fact]
    public void One_request_does_not_use_up_the_tries_of_another()
    {
        Answer = _ => throw new HttpRequestException();
        IRequest<ClientResponse> stubborn = client.Post<ClientResponse>("https://server.test/1", [], 10, 3);
        IRequest<ClientResponse> once = client.Post<ClientResponse>("https://server.test/2", [], 10, 0);

        Assert.True(Host.RunUntil(() => stubborn.isDone && once.isDone));
        // The last digit of the address tells the two requests apart: 1 + 3 tries for the first,
        // one for the second.
        Assert.Equal((4, 1), (Sent.Count(r => r.Url.EndsWith('1')), Sent.Count(r => r.Url.EndsWith('2'))));
        Assert.Equal(2, Sent.Select(request => request.Headers["X-Request-Id"]).Distinct().Count());
    }

    [Fact]
    public void A_refusal_is_not_tried_again_and_still_sets_the_clock()
    {
        Answer = _ => Json("{\"ret\":5,\"error\":\"blocked\",\"ts\":1800000500,\"isSuccess\":false,\"statusCode\":3}");

        IRequest<UserCoreResponse> request = Ask(3);

        Assert.False(request.isSuccess);
        // The body claims isSuccess false and statusCode 3, yet data shows what the transport saw,
        // true and 200. The handle's own isSuccess is false because ret is not zero.
        Assert.Equal((true, 5, "blocked", 200), (request.data!.isSuccess, request.data.ret, request.data.error, (int)request.data.statusCode));
        Assert.Single(Sent);
        Assert.Equal(1_800_000_500, GlobalTime.Instance.GetTimeStamp());
    }

    [Fact]
    public void A_reply_without_a_time_leaves_the_clock_alone()
    {
        GlobalTime.Instance.SetTimeStamp(1_800_000_000);
        Assert.True(Ask(0).isSuccess);
        Host.Run(1.5);
        // Of the 1.5 seconds that ran, one whole second is counted.
        Assert.Equal(1_800_000_001, GlobalTime.Instance.GetTimeStamp());
    }

    /// <summary>News of missions can be stamped ahead of the server's time, and a second try can get the answer to the first.</summary>
    [Theory]
    [InlineData(false, 0, 5, 5)]
    [InlineData(false, 1, -5, 0)]
    [InlineData(true, 0, 5, 0)]
    [InlineData(true, 0, 500, 500)]
    public void The_clock_goes_by_answers_that_are_of_now(bool isMission, int losses, int told, int expected)
    {
        const long Now = 1_800_000_000;
        GlobalTime.Instance.SetTimeStamp(Now);
        // The counter runs down with each attempt: with losses at 1 the first try throws and the
        // second is answered. That late answer, 5 seconds behind, is ignored, as is mission news 5
        // seconds ahead, but mission news 500 seconds ahead moves the clock.
        Answer = _ => losses-- > 0 ? throw new HttpRequestException() : Json($"{{\"ts\":{Now + told}}}");
        IRequest request = isMission
            ? client.Post<MissionResponse>("https://server.test/api", [], 10, 3)
            : client.Post<UserCoreResponse>("https://server.test/api", [], 10, 3);
        Assert.True(Host.RunUntil(() => request.isDone));
        // Tops the running time up to 1.1 seconds whether or not a retry took part of it, so the
        // clock may be at most one second past the expected value.
        Host.Run(1.1 - Clock.RealNow);
        Assert.InRange(GlobalTime.Instance.timeStamp, Now + expected, Now + expected + 1);
    }

    [Fact]
    public void The_callback_runs_before_the_handle_is_done()
    {
        // Declared apart from the call because the callback reads it. That works only while Post
        // returns before it runs the callback, which the empty Story confirms.
        IRequest<UserCoreResponse>? request = null;
        request = client.Post<UserCoreResponse>("https://server.test/api", [], _ => Story.Add($"{request!.isDone},{request.data is null}"), 10, 0);
        Assert.Equal("", Story.Take());

        Assert.True(Host.RunUntil(() => request.isDone));
        Assert.Equal("False,True", Story.Take());
        Assert.NotNull(request.data);
    }

    [Fact]
    public void An_error_in_a_callback_does_not_keep_others_waiting()
    {
        Assert.True(Ask(0, _ => throw new InvalidOperationException("broken screen")).isSuccess);
        Assert.Contains("broken screen", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Bodies_are_plain_ASCII_and_carry_the_default_keys()
    {
        client.AddDefaultMessage("userid", 7L);
        client.AddDefaultMessage("old", 1);
        client.RemoveDefaultMessage("old");
        Dictionary<string, object> body = new() { ["userid"] = 5, ["nick"] = "Zoë \"☂\"\n" };
        IRequest<ClientResponse> post = client.Post<ClientResponse>("https://server.test/api", body, 10, 0);
        // Changes made after Post must not reach the request, so both the caller's dictionary and
        // the default keys are emptied before the host runs.
        body.Clear();
        client.ClearDefaultMessages();
        IRequest<ClientResponse> get = client.Get<ClientResponse>("https://server.test/api", 10, 0);
        Assert.True(Host.RunUntil(() => post.isDone && get.isDone));

        // Two requests at once may leave in either order.
        WebRequest posted = Assert.Single(Sent, request => request.Method == "POST");
        Assert.Equal("{\"userid\":7,\"nick\":\"Zo\\u00EB \\\"\\u2602\\\"\\n\"}", TextOf(posted));
        Assert.Equal(("application/json", "max-age=0, no-cache, no-store", "no-cache"),
            (posted.Headers["Content-Type"], posted.Headers["Cache-Control"], posted.Headers["Pragma"]));
        Assert.Null(Assert.Single(Sent, request => request.Method == "GET").Body);
    }
}
