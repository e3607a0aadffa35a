/*
 * Picks a measurement by name, runs it and prints its figures to standard output. Run serves those
 * that work on a desktop host; it returns 0, or 2 for an unknown name, whose message goes to the
 * error stream, apart from the figures. RunHeadless takes no host and reads the name from the
 * command line.
 */
namespace Pelmora.Desktop;

using System.Globalization;

/// <summary>Measurements by name. Each ends with one "name value" pair a line.</summary>
static class Benches
{
    public static int Run(DesktopHost host, string name, CommandLine line)
    {
        switch (name)
        {
            case "sprites":
                Print(SpriteBench.Run(host));
                return 0;
            case "lists":
                Print(ListBench.Run(host));
                return 0;
            case "machine":
                Print(MachineBench.Run(host, line));
                return 0;
            case "pass":
                Print(PassBench.Run(host, line));
                return 0;
            case "lobby":
                Print(LobbyBench.Run(host));
                return 0;
            case "sea":
                Print(SeaBench.Run(host, line));
                return 0;
            case "memory":
                Print(MemoryBench.Run(host, line));
                return 0;
            default:
                Console.Error.WriteLine($"There is no measurement \"{name}\"");
                return 2;
        }
    }

    /// <summary>The measurements that need no window.</summary>
    public static int RunHeadless(CommandLine line)
    {
        // Any name but "visits" goes to HeadlessBench, so no unknown name is turned down here.
        Print(line.Bench == "visits" ? VisitBench.Run(line) : HeadlessBench.Run(line));
        return 0;
    }

    static void Print(IEnumerable<(string Name, double Value)> values)
    {
        // The invariant culture keeps the point as decimal separator on every system; 16.66667
        // prints as 16.667, and 2 without decimals.
        foreach ((string name, double value) in values)
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.###}"));
    }
}
