namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Players;

/// <summary>A player reaches the level at which the missions open, in the midst of play, and fulfils the first one.</summary>
sealed class MissionsOpen(Traveller player) : MissionJourney(player)
{
    const int MostSpins = 200;

    /// <summary>Of its machine. What the server says after one takes the place of what it said with the spin.</summary>
    const int BigWin = 2;

    public override void Prepare(Player newcomer)
    {
        base.Prepare(newcomer);
        newcomer.Level = newcomer.Missions.CountedLevel = DailyMissionTable.UnlockLevel - 1;
        newcomer.Missions.KnowsOpening = false;
    }

    public override void Run()
    {
        bool hasSeenHub = false;
        Player.Stepped += () => hasSeenHub |= Shows<MissionPassPanel>();
        LogInAsGuest();
        Player.Look("locked", 1);
        Enter(1012);

        // The hub is closed for the player, as is a reward that waits too long.
        Hand.ClosesOffers = true;
        for (int i = 0; i < MostSpins && ReadOnServer(books => books.Missions.Daily.Step) < 2; i++)
            Spin(BigWin);
        AwaitEnd("the machine is free");
        Player.Look("open", 1);
        Player.Check("the pass was shown", true, hasSeenHub);
        Player.Check("the day's step", 2, MyInfo.DailyMission.Info!.step);
        CheckWallet();
        GoHome();
    }
}
