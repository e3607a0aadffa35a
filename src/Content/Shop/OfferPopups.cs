/*
 * Builds the popups for offers and coupons, the list of extra benefits with the button that opens
 * it, and the popup for a player who lacks something. Each bundle's delegate calls a builder,
 * which makes the popup from its template, draws it and leaves the controls in the popup's fields.
 * Offer and Coupon both start from PictureWindow and place their words by the numbers that
 * OfferPictures paints with, so text and picture have to change together. The others draw an
 * ordinary window.
 */
namespace Pelmora.Content;

using Keltro;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;

/// <summary>Offers and coupons: numbers and buttons over a picture of <see cref="OfferPictures"/>.</summary>
public static class OfferPopups
{
    /// <summary>
    /// Each line pairs a category with its look, its motto and the colour of its seal. After names
    /// the shop's bundle as the one that this follows.
    /// </summary>
    public static readonly ContentBundle Offers = new("popup_offer", bundle =>
    {
        bundle.Add(Offer(OfferSystem.CATEGORY_STARTER, OfferPictures.Starter, "ONLY ONCE, FOR NEW DIVERS", Tone.Red));
        bundle.Add(Offer(OfferSystem.CATEGORY_ALLIN, OfferPictures.AllIn, "DON'T LET THE REELS REST", Tone.Green));
        bundle.Add(Offer(OfferSystem.CATEGORY_EVENT, OfferPictures.Event, "FOR A SHORT TIME ONLY", Tone.Pink));
        bundle.Add(Offer(OfferSystem.CATEGORY_BIGWIN, OfferPictures.BigWin, "KEEP THE STREAK GOING", Tone.Purple));
        bundle.Add(Offer(OfferSystem.CATEGORY_OCEAN, OfferPictures.Ocean, "MAKE YOURSELF AT HOME", Tone.Coral));
        bundle.Add(Offer(OfferSystem.CATEGORY_SWIMMER, OfferPictures.Swimmer, "FOR YOUR NEW FRIEND", Tone.Blue));
    })
    { After = "popup_shop" };

    public static readonly ContentBundle OneCoupon = new("popup_coupon_1", bundle => bundle.Add(Coupon(1)));

    public static readonly ContentBundle TwoCoupons = new("popup_coupon_2", bundle => bundle.Add(Coupon(2)));

    /// <summary>
    /// The button comes in the same bundle as the popup.
    /// </summary>
    public static readonly ContentBundle Extras = new(ExtraBenefitsPopup.Bundle, bundle =>
    {
        bundle.Add(ExtraList());
        ExtraBenefitsButton button = Template.Ui<ExtraBenefitsButton>(76, 96);
        button.RoundButton("plus", Tone.Purple, 62).At(0, 14).Click(button.Open);
        button.Label("EXTRA", 20).At(0, -32);
        bundle.Add(button);
    });

    public static readonly ContentBundle NeedMore = new("popup_needmore", bundle => bundle.Add(Lacking()));

