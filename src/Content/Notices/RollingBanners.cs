/*
 * Builds the lobby's rolling banner: a sideways list, a row of dots and one page template for each
 * kind of message. AddPage makes what all pages share, namely the picture, the sparkles and the
 * button plate, and the sale, offer, coupon and event pages add their own parts to its result. The
 * templates are kept in the banner's Ref fields. Pages without a picture of their own use the
 * banner's default sprite, so that has to be set before the first AddPage.
 */
namespace Pelmora.Content;

using Keltro.Lobby;
using Keltro.Popup;
using Keltro.UI;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The banner that stands before the lobby's cards, with a template for each kind of page.</summary>
static class RollingBanners
{
    /// <summary>
    /// NoticePictures draws its upright pictures to these measures, so a change here alters those
    /// as well.
    /// </summary>
    public const float Width = 180, Height = 330;

    public static LobbyRollingBanner Add(Component parent)
    {
        LobbyRollingBanner banner = parent.Child<LobbyRollingBanner>("banner").Sized(Width, Height);
        banner.listView = banner.List<ListView>(Width, Height, space: 8, sideways: true);
        banner.clickSound = banner.Sound(Sounds.Click);
        banner.pagenation = AddDots(banner);
        // Set ahead of the pages on purpose: AddPage falls back on it whenever it gets no picture.
        banner.defaultSprite = NoticePictures.Page("PICK YOUR MACHINE", Scenery.Palace, "1b7fd6", c => Treasures.Chest(c, true, Tone.Gold));

        banner.updateItemRef = AddPage<LobbyRollingBannerUpdateItem>(banner, LobbyRollingBannerType.Update, "UPDATE");
        banner.noticeItemRef = AddPage<LobbyRollingBannerNoticeItem>(banner, LobbyRollingBannerType.Notice, "GO");
        banner.slotItemRef = AddPage<LobbyRollingBannerSlotItem>(banner, LobbyRollingBannerType.Slot, "PLAY");

        LobbyRollingBannerSaleItem sale = banner.saleItemRef = AddPage<LobbyRollingBannerSaleItem>(banner, LobbyRollingBannerType.Sale, "SHOP");
        sale.multipleText = sale.Picture(Art.Star(Tone.Red, 96), 92, 92).At(42, -48).Swaying(8).Number("1.5X", 28).At(0, -3, 56, 36);

        LobbyRollingBannerOfferItem offer = banner.offerItemRef = AddPage<LobbyRollingBannerOfferItem>(banner, LobbyRollingBannerType.Offer, "$99.99");
        offer.moreText = offer.Number("", 30).At(0, -76, Width - 24, 38);

        banner.couponItemRef = AddCouponPage(banner);
        banner.eventItemRef = AddEventPage(banner);
        return banner;
    }

    /// <summary>
    /// The type serves twice, as the name of the template and as the value in its type field. The
    /// words on the button are the template's text, and buttonText is kept so that they can be
    /// replaced.
    /// </summary>
    static T AddPage<T>(LobbyRollingBanner banner, LobbyRollingBannerType type, string words, Sprite? picture = null) where T : LobbyRollingBannerBaseItem, new()
    {
        T page = banner.Item<T>($"{type}", Width, Height);
        page.type = type;
        page.mainImage = page.Picture(picture ?? banner.defaultSprite, Width, Height);
        // Makes the whole picture answer to touches, and not just the button plate drawn on it.
        page.mainImage.HitTarget = true;
        page.Sparkles(Width - 40, 200, 2);
        // The plate is 220 wide but scaled by 0.7, so it takes 154 of the banner's 180 units. The
        // scale sits on the box around it, which leaves the breathing of the picture inside
        // undisturbed.
        Image plate = page.Box("plate").At(0, -126).Scaled(0.7f).Picture(Art.Button(Tone.Green), 220, 76).Breathing();
        page.buttonText = plate.Label(words, 32).At(0, 4, 184, 44);
        return page;
    }

    static LobbyRollingBannerEventItem AddEventPage(LobbyRollingBanner banner)
    {
        // The picture is drawn without a hero, because the trophy is a separate image that can
        // float and be replaced.
        LobbyRollingBannerEventItem page = AddPage<LobbyRollingBannerEventItem>(
            banner, LobbyRollingBannerType.Event, "PLAY", NoticePictures.Page("WIN CHALLENGE", Scenery.CasinoNight, "8a3bd6"));
        page.slotIcon = page.Picture(Art.Icon("trophy", 128), 96, 96).At(0, 12).Floating(4);
        page.challengeTypeVisibleToggle = page.Choice<BigwinType>((box, grade) => box.Title(AdminPopups.NameOf(grade), 26)).At(0, -50);
        page.winCountSlider = AdminPopups.AddProgress(page, 150, out page.winCountText).At(0, -82).Scaled(0.9f);
        return page;
    }

    static LobbyRollingBannerCouponItem AddCouponPage(LobbyRollingBanner banner)
    {
        LobbyRollingBannerCouponItem page = AddPage<LobbyRollingBannerCouponItem>(
            banner, LobbyRollingBannerType.Coupon, "USE NOW", NoticePictures.Page("YOUR COUPONS", Scenery.Vault, "d6284b"));
        // The glow grows from 150 to 200 when there are two coupons to stand before.
        page.couponBgVisibleToggle = page.Choice(["one", "two"], (box, count) => box.Glow(Color.Hex("ffe9a0"), count == "one" ? 150 : 200)).At(0, -20);
        VerticalLayout column = page.Column(6).At(0, -20);
        // Two presets are made, told apart by tone and named after it. Each is complete in itself,
        // so another tone in this list gives another preset.
        foreach (Tone tone in (ReadOnlySpan<Tone>)[Tone.Red, Tone.Purple])
        {
            Image paper = column.Picture(Art.Panel(tone), 164, 72).Named($"{tone}");
            paper.Number("100%", 32).Named("bonusText").At(0, 12, 120, 38);
            // The two target texts lie on the same spot, so just one of them should have words at
            // a time.
            paper.Label("", 14).Named("targetAllText").At(0, -15, 144, 20);
            paper.Label("", 14).Named("targetAboveText").At(0, -15, 144, 20);
            paper.Picture(Art.Badge(Tone.Gold), 32, 30).Named("countContainer").At(66, 24).Label("9", 17).Named("countText");
            // Added once all the children are there. No reference is set on it here, so treat the
            // children's names as part of its contract.
            page.couponPresets.Add(paper.Add<CouponPreset>());
        }
        return page;
    }

    static Pagenation AddDots(Component banner)
    {
        // Half the banner's height plus 12 puts the row at -177, just below its lower edge.
        Pagenation dots = banner.Row(0, "dots").At(0, -Height / 2 - 12).Add<Pagenation>();
        TouchCatcher dot = dots.Item<TouchCatcher>("dot", 22, 26);
        dot.Add<Button>().transition = ControlTransition.None;
        dot.Picture(Art.Knob(Tone.Deep), 20, 21);
        dots.pageIndicatorRef = dot.Add<VisibleToggle>();
        // The lit knob is 25 by 26 over a dark one of 20 by 21, so it covers that fully and the
        // toggle needs no target for the off state.
        dots.pageIndicatorRef.onTarget = dot.Picture(Art.Knob(Tone.Gold), 25, 26).Named("lit").Hidden().SceneObject;
        return dots;
    }
}
