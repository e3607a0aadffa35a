/*
 * Plays the mini slots that diamonds have won, using each one's reels in place of the machine's.
 * InitializeFields has to run first, for it builds the waits that the coroutines yield.
 * InitializeMiniSlotFeature then queues the slots that have spins, StartMiniSlot opens the first,
 * ChangeMiniSlot closes one and opens the next, EndMiniSlot closes the last, and
 * DisposeMiniSlotFeature clears what is left. The effects in between act on currentMiniSlot, while
 * cachReelGroup holds the reels whose middle row picks the pay table row to light.
 */
namespace SlotGame.Machine.S1051;

using System.Collections;
using System.Globalization;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Opens the mini slots one after another. The open one's reels stand in for the machine's own.</summary>
public sealed class MiniSlotFeature1051 : Component
{
    [AuthoredRecord]
    public sealed class MiniSlot
    {
        /// <summary>The reel that it belongs to.</summary>
        public int index;

        /// <summary>
        /// Set when the slot is queued: spinCount to 0, totalSpinCount to the diamonds counted on
        /// its reel. This class does not advance spinCount.
        /// </summary>
        [NotAuthored] public int spinCount, totalSpinCount;

        /// <summary>Holds its reels, and the animator that opens and closes it.</summary>
        public SceneObject miniSlotObject;

        [Plays("Hit", "HitIdle")] public Animator? miniSlotAnimator;
        [Plays("Idle", "Spin", "Hit")] public Animator lightAnimator;

        /// <summary>Its children light the rows.</summary>
        public Transform payTable;

        public DimPanel dimPanel;

        /// <summary>
        /// Searches the children anew on each read; cachReelGroup keeps the result for the slot
        /// that was opened last.
        /// </summary>
        public ReelGroup Reels => miniSlotObject.Transform.GetComponentInChildren<ReelGroup>(true)!;
    }

    /// <summary>
    /// Rows count from 0, so 1 is the middle one of three, the same row that the server pays as
    /// MiniLine.
    /// </summary>
    const int PAYLINE_INDEX = 1;

    public MiniSlot[] miniSlotList = [];
    /// <summary>
    /// Read once, in InitializeFields; a later change has no effect until that runs again.
    /// </summary>
    public float miniSlotStartDelay = 0.2f, miniSlotEndDelay, miniSlotOpenDelay = 1, miniSlotCloseDelay = 0.4f;
    public SoundPlayer sfxMiniSlotReelStop;
    public SoundPlayer[] sfxMiniSlotChangeArr = [];

    /// <summary>
    /// Slots yet to be opened, in ascending order of reel. Filling does not empty it first, so
    /// DisposeMiniSlotFeature has to run between two features.
    /// </summary>
    readonly Queue<MiniSlot> miniSlotQueue = [];
    Wait startWait, endWait, openWait, closeWait;
    SlotMachine1051 slotMachine;
    /// <summary>
    /// The pay table row that is lit, or null when none is.
    /// </summary>
    SceneObject? cachePayTable;
    ReelGroup? cachReelGroup;

    /// <summary>
    /// Already set before the first slot opens, and kept after the last one closes until the
    /// feature is disposed of.
    /// </summary>
    public MiniSlot? currentMiniSlot { get; private set; }

    public MiniSlot? previousMiniSlot { get; private set; }

    /// <summary>How many play in the running feature.</summary>
    public int miniSlotCount { get; private set; }

    public void InitializeFields(SlotMachine1051 slotMachine)
    {
        this.slotMachine = slotMachine;
        startWait = Wait.Seconds(miniSlotStartDelay);
        endWait = Wait.Seconds(miniSlotEndDelay);
        openWait = Wait.Seconds(miniSlotOpenDelay);
        closeWait = Wait.Seconds(miniSlotCloseDelay);
    }

