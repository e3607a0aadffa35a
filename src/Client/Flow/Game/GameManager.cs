/*
 * Connects a slot machine with its UI, the server and the player's account. Initialize stores the
 * parts, subscribes to the machine's events, initializes the machine and then wires the UI, the
 * account's coin event and the vibration setting. From there events drive the work: state changes
 * lead to requests whose answers go back to the machine, and payments and earnings change MyInfo.
 * OnDestroy gives up the subscriptions to MyInfo and the settings, and has the server told that
 * the player leaves.
 */
namespace Keltro.Game;

using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.AssetBundle;
using SlotGame.Machine;

/// <summary>
/// Plays one machine against the server: it asks for what the machine wants to know, hands the answers back, and books what
/// the machine pays and earns.
/// </summary>
public partial class GameManager : Component
{
    const int UiLayout = 0;

    SlotMachine slotMachine;
    GameUI gameUI;
    string slotID = "";

    /// <summary>The player levels at which further bets open.</summary>
    int[] betExtendLevels = [];
    /// <summary>
    /// Kept so that OnDestroy unsubscribes from the same object that Initialize subscribed to.
    /// </summary>
    MySettings settings;

    public GameUI GameUI => gameUI;

    /// <param name="autoSpinCount">Spins that follow by themselves; 0 for none.</param>
    public void Initialize(EnterData enterData, BetData betData, SlotMachine slotMachine, GameUI gameUI, int autoSpinCount)
    {
        this.gameUI = gameUI;
        this.slotMachine = slotMachine;
        slotID = enterData.slotid ?? "";
        betExtendLevels = enterData.bet_extend_levels ?? [];
        settings = MyInfo.Settings;
        playDays = MyInfo.PlayDays;
        enableLeaveRequest = true;

        // Comes after the assignments above, because it reads slotMachine, gameUI, slotID and
        // settings.
        SetupSlotMachine(enterData, betData);
        gameUI.SetSlotMachine(slotMachine);
        gameUI.UpdateMissionIcons();
        gameUI.TopUI.OnPayTable.Add(OnPayTableButtonClicked);
        slotMachine.MachineUI.OrNull()?.OnMaxbet.Add(OnMaxBetButtonClicked);
        if (autoSpinCount != 0)
            slotMachine.MachineUI.OrNull()?.OnAutoCountButtonClick(autoSpinCount);
        MyInfo.OnCoinsChanged += OnCoinsChanged;
        settings.onVibrate += OnVibrate;
        StartRoutine(WatchDeepLinks());
    }

    protected override void OnDestroy()
    {
        MyInfo.DailyMission?.DisplayInfo?.ConsumeRewardInProgress();
        MyInfo.OnCoinsChanged -= OnCoinsChanged;
        // Null when Initialize never ran, as when GameScene turns back to the lobby for lack of
        // data.
        if (settings is not null)
            settings.onVibrate -= OnVibrate;
        AdminNoticeSystem.InstanceOrNull?.ClearSlotFlag();
        LeaveRequest();
    }

    /// <summary>
    /// LeaveRequest clears its flag when it sends, so an OnDestroy that follows doesn't tell the
    /// server again.
    /// </summary>
    protected override void OnApplicationQuit() => LeaveRequest();

    void SetupSlotMachine(EnterData enterData, BetData betData)
    {
        // Subscribes first, so that whatever the machine raises while it initializes finds its
        // handlers.
        Subscribe();
        SlotGameAsset.Initialize(slotID);
        slotMachine.Initialize(
            enterData, betData, UiLayout, gameUI.BottomUI, SlotMachine.HoldType.Auto, SlotMachine.MaxbetType.Index,
            new SlotMachine.BuyFeatureOptions { onNeedMoreCoins = () => Popups.Shop(ShopProductItemType.Coin).Cache() });
        slotMachine.SetCoins(MyInfo.Coin);
        slotMachine.useShare = false;
        slotMachine.useVibrate = settings.Vibrate;
        // The limit for the level on entering; TakeNews sets it anew when a spin lifts the level.
        slotMachine.Info.MaxTotalbetIndex = CalcMaxTotalBetIndex(MyInfo.Level);
    }

    void Subscribe()
    {
        // IsFree depends on AutoSpin, which may change without a change of state, so the buttons
        // are renewed here too.
        slotMachine.OnAutoSpin.Add(_ => UpdateButtons());
        slotMachine.OnStateChange.Add(OnStateStartHandler);
        slotMachine.OnStateEnd.Add(OnStateEndHandler);
        slotMachine.OnPayCoins.Add(OnPayCoins);
        slotMachine.OnEarnCoins.Add(coins => MyInfo.Coin += coins);
        slotMachine.OnEarnPearls.Add(pearls => MyInfo.Pearl += pearls);
        slotMachine.OnEarnTickets.Add(tickets => MyInfo.Ticket += tickets);
        slotMachine.OnMoreCoins.Add(OnMoreCoins);
        slotMachine.OnChoice.Add(index => ChoiceRequest(index, Choice));
        slotMachine.OnUiActive.Add(e => gameUI.SetActiveUI(e.uiType, e.isOn, e.animation, 0));
        slotMachine.OnGameUiRaycast.Add(gameUI.SetRaycast);
        slotMachine.OnSpecialRequest.Add(OnSpecialRequestHandler);
        slotMachine.OnKenoRequest.Add(OnKenoSpecialRequestHandler);
        slotMachine.OnBigWinOpened.Add(e => SendBigWinEvent(e.winGrade, slotMachine.GetCurrentTotalBet(), e.coins, null));
        // FollowBigWin keeps the greatest sum until the machine is idle: a win of 500 and a
        // jackpot of 2000, both closed before that, lead to one offer, for 2000.
        slotMachine.OnBigWinClosed.Add(e => FollowBigWin(e.coins));
        slotMachine.OnJackpotClosed.Add(e => FollowBigWin(e.coins));
        slotMachine.OnTotalBetRequest.Add(OnTotalBetChangeHandler);
        slotMachine.OnPaytable.Add(OnPayTableButtonClicked);
        slotMachine.OnError.Add(e => OpenWarningPopup(e.message, WarningPopup.ActionType.Lobby, null));
    }

    void OnPayCoins(long coins)
    {
        MyInfo.Coin -= coins;
        gameUI.TopUI.HitPiggyBank();
    }

    /// <summary>During a spin the machine reckons with the coins that the spin began with.</summary>
    void OnCoinsChanged(long coins)
    {
        // A change during a spin isn't lost: OnIdle sets the coins from MyInfo.Coin when the spin
        // is over.
        if (slotMachine.CurrentState == SlotMachineState.IDLE)
            slotMachine.SetCoins(coins);
    }

    void OnVibrate(bool value) => slotMachine.useVibrate = value;
}
