/*
 * Builds one machine card as a tree of parts and stores each part in the field of the SlotCard
 * that uses it. Add is the way in, called by SlotLists for its list item: it makes an everyday and
 * a Christmas skin, then adds the jackpot plate, the ribbon and the lock. The order matters,
 * because later parts lie over earlier ones and the lock has to cover the skins. Poster,
 * decorations and bounce belong to a skin, while jackpots, ribbon and lock are shared by both.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro;
using Keltro.Lobby;
using Keltro.Transition;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Skin;

/// <summary>The card of a machine: its poster, and on it its jackpots, a ribbon, or a lock.</summary>
static class SlotCards
{
    /// <summary>Posters are drawn smaller, for the places where cards are small.</summary>
    const float PosterWidth = 220;
    const float Scale = 1.1f;

    /// <summary>
    /// The outer size of a card, 242 by 330, which SlotLists also uses for its items and its
    /// divider. A poster 220 wide reaches the full width through the scale on its root.
    /// </summary>
    public const float Width = PosterWidth * Scale;
    public const float Height = 300 * Scale;

    const float JackpotWidth = 226;
    const float JackpotHeight = 66;

    static readonly Theme metal = new("Lobby jackpots") { Frame = FrameStyle.Gold };

    public static SlotCard Add(Component parent)
    {
        SlotCard card = parent.Child<SlotCard>("card").Sized(Width, Height);
        card.defaultSkin = AddSkin(card, "everyday");
        SlotCardSkin winter = AddSkin(card, "christmas");
        // Needs the visual that AddSkin has just set on this skin.
        Decorate(winter);
        card.otherSkins = [new SlotCard.SkinInfo { skinType = SkinType.Christmas, target = winter }];
        card.jackpotPanel = AddJackpots(card);
        card.tagPanel = AddTags(card);
        card.lockPanel = AddLock(card);
        return card;
    }

    /// <summary>
    /// The outer object catches the touch and the inner "visual" holds what is seen. Only the
    /// visual is scaled by the bounce, so the area that can be pressed stays the same size while
    /// the card shrinks under the finger.
    /// </summary>
    static SlotCardSkin AddSkin(Component card, string name)
    {
        SlotCardSkin skin = card.Child<TouchCatcher>(name).Sized(Width, Height).Add<SlotCardSkin>();
        RectTransform visual = skin.Box("visual", Width, Height);
        skin.visual = visual;
        skin.posterRoot = visual.Box("poster").Scaled(Scale);
        skin.posterFallbakText = AddName(visual);
        skin.clickSFX = skin.Sound(Sounds.Click);
        skin.lockSFX = skin.Sound(Sounds.Error);
        // On a press the visual jumps to 96 percent, about 232 of its 242 width, within 0.06
        // seconds and takes 0.35 to spring back.
        ScaleBounce spring = skin.Add<ScaleBounce>();
        (spring.targetTransform, spring.startValue, spring.startDuration, spring.endDuration) = (visual, new Vector3(0.96f, 0.96f, 1), 0.06f, 0.35f);
        // The handler is bound by method name, so Do must keep a form that the event can call.
        skin.Add<ButtonEventHandler>().onDown.Bind(spring, nameof(ScaleBounce.Do));
        return skin;
    }

    /// <summary>On a plate of its own, for as long as a machine has no poster.</summary>
    static Text AddName(Component visual)
    {
        // The text takes no hits, so that a press on the name still reaches the touch catcher of
        // the skin.
        Text name = visual.Picture(Art.Popup(), Width, Height - 8).Named("name").Add<Text>();
        (name.Font, name.Style, name.FontSize, name.Wrap, name.Fit, name.HitTarget, name.Content) = (Fonts.Title, Fonts.Gold, 46, true, true, false, "Machine");
        return name.Hidden();
    }

    /// <summary>
    /// The pieces hang on the visual, so they bounce together with the poster. They sit near the
    /// corners and stick out a little: the tree is centred at -103 and 84 wide, so its left edge
    /// lies at -145, 24 beyond the card.
    /// </summary>
    static void Decorate(SlotCardSkin skin)
    {
        Component visual = skin.visual!;
        visual.Picture(Art.Icon("christmas-tree"), 84, 84).At(-Width / 2 + 18, Height / 2 - 22).Turned(14);
        visual.Picture(Art.Icon("wrapped-gift"), 68, 68).At(Width / 2 - 18, -Height / 2 + 24).Turned(-8);
        visual.Picture(Art.Icon("snowflake", 64), 54, 54).At(Width / 2 - 24, Height / 2 - 22).Turning(14);
    }

    static SlotCardJackpotPanel AddJackpots(Component card)
    {
        // The centre lies 14 below the card's lower edge, so the plate, 66 high, straddles that
        // edge.
        SlotCardJackpotPanel panel = card.Child<SlotCardJackpotPanel>("jackpots").Sized(JackpotWidth, JackpotHeight).At(0, -Height / 2 - 14);
        panel.Picture(Art.JackpotPlate(metal, 0), JackpotWidth, JackpotHeight);
        // One item for each count of lines from 1 to 3, so the item at index 0 has a single line.
        panel.items = [.. Enumerable.Range(1, 3).Select(lines => AddLines(panel, lines))];
        panel.incresingValues = [new() { min = 240, max = 480 }, new() { min = 120, max = 240 }, new() { min = 60, max = 120 }];
        // The panel takes its two animations from the first line of the first item, so the items
        // must be filled before this.
        Animator first = panel.items[0].rollingTextAnimators[0];
        (panel.toRevealAnimation, panel.toHideAnimation) = (first.Playing("ToReveal"), first.Playing("ToHide"));
        return panel;
    }

    /// <summary>As many lines as there are jackpots. They lie over each other, and one of them shows.</summary>
    static SlotCardJackpotItem AddLines(Component panel, int lines)
    {
        // The count of lines doubles as the enum value, so the values 1 to 3 of JackpotRollingType
        // must stay in step with the number of lines built here.
        SlotCardJackpotItem item = panel.Child<SlotCardJackpotItem>($"{(JackpotRollingType)lines}").Sized(JackpotWidth - 24, JackpotHeight - 10);
        item.type = (JackpotRollingType)lines;
        // Lines travel 50 up or down while they change; the clip keeps them from showing outside
        // the plate.
        item.Add<ClipRect>();
        for (int i = 0; i < lines; i++)
        {
            RectTransform line = item.Box($"line {i + 1}", JackpotWidth - 30, JackpotHeight - 12);
            // Title, value and animator are added once per turn, so the same index in the three
            // lists means the same line.
            item.titleTexts.Add(line.Label("GRAND", 15).At(0, 13, JackpotWidth - 60, 22));
            item.valueTexts.Add(line.Number("9,999,999,999", 27).At(0, -8, JackpotWidth - 48, 32));
            // Hide and Reveal switch a line almost at once, and Reveal also puts it back in the
            // middle, since ToHide leaves it 50 higher. ToHide and ToReveal both last 0.5 seconds
            // and fit together when started at the same time: the old line has faded by 0.2, just
            // when the new one begins to rise from below.
            item.rollingTextAnimators.Add(line.Animate(
                new Clip("Hide", 0.05f).Fade(line, 0, 0),
                new Clip("Reveal", 0.05f).Fade(line, 1, 1).Move(line, new Vector2(0, 0.01f), Vector2.Zero),
                new Clip("ToReveal", 0.5f).Fade(line, 0, 1, Ease.Linear, 0.2f, 0.32f).Move(line, new Vector2(0, -50), Vector2.Zero, Ease.OutBack, 0.2f, 0.5f),
                new Clip("ToHide", 0.5f).Fade(line, 1, 0, Ease.Linear, 0.08f, 0.2f).Move(line, Vector2.Zero, new Vector2(0, 50), Ease.InCubic, 0, 0.22f)));
        }
        return item;
    }

    static SlotCardTagPanel AddTags(Component card)
    {
        SlotCardTagPanel panel = card.Child<SlotCardTagPanel>("ribbon").At(-Width / 2 + 48, Height / 2 - 12).Scaled(0.78f);
        VisibleToggle toggle = panel.tagVisibleToggle = panel.Add<VisibleToggle>();
        toggle.type = VisibleToggleType.Multiple;
        // None gets an empty box, so a card without a ribbon still has a target to switch to.
        toggle.targets =
        [
            panel.Box(nameof(SlotCardTagType.None)).SceneObject,
            AddTag(panel, SlotCardTagType.Featured, "HOT", Tone.Coral),
            AddTag(panel, SlotCardTagType.Christmas, "XMAS", Tone.Green),
            AddTag(panel, SlotCardTagType.New, "NEW", Tone.Purple),
        ];
        return panel;
    }

    static SceneObject AddTag(Component panel, SlotCardTagType type, string words, Tone tone)
    {
        // The tilt is on the box and the breathing on the plate inside it, so neither disturbs the
        // other, and the words breathe with the plate.
        RectTransform tag = panel.Box(type.ToString(), 132, 62).Turned(-9);
        Image plate = tag.Picture(Art.Plate(tone), 132, 62).Breathing(0.06f, 1.5f);
        plate.Label(words, 34).At(0, 2, 112, 44);
        return tag.SceneObject;
    }

    /// <summary>Covers the whole card, so that a press anywhere on it explains why it is closed.</summary>
    static SlotCardLockPanel AddLock(Component card)
    {
        SlotCardLockPanel panel = card.Child<SlotCardLockPanel>("lock").Sized(Width, Height);
        Image shade = panel.Picture(Art.Panel(Tone.White), Width - 12, Height - 14).Named("shade").At(0, 2).Tinted(Color.Hex("06184ab8"));
        // As a hit target above the skins, the shade takes the press before the card's own touch
        // catcher can.
        shade.HitTarget = true;
        Button touch = shade.Add<Button>().Click(panel.Click);
        // Without a transition the shade keeps its tint when pressed.
        touch.transition = ControlTransition.None;
        panel.lockSound = panel.Sound(Sounds.Error);
        panel.lockItems = [AddLockItem(panel, SlotCardLockType.ByLevel)];
        return panel;
    }

    /// <summary>
    /// Shows a padlock, the level needed and a balloon of words that appears on demand. The number
    /// is written into item.text, which lies on the star.
    /// </summary>
    static SlotCardLockItem AddLockItem(Component panel, SlotCardLockType type)
    {
        SlotCardLockItem item = panel.Child<SlotCardLockItem>(type.ToString()).Sized(Width, Height);
        item.type = type;
        Image bolt = item.Picture(Art.Icon("locked", 128), 104, 104).At(0, 70);
        RectTransform level = item.Box("level", 200, 70).At(0, -20);
        level.Picture(Art.Star(), 74, 74).At(52, 2);
        level.Label("LEVEL", 32).At(-38, 0, 110, 44);
        item.text = level.Label("99", 30).At(52, -1, 46, 38);
        RectTransform words = item.Box("words", Width - 30, 92).At(0, -104);
        words.Picture(Art.Balloon(), Width - 30, 92);
        words.Words("Keep playing: this machine opens when you reach that level!", Width - 54, 74, 17).Tinted(Color.Hex("123a7a"));
        // Idle loops with the words invisible. Explain pops the balloon up and shakes the padlock,
        // then stays there, as no clip follows it; only ToIdle fades the words and leads back to
        // Idle. The shake ends at 0 degrees, so the padlock is upright again.
        Animator animator = item.Animate(
            new Clip("Idle", 2.6f).Fade(words, 0, 0).Along(bolt, AnimatedProperty.Scale, (0, 1), (1.3f, 1.05f), (2.6f, 1)).Loops(),
            new Clip("Explain", 0.5f).Fade(words, 0, 1, end: 0.15f).Scale(words, 0.4f, 1, Ease.OutBack, 0, 0.35f)
                .Along(bolt, AnimatedProperty.RotationZ, (0, 0), (0.1f, -14), (0.2f, 14), (0.3f, -8), (0.4f, 5), (0.5f, 0)),
            new Clip("ToIdle", 0.2f).Fade(words, 1, 0).Then("Idle"));
        (item.idleAnimation, item.toExplainAnimation, item.toIdleAnimation) = (animator.Playing("Idle"), animator.Playing("Explain"), animator.Playing("ToIdle"));
        return item;
    }
}
