/*
 * Builds three popups: one hands over gifts on a return, one celebrates a finished step with a
 * bonus, and one is a coin bubble game with title, play and result scenes. Each bundle holds a
 * builder that creates the view, lays out its parts, stores them in the popup's fields and adds
 * the popup to the bundle last. From there the popup is driven through those fields and the click
 * handlers wired here. Prize and Entering serve both Accomplished and the bubble result, so a
 * change to either shows in both.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Lobby;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>Screens that present what the server has granted: for coming back, and for the steps of a sea's story.</summary>
public static class GiftViews
{
    static readonly Color sunlight = Color.Hex("ffe9a0b0");

    public static readonly ContentBundle WelcomeBack = new("popup_welcomeback", bundle =>
    {
        WelcomeBackPopup popup = Template.Ui<WelcomeBackPopup>();
        popup.Shade();
        RectTransform content = popup.Box("content").At(0, -10);
        // The empty title makes SceneWindow leave out its ribbon, and the gold word below stands
        // there instead. At this width the factor for upright screens is 1200 / 1000 = 1.2.
        Image window = content.SceneWindow(popup, "", Scenery.Reef, 1000, 480);
        window.Rays(sunlight, 440).At(0, -10);
        window.Word("WELCOME BACK!", Tone.Gold, Tone.Coral, 74).At(0, 226);
        window.Label("The sea missed you, and kept these for you.", 28).At(0, 140);
        window.Picture(Art.Icon("dolphin", 180), 170, 170).At(-470, -170).Floating(10, 2.4f);
        window.Picture(Art.Icon("octopus", 160), 150, 150).At(462, -180).Swaying(6);
        HorizontalLayout row = window.Row(14, "gifts").At(0, -20);
        RectTransform buttons = window.Box("buttons").At(0, -228);
        popup.collectButton = buttons.Button("COLLECT", Tone.Green, 280).Click(popup.Collect);
        popup.Opening(content);
        // Both clips act on the box around the button, so anything else put into that box would
        // pulse with "Wait" and shrink away with "Collect".
        popup.animator = popup.Animate(new Clip("Wait", 1.4f).Pulse(buttons, 1.06f).Loops(), new Clip("Collect").Scale(buttons, 1, 0, Ease.InBack));
        popup.itemCollector = popup.Collector(row, popup.RewardItem(150, 270));
        bundle.Add(popup);
    });

    public static readonly ContentBundle Accomplished = new("popup_accomplished", bundle =>
    {
        AccomplishedPopup popup = Template.Ui<AccomplishedPopup>();
        RectTransform content = popup.Box("content");
        // The enlargement for upright screens sits on this inner box because Entering animates the
        // scale of content. On two boxes, both factors can apply at once.
        RectTransform stage = content.Box("stage").LargerIfUpright(1.3f);
        popup.bonusText = Prize(stage, "ACCOMPLISHED!", Art.Icon("trophy", 260), out popup.vipBonusBadgePosition);
        popup.bonusTransform = popup.bonusText.RectTransform;
        popup.collectButton = stage.Button("COLLECT", Tone.Green, 280).At(0, -262).Click(popup.Collect);
        popup.showCollectButtonAnimation = popup.collectButton.Appearing();
        popup.Sound(Sounds.LevelUp).triggerType = AudioTriggerType.OnEnable;
        Entering(content, out popup.openAnimation, out popup.closeAnimation);
        bundle.Add(popup);
    });

    public static readonly ContentBundle CoinBubbles = new("popup_coinbubble", bundle =>
    {
        CoinBubblePopup popup = Template.Ui<CoinBubblePopup>();
        popup.Shade();
        popup.Bubbles(1280, 720, 7).At(0, -380);
        // The branches fill each scene by its name. Any name other than "Start" and "Bubbles"
        // falls to the result branch, so a fourth scene needs a test of its own before the last
        // else.
        popup.visibleToggle = popup.Choice(["Start", "Bubbles", "Result"], (scene, name) =>
        {
            scene.Filling();
            if (name == "Start")
                AddTitle(popup, scene);
            else if (name == "Bubbles")
                popup.bubbleRoot = scene.Box("water").Pinned(Side.Bottom);
            else
                AddResult(popup, scene);
        }).Filling();
        popup.poolRoot = popup.Box("pool");
        // Bubble creates its items under poolRoot, so the pool must be set first. The kinds trade
        // number for size: a range of 10 to 12 at 0.7, 7 to 8 at 0.95, and 3 to 4 at 1.3.
        popup.bubbleRefs = [Bubble(popup, Art.Coin(128), 10, 12, 0.7f), Bubble(popup, RewardArt.Icon(Keltro.User.RewardType.coin), 7, 8, 0.95f), Bubble(popup, RewardArt.Hoard(160), 3, 4, 1.3f)];
        popup.offsetDuration = 1.2f;
        popup.tadaSound = popup.Sound(Sounds.Magic);
        popup.pokSound = popup.Sound(Sounds.Splash);
        popup.popSound = popup.Sound(Sounds.Pop);
        popup.coinSound = popup.Sound(Sounds.CoinShower);
        bundle.Add(popup);
    });

    /// <summary>The box springs up when it shows, and shrinks away on "Close".</summary>
    static void Entering(RectTransform box, out AnimatorParser opening, out AnimatorParser closing)
    {
        // Playing finds the clips by these names, so they must match the two calls below. The fade
        // in ends at 0.15 of 0.8, which leaves the box fully visible while it still grows.
        Animator animator = box.Animate(
            new Clip("Open", 0.8f).Scale(box, 0.4f, 1, Ease.OutBack, 0, 0.5f).Fade(box, 0, 1, end: 0.15f),
            new Clip("Close").Scale(box, 1, 0.6f, Ease.InBack).Fade(box, 1, 0));
        opening = animator.Playing("Open");
        closing = animator.Playing("Close");
    }

    /// <summary>
    /// Returns the text for the amount and hands out an empty box where the badge goes. The plate
    /// is 560 wide around the centre, so its edge is at 280 and the badge at 370 stands beside it.
    /// </summary>
    static StyledText Prize(RectTransform stage, string title, Sprite picture, out RectTransform badge)
    {
        stage.Rays(sunlight, 820).At(0, 30);
        stage.Sparkles(800, 460, 10);
        stage.Picture(RewardArt.Hoard(260), 210, 210).At(-170, -10);
        stage.Picture(RewardArt.Hoard(260), 210, 210).At(170, -10);
        stage.Picture(picture, 260, 260).At(0, 40).Breathing();
        stage.Burst(30, 1000);
        stage.Word(title, Tone.Gold, Tone.Purple, 76).At(0, 226);
        Image plate = stage.Picture(Art.Plate(), 560, 112).At(0, -142);
        badge = stage.Box("badge").At(370, -110);
        return plate.Styled("9,999,999,999", 62, Fonts.Title, Fonts.Gold).At(0, 3, 480, 78);
    }

    static void AddTitle(CoinBubblePopup popup, RectTransform scene)
    {
        RectTransform title = scene.Box("title");
        title.Rays(Color.Hex("9fe8ffa0"), 820);
        foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(-330, -130, 150), (0, -110, 210), (330, -130, 150)])
            title.Picture(Art.Bubble(260), size, size).At(x, y).Floating(14, size / 60).Picture(Art.Coin(128), size * 0.6f, size * 0.6f);
        title.Word("COIN BUBBLES", Tone.Gold, Tone.Blue, 96).At(0, 130);
        title.Label("Pop them all!", 38).At(0, 36);
        scene.Child<TouchCatcher>("skip").Filling().Add<Button>().With(button => button.transition = ControlTransition.None).Click(popup.StartImmediately);
        Entering(title, out popup.startAnimation, out popup.startCloseAnimation);
    }

    static void AddResult(CoinBubblePopup popup, RectTransform scene)
    {
        RectTransform result = scene.Box("result");
        popup.resultText = Prize(result, "YOU WON", Art.Chest(true, Tone.Gold, 260), out popup.vipBonusBadgePosition);
        Entering(result, out popup.resultAnimation, out popup.resultCloseAnimation);
    }

    /// <summary>
    /// Makes one kind of bubble for the popup to draw on. Sizes range from the given one to 15%
    /// more, so 0.7 gives 0.7 to 0.805. The treasure is added before the bubble picture, which
    /// therefore covers it like glass.
    /// </summary>
    static CoinBubbleRef Bubble(CoinBubblePopup popup, Sprite treasure, int least, int most, float size)
    {
        CoinBubble bubble = popup.poolRoot.Item<CoinBubble>($"bubble {least}", 160, 160);
        RectTransform body = bubble.Box("body");
        body.Glow(Color.Hex("7fd8ff90"), 220);
        body.Picture(treasure, 88, 88).At(0, 14).Swaying(8, 2);
        body.Picture(Art.Bubble(260), 160, 160);
        bubble.valueText = body.Number("999.9K", 30).At(0, -40, 116, 38).Add<ValueText>();
        bubble.valueText.valueText = bubble.valueText.GetComponent<Text>()!;
        // The drops hang on the bubble and not on its body, so they stay visible when "Click"
        // fades the body out.
        RectTransform drops = bubble.Box("drops").Hidden();
        drops.Burst(8, 420, Art.Bubble());
        bubble.touchArea = bubble.Child<TouchCatcher>("touch").Filling();
        bubble.button = bubble.touchArea.Add<Button>().With(button => button.transition = ControlTransition.None);
        // "Rise" ends on the values it starts with, 1 across and 1.05 up, so it loops without a
        // jump. Halfway, the width peaks at 1.06 as the height dips to 0.97.
        bubble.animator = bubble.Animate(
            new Clip("Rise", 1.2f).Along(body, AnimatedProperty.ScaleX, (0, 1), (0.6f, 1.06f), (1.2f, 1)).Along(body, AnimatedProperty.ScaleY, (0, 1.05f), (0.6f, 0.97f), (1.2f, 1.05f)).Loops(),
            new Clip("Click", 0.18f).Scale(body, 1, 1.5f).Fade(body, 1, 0).Show(drops));
        return new() { refObject = bubble, maxCountRange = new(least, most), sizeRange = new(size, size * 1.15f) };
    }
}
