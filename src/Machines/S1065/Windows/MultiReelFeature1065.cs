/*
 * Runs the four reel sets of the free spins: it deals their opening symbols, plays the landing
 * sounds of jackpots and opens further sets as jackpots are collected. Init has to come first,
 * since it builds the list of reel groups that later steps index by set. SetFree then gives the
 * sets in play and the jackpots still needed, SetFreeSpinReel dresses the reels, and SpinStart
 * clears the counts of the last spin. ResultStartRoutine walks the landed jackpots; the counts
 * held here decide when a set opens, while MultiReelFeatureUI1065 lowers its own copy for show.
 */
namespace SlotGame.Machine.S1065;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The four reel sets of free spins. Jackpot symbols on those in play open the next one.</summary>
public sealed partial class MultiReelFeature1065 : Component
{
    public const int MAX_UNLOCK_NUM = 4;
    /// <summary>
    /// MAX_SYMBOL_NUM must cover all cells of a set, because MultiReelFeatureItem1065 uses up one
    /// symbol per cell, sticky cells included.
    /// </summary>
    const int MAX_SYMBOL_NUM = 15, TRAIL_EFFECT_MAX_NUM = 10, MAX_REEL_NUM = 5;
    const string JACKPOT_SYMBOL_ID = SlotMachine1065.JACKPOT_SYMBOL_ID;

    static readonly string[] NORMAL_SYMBOL_ID_LIST = ["1", "2", "3", "4", "5", "6", "7", "8", "9", "10"];
    static readonly string[] SYMBOL_ID_LIST = [.. NORMAL_SYMBOL_ID_LIST, "11", "12", JACKPOT_SYMBOL_ID];

    public MultiReelFeatureUI1065 multiReelUI;
    [Authored(Min = MAX_UNLOCK_NUM)] public MultiReelFeatureItem1065[] multiReelItemList = [];
    public SceneObject trailEffectRoot;
    public MovableEffect trailEffect;

    /// <summary>Carries the further spins of an opened set to the bar.</summary>
    public MovableEffect spinTrailEffect;

    /// <summary>From the bar's middle to where it counts the spins.</summary>
    public Vector3 rootAddValue;

    public float jackpotTrailDuration = 0.55f, unlcokReelDuration = 1.5f;
    public SoundPlayer[] sfxAppearJackpot = [];
    public SoundPlayer sfxJackpotTrail, sfxUnlock;

    readonly List<ReelGroup> reelGroupList = [];
    SceneObjectPool<MovableEffect> trailEffectPool;
    SlotMachine1065 slotMachine;
    /// <summary>
    /// The needs are running totals from now on: entry 0 is what the second set still takes, entry
    /// 1 what the third takes, and so on.
    /// </summary>
    List<int> stickyWildList = [], unlockNeedNumList = [];
    int unlockReelNum;

    /// <summary>The sets that were in play when the last collection began.</summary>
    int exUnlockReelNum;

    int jackpotCount, jackpotSoundIdx;

    /// <summary>The set whose reels have landed last.</summary>
    int multiReelIdx;

    public void Init(SlotMachine1065 machine)
    {
        slotMachine = machine;
        spinTrailEffect.SceneObject.SetActive(false);
        trailEffectPool = trailEffect.PoolOfCopies(trailEffectRoot, TRAIL_EFFECT_MAX_NUM);
        foreach (MultiReelFeatureItem1065 item in multiReelItemList)
        {
            // Declared inside the loop, so that each pair of handlers keeps the index of its own
            // set.
            int set = reelGroupList.Count;
            item.Init(machine);
            reelGroupList.Add(item.reelGroup);
            item.reelGroup.OnStateEnd.Add(change => OnReelStateEnd(set, change.state, change.reel));
            item.reelGroup.OnStateStart.Add(change => OnReelStateStart(set, change.reelIndex, change.state));
        }
    }

    /// <param name="init">The free spins are only beginning.</param>
    public void SetFree(int reelNum, List<int> needNumList, bool init)
    {
        unlockReelNum = reelNum;
        exUnlockReelNum = reelNum;
        unlockNeedNumList = [.. needNumList];
        multiReelUI.SetFree(reelNum, needNumList, init);
    }

