/*
 * Leads the machine through its states and adds coins, the big reel and the link to what the base
 * class does. OnSlotMachineStart makes the coin manager and fills the big reel's strip, and
 * EnterState saves the settings that free spins overwrite and hooks up the events. Each spin then
 * goes from SpinStartState, which undoes the last spin's changes, through StopSpin, which reads
 * the coins of the result, to the stop and end states. ChangeEnvReelMove fits music, reels and
 * jackpots to the current reel mode, and while the link's board is on, starting and stopping are
 * passed to the link.
 */
namespace SlotGame.Machine.S1023;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Coins with values, one big reel in free spins, and a link for either. Times are in seconds.</summary>
public sealed partial class SlotMachine1023 : SlotMachine
{
    const string LINK_HUD_NORMAL_TOFREE_TRIGGER = "NormalToFree", LINK_HUD_FREE_TONORMAL_TRIGGER = "FreeToNormal";

    public ReelEffect reelEffect;
    public string coinSymbolID = "10", bigCoinSymbolID = "10_1", scatterSymbolID = "12", wildSymbolID = "11", wildBigSymbolID = "11_1";
    public float scatterHitDelayTimeForFree = 0.2f;
    [Plays(LINK_HUD_NORMAL_TOFREE_TRIGGER, LINK_HUD_FREE_TONORMAL_TRIGGER, LINK_HUD_TOLINK_TRIGGER, LINK_HUD_FREE_TOLINK_TRIGGER, LINK_HUD_LINK_TOFREE_TRIGGER, LINK_HUD_LINK_TONORMAL_TRIGGER)]
    public Animator LinkHUDAnimator;
    /// <summary>The jackpots on either side, which bob in the base game.</summary>
    public Transform bindLeftHUD, bindRightHUD;
    public float defalutBindYPos, moveBindYPos = 7, bindHUDmoveTime = 1.1f, bindHUDwaitTime = 1.3f;
    public SoundPlayer normal_bgm, free_bgm, scatter_scratch_sound, wild_win_sound;

    readonly CoinTints disabledCoins = new(0.5f);
    CoinManager1023 coinManager;
    List<long> cachedJackpotCoins = [];
    float scatterHitDelayTimeForRegular;
    /// <summary>
    /// The movement runs without end, so it has to be kept here to be stopped before another one
    /// starts.
    /// </summary>
    Routine? jackpotHUDMovingRoutine;
    /// <summary>
    /// Keeps the wild's sound to once a spin, although the lines can be drawn again and again.
    /// SpinStartState clears it.
    /// </summary>
    bool isWildHitSoundPlay;

    bool IsFree => CurrentReelMode == ReelMode.Free;

    public override void StartSpin()
    {
        // The link's board is still on during the first part of its end state, but the link has
        // finished by then, so the state is asked for as well.
        if (reelGroupType == ReelGroupType.Main || CurrentState == STATE_LINK_FEATURE_END)
            base.StartSpin();
        else
            linkFeature.StartSpin();
    }

    public override void StopSpin(SpinData spinData)
    {
        if (reelGroupType != ReelGroupType.Main)
        {
            linkFeature.StopSpin();
            return;
        }
        base.StopSpin(spinData);
        // Coins and jackpots are taken from the result just when the base call leaves the machine
        // in SPIN_UPDATE; in any other state the earlier ones stay.
        if (CurrentState != SlotMachineState.SPIN_UPDATE)
            return;
        // Comes before SetCachedJackpot, which asks the coin manager for the jackpot coins of this
        // result.
        coinManager.SetCoinInfo(CurrentReelMode);
        SetCachedJackpot();
    }

