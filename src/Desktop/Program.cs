/*
 * Reads the command line and runs what it names: a list, a journey, the server, or a game or scene
 * with or without a window. Main settles the data folder and the scene source first, because the
 * later choices depend on them. Expected failures become a message and an exit code, 2 for a
 * command line that can't be parsed and 1 for a run that can't go on.
 */
namespace Pelmora.Desktop;

using Pelmora.DevTools;
using Pelmora.Engine;

/// <summary>Starts what the command line asks for.</summary>
static class Program
{
    public const string Title = "Pelmora";

    static int Main(string[] words)
    {
        // Checked before parsing, because this word alone hands the whole process over to
        // DrawingWork.
        if (words is [DrawingProcess.Option])
            return DrawingWork.Run();
        CommandLine line;
        try { line = CommandLine.Parse(words); }
        catch (FormatException problem)
        {
            Console.Error.WriteLine($"{problem.Message}\n\n{CommandLine.Help}");
            return 2;
        }
        if (line.WantsHelp)
        {
            Console.WriteLine(CommandLine.Help);
            return 0;
        }
        // DoNotVerify yields the path even if the folder doesn't exist yet.
        Folders.Root = line.Data ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "pelmora");
        // A developer scene hides a built-in one of the same name.
        Scenes.Source = name => DeveloperScenes.Find(name) ?? BuiltIn.Load<SceneObject>(name);
        if (line.Scene == "list")
            return List(DeveloperScenes.Names);
        if (line.Journey == "list")
            return List(Journeys.Names);
        if (!line.IsServer && !line.IsHeadless && !SystemLibraries.HasDisplay())
        {
            Console.Error.WriteLine("There is no screen with OpenGL to open a window on. Start the game in a desktop session, for pictures under xvfb-run -a, or with --headless.");
            return 1;
        }
        if (!line.IsServer && !line.IsHeadless)
            SystemLibraries.ArrangeMemory();
        try
        {
            Requirements.Check(forWindow: !line.IsServer && !line.IsHeadless);
            // Journeys leave before the player's data folder is opened, since Travel switches to a
            // throwaway one itself.
            if (line.Journey is { } journey)
                return JourneyRun.Run(line, journey);
            if (line.TestScene is not null)
                DataFolder.UseThrowaway();
            using DataFolder? folder = line.IsGame ? new DataFolder(forGame: !line.IsServer, forServer: line.Server is null) : null;
            return line.IsServer ? Serving.Run(line) : line.IsHeadless ? RunHeadless(line) : RunInWindow(line);
        }
        catch (Exception problem) when (problem is NotSupportedException or FormatException or StorageException)
        {
            Console.Error.WriteLine(problem.Message);
            return 1;
        }
    }

    static int List(IEnumerable<string> names)
    {
        foreach (string name in names)
            Console.WriteLine(name);
        return 0;
    }

    static int RunInWindow(CommandLine line)
    {
        using Game? game = line.IsGame ? new Game(line, () => DateTimeOffset.UtcNow) : null;
        using DesktopHost host = new(line.Seed, line.Size, Title);
        if (line.Bench is { } bench)
            return Benches.Run(host, bench, line);
        // Draws at least once, so a picture is up even without a game; with one, it repeats until
        // the game can begin or the host is over.
        do
            WaitingPicture.Draw();
        while (game is { CanBegin: false } && !host.IsOver);
        if (host.IsOver)
            return 0;
        Open(line, game);
        if (line.Shot is { } file)
            return PictureShot.Take(host, file, line.After);
        host.Run();
        return 0;
    }

    /// <summary>
    /// The game takes its time from the host's clock, not the real one, and logged errors make the
    /// exit code 1 even if the run gets to its end.
    /// </summary>
    static int RunHeadless(CommandLine line)
    {
        if (line.Bench is not null)
            return Benches.RunHeadless(line);
        using HeadlessHost host = new(line.Seed, DateTimeOffset.UtcNow);
        using Game? game = line.IsGame ? new Game(line, () => host.UtcNow) : null;
        Open(line, game);
        host.Run(line.After);
        return Log.ErrorCount == 0 ? 0 : 1;
    }

    /// <summary>The game, or the single scene that was asked for.</summary>
    static void Open(CommandLine line, Game? game)
    {
        // Without a game the command line must name a scene.
        if (game is null)
            Scenes.Load(line.Scene!);
        else
            game.Begin(line.TestScene);
    }
}
