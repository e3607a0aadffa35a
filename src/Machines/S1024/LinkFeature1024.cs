/*
 * Runs a hold-and-respin round in which landed coins stay put while the other cells spin again.
 * Initialize comes first: it creates the coin manager, fills the cells and counts the coins that
 * already stand. Play then drives the round as a coroutine, asking the coin manager for the coins
 * that belong to the current respin number. While the reels move, their state callbacks make the
 * sticky copies and play the sounds. coinAppearCount ties the steps together: Spin raises it, and
 * Play compares it to choose between another respin, a line check and the end.
 */
namespace SlotGame.Machine.S1024;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Replays the bingo on the first four columns. Times are in seconds.</summary>
public sealed partial class LinkFeature1024 : Component
{
    public const int DEFAULT_RESPIN_COUNT = 3;
    public const string MULTIPLIER_TRIGGER_UP = "up", MULTIPLIER_TRIGGER_END = "end";

    /// <summary>
    /// The cells opened for the round; the length is also the number of coins that makes the board
    /// full.
    /// </summary>
    static readonly int[] SPIN_ORDERS = Sheet1024.BingoCells;

    public ReelGroup reelGroup;
    public MouseSkeletonControl1024 mouseSkeletonControl;
    [Plays(MULTIPLIER_TRIGGER_UP, MULTIPLIER_TRIGGER_END)] public Animator multiplierAnimator;
    public string wildSymbolID = "10", coinSymbolID = "300";
    public float startDelayTime = 0.4f, updateRespinDelayTime = 0.3f, updateRespinInitTime = 0.6f, changeWildSymbolDelayTime = 0.5f;
    /// <summary>Hold the coins, from the top row down.</summary>
    public Transform[] stickyRoots = [];
    /// <summary>Stands over the win's own board until the coins are collected.</summary>
    public SceneObject foundBoard;
    public Text foundText;
    public SoundPlayer blockUISound, blockUIEndSound, reelStopSound, coinAppearSound;
    public bool autoSpin = true;

    readonly ReelFader fader = new();
    Action<long, long, float> OnDispatchWinCoin;
    CoinManager1024 coinManager;
    ReplayCells cells;
    bool isInitialize, isPlay;
    /// <summary>
    /// respinCount runs down to zero, while currentRespinCount runs up from zero and is the key
    /// into the coin manager, where 0 stands for the coins present at the start.
    /// </summary>
    int respinCount, currentRespinCount, coinAppearCount, resultMultiCount;

    bool IsFull => coinAppearCount == SPIN_ORDERS.Length;

    /// <summary>The piper stands in the last cell.</summary>
    Symbol Scatter => cells.SymbolIn(reelGroup.Column - 1);

    /// <param name="onDispatchWinCoin">Is told each coin, the sum so far, and the seconds for counting it.</param>
    public void Initialize(SlotMachineInfo info, List<string> startSymbols, Action<long, long, float> onDispatchWinCoin, int resultMultiCount)
    {
        OnDispatchWinCoin = onDispatchWinCoin;
        this.resultMultiCount = resultMultiCount;
        // Lets OnDisable do its clean-up, which it skips for a feature that was switched off
        // before any round.
        isInitialize = true;
        mouseSkeletonControl.OnBingoLink();
        coinManager = new CoinManager1024(info, reelGroup);
        coinManager.SetCoinInfo();
        UpdateRespinCount(true);
        // Key 0 limits the sum to the coins that stand before the first respin.
        foundText.SetNumber(coinManager.SumUntil(0), true);
        foundBoard.SetActive(true);
        SetupReelGroup(startSymbols);
        hitSymbolList.Clear();
        bingoChanceContainer.Clear();
    }

    public void FadeReelChange(float alpha, float time) => fader.Fade(this, alpha, time);

    public void RestoreFadeObject() => fader.Restore();

    public void SetupScatterReel()
    {
        // The piper gives up the last cell, where the meter of multipliers opens.
        LastScatterSymbolFade(false);
        blockUISound.Play();
        multiplierAnimator.SceneObject.SetActive(true);
    }

