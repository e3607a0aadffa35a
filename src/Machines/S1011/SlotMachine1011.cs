/*
 * Plays Santa's gift at the end of a free spin: Santa unwraps the toy named in the extras, then
 * the matching toys turn wild one after another. The base SpinEndState runs only after that. The
 * outcome was already paid with the wilds, so this code just shows it.
 */
namespace SlotGame.Machine.S1011;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>In free spins Santa opens a gift, and every toy like it turns wild.</summary>
public sealed class SlotMachine1011 : SlotMachine
{
    /// <summary>
    /// Text forms of Sheet1011.Wild and Sheet1011.Santa, because symbols carry their ids as
    /// strings.
    /// </summary>
    const string SYMBOL_ID_WILD = "9", SYMBOL_ID_SANTA = "10";
    const int SantaReel = 4;
    const float RevealTime = 1, ConvertTime = 0.3f;

    public SymbolPool symbolPool;
    public WildConvertEffector1011 wildConvertEffector;
    public SoundPlayer giftSound;

    /// <summary>
    /// The spin that starts the free spins is left out and the one that ends them counts.
    /// </summary>
    bool HasSantaGift => (Info.IsFreespin && !Info.IsFreespinStart || Info.IsFreespinEnd) && Info.GetExtrasCount() > 0;

    /// <summary>
    /// Rejects a toy outside 5 to 8, for which Santa has no unwrapping. Null or empty extras go on
    /// to the base check.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) =>
        Info.IsFreespin && spinData?.extras is [(< Sheet1011.FirstToy or > Sheet1011.LastToy) and var gift, ..] ? $"unknown gift {gift}" : base.FindFault(spinData);

    protected override IEnumerator SpinEndState()
    {
        if (HasSantaGift)
            yield return StartSantaGift();
        yield return base.SpinEndState();
    }

    IEnumerator StartSantaGift()
    {
        int gift = (int)Info.GetExtraValue(0);
        // Without a Santa on the last reel there is nowhere to start the bolts, so the show is
        // skipped.
        Symbol? santa = ReelCell.AllOf(reelGroup).Where(cell => cell.Column == SantaReel).Select(cell => cell.Landed).FirstOrDefault(symbol => symbol.id == SYMBOL_ID_SANTA);
        if (santa is null)
            yield break;
        santa.SetVisual(SymbolVisualType.Extra, gift - Sheet1011.FirstToy);
        giftSound.Play();
        yield return Wait.Seconds(RevealTime);
        // Each match waits ConvertTime, so three toys take 0.9 seconds.
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup))
            if (cell.Landed.id == $"{gift}")
                yield return ConvertToWild(santa, cell.Reel, cell.Row);
    }

    IEnumerator ConvertToWild(Symbol santa, BaseReel targetReel, int symbolIndex)
    {
        // The target's position is read before the next line replaces that symbol.
        wildConvertEffector.Play(santa.Transform.Position, targetReel.GetMainSymbol(symbolIndex).Transform.Position);
        targetReel.ChangeMainSymbol(symbolIndex, symbolPool.Get(SYMBOL_ID_WILD)).SetVisual(SymbolVisualType.Extra, 0);
        yield return Wait.Seconds(ConvertTime);
    }
}
