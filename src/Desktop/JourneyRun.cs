namespace Pelmora.Desktop;

using Pelmora.DevTools;
using Pelmora.Engine;

/// <summary>Lets the program play itself. The last line of its output says what came of it.</summary>
static class JourneyRun
{
    public static int Headless(string name, HeadlessHost host) => Run(name, new Traveller(host.Input, () => host.Step(), _ => { }));

    /// <summary>Keeps pictures of what is worth seeing, in a folder beside the player's data.</summary>
    public static int InWindow(string name, DesktopHost host)
    {
        string folder = Directory.CreateDirectory(Path.Combine(Folders.Root, "pictures")).FullName, wanted = "";
        host.IsDriven = true;
        host.World.On(FramePhase.Draw, () =>
        {
            if (wanted != "")
                File.WriteAllBytes(Path.Combine(folder, wanted + ".png"), PictureFile.Png(ScreenPixels.Read()));
            wanted = "";
        });
        return Run(name, new Traveller(host.Input, host.Step, seen =>
        {
            wanted = seen;
            host.Step();
        }));
    }

    static int Run(string name, Traveller traveller)
    {
        using Traveller player = traveller;
        if (Journey.Find(name, traveller) is not { } journey)
        {
            Console.Error.WriteLine($"There is no journey \"{name}\"");
            return 2;
        }
        try { journey.Run(); }
        catch (JourneyException problem)
        {
            Console.WriteLine($"{name} failed: {problem.Message}");
            return 1;
        }
        Console.WriteLine($"{name} arrived after {Clock.RealNow:0} s");
        return 0;
    }
}
