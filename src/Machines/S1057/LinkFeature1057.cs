/*
 * Drives the respins in three stages: InitState lays out the starting orbs, GameState spins until
 * the respins or the free cells run out, and ResultState pays the orbs out. Setup has to come
 * first, because it creates the cells and the coin manager that the stages use. What lands comes
 * from the coin manager, where a coin's spin number tells in which respin it appears. While the
 * reels turn, the state callback sticks new orbs and refills the respin count that GameState's
 * loop tests.
 */
namespace SlotGame.Machine.S1057;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Replays the link, whose free cells stop column by column, and collects its orbs. Times are in seconds.</summary>
public sealed class LinkFeature1057 : Component
{
    public const int DEFAULT_SPIN_COUNT = 3;

    public float initRespinCountDelay = 0.5f;
    public ReelGroup mainReelGroup, linkReelGroup;
    /// <summary>Hold the orbs of each row.</summary>
    public Transform[] stickyContainers = [];
    public float forceStopReelTimeRate = 1;
    public float firstStopInterval = 1, stopInterval = 0.3f;
    public float newCoinDelay = 0.2f, spinDelay = 0.5f;
    public float resultDelay = 1, resultIntervalNormal = 1, resultEndDuration = 0.5f;
    public float resultJacpotHitDelay = 1.5f, resultHitAllLinkDuration = 1;
    public SoundPlayer spinStartSFX, recoverySFX, coinAppearSFX, coinAppearSFX2, jackpotCoinAppearSFX;
    public SoundPlayer winPanelSFX, linkLastHitSFX, preResultSFX, coinResultSFX, jackpotCoinResultSFX;

    /// <summary>
    /// Orbs stuck during the current respin: StartSpin empties the list, the reel callback fills
    /// it, and SpinEnd waits for their animations.
    /// </summary>
    readonly List<CoinSymbol1057> newCoinSymbols = [];
    SlotMachine1057 slot;
    ReplayCells cells;
    /// <summary>
    /// The first falls by one a respin and goes back to 3 when an orb lands; the second climbs from
    /// 0 and is compared with the coins' spin numbers.
    /// </summary>
    int remainSpinCount, currentSpinCount;
    bool isPlaying;

    public CoinManager1057 coinManager { get; private set; }

    public void Setup(SlotMachine1057 slotMachine)
    {
        slot = slotMachine;
        cells = new ReplayCells(linkReelGroup);
        coinManager = new CoinManager1057(slot.Info, mainReelGroup);
        linkReelGroup.OnStateStart.Add(OnReelStateStart);
    }

    public void InitState(List<string> startSymbolIDList)
    {
        currentSpinCount = 0;
        remainSpinCount = DEFAULT_SPIN_COUNT;
        cells.Open(ReelMode.Regular, ReplayCells.SPIN_ORDERS);
        cells.Show(startSymbolIDList);
        for (int cell = 0; cell < linkReelGroup.Column; cell++)
        {
            if (startSymbolIDList[cell] != SlotMachine1057.SYMBOL_COIN)
                continue;
            cells.Hold(cell, coinManager.GetCoinInfoByPos(cell)?.valueString ?? "");
            SetStickyCoinSymbol(cell, true);
        }
        StartRoutine(InitLinkCount());
    }

    public IEnumerator InitLinkCount()
    {
        yield return Wait.Seconds(initRespinCountDelay);
        RecoveryLinkCount();
    }

    public IEnumerator GameState()
    {
        isPlaying = true;
        ShowHeldCoins();
        while (remainSpinCount > 0 && cells.Free.Count > 0)
        {
            yield return StartSpin();
            while (linkReelGroup.IsBusy)
                yield return null;
            ShowHeldCoins();
            yield return SpinEnd();
            if (newCoinSymbols.Count > 0)
                yield return Wait.Seconds(newCoinDelay);
            yield return Wait.Seconds(spinDelay);
        }
        isPlaying = false;
    }

    public IEnumerator ResultState()
    {
        // A grand jackpot is paid before the orbs. CollectGrandJackpot opens the bottom panel
        // itself, which is why the other branch does so on its own.
        if (coinManager.IsGrandJackpot())
        {
            yield return CollectGrandJackpot(true);
        }
        else
        {
            winPanelSFX.Play();
            slot.ui.OpenLinkBottomUI();
            yield return Wait.Seconds(resultDelay);
        }
        foreach (int cell in ReplayCells.SPIN_ORDERS)
            if (coinManager.GetCoinInfoByPos(cell) is { } coin)
                yield return CollectLinkSymbol(coin, cells.SymbolIn(cell));
        yield return Wait.Seconds(resultEndDuration);
        HitAllLinkSymbols();
        yield return Wait.Seconds(resultHitAllLinkDuration);
    }

    /// <summary>
    /// Needs a coin stored under GrandSpin, because its value is read with no fallback. The jackpot
    /// restarts after the celebration has ended.
    /// </summary>
    public IEnumerator CollectGrandJackpot(bool isLink)
    {
        yield return slot.PlayGrandEffect(isLink);
        long coins = coinManager.GetCoinInfoBySpin(CoinManager1057.GrandSpin)!.value;
        slot.ui.WinJackpot(CoinRecord.Grand);
        slot.ui.OpenLinkBottomUI();
        slot.ui.HitGrandJackpot(coins, slot.GetJackpotCoinDuration(CoinRecord.Grand));
        yield return slot.CelebrateJackpot(CoinRecord.Grand, coins);
        RestartJackpot(CoinRecord.Grand);
    }

