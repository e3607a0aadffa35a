/*
 * Turns the words of the command line into one checked object. Parse goes through the words once:
 * switches set their flag directly, and options with a value go to Set, which reads numbers, sizes
 * and addresses. Only afterwards does Check look at how the options go together, so it doesn't
 * matter which of two comes first. Bad input ends in a FormatException. Properties such as Size,
 * Seed and IsGame are worked out from the stored options at each read.
 */
namespace Pelmora.Desktop;

using System.Globalization;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.DevTools;

/// <summary>What the program was asked to do.</summary>
sealed record CommandLine
{
    /// <summary>
    /// Parse and Set compare with option names of their own, so a new option has to be entered both
    /// here and there.
    /// </summary>
    public const string Help = """
        Options:
          --scene NAME      opens a scene instead of the game; "list" names them all
          --slot NUMBER     goes to a machine without the lobby
          --tools           lays the developer tools over the game: log, speed, cheats, symbols
          --link ADDRESS    starts as a link would, such as "pelmora://fanpage?link_key=welcome"
          --size WxH        size of the window; by default it fits the screen
          --seed N          where chance begins
          --data DIR        where the player's data lies
          --server URL      plays on that server instead of the built-in one
          --serve           runs only the server, for games on this machine that are started with --server; with --tools it takes their cheats and opens all machines
          --port N          where that server listens, 7680 by default; 0 takes any port that is free
          --shot FILE       saves a picture (png) and ends
          --after SECONDS   when the picture is taken, or the game without a window ends; 3 by default
          --bench NAME      measures and ends: sprites, lists, machine (with --slot), lobby, sea, pass, memory, visits, headless
          --headless        runs without a window: a journey, or the game until --after
          --journey NAME    plays by itself as a new player, to test the game: a machine's number, a test scene, or a journey from "list"
          --tour NAME       the same, drawn only for the pictures that it saves in out/tour
          --bad-line        loses one of ten answers from the server on a journey
          --record FILE     writes what a journey without a window sounds like (wav), and beside it what was heard when
        """;

    /// <summary>
    /// Taken once for each object, so that Seed gives the same number at every read.
    /// </summary>
    readonly int anySeed = Environment.TickCount;
    /// <summary>
    /// This and size stay null until their option is given, which lets Seed and Size tell a choice
    /// from a default.
    /// </summary>
    int? seed;
    Vector2? size;

    public string? Scene { get; private set; }

    public string? Link { get; private set; }

    public string? Slot { get; private set; }

    /// <summary>Null when the window is to fit the screen. Pictures and measurements have the same size everywhere.</summary>
    public Vector2? Size => size ?? ((Shot ?? Bench ?? Journey) is null ? null : WindowSizes.Usual);

    /// <summary>Journeys take the same way each time unless they are given another.</summary>
    public int Seed => seed ?? (Journey is null && Bench is null ? anySeed : 1);

    public string? Data { get; private set; }

    public Uri? Server { get; private set; }

    public bool IsServer { get; private set; }

    /// <summary>Always the same unless asked, so that the games need not be told anew after each start of their server.</summary>
    public int Port { get; private set; } = 7680;

    public string? Shot { get; private set; }

    public double After { get; private set; } = 3;

    public string? Bench { get; private set; }

    public string? Journey { get; private set; }

    public bool IsTour { get; private set; }

    /// <summary>Where a journey's sound goes.</summary>
    public string? Recording { get; private set; }

    public bool IsHeadless { get; private set; }

    /// <summary>
    /// Null without --scene, but also when Find doesn't know the name; in that second case IsGame
    /// is false.
    /// </summary>
    public TestScene? TestScene => Scene is null ? null : TestScenes.Find(Scene);

    /// <summary>Rather than a measurement, or a scene that needs no server.</summary>
    public bool IsGame => (Scene is null || TestScene is not null) && Bench is null;

    /// <summary>Played from the title on, so that it is known what will be seen and in which order.</summary>
    public bool IsWholeGame => this is { Scene: null, Slot: null, Journey: null, Bench: null, IsHeadless: false } or { Bench: "visits" };

    public bool HasTools { get; private set; }

    /// <summary>Whether the server has to take scenarios.</summary>
    public bool IsForDevelopers => HasTools || (Scene ?? Journey ?? Bench) is not null || Slot?.Contains('-') == true;

    /// <summary>The number in <see cref="Slot"/>, or 0.</summary>
    public int Machine => Slot is null ? 0 : int.Parse(Slot.Split('-')[0], CultureInfo.InvariantCulture);

    /// <summary>Whether a journey has a bad line to the server.</summary>
    public bool HasBadLine { get; private set; }

    /// <summary>
    /// Parsing doesn't stop at this switch: the other words are still read and checked, so a wrong
    /// one throws even beside --help.
    /// </summary>
    public bool WantsHelp { get; private set; }

