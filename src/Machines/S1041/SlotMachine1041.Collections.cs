/*
 * Keeps two records per reel, the latest from the server and the one before, and brings the racks
 * of bars and the counters in line with them. UpdateAllCollectionsInfoList moves the records on;
 * UpdateCollections then starts a routine that flies the bars in, lights them and sets the
 * counters. That routine can outlast its spin, so it compares collectionUpdates to learn which
 * record is its own. The start of a super free game takes another path, because its views change
 * only later.
 */
namespace SlotGame.Machine.S1041;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The bars and golden spins of each reel as the server tells them, and the views that follow them.</summary>
partial class SlotMachine1041
{
    /// <summary>
    /// Bars lie at 1 to 5 and golden spins at 6 to 10 of the extras, as Sheet1041 lays them out.
    /// </summary>
    const int EXTRA_GOLDBAR_COUNT_START_INDEX = 1, EXTRA_BONUS_COUNT_START_INDEX = 6;

    public CollectionHUD1041 collectionHUD;
    public float counterDelay = 0.2f;

    /// <summary>The reels don't stop while the bars of the last spin are still being lit.</summary>
    public bool waitForGoldbarCollection;
    public float superFreeGameCollectionDelay = 1;
    public float superFreeGameCollectionDuration = 1;
    public float superFreeGameChangeGoldbarDelay = 0.5f;
    public SoundPlayer goldenWildRefillSFX;
    public SoundPlayer collectionChangeSFX;
    public SoundPlayer reduceCountSFX;

    CollectionInfo[] currCollectionInfoList = [];
    CollectionInfo[] prevCollectionInfoList = [];

    /// <summary>How often the records have moved on to those of a later spin.</summary>
    int collectionUpdates;

    /// <summary>
    /// Null when nothing is being lit. The routine clears it at its end, and StopCollections does
    /// so when it is cut short.
    /// </summary>
    Routine? collectionRoutine;

    public void ResetAllCollectionsInfoList()
    {
        foreach (CollectionInfo info in currCollectionInfoList.Concat(prevCollectionInfoList))
            info.goldbarCount = info.bonusCount = 0;
    }

    public IEnumerator WaitForUpdateCollections()
    {
        // Any earlier run is stopped by this call, so the wait is for the run it has just started.
        UpdateCollections();
        yield return collectionRoutine;
    }

    void SetupCollectionInfo()
    {
        currCollectionInfoList = Create();
        prevCollectionInfoList = Create();
        SyncCollectionInfoListWithServer(currCollectionInfoList);
        // Both records start out equal, so IsGoldbarChanged finds nothing until the first update.
        CopyCollectionInfoList(currCollectionInfoList, prevCollectionInfoList);

        CollectionInfo[] Create() => [.. Enumerable.Range(0, Info.ReelColumn).Select(_ => new CollectionInfo())];
    }

    void SyncCollectionInfoListWithServer(CollectionInfo[] list)
    {
        for (int i = 0; i < list.Length; i++)
        {
            list[i].goldbarCount = Info.GetExtraValue(EXTRA_GOLDBAR_COUNT_START_INDEX + i);
            list[i].bonusCount = Info.GetExtraValue(EXTRA_BONUS_COUNT_START_INDEX + i);
        }
    }

    static void CopyCollectionInfoList(CollectionInfo[] origin, CollectionInfo[] target)
    {
        // Values are copied, not references. If the lists shared their entries, every change would
        // show in both and nothing could be compared.
        for (int i = 0; i < origin.Length; i++)
        {
            target[i].goldbarCount = origin[i].goldbarCount;
            target[i].bonusCount = origin[i].bonusCount;
        }
    }

    void UpdateAllCollectionsInfoList()
    {
        collectionUpdates++;
        // The old values must be saved before the server's overwrite them.
        CopyCollectionInfoList(currCollectionInfoList, prevCollectionInfoList);
        SyncCollectionInfoListWithServer(currCollectionInfoList);
    }

    /// <summary>
    /// A reel that was emptied doesn't count as changed: from 2 to 3 does, from 3 to 0 doesn't.
    /// </summary>
    bool IsGoldbarChanged() => currCollectionInfoList.Where((info, i) => info.goldbarCount != prevCollectionInfoList[i].goldbarCount && info.goldbarCount != 0).Any();

    void SetupCollectionHUD() => ChangeCollections(0, IsSuperFree ? CollectionHUD1041.CollectionType.Super : CollectionHUD1041.CollectionType.Normal, 0);

    void ChangeCollections(float delay, CollectionHUD1041.CollectionType type, float changeDelay) =>
        StartRoutine(collectionHUD.ChangeRoutine(
            delay, type, currCollectionInfoList, goldbarAnimation: false, counterAnimation: false, changeDelay, updateGoldbar: true, updateCount: true));

