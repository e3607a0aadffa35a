/*
 * Runs the lantern link from the opening of its panel to the return of the reels, with results
 * that are known beforehand and held by coinManager. Setup creates the coin list, cells and pools
 * that the later steps use. OpenLinkUI clears the counters, InitState lays out the starting board,
 * and InitStartingValue then counts it. GameState leaves the loop to PlayRespins of the base
 * class, for which BeginRespin, OnReelStateEnd, Refill and IsFull are overridden. The field
 * currentSpinOrder decides which coins exist so far, and ExitState clears up behind the outro.
 */
namespace SlotGame.Machine.S1028;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Replays the respins of the lantern link. Times are in seconds.</summary>
public sealed partial class LinkFeature1028 : ReplayedLink
{
    public const string BN1 = "12", BN2 = "13", BN3 = "14";

    const string ANIM_COUNT = "Count", ANIM_OUT = "Out", ANIM_END = "End", ANIM_TOTAL = "Total", ANIM_HIT = "Hit", ANIM_UP = "up", EMPTY_SYMBOL = "100";
    const float JackpotFadeTime = 0.3f;

    public ReelGroup mainReelGroup, linkReelGroup;
    public Pot1028 pot;
    public CanvasGroup jackpotHUD;
    public Transform[] stickyContainers = [];
    [Plays(ANIM_COUNT, ANIM_OUT, ANIM_END, ANIM_TOTAL, ANIM_HIT)] public Animator linkUI;
    public string[] normalSymbols = [];
    public Text nextWin, allWin, totalwin;
    [Plays(ANIM_UP)] public Animator nextAnim, allAnim;
    public Particles nextPtc, allPtc;
    public float firstStopInterval = 1, stopInterval = 0.3f, recoveryDuration = 1, spinDelay = 0.5f, bn1UpdateDuration = 0.75f, AbsorbDelay = 0.5f;
    public LinkOutro1028 linkOutro;
    public float linkOutroSwitchTime = 1;
    public SoundPlayer sndLinkSpinStart, sndAppearR, sndAppearY, sndAppearG, sndUpdateAllValueStarting, sndUpdateAllValue, sndEnding;

    /// <summary>
    /// Sum of the coins, which a gold lantern would take; sum of coins and filled lanterns, which a
    /// jade one would take; and the total counted up at the end.
    /// </summary>
    long nextValue, allValue, totalValue;

    public CoinManager1028 coinManager { get; private set; }

    /// <summary>Those that land in the present respin included. Column by column, each from the top.</summary>
    IEnumerable<CoinManager1028.CoinInfo> CoinsSoFar =>
        ReplayCells.SPIN_ORDERS.Select(coinManager.GetCoinInfoByPos).OfType<CoinManager1028.CoinInfo>().Where(coin => coin.spin <= currentSpinOrder);

    public void Setup(SlotMachine1028 slot)
    {
        fastSpin = slot.fastSpin;
        autoSpin = true;
        // The line above copies the present setting, and this keeps it in step when the player
        // switches during the link.
        slot.OnFastSpin.Add(isOn => fastSpin = isOn);
        coinManager = new CoinManager1028(slot.Info, mainReelGroup);
        cells = new ReplayCells(linkReelGroup);
        // One flight for each cell, as at most that many values can be under way in one series.
        poolBnsFX = linkBnsFxTemplate.PoolOfCopies(absorbPoolRoot, Cells);
        poolResultFX = linkResultFxTemplate.PoolOfCopies(linkResultFxPoolRoot, Cells);
    }

    public void OpenLinkUI()
    {
        UpdateNextValue(0, false);
        UpdateAllValue(0, false);
        totalValue = 0;
        totalwin.SetNumber(0, false);
        // Blanks the zero just set, so the total stays empty until the first value arrives.
        totalwin.Content = "";
        pot.LinkMode(true);
        jackpotHUD.TweenFade(0, JackpotFadeTime);
        linkUI.SceneObject.SetActive(true);
        // A trigger stays set until a transition uses it up, so one left from an earlier link
        // could fire as soon as the panel opens.
        Array.ForEach([ANIM_END, ANIM_OUT, ANIM_TOTAL, ANIM_HIT], linkUI.ResetTrigger);
        linkUI.SetInt(ANIM_COUNT, -1);
        sndUpdateAllValueStarting.Play();
    }

    public void InitState(List<string> ids)
    {
        isInitialize = true;
        currentSpinOrder = 0;
        cells.Open(ReelMode.Regular, ReplayCells.SPIN_ORDERS);
        // Link symbols and normal ones stay as they are. Any other id is replaced by a random
        // normal symbol.
        cells.Show([.. ids.Select(id => IsLinkSymbol(id) || normalSymbols.Contains(id) ? id : Chance.Pick(normalSymbols))]);
        // With currentSpinOrder at 0 these are the coins that were there before the first respin.
        foreach (CoinManager1028.CoinInfo coin in CoinsSoFar)
        {
            cells.Hold(coin.pos, coin.valueString);
            SetStickyCoinSymbol(coin.pos);
        }
    }

    public void InitStartingValue()
    {
        // Needs InitState first, since SumNewCoins counts the coins of currentSpinOrder. Lanterns
        // add nothing here; MoveCoinValueToLantern adds their worth once they are filled.
        UpdateNextValue(SumNewCoins(), false);
        UpdateAllValue(nextValue, false);
    }

