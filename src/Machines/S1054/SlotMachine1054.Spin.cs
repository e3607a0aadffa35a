/*
 * Steps one spin through its states, from start to result, and fits the frame spin and the link
 * into them. Most overrides do their own work around the base routine, branching on
 * currentSlotType, CurrentReelMode and IsFrameholdFeature. In a frame spin, SpinEndState starts
 * the feature after the reels have stopped and ResultStartState clears its reels away before the
 * wins. ResultEndState then asks NextDue whether free spins or a waiting link must be dealt with
 * before the base class may finish the result.
 */
namespace SlotGame.Machine.S1054;

using System.Collections;
using Pelmora.Engine;

/// <summary>One spin, with the spin of the frames inside it.</summary>
partial class SlotMachine1054
{
    public const float SuperIntroTime = 7;

    const float SuperIntroDelay = 0.5f;

    public SceneObject superBonusIntro;
    public float frameholdFeatureStartDelay = 0.5f, noHitLinkStartDelay = 0.3f;

    /// <summary>
    /// Progress through a waiting link, kept between visits to ResultEndState, which sets both.
    /// </summary>
    bool isTodoLink, isFreespinEndTrigger;

    /// <summary>What "ResultEndState" leads to. With a link that has waited for free spins, it is passed once for each.</summary>
    enum Due
    {
        EndOfFreeSpins,
        Link,
        Credit,
    }

    bool IsLinkDue => extraDataManager.IsTodoLinkFreespinEndTrigger;

    /// <summary>
    /// With a link due, the first pass finds both flags false and ends the free spins. The second
    /// finds isFreespinEndTrigger set and starts the link, and the third finds isTodoLink set and
    /// finishes the result. With no link due, the answer is Credit at once.
    /// </summary>
    Due NextDue => !IsLinkDue || isTodoLink ? Due.Credit : isFreespinEndTrigger ? Due.Link : Due.EndOfFreeSpins;

    /// <summary>
    /// SuperHitEnd in ResultEndState is the counterpart.
    /// </summary>
    public override IEnumerator HitSymbols(float delayTime)
    {
        if (IsSuperBonus)
            superBonusHUD.SuperHit();
        return base.HitSymbols(delayTime);
    }

    /// <summary>Free spins come before a link.</summary>
    protected override string GetStateBeforeEnd(
        bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart,
        bool isLinkRespin, bool isLinkRespinStart, bool isLinkRespinEnd, bool isRespinStart, bool isRespinEnd)
    {
        // The link flags are held back while one of these is pending, so that the base class picks
        // the scatter side first.
        bool isScatter = isExtraSpin || isFreespinStart || isFreeChoiceStart;
        // A waiting link goes straight to RESULT_END, where NextDue sets the order.
        return IsLinkDue ? SlotMachineState.RESULT_END : base.GetStateBeforeEnd(
            isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart,
            isLinkRespin, isLinkRespinStart && !isScatter, isLinkRespinEnd && !isScatter, isRespinStart, isRespinEnd);
    }

    /// <summary>A link that came together with extra spins follows their popup.</summary>
    protected override IEnumerator ExtraspinState()
    {
        // The state is named on the call, before the first step of the base routine, as this
        // method is no iterator.
        if (Info.IsLinkRespinStart)
            NextState(SlotMachineState.LINK_RESPIN_SCATTER);
        return base.ExtraspinState();
    }

    protected override IEnumerator IdleState()
    {
        isTodoLink &= !IsLinkDue;
        return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        // Auto spin presses no button.
        startToolTip.Close();
        ClearFrameholdReel(true, false);
        // At this count the frames have had their own spin, so they are removed and the feature is
        // ended before the reels move.
        if (currentSlotType == SlotType.Base && BaseSpinCount == BASE_FRAMEHOLD_FEATURE_SPINCOUNT)
        {
            frameholdManager.RemoveAllFramehold(false);
            yield return FrameholdFeatureEnd();
        }
        else if (IsFreeType)
        {
            frameholdReelGroup.SceneObject.SetActive(false);
        }
        else if (CurrentReelMode == ReelMode.LinkRespin)
        {
            linkFeature.LinkSpinStart();
        }
        else
        {
            frameholdManager.UpdateFramehold(UpdateType.Base);
        }
        yield return base.SpinStartState();
        // Only the first spin of a super series has the intro. It holds this state for 0.5 + 7 =
        // 7.5 seconds after the base routine.
        if (currentSlotType != SlotType.Super || Info.FreespinCurrentCount != 1)
            yield break;
        sfxSuperBonusIntro.Play();
        yield return WaitForSeconds(SuperIntroDelay);
        superBonusIntro.SetActive(true);
        yield return WaitForSeconds(SuperIntroTime);
        superBonusIntro.SetActive(false);
    }

    protected override IEnumerator SpinUpdateState()
    {
        if (IsFrameholdFeature)
            info1054.SetupExtSyms();
        return base.SpinUpdateState();
    }

