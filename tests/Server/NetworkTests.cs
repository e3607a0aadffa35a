/*
 * Tests how requests reach the server and what survives when they, the process or the disk fail.
 * Some tests hand requests to the server inside the test process, others open a real socket with
 * GameServer.Start, and one runs the server as a child process that it kills. TestServer keeps one
 * data folder across Restart, so a state seen after a restart has come from the disk. Player files
 * there hold one whole JSON state to a line, the newest last, which the tests on damaged and
 * oversized files rely on.
 */
namespace Pelmora.Server.Tests;

using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.Http.Json;
using System.Text;
using Keltro.Net.Client;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The way to the server, and what can go wrong on it.</summary>
public class NetworkTests
{
    /// <summary>
    /// Covers the three outcomes of a bundle read: bytes for a file that exists, an exception for
    /// one that can't be built, and null for whatever else is asked.
    /// </summary>
    sealed class OneBundle : IBundleSource
    {
        public string Version => "7";

        /// <summary>
        /// The server turns null into a 404 and the exception into a 500 with a line in the log, so
        /// the two must stay distinct.
        /// </summary>
        public byte[]? Read(string platform, string directory, string file) => (platform, directory, file) switch
        {
            ("desktop", "v7", "icons") => [1, 2, 3],
            ("desktop", "v7", "unfinished") => throw new InvalidDataException("\"Foghorn\" has no picture"),
            _ => null,
        };
    }

    [Fact]
    public async Task ItListensOnThisMachineOnly()
    {
        using TestServer server = new();
        // The options are changed before the server is fetched, so that the one that listens has
        // the bundles.
        server.Restart(options => options with { Bundles = new OneBundle() });
        await using GameServer listening = server.Server;
        await listening.Start();
        using HttpClient client = new() { BaseAddress = new Uri(listening.Address) };

        using HttpResponseMessage answer = await client.PostAsync("/api", new StringContent("{\"req\":\"get_asset_file\"}", Encoding.ASCII, "application/json"));
        // The asset file named in the answer is the Version of the bundle source, and the same "7"
        // with a "v" before it is the directory of the next request.
        Assert.Equal("7", Wire.Read<GetAssetFileResponse>(await answer.Content.ReadAsStringAsync()).data!.asset_file);
        Assert.Equal([1, 2, 3], await client.GetByteArrayAsync("/assetbundles/desktop/v7/icons"));
        // An unknown file, an encoded "..", an encoded slash within a file name and an unknown
        // path all end as a plain 404.
        foreach (string missing in new[] { "/assetbundles/desktop/v7/other", "/assetbundles/desktop/%2e%2e/icons", "/assetbundles/desktop/v7/a%2Fb", "/elsewhere" })
            Assert.Equal(404, (int)(await client.GetAsync(missing)).StatusCode);

        // The title in the path comes back as projectName, and the address listed under "terms" is
        // fetched to see that it leads to a page.
        Dictionary<string, string> addresses = (await client.GetFromJsonAsync<Dictionary<string, string>>("/orvane-client-config-url-list/title/Urlist"))!;
        Assert.Equal("title", addresses["projectName"]);
        Assert.Contains("<h1>", await client.GetStringAsync(addresses["terms"]));
        Assert.StartsWith("http://127.0.0.1:", listening.Address);
    }

    [Fact]
    public async Task ItSaysWhyABundleCantBeBuilt()
    {
        using TestServer server = new();
        server.Restart(options => options with { Bundles = new OneBundle() });
        ConcurrentQueue<string> log = new();
        // A named function rather than a lambda at each place, so that the same handler can be
        // taken off again. Log.Written is shared by the whole process, and other tests may raise
        // it from their own threads, hence the concurrent queue.
        void note(LogEntry entry) => log.Enqueue(entry.Text);
        Log.Written += note;
        // Send answers within the process and needs no Start, so the port missing from this
        // address doesn't matter.
        WebReply reply = await server.Server.Send(new WebRequest("http://127.0.0.1/assetbundles/desktop/v7/unfinished"), _ => { }, default);
        Log.Written -= note;
        Assert.Equal(500, reply.StatusCode);
        // The log line has to name both the file asked for and the reason in the exception, since
        // the status code alone tells neither.
        Assert.Contains(log, line => line.Contains("unfinished") && line.Contains("\"Foghorn\" has no picture"));
    }

