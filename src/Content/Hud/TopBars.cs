/*
 * Builds two templates of the same TopUI, a wide one with everything in one row and a tall one
 * with a second line below the first, and puts both into one bundle. Landscape and Portrait call
 * AddRow first and then the Add methods, each of which builds one part and stores its pieces in
 * the fields of the bar. Clicks go to the handlers of the bar itself. Sizes are parameters, so
 * both templates share the same builders.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.UI;
using Pelmora.Engine;
using SlotGame;

/// <summary>The bars along the upper edge, for wide and for tall screens.</summary>
public static partial class TopBars
{
    const float Height = 72;

    public static readonly ContentBundle Bundle = new("top_ui", bundle =>
    {
        bundle.Add(Landscape());
        bundle.Add(Portrait());
    });

    static TopUI Landscape()
    {
        TopUI bar = Template.Ui<TopUI>("TopUI");
        // The parts go into this row, so it has to come first. Its layout sets them side by side
        // in the order of the calls: 66, 316, 232, 316, 316 and 74 wide, with five gaps of 16,
        // they take 1400.
        RectTransform row = AddRow(bar, Height, 16);
        AddProfile(bar, row, 66);
        AddCoins(bar, row, 316, 31);
        AddShop(bar, row, 232);
        AddSecondaryCurrencies(bar, row);
        AddLevel(bar, row, 316);
        AddPiggyBank(bar, row, 74);
        AddHome(bar, 66, 10);
        AddSettings(bar, 66, 10);
        AddLevelUp(bar, new Vector2(350, -4), 0.64f);
        return bar;
    }

    /// <summary>The level has a line of its own, since the upper one is full.</summary>
    static TopUI Portrait()
    {
        TopUI bar = Template.Ui<TopUI>("TopUIPortrait");
        RectTransform row = AddRow(bar, Height, 8);
        AddCoins(bar, row, 292, 30);
        AddShop(bar, row, 232);
        Image tab = row.Picture(HudParts.Tab(), 460, 110).Named("second ground").Pinned(Side.Bottom, 0, -56);
        // First among its siblings, so that it is drawn behind the ground and the parts of the
        // row.
        tab.Transform.SetAsFirstSibling();
        tab.Add<LayoutElement>().ignoreLayout = true;
        bar.shopBg = tab.SceneObject;
        // This line has no layout of its own, so each part is moved by hand once its Add method
        // has set the field used for that. The profile then reaches from -195 to -145, the level
        // from -130 to 130, the piggy bank from 145 to 195.
        RectTransform second = row.Box("second line", 700, 52).Pinned(Side.Bottom, 0, -50);
        second.Add<LayoutElement>().ignoreLayout = true;
        AddProfile(bar, second, 50);
        bar.profileTransform.At(-170, 0);
        AddLevel(bar, second, 260);
        bar.levelGroupTransform.At(0, 0);
        AddPiggyBank(bar, second, 50);
        bar.piggyBankGroup.At(170, 0);
        AddHome(bar, 62, 8);
        AddSettings(bar, 62, 8);
        AddLevelUp(bar, new Vector2(0, -74), 0.8f);
        return bar;
    }

    /// <summary>What the bar shows stands in a row, which slides in and out with its ground.</summary>
    static RectTransform AddRow(TopUI bar, float height, float spacing)
    {
        // The anchors span the whole upper edge of the bar, so the 0 in SizeDelta means no width
        // beyond that, and the pivot lets the row hang down from the edge.
        RectTransform row = bar.Box("info row");
        (row.AnchorMin, row.AnchorMax, row.Pivot) = (new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1));
        (row.SizeDelta, row.AnchoredPosition) = (new Vector2(0, height), Vector2.Zero);
        HorizontalLayout line = row.Add<HorizontalLayout>();
        (line.spacing, line.childAlign) = (spacing, TextAlign.MiddleCenter);
        line.padding = new Vector4(0, 4, 0, 0);
        Image ground = row.Picture(HudParts.Ground(), "ground").Filling(-24, -16, -24, -24);
        // Without this the layout would give the ground a slot in the row, beside the coins and
        // the shop.
        ground.Add<LayoutElement>().ignoreLayout = true;
        ground.HitTarget = true;
        (bar.infoRoot, bar.bg) = (row, ground.SceneObject);
        return row;
    }

    static void AddProfile(TopUI bar, Component row, float size)
    {
        RectTransform place = row.Box("profile", size, size);
        Image window = place.Picture(HudParts.Disc(size - 4), "window").Tinted(Color.Hex("0b2f78"));
        // Cuts the picture, a child of the window, to a disc. The rim is a sibling of the window,
        // so it isn't cut, and it is what takes the click.
        window.Add<ShapeMask>();
        bar.profileImage = place.Add<ProfileImage>();
        bar.profileImage.image = window.Picture(Art.Portrait(1), size - 4, size - 4).Named("picture");
        Image rim = place.Picture(HudParts.Ring(size, 5), "rim").Tinted(Color.Hex("ffc83a"));
        (bar.profileTransform, bar.profileCenterPosition) = (place, window.RectTransform);
        rim.HitTarget = true;
        bar.profileButton = rim.Add<Button>().Click(bar.OnProfileClick);
    }

    static void AddCoins(TopUI bar, Component row, float width, float size)
    {
        RectTransform place = row.Box("coins", width, 56);
        bar.coin = place;
        // The pill is 24 narrower than the place and moved right by 12, so they share the right
        // edge and the coin juts out on the left: at a width of 316 the pill begins at -134 and
        // the coin at -158.
        place.Picture(Art.Pill(), width - 24, 48).At(12, 0);
        // Built hidden and handed to the bar as coinEffect. The light fades once and the stars
        // don't loop, so one showing gives one flash.
        RectTransform gain = place.Box("gain", width, 56);
        Image light = gain.Glow(Color.Hex("ffd24a")).Sized(width, 120).At(12, 0);
        Particles stars = gain.Sparkles(width - 60, 40, 0).At(12, 0);
        (stars.bursts, stars.loop, stars.duration) = ([new ParticleBurst(0, 12)], false, 1);
        gain.Animate(new Clip("Gain", 0.7f).Fade(light, 0.9f, 0, Ease.OutQuad));
        bar.coinEffect = gain.Hidden().SceneObject;
        bar.coinIcon = place.Picture(Art.Coin(), 58, 58).At(-width / 2 + 29, 1).RectTransform;
        bar.myCoinText = place.Number("999,999,999,999", size).At(26, 1, width - 86, 42);
    }

    static void AddSecondaryCurrencies(TopUI bar, Component row)
    {
        RectTransform place = row.Box("pearls and tickets", 316, 56);
        bar.secondaryCurrenciesGroup = place;
        (bar.pearlIcon, bar.myPearlText, bar.pearlEffectAnim) = AddCurrency(place, Art.Pearl(44), -80);
        (bar.ticketIcon, bar.myTicketText, bar.ticketEffectAnim) = AddCurrency(place, Art.Ticket(), 80);
        bar.secondaryCurrencieSFX = place.Sound(Sounds.Collect);
        AddBooster(place, BoosterHUD.BoosterType.SecondaryCurrencies, Tone.Purple).At(0, -25);
    }

    static (RectTransform, Text, Animator) AddCurrency(Component place, Sprite picture, float x)
    {
        // Takes the part of the picture's name before the first hyphen, or the whole name if it
        // has none.
        RectTransform currency = place.Box(picture.Name.Split('-')[0], 152, 56).At(x, 0);
        currency.Picture(Art.Pill(), 132, 44).At(10, 0);
        // The last two digits of the tint are the alpha, so the light starts invisible. Collect
        // flashes it and then passes to Idle, which holds it at 0.
        Image light = currency.Glow(Color.Hex("9fe8ff"), 110).At(-52, 0).Tinted(Color.Hex("9fe8ff00"));
        RectTransform icon = currency.Picture(picture, 48, 48).At(-52, 0).RectTransform;
        Text number = currency.Label("999.9M", 25).At(20, 1, 86, 34);
        Animator shine = currency.Animate(new Clip("Idle", 0.1f).Fade(light, 0, 0), new Clip("Collect", 0.6f).Fade(light, 1, 0, Ease.OutQuad).Then("Idle"));
        return (icon, number, shine);
    }

    static void AddLevel(TopUI bar, Component row, float width)
    {
        RectTransform place = row.Box("level", width, 56);
        (bar.levelGroupTransform, bar.levelRectTransform) = (place, place);
        LevelHUD level = bar.levelHUD = place.Add<LevelHUD>();
        level.xpGauge = place.Gauge(width - 30, Tone.Teal, 32, 16).At(14, 0);
        // A child of the fill, anchored below to the middle of its right edge, so the sparks stay
        // at the tip of the gauge as it grows. They neither loop nor start by themselves.
        Particles shine = level.xpGauge.fill!.Sparkles(20, 20, 24).Named("shine");
        (shine.loop, shine.playOnAwake) = (false, false);
        shine.RectTransform.AnchorMin = shine.RectTransform.AnchorMax = new Vector2(1, 0.5f);
        level.gaugeParticle = shine;
        Image star = place.Picture(Art.Star(), 66, 66).At(-width / 2 + 31, 3);
        level.levelText = star.Label("9999", 27).At(0, -3, 46, 34);
        AddBooster(place, BoosterHUD.BoosterType.XP, Tone.Purple).At(width / 2 - 66, -20);
    }

    /// <summary>The time of a booster, which changes with a word about what it does.</summary>
    static BoosterHUD AddBooster(Component place, BoosterHUD.BoosterType kind, Tone tone)
    {
        BoosterHUD booster = place.Child<BoosterHUD>("booster");
        booster.booster = kind;
        RectTransform root = booster.Box("root", 120, 26);
        booster.root = root.SceneObject;
        root.Picture(Art.Plate(tone), 120, 28);
        // Both faces lie in the same spot and the clips fade them against each other, so each clip
        // has to move both. Only the change to the boost also pulses the root.
        RectTransform time = root.Box("time", 110, 24), boost = root.Box("boost", 110, 24);
        booster.timeText = time.Label("12d 23h", 17).At(0, 1, 100, 22);
        boost.Label(kind == BoosterHUD.BoosterType.XP ? "XP BOOST" : "BOOST", 16).At(0, 1, 100, 22);
        Animator faces = booster.Animate(
            new Clip("Time", 0.25f).Fade(time, 0, 1).Fade(boost, 1, 0),
            new Clip("Boost", 0.25f).Fade(time, 1, 0).Fade(boost, 0, 1).Pulse(root));
        (booster.toTimeAnimation, booster.toBoostAnimation) = (faces.Playing("Time"), faces.Playing("Boost"));
        return booster;
    }

    static void AddPiggyBank(TopUI bar, Component row, float size)
    {
        // Two boxes of the same size: the group is what Portrait moves, which leaves the position
        // of the inner one at its own zero.
        RectTransform group = row.Box("piggy bank group", size, size);
        RectTransform place = group.Box("piggy bank", size, size);
        (bar.piggyBankGroup, bar.piggyBankTransform) = (group, place);
        bar.piggyBankHUD = PiggyBanks.Add(place, size);
        // Invisible, but laid over the whole piggy bank to catch the touch. With nothing to see on
        // it, the button needs no transition.
        Image touch = place.Picture(Art.White(), size, size).Named("touch").Tinted(Color.Clear);
        touch.HitTarget = true;
        bar.piggyBankButton = touch.Add<Button>().Click(bar.OnPiggyBankClick);
        bar.piggyBankButton.transition = ControlTransition.None;
    }

    static void AddHome(TopUI bar, float size, float margin)
    {
        // Pinned to the bar and not put into the row, so it takes no slot there and doesn't slide
        // with it.
        RectTransform corner = bar.Box("home", size, size).Pinned(Side.TopLeft, margin, -2);
        bar.homeButtonRoot = corner;
        bar.homeButtonBasic = corner.RoundButton("home", Tone.Coral, size).Click(bar.OnHomeClick);
    }
}