    /// <exception cref="FormatException">With words for the player.</exception>
    public static CommandLine Parse(ReadOnlySpan<string> words)
    {
        CommandLine line = new();
        // An option with a value that is given twice keeps the last one.
        for (int i = 0; i < words.Length; i++)
        {
            // A value may not be empty or begin with two dashes, so in "--scene --tools" the scene
            // is refused instead of swallowing the next option. A single dash passes: "--seed -5"
            // gets as far as ReadNumber, which refuses it. An unknown option with a value behind
            // it is refused in Set.
            string option = words[i];
            if (option is "--headless")
                line.IsHeadless = true;
            else if (option is "--tools")
                line.HasTools = true;
            else if (option is "--bad-line")
                line.HasBadLine = true;
            else if (option is "--serve")
                line.IsServer = true;
            else if (option is "--help" or "-h")
                line.WantsHelp = true;
            else if (i + 1 < words.Length && words[i + 1] is not ("" or ['-', '-', ..]))
                line.Set(option, words[++i]);
            else
                throw new FormatException(option.StartsWith("--", StringComparison.Ordinal) ? $"{option} needs a value, or is unknown" : $"\"{option}\" is no option");
        }
        line.Check();
        return line;
    }

    void Check()
    {
        if (Shot is not null && IsHeadless)
            throw new FormatException("--shot needs a window, so it can't go with --headless");
        // A --tour counts as a journey here and below, since Set stores its name in Journey too.
        if (Recording is not null && (Journey is null || !IsHeadless))
            throw new FormatException("--record needs --headless and a --journey");
        if (HasBadLine && Journey is null)
            throw new FormatException("--bad-line needs a --journey");
        // Shot and Recording can't both be set at this point, as one forbids --headless and the
        // other needs it. A missing folder is reported now rather than when the file is saved. A
        // path with no folder above it gives null and skips the check.
        if ((Shot ?? Recording) is { } file && Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder && !Directory.Exists(folder))
            throw new FormatException($"There is no folder {folder} to save {Path.GetFileName(file)} in");
        if (Slot is not null)
            CheckSlot(Slot.Split('-', 2));
        // Set has already turned IsHeadless on for the two that run without a window, so this
        // catches --headless beside another one, such as sprites.
        if (IsHeadless && Bench is not (null or "headless" or "visits"))
            throw new FormatException($"There is no measurement \"{Bench}\" without a window");
        if (HasTools && !IsGame)
            throw new FormatException("--tools needs the game");
        if (Port > ushort.MaxValue)
            throw new FormatException($"There is no port {Port}");
    }

    /// <param name="parts">A machine, and perhaps the scenario to begin with; 0 is none.</param>
    static void CheckSlot(string[] parts)
    {
        // Machine later parses the same first part with no check of its own and relies on this
        // one.
        if (!int.TryParse(parts[0], out int machine) || MachineSheets.Find(machine) is not { } sheet)
            throw new FormatException($"There is no machine \"{parts[0]}\"");
        // "1012" has one part and "1012-0" asks for no scenario, so neither is looked up; "1012-3"
        // needs one whose Id is written 3. The two are compared as text, so "03" doesn't match it.
        if (parts is [_, not "0" and var wanted] && !sheet.Scenarios.Any(scenario => $"{scenario.Id}" == wanted))
            throw new FormatException($"Machine {machine} has no scenario \"{wanted}\"");
    }

    /// <summary>
    /// Refuses what can be judged from the value alone; whatever depends on other options or on the
    /// machine sheets waits for Check.
    /// </summary>
    void Set(string option, string value)
    {
        switch (option)
        {
            case "--scene": Scene = value; break;
            case "--link": Link = value; break;
            case "--slot": Slot = value; break;
            case "--size": size = ReadSize(value); break;
            // The cast cuts off a fraction, here and for the port: 7.9 becomes 7.
            case "--seed": seed = (int)ReadNumber(option, value); break;
            case "--data": Data = value; break;
            case "--server": Server = Uri.TryCreate(value, UriKind.Absolute, out Uri? url) ? url : throw new FormatException($"\"{value}\" is no address"); break;
            case "--port": Port = (int)ReadNumber(option, value); break;
            case "--shot": Shot = value; break;
            case "--after": After = ReadNumber(option, value); break;
            case "--journey": Journey = value; break;
            case "--record": Recording = value; break;
            // A tour is a journey with a mark, so Seed, Size and the checks treat both alike.
            case "--tour":
                Journey = value;
                IsTour = true;
                break;
            // These two imply --headless, and the first operand keeps a --headless that came
            // earlier on the line.
            case "--bench": (Bench, IsHeadless) = (value, IsHeadless || value is "headless" or "visits"); break;
            default: throw new FormatException($"\"{option}\" is no option");
        }
    }

    /// <summary>
    /// The invariant culture reads "2.5" alike whatever the system's language. Negative numbers
    /// fail the comparison, and so does NaN; zero passes.
    /// </summary>
    static double ReadNumber(string option, string value) =>
        double.TryParse(value, CultureInfo.InvariantCulture, out double number) && number >= 0 ? number : throw new FormatException($"{option} needs a number, not \"{value}\"");

    static Vector2 ReadSize(string value)
    {
        // Only a small x divides the sides: "1280x720" gives 1280 and 720. "1280x" fails for its
        // empty second side, and "32x32" because each side must lie between 64 and 16384.
        string[] sides = value.Split('x');
        return sides.Length == 2 && int.TryParse(sides[0], out int width) && int.TryParse(sides[1], out int height) && width is >= 64 and <= 16384 && height is >= 64 and <= 16384
            ? new(width, height) : throw new FormatException($"--size needs something like 1280x720, not \"{value}\"");
    }
}
