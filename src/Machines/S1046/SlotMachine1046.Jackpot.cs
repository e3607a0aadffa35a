/*
 * Runs a sixth reel beside the main ones and plays the jackpot it stops on. SetupJackpotReel ties
 * it to the main group and listens to both; each spin then goes through StartJackpotReel,
 * StopJackpotReel and WaitForJackpotReel. If isJackpotWin is set, HitState or GetStateBeforeEnd
 * leads into HitPelmoraJackpotState, which shows the popup, lowers the flag and moves on to the
 * other wins or towards the end of the spin.
 */
namespace SlotGame.Machine.S1046;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The jackpot reel. It only shows what the result has decided.</summary>
partial class SlotMachine1046
{
    public const string JACKPOT_SYMBOL_GRAND = "11", JACKPOT_SYMBOL_MEGA = "12", JACKPOT_SYMBOL_MAJOR = "13", JACKPOT_SYMBOL_MINOR = "14";
    public const string ANIM_STATE_JACKPOT_TITLE = "State";
    public const int ANIM_STATE_JACKPOT_TITLE_IDLE = 0, ANIM_STATE_JACKPOT_TITLE_SPIN = 1, ANIM_STATE_JACKPOT_TITLE_HIT = 2;
    /// <summary>
    /// The centre of three rows counted from 0; the hunt uses it for its zone as well.
    /// </summary>
    const int MiddleRow = 1;

    /// <summary>
    /// The benefit HUD's index points into this list, from Grand at 0 to Minor at 3.
    /// </summary>
    static readonly string[] jackpotSymbols = [JACKPOT_SYMBOL_GRAND, JACKPOT_SYMBOL_MEGA, JACKPOT_SYMBOL_MAJOR, JACKPOT_SYMBOL_MINOR];

    public ReelGroup jackpotReelGroup;
    public Transform jackpotReelBG;
    public ReelEffect jackpotReelEffect;
    public float jackpotPopupAlpha = 0.8f;
    [Plays(ANIM_STATE_JACKPOT_TITLE)] public Animator jackpotTitle;
    public SpriteRenderer jackpotIndicatorL;
    public SpriteRenderer jackpotIndicatorR;
    public int jackpotIndicatorSpinOrder = 1;
    public BenefitJackpotHUD benefitJackpotHUD;
    public SoundPlayer jackpotOnSFX;
    public SoundPlayer jackpotAppearedSFX;

    /// <summary>
    /// Filled by StopJackpotReel and emptied by StartJackpotReel, so it holds one entry for the
    /// single reel.
    /// </summary>
    readonly List<ReelStopInfo> jackpotReelStopInfos = [];
    bool isJackpotWin;
    /// <summary>
    /// Read from the left indicator at setup and given back to both when a jackpot lands.
    /// </summary>
    int jackpotIndicatorDefaultOrder;

    BaseReel jackpotReel => jackpotReelGroup.GetReel(0)!;

    /// <summary>
    /// An index outside the four jackpots is ignored. The first update sets the symbols without a
    /// sound, so that jackpots already unlocked aren't announced.
    /// </summary>
    public void OnBenefitJackpotValueChanged(int index, bool isOn, bool isFirstUpdate)
    {
        if (index < 0 || index >= jackpotSymbols.Length)
            return;
        SetJackpotSymbol(index, isOn);
        if (isOn && !isFirstUpdate)
            jackpotOnSFX.Play();
    }

    /// <summary>
    /// The answer is false for every result, which leaves jackpots to isJackpotWin and
    /// HitPelmoraJackpotState.
    /// </summary>
    protected override bool IsJackpot(SpinResult result, int enabledJackpotGrade) => false;

    protected override IEnumerator ChangeReels()
    {
        yield return base.ChangeReels();
        TryChangeReelStrip(jackpotReel);
    }

