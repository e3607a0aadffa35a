/*
 * Delays the next set of reels while enough of the sets before it stop on the target symbol. Awake
 * parses the sets and hooks three events: a slowdown runs the check, the start of a spin clears
 * what the last one left, and a force stop ends the effects and bars new ones. The check marks
 * checkList, puts the delay on the reel group and starts ShowEffect, which lights the coming set
 * and highlights the symbols found. Those are kept in targetSymbolInfo until ResetHighlight
 * releases them.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Holds the remaining columns back, one by one, once a single scatter is missing.</summary>
public sealed class LongSpin1053 : Component
{
    const int MostEffects = 3;

    public SlotMachine slotMachine;
    public ReelGroup reelGroup;
    public SceneObject effect;
    public string targetSymbolID = "";
    public int triggerCount = 3;
    public float duration = 1.6f, beforeDelayTime = 0.3f, afterDelayTime = 0.45f;

    /// <summary>The reels of each set, separated by commas, in the order in which the sets stop.</summary>
    public List<string> inputReelSetIndex = [];

    public SoundPlayer sfxLongSpin;

    readonly List<Routine> routines = [];
    readonly Dictionary<int, Symbol> targetSymbolInfo = [];
    int[][] reelSetList = [];
    bool[] checkList = [];
    SceneObject[] effectPool = [];
    bool isForceStop;

    protected override void Awake()
    {
        // An entry "0,5,10" becomes [0, 5, 10]; int.Parse throws on a part that is empty or no
        // number.
        reelSetList = [.. inputReelSetIndex.Select(text => text.Split(',').Select(int.Parse).ToArray())];
        checkList = new bool[reelSetList.Length];
        effectPool = [.. Enumerable.Range(0, MostEffects).Select(_ => effect.Copy(Transform))];
        reelGroup.OnStateStart.Add(OnStateSlowDownStartHandler);
        reelGroup.OnSpinStateChange.Add(OnSpinStateChange);
        slotMachine.OnForceStop.Add(OnForceStop);
    }

    int GetReelSetIndex(int reelIndex) => Array.FindIndex(reelSetList, set => set.Contains(reelIndex));

    bool CheckTarget(BaseReel reel) => reel.reelStrip.GetID(reel.StopIndexOnReelStrip) == targetSymbolID;

    void OnStateSlowDownStartHandler((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown || GetReelSetIndex(change.reelIndex) is not (>= 0 and int set))
            return;

        // The reels of a set needn't slow down in one frame, but all know by now where they stop.
        if (change.reelIndex != reelSetList[set].First(index => reelGroup.GetReel(index)!.CurrentState == ReelState.Slowdown) || routines.Count > set)
            return;
        checkList[set] = reelSetList[set].Any(index => CheckTarget(reelGroup.GetReel(index)!));
        // Sets are counted, not symbols: with a triggerCount of 3, two marked sets up to this one
        // are enough, and two targets in one set count once. The test of the delay keeps another
        // reel of the same set, slowing down later, from starting a second effect.
        if (isForceStop || set == reelSetList.Length - 1 || checkList.Take(set + 1).Count(found => found) < triggerCount - 1
            || reelGroup.GetExtraStopDelayTime(reelSetList[set + 1][0]) > 0)
            return;
        reelGroup.SetExtraStopDelayTime(reelSetList[set + 1][0], duration);
        sfxLongSpin.Play();
        // The pool index is worked out before Add, so the first effect takes copy 0 and a fourth
        // would take copy 0 again.
        routines.Add(StartRoutine(ShowEffect(set + 1, effectPool[routines.Count % MostEffects])));
    }

    IEnumerator ShowEffect(int set, SceneObject shown)
    {
        yield return Wait.Seconds(beforeDelayTime);
        shown.Transform.Position = reelGroup.GetReel(reelSetList[set][0])!.Transform.Position;
        shown.SetActive(true);
        // The key is the set, and TryAdd keeps the symbol that an earlier effect of this spin has
        // already found there.
        for (int before = 0; before < set; before++)
            if (reelSetList[before].Select(index => reelGroup.GetReel(index)!.GetMainSymbol(0)).FirstOrDefault(symbol => symbol.id == targetSymbolID) is { } found)
                targetSymbolInfo.TryAdd(before, found);
        foreach (Symbol symbol in targetSymbolInfo.Values)
        {
            symbol.SetVisual(SymbolVisualType.Etc1, 0);
            symbol.LockVisual();
        }

        yield return Wait.Seconds(duration + afterDelayTime);
        shown.SetActive(false);
        if (set == reelSetList.Length - 1)
            ResetHighlight();
    }

    void OnSpinStateChange(bool isBusy)
    {
        if (!isBusy)
            return;
        StopEffects();
        isForceStop = false;
        Array.Clear(checkList);
    }

    void OnForceStop()
    {
        // Stays set until the next spin starts, so reels that slow down after the stop begin no
        // new effect.
        isForceStop = true;
        StopEffects();
    }

    void StopEffects()
    {
        routines.ForEach(routine => routine.Stop());
        routines.Clear();
        // A stopped routine doesn't reach the step that hides its own effect, so the pool is
        // hidden here.
        effectPool.ShowOnly(-1);
        ResetHighlight();
    }

    void ResetHighlight()
    {
        sfxLongSpin.Stop();
        foreach (Symbol symbol in targetSymbolInfo.Values)
        {
            // The lock set in ShowEffect comes off before the visual changes. Three or more held
            // sets go to Etc2, fewer to Idle; the count is read on each pass, so the map is
            // cleared only after the loop.
            symbol.UnlockVisual();
            symbol.SetVisual(targetSymbolInfo.Count > 2 ? SymbolVisualType.Etc2 : SymbolVisualType.Idle, 0);
        }

        targetSymbolInfo.Clear();
    }
}
