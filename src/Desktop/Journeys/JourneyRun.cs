/*
 * Plays one named journey, headless or in a window, and returns the exit code: 0 on arrival, 1 if
 * it had problems, 2 if the name is unknown. Run builds the host, and Travel does the rest for
 * both kinds: it finds the journey, sets up the game around it, lets it play and reports each
 * problem.
 */
namespace Pelmora.Desktop;

using Pelmora.DevTools;
using Pelmora.Engine;

/// <summary>Lets the program play itself. The last lines of its output say what came of it.</summary>
static class JourneyRun
{
    public static int Run(CommandLine line, string name)
    {
        if (line.IsHeadless)
        {
            using HeadlessHost headless = new(line.Seed, Journey.Beginning);
            using SoundRecorder? recorder = line.Recording is { } file ? new SoundRecorder(headless.World, file) : null;
            return Headless(line, name, headless);
        }
        using DesktopHost window = new(line.Seed, line.Size, Program.Title);
        using Album album = new(name);
        WindowJourneyHost host = new(window, album) { DrawsAll = !line.IsTour };
        int result = Travel(line, name, host);
        // Runs after a failed journey too, so the sheets include the picture of the failure.
        if (album.Save() is { Count: > 0 } sheets)
            Console.WriteLine($"Pictures: {string.Join(' ', sheets)}, and one by one in {album.Folder}");
        return result;
    }

    public static int Headless(CommandLine line, string name, HeadlessHost host) => Travel(line, name, new HeadlessJourneyHost(host));

    /// <summary>As somebody new, away from the player's own data; only the built content is shared with him.</summary>
    public static int Travel(CommandLine line, string name, JourneyHost host)
    {
        using Traveller player = new(host);
        if (Journeys.Find(name, player) is not { } journey)
        {
            Console.Error.WriteLine($"There is no journey \"{name}\"; there are the machines' numbers, and {string.Join(", ", Journeys.Names)}");
            return 2;
        }
        // Has to come before the game is created, so that the game works on the throwaway data.
        DataFolder.UseThrowaway();

        using Game game = new(line, () => host.UtcNow, usual => journey.Arrange(journey.Usual(usual)));
        host.Server = game.Server ?? throw new FormatException("A journey needs the built-in server");
        if (line.HasBadLine)
            Web.Transport = new BadLine(Web.Transport, line.Seed);
        game.Begin(TestScenes.Find(name));
        List<string> problems = journey.Travel();
        foreach (string problem in problems)
            Console.WriteLine($"{name} failed: {problem}");
        if (problems.Count == 0)
        {
            Console.WriteLine($"{name} arrived after {Clock.RealNow:0.00} s");
            return 0;
        }
        // In a window Look only notes the label; the picture is kept when the next step draws, so
        // one more step is needed.
        host.Look("where it failed");
        host.Step();
        return 1;
    }
}
