/*
 * Runs the wheel bonus as three states: the scatters are shown, the wheel spins and tells its
 * wedge, and the win is counted on the bar. ParsingExtras sets the stop when a spin's result
 * arrives, and GetStateBeforeEnd enters the first state if there is one. The wedge and coins are
 * known before the wheel turns, so the spin only shows them. Each state names the next, and the
 * last leads to RESULT_END.
 */
namespace SlotGame.Machine.S1050;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The wheel bonus, from the scatters to its win on the bar.</summary>
partial class SlotMachine1050
{
    public enum WedgeType
    {
        DirectPay = 0,
        Jackpot = 1,
    }

    [AuthoredRecord]
    public sealed class WheelJackpotInfo
    {
        /// <summary>
        /// Counts from 0, as WedgeOf returns it. The sheet has its jackpots on wedges 0, 7 and 15,
        /// with grades 0, 2 and 1, and the authored list has to agree.
        /// </summary>
        public int wheelIndex;

        /// <summary>The grade.</summary>
        public int value;
    }

    public const string CUSTOM_POPUP_BONUS_START = "BonusStartPopup1050", CUSTOM_POPUP_BONUS_DP = "WheelResultDPPopup1050";
    public const string CUSTOM_POPUP_BONUS_GRAND = "GrandJackpotPopup", CUSTOM_POPUP_BONUS_MEGA = "MegaJackpotPopup", CUSTOM_POPUP_BONUS_MAJOR = "MajorJackpotPopup";
    const string WHEEL_SCATTER_STATE = "WheelScatterState", WHEEL_SPIN_STATE = "WheelSpinState", WHEEL_END_STATE = "WheelEndState";
    const string JACKPOT_HUD_ANIM_GRAND = "Grand", JACKPOT_HUD_ANIM_MEGA = "Mega", JACKPOT_HUD_ANIM_MAJOR = "Major", JACKPOT_HUD_ANIM_START = "WheelStart";
    /// <summary>
    /// These repeat the length of the sheet's Wedges and its WheelPay. With another count, WedgeOf
    /// and the clamp in ParsingExtras would point at the wrong wedges.
    /// </summary>
    const int WEDGE_MAX_COUNT = 22, WheelFeature = 1;

    /// <summary>By grade.</summary>
    public static readonly string[] JackpotPopups = [CUSTOM_POPUP_BONUS_GRAND, CUSTOM_POPUP_BONUS_MEGA, CUSTOM_POPUP_BONUS_MAJOR];
    static readonly string[] bigWinPopups = [POPUP_NAME_BIGWIN_PORTRAIT, POPUP_NAME_HUGEWIN_PORTRAIT, POPUP_NAME_MEGAWIN_PORTRAIT, POPUP_NAME_EPICWIN_PORTRAIT];

    public WheelBonus1050 wheel;
    [Plays(JACKPOT_HUD_ANIM_GRAND, JACKPOT_HUD_ANIM_MEGA, JACKPOT_HUD_ANIM_MAJOR, JACKPOT_HUD_ANIM_START)] public Animator jackpotHudAnimator;

    /// <summary>Every other wedge pays line bets.</summary>
    public List<WheelJackpotInfo> wheelJackpotInfos = [];
    public float resultEndDuration;
    public float resultHitSymbolDuration = 1;
    public float wheelStartPopupDelay = 0.1f;
    public float wheelSpinDelay = 0.1f;
    public SoundPlayer wheelBGM;
    public SoundPlayer scatterHitSFX;
    public SoundPlayer[] wheelIntroVoiceSfxList = [];
    public SoundPlayer wheelOutroSFX;

    /// <summary>Counts the wedges from 1; below 0 without a wheel.</summary>
    int extraWheelStopIndex = -1;

    /// <summary>
    /// A stop of 0 counts as a wheel too, and WedgeOf then shows wedge 21.
    /// </summary>
    public bool IsWheelStart() => extraWheelStopIndex >= 0;

    /// <summary>The wedge of a stop. 0 is the last one too, and so is whatever lies beyond the wheel.</summary>
    public static int WedgeOf(int stop) => stop is > 0 and <= WEDGE_MAX_COUNT ? stop - 1 : WEDGE_MAX_COUNT - 1;