    /// <summary>
    /// Takes one count for each reel. With 2, 0, 1, 0, 0 it queues slots 0 and 2 and makes
    /// miniSlotCount 2. At least one count has to be positive and have a slot, because Peek throws
    /// on an empty queue. Peek leaves the first slot in place for StartMiniSlot to dequeue.
    /// </summary>
    public void InitializeMiniSlotFeature(List<int> allMiniSlotCountList)
    {
        HideDimpanels();
        slotMachine.Info.UpdateNextReels();
        SetupUsedMiniSlotQueue(allMiniSlotCountList);
        previousMiniSlot = null;
        currentMiniSlot = miniSlotQueue.Peek();
    }

    public MiniSlot? GetMiniSlot(int index) => miniSlotList.ElementAtOrDefault(index);

    public int GetCurrentMiniSlotIndex() => currentMiniSlot?.index ?? -1;

    public IEnumerator StartMiniSlot(bool isEnterState)
    {
        yield return startWait;
        currentMiniSlot = miniSlotQueue.Dequeue();
        yield return OpenMiniSlot(currentMiniSlot, isEnterState);
    }

    public IEnumerator ChangeMiniSlot()
    {
        // With nothing left to open, the current slot stays open; EndMiniSlot is what closes it.
        if (miniSlotQueue.Count == 0)
            yield break;
        previousMiniSlot = currentMiniSlot;
        if (previousMiniSlot is not null)
            yield return CloseMiniSlot(previousMiniSlot);
        currentMiniSlot = miniSlotQueue.Dequeue();
        RandomPlayMiniSlotChangeSound();
        yield return OpenMiniSlot(currentMiniSlot, false);
    }

    public IEnumerator EndMiniSlot()
    {
        yield return CloseMiniSlot(currentMiniSlot!);
        yield return endWait;
        slotMachine.DeactiveDimTopDiamond();
    }

    /// <param name="isMiniSlotStarted">The machine was entered during the feature, so its own reels have yet to be filled.</param>
    public void DisposeMiniSlotFeature(bool isMiniSlotStarted)
    {
        ClearMiniSlotQueue();
        slotMachine.ClearReelGroup(false);
        if (isMiniSlotStarted)
            ApplyNextReels();
        slotMachine.TopDiamondCountOff(true);
        currentMiniSlot = null;
        previousMiniSlot = null;
    }

    public void SpinEffect() => LightSetTrigger("Spin");

    public void SpinEndEffect() => LightSetTrigger("Idle");

    public void HitEffect()
    {
        currentMiniSlot?.miniSlotAnimator.OrNull()?.SetTrigger("Hit");
        LightSetTrigger("Hit");
    }

    public void HitEndEffect()
    {
        currentMiniSlot?.miniSlotAnimator.OrNull()?.SetTrigger("HitIdle");
        LightSetTrigger("Idle");
    }

    public void LightSetTrigger(string trigger) => currentMiniSlot?.lightAnimator.SetTrigger(trigger);

    public void ShowDimPanel() => currentMiniSlot?.dimPanel.Show();

    public void HideDimPanel() => currentMiniSlot?.dimPanel.Hide();

    public void PayTableHitEffect()
    {
        // The row is -1 for a line that wins nothing, and 7 for three wilds, one past the seven
        // rows of MiniPays. The pay table therefore needs an eighth child for the jackpot.
        if (GetPaytableIndex() is not (>= 0 and int row))
            return;
        cachePayTable = currentMiniSlot!.payTable.GetChild(row).SceneObject;
        cachePayTable.SetActive(true);
    }

    public void PayTableIdleEffect()
    {
        cachePayTable?.SetActive(false);
        cachePayTable = null;
    }

    public void PlayMiniSlotReelStopSound() => sfxMiniSlotReelStop.Play();

    public void OnMiniSlotReelStripChanged() => currentMiniSlot?.Reels.GetComponent<ReelStripFeed>()!.OnReelStripChanged();

    public void OnMainSlotReelStripChanged() => slotMachine.reelGroup.GetComponent<ReelStripFeed>()!.OnReelStripChanged();

    static void InitializeReels(ReelGroup reels) => Array.ForEach(reels.reelInfoList, info => info.reel.Initialize());

