/*
 * Buys coins, a booster, a deal, the piggy bank and an offer after running dry, and compares the
 * wallet with what each promised. Amounts are read from the screen or from MyInfo before paying,
 * since a purchase changes both. The order matters: the coupon is redeemed first, a small pack
 * must leave it alone, and the larger one uses it up and brings the silver class. Later purchases
 * may raise the class again, which PassNewClass allows for.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using orvane.Client.IAP;
using Pelmora.Engine;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Players;
using SlotGame.UI;

/// <summary>A player buys one of everything, on a day with a sale.</summary>
sealed class ShopJourney(Traveller player) : Shopper(player)
{
    const int MachineWithFeatureToBuy = 1066;

    protected override bool MeetsOffers => true;

    public override void Prepare(Player newcomer)
    {
        Progress.Raise(newcomer, 30);
        newcomer.VipPoints = 0;
        // Twice the full amount is saved from the start, so BreakPiggyBank meets a full bank
        // without any spins to fill it.
        newcomer.Store.Saved = 2 * PiggyTable.Full;
        newcomer.Store.PiggyFullAt = Now.ToUnixTimeSeconds();
        newcomer.Store.CouponDays[CouponTable.All[0].Id] = int.MaxValue;
    }

    public override void Run()
    {
        // The clock moves before the login, so that everything the client loads belongs to this
        // day, with the sale prices that are checked later.
        Now = Beginning.AddDays(2);
        Player.Press("PLAY AS GUEST", LoadingTime);
        See<CouponPopup>("coupon");
        Player.Press("REDEEM", Soon);
        ShopPopup shop = See<ShopPopup>("shop", 2.5);
        TakeFreeCoins();
        BuyCoins(shop);
        BuyBooster(shop);
        Leave(shop);
        Leave(See<OfferPopup>("starter offer"));
        Leave(See<OfferPopup>("event offer"));
        Leave(See<VipOpenPopup>("VIP club"));
        AwaitLobby();
        Player.Look("lobby", 1);
        BuyDeal();
        BreakPiggyBank();
        RunDry();
    }

    void TakeFreeCoins()
    {
        // Both are read before the press, because collecting changes the balance and may change
        // the bonus on show.
        long before = MyInfo.Coin, free = MyInfo.Shop.Bonus.Coin;
        Player.Press("COLLECT", Soon);
        Player.Look("free coins", 0.9);
        CheckWallet();
        Player.Check("the coins with the free ones", before + free, MyInfo.Coin);
    }

    /// <summary>The coupon is for packs from $19.99 on. The third is one, and brings a new class.</summary>
    void BuyCoins(ShopPopup shop)
    {
        ShopCoinItem handful = Product<ShopCoinItem>(shop, ShopProductItemType.Coin, 5);
        // Noted before the cancelled checkout, not after it. Coins given by mistake for the
        // cancelled try would make the sum at the end too high.
        long before = MyInfo.Coin;
        Player.Press("the handful", handful.buyButton, Soon);
        BillingPopup counter = See<BillingPopup>("checkout");
        Player.Press("CANCEL", Soon);
        AwaitClosed(counter);
        Player.Pass(0.5);
        long promised = handful.coinText!.GetNumber();
        Buy(handful.buyButton, "coins");
        Player.Check("the coins after a cancelled and a bought handful", before + promised, MyInfo.Coin);
        Player.Check("the coupons after a pack that is too small", 1, ReadOnServer(books => books.Store.Coupons.Count));
        Player.Pass(1.5);

        ShopCoinItem pot = Product<ShopCoinItem>(shop, ShopProductItemType.Coin, 2);
        before = MyInfo.Coin;
        promised = pot.coinText!.GetNumber();
        // Sale and coupon together must triple the pack's coinVip: 1,000,000 would be promised as
        // 3,000,000.
        Player.Check("the pot under sale and coupon", 3 * MyInfo.Shop.Coin.GetItemInfo(2)!.coinVip, promised);
        Buy(pot.buyButton, "coins with a coupon");
        Player.Check("the coins with the pot", before + promised, MyInfo.Coin);
        Player.Check("the coupons after the pot", 0, ReadOnServer(books => books.Store.Coupons.Count));
        Player.Check("the new class", "SILVER", See<VipLevelUpPopup>("new class", 1.6).vipClassText.Content);
        Player.Press("CHECK THE BENEFITS", Soon);
        Leave(See<VipBenefitPopup>("benefits"));
        Player.Look("shop in the new class", 3);
    }

    void BuyBooster(ShopPopup shop)
    {
        Player.Press("OFFERS", Soon);
        Player.Look("offers of the shop", 1);
        Player.Press("BOOSTERS", Soon);
        Player.Pass(1);
        Buy(Product<ShopBoosterItem>(shop, ShopProductItemType.Booster, 1).buyButton, "booster");
        PassNewClass();
        Player.Look("boosters", 2);
        // The item is looked up again after the purchase, so the check is on the button that shows
        // now.
        Player.Check("a booster that is sold out can be pressed", false, Product<ShopBoosterItem>(shop, ShopProductItemType.Booster, 1).buyButton.Interactable);
    }

    void BuyDeal()
    {
        Player.Press("DEAL", Soon);
        BuyOffer("deal");
        AwaitLobby();
    }

    void BreakPiggyBank()
    {
        Player.Press("the piggy bank", SceneObject.FindFirst<PiggyBankDisplay>()!.GetComponentInChildren<Button>()!, Soon);
        PiggyBankPopup bank = See<PiggyBankPopup>("full piggy bank");
        // Added up before paying, while the old bank still holds its coins. Afterwards a new bank
        // stands in its place.
        long expected = MyInfo.Coin + MyInfo.PiggyBank.Coin;
        Player.Check("the price on sale", "BREAK FOR $2.99", bank.priceText.Content);
        Pay(bank.purchaseButton);
        Player.Look("it bursts", 1.3);
        Player.Await("a new piggy bank", bank.CanBack, LoadingTime);
        Player.Look("new piggy bank", 1);
        CheckWallet();
        Player.Check("the coins with those of the bank", expected, MyInfo.Coin);
        Player.Press("the help", bank.GetComponentsInChildren<Button>().First(button => button.Name == "info"), Soon);
        Player.Look("piggy bank help", 0.6);
        Player.PressBackKey();
        // The back key may close the help and nothing more. The bank has to be open still, as it
        // is left on the next line.
        Player.Await("the back key closes the help alone", () => !bank.piggyBankInfoView.SceneObject.ActiveSelf, Soon);
        Leave(bank);
    }

    void RunDry()
    {
        // The coins go before the machine is entered, so it starts with an empty wallet and both
        // ways to the shop can be tried.
        ChangeOnServer(books => books.Coins = 0);
        Enter(MachineWithFeatureToBuy);
        Player.Press("the way to buy a feature", SceneObject.FindAll<Text>().First(text => text.Content.StartsWith("BUY", StringComparison.Ordinal) && Traveller.CanTouch(text)), Soon);
        Leave(See<ShopPopup>("too few coins for the feature", 2));
        AwaitMachine();
        // Without coins this press brings an offer instead of a spin. The Spin after the purchase
        // shows that the machine plays on.
        Player.Press("the spin button", Machine.MachineUI!.GetSpinButton(), Soon);
        BuyOffer("offer after running dry");
        AwaitMachine();
        Player.Look("machine with the shop's buttons", 1);
        Spin();
        CheckWallet();
    }

    void BuyOffer(string label)
    {
        OfferPopup offer = See<OfferPopup>(label);
        // The balance and the number on the offer are added before buying. The sum is compared
        // after the popup and any news of a class have closed.
        long expected = MyInfo.Coin + offer.coinText!.GetNumber();
        Buy(offer.buyButton, label + " bought");
        PassNewClass();
        AwaitClosed(offer);
        Player.Check($"the coins with the {label}", expected, MyInfo.Coin);
    }

    /// <summary>Enough purchases bring the next class, whichever it is that does.</summary>
    void PassNewClass()
    {
        // The news may come a little late or not at all. After the pause it is closed if it is
        // there, and its absence is no failure.
        Player.Pass(2);
        if (SceneObject.FindFirst<VipLevelUpPopup>() is { } news)
            Leave(news);
    }
}
