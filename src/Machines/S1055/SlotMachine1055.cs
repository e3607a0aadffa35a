/*
 * Runs the client side of three reels and a fourth that stops after them. Each state override adds
 * the fourth reel, the lights and the board to what the base machine does in that state.
 * SpinStartState starts the extra reel and sets how long it keeps the player waiting, and the two
 * reel listeners play the sounds and visuals as reels come to rest. The interval type carries that
 * choice through the spin: Default means no waiting effects, and IdleState puts it back.
 */
namespace SlotGame.Machine.S1055;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Three reels and an extra one that stops last. Its middle row multiplies the wins, or opens the board of offers.</summary>
public sealed partial class SlotMachine1055 : FollowerReelMachine
{
    public const string CUSTOM_POPUP_JACKPOT = "JackpotPopup1055";
    /// <summary>
    /// Two spare visual types put to use: waiting for the winning symbols of the first three reels,
    /// appearing for the fourth reel's middle symbol. The looks register both.
    /// </summary>
    public const SymbolVisualType VISUAL_TYPE_WAIT = SymbolVisualType.Etc1, VISUAL_TYPE_APPEAR = SymbolVisualType.Etc2;
    /// <summary>
    /// Rows and reels count from 0, so 1 is the middle row and 2 the third reel.
    /// </summary>
    const int EXTRA_MAIN_SYMBOL_INDEX = 1, EXTRA_MAINSYMBOL_COUNT = 3, LastReel = 2;
    /// <summary>
    /// Trigger names must match the clips built with the lights in the looks.
    /// </summary>
    const string TRIGGER_IDLE = "Idle", TRIGGER_SPIN = "Spin", TRIGGER_HIT = "Hit", TRIGGER_JACKPOT = "Jackpot", TRIGGER_LONG_EXTRA = "LongSpin_Extra";
    const string TRIGGER_BONUS = "Bonus", TRIGGER_BONUS_RESULT = "BonusResult", TRIGGER_SLOT_INTRO = "SlotIntro", TRIGGER_SCATTER = "Scatter";
    /// <summary>
    /// The sheet's ids as text, because symbols carry theirs as strings: 15 multiplies by 25, 16 by
    /// 50, and 9 is the blank.
    /// </summary>
    const string EXTRA_SYMBOL_ID_25 = "15", EXTRA_SYMBOL_ID_50 = "16", SYMBOL_ID_BLANK = "9";
    /// <summary>
    /// The multipliers 2, 3, 4, 5 and 10, so ten itself is included. They share one hit sound.
    /// </summary>
    static readonly string[] EXTRA_SYMBOL_ID_UNDER_10 = ["10", "11", "12", "13", "14"];

    [Plays(TRIGGER_IDLE, TRIGGER_SPIN, TRIGGER_HIT, TRIGGER_JACKPOT, TRIGGER_LONG_EXTRA, TRIGGER_BONUS, TRIGGER_BONUS_RESULT, TRIGGER_SLOT_INTRO, TRIGGER_SCATTER)]
    public Animator machineAnim;

    /// <summary>How often a multiplier keeps a win waiting for long.</summary>
    public float longSpinRate = 0.6f;

    /// <summary>
    /// Seconds that the introduction lasts before the base's enter state runs; skipped when a board
    /// is open.
    /// </summary>
    public float introDelayTime = 1.2f;
    public SoundPlayer bgmRegular;
    public SoundPlayer extraReelEffectSound;
    public SoundPlayer jackpotHitSound;
    public SoundPlayer scatterAppearSound;
    public SoundPlayer extraHitSound_10;
    public SoundPlayer extraHitSound_25;
    public SoundPlayer extraHitSound_50;
    public SoundPlayer slotIntroSound;

    /// <summary>
    /// Made in EnterState, so nothing may use it before that.
    /// </summary>
    ReelGroupHelper extraReelGroupHelper = null!;

    /// <summary>
    /// Looked up anew at each use, so it gives whatever the reel shows at that moment; keep it in a
    /// local where one symbol is meant.
    /// </summary>
    Symbol MiddleSymbol => extraReel.GetMainSymbol(EXTRA_MAIN_SYMBOL_INDEX);

    public override void ForceStop()
    {
        base.ForceStop();
        // The fourth reel speeds up along with the others. SpinStartState sets the normal rate
        // again.
        extraReel.SetTimeSpeedRate(forceStopReelTimeRate);
    }

