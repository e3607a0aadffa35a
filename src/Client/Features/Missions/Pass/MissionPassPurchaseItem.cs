/*
 * Fills the card of one pass with its prices, worth and extra benefits, and hands presses to the
 * callbacks given to Init. UpdateContent stores the product and collects the benefits, but the
 * benefits button is only fetched from a shared pool when AddExtraBenefits runs. OnDisable gives
 * that button back. Init and UpdateContent both have to run before a press on buy can pass on a
 * product.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame.AssetBundle;

/// <summary>The card of one pass.</summary>
public class MissionPassPurchaseItem : Component
{
    public MissionPassProductType productType;
    public int worthInMultiple;
    public int worthInSingle;
    public Text worthText;
    public Button buyButton;
    public Text priceText;
    public SceneObject saleView;
    public Text saleText;
    public Text struckPriceText;
    public RectTransform extraBenefitsContainer;
    [Plays(Calls = [nameof(AddExtraBenefits)])] public Animator beginningAnim;

    /// <summary>
    /// Refilled by each UpdateContent and read later by AddExtraBenefits.
    /// </summary>
    readonly List<RewardInfo> extraBenefitsInfo = [];
    MissionPassProductInfo? productInfo;
    Action<MissionPassProductType, MissionPassProductInfo>? onBuyClick;
    Action<MissionPassProductType>? onInfoClick;
    ExtraBenefitsButton? extraBenefitsButton;

    public MissionPassProductType ProductType => productType;
    public bool Interactable { set => buyButton.Interactable = value; }

    static AssetBundleTemplatePoolSystem<ExtraBenefitsButton> ButtonPool => AssetBundleTemplatePoolSystem<ExtraBenefitsButton>.Instance;

    public void Init(Action<MissionPassProductType, MissionPassProductInfo> onBuyClick, Action<MissionPassProductType> onInfoClick)
    {
        this.onBuyClick = onBuyClick;
        this.onInfoClick = onInfoClick;
    }

    public void UpdateContent(MissionPassProductInfo productInfo)
    {
        this.productInfo = productInfo;
        // Both texts get the regular price; the sale price has its own text, and saleView is shown
        // only when that price is above zero.
        priceText.Content = struckPriceText.Content = MissionPassSellingPopup.PriceText(productInfo.price);
        saleText.Content = MissionPassSellingPopup.PriceText(productInfo.salePrice);
        saleView.SetActive(productInfo.salePrice > 0);
        Interactable = MyInfo.MissionPass.EndRemainingSec > 0;
        // A pass that is alone on sale may claim a different worth. With worthInMultiple 40 and
        // worthInSingle 60, two visible passes give $40 and one gives $60; a worthInSingle of 0
        // keeps $40 in both cases.
        worthText.Content = $"${(MyInfo.MissionPassProduct.VisibleInfos.Count == 1 && worthInSingle >= 1 ? worthInSingle : worthInMultiple)}";
        extraBenefitsInfo.Clear();
        if (productInfo.loungePoint >= 1)
            extraBenefitsInfo.Add(RewardInfo.New(RewardType.lounge_point, productInfo.loungePoint));
    }

    /// <summary>Called by the opening animation. A button that would lead to an empty list stays away.</summary>
    public void AddExtraBenefits()
    {
        if (extraBenefitsInfo.Count == 0)
            return;
        // A button that is already held is reused, so a repeated call only sets it up again.
        extraBenefitsButton ??= ButtonPool.Get(extraBenefitsContainer);
        extraBenefitsButton?.Setup(extraBenefitsInfo);
    }

    public void BuyClick() => onBuyClick?.Invoke(productType, productInfo!);

    public void InfoClick() => onInfoClick?.Invoke(productType);

    protected override void OnDisable()
    {
        // The field is cleared after the return, so that the next opening fetches a button anew
        // instead of using one that the pool may have lent elsewhere.
        if (extraBenefitsButton.Exists())
            ButtonPool.Return(extraBenefitsButton);
        extraBenefitsButton = null;
    }
}
