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
                    measure [machine [spins]]   what a machine, or each, pays back
                    tune machine                strips with which it pays back what its sheet says
                    """);
                return arguments is [] or ["help"] ? 0 : 1;
        }
    }

    static void Tune(int machine)
    {
        MachineSheet sheet = StripTuner.Tune(MachineSheets.Find(machine)!, Console.WriteLine);
        foreach (string strip in sheet.MainSet.Strips)
            Console.WriteLine($"\"{strip}\",");
    }

    static void Measure(string[] arguments)
    {
        int? only = arguments is [string id, ..] ? int.Parse(id) : null;
        long spins = arguments is [_, string count] ? long.Parse(count) : 1_000_000;
        foreach (MachineSheet sheet in MachineSheets.All.Where(sheet => only is null || sheet.Id == only))
        {
            SheetMachine machine = MachineCatalogue.Make(sheet);
            Console.WriteLine($"{sheet.Id} {sheet.Name}: {Measurement.Of(machine, spins, 1)}");
            foreach (BuySheet buy in sheet.Buys)
                Console.WriteLine($"    bought {buy.Feature}: {Measurement.Of(machine, spins / 20, 1, buy.Feature)}");
        }
    }
}
