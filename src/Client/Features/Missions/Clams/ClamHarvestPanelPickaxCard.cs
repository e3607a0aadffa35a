/*
 * Shows one purchase offer and passes it to the callback when it is bought. Init sets the
 * callback, which Reset leaves in place, and UpdateContent stores the offer. Buy marks the card as
 * selected, which is how the purchase layer finds the card that the pickaxes fly from.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The card of one package of pickaxes.</summary>
public class ClamHarvestPanelPickaxCard : Component
{
    public VisibleToggle pickaxVisibleToggle;
    public AnimatorParser collectAnimation;
    public AnimatorParser startAnimation;
    public Text countText;
    public Text priceText;
    public Button buyButton;

    Action<ClamHarvestPurchaseItemInfo>? onBuy;

    public bool IsSelected { get; set; }
    public ClamHarvestPurchaseItemInfo? PurchaseItemInfo { get; private set; }

    public void Init(Action<ClamHarvestPurchaseItemInfo>? onBuy) => this.onBuy = onBuy;

    public void Reset()
    {
        BuyButtonInteractable(true);
        IsSelected = false;
        PurchaseItemInfo = null;
        countText.Content = priceText.Content = "";
    }

    public void UpdateContent(ClamHarvestClamType clamType, ClamHarvestPurchaseItemInfo purchaseItemInfo)
    {
        PurchaseItemInfo = purchaseItemInfo;
        pickaxVisibleToggle.TurnOnByNameInMultiple(clamType.ToString());
        countText.Content = $"{purchaseItemInfo.val}";
        priceText.Content = purchaseItemInfo.priceCurrency;
        startAnimation.SetTrigger();
    }

    public void Buy()
    {
        // After Reset and until UpdateContent the card has no offer, so a click does nothing.
        if (PurchaseItemInfo is null)
            return;
        // The mark and the button are set before the callback runs, so that whatever it does to
        // them, such as freeing the buttons, isn't overwritten here.
        IsSelected = true;
        BuyButtonInteractable(false);
        onBuy?.Invoke(PurchaseItemInfo);
    }

    public void BuyButtonInteractable(bool value) => buyButton.Interactable = value;
}
