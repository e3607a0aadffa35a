namespace SlotGame.Machine.S1061;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>A cell of the link, or the small reel inside a wheel. Its link symbols lie apart from the others.</summary>
public sealed class VerticalReel1061 : VerticalReel
{
    public Transform wheelReel;

    /// <summary>None inside a wheel.</summary>
    public SpriteMask? targetMask;

    /// <summary>Ordinary symbols take the places of link symbols.</summary>
    public static void ConvertReelStrip(ReelStrip strip)
    {
        for (int i = 0; i < strip.Length; i++)
            if (int.TryParse(strip.GetID(i), out int id) && id >= Sheet1061.Coin)
                strip.SetID(i, SlotMachine1061.DrawOrdinaryID());
    }

    public override void OnSlotMachineAwake()
    {
        ConvertReelStrip(reelStrip);
        base.OnSlotMachineAwake();
    }

    public override Symbol AddSymbol(int reelStripIndex, string id, string? value, bool addToFirst)
    {
        Symbol symbol = base.AddSymbol(reelStripIndex, id, value, addToFirst);
        if (symbol.isLink)
            symbol.Transform.SetParent(wheelReel, false);
        return symbol;
    }

    public void OnInitializeSymbolPosition() => PlaceSymbols();

    public Transform GetWheelReelTransform() => wheelReel;

    public SpriteMask? GetTargetMask() => targetMask;
}
