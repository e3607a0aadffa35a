/*
 * Sends the server what it has to turn down and checks the error, and that the player's state
 * stays as it was. One test hands a table of bodies straight to the server's handler, another
 * sends an oversized body both through the test helper and over HTTP, and the last two deal with a
 * full player folder and a choice that is still open. Restarts in between show what has been kept
 * beyond the running server.
 */
namespace Pelmora.Server.Tests;

using System.Text;
using Keltro.Net.Client;
using Pelmora.Contract;
using Pelmora.Engine;

public class RefusalTests
{
    /// <summary>Whatever is refused changes nothing, and the server lives on.</summary>
    [Fact]
    public void WhatIsRefusedChangesNothing()
    {
        using TestServer server = new();
        // The second login supplies a session that is real but belongs to somebody else.
        TestPlayer player = server.LogIn(), other = server.LogIn("other");
        player.Enter(1012);
        // The text is read after Enter, which may itself write to the file, and is compared again
        // once the whole table has been sent.
        string file = Path.Combine(server.Options.DataFolder, "players", $"{player.Id}.json"), before = File.ReadAllText(file);
        // The foreign pair joins this player's id with the other one's session, so a check that
        // the session merely exists would let it pass.
        string mine = $"\"userid\":{player.Id},\"sessid\":\"{player.Session}\"", foreign = $"\"userid\":{player.Id},\"sessid\":\"{other.Session}\"";
        (string Body, string Error)[] table =
        [
            ("", "bad request"),
            ("[1,2]", "bad request"),
            ("{\"req\":\"spin\"", "bad request"),
            ("{\"req\":5}", "bad request"),
            ("{\"req\":\"\\ud800\"}", "bad request"),
            (new string('[', 100_000), "bad request"),
            ("{}", "bad request"),
            ("{\"req\":\"dance\"," + mine + "}", "unknown request"),
            ("{\"req\":\"spin\",\"slotid\":1012}", "invalid sessid"),
            ("{\"req\":\"spin\",\"slotid\":1012," + foreign + "}", "invalid sessid"),
            ("{\"req\":\"profile\",\"userid\":99,\"sessid\":\"\"}", "invalid sessid"),
            ("{\"req\":\"spin\",\"userid\":\"1\",\"sessid\":\"\"}", "bad request"),
            ("{\"req\":\"spin\"," + mine + "}", "bad request"),
            ("{\"req\":\"spin\",\"slotid\":\"1012\"," + mine + "}", "bad request"),
            ("{\"req\":\"spin\",\"slotid\":1e99," + mine + "}", "bad request"),
            ("{\"req\":\"spin\",\"slotid\":7," + mine + "}", "This machine doesn't exist."),
            ("{\"req\":\"spin\",\"slotid\":1012,\"syms\":[\"a\"]," + mine + "}", "bad request"),
            ("{\"req\":\"spin\",\"slotid\":1012,\"buy\":\"link\"," + mine + "}", "This isn't for sale right now."),
            ("{\"req\":\"bet\",\"slotid\":1012,\"bet\":1001," + mine + "}", "This machine doesn't take that bet."),
            ("{\"req\":\"bet\",\"slotid\":1012,\"bet\":-1000," + mine + "}", "This machine doesn't take that bet."),
            ("{\"req\":\"choice\",\"slotid\":1012,\"choice\":0," + mine + "}", "There is nothing to choose right now."),
            ("{\"req\":\"special\",\"slotid\":1012,\"act\":\"take\"," + mine + "}", "unknown action"),
            ("{\"req\":\"user_set\",\"key\":\"k\",\"value\":\"" + new string('v', 5000) + "\"," + mine + "}", "bad request"),
            ("{\"req\":\"profile_set\",\"nick\":\"a\\nb\"," + mine + "}", "reject"),
            ("{\"req\":\"profile_set\",\"pic_url\":\"file:///etc/passwd\"," + mine + "}", "reject"),
            ("{\"req\":\"purchase\"," + mine + "}", "bad request"),
            ("{\"req\":\"login\",\"pf_sess\":\"guessed\"}", "invalid ticket"),
            ("{\"req\":\"register\",\"device_id\":\"\"}", "bad request"),
        ];
        // A refusal is an expected answer, so none of the bodies may raise the count of logged
        // errors.
        int errors = Log.ErrorCount;
        foreach ((string body, string error) in table)
        {
            ClientResponse reply = Wire.Read<ClientResponse>(server.Server.Handle(body));
            // StartsWith leaves room for details after the error. The body is cut to 200
            // characters because one of them has 100,000.
            Assert.True(reply.ret != 0 && reply.error!.StartsWith(error) && reply.ts > 0, $"{body[..Math.Min(body.Length, 200)]} -> {reply.error}");
        }
        Assert.Equal(errors, Log.ErrorCount);
        Assert.Equal(before, File.ReadAllText(file));
        // A last spin after a restart shows that the player can still be loaded and can play.
        server.Restart();
        Assert.Equal(0, player.Spin(1012).ret);
    }

