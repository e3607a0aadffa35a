/*
 * Shows a link whose coins are already decided: CoinManager1023 tells in which respin each one
 * lands. Initialize picks the grid, holds the coins of the spin's own grid and has to come before
 * Play, which runs the respins and then collects the win coin by coin. The overrides feed the base
 * class's respin loop with landings, refills and the test for a full grid. Collected coins stay
 * darkened until ResetSymbol. The big coin has one cell number in the records and another on the
 * grid, and CellOf translates between them.
 */
namespace SlotGame.Machine.S1023;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Replays the link on one of two grids: fifteen cells, or twelve around the big coin. Times are in seconds.</summary>
public sealed class LinkFeature1023 : ReplayedLink
{
    /// <summary>The cell that shows the big coin.</summary>
    public const int bigReelIndex = 7;
    public const string LINK_HUD_LINK_TOGRAND_TRIGGER = "LinkToGrand";

    /// <summary>
    /// An effect lasts 0.9 seconds and the next starts 0.5 seconds after it, so with the default
    /// times no more than two are in flight together.
    /// </summary>
    const int PreparedEffects = 3;
    const string wildSymbolID = "11";

    /// <summary>
    /// Goes column by column. The middle column has cell 7 alone, since cells 2 and 12 are hidden
    /// behind the big coin, which leaves thirteen cells.
    /// </summary>
    static readonly int[] SPIN_ORDERS_FREE = [0, 5, 10, 1, 6, 11, 7, 3, 8, 13, 4, 9, 14];

    public SceneObject reelGroupRegularRoot, reelGroupFreeRoot;
    /// <summary>Lies below the cabinet's animator.</summary>
    public JackpotHUD jackpotHUD;
    public SceneObject respinNumberObject;
    public Text respinNumberText;
    public Particles respinParticle;
    /// <summary>Shown and hidden with the board that it lies on.</summary>
    public Text winCoinText;
    public float respinNumberScaleValue = 1.25f, respinNumberAnimationTime = 0.18f;
    public float startDelayTime = 0.3f, updateRespinDelayTime = 0.3f, resultDelayTime = 0.8f, linkWinTime = 0.3f, stickyDelayTime = 0.1f;
    public float grandJackpotStartTime = 0.3f, grandJackpotWaitTime = 2.6f, grandJackpotEndTime = 1.5f, grandJackpotDelayTime = 1;
    public LinkEffect1023 linkEffectReference;
    public SceneObject linkEffectPool;
    public Transform linkEffectTarget;
    public SoundPlayer bonus_reset_sound, bonus_win2_sound, bonus_win3_sound, grandjackpot_sound, reelStopSound;
    /// <summary>Rise with every coin of one respin.</summary>
    public SoundPlayer[] bonus_hit_sounds = [];

    readonly CoinTints collected = new(0.7f);
    SceneObjectPool<LinkEffect1023>? linkEffectOP;
    CoinManager1023 coinManager;
    List<long> finalJackpotCoins = [];
    bool isFree;
    int coinSoundIndex;

    IReadOnlyList<int> Order => isFree ? SPIN_ORDERS_FREE : ReplayCells.SPIN_ORDERS;

    public void Initialize(CoinManager1023 coinManager, List<string> startSymbols, SlotMachine1023.ReelGroupType type, List<long> finalJackpotCoins)
    {
        this.coinManager = coinManager;
        this.finalJackpotCoins = finalJackpotCoins;
        isFree = type == SlotMachine1023.ReelGroupType.Link_Free;
        reelGroupFreeRoot.SetActive(isFree);
        reelGroupRegularRoot.SetActive(!isFree);
        cells = new ReplayCells((isFree ? reelGroupFreeRoot : reelGroupRegularRoot).Transform.GetComponentInChildren<ReelGroup>(true)!);
        // The pool is made on the first link and kept, while the cells are looked up anew because
        // the grid can differ from link to link.
        linkEffectOP ??= linkEffectReference.PoolOfCopies(linkEffectPool, PreparedEffects);
        isInitialize = true;
        LinkHUDActive(false, false);
        SetupReelGroup(startSymbols);
    }

