/*
 * Starts the built program in processes of its own and judges it by exit code, standard error and
 * the files it leaves. Run and Start put the test's folder before the given options, and Prepare
 * makes the command; Run waits for the end, while Start hands over a process that the test must
 * end itself. Only the test of what a machine lacks calls Prepare directly and passes the folder
 * in the environment.
 */
namespace Pelmora.Play.Tests;

using System.Diagnostics;
using Pelmora.Content;

/// <summary>The program and its data folder, from outside.</summary>
public sealed class StartTests : IDisposable
{
    /// <summary>
    /// xUnit makes an instance for each test case, so no case finds the files of another.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("pelmora-start-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public async Task Further_starts_download_nothing_and_add_nothing()
    {
        string[] visit = ["--headless", "--slot", "1008", "--after", "12"];
        Assert.Equal(0, (await Run(visit)).Code);
        // Paths with their write times: a bundle that is added, removed or written again makes the
        // comparison after the last start fail.
        Dictionary<string, DateTime> bundles = Directory.GetFiles(Path.Combine(folder, "bundles")).ToDictionary(file => file, File.GetLastWriteTimeUtc);
        Assert.Contains(bundles.Keys, file => file.Contains("slot_1008"));
        List<long> sizes = [];
        for (int start = 0; start < 10; start++)
        {
            Assert.Equal(0, (await Run(visit)).Code);
            sizes.Add(SizeOfFolder());
        }
        Assert.Equal(bundles, Directory.GetFiles(Path.Combine(folder, "bundles")).ToDictionary(file => file, File.GetLastWriteTimeUtc));
        // The player's file remembers the last few answers, which takes some starts to fill; after that only digits come and go.
        Assert.InRange(sizes[^1] - sizes[0], -100_000, 100_000);
        // The last entry follows the tenth repeated start and the third from the end the eighth,
        // so the last two starts together may change the folder by 500 bytes at most.
        Assert.InRange(sizes[^1] - sizes[^3], -500, 500);
    }

    /// <summary>
    /// Server and game are held off separately: a plain start meets the server's claim on the
    /// folder, and one with --server gets past that and meets the game's.
    /// </summary>
    [Fact]
    public async Task A_folder_has_one_server_and_one_game_and_is_free_when_they_are_killed()
    {
        using Process server = Start("--serve", "--port", "0");
        try
        {
            // The address is known only from the server's first line, and waiting for it also
            // ensures that the server is up before the next start. Split removes "http", so it is
            // put back.
            string address = "http" + (await server.StandardOutput.ReadLineAsync())!.Split("http")[1];
            Assert.Matches("^Another server is running on the data folder", (await Run("--headless")).Complaint);
            using Process game = Start("--headless", "--server", address, "--slot", "1008", "--after", "1000000");
            // Somebody has to empty the pipe, or the game would block once it is full.
            _ = game.StandardOutput.ReadToEndAsync();
            // The bundles folder is the sign that the game is at work in the data folder.
            // HasExited ends the wait if the game stops early.
            while (!Directory.Exists(Path.Combine(folder, "bundles")) && !game.HasExited)
                await Task.Delay(100);
            (int code, string complaint) = await Run("--headless", "--server", address);
            // Noted before the kill, after which it would tell nothing, and asserted only when the
            // game is gone, so that a failed assertion leaves no game behind.
            bool wasRunning = !game.HasExited;
            game.Kill();
            await game.WaitForExitAsync();
            Assert.True(wasRunning);
            Assert.Equal(1, code);
            Assert.Matches("^Another game is running on the data folder [^\n]*$", complaint);
        }
        finally
        {
            server.Kill();
            // Kill doesn't wait for the end, and the start below needs the folder to be free.
            await server.WaitForExitAsync();
        }
        Assert.Equal(0, (await Run("--headless", "--after", "1")).Code);
    }

