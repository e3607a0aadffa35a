/*
 * Shows the ids of a strip around its current index. Initialize binds the strip and lights the
 * cells of the window; Update then rewrites the ids only when the strip's index or its change
 * count differs from what was last shown.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The ids around the place where one strip stands.</summary>
public sealed class ReelStripsContentsReel : Component
{
    /// <summary>From the bottom up.</summary>
    List<ReelStripsContentsSymbol> symbols = [];
    ReelStrip? reelStrip;
    int currentIndex = -1;
    int changedCount;
    int stopSymbolIndex;

    public void Initialize(ReelStrip reelStrip, int mainSymbolsLength)
    {
        this.reelStrip = reelStrip;
        currentIndex = -1;
        SetupReel(mainSymbolsLength);
    }

    public void SetupReel(int mainSymbolsLength)
    {
        symbols = GetComponentsInChildren<ReelStripsContentsSymbol>(true);
        symbols.Reverse();
        // With 9 cells and a window of 3 this is 4 - 1 = 3, so cells 3 to 5 are lit and cell 3
        // shows the id at CurrentIndex.
        stopSymbolIndex = symbols.Count / 2 - mainSymbolsLength / 2;
        for (int i = 0; i < symbols.Count; i++)
            symbols[i].SetOn(i >= stopSymbolIndex && i < stopSymbolIndex + mainSymbolsLength);
    }

    protected override void Update()
    {
        if (reelStrip is not { Length: > 0 } || reelStrip.CurrentIndex == currentIndex && reelStrip.ChangedCount == changedCount)
            return;
        currentIndex = reelStrip.CurrentIndex;
        changedCount = reelStrip.ChangedCount;
        // Near the start of the strip the lower cells can ask for a negative index, so this relies
        // on GetID to accept one.
        for (int i = 0; i < symbols.Count; i++)
            symbols[i].SetID(reelStrip.GetID(currentIndex + i - stopSymbolIndex));
    }
}
