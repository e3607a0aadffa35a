/*
 * Plays a link whose coins are already known. Initialize lays out the grid with the coins of order
 * 0, and Play then runs the respins and the collecting. BeginRespin lands the coins whose Order is
 * the current respin, and a cell that stops has its coin stuck to the root of its row. The
 * CoinManager has to be updated before Initialize, because all of these steps read its coins. The
 * win is added up from zero while collecting, cell by cell, with the grand at the end.
 */
namespace SlotGame.Machine.S1020;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Replays the link behind the gate, and then collects its coins by lightning.</summary>
public sealed class LinkFeature : ReplayedLink
{
    /// <summary>
    /// The grand's sign stays up for both together, 2.6 + 2.2 = 4.8 seconds, and Looks1020 builds
    /// it for that length.
    /// </summary>
    public const float GrandShowTime = 2.6f, GrandCountTime = 2.2f;
    const int Columns = 5, Rows = 3;
    /// <summary>
    /// Picks the second of the two Etc1 looks that Looks1020 adds, the glow. A coin that has just
    /// stopped takes look 0.
    /// </summary>
    const int HeldCoinLook = 1;
    const float ResetTime = 0.6f, ResultPause = 1, CollectTime = 0.7f;

    public ReelGroup reelGroup;
    /// <summary>Hold the coins of the bottom, middle and top row.</summary>
    public Transform sitcySymbolsRoot0, sitcySymbolsRoot1, sitcySymbolsRoot2;
    public SceneObject grandJackpotObject;
    public ThunderEffectManager thunderEffectManager;
    public LinkFeatureHUD linkFeatureHUD;
    public JackpotHUD jackpotHUD;
    public float coinLightEffectInterval = 0.12f;
    public SoundPlayer resetSFX, wildUI, bonusBgm;

    string coinSymbolID = "";
    long totalBet;
    CoinManager coinManager;
    List<long> finalJakcpotCoins = [];

    public void Initialize(long totalBet, string coinSymbolID, CoinManager coinManager, CoinHelper coinHelper, List<string> startSymbols, List<long> finalJackpotCoins)
    {
        this.totalBet = totalBet;
        this.coinSymbolID = coinSymbolID;
        this.coinManager = coinManager;
        finalJakcpotCoins = finalJackpotCoins;
        // The cells are made once and kept for later links. The fields above have to be set before
        // SetupReelGroup, which reads them.
        cells ??= new ReplayCells(reelGroup);
        isInitialize = true;
        grandJackpotObject.SetActive(false);
        SetupReelGroup(coinHelper, startSymbols);
    }

    public IEnumerator Play()
    {
        yield return GameState();
        yield return ResultState();
    }

    /// <summary>
    /// The grand has order -1 and is left out. With a total bet of 200, a coin of 3 on the grid and
    /// one of 5 from respin 1 give 600 for respin 0 and 1,600 for respin 1.
    /// </summary>
    protected override long WorthUntil(int respin) => coinManager.Coins.Where(coin => coin.Order >= 0 && coin.Order <= respin).Sum(WorthOf);

    /// <summary>
    /// Returns whether a coin lands in this respin, which is so when at least one record has its
    /// order.
    /// </summary>
    protected override bool BeginRespin()
    {
        linkFeatureHUD.SetCount(remainSpinCount, true);
        StartRoutine(CoinLightEffect(coinLightEffectInterval));
        cells.PlanMisses((_, id) => id == coinSymbolID);
        bool isHit = false;
        foreach (CoinInfo coin in coinManager.Coins.Where(coin => coin.Order == currentSpinOrder))
            isHit |= cells.Land(coin.Pos, coinSymbolID, coin.Value);
        return isHit;
    }

    protected override IEnumerator Refill()
    {
        ResetCount();
        yield return Wait.Seconds(ResetTime);
    }

    protected override bool IsFull() => reelGroup.ListShown(true).All(symbol => symbol.id == coinSymbolID);