    protected override IEnumerator HitState()
    {
        // The jackpot goes before the other wins. Its state lowers the flag and may return to HIT,
        // and this method then takes the base's way.
        if (isJackpotWin)
            NextState(nameof(HitPelmoraJackpotState));
        else
            yield return base.HitState();
    }

    /// <summary>
    /// Catches a jackpot that hasn't been played yet when the spin is about to end, for instance
    /// one without any line win.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        isJackpotWin ? nameof(HitPelmoraJackpotState) : base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);

    IEnumerator HitPelmoraJackpotState()
    {
        // Must be lowered before the next state is chosen, or HitState and GetStateBeforeEnd would
        // lead back here.
        isJackpotWin = false;
        SpinResult result = Info.SpinResult;
        int grade = result.JackpotGrade;
        // Takes off the wins that are still to be shown. With 1750 in all, of which 200 are from
        // lines and 50 from a bounty, the total shown with the jackpot is 1500.
        long win = result.WinCoinsJackpot, total = Info.TotalWinCoins - result.WinCoinsHit - result.WinCoinsFeature;
        yield return WaitForSeconds(jackpotDelayTime);
        jackpotTitle.SetInt(ANIM_STATE_JACKPOT_TITLE, ANIM_STATE_JACKPOT_TITLE_HIT);
        jackpotReel.GetMainSymbol(MiddleRow).SetVisual(SymbolVisualType.Hit, 0);
        yield return WaitForSeconds(jackpotHitDelayTime);

        winSoundInfo = winSoundPlayer is { Enabled: true } ? winSoundPlayer.GetJackpotInfo(grade) : null;
        PopupObject<JackpotPopup1046>? popup = OpenOwnPopup<JackpotPopup1046>(POPUP_JACKPOT_1046, opened =>
            opened.Initialize(grade, win, EnableAutoClose, ShareAction, useVibrate, winSoundInfo), jackpotPopupAlpha);
        yield return null;
        // Counts for as long as the popup's text does; without a popup the duration is 0.
        ShowWin(win, total, popup?.GetPopup()?.TextDuration ?? 0, WinGrade.None);
        yield return WaitForClose(popup);
        DispatchJackpotClosed(win, grade);
        // Puts up the final amounts at once, also if the popup was closed before the count was
        // over.
        ShowWin(win, total, 0, WinGrade.None);
        // A skip during the jackpot must not carry over to the wins that follow; HitSymbols, for
        // one, plays no sound while this is set.
        skipResult = false;
        NextState(result.WinGrade != WinGrade.None ? SlotMachineState.HIT : FindStateBeforeEnd());
    }

    /// <summary>
    /// Call this once, before the first spin: each call would add the listeners again, and the
    /// default order has to be read before a spin changes it. The opening symbols are taken from
    /// the first extras in reverse, so 11, 17, 14 puts 14 in row 0, 17 in row 1 and 11 in row 2.
    /// Ids that the reel's pool doesn't know are passed over.
    /// </summary>
    void SetupJackpotReel()
    {
        jackpotReelGroup.PrecedingReelGroup = reelGroup;
        jackpotIndicatorDefaultOrder = jackpotIndicatorL.SortingOrder;
        reelGroup.GetReel(reelGroup.Column - 1)!.OnStateStart.Add(OnLastReelStateStart);
        jackpotReel.OnStateStart.Add(OnJackpotReelStateStart);

        // Left to chance, the reel would greet the player with a jackpot that wasn't won.
        foreach ((int row, long id) in Info.extras.Take(EXTRA_JACKPOT_SYMBOL_COUNT).Reverse().Index())
            if (jackpotReel.symbolPool.GetAllID().Contains($"{id}"))
                jackpotReel.ChangeMainSymbol(row, $"{id}");
    }

    void StartJackpotReel()
    {
        jackpotTitle.SetInt(ANIM_STATE_JACKPOT_TITLE, ANIM_STATE_JACKPOT_TITLE_IDLE);
        jackpotReel.SetVisualAllMainSymbols(SymbolVisualType.Idle, 0);
        // A stop left over from the last spin would otherwise stay ahead of the new one in the
        // list.
        jackpotReelStopInfos.Clear();
        jackpotReelGroup.StartSpin();
    }