    /// <summary>The wilds that the bingo begins with turn into coins.</summary>
    public IEnumerator SetCoinSymbolStart()
    {
        yield return Wait.Seconds(changeWildSymbolDelayTime);
        // FindAll fixes the list here, so both loops below visit the same cells even though the
        // second one changes the symbols that this test reads.
        List<CoinManager1024.CoinInfo> wilds = coinManager.GetCoinInfoList(0).FindAll(coin => cells.SymbolIn(coin.CoinPos).id == wildSymbolID);
        foreach (CoinManager1024.CoinInfo wild in wilds)
        {
            Symbol coin = cells[wild.CoinPos].AddStickyMainSymbol(0, coinSymbolID);
            coin.Transform.SetParent(RootOf(wild.CoinPos), true);
            coin.Value = wild.CoinValueString;
            coin.SetVisual(SymbolVisualType.Etc7, 0);
            coinAppearSound.Play();
        }
        // The main symbols change only after this wait, which equals the length of the closing
        // clip on the bingo markers; until then the sticky copies play their appearance.
        yield return Wait.Seconds(bingoChanceCloseTime);
        foreach (CoinManager1024.CoinInfo wild in wilds)
            cells[wild.CoinPos].ChangeMainSymbol(0, coinSymbolID).HideBelowCopy(SymbolVisualType.Etc3);
    }

    public void SetAllSymbolReset() => new ReelGroupHelper(reelGroup).SetVisualAllSymbols(SymbolVisualType.Idle);

    public IEnumerator Play()
    {
        currentRespinCount = 0;
        // Both handlers are attached before the first spin, because the sticking of coins depends
        // on them, and are removed as the last step of this coroutine.
        reelGroup.OnStateStart.Add(OnReelStateStart);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        yield return Wait.Seconds(startDelayTime);
        isPlay = true;
        // From 3 respins, three passes without a new coin give 2, 1 and 0, and the loop ends. A
        // full board ends it whatever number is left.
        while (respinCount > 0 && !IsFull)
        {
            int before = coinAppearCount;
            // With autoSpin off the round rests here, before a respin is used up.
            yield return Wait.Until(() => autoSpin);
            // Raised before Spin, so the first respin asks for the coins under key 1 and the
            // standing coins under key 0 are not landed again.
            currentRespinCount++;
            UpdateRespinCount(false);
            yield return Wait.Seconds(updateRespinDelayTime);
            yield return Spin();
            foundText.SetNumber(coinManager.SumUntil(currentRespinCount), true, updateRespinInitTime, EasingFunction.Ease.Linear);
            // A full board skips the line check here because it gets one after the loop; without
            // this test the last coins would be checked twice.
            if (coinAppearCount == before || IsFull)
                continue;
            yield return BingoLineState();
            yield return Wait.Seconds(updateRespinInitTime);
        }
        if (IsFull)
            yield return BingoLineState();
        isPlay = false;
        yield return Result();
        reelGroup.OnStateStart.Remove(OnReelStateStart);
        reelGroup.OnStateEnd.Remove(OnReelStateEnd);
    }

    /// <summary>The cells stop without waiting for each other.</summary>
    public void StopSpin()
    {
        if (isPlay)
            reelGroup.ignoreInterval = true;
    }

    public void MultiplyAnimatorEnd()
    {
        LastScatterSymbolFade(true);
        // The meter's line clips answer to the values from 1 upwards, so 0 matches none of them
        // while the closing clip runs.
        multiplierAnimator.SetInt(MULTIPLIER_TRIGGER_UP, 0);
        multiplierAnimator.SetTrigger(MULTIPLIER_TRIGGER_END);
        blockUIEndSound.Play();
    }

    public void ResetSymbol()
    {
        changedCoinVisuals.Reset();
        foreach (int cell in SPIN_ORDERS)
            cells[cell].GetMainSymbol(0).RemoveAllSubstituteVisuals();
    }

