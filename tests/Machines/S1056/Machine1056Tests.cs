/*
 * Checks the pot, flames, jackpots and respins of machine 1056 on its screen. The tests start a
 * chosen spin, let the host run to a machine or animator state and compare the screen with the
 * result held by the machine. The pot is kept per bet, so changing the bet changes what Expect
 * finds. Two tests take a value out of the result in mid-spin, through SpinWithoutTheCount, to see
 * the screen do without it.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Players;
using SlotGame.Machine;
using SlotGame.Machine.S1056;
using SlotGame.UI;

public sealed class Machine1056Tests : GamePlayTest
{
    /// <summary>
    /// Index of the jackpot under test, used for its plate and for the jp of its pay.
    /// </summary>
    const int Hot = 3;

    SlotMachine1056 Peppers => (SlotMachine1056)Machine;

    [Fact]
    public void Flames_leave_the_burning_symbols()
    {
        EnterAndWait("1056");
        HashSet<int> flown = [];
        PressSpin(2);
        Assert.True(Host.RunUntil(() =>
        {
            // Flames are visible only for a while, so the active ones are gathered at every check
            // until the pot reaches its first step.
            flown.UnionWith(Enumerable.Range(0, 9).Where(i => Peppers.sizzlingPotMoveList[i].ActiveSelf));
            return Peppers.uiPotSizzlingAnimator.State == "Step 1";
        }, 30));
        // Flame i belongs to reel i / 3 and row i % 3, so flame 7 starts on reel 2, row 1. The set
        // has no order of its own and is sorted before comparing.
        Assert.Equal(Enumerable.Range(0, 9).Where(i => int.Parse(Machine.ReelGroup.GetReel(i / 3)!.GetMainSymbol(i % 3).id) > Sheet1056.Burning), flown.Order());
    }

    [Fact]
    public void Flames_reach_the_pot_while_a_new_level_holds_the_machine()
    {
        EnterAndWait("1056");
        PressSpin(2);
        Assert.True(Host.RunUntil(() => Peppers.sizzlingPotMoveList.Exists(flame => flame.ActiveSelf), 30));
        Machine.Pause();
        Host.Run(3);
        Assert.DoesNotContain(Peppers.sizzlingPotMoveList, flame => flame.ActiveSelf);
        Machine.Resume();
        WaitForPlayer();
    }

    [Fact]
    public void A_full_pot_belongs_to_its_bet_survives_a_restart_and_is_emptied_by_super_respins()
    {
        EnterAndWait("1056");
        Spin(3);
        Bar.OnBetUpButtonClick();
        Expect("Step 0", "Idle");
        Bar.OnBetDownButtonClick();
        Expect("Step 4", "Mode5x");
        StartAnew();
        EnterAndWait("1056");
        Expect("Step 4", "Mode5x");
        WinSoundPlayer jingles = Machine.GetComponentInChildren<WinSoundPlayer>()!;
        Assert.Same(jingles.jukeboxes[1], jingles.GetCurrentJukeBox());

        PressSpin();
        JackpotHUD plates = Machine.GetComponentInChildren<JackpotHUD>(true)!;
        long before = plates.GetCoins(Hot);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_END && Machine.Info.SpinResult.IsJackpot(), 60));
        // The plate may grow by up to a tenth while the reels turn: from 1,000 it may reach 1,100.
        // A bigger jump or a drop fails.
        Assert.InRange(plates.GetCoins(Hot), before, 1.1 * before);
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<JackpotPopup1056>() is { IsActiveAndEnabled: true }, 60));
        JackpotPopup1056 popup = SceneObject.FindFirst<JackpotPopup1056>()!;
        // The condition is never true, so this just lets half a second pass for the popup.
        Host.RunUntil(() => false, 0.5f);
        Assert.Equal([2, 1, 0], new[] { popup.leftSymbolList, popup.centerSymbolList, popup.rightSymbolList }.Select(column => column.FindIndex(symbol => symbol.ActiveSelf)));
        SpinData.Pay won = Array.Find(Machine.Info.SpinResult.GetData()!.pays!, pay => pay.jp == Hot)!;
        // Only the digits of the plate are compared, since its text may carry separators.
        Assert.Equal($"{won.pay}", string.Concat(plates.GetJackpotText(Hot).Content.Where(char.IsDigit)));
        WaitForPlayer(400);
        Expect("Step 0", "Idle");
        Assert.Equal(Machine.Info.SpinResult.GetData()!.syms, ScreenPays.Read(Machine));
        CheckCoins();
    }

    [Fact]
    public void Records_need_not_tell_how_many_respins_are_left()
    {
        SpinWithoutTheCount(Scenario.NoWin);
        WaitForPlayer();
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void Respins_count_down_by_the_rules_when_records_do_not_tell()
    {
        SpinWithoutTheCount(Scenario.Respins);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESPIN_START, 30));
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_START, 30));
        // One more frame, so that the text is read after the respin has begun.
        Host.Step();
        Assert.Equal("2", Peppers.respinsLeftTexts[0].Content);
    }

    void SpinWithoutTheCount(string scenario)
    {
        EnterAndWait("1056");
        PressSpin(Array.Find(Sheet1056.Sheet.Scenarios, row => row.Name == scenario)!.Id);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_STOP, 30));
        // Must wait for SPIN_STOP, when the result is there to be changed. Removing the third
        // entry also moves later ones forward by one.
        Machine.Info.extras.RemoveAt(2);
    }

    protected override void Prepare(Player newcomer) => Progress.Raise(newcomer, Sheet1056.Sheet.UnlockLevel);

    /// <summary>
    /// Waits up to five seconds, because the animators can follow a change of bet or a restart with
    /// a delay. The message tells where they stood instead.
    /// </summary>
    void Expect(string pot, string jackpots) =>
        Assert.True(Host.RunUntil(() => Peppers.uiPotSizzlingAnimator.State == pot && Peppers.uiJackpotAnimator.State == jackpots, 5),
            $"{Peppers.uiPotSizzlingAnimator.State} and {Peppers.uiJackpotAnimator.State} at a bet of {Machine.GetCurrentTotalBet()}");
}
