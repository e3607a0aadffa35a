/*
 * Keeps the wilds of free spins as sticky symbols over the reels and moves them to match the mask
 * of cells in the last record. StartWalkingWilds makes wilds land under the walking id and sticks
 * those already recorded. At each stop WalkOff first releases the wilds on the leftmost reel, then
 * Walk moves the others and reserves the cells where new ones land; the main class sticks those
 * once the result is over. StopWalkingWilds turns everything back into plain wilds.
 */
namespace SlotGame.Machine.S1019;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Wilds that stick, and move a reel to the left with every free spin.</summary>
partial class SlotMachine1019
{
    /// <summary>
    /// These must match the sheet: "10f" is the key of WalkingWild, and "10" is the id of Wild.
    /// </summary>
    public const string SYMBOL_ID_WALKING = "10f", SYMBOL_ID_WILD = "10";

    sealed class WalkingWildInfo(Symbol symbol, SymbolPosition start)
    {
        public readonly Symbol symbol = symbol;

        /// <summary>The reel whose pool the symbol belongs to.</summary>
        public readonly int startingReelIndex = start.reelIndex;
        /// <summary>
        /// A walk changes only the reel, so the row stays fixed and serves to recognise a wild from
        /// one spin to the next.
        /// </summary>
        public readonly int mainIndex = start.mainIndex;
        public int currentReelIndex = start.reelIndex;

        public override string ToString() => $"wlk {currentReelIndex}_{mainIndex}";
    }

    public float walkingWildMoveTime = 1, walkingWildDisappearTime = 0.5f, walkingWildDisapparDistance = 1;
    public Ease walkingWildMoveEase = Ease.OutQuint;
    public SoundPlayer walkingWildAppearSFX, walkingWildMoveSFX, walkingWildOutSFX;

    /// <summary>
    /// Wilds that stick at present. One that is walking off has already been taken out, and one
    /// that is landing is not in yet.
    /// </summary>
    readonly List<WalkingWildInfo> wlkWildInfoList = [];

    /// <summary>Where wilds are about to land.</summary>
    readonly List<SymbolPosition> reservedWalkingWildPosList = [];

    /// <summary>
    /// Built anew from the last record at each read; the 20 cells fit in an int.
    /// </summary>
    List<SymbolPosition> WalkingCells => SlotMachineUtils.ConvertBinaryPosAsSymbolPos(reelGroup.Column, reelGroup.Row, (int)Sheet1019.Walkers.In(Info.extras));

    /// <summary>
    /// Follows currentReelIndex, so a wild must be taken off its old reel before that index
    /// changes.
    /// </summary>
    BaseReel ReelOf(WalkingWildInfo wild) => reelGroup.GetReel(wild.currentReelIndex)!;

    /// <summary>Those further right and lower down lie in front.</summary>
    Vector3 PlaceOf(WalkingWildInfo wild) =>
        reelGroup.GetSymbolPos(wild.currentReelIndex, wild.mainIndex) with { Z = 0.01f * wild.mainIndex - 0.1f * wild.currentReelIndex - 1 };

    void StartWalkingWilds()
    {
        reelEffect.Disable(0);
        // From here on a wild that lands has the walking id, by which OnReelStateEnd knows it.
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.SetIDConverter((_, id) => id == SYMBOL_ID_WILD ? SYMBOL_ID_WALKING : id);
        WalkingCells.ForEach(AddWalkingWild);
    }

    void StopWalkingWilds()
    {
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            info.reel.ClearIDConverter();
        RemoveAllWalkingWilds();
        reservedWalkingWildPosList.Clear();
        reelEffect.Enable(0);
        // Wilds that landed without sticking still have the walking id, also in the hidden rows.
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            for (int i = 0; i < info.reel.AllSymbolsLength; i++)
                if (info.reel.GetSymbol(i).id == SYMBOL_ID_WALKING)
                    info.reel.ChangeSymbol(i, SYMBOL_ID_WILD);
    }

    void AddWalkingWild(SymbolPosition cell)
    {
        BaseReel reel = reelGroup.GetReel(cell.reelIndex)!;
        WalkingWildInfo wild = new(reel.AddStickyMainSymbol(cell.mainIndex, SYMBOL_ID_WALKING), cell);
        // The reel's own symbol gives way to the null symbol, so the wild isn't there twice.
        // RemoveAllWalkingWilds puts a plain wild back in its place.
        if (nullSymbolID.Length > 0)
            reel.ChangeMainSymbol(cell.mainIndex, nullSymbolID);
        // Only the depth changes here; the reel has already set the rest of the position.
        wild.symbol.Transform.Position = wild.symbol.Transform.Position with { Z = PlaceOf(wild).Z };
        wlkWildInfoList.Add(wild);
    }

