/*
 * Command line tools that measure what machines pay back, or tune the strips of one. Main picks
 * the tool by the shape of the arguments. Tuning changes the sheet's source file in place where it
 * finds the old strips, and otherwise prints the new ones to be put in by hand.
 */
namespace Pelmora.Server;

using System.Globalization;
using Pelmora.Contract;
using Pelmora.Server.Machines;
using Pelmora.Server.Tuning;

/// <summary>The tools for whoever makes machines. The server itself runs inside the game, or alone with <c>./play --serve</c>.</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        // Numbers are read and printed alike, whatever the language of the system.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        switch (arguments)
        {
            case ["measure", .. string[] rest]:
                Measure(rest);
                return 0;
            case ["tune", string machine]:
                Tune(int.Parse(machine));
                return 0;
            default:
                Console.WriteLine("""
                    measure [machine [spins]]   what a machine, or each, pays back, feature by feature
                    tune machine                writes strips into its sheet with which it pays back what that says
                    """);
                // Asking for help is a success; anything else that fits no tool, such as "tune"
                // without a machine, ends with 1.
                return arguments is [] or ["help"] ? 0 : 1;
        }
    }

    static void Tune(int machine)
    {
        MachineSheet before = MachineSheets.Find(machine)!, after = StripTuner.Tune(before, Console.WriteLine);
        // The path is relative, so the file is found only from the folder that holds src.
        string file = $"src/Machines/S{machine}/Sheet/Sheet{machine}.cs";
        if (File.Exists(file) && WithStrips(File.ReadAllText(file), before.MainSet.Strips, after.MainSet.Strips) is { } source)
        {
            File.WriteAllText(file, source);
            Console.WriteLine($"The strips stand in {file}.");
            return;
        }
        foreach (string strip in after.MainSet.Strips)
            Console.WriteLine($"\"{strip}\",");
    }

    /// <summary>Null when the source doesn't spell out the old strips.</summary>
    static string? WithStrips(string source, string[] before, string[] after)
    {
        // Strips have to stand in the source in the order of the reels. Each search begins at the
        // end of the strip just put in, so that a new strip which equals a later reel's old one
        // isn't replaced itself. With a quote at 100 and a new strip of 30 characters, the next
        // search starts at 130.
        for (int reel = 0, place = 0; reel < before.Length; place += after[reel++].Length)
        {
            place = source.IndexOf($"\"{before[reel]}\"", place, StringComparison.Ordinal);
            if (place < 0)
                return null;
            source = source.Remove(place + 1, before[reel].Length).Insert(place + 1, after[reel]);
        }
        return source;
    }

    static void Measure(string[] arguments)
    {
        int? only = arguments is [string id, ..] ? int.Parse(id) : null;
        // The count is taken only when exactly two arguments are given.
        long spins = arguments is [_, string count] ? long.Parse(count) : 1_000_000;
        foreach (MachineSheet sheet in MachineSheets.All.Where(sheet => only is null || sheet.Id == only))
        {
            SheetMachine machine = MachineCatalogue.Make(sheet);
            Measurement found = Measurement.Of(machine, spins, 1);
            Console.WriteLine($"{sheet.Id} {sheet.Name}: {found}");
            foreach (string line in found.Details())
                Console.WriteLine($"    {line}");
            if (BetTrick.Of(machine, spins, spins / 10, 1) is { } trick)
                Console.WriteLine($"    betting high only where that pays best: {trick}");
            if (sheet.BenefitRanges.Length > 0)
                Console.WriteLine($"    at the lowest bet: {Measurement.Of(machine, spins, 1, betIndex: 0)}");
            // Each purchase is measured with a twentieth of the spins: 50,000 of the usual
            // million, and none when fewer than 20 were asked for.
            foreach (BuySheet buy in sheet.Buys)
                Console.WriteLine($"    bought {buy.Feature}: {Measurement.Of(machine, spins / 20, 1, buy.Feature)}");
        }
    }
}