    [Fact]
    public async Task A_start_clears_away_its_own_unfinished_files_and_nobody_elses()
    {
        // Both files get the same age, so only their names can decide which one goes.
        string[] files = [Path.Combine(folder, "di.sav.123-4.new"), Path.Combine(folder, "letter.new")];
        foreach (string file in files)
        {
            File.WriteAllText(file, "half");
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow.AddHours(-1));
        }
        Assert.Equal(0, (await Run("--headless", "--after", "0")).Code);
        Assert.Equal([false, true], files.Select(File.Exists));
    }

    [Fact]
    public async Task A_test_scene_signs_in_without_touching_the_players_folder()
    {
        Assert.Equal(0, (await Run("--headless", "--scene", "TestGameProfilePopup")).Code);
        Assert.Empty(Directory.EnumerateFileSystemEntries(folder));
    }

    /// <summary>
    /// Run has already given --data once, so the rows with a second one also rely on the later
    /// value counting. In "--shot --headless" the next option must not be taken for the value.
    /// </summary>
    [Theory]
    [InlineData("can't be written", "--headless", "--data", "Pelmora.slnx")]
    [InlineData("--data needs a value", "--headless", "--data", "")]
    [InlineData("--shot needs a value", "--shot", "--headless")]
    [InlineData("--shot needs a window", "--headless", "--shot", "x.png")]
    [InlineData("--bad-line needs a --journey", "--bad-line", "--headless")]
    [InlineData("There is no folder", "--shot", "/nowhere/x.png")]
    [InlineData("There is no measurement \"zz\"", "--headless", "--bench", "zz")]
    [InlineData("There is no machine \"9999\"", "--headless", "--slot", "9999")]
    [InlineData("There is no machine \"abc\"", "--headless", "--slot", "abc")]
    [InlineData("Machine 1012 has no scenario \"99\"", "--headless", "--slot", "1012-99")]
    public async Task What_cannot_be_done_ends_with_a_sentence(string sentence, params string[] options)
    {
        (int code, string complaint) = await Run(options);
        // Either code will do as long as it isn't 0, and only the first line of the complaint is
        // searched.
        Assert.InRange(code, 1, 2);
        Assert.Contains(sentence, complaint.Split('\n')[0]);
    }

    [Theory]
    [InlineData("There is no screen with OpenGL", "DISPLAY", "")]
    [InlineData("The graphics driver has no OpenGL 3.3", "MESA_GL_VERSION_OVERRIDE", "2.1")]
    [InlineData("The data folder /proc/none/pelmora can't be written", "XDG_DATA_HOME", "/proc/none", "--headless")]
    [InlineData("The folder for temporary files can't be written", "TMPDIR", "/nowhere", "--headless", "--journey", "first-visit")]
    public async Task What_the_machine_lacks_is_told_in_a_sentence(string sentence, string variable, string value, params string[] options)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Other systems can't be made to lack these");
        using TestScreen screen = new(640, 480);
        ProcessStartInfo start = Prepare(options);
        start.Environment["DISPLAY"] = screen.Name;
        start.Environment["XDG_DATA_HOME"] = folder;
        // Set last, since a row may replace the DISPLAY or XDG_DATA_HOME set just above.
        start.Environment[variable] = value;
        (int code, string complaint) = await Run(start);
        Assert.Equal(1, code);
        // The whole complaint must be one line that begins with the sentence; a stack trace after
        // it would fail.
        Assert.Matches($"^{sentence}[^\n]*$", complaint);
    }

    long SizeOfFolder() => new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length);

    Process Start(params string[] options) => Process.Start(Prepare(["--data", folder, .. options]))!;

    static ProcessStartInfo Prepare(string[] options)
    {
        string[] words = [Path.Combine(AppContext.BaseDirectory, "Pelmora.dll"), .. options];
        ProcessStartInfo start = new("dotnet", words) { RedirectStandardOutput = true, RedirectStandardError = true, WorkingDirectory = Checkout.Root };
        start.Environment[ContentStore.FolderVariable] = Checkout.ContentFolder();
        return start;
    }

    Task<(int Code, string Complaint)> Run(params string[] options) => Run(Prepare(["--data", folder, .. options]));

    static async Task<(int Code, string Complaint)> Run(ProcessStartInfo start)
    {
        using Process process = Process.Start(start)!;
        // Both streams are read at the same time. If one were read to its end first, the program
        // could block on the other's full pipe and never finish. The results keep the order of the
        // tasks, so the second is standard error.
        string[] said = await Task.WhenAll(process.StandardOutput.ReadToEndAsync(), process.StandardError.ReadToEndAsync());
        await process.WaitForExitAsync();
        return (process.ExitCode, said[1].Trim());
    }
}