    void SetupUsedMiniSlotQueue(List<int> allMiniSlotCountList)
    {
        // The position in the list is the reel. Zero counts are skipped, and so are counts beyond
        // the end of miniSlotList.
        for (int i = 0; i < allMiniSlotCountList.Count; i++)
            if (allMiniSlotCountList[i] > 0 && GetMiniSlot(i) is { } slot)
            {
                slot.spinCount = 0;
                slot.totalSpinCount = allMiniSlotCountList[i];
                miniSlotQueue.Enqueue(slot);
            }
        miniSlotCount = miniSlotQueue.Count;
    }

    void ClearMiniSlotQueue() => miniSlotQueue.Clear();

    void HideDimpanels() => Array.ForEach(miniSlotList, slot => slot.dimPanel.Hide(0));

    IEnumerator OpenMiniSlot(MiniSlot miniSlot, bool isEnterState)
    {
        // The reels are ready before the animation shows them. A slot without an animator is open
        // at once, with no wait.
        InitializeMiniSlot(miniSlot);
        if (miniSlot.miniSlotObject.GetComponent<Animator>() is not { } animator)
            yield break;
        animator.SetTrigger(isEnterState ? "MiniSlotNotIntro" : "MiniSlot");
        yield return openWait;
    }

    /// <summary>
    /// The object is activated first because hidden reels take no strips, and symbols are changed
    /// last, once the reels have theirs. The strips go to currentMiniSlot rather than to the
    /// parameter, so callers have to set that property before they open a slot.
    /// </summary>
    void InitializeMiniSlot(MiniSlot miniSlot)
    {
        miniSlot.miniSlotObject.SetActive(true);
        cachReelGroup = miniSlot.Reels;
        slotMachine.OverrideReelGroup(cachReelGroup, false);
        slotMachine.HideDimPanel();
        OnMiniSlotReelStripChanged();
        InitializeReels(cachReelGroup);
        slotMachine.ChangeSymbolsWithCurrentReelStripIndex();
    }

    /// <summary>
    /// Everything is torn down only after the closing animation has had its time, and the object is
    /// hidden last. Clearing the lit row here keeps it from still being lit when the slot next
    /// opens.
    /// </summary>
    IEnumerator CloseMiniSlot(MiniSlot miniSlot)
    {
        if (miniSlot.miniSlotObject.GetComponent<Animator>() is { } animator)
        {
            animator.SetTrigger("Normal");
            yield return closeWait;
        }
        slotMachine.ActiveDimTopDiamond(miniSlot.index);
        slotMachine.StopRepeatWinningLinesReelGroup();
        PayTableIdleEffect();
        slotMachine.ClearReelGroup(false);
        cachReelGroup?.RemoveReelSetAll();
        miniSlot.miniSlotObject.SetActive(false);
    }

    void ApplyNextReels()
    {
        slotMachine.Info.UpdateNextReels();

        // Hidden reels take no strips.
        slotMachine.reelGroup.SceneObject.SetActive(true);
        OnMainSlotReelStripChanged();
        InitializeReels(slotMachine.reelGroup);
        slotMachine.ChangeSymbolsWithCurrentReelStripIndex();
    }

    IEnumerable<Symbol> GetPaylineSymbols() => cachReelGroup!.reelInfoList.Select(info => info.reel.GetMainSymbol(PAYLINE_INDEX));

    /// <summary>
    /// Any wild becomes MiniWild whatever its own id, and other ids are parsed as numbers. Wild,
    /// 27, 27 gives row 2, the blue sevens.
    /// </summary>
    int GetPaytableIndex() => Sheet1051.MiniRowOf(GetPaylineSymbols().Select(symbol => symbol.isWild ? Sheet1051.MiniWild : int.Parse(symbol.id, CultureInfo.InvariantCulture)));

    void RandomPlayMiniSlotChangeSound() => Chance.Pick(sfxMiniSlotChangeArr).Play();
}
