namespace Pelmora.DevTools;

using Keltro.Ocean;
using Keltro.Popup;
using Pelmora.Contract;
using Pelmora.Server.Data.Seas;
using Pelmora.Server.Players;
using SlotGame.Popup;

/// <summary>Every machine for a few spins, and every sea: whatever is not given back on leaving shows in the program's memory.</summary>
[LongJourney]
sealed class ManyVisits(Traveller player) : SeaKeeper(player)
{
    const int Spins = 2;
    const double MemoryLimit = 600;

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
        double memory = Environment.WorkingSet / 1048576.0;
        Console.WriteLine($"memory_mb {memory:0}");
        if (memory > MemoryLimit)
            throw new JourneyException($"the program holds {memory:0} MB after all visits");
    }
}
