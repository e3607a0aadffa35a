/*
 * Sets four stacked reels, and accepts sevens, wilds or bells from a count of 3 but B1 to B3 only
 * from 4.
 */
namespace SlotGame.Machine.S1043;

using SlotGame.Machine.Piggy;

public sealed class SlotMachine1043 : PiggyMachine
{
    protected override int StackedReels => 4;

    protected override bool HasGoodStacks => superStackInfo
        is { Count: >= 3, SymbolID: SYMBOL_SEVEN or SYMBOL_WILD or SYMBOL_BELL }
        or { Count: >= 4, SymbolID: SYMBOL_B1 or SYMBOL_B2 or SYMBOL_B3 };
}
