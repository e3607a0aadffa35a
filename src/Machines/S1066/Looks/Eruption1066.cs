/*
 * Paints and builds what is special to this machine's volcano world: the free-spin scenery, the
 * basalt behind the reels, the mascot's ledge and the falling meteors. Paint and PaintBasalt are
 * given to the theme as painters, while AddLedge and AddMeteors hang parts on a finished cabinet.
 * The painters work back to front, so the order of their calls decides what covers what.
 */
namespace Pelmora.Content.S1066;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine.S1066;

/// <summary>In free spins both volcanoes break out, and the sky falls down on the dinosaurs.</summary>
static class Eruption1066
{
    const int Order = SortingOrders.Background + 3;

    public static void Paint(Landscape l)
    {
        Places.Volcano(l);
        SKRect all = new(0, 0, l.Width, Landscape.Height);
        l.Canvas.Box(all, 0, Ink.Fill(Ink.Rgb("ff5a14", 0.55f)).With(SKBlendMode.Overlay));
        // Screen only brightens, so the red glow is strongest at the top and fades to nothing at
        // the bottom.
        l.Canvas.Box(all, 0, Ink.Down(0, Landscape.Height, Ink.Rgb("c81c08", 0.5f), Ink.Rgb("ff7a14", 0.35f), Ink.Rgb("ff7a14", 0)).With(SKBlendMode.Screen));
        foreach ((float x, float top) in (ReadOnlySpan<(float, float)>)[(l.Left - 20, 390), (l.Right, 240)])
            Fountain(l, x, top);
        l.Vignette(Ink.Rgb("3a0408"), 0.5f);
    }

    /// <summary>Night-blue rock in six-sided columns, lit by the lava below.</summary>
    public static void PaintBasalt(SKCanvas c, SKRect reel)
    {
        const int Across = 3;
        // Six-sided columns standing on a corner are √3 sides wide, and their rows lie 1.5 sides
        // apart. A reel 120 wide gives columns 40 wide, a side of about 23 and rows about 35
        // apart.
        float side = reel.Width / Across / MathF.Sqrt(3), step = side * 1.5f;
        c.Box(reel, 0, Ink.Down(reel.Top, reel.Bottom, Ink.Rgb("0c0a34"), Ink.Rgb("1c1a64"), Ink.Rgb("2a2280"), Ink.Rgb("4a2484"), Ink.Rgb("8a2a5c")));
        // Runs one side past the bottom, and one column more than Across, so that no gap is left
        // at the edges.
        for (int row = 0; row * step < reel.Height + side; row++)
            for (int i = 0; i <= Across; i++)
            {
                // Odd rows move half a column to the right, which makes the columns interlock.
                float x = reel.Left + (i + row % 2 * 0.5f) * reel.Width / Across, y = reel.Top + row * step;
                using SKPath column = Treasures.Polygon([.. Enumerable.Range(0, 6).Select(corner => MathF.SinCos(corner * MathF.PI / 3)).Select(at => new SKPoint(x + at.Sin * side, y + at.Cos * side))]);
                // Picks one of four faint tints from the position alone, so the pattern is the
                // same at each painting: the first row gets 0, 0.018, 0.036 and 0.054.
                c.Draw(column, Ink.Fill(SKColors.White.Fade((i * 5 + row * 3) % 4 * 0.018f)));
                c.Draw(column, Ink.Line(Ink.Rgb("08062c", 0.5f), 2.4f));
            }
    }

    /// <summary>Juts out of the cabinet's rock, for the dinosaur to stand on.</summary>
    public static void AddLedge(Cabinet<SlotMachine1066> cabinet) =>
        cabinet.Machine.Transform.FindChild("mascot")!.Sprite(Art.Draw(new Picture("ledge-1066", 230, 74, DrawLedge)), SortingOrders.Frame + 1, "ledge").At(4, -92);

    static void DrawLedge(SKCanvas c)
    {
        SKColor night = Ink.Rgb("14101e");
        using SKPath rock = Shapes.Svg("M6 16 L30 6 L92 10 L150 5 L206 9 L224 20 L212 40 L176 52 L150 68 L104 58 L62 66 L34 48 L10 40 Z");
        using SKPath top = Shapes.Svg("M6 16 L30 6 L92 10 L150 5 L206 9 L224 20 L196 24 L140 19 L84 25 L40 20 Z");
        using SKPath cracks = Shapes.Svg("M58 24 l10 14 l-8 10 l6 14 M148 20 l-8 16 l10 8 l-6 18");
        // The dark outline goes down first, and the fill then covers its inner half.
        c.Draw(rock, Ink.Around(night, 5));
        c.Draw(rock, Ink.Down(5, 68, Ink.Rgb("625a78"), Ink.Rgb("463f5a"), Ink.Rgb("2c2640")));
        c.Draw(top, Ink.Down(5, 25, Ink.Rgb("9a92b0"), Ink.Rgb("746c8c")));
        c.Draw(cracks, Ink.Line(Ink.Rgb("ff9a1c"), 3));
    }

    public static void AddMeteors(Cabinet<SlotMachine1066> cabinet)
    {
        Vector2 screen = cabinet.Layout.Screen;
        // Bubbles rise by themselves; turned by 160 degrees they fall at a slant, from 60 above
        // the screen's upper edge.
        Particles meteors = cabinet.Machine.Bubbles(screen.X * 1.2f, screen.Y, 5).Named("meteors").At(140, screen.Y / 2 + 60).Turned(160);
        meteors.sprites = [Art.Icon(cabinet.Theme.IconOf("Meteor"), 90)];
        meteors.startSize = new FloatRange(40, 96);
        meteors.startSpeed = new FloatRange(300, 520);
        meteors.startLifetime = new FloatRange(2.4f, 3);
        // Without a colour curve the meteors do not fade on their way.
        meteors.colorOverLife = null;
        meteors.SortingOrder = Order;
        cabinet.FeatureParts.Add(meteors.Hidden().SceneObject);
    }

    /// <summary>Glowing rock, thrown high out of a crater.</summary>
    static void Fountain(Landscape l, float x, float crater)
    {
        l.Light(x, crater - 60, 280, Ink.Rgb("ffd060"));
        for (int i = 0; i < 46; i++)
        {
            // The lean runs from -1 to just under 1 and decides both how far a spark flies
            // sideways and how high it ends.
            float lean = l.Random.Next(-100, 100) / 100f, high = 120 + l.Random.Next(170);
            using SKPathBuilder arc = new();
            arc.MoveTo(x + lean * 12, crater);
            // With a height of 200, a spark without lean ends 200 above the crater, and one with a
            // full lean ends 130 to the side and only 100 up.
            arc.QuadTo(x + lean * 50, crater - high, x + lean * 130, crater - high * (1 - lean * lean * 0.5f));
            using SKPath path = arc.Detach();
            // A wide soft stroke makes the glow, and the thin bright one over it the core.
            l.Canvas.Draw(path, Ink.Line(Ink.Rgb("ff7a1c", 0.6f), 7).Soft(3));
            l.Canvas.Draw(path, Ink.Line(Ink.Rgb(i % 3 == 0 ? "fff4b0" : "ffc040", 0.8f), 2));
            l.Light(path.LastPoint.X, path.LastPoint.Y, 16, Ink.Rgb("ff8a20"));
            l.Canvas.Disc(path.LastPoint.X, path.LastPoint.Y, 2 + 4 * l.Random.NextSingle(), Ink.Fill(Ink.Rgb("fff0a0")));
        }
    }
}