    /// <summary>
    /// The category settles the popup's ID; the look settles the picture and, by its Side, where
    /// everything goes. Starter has Side 1, so its words stand at 196 and its hero at -250. AllIn
    /// has Side -1, so they stand at -196 and 250.
    /// </summary>
    static OfferPopup Offer(string category, OfferPictures.Look look, string motto, Tone seal)
    {
        OfferPopup popup = Template.Ui<OfferPopup>(Popups.GetOfferPopupID(category));
        RectTransform window = popup.PictureWindow(look, 0.8f, popup.AddExtraBenefits, out popup.loader, out popup.animator);
        RectTransform words = window.Box("words").At(look.Side * OfferPictures.WordsX, 0);
        words.Label(motto, 22).At(0, 92).Tinted(ShopParts.Pale);
        words.Amount(Art.Coin(), "999,999,999", out Text coins, 48).At(6, 34);
        popup.coinText = coins;

        // The row starts empty and is handed over as the container. The items themselves are made
        // in a hidden box, so none of them shows on the popup as it is built.
        HorizontalLayout benefits = words.Row(8, "benefits").At(0, -58);
        popup.benefitContainer = benefits.RectTransform;
        AddBenefitItems(popup, popup.Box("templates").Hidden());

        popup.wasPriceText = words.Struck("$99.99", 26, 92).At(-58, -128);
        popup.priceText = words.Number("$99.99", 32).At(54, -128);
        // The box breathes, not the button, so the button's own size and scale stay as they are
        // set.
        Button buy = popup.buyButton = words.Box("buy").At(0, -190).Breathing(0.04f, 1.2f).PriceButton(Tone.Green, 290, 40, out Text price).Click(popup.OnBuyClick);
        buy.Sized(290, 86);
        popup.buyButtonText = price;

        // The same sum as in DrawPicture, without Width / 2, because places in the window count
        // from its middle.
        float heroX = -look.Side * OfferPictures.HeroX;
        // Always on the hero's outer side, away from the words: at -400 for Side 1 and at 400 for
        // Side -1. The height differs between the two as well.
        window.MoreSeal(seal, 156, out Text more).At(heroX - look.Side * 150, look.Side > 0 ? 176 : 120);
        popup.moreText = more;
        Text time = popup.remainTimeText = window.Label("2DAYS LEFT", 24).At(heroX + 14, -250, 140, 32);
        Image plate = window.Picture(Art.Plate(Tone.Deep), 210, 52).At(heroX, -252);
        plate.Picture(Art.Icon("stopwatch", 64), 44, 44).At(-78, 3);
        // The label is made before its plate and would lie under it, so it is moved to the front.
        time.Transform.SetAsLastSibling();
        popup.openSFX = popup.Sound(Sounds.Magic);
        return popup;
    }

    /// <summary>
    /// Makes one item for each kind of benefit and gives it to the popup's matching field. The
    /// pearl and ticket boosters use the plain pearl and ticket with a "2x" badge, which tells them
    /// from the pearls and tickets themselves.
    /// </summary>
    static void AddBenefitItems(OfferPopup popup, Component templates)
    {
        const float Size = 70;
        popup.itemGolden = Item(RewardArt.Icon(RewardType.golden));
        popup.itemObsidian = Item(RewardArt.Icon(RewardType.obsidian));
        popup.itemPearl = Item(RewardArt.Icon(RewardType.pearl));
        popup.itemTicket = Item(RewardArt.Icon(RewardType.ticket));
        popup.itemXPBooster = Item(RewardArt.Icon(RewardType.xp_booster));
        popup.itemPearlBooster = Item(Art.Pearl(), isDoubled: true);
        popup.itemTicketBooster = Item(Art.Ticket(), isDoubled: true);
        // No fixed picture: the item gets a set of VIP emblems, and the toggle that comes with
        // them goes into the item's field.
        popup.itemVipPoint = Item(null);
        popup.itemVipPoint.classVisibleToggle = popup.itemVipPoint.VipEmblems(Size).At(0, 14);

        // Adds from back to front, so the badge lies over the picture and the text over both.
        OfferBenefitItem Item(Sprite? picture, bool isDoubled = false)
        {
            OfferBenefitItem item = templates.Child<OfferBenefitItem>("benefit").Sized(80, 96);
            if (picture is not null)
                item.Picture(picture, Size, Size).At(0, 14);
            if (isDoubled)
                item.Picture(Art.Badge(), 34, 32).At(22, -4).Label("2x", 17);
            item.valueText = item.Label("120min", 24).At(0, -32, 78, 30);
            return item;
        }
    }

    /// <summary>Both layouts have a place for either slot, and show those that the coupons will get.</summary>
    static CouponPopup Coupon(int count)
    {
        // The count is part of the template's name, CouponPopup_1 or CouponPopup_2, and sets the
        // layout below.
        CouponPopup popup = Template.Ui<CouponPopup>($"CouponPopup_{count}");
        RectTransform window = popup.PictureWindow(OfferPictures.Coupon, 0, null, out popup.imageLoader, out popup.animator);
        RectTransform words = window.Box("words").At(OfferPictures.WordsX, 0);
        // A single coupon is shown larger and a little higher, above the line of text that only
        // this layout has.
        VerticalLayout slots = words.Column(4, "slots").At(0, count == 1 ? 10 : -12).Scaled(count == 1 ? 1.45f : 1.1f);
        // The slots are made in order from 0, so a slot's number is also its index in
        // couponPresets.
        popup.couponPresets = [.. Enumerable.Range(0, MyShopCoinCoupon.TOTAL_PRESET_COUNT).Select(slot => slots.CouponSlot(slot, isChosen: false))];
        if (count == 1)
            words.Label("MORE COINS IN THE SHOP, AT THE SAME PRICE", 20).At(0, -98, 420, 28).Tinted(ShopParts.Pale);
        popup.redeemButton = words.Box("redeem").At(0, -180).Breathing(0.04f, 1.2f).Button("REDEEM", Tone.Green, 280).Click(popup.Redeem);
        popup.openSFX = popup.Sound(Sounds.Magic);
        return popup;
    }