    protected override void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state == ReelState.Stop)
            SetStickyCoinSymbol(change.reelIndex, SymbolVisualType.Etc1);
    }

    void SetupReelGroup(CoinHelper coinHelper, List<string> startSymbols)
    {
        cells.Open(ReelMode.Regular, ReplayCells.SPIN_ORDERS);
        coinHelper.SetRandomReelStripsValueForCoins(reelGroup, coinSymbolID, totalBet);
        cells.Show(startSymbols);
        foreach (CoinInfo coin in coinManager.Coins.Where(coin => coin.Order == 0))
            cells.Hold(coin.Pos, coin.Value);
        // In this set each cell is a reel of its own, so Column counts 15 cells and not 5 columns.
        for (int cell = 0; cell < reelGroup.Column; cell++)
            SetStickyCoinSymbol(cell, SymbolVisualType.Appear);
    }

    /// <summary>
    /// Cells count row by row from the top, so 0 to 4 go to the top root, 5 to 9 to the middle one
    /// and the rest to the bottom: cell 7 gives 7 / 5 = 1. Where Stick returns null, no look is
    /// set.
    /// </summary>
    void SetStickyCoinSymbol(int cell, SymbolVisualType look) =>
        cells.Stick(cell, (cell / Columns) switch { 0 => sitcySymbolsRoot2, 1 => sitcySymbolsRoot1, _ => sitcySymbolsRoot0 })?.SetVisual(look, 0);

    void ResetCount()
    {
        remainSpinCount = DEFAULT_SPIN_COUNT;
        // SetCount does nothing when the full count is already shown, but the effect and the sound
        // below still come.
        linkFeatureHUD.SetCount(remainSpinCount, true);
        linkFeatureHUD.ShowCountEffect();
        resetSFX.Play();
    }

    long WorthOf(CoinInfo coin) => coin.IsJackpot() ? coin.Coin : coin.Coin * totalBet;

    IEnumerator GameState()
    {
        yield return Refill();
        yield return PlayRespins();
    }

    /// <summary>A light runs over the held coins from left to right, softer than the flash of a new one.</summary>
    IEnumerator CoinLightEffect(float interval)
    {
        // With 15 idle cells it waits at places 3, 6, 9 and 12, so the default interval makes 4 x
        // 0.12 = 0.48 seconds.
        foreach ((int place, int cell) in ReplayCells.SPIN_ORDERS.Index())
        {
            if (cells[cell].IsBusy)
                continue;
            if (cells.SymbolIn(cell).id == coinSymbolID)
                cells.SymbolIn(cell).SetVisual(SymbolVisualType.Etc1, HeldCoinLook);
            if (place > 0 && place % Rows == 0)
                yield return Wait.Seconds(interval);
        }
    }

    IEnumerator ResultState()
    {
        yield return Wait.Seconds(ResultPause);
        wildUI.Play();
        linkFeatureHUD.ChangeWin();
        yield return Wait.Seconds(ResultPause);
        Vector3 end = linkFeatureHUD.GetWinCoinPosition();
        long win = 0;
        foreach (int cell in ReplayCells.SPIN_ORDERS)
        {
            // Passes over a cell without a coin, and over the grand, which is paid after the loop.
            if (coinManager.GetCoinInfoAtPos(cell) is not { Jackpot: not CoinRecord.Grand } coin)
                continue;
            Symbol symbol = cells.SymbolIn(cell);
            thunderEffectManager.Play(symbol.Transform.Position, end);
            symbol.SetVisual(SymbolVisualType.Hit, 0);
            linkFeatureHUD.ShakeWinCoin();
            Collect(coin);
            yield return Wait.Seconds(CollectTime);
            if (coin.IsJackpot())
                yield return GetComponentInParent<SlotMachine>()!.AnnounceJackpot(coin.Jackpot, coin.Coin);
        }
        yield return Wait.Seconds(ResultPause);
        // Only the end of the list is looked at, so the grand's record has to come last.
        if (coinManager.GetLastCoinInfo() is not { Jackpot: CoinRecord.Grand } grand)
            yield break;
        bonusBgm.Stop();
        grandJackpotObject.SetActive(true);
        yield return Wait.Seconds(GrandShowTime);
        Collect(grand);
        yield return Wait.Seconds(GrandCountTime);
        grandJackpotObject.SetActive(false);

        // Adds to the win of ResultState and shows the new sum. A jackpot also sets its plate to
        // the final amount, so finalJakcpotCoins needs an entry at the place of each grade that is
        // won.
        void Collect(CoinInfo coin)
        {
            win += WorthOf(coin);
            if (coin.IsJackpot())
                jackpotHUD.SetCoins(coin.Jackpot, finalJakcpotCoins[coin.Jackpot], true);
            linkFeatureHUD.SetWinCoin(win);
        }
    }
}
