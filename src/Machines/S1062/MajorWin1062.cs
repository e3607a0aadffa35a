/*
 * Runs the client side of the jewel game, in which jewels gather on a board around a wild in the
 * middle. Set clears the line amounts, and SetCenterWild or its routine places the wild as a
 * sticky symbol. At the end ShowLines labels the lines that have won, and LinkRespinEndState gives
 * the pay sound its time.
 */
namespace SlotGame.Machine.S1062;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Jewels stay around a wild, and pay along the lines of the board at the end.</summary>
public sealed class MajorWin1062 : BoardGame1062
{
    const string CENTER_WILD_SYMBOL_ID = "92";
    /// <summary>
    /// The board has one reel for each cell, so index 4 is the middle of three rows of three.
    /// </summary>
    const int CENTER_WILD_REEL_INDEX = 4;

    public float centerWildDelay = 0.9f, symbolHitDelay = 0.8f;
    public SoundPlayer centerWildAppearSFX, highSymbolAppearSFX, paySFX;

    /// <summary>One for each line of the board, with its amount.</summary>
    public WorldText[] lineAmounts = [];

    public override void Set()
    {
        base.Set();
        // An empty list of wins blanks and hides the amounts left from an earlier game.
        ShowLines([]);
    }

    public override void ContinueRoutine(List<string> symbolIdList, List<long> payList)
    {
        base.ContinueRoutine(symbolIdList, payList);
        SetCenterWild();
    }

    public Symbol SetCenterWild() => SetStickySymbol(CENTER_WILD_REEL_INDEX, CENTER_WILD_SYMBOL_ID);

    public IEnumerator SetCenterWildRoutine()
    {
        SetCenterWild().SetVisual(SymbolVisualType.Appear, 0);
        centerWildAppearSFX.Play();
        yield return Wait.Seconds(centerWildDelay);
    }

    public override IEnumerator ResultRoutine()
    {
        yield return Wait.Seconds(resultDelay);
    }

    public void ShowLines(IEnumerable<SpinResult.WinInfo> wins)
    {
        foreach ((int[] cells, WorldText amount) in Sheet1062.BoardLines.Zip(lineAmounts))
        {
            // A win names its cells as a bit mask, and the cells of a line are summed the same
            // way. Cells 3, 4 and 5 give 8 + 16 + 32 = 56.
            SpinResult.WinInfo? win = wins.FirstOrDefault(line => line.oriPos == cells.Sum(cell => 1L << cell));
            amount.Content = win?.oriCoins.ToKMB(CandySymbol1062.kmbOption) ?? "";
            amount.Transform.Parent!.SceneObject.SetActive(win is not null);
        }
    }

    public IEnumerator LinkRespinEndState()
    {
        paySFX.Play();
        yield return Wait.Seconds(symbolHitDelay);
    }

    /// <summary>
    /// The centre wild is left out: it is placed by the game and doesn't land.
    /// </summary>
    protected override bool IsLinkSymbol(int id) => id is >= Sheet1062.FirstHigh and < Sheet1062.CentreWild;

    protected override void OnLanded(int id) => highSymbolAppearSFX.Play();
}
