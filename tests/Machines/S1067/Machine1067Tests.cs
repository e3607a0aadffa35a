/*
 * Plays machine 1067 by its "respins" scenario, looked up by name in the sheet. One test checks
 * the reels at each stop through a state listener; the other leaves while a sign is up, enters
 * again and plays on. IsCalled reads Machine afresh on each call, so it also serves after the
 * second entry.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;

public sealed class Machine1067Tests : GamePlayTest
{
    [Fact]
    public void Reels_of_wilds_stay_while_the_others_turn()
    {
        EnterAndWait("1067");
        int respins = 0;
        Machine.OnStateChange.Add(state =>
        {
            // Stops with isPaid set are left out, so respins counts only the others.
            if (state != SlotMachineState.SPIN_STOP || Machine.Info.isPaid)
                return;
            respins++;
            BaseReel[] reels = [.. Machine.reelGroup.reelInfoList.Select(info => info.reel)];
            Assert.Contains(reels, reel => !reel.IsBusy);
            // A busy reel gives false on both sides, so only resting reels are tested: each must
            // show isWild in rows 0 to 2.
            Assert.Equal(reels.Select(reel => !reel.IsBusy), reels.Select(reel => !reel.IsBusy && Enumerable.Range(0, 3).All(row => reel.GetMainSymbol(row).isWild)));
        });
        Spin(Array.Find(Sheet1067.Sheet.Scenarios, row => row.Name == "respins")!.Id);
        Assert.True(respins > 0);
    }

    [Fact]
    public void The_call_for_an_encore_also_brings_it_to_who_has_left_meanwhile()
    {
        EnterAndWait("1067");
        PressSpin(Array.Find(Sheet1067.Sheet.Scenarios, row => row.Name == "respins")!.Id);
        Assert.True(Host.RunUntil(() => IsCalled && Machine.IsPause(), 120));
        StartAnew();
        Enter("1067");
        Assert.True(Host.RunUntil(() => IsCalled && Machine is { CurrentState: SlotMachineState.SPIN_STOP }, 120));
        WaitForPlayer();
        Assert.False(IsCalled);
        CheckCoins();
    }

    bool IsCalled => Machine?.GetComponentInChildren<HeldReels>(true) is { sign.ActiveInHierarchy: true };
}
