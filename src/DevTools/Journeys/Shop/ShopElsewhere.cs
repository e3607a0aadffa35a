/*
 * Checks the shop's popups away from their usual place. First a purchase in the lobby raises the
 * player's class, then the same kinds of popup are opened over a portrait machine, and at last one
 * leads from the aquarium back to the lobby. Prepare leaves the player one point short of silver,
 * on which RiseInLobby depends. OpenOffer serves both the lobby and the machine, and each popup is
 * closed before the scene is used again.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Lobby;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Players;

/// <summary>A new class in the lobby's bar, the shop's screens over a machine that stands upright, and the way out of the aquarium.</summary>
sealed class ShopElsewhere(Traveller player) : Shopper(player)
{
    const int UprightMachine = 1050;

    public override void Prepare(Player newcomer)
    {
        Progress.Raise(newcomer, 40);
        // Finds the lowest number of points that counts as silver and takes one away. If silver
        // began at 100, the player would start with 99, and his first purchase would bring the new
        // class.
        newcomer.VipPoints = Enumerable.Range(1, int.MaxValue).First(points => VipTable.ClassFor(points) == (int)VipClassType.silver) - 1;
    }

    public override void Run()
    {
        LogInAsGuest();
        RiseInLobby();
        ShopUpright();
        GoHome();
        // The sea counts as cleaned at this very moment, set before the aquarium loads and reads
        // it.
        ChangeOnServer(books => books.Seas.CleanedAt = Now.ToUnixTimeSeconds());
        SceneSystem.LoadCurrentOcean();
        AwaitAsPlayer("the aquarium runs", () => SceneObject.FindFirst<OceanManager>() is { CurrentState: OceanManager.State.Execute }, LoadingTime);
        Popups.NeedMore(NeedMorePopup.ResourceType.Pearl | NeedMorePopup.ResourceType.Ticket);
        Player.Press("the way to the machines", See<NeedMorePopup>("need pearls").playSlotView.button.GetComponentInChildren<Button>()!, Soon);
        AwaitLobby();
    }

    void RiseInLobby()
    {
        Buy(OpenOffer().buyButton, "offer bought");
        See<VipLevelUpPopup>("new class", 1.6);
        // Kept from before the class changes, and pressed again at the end to show that the emblem
        // still works afterwards.
        Button emblem = SceneObject.FindFirst<VipIconDisplay>()!.GetComponentInChildren<Button>()!;
        Player.Press("CHECK THE BENEFITS", Soon);
        Player.Look("the emblem changes", 0.7);
        // The emblem changes first. Benefits that were already open at this point would cover it,
        // so none may be found until See waits for them.
        Player.Check("the benefits wait for the emblem", null, SceneObject.FindFirst<VipBenefitPopup>());
        VipBenefitPopup benefits = See<VipBenefitPopup>("benefits");
        Player.Check("the highlighted class", "silver", benefits.highlightVisibleToggle.ActiveObject?.Name);
        Leave(benefits);
        AwaitNoPopup("the offer closes");
        Player.Look("the new emblem", 1);
        Player.Press("the emblem", emblem, Soon);
        Leave(See<VipBenefitPopup>("benefits again"));
    }

    void ShopUpright()
    {
        Enter(UprightMachine);
        Popups.Shop(ShopProductItemType.Coin).Cache();
        Leave(See<ShopPopup>("shop", 2.5));
        // The machine has to be ready again between popups, or the next would open while the last
        // is still closing.
        AwaitMachine();
        OfferPopup offer = OpenOffer();
        Buy(offer.buyButton, "bought upright");
        AwaitMachine();
        Popups.PiggyBank();
        Leave(See<PiggyBankPopup>("piggy bank"));
        Popups.VipLevelUp(null);
        Leave(See<VipLevelUpPopup>("class", 1.6));
        Popups.VipBenefit();
        Leave(See<VipBenefitPopup>("benefits"));
        Popups.VipResetDetail();
        Leave(See<VipResetDetailPopup>("carried over"));
        Popups.PurchaseFail("1234");
        Leave(See<PurchaseFailPopup>("failed"));
        AwaitMachine();
        Player.Look("machine", 1);
    }

    OfferPopup OpenOffer()
    {
        // The server's note of this offer is removed first, so that it can be had a second time:
        // once in the lobby, once over the machine.
        ChangeOnServer(books => books.Store.Offers.Remove("offer.allin"));
        OfferSystem.Instance.OpenAllin(null);
        return See<OfferPopup>("offer");
    }
}
