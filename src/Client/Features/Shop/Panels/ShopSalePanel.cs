/*
 * Shows whether a coin sale is on and how long it lasts. While enabled it listens to the sale
 * object: ticks rewrite the time, and a change of state updates the sign and is passed on through
 * OnSaleChanged. Show and Apply only trigger animations.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The sign of a running sale.</summary>
public class ShopSalePanel : BaseShopPopupContentPanel
{
    public SceneObject rootObject;
    public Text remainingText;
    public AnimatorParser applyAnimation;
    public AnimatorParser showAnimation;

    /// <summary>
    /// Remembered so that OnDisable unsubscribes from the object that OnEnable subscribed to.
    /// </summary>
    MyShopCoinSale? heard;

    public Action? OnSaleChanged { get; set; }

    public override void Reset() => SetVisible(MyInfo.Shop.CoinSale.IsInSale);

    public override IEnumerator UpdateContent(UpdateContentType updateType)
    {
        OnTimeUpdated();
        yield break;
    }

    /// <summary>
    /// Ends without waiting for the animation, so a caller that yields on it goes on almost at
    /// once.
    /// </summary>
    public IEnumerator Apply()
    {
        applyAnimation.SetTrigger();
        yield break;
    }

    public void Show() => showAnimation.SetTrigger();

    protected override void OnEnable()
    {
        heard = MyInfo.Shop.CoinSale;
        heard.onTimeUpdated += OnTimeUpdated;
        heard.onSaleStateChanged += OnSaleStateChanged;
    }

    protected override void OnDisable()
    {
        heard!.onTimeUpdated -= OnTimeUpdated;
        heard.onSaleStateChanged -= OnSaleStateChanged;
    }

    void SetVisible(bool value) => rootObject.SetActive(value);

    void OnSaleStateChanged()
    {
        // The sign is brought up to date first, so listeners already find it right.
        Reset();
        OnSaleChanged?.Invoke();
    }

    void OnTimeUpdated() => remainingText.Content = MyInfo.Shop.CoinSale.EndRemainingSec.ToSummaryDHMS("");
}