    public void LinkHUDActive(bool respinActive, bool coinActive)
    {
        respinNumberObject.SetActive(respinActive);
        // Showing the counter also sets remainSpinCount: to zero if the grand was won, otherwise
        // to the full number of respins.
        if (respinActive)
            UpdateRespinCount(coinManager.GetLastCoinInfo() is { IsGrand: true });
        winCoinText.Transform.Parent!.SceneObject.SetActive(coinActive);
        winCoinText.SetNumber(0, false);
    }

    public IEnumerator Play()
    {
        yield return Wait.Seconds(startDelayTime);
        yield return PlayRespins(updateRespinDelayTime);
        yield return Result();
    }

    public void ResetSymbol() => collected.Reset();

    /// <summary>
    /// The grand is left out by its respin of -1. With coins of 100 and 200 on the first grid and
    /// 300 in respin 2, the worth is 300 until respin 1 and 600 until respin 2.
    /// </summary>
    protected override long WorthUntil(int respin) =>
        coinManager.Coins.Where(coin => coin.RespinCount >= 0 && coin.RespinCount <= respin).Sum(coin => coin.CoinValueLong);

    protected override bool BeginRespin()
    {
        respinNumberText.Content = $"{remainSpinCount}";
        coinSoundIndex = 0;
        cells.PlanMisses((_, id) => CoinManager1023.IsCoinSymbol(id) || id == wildSymbolID);
        // The |= below evaluates its right side even when isHit is already true, so every coin of
        // this respin lands.
        bool isHit = false;
        foreach (CoinManager1023.CoinInfo coin in coinManager.Coins.Where(coin => coin.RespinCount == currentSpinOrder))
            isHit |= cells.Land(CellOf(coin), CoinManager1023.coinSymbolID, coin.CoinValueString);
        return isHit;
    }

    protected override IEnumerator Refill()
    {
        yield return Wait.Seconds(updateRespinDelayTime);
        UpdateRespinCount(false);
        yield return Wait.Seconds(updateRespinDelayTime);
    }

    /// <summary>
    /// Counts symbols whose id is exactly 10, so one with the big id 10_1 doesn't count. The test
    /// is "at least" because one respin can land several coins: six shown and two more make eight.
    /// </summary>
    protected override bool IsFull() =>
        cells.Reels.ListShown(true).Count(symbol => symbol.id == CoinManager1023.coinSymbolID) >= (isFree ? Sheet1023.EnoughSmallCoins : cells.Reels.Column);

