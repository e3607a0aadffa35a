namespace Pelmora.Content;

using System.Numerics;
using Keltro.Transition;
using Keltro.UI;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame;
using SlotGame.Sound;

/// <summary>What the displays of the bars have in common.</summary>
public static class HudParts
{
    /// <summary>Whether a popup can be opened: until its bundle exists, nothing that leads to it is shown.</summary>
    internal static bool Leads(string bundle) => ShowsAll || ContentCatalogue.All.Any(b => b.Name == bundle);

    /// <summary>For looking at the bars as they will be.</summary>
    public static bool ShowsAll { get; set; }

    /// <summary>A white ring, to be tinted and filled.</summary>
    internal static Sprite Ring(float size, float width) => Art.Draw(new Picture($"hud-ring-{size}-{width}", size, size, c =>
        c.Disc(size / 2, size / 2, (size - width) / 2 - 1, Ink.Line(SKColors.White, width))));

    /// <summary>A white disc, to be tinted or cut by.</summary>
    internal static Sprite Disc(float size) => Art.Draw(new Picture($"hud-disc-{size}", size, size, c => c.Disc(size / 2, size / 2, size / 2 - 1, Ink.Fill(SKColors.White))));

    extension(Component parent)
    {
        /// <summary>A few letters on a small plate, without an edge that would take the room.</summary>
        public Text Small(string words, float size)
        {
            Text text = parent.Label(words, size);
            (text.Font, text.Style) = (Faces.Strong, Faces.Plain);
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
