/*
 * Moves the walking wilds to their new cells during a free spin and brings in the one won by the
 * last meal. SpinStopState leads to WalkingWildState, which moves the wilds in walkingWildList,
 * serves a new one if the flag is up, and then lets the reels stop. The cells come from the extras
 * of the current record, so a wild won in one free spin enters in the next, at the cell given
 * there.
 */
namespace SlotGame.Machine.S1014;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Wilds that go to a new cell in every free spin, before the reels stop.</summary>
partial class SlotMachine1014
{
    /// <param name="index">Of its cell among the extras.</param>
    sealed record WalkingWildInfo(int index, Symbol symbol, ReelCell cell);

    /// <summary>
    /// The number of Sheet1014.WalkingWild as text, and the two must agree.
    /// </summary>
    const string SYMBOL_ID_WLK = "12";

    public float walkingWildEntranceDelay = 3;
    public float walkingWildEntranceTime = 1;
    public float walkingWildMoveAnimationTime = 1;
    /// <summary>
    /// Shorter than the move itself, so the wilds are fixed to their reels while the last 0.3
    /// seconds of the movement still run.
    /// </summary>
    public float walkingWildMoveDelay = 0.7f;
    public Ease walkingWildMoveEase = Ease.OutQuint;
    public SceneObject walkingWildEffect;
    public SoundPlayer wlkNewStartSFX;
    public SoundPlayer wlkNewEndSFX;
    public SoundPlayer wlkNewEndSFX2;
    public SoundPlayer wlkMoveSFX;
    public SoundPlayer wlkWinSFX;

    /// <summary>
    /// In the order of entrance: the wild at place i reads its cell from slot WalkerCells.Index +
    /// i.
    /// </summary>
    List<WalkingWildInfo> walkingWildList = [];
    /// <summary>
    /// Taken from the record, so it is one ahead of the list while a new wild waits to be served.
    /// </summary>
    long walkingWildCount;
    bool isWalkingWildCountIncrease;

    IEnumerator WalkingWildState()
    {
        if (walkingWildList.Count > 0)
            yield return MoveWalkingWilds();
        if (isWalkingWildCountIncrease)
            yield return ServeWalkingWild();
        // SpinStopState left this call out when it chose this state, so the reels are stopped from
        // here.
        yield return base.SpinStopState();
    }

    IEnumerator MoveWalkingWilds()
    {
        // All wilds leave their reels before any is fixed again. One may move to a cell that
        // another is leaving, and a later removal there would take the newcomer. The symbols are
        // kept for reuse.
        foreach ((_, Symbol symbol, ReelCell cell) in walkingWildList)
        {
            cell.Reel.RemoveStickyMainSymbol(cell.Row, destroy: false);
            symbol.SetVisual(SymbolVisualType.Idle, 0);
        }
        walkingWildList = [.. walkingWildList.Select(wild => wild with { cell = CellAt(wild.index) })];
        foreach ((_, Symbol symbol, ReelCell cell) in walkingWildList)
        {
            symbol.SetVisual(SymbolVisualType.Etc2, 0);
            // GetSymbolPosition measures from the reel's middle: with three rows, rows 0, 1 and 2
            // lie at -1, 0 and +1 symbol heights.
            symbol.Transform.TweenMove(GetSymbolPosition(cell), walkingWildMoveAnimationTime).SetEase(walkingWildMoveEase)
                .OnComplete(() => symbol.SetVisual(SymbolVisualType.Idle, 0));
        }
        wlkMoveSFX.Play();
        yield return Wait.Seconds(walkingWildMoveDelay);
        foreach ((_, Symbol symbol, ReelCell cell) in walkingWildList)
            cell.Reel.AddStickyMainSymbol(cell.Row, symbol, GetSymbolPosition(cell));
    }

    IEnumerator ServeWalkingWild()
    {
        isWalkingWildCountIncrease = false;
        wlkNewStartSFX.Play();
        PlayChef(CHEF_ANIM_WALKING_WLD, false);
        Cook();
        yield return Wait.Seconds(walkingWildEntranceDelay);
        Symbol wild = AddWalkingWild(SymbolVisualType.Etc1);
        walkingWildEffect.Transform.Position = walkingWildEffect.Transform.Position with { X = wild.Transform.Position.X, Z = 0 };
        walkingWildEffect.SetActive(true);
        wlkNewEndSFX.Play();
        yield return Wait.Seconds(walkingWildEntranceTime);
        wlkNewEndSFX2.Play();
        walkingWildEffect.SetActive(false);
    }

    void RestoreWalkingWilds()
    {
        walkingWildCount = Sheet1014.WalkerCount.In(Info.extras);
        // AddWalkingWild lengthens the list by one each time, which ends the loop and moves it on
        // to the next slot.
        while (walkingWildList.Count < walkingWildCount)
            AddWalkingWild(SymbolVisualType.Idle);
    }

    Symbol AddWalkingWild(SymbolVisualType look)
    {
        // The slot follows from the wilds already listed, so it is worked out before the new one
        // is added: with two listed it is 6 + 2 = 8.
        int index = Sheet1014.WalkerCells.Index + walkingWildList.Count;
        ReelCell cell = CellAt(index);
        Symbol wild = cell.Reel.AddStickyMainSymbol(cell.Row, SYMBOL_ID_WLK, GetSymbolPosition(cell));
        wild.SetVisual(look, 0);
        walkingWildList.Add(new(index, wild, cell));
        return wild;
    }

    ReelCell CellAt(int extrasIndex)
    {
        SlotMachineUtils.ConvertIndexToSymbolPositionIndexes((int)Info.GetExtraValue(extrasIndex), Info.ReelColumn, Info.ReelRow, out int column, out int row);
        return new(reelGroup.GetReel(column)!, column, row);
    }

    /// <summary>Where a cell lies, however far its reel has turned.</summary>
    static Vector3 GetSymbolPosition(ReelCell cell) =>
        cell.Reel.Transform.Position + new Vector3(0, cell.Reel.symbolSize.Y * (cell.Row + 0.5f - cell.Reel.mainSymbolsLength / 2f), cell.Reel.stickyLocalZ);

    void OnSymbolVisualActivationEvent((int reelIndex, Symbol symbol, SymbolVisualType visualType, bool activation) change)
    {
        if (change is { symbol.id: SYMBOL_ID_WLK, visualType: SymbolVisualType.Hit, activation: true })
            wlkWinSFX.Play();
    }
}
