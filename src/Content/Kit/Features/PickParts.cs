namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>A board that tells something and has a button, such as the start or the result of a pick.</summary>
/// <param name="Body">Springs up when the root is shown.</param>
/// <param name="Hero">Stands behind the upper edge.</param>
/// <param name="Line">The sum, or a line of words.</param>
public sealed record PickNotice(RectTransform Root, RectTransform Body, Image Hero, Text Line, Button Button);

/// <summary>What picks are made of: covers to touch, meters that count what was found, and the boards before and after.</summary>
public static class PickParts
{
    extension(Component parent)
    {
        /// <summary>Buttons in rows from the top left. The first child of each is its cover, which sways and shines until code hides it.</summary>
        public Button[] PickBoard(int count, int columns, float pitchX, float pitchY, Sprite cover)
        {
            int rows = (count + columns - 1) / columns;
            return [.. Enumerable.Range(0, count).Select(i =>
            {
                Button button = parent.PictureButton(Art.White()).At((i % columns - (columns - 1) / 2f) * pitchX, ((rows - 1) / 2f - i / columns) * pitchY, pitchX - 8, pitchY - 8);
                button.transition = ControlTransition.None;
                button.targetGraphic!.Color = Color.White.WithAlpha(0);
                Image lid = button.Picture(cover, "cover").Swaying(3, 2 + i % 5 * 0.23f);
                lid.Sparkles(pitchX * 0.5f, pitchY * 0.5f, 0.8f);
                return button;
            })];
        }

        /// <summary>A prize under its name, with a lamp for each piece that it takes. Each flag lights one more; the last wins it.</summary>
        public Animator PickMeter(string name, Tone tone, Sprite piece, string[] flags, out Text prize)
        {
            const float Width = 232, Lamp = 46;
            RectTransform meter = parent.Box("meter"), body = meter.Box("body");
            Image light = body.Glow(Color.Hex("ffd24a"), 380).Sized(420, 260).Hidden();
            body.Picture(Art.Panel(tone), Width, 124);
            body.Label(name, 28).At(0, 42);
            prize = body.Number("100,000,000", 32).At(0, 11, Width - 28, 36);
            List<Clip> clips = [new Clip("Empty").Hide(light)];
            List<Image> earlier = [];
            for (int i = 0; i < flags.Length; i++)
            {
                Image dark = body.Picture(piece, Lamp, Lamp).Tinted(Color.Hex("101838aa")).At((i - (flags.Length - 1) / 2f) * (Lamp + 10), -30);
                Image lit = dark.Picture(piece, Lamp, Lamp).Hidden();
                clips.Add(i < flags.Length - 1 ? new Clip($"Found {i + 1}", 0.4f).Show(lit).Scale(lit, 2.2f, 1, Ease.OutBack).Pulse(body, 1.06f)
                    : new Clip("Won", 0.6f).Show(lit).Show(light).Pulse(body, 1.12f).Loops());
                foreach (Image lamp in earlier)
                    clips[^1].Show(lamp).Scale(lamp, 1, 1);
                earlier.Add(lit);
            }
            Animator animator = meter.Animate([.. clips]);
            for (int i = 0; i < flags.Length; i++)
            {
                animator.Controller!.parameters.Add(new() { name = flags[i], kind = ParameterKind.Bool });
                animator.Controller.transitions.Add(new() { from = clips[i].Name, to = clips[i + 1].Name, conditions = [new() { parameter = flags[i], mode = ConditionMode.If }] });
            }
            return animator;
        }

        /// <summary>Announces a pick, and has a button to start it.</summary>
        public PickNotice PickStart(Theme theme, string title, string words) =>
            MakeNotice(parent, theme, title, "START", 0.5f, body => body.Label(words, 34).At(0, -34, 660, 50));

        /// <summary>Ends a pick with its sum, and has a button to collect it.</summary>
        /// <param name="counting">Seconds before the button comes.</param>
        public PickNotice PickResult(Theme theme, string title, float counting)
        {
            PickNotice notice = MakeNotice(parent, theme, title, "COLLECT", counting + 0.2f, body => body.Number("1,000,000,000", 80).At(0, -34, 640, 92).ShowsTotal());
            notice.Root.CoinFountain(22, 1100).At(0, -200).Transform.SiblingIndex = 1;
            return notice;
        }
    }

    /// <summary>Tells the code that listens when something that is no popup has been shown for so long.</summary>
    public static PopupAutoCloser TimesUpAfter(this Component notice, float seconds) => notice.Add<PopupAutoCloser>().With(closer =>
    {
        closer.type = PopupClosingType.External;
        closer.duration = seconds;
    });

    static PickNotice MakeNotice(Component parent, Theme theme, string title, string button, float ready, Func<RectTransform, Text> line)
    {
        RectTransform root = parent.Box("notice").Hidden();
        Image night = root.Picture(Art.White(), 2400, 2400).Tinted(Color.Hex("03102e"));
        night.HitTarget = true;
        night.Animate(new Clip("Fall", 0.2f).Fade(night, 0, 0.75f));
        RectTransform body = root.Box("body");
        body.Rays(theme.Accent.WithAlpha(0.55f), 820).At(0, 40);
        Image hero = body.Picture(Art.Icon(theme.HeroIcon, 190)).At(0, 196).Swaying();
        body.Picture(ThemeArt.Plaque(theme), 760, 250).At(0, 6);
        body.Word(title, theme.Bright, 72, 660).At(0, 64);
        RectTransform place = body.Box("button place").At(0, -166);
        Button made = place.Button(button, width: 240);
        body.Animate(new Clip("Open", ready + 0.3f).Scale(body, 0.3f, 1, Ease.OutBack, 0, 0.35f).Show(place, ready).Scale(place, 0, 1, Ease.OutBack, ready));
        return new PickNotice(root, body, hero, line(body), made);
    }
}
