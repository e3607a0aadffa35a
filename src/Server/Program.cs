namespace Pelmora.Server;

using System.Globalization;
using System.Runtime.InteropServices;
using Pelmora.Contract;
using Pelmora.Server.Machines;
using Pelmora.Server.Tuning;

/// <summary>
/// The server by itself, and its tools for whoever makes machines. The game starts its own, which has the content as well.
/// </summary>
static class Program
{
    static async Task<int> Main(string[] arguments)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        switch (arguments)
        {
            case ["serve", string folder, .. string[] rest]:
                await Serve(folder, rest is [string port] ? int.Parse(port) : 0).ConfigureAwait(false);
                return 0;
            case ["measure", .. string[] rest]:
                Measure(rest);
                return 0;
            case ["tune", string machine]:
                Tune(int.Parse(machine));
                return 0;
            default:
                Console.WriteLine("""
                    serve folder [port]         answers the game until it is stopped; the players lie in the folder
                    measure [machine [spins]]   what a machine, or each, pays back
                    tune machine                strips with which it pays back what its sheet says
                    """);
                return arguments is [] or ["help"] ? 0 : 1;
        }
    }

    static async Task Serve(string folder, int port)
    {
        ServerOptions options = new() { DataFolder = folder, Port = port, Clock = () => DateTimeOffset.UtcNow, Seed = Random.Shared.Next() };
        await using GameServer server = new(options);
        await server.Start().ConfigureAwait(false);
        TaskCompletionSource stopped = new();
        using PosixSignalRegistration interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, stop);
        using PosixSignalRegistration ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, stop);
        await stopped.Task.ConfigureAwait(false);

        void stop(PosixSignalContext signal)
        {
            signal.Cancel = true;
            stopped.TrySetResult();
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
