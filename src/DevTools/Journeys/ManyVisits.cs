namespace Pelmora.DevTools;

using System.Diagnostics;
using Keltro.Ocean;
using Keltro.Popup;
using Pelmora.Content;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Data.Seas;
using Pelmora.Server.Players;
using SlotGame.Popup;

/// <summary>
/// Every machine for a few spins, and every sea: whatever is not given back on leaving shows in the program's memory, and all that is
/// ever downloaded lies in the data folder then.
/// </summary>
[LongJourney]
sealed class ManyVisits(Traveller player) : SeaKeeper(player)
{
    const int Spins = 2;
    const double Megabyte = 1048576, MemoryLimit = 600, FolderLimit = 1000;

    public override void Prepare(Pelmora.Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        Progress.Raise(newcomer, Math.Max(SeaTable.At(SeaTable.Count).Level, MachineSheets.All.Max(sheet => sheet.UnlockLevel)));
        newcomer.Seas.Current = SeaTable.Count;
        for (int sea = 1; sea <= SeaTable.Count; sea++)
            newcomer.Seas.At(sea).StoryPoints = SeaStoryTable.PointsOf(sea)[^1];
        foreach ((int id, int count) in SeaStage.FullStock(SeaTable.Count))
            newcomer.Seas.At(SeaTable.Count).Life.Change(id, count);
    }

    public override void Run()
    {
        Hand.ClosesOffers = true;
        LogInAsGuest();

        // First, since spins would go on with the story of the last sea, and that asks for the next.
        Player.Host.BeginChapter("seas");
        GoToSea();
        WipeGlass();
        AwaitSea();
        for (int sea = SeaTable.Count - 1; sea > 0; sea--)
        {
            Press(ChooseSea(Open<StoryMapPopup>("MAP"), sea));
            Player.Await($"sea {sea}", () => Ocean.CurrentSeaID == sea && PopupSystem.Instance.Count == 0, LoadingTime);
            AwaitSea();
        }
        GoToLobby();
        foreach (string slot in Slots.ToArray())
        {
            Player.Host.BeginChapter(slot);
            Enter(int.Parse(slot));
            for (int spin = 0; spin < Spins; spin++)
                Spin();
            GoHome();
        }
        using Process process = Process.GetCurrentProcess();
        Check("the program holds", process.PeakWorkingSet64, MemoryLimit);
        Check("the data folder has", SizeOf(Folders.Root) + SizeOf(ContentStore.UsualFolder), FolderLimit);
    }

    static void Check(string what, long bytes, double limit)
    {
        double megabytes = bytes / Megabyte;
        Console.WriteLine($"{what} {megabytes:0} MB");
        if (megabytes > limit)
            throw new JourneyException($"{what} {megabytes:0} MB where {limit} are allowed");
    }

    static long SizeOf(string folder) => new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length);
}
