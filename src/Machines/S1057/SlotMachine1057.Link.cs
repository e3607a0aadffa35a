/*
 * Plays the two ways a feature win can go. GetStateBeforeEnd chooses between them: a link runs
 * through LinkFeatureStartState and LinkFeatureEndState, a grand on the main reels through the two
 * BaseGradeJackpot states. The link's own spins and the collecting belong to linkFeature, while
 * the states here wrap them in sound, popups and transitions. EnterLink and LeaveLink swap the
 * reels as callbacks of linkTransition, so what one changes the other has to undo. Both ways end
 * in FindStateAfterFeature.
 */
namespace SlotGame.Machine.S1057;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The link, and the grand of a spin that fills the grid by itself.</summary>
partial class SlotMachine1057
{
    /// <summary>
    /// These four texts equal the names of the coroutines below and the Passes of the scenarios in
    /// Sheet1057. Rename all of them together.
    /// </summary>
    const string BASE_GRAND_STATE = "BaseGradeJackpotState", BASE_GRAND_END_STATE = "BaseGradeJackpotEndState";
    const string LINK_FEATURE_START_STATE = "LinkFeatureStartState", LINK_FEATURE_END_STATE = "LinkFeatureEndState";
    const string ANIM_IS_LINK = "IsLink", ANIM_SHAKE_TRANSITION_IN = "TransitionIn", ANIM_SHAKE_TRANSITION_OUT = "TransitionOut";
    const float MusicFadeOut = 1, AfterJackpotTime = 1;
    const int PreparedBolts = 3;

    [Plays(ANIM_SHAKE_TRANSITION_IN, ANIM_SHAKE_TRANSITION_OUT)] public Animator shakeAnim;
    [Plays(ANIM_IS_LINK)] public Animator grandEffectAnim;
    public float baseGradeJackpotStateDelay = 0.5f, grandEffectBaseDuration = 1, grandEffectLinkDuration = 1;
    public float linkFeatureStartDelayWithoutHit = 0.3f, linkFeatureHitDuration = 2, linkFeatureEndDelay = 1;
    public LinkTransition1057 linkTransition;
    public float linkTransitionDelay = 0.2f, linkTransitionInDuration = 1, linkTransitionOutDuration = 1;
    public ThunderEffect1057 thunderEffectObject;
    public SceneObject thunderEffectRoot;
    /// <summary>How long each grade takes to be counted into the sum.</summary>
    public float[] jackpotCoinDurations = [];
    public SoundPlayer bgmLink, sndLinkBell, linkIntroVoiceSFX, linkIntroSFX, linkIntroTransitionSFX, linkOutroTransitionSFX;
    public SoundPlayer directGrandJackpotSFX, linkLastHitSFX;

    /// <summary>
    /// Keeps the null of a symbol without the component as well, so each symbol is searched only
    /// once.
    /// </summary>
    readonly Dictionary<Symbol, CoinSymbol1057?> coinSymbolList = [];
    /// <summary>
    /// Filled by SetupThunder when the machine starts; no bolt can be played before that.
    /// </summary>
    SceneObjectPool<ThunderEffect1057> thunderPool;

    /// <summary>
    /// The grade is the index, with 0 for the Grand. The array starts out empty, so it needs one
    /// duration for each grade that is asked for, or this throws.
    /// </summary>
    public float GetJackpotCoinDuration(int jackpotGrade) => jackpotCoinDurations[jackpotGrade];

    /// <summary>Null for a symbol that is no orb.</summary>
    public CoinSymbol1057? GetCoinSymbol(Symbol symbol) =>
        coinSymbolList.TryGetValue(symbol, out CoinSymbol1057? coin) ? coin : coinSymbolList[symbol] = symbol.GetComponent<CoinSymbol1057>();

    /// <summary>The popup of one collected jackpot. The shared one is left to the whole win of a full grid.</summary>
    public IEnumerator CelebrateJackpot(int jackpotGrade, long coin)
    {
        yield return WaitForClose(OpenOwnPopup<JackpotPopup1057>(CUSTOM_POPUP_JACKPOT, popup => popup.Open(jackpotGrade, coin), dimming: 0));
        yield return Wait.Seconds(AfterJackpotTime);
    }

    /// <summary>
    /// isLink picks both the animation and the time. The effect is hidden when that time is over,
    /// whether or not its animation has finished.
    /// </summary>
    public IEnumerator PlayGrandEffect(bool isLink)
    {
        directGrandJackpotSFX.Play();
        grandEffectAnim.SceneObject.SetActive(true);
        grandEffectAnim.SetBool(ANIM_IS_LINK, isLink);
        yield return Wait.Seconds(isLink ? grandEffectLinkDuration : grandEffectBaseDuration);
        grandEffectAnim.SceneObject.SetActive(false);
    }

