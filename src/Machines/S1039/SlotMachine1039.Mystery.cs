/*
 * Collects the mystery cells as the reels land and opens them when all have stopped.
 * DetectMysterySymbol sorts them into two lists, for plain and for pumpkin doors, and
 * OpenLandedMysteries opens both, at once for a player in a hurry and otherwise with waits and
 * effects. A door is a copy laid over its cell while the symbol beneath is exchanged.
 * HasMysteryExpection judges how much depends on the doors and so sets the amount of show. Lists
 * and door copies last until they are cleared, which has to happen before the next spin lands.
 */
namespace SlotGame.Machine.S1039;

using System.Collections;
using Pelmora.Engine;
using SlotGame.CustomYield;
using SlotGame.Sound;

/// <summary>The doors that open when the reels rest.</summary>
partial class SlotMachine1039
{
    public Transform mysteryContainer;
    public float mysteryOpenDuration = 2;
    public float mysteryFeatureOpenDuration = 2;
    public float mysteryAmazingHitDelay = 0.5f;
    public float mysteryHitDelay = 0.5f;
    public float mysteryFailDelay = 0.2f;
    public Animator[] mysteryAreas = [];
    public int mysteryBigwinMinCount = 5;
    public float mysteryBigwinMinMultiplier = 10;
    public float mysteryBigwinRate = 0.3f;
    public float mysteryFullmatchRate = 0.3f;
    public float mysteryLinkRate = 0.3f;
    public SoundPlayer sfxOpenMystery;
    public SoundPlayer sfxOpenMysteryFocus;
    public SoundPlayer sfxOpenMysteryFocsuEnd;
    public SoundPlayer sfxOpenMysteryHit;
    public SoundPlayer sfxMysteryAppear;

    /// <summary>
    /// Cells by the kind of their door, in the order of landing.
    /// </summary>
    readonly List<int> mysteryNormalIndexList = [], mysteryLinkIndexList = [];
    /// <summary>
    /// Copies taken from the pool, owned here until ClearOpenedMysterySymbols returns them.
    /// </summary>
    readonly List<Symbol> openedMysterySymbolList = [];
    readonly List<SimpleWaitForDone> featureYieldsList = [];
    readonly SimpleWaitForDone mysteryNormalYield = new(), mysteryLinkYield = new();
    int mysteryCount;
    bool isMysteryAmazingHit;

    /// <summary>
    /// A value equal to the rate still counts.
    /// </summary>
    public bool GetChance(float rate) => Chance.Value <= rate;

    /// <summary>
    /// Tells whether the cell holds a door, and notes it for the opening.
    /// </summary>
    bool DetectMysterySymbol(int reelIndex, BaseReel reel)
    {
        Symbol symbol = reel.GetMainSymbol(0);
        if (!symbol.isExtra)
            return false;
        (symbol.id == SYMBOL_M_LINK ? mysteryLinkIndexList : mysteryNormalIndexList).Add(reelIndex);
        mysteryCount++;
        sfxMysteryAppear.Play();
        return true;
    }

    /// <summary>Whether the doors decide something great.</summary>
    /// <param name="useChance">Says so only now and then.</param>
    bool HasMysteryExpection(bool useChance)
    {
        // Three cases in turn. Six witches and three doors make 9 with a jackpot won; two pumpkins
        // and one door reach a trigger of 3, while three pumpkins have reached it without the
        // door, which then counts only if the grid can be full; five doors need a win of ten bets.
        // If a case applies but its chance fails, the answer is false and the later cases are not
        // tried.
        int doors = mysteryNormalIndexList.Count + mysteryLinkIndexList.Count;
        if (doors + fullMatchSameCount == Cells && IsFullMatch())
            return !useChance || GetChance(mysteryFullmatchRate);
        if (Info.IsLinkRespinStart && (doors + linkCount == Cells || linkCount < LINK_TRIGGER_COUNT && doors + linkCount >= LINK_TRIGGER_COUNT))
            return !useChance || GetChance(mysteryLinkRate);
        return doors >= mysteryBigwinMinCount && CheckWinMultiplier(mysteryBigwinMinMultiplier) && (!useChance || GetChance(mysteryBigwinRate));
    }

    /// <summary>
    /// The cast comes before the division, so a win of 250 on a bet of 100 counts as 2.5 and not as
    /// 2.
    /// </summary>
    bool CheckWinMultiplier(float threshold) => (float)Info.SpinResult.WinCoinsHit / Info.CurrentTotalBet >= threshold;

    /// <summary>A player in a hurry waits for no doors, but has to see what they hid.</summary>
    IEnumerator OpenLandedMysteries()
    {
        if (IsForceStop)
        {
            // Without expectation, so neither the focus effect nor the great hit afterwards is
            // played.
            OpenCells(mysteryNormalIndexList.Concat(mysteryLinkIndexList), false);
            yield break;
        }

        yield return WaitForSeconds(spinEndDelay);
        yield return OpenMysterySymbolAll();
    }

