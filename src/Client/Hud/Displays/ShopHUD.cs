/*
 * Picks one of four faces for the shop button from whether coins are on sale and whether there is
 * a deal, and fills in that face's texts. The deal's timer calls CheckDeal, a change of the sale
 * calls CheckShopStatus, and the bonus timer switches the free coins sign. The shop and deal are
 * held from OnEnable until Unsubscribe, so the handlers leave the objects they were added to.
 */
namespace Keltro.UI;

using System.Globalization;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The face of the shop button: a sale, a deal and its time, and whether free coins are waiting.</summary>
public class ShopHUD : Component
{
    const string StateParameter = "State";

    [Plays(StateParameter)] public Animator stateAnim;
    public Text dealTimeText;
    public Text dealTimeTextWithSale;
    public Text saleValueText;
    public Text saleValueTextWithDeal;
    public SceneObject freeBonusObject;

    ShopState currentState;
    MyDeal? deal;
    MyShop? shop;

    public enum ShopState
    {
        None = 0,
        Shop = 1,
        Sale = 2,
        ShopDeal = 3,
        SaleDeal = 4,
    }

    public void CheckDeal()
    {
        // Comes first, since the state decides which of the two time texts is written.
        CheckShopStatus();
        string time = MyInfo.Deal.RemainingSec.ToSummaryDHMS();
        if (currentState == ShopState.ShopDeal)
            dealTimeText.Content = time;
        else if (currentState == ShopState.SaleDeal)
            dealTimeTextWithSale.Content = time;
    }

    public void CheckShopStatus()
    {
        bool isSale = MyInfo.Shop.CoinSale.IsInSale;
        ShopState next = (isSale, MyInfo.Deal.HasDeal) switch
        {
            (false, false) => ShopState.Shop,
            (true, false) => ShopState.Sale,
            (false, true) => ShopState.ShopDeal,
            (true, true) => ShopState.SaleDeal,
        };
        // The timer comes through here too, so the animator and the multiplier are touched only
        // when the face changes.
        if (next == currentState)
            return;
        currentState = next;
        stateAnim.SetInt(StateParameter, (int)next);
        // The invariant culture keeps the decimal point a dot: 1.5 gives X1.5 in any language.
        string multiplier = string.Create(CultureInfo.InvariantCulture, $"X{MyInfo.Shop.CoinSale.Multiplier:G}");
        if (next == ShopState.Sale)
            saleValueText.Content = multiplier;
        else if (next == ShopState.SaleDeal)
            saleValueTextWithDeal.Content = multiplier;
    }

    protected override void OnEnable()
    {
        (deal, shop) = (MyInfo.Deal, MyInfo.Shop);
        deal.onRemainingSec += CheckDeal;
        shop.CoinSale.onSaleStateChanged += CheckShopStatus;
        shop.Bonus.onRemainingSec += OnFreeBonusRemainingSec;
        // The events only tell of what comes later, so the present values are applied by hand here
        // and in CheckDeal.
        OnFreeBonusRemainingSec(shop.Bonus.RemainingSec);
        CheckDeal();
    }

    protected override void OnDisable() => Unsubscribe();

    protected override void OnDestroy() => Unsubscribe();

    /// <summary>
    /// Only exactly zero seconds shows the sign.
    /// </summary>
    void OnFreeBonusRemainingSec(long seconds) => freeBonusObject.SetActive(seconds == 0);

    void Unsubscribe()
    {
        if (deal is not null)
            deal.onRemainingSec -= CheckDeal;
        if (shop is not null)
        {
            shop.CoinSale.onSaleStateChanged -= CheckShopStatus;
            shop.Bonus.onRemainingSec -= OnFreeBonusRemainingSec;
        }
        (deal, shop) = (null, null);
        // CheckShopStatus never arrives at None, so the next enabling sends the state to the
        // animator again.
        currentState = ShopState.None;
    }
}
