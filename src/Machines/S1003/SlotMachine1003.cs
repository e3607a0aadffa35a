/*
 * Adds a counted jackpot to the base machine. HitState leaves spins without a jackpot to the base;
 * otherwise it lights the panel, counts the whole win on the bar, shows the popup and moves on by
 * itself. StartSpin and the count share two flags, through which a press of the button ends the
 * count early. Light lines and jukebox follow the reel mode, and the start of the next spin puts
 * panels and lights back.
 */
namespace SlotGame.Machine.S1003;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Skin;
using SlotGame.Sound;

/// <summary>Five to nine jackpot symbols win a jackpot, which is counted up on the bar before its own popup opens.</summary>
public sealed class SlotMachine1003 : SlotMachine
{
    public const string POPUP_JACKPOT = "JackpotPopup1003";
    public const string LIGHTLINE_TRIGGER_IDLE = "Idle", LIGHTLINE_TRIGGER_WIN = "Scatter", LIGHTLINE_TRIGGER_FREE = "Free";
    public const string JACKPOT_SKELETON_IDLE = "idle", JACKPOT_SKELETON_WIN = "win";
    /// <summary>
    /// The indexes follow the order in which the looks add their jukeboxes.
    /// </summary>
    const int WINSOUND_NORMAL_INDEX = 0, WINSOUND_FREE_INDEX = 1, WINSOUND_JACKPOT_INDEX = 2, NoJackpot = -1;

    /// <summary>By grade.</summary>
    public SkeletonGraphic[] jpSkeletons = [];
    public AnimatorSkin[] lightLines = [];
    public string jp1SymbolId = "";
    public string jp2SymbolId = "";
    public string jp3SymbolId = "";
    public SoundPlayer jp1Sfx;
    public SoundPlayer jp2Sfx;
    public SoundPlayer jp3Sfx;
    public float jpMinibigwinStartDelay = 0.3f;
    public float jpMinibigwinAfterDelay = 0.3f;
    /// <summary>
    /// The number in the name counts gems and runs against the grade: nine gems are grade 0, five
    /// are grade 4.
    /// </summary>
    public float jp5MinibigwinDuration = 8;
    public float jp6MinibigwinDuration = 10;
    public float jp7MinibigwinDuration = 12;
    public float jp8MinibigwinDuration = 15;
    public float jp9MinibigwinDuration = 20;
    public string scatterSymbolId = "";
    public SoundPlayer scatterSfx;

    /// <summary>
    /// Set when a result has a jackpot. It keeps the base from showing the win a second time, and
    /// tells the next spin to reset the panels.
    /// </summary>
    bool enableJackpotEffect;
    /// <summary>
    /// True only while the count runs; StartSpin then asks for a skip instead of a spin.
    /// </summary>
    bool enableMinibigwinJackpot;
    bool skipMinibigwinJackpot;
    int currentJukeBoxIndex;

    /// <summary>While a jackpot is counted, the button ends the count.</summary>
    public override void StartSpin()
    {
        if (enableMinibigwinJackpot)
            skipMinibigwinJackpot = true;
        else
            base.StartSpin();
    }

    /// <summary>
    /// Not an iterator itself, so the flag is set at the call and not when the routine takes its
    /// first step.
    /// </summary>
    public override IEnumerator HitBigwin(WinGrade winGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols)
    {
        enableJackpotEffect = Info.SpinResult.JackpotGrade != NoJackpot;
        // With a jackpot, the count has already sent the coins and started the hit symbols, so the
        // base is told to do neither.
        return base.HitBigwin(winGrade, winCoins, totalWinCoins, dispatchWinCoins && !enableJackpotEffect, hitSymbols && !enableJackpotEffect);
    }

    public override IEnumerator HitJackpot(int jackpotGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols)
    {
        enableJackpotEffect = jackpotGrade != NoJackpot;
        return base.HitJackpot(jackpotGrade, winCoins, totalWinCoins, dispatchWinCoins && !enableJackpotEffect, hitSymbols && !enableJackpotEffect);
    }

    /// <summary>
    /// The first matching id decides, and a symbol with none of these ids makes no sound.
    /// </summary>
    public void OnSymbolAppeared(ReelEffect.TriggeredInfo info)
    {
        string id = info.symbolInfo.id;
        (id == jp1SymbolId ? jp1Sfx : id == jp2SymbolId ? jp2Sfx : id == jp3SymbolId ? jp3Sfx : id == scatterSymbolId ? scatterSfx : null)?.Play();
    }

    protected override void OnReelModeChanged(ReelMode reelMode)
    {
        // Other modes keep the lights and the index as they were, and the last jukebox is simply
        // selected again.
        if (reelMode is ReelMode.Free or ReelMode.Regular)
        {
            SetLightLines(reelMode == ReelMode.Free ? LIGHTLINE_TRIGGER_FREE : LIGHTLINE_TRIGGER_IDLE);
            currentJukeBoxIndex = reelMode == ReelMode.Free ? WINSOUND_FREE_INDEX : WINSOUND_NORMAL_INDEX;
        }
        winSoundPlayer?.SelectJukeBox(currentJukeBoxIndex);
    }