    /// <summary>
    /// The first fault found is the answer, and null means none. The later checks read the data
    /// without asking for null, so they count on the base check to report missing data. In free
    /// spins a "5" in the middle column needs a "5_1" in the big reel's pool, as StopWithBigReel
    /// will look for that id.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) =>
        base.FindFault(spinData)
        ?? CoinRecord.FindFault(CoinRecord.ListIn(spinData!.extras), reelGroup.Column * reelGroup.Row)
        ?? (IsFree && !bigReel.symbolPool.Contains(BigIdIn(spinData.syms!)) ? "a symbol without a big form" : null);

    protected override IEnumerator EnterState()
    {
        // All four values are saved before ChangeEnvReelMove, because free spins, forced stops and
        // ScatterState write over the fields they come from.
        originFirstReelInterval = reelGroup.reelInfoList[0].stopIntervalDefault;
        originLastReelInterval = reelGroup.reelInfoList[^1].stopIntervalDefault;
        scatterHitDelayTimeForRegular = scatterHitDelayTime;
        bigReelSlowdownDuration = bigReel.slowdownDuration;
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        reelGroup.OnSymbolVisualActivationEvent.Add(SymolVisualActivationChange);
        bigReel.OnStateEnd.Add(OnBigReelStateEnd);
        paylinesHelper.OnPaylineDrawAllEvent.Add(OnPaylineDrawAllEvent);
        // Fits the machine to the mode it is entered in, so a player who comes back during free
        // spins sees the big reel without a fade.
        ChangeEnvReelMove(true);
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        if (IsFree)
            bigReel.SetVisualAllMainSymbols(SymbolVisualType.Idle, 0);
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        isWildHitSoundPlay = false;
        ResetSymbol();
        // Has to happen before the reels move, or the covered symbols would stay tied to the last
        // result.
        ClearBigReelSymbolVisualDelegate();
        coinManager.SetReelStripStartCoinValue(CurrentReelMode);
        bigReel.slowdownDuration = bigReelSlowdownDuration;
        yield return base.SpinStartState();
    }

    /// <summary>
    /// No iterator itself: it hands on one of two. The coin values are set here for the base game,
    /// and inside StopWithBigReel for free spins, after the big reel's stop has been added.
    /// </summary>
    protected override IEnumerator SpinStopState()
    {
        if (IsFree)
            return StopWithBigReel();
        coinManager.SetReelStripStopCoinValue();
        return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        // Comes before the base state, so that it already finds the big symbol's id in the covered
        // cells.
        if (IsFree)
            SetBigReelSymbolVisualDelegate();
        yield return base.SpinEndState();
    }