    protected override void SetupPopups()
    {
        if (slotAssets is null)
            return;
        PopupSystem popups = PopupSystem.Instance;
        // The machine's own popup is taken where its assets have one, and the common one
        // otherwise.
        foreach (string name in bigWinPopups)
            popups.AddCachedPopup<BigWinPopup>(slotAssets.ContainsAssetName(name) ? slotAssets : commonAssets!, name);
        popups.AddCachedPopup<FeaturePopup>(slotAssets, CUSTOM_POPUP_BONUS_START);
        popups.AddCachedPopup<BonusDPPopup1050>(slotAssets, CUSTOM_POPUP_BONUS_DP);
        foreach (string name in JackpotPopups)
            popups.AddCachedPopup<JackpotPopup1050>(slotAssets, name);
    }

    protected override void RemovePopups()
    {
        // Has to name every popup that SetupPopups adds. The popup system may already be gone by
        // now, and then there is nothing to remove.
        foreach (string name in (string[])[.. bigWinPopups, CUSTOM_POPUP_BONUS_START, CUSTOM_POPUP_BONUS_DP, .. JackpotPopups])
            PopupSystem.InstanceOrNull?.RemoveCachedPopup(name);
    }

    /// <summary>
    /// A wheel goes before whatever state the template would choose.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        IsWheelStart() ? WHEEL_SCATTER_STATE : base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);

    void ParsingExtras()
    {
        // One stop and five pay types make six values. With fewer, none is read: there is no
        // wheel, and each line's type is 0.
        bool isWhole = Info.GetExtrasCount() > payTypes.Length;
        // Clamped while still a long, so the cast can't overflow: 30 becomes 22 and -7 becomes -1.
        extraWheelStopIndex = isWhole ? (int)Math.Clamp(Info.GetExtraValue(0), -1, WEDGE_MAX_COUNT) : -1;
        for (int line = 0; line < payTypes.Length; line++)
            payTypes[line] = isWhole ? (int)Info.GetExtraValue(line + 1) : 0;
    }

    /// <summary>
    /// Null means that the wedge pays line bets, and callers choose the popup and the jackpot
    /// display by that.
    /// </summary>
    WheelJackpotInfo? GetJackpotInfo(int index) => wheelJackpotInfos.Find(info => info.wheelIndex == index);

