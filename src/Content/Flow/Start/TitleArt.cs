namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>
/// The sea that the game opens with. Splash, intro and title show the same one, so that nothing jumps from one to the next. It is on
/// the screen before anything else has been made, so all its pictures are its own.
/// </summary>
static class TitleArt
{
    const float LogoWidth = 820, LogoHeight = 250, LogoPlace = 105;

    static readonly Theme theme = new("Pelmora") { Scenery = Scenery.Reef, Main = Color.Hex("1b7fd6"), Accent = Color.Hex("ffc83a"), Seed = 4 };

    static Sprite Sea => Art.Background(theme);

    static Sprite Logo => Art.Draw(new Picture("title-logo", LogoWidth, LogoHeight, c => TitleLogo.Draw(c, LogoWidth, LogoHeight)));

    static Sprite LogoFace => Art.Draw(new Picture("title-logo-face", LogoWidth, LogoHeight, c => TitleLogo.DrawFace(c, LogoWidth, LogoHeight)) { Density = 1 });

    static Sprite Casino => Art.Draw(new Picture("title-casino", 380, 76, DrawCasino));

    static Sprite Beam => Art.Draw(new Picture("title-beam", 240, 640, Lights.Shaft) { Density = 0.5f });

    static Sprite Streak => Art.Draw(new Picture("title-streak", 120, 300, DrawStreak) { Density = 0.5f });

    static Sprite Glow => Art.Glow(144);

    static Sprite Bubble => Art.Bubble(44);

    static Sprite Chest => Art.Chest(true, Tone.Gold, 172);

    public static Sprite Pearls => Art.Draw(new Picture("title-pearls", 110, 110, DrawPearls));

    /// <summary>Everything that other bundles may take from here.</summary>
    public static void Stock()
    {
        _ = (Sea, Logo, LogoFace, Casino, Beam, Streak, Glow, Bubble, Chest, Pearls);
        foreach (int kind in (ReadOnlySpan<int>)[0, 5, 16, 20])
            Fish(kind);
    }

    static Sprite Fish(int kind) => Art.Fish(kind, 118);

    extension(Component parent)
    {
        /// <summary>Water with light, fish and air in it, however wide or high the screen is.</summary>
        public void OpenSea()
        {
            Image sea = parent.Picture(Sea, "sea").Filling();
            AspectFitter fitter = sea.Add<AspectFitter>();
            (fitter.mode, fitter.ratio) = (AspectMode.EnvelopeParent, 1280 / 720f);
            foreach ((float x, float scale, float seconds) in (ReadOnlySpan<(float, float, float)>)[(-420, 1.25f, 7), (-60, 1.05f, 9), (330, 1.35f, 8)])
                parent.Shine(Beam, Color.Hex("d8fff8"), 0.34f).Pinned(Side.Top, x, 40).Scaled(scale).Twinkling(0.35f, seconds);
            parent.Swimmer(0, -215, 21, 1, 0.62f, 0.3f);
            parent.Swimmer(16, 190, 29, -1, 0.4f, 0.72f);
            parent.Swimmer(5, -90, 37, -1, 0.8f, 0.12f);
            parent.Swimmer(4, 262, 25, 1, 0.45f, 0.6f);
            Particles air = parent.Bubbles(1200, 760, 5).Pinned(Side.Bottom, 0, -20);
            air.sprites = [Bubble];
        }

        /// <summary>What the title promises: the name of the game over the sea, and a treasure in the sand.</summary>
        public RectTransform Title()
        {
            parent.OpenSea();
            RectTransform treasure = parent.Box("treasure").Pinned(Side.Bottom, 404, 92);
            treasure.Shine(Glow, Color.Hex("ffd96a"), 0.7f).Sized(330, 260).At(0, 30).Twinkling(0.6f, 2.6f);
            treasure.Picture(Chest, "chest");
            return parent.GameLogo().At(0, LogoPlace);
        }

        /// <summary>The name of the game. Light runs over it now and then.</summary>
        public RectTransform GameLogo()
        {
            RectTransform logo = parent.Box("logo", LogoWidth, LogoHeight);
            logo.Shine(Glow, Color.Hex("8ff0ff"), 0.55f).Sized(1050, 520).Twinkling(0.7f, 3.4f);
            logo.Picture(Logo, "name");
            ShapeMask face = logo.Picture(LogoFace, "face").Add<ShapeMask>();
            face.showGraphic = false;
            Image streak = face.Shine(Streak, Color.White, 0.9f).Turned(-18);
            streak.Animate(new Clip("Idle", 3.6f).Move(streak, new Vector2(-620, 0), new Vector2(620, 0), Ease.InOutSine, 1.1f, 2.1f).Loops());
            logo.Picture(Casino, "casino").At(0, -128);
            return logo;
        }