    /// <summary>The client sends a request again when the answer was lost.</summary>
    [Fact]
    public void ARequestThatIsSentAgainCountsOnce()
    {
        using TestServer server = new();
        // Spins under the id "a", restarts, and sends "a" again: the same answer must come back
        // and the balance must not move.
        TestPlayer player = server.LogIn();
        GameSpinResponse first = player.Spin(1012, requestId: "a");
        long coins = player.Coins;
        // With a restart in between, the remembered answer can't come from memory and must have
        // been stored with the player.
        server.Restart();
        GameSpinResponse again = player.Spin(1012, requestId: "a");
        Assert.Equal(Wire.Write(first), Wire.Write(again));
        Assert.Equal(coins, player.Coins);
        // A new id is a new spin. Without this check, a server that gave everybody the same answer
        // would pass.
        Assert.NotEqual(Wire.Write(first), Wire.Write(player.Spin(1012, requestId: "b")));
    }

    /// <summary>
    /// Each fault is added just before the request it is meant for, and is used up by it, or by two
    /// where Times is 2. The order matters: a fault left over would hit the next step.
    /// </summary>
    [Fact]
    public async Task FaultsHappenOnRequest()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        long coins = player.Coins;
        // Written by hand and sent without a request id, so each sending is a spin of its own
        // unless a fault steps in.
        string spin = $"{{\"req\":\"spin\",\"slotid\":1012,\"cheat\":6,\"userid\":{player.Id},\"sessid\":\"{player.Session}\"}}";
        string send() => Encoding.UTF8.GetString(server.Web("POST", "/api", spin).Body);

        // The fault waits for a request named "spin". The get_asset_file that follows passes
        // untouched and doesn't use up one of its two times.
        server.Server.Faults.Add(new Fault(FaultKind.LoseRequest, "spin", Times: 2));
        Assert.Equal("1", Wire.Read<GetAssetFileResponse>(Encoding.UTF8.GetString(server.Web("POST", "/api", "{\"req\":\"get_asset_file\"}").Body)).data!.asset_file);
        Assert.Throws<HttpRequestException>(send);
        Assert.Throws<HttpRequestException>(send);
        // A lost request never reached the game, so nothing was paid.
        Assert.Equal(coins, player.Coins);

        // Here the spin is played and booked and only its answer is dropped, which is why the
        // balance falls although the caller sees the same exception.
        server.Server.Faults.Add(new Fault(FaultKind.LoseAnswer, "spin"));
        Assert.Throws<HttpRequestException>(send);
        Assert.True(player.Coins < coins);

        string good = send();
        // Taken after the good spin. The comparison further down then shows that the repeated, the
        // refused and the failed request cost nothing.
        coins = player.Coins;
        server.Server.Faults.Add(new Fault(FaultKind.Repeat, "spin"));
        // Repeat hands out the previous answer again, letter for letter, in place of a new spin.
        Assert.Equal(good, send());
        server.Server.Faults.Add(new Fault(FaultKind.Refuse, "spin") { Code = 5, Error = "blocked" });
        Assert.Equal("blocked", Wire.Read<ClientResponse>(send()).error);
        // The text can match the path as well as the name of a request, as "/api" does here.
        server.Server.Faults.Add(new Fault(FaultKind.HttpError, "/api"));
        Assert.Equal(503, server.Web("POST", "/api", spin).StatusCode);
        Assert.Equal(coins, player.Coins);

        // Without a text the fault strikes whatever request comes next.
        server.Server.Faults.Add(new Fault(FaultKind.Garble));
        Assert.Throws<WireException>(() => Wire.Read<ClientResponse>(send()));
        server.Server.Faults.Add(new Fault(FaultKind.Delay) { Delay = TimeSpan.FromMilliseconds(200) });
        Stopwatch watch = Stopwatch.StartNew();
        Assert.Equal(0, Wire.Read<ClientResponse>(send()).ret);
        // Ten milliseconds less than the delay asked for, as timers and clocks don't tick in step.
        Assert.True(watch.ElapsedMilliseconds >= 190);

