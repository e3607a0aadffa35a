/*
 * Runs one offer from opening to purchase. Open stores the offer, resets the view and starts
 * OpenRoutine, which fills the texts, starts the countdown, builds the benefits, waits for the
 * picture and only then plays the opening animation. OnBuyClick starts BuyRoutine, which asks the
 * server, makes the purchase and closes the popup. Both waits go through KeepingOpen, whose isBusy
 * flag makes Close do nothing meanwhile. OnDisable releases the picture, the benefits and the
 * clock subscription.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Globalization;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Nibo;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>One offer to buy. A view may leave out whichever text it has no room for.</summary>
public partial class OfferPopup : PopupBackable
{
    public const string ANIM_OPEN = "Open";
    public const string ANIM_CLOSE = "Close";

    /// <summary>
    /// About 0.23 seconds, the time BuyRoutine gives the closing animation before the level-up
    /// popup appears.
    /// </summary>
    public float closeDuration = 14 / 60f;
    public ImageLoader loader;
    public Text? coinText;
    public Text? buyButtonText;
    public Text? wasPriceText;
    public Text? priceText;
    public Text? moreText;
    public Text? remainTimeText;
    public SoundPlayer? openSFX;
    [Plays(ANIM_OPEN, ANIM_CLOSE)] public Animator animator;
    public Button buyButton;

    OfferInfo info;
    Action? onPurchased;
    /// <summary>
    /// Null for an offer without an end, 0 for one that has run out.
    /// </summary>
    long? offerRemainSec;

    /// <summary>Closing now would stop what is under way, and leave the loading indicator on.</summary>
    bool isBusy;

    /// <summary>Set by test scenes.</summary>
    public bool RunAsFake { get; set; }

    public void Open(OfferInfo info, Action? onPurchased)
    {
        this.info = info;
        this.onPurchased = onPurchased;
        KeltroGameLog.Quenlo.PopupOffer(info.OfferType, info.OfferID, info.More, info.ProductID);
        Reset();
        StartRoutine(OpenRoutine());
    }

    public void Reset()
    {
        ClearBenefits();
        loader.Blank();
        BuyButtonInteractable(true);
        // A KeepingOpen that was cut off midway never gets to clear the flag, and the popup could
        // then not be closed.
        isBusy = false;
    }

    public void OnBuyClick()
    {
        BuyButtonInteractable(false);
        StartRoutine(KeepingOpen(BuyRoutine()));
    }

    public void BuyButtonInteractable(bool value) => buyButton.Interactable = value;

    public override void Close()
    {
        if (!isBusy)
            base.Close();
    }

    /// <summary>
    /// The warning receives Close, which obeys isBusy. BuyRoutine ends right after this call, so
    /// the flag is off again by the time the player answers.
    /// </summary>
    public void CloseByError(string errorMessage) => Popups.Warning(errorMessage, WarningPopup.ActionType.None, WarningPopup.TitleType.Network, "", false, Close);

    protected override void OnDisable()
    {
        base.OnDisable();
        loader.sprite = null;
        ClearBenefits();
        // The clock outlives the popup and would go on calling it.
        StopCounting();
    }

    /// <summary>
    /// The invariant culture keeps the decimal point in any language: 4.99 becomes "$4.99".
    /// </summary>
    static string Dollars(float price) => string.Create(CultureInfo.InvariantCulture, $"${price}");

    static void Show(Text? text, bool isShown, string content)
    {
        if (!text.Exists())
            return;
        text.SceneObject.SetActive(isShown);
        text.Content = content;
    }

    IEnumerator KeepingOpen(IEnumerator steps)
    {
        isBusy = true;
        yield return steps;
        isBusy = false;
    }

    IEnumerator OpenRoutine()
    {
        coinText.SetNumber(info.Coins, true);
        Show(buyButtonText, true, Dollars(info.Price));
        Show(wasPriceText, info.WasPrice > 0, Dollars(info.WasPrice));
        // The current price appears here only beside a former one; the buy button carries it in
        // either case.
        Show(priceText, info.WasPrice > 0, Dollars(info.Price));
        Show(moreText, info.More != "", info.More);
        StartCounting();
        ShowBenefits();
        // StartCounting has already set the remaining time. An offer without an end has null here
        // and passes. Close still works at this point because KeepingOpen has not begun.
        if (offerRemainSec == 0)
        {
            Close();
            yield break;
        }
        yield return KeepingOpen(loader.LoadBehindIndicator(info.ImagePath));
        // Triggered after the picture is there or has failed, so the popup doesn't open around a
        // picture still loading.
        animator.SetTrigger(ANIM_OPEN);
        openSFX.OrNull()?.Play();
    }

    void StartCounting()
    {
        offerRemainSec = null;
        Show(remainTimeText, false, "");
        if (info.EndTs < 1)
            return;
        // Subscribing comes before the first call, because that call unsubscribes when no time is
        // left. The other way round, an expired offer would stay subscribed.
        GlobalTime.Instance.onUpdate += OnServerTime;
        // Called at once so that OpenRoutine finds the remaining time without waiting for the next
        // tick.
        OnServerTime(GlobalTime.Instance.GetTimeStamp());
    }

    /// <summary>
    /// May run more than once, as removing an absent handler does nothing. InstanceOrNull covers
    /// the case that the clock is already gone.
    /// </summary>
    void StopCounting() => GlobalTime.InstanceOrNull?.onUpdate -= OnServerTime;

    void OnServerTime(long now)
    {
        long seconds = GlobalTime.Instance.SecondDiff(info.EndTs);
        offerRemainSec = seconds;
        Show(remainTimeText, true, seconds.ToSummaryDHMS(""));
        if (seconds == 0)
            StopCounting();
    }

    IEnumerator BuyRoutine()
    {
        IRequest<OfferResponse> request = RunAsFake ? FakeHttpRequester.Instance.OfferBuy() : NetworkSystem.HTTPRequester.OfferBuy(info.OfferID);
        yield return request.WaitBehindIndicator();
        if (!request.isSuccess)
        {
            CloseByError(request.ErrorText());
            yield break;
        }
        PurchaseSystem purchases = PurchaseSystem.Instance;
        yield return RunAsFake ? PurchaseFake() : purchases.Purchase(info.ProductID, info.OfferID, null, -1, "", null, true);
        if (purchases.IsFailed)
        {
            // A failed purchase leaves the popup open, and the player may try again.
            BuyButtonInteractable(true);
            yield break;
        }
        // A level gained by this purchase is celebrated before the popup goes, with the popup's
        // closing animation played first.
        if (MyInfo.VipClass.ConsumeLevelUp())
        {
            animator.SetTrigger(ANIM_CLOSE);
            yield return Wait.Seconds(closeDuration);
            yield return Popups.VipLevelUpRoutine(runAsFake: false, gameBottomUiVipIcon: true);
        }
        onPurchased?.Invoke();
        OfferSystem.Instance.SetAsPurchased(info);
        // The base method is needed here: this still runs inside KeepingOpen, so the popup's own
        // Close would do nothing.
        base.Close();
    }

    IEnumerator PurchaseFake()
    {
        IRequest<PurchaseResponse> request = FakeHttpRequester.Instance.PurchaseOffer(info);
        yield return request.WaitBehindIndicator();
        if (request.isSuccess)
            yield return PurchaseSystem.Instance.RewardFake(request.data!);
    }
}