    protected override void Awake()
    {
        // Reads the reel group and the templates for trails and markers, so these fields must be
        // set before Awake runs.
        cells = new ReplayCells(reelGroup);
        multiplierAnimator.SceneObject.SetActive(false);
        lineTrailOP = lineTrailReference.PoolOfCopies(lineTrailPool, PreparedTrails);
        bingoChanceOP = bingoChanceReference.PoolOfCopies(bingoChancePool, PreparedChances);
    }

    protected override void OnDisable()
    {
        if (!isInitialize)
            return;
        // The mouse may already be gone when this object is disabled, hence the null step.
        mouseSkeletonControl.OrNull()?.OffBingoLink();
        multiplierAnimator.SceneObject.SetActive(false);
        RestoreFadeObject();
        cells.Release();
    }

    /// <summary>
    /// Cells are numbered row by row, so the whole-number division yields the row: with five
    /// columns, cell 7 gives 7 / 5 = 1, the second holder.
    /// </summary>
    Transform RootOf(int cell) => stickyRoots[cell / Sheet1024.Columns];

    /// <summary>
    /// Scales the symbol to 0 or 1 and leaves its object switched on, so the reel's last cell keeps
    /// its symbol.
    /// </summary>
    void LastScatterSymbolFade(bool isShown) => Scatter.Transform.LocalScale = new(isShown ? 1 : 0);

    void SetupReelGroup(List<string> startSymbols)
    {
        cells.Open(ReelMode.Regular, SPIN_ORDERS);
        coinManager.SetReelStripStartCoinValue();
        cells.Show(startSymbols);
        List<CoinManager1024.CoinInfo> standing = coinManager.GetCoinInfoList(0);
        // Coins under key 0 are held once the start symbols are shown, and their number becomes
        // the starting value for the full-board test.
        standing.ForEach(coin => cells.Hold(coin.CoinPos, coin.CoinValueString));
        coinAppearCount = standing.Count;
    }

    void UpdateRespinCount(bool init)
    {
        // The mouse's counter receives the new and the old number: a start from 0 reports 3 and 0,
        // the first respin 2 and 3.
        int before = respinCount;
        respinCount = init ? DEFAULT_RESPIN_COUNT : respinCount - 1;
        mouseSkeletonControl.SetBingoLinkRespinCount(respinCount, before);
    }

    IEnumerator Spin()
    {
        reelGroup.enableFastSpin = true;
        cells.DelayFirstStop();
        cells.PlanMisses((_, id) => id == coinSymbolID || id == wildSymbolID);
        // The predicate does work as well as count: Land plants the coin, and its result decides
        // whether the coin is added. Count visits the whole list, whereas a call that stops early
        // would leave coins unplanted. The total is thus known before the reels move.
        coinAppearCount += coinManager.GetCoinInfoList(currentRespinCount).Count(coin => cells.Land(coin.CoinPos, coinSymbolID, coin.CoinValueString));
        yield return cells.Spin();
        yield return Wait.Until(() => !reelGroup.IsBusy);
    }

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // The start of the bounce is the moment at which a landed coin is copied onto its row's
        // holder.
        if (change.state == ReelState.Bounce)
            SetCoinSymbolSpin(change.reelIndex, change.reel);
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // The end of the spin state sounds for a cell with any symbol; the end of the slowdown
        // sounds only where a coin is the main symbol.
        if (change.state == ReelState.Spin)
            reelStopSound.Play();
        else if (change.state == ReelState.Slowdown && change.reel.ContainsMainSymbol(coinSymbolID))
            coinAppearSound.Play();
    }

    void SetCoinSymbolSpin(int cell, BaseReel reel)
    {
        // Stick may return null, and then the reel's own symbol stays as it is.
        if (cells.Stick(cell, RootOf(cell)) is not { } copy)
            return;
        reel.GetMainSymbol(0).HideBelowCopy(SymbolVisualType.Etc3);
        copy.SetVisual(SymbolVisualType.Etc5, 0);
        StartRoutine(HeldCoins.MoveStickySymbol(copy, reel));
    }
}