    protected override IEnumerator SpinStartState()
    {
        if (enableJackpotEffect)
            StopJackpotPanelEffect();
        // Called at every spin, even in an unchanged mode, because a win leaves the light lines on
        // their win trigger.
        OnReelModeChanged(CurrentReelMode);
        yield return base.SpinStartState();
    }

    protected override IEnumerator HitState()
    {
        SetLightLines(LIGHTLINE_TRIGGER_WIN);
        int grade = Info.SpinResult.JackpotGrade;
        enableJackpotEffect = grade != NoJackpot;
        if (!enableJackpotEffect)
        {
            yield return base.HitState();
            yield break;
        }
        yield return Wait.Seconds(jpMinibigwinStartDelay);
        StartJackpotPanelEffect(grade);
        long coins = Info.SpinResult.WinCoinsTotal;
        // A total of 620 with a jackpot of 500 leaves 120 from elsewhere, so the popup says that
        // line wins are included.
        bool includeLinePay = coins > Info.SpinResult.WinCoinsJackpot;
        yield return MinibigwinForJackpot(coins, Info.TotalWinCoins, grade);
        yield return Wait.Seconds(jpMinibigwinAfterDelay);
        yield return WaitForClose(RequestPopup<JackpotPopup1003>(slotAssets, POPUP_JACKPOT, true)?
            .OnInitialize(popup => popup.Open(grade, coins, includeLinePay, EnableAutoClose))
            .SetBackgroundAlpha(0, true)
            .Cache());
        // The base routine is left out on this path, so the next state has to be chosen here.
        NextState(FindStateBeforeEnd());
    }

    /// <summary>
    /// An unknown grade gives 0, with which the count's loop doesn't run and the sum is shown at
    /// once.
    /// </summary>
    float GetCountDuration(int jackpotGrade) => jackpotGrade switch
    {
        0 => jp9MinibigwinDuration,
        1 => jp8MinibigwinDuration,
        2 => jp7MinibigwinDuration,
        3 => jp6MinibigwinDuration,
        4 => jp5MinibigwinDuration,
        _ => 0,
    };

    /// <summary>
    /// Counts the coins up over the grade's duration, waiting frame by frame so that a skip takes
    /// effect on the next one.
    /// </summary>
    IEnumerator MinibigwinForJackpot(long coin, long totalWinCoins, int jackpotGrade)
    {
        enableMinibigwinJackpot = true;
        StartHitSymbols(hitAnimationTime);
        float duration = GetCountDuration(jackpotGrade);
        winSoundPlayer?.SelectJukeBox(WINSOUND_JACKPOT_INDEX);
        winSoundInfo = winSoundPlayer?.GetInfo(coin, Info.CurrentTotalBet);
        // Fits the sound to the length of this count.
        winSoundInfo?.duration = duration;
        Show(duration);
        for (float time = 0; time < duration && !skipMinibigwinJackpot; time += Clock.Delta)
            yield return null;
        // Sends the same sums again with no duration, so the bar stands at the final amount even
        // after a skip.
        Show(0);
        // Both are cleared together; a skip left over would end the next jackpot's count at once.
        enableMinibigwinJackpot = skipMinibigwinJackpot = false;
        winSoundPlayer?.SelectJukeBox(currentJukeBoxIndex);

        void Show(float seconds)
        {
            DispatchWinCoins(coin, seconds, WinGrade.Mini, true);
            DispatchTotalWinCoins(totalWinCoins, seconds);
        }
    }

    /// <summary>
    /// A grade outside the array finds no panel and does nothing.
    /// </summary>
    void StartJackpotPanelEffect(int jackpotGrade) => jpSkeletons.ElementAtOrDefault(jackpotGrade)?.SetAnimation(0, JACKPOT_SKELETON_WIN, true);

    /// <summary>
    /// Resets every panel, so it needs no memory of which grade was won.
    /// </summary>
    void StopJackpotPanelEffect()
    {
        enableJackpotEffect = false;
        foreach (SkeletonGraphic panel in jpSkeletons)
            panel.SetAnimation(0, JACKPOT_SKELETON_IDLE, true);
    }

    void SetLightLines(string trigger)
    {
        foreach (AnimatorSkin line in lightLines)
            line.Current?.SetTrigger(trigger);
    }

    void OnSlotMachineAwake()
    {
        currentJukeBoxIndex = WINSOUND_NORMAL_INDEX;
        winSoundPlayer?.SelectJukeBox(currentJukeBoxIndex);
        // Registers the popup under the name with which HitState requests it; OnSlotMachineExit
        // removes it again.
        if (slotAssets is not null)
            PopupSystem.Instance.AddCachedPopup<JackpotPopup1003>(slotAssets, POPUP_JACKPOT);
    }

    /// <summary>
    /// InstanceOrNull lets the exit pass quietly when the popup system is already gone.
    /// </summary>
    void OnSlotMachineExit() => PopupSystem.InstanceOrNull?.RemoveCachedPopup(POPUP_JACKPOT);
}
