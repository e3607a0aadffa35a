namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>Coins that are held while their cell still bounces.</summary>
public static class HeldCoins
{
    /// <summary>The symbol gives way to its held copy: it rests in a look that shows nothing.</summary>
    public static void HideBelowCopy(this Symbol coin, SymbolVisualType hidden)
    {
        coin.Value = "";
        foreach (SymbolVisualType resting in (ReadOnlySpan<SymbolVisualType>)[SymbolVisualType.Idle, SymbolVisualType.Stop])
            coin.AddSubstituteVisual(resting, 0, hidden, 0);
        coin.SetVisual(hidden, 0);
    }

    /// <summary>Keeps a held copy over the symbol of a one-cell reel until that is at rest.</summary>
    public static IEnumerator MoveStickySymbol(Symbol copy, BaseReel reel)
    {
        bool isMoving;
        do
        {
            yield return null;
            isMoving = reel.IsBusy;
            copy.Transform.Position = reel.GetMainSymbol(0).Transform.Position with { Z = copy.Transform.Position.Z };
        }
        while (isMoving);
    }
}