        /// <summary>A ring of pearls that turns, for waits that get long.</summary>
        /// <param name="delay">Seconds after which a wait is long.</param>
        public void WaitingSign(float delay)
        {
            RectTransform sign = parent.Box("waiting", 110, 110).At(0, -205);
            sign.Picture(Pearls, "pearls").Turning(2.2f);
            sign.Animate(new Clip("Open", delay + 0.6f).Fade(sign, 0, 1, Ease.InOutSine, delay));
        }

        Image Shine(Sprite light, Color color, float strength)
        {
            Image image = parent.Picture(light).Tinted(color.WithAlpha(strength));
            image.Material = LightParts.Shining();
            return image;
        }

        /// <summary>Crosses the whole screen, over and over, and takes a rest on the way.</summary>
        /// <param name="begun">How much of the way it has behind it at first.</param>
        void Swimmer(int kind, float height, float seconds, int way, float size, float begun)
        {
            RectTransform lane = parent.Box($"lane {kind}").At(0, height);
            Image fish = lane.Picture(Fish(kind), "fish");
            fish.Transform.LocalScale = new Vector3(-way * size, size, 1);
            float far = 900, place = (begun * 2 - 1) * far * way, turn = seconds * (1 - begun);
            lane.Animate(new Clip("Idle", seconds)
                .Along(fish, AnimatedProperty.AnchoredX, (0, place), (turn, far * way), (turn + 0.01f, -far * way), (seconds, place))
                .Along(fish, AnimatedProperty.AnchoredY, (0, 0), (seconds * 0.25f, 26), (seconds * 0.5f, -12), (seconds * 0.75f, 22), (seconds, 0)).Loops());
        }
    }

    static void DrawCasino(SKCanvas c)
    {
        SKRect plate = new(14, 6, 366, 66);
        Shades coral = Shades.Of(Tone.Coral), gold = Shades.Of(Tone.Gold);
        c.Box(plate.Moved(0, 5), 29, Ink.Fill(Ink.Rgb("020a2a", 0.5f)).Soft(3));
        c.Box(plate.Grown(3), 32, Ink.Fill(gold.Edge));
        c.Box(plate.Grown(1), 30, Ink.Down(6, 66, gold.Shine, gold.Light, gold.Main, gold.Dark));
        c.Box(plate.Grown(-4), 26, Ink.Fill(coral.Edge));
        c.Box(plate.Grown(-5.5f), 25, Ink.Down(10, 62, coral.Light, coral.Main, coral.Dark));
        c.Box(new SKRect(40, 13, 340, 32), 12, Ink.Fill(SKColors.White.Fade(0.25f)).Soft(2));
        using SKPath words = Lettering.Fit("CASINO", new SKRect(90, 17, 290, 55), spacing: 0.22f);
        c.Save();
        c.Translate(0, 2.5f);
        c.Draw(words, Ink.Line(coral.Edge, 7));
        c.Restore();
        c.Draw(words, Ink.Down(17, 55, SKColors.White, gold.Shine));
        foreach (float x in (ReadOnlySpan<float>)[52, 328])
            using (SKPath star = Shapes.Star(x, 37, 14, 5, 0.5f, 0, 2))
                c.Draw(star, Ink.Down(23, 50, gold.Shine, gold.Main));
    }

    static void DrawPearls(SKCanvas c)
    {
        for (int i = 0; i < 8; i++)
        {
            float angle = i * MathF.Tau / 8, size = 4 + i * 1.15f;
            Treasures.Pearl(c, 55 + 38 * MathF.Cos(angle), 55 + 38 * MathF.Sin(angle), size, i == 7 ? Tone.Gold : Tone.White);
        }
    }

    static void DrawStreak(SKCanvas c) => c.Box(new SKRect(0, 0, 120, 300), 0, Ink.Shade(Ink.Across(0, 0, 120, 0,
        SKColors.White.Fade(0), SKColors.White.Fade(0.25f), SKColors.White, SKColors.White.Fade(0.25f), SKColors.White.Fade(0))));
}