    public void SetFreeSpinReel(List<int> stickyList, bool isContinue)
    {
        stickyWildList = [.. stickyList];
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        // Old substitutes are cleared first, then index 0 of these looks is mapped to the
        // free-spin index. The mapping is global, so it is not limited to these reel groups.
        foreach (string id in SYMBOL_ID_LIST)
            foreach (SymbolVisualType look in (SymbolVisualType[])[SymbolVisualType.Idle, SymbolVisualType.Hit, SymbolVisualType.Appear, SymbolVisualType.Etc1])
                Symbol.AddSubstituteVisualAtGlobal(id, look, 0, look, MultiReelFeatureItem1065.FREE_SYMBOL_INDEX);
        // Drawn once and shared, so the same cell gets the same symbol in each set unless its reel
        // is sticky.
        List<string> symbols = [.. Enumerable.Range(0, MAX_SYMBOL_NUM).Select(_ => Chance.Pick(NORMAL_SYMBOL_ID_LIST))];
        foreach (MultiReelFeatureItem1065 item in multiReelItemList)
        {
            item.Set(stickyWildList);
            item.SetReel(symbols, isContinue);
        }
    }

    public void SetWildVisual(SymbolVisualType type)
    {
        foreach (Symbol wild in reelGroupList.SelectMany(group => group.ListShown(true)).Where(symbol => symbol.isWild))
            wild.SetVisual(type, 0);
    }

    public void SpinStart()
    {
        jackpotCount = 0;
        jackpotSoundIdx = 0;
        multiReelIdx = 0;
        longSpinReelIdx = 0;
        foreach (MultiReelFeatureItem1065 item in multiReelItemList)
            item.SpinStart();
    }

    /// <summary>A set that opens meanwhile is collected too.</summary>
    public IEnumerator ResultStartRoutine()
    {
        exUnlockReelNum = unlockReelNum;
        for (int set = 0; set < unlockReelNum; set++)
            foreach (ReelCell cell in ReelCell.DownEachReel(reelGroupList[set]).Where(cell => cell.Landed.id == JACKPOT_SYMBOL_ID))
            {
                // With the fourth set open there is nothing left to unlock. Leaving here also
                // keeps GetNextUnlockNeedNum from reading a need beyond the last set.
                if (unlockReelNum == MAX_UNLOCK_NUM)
                    yield break;
                SendToCounter(cell.Landed);
                yield return Wait.Seconds(jackpotTrailDuration);
                MinusUnlockNeedNum();
                if (GetNextUnlockNeedNum() == 0)
                    yield return UnlockReelRountine();
            }
    }

    public void EndFreeSpin() => multiReelUI.SetNormal();

    public int GetNextUnlockNeedNum() => unlockNeedNumList[unlockReelNum - 1];

    /// <summary>
    /// Lowers the whole list because the needs are totals: [2, 5, 9] is [0, 3, 7] after two
    /// jackpots, the second set opens, and the next need read is 3.
    /// </summary>
    public void MinusUnlockNeedNum() => unlockNeedNumList = unlockNeedNumList.ConvertAll(count => count - 1);

    void OnReelStateEnd(int set, ReelState state, BaseReel reel)
    {
        if (state != ReelState.Slowdown)
            return;
        multiReelIdx = set;
        // Number stands first in the condition, so it runs for locked sets too, and only the sound
        // is kept to sets in play. The sound index stops at the last entry: with three sounds, the
        // fourth jackpot plays the third again. The array needs at least one entry.
        if (JackpotSymbol1065.Number(reel, ref jackpotCount) && multiReelIdx < unlockReelNum)
            sfxAppearJackpot[Math.Min(jackpotSoundIdx++, sfxAppearJackpot.Length - 1)].Play();
    }

    void SendToCounter(Symbol symbol)
    {
        MovableEffect trail = trailEffectPool.Get();
        sfxJackpotTrail.Play();
        trail.Play(symbol.Transform.Position, new(multiReelUI.GetReelTrailTargetPos(unlockReelNum), 0), () =>
        {
            // The trail may land after this component is gone, so the callback checks before it
            // touches the counter or the pool.
            if (IsDestroyed)
                return;
            multiReelUI.MinusNeedNum();
            trailEffectPool.Return(trail);
        });
    }

    IEnumerator UnlockReelRountine()
    {
        sfxUnlock.Play();
        spinTrailEffect.SceneObject.SetActive(true);
        Vector3 bar = (slotMachine.MachineUI.OrNull()?.Root ?? Transform).Position with { Z = 0 };
        // Starts at the counter of the set being opened, so it must run before unlockReelNum is
        // raised below. The further spins are added only when the trail lands.
        spinTrailEffect.Play(new Vector3(multiReelUI.GetReelTrailTargetPos(unlockReelNum), 0), bar + rootAddValue, () =>
        {
            if (IsDestroyed)
                return;
            spinTrailEffect.SceneObject.SetActive(false);
            slotMachine.AddFreeSpinCount();
        });
        multiReelUI.UnlockReel(++unlockReelNum);
        yield return Wait.Seconds(unlcokReelDuration);
    }
}
