/*
 * Lays wilds over chosen cells for super free spins and merges them with link symbols on the same
 * cell. A wild is laid first and isn't entered in stickySymbolList; later calls dress whatever the
 * cell shows, so the wild has to be there by then. When the list already holds a link on that
 * cell, or one lands there, a merged link is built from the server's record, laid on the cell and
 * entered in the list.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using Pelmora.Engine;

/// <summary>The fixed wilds of super free spins, and link symbols that merge with them.</summary>
partial class StickyManager1052 : Component
{
    const string WILD_SYMBOL_ID = "10";
    const SymbolVisualType wildHitVisual = SymbolVisualType.Etc4, wildCombineVisual = SymbolVisualType.Etc6, emptyVisual = SymbolVisualType.Etc9;

    public float wildCombineTime = 0.833f, wildStickyTime = 1, wildStickyCombineTime = 0.5f;

    /// <param name="init">It stays unseen until it is revealed.</param>
    public void SetWildStickyForSuperFreeStart(int reelIndex, int mainSymbolIndex, bool init) =>
        Lay(CellAt(reelIndex, mainSymbolIndex), WILD_SYMBOL_ID, false).SetVisual(init ? emptyVisual : SymbolVisualType.Idle, init ? 0 : 1);

    public IEnumerator OnWildStickyEffect(int reelIndex, int mainSymbolIndex)
    {
        ReelCell cell = CellAt(reelIndex, mainSymbolIndex);
        if (HasLinkSymbol(cell))
        {
            yield return WildStickyCombine(cell);
            yield break;
        }
        DressWild(cell.Shown).SetVisual(STICKY_SYMBOL_VISUAL_EFFECT, 0);
        yield return Wait.Seconds(wildStickyTime);
    }

    public void OnWildStickyImmediatly(int reelIndex, int mainSymbolIndex)
    {
        ReelCell cell = CellAt(reelIndex, mainSymbolIndex);
        if (HasLinkSymbol(cell))
            LayWildLink(cell);
        else
            DressWild(cell.Shown).SetVisual(SymbolVisualType.Idle, 0);
    }

    /// <summary>A link symbol has landed below a wild.</summary>
    public IEnumerator SetStickyForSuperFree(int reelIndex, int mainSymbolIndex) => WildStickyCombine(CellAt(reelIndex, mainSymbolIndex));

    /// <summary>
    /// Idle and Hit at index 0 are redirected, so code that sets those plain visuals gets the look
    /// of a laid wild.
    /// </summary>
    static Symbol DressWild(Symbol wild)
    {
        wild.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Idle, 1);
        wild.AddSubstituteVisual(SymbolVisualType.Hit, 0, wildHitVisual, 0);
        return wild;
    }

    ReelCell CellAt(int reelIndex, int mainSymbolIndex) => new(Group.GetReel(reelIndex)!, reelIndex, mainSymbolIndex);

    /// <summary>
    /// Looks in the list and not at the symbol shown, so a bare wild doesn't count.
    /// </summary>
    bool HasLinkSymbol(ReelCell cell) => stickySymbolList.Exists(held => held.ReelIndex == cell.Column && held.MainSymbolIndex == cell.Row);

    /// <summary>
    /// The merged link is laid only after wildCombineTime, so that the merge is seen first. With
    /// the defaults the whole takes 0.833 + 0.5 = 1.333 seconds.
    /// </summary>
    IEnumerator WildStickyCombine(ReelCell cell)
    {
        cell.Shown.SetVisual(wildCombineVisual, 0);
        if (cell.Landed.isLink)
            cell.Landed.SetVisual(wildCombineVisual, 0);
        yield return Wait.Seconds(wildCombineTime);
        LayWildLink(cell);
        yield return Wait.Seconds(wildStickyCombineTime);
    }

    void LayWildLink(ReelCell cell)
    {
        // Without a record or a matching kind the wild stays, and nothing enters the list.
        if (extraInfo.GetRespinInfo(cell.Column, cell.Row) is not { } record || linkSymbolManager.GetLinkStickySymbolInfo(record.PayValue, false) is not { } kind)
            return;
        Symbol held = CreateStickySymbol(cell, kind, 1);
        SetLinkSymbol(held, record);
        held.AddSubstituteVisual(SymbolVisualType.Idle, 0, loopVisual, 1);
        held.AddSubstituteVisual(loopVisual, 0, loopVisual, 1);
        held.AddSubstituteVisual(SymbolVisualType.Hit, 0, wildHitVisual, 0);
        // Replaces the cell's earlier entry, so the plain link isn't listed beside the merged one.
        SetStickyInfo(held, cell);
        StartWheelSymbol(cell, held);
    }
}