    protected override IEnumerator ScatterState()
    {
        // The base class has one delay for both modes, so it is set anew each time from the free
        // value or the saved one.
        scatterHitDelayTime = IsFree ? scatterHitDelayTimeForFree : scatterHitDelayTimeForRegular;
        ResetSymbol();
        yield return base.ScatterState();
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        // Waits until the fade is over, so no free spin starts on reels that are still changing.
        yield return ChangeEnvReelMove(false);
    }

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        LinkHUDAnimator.SetTrigger(LINK_HUD_FREE_TONORMAL_TRIGGER);
        ResetSymbol();
        // ChangeEnvReelMove goes by the current reel mode, so the mode must have left Free by now.
        // The reels change back at once, without a fade.
        yield return ChangeEnvReelMove(true);
    }

    void OnSlotMachineStart()
    {
        // The big reel gets its strip first, because the coin manager is given that reel and then
        // sets the coins for free spins.
        SetupBigReelInfo();
        OnFastSpin.Add(isOn => linkFeature.fastSpin = isOn);
        coinManager = new CoinManager1023(Info, reelGroup, bigReel);
        coinManager.SetReelStripStartCoinValue(ReelMode.Free);
    }

    /// <summary>Music, reels and jackpots go with the reel mode.</summary>
    /// <param name="init">At once, where nobody sees it.</param>
    Routine ChangeEnvReelMove(bool init)
    {
        PlayReelMusic();
        // Without this the old movement would go on pulling the jackpots up and down during free
        // spins, or two would run side by side.
        jackpotHUDMovingRoutine?.Stop();
        if (IsFree)
            MoveFrames(defalutBindYPos);
        else
            jackpotHUDMovingRoutine = StartRoutine(MoveJackpotHUD());
        float time = init ? 0 : fadeReelTime;
        return StartRoutine(IsFree ? FreeSpinSetup(time) : FreeSpinClear(time));
    }

    void PlayReelMusic() => (IsFree ? free_bgm : normal_bgm).Play();

    IEnumerator MoveJackpotHUD()
    {
        // Begins at the resting height and then changes sides after each wait. A move of 1.1
        // seconds in a wait of 1.3 leaves 0.2 seconds of rest; with a wait shorter than the move,
        // the next tween would start before the last one has ended.
        for (bool isUp = false; ; isUp = !isUp)
        {
            MoveFrames(isUp ? moveBindYPos : defalutBindYPos);
            yield return Wait.Seconds(bindHUDwaitTime);
        }
    }

    void MoveFrames(float y)
    {
        bindLeftHUD.TweenLocalMoveY(y, bindHUDmoveTime).SetEase(Ease.InOutSine);
        bindRightHUD.TweenLocalMoveY(y, bindHUDmoveTime).SetEase(Ease.InOutSine);
    }

    void SetCachedJackpot()
    {
        // Works on a copy, so the list in Info keeps its own amounts. The new amounts are sent out
        // if Raise says that something has changed.
        cachedJackpotCoins = [.. Info.jackpotCoins];
        if (PendingJackpots.Raise(cachedJackpotCoins, coinManager.GetJackpotCoinInfoList().Select(coin => (coin.JackpotKind, coin.CoinValueLong))))
            DispatchChangeJackpotCoins(cachedJackpotCoins);
    }

    void ResetSymbol() => disabledCoins.Reset();

    /// <summary>Coins that are about to start the link stay bright while lines win.</summary>
    void SymolVisualActivationChange((int reelIndex, Symbol symbol, SymbolVisualType visualType, bool activation) change)
    {
        // Just small coins that are being disabled matter here. With six or more they go straight
        // back to idle; with fewer they are tinted, and ResetSymbol takes the tint off later.
        if (change is not { visualType: SymbolVisualType.Disable, activation: true } || change.symbol.id != coinSymbolID)
            return;
        if (IsLinkFeatureConditionInRegular())
            change.symbol.SetVisual(SymbolVisualType.Idle, 0);
        else
            disabledCoins.Tint(change.symbol);
    }

    /// <summary>Claws scratch a reel whose scatter counts towards free spins.</summary>
    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        // A scatter in sight is not enough: the reel effect must have triggered symbols for this
        // reel too. FreeSpinSetup disables its presets for the length of the free spins.
        bool counts = change.reel.ContainsMainSymbol(scatterSymbolID) && reelEffect.GetTriggeredSymbols(change.reelIndex).Count > 0;
        // Reels without claws, or claws without an animator, are passed over, yet the sound still
        // plays.
        change.reel.Transform.FindChild("claws")?.GetComponent<Animator>()?.SetTrigger(counts ? "Win" : "Disappear");
        if (counts)
            scatter_scratch_sound.Play();
    }

    void OnPaylineDrawAllEvent()
    {
        SpinResult result = Info.SpinResult;
        if (result.IsBigWin() || isWildHitSoundPlay)
            return;
        // In free spins the covered cells carry the small id and lead to the big wild through
        // their delegate, so both are looked at.
        isWildHitSoundPlay = reelGroup.ListWinners(result).Any(IsWild);
        if (isWildHitSoundPlay)
            wild_win_sound.Play();
    }

    /// <summary>A wild of its own, or a cell of the big one.</summary>
    bool IsWild(Symbol symbol) => symbol.id == wildSymbolID || symbol.GetVisualDelegate()?.id == wildBigSymbolID;
}
