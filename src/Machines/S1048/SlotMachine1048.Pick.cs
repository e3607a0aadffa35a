/*
 * Runs the pick from the pot's shot to the return of its bubbles. PickFeatureState switches to the
 * pick scene, starts pickFeature and waits for isPickEnd; PickResult, handed over as a callback,
 * opens the jackpot popup, which sets that flag as it leaves. From there two routines overlap:
 * EndPick restores the normal scene, while SetDisableCoreBubble updates the pot. The spin button
 * is off from the first step until the second routine is done.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The pot boils over, the player picks, and the won bubble leaves the pot.</summary>
partial class SlotMachine1048
{
    /// <summary>
    /// With the 1 added where it is used, number 9 reads jackpot 1 and number 5 reads jackpot 5, as
    /// index 0 is the magic jackpot.
    /// </summary>
    public const int JACKPOT_INDEX_PARSE = 9;

    public float resetPopupDuration = 2.5f;
    public float pickInitDelayTime = 0.05f;
    public float pickEndTransitionTime = 0.55f;
    public float pickEndResetBubbleTime = 1;
    public float pickEndBubbleDimdTime = 1.7f;
    public float pickEndBubbleShuffleTime = 1;
    public float pickEndBubbleResetTime = 2.5f;

    [Plays(TRIGGER_ON)]
    public Animator finishTransition;

    public SceneObject resetPopup;
    public SceneObject pickTransition;
    public PickFeature1048 pickFeature;
    public SoundPlayer pickBGM;
    public SoundPlayer bubbleJackpotSound;
    public SoundPlayer resetPopupSound;
    public SoundPlayer pickStartSound;
    public SoundPlayer pickTransitionSound;

    bool isPickEnd;

    /// <summary>False from the pot's shot until its bubbles have found their new places.</summary>
    bool isPickShowingBubbleMoved = true;

    /// <summary>
    /// Each use makes a new wait, which ends once the pot and its parents are active.
    /// </summary>
    IWaitable PotIsShown => Wait.Until(() => topBubble.SceneObject.ActiveInHierarchy);

    public void PickTransitionOn() => pickTransition.SetActive(true);

    /// <summary>
    /// May be called twice in one pick, by the popup and after it, which is harmless as it only
    /// sets a flag.
    /// </summary>
    void PickEndTransitionOn() => isPickEnd = true;

    void PickResult(BubbleCoreValue core, bool mul) => StartRoutine(OnPickHitJackpotPopup(core));

    IEnumerator PickFeatureState()
    {
        DispatchEnableSpinButton(false);
        yield return Wait.Until(topBubble.GetIsShotReady);
        StopRepeatWinningLines(true);
        HideDimPanel();
        // Both are cleared before the shot, so that nothing left from the last pick ends this one
        // early.
        isPickEnd = isPickShowingBubbleMoved = false;
        pickStartSound.Play();
        normalBGM.Stop();
        yield return topBubble.OnBubbleShot();

        pickBGM.Play();
        ShowPick(true);
        yield return Wait.Seconds(pickInitDelayTime);
        yield return pickFeature.OnStart(topBubble.GetCenterInfos(), Info, cachedJackpotCoins, PickResult, holdType == HoldType.Off);
        yield return Wait.Until(() => isPickEnd);
        yield return EndPick();
        yield return Wait.Seconds(pickEndResetBubbleTime);
        // A spin can win a pick and a link together, and the link then follows the pick.
        NextState(Info.IsLinkRespinStart ? SlotMachineState.LINK_RESPIN_SCATTER : SlotMachineState.RESULT_END);
    }

    IEnumerator EndPick()
    {
        finishTransition.SetTrigger(TRIGGER_ON);
        pickTransitionSound.Play();
        yield return Wait.Seconds(pickEndTransitionTime);
        pickFeature.OnEnd();
        ShowPick(false);
        // The pot has boiled over, so it starts again at level 0.
        topBubble.OnBubbleLvInit(0);
        TotalBetChange();
        SetIdleLoopSymbols(idleLoopVisual);
    }

    void ShowPick(bool isOn)
    {
        ChangeScene(isOn ? PICK_TRIGGER : NORMAL_TRIGGER);
        normalFeature.SetActive(!isOn);
        pickFeature.SceneObject.SetActive(isOn);
    }

    IEnumerator OnPickHitJackpotPopup(BubbleCoreValue core)
    {
        yield return Wait.Seconds(jackpotDelayTime);
        // The popup shows the jackpot alone, while ShowWin below takes the win of the pick's pay,
        // which must be present in the record.
        long win = PickFeatureWinInfo!.winCoins, jackpot = cachedJackpotCoins[JACKPOT_INDEX_PARSE - core.value + 1];
        pickFeature.ShowDimd();
        pickBGM.Stop();
        bubbleJackpotSound.Play();
        yield return WaitForClose(OpenOwnPopup<PickHitPopup1048>(PickPopupOf((PICK_HIT_KIND)core.index), popup =>
            popup.Open(core.value, jackpot, EnableAutoClose, PickEndTransitionOn, ShareAction, OnDispatchWinCoin), dimming: 0));

        // Also for a popup that could not be shown.
        PickEndTransitionOn();
        bubbleJackpotSound.Stop();
        pickFeature.HideDimd();
        ShowWin(win, Info.TotalWinCoins, 0, WinGrade.None);
        StartRoutine(SetDisableCoreBubble(core));
    }

    IEnumerator SetDisableCoreBubble(BubbleCoreValue core)
    {
        // Chooses between refilling the whole pot and switching off just the won bubble. By the
        // default times the reset takes 6 seconds in all, and the other way 2.7.
        bool isReset = pickFeature.IsJackpotInit();
        yield return PotIsShown;
        topBubble.SetSkin();
        normalBGM.Play();
        if (isReset)
        {
            resetPopup.SetActive(true);
            resetPopupSound.Play();
            yield return Wait.Seconds(resetPopupDuration);
            topBubble.OnReset();
        }
        else
        {
            topBubble.SetStateDiable(core);
        }

        yield return Wait.Seconds(isReset ? pickEndBubbleResetTime : pickEndBubbleDimdTime);
        topBubble.OnMoveChange(isReset, true);
        yield return Wait.Seconds(pickEndBubbleShuffleTime);
        // Released only after the shuffle, together with the spin button, so that no new spin
        // starts from the button while bubbles are still moving.
        isPickShowingBubbleMoved = true;
        DispatchEnableSpinButton(true);
    }
}