    void StopJackpotReel()
    {
        List<string> column = [.. Enumerable.Range(EXTRA_JACKPOT_SYMBOL_INDEX, EXTRA_JACKPOT_SYMBOL_COUNT).Select(index => $"{Info.GetExtraValue(index)}")];
        jackpotReelStopInfos.Add(CreateReelStopInfo(jackpotReel.reelStrip, column, 0, EXTRA_JACKPOT_SYMBOL_INDEX));
        // Set before StopSpin, so that the whole stop runs at the rate for a forced or a normal
        // stop.
        jackpotReel.SetTimeSpeedRate(isForceStop ? forceStopReelTimeRate : defaultReelTimeRate);
        jackpotReelGroup.StopSpin(jackpotReelStopInfos);
    }

    /// <summary>
    /// Waits in two stages: until the reel has left Spin and Slowdown, when the shake comes and the
    /// effect goes, and then until the group is at rest.
    /// </summary>
    IEnumerator WaitForJackpotReel()
    {
        while (jackpotReel.CurrentState is ReelState.Spin or ReelState.Slowdown)
            yield return null;
        if (isJackpotWin)
            Shake(ShakeJackpotHit, true);
        HideJackpotReelEffect();
        while (jackpotReelGroup.IsBusy)
            yield return null;
    }

    void HideJackpotReelEffect()
    {
        jackpotReelEffect.HideAll(false);
        jackpotReelGroup.SetExtraStopDelayTime(0, 0);
    }

    void OnLastReelStateStart(ReelState state)
    {
        // The build-up starts as the last main reel slows down, and only for a jackpot that is
        // really won; a forced stop goes without it.
        if (state != ReelState.Slowdown || !isJackpotWin || isForceStop)
            return;
        Shake(ShakeJackpotReel1, false);
        Shake(ShakeJackpotReel2, false);
        jackpotReelEffect.ShowWithDuration(0, 0, jackpotReelEffect.GetPreset(0).duration);
        jackpotTitle.SetInt(ANIM_STATE_JACKPOT_TITLE, ANIM_STATE_JACKPOT_TITLE_SPIN);
    }

    /// <summary>
    /// The indicators change their order for the spin and get it back when a winning jackpot
    /// bounces. After any other spin they keep the spin order.
    /// </summary>
    void OnJackpotReelStateStart(ReelState state)
    {
        if (state == ReelState.Spin)
        {
            jackpotIndicatorL.SortingOrder = jackpotIndicatorR.SortingOrder = jackpotIndicatorSpinOrder;
        }
        else if (state == ReelState.Bounce && isJackpotWin)
        {
            jackpotReel.GetMainSymbol(MiddleRow).SetVisual(SymbolVisualType.Etc1, 0);
            jackpotAppearedSFX.Play();
            jackpotIndicatorL.SortingOrder = jackpotIndicatorR.SortingOrder = jackpotIndicatorDefaultOrder;
        }
    }

    /// <summary>A jackpot that the bet hasn't unlocked rests in the dark.</summary>
    void SetJackpotSymbol(int index, bool isOn)
    {
        string id = jackpotSymbols[index];
        if (isOn)
            Symbol.RemoveSubstituteVisualAtGlobal(id, SymbolVisualType.Idle, 0);
        else
            Symbol.AddSubstituteVisualAtGlobal(id, SymbolVisualType.Idle, 0, SymbolVisualType.Idle, 1);
        // A substitute works when a visual is set, so symbols already on the reel are set to Idle
        // again to show the change, including those outside the visible rows.
        for (int i = 0; i < jackpotReel.AllSymbolsLength; i++)
            if (jackpotReel.GetSymbol(i) is { } symbol && symbol.id == id)
                symbol.SetVisual(SymbolVisualType.Idle, 0);
    }
}
