/*
 * Adds the level-up banner and the view of its rewards to a top bar. AddLevelUp builds the banner
 * with its star, coins, VIP emblem and fish, then the flying fish of the result view, connects the
 * banner's claim event to that result, and stores both views in the bar's levelHUD, which must
 * exist by then. AddClasses and AddFish each fill a toggle with alternative pictures.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;

/// <summary>The banner of a new level, and what flies out of it.</summary>
partial class TopBars
{
    const float BannerWidth = 540;
    const float BannerHeight = 112;

    /// <param name="scale">It has to fit the bar, since jackpots or the machine's name stand right below.</param>
    static void AddLevelUp(TopUI bar, Vector2 place, float scale)
    {
        // The scale covers the parts that stick out as well: the star reaches to -289 and the fish
        // to 351, while half the banner is only 270.
        LevelUpView view = bar.Child<LevelUpView>("level up").Sized(BannerWidth, BannerHeight).Pinned(Side.Top, place.X, place.Y).Scaled(scale);
        RectTransform banner = view.Box("banner", BannerWidth, BannerHeight);
        Image light = banner.Rays(Color.Hex("ffe08a"), 330).At(-216, 0);
        banner.Picture(Art.Popup(Tone.Purple), BannerWidth, BannerHeight).PixelsPerUnitMultiplier = 2.2f;
        Image star = banner.Picture(Art.Star(), 146, 146).At(-216, 6);
        view.levelText = star.Number("9999", 48).At(0, -6, 92, 58);
        banner.Title("LEVEL UP!", 42).At(42, 23, 340, 50);

        RectTransform gains = banner.Box("gains", 360, 44).At(42, -23);
        gains.Picture(Art.Coin(), 40, 40).At(-144, 0);
        // The row is tight: the coin ends at -124, this number spans -119 to 7, and the emblem 24
        // to 68. Longer text needs the others moved.
        view.bonusCoinText = gains.Number("999,999", 30).At(-56, 0, 126, 38);
        view.classSymbolVisibleToggle = AddClasses(gains, 44).At(46, 1);
        view.vipPointText = gains.Label("999,999", 26).Left().At(74, 0, 96, 34);
        AddFish(view, banner);
        banner.Sparkles(BannerWidth - 60, 80, 7);

        // The animator sits on the view and hides only the banner inside it, so it is not switched
        // off by its own clips.
        view.animator = view.Animate(
            new Clip("wait", 0.1f).Hide(banner),
            new Clip("show", 0.5f).Show(banner).Scale(banner, 0.3f, 1, Ease.OutBack).Fade(banner, 0, 1, end: 0.12f)
                .Scale(star, 2.4f, 1, Ease.OutBack, 0.1f, 0.5f).Fade(light, 0, 1, start: 0.2f),
            new Clip("hide", 0.3f).Scale(banner, 1, 0.8f, Ease.InBack).Fade(banner, 1, 0).Hide(banner, 0.3f));
        view.levelupSFX = view.Sound(Sounds.LevelUp);
        view.levelUpTime = 3;

        // The coins of the result start from the gains row, so the banner has to be built first.
        LevelUpResultView result = bar.Child<LevelUpResultView>("level-up rewards");
        (result.topUI, result.bonusCoinStartPos) = (bar, gains);
        result.fishItemEffect = result.Child<CurveMovement>("flying fish").Sized(96, 96);
        result.fishThumbnail = result.fishItemEffect.Picture(Art.Fish(0), 96, 96);
        result.fishCollectSFX = result.Sound(Sounds.Fly);
        view.onClaim.BindValue(result, nameof(result.OnClaim));
        (bar.levelHUD.levelUpView, bar.levelHUD.levelUpResultView) = (view, result);
    }

    /// <summary>The emblems of all VIP classes, of which one shows.</summary>
    internal static VisibleToggle AddClasses(Component parent, float size)
    {
        VisibleToggle classes = parent.Child<VisibleToggle>("VIP class").Sized(size, size);
        classes.type = VisibleToggleType.Multiple;
        // Each class gets one target, in the order of the enum's values. The class none has an
        // empty box, which keeps its place in the list without showing an emblem. The cast gives
        // both branches one type.
        foreach (VipClassType kind in Enum.GetValues<VipClassType>())
            classes.targets.Add((kind == VipClassType.none ? classes.Box("none") : (Component)classes.Picture(Art.Vip((int)kind), size, size).Named(kind.ToString())).SceneObject);
        return classes;
    }

    static void AddFish(LevelUpView view, Component banner)
    {
        RectTransform group = banner.Box("fish", 110, 110).At(296, 2);
        group.Picture(Art.RoundButton(Tone.Teal, "", 108), 104, 104);
        VisibleToggle frames = group.Child<VisibleToggle>("frames").Sized(100, 100);
        frames.type = VisibleToggleType.Multiple;
        // Two frames, since a sea horse is tall and narrow: 58 by 84 against 76 by 76. AddFrame
        // puts its boxes into frames, which must exist before this line.
        frames.targets = [AddFrame("Basic", 76, 76), AddFrame("SeaHorse", 58, 84)];
        Image mark = group.Picture(Art.Plate(Tone.Red), 58, 28).At(34, 40);
        mark.Label("NEW", 17).At(0, 1, 48, 20);
        (view.fishBonusGroup, view.fishThumbnailVisibleToggle, view.fishNewTag) = (group.SceneObject, frames, mark.SceneObject);

        SceneObject AddFrame(string name, float width, float height)
        {
            RectTransform frame = frames.Box(name, width, height);
            Image picture = frame.Picture(Art.Fish(0), width, height);
            // Fits pictures of other proportions into the frame without stretching them.
            picture.PreserveAspect = true;
            return frame.SceneObject;
        }
    }
}