    /// <summary>Unlike the base's, it leaves the reels bright until a line is drawn.</summary>
    public override IEnumerator HitJackpot(int jackpotGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols) =>
        CelebrateJackpot(jackpotGrade, winCoins, totalWinCoins, dispatchWinCoins, hitSymbols);

    protected override IEnumerator OpenJackpotPopup(int jackpotGrade, long winCoins)
    {
        // Without an enabled win sound player the popup opens with no sound info.
        winSoundInfo = winSoundPlayer.Exists() && winSoundPlayer.Enabled ? winSoundPlayer.GetJackpotInfo(jackpotGrade) : null;
        return WaitForClose(OpenOwnPopup<JackpotPopup>(CUSTOM_POPUP_JACKPOT, popup =>
            popup.Initialize(winCoins, true, null, useVibrate, winSoundInfo), isFullSize: fullSizeJackpotPopup));
    }

    protected override IEnumerable<string> OwnPopups => [CUSTOM_POPUP_JACKPOT];

    /// <summary>
    /// The extras are looked at only when the base finds no fault, so the base has to be the one
    /// that reports missing data.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? FindExtrasFault(spinData!.extras);

    /// <summary>
    /// On entering, the extras may be missing or empty. If there are any, they must be as sound as
    /// those of a spin.
    /// </summary>
    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? (enterData.extras is { Length: > 0 } ? FindExtrasFault(enterData.extras) : null);

    protected override IEnumerator EnterState()
    {
        extraReelGroupHelper = new ReelGroupHelper(extraReelGroup);
        extraReelGroup.PrecedingReelGroup = reelGroup;
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        extraReelGroup.OnStateEnd.Add(OnExtraReelStateEnd);
        topDollarFeature.OnRequestTakeOffer.Add(OnRequestTakeOffer);
        topDollarFeature.OnRequestTryAgain.Add(OnRequestTryAgain);
        OnSpecialResponse.Add(OnResponseTryAgain);
        paylinesHelper.OnPaylineDrawAllEvent.Add(OnPaylineDrawAllEvent);
        paylinesHelper.OnPaylineDrawEvent.Add(OnPaylineDrawEvent);
        // An offer can still be open from an earlier visit. The machine then goes to the board
        // with its music and leaves out the introduction.
        if (IsTopDollarFeature())
        {
            bgmOffer.Play();
            NextState(FEATURE_TOP_DOLLAR_START);
        }
        else
        {
            bgmRegular.Play();
            DispatchEnableSpinButton(false);
            slotIntroSound.Play();
            machineAnim.SetTrigger(TRIGGER_SLOT_INTRO);
            topDollarFeature.OnTriggerSlotIntro();
            yield return Wait.Seconds(introDelayTime);
        }
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        // Clears the choice of the last spin. Unless SetExtraReelStopInterval makes a new one,
        // OnReelStateEnd shows no waiting effects.
        extraReelGroup.intervalType = ReelGroup.IntervalType.Default;
        machineAnim.SetTrigger(TRIGGER_IDLE);
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        extraReelGroupHelper.SetTimeRateAll(defaultReelTimeRate);
        machineAnim.SetTrigger(TRIGGER_SPIN);
        // Started before the base's part, so that the fourth reel turns along with the others
        // while the result is awaited.
        extraReelGroup.StartSpin();
        yield return base.SpinStartState();
        // Being in SPIN_UPDATE now means that the result was accepted, and only then is there a
        // win to set the wait by.
        if (CurrentState == SlotMachineState.SPIN_UPDATE)
        {
            SetExtraReelStopInterval();
            yield break;
        }
        // The record was refused, and the other reels are at rest already.
        StopExtraReel(extraReel.reelStrip.CurrentIndex);
        yield return Wait.While(() => extraReelGroup.IsBusy);
    }

    protected override IEnumerator SpinEndState()
    {
        if (Info.TotalWinCoins == 0)
            reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
        yield return base.SpinEndState();
    }

    protected override IEnumerator HitState()
    {
        machineAnim.SetTrigger(TRIGGER_HIT);
        yield return base.HitState();
    }

    protected override IEnumerator HitJackpotState()
    {
        jackpotHitSound.Play();
        // The board shows its jackpot effect for as long as the base's state runs, popup included.
        topDollarFeature.JackpotHit(true);
        machineAnim.SetTrigger(TRIGGER_JACKPOT);
        yield return base.HitJackpotState();
        topDollarFeature.JackpotHit(false);
    }

