/*
 * Runs the piggy bank from loading to breaking and refilling. Initialize starts the loading,
 * LoadBank fetches the bank, and OpenRoutine fills the texts and plays the look for a full or a
 * filling bank. Purchase buys the contents and triggers the collect animation, which calls
 * ConsumeAndReset when the bank bursts; only then do the coins fly, the bank is fetched again and
 * the reset animation plays. In local test mode the flags replace the bank's state, and neither
 * purchase nor request is made.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Globalization;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Nibo.Popup;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The piggy bank, to be broken for its coins.</summary>
public class PiggyBankPopup : PreLoadingPopup
{
    public const string ANIM_TRIGGER_NORMAL = "Normal";
    public const string ANIM_TRIGGER_MAX = "Max";
    public const string ANIM_TRIGGER_COLLECT = "Collect";
    public const string ANIM_TRIGGER_RESET = "Reset";

    [Plays(ANIM_TRIGGER_NORMAL, ANIM_TRIGGER_MAX, ANIM_TRIGGER_COLLECT, ANIM_TRIGGER_RESET, Calls = [nameof(ConsumeAndReset)])]
    public Animator animator;

    public Button purchaseButton;
    public Button closeButton;
    public PiggyBankInfoView piggyBankInfoView;
    public SimpleRewardItemCollector rewardCollector;
    public Text coinText;
    public string priceFormat = "${0}";
    public Text priceText;

    /// <summary>During a sale, the usual price.</summary>
    public Text salePriceText;

    public List<SceneObject> saleDiplayObjectList = [];
    public SoundPlayer normalSFX;
    public SoundPlayer collectSFX;
    public SoundPlayer maxSFX;
    public SoundPlayer saleSFX;

    /// <summary>
    /// Init of the collector runs once, before its first use.
    /// </summary>
    bool isCollectorReady;
    bool useLocalTest;
    bool testMaxMode;
    bool testSaleMode;

    /// <summary>0 when they came with a reply that was lost, and are booked already.</summary>
    long boughtCoins;

    static MyPiggyBank piggyBank => MyInfo.PiggyBank;

    bool IsMax => useLocalTest ? testMaxMode : piggyBank.IsMax;

    bool IsSale => useLocalTest ? testSaleMode : piggyBank.IsSale;

    public void Initialize()
    {
        piggyBankInfoView.SceneObject.SetActive(false);
        saleDiplayObjectList.ForEach(view => view.SetActive(false));
        closeButton.Interactable = true;
        StartLoading();
    }

    /// <summary>For test scenes: the open popup takes this look, and from now on buys and asks nothing.</summary>
    public void TestLocally(bool isMax, bool isSale)
    {
        useLocalTest = true;
        testMaxMode = isMax;
        testSaleMode = isSale;
        StartRoutine(OpenRoutine());
    }

    public void Purchase() => StartRoutine(PurchaseRoutine());

    /// <summary>The bank has burst.</summary>
    public void ConsumeAndReset() => StartRoutine(ConsumeAndResetRoutine());

    public void OpenInfoView() => piggyBankInfoView.Open();

    /// <summary>
    /// The sale sound needs a full bank: a sale on one that is still filling plays the normal
    /// sound.
    /// </summary>
    public void PlayAutoOpenSound() => (!IsMax ? normalSFX : IsSale ? saleSFX : maxSFX).Play();

    public void PlayNormalOpenSound() => normalSFX.Play();

    public void PlayMaxOpenSound() => maxSFX.Play();

    public void PlaySaleOpenSound() => saleSFX.Play();

    public void PlayCollectSound() => collectSFX.Play();

    public override void Close()
    {
        piggyBankInfoView.Close();
        base.Close();
    }

    /// <summary>
    /// PurchaseRoutine turns the close button off, which also blocks going back until the coins are
    /// in.
    /// </summary>
    public override bool CanBack() => closeButton.SceneObject.ActiveInHierarchy && closeButton.Interactable && !IsInLoading;

    protected override IEnumerator OnLoading(Action<Result> onResult)
    {
        // A regular loading ends test mode, so a popup once used by a test scene buys for real
        // again.
        useLocalTest = false;
        yield return null;
        yield return LoadBank(onResult);
    }

    protected override void OnLoadComplete(Result? result)
    {
        // Only an explicit failure closes the popup; a null result opens it as a success does.
        if (result is { isSuccess: false })
            Close();
        else
            StartRoutine(OpenRoutine());
    }

    static IEnumerator LoadBank(Action<Result> onResult)
    {
        IRequest<PiggyBankResponse> request = NetworkSystem.HTTPRequester.PiggyBank();
        yield return request.WaitForResponse();
        if (request.isSuccess)
            NetworkSystem.HTTPHandler.Do(request.data!);
        // Reports in either case, after a successful reply has been handled, so the receiver works
        // with the new data.
        onResult(new Result(request.isSuccess, request.ErrorText()));
    }

    /// <summary>
    /// The invariant culture gives "$4.99" for 4.99 whatever the device's language.
    /// </summary>
    static string Price(string format, float price) => string.Format(CultureInfo.InvariantCulture, format, price);

    IEnumerator OpenRoutine()
    {
        yield return null;
        UpdateDisplays();
        animator.SetTrigger(IsMax ? ANIM_TRIGGER_MAX : ANIM_TRIGGER_NORMAL);
    }

    void UpdateDisplays()
    {
        // Also turns the button on again after a purchase, when RestoreBank calls this.
        purchaseButton.Interactable = true;
        coinText.Content = piggyBank.Coin.ToComma();
        // At a usual price of 9.99 and a sale price of 4.99, a sale shows 4.99 here and 9.99 in
        // salePriceText. Without a sale, 9.99 stands here and the other text is empty.
        priceText.Content = Price(priceFormat, IsSale ? piggyBank.SalePrice : piggyBank.Price);
        salePriceText.Content = IsSale ? Price("${0}", piggyBank.Price) : "";
        saleDiplayObjectList.ForEach(view => view.SetActive(IsSale));
    }

    /// <summary>The popup stays until the coins have arrived, since only their arrival books them.</summary>
    IEnumerator PurchaseRoutine()
    {
        // Blocks a second purchase and leaving. On success the buttons come back at different
        // points: the purchase button in UpdateDisplays, the close button at the end of
        // ConsumeAndResetRoutine.
        purchaseButton.Interactable = closeButton.Interactable = false;
        // Left from an earlier purchase, the amount would be collected a second time in test mode,
        // where nothing sets it anew.
        boughtCoins = 0;
        if (!useLocalTest)
        {
            PurchaseSystem purchases = PurchaseSystem.Instance;
            yield return purchases.Purchase(piggyBank.ProductID, null, null, -1, "", null, false);
            // Any outcome but success gives both buttons back and leaves the bank unbroken.
            if (!purchases.IsSuccess)
            {
                purchaseButton.Interactable = closeButton.Interactable = true;
                yield break;
            }
            boughtCoins = purchases.GetRewardData(RewardType.coin)?.value ?? 0;
        }
        // The routine ends here. The rest waits for the animation to call ConsumeAndReset, and
        // without that call the close button would stay off.
        animator.SetTrigger(ANIM_TRIGGER_COLLECT);
    }

    IEnumerator ConsumeAndResetRoutine()
    {
        // With nothing to book, the coin flight is skipped and the bank is restored right away.
        if (boughtCoins > 0)
            yield return CollectCoin();
        yield return RestoreBank();
        // Reached after a failed reload too, so the player can still leave.
        closeButton.Interactable = true;
    }

    IEnumerator CollectCoin()
    {
        if (!isCollectorReady)
            rewardCollector.Init();
        isCollectorReady = true;
        rewardCollector.Reset();
        rewardCollector.Setup([RewardInfo.New(RewardType.coin, boughtCoins)], SimpleRewardItemValueType.Verbose, isKeepLayout: false);
        yield return rewardCollector.CollectRoutine();
        rewardCollector.Reset();
    }

    IEnumerator RestoreBank()
    {
        // Starts as a success because test mode loads nothing; otherwise LoadBank's answer
        // replaces it.
        Result result = new(true);
        if (!useLocalTest)
            yield return LoadBank(answer => result = answer);
        if (!result.isSuccess)
        {
            // Without fresh data the bank isn't reset, and Close is handed over as the error
            // popup's callback.
            Popups.Error(result.message, ErrorPopup.ActionType.None, Close);
            yield break;
        }
        animator.SetTrigger(ANIM_TRIGGER_RESET);
        UpdateDisplays();
    }
}