        await using GameServer listening = server.Server;
        await listening.Start();
        using HttpClient client = new();
        // The same fault over a real connection: the client gets the same kind of exception, and
        // the next request is answered because the fault is spent.
        listening.Faults.Add(new Fault(FaultKind.LoseRequest));
        await Assert.ThrowsAsync<HttpRequestException>(() => client.GetAsync(listening.Address + "/address"));
        Assert.Equal("127.0.0.1", await client.GetStringAsync(listening.Address + "/address"));
    }

    /// <summary>
    /// A browser names the page's site in Origin, and the name it used for this machine in Host. A
    /// foreign value in either is answered with 403, even though the connection itself comes from
    /// this machine.
    /// </summary>
    [Theory]
    [InlineData("Origin", "http://pages.example")]
    [InlineData("Host", "pages.example:7680")]
    public async Task A_web_page_is_turned_away(string header, string value)
    {
        using TestServer server = new();
        await using GameServer listening = server.Server;
        await listening.Start();
        using HttpClient client = new();
        client.DefaultRequestHeaders.Add(header, value);
        using HttpResponseMessage answer = await client.PostAsync(listening.Address + "/api", new StringContent("{\"req\":\"register\",\"device_id\":\"x\"}"));
        Assert.Equal(403, (int)answer.StatusCode);
        // The refusal has to come before the register request takes effect, so not even the
        // players folder may exist.
        Assert.False(Directory.Exists(Path.Combine(server.Options.DataFolder, "players")));
    }

    [Fact]
    public void A_caller_cannot_fill_the_disk()
    {
        using TestServer server = new();
        // 1,048,576 characters, over twenty times what the whole data folder may hold at the end.
        string huge = new('x', 1 << 20);
        Assert.NotEqual(0, server.Backend<SessionReply>(BackendRoutes.Register, new RegisterCall { name = huge, password = "p" }).code);
        // The refused registration left no user behind under that name.
        Assert.Equal(BackendCodes.UserNotFound, server.Backend<SessionReply>(BackendRoutes.Login, new LoginCall { name = huge, password = "p" }).code);
        TestPlayer player = server.LogIn();
        Assert.NotEqual(0, player.Ask<ClientResponse>("profile_set", new() { ["pic_url"] = "http://pictures.example/" + huge[..60_000] }).ret);
        Assert.NotEqual(0, player.Ask<ClientResponse>("profile_set", new() { ["pic_num"] = -5 }).ret);
        // Counts each file below the data folder, so an oversized text kept anywhere, not just in
        // the player's own file, fails the test.
        Assert.InRange(new DirectoryInfo(server.Options.DataFolder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length), 0, 50_000);
    }

    /// <summary>Each change writes all of a player's state, and everybody waits for it.</summary>
    [Fact]
    public void ACallerCantMakeAStateThatSlowsEverybody()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // The sign takes three bytes in UTF-8, so a limit that counts characters and one that
        // counts bytes differ here.
        string file = Path.Combine(server.Options.DataFolder, "players", $"{player.Id}.json"), text = new('€', 1000);
        // Eight calls with 600 texts of 1,000 characters are 4.8 million characters. Each has its
        // own request id, so none is taken for a repeat of the one before.
        for (int call = 0; call < 8; call++)
            player.Ask<ClientResponse>("fb_response", new() { ["requests"] = Enumerable.Repeat(text, 600) }, $"request {call}");
        // The number in front makes each key a new one. With 3,000 characters in the key and 3,000
        // in the value, 499 settings add about 3 million more.
        for (int setting = 0; setting < 499; setting++)
            player.Ask<ClientResponse>("user_set", new() { ["key"] = $"{setting}{text}{text}{text}", ["value"] = text + text + text });
        server.Restart();
        player.Ask<UserCoreResponse>("user_core");
        // The last line is the newest state. Of nearly 8 million characters sent it may keep
        // 200,000, and the lower bound rules out an empty line.
        Assert.InRange(File.ReadLines(file).Last().Length, 100, 200_000);

        // What was stored can still be changed, and the requests of a hundred friends are still answered.
        GetSettingResponse stored = player.Ask<GetSettingResponse>("user_get");
        Assert.Equal(0, player.Ask<ClientResponse>("user_set", new() { ["key"] = stored.keys![^1], ["value"] = "1" }).ret);
        Assert.Equal(100, player.Ask<FBRequestResponse>("fb_response", new() { ["requests"] = Enumerable.Range(1, 100).Select(id => $"{id}") }).results!.Length);
    }

    /// <summary>
    /// A server in a process of its own is killed again and again while it is spinning. What was answered holds, and what
    /// wasn't can be sent again.
    /// </summary>
    [Fact]
    public async Task AKilledServerGoesOnWhereItsLastAnswerWas()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // The server in this process only makes the player and sets the bet. The spins go to child
        // processes that work on the same data folder.
        long coins = player.Coins, bet = player.Bet(1001, 1_000).data!.bet;
        ClientBooks books = new(coins);
        using HttpClient client = new();
        // The fixed seed repeats the planned moments of the kills, though not the exact
        // instruction they hit.
        Random random = new(3);
        // Counts the spins that were answered and checked. It lives outside the loop over
        // processes, so a new process goes on with the spin that got no answer.
        int spins = 0, kills = 0, total = OutcomeTests.IsLong ? 20_000 : 1_000;
        bool isFree = false;
        while (spins < total)
        {
            using Process process = Start(server.Options.DataFolder, out string address);
            using Timer kill = new(_ => process.Kill());
            // Each process lives for 100 to 349 spins before the timer is set, then 1 to 9
            // milliseconds more, so the kill tends to fall into the middle of a request.
            int firstDanger = spins + random.Next(100, 350);
            try
            {
                for (; spins < total; spins++)
                {
                    if (spins == firstDanger)
                        kill.Change(random.Next(1, 10), Timeout.Infinite);
                    using HttpRequestMessage request = new(HttpMethod.Post, address + "/api")
                    {
                        Content = new StringContent($"{{\"req\":\"spin\",\"slotid\":1001,\"userid\":{player.Id},\"sessid\":\"{player.Session}\"}}"),
                    };
                    // The id depends on the spin's number alone. If the server had booked spin 120
                    // but died before answering, "spin 120" is sent again and gets the stored
                    // answer; a fresh id would pay the bet twice and the books would part.
                    request.Headers.Add(GameServer.RequestIdHeader, $"spin {spins}");
                    using HttpResponseMessage answer = await client.SendAsync(request);
                    GameSpinResponse reply = Wire.Read<GameSpinResponse>(await answer.Content.ReadAsStringAsync());
                    // The price comes from the answer before this one: while free spins remain,
                    // the next spin costs nothing.
                    books.Spin(reply.data!, isFree ? 0 : bet);
                    books.Collect(reply);
                    Assert.Equal(books.Coins, reply.data!.coin);
                    // Reached only after a complete answer, so a spin that has to be sent again is
                    // booked at its own price.
                    isFree = reply.data.free_remained > 0;
                }
            }
            catch (Exception e) when (e is HttpRequestException or IOException)
            {
                // Only a broken connection counts as a kill. A failed assertion or an unreadable
                // answer isn't caught and ends the test.
                kills++;
            }
            finally
            {
                // Also ends a process whose timer never fired, as after the last spin. The wait
                // makes sure that it has let go of the files before the next one opens them.
                process.Kill();
                await process.WaitForExitAsync();
            }
        }
        server.Restart();
        Assert.Equal(books.Coins, player.Coins);
        // A process gets little further than 350 spins, so a thousand spins need several. Fewer
        // than two kills would mean that the test has tested nothing.
        Assert.True(kills > 1, $"killed {kills} times");

        // Nobody is told of a loss that there wasn't.
        Assert.Empty(Directory.GetFiles(server.Options.DataFolder, "*.damaged*", SearchOption.AllDirectories));
    }

    /// <summary>Whatever was being written when the power failed, the state before it holds.</summary>
    [Fact]
    public void AHalfWrittenStateIsPassedOver()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        player.Spin(1012);
        long coins = player.Coins;
        string file = Path.Combine(server.Options.DataFolder, "players", $"{player.Id}.json");
        // The first end is a line cut off in mid-word, the second a finished line of zero bytes.
        // The second is appended to the file as the first restart has left it.
        foreach (string end in new[] { "{\"Id\":5,\"Coi", "\0\0\0\0\n" })
        {
            File.AppendAllText(file, end);
            server.Restart();
            Assert.Equal(coins, player.Coins);
        }
    }

    /// <summary>A kill can tear the end off one of the two files, whose last line was never answered then; a power cut off both.</summary>
    [Theory]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    [InlineData(true, true, true)]
    public void WhatAPowerCutHasTakenIsTold(bool tearsFile, bool tearsCopy, bool isTold)
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // Enough spins to make the file longer than the 30,000 bytes wiped below; with a shorter
        // one the position would be negative and throw.
        for (int spin = 0; spin < 60; spin++)
            player.Spin(1012);
        long coins = player.Coins;
        string file = Path.Combine(server.Options.DataFolder, "players", $"{player.Id}.json");
        // The player's file and its copy are torn independently; an empty path stands for one that
        // is left alone.
        foreach (string torn in new[] { tearsFile ? file : "", tearsCopy ? file + KeptFile.CopyEnding : "" }.Where(path => path != ""))
        {
            // The old server may still be bringing the file to the disk.
            using FileStream stream = new(torn, FileMode.Open, FileAccess.Write, FileShare.ReadWrite);
            // The length stays and the last 30,000 bytes become zeros.
            stream.Position = stream.Length - 30_000;
            stream.Write(new byte[30_000]);
        }
        // Other tests write to the log, too.
        ConcurrentQueue<string> log = new();
        void note(LogEntry entry) => log.Enqueue(entry.Text);
        Log.Written += note;
        server.Restart();
        // The loss is told in the answer to register, so the handler for the log has to be in
        // place before the restart and stay until this answer.
        RegisterResponse told = server.Ask<RegisterResponse>("register", new() { ["device_id"] = "device" });
        Log.Written -= note;

        Assert.Equal(isTold, told.lost?.Contains("your last moves are lost") ?? false);
        Assert.Equal(isTold, log.Any(line => line.Contains(server.Options.DataFolder) && line.Contains("your last moves are lost")));
        // With one file whole nothing is lost. With both torn the balance is that of some earlier
        // state, so it isn't compared.
        if (!isTold)
            Assert.Equal(coins, player.Coins);
        // The loss is told once; the next register no longer mentions it.
        Assert.Null(server.Ask<RegisterResponse>("register", new() { ["device_id"] = "device" }).lost);
    }

    [Fact]
    public void ASpinIsAnsweredWellUnderAMillisecond()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        player.Bet(1001, 1_000);
        List<double> times = [];
        for (int spin = 0; spin < 2000; spin++)
        {
            long begin = Stopwatch.GetTimestamp();
            // A new id for each spin, since a repeated one would only measure how fast a stored
            // answer is found.
            player.Spin(1001, requestId: $"spin {spin}");
            times.Add(Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
        }
        // The median, so that the slow first calls and a pause now and then don't decide: of 2,000
        // sorted times it is the one at index 1,000.
        Assert.InRange(times.Order().ElementAt(times.Count / 2), 0, 0.5);
    }

    /// <summary>
    /// Runs the built server through dotnet and returns once it has written its first line. The
    /// caller owns the process and has to kill it.
    /// </summary>
    static Process Start(string folder, out string address)
    {
        // Port 0 lets the system pick a free one. The program is given the parent of the data
        // folder, not the folder itself.
        string[] words = [Path.Combine(AppContext.BaseDirectory, "Pelmora.dll"), "--serve", "--port", "0", "--data", Path.GetDirectoryName(folder)!];
        ProcessStartInfo start = new("dotnet", words) { RedirectStandardOutput = true };
        Process process = Process.Start(start)!;
        // Takes what follows the first "http" in the line and puts "http" back in front. The
        // address therefore has to be the last thing on that line.
        address = "http" + process.StandardOutput.ReadLine()!.Split("http")[1];
        return process;
    }
}
