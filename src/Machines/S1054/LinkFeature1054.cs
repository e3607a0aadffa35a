/*
 * Runs a hold-and-respin round on one-cell reels and then pays the coins that were collected.
 * OnSlotMachineAwake must have built the grid before anything else here is called.
 * InitializeFeature fills the cells, then LinkSpinStart, LinkSpinStop and LinkSpinEnd make up one
 * respin, while OnReelStateEnd answers each reel that slows down. The free cells of the grid are
 * the state these methods share. LinkResultEffect pays at the end, and DisposeFeature takes back
 * the global symbol substitutes and releases the grid.
 */
namespace SlotGame.Machine.S1054;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Plays the link on twenty one-cell reels, with a server spin for each respin, and pays its coins into a panel.</summary>
public sealed class LinkFeature1054 : Component
{
    public const string JackpotGrade = "JackpotGrade", Jackpot = "Jackpot", Ready = "Ready";

    const int GRAND_JACKPOT_GRADE = 0;
    const float GrandCountTime = 2;

    public SlotMachine1054 slotMachine;
    public LinkWinPannel1054 linkWinPannel;
    [Plays(JackpotGrade, Jackpot, Ready)] public Animator jackpotHUDAnimator;
    public ReelGroup linkReelGroup;
    public ReelStripFeed reelStripFeed;
    public Transform stickySymbolContainer;
    public CoinFlights coinFlights;

    /// <summary>At the edge of the panel, where no flash hides the sum.</summary>
    public Transform flightTarget;
    public string[] linkSubstitutableIds = [];
    public string defaultStripChunk = "";
    public SoundPlayer bgmLinkFin, sfxAppearDPSymbol, sfxAppearJackpotSymbol, sfxLinkPay, sfxJackpotBell, sfxAppearRewardPanel;
    public SoundPlayer[] sfxIntroArray = [];
    public float defaultSpinStartDelay = 0.01f, firstSpinStopDelay = 0.7f, defaultSpinStopDelay = 0.08f, linkSpinAfterDelayTime = 0.35f;
    public float linkPayDelayTime = 0.35f, linkJackpotPayDelayTime = 1.4f, fianlPayDelayTime = 0.6f;
    public float multipleLinkDurationTime = 1.2f, dpCoinsMultipleDelayTime = 0.9f, dpCoinsMultipleDuration = 0.8f;

    LinkGrid grid;

    public bool IsPlayFinalLinkspinBGM { get; private set; }

    /// <summary>
    /// Allows one recharge in each respin: the first coin to slow down clears it, and LinkSpinEnd
    /// sets it again.
    /// </summary>
    public bool CanRechargeCount { get; private set; } = true;

    /// <summary>
    /// Reads through grid, so it fails until OnSlotMachineAwake has run.
    /// </summary>
    List<int> spinOrderList => grid.Free;

    CoinManager1054 coinManager => slotMachine.coinManager;

    public void PlayIntro() => Chance.Pick(sfxIntroArray).Play();

    public void InitializeFeature(Dictionary<SymbolPosition, int> frameInfo, Dictionary<SymbolPosition, SaveSymbolInfo> saveSymbolInfo, int count)
    {
        slotMachine.linkCountHUD.InitCount(count);
        // Each listed id shows its link look in place of its three resting visuals. The
        // substitutes are global, so without the removal in DisposeFeature they would outlast the
        // link.
        foreach (string id in linkSubstitutableIds)
            foreach (SymbolVisualType resting in (SymbolVisualType[])[SymbolVisualType.Idle, SymbolVisualType.Appear, SymbolVisualType.Stop])
                Symbol.AddSubstituteVisualAtGlobal(id, resting, 0, SymbolVisualType.Idle, (int)SymbolVisualIndex.Link);
        grid.Reset();
        grid.TakeOver();
        grid.Feed(reelStripFeed, defaultStripChunk);
        grid.Initialize();
        // The var pattern matches whatever it gets, so position is set for the fallback too. A
        // frame holding a coin goes before the saved symbol; a cell without one must have an entry
        // in saveSymbolInfo, or the lookup throws.
        grid.Show(cell => SlotMachine1054.ConvertReelIndexToBaseReelPosition(cell) is var position && frameInfo.TryGetValue(position, out int id) && Sheet1054.IsCoin(id)
            ? $"{id}"
            : saveSymbolInfo[position].id);
        coinManager.UpdateDPCoins(linkReelGroup);
        SetStickyLinkSymbol();
    }

