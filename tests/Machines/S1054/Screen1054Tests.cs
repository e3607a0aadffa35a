/*
 * Plays machine 1054 on its screen and compares what the player sees with the state of the game.
 * Each test enters the machine, mostly picks a scenario of the sheet by name and passes its id to
 * PressSpin, then lets the host run until a state is reached. The states pass by while the host
 * runs, so the waits must follow the order of the game.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Players;
using SlotGame.Machine;
using SlotGame.Machine.S1054;
using SlotGame.Popup;

public sealed class Screen1054Tests : GamePlayTest
{
    SlotMachine1054 Hearts => (SlotMachine1054)Machine;

    protected override bool ClosesOffers => true;

    [Theory]
    [InlineData(Sheet1054.WaitingLink, true)]
    [InlineData(Scenario.FreeSpins, false)]
    public void A_waiting_link_is_announced_and_comes_also_after_a_restart(string scenario, bool waits)
    {
        EnterAndWait("1054");
        PressSpin(Array.Find(Sheet1054.Sheet.Scenarios, row => row.Name == scenario)!.Id);
        RunUntil(() => Machine.Info.FreespinCurrentCount == 1 && Machine.CurrentState == SlotMachineState.RESULT_END);
        Assert.Equal(waits, Hearts.waitingLinkSign.ActiveSelf);

        StartAnew();
        Enter("1054");
        // After a restart the machine and its info may not exist yet. The pattern is simply false
        // until they do, where plain member access would throw.
        RunUntil(() => Machine is { Info: not null, CurrentState: SlotMachineState.SPIN_STOP, CurrentReelMode: ReelMode.Free });
        Assert.Equal(waits, Hearts.waitingLinkSign.ActiveSelf);
        RunUntil(() => Machine.CurrentState == SlotMachineState.FREESPIN_END);
        // Either end stops the wait, so a link that is missing or not wanted shows up in the
        // comparison below and not as a timeout.
        RunUntil(() => IsWaiting || Machine.CurrentReelMode == ReelMode.LinkRespin);
        Assert.Equal((waits, false), (Machine.CurrentReelMode == ReelMode.LinkRespin, Hearts.waitingLinkSign.ActiveSelf));
        WaitForPlayer(400);
        CheckCoins();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void The_tip_at_the_beginning_holds_up_no_spin(int autoSpins)
    {
        Enter("1054", autoSpins);
        TakeHandsOff();
        RunUntil(() => Machine is not null && Hearts.startToolTip.IsActiveAndEnabled);
        Host.Run(0.5);
        // With auto spins the reels must start by themselves. Only without them is the button
        // pressed, and both cases get the same half second.
        if (autoSpins == 0)
        {
            Bar.OnSpinButtonDown();
            Bar.OnSpinButtonUp();
        }
        Assert.True(Host.RunUntil(() => Machine.ReelGroup.IsBusy, 0.5));
        Assert.True(Host.RunUntil(() => !Hearts.startToolTip.IsActiveAndEnabled, 0.5));
    }

    [Fact]
    public void A_full_link_promises_no_more_spins()
    {
        EnterAndWait("1054");
        PressSpin(Array.Find(Sheet1054.Sheet.Scenarios, row => row.Name == Scenario.FullLink)!.Id);
        RunUntil(() => Machine.CurrentState == SlotMachineState.LINK_RESPIN_END);
        Host.Run(0.1);
        Assert.Equal("0", Hearts.linkCountHUD.countText.Content);
    }

    /// <summary>Into free spins behind their popup, out of them and out of the link behind the wipe. Only the link begins in view.</summary>
    [Fact]
    public void Its_hours_change_unseen()
    {
        EnterAndWait("1054");
        FeatureLook look = Machine.GetComponentInChildren<FeatureLook>()!;
        // Infinity stands for no wipe so far: the difference below is then minus infinity, which
        // counts as in view.
        double shut = double.PositiveInfinity;
        look.onWipe.Add(() => shut = Clock.Now + look.coverTime);
        List<SlotType> types = [Hearts.currentSlotType], seen = [];
        PressSpin(Array.Find(Sheet1054.Sheet.Scenarios, row => row.Name == "late link")!.Id);
        RunUntil(() =>
        {
            SlotType type = Hearts.currentSlotType;
            if (type != types[^1])
            {
                types.Add(type);
                // A change is hidden while a popup is open or within 0.1 seconds after the wipe
                // has covered the screen. A wipe begun at 10.0 with a cover time of 0.4 hides
                // changes from 10.4 up to 10.5.
                if (PopupSystem.Instance.Count == 0 && Clock.Now - shut is not (>= 0 and < 0.1))
                    seen.Add(type);
            }
            // The first entry is the type at the start, so more than two means that at least two
            // changes have happened before the wait may end.
            return types.Count > 2 && IsWaiting;
        });
        Assert.Contains(SlotType.Free, types);
        Assert.Contains(SlotType.Link, types);
        Assert.All(seen, type => Assert.Equal(SlotType.Link, type));
    }

    protected override void Prepare(Player newcomer) => Progress.Raise(newcomer, Sheet1054.Sheet.UnlockLevel);

    void RunUntil(Func<bool> isThere) => Assert.True(Host.RunUntil(isThere, 600), $"the machine stands in {Machine?.CurrentState}");
}
