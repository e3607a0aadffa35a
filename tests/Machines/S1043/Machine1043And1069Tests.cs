/*
 * Plays machines 1043 and 1069 through the game's own screen and compares what is drawn with what
 * the machine's state and UI objects hold. A test enters a machine, lets Start press spin with a
 * named scenario, and uses RunUntil to step the host to the moment worth looking at, since most of
 * the checks hold only in one state of the spin. Grid and Piggies read from whichever machine is
 * entered now, so texts have to be captured before the game is started anew.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Players;
using SlotGame.Machine;
using SlotGame.Machine.Piggy;
using SlotGame.Popup;

public sealed class Machine1043And1069Tests : GamePlayTest
{
    PiggyMachine Piggies => (PiggyMachine)Machine;
    LinkGrid Grid => Piggies.linkFeature.Grid;

    protected override bool ClosesOffers => true;

    [Theory, InlineData("1043"), InlineData("1069")]
    public void Coming_back_shows_the_same_points_and_counters(string id)
    {
        EnterAndWait(id);
        Start(PiggyRules.GoldPiggy);
        // The first respin is over here but the second has not counted yet, so the points read now
        // belong to the first golden piggy alone.
        RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_END && Machine.Info.LinkRespinCurrentCount == 1);
        long taken = Piggies.slotUI.GetNexgtWins();
        Assert.Contains($"{PiggyRules.Gold}={taken}", Shown());

        // The scenario's second golden piggy comes with more points, so the counter outgrows what the first one took.
        RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_END && Machine.Info.LinkRespinCurrentCount == 2);
        // Taken as text because the objects behind it go away when the game restarts.
        string before = Shown();
        Assert.True(Piggies.slotUI.GetNexgtWins() > taken);
        StartAnew();
        Enter(id);
        // No spin is pressed after the return: the link series has to resume on its own.
        RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_START);
        Assert.Equal(before, Shown());
    }

    [Theory, InlineData("1043"), InlineData("1069")]
    public void A_jackpots_plate_keeps_what_a_piggy_will_pay(string id)
    {
        const int Mini = 4;
        EnterAndWait(id);
        Start("Mini jackpot");
        RunUntil(() => Machine.CurrentState == SlotMachineState.LINK_RESPIN_END);
        Assert.Equal($"{Piggies.slotUI.GetWinjackpotCoins(Mini):N0}", Piggies.slotUI.jackpotHUD.GetJackpotText(Mini).Content);
    }

    [Fact]
    public void A_full_column_hands_its_pause_on()
    {
        EnterAndWait("1043");
        Grid.Reset();
        // Cells are numbered row by row, five to a row, so the remainder by 5 is the column.
        // Columns 0 and 2 become full and 1, 3 and 4 stay free.
        Grid.Free.RemoveAll(cell => cell % 5 is 0 or 2);
        Grid.JoinColumns(column => column == 0 ? 1 : 0.5f);
        // A free column adds the pauses of the full ones before it to its own: column 1 waits 0.5
        // + 1, column 3 waits 0.5 + 0.5 and column 4 just its 0.5.
        Assert.Equal([1.5f, 1, 0.5f], Pauses());
        Grid.SetFirstPause(2);
        Assert.Equal([2, 1, 0.5f], Pauses());

        // Cells below 5 form the first row, which gives one pause for a free column.
        float[] Pauses() => [.. Grid.Free.Where(cell => cell < 5).Select(Grid.Cells.GetStopInterval)];
    }

    [Fact]
    public void A_lock_asks_for_the_bet_that_opens_its_jackpot()
    {
        EnterAndWait("1043");
        PiggyUI ui = Piggies.slotUI;
        Machine.DispatchTotalBetRequest(Machine.Info.GetTotalBet(0));
        RunUntil(() => ui.currentGrade == 0 && Locks() == 4);
        foreach (int grade in (int[])[2, 4])
        {
            // Grades count from 1 and the texts from 0. Grade 2 presses button 1 and leaves 4 - 2
            // = 2 locks; grade 4 presses button 3 and leaves none.
            ui.unlockBetTexts[grade - 1].GetComponentInParent<Button>()!.clicked.Invoke();
            RunUntil(() => ui.currentGrade == grade && Locks() == 4 - grade);
            Assert.Equal(Sheet1043.Sheet.BenefitRanges[grade - 1], Machine.Info.TotalBetIndex);
        }

        int Locks() => ui.unlockBetTexts.Count(text => text.SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void A_good_signal_cannot_be_stopped_and_a_held_intro_waits_for_its_button()
    {
        EnterAndWait("1043");
        Piggies.goodSignalProbability = 1;
        Piggies.forceStopLinkCount = 0;
        Piggies.holdType = SlotMachine.HoldType.On;
        Start(Scenario.Link);
        RunUntil(() => Piggies.goodSignal.goodSignalAnim.SceneObject.ActiveSelf);
        Machine.ForceStop();
        Assert.False(Machine.ReelGroup.ignoreInterval);
        // The flag turns on later with no second ForceStop from this test, so the refusal above
        // lasts only as long as the signal.
        RunUntil(() => Machine.ReelGroup.ignoreInterval);

        RunUntil(() => Piggies.holdButton.SceneObject.ActiveSelf);
        // A time scale of 0 freezes the intro, and the reels stay in regular mode until the button
        // is clicked.
        Assert.Equal((ReelMode.Regular, 0), (Machine.CurrentReelMode, Piggies.linkTransition.startEventDispatcher.timeScale));
        Piggies.holdButton.clicked.Invoke();
        RunUntil(() => Machine.CurrentReelMode == ReelMode.LinkRespin);
        WaitForPlayer(400);
        CheckCoins();
    }

    [Fact]
    public void A_full_screen_celebrates_before_the_jackpots_popup_covers_it()
    {
        EnterAndWait("1043");
        int bet = Sheet1043.Sheet.BenefitRanges[^1];
        Machine.DispatchTotalBetRequest(Machine.Info.GetTotalBet(bet));
        RunUntil(() => Machine.Info.TotalBetIndex == bet);
        Start(PiggyRules.FullScreen);
        RunUntil(() => Machine.CurrentState == PiggyMachine.STATE_BASE_JACKPOT);
        Host.Run(0.2);
        // The popup may not be open yet, or it would cover the hit animation checked below on the
        // whole screen.
        Assert.Equal(0, PopupSystem.Instance.Count);
        for (int column = 0; column < PiggyRules.Columns; column++)
            for (int row = 0; row < PiggyRules.Rows; row++)
                Assert.Equal(SymbolVisualType.Hit, Machine.ReelGroup.GetReel(column)!.GetMainSymbol(row).GetVisual().visualType);
    }

    /// <summary>
    /// One level serves both machines, so the unlock level of 1069 must also be enough for 1043.
    /// </summary>
    protected override void Prepare(Player newcomer) => Progress.Raise(newcomer, Sheet1069.Sheet.UnlockLevel);

    void RunUntil(Func<bool> isThere) => Assert.True(Host.RunUntil(isThere, 120));

    /// <summary>
    /// The id is looked up in the sheet of 1043 even when 1069 is played, so both must give these
    /// scenarios the same ids. An unknown name ends in a null reference.
    /// </summary>
    void Start(string scenario) => PressSpin(Array.Find(Sheet1043.Sheet.Scenarios, row => row.Name == scenario)!.Id);

    string Shown() => string.Join(' ', Grid.Order.Select(Grid.SymbolAt).Where(symbol => symbol.isLink).Select(symbol => $"{symbol.id}={PiggySymbol.Of(symbol).dpText!.Content}"))
        + $" {Piggies.slotUI.nextWinsText.Content} {Machine.Info.LinkRespinRemainCount}";
}
