/*
 * Builds the story bar of a sea, the enlarged view that opens from it, and the full-screen chest
 * of a story bonus. Add makes the bar with one Page per chapter, and each page makes one Marker
 * per step; it ends with AddDetail, which reuses the progress bar and supplies the enlarged root
 * and the tooltips. BonusEffect stands apart and is driven by its two clips, Show and Hide. The
 * methods only build and wire: what happens at run time lies in the components whose fields they
 * fill.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The bar of a sea's story, its closer look, and the chest that a step opens.</summary>
public static class StoryBars
{
    const float Width = 530, Height = 104, GaugeWidth = 440, GaugeY = -18;
    const float Closer = 1.55f;

    public static SeaStoryHUD Add(Component parent)
    {
        SeaStoryHUD hud = parent.Box("story", Width, Height).Add<SeaStoryHUD>();
        hud.hudDefaultRoot = hud.Box("at rest");
        RectTransform body = hud.hudDefaultRoot.Box("bar", Width, Height);
        hud.hud = body;
        body.Picture(SeaParts.Pane(Tone.Deep), Width, Height);
        // The title, YOUR PROGRESS and the completion line occupy the same spot, so just this one
        // starts visible and the other two are hidden.
        hud.titleText = Heading(body, "SEA STORY 1-1");
        hud.hudProgressRoot = hud.titleText.SceneObject;
        hud.hudTitleRoot = Heading(body, "YOUR PROGRESS").Hidden().SceneObject;
        RectTransform told = body.Box("told").Hidden();
        Heading(told, "SEA STORY");
        // The completion line is made of three texts side by side. The number has the 22 units
        // between x -118 and -96 before COMPLETE! begins.
        hud.hudCompleteSeaText = Heading(told, "1").At(-118, 28);
        Heading(told, "COMPLETE!").At(-96, 28);
        hud.hudCompleteRoot = told.SceneObject;

        SeaStoryProgressBar bar = hud.progressBar = body.Box("progress").Add<SeaStoryProgressBar>();
        bar.listView = bar.Pages<ListView>(Width - 16, Height);
        bar.pages = [.. Enumerable.Range(0, MySeaStory.CHAPTER_COUNT).Select(_ => Page(bar))];
        // Covers the whole bar and is made after the pages, so a tap on the resting bar opens the
        // detail view instead of reaching a marker beneath.
        hud.showDetailButton = body.TouchArea("mission").Sized(Width, Height).Click(hud.ShowDetailView);
        hud.detailShowSFX = hud.Sound(Sounds.PopupOpen);
        hud.detailHideSFX = hud.Sound(Sounds.PopupClose);
        hud.detailShowEase = Curves.Ease(Ease.OutBack);
        // Must follow the making of the progress bar, because AddDetail copies hud.progressBar
        // into the detail view.
        AddDetail(hud);
        return hud;
    }

    /// <summary>
    /// Starts hidden and fills the given screen. The closed and the open chest lie on the same
    /// spot, and the Show clip swaps them.
    /// </summary>
    public static SeaStoryBonusEffect BonusEffect(RectTransform screen)
    {
        SeaStoryBonusEffect effect = screen.Box("story bonus").Filling().Hidden().Add<SeaStoryBonusEffect>();
        RectTransform all = effect.Box("all").Filling();
        all.Picture(Art.White()).Filling().Tinted(Color.Hex("04143c").WithAlpha(0.45f));
        RectTransform prize = all.Box("prize"), open = prize.Box("open");
        Image shut = prize.Picture(Art.Chest(false, Tone.Gold, 240), "shut");
        open.Rays(SeaParts.Sunlight.WithAlpha(0.7f), 700);
        open.CoinFountain(16, 700);
        effect.rewardPosition = open.Picture(Art.Chest(true, Tone.Gold, 240)).SceneObject;
        prize.Headline("STORY BONUS", "ffe052", "1e8df2", 520, 120).At(0, 180);
        effect.bonusText = open.Number("88,888,888", 64).At(0, -150);
        effect.numberPlayer = effect.bonusText.Counting(0.35f);
        effect.vipBonusBadgePosition = prize.Box("vip").At(290, -110);
        effect.appearSFX = effect.Sound(Sounds.Magic);
        effect.openSFX = effect.Sound(Sounds.ChestOpen);
        // The moment the lid opens. The swap of the chests, the pulse, the end of the shaking and
        // the opening sound all hang on it, so they stay together when it changes.
        const float Opens = 0.8f;
        // Show fades in until 0.2, grows the prize until 0.4, shakes the chest until 0.8 and then
        // leaves the open one in view up to 2 seconds. Hide calls HandleReward at 0.05, well
        // before the fade starts at 0.35, so the prize is still visible at that point.
        Animator animator = effect.Animate(
            new Clip("Show", 2).Fade(all, 0, 1, end: 0.2f).Scale(prize, 0.2f, 1, Ease.OutBack, end: 0.4f).Hide(shut, Opens).Show(open, Opens).Pulse(open, 1.2f, Opens, Opens + 0.35f)
                .Along(shut, AnimatedProperty.RotationZ, (0.4f, 0), (0.5f, 8), (0.6f, -8), (0.7f, 8), (Opens, 0))
                .Call(0.01f, effect.PlayAppearSFX).Call(Opens, effect.PlayOpenSFX),
            new Clip("Hide", 0.7f).Fade(all, 1, 0, start: 0.35f).Call(0.05f, effect.HandleReward));
        effect.showAnimation = animator.Playing("Show");
        effect.hideAnimation = animator.Playing("Hide");
        return effect;
    }

    static Text Heading(Component parent, string words) => parent.Title(words, 23).Sized(230, 30).Left().At(-238, 28);

    static SeaStoryChapterView Page(Component bar)
    {
        SeaStoryChapterView page = bar.Item<SeaStoryChapterView>("chapter", Width - 16, Height);
        // The guide and the main gauge lie exactly on each other, the main one on top. Its own
        // image is switched off next, so the guide shows wherever the pink fill doesn't reach.
        Slider preview = page.guideSlider = page.Gauge(GaugeWidth, Tone.White, 26).At(-16, GaugeY);
        page.mainSlider = page.Gauge(GaugeWidth, Tone.Pink, 26).At(-16, GaugeY);
        page.mainSlider.GetComponent<Image>()!.Enabled = false;
        // Hangs on the right end of the fill, so the sparks travel with the progress.
        page.mainSliderEffect = page.mainSlider.fill!.Sparkles(20, 24, 9).With(sparks => sparks.startSize = new FloatRange(8, 24)).Pinned(Side.Right).Hidden();
        page.Picture(SeaParts.Heart, 24, 24).At(178, 28);
        page.progressText = page.Label("8,888 / 8,888", 19).Right().At(162, 28);
        // A strip without height, centred on the gauge and 8 narrower, in whose coordinates the
        // markers are placed.
        RectTransform room = page.Box("markers", GaugeWidth - 8, 0).At(preview.RectTransform.AnchoredPosition.X, GaugeY);
        page.markers = [.. Enumerable.Range(0, MySeaStory.STEP_COUNT).Select(step => Marker(page, room, step))];
        return page;
    }

    static Animator Marker(SeaStoryChapterView page, RectTransform room, int step)
    {
        bool isGoal = step == SeaStoryChapterInfo.Goal;
        Button marker = room.TouchArea("marker").Sized(56, 56).Click(page.BonusClick, step);
        // The goal stands at 224 from the middle, 8 beyond the strip's right end at 216. The other
        // steps get no place here.
        if (isGoal)
            marker.At(GaugeWidth / 2 + 4, 2);
        RectTransform body = marker.Box("body");
        Image glow = body.Glow(SeaParts.Sunlight, 110);
        Image waiting = body.Picture(isGoal ? Art.Star(Tone.White, 58) : Art.Chest(false, Tone.Gold, 48), "waiting");
        Image won = body.Picture(isGoal ? Art.Star(Tone.Gold, 58) : Art.RoundButton(Tone.Green, "check", 36), "won");
        // Each pose sets the glow, the waiting and the won picture, so a state looks the same
        // whichever one came before. Reached keeps the unopened chest and loops; Complete and End
        // show the won picture, with and without the glow.
        return marker.Animate(
            Pose(SeaStoryBonusState.Idle, 0.1f, 1).Hide(glow).Show(waiting).Hide(won),
            Pose(SeaStoryBonusState.Reached, 0.6f, 1.3f).Show(glow).Show(waiting).Hide(won).Loops(),
            Pose(SeaStoryBonusState.Complete, 0.5f, 1.6f).Show(glow).Hide(waiting).Show(won),
            Pose(SeaStoryBonusState.End, 0.1f, 1).Hide(glow).Hide(waiting).Show(won));

        // The clip is named after the enum value, so the animator's states and SeaStoryBonusState
        // must keep the same names.
        Clip Pose(SeaStoryBonusState state, float seconds, float swell) => new Clip(state.ToString(), seconds).Pulse(body, swell);
    }

    static void AddDetail(SeaStoryHUD hud)
    {
        SeaStoryDetailView detail = hud.detail = hud.Box("detail").Hidden().Add<SeaStoryDetailView>();
        detail.progressBar = hud.progressBar;
        // A dark area far larger than the window: a tap outside closes the view. The window is
        // made a hit target below so that taps on it don't fall through to this.
        detail.TouchArea("beside").Sized(3000, 3000).Click(hud.HideDetailView).Picture(Art.White()).Filling().Tinted(Color.Hex("04143c").WithAlpha(0.5f));
        Image window = detail.Picture(Art.Popup(), 1060, 440).At(0, 30);
        window.HitTarget = true;
        window.Ribbon("SEA STORY", 480);
        SeaNameDisplay number = window.Picture(Art.Star(Tone.Gold, 84)).At(215, 228).Add<SeaNameDisplay>();
        number.nativeText = number.Label("1", 34).At(0, -3, 44, 44);
        hud.detailMissionText = window.Words("", 860, 70, 27).At(0, 120);
        window.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 14, 12).Click(hud.HideDetailView).OnBackKey(hud.HideDetailView);
        window.RoundButton("info", Tone.Blue, 56).Pinned(Side.TopLeft, -8, 8).Click(detail.OpenInfo);
        // Scaled by 1.55 the bar is about 822 wide, which fits between the arrows: their inner
        // edges are at 426 from the middle, the bar's at 411.
        hud.hudDetailRoot = detail.Box("lifted").At(0, -25).Scaled(Closer);
        detail.RoundButton("back", Tone.Blue, 64).At(-458, -25).Click(detail.Prev);
        detail.RoundButton("next", Tone.Blue, 64).At(458, -25).Click(detail.Next);
        // This balloon hangs below its target, so it is turned upside down; the text inside gets a
        // second half turn, and the two add up to upright letters.
        detail.nextTooltip = Tooltip(detail, 160, 56, 0);
        // From below, where it hides no numbers.
        detail.nextTooltip.msgText.Turned(180).Transform.Parent!.Turned(180);
        detail.bonusTooltip = Tooltip(detail, 280, 84, 90);
        detail.goalTooltip = Tooltip(detail, 300, 84, -100);
        detail.nextToolTipGoalOffsetY = detail.nextToolTipBonusOffsetY = -0.78f;
        detail.goalToolTipLimitMin = -2;
        detail.bonusToolTipLimitMax = 2;
        detail.msgCollected = "Collected!";
        // The {0} is where the coin sum is filled in, here and in the next message; a text without
        // it would show no sum.
        detail.msgBonusCoin = "A chest with\n{0} coins";
        detail.msgBubbleParty = "A star, and a bubble party worth {0} coins!";
        detail.msgLastGoal = "The last star: see how the story ends!";
    }

    /// <summary>
    /// The balloon stands aside from its target while Speech gets the opposite shift: with aside 90
    /// the offset is 90 to the right and Speech gets -90, so the two cancel. Placing.Unit converts
    /// the layout number, whereas the height 0.86 is given directly in the converted unit.
    /// </summary>
    static SeaStoryTooltip Tooltip(Component detail, float width, float height, float aside)
    {
        RectTransform balloon = detail.Speech("tooltip", width, height, -aside);
        // The component sits on the balloon's parent, so hiding or moving it takes the balloon and
        // its text along.
        SeaStoryTooltip tooltip = balloon.Parent!.Hidden().Add<SeaStoryTooltip>();
        tooltip.msgText = balloon.Said("");
        tooltip.offset = new Vector2(aside * Placing.Unit, 0.86f);
        return tooltip;
    }
}