    public IEnumerator WaitRecoveryRespinCount()
    {
        RecoveryRespinCount();
        yield return Wait.Seconds(recoveryDuration);
    }

    public IEnumerator GameState() => PlayRespins(spinDelay);

    public IEnumerator ExitState()
    {
        sndEnding.Play();
        linkOutro.Open();
        // The reels, pot and jackpots change only after this wait, when the outro is under way to
        // cover them.
        yield return Wait.Seconds(linkOutroSwitchTime);
        cells.Release();
        pot.LinkMode(false);
        linkUI.SetTrigger(ANIM_OUT);
        jackpotHUD.TweenFade(1, JackpotFadeTime);
        coinManager.Clear();
    }

    protected override bool BeginRespin()
    {
        UpdateRespinCount();
        coinManager.UpdateLinkSymbolValue(linkReelGroup);
        SetSpinOrder();
        cells.PlanMisses((_, id) => IsLinkSymbol(id), 1);
        sndLinkSpinStart.Play();
        bool hasNewCoin = false;
        // The compound operator calls Land for each new coin even when the result is already true.
        // A lantern lands without a number, as it gets one only from the flights.
        foreach (CoinManager1028.CoinInfo coin in CoinsSoFar.Where(coin => coin.spin == currentSpinOrder))
            hasNewCoin |= cells.Land(coin.pos, coin.id, coin.id == BN1 ? coin.valueString : "");
        return hasNewCoin;
    }

    protected override IEnumerator Refill()
    {
        // New coins are counted first, and then the new lanterns take them along with the older
        // ones.
        yield return UpdateBN1Value();
        yield return Wait.Seconds(AbsorbDelay);
        yield return AbsorbCoinValueToNewLantenrs();
    }

    protected override bool IsFull() => cells.Free.Count == 0;

    protected override void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // The state is tested first, so a coin is made sticky only at the end of the slowdown. A
        // cell that yields no coin leaves the respin count alone.
        if (change.state != ReelState.Slowdown || SetStickyCoinSymbol(change.reelIndex) is not { } coin)
            return;
        coin.GetComponent<LinkSymbol1028>()!.Appear();
        (coin.id switch { BN1 => sndAppearR, BN2 => sndAppearY, _ => sndAppearG }).Play();
        RecoveryRespinCount();
    }

    static bool IsLinkSymbol(string id) => id is BN1 or BN2 or BN3;

    static string GetUIKMB(long value) =>
        value.ToKMB(new StringUtils.KMBOption { minLength = 3, ignoreDecimalPointUnderKilos = true, ignorZeroDecimalPoint = true, startingValue = 10_000 });

    static void ShowValue(long value, bool animation, Text text, Animator animator, Particles sparks)
    {
        text.Content = GetUIKMB(value);
        if (!animation)
            return;
        animator.SetTrigger(ANIM_UP);
        sparks.Play();
    }

    void UpdateNextValue(long value, bool animation) => ShowValue(nextValue = value, animation, nextWin, nextAnim, nextPtc);

    void UpdateAllValue(long value, bool animation) => ShowValue(allValue = value, animation, allWin, allAnim, allPtc);

    void UpdateRespinCount() => linkUI.SetInt(ANIM_COUNT, remainSpinCount);

    void RecoveryRespinCount()
    {
        remainSpinCount = DEFAULT_SPIN_COUNT;
        UpdateRespinCount();
    }

    /// <summary>
    /// Lanterns are left out, so this is only what the coins of the present respin bring.
    /// </summary>
    long SumNewCoins() => CoinsSoFar.Where(coin => coin.spin == currentSpinOrder && coin.id == BN1).Sum(coin => coin.value);

    Symbol? SetStickyCoinSymbol(int cell)
    {
        int columns = mainReelGroup.Column;
        if (cells.Stick(cell, stickyContainers[cell / columns]) is not { } coin)
            return null;
        // Cells count row by row from the top, but GetSymbolPos gets its row counted from the
        // other end. On 5 columns and 3 rows, cell 7 is column 2, row 1, and cell 12 is column 2,
        // row 0.
        coin.Transform.Position = mainReelGroup.GetSymbolPos(cell % columns, mainReelGroup.Row - 1 - cell / columns);
        cells[cell].ChangeMainSymbol(0, EMPTY_SYMBOL);
        return coin;
    }

    void SetSpinOrder()
    {
        // Delays from the last respin must go before JoinColumns sets up the stops of this one.
        linkReelGroup.ClearExtraStopDelayTimes();
        cells.JoinColumns(mainReelGroup.Column, firstStopInterval, stopInterval);
    }

    IEnumerator UpdateBN1Value()
    {
        // Without new coins there is neither sound nor wait. Otherwise both counters rise alike:
        // 500 and 800 with 200 new become 700 and 1000.
        if (SumNewCoins() is not (> 0 and long sum))
            yield break;
        sndUpdateAllValue.Play();
        UpdateNextValue(nextValue + sum, true);
        UpdateAllValue(allValue + sum, true);
        yield return Wait.Seconds(bn1UpdateDuration);
    }
}