    void RemoveAllWalkingWilds()
    {
        foreach (WalkingWildInfo wild in wlkWildInfoList)
        {
            ReelOf(wild).RemoveStickyMainSymbol(wild.mainIndex, false);
            ReelOf(wild).ChangeMainSymbol(wild.mainIndex, SYMBOL_ID_WILD);
            ReturnToPool(wild);
        }
        wlkWildInfoList.Clear();
    }

    /// <summary>
    /// A wild made on reel 4 goes back to reel 4, even if it has walked to reel 0 since.
    /// </summary>
    void ReturnToPool(WalkingWildInfo wild) => reelGroup.GetReel(wild.startingReelIndex)!.RemoveSymbol(wild.symbol);

    Tween Step(WalkingWildInfo wild, Vector3 target)
    {
        // The walking look stays after the move, until SpinStartState sets the sticky one.
        wild.symbol.SetVisual(SymbolVisualType.Etc1, 0);
        return wild.symbol.Transform.TweenMove(target, walkingWildMoveTime).SetEase(walkingWildMoveEase);
    }

    IEnumerator Walk()
    {
        if (WalkingCells is not { Count: > 0 } cells)
        {
            RemoveAllWalkingWilds();
            yield break;
        }
        foreach (SymbolPosition cell in cells)
        {
            // A cell on reel 2 is reached by the wild on reel 3 in the same row. If there is none,
            // the wild in that cell is new and still on the spinning reel, so the cell waits for
            // ResultEndState.
            if (wlkWildInfoList.Find(wild => wild.currentReelIndex == cell.reelIndex + 1 && wild.mainIndex == cell.mainIndex) is not { } walker)
            {
                reservedWalkingWildPosList.Add(cell);
                continue;
            }
            ReelOf(walker).RemoveStickyMainSymbol(walker.mainIndex, false);
            walker.currentReelIndex = cell.reelIndex;
            Step(walker, PlaceOf(walker));
        }

        // With no wild on its way, a wait would only tell that one is about to land.
        if (wlkWildInfoList.Count == 0)
            yield break;
        walkingWildMoveSFX.Play();
        yield return Wait.Seconds(walkingWildMoveTime);
        foreach (WalkingWildInfo wild in wlkWildInfoList)
        {
            // The wait and the tween may not end on the same frame, so the tween is stopped and
            // the exact place set by hand.
            Tweens.Kill(wild.symbol.Transform);
            ReelOf(wild).AddStickyMainSymbol(wild.mainIndex, wild.symbol, PlaceOf(wild)).Transform.Position = PlaceOf(wild);
        }
    }

    /// <summary>
    /// Has to run before Walk: a wild on reel 0 has no cell to go to, and Walk would stick it there
    /// again.
    /// </summary>
    void WalkOff()
    {
        // FindAll returns a list of its own, so the loop can remove from the main one.
        List<WalkingWildInfo> disappearWalkingWildList = wlkWildInfoList.FindAll(wild => wild.currentReelIndex == 0);
        if (disappearWalkingWildList.Count > 0)
            walkingWildMoveSFX.Play();
        foreach (WalkingWildInfo wild in disappearWalkingWildList)
        {
            wlkWildInfoList.Remove(wild);
            // Nobody waits for this routine, so these wilds leave while the others walk. From here
            // it alone holds the symbol and has to return it.
            StartRoutine(Disappear(wild));
        }
    }

    IEnumerator Disappear(WalkingWildInfo wild)
    {
        Vector3 place = PlaceOf(wild);
        ReelOf(wild).RemoveStickyMainSymbol(wild.mainIndex, false);

        // The reels' window would cut it off.
        wild.symbol.Transform.SetParent(root, true);
        yield return Step(wild, place with { X = place.X - walkingWildDisapparDistance });
        walkingWildOutSFX.Play();
        wild.symbol.SetVisual(SymbolVisualType.Etc2, 0);
        yield return Wait.Seconds(walkingWildDisappearTime);
        // Last, since the pool could otherwise hand out the symbol while it is still in view.
        ReturnToPool(wild);
    }
}
