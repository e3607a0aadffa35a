/*
 * Checks which symbols light up for a win, how the winning lines take turns and what ends them. A
 * test opens a machine with the options it needs, hands it a SpinData whose pays mark cells in a
 * bit mask, and reads the symbols' looks from the reels. Look turns the grid into text, so a whole
 * picture can be compared at once. Tests that start a spin themselves finish with PlayOn, so the
 * machine isn't left in the middle of it.
 */
namespace Pelmora.Tests;

using SlotGame.Machine;

/// <summary>The symbols of a win: all together first, then in turns until somebody spins.</summary>
public class WinLineTests : MachineTest
{
    [Fact]
    public void WinsAreShownTogetherAndThenInTurnsUntilTheNextSpin()
    {
        Open<SlotMachine>();
        PlayOn();
        SpinData spin = Win(0);
        // In pos, five bits make a row, counted from the top, and the lowest bit is the leftmost
        // column. So 0b00111_00000 marks bits 5 to 7, the first three cells of the middle row, and
        // 0b00011 the first two of the top row.
        spin.pays = [new() { line = 1, pos = 0b00111_00000, pay = 20 }, new() { line = 2, pos = 0b00011, pay = 30 }];
        Spin(spin);
        string first = "..... HHH.. .....", second = "HH... ..... .....", all = "HH... HHH.. .....";
        List<string> looks = [];
        // A look is noted only when it differs from the last one, so the list holds changes and
        // not steps. The 540 steps must cover exactly two rounds: fewer would miss the last line,
        // more would add a third "all".
        for (int i = 0; i < 9 * 60; i++)
        {
            if (looks.Count == 0 || looks[^1] != Look())
                looks.Add(Look());
            Host.Step();
        }
        Assert.Equal([all, first, second, all, first, second], looks);
        Assert.True(Machine.IsRepeatWinningLinesOn());
        // A new spin has to do both: take the hit looks off the symbols and end the repeat.
        Machine.StartSpin();
        Host.Step(3);
        Assert.Equal(("..... ..... .....", false), (Look(), Machine.IsRepeatWinningLinesOn()));
        PlayOn();
    }