    protected override void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Stop)
            StartRoutine(SetStickyCoinSymbol(change.reelIndex, SymbolVisualType.Idle));
        if (change.state != ReelState.Slowdown)
            return;
        reelStopSound.Play();
        // The index stops at the last sound, so with nine sounds the tenth coin repeats the ninth.
        // The array must not be empty, or the index becomes -1.
        if (change.reel.GetMainSymbol(0).isLink)
            bonus_hit_sounds[Math.Min(coinSoundIndex++, bonus_hit_sounds.Length - 1)].Play();
    }

    /// <summary>
    /// Records name cell 2 for the big coin, but the free grid shows it in cell 7. Result makes the
    /// opposite step when it looks a coin up by its cell.
    /// </summary>
    int CellOf(CoinManager1023.CoinInfo coin) => isFree && coin.CoinPos == Sheet1023.BigCoinCell ? bigReelIndex : coin.CoinPos;

    void SetupReelGroup(List<string> startSymbols)
    {
        // The order matters: random texts go on the strips first, then the start symbols are
        // shown, and then the held coins get their recorded texts over the random ones.
        cells.Open(isFree ? ReelMode.Free : ReelMode.Regular, Order);
        coinManager.SetReelStripStartCoinValue(cells.Reels);
        cells.Show(startSymbols);
        foreach (CoinManager1023.CoinInfo coin in coinManager.Coins.Where(coin => coin.RespinCount == 0))
            cells.Hold(CellOf(coin), coin.CoinValueString);
        // What lay under the big coin has no record, and is no coin of the link.
        foreach (int cell in cells.Free.Where(cell => cells.SymbolIn(cell).isLink))
            cells[cell].ChangeMainSymbol(0, FindOrdinaryID(cells[cell].reelStrip, 2 * cell));
        foreach (int cell in Order)
            StartRoutine(SetStickyCoinSymbol(cell, SymbolVisualType.Appear));
    }

    /// <summary>
    /// Looks through one full strip length, beginning at the given position. On the sheet's link
    /// strip, cell 4 starts at 8, finds a coin there and takes the 4 at position 9. Positions may
    /// run past the strip's end, as cell 14 starts at 28 on twelve symbols. A strip of nothing but
    /// coins would throw.
    /// </summary>
    static string FindOrdinaryID(ReelStrip strip, int from) =>
        Enumerable.Range(from, strip.Length).Select(strip.GetID).First(id => !CoinManager1023.IsCoinSymbol(id));

    IEnumerator SetStickyCoinSymbol(int cell, SymbolVisualType look)
    {
        if (cells.Stick(cell) is not { } coin)
            yield break;
        coin.Transform.SetAsFirstSibling();
        coin.SetVisual(look, 0);
        yield return Wait.Seconds(stickyDelayTime);
        coin.Transform.SetAsLastSibling();
    }

    /// <param name="jackpot">The grand leaves nothing to spin for.</param>
    void UpdateRespinCount(bool jackpot)
    {
        remainSpinCount = jackpot ? 0 : DEFAULT_SPIN_COUNT;
        respinNumberText.Content = $"{remainSpinCount}";
        if (jackpot)
            return;
        respinParticle.Play();
        bonus_reset_sound.Play();
        Transform counter = respinNumberObject.Transform;
        // The counter grows to 1.25 and then shrinks back to 1, taking 0.18 seconds each way.
        counter.TweenScale(respinNumberScaleValue, respinNumberAnimationTime).SetEase(Ease.OutBounce).OnComplete(() => counter.TweenScale(1, respinNumberAnimationTime));
    }

    IEnumerator Result()
    {
        LinkHUDActive(false, true);
        long win = 0;
        yield return Wait.Seconds(resultDelayTime);
        // The grand has no cell, so the loop over the cells can't find it and it is collected
        // here, ahead of the other coins.
        if (coinManager.GetLastCoinInfo() is { IsGrand: true } grand)
        {
            jackpotHUD.Transform.Parent!.GetComponentInParent<Animator>()!.SetTrigger(LINK_HUD_LINK_TOGRAND_TRIGGER);
            grandjackpot_sound.PlayWithDelay(grandJackpotStartTime);
            yield return Wait.Seconds(grandJackpotWaitTime);
            bonus_win2_sound.Play();
            Collect(grand);
            yield return Wait.Seconds(grandJackpotEndTime);
        }
        foreach (int cell in Order)
        {
            if (coinManager.GetCoinInfoByPos(isFree && cell == bigReelIndex ? Sheet1023.BigCoinCell : cell) is not { } coin)
                continue;
            Symbol symbol = cells.SymbolIn(cell);
            symbol.SetVisual(SymbolVisualType.Hit, 0);
            LinkEffect1023 effect = linkEffectOP!.Get();
            // Started on its own instead of awaited, so that the sum rises the moment the banana
            // arrives while the burst plays on. The effect gives itself back to the pool at its
            // end.
            StartRoutine(effect.Play(symbol.Transform.Position, linkEffectTarget.Position, linkEffectOP.Return));
            yield return Wait.Seconds(effect.GetTimeGoalTarget());
            collected.Tint(symbol);
            Collect(coin);
            if (coin.JackpotKind >= 0)
                yield return GetComponentInParent<SlotMachine>()!.AnnounceJackpot(coin.JackpotKind, coin.CoinValueLong);
        }
        yield return Wait.Seconds(grandJackpotDelayTime);

        void Collect(CoinManager1023.CoinInfo coin)
        {
            win += coin.CoinValueLong;
            if (coin.JackpotKind >= 0)
                jackpotHUD.SetCoins(coin.JackpotKind, finalJackpotCoins[coin.JackpotKind], true);
            UpdateCoinText(win);
        }
    }

    void UpdateCoinText(long win)
    {
        // Longer numbers get smaller letters: exactly 1,000,000 is still set at 40, one coin more
        // at 35, and 1,000,000,000 at 30.
        winCoinText.FontSize = win switch { <= 1_000_000 => 40, < 1_000_000_000 => 35, _ => 30 };
        winCoinText.SetNumber(win, true, linkWinTime, EasingFunction.Ease.Linear);
        bonus_win3_sound.Play();
    }
}