    [Fact]
    public async Task ABodyThatIsTooLargeIsRefusedOnBothWays()
    {
        using TestServer server = new();
        // 8 << 20 is 8,388,608 characters, so with its JSON frame the body is a little over 8 MiB.
        string body = "{\"req\":\"version\",\"x\":\"" + new string('x', 8 << 20) + "\"}";
        Assert.Contains("too large", Encoding.UTF8.GetString(server.Web("POST", "/api", body).Body));

        // Declared after the test server, this one is disposed before it, once the client and the
        // answer are gone.
        await using GameServer listening = server.Server;
        await listening.Start();
        using HttpClient client = new();
        using HttpResponseMessage answer = await client.PostAsync(listening.Address + "/api", new StringContent(body));
        Assert.Contains("too large", await answer.Content.ReadAsStringAsync());
    }

    /// <summary>Hardly anybody ever leaves, so there is no use in coming back later.</summary>
    [Fact]
    public void AFullServerPromisesNothing()
    {
        using TestServer server = new();
        string folder = Directory.CreateDirectory(Path.Combine(server.Options.DataFolder, "players")).FullName;
        // Empty files are enough to fill the folder, as the test never logs in as any of these
        // players.
        for (int player = 1; player <= 500; player++)
            File.WriteAllText(Path.Combine(folder, $"{player}.json"), "");
        RegisterResponse reply = server.Ask<RegisterResponse>("register", new() { ["device_id"] = "device" });
        // The text matters as much as the code 97: it must not tell the player to try again later.
        Assert.Equal((97, false), (reply.ret, reply.error!.Contains("later")));
    }

    /// <summary>
    /// An open choice blocks the next spin, survives a restart and can be made once.
    /// </summary>
    [Fact]
    public void AChoiceMustBeMadeBeforeTheNextSpin()
    {
        using TestServer server = new(TestMachines.Choices);
        TestPlayer player = server.LogIn();
        Assert.Equal(1, player.Spin(2, cheat: 1).data!.free_choice);
        GameChoiceResponse choose(int choice) => player.Ask<GameChoiceResponse>("choice", new() { ["slotid"] = 2, ["choice"] = choice });

        Assert.Equal("Please make your choice first.", player.Spin(2).error);
        // Choice 2 is refused with the same text as if nothing were open, yet the open choice must
        // remain, as the Enter below shows.
        Assert.Equal("There is nothing to choose right now.", choose(2).error);
        server.Restart();
        Assert.Equal(1, player.Enter(2).data!.free_choice);
        // Tuples are evaluated from left to right, so Enter already sees the choice that was just
        // made.
        Assert.Equal((4, 1), (choose(1).data!.free_total, player.Enter(2).data!.choice));
        Assert.Equal("There is nothing to choose right now.", choose(0).error);
        // The choice brought 4 free spins and this spin uses the first, which leaves 3.
        Assert.Equal(3, player.Spin(2).data!.free_remained);
    }
}