    public void LinkSpinStart()
    {
        grid.SpinFreeCells();
        // With the default values the first free cell gets a stop interval of 0.7 and the others
        // 0.08. Index 0 is read only inside the loop, so an empty list does no harm.
        foreach (int cell in spinOrderList)
        {
            linkReelGroup.reelInfoList[cell].startIntervalDefault = defaultSpinStartDelay;
            linkReelGroup.reelInfoList[cell].stopIntervalDefault = cell == spinOrderList[0] ? firstSpinStopDelay : defaultSpinStopDelay;
        }
        if (spinOrderList.Count > 0)
            slotMachine.linkCountHUD.Counting();
        // The last cell may need several respins; the flag keeps the music from starting over on
        // each of them until StopFinalLinkSpinBGM clears it.
        if (spinOrderList.Count == 1 && !IsPlayFinalLinkspinBGM)
        {
            IsPlayFinalLinkspinBGM = true;
            bgmLinkFin.Play();
        }
        coinManager.UpdateDPCoins(linkReelGroup);
    }

    public void LinkSpinStop()
    {
        grid.StopFreeCells();
        coinManager.UpdateDPCoins(linkReelGroup);
    }

    public IEnumerator LinkSpinEnd()
    {
        CanRechargeCount = true;
        long[] held = slotMachine.extraDataManager.appearedLinkSymbolList;
        // The array is indexed by cell, and -1 takes a cell out of the spin order: of the free
        // cells 3, 7 and 9, with -1 at 7, cells 3 and 9 remain.
        spinOrderList.RemoveAll(cell => held[cell] == -1);
        yield return Wait.Seconds(linkSpinAfterDelayTime);
        SetStickyLinkSymbol();
    }

    public void StopFinalLinkSpinBGM()
    {
        IsPlayFinalLinkspinBGM = false;
        bgmLinkFin.Stop();
    }

    /// <param name="jackpotPayInfo">By grade, multiplied already.</param>
    public IEnumerator LinkResultEffect(int jackpotGrade, long superBonusMultiple, Dictionary<int, long> jackpotPayInfo)
    {
        // A multiple of 0 would wipe out the coins, so it counts as 1.
        long multiple = Math.Max(1, superBonusMultiple);
        // Coins keep the grid's order, which is also the order of payment; OfType drops the nulls
        // of cells without a coin.
        DirectPaySymbol1054[] coins = [.. grid.Order.Select(cell => grid.SymbolAt(cell).GetComponent<DirectPaySymbol1054>()).OfType<DirectPaySymbol1054>()];
        if (multiple > 1)
        {
            yield return MultipleLink(coins, multiple);
            yield return Wait.Seconds(multipleLinkDurationTime);
        }
        // The grand jackpot is celebrated by all coins together and paid before they are counted
        // one by one. Its grade must be in jackpotPayInfo, or the lookup throws.
        if (jackpotGrade == GRAND_JACKPOT_GRADE)
        {
            yield return WinJackpot(coins, jackpotGrade, jackpotPayInfo[jackpotGrade], multiple);
            Pay(jackpotPayInfo[jackpotGrade], GrandCountTime);
            yield return Wait.Seconds(linkJackpotPayDelayTime);
        }
        ShowPanel();
        foreach (DirectPaySymbol1054 coin in coins)
        {
            // Only plain coins are multiplied here: 500 coins at a multiple of 3 pay 1500. A
            // jackpot whose grade is missing from the dictionary pays 0.
            long win = coin.IsJackpot() ? jackpotPayInfo.GetValueOrDefault(coin.jackpotGrade) : coin.Coins * multiple;
            if (coin.IsJackpot())
                yield return WinJackpot([coin], coin.jackpotGrade, win, multiple);
            coin.symbol.SetVisual(SymbolVisualType.Etc1, 0);
            coinFlights.Fly(coin.Transform.Position, flightTarget.Position);
            Pay(win, linkPayDelayTime);
            yield return Wait.Seconds(linkPayDelayTime);
        }
        yield return Wait.Seconds(fianlPayDelayTime);
    }

