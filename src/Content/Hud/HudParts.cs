namespace Pelmora.Content;

using System.Numerics;
using Keltro.Transition;
using Keltro.UI;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame;

/// <summary>What the displays of the bars have in common.</summary>
public static class HudParts
{
    /// <summary>A white ring, to be tinted and filled.</summary>
    internal static Sprite Ring(float size, float width) => Art.Draw(new Picture($"hud-ring-{size}-{width}", size, size, c =>
        c.Disc(size / 2, size / 2, (size - width) / 2 - 1, Ink.Line(SKColors.White, width))));

    /// <summary>A white disc, to be tinted or cut by.</summary>
    internal static Sprite Disc(float size) => Art.Draw(new Picture($"hud-disc-{size}", size, size, c => c.Disc(size / 2, size / 2, size / 2 - 1, Ink.Fill(SKColors.White))));

    /// <summary>The ground of a bar at the upper edge, to be sliced: a dark body over a golden edge.</summary>
    internal static Sprite Ground() => Art.Draw(new Picture("hud-ground", 96, 112, c =>
    {
        Shades body = Shades.Of(Tone.Deep), gold = Shades.Of(Tone.Gold);
        c.Box(new SKRect(0, 92, 96, 108), 0, Ink.Down(92, 108, Ink.Rgb("020a2a", 0.5f), Ink.Rgb("020a2a", 0)));
        c.Box(new SKRect(0, 0, 96, 97), 0, Ink.Fill(gold.Edge));
        c.Box(new SKRect(0, 89.5f, 96, 95.5f), 0, Ink.Down(89.5f, 95.5f, gold.Shine, gold.Light, gold.Main, gold.Dark));
        c.Box(new SKRect(0, 0, 96, 88), 0, Ink.Down(0, 88, Ink.Mix(body.Light, body.Main, 0.4f), body.Main, Ink.Mix(body.Main, body.Dark, 0.6f), body.Dark));
        c.Box(new SKRect(0, 86, 96, 88), 0, Ink.Fill(body.Light.Fade(0.5f)));
    })
    { Border = new Vector4(8, 40, 8, 8) });

    /// <summary>A tab that hangs out below such a bar, to be sliced.</summary>
    internal static Sprite Tab() => Art.Draw(new Picture("hud-tab", 96, 96, c =>
    {
        Shades body = Shades.Of(Tone.Deep), gold = Shades.Of(Tone.Gold);
        SKRect box = new(4, -40, 92, 86);
        c.Box(box.Moved(0, 5), 26, Ink.Fill(Ink.Rgb("020a2a", 0.45f)).Soft(3));
        c.Box(box, 26, Ink.Fill(gold.Edge));
        c.Box(box.Grown(-1.5f), 24.5f, Ink.Down(0, 86, gold.Main, gold.Light, gold.Main, gold.Dark));
        c.Box(box.Grown(-7), 19, Ink.Fill(gold.Edge));
        c.Box(box.Grown(-8.5f), 17.5f, Ink.Down(0, 78, body.Dark, body.Main, body.Dark));
    })
    { Border = new Vector4(34, 34, 34, 8) });

    /// <summary>The ground of what stands on the lower edge, to be sliced.</summary>
    internal static Sprite Shelf() => Art.Draw(new Picture("hud-shelf", 96, 96, c =>
    {
        Shades body = Shades.Of(Tone.Deep), gold = Shades.Of(Tone.Gold);
        SKRect box = new(4, 8, 92, 136);
        c.Box(box.Moved(0, -3), 26, Ink.Fill(Ink.Rgb("020a2a", 0.4f)).Soft(3));
        c.Box(box, 26, Ink.Fill(gold.Edge));
        c.Box(box.Grown(-1.5f), 24.5f, Ink.Down(9, 17, gold.Shine, gold.Light, gold.Main, gold.Dark));
        c.Box(box.Grown(-7), 19, Ink.Fill(gold.Edge));
        c.Box(box.Grown(-8.5f), 17.5f, Ink.Down(16, 96, Ink.Mix(body.Light, body.Main, 0.4f), body.Main, body.Dark));
    })
    { Border = new Vector4(34, 8, 34, 34) });

    extension(Component parent)
    {
        /// <summary>A few letters on a small plate, without an edge that would take the room.</summary>
        public Text Small(string words, float size)
        {
            Text text = parent.Label(words, size);
            (text.Font, text.Style) = (Fonts.Strong, Fonts.Plain);
            return text;
        }

        /// <summary>A bar that code fills.</summary>
        /// <param name="covered">How much of its left end lies under something else.</param>
        public Slider Gauge(float width, Tone tone = Tone.Gold, float height = 30, float covered = 0)
        {
            Image track = parent.Picture(Art.Track(), width, height).Named("gauge");
            Slider gauge = track.Add<Slider>();
            (gauge.transition, gauge.Interactable) = (ControlTransition.None, false);
            gauge.fill = track.Box("room").Filling(4 + covered, 4, 4, 4).Picture(Art.Fill(tone), "fill").Filling().RectTransform;
            return gauge;
        }

        /// <summary>A red dot with a number.</summary>
        public Text CountBadge(float x, float y)
        {
            Image dot = parent.Picture(Art.Badge(), 40, 36).Named("badge").At(x, y).Breathing(0.08f, 1.2f);
            return dot.Small("9+", 20).At(0, 1, 32, 24);
        }

        /// <summary>Letters that climb like steps.</summary>
        public SlantedText Steps(int letters, float size)
        {
            SlantedText steps = parent.Child<SlantedText>("level");
            steps.texts = [.. Enumerable.Range(0, letters).Select(_ => steps.Label("0", size))];
            (steps.defaultTextWidth, steps.verticalSpace) = (size * 0.56f, size * 0.05f);
            steps.charWidths = [Width('L', 0.48f), Width('V', 0.58f), Width('.', 0.3f), Width('1', 0.46f)];
            return steps;

            SlantedText.CharacterInfo Width(char letter, float width) => new() { character = letter, width = size * width };
        }
    }

    /// <summary>One clip of an animator, for code that plays it and waits for its end.</summary>
    internal static AnimatorParser Playing(this Animator animator, string clip)
    {
        AnimatorParser parser = animator.Add<AnimatorParser>();
        (parser.animator, parser.trigger) = (animator, clip);
        parser.animation = animator.Controller!.states.Find(state => state.name == clip)!.clip;
        return parser;
    }

    /// <summary>Lets presses through to an open feature; a locked one shakes.</summary>
    internal static MetaFeatureLockButton Locking(this Button button, Component display)
    {
        MetaFeatureLockButton gate = display.Add<MetaFeatureLockButton>();
        gate.button = button;
        gate.shaker = display.Add<TransformShaker>();
        gate.lockSound = display.Sound(Sounds.Error);
        return gate;
    }
}