    IEnumerator WheelScatterState()
    {
        scatterHitSFX.Play();
        PlayReelLightBorderEffect(REEL_LIGHT_BORDER_EFFECT_ANIM_APPEAR_SCATTER_MATCH);
        payNotiAnim.SetInt(ANI_PAYWIN, PayScatter);
        DispatchEnableSpinButton(false);
        // The repeating lines have to stop before the wheel's own pay is drawn over the scatters
        // below.
        StopRepeatWinningLines(true);
        machineGroup.ForEachGroupHelper(helper => helper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true));
        yield return WaitForSeconds(scatterHitDelayTime, true);
        ShowDimPanel();
        HitScatterSymbols();
        if (Info.SpinResult.GetFeatureWinInfo(WheelFeature) is { } win)
            machineGroup.ForEachPayline(lines => lines.Draw(win, 0, true));
        yield return WaitForSeconds(scatterHitAnimationTime, true);
        NextState(WHEEL_SPIN_STATE);
    }

    IEnumerator WheelSpinState()
    {
        PlayReelLightBorderEffect(REEL_LIGHT_BORDER_EFFECT_ANIM_WHEEL_BONUS);
        yield return OpenBonusStartPopup();
        PlayJackpotHudStartAnimation();
        wheelBGM.Play();
        // The bar starts again from 0, as the wheel's win is counted up only in WheelEndState.
        DispatchTotalWinCoins(0, 0);
        ControlTopAndBottomUI(false, true, false, true, 0);
        wheel.Ready();
        yield return MoveCamera(0, VignetteTime, wheelLookUp);
        yield return Wait.Seconds(wheelStartPopupDelay);
        int wedge = WedgeOf(extraWheelStopIndex);
        long coins = Info.SpinResult.WinCoinsFeature;
        WheelJackpotInfo? jackpot = GetJackpotInfo(wedge);
        yield return Wait.Seconds(wheelSpinDelay);
        // The callback starts the scaling and the camera move side by side without holding up the
        // wheel. This camera move replaces the look up if that is still running.
        yield return wheel.StartSpin(wedge, jackpot is not null, () =>
        {
            StartRoutine(PlayScaleAnimation(wheelScaleUp));
            StartRoutine(MoveCamera(0, VignetteTime, wheelMoveWithScaleUp));
            if (jackpot is not null)
                PlayJackpotHudAnimation(jackpot.value);
        });
        yield return jackpot is null ? OpenBonusDPPopup(Info.CurrentLineBet, coins, wedge) : OpenBonusJackpotPopup(jackpot.value, coins);
        StopJackpotHudAnimation();
        yield return wheel.EndBonus();
        // Not waited for, so the machine shrinks while the camera comes down. Only the camera
        // holds back the bar and the next state.
        StartRoutine(PlayScaleAnimation(wheelScaleDown));
        yield return MoveCamera(topVignettingDefaultAlpha, VignetteTime, wheelLookDown);
        ControlTopAndBottomUI(true, true, false, true, 0);
        NextState(WHEEL_END_STATE);
    }

    IEnumerator WheelEndState()
    {
        yield return Wait.Seconds(resultEndDuration);
        long coins = Info.SpinResult.WinCoinsFeature;
        HitScatterSymbols();
        yield return Wait.Seconds(resultHitSymbolDuration);
        // Graded on the wheel's coins alone, against the whole bet.
        WinGrade grade = SlotMachineUtils.GetWinGrade(coins, Info.CurrentTotalBet);
        // An earlier skip must not carry over to this win. It is cleared before ReadyToResultSkip
        // starts, which runs beside the count.
        skipResult = false;
        StartRoutine(ReadyToResultSkip(RESULT_SKIP_DELAY));
        yield return IsBigWin(grade) ? HitBigwin(grade, coins, coins, true, false) : HitNormal(grade, coins, coins, false);
        yield return null;
        baseBGM.Play();
        wheel.IdleSpin();
        RollingPayNoti();
        NextState(SlotMachineState.RESULT_END);
    }

    IEnumerator OpenBonusStartPopup()
    {
        PlayRandomSound(wheelIntroVoiceSfxList);
        // Waits only until the popup starts to close, so the outro sound plays over its closing.
        // If no popup opens, the bonus goes on.
        yield return OpenOwnPopup<FeaturePopup>(CUSTOM_POPUP_BONUS_START, popup => popup.Initialize(EnableAutoClose, useVibrate), dimming: 0)?.WaitForStartClosing();
        StopRandomSound(wheelIntroVoiceSfxList);
        wheelOutroSFX.Play();
    }

    IEnumerator OpenBonusDPPopup(long bet, long win, int stopIndex) =>
        WaitForClose(OpenOwnPopup<BonusDPPopup1050>(CUSTOM_POPUP_BONUS_DP, popup => popup.Open(bet, win, stopIndex)));

    IEnumerator OpenBonusJackpotPopup(int jackpotGrade, long win) =>
        WaitForClose(OpenOwnPopup<JackpotPopup1050>(JackpotPopups[jackpotGrade], popup => popup.Open(win)));

    void PlayJackpotHudStartAnimation() => jackpotHudAnimator.SetTrigger(JACKPOT_HUD_ANIM_START);

    /// <summary>
    /// Sets all three flags each time, so the grade shown before goes out: grade 1 leaves only Mega
    /// on.
    /// </summary>
    void PlayJackpotHudAnimation(int grade)
    {
        jackpotHudAnimator.SetBool(JACKPOT_HUD_ANIM_GRAND, grade == 0);
        jackpotHudAnimator.SetBool(JACKPOT_HUD_ANIM_MEGA, grade == 1);
        jackpotHudAnimator.SetBool(JACKPOT_HUD_ANIM_MAJOR, grade == 2);
    }

    /// <summary>
    /// No grade is -1, so all three flags become false.
    /// </summary>
    void StopJackpotHudAnimation() => PlayJackpotHudAnimation(-1);
}
