/*
 * Pairs level products with cards by position and sells the pressed one through the inherited Buy
 * routine, which calls the callback from Open after a success.
 */
namespace Keltro.Popup;

using Keltro.Net;
using Keltro.User;

/// <summary>Sells levels of the pass; products beyond its cards aren't offered.</summary>
public class MissionPassReachLevelPopup : MissionPassSellingPopup
{
    public List<MissionPassReachLevelItem> buyLevelItems = [];

    Action? onPurchased;

    public void Open(Action? onPurchased)
    {
        this.onPurchased = onPurchased;
        foreach ((int index, MissionPassReachLevelItem item) in buyLevelItems.Index())
        {
            // With three cards and two products, the third lookup gives null and that card is
            // hidden.
            MissionPassLevelProductInfo? info = MyInfo.MissionPassLevelProduct.Infos.ElementAtOrDefault(index);
            item.Init(OnBuyClick);
            item.SceneObject.SetActive(info is not null);
            if (info is not null)
                item.UpdateContent(info);
        }
    }

    public void OnBuyClick(MissionPassLevelProductInfo levelInfo)
    {
        // False while a purchase runs, so further presses are ignored.
        if (allowBackButton)
            StartRoutine(Buy(levelInfo.itemID, "", () => FakeHttpRequester.Instance.PurchaseMissionPassReachLevel(levelInfo.level, levelInfo.itemID), onPurchased));
    }
}
