/*
 * Carries the machine from the free-spin popup through the wheel to the free reel sets, and back
 * to the base reels at the end. FreespinStartState takes the total from the record, lets the base
 * state show the popup, then runs StartFreeWheelRoutine, which swaps the reels while the wheel is
 * in progress. During the round the state overrides call multiReel before their base version.
 * FreespinEndState undoes the swap. Info decides which way each step goes, so the reel groups and
 * HUDs follow the current record.
 */
namespace SlotGame.Machine.S1065;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Free spins: a popup, the wheel, and then the reel sets in place of the base reels.</summary>
partial class SlotMachine1065
{
    const int NORMAL_REEL_GROUP_INDEX = 0, ADD_FREE_SPIN_NUM = 3;

    public MultiReelFeature1065 multiReel;
    public FreeWheel1065 freeWheel;
    public float freeMultiReelSetDuration = 1.2f, wheelSpinSpeed = 0.8f;

    public SoundPlayer sfxScatterHit, sfxContinueWheel;

    /// <summary>The total on the bar, which grows as the reel sets are seen to open.</summary>
    int exFreeSpinTotalCount;

    /// <summary>The music stays within what the player has set.</summary>
    public static void SetBgmVolume(float value) => SoundSystem.Instance.BgmVolume = value * SoundSystem.Instance.BgmVolumeLimit;

    public void SetSpinMachineReepGroup() => machineGroup.ForEachWithIndex((item, index) =>
    {
        // Reads as (index == 0) == IsFreespin. In free spins, group 0 gives true == true and
        // sleeps, while group 2 gives false == true and wakes; outside them the roles are
        // reversed.
        if (index == NORMAL_REEL_GROUP_INDEX == Info.IsFreespin)
            item.Sleep();
        else
            item.WakeUp();
    }, true);

    public void AddFreeSpinCount()
    {
        // Raises only the total shown on the bar, for example from 10 to 13; the current count
        // still comes from the record.
        exFreeSpinTotalCount += ADD_FREE_SPIN_NUM;
        DispatchChangeFreespins(Info.FreespinCurrentCount, exFreeSpinTotalCount);
    }

    public override void ForceStop()
    {
        if (IsInFreeSpin)
            multiReel.ForceStop();
        base.ForceStop();
    }

    public override void LoadSymbols()
    {
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        base.LoadSymbols();
    }

    protected override IEnumerator SpinPreStopState()
    {
        // Hands over one symbol grid per reel set, in set order, before the base state runs,
        // because multiReel works out from them which reels get an extra stop delay.
        if (IsInFreeSpin)
            multiReel.SpinPreStop([.. Enumerable.Range(0, Info.GetSymsListCount()).Select(index => Info.GetSymsAt(index)!)]);
        yield return base.SpinPreStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        if (IsInFreeSpin)
            multiReel.SpinEndState();
        yield return base.SpinEndState();
    }

    protected override IEnumerator ScatterState()
    {
        if (Info.IsFreespinStart)
            sfxScatterHit.Play();
        // An extra spin leaves for its own state and skips the base scatter handling altogether.
        if (Info.IsExtraSpin)
            NextState(SlotMachineState.EXTRA_SPIN);
        else
            yield return base.ScatterState();
    }

    /// <summary>The opening reel set has told of them already.</summary>
    protected override IEnumerator ExtraspinState()
    {
        yield return null;
        NextState(SlotMachineState.RESULT_END);
    }

    protected override IEnumerator FreespinStartState()
    {
        exFreeSpinTotalCount = Info.FreespinTotalCount;
        yield return base.FreespinStartState();
        yield return StartFreeWheelRoutine();
    }

    /// <summary>The wheel comes while the popup still covers the machine.</summary>
    protected override IEnumerator OpenFreespinPopup()
    {
        PlayMusic(true);
        // ShowWheel is hooked to the start of closing, so the wheel is in place before the popup
        // has gone. If no popup was opened the hook is skipped, and StartFreeWheelRoutine calls
        // ShowWheel itself.
        yield return WaitForClose(OpenOwnPopup<FreeStartPopup1065>(POPUP_FREE_START, popup =>
        {
            popup.Initialize(Info.FreespinTotalCount, EnableAutoClose, useVibrate, muteBgmWhenFreeSpinPopupOpens);
            popup.SetFreeSpinObject();
        }, isFullSize: fullSizeFreeGamePopup)?.OnStartClosing(ShowWheel));
    }

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        PlayMusic(false);
        // Relies on Info.IsFreespin being false by now; otherwise this would put the base group to
        // sleep again.
        SetSpinMachineReepGroup();
        SetNormal();
        ResetSpinReelIndexAll();
        multiReel.EndFreeSpin();
        HideDimPanel();
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
        NumberJackpotSymbols();
    }

    protected override IEnumerator OpenResultWinPopup() =>
        WaitForClose(OpenOwnPopup<FreeEndPopup1065>(POPUP_FREE_END, popup => popup.SetTotalWin(Info.TotalWinCoins), isFullSize: fullSizeResultWinPopup));

    /// <summary>
    /// Reached from FreespinStartState, and from EnterState when free spins were won but none has
    /// been played yet.
    /// </summary>
    IEnumerator StartFreeWheelRoutine()
    {
        ShowWheel();
        yield return freeWheel.SetWheelRoutine(() =>
        {
            // The free reels must be showing before multiReel fills them with the unlocked sets
            // and the sticky reel, so SetFree comes first in the callback.
            SetFree();
            multiReel.SetFree(GetUnlockReelNum(), GetUnlockNeedNumList(), true);
            multiReel.SetFreeSpinReel(GetStickyReel(GetWildIndex()), false);
        });
        multiReel.SetWildVisual(SymbolVisualType.Etc1);
        SetMainUI(true, true);
        SetSpinMachineReepGroup();
        yield return Wait.Seconds(freeMultiReelSetDuration);
    }

    void ShowWheel()
    {
        SetMainUI(false, false);
        freeWheel.SetWheel(GetWildIndex(), GetStickyReel(GetWildIndex()), wheelSpinSpeed);
    }
}
