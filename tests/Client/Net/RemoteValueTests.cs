/*
 * Checks the values that `KeltroPrefs` keeps with the account at the server. `Sync` fetches them
 * with `user_get`, and later changes go out as `user_set` requests, which `Written` lists as
 * sorted "key=value" pairs. Whether a sync has succeeded decides if defaults may be written, and
 * changes to one key have to arrive in order.
 */
namespace Pelmora.Tests;

using Keltro;
using Pelmora.Engine;

public class RemoteValueTests : NetworkTest
{
    /// <summary>What has been written to the server.</summary>
    string Written() => string.Join(' ', Sent.Select(BodyOf)
        .Where(body => body.GetProperty("req").GetString() == "user_set").Select(body => $"{body.GetProperty("key")}={body.GetProperty("value")}").Order());

    bool? Sync(string reply)
    {
        Answer = request => Json(TextOf(request).Contains("user_get") ? reply : "{}");
        bool? result = null;
        KeltroPrefs.Sync(isSuccess => result = isSuccess);
        // The callback must not come from within the call itself; the host has to run first.
        Assert.Null(result);
        Assert.True(Host.RunUntil(() => result is not null));
        return result;
    }

    [Fact]
    public void Values_come_with_the_account_and_go_back_to_it()
    {
        // Before the first sync nothing is kept, and not even the default is returned.
        KeltroPrefs.SetRemoteValue("early", "1");
        Assert.Null(KeltroPrefs.GetRemoteValue("early", "2"));

        // "odd" has no partner in the shorter list of values, so it counts as missing.
        Assert.True(Sync("""{"keys":["tutorial","odd"],"values":["1,3"]}"""));
        Assert.Equal("1,3", KeltroPrefs.GetRemoteValue("tutorial", "9"));
        Assert.False(KeltroPrefs.ContainsRemoteValue("odd"));
        Assert.Null(KeltroPrefs.GetRemoteValue("new"));
        // After a sync, a default that is used is also stored and sent, which is why "new=9" is
        // written below. An empty value goes out only where it is explicitly allowed, and a value
        // without a key not at all.
        Assert.Equal("9", KeltroPrefs.GetRemoteValue("new", "9"));
        KeltroPrefs.SetRemoteValue("empty", "");
        KeltroPrefs.SetRemoteValue("", "x");
        KeltroPrefs.SetRemoteValue("tutorial", "", allowEmptyValue: true);
        Host.Step(3);

        Assert.Equal("new=9 tutorial=", Written());
        Assert.Equal(("9", ""), (KeltroPrefs.GetRemoteValue("new"), KeltroPrefs.GetRemoteValue("tutorial", "9")));
    }

    /// <summary>Requests overtake each other, the more so when one is sent again.</summary>
    [Fact]
    public void The_last_value_of_a_key_arrives_last()
    {
        Sync("{}");
        int tries = 0;
        // The first try is lost, as an exception stands for a broken connection, and the request
        // is sent again.
        Answer = _ => ++tries == 1 ? throw new HttpRequestException() : Json("{}");
        foreach (string value in new[] { "1", "1,2", "1,2,3" })
            KeltroPrefs.SetRemoteValue("sea_visit", value);
        Host.Run(1);

        // "1" appears twice because of the repetition. Meanwhile "1,2" was waiting and was
        // replaced by "1,2,3", so it is not sent at all; one request per key at a time keeps an
        // old value from arriving last.
        Assert.Equal(["user_get", "1", "1", "1,2,3"], Sent.Select(BodyOf).Select(
            body => body.TryGetProperty("value", out var value) ? value.GetString()! : body.GetProperty("req").GetString()!));
    }

    [Fact]
    public void What_waits_for_an_earlier_reply_is_sent_when_the_program_is_closed()
    {
        Sync("{}");
        New<Keltro.Scene.BaseScene>();
        foreach (string value in new[] { "1", "1,2" })
            KeltroPrefs.SetRemoteValue("sea_visit", value);
        // The second value still waits for the reply to the first. Quitting has to send it without
        // that reply, as no later step would.
        Host.Quit();
        EngineHost.WaitForAnswers(TimeSpan.FromSeconds(5));
        Assert.Equal("sea_visit=1 sea_visit=1,2", Written());
    }

    /// <summary>Otherwise one lost reply would end the player's tutorial, seas and picture.</summary>
    [Theory]
    [InlineData("""{"ret":5,"error":"busy"}""")]
    [InlineData("nonsense")]
    public void Defaults_do_not_replace_what_could_not_be_read(string reply)
    {
        Assert.False(Sync(reply));
        // The default is returned but not written, because the server may hold a better value that
        // just couldn't be read.
        Assert.Equal("0", KeltroPrefs.GetRemoteValue("sea_visit", "0"));
        Host.Step(3);
        Assert.Equal("", Written());

        // A value that the game sets itself does go out, even after a failed sync. Once a sync
        // works, the server's "1,2" replaces the local "4".
        KeltroPrefs.SetRemoteValue("sea_visit", "4");
        Host.Step(3);
        Assert.Equal("sea_visit=4", Written());
        Assert.True(Sync("""{"keys":["sea_visit"],"values":["1,2"]}"""));
        Assert.Equal("1,2", KeltroPrefs.GetRemoteValue("sea_visit", "0"));
    }
}
