/*
 * Offers a machine's feature for coins and shows whether it can be bought just now. Initialize
 * must come first: it finds the machine among the parents and subscribes to its state and bet
 * changes, which then refresh the button. A press goes through Click, which opens the popup, calls
 * the handler for missing coins or plays a short refusal. The popup reports to OnPurchase, which
 * sets isPurchased and the flag in the machine's Info; OnStateChange later takes isPurchased back.
 */
namespace SlotGame.UI;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>The button that sells a machine's feature for coins. The machine plays what was bought; the server is never asked from here.</summary>
public class BuyFeatureUI : Component
{
    const string NORMAL_ANIM_STATE_SPIN = "spin";
    const string NORMAL_ANIM_STATE_UNLOCK = "unlock";
    const string NORMAL_ANIM_STATE_COIN = "enoughCoin";
    const string NORMAL_ANIM_STATE_TOUCHACTION = "touchAction";

    /// <summary>In the machine's own bundle.</summary>
    public static readonly string POPUP_NAME = "BuyFeaturePopup";

    /// <summary>The whole button.</summary>
    public SceneObject root;
    /// <summary>
    /// Shown while the feature is offered and not yet bought; the animator's unlock, coin and spin
    /// states are refreshed only then.
    /// </summary>
    public SceneObject normalRoot;

    /// <summary>Shown from a purchase until its spin.</summary>
    public SceneObject activeRoot;

    [Plays(NORMAL_ANIM_STATE_SPIN, NORMAL_ANIM_STATE_UNLOCK, NORMAL_ANIM_STATE_COIN, NORMAL_ANIM_STATE_TOUCHACTION)]
    public Animator normalAnimator;
    public Image? coinIcon;

    /// <summary>How long the button answers a press that can't buy anything, in seconds.</summary>
    public float touchActionDuration = 2;

    public Button? purchaseButton;
    public Button? spinInProgressButton;
    public Button? moreCoinButton;
    public Button? betUpButton;
    public Text? priceText;

    /// <summary>The bet from which the feature is sold.</summary>
    public Text? betUpCoinText;

    SlotMachine.BuyFeatureOptions options = new();
    SlotMachine? slotMachine;
    Routine? touchAction;
    bool isInit;
    /// <summary>
    /// Chooses between normalRoot and activeRoot. Only OnPurchase sets it, and OnStateChange clears
    /// it.
    /// </summary>
    bool isPurchased;

    SlotMachineInfo Info => slotMachine!.Info;

    public void Initialize(SlotMachine.BuyFeatureOptions options)
    {
        // A second call would subscribe to the machine's events twice, so it is ignored and the
        // first options stay.
        if (isInit)
            return;
        isInit = true;
        this.options = options;
        slotMachine = GetComponentInParent<SlotMachine>()!;
        slotMachine.OnStateChange.Add(OnStateChange);
        slotMachine.OnTotalBetChange.Add(OnTotalBetChange);
        if (slotMachine.slotAssets is { } assets)
            PopupSystem.Instance.AddCachedPopup<BuyFeaturePopup>(assets, POPUP_NAME);
        coinIcon.ShowCoin(options.coinIconTexture);
        SceneObject.SetActive(true);
        UpdateAll();
    }

    /// <summary>
    /// A press that is locked, busy or paused, or that lacks coins with no handler for it, falls
    /// through to the touch animation.
    /// </summary>
    public void Click()
    {
        if (IsUnlock() && !IsSlotMachineBusy() && !slotMachine!.IsPause())
        {
            if (HasEnoughCoins())
            {
                OpenPopup();
                return;
            }
            if (options.onNeedMoreCoins is not null)
            {
                options.onNeedMoreCoins();
                return;
            }
        }
        // The earlier answer must stop first. With 2 seconds, presses at 0 and 1.5 would otherwise
        // let the first routine end the second answer after only 0.5.
        ClearTouchAction();
        touchAction = StartRoutine(PlayTouchAction());
    }

    public void SetState(string name, bool isOn) => normalAnimator.SetBool(name, isOn);

    /// <summary>The bet is high enough.</summary>
    public bool IsUnlock() => slotMachine!.GetCurrentTotalBet() >= UnlockBet;

    /// <summary>
    /// Coins equal to the price are enough.
    /// </summary>
    public bool HasEnoughCoins() => Info.coins >= Info.BuyFeaturePrice;

