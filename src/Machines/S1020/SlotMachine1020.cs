/*
 * Adds coins with values, the scarabs and the link to the spin cycle of the base class.
 * OnSlotMachineStart creates the coin objects and the pool that the other methods use. StopSpin
 * then stores each result, SpinStopState puts the coins' values on the reels, and
 * GetStateBeforeEnd sends the spin to the scarabs, to the link or on its usual way, in that order.
 * FindFault checks the parts of the spin's data that these steps take for granted.
 */
namespace SlotGame.Machine.S1020;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Coins with values, a link behind a gate, and scarabs that make coins in free spins. Times are in seconds.</summary>
public sealed partial class SlotMachine1020 : SlotMachine
{
    public const string FreeSpinPopupName = "FreeSpinPopup";

    /// <summary>
    /// Each text equals the name of the coroutine that plays the state, so the two have to be
    /// renamed together.
    /// </summary>
    const string LINK_FEATURE_START_STATE = "LinkFeatureStartState", LINK_FEATURE_END_STATE = "LinkFeatureEndState", BEETLE_STATE = "BeetleState";
    const float PopupDimming = 0.8f;

    public SceneObject intro;
    public float introDuration = 2.5f;
    public string coinSymbolID = "10";
    /// <summary>What the coins that pass by show.</summary>
    public CoinWeightInfo[] coinWeightInfoList = [];
    public SoundPlayer regularBgm, freeBgm, bonusBgm;
    public SoundPlayer introSound, freeSpinSfx, freeStartSfx;

    CoinManager coinManager;
    CoinHelper coinHelper;
    /// <summary>
    /// While false, StartSpin drops requests and doesn't keep them for later. True from
    /// OnSlotMachineStart on, except during the ways into and out of the link.
    /// </summary>
    bool spinEnabled;

    /// <summary>The music outside the link.</summary>
    SoundPlayer ReelBgm => CurrentReelMode == ReelMode.Regular ? regularBgm : freeBgm;

    public override void StartSpin()
    {
        if (!spinEnabled)
            return;
        if (GetCurrentReelGrouopType() == ReelGroupType.Link)
            linkFeature.StartSpin();
        else
            base.StartSpin();
    }

    public override void StopSpin(SpinData spinData)
    {
        if (GetCurrentReelGrouopType() == ReelGroupType.Link)
        {
            // The link stops without spinData; it works with what EnterLink gave it.
            linkFeature.StopSpin();
            return;
        }
        base.StopSpin(spinData);
        // Goes on only if the base has taken this very result and is in its spin. Otherwise the
        // cells and coins of the current result would be overwritten.
        if (Info.SpinResult.GetData() != spinData || CurrentState != SlotMachineState.SPIN_UPDATE)
            return;
        UpdateBeetlePosList(spinData.extras!);
        // SetJackpotCoins reads the coins from coinManager, so they have to be updated first.
        coinManager.UpdateCoins(Info);
        SetJackpotCoins(coinManager, out bool isChange);
        if (isChange)
            DispatchChangeJackpotCoins(Info.jackpotCoins);
    }

    protected override IEnumerable<string> OwnPopups => [FreeSpinPopupName];

    protected override string? FindFault(SpinData? spinData)
    {
        // The base check goes first and has to report a missing spinData, because the code after
        // it reads the extras without a test for null.
        if (base.FindFault(spinData) is { } fault)
            return fault;
        if (spinData!.extras is not { Length: >= BEETLE_EXTRA_LENGTH } extras)
            return "the scarabs' cells are missing";
        // The extras hold the scarabs' cells first and the coins from START_EXTRA_INDEX on. Cells
        // 7, -1, 12 need coins in 7 and 12, as Dive looks them up there; a negative cell needs
        // none.
        List<CoinRecord> coins = CoinRecord.ListIn(extras, CoinManager.START_EXTRA_INDEX);
        if (extras.Take(BEETLE_EXTRA_LENGTH).Any(cell => cell >= 0 && !coins.Exists(coin => coin.Cell == cell)))
            return "a scarab's cell has no coin";
        // A pay with a feature leads to the link, which needs at least one coin. In all other
        // cases, even with an empty list, the coins are checked against the number of cells on the
        // reels.
        return coins.Count == 0 && spinData.pays?.Any(pay => pay.feature > 0) == true
            ? "a link without coins"
            : CoinRecord.FindFault(coins, reelGroup.Column * reelGroup.Row);
    }

