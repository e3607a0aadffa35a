/*
 * Runs a board of nine cells on which link symbols stay once they land, while the other cells spin
 * again. Set clears the board, and ContinueRoutine refills it from saved ids. In a spin,
 * SpinStartState names the cells to turn, SetSpinStop cuts the result down to them, and
 * OnReelStateEnd has a landed link symbol held after a short delay. SetStickySymbol then moves the
 * cell from spinOrder to totalLinkSymbolList. Subclasses decide what a link symbol is, and hook in
 * through OnLanded and OnHeld.
 */
namespace SlotGame.Machine.S1062;

using System.Collections;
using Pelmora.Engine;

/// <summary>A game on nine cells, which hold what lands on them.</summary>
public abstract class BoardGame1062 : MiniGame1062
{
    protected const int MAIN_SYMBOL_INDEX = 0;
    /// <summary>
    /// Cells are numbered row by row, three to a row, so 0, 3, 6 is the first column.
    /// </summary>
    protected static readonly int[] SPIN_ORDERS = [0, 3, 6, 1, 4, 7, 2, 5, 8];

    /// <summary>One for each row.</summary>
    public Transform stickyRoot1, stickyRoot2, stickyRoot3;

    /// <summary>
    /// By default resultDelay outlasts appearSymbolDelay, so a symbol that lands as the wait for
    /// the result begins is already held when that wait ends.
    /// </summary>
    public float appearSymbolDelay = 0.35f, resultDelay = 0.4f;

    /// <summary>The cells that still spin.</summary>
    protected readonly List<int> spinOrder = [];

    protected readonly Dictionary<int, Symbol> totalLinkSymbolList = [];

    /// <summary>Which of its idle looks a worthless symbol wears.</summary>
    protected virtual int FillerLook => 1;

    public override void Set()
    {
        // Substitutes are global, so those set earlier go first; a subclass must add its own after
        // this method has run.
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        for (int id = 1; id <= Pelmora.Contract.Sheet1062.Wild; id++)
            foreach (SymbolVisualType look in (SymbolVisualType[])[SymbolVisualType.Idle, SymbolVisualType.Stop])
                Symbol.AddSubstituteVisualAtGlobal($"{id}", look, 0, SymbolVisualType.Idle, FillerLook);
        base.Set();
        totalLinkSymbolList.Clear();
        spinOrder.Clear();
        spinOrder.AddRange(SPIN_ORDERS);
    }

    /// <summary>In place of <see cref="Set"/>, for a player who comes back.</summary>
    public virtual void ContinueRoutine(List<string> symbolIdList, List<long> payList)
    {
        Set();
        foreach ((int cell, string id) in symbolIdList.Index().Where(cell => IsLinkSymbol(IdOf(cell.Item))))
        {
            reelGroup.GetReel(cell)!.ChangeMainSymbol(MAIN_SYMBOL_INDEX, id);
            SetStickySymbol(cell);
        }
    }

    public virtual void SpinStartState() => slotMachine.SetSpinReelIndex(spinOrder);

    /// <summary>The cells that spin stop column by column.</summary>
    public void SetSpinStop()
    {
        SpinResult result = slotMachine.Info.SpinResult;
        // The stops are gathered before the result's list is cleared. With cells 0, 4 and 8 held,
        // the list ends up with the stops of 3, 6, 1, 7, 2, 5.
        ReelStopInfo[] stops = [.. spinOrder.Select(cell => result.GetStopInfo(cell, 0))];
        result.ReelStopInfoList.Clear();
        result.ReelStopInfoList.AddRange(stops);
        ReplayCells.DelayFirstStop(reelGroup, spinOrder);
    }

    protected abstract bool IsLinkSymbol(int id);

    protected abstract void OnLanded(int id);

    protected virtual void OnHeld(int cell, Symbol held, Symbol below)
    {
    }

    protected override void OnReelStateEnd(int reelIndex, ReelState state, BaseReel reel)
    {
        if (state == ReelState.Slowdown && reel.GetMainSymbol(MAIN_SYMBOL_INDEX) is var symbol && IsLinkSymbol(IdOf(symbol.id)))
            StartRoutine(OnAppearSymbolRoutine(symbol, reelIndex));
    }

    /// <param name="id">What has landed there by default.</param>
    protected Symbol SetStickySymbol(int cell, string? id = null)
    {
        // A cell is held once; a second call returns the same symbol and changes nothing, not even
        // for another id.
        if (totalLinkSymbolList.TryGetValue(cell, out Symbol? held))
            return held;
        BaseReel reel = reelGroup.GetReel(cell)!;
        Symbol below = id is null ? reel.GetMainSymbol(MAIN_SYMBOL_INDEX) : reel.ChangeMainSymbol(MAIN_SYMBOL_INDEX, id);
        held = totalLinkSymbolList[cell] = reel.AddStickyMainSymbol(MAIN_SYMBOL_INDEX, below.id, reel.Transform.Position);
        held.Transform.SetParent(GetSticktyRoot(cell), true);
        spinOrder.Remove(cell);
        OnHeld(cell, held, below);

        // The reel's own symbol would show through whatever the held one does.
        below.SetVisual(SymbolVisualType.Etc1, 0);
        below.LockVisual();
        return held;
    }

    /// <summary>
    /// Integer division gives the row: cell 5 is in row 1, under stickyRoot2.
    /// </summary>
    Transform GetSticktyRoot(int cell) => (cell / 3) switch { 0 => stickyRoot1, 1 => stickyRoot2, _ => stickyRoot3 };

    IEnumerator OnAppearSymbolRoutine(Symbol symbol, int cell)
    {
        OnLanded(IdOf(symbol.id));
        symbol.SetVisual(SymbolVisualType.Appear, 0);
        yield return Wait.Seconds(appearSymbolDelay);
        SetStickySymbol(cell);
    }
}
