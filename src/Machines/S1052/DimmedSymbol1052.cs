/*
 * Takes its dim switch from the SlotMachine1052 among its parents, or null without one.
 */
namespace SlotGame.Machine.S1052;

public sealed class DimmedSymbol1052 : DimmedSymbol
{
    protected override DimSwitch? FindSwitch() => GetComponentInParent<SlotMachine1052>()?.dimmedSymbolData;
}