    static ExtraBenefitsPopup ExtraList()
    {
        ExtraBenefitsPopup popup = Template.Ui<ExtraBenefitsPopup>();
        Image window = popup.Window("EXTRA BENEFITS", 760, 470, Tone.Purple);
        window.Rays(Color.Hex("ffd98a70"), 560).At(0, -30);
        window.Sparkles(620, 300, 6).At(0, -30);
        window.Label("ALSO IN THIS PACK", 26).At(0, 152);
        // Four cells of 166 with three gaps of 10 make 694, inside the window's 760. The eight
        // kinds fill two rows, so a ninth would start a third.
        GridLayout grid = window.Grid(166, 164, 4, 10).At(0, -36);
        (RewardType Kind, string Name)[] kinds =
        [
            (RewardType.lounge_point, "LOUNGE POINTS"), (RewardType.vip_point, "VIP POINTS"), (RewardType.golden, "GOLDEN CHEST"), (RewardType.obsidian, "OBSIDIAN CHEST"),
            (RewardType.xp_booster, "XP BOOST"), (RewardType.pearl_booster, "SEA BOOST"), (RewardType.pearl, "PEARLS"), (RewardType.ticket, "TICKETS"),
        ];
        foreach ((RewardType kind, string name) in kinds)
        {
            ExtraBenefitsItem item = grid.Child<ExtraBenefitsItem>($"{kind}");
            // The item carries its kind, so it can be found in popup.items by that and not by its
            // place.
            item.rewardType = kind;
            item.Picture(Art.Panel(Tone.Blue), 166, 164);
            item.Picture(RewardArt.Icon(kind), 108, 108).At(0, 16).Breathing();
            item.Label(name, 20).At(0, -56, 146, 26);
            popup.items.Add(item);
        }
        return popup;
    }

    static NeedMorePopup Lacking()
    {
        NeedMorePopup popup = Template.Ui<NeedMorePopup>();
        Image window = popup.Window("OH NO!", 720, 500);
        // Only the opening words. The names of what is missing are kept with the icons, in each
        // IconInfo.
        popup.title = "NEED MORE";
        popup.titleText = window.Title("NEED MORE COINS & PEARLS", 38).At(0, 150, 620, 50);
        window.Glow(ShopParts.Warm, 380).At(0, 40).Twinkling(0.6f);
        HorizontalLayout icons = window.Row(24, "icons").At(0, 40);
        popup.coinIcon = Icon(RewardType.coin, "COINS");
        popup.pearlIcon = Icon(RewardType.pearl, "PEARLS");
        popup.ticketIcon = Icon(RewardType.ticket, "TICKETS");
        popup.descriptionText = window.Words("", 580, 70, 24).At(0, -76);
        popup.descriptionText.Align = TextAlign.MiddleCenter;
        // Both views put their button on the same spot, so only one can be shown at a time. Each
        // keeps the description that belongs to its button, and descriptionText starts out empty.
        popup.buyCoinsView = View("BUY COINS", popup.BuyCoins, "The shop has coins by the handful\nand by the hoard.");
        popup.playSlotView = View("PLAY SLOTS", popup.PlaySlot, "Spin the slots to earn more, then come back for it!");
        return popup;

        // Keeps the scene object and not the picture, so a whole icon can be switched on or off,
        // and the name goes with it.
        NeedMorePopup.IconInfo Icon(RewardType kind, string name) => new() { icon = icons.Picture(RewardArt.Icon(kind, 150)).Swaying().SceneObject, name = name };

        NeedMorePopup.ViewInfo View(string words, Action click, string description) =>
            new() { button = window.Button(words, Tone.Green, 280).At(0, -168).Click(click).SceneObject, description = description };
    }
}
