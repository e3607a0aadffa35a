/*
 * Takes the machine through free spins, from the scatters that win them to the return to normal
 * play. When RespinStartState finds that a scatter is due, it parks it in waitingFreeSpins, and
 * RespinEndState later sends the machine to ScatterState instead of its usual next state.
 * ScatterState clears that field and chooses between a choice, extra spins and a first start. The
 * totals shown and subtracted here come from a snapshot, so SetupFreeSpinTotalCount has to run
 * before the states that use them.
 */
namespace SlotGame.Machine.S1051;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Free spins. Scatters that land with enough diamonds wait until the mini slots are over.</summary>
partial class SlotMachine1051
{
    const float GaugeTime = 0.7f;

    public SceneObject freeGameReelBackground;

    /// <summary>Free spins played, and their total.</summary>
    public Text countValue, countTotalValue;

    public float freeSpinEnterDelay = 0.8f, freeSpinStartVoiceDelay = 1, freeSpinEndDelay = 0.6f;
    public SoundPlayer sfxScatterBell, sfxFreeSpinStartVoice;

    int previousFreeSpinTotalCount, currentFreeSpinTotalCount, freespinRetriggerCount;
    WaitingFreeSpins waitingFreeSpins;

    /// <summary>Those that a spin has won together with mini slots, until they are announced.</summary>
    enum WaitingFreeSpins
    {
        None = 0,
        First = 1,

        /// <summary>They come on top of running ones.</summary>
        More = 2,
    }

    public void SetupFreeSpinTotalCount()
    {
        // The old total has to be moved before it is overwritten, as a retrigger announces the
        // difference: going from 10 to 15 leaves 10 and 15, hence 5 more. A second call with an
        // unchanged total makes the difference 0.
        previousFreeSpinTotalCount = currentFreeSpinTotalCount;
        currentFreeSpinTotalCount = Info.FreespinTotalCount;
    }

    protected override IEnumerator RespinStartState()
    {
        yield return null;
        string next = FindStateAfterRespin();
        if (next == SlotMachineState.SCATTER)
        {
            // Decided now and kept, because ScatterState needs to know later whether free spins
            // were already running when these were won.
            waitingFreeSpins = previousSlotType == SlotType.Freespin ? WaitingFreeSpins.More : WaitingFreeSpins.First;
            freespinRetriggerCount = currentFreeSpinTotalCount - previousFreeSpinTotalCount;
            next = SlotMachineState.RESULT_END;
        }
        NextState(next);
    }

    protected override IEnumerator RespinEndState()
    {
        yield return Info.CurrentRespinResultType == SlotMachineInfo.RespinResultType.AllSpins ? WaitForSeconds(respinResultDelayForAllSpins) : null;
        if (IsBigWin(miniSlotFeatureWinCoin))
            yield return HitBigwin(GetWinGrade(miniSlotFeatureWinCoin), miniSlotFeatureWinCoin, miniSlotFeatureWinCoin, false, false);
        // Parked free spins go before whatever FindStateAfterRespin would choose.
        NextState(waitingFreeSpins != WaitingFreeSpins.None ? SlotMachineState.SCATTER : FindStateAfterRespin());
    }

    protected override IEnumerator ScatterState()
    {
        CollectSuperBonus(true);
        SetTextFreeSpinTotalCount(false);
        yield return WaitForSeconds(GaugeTime);
        sfxScatterBell.Play();
        StopRepeatWinningLines(true);
        // Changes the diamonds' sorting order for the scatter hit; FreespinEndState puts it back
        // with BaseSortingOrder.
        diamondSymbolList.ForEach(diamond => diamond.GetComponent<DiamondSymbol1051>()!.ScatterSortingOrder());
        yield return WaitForSeconds(scatterHitDelayTime, true);
        ShowDimPanel();
        HitScatterSymbols();
        yield return WaitForSeconds(scatterHitAnimationTime, true);
        // Has to be read before the next line clears the field, or parked extra spins would begin
        // as a first start.
        bool isMore = Info.IsExtraSpin || waitingFreeSpins == WaitingFreeSpins.More;
        waitingFreeSpins = WaitingFreeSpins.None;
        NextState(Info.IsFreeChoiceStart ? SlotMachineState.CHOICE_START : isMore ? SlotMachineState.EXTRA_SPIN : SlotMachineState.FREESPIN_START);
    }

    protected override IEnumerator FreespinStartState()
    {
        SetTextFreeSpinCount();
        SetTextFreeSpinTotalCount(false);
        yield return base.FreespinStartState();
        SetSuperBonusAverageBet();
        yield return PlayFreeSpinEffect();
        SetupCurrentSlotType(SlotType.Freespin);
    }

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        SetTriggerAnimators("Normal", backgroundAnimator, uiAnimator);
        freeGameReelBackground.SetActive(false);
        // CollectSuperBonus below just switches lights on, so the old ones must go out first;
        // otherwise a full gauge would stay lit above the new count.
        if (AverageBet > 0)
            ResetSuperBonusGage();
        ResetSuperBonusAverageBet();
        CollectSuperBonus(true);
        SetupCurrentSlotType(SlotType.Normal);
        yield return WaitForSeconds(freeSpinEndDelay);
        diamondSymbolList.ForEach(diamond => diamond.GetComponent<DiamondSymbol1051>()!.BaseSortingOrder());
    }

    IEnumerator PlayFreeSpinEffect()
    {
        // The start popups already do this as they begin to close. Repeating it here covers the
        // case where no popup request existed to carry that callback.
        ShowFreeSpinScenery();
        SetTriggerAnimators("FreeSpin", uiAnimator);
        yield return WaitForSeconds(freeSpinEnterDelay, true);
    }

    /// <summary>Already while the popup still hides the machine.</summary>
    void ShowFreeSpinScenery()
    {
        SetTriggerAnimators("FreeSpin", backgroundAnimator);
        freeGameReelBackground.SetActive(true);
    }

    IEnumerator PlayFreeSpinStartVoice()
    {
        yield return IsSuperFreeSpin ? WaitForSeconds(freeSpinStartVoiceDelay, true) : null;
        sfxFreeSpinStartVoice.Play();
    }

    void SetTextFreeSpinCount() => countValue.Content = $"{Info.FreespinCurrentCount}";

    /// <summary>
    /// With true the total is read live from Info; with false it is the snapshot, which stands
    /// still until SetupFreeSpinTotalCount runs again.
    /// </summary>
    void SetTextFreeSpinTotalCount(bool isOfModel) => countTotalValue.Content = $"{(isOfModel ? Info.FreespinTotalCount : currentFreeSpinTotalCount)}";
}
