/*
 * Takes its dim switch from the SlotMachine1061 above it, or null without one.
 */
namespace SlotGame.Machine.S1061;

using Pelmora.Engine;

public sealed class DimmedSymbol1061 : DimmedSymbol
{
    protected override DimSwitch? FindSwitch() => GetComponentInParent<SlotMachine1061>()?.dimmedSymbolData;
}
