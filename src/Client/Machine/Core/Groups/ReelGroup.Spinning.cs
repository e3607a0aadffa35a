/*
 * Runs a spin as two routines that work through shared flags. StartSpin fills spinReelIndexList
 * and launches StartReels, which marks the group busy and starts the reels step by step. StopSpin
 * launches StopReels, which waits until the starts are done, stops the reels and ends the busy
 * state once all columns rest. Both routines gather the reels of a step in stepReelInfoList, so
 * their steps mustn't overlap. Setting ignoreInterval cuts the intervals short in either routine,
 * but a pause still holds them.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>How the reels start and stop one after another.</summary>
public partial class ReelGroup
{
    readonly List<int> spinReelIndexList = [];
    /// <summary>
    /// StopReels reads this list over many frames, so it may be refilled only when no stop is under
    /// way.
    /// </summary>
    readonly List<ReelStopInfo> filteredStopInfoList = [];
    /// <summary>
    /// Columns this stop has dealt with, so that a later record for another reel of the same set is
    /// passed over.
    /// </summary>
    readonly List<int> stoppedReelIndexList = [];

    /// <summary>The reels whose turn it is to start or to stop.</summary>
    readonly List<ReelInfo> stepReelInfoList = [];

    bool spinStartTrigger;
    bool spinStopTirgger;
    double spinStartTime;

    /// <summary>Whether the reel takes part in the current spin.</summary>
    public bool ContainsReelIndexOnSpin(int reelIndex) => spinReelIndexList.Contains(reelIndex);

    public void StartSpin() => StartSpin(null);

    /// <summary>Starts the reels in the list's order; all of them without one. A group that spins takes no notice.</summary>
    public void StartSpin(List<int>? reelIndexList)
    {
        if (IsBusy)
            return;
        // A skip asked for during an earlier spin mustn't shorten this one.
        ignoreInterval = false;
        spinReelIndexList.Clear();
        if (reelIndexList is { Count: > 0 })
            spinReelIndexList.AddRange(reelIndexList);
        else
            for (int i = 0; i < Column; i++)
                spinReelIndexList.Add(i);
        // A skipped start has already replaced the index list, but the group doesn't become busy,
        // so a StopSpin after it does nothing.
        if (!isSpinSkip && !isSpinSkipOnce)
            StartRoutine(StartReels());
        if (isSpinSkipOnce)
            isSpinSkip = isSpinSkipOnce = false;
    }

    /// <summary>Takes the records of one machine item only.</summary>
    public void StopSpin(List<ReelStopInfo> source, int machineIndex)
    {
        if (!IsBusy || spinStopTirgger)
            return;
        filteredStopInfoList.Clear();
        foreach (ReelStopInfo info in source)
            if (info.machineIndex == machineIndex)
                filteredStopInfoList.Add(info);
        StopSpin(filteredStopInfoList);
    }

    /// <summary>Stops the reels in the list's order. Only a group that spins, and isn't stopping yet, takes notice.</summary>
    public void StopSpin(List<ReelStopInfo> reelStopDataList)
    {
        if (IsBusy && !spinStopTirgger)
            StartRoutine(StopReels(reelStopDataList));
    }

    IEnumerator StartReels()
    {
        spinStartTrigger = true;
        spinStartTime = Clock.RealNow;
        IsBusy = true;
        while (pauseSpins)
            yield return null;
        for (int i = 0; i < spinReelIndexList.Count; i++)
        {
            float delay = CollectStartingReels(spinReelIndexList[i]), waited = 0;
            while (waited < delay && !ignoreInterval)
            {
                waited += Clock.Delta;
                yield return null;
            }
            while (pauseSpins)
                yield return null;
            foreach (ReelInfo info in stepReelInfoList)
                info.reel.StartSpin();
        }
        spinStartTrigger = false;
    }

    IEnumerator StopReels(List<ReelStopInfo> stopInfos)
    {
        spinStopTirgger = true;
        // Real time already spun counts towards the first wait: of a delay of 0.25 a gap of 0.1
        // leaves 0.15, and a gap of 2 leaves none. A group that follows another gets no such
        // credit.
        float gap = PrecedingReelGroup.Exists() ? 0 : (float)(Clock.RealNow - spinStartTime);
        while (spinStartTrigger || pauseSpins)
            yield return null;
        yield return null;

        stoppedReelIndexList.Clear();
        bool isFirst = true;
        for (int i = 0; i < stopInfos.Count; i++)
        {
            int reelIndex = stopInfos[i].reelIndex;
            if (stoppedReelIndexList.Contains(reelIndex))
                continue;
            float delay = CollectStoppingReels(reelIndex), waited = 0;
            if (stepReelInfoList.Count == 0)
                continue;
            if (isFirst)
            {
                isFirst = false;
                delay = Math.Max(0, delay - gap);
                while (IsPrecedingReelGropuSpinning && !ignoreInterval)
                    yield return null;
            }
            // Added after the gap is taken off, so time already spun doesn't shorten it.
            delay += GetExtraStopDelayTime(reelIndex);
            while (waited < delay && !ignoreInterval)
            {
                waited += Clock.Delta;
                yield return null;
            }
            while (pauseSpins)
                yield return null;
            // A frame seldom ends just on the delay: with a delay of 0.25 and frames of 0.1,
            // waited reaches 0.3 and the reel is told it is 0.05 late.
            StopCollectedReels(stopInfos, ignoreInterval ? 0 : waited - delay);
            // The next reel's interval begins only when the first reel of this step has left its
            // spin.
            BaseReel leader = stepReelInfoList[0].reel;
            while ((leader.IsStarting || leader.IsSpinning) && !ignoreInterval)
                yield return null;
        }

        while (!AreAllReelsAtRest())
            yield return null;
        IsBusy = false;
        ignoreInterval = spinStopTirgger = false;
    }

    void StopCollectedReels(List<ReelStopInfo> stopInfos, float overTime)
    {
        foreach (ReelInfo info in stepReelInfoList)
        {
            // A reel's first record decides its turn, its last one the result: with records for
            // reels 1, 2, 1, reel 1 stops first, on the values of the third. A negative strip
            // index there leaves the reel out.
            int last = stopInfos.FindLastIndex(stop => stop.reelIndex == info.index);
            if (last < 0 || stopInfos[last].stopIndexOnReelStrip < 0)
                continue;
            stoppedReelIndexList.Add(info.index);
            info.reel.StopSpin(stopInfos[last].stopIndexOnReelStrip, stopInfos[last].nudgeCount, overTime);
        }
    }

    /// <summary>The reel, or all of its set that are still to be started; answers the seconds before them.</summary>
    float CollectStartingReels(int reelIndex)
    {
        stepReelInfoList.Clear();
        if (GetReelSetInfo(reelIndex) is { } set)
            CollectSet(set, info => !info.reel.IsBusy && !info.reel.IsStarting);
        else if (GetReelInfo(reelIndex) is { } info)
            stepReelInfoList.Add(info);
        return FirstInterval(GetStartInterval);
    }

    float CollectStoppingReels(int reelIndex)
    {
        stepReelInfoList.Clear();
        if (GetReelSetInfo(reelIndex) is { } set)
            CollectSet(set, _ => true);
        else if (GetReelInfo(reelIndex) is { } info)
            stepReelInfoList.Add(info);
        // A joined set keeps its interval even when none of its reels is in the spin list.
        bool isLeftOut = useIntervalForSpinningReelOnly && !IsReelSet(reelIndex) && !ContainsReelIndexOnSpin(reelIndex);
        return isLeftOut ? 0 : FirstInterval(GetStopInterval);
    }

    /// <summary>
    /// A substitute stands for the whole set, so the columns it covers aren't gathered. Without one
    /// the reels come in column order, which makes the lowest gathered column the one StopReels
    /// waits for.
    /// </summary>
    void CollectSet(ReelSetInfo set, Func<ReelInfo, bool> belongs)
    {
        if (set.substitueReelInfo is { } substitute)
        {
            if (belongs(substitute))
                stepReelInfoList.Add(substitute);
            return;
        }
        for (int i = 0; i < Column; i++)
            if (Contains(set, i) && belongs(reelInfoList[i]))
                stepReelInfoList.Add(reelInfoList[i]);
    }

    /// <summary>
    /// Times of 0, 0.3 and 0.25 give 0.3. No reels give 0, so the turn of a reel that started
    /// earlier with its set costs no wait.
    /// </summary>
    float FirstInterval(Func<ReelInfo, float> getInterval)
    {
        foreach (ReelInfo info in stepReelInfoList)
            if (getInterval(info) is not 0 and var interval)
                return interval;
        return 0;
    }

    /// <summary>
    /// Asks all columns, not just those in the spin list; a substitute answers for the columns it
    /// covers.
    /// </summary>
    bool AreAllReelsAtRest()
    {
        for (int i = 0; i < Column; i++)
        {
            BaseReel reel = (GetReelSetInfo(i)?.substitueReelInfo ?? reelInfoList[i]).reel;
            if (reel.IsBusy || reel.IsStarting)
                return false;
        }
        return true;
    }
}
