namespace Pelmora.Tests;

using Keltro.Net;
using Keltro.User;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Players;
using SlotGame.Machine.S1055;

/// <summary>What the machine's answers tell of the missions, while the player takes his time.</summary>
public sealed class MachineMissionTests : GamePlayTest
{
    const int Slot = 1055, Offer = 1;

    protected override bool MeetsMissions => true;

    static TopDollarFeature1055 Board => SceneObject.FindFirst<SlotMachine1055>()!.topDollarFeature;

    protected override void Prepare(Player newcomer)
    {
        Progress.Raise(newcomer, 30);
        newcomer.Missions.KnowsOpening = true;
    }

    /// <summary>The answer to the spin is older by then, and knows nothing of what the offer has won.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(75)]
    public void Missions_count_what_is_won_long_after_the_spin(double hesitation)
    {
        IRequest drawn = NetworkSystem.HTTPRequester.Mission();
        Assert.True(Host.RunUntil(() => drawn.isDone));
        ChangeMissions(missions =>
        {
            missions.Daily.Mission = new() { Kind = "wintotal", Goal = long.MaxValue / 2 };
            missions.PointEvent.Missions[0] = new() { Machine = Slot, Mission = new() { Kind = "wintotal", Goal = long.MaxValue / 2 } };
        });
        EnterAndWait($"{Slot}");
        // The answer to the news of a great win would tell of the missions again. Cards and wheels count as great, too.
        for (PressOffer(); Sheet1055.Picks.AllIn(Machine.Info.extras).Sum() >= CelebrationTable.BetsFor(1); PressOffer())
            WaitForPlayer();
        TakeHandsOff();
        Host.Run(hesitation);
        Board.OnClickedTakeOffer();
        WaitForPlayer();
        (long daily, long blitz) = (0, 0);
        ChangeMissions(missions => (daily, blitz) = (missions.Daily.Mission.Count, missions.PointEvent.Missions[0].Mission.Count));
        Assert.True(daily > 0);
        Assert.Equal((daily, blitz), (MyInfo.DailyMission.Info!.curr, MyInfo.TidorBlitz.GetCurrentMissionInfo()!.curr));
    }

    void PressOffer()
    {
        PressSpin(Offer);
        Assert.True(Host.RunUntil(() => Board.takeButton.Interactable, 60));
    }

    void ChangeMissions(Action<Server.Features.Missions.MissionState> change) =>
        Server.ChangePlayer(long.Parse(MyInfo.ID), player => change(player.Missions));
}
