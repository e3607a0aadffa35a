/*
 * Spins machine 1036 and compares its lit lamps for lines, symbols and pots with the spin's
 * record, then spins again and expects them dark. Lit turns a row of lamps into the indexes of
 * those that are on, which makes them comparable with numbers from the record.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1036;

public sealed class Machine1036Tests : GamePlayTest
{
    [Theory, InlineData(2, 1), InlineData(1, 2), InlineData(3, 3)]
    public void The_lamps_tell_the_lines_symbols_and_pots_until_the_next_spin(int scenario, int pots)
    {
        EnterAndWait("1036");
        var machine = (SlotMachine1036)Machine;
        PressSpin(scenario);
        Assert.True(Host.RunUntil(() => Lit(machine.luckyPotEachObject).Length > 0, 30));
        SpinData record = machine.Info.SpinResult.GetData()!;
        Assert.Equal(record.pays!.Select(pay => pay.line - 1).Order(), Lit(machine.payNumberEachObject));
        // Bit n of pos marks cell n as part of the win, so a pos of 5 takes cells 0 and 2. Lucky
        // pots are left out because they have lamps of their own.
        IEnumerable<int> symbols = record.pays!.SelectMany(pay => record.syms!.Where((id, cell) => (pay.pos >> cell & 1) != 0 && id != Sheet1036.LuckyPot));
        Assert.Equal(symbols.Select(id => Array.IndexOf(Sheet1036.Lamps, id)).Distinct().Order(), Lit(machine.payInfoEachObject));
        Assert.Equal(pots - 1, Lit(machine.luckyPotEachObject).Max());
        Assert.Equal(pots >= 2, machine.treeAnimator.GetBool("tree_onoff"));
        WaitForPlayer();
        Spin(5);
        Assert.Empty(Lit([.. machine.payNumberEachObject, .. machine.payInfoEachObject, .. machine.luckyPotEachObject]));
        Assert.False(machine.treeAnimator.GetBool("tree_onoff"));
    }

    static int[] Lit(SceneObject[] lamps) => [.. Enumerable.Range(0, lamps.Length).Where(i => lamps[i].ActiveSelf)];
}