    void ReduceAllCollectionsBonusCount(CollectionInfo[] list)
    {
        bool isAnyGolden = false;
        for (int i = 0; i < list.Length; i++)
        {
            // Reels that aren't golden are skipped. A count of 1 goes to 0 and the reel stays
            // golden for the spin under way; a count of 0 goes to -1 and its bars go out. The
            // sound plays if at least one reel stays golden.
            if (list[i].bonusCount < 0)
                continue;
            collectionHUD.SetCounter(i, --list[i].bonusCount, true);
            isAnyGolden |= list[i].bonusCount >= 0;
            if (list[i].bonusCount >= 0)
                continue;

            // The record is emptied with its view, or the spent bars would be lit again at the start of a super free game.
            list[i].goldbarCount = 0;
            collectionHUD.GetView(i).SetGoldbarsActiveAll(false, true);
        }
        if (isAnyGolden)
            reduceCountSFX.Play();
    }

    void UpdateCollections()
    {
        // Two runs at once would both set the same views, so the earlier one is stopped.
        collectionRoutine?.Stop();
        collectionRoutine = StartRoutine(UpdateCollectionsRoutine());
    }

    /// <summary>What is still being lit belongs to the bet that was left.</summary>
    void StopCollections()
    {
        foreach (Routine? routine in goldbarViewRoutines.Append(collectionRoutine))
            routine?.Stop();
        collectionRoutine = null;
        // A stopped routine runs no further, so the flag has to be cleared for it here.
        isGoldbarCollecting = false;
    }

    IEnumerator UpdateCollectionsRoutine()
    {
        // If the records move on during the waits below, this spin's values have become the
        // previous ones. Started at 4 and found at 5, the routine takes prevCollectionInfoList.
        int updates = collectionUpdates;
        // Read before the waits, as the spin may have moved on by the time it is used.
        bool startsSuper = IsSuperFree && Info.IsFreespinStart && !Info.IsExtraSpin;
        yield return StartAllGoldbarsEffect();
        yield return UpdateAllGoldbarsView(!startsSuper);
        yield return Wait.Seconds(counterDelay);
        if (startsSuper)
            StartFilledCounters();
        else
            UpdateCounters(collectionUpdates == updates ? currCollectionInfoList : prevCollectionInfoList);
        yield return null;
        collectionRoutine = null;
    }

    void UpdateCounters(CollectionInfo[] shown)
    {
        for (int i = 0; i < shown.Length; i++)
        {
            collectionHUD.SetCounter(i, shown[i].bonusCount, true);
            if (currCollectionInfoList[i].bonusCount == CollectionHUD1041.MAX_COUNTER_COUNT)
                PlayRefill(i);
        }
    }

    /// <summary>The server's counts are those of the super collections already, so these go by what the views show.</summary>
    void StartFilledCounters()
    {
        int[] full = [.. Enumerable.Range(0, Info.ReelColumn).Where(i => collectionHUD.GetView(i).GetGoldbarActiveCount() >= CollectionHUD1041.MAX_GOLDBAR_COUNT)];
        // Leaves unless a full rack shows more bars than the record before this spin had, that is,
        // unless a reel was filled just now.
        if (!full.Any(i => prevCollectionInfoList[i].goldbarCount < collectionHUD.GetView(i).GetGoldbarActiveCount()))
            return;
        foreach (int i in full)
        {
            collectionHUD.SetCounter(i, CollectionHUD1041.MAX_COUNTER_COUNT, true);
            PlayRefill(i);
        }
    }

    void PlayRefill(int reelIndex)
    {
        // Silent for a reel that has only just filled, whose golden wild isn't shown yet, and
        // under a big win.
        if (goldenWildList[reelIndex].IsShow && !Info.SpinResult.IsBigWin())
            goldenWildRefillSFX.Play();
    }

    IEnumerator StartSuperFreeCollectionsTransition()
    {
        yield return Wait.Seconds(superFreeGameCollectionDelay);
        ChangeCollections(0, CollectionHUD1041.CollectionType.Super, superFreeGameChangeGoldbarDelay);
        collectionChangeSFX.Play();
        yield return Wait.Seconds(superFreeGameCollectionDuration);
        for (int i = 0; i < currCollectionInfoList.Length; i++)
        {
            // The views have changed to the super type by now, so their maximum is the super one.
            // A reel that reaches it counts as full from here on, and its counter starts at the
            // maximum unless golden spins were running already.
            CollectionInfo info = currCollectionInfoList[i];
            if (info.goldbarCount >= collectionHUD.GetView(i).GetGoldbarMaxCount())
            {
                info.goldbarCount = CollectionHUD1041.MAX_GOLDBAR_COUNT;
                if (info.bonusCount == -1)
                    info.bonusCount = CollectionHUD1041.MAX_COUNTER_COUNT;
            }
            collectionHUD.SetCounter(i, info.bonusCount, false);
        }
    }

    /// <summary>
    /// A class, so that loops can change the entries of a list through a local variable.
    /// </summary>
    public sealed class CollectionInfo
    {
        public long goldbarCount;

        /// <summary>Golden spins left; -1 for a reel that isn't golden.</summary>
        public long bonusCount;
    }
}
