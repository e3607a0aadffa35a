/*
 * Runs the link from its starting grid to its payout, with one reel for each cell. Initialize sets
 * up the cells and coins, SkullRespinChange(true) brings out the counter and fills it, and Play
 * then spins until the grid is full or the counter is empty, and ends with Result. The counter is
 * zero after Initialize, so without SkullRespinChange(true) before it, Play would go straight to
 * the result unless the grid is full. The results come from the coin manager by respin number,
 * where 0 means the starting coins. The player's button and Play's own timer both start a respin
 * through StartSpin, and readyToSpin lets only one of them through.
 */
namespace SlotGame.Machine.S1031;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using static CoinManager1031;

/// <summary>Replays the link: its grid, its respins, and the skull that counts them. Times are in seconds.</summary>
public sealed partial class LinkFeature1031 : Component
{
    public const string skull_idle = "idle", skull_change = "change", skull_change2 = "change2";
    public const string skullSkeleton_hit = "hit", skullSkeleton_collect = "collect", skullSkeleton_count = "count";
    public const string SKULL_RESPIN_TRIGGER_RESET = "reset";
    public const int DEFAULT_RESPIN_COUNT = 3;

    const int MAIN_SYMBOL_INDEX = 0;
    const float RespinSoundDelay = 0.5f, LastAccEndTime = 1;

    /// <summary>
    /// Indexed by lastAccTriggerIndex: 0 when no coin landed, 1 when at least one did.
    /// </summary>
    public static readonly string[] LAST_REEL_ACC_TRIGGER = ["fail", "win"];

    public ReelGroup reelGroup;
    public string coinSymbolID = "12";
    /// <summary>Hold the coins, from the top row down.</summary>
    public Transform[] stickyRoots = [];
    public Animator lastReelAcc;
    public float startDelayTime = 0.2f, spinDelayTime = 0.3f, updateRespinDelayTime = 0.6f, updateRespinResetTime = 0.5f;
    [Plays(skull_idle, skull_change, skull_change2)] public SkeletonAnimation skull;
    [Plays(skullSkeleton_hit, skullSkeleton_collect, skullSkeleton_count)] public SkeletonAnimation skullSkeleton;
    public float skullChangeTime = 0.35f, skullSkeletonChangeTime = 0.5f;
    public SceneObject skullNumberObject;
    /// <summary>Tells during the respins what pays.</summary>
    public SceneObject ruleSign;
    [Plays(SKULL_RESPIN_TRIGGER_RESET, "2", "1", "0")] public Animator skullRespinAnimator;
    public Transform[] frameRoots = [];
    public float zoomInValue = 1.06f, zoomOutValue = 1, zoomInTime = 1.5f, zoomOutTime = 0.4f, movePosY = -0.06f;
    public Ease zoomInEase = Ease.InOutSine, zoomOutEase = Ease.OutCubic;
    public SoundPlayer linkFocusBGM, coinAppearSound, coinLastAppearSound, respinSound, skullLaughSound, linkLastAccSound;

    readonly ReelFader fader = new();
    CoinManager1031 coinManager;
    ChainController1031 chainController;
    ReplayCells cells;
    Dictionary<int, int> moveTargets = [];
    List<int> coinLockPosList = [];
    Action<long, float>? OnDispatchWinCoin;
    bool isInitialize, isPlay;
    /// <summary>The last respin has been dealt with, and another is due.</summary>
    bool readyToSpin;
    /// <summary>
    /// respinCount is what the skull shows and can be refilled. currentRespinCount only rises
    /// during a link and selects the coins of the respin. coinAppearCount counts the cells that
    /// hold coins.
    /// </summary>
    int respinCount, currentRespinCount, coinAppearCount, lastAccTriggerIndex;

    /// <summary>
    /// It turns true as soon as the last coin is planned in Spin, before the reel has stopped.
    /// </summary>
    bool IsFull => coinAppearCount >= reelGroup.Column;

    bool IsLastAccShown => lastReelAcc.SceneObject.ActiveInHierarchy;

    /// <param name="onDispatchWinCoin">Is told each win, and the seconds for counting it.</param>
    public void Initialize(CoinManager1031 coinManager, List<string> startSymbolIDList, Action<long, float> onDispatchWinCoin)
    {
        this.coinManager = coinManager;
        OnDispatchWinCoin = onDispatchWinCoin;
        isInitialize = true;
        respinCount = currentRespinCount = lastAccTriggerIndex = 0;
        (moveTargets, coinLockPosList) = coinManager.GetContainer();
        cells.Open(ReelMode.Regular, ReplayCells.SPIN_ORDERS);
        SetReelStripInitialize(reelGroup);
        cells.Show(startSymbolIDList);
        SetupCoinSymbol();
        SetupJackputHUD();
        lightningLine.HideLightning();
    }

