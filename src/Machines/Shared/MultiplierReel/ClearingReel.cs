namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>A reel of symbols with blanks between them, which can move step by step and lose a symbol.</summary>
public abstract class ClearingReel : VerticalReel
{
    public float eventReelSpinDuration = 0.1f;
    public float eventReelDeleteDuration = 0.25f;
    public float symbolDiappearTime = 0.5f;
    public string emptySymbolID = "9";

    public IEnumerator ReelNext() => MoveReel(-symbolSize.Y, eventReelSpinDuration, slowdownAnimationCurve);

    /// <summary>The symbol vanishes, and those above it close the gap while those below stay.</summary>
    public IEnumerator MoveSymbolsAt(int mainSymbolIndex)
    {
        (string id, Vector3 position) kept = ("", Vector3.Zero);
        for (int i = 0; i <= SubSymbolsHalfLength; i++)
        {
            Symbol sticky = AddStickySymbol(i);
            if (sticky.id != emptySymbolID)
                kept = (sticky.id, sticky.Transform.Position);
        }
        Symbol vanishing = GetMainSymbol(mainSymbolIndex);
        vanishing.SetVisual(SymbolVisualType.Etc3, 0);
        yield return Wait.Seconds(symbolDiappearTime);
        yield return MoveReel(-2 * symbolSize.Y, eventReelDeleteDuration, slowdownAnimationCurve);
        if (kept.id != "")
        {
            vanishing.Transform.Position = kept.position;
            ChangeSymbol(SubSymbolsHalfLength - 1, kept.id);
        }
        RemoveAllStickySymbols(true);
    }
}