    public void RemoveHitPannel() => linkWinPannel.Disappear();

    public void DisposeFeature()
    {
        linkWinPannel.ResetWinPanel();
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        grid.Release();
        slotMachine.reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
    }

    void OnSlotMachineAwake()
    {
        grid = new LinkGrid(slotMachine, linkReelGroup, Sheet1054.Columns);
        linkReelGroup.OnStateEnd.Add(OnReelStateEnd);
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // A one-cell reel has its only visible symbol at 0. A reel that slows down without a coin
        // leaves both the counter and the flag alone.
        if (change.state != ReelState.Slowdown || change.reel.GetMainSymbol(0).GetComponent<DirectPaySymbol1054>() is not { } coin)
            return;
        if (CanRechargeCount && !slotMachine.Info.IsLinkRespinEnd)
            slotMachine.linkCountHUD.Recharge();
        // Cleared even when the respins have ended and nothing was recharged; the sound below
        // still plays for each coin.
        CanRechargeCount = false;
        (coin.IsJackpot() ? sfxAppearJackpotSymbol : sfxAppearDPSymbol).Play();
    }

    /// <summary>
    /// Runs at the start and after each respin, so cells already held are passed over and only new
    /// link symbols get a sticky copy.
    /// </summary>
    void SetStickyLinkSymbol()
    {
        foreach (int cell in grid.Order.Where(cell => !grid.Held.Contains(cell) && grid.SymbolAt(cell).isLink))
        {
            Symbol sticky = grid.Hold(cell, stickySymbolContainer, $"{Sheet1054.LongRest}");
            sticky.Value = $"{coinManager.GetDPCoin(sticky.id)}";
            sticky.GetComponent<DirectPaySymbol1054>()?.EnableSortingGroup();
        }
        grid.DropHeldCells();
    }

    /// <summary>
    /// Returns as soon as the coins begin to multiply; the caller waits multipleLinkDurationTime,
    /// by default 1.2 against the 0.8 of the count.
    /// </summary>
    IEnumerator MultipleLink(DirectPaySymbol1054[] coins, long multiple)
    {
        slotMachine.superBonusHUD.PlayLinkMultiple();
        Array.ForEach(coins, coin => coin.symbol.SetVisual(SymbolVisualType.Multiply, 0));
        yield return Wait.Seconds(dpCoinsMultipleDelayTime);
        Array.ForEach(coins, coin => coin.MultipleSymbol(multiple, dpCoinsMultipleDuration));
    }

    /// <summary>
    /// Only celebrates; the caller pays afterwards. The link music stops for the popup and starts
    /// again once its coroutine is over.
    /// </summary>
    IEnumerator WinJackpot(DirectPaySymbol1054[] coins, int grade, long win, long multiple)
    {
        sfxJackpotBell.Play();
        // The grade goes in before the trigger, because the animator chooses the plate to pulse by
        // this number.
        jackpotHUDAnimator.SetInt(JackpotGrade, grade);
        jackpotHUDAnimator.SetTrigger(Jackpot);
        Array.ForEach(coins, coin => coin.symbol.SetVisual(SymbolVisualType.Jackpot, 0));
        yield return Wait.Seconds(linkJackpotPayDelayTime);
        slotMachine.StopBGM();
        yield return slotMachine.popupManager.OpenJackpotPopup(grade, win, multiple);
        slotMachine.PlayBGM(SlotType.Link);
        jackpotHUDAnimator.SetTrigger(Ready);
    }

    void ShowPanel()
    {
        // Both Pay and LinkResultEffect call this, so an open panel must not sound and appear
        // again.
        if (linkWinPannel.SceneObject.ActiveSelf)
            return;
        sfxAppearRewardPanel.Play();
        linkWinPannel.Appear();
    }

    void Pay(long win, float seconds)
    {
        ShowPanel();
        sfxLinkPay.Play();
        linkWinPannel.Hit(win, seconds);
    }

    /// <summary>What a cell showed when the link was won.</summary>
    public readonly record struct SaveSymbolInfo(string id);
}
