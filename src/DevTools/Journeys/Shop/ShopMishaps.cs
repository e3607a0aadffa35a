/*
 * Makes the server refuse the shop's requests one at a time, then lets offers and a coupon run out
 * in front of the player, and at last lets him hurry away while coins are on their way. Fail is
 * the common path for a refusal: set the fault, ask, see the error, clear the fault, press OK, and
 * find the lobby with a correct wallet. As it closes everything, whatever the next step needs has
 * to be opened anew. LeapTo brings the clocks close to an end, so that running out can be watched.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Popup;
using Keltro.User;
using Nibo;
using orvane.Client.IAP;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Players;
using SlotGame;
using SlotGame.UI;

/// <summary>The server says no, and time runs out while the player looks on. He is told, and never stuck.</summary>
sealed class ShopMishaps(Traveller player) : Shopper(player)
{
    /// <summary>
    /// Enough refusals to outlast any tries that the client repeats by itself. The faults are
    /// cleared by hand once the error has been seen.
    /// </summary>
    const int AllTries = 99;

    public override void Prepare(Player newcomer) => Progress.Raise(newcomer, 30);

    public override void Run()
    {
        LogInAsGuest();
        ChangeOnServer(books => books.Store.Offers.Clear());
        Fail("shop", () => Popups.Shop(ShopProductItemType.Coin).Cache());
        Fail("profile", () => Popups.VipBenefit().Cache());
        OpenShop(ShopProductItemType.Coin);
        Fail("shop_bonus_claim", () => Player.Press("COLLECT", Soon));
        // Asked twice. The first request is refused and leaves no popup, and the second brings the
        // offer whose purchase is refused next.
        Fail("offer", () => Keltro.OfferSystem.Instance.OpenAllin(null));
        Keltro.OfferSystem.Instance.OpenAllin(null);
        OfferPopup offer = See<OfferPopup>("offer");
        Fail("offer_buy", () => Player.Press("the price", offer.buyButton, Soon));
        FailPiggyBank();
        OpenCoupon();
        Fail("coupon_claim", () => Player.Press("REDEEM", Soon));
        LetOffersRunOut();
        LetCouponRunOut();
        HurryAwayAfterPaying();
        HurryAwayWithBonus();
        BuyOverGift();
    }

    /// <summary>One OK takes the player back to the lobby, with the right coins.</summary>
    void Fail(string request, Action ask)
    {
        // Set before the request goes out, and cleared before OK is pressed, so that what the
        // return to the lobby asks for isn't refused as well.
        Server.Faults.Add(new(FaultKind.Refuse, request, AllTries));
        ask();
        Player.Await($"the error of {request}", () => Player.CanPress("OK"), LoadingTime);
        Player.Look($"{request} refused", 1);
        Server.Faults.Clear();
        Player.Press("OK", Soon);
        AwaitNoPopup($"everything closes after {request}");
        CheckWallet();
    }

    void FailPiggyBank()
    {
        Server.Faults.Add(new(FaultKind.Refuse, "piggy_bank", AllTries));
        Popups.PiggyBank();
        // This refusal shows no error to press away; the popup goes by itself. The pause keeps the
        // moment before it appears from being taken for its end.
        Player.Pass(1);
        AwaitNoPopup("a piggy bank that didn't come closes");
        Server.Faults.Clear();
        Popups.PiggyBank();
        PiggyBankPopup bank = See<PiggyBankPopup>("piggy bank");
        // Opening and breaking the bank fail under the same request name, so the bank must be on
        // the screen before Fail sets the fault again.
        Fail("piggy_bank", () => Pay(bank.purchaseButton));
    }

    void OpenCoupon()
    {
        // The server's note of this coupon is taken away, which lets it be claimed both in the
        // refused try and later in LetCouponRunOut.
        ChangeOnServer(books => books.Store.CouponDays.Remove(CouponTable.All[0].Id));
        Popups.Coupon1(new(new() { coupon_id = CouponTable.All[0].Id, coupon = [new() { bonus_rate = 50, coupon_target = CouponTable.AnyPurchase, cnt = 1 }] }));
        See<CouponPopup>("coupon");
    }

    void LetOffersRunOut()
    {
        ShopPopup shop = OpenShop(ShopProductItemType.Offer);
        // With ends at 100, 200 and 300, the leap to 100 must leave two offers and the leap to 300
        // none. The check for one less holds while no two offers share the earliest end.
        long[] ends = [.. Enumerable.Range(0, MyInfo.Shop.Offer.ItemCount).Select(index => MyInfo.Shop.Offer.GetItemInfo(index)!.endTs)];
        LeapTo(ends.Min());
        Player.Await("the first offer is gone", () => MyInfo.Shop.Offer.ItemCount == ends.Length - 1, Soon);
        Player.Look("one offer less", 1);
        Player.Check("the offers that show", ends.Length - 1, shop.GetComponentsInChildren<ShopOfferItem>().Count(item => item.SceneObject.ActiveInHierarchy));
        ChangeOnServer(SpareOffers);
        LeapTo(ends.Max());
        // A tab without offers can't stay open, so the shop has to turn to the coins by itself,
        // where the first pack must show its plain amount.
        Player.Await("the coins take the place of the offers", () => shop.product.TabIndex == (int)ShopProductItemType.Coin, Soon);
        Player.Look("no offer left", 1);
        Player.Check("the offers' tab can be pressed", false, Player.CanPress("OFFERS"));
        Player.Check("the first pack", MyInfo.Shop.Coin.GetItemInfo(0)!.coin, FirstPack(shop).coinText!.GetNumber());
        Leave(shop);
    }

    void LetCouponRunOut()
    {
        OpenCoupon();
        Player.Press("REDEEM", Soon);
        AwaitNoPopup("the coupon is taken");
        HurryToAnotherTab();
        ShopPopup shop = OpenShop(ShopProductItemType.Coin);
        ExtendBenefits(FirstPack(shop).benefitsBoard);
        // The coupon adds 50 percent: 1,000 coins become 1,000 * 3 / 2 = 1,500. Multiplying first
        // keeps the half that 3 / 2 in whole numbers would lose.
        Player.Check("the pack under the coupon", MyInfo.Shop.Coin.GetItemInfo(0)!.coin * 3 / 2, FirstPack(shop).coinText!.GetNumber());
        // The leap ends just before the coupon does, and the look that follows lets the last
        // seconds pass. Then the slot must be empty and the pack back at its plain amount.
        LeapTo(MyInfo.Shop.CoinCoupon.GetOne()!.expireTime);
        Player.Look("coupon run out", 4);
        Player.Check("the coupon's slot", CouponPresetState.Empty, shop.coupons.couponPresets[0].State);
        Player.Check("the pack without it", MyInfo.Shop.Coin.GetItemInfo(0)!.coin, FirstPack(shop).coinText!.GetNumber());
        Leave(shop);
    }

    /// <summary>The best coupon is chosen when the coins have shown how they grow.</summary>
    void HurryToAnotherTab()
    {
        Popups.Shop(ShopProductItemType.Coin).Cache();
        // The boosters are pressed as soon as loading ends, while the coins are still growing. On
        // the way back the pack must show the coupon's amount all the same.
        Player.Await("the coins begin to grow", () => SceneObject.FindFirst<ShopPopup>() is { IsInLoading: false }, LoadingTime);
        Player.Press("BOOSTERS", Soon);
        Player.Pass(1);
        Player.Press("COINS", Soon);
        ShopPopup shop = See<ShopPopup>("the coins at last", 4);
        Player.Check("the pack after a look at the boosters", MyInfo.Shop.Coin.GetItemInfo(0)!.coin * 3 / 2, FirstPack(shop).coinText!.GetNumber());
        Leave(shop);
    }

    void ExtendBenefits(ShopProductBenefitsBoard board)
    {
        // Counts afresh at each call, so the same question serves the folded and the extended
        // board.
        int Shown() => board.rewardItemRoot.GetComponentsInChildren<SimpleRewardItem>().Count();
        int atRest = Shown();
        Player.Press("the benefits", board.GetComponentInChildren<Button>()!, Soon);
        Player.Look("all benefits", 1);
        Player.Check("the benefits of the extended board", MyInfo.Shop.Coin.GetItemInfo(0)!.rewardInfos!.Count, Shown());
        // The board folds by itself after this time. It is waited out in full, and the count must
        // be the one from before the press.
        Player.Pass(board.extendingDuration);
        Player.Check("the benefits after a while", atRest, Shown());
        // Extended a second time and then left for another tab, the board must be folded on
        // return.
        Player.Press("the benefits", board.GetComponentInChildren<Button>()!, Soon);
        Player.Pass(0.5);
        Player.Press("BOOSTERS", Soon);
        Player.Pass(0.5);
        Player.Press("COINS", Soon);
        Player.Look("back from another tab", 1.5);
        Player.Check("the benefits after another tab", atRest, Shown());
    }

    static ShopCoinItem FirstPack(ShopPopup shop) => Product<ShopCoinItem>(shop, ShopProductItemType.Coin, 0);

    ShopPopup OpenShop(ShopProductItemType tab)
    {
        Popups.Shop(tab).Cache();
        return See<ShopPopup>($"shop, {tab}", 2.5);
    }

    /// <summary>The game has its last two seconds still to count.</summary>
    void LeapTo(long end)
    {
        Now = DateTimeOffset.FromUnixTimeSeconds(end);
        // With an end of 1,000, Now stands at 1,000 while the game's own clock is set to 998. By
        // the time the game finds the time up, the end has been reached by Now too.
        GlobalTime.Instance.SetTimeStamp(end - 2);
    }

    /// <summary>What the lobby announces next would lie over the coins, and the next thing that he buys would wait for them behind it.</summary>
    void HurryAwayAfterPaying()
    {
        ShopPopup shop = OpenShop(ShopProductItemType.Coin);
        Pay(Product<ShopCoinItem>(shop, ShopProductItemType.Coin, 5).buyButton);
        Player.Await("the counter closes", () => SceneObject.FindFirst<BillingPopup>() is null, Soon);
        // The condition presses back at each try, like a player who can't wait, until the coins
        // are shown. None of these presses may close the shop, which is checked next.
        Player.Await("the coins", () =>
        {
            BackButtonSystem.Instance.Back();
            return SceneObject.FindFirst<RewardViewPopup>() is not null;
        }, Soon);
        Player.Pass(1);
        Player.Check("the shop is still open behind the coins", true, shop.SceneObject.ActiveInHierarchy);
        Player.Press("COLLECT", Soon);
        // This purchase brings a new class. Its news has to be closed before the shop behind it
        // can be left.
        Leave(See<VipLevelUpPopup>("new class", 1.6));
        Player.Look("shop in the new class", 3);
        Leave(shop);
        CheckWallet();
    }

    void HurryAwayWithBonus()
    {
        // Setting the time of the last bonus to 0 makes the next one ready. It is done before the
        // shop opens, so the panel comes with a button to collect.
        ChangeOnServer(books => books.Store.BonusAt = 0);
        ShopPopup shop = OpenShop(ShopProductItemType.Coin);
        HurryAwayAfter(shop.GetComponentInChildren<ShopBonusPanel>()!.collectButton);
        Player.Check("the shop is still open", true, shop.SceneObject.ActiveInHierarchy);
        Leave(shop);
        CheckWallet();
    }

    /// <summary>A link's gift may come just before the shop opens, and the same view then has two things to show.</summary>
    void BuyOverGift()
    {
        const long Gift = 1_000;
        // The server gets the gift before its view opens, as the view itself adds nothing to the
        // server's books.
        ChangeOnServer(books => books.Coins += Gift);
        Popups.RewardView(RewardData.COIN, Gift, RewardViewPopup.OpenType.Normal, RewardViewPopup.Location.Normal);
        See<RewardViewPopup>("gift", 2.5);
        ShopPopup shop = OpenShop(ShopProductItemType.Coin);
        Pay(Product<ShopCoinItem>(shop, ShopProductItemType.Coin, 5).buyButton);
        AwaitWords("the gift");
        // Read while both the gift and the bought coins are waiting. From 5,000 the back key must
        // lead to exactly 6,000, so the purchase isn't taken along with the gift.
        long coins = MyInfo.Coin;
        Player.PressBackKey();
        Player.Await("the back key takes the gift", () => MyInfo.Coin == coins + Gift, Soon);
        AwaitWords("the coins");
        // The second reward is taken by touch where the first went by the back key, so both ways
        // are tried on the one view.
        Player.Press("the coins", Words()!, Soon);
        Player.Pass(0.5);
        Player.Look("shop after both", 4);
        Player.PressBackKey();
        // Once both rewards are gone, the same key has to close the shop. A view that still held
        // on to it would leave the shop open.
        Player.Await("the back key is the shop's again", () => !shop.SceneObject.ActiveInHierarchy, Soon);
        CheckWallet();

        void AwaitWords(string what)
        {
            // Words gives null while there is no view or no such text. The wait goes on until the
            // text is there and nothing lies over it.
            Player.Await(what, () => Words() is { } words && Traveller.CanTouch(words), Soon);
            Player.Look(what, 1);
        }

        static Text? Words() => SceneObject.FindFirst<RewardViewPopup>()?.GetComponentsInChildren<Text>().FirstOrDefault(text => text.Content == "COLLECT");
    }
}