    /// <summary>
    /// The first three extras must be symbol ids from the blank, 9, to the briefcase, 17. [9, 12,
    /// 9] passes and [9, 5, 9] doesn't. Only when the extras hold a board is its own check made
    /// too.
    /// </summary>
    static string? FindExtrasFault(long[]? extras) =>
        extras is not { Length: >= EXTRA_MAINSYMBOL_COUNT } || extras.Take(EXTRA_MAINSYMBOL_COUNT).Any(id => id is < Sheet1055.Blank or > Sheet1055.Scatter) ? "no column for the extra reel"
        : HasBoard(extras) ? TopDollarFeature1055.FindFault(extras)
        : null;

    bool CalculateZoomRate() => Chance.Range(0f, 1f) <= longSpinRate;

    /// <summary>
    /// A spin without a win keeps the default, a stop after 0.2 seconds in this cabinet. With a
    /// win, a multiplier in the middle gets the 2.4 second wait at the rate of longSpinRate, and
    /// otherwise, as with a blank, it is 1 second.
    /// </summary>
    void SetExtraReelStopInterval()
    {
        if (Info.SpinResult.WinCoinsTotal < 1)
            return;
        bool isLong = $"{Info.GetExtraValue(EXTRA_MAIN_SYMBOL_INDEX)}" != SYMBOL_ID_BLANK && CalculateZoomRate();
        extraReelGroup.intervalType = isLong ? ReelGroup.IntervalType.Extra1 : ReelGroup.IntervalType.Extra2;
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // Acts only when the third reel has finished slowing down in a winning spin, which is when
        // the fourth is left turning alone.
        if (change is not { reelIndex: LastReel, state: ReelState.Slowdown } || extraReelGroup.intervalType == ReelGroup.IntervalType.Default)
            return;
        // Stopped by the player, the extra reel can be down first; nothing would end the sound then.
        if (extraReel.CurrentState is ReelState.Spin or ReelState.Slowdown)
            extraReelEffectSound.Play();
        machineAnim.SetTrigger(TRIGGER_LONG_EXTRA);
        SetVisualInExtraLongSpin();
    }

    void SetVisualInExtraLongSpin()
    {
        // The position in hitSymbolPositions is the reel, and its list holds the winning rows. A
        // symbol that is part of several wins is simply set again.
        foreach (SpinResult.WinInfo win in Info.SpinResult.Wins)
            foreach ((int reel, List<int> rows) in win.hitSymbolPositions.Index())
                rows.ForEach(row => reelGroup.GetReel(reel)!.GetMainSymbol(row).SetVisual(VISUAL_TYPE_WAIT, 0));
    }

    void OnExtraReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // Being in SPIN_STOP sets a real result apart from the stop that SpinStartState makes
        // after a refused record, which should bring no effects.
        if (change.state != ReelState.Slowdown || CurrentState != SlotMachineState.SPIN_STOP)
            return;
        extraReelEffectSound.Stop();
        Symbol middle = MiddleSymbol;
        // A briefcase appears every time, but a multiplier only when there is a win for it to
        // multiply.
        if (!middle.isBlank && (middle.isScatter || Info.SpinResult.WinCoinsHit > 0))
            middle.SetVisual(VISUAL_TYPE_APPEAR, 0);
        if (middle.isScatter)
        {
            scatterAppearSound.Play();
            topDollarFeature.SetInfoUIScatterHit();
        }
        // Needs a line win. A blank or a briefcase matches no id and gives null, so nothing plays;
        // 13 plays the sound for ten and less, and 15 the one for 25.
        if (Info.SpinResult.Wins.Count > 0)
            (middle.id switch { EXTRA_SYMBOL_ID_25 => extraHitSound_25, EXTRA_SYMBOL_ID_50 => extraHitSound_50, _ => EXTRA_SYMBOL_ID_UNDER_10.Contains(middle.id) ? extraHitSound_10 : null })?.Play();
    }

    void OnPaylineDrawEvent(SpinResult.WinInfo winInfo) => OnPaylineDrawAllEvent();

    void OnPaylineDrawAllEvent()
    {
        // The reels are dimmed here, at the first drawn line, because HitJackpot leaves them
        // bright.
        ShowDimPanel();
        // The multiplier is animated again with each drawn line, to show that it counts for that
        // win; blanks and briefcases stay still.
        if (MiddleSymbol is { isBlank: false, isScatter: false } multiplier)
            multiplier.SetVisual(SymbolVisualType.Hit, 0);
    }
}
