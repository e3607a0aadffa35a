/*
 * Shared steps for journeys that open shop popups, pay and check what the payment brought. Buy
 * runs the whole path: Pay presses the price and confirms at the counter, See waits for the reward
 * view, and then the wallet and VIP values held by the client are compared with the server's
 * books. The waits are bounded by Soon or LoadingTime, and one that runs out throws and so ends
 * the journey.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.User;
using orvane.Client.IAP;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data;
using SlotGame.Popup;

/// <summary>The steps of those who buy things.</summary>
abstract class Shopper(Traveller player) : Journey(player)
{
    protected const double Soon = 10;

    /// <summary>Whatever else the lobby may announce has journeys of its own.</summary>
    public override ServerOptions Arrange(ServerOptions usual) => usual with
    {
        Features = usual.Features with { Notices = false, DailyBonus = false, WelcomeBack = false, DailyMissions = false, MissionPass = false, ClamHarvest = false },
    };

    /// <summary>
    /// The tab's enum value doubles as its index in listViews. Nothing waits here, so the item must
    /// already be active in the list, or the lookup throws.
    /// </summary>
    protected static T Product<T>(ShopPopup shop, ShopProductItemType tab, int index) where T : BaseShopProductItem =>
        shop.product.listViews[(int)tab].listView.GetActiveItem(index)!.GetComponentInChildren<T>()!;

    /// <summary>Waits until it has opened, and keeps a picture of it.</summary>
    protected T See<T>(string label, double after = 1.2) where T : PopupBehaviour
    {
        Player.Await(label, () => SceneObject.FindFirst<T>() is not null && !Popups.IsLoading(), LoadingTime);
        Player.Look(label, after);
        return SceneObject.FindFirst<T>()!;
    }

    /// <summary>By its cross.</summary>
    protected void Leave(PopupBehaviour popup)
    {
        // Found by the object name "close"; a popup without such a button throws at First, before
        // any waiting.
        Player.Press($"the cross of {popup.Name}", popup.GetComponentsInChildren<Button>().First(button => button.Name == "close"), Soon);
        AwaitClosed(popup);
    }

    protected void AwaitClosed(PopupBehaviour popup) => Player.Await($"{popup.Name} closes", () => !IsOpen(popup), LoadingTime);

    protected void AwaitNoPopup(string what) => Player.Await(what, () => PopupSystem.Instance.Count == 0 && !Popups.IsLoading(), Soon);

    protected void Pay(Button price)
    {
        Player.Press("a price", price, Soon);
        Player.Await("the counter", () => SceneObject.FindFirst<BillingPopup>() is not null, Soon);
        Player.Pass(0.6);
        Player.Press("BUY", Soon);
    }

    /// <summary>Pays, and takes what has come.</summary>
    protected void Buy(Button price, string label)
    {
        Pay(price);
        RewardViewPopup view = See<RewardViewPopup>(label, 2.5);
        Player.Press("the rewards", view.GetComponentsInChildren<Text>().First(text => text.Content == "COLLECT"), Soon);
        // A purchase can raise the VIP class, and then the level-up popup ends this wait even if
        // the reward view is still open. Closing that popup is left to the caller.
        Player.Await("the rewards are taken", () => !IsOpen(view) || SceneObject.FindFirst<VipLevelUpPopup>() is not null, LoadingTime);
        CheckWallet();
        // Cast to int because Check uses Equals on boxed values, where an enum is not equal to an
        // int of the same number.
        Player.Check("the VIP class", ReadOnServer(books => VipTable.ClassFor(books.VipPoints)), (int)MyInfo.VipClass.Type);
        Player.Check("the VIP points", ReadOnServer(books => books.VipPoints), MyInfo.VipClass.Xp);
    }

    /// <summary>
    /// Exists comes first, so the SceneObject of a destroyed popup is not asked. One that is only
    /// deactivated, by itself or through a parent, counts as closed too.
    /// </summary>
    static bool IsOpen(PopupBehaviour popup) => popup.Exists() && popup.SceneObject.ActiveInHierarchy;
}