    public IEnumerator SkullRespinChange(bool isStart)
    {
        if (isStart)
            yield return Laugh();
        skull.SetAnimation(0, isStart ? skull_change : skull_change2, false);
        yield return Wait.Seconds(skullChangeTime);
        skullNumberObject.SetActive(isStart);
        ruleSign.SetActive(isStart);
        // Started beside this routine, so the counter's own wait doesn't delay the skull's second
        // half.
        if (isStart)
            StartRoutine(UpdateRespinCount(true, true));
        yield return Wait.Seconds(skullChangeTime);
        if (isStart)
            yield break;
        skull.SetAnimation(0, skull_idle, true);
        yield return Laugh();
    }

    /// <summary>
    /// Must be run to its end: the reel handlers are taken off only after Result, and would
    /// otherwise fire twice in the next link.
    /// </summary>
    public IEnumerator Play()
    {
        reelGroup.OnStateStart.Add(OnReelStateStart);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        yield return Wait.Seconds(startDelayTime);
        isPlay = true;
        // The starting coins alone can fill the grid. Then no respin follows, but their chain must
        // still be locked.
        if (IsFull)
            yield return CoinLock();
        while (!IsFull && respinCount > 0)
        {
            int before = coinAppearCount;
            readyToSpin = true;
            EnableButton(cells.Free.Count > 1);
            // The player has 0.3 seconds to start the respin. StartSpin clears readyToSpin, which
            // ends this wait early and skips the automatic start below.
            for (float time = 0; readyToSpin && time < spinDelayTime; time += Clock.Delta)
                yield return null;
            if (readyToSpin)
                StartSpin(false);
            yield return Wait.Until(() => !reelGroup.IsBusy);
            EnableButton(false);
            if (IsLastAccShown)
                yield return LastAccOff();
            // CoinLock refills the counter to 3 while cells are free, so the loop ends after three
            // respins in a row without a coin.
            if (coinAppearCount != before)
                yield return CoinLock();
        }
        isPlay = false;
        // Leaves time for the counter to show its last step.
        if (!IsFull)
            yield return Wait.Seconds(updateRespinDelayTime);
        yield return Result();
        reelGroup.OnStateStart.Remove(OnReelStateStart);
        reelGroup.OnStateEnd.Remove(OnReelStateEnd);
    }

    /// <summary>Starts the next respin, or hurries the one that runs. The last cell takes no orders from the player.</summary>
    public void StartSpin(bool useClick)
    {
        // While reels turn, readyToSpin is false, so a click hurries them here and then leaves at
        // the next check.
        if (reelGroup.IsBusy)
            StopSpin();
        if (!readyToSpin || useClick && cells.Free.Count <= 1)
            return;
        readyToSpin = false;
        reelGroup.enableFastSpin = true;
        // Must rise before Spin, which looks up the landing coins by this number.
        currentRespinCount++;
        Spin();
    }

    public void StopSpin()
    {
        if (isPlay && !IsLastAccShown)
            reelGroup.ignoreInterval = true;
    }

    public void FadeReelChange(float alpha, float time) => fader.Fade(this, alpha, time);

    public void RestoreFadeObject() => fader.Restore();

    public void SetAllSymbolReset() => new ReelGroupHelper(reelGroup).SetVisualAllSymbols(SymbolVisualType.Idle);

    protected override void Awake()
    {
        cells = new ReplayCells(reelGroup);
        chainController = GetComponent<ChainController1031>()!;
    }

    protected override void OnDisable()
    {
        // The cells are opened only in Initialize, so a feature disabled before that has nothing
        // to release.
        if (isInitialize)
            cells.Release();
        OnDispatchWinCoin = null;
    }

    /// <summary>Only respins can be hurried, and not the one for the last cell.</summary>
    void EnableButton(bool value) => GetComponentInParent<SlotMachine>()!.DispatchEnableSpinButton(value);

