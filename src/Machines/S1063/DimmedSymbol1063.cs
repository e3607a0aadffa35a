namespace SlotGame.Machine.S1063;

/// <summary>Darkens an ordinary symbol from the lion's nudge until he leaves.</summary>
public sealed class DimmedSymbol1063 : DimmedSymbol
{
    protected override DimSwitch? FindSwitch() => GetComponentInParent<SlotMachine1063>()?.DimmedSymbolData;
}