    /// <summary>
    /// Returns at once and lets the bolt run beside the caller, so several bolts can be in the air
    /// together, each with its own copy from the pool.
    /// </summary>
    public void PlayThunderEffect(Vector3 startPos, Vector3 endPos, float duration) => StartRoutine(Strike(startPos, endPos, duration));

    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart)
    {
        // The flags passed in aren't needed: a feature win of 0 goes straight on, and anything
        // above 0 is a link or a grand on the reels.
        if (!IsLinkTriggered)
            return FindStateAfterFeature();
        goodSignalAnim.SetActive(false);
        // Coins can answer this because StopSpin has already read the records of the spin into it.
        return Coins.IsBaseGrandJackpot() ? BASE_GRAND_STATE : LINK_FEATURE_START_STATE;
    }

    IEnumerator LinkFeatureStartState()
    {
        // A spin without a win of its own has had no hits to look at, so a short pause stands in
        // for them.
        if (Info.SpinResult.WinCoinsHit < 1)
            yield return WaitForSeconds(linkFeatureStartDelayWithoutHit, true);
        StopRepeatWinningLines(true);
        SoundSystem.Instance.StopBGM(MusicFadeOut);
        HitAllLinkSymbols();
        sndLinkBell.Play();
        yield return WaitForSeconds(linkFeatureHitDuration, true);

        linkIntroVoiceSFX.Play();
        linkIntroSFX.Play();
        yield return OpenLinkStartPopup();
        yield return WaitForSeconds(linkTransitionDelay, true);

        linkIntroTransitionSFX.Play();
        shakeAnim.SetTrigger(ANIM_SHAKE_TRANSITION_IN);
        // EnterLink prepares linkFeature through InitState, so it has to run within
        // linkTransitionInDuration, before GameState begins below.
        linkTransition.In(EnterLink);
        yield return Wait.Seconds(linkTransitionInDuration);

        bgmLink.Play();
        linkTransition.Close();
        yield return linkFeature.GameState();

        // Collecting can't be hurried.
        DispatchEnableSpinButton(false);
        yield return linkFeature.ResultState();
        SoundSystem.Instance.StopBGM(MusicFadeOut);
        NextState(LINK_FEATURE_END_STATE);
    }

    IEnumerator LinkFeatureEndState()
    {
        // Whoever tapped before the link hasn't seen its sum yet.
        skipResult = false;
        // The grade is measured on the feature's win alone against the total bet.
        // Info.TotalWinCoins, which goes along with it, is the total of the whole win.
        long win = Info.SpinResult.WinCoinsFeature;
        WinGrade grade = SlotMachineUtils.GetWinGrade(win, Info.CurrentTotalBet);
        if (IsBigWin(grade))
            yield return HitBigwin(grade, win, Info.TotalWinCoins, false, false);
        ui.EndLinkBottomUI();
        yield return Wait.Seconds(linkFeatureEndDelay);
        // Asked a second time because the link's sum has to leave in between. A big win has had
        // its show and only needs the bar counted up, while HitNormal does show and count in one.
        if (IsBigWin(grade))
        {
            yield return CountOntoBar(grade);
        }
        else
        {
            // Runs beside HitNormal, so that a tap can cut the count short. StartSpin sends taps
            // in this state to SkipResult.
            StartRoutine(ReadyToResultSkip(RESULT_SKIP_DELAY));
            yield return HitNormal(grade, win, Info.TotalWinCoins, false);
        }

        DispatchUseSpinUI(false);
        linkOutroTransitionSFX.Play();
        shakeAnim.SetTrigger(ANIM_SHAKE_TRANSITION_OUT);
        linkTransition.Out(LeaveLink);
        yield return Wait.Seconds(linkTransitionOutDuration);
        // Comes after the wait, since LeaveLink has only triggered the closing animation of this
        // UI.
        ui.CloseLink();
        ui.CloseLinkBottomUI();
        linkTransition.Close();
        NextState(FindStateAfterFeature());
    }

    IEnumerator BaseGradeJackpotState()
    {
        yield return Wait.Seconds(baseGradeJackpotStateDelay);
        foreach (Symbol symbol in reelGroup.ListShown())
            GetCoinSymbol(symbol)?.ReadyToBaseGrand();
        yield return linkFeature.CollectGrandJackpot(false);
        // Goes reel by reel, from the highest row number down to 0, and waits for each orb before
        // the next. With 3 rows that is (0,2), (0,1), (0,0), then (1,2). Cells without a record
        // are passed over.
        for (int reel = 0; reel < reelGroup.Column; reel++)
            for (int row = reelGroup.Row - 1; row >= 0; row--)
                if (Coins.GetCoinInfoBySymbolPos(reel, row) is { } coin)
                    yield return linkFeature.CollectLinkSymbol(coin, reelGroup.GetReel(reel)!.GetMainSymbol(row));
        NextState(BASE_GRAND_END_STATE);
    }

    IEnumerator BaseGradeJackpotEndState()
    {
        yield return Wait.Seconds(linkFeature.resultEndDuration);
        linkLastHitSFX.Play();
        HitAllLinkSymbols();
        yield return Wait.Seconds(linkFeature.resultHitAllLinkDuration);
        yield return HitJackpot(CoinRecord.Grand, Info.SpinResult.WinCoinsFeature, Info.TotalWinCoins, false, false);
        ui.EndLinkBottomUI();
        // No grade is given, as HitJackpot has just celebrated this win. The spin stayed on the
        // main reels, so no transition and no LeaveLink follow.
        yield return CountOntoBar(WinGrade.None);
        ui.CloseLinkBottomUI();
        DispatchUseSpinUI(false);
        NextState(FindStateAfterFeature());
    }

    /// <summary>The record tells no count, since the server plays no respins.</summary>
    IEnumerator? OpenLinkStartPopup() => RequestStartPopup<LinkStartPopup1057>(CUSTOM_POPUP_LINK, LinkFeature1057.DEFAULT_SPIN_COUNT)?.WaitForStartClosing();

    IEnumerator CountOntoBar(WinGrade grade)
    {
        // Starts the count, waits until it should be done, then tells the same sums with a
        // duration of 0 so that the final numbers stand.
        Tell(winCoinDuration);
        yield return WaitForSeconds(winCoinDuration);
        Tell(0);

        void Tell(float duration)
        {
            DispatchWinCoins(Info.SpinResult.WinCoinsFeature, duration, grade, true);
            DispatchTotalWinCoins(Info.TotalWinCoins, duration);
        }
    }

    void EnterLink()
    {
        SwitchReelGroup(ReelGroupType.Link);
        HideDimPanel();
        DispatchUseSpinUI(true);
        LinkSubstituteVisual();
        ui.OpenLink();
        // Takes the sign of the free spins down even if they go on after the link. LeaveLink
        // brings it back through ShowFreeLook.
        ui.FreespinEnd();
        // Hands over the ids that the main reels show, which is how the link learns where it
        // starts from.
        linkFeature.InitState(GetCurrentSymbolList());
        machineAnimator.SetInt(ANIM_MACHINE_STATE, LinkLook);
    }

    void LeaveLink()
    {
        linkFeature.ExitState();
        ui.EndLink();
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        SwitchReelGroup(ReelGroupType.Main);
        // The last free spin still counts as free, because FreespinEndState comes later and does
        // its own way out. A spin that only starts the free spins gets the regular look first, and
        // EnterFreeLook changes it afterwards.
        if (Info is { IsFreespin: true, IsFreespinStart: false } or { IsFreespinEnd: true })
            ShowFreeLook();
        else
            ShowRegularLook();
        HitAllLinkSymbols();
    }

    void LinkSubstituteVisual() => reelGroup.GetReel(0)!.symbolPool.RestAllBut(id => id is SYMBOL_COIN or SYMBOL_EMPTY, SymbolVisualType.Idle, 1);

    List<string> GetCurrentSymbolList() => [.. reelGroup.ListShown().Select(symbol => symbol.id)];

    /// <summary>
    /// Touches every symbol shown, not just orbs: whatever is no orb gets the Disable visual.
    /// </summary>
    void HitAllLinkSymbols()
    {
        foreach (Symbol symbol in reelGroup.ListShown())
            if (GetCoinSymbol(symbol) is { } coin)
                coin.HitAfterLink();
            else
                symbol.SetVisual(SymbolVisualType.Disable, 0);
    }

    void SetupThunder() => thunderPool = thunderEffectObject.PoolOfCopies(thunderEffectRoot, PreparedBolts);

    IEnumerator Strike(Vector3 start, Vector3 end, float duration)
    {
        ThunderEffect1057 bolt = thunderPool.Get();
        bolt.Transform.Position = start;
        bolt.Play(start, end);
        // The bolt goes back to the pool after this time, so duration has to cover its whole
        // flight.
        yield return Wait.Seconds(duration);
        thunderPool.Return(bolt);
    }
}