    void SetupCoinSymbol()
    {
        List<CoinInfo> standing = coinManager.GetCoinInfoList(0);
        coinAppearCount = standing.Count;
        // The cell to be held is the one where the coin ends, but the next line writes the amount
        // on the symbol where it still stands before the slide.
        standing.ForEach(coin => cells.Hold(coin.CoinPos, ""));
        standing.ForEach(coin => cells.SymbolIn(coinManager.GetSourceOf(coin.CoinPos)).Value = coin.CoinValueString);
        // Coins about to slide get no copy here. CoinMoveChange makes theirs, at the destination.
        foreach (int cell in ReplayCells.SPIN_ORDERS.Except(moveTargets.Values))
            SetStickyCoinSymbol(cell);
    }

    void SetStickyCoinSymbol(int cell)
    {
        // A cell without a coin to stick gives null and is left as it is.
        if (cells.Stick(cell, stickyRoots[cell / ROW_COUNT]) is not { } copy)
            return;
        cells[cell].GetMainSymbol(MAIN_SYMBOL_INDEX).HideBelowCopy(SymbolVisualType.Etc2);
        StartRoutine(HeldCoins.MoveStickySymbol(copy, cells[cell]));
    }

    IEnumerator Laugh()
    {
        skullSkeleton.SetAnimation(0, skullSkeleton_hit, false);
        skullLaughSound.Play();
        yield return Wait.Seconds(skullSkeletonChangeTime);
    }

    IEnumerator UpdateRespinCount(bool init, bool isStart = false)
    {
        // With no free cell there is no respin left to count, so the skull keeps its number.
        if (cells.Free.Count == 0)
            yield break;
        skullRespinAnimator.ResetTrigger(SKULL_RESPIN_TRIGGER_RESET);
        if (init && !isStart)
            respinSound.PlayWithDelay(RespinSoundDelay);
        // A miss takes 3 to 2, and the result also names the trigger, "2". The animator knows only
        // the reset and the numbers 2 to 0, so a higher default needs more clips.
        respinCount = init ? DEFAULT_RESPIN_COUNT : Math.Max(0, respinCount - 1);
        skullRespinAnimator.SetTrigger(init ? SKULL_RESPIN_TRIGGER_RESET : $"{respinCount}");
        yield return Wait.Seconds(init ? updateRespinResetTime : updateRespinDelayTime);
    }

    void Spin()
    {
        StartRoutine(UpdateRespinCount(false));
        DimLooseCoins();
        cells.DelayFirstStop();
        cells.PlanMisses((_, id) => id == coinSymbolID);
        // Only a single free cell gets the light and the long stop.
        if (cells.Free is [int last])
            LastAccOn(last);
        // The outcome is settled before the reels move. Play compares the new coin count with its
        // old one after they stop, and LastAccOff uses the sign: two coins give 1, "win".
        int landed = coinManager.GetCoinInfoList(currentRespinCount).Count(coin => cells.Land(coin.CoinPos, coinSymbolID, ""));
        coinAppearCount += landed;
        lastAccTriggerIndex = Math.Sign(landed);
        StartRoutine(cells.Spin());
    }

    void LastAccOn(int cell)
    {
        // The interval stays on Extra1 until Result, so later respins for the same last cell don't
        // restart the music.
        if (reelGroup.intervalType == ReelGroup.IntervalType.Default)
            linkFocusBGM.Play();
        reelGroup.intervalType = ReelGroup.IntervalType.Extra1;
        lastReelAcc.Transform.Position = cells[cell].Transform.Position;
        lastReelAcc.SceneObject.SetActive(true);
        linkLastAccSound.Play();
        frameRoots.Zoom(zoomInValue, movePosY, zoomInTime, zoomInEase);
    }

    IEnumerator LastAccOff()
    {
        lastReelAcc.SetTrigger(LAST_REEL_ACC_TRIGGER[lastAccTriggerIndex]);
        frameRoots.Zoom(zoomOutValue, 0, zoomOutTime, zoomOutEase);
        // The light must stay active until its ending has played. StopSpin also relies on it to
        // refuse hurrying.
        yield return Wait.Seconds(LastAccEndTime);
        lastReelAcc.SceneObject.SetActive(false);
    }

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // The reel index is the cell number. The coin gets its sticky copy as the reel starts to
        // bounce.
        if (change.state == ReelState.Bounce)
            SetStickyCoinSymbol(change.reelIndex);
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // In a respin that fills the grid, IsFull is already true for its earlier coins, so they
        // play the last sound too.
        if (change.state == ReelState.Slowdown && change.reel.ContainsMainSymbol(coinSymbolID))
            (IsFull ? coinLastAppearSound : coinAppearSound).Play();
    }
}
