namespace SlotGame.Popup;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>Asks whether the player really wants to buy the feature.</summary>
public class BuyFeaturePopup : PopupBehaviour
{
    public Text priceText;
    public Image? coinIcon;
    public Button cancelButton;
    public Button purchaseButton;

    /// <summary>One of them plays with a purchase.</summary>
    public List<SoundPlayer> purchaseSfxList = [];

    Action<bool>? onResult;

    /// <param name="onPurchase">Told whether the player has bought.</param>
    public void Initialize(SlotMachine.BuyFeatureOptions options, long price, Action<bool> onPurchase)
    {
        onResult = onPurchase;
        priceText.Content = (options.coinDisplay.popup ?? StringUtils.ToGeneralKMB)(price);
        coinIcon.ShowCoin(options.coinIconTexture);
        Bind(cancelButton, Cancel);
        Bind(purchaseButton, Purchase);
    }

    public void Purchase()
    {
        if (purchaseSfxList.Count > 0)
            Chance.Pick(purchaseSfxList).Play();
        Finish(true);
    }

    public void Cancel() => Finish(false);

    /// <summary>Neither button can be pressed again while the popup closes.</summary>
    void Finish(bool isBought)
    {
        cancelButton.Interactable = purchaseButton.Interactable = false;
        onResult?.Invoke(isBought);
        Close();
    }

    static void Bind(Button button, Action action)
    {
        button.clicked.RemoveAll();
        button.clicked.Add(action);
        button.Interactable = true;
    }
}
