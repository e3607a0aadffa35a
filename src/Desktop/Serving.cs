/*
 * Starts the game server, prints its address and blocks until SIGINT or SIGTERM, then stops it in
 * order. Content is drawn through a DrawingProcess, which the content store reaches by its two
 * delegates.
 */
namespace Pelmora.Desktop;

using System.Runtime.InteropServices;
using Pelmora.Content;
using Pelmora.Server;

/// <summary>Runs the server alone, for games that are started with its address.</summary>
static class Serving
{
    public static int Run(CommandLine line)
    {
        using DrawingProcess drawing = new(ContentStore.UsualFolder);
        ContentStore content = new(ContentStore.UsualFolder) { BuildElsewhere = drawing.Draw, BuildAheadElsewhere = names => drawing.DrawAhead(names, Haste.Ahead) };
        GameServer server = new(Game.OptionsFor(line, content, () => DateTimeOffset.UtcNow) with { Port = line.Port });
        try { server.Start().GetAwaiter().GetResult(); }
        catch (IOException problem)
        {
            Console.Error.WriteLine($"The server can't listen on port {line.Port}: {problem.Message}");
            return 1;
        }
        Console.WriteLine($"Play with --server {server.Address}");
        using ManualResetEventSlim stopped = new();
        using PosixSignalRegistration interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        using PosixSignalRegistration ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        stopped.Wait();
        server.Stop().GetAwaiter().GetResult();
        return 0;

        void Stop(PosixSignalContext signal)
        {
            // Cancelling the signal's default action keeps the process alive, so that Run can wake
            // up, stop the server and dispose of the drawing process.
            signal.Cancel = true;
            stopped.Set();
        }
    }
}
