namespace Keltro;

using System.Collections;
using Keltro.Popup;
using Keltro.User;
using SlotGame;

/// <summary>Announces a sale of coins, once a day.</summary>
public class AdminSaleSystem : SceneSingleton<AdminSaleSystem>
{
    const string KEY_DONT_SHOW_TIMESTAMP = "k_dont_show_sale";

    MyShopCoinSale? sale;
    uint saleID;
    bool isPopupVisible;

    public DontShowSetting DontShowSetting { get; } = new(KEY_DONT_SHOW_TIMESTAMP);

    public bool HasData => MyInfo.Shop.CoinSale.IsInSale;

    /// <summary>For scenes that show the shop without a server.</summary>
    public bool RunAsFake { get => KeltroLink.RunAsFake; set => KeltroLink.RunAsFake = value; }

    /// <summary>Listens to the sale of the player there is now; another account brings another.</summary>
    public void Initialize()
    {
        if (sale == MyInfo.Shop.CoinSale)
            return;
        sale?.onSaleDataUpdated -= OnSaleDataUpdated;
        sale = MyInfo.Shop.CoinSale;
        sale.onSaleDataUpdated += OnSaleDataUpdated;
        OnSaleDataUpdated();
    }

    public IEnumerator Show()
    {
        Initialize();
        if (!isPopupVisible || DontShowSetting.Hides(saleID))
            yield break;

        // Also when the popup can't be had: the lobby would else ask for it again and again.
        yield return Popups.AdminSale(null).Async().WaitForClose();
        DontShowSetting.Set(saleID);
        DontShowSetting.Save();
        yield return KeltroLink.OpenShop();
    }

    void OnSaleDataUpdated()
    {
        saleID = sale!.ID;
        isPopupVisible = sale.IsPopupVisible;
        DontShowSetting.Load();
    }
}