    protected override IEnumerator SpinPreStopState()
    {
        UpdateSpinCount(true);
        // The link has no mystery symbols to play, so its spins go directly to the base routine.
        if (CurrentReelMode != ReelMode.LinkRespin)
            yield return mysteryFeature.Play(extraDataManager.mysteryPositionList, currentSlotType);
        yield return base.SpinPreStopState();
    }

    protected override IEnumerator SpinStopState()
    {
        if (CurrentReelMode == ReelMode.LinkRespin)
            linkFeature.LinkSpinStop();
        yield return base.SpinStopState();
        // The positions are stored after every stop, but drawn here only in a frame spin. In a
        // super series the trail plays between the two, so the new frames show after it has
        // finished.
        frameholdManager.UpdateFrameholdInfo(FrameholdPositionList);
        if (!IsFrameholdFeature)
            yield break;
        if (currentSlotType == SlotType.Super)
            yield return trailManager.PlayGoldCloverTrail();
        frameholdManager.UpdateFramehold(currentSlotType == SlotType.Super ? UpdateType.Super : UpdateType.Free);
    }

    protected override IEnumerator SpinEndState()
    {
        // Runs before the base routine, so the frames have their results before the spin counts as
        // ended.
        if (IsFrameholdFeature)
            yield return FrameholdFeatureStart();
        if (CurrentReelMode == ReelMode.LinkRespin)
            yield return linkFeature.LinkSpinEnd();
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        // The end of a link has its own payout in LinkRespinEndState, so the normal result is
        // skipped. The second condition covers a link that was put off until the free spins ended.
        if (CurrentReelMode == ReelMode.LinkRespin && (Info.IsLinkRespinEnd || info1054.IsTodoLinkFreespinEnd))
        {
            NextState(SlotMachineState.LINK_RESPIN_END);
            yield break;
        }
        if (IsFrameholdFeature)
        {
            frameholdFeature.ResultStart();
            yield return frameholdFeature.DisappearFrameReelEffect();
            // With no win to show, the link would follow the vanishing frame reels immediately;
            // this leaves a short gap.
            if (Info.SpinResult.WinGrade == WinGrade.None && Info.IsLinkRespinStart)
                yield return WaitForSeconds(noHitLinkStartDelay);
        }
        yield return base.ResultStartState();
    }

    protected override IEnumerator HitNormalState()
    {
        // The base game uses one jukebox and the other types the second. ResultEndState switches
        // back to the first.
        SwitchJukebox(currentSlotType == SlotType.Base ? INDEX_JUKEBOX_TYPE_A : INDEX_JUKEBOX_TYPE_C);
        return base.HitNormalState();
    }

    protected override IEnumerator ResultEndState()
    {
        superBonusHUD.SuperHitEnd();
        switch (NextDue)
        {
            case Due.EndOfFreeSpins:
                // Set before leaving, so the next pass through this state starts the link instead
                // of ending the free spins again.
                isFreespinEndTrigger = true;
                NextState(SlotMachineState.FREESPIN_END);
                break;
            case Due.Link:
                isFreespinEndTrigger = false;
                isTodoLink = true;
                NextState(SlotMachineState.LINK_RESPIN_SCATTER);
                break;
            case Due.Credit:
                yield return base.ResultEndState();

                // Strips that were fed at rest have yet to get their long symbols joined.
                if (Info.IsReelChanged)
                    Array.ForEach(baseReelGroup.reelInfoList, info => DispatchTryReelStripChange(info.reel));
                break;
        }
        SwitchJukebox(INDEX_JUKEBOX_TYPE_A);
    }

    IEnumerator FrameholdFeatureStart()
    {
        // The frames are drawn first and stand for a moment before the frame reels cover them.
        ShowFrames(FrameholdPositionList, currentSlotType == SlotType.Super ? UpdateType.Super : UpdateType.Base);
        yield return WaitForSeconds(frameholdFeatureStartDelay);
        frameholdReelGroup.SceneObject.SetActive(true);
        frameholdFeature.InitializeFeature();
        yield return frameholdFeature.StartFeature();
    }

    /// <summary>
    /// Yields once, so callers that wait for it go on a frame later.
    /// </summary>
    IEnumerator FrameholdFeatureEnd()
    {
        frameholdFeature.EndFeature();
        yield return null;
    }

    /// <summary>
    /// Works once for each frame result: the flag is cleared at the end, and further calls return
    /// until it is set again. States that replace or restart the symbols can therefore call it
    /// without knowing whether a frame spin came before.
    /// </summary>
    void ClearFrameholdReel(bool isLockVisual, bool isSetIdle)
    {
        if (!frameholdFeature.isFrameResult)
            return;
        frameholdFeature.ClearVisualDelegateSymbols();
        frameholdFeature.ClearCachedSubstituteVisualSymbols(isLockVisual, isSetIdle);
        frameholdFeature.isFrameResult = false;
    }
}
