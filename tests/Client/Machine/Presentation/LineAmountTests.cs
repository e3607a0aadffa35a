/*
 * Puts a LineAmount sign on a full slot machine, feeds it a hand-made winning spin and reads what
 * the sign shows while the win is presented. OpenWithSign has to come first, because the tests
 * look the sign up in the opened Machine. One test collects the different amounts over many steps,
 * the other waits for the sign to appear and reads its ways text.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The sign on a winning line.</summary>
public class LineAmountTests : MachineTest
{
    /// <summary>
    /// A multiplier of 3 turns the line win of 200 into 600 but leaves the added pay of 50, marked
    /// as feature 2, alone. With 0 the win stays 200.
    /// </summary>
    [Theory]
    [InlineData(0, "200 50")]
    [InlineData(3, "600 50")]
    public void TheSignTellsWhatIsPaid(int multiplier, string expected)
    {
        OpenWithSign();
        SpinData spin = Win(200);
        spin.allwins_mul = multiplier;
        spin.pays = [.. spin.pays!, new() { pos = 7, ori = 50, pay = 50, feature = 2 }];
        Spin(spin);
        LineAmount amount = Machine.GetComponentInChildren<LineAmount>()!;
        List<string> amounts = [];
        for (int i = 0; i < 6 * 60; i++)
        {
            Host.Step();
            if (amount.sign.ActiveInHierarchy && !amounts.Contains(amount.text.Content))
                amounts.Add(amount.text.Content);
        }
        Assert.Equal(expected, string.Join(' ', amounts));
    }

    /// <summary>
    /// The set bits in each group of five number 1, 3 and 2, so there are 1 * 3 * 2 = 6 ways. In
    /// the first row the lowest group is empty and the text stays blank.
    /// </summary>
    [Theory]
    [InlineData(0b00111_00000, "")]
    [InlineData(0b00001_00111_00011, "6 WAYS")]
    public void TheSignCountsTheWaysThroughTheSymbols(long cells, string expected)
    {
        OpenWithSign();
        SpinData spin = Win(200);
        spin.pays![0].pos = cells;
        Spin(spin);
        LineAmount amount = Machine.GetComponentInChildren<LineAmount>()!;
        Assert.True(Host.RunUntil(() => amount.sign.ActiveInHierarchy, 6));
        Assert.Equal(expected, amount.ways!.Content);
    }

    void OpenWithSign()
    {
        Open<SlotMachine>(author: machine =>
        {
            MachineItem item = new SceneObject("item", machine.Transform).AddComponent<MachineItem>();
            machine.reelGroup.Transform.SetParent(item.Transform, false);
            LineAmount sign = new SceneObject("amount", machine.Transform).AddComponent<LineAmount>();
            sign.item = item;
            Wired.Fill(sign, sign.Transform);
        });
        PlayOn();
    }
}