    /// <param name="repeated">Whether the lines go on when the result is over.</param>
    [Theory]
    [InlineData(300, false, SlotMachine.WinningLinesRepeatType.AllLines, true)]
    [InlineData(300, true, SlotMachine.WinningLinesRepeatType.AllLines, false)]
    [InlineData(500, true, SlotMachine.WinningLinesRepeatType.AllLines, true)]
    [InlineData(500, false, 0, false)]
    public void LinesRepeatUnlessTheNextSpinFollowsByItself(long coins, bool auto, SlotMachine.WinningLinesRepeatType type, bool repeated)
    {
        // The auto spin interval of 3 is longer than the run of 1 below, so the check falls before
        // the next spin starts by itself.
        Open<SlotMachine>(author: m => (m.repeatWinningLines, m.AutoSpinInterval) = (type, 3));
        PlayOn();
        Machine.AutoSpin = auto;
        // The answer is queued and the spin started by hand, because the check belongs right after
        // RESULT_END and not after a whole spin has been played.
        Table.Answers.Enqueue(Win(coins));
        Machine.StartSpin();
        Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_END, 20);
        Host.Run(1);
        Assert.Equal(repeated, Machine.IsRepeatWinningLinesOn());
        // Auto spin goes off before PlayOn, so that no further spin follows by itself.
        Machine.AutoSpin = false;
        PlayOn();
    }

    [Fact]
    public void FeaturesCanBeLeftOut()
    {
        Open<SlotMachine>(author: m => m.paylineIgnoreType = SlotMachine.PaylineIgnoreType.Feature2);
        PlayOn();
        SpinData spin = Win(100);
        // The second pay belongs to feature 2 and marks the middle row, since 7 << 5 is bits 5 to
        // 7. It must stay dark while the ordinary pay lights the top row.
        spin.pays = [new() { pay = 100, pos = 7 }, new() { pay = 9, feature = 2, pos = 7 << 5 }];
        Spin(spin);
        Host.Run(3);
        Assert.Equal("HHH.. ..... .....", Look());
        // With nothing but a pay of the ignored feature, no cell is lit although the spin still
        // wins.
        spin.pays = [new() { pay = 100, feature = 2, pos = 7 }];
        Spin(spin);
        Assert.Equal("..... ..... .....", Look());
    }

    [Fact]
    public void LooksThatAreKeptStayBesideAWin()
    {
        Open<SlotMachine>(author: m => m.keepVisualTypesWhenHit = [SymbolVisualType.Sticky]);
        PlayOn();
        Machine.OnStateChange.Add(state =>
        {
            // The look is set as the HIT state is announced, on a bottom cell outside the winning
            // middle row. Without keepVisualTypesWhenHit it would be open to the Disable look that
            // its neighbour at column 4 gets.
            if (state == SlotMachineState.HIT)
                SymbolAt(0, 0).SetVisual(SymbolVisualType.Sticky, 0);
        });
        SpinData spin = Win(0);
        spin.pays = [new() { line = 1, pos = 0b00111_00000, pay = 30 }];
        Spin(spin);
        for (int i = 0; i < 5 * 60; i++)
        {
            Assert.Equal(SymbolVisualType.Sticky, SymbolAt(0, 0).currentVisual.visualType);
            Host.Step();
        }
        Assert.Equal(SymbolVisualType.Disable, SymbolAt(4, 0).currentVisual.visualType);
    }

    [Fact]
    public void HeldSymbolsCelebrateOnlyTheirOwnWin()
    {
        Open<SlotMachine>();
        PlayOn();
        // Row 1 of reel 0 is the cell that bit 5 of pos marks, so the held symbol is part of this
        // win. The next spin has to bring it back to Idle though it stays on the reel.
        Symbol held = Machine.reelGroup.GetReel(0)!.AddStickyMainSymbol(1);
        SpinData spin = Win(0);
        spin.pays = [new() { line = 1, pos = 0b00111_00000, pay = 30 }];
        Spin(spin);
        Assert.Equal(SymbolVisualType.Hit, held.currentVisual.visualType);
        Machine.StartSpin();
        Host.Step(3);
        Assert.Equal(SymbolVisualType.Idle, held.currentVisual.visualType);
        PlayOn();
    }

    /// <summary>A new bet clears the last win, also when the reels of a feature have just been put in place.</summary>
    [Fact]
    public void AWinCanBeClearedBeforeReelsHaveSymbols()
    {
        Open<SlotMachine>();
        PlayOn();
        // No step runs between putting in the new reels and clearing the win, so their symbols
        // aren't there yet. The test passes when nothing throws; afterwards the override is taken
        // away again.
        Machine.MainMachine.SetOverrideReelGroup(TestMachine.AddReels(Machine.Transform, Machine.reelGroup.GetReel(0)!.symbolPool), false);
        Machine.StopRepeatWinningLines(true);
        Machine.MainMachine.ClearOverrideReelGroup(false);
    }

    /// <summary>Lines that take no time must not take all of it.</summary>
    [Fact]
    public void LinesWithoutCellsTakeTurnsAsWell()
    {
        Open<SlotMachine>(author: m => (m.repeatWinningLines, m.skipRepeatWinningSingleLineWithoutPos) = (SlotMachine.WinningLinesRepeatType.SingleLine, true));
        PlayOn();
        SpinData spin = Win(0);
        // Without pos the pay marks no cells, so its line is one that the repeat skips. A repeat
        // that never waited would keep the next Run from returning.
        spin.pays = [new() { pay = 600 }];
        Spin(spin);
        Host.Run(1);
        Assert.True(Machine.IsRepeatWinningLinesOn());
        Assert.EndsWith("Idle", Spin());
    }

    /// <summary>
    /// Rows count from the bottom here, but from the top in the pos masks: row 2 is the first group
    /// that Look prints.
    /// </summary>
    Symbol SymbolAt(int column, int row) => Machine.reelGroup.GetReel(column)!.GetMainSymbol(row);

    /// <summary>The cells by rows from the top, those that are hit as "H".</summary>
    string Look() => string.Join(' ', Enumerable.Range(0, TestMachine.Rows).Reverse().Select(row => string.Concat(
        Enumerable.Range(0, TestMachine.Columns).Select(column =>
            SymbolAt(column, row).GetVisual().visualType == SymbolVisualType.Hit ? 'H' : '.'))));
}
