/*
 * Runs the states of the free spins as coroutines, in which the order of the waits is the order on
 * screen. The start dims the board, opens the ladder, lets the base state run and then clears the
 * board. A retrigger is shown at the beginning of HitState, before its win is presented, so
 * ExtraspinState has nothing left to show. The end closes the ladder, lets the base state run and
 * resets the bar. The fields exMulti and sumBoard carry the last multiple and the sum popup from
 * one state to a later one.
 */
namespace SlotGame.Machine.S1060;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The Ra bonus: how free spins begin, become more, and end.</summary>
partial class SlotMachine1060
{
    public const string RA_MULTI_OPEN_TRIGGER_NAME = "Open", RA_MULTI_UP_TRIGGER_NAME = "Up", RA_MULTI_CLOSE_TRIGGER_NAME = "Close";
    public const string RA_MULTI_IDLE_TRIGGER_NAME = "Idle", RA_MULTI_STEP_INT_NAME = "Step";
    public const string FREE_NUM_UP_TRIGGER_NAME = "Up";
    public const string DIMMED_EFFECT_OPEN_TRIGGER_NAME = "Open", DIMMED_EFFECT_CLOSE_TRIGGER_NAME = "Close";

    const int BASE_SOUND_INDEX = 0, FREE_SOUND_INDEX = 1;

    public DissolveEffect1060 boardDimmed;
    [Plays(DIMMED_EFFECT_OPEN_TRIGGER_NAME, DIMMED_EFFECT_CLOSE_TRIGGER_NAME)] public Animator dimmedEffect;
    [Plays(FREE_NUM_UP_TRIGGER_NAME)] public Animator freeNumAni;

    /// <summary>The ladder of multipliers.</summary>
    [Plays(RA_MULTI_OPEN_TRIGGER_NAME, RA_MULTI_UP_TRIGGER_NAME, RA_MULTI_CLOSE_TRIGGER_NAME, RA_MULTI_IDLE_TRIGGER_NAME, RA_MULTI_STEP_INT_NAME)]
    public Animator raBonusMuiltiAni;

    public Transform raEffectTarget;
    public Text freeCountText, freeTotalText;

    /// <summary>Seconds after each of the ladder's animations.</summary>
    public float raMultiOpenTime = 1, raMultiUpTime = 0.8f, raMultiCloseTime = 0.5f;

    public float raEffectMoveDuration = 0.8f;

    /// <summary>Seconds after each added spin.</summary>
    public float freeCountAddTime = 0.2f;

    public float boardDimmedDelay = 0.8f;
    public float beforeRetriggerPopupDelay = 0.3f, afterRetriggerPopupDelay = 0.8f;
    public float freeSpinStartDelay = 0.8f, freeSpinEndDelay = 0.3f;

    public SoundPlayer freeBGM;
    public SoundPlayer freeStartSFX, freeEndSFX;
    public SoundPlayer retriggerSFX;
    public SoundPlayer[] retriggerVoiceSFX = [];
    public SoundPlayer addFreeSpinSFX;
    public SoundPlayer bellSFX;

    /// <summary>The multiple of the last win that was shown.</summary>
    long exMulti;

    /// <summary>It has to be gone before a big win opens.</summary>
    PopupObject<ResultWin1060>? sumBoard;

    bool ClosesPopups => holdType == HoldType.Off;

    /// <summary>
    /// Serves the start and the retrigger alike, and only the sounds differ. The background music
    /// starts here for the first and is left alone for the second.
    /// </summary>
    public void ShowBoardDimmed()
    {
        bellSFX.Play();
        if (Info.IsFreespinStart)
        {
            freeBGM.Play();
            freeStartSFX.Play();
        }
        else
        {
            Chance.Pick(retriggerVoiceSFX).Play();
            if (Info.IsExtraSpin)
                retriggerSFX.Play();
        }
        SetKenoDimd(false);
        boardDimmed.Show();
        dimmedEffect.SetTrigger(DIMMED_EFFECT_OPEN_TRIGGER_NAME);
    }

    /// <summary>
    /// With immediately set, the closing trigger is left out, as ClearBoard needs when it resets
    /// everything at once.
    /// </summary>
    public void HideBoardDimmed(bool immediately)
    {
        boardDimmed.Hide(immediately);
        if (!immediately)
            dimmedEffect.SetTrigger(DIMMED_EFFECT_CLOSE_TRIGGER_NAME);
    }

    /// <summary>
    /// The sun goes back to its pool through the callback of its flight, while the coroutine waits
    /// a time of its own. Without a sun on the board nothing flies, but the wait stays.
    /// </summary>
    public IEnumerator MoveRaEffect()
    {
        cuRaEffect?.StartTrail(raEffectTarget.Position, ReturnRaEffect);
        yield return Wait.Seconds(raEffectMoveDuration);
    }

    protected override IEnumerator HitState()
    {
        DispatchEnableSpinButton(false);
        // The retrigger comes first, so that the ladder and the number of spins have risen before
        // the base state presents the win.
        if (Info.IsExtraSpin)
            yield return ShowRetrigger();
        yield return base.HitState();
    }

    protected override IEnumerator FreespinStartState()
    {
        DispatchEnableSpinButton(false);
        Jingles?.SelectJukeBox(FREE_SOUND_INDEX);
        ShowBoardDimmed();
        Message.OnFreeSpin();
        // No free spin has been played yet, so the display begins at 0. SpinStartState later shows
        // the first as 1.
        ShowFreeSpins(0);
        yield return Wait.Seconds(boardDimmedDelay);
        raBonusMuiltiAni.SetTrigger(RA_MULTI_OPEN_TRIGGER_NAME);
        yield return Wait.Seconds(raMultiOpenTime);
        yield return base.FreespinStartState();
        // Only after the base state has run are the dimming, the marks of the draw and the sun
        // taken away. The message then names the multiplier for the spins to come.
        ClearBoard();
        Message.OnSpinEndHitWaiting(Multiplier);
        yield return Wait.Seconds(freeSpinStartDelay);
    }

