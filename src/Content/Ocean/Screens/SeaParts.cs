/*
 * Supplies the shared look of the aquarium's screens: glass panes, soap bubble buttons, name
 * plates, speech balloons, values with icons, tabs and fades. Most are extension methods that add
 * a piece to a parent and return the part the caller goes on with, which isn't always the
 * outermost one. Sprites are described as named pictures, and where a drawing depends on a
 * parameter the name includes it, so that different drawings don't share a name.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Lobby;
using Keltro.UI;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Pieces that several of the aquarium's screens share.</summary>
static class SeaParts
{
    public static readonly Color Navy = Color.Hex("123a6e"), Sunlight = Color.Hex("ffe890"), Aqua = Color.Hex("8ff0ff");

    /// <summary>Stands for story points.</summary>
    public static Sprite Heart => Art.Icon("red-heart", 64);

    public static Sprite Fish(int id) => Art.FishIcon(FishKinds.Get(id));

    /// <summary>A big soap bubble, on which the menus' pictures float without hiding the sea.</summary>
    public static Sprite Orb => Art.Draw(new Picture("sea-orb", 112, 112, c =>
    {
        // A soft shadow set 4 lower than the bubble, drawn first so that the glass covers most of
        // it.
        c.Disc(56, 60, 49, Ink.Fill(Ink.Night.Fade(0.3f)).Soft(3));
        c.Disc(56, 56, 50, Ink.Round(56, 48, 60, Ink.Rgb("1060c0", 0.55f), Ink.Rgb("1a8ae0", 0.6f), Ink.Rgb("9af0ff", 0.85f)));
        c.Disc(56, 56, 50, Ink.Line(Ink.Across(20, 6, 92, 106, Ink.Rgb("ffffff"), Ink.Rgb("7de0ff"), Ink.Rgb("ffd0f4")), 3));
        c.Oval(38, 23, 14, 7, Ink.Fill(Ink.Rgb("ffffff", 0.7f)).Soft(1.5f));
    }));

    /// <summary>A pane of tinted glass in any size.</summary>
    public static Sprite Pane(Tone tone) => Art.Draw(new Picture($"sea-pane-{tone}", 96, 96, c =>
    {
        // The border of 30 set below exceeds the 3 of inset plus the 24 of corner radius, so the
        // round corners stay outside the part that stretches.
        Shades shades = Shades.Of(tone);
        SKRect box = new(3, 3, 93, 93);
        c.Box(box, 24, Ink.Down(3, 93, shades.Main.Fade(0.72f), shades.Edge.Fade(0.84f)));
        c.Box(box, 24, Ink.Line(Ink.Across(0, 3, 0, 93, shades.Shine, shades.Light.Fade(0.6f)), 2.5f));
    })
    { Border = new Vector4(30) });

    /// <summary>A scenery that covers every shape of window.</summary>
    public static Image Backdrop(this Component parent, Scenery place, float shade)
    {
        // Larger than the screen it stands behind, so that a wide or a tall window still finds no
        // bare edge.
        const float Width = 1560, Height = 960;
        Image ground = parent.Picture(Art.Draw(new Picture($"sea-backdrop-{place}-{shade}", Width, Height, c =>
        {
            Places.Draw(c, new Theme($"sea {place}") { Scenery = place }, Width, Height);
            c.Box(SKRect.Create(Width, Height), 0, Ink.Fill(Ink.Rgb("06245c", shade)));
        })
        { Density = 0.6f, IsOpaque = true }), Width, Height).Named(place.ToString());
        // The ground takes touches itself, so they don't fall through to what lies behind the
        // popup.
        ground.HitTarget = true;
        ground.Bubbles(1300, 900, 3).Pinned(Side.Bottom, 0, 80);
        return ground;
    }

    /// <summary>A picture in a bubble with its name below.</summary>
    public static Button OrbButton(this Component parent, Sprite picture, string words)
    {
        Button button = parent.PictureButton(Orb).Named(words);
        // The second floating value depends on the length of the name: 3.45 for STORE, 3.11 for
        // MAP. Neighbours with names of different lengths therefore don't bob in step.
        button.Picture(picture, 76, 76).With(image => image.PreserveAspect = true).At(0, 6).Floating(3, 2.6f + words.Length * 0.17f);
        button.NamePlate(words).At(0, -48);
        return button;
    }

    /// <summary>Words on a dark ground, which can be read before the busiest corals.</summary>
    public static Image NamePlate(this Component parent, string words)
    {
        const float Height = 32;
        // Allows 12 per letter and 24 for the ends, but never less than 92. STORE would need 84
        // and gets 92; MY FISH gets 108. The width is also in the picture's name, so words of
        // equal length share one.
        float width = MathF.Max(92, 24 + words.Length * 12);
        Image plate = parent.Picture(Art.Draw(new Picture($"sea-name-{width}", width, Height, c =>
        {
            // Drawn 2 smaller on each side, so that the outline isn't cut off at the picture's
            // edge.
            SKRect box = SKRect.Create(width, Height).Grown(-2);
            c.Box(box, box.Height / 2, Ink.Down(0, Height, Ink.Rgb("14488c"), Ink.Rgb("081c48")));
            c.Box(box, box.Height / 2, Ink.Line(Ink.Rgb("8fe0ff"), 1.5f));
        }))).Named("name");
        plate.Label(words, 20).At(0, 1, width - 14, Height - 4);
        return plate;
    }

    /// <summary>A white balloon that points down and pops up when it is shown.</summary>
    public static RectTransform Speech(this Component parent, string name, float width, float height, float beakX = 0)
    {
        // Two boxes are needed: the root carries the Show and Hide clips and is what callers move
        // or switch off, while the balloon inside is what the clips scale and fade. The balloon is
        // returned, so callers reach the root through its Parent.
        RectTransform root = parent.Box(name, width, height), balloon = root.Box("balloon", width, height);
        balloon.Picture(Art.Balloon(), width, height);
        // Over the balloon's rim, which it opens.
        balloon.Picture(Art.Beak(), 36, 28).Named("beak").At(beakX, -height / 2 - 6);
        // The balloon is fully opaque after 0.1 seconds while it goes on growing until 0.3, so the
        // overshoot at the end is seen.
        root.Animate(new Clip("Show", 0.3f).Scale(balloon, 0.4f, 1, Ease.OutBack).Fade(balloon, 0, 1, end: 0.1f), new Clip("Hide", 0.2f).Fade(balloon, 1, 0));
        return balloon;
    }

    /// <summary>Dark words for a white balloon.</summary>
    public static Text Said(this RectTransform balloon, string words, float size = 21) =>
        balloon.Words(words, balloon.Size.X - 40, balloon.Size.Y - 26, size).At(0, 3).Tinted(Navy).With(text =>
        {
            // Font and style are replaced after Words has made the text; the plain new style drops
            // whatever style Words gave it.
            text.Font = Fonts.Strong;
            text.Style = new TextStyle();
        });

    /// <summary>
    /// The component sits on an outer box that stays active, and only the balloon's root is hidden,
    /// so the tooltip can still show it. The text starts empty.
    /// </summary>
    public static MsgTooltip Tooltip(this Component parent, float width, float height)
    {
        MsgTooltip tooltip = parent.Box("tooltip").Add<MsgTooltip>();
        RectTransform balloon = tooltip.Speech("message", width, height);
        tooltip.msgText = balloon.Said("");
        tooltip.msgObject = balloon.Parent!.Hidden().SceneObject;
        return tooltip;
    }

    /// <summary>An icon with a number to its right.</summary>
    public static ValueText Value(this Component parent, Sprite icon, float size, string widest = "888K")
    {
        // The width is worked out from the widest text expected, so the layout doesn't shift with
        // the number. At size 22, 888K gives 22 * (1.5 + 4 * 0.56), about 82.3: some 30.8 for the
        // icon and its gap, the rest for the text.
        float width = size * (1.5f + widest.Length * 0.56f);
        ValueText value = parent.Box("value", width, size * 1.4f).Add<ValueText>();
        value.Picture(icon, size * 1.3f, size * 1.3f).Pinned(Side.Left).PreserveAspect = true;
        value.valueText = value.Label(widest, size).Sized(width - size * 1.4f, size * 1.3f).Left().At(size * 1.4f - width / 2, 0);
        return value;
    }

    /// <summary>A tab's two looks.</summary>
    public static VisibleToggle TabLook(this Component tab, string words, float width)
    {
        VisibleToggle look = tab.Add<VisibleToggle>();
        look.offTarget = tab.Picture(Pane(Tone.Deep), width, 58).SceneObject;
        // The on look starts hidden and the off look visible, so a new tab looks unselected until
        // its toggle is set. The label is added last, so that it lies over both.
        look.onTarget = tab.Picture(Art.Button(Tone.Gold), width, 66).Hidden().SceneObject;
        tab.Label(words, 26).At(0, 2, width - 30, 36);
        return look;
    }

    public static Toggle TabToggle(this Component parent, ToggleGroup group, float width)
    {
        // The catcher gives the tab a touchable area without a picture; TabLook adds what is seen.
        // The toggle's own transition is turned off, since the looks show the state.
        Toggle toggle = parent.Child<TouchCatcher>("tab").Sized(width, 62).Add<Toggle>();
        toggle.transition = ControlTransition.None;
        toggle.group = group;
        toggle.changed.Bind(toggle.Sound(Sounds.Toggle), nameof(SoundPlayer.Play));
        return toggle;
    }

    /// <summary>A button that isn't seen.</summary>
    public static Button TouchArea(this Component parent, string name) => parent.Child<TouchCatcher>(name).Add<Button>().With(button => button.transition = ControlTransition.None);

    /// <summary>A popup that fills the screen fades instead of springing up.</summary>
    public static void FadesIn(this PopupBehaviour popup, RectTransform content)
    {
        // Open and Close fade the content only, so the popup's own object keeps its opacity. The
        // sound plays each time the popup is enabled, without a call from outside.
        popup.Add<PopupAnimator>().animator = popup.Animate(new Clip("Open", 0.25f).Fade(content, 0, 1), new Clip("Close", 0.18f).Fade(content, 1, 0));
        popup.Sound(Sounds.Bubbles).triggerType = AudioTriggerType.OnEnable;
    }
}
