/*
 * Plays a short game in the constructor, keeps every file of the data folder in memory, and then
 * harms the files and starts again to see whether the coins are still there. A case calls Restore,
 * then harms or locks files, then calls Start, and asks for coins only after a login. Start
 * answers with one text, either the refusal of the storage or what the login said, so a test reads
 * success from its ending. What the player would be told of a loss waits in DataLosses until
 * TakeNext.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame.IO;

/// <summary>Whatever happens to the files of a played game, the player has all coins afterwards, or is told what is gone.</summary>
public sealed class DataFolderTests : OnlineTest
{
    const string LoggedIn = "done";

    /// <summary>
    /// Full path and bytes of each file after the played game. Do reads its data from the disk
    /// again, so harming a file leaves these bytes intact for the next Restore.
    /// </summary>
    readonly Dictionary<string, byte[]> played;
    readonly long coins;

    public DataFolderTests()
    {
        Assert.EndsWith(LoggedIn, Start());
        long welcome = AskForCoins();
        for (int spin = 0; spin < 3; spin++)
            Await(NetworkSystem.HTTPRequester.GameSpin("1012", ""));
        MyInfo.Settings.BgmVolume = 0.25f;
        coins = AskForCoins();
        // A new account would have the welcome coins. Were the amount still the same after three
        // spins, a lost game could not be told from a kept one.
        Assert.NotEqual(welcome, coins);
        played = ReadFolder();
    }

    public enum Harm
    {
        Cut,
        Emptied,
        Garbled,
        Removed,
    }

    [Theory]
    [InlineData(Harm.Cut)]
    [InlineData(Harm.Emptied)]
    [InlineData(Harm.Garbled)]
    [InlineData(Harm.Removed)]
    public void Harm_to_any_one_file_costs_nothing(Harm harm)
    {
        // An empty folder would let the loop pass without testing anything.
        Assert.Contains(played.Keys, file => file.EndsWith("di.sav"));
        foreach (string file in played.Keys)
        {
            Restore();
            Do(harm, file);
            // The file stands on both sides so that a failure names it. Tuples are evaluated from
            // left to right, so the login comes before the question for coins.
            Assert.Equal((file, true, coins), (file, Start().EndsWith(LoggedIn), AskForCoins()));
            Assert.Null(DataLosses.TakeNext());
        }
    }

    [Fact]
    public void A_locked_file_is_named_and_never_written_over()
    {
        foreach (string file in played.Keys)
        {
            Restore();
            // The stream shares the file with nobody while Start runs, and is closed before the
            // bytes are compared and the game is started again.
            using (new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None))
                Assert.Contains($"The file {file} can't be read", Start());
            TakeErrors();
            Assert.Equal(played[file], File.ReadAllBytes(file));
            Assert.EndsWith(LoggedIn, Start());
            Assert.Equal(coins, AskForCoins());
        }
    }

    [Theory]
    [InlineData("players", Harm.Emptied, "you start over with new coins", false)]
    [InlineData("players", Harm.Garbled, "your last moves are lost", false)]
    [InlineData("di.sav", Harm.Cut, "you start over with a new account", false)]
    [InlineData("local.key", Harm.Cut, "your coins are safe", true)]
    [InlineData("server.key", Harm.Removed, null, true)]
    [InlineData("accounts", Harm.Emptied, null, true)]
    public void When_a_file_and_its_copy_are_lost_the_player_is_told_what_it_costs(string name, Harm harm, string? told, bool keepsCoins)
    {
        // The name is looked for anywhere in the path, so a file and its copy are harmed together
        // and neither can stand in for the other.
        Restore();
        foreach (string file in played.Keys.Where(file => file.Contains(name)))
            Do(harm, file);
        Assert.EndsWith(LoggedIn, Start());
        string? loss = DataLosses.TakeNext();
        if (told is null)
        {
            Assert.Null(loss);
        }
        else
        {
            Assert.Contains(told, loss);
            // The message ends with the path of the kept file, which is what follows the words it
            // is split at.
            Assert.True(File.Exists(loss!.Split("The old file is kept as ")[1]));
        }
        if (keepsCoins)
            Assert.Equal(coins, AskForCoins());
        // A second start must work and be silent: a loss is told once.
        Assert.EndsWith(LoggedIn, Start());
        Assert.Null(DataLosses.TakeNext());
    }

    [Fact]
    public void What_opens_an_account_is_for_its_owner_alone()
    {
        // File.GetUnixFileMode throws on Windows, so there is nothing to compare there.
        if (!OperatingSystem.IsWindows())
            foreach (string file in played.Keys)
                Assert.Equal((file, UnixFileMode.UserRead | UnixFileMode.UserWrite), (file, File.GetUnixFileMode(file)));
    }

    /// <summary>
    /// Cut keeps the first half, rounded down, so 101 bytes become 50. Garbled flips one bit of the
    /// tenth byte from the end and keeps the length; it needs at least ten bytes. Removed writes
    /// nothing back after the delete.
    /// </summary>
    static void Do(Harm harm, string file)
    {
        byte[] data = File.ReadAllBytes(file);
        File.Delete(file);
        if (harm == Harm.Garbled)
            data[^10] ^= 1;
        if (harm != Harm.Removed)
            File.WriteAllBytes(file, harm switch { Harm.Cut => data[..(data.Length / 2)], Harm.Emptied => [], _ => data });
    }

    static Dictionary<string, byte[]> ReadFolder() => Directory.GetFiles(Folders.Root, "*", SearchOption.AllDirectories).ToDictionary(file => file, File.ReadAllBytes);

    void Restore()
    {
        Restart();
        // Deleting the whole folder also removes what the last case has added, such as an old file
        // that was kept.
        Directory.Delete(Folders.Root, true);
        foreach ((string file, byte[] data) in played)
            SafeFile.Write(file, data);
    }

    /// <summary>Starts game and server anew, and returns what the start has said.</summary>
    string Start()
    {
        Restart();
        try
        {
            // The client's data and the server's are both opened inside the try, so a refusal by
            // either comes back as text and the game is not begun.
            LocalData.Open();
            Way = new GameServer(new ServerOptions { DataFolder = Path.Combine(Folders.Root, "server"), Clock = () => Host.UtcNow, Seed = 1, Newcomer = Pelmora.Server.Data.Welcome.SkipLessons });
        }
        catch (StorageException refusal)
        {
            return refusal.Message;
        }
        Begin();
        return LogIn();
    }

    long AskForCoins() => Await(NetworkSystem.HTTPRequester.UserCore()).user!.coin;

    /// <summary>
    /// Callers get the data of a finished request whose ret is 0; anything else fails the test
    /// here.
    /// </summary>
    T Await<T>(IRequest<T> request) where T : ClientResponse
    {
        Assert.True(Host.RunUntil(() => request.isDone));
        Assert.Equal(0, request.data!.ret);
        return request.data;
    }
}
