/*
 * Draws the pictures that the operator's notices refer to, and some that the game shows without a
 * server. Pictures joins the fixed looks with one entry per machine poster, and Both turns each
 * into a wide picture and an upright banner. DrawWide and DrawUpright differ in layout but begin
 * with DrawGround, which paints the framed scenery, and both fit the title with Logos. Page and
 * Ground use the same drawing code for sprites, so they match the served ones.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>What the operator has uploaded: for each notice a wide picture for its popup, and an upright one for the lobby's banner.</summary>
public static class NoticePictures
{
    public const int Width = 760, Height = 400;

    /// <summary>The banner's pictures have more pixels than its units, to stay sharp in a large window.</summary>
    const float BannerDensity = 2;

    /// <summary>
    /// Has to stay above Pictures: static fields are initialised in the order they are written, and
    /// Pictures reads this one at once.
    /// </summary>
    static readonly Look[] looks =
    [
        new("notice-shop", "COIN SHOP", "FREE COINS EVERY DAY", Scenery.Vault, "1b7fd6", c => Treasures.Chest(c, true, Tone.Gold)),
        new("notice-sale", "COIN SALE", "MORE COINS IN EVERY PACK", Scenery.Stage, "d6284b", c => Treasures.Chest(c, true, Tone.Gold)),
        new("notice-rewards", "FREE GIFTS", "CHESTS AND COINS EVERY DAY", Scenery.Lagoon, "14a38b", c => Things.Icon(c, "wrapped-gift")),
        new("notice-fans", "FAN GIFTS", "FREE COINS ON OUR FAN PAGE", Scenery.Reef, "8a3bd6", c => Things.Icon(c, "love-letter")),
        new("notice-update", "NEW VERSION", "A FRESH TIDE HAS COME IN", Scenery.Palace, "1b7fd6", c => Things.Icon(c, "spouting-whale")),
    ];

    /// <summary>
    /// Each look yields two pictures, for example notice-shop and notice-shop-banner. Machines
    /// follow the same pattern with their sheet's id in the name.
    /// </summary>
    public static readonly ServedPicture[] Pictures =
    [
        .. looks.SelectMany(look => Both(look.Name, ThemeOf(look.Title, look.Scenery, look.Main), look.Line, look.Hero)),
        .. MachinePosters.All.SelectMany(machine => Both($"notice-machine-{machine.Sheet.Id}", machine.Theme, "FEATURED MACHINE",
            c => Things.Picture(c, machine.Theme.HeroIcon, new SKRect(4, 4, 96, 96)))),
    ];

    /// <summary>The faces of the test profiles.</summary>
    public static readonly ServedPicture[] Faces = [Face("1001", "mermaid", Tone.Teal), Face("1002", "pirate-flag", Tone.Blue), Face("1003", "tropical-fish", Tone.Pink), Face("1004", "octopus", Tone.Purple)];

    /// <summary>A banner's picture that comes with the game.</summary>
    /// <param name="hero">Draws into a square of 100.</param>
    internal static Sprite Page(string title, Scenery scenery, string main, Action<SKCanvas>? hero = null) =>
        Art.Draw(new Picture($"banner-{title}", RollingBanners.Width, RollingBanners.Height, c => DrawUpright(c, ThemeOf(title, scenery, main), hero)));

    /// <summary>
    /// Uses the same size and light as DrawWide. The light's centre at x = 190 falls close to the
    /// challenge popup's trophy, which stands 200 left of the middle, at 380 - 200 = 180.
    /// </summary>
    internal static Sprite Ground(Scenery scenery) =>
        Art.Draw(new Picture($"notice-ground-{scenery}", Width, Height, c => DrawGround(c, ThemeOf("", scenery, "1b7fd6"), SKRect.Create(Width, Height), 190, 200, 330)));

    static Theme ThemeOf(string title, Scenery scenery, string main) => new(title) { Scenery = scenery, Main = Color.Hex(main) };

    /// <summary>
    /// The banner is made 360 by 660 pixels, but the canvas is scaled by 2 first, so DrawUpright
    /// can go on counting in units of 180 by 330.
    /// </summary>
    static ServedPicture[] Both(string name, Theme theme, string line, Action<SKCanvas> hero) =>
    [
        new(name, Width, Height, c => DrawWide(c, theme, line, hero)),
        new($"{name}-banner", (int)(RollingBanners.Width * BannerDensity), (int)(RollingBanners.Height * BannerDensity), c =>
        {
            c.Scale(BannerDensity);
            DrawUpright(c, theme, hero);
        }),
    ];

    static ServedPicture Face(string id, string picture, Tone tone) => new($"profile-{id}", 240, 240, c =>
    {
        Shades ground = Shades.Of(tone);
        // The disc has a radius of 118 in a half width of 120, which keeps its smooth edge from
        // being cut off. The picture is centred on it, from 42 to 198.
        c.Disc(120, 120, 118, Ink.Round(120, 90, 150, ground.Shine, ground.Light, ground.Dark));
        Things.Picture(c, picture, new SKRect(42, 42, 198, 198));
    });

    static void DrawWide(SKCanvas c, Theme theme, string line, Action<SKCanvas> hero)
    {
        DrawGround(c, theme, SKRect.Create(Width, Height), 190, 200, 330);
        // Fits the hero's square of 100 into 290 units from (45, 55). Its centre is 45 + 145 = 190
        // and 55 + 145 = 200, the very point that the ground is lit from, so move both together.
        c.Inset(45, 55, 290, hero);
        Logos.Draw(c, theme, new SKRect(350, 50, Width - 24, 270));
        SKRect plate = new(356, 292, Width - 28, 344);
        c.Box(plate, 26, Ink.Fill(Ink.Night.Fade(0.72f)));
        c.Box(plate, 26, Ink.Line(Ink.Rgb(theme.Accent), 2));
        using SKPath words = Lettering.Fit(line, new SKRect(plate.Left + 22, plate.Top + 14, plate.Right - 22, plate.Bottom - 14));
        c.Draw(words, Ink.Fill(SKColors.White));
    }

    static void DrawUpright(SKCanvas c, Theme theme, Action<SKCanvas>? hero)
    {
        // The hero's square is 136 wide and runs from 108 to 244, so it starts exactly where the
        // logo's box ends. Below it there is room for the banner's button.
        const float Middle = RollingBanners.Width / 2, HeroY = 176;
        DrawGround(c, theme, SKRect.Create(RollingBanners.Width, RollingBanners.Height), Middle, HeroY, 150);
        // Without a hero the lit spot stays empty, for pages that put moving parts of their own
        // there.
        if (hero is not null)
            c.Inset(Middle - 68, HeroY - 68, 136, hero);
        Logos.Draw(c, theme, new SKRect(8, 12, RollingBanners.Width - 8, 108));
    }

    /// <summary>The scenery in a golden frame, lit from that point.</summary>
    static void DrawGround(SKCanvas c, Theme theme, SKRect box, float x, float y, float reach)
    {
        Shades gold = Shades.Of(Tone.Gold);
        // The frame is what remains visible of two filled boxes once the scenery covers all but
        // the outer 6 units of them.
        SKRect inner = box.Grown(-6);
        c.Box(box, 22, Ink.Fill(gold.Edge));
        c.Box(box.Grown(-1.5f), 21, Ink.Down(box.Top, box.Bottom, gold.Shine, gold.Light, gold.Main, gold.Dark, gold.Main));
        using SKPath window = Shapes.Rounded(inner, 16);
        // All that follows is cut to the rounded window. The rays need this, as their square
        // reaches beyond the picture: at x = 190 with a reach of 330 it starts at -140.
        c.Within(window, () =>
        {
            // Takes a width and a height but no corner, so the box has to start at 0, 0, as it
            // does for every caller here.
            Places.Draw(c, theme, box.Width, box.Height);
            c.Box(box, 0, Ink.Fill(Ink.Rgb(theme.Main).Darker(0.5f).Fade(0.3f)));
            c.Disc(x, y, reach * 0.7f, Ink.Round(x, y, reach * 0.7f, gold.Shine.Fade(0.85f), gold.Light.Fade(0.35f), gold.Light.Fade(0)));
            // The rays are drawn from the corner of their own square, so the canvas is moved to
            // put its middle on the light, and then restored.
            c.Save();
            c.Translate(x - reach, y - reach);
            Lights.Rays(c, reach * 2, 12);
            c.Restore();
        });
        c.Box(inner, 16, Ink.Line(gold.Edge, 1.5f));
    }

    /// <summary>
    /// Name becomes the served picture's name, Main is a hex colour, and Hero draws into a square
    /// of 100 that the layouts scale to their own size.
    /// </summary>
    sealed record Look(string Name, string Title, string Line, Scenery Scenery, string Main, Action<SKCanvas> Hero);
}
