/*
 * Follows machine 1075 through free spins in which a chosen symbol can fill whole reels and pay a
 * second time. The tests compare what the reels show with the server's record, then hurry, break
 * off or leave the expansion and see whether play goes on. Await polls for a state, while
 * AwaitTheEndOfTheResult listens for the states that come after the expansion. Reels must be read
 * at the right one of these two moments, since the expansion changes them.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1075;

public sealed class Machine1075Tests : GamePlayTest
{
    const int FreeSpins = 1, CoveredBook = 2;

    SlotMachine1075 Own => (SlotMachine1075)Machine;

    [Fact]
    public void Lines_are_paid_as_they_land_and_expanded_reels_as_they_are_shown_afterwards()
    {
        EnterAndWait("1075");
        PressSpin(FreeSpins);
        int expansions = 0;
        do
        {
            // At SPIN_END the reels still show what landed, which is what the line pays are
            // checked against. The expanded reels can only be read after the result.
            Await(SlotMachineState.SPIN_END);
            ScreenPays.Check(Machine, Sheet1075.Sheet);
            AwaitTheEndOfTheResult();
            int[] shown = ScreenPays.Read(Machine);
            int chosen = (int)Sheet1075.Chosen.In(Machine.Info.extras);
            // Cells are listed row by row, so the remainder is the reel: with five reels, cells 1,
            // 6 and 11 belong to reel 1. A reel counts as full only if all its cells show the
            // chosen symbol.
            int full = Enumerable.Range(0, Sheet1075.Reels).Count(reel => shown.Where((_, cell) => cell % Sheet1075.Reels == reel).All(id => id == chosen));
            // Multiplies before dividing, as whole numbers would lose the fraction otherwise. Too
            // few full reels pay 0, and then the record must hold no feature win either.
            long perLine = Sheet1075.Sheet.FindSymbol(chosen)!.PayFor(full) * Machine.Info.CurrentTotalBet / Sheet1075.Sheet.CreditCount;
            Assert.Equal(perLine * Own.expandPay.expandPaylines.expandPaylineArray.Length, Machine.Info.SpinResult.WinCoinsFeature);
            expansions += perLine > 0 ? 1 : 0;
        }
        while (!Machine.Info.IsFreespinEnd);
        // Without a few real expansions the loop could have compared nothing but zeros.
        Assert.True(expansions >= 3);
        WaitForPlayer();
        CheckCoins();
    }

    [Fact]
    public void The_chosen_symbol_and_its_expanded_reels_are_found_again_after_a_restart()
    {
        EnterAndWait("1075");
        PressSpin(FreeSpins);
        Assert.True(Host.RunUntil(() => Machine.Info.SpinResult.WinCoinsFeature > 0, 120));
        AwaitTheEndOfTheResult();
        int[] shown = ScreenPays.Read(Machine);
        string chosen = Own.expandPay.GetBonusSymbolID();

        StartAnew();
        Enter("1075");
        Assert.True(Host.RunUntil(() => Machine is { CurrentState: SlotMachineState.SPIN_START }, 60));
        Assert.Equal(shown, ScreenPays.Read(Machine));
        Assert.Equal(chosen, Own.expandPay.GetBonusSymbolID());
        Assert.True(Symbol.ContainsSubstituteVisualAtGlobal(chosen, SymbolVisualType.Idle, 0));
    }

    [Fact]
    public void The_spin_button_hurries_an_expansion()
    {
        EnterAndWait("1075");
        PressSpin(FreeSpins);
        Assert.True(Host.RunUntil(IsPaying, 300));
        Host.Run(0.1);
        Bar.OnSpinButtonClick();
        // One press must put away all the lines within a single payDelayTime and a tenth of a
        // second, however many there are.
        Assert.True(Host.RunUntil(() => !IsPaying(), Own.expandPay.expandPaylines.payDelayTime + 0.1));

        bool IsPaying() => Own.expandPay.expandPaylines.expandPaylineArray.Any(line => line.SceneObject.ActiveSelf);
    }

    [Fact]
    public void An_expansion_that_breaks_off_holds_nothing_up()
    {
        EnterAndWait("1075");
        PressSpin(FreeSpins);
        Assert.True(Host.RunUntil(() => Own.expandPay.expandPaylines.expandPaylineArray.Any(line => line.SceneObject.ActiveSelf), 300));
        // Taking the reels away while a line is shown makes the expansion fail midway. Play must
        // still reach SPIN_START, after which they are given back for the spins that follow.
        Own.expandPay.reelGroup = null!;
        Await(SlotMachineState.SPIN_START);
        Own.expandPay.reelGroup = Machine.reelGroup;
        Assert.NotEmpty(TakeErrors());
        WaitForPlayer(400);
        CheckCoins();
    }

    [Fact]
    public void Books_under_an_expanded_reel_are_shown_again_when_they_add_spins()
    {
        EnterAndWait("1075");
        PressSpin(CoveredBook);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.EXTRA_SPIN && Machine.Info.SpinResult.WinCoinsFeature > 0, 600));
        // Only the places of the books are compared, since the other cells may differ.
        Assert.Equal(Machine.Info.GetSyms()!.Select(id => id == Sheet1075.Book), ScreenPays.Read(Machine).Select(id => id == Sheet1075.Book));
    }

    [Fact]
    public void The_book_chooses_by_itself_and_lands_on_the_symbol_of_the_server_each_time_it_opens()
    {
        EnterAndWait("1075");
        TakeHandsOff();
        Machine.holdType = SlotMachine.HoldType.Off;
        foreach (string id in (string[])["4", "9", "1"])
        {
            Own.TestFreespinStartPopup(id);
            Host.Run(1);
            FreespinPopup1075 popup = SceneObject.FindFirst<FreespinPopup1075>()!;
            // The reel starts from "9" in each round, also after it has landed on another symbol,
            // and no result picture may be left from the round before.
            Assert.Equal("9", popup.reel.GetMainSymbol(0).id);
            Assert.DoesNotContain(popup.resultSymbolArray, result => result.ActiveSelf);
            Assert.True(Host.RunUntil(() => Own.isPopupClose, 30));
            Assert.Equal(id, popup.reel.GetMainSymbol(0).id);
            SceneObject result = Assert.Single(popup.resultSymbolArray, result => result.ActiveSelf);
            // The picture of the result must share its sprite with the symbol on the reel, so that
            // a right id with a wrong picture is noticed.
            Sprite? landed = popup.reel.GetMainSymbol(0).GetComponentInChildren<Image>()!.Sprite;
            Assert.Contains(result.GetComponentsInChildren<Image>(), picture => picture.Sprite == landed);
            Host.Run(1);
        }
    }

    [Fact]
    public void After_free_spins_that_were_left_and_taken_up_again_no_symbol_stays_dim()
    {
        bool hasExpanded;
        EnterAndWait("1075");
        // Repeats until the last free spin has an expansion, since otherwise the final check would
        // say nothing about symbols after one.
        do
        {
            PressSpin(FreeSpins);
            Await(SlotMachineState.RESULT_END);
            StartAnew();
            Enter("1075");
            Assert.True(Host.RunUntil(() => Machine is { CurrentState: SlotMachineState.FREESPIN_END }, 900));
            hasExpanded = Machine.Info.SpinResult.WinCoinsFeature > 0;
            WaitForPlayer();
        }
        while (!hasExpanded);
        Assert.All(Machine.reelGroup.ListShown(), symbol => Assert.Equal((false, SymbolVisualType.Idle, 0), (symbol.IsVisualLocked, symbol.currentVisual.visualType, symbol.currentVisual.index)));
    }

    void Await(string state) => Assert.True(Host.RunUntil(() => Machine.CurrentState == state, 120), state);

    /// <summary>A state's name is current as soon as it is asked for, while the expansion still runs.</summary>
    void AwaitTheEndOfTheResult()
    {
        bool isOver = false;
        // A state may pass between two polls, so the listener keeps what it has seen. It is
        // removed afterwards, as the first test comes here once for each free spin.
        Action<string> listener = state => isOver |= state is SlotMachineState.SCATTER or SlotMachineState.FREESPIN_END or SlotMachineState.RESULT_END;
        Machine.OnStateChange.Add(listener);
        Assert.True(Host.RunUntil(() => isOver, 120));
        Machine.OnStateChange.Remove(listener);
    }
}
