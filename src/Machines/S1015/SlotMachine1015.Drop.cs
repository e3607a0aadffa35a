/*
 * Replaces the plain opening of the free spin popup with three steps run in turn: the symbols fall
 * out, the popup opens and is waited for, and the symbols fall back in. The first pass stores each
 * symbol's local position in a dictionary that the second pass reads, so both must cover the same
 * cells in this order. Both hand their movement as a callback to one shared loop.
 */
namespace SlotGame.Machine.S1015;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The symbols drop out of the window before free spins are announced, and back in after it.</summary>
partial class SlotMachine1015
{
    /// <summary>
    /// The pause of 0.7 is shorter than a fall of 1.2 seconds, so the popup opens while symbols are
    /// still moving.
    /// </summary>
    const float AfterDropOut = 0.7f, AfterDropIn = 1.5f;

    public float freeSpinDropSymbolDuration = 1.2f;

    /// <summary>Each symbol takes this much longer than the one before.</summary>
    public float freeSpinDropSYmbolExtraDuration = 0.01f;
    public float freeSpinDropSymbolInterval = 0.01f;
    public Ease freeSpinDropSymbolOutEase = Ease.OutQuint, freeSpinDropSymbolInEase = Ease.OutQuint;

    /// <summary>In the reel's own units.</summary>
    public float freeSpinDropSymbolOffset = 720;

    protected override IEnumerator OpenFreespinPopup()
    {
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
        Dictionary<Symbol, Vector3> posDic = [];
        yield return SymbolsDropToDown(Info.ReelRow, Info.ReelColumn, posDic);
        yield return WaitForClose(OpenOwnPopup<FreeSpinPopup>(FreeSpinPopupName, popup =>
            popup.Initialize(Info.FreespinTotalCount, EnableAutoClose, useVibrate, muteBgmWhenFreeSpinPopupOpens), dimming: 0));
        yield return SymbolsDropFromUp(Info.ReelRow, Info.ReelColumn, posDic);
    }

    IEnumerator SymbolsDropToDown(int row, int column, Dictionary<Symbol, Vector3> posDic) => Drop(row, column, AfterDropOut, (symbol, seconds) =>
    {
        Vector3 home = posDic[symbol] = symbol.Transform.LocalPosition;
        symbol.Transform.TweenLocalMoveY(home.Y - freeSpinDropSymbolOffset, seconds).SetEase(freeSpinDropSymbolOutEase);
    });

    IEnumerator SymbolsDropFromUp(int row, int column, Dictionary<Symbol, Vector3> posDic) => Drop(row, column, AfterDropIn, (symbol, seconds) =>
    {
        Vector3 home = posDic[symbol];
        // A fall that still runs would go on writing Y against the jump above the window and the
        // move back.
        Tweens.Kill(symbol.Transform);
        symbol.Transform.LocalPosition = home with { Y = home.Y + freeSpinDropSymbolOffset };
        symbol.Transform.TweenLocalMoveY(home.Y, seconds).SetEase(freeSpinDropSymbolInEase);
    });

    IEnumerator Drop(int row, int column, float pause, Action<Symbol, float> move)
    {
        // Goes row by row: with 5 columns, k = 7 is reel 2, row 1, and its move takes 1.2 + 0.07 =
        // 1.27 seconds.
        for (int k = 0; k < row * column; k++)
        {
            move(reelGroup.GetReel(k % column)!.GetMainSymbol(k / column), freeSpinDropSymbolDuration + freeSpinDropSYmbolExtraDuration * k);
            yield return Wait.Seconds(freeSpinDropSymbolInterval);
        }
        yield return Wait.Seconds(pause);
    }
}