    protected override void Awake()
    {
        base.Awake();
        intro.SetActive(false);
        // Sets at once the scale and height that MoveRoot brings the cabinet back to after a link.
        root.LocalScale = ScaleOf(rootMainScale);
        root.LocalPosition = root.LocalPosition with { Y = rootMainY };
        featureStartButton.SceneObject.SetActive(false);
    }

    /// <summary>
    /// ReelBgm goes by CurrentReelMode and not by the argument, so the mode has to be set before
    /// this is called.
    /// </summary>
    protected override void OnReelModeChanged(ReelMode reelMode) => ReelBgm.Play();

    protected override IEnumerator EnterState()
    {
        yield return Intro();
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        SetRandomReelStripsValueForCoins();
        if (CurrentReelMode == ReelMode.Free)
            freeSpinSfx.Play();
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinStopState()
    {
        // The values have to be on the strips before the base brings the reels to a stop, or the
        // coins would land without them.
        CoinHelper.SetReelStripsStopValueWithCoinDatas(reelGroup, Info.CurrentTotalBet, coinManager, Info.SpinResult.ReelStopInfoList);
        yield return base.SpinStopState();
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        freeStartSfx.Play();
    }

    protected override IEnumerator OpenFreespinPopup() =>
        WaitForClose(OpenOwnPopup<FeaturePopup>(FreeSpinPopupName, popup => popup.Initialize(EnableAutoClose, useVibrate), PopupDimming));

    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        IsBeetleStateTrigger() ? BEETLE_STATE : GetStateAfterBeetles();

    /// <summary>
    /// Also the way on from BeetleState, so a spin with scarabs can still lead to the link.
    /// </summary>
    string GetStateAfterBeetles() => IsLinkFeatureTrigger() ? LINK_FEATURE_START_STATE : FindStateAfterFeature();

    void OnSlotMachineStart()
    {
        spinEnabled = true;
        coinHelper = new CoinHelper(coinWeightInfoList);
        coinManager = new CoinManager(Info);
        OnFastSpin.Add(OnFastSpinHandler);
        SetupBeetles();
        // Comes before any spin, because StartSpin and StopSpin choose their target by the active
        // group.
        SwitchReelGroup(ReelGroupType.Main);
        // Needs the coinHelper made above. SpinStartState repeats it, so the passing coins get new
        // values for each spin.
        SetRandomReelStripsValueForCoins();
        ShowBeetleLightEffect(BeetleLightType.Idle);
    }

    void SetRandomReelStripsValueForCoins() => coinHelper.SetRandomReelStripsValueForCoins(reelGroup, coinSymbolID, Info.CurrentTotalBet);

    void SetJackpotCoins(CoinManager coins, out bool isChange) =>
        isChange = PendingJackpots.Raise(Info.jackpotCoins, coins.Coins.Select(coin => (coin.Jackpot, coin.Coin)));

    /// <summary>
    /// Destroys its object at the end, so it can play only once.
    /// </summary>
    IEnumerator Intro()
    {
        intro.SetActive(true);
        introSound.Play();
        yield return Wait.Seconds(introDuration);
        intro.SetActive(false);
        intro.Destroy();
    }

    [AuthoredRecord]
    public sealed class CoinWeightInfo
    {
        public int weight;
        /// <summary>A number of total bets, or a jackpot's name.</summary>
        public string value = "";
    }
}