    /// <summary>
    /// Auto spin counts as busy even while the state is IDLE, so nothing can be bought between two
    /// of its spins.
    /// </summary>
    public bool IsSlotMachineBusy() => slotMachine!.CurrentState != SlotMachineState.IDLE || slotMachine.AutoSpin
        || Info is { IsFreespin: true } or { IsRespin: true } or { IsLinkRespin: true };

    /// <summary>
    /// Can run before Initialize, when there is no machine to ask yet. Afterwards it catches up
    /// with the machine's current state.
    /// </summary>
    protected override void OnEnable()
    {
        if (!isInit)
            return;
        UpdateState();
        ClearTouchAction();
    }

    protected override void OnDisable()
    {
        if (isInit)
            ClearTouchAction();
    }

    /// <summary>
    /// Drops the popup that Initialize cached. InstanceOrNull allows for a popup system that is
    /// already gone.
    /// </summary>
    protected override void OnDestroy()
    {
        if (isInit)
            PopupSystem.InstanceOrNull?.RemoveCachedPopup(POPUP_NAME);
    }

    long UnlockBet => Info.GetTotalBet(Info.BuyFeatureUnlockIndex);

    /// <summary>A purchase is over with its spin, whatever that has brought.</summary>
    void OnStateChange(string state)
    {
        // Other states are passed over, so the look taken at SPIN_START holds until the machine is
        // IDLE again.
        if (slotMachine!.CurrentState is not (SlotMachineState.ENTER or SlotMachineState.IDLE or SlotMachineState.SPIN_START))
            return;
        // The machine's flag is only read here: once it is off, or a feature runs, the button
        // returns to its normal look.
        if (Info.IsFreespin || Info.IsLinkRespin || !Info.buyFeaturePurchased)
            isPurchased = false;
        ClearTouchAction();
        UpdateState();
    }

    void OnTotalBetChange(long totalBet) => UpdateAll();

    void UpdateAll()
    {
        UpdateTexts();
        UpdateState();
        ClearTouchAction();
    }

    void UpdateTexts()
    {
        // While the feature is off, the texts keep what they last showed.
        if (!Info.IsBuyFeatureOn)
            return;
        if (priceText.Exists())
            priceText.Content = (options.coinDisplay.price ?? StringUtils.ToGeneralKMB)(Info.BuyFeaturePrice);
        if (betUpCoinText.Exists())
            betUpCoinText.Content = (options.coinDisplay.bet ?? StringUtils.ToGeneralKMB)(UnlockBet);
    }

    void UpdateState()
    {
        // A plain respin doesn't hide the button; it only makes it busy.
        bool isOffered = Info is { IsBuyFeatureOn: true, IsFreespin: false, IsLinkRespin: false };
        root.SetActive(isOffered);
        if (!isOffered)
            return;
        normalRoot.SetActive(!isPurchased);
        activeRoot.SetActive(isPurchased);
        if (isPurchased)
            return;
        SetState(NORMAL_ANIM_STATE_UNLOCK, IsUnlock());
        SetState(NORMAL_ANIM_STATE_COIN, HasEnoughCoins());
        SetState(NORMAL_ANIM_STATE_SPIN, IsSlotMachineBusy());
    }

    void OpenPopup()
    {
        // Without slotAssets no popup opens and the press has no effect.
        if (slotMachine!.slotAssets is { } assets)
            PopupSystem.Instance.Open<BuyFeaturePopup>(assets, POPUP_NAME)?
                .OnInitialize(popup => popup.Initialize(options, Info.BuyFeaturePrice, OnPurchase))
                .SetBackgroundAlpha(0.8f, true).Cache().Async();
    }

    void OnPurchase(bool isBought)
    {
        if (!isBought)
            return;
        // Both flags are needed: if the one in Info stayed off, the next handled state change
        // would clear isPurchased. No coins are taken and no spin is started here.
        isPurchased = Info.buyFeaturePurchased = true;
        UpdateState();
    }

    IEnumerator PlayTouchAction()
    {
        SetState(NORMAL_ANIM_STATE_TOUCHACTION, true);
        yield return Wait.Seconds(touchActionDuration);
        SetState(NORMAL_ANIM_STATE_TOUCHACTION, false);
    }

    /// <summary>
    /// A stopped routine never reaches its own last step, so the animator's state is reset here as
    /// well.
    /// </summary>
    void ClearTouchAction()
    {
        touchAction?.Stop();
        SetState(NORMAL_ANIM_STATE_TOUCHACTION, false);
    }
}
