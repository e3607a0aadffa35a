/*
 * Draws the parts of a pot as separate sprites, so that a caller can layer them: two vessels, the
 * opening behind their lip, and the heap that fills them. Both vessels share one canvas size and
 * end in the same finishing step, which lays the lip and the emblem over the body. The opening and
 * the heap have smaller canvases of their own, with their own coordinates. Nothing is kept between
 * calls; each picture follows from its arguments alone, and its name carries them.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>Vessels for a <see cref="PotLook"/>, and what fills them.</summary>
public static class PotArt
{
    const float Width = 240, Height = 200;
    const string Lip = "M22 36 Q120 60 218 36 Q230 46 218 60 Q120 86 22 60 Q10 46 22 36 Z";

    /// <summary>A round belly in the machine's colour, on feet of gold.</summary>
    /// <param name="emblem">A picture's recipe, for its front.</param>
    public static Sprite Cauldron(Color color, string emblem) => Art.Draw(new Picture($"cauldron-{color}-{emblem}", Width, Height, c =>
    {
        Shades s = Shades.Of(Ink.Rgb(color)), gold = Shades.Of(Tone.Gold);
        foreach (int x in (ReadOnlySpan<int>)[66, 174])
        {
            // The feet come before the belly, which ends at 188 and so hides all but their lowest
            // part.
            c.Oval(x, 182, 22, 16, Ink.Fill(gold.Edge));
            c.Oval(x, 181, 19, 13, Ink.Down(168, 196, gold.Light, gold.Dark));
        }
        using SKPath belly = Shapes.Svg("M34 56 Q4 84 8 122 Q18 188 120 188 Q222 188 232 122 Q236 84 206 56 Z");
        c.Draw(belly, Ink.Around(s.Edge, 5));
        c.Draw(belly, Ink.Round(90, 96, 150, s.Light, s.Main, s.Dark, s.Edge));
        c.Within(belly, () =>
        {
            c.Oval(44, 112, 12, 30, Ink.Fill(SKColors.White.Fade(0.45f)).Soft(5));
            c.Oval(120, 62, 112, 26, Ink.Fill(s.Edge.Fade(0.7f)).Soft(5));
        });
        Finish(c, gold, emblem);
    }));

    /// <summary>Woven, with a band of colour.</summary>
    /// <inheritdoc cref="Cauldron"/>
    public static Sprite Basket(Color band, string emblem) => Art.Draw(new Picture($"basket-{band}-{emblem}", Width, Height, c =>
    {
        Shades straw = Shades.Of(Ink.Rgb("d89a3c")), dyed = Shades.Of(Ink.Rgb(band));
        using SKPath body = Shapes.Svg("M26 56 Q14 130 44 182 Q120 204 196 182 Q226 130 214 56 Z");
        c.Draw(body, Ink.Around(straw.Edge, 5));
        c.Draw(body, Ink.Fill(straw.Edge));
        c.Within(body, () =>
        {
            for (int row = 0; row < 11; row++)
                for (int column = 0; column < 9; column++)
                {
                    Shades s = row is 2 or 3 or 7 or 8 ? dyed : straw;
                    // Odd rows shift by 13, half the pitch of 26, as in a weave. The square lifts
                    // a row towards its ends: in row 0, y is about 62 at x = 118 but 48.5 at x =
                    // 14.
                    float x = 14 + column * 26 + row % 2 * 13, y = 62 + row * 13 - MathF.Pow((x - 120) / 100, 2) * 12;
                    c.Oval(x, y, 13, 6.4f, Ink.Down(y - 6, y + 7, s.Light, s.Main, s.Dark));
                }
            c.Draw(body, Ink.Line(straw.Edge.Fade(0.7f), 26).Soft(10));
        });
        Finish(c, Shades.Of(Ink.Rgb("a8641e")), emblem);
    }));

    /// <summary>The far side of the lip, and the dark inside.</summary>
    internal static Sprite Opening() => Art.Draw(new Picture("pot-opening", 210, 44, c =>
    {
        Shades gold = Shades.Of(Tone.Gold);
        c.Oval(105, 22, 103, 20, Ink.Fill(gold.Edge));
        c.Oval(105, 22, 100, 17, Ink.Down(4, 40, gold.Main, gold.Dark));
        c.Oval(105, 25, 88, 13, Ink.Fill(Ink.Rgb("1c0c04")));
    }));

    internal static Sprite Pile(string? treasure) => Art.Draw(new Picture($"pile-{treasure}", 180, 124, c =>
    {
        float piece = treasure is null ? 36 : 54;
        // Pieces per row from the top down, so lower rows overlap upper ones. Treasures are larger
        // and need fewer.
        int[] rows = treasure is null ? [1, 3, 4, 5, 6, 6, 6] : [1, 2, 3, 4, 4];
        float apart = piece * 0.72f;
        for (int row = 0; row < rows.Length; row++)
            for (int i = 0; i < rows[row]; i++)
            {
                c.Save();
                // Rows are centred on 90: three coins stand at about 64, 90 and 116. The remainder
                // adds 0 to 4 downwards, which looks random but repeats on each drawing.
                c.Translate(90 + (i - (rows[row] - 1) / 2f) * apart, piece / 2 + row * piece * 0.36f + (i * 7 + row * 3) % 5);
                // Seven tilts from -27 to 27 degrees, in steps of 9.
                c.RotateDegrees((i * 5 + row * 3) % 7 * 9 - 27);
                c.Scale(piece / 100, piece / 100 * (treasure is null ? 0.78f : 1));
                // Comes last so that the piece turns and shrinks about its own middle, 50, 50.
                c.Translate(-50, -50);
                if (treasure is null)
                    Treasures.Coin(c);
                else
                    Things.Icon(c, treasure);
                c.Restore();
            }
    }));

    static void Finish(SKCanvas c, Shades rim, string emblem)
    {
        using SKPath lip = Shapes.Svg(Lip);
        c.Draw(lip, Ink.Around(rim.Edge, 4));
        c.Draw(lip, Ink.Down(36, 76, rim.Shine, rim.Light, rim.Main, rim.Dark));
        c.Save();
        // At a scale of 0.88, the middle of a 100-unit icon lands on x = 76 + 44 = 120, half the
        // vessel's width.
        c.Translate(76, 84);
        c.Scale(0.88f);
        Things.Icon(c, emblem);
        c.Restore();
    }
}