    IEnumerator OpenMysterySymbolAll()
    {
        // The two kinds open side by side, each in a routine of its own. Both draw their chance
        // separately, so one kind may open with the focus effect while the other opens plainly.
        if (mysteryNormalIndexList.Count > 0)
            OpenMysteryNormals();
        if (mysteryLinkIndexList.Count > 0)
            OpenMysteryLinks();
        yield return Wait.Until(IsAllFeatureComplete);
        // The waits are used again in the next spin and would pile up in the list.
        featureYieldsList.Clear();
        // Asked without chance this time: a great result is celebrated even if the doors opened
        // plainly.
        if (HasMysteryExpection(false))
        {
            foreach (int cell in mysteryNormalIndexList.Concat(mysteryLinkIndexList))
                mysteryAreas[cell].SceneObject.SetActive(true);
            isMysteryAmazingHit = true;
            if (Info.IsLinkRespinStart)
                sfxOpenMysteryHit.Play();
            zoomInOut.Emphasis();
            machineLight.SetTrigger(ANIM_EMPHASIS);
            yield return Wait.Seconds(mysteryAmazingHitDelay);
        }
        else
        {
            // A result that brings nothing is left sooner than one with a win or a link, by
            // default after 0.2 instead of 0.5 seconds.
            yield return Wait.Seconds(Info.TotalWinCoins > 0 || Info.IsLinkRespinStart ? mysteryHitDelay : mysteryFailDelay);
        }

        foreach (BaseReel reel in MainReels.Where(reel => reel.GetMainSymbol(0, true).isExtra))
            reel.RemoveAllStickySymbols(true);
    }

    /// <summary>
    /// True for an empty list, so a spin without doors does not hang here.
    /// </summary>
    bool IsAllFeatureComplete() => !featureYieldsList.Exists(wait => wait.KeepWaiting);

    void OpenMysteryNormals() => StartRoutine(OpenMysteryRoutine(mysteryNormalIndexList, mysteryNormalYield));

    void OpenMysteryLinks() => StartRoutine(OpenMysteryRoutine(mysteryLinkIndexList, mysteryLinkYield));

    IEnumerator OpenMysteryRoutine(List<int> cells, SimpleWaitForDone wait)
    {
        // Entered before the routine first yields, and Ready before Done, because the same wait
        // object serves each spin.
        featureYieldsList.Add(wait);
        wait.Ready();
        bool hasExpectation = HasMysteryExpection(true);
        (hasExpectation ? sfxOpenMysteryFocus : sfxOpenMystery).Play();
        if (hasExpectation)
            sfxOpenMysteryFocsuEnd.Play();
        // If no cell had anything to show, there is no animation to wait for.
        if (OpenCells(cells, hasExpectation) > 0)
            yield return Wait.Seconds(hasExpectation ? mysteryFeatureOpenDuration : mysteryOpenDuration);
        wait.Done();
    }

    /// <returns>How many had something to show.</returns>
    int OpenCells(IEnumerable<int> cells, bool hasExpectation)
    {
        // The array makes each door open exactly once, and all of them before the first pumpkin
        // appears from its door. A lazy query would mix the two steps and open the doors again for
        // the count.
        int[] opened = [.. cells.Where(cell => OpenMysterySymbol(cell, mysteryIds[cell], hasExpectation) is not null)];
        foreach (int cell in opened)
            AppearLinkFromDoor(cell, hasExpectation);
        return opened.Length;
    }

    Symbol? OpenMysterySymbol(int reelIndex, string openSymbolID, bool hasExpectation)
    {
        if (openSymbolID == "")
            return null;
        BaseReel reel = mainReelGroup.GetReel(reelIndex)!;
        // The door is lifted first, because it copies the closed symbol, which the next line
        // replaces.
        Symbol door = LiftDoor(reel);
        reel.ChangeMainSymbol(0, openSymbolID);
        // Later cells lie over earlier ones where doors overlap.
        door.SetAdditionalSortingOrder(reelIndex);
        door.SetVisual(SymbolVisualType.Hit, hasExpectation ? 1 : 0);
        if (hasExpectation)
            effectPlayer.MysteryFocus(door.Transform.Position);
        door.Transform.SetParent(mysteryContainer, true);
        openedMysterySymbolList.Add(door);
        return door;
    }

    /// <summary>A copy over the cell. It comes from the pool itself, since the reel would go on listening to a symbol that it has given away.</summary>
    static Symbol LiftDoor(BaseReel reel)
    {
        // The reel keeps its own closed symbol; only the copy is moved about and returned to the
        // pool later.
        Symbol closed = reel.GetMainSymbol(0), door = reel.symbolPool.Get(closed.id);
        door.Transform.SetParent(reel.Transform, false);
        door.Transform.Position = closed.Transform.Position with { Z = reel.stickyLocalZ };
        return door;
    }

    void AppearLinkFromDoor(int reelIndex, bool hasExpectation) => Stick(reelIndex)?.AppearFromDoor(hasExpectation);

    /// <summary>
    /// Cells left in the lists would be opened again with the next spin. HandOverToLink needs only
    /// the doors gone and calls just ClearOpenedMysterySymbols.
    /// </summary>
    void ClearMystery()
    {
        mysteryNormalIndexList.Clear();
        mysteryLinkIndexList.Clear();
        HideMysteryAreas();
        ClearOpenedMysterySymbols();
        mysteryCount = 0;
        isMysteryAmazingHit = false;
    }

    void HideMysteryAreas()
    {
        foreach (Animator area in mysteryAreas)
            area.SceneObject.SetActive(false);
    }

    void ClearOpenedMysterySymbols()
    {
        foreach (Symbol door in openedMysterySymbolList)
        {
            // Takes back what OpenMysterySymbol has set, since the pool will hand the symbol out
            // again. All doors go back through the pool of reel 0, whichever cell they lay over.
            door.SetAdditionalSortingOrder(0);
            mainReelGroup.GetReel(0)!.symbolPool.Return(door);
        }

        openedMysterySymbolList.Clear();
    }
}
