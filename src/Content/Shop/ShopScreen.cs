/*
 * Builds the shop popup once its bundle is asked for: a wall over the whole screen, and on it a
 * content box of 1280 by 720 that holds the panels. Each panel has a builder that creates it under
 * the content, stores the parts that change in its fields and returns it, and the bundle's
 * callback hands the results to the shop. Products also makes the hidden templates that ShopCards
 * fills. The balance panel has to exist before the free coins, which keep a reference to it.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>The shop: balance and class above, a shelf of products under three tabs, coupons and free coins below.</summary>
public static class ShopScreen
{
    /// <summary>
    /// Distances from the middle of the content, upwards; its edges lie at 360 and -360.
    /// </summary>
    const float TopLine = 316, TabLine = 240, BottomLine = -296;

    public static readonly ContentBundle Bundle = new("popup_shop", bundle =>
    {
        ShopPopup shop = Template.Ui<ShopPopup>();
        shop.orientation = PopupOrientationType.LandscapeOnly;
        RectTransform root = shop.Box("root").Filling();
        // Takes the touches that land beside the controls, so they don't go through to what lies
        // behind the shop.
        root.Picture(ShopArt.Hall(), "hall").HitTarget = true;
        root.Bubbles(1280, 760).At(0, -380);
        RectTransform content = root.Box("content", 1280, 720);
        content.Headline("TREASURE SHOP", "ffd23a", "1257ac", 420, 84).At(0, TopLine);
        ShopBalancePanel balance = Balance(content);
        shop.vip = Vip(shop, content);
        shop.sale = Sale(content);
        shop.product = Products(content);
        shop.coupons = Coupons(content);
        // The shop reaches the balance and the free coins through this list alone, as they get no
        // field of their own here. Bonus is built on this line, after the other panels.
        shop.contentPanels = [balance, shop.vip, shop.sale, shop.product, shop.coupons, Bonus(content, root, balance)];
        content.RoundButton("close", Tone.Red, 68).At(592, TopLine).Click(shop.Close);
        // Comes after the panels and the close button are in place, since it is given the root and
        // the content they belong to.
        shop.OpensAfterLoading(root, content);
        bundle.Add(shop);
    });

    static ShopBalancePanel Balance(Component content)
    {
        ShopBalancePanel panel = content.Child<ShopBalancePanel>("balance").At(-460, TopLine);
        panel.Picture(Art.Pill(), 300, 50).At(12, 0);
        panel.coinTransform = panel.Picture(Art.Coin(), 62, 62).At(-134, 1).RectTransform;
        panel.valueText = panel.Number("999,999,999,999", 30).At(28, 1, 240, 42);
        return panel;
    }

    /// <summary>
    /// Needs the shop for the click on the plate, which opens the benefits of the class. Everything
    /// visible hangs on the sign, because Applying pulses that box while the animator sits on the
    /// panel.
    /// </summary>
    static ShopVipPanel Vip(ShopPopup shop, Component content)
    {
        ShopVipPanel panel = content.Child<ShopVipPanel>("vip").At(400, TopLine);
        RectTransform sign = panel.Box("sign");
        Button plate = sign.PictureButton(Art.Plate(Tone.Purple)).Sized(250, 64).At(10, -2).Click(shop.OpenVipBenefitPopup);
        plate.Label("VIP\nBONUS", 17).At(-46, 2);
        panel.bonusRateText = plate.Number("X1.5", 34).At(26, 2, 80, 42);
        plate.Picture(Art.RoundButton(Tone.Blue, "info", 36)).At(92, 1);
        panel.classVisibleToggle = sign.VipEmblems(80).At(-108, 0);
        (panel.applyAnimation, panel.showAnimation) = panel.Applying(sign);
        return panel;
    }

    static ShopSalePanel Sale(Component content)
    {
        ShopSalePanel panel = content.Child<ShopSalePanel>("sale").At(-476, TabLine + 6);
        RectTransform sign = panel.Box("sign");
        sign.Glow(Color.Hex("ff7a63")).Sized(420, 130).Twinkling();
        sign.Picture(Art.Plate(Tone.Red), 290, 56);
        sign.Title("SALE", 32).At(-84, 2);
        sign.Countdown(out panel.remainingText, "1DAYS LEFT", 18).At(48, 2);
        // The root object is the sign and not the panel, so switching it off leaves the panel and
        // its animator in place.
        panel.rootObject = sign.SceneObject;
        (panel.applyAnimation, panel.showAnimation) = panel.Applying(sign);
        return panel;
    }

    /// <summary>
    /// Makes a tab, a page, a list and a fade group for each kind of product. They are added in the
    /// same pass, so the same position in tabToggles, listViews and fadeGroups means the same kind;
    /// a new kind belongs in the array and not in one of the lists.
    /// </summary>
    static ShopProductPanel Products(Component content)
    {
        ShopProductPanel panel = content.Child<ShopProductPanel>("products");
        HorizontalLayout tabs = panel.Row(8, "tabs").At(0, TabLine);
        ToggleGroup group = tabs.Add<ToggleGroup>();
        (ShopProductItemType Type, string Name, Sprite Icon)[] kinds =
        [
            (ShopProductItemType.Coin, "COINS", Art.Coin()),
            (ShopProductItemType.Offer, "OFFERS", Art.Icon("wrapped-gift", 64)),
            (ShopProductItemType.Booster, "BOOSTERS", Art.Icon("rocket", 64)),
        ];
        foreach ((ShopProductItemType type, string name, Sprite icon) in kinds)
        {
            // Only the coins tab starts switched on, yet its page below is as hidden as the
            // others. Showing the first page is left to the panel.
            panel.tabToggles.Add(Tab(tabs, group, name, icon, type == ShopProductItemType.Coin));
            RectTransform page = panel.Box($"{type} page").At(0, -16).Hidden();
            // Relies on the box already having a CanvasGroup; without one the next line would
            // fail.
            CanvasGroup fading = page.GetComponent<CanvasGroup>()!;
            fading.alpha = 0;
            ShopProductListView view = page.Add<ShopProductListView>();
            view.itemType = type;
            // The list is 36 higher than a card, 466 against 430, which leaves room for the signs
            // that stand out above the cards.
            view.listView = page.List<RecyclerListView>(1264, ShopCards.Height + 36, 8, sideways: true);
            view.itemPoolRoot = page.Box("icon pool");
            panel.listViews.Add(view);
            panel.fadeGroups.Add(new ShopProductItemFadeGroup { itemType = type, canvasGroups = [fading] });
        }
        // The cards and the benefit item made here are patterns to copy, so they stay in a hidden
        // box and are never shown themselves.
        RectTransform templates = panel.Box("templates").Hidden();
        panel.itemRefRoot = templates.SceneObject;
        panel.shopProductItemContainerRef = ShopCards.Row(templates);
        panel.shopBenefitsItemRef = templates.RewardItem(50, 56, opens: false);
        panel.shopBenefitsItemRef.valueText!.FontSize = 16;
        panel.shopBenefitsItemRef.valueText.Sized(52, 22);
        panel.shopBenefitsItemRef.EnableBG(false);
        return panel;
    }

    static Toggle Tab(Component tabs, ToggleGroup group, string name, Sprite icon, bool isOn)
    {
        const float Width = 200, Height = 62;
        Image ground = tabs.Picture(Art.Button(Tone.Deep), Width, Height).Named(name);
        ground.HitTarget = true;
        Toggle toggle = ground.Add<Toggle>();
        toggle.transition = ControlTransition.None;
        // The coral picture is as large as the dark ground and covers it while the tab is on. It
        // has to come before the icon and the name, or it would cover them too.
        toggle.checkmark = ground.Picture(Art.Button(Tone.Coral), Width, Height);
        toggle.IsOn = isOn;
        toggle.group = group;
        ground.Picture(icon, 40, 40).At(-66, 4);
        ground.Label(name, 25).At(20, 4, 124, 34);
        SlotGame.Sound.SoundPlayer click = ground.Add<SlotGame.Sound.SoundPlayer>();
        // Sets the first entry without adding one, so it relies on a new SoundPlayer having at
        // least one.
        click.audioItems[0].value = Sounds.Toggle;
        click.triggerType = SlotGame.Sound.AudioTriggerType.MouseDown;
        return toggle;
    }

    static ShopCouponsPanel Coupons(Component content)
    {
        ShopCouponsPanel panel = content.Child<ShopCouponsPanel>("coupons").At(-312, BottomLine);
        // Slots stand 304 apart, at -152 and 152 for the first two, which leaves 14 between
        // coupons 290 wide. The row is centred on the panel only for two slots; another count
        // needs another offset.
        panel.couponPresets = [.. Enumerable.Range(0, MyShopCoinCoupon.TOTAL_PRESET_COUNT).Select(slot => panel.CouponSlot(slot, isChosen: true).At(slot * 304 - 152, 0))];
        panel.couponOffSFX = panel.Sound(Sounds.Flip);
        return panel;
    }

    /// <summary>
    /// Shows either the button to collect or the time still to wait. Both stand at the same place,
    /// and the clips "Time" and "Collect" each show one and hide the other. The balance panel is
    /// passed on to the new panel, and the screen to the effect of collected coins.
    /// </summary>
    static ShopBonusPanel Bonus(Component content, RectTransform screen, ShopBalancePanel balance)
    {
        ShopBonusPanel panel = content.Child<ShopBonusPanel>("free coins").At(384, BottomLine);
        panel.balancePanel = balance;
        panel.Picture(Art.Panel(Tone.Teal), 470, 100);
        Image gift = panel.Picture(Art.Icon("wrapped-gift", 100)).At(-182, 8);
        panel.Label("FREE COINS", 22).At(-52, 22);
        panel.valueText = panel.Number("999.9M", 38).At(-52, -14, 150, 46);
        RectTransform ready = panel.Box("ready").At(124, -1);
        panel.collectButton = ready.Button("COLLECT", Tone.Green, 190).Click(panel.Collect);
        Image clock = panel.Countdown(out panel.timeText, size: 24).At(124, 1);
        // "Time" also turns the gift back to 0, since "Collect" may be left while it is tilted. In
        // "Collect" the gift shakes for 0.55 seconds and then rests until 1.3, the length of the
        // clip; it starts and ends at 0, so the loop closes without a jump.
        Animator faces = panel.Animate(
            new Clip("Time", 0.2f).Hide(ready).Show(clock).Turn(gift, 0, 0),
            new Clip("Collect", 1.3f).Show(ready).Hide(clock).Pulse(ready, 1.06f)
                .Along(gift, AnimatedProperty.RotationZ, (0, 0), (0.12f, -9), (0.26f, 9), (0.4f, -6), (0.55f, 0), (1.3f, 0)).Loops());
        panel.timeAnimation = faces.Playing("Time");
        panel.collectAnimation = faces.Playing("Collect");
        panel.coinCollectedEffect = panel.CoinCollected(screen).At(0, 90);
        return panel;
    }
}