    /// <summary>
    /// A jackpot orb goes through alarm, pause and popup before it is paid like a plain one.
    /// Without a CoinSymbol1057 the orb's own effects are skipped, but the amount still counts.
    /// </summary>
    public IEnumerator CollectLinkSymbol(CoinManager1057.CoinInfo info, Symbol symbol)
    {
        CoinSymbol1057? coin = slot.GetCoinSymbol(symbol);
        if (info.IsJackpot)
        {
            preResultSFX.Play();
            coin?.JackpotResult();
            yield return Wait.Seconds(resultJacpotHitDelay);
            slot.ui.WinJackpot(info.jackpot);
            yield return slot.CelebrateJackpot(info.jackpot, info.value);
        }
        (info.IsJackpot ? jackpotCoinResultSFX : coinResultSFX).Play();
        coin?.LockOut(info.jackpot);
        slot.PlayThunderEffect(symbol.Transform.Position, slot.ui.CoinEndPos, resultIntervalNormal);
        slot.ui.HitLinkSymbol(info.value);
        yield return Wait.Seconds(resultIntervalNormal);
        if (info.IsJackpot)
            RestartJackpot(info.jackpot);
    }

    public void SkipSpin()
    {
        if (!isPlaying || !linkReelGroup.IsBusy)
            return;
        linkReelGroup.ignoreInterval = true;
        // The changed rate lasts for this spin: StartSpin sets it back to 1.
        SetTimeRate(forceStopReelTimeRate);
    }

    public void ExitState() => cells.Release();

    /// <summary>On the bar, until they are collected.</summary>
    void ShowHeldCoins() => slot.MachineUI?.ShowHeldCoins(
        coinManager.Coins.Where(coin => coin.spin != CoinManager1057.GrandSpin && coin.spin <= currentSpinCount).Sum(coin => coin.value));

    /// <summary>
    /// Not an iterator: the lines below run at the call, and what is returned is the routine of the
    /// cells' spin.
    /// </summary>
    IEnumerator StartSpin()
    {
        spinStartSFX.Play();
        remainSpinCount--;
        currentSpinCount++;
        slot.ui.UseLinkCount();
        coinManager.UpdateLinkSymbolValueToRandom(linkReelGroup);
        SetSpinOrder();
        SetReelStopInfo();
        SetTimeRate(1);
        newCoinSymbols.Clear();
        return cells.Spin();
    }

    void SetSpinOrder() => cells.JoinColumns(mainReelGroup.Column, firstStopInterval, stopInterval);

    void SetReelStopInfo()
    {
        cells.PlanMisses((_, id) => id == SlotMachine1057.SYMBOL_COIN, reach: 1);
        // StartSpin has already raised the count, so the first respin lands the coins numbered 1.
        foreach (CoinManager1057.CoinInfo coin in coinManager.Coins.Where(coin => coin.spin == currentSpinCount))
            cells.Land(coin.pos, SlotMachine1057.SYMBOL_COIN, coin.valueString);
    }

    IEnumerator SpinEnd()
    {
        foreach (CoinSymbol1057 coin in newCoinSymbols)
        {
            coin.StopSyncYpos();
            SymbolVisualElement look = coin.symbol.GetVisualElement()!;
            while (look.skeletonAnimation.Exists() && (!look.IsSkeletonAnimationComplete(SlotMachine1057.ANIMATION_APPEAR, 0, 1) || !look.IsSkeletonAnimationComplete(SlotMachine1057.ANIMATION_APPEAR_JACKPOT, 0, 1)))
                yield return null;
        }
    }

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Bounce)
            SetStickyCoinSymbol(change.reelIndex, false);
    }

    void SetStickyCoinSymbol(int cell, bool isInit)
    {
        // Cells are numbered row by row: with five columns, cell 7 belongs to row 7 / 5 = 1.
        // Nothing more happens when Stick returns null.
        if (cells.Stick(cell, stickyContainers[cell / mainReelGroup.Column]) is not { } stuck)
            return;
        // An empty symbol takes the orb's place on the reel. It gives the orb its position, at
        // once on init, or vertically while the reel still bounces.
        Transform blank = cells[cell].ChangeMainSymbol(0, SlotMachine1057.SYMBOL_EMPTY).Transform;
        CoinSymbol1057 coin = slot.GetCoinSymbol(stuck)!;
        coin.LockIn();
        if (isInit)
        {
            coin.Transform.Position = blank.Position;
            return;
        }
        // The sound has to be chosen before the refill below. In the last respin the count is 0,
        // so the first orb to land, unless it is a jackpot, gets coinAppearSFX2; it refills the
        // count to 3, and a second plain orb in that spin gets coinAppearSFX.
        coin.SyncYpos(blank);
        (CoinManager1057.IsJackpotValue(stuck.Value) ? jackpotCoinAppearSFX : remainSpinCount != 0 ? coinAppearSFX : coinAppearSFX2).Play();
        // In a spin that left 2, the first orb sets 3 and further ones skip this, so the recovery
        // plays once a spin.
        if (remainSpinCount != DEFAULT_SPIN_COUNT)
            RecoveryLinkCount();
        newCoinSymbols.Add(coin);
    }

    void RecoveryLinkCount()
    {
        recoverySFX.Play();
        remainSpinCount = DEFAULT_SPIN_COUNT;
        slot.ui.RecoveryLinkCount();
    }

    void HitAllLinkSymbols()
    {
        linkLastHitSFX.Play();
        foreach (Symbol symbol in linkReelGroup.ListShown(true))
            slot.GetCoinSymbol(symbol)?.HitAfterLink();
    }

    void RestartJackpot(int grade)
    {
        // -1 is below the plates' grades and takes the highlight away.
        slot.ui.WinJackpot(-1);
        slot.ui.UpdateToNextJackpotValue(grade);
    }

    void SetTimeRate(float rate)
    {
        foreach (ReelGroup.ReelInfo info in linkReelGroup.reelInfoList)
            info.reel.SetTimeSpeedRate(rate);
    }
}