    /// <summary>The retrigger was shown before its win.</summary>
    protected override IEnumerator ExtraspinState()
    {
        yield return null;
        // Goes straight on to the end of the result, without calling the base state, which would
        // otherwise be free to present the retrigger a second time.
        NextState(SlotMachineState.RESULT_END);
    }

    protected override IEnumerator FreespinEndState()
    {
        DispatchEnableSpinButton(false);
        Jingles?.SelectJukeBox(BASE_SOUND_INDEX);
        freeEndSFX.Play();
        raBonusMuiltiAni.SetTrigger(RA_MULTI_CLOSE_TRIGGER_NAME);
        yield return Wait.Seconds(raMultiCloseTime);
        yield return base.FreespinEndState();
        ClearBoard();
        Message.OnSpinEndHitWaiting();
        yield return Wait.Seconds(freeSpinEndDelay);

        // Any sooner, and the bar would be empty before the coins are paid.
        DispatchTotalWinCoins(0, 0);
    }

    protected override IEnumerator OpenFreespinPopup()
    {
        yield return OpenOwnPopup<FreeSpin1060>(POPUP_FREE_START, popup =>
            popup.Initialize(Info.FreespinTotalCount, ClosesPopups, useVibrate, true))?.WaitForStartClosing();
    }

    protected override IEnumerator OpenExtraSpinPopup()
    {
        yield return OpenOwnPopup<Retrigger1060>(POPUP_RETRIGGER, popup =>
        {
            popup.Initialize(ClosesPopups, useVibrate);
            // True if the multiplier is the same as at the last win shown. Going from 10 to 15
            // gives false, while 15 after 15 gives true, as when the ladder can't climb any
            // further.
            popup.SetData(exMulti == Multiplier);
        })?.WaitForStartClosing();
    }

    protected override IEnumerator OpenResultWinPopup()
    {
        sumBoard = OpenOwnPopup<ResultWin1060>(POPUP_FREE_RESULT, popup => popup.SetTotalWin(Info.TotalWinCoins, Info.FreespinTotalCount));
        // Waits only until the popup begins to close. Its reference is kept, because
        // TotalFreespinBigWin may have to wait for the rest.
        yield return sumBoard?.WaitForStartClosing();
    }

    protected override IEnumerator TotalFreespinBigWin()
    {
        // The sum popup may still be playing its closing animation here. Without a big win nothing
        // has to wait for it.
        if (IsTotalFreespinBigwin())
            yield return WaitForClose(sumBoard);
        yield return base.TotalFreespinBigWin();
    }

    /// <summary>
    /// Called on entering the machine in the middle of free spins. It restores in one go what the
    /// start state and the retriggers would have built up: music, counts and ladder.
    /// </summary>
    void ResumeFreeSpins()
    {
        freeBGM.Play();
        // Without this the next retrigger would be compared with 0 instead of the multiplier
        // already reached.
        exMulti = Multiplier;
        ShowFreeSpins(Info.FreespinCurrentCount);
        // The step is set before the trigger, so that the idle animation finds it when it starts.
        raBonusMuiltiAni.SetInt(RA_MULTI_STEP_INT_NAME, Step);
        raBonusMuiltiAni.SetTrigger(RA_MULTI_IDLE_TRIGGER_NAME);
    }

    void ShowFreeSpins(int current)
    {
        freeCountText.Content = $"{current}";
        freeTotalText.Content = $"{Info.FreespinTotalCount}";
    }

    /// <summary>None of it can be skipped.</summary>
    IEnumerator ShowRetrigger()
    {
        hitDelayTime = 0;
        ShowBoardDimmed();
        Message.OnRetrigger();
        // The two delays run one after the other, 0.8 + 0.3 = 1.1 seconds by default.
        yield return Wait.Seconds(boardDimmedDelay + beforeRetriggerPopupDelay);
        yield return OpenExtraSpinPopup();
        yield return Wait.Seconds(afterRetriggerPopupDelay);
        yield return MoveRaEffect();
        raBonusMuiltiAni.SetTrigger(RA_MULTI_UP_TRIGGER_NAME);
        yield return Wait.Seconds(raMultiUpTime);
        // Info already holds the new total, so the display starts below it and catches up. With a
        // total of 17 and 5 extra spins it shows 13, 14, 15, 16 and 17. With 0 extra spins the
        // loop doesn't run.
        for (int total = Info.FreespinTotalCount - Info.ExtraSpinCount + 1; total <= Info.FreespinTotalCount; total++)
        {
            addFreeSpinSFX.Play();
            freeNumAni.SetTrigger(FREE_NUM_UP_TRIGGER_NAME);
            DispatchChangeFreespins(Info.FreespinCurrentCount, total);
            freeTotalText.Content = $"{total}";
            yield return Wait.Seconds(freeCountAddTime);
        }
        HideBoardDimmed(false);
        // The retrigger's text has taken the message line, so the result of the draw is put back
        // before the win is presented.
        if (Info.SpinResult.IsJackpot())
            Message.OnJackpot(Info.SpinResult.JackpotGrade);
        else
            Message.OnHitCountUpdate(kenoManager.GetHitCount());
        yield return Wait.Seconds(boardDimmedDelay);
    }

    /// <summary>At the beginning and the end of free spins.</summary>
    void ClearBoard()
    {
        HideBoardDimmed(true);
        kenoManager.ResetBlock();
        SetKenoDimd(false);
        ReturnRaEffect();
        HideHitBar();
    }
}
