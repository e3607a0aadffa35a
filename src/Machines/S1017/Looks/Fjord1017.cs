/*
 * Paints the machine's landscape and the boards behind its reels. Paint works from far to near:
 * sky, lights, peaks, sea, ship, banks, then snowflakes and a dark rim over everything, and each
 * layer hides the lower edge of the one behind. DrawPeak and DrawShore take their colours from
 * Paint, and the haze it stores on the landscape tints what they draw. PaintBoards stands apart
 * and needs just a canvas and the reel's rectangle.
 */
namespace Pelmora.Content.S1017;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>A fjord between steep mountains, with longships under sail; in free spins by northern lights.</summary>
static class Fjord1017
{
    /// <summary>
    /// The waterline: the sky's colours end here, and the peaks reach 12 below it so that the sea
    /// covers their feet.
    /// </summary>
    const float Shore = 452;

    public static void Paint(Landscape l)
    {
        // Every hour but Day counts as night.
        bool isNight = l.OtherHour != TimeOfDay.Day;
        string[] sky = isNight ? ["040828", "102a78", "1c68a8", "5ad0c8"] : ["0a54c8", "2a98f0", "8ad8ff", "fff0c8"];
        SKColor rock = Ink.Rgb(isNight ? "24408c" : "2c62b0"), snow = Ink.Rgb(isNight ? "b8d8ff" : "ffffff");
        // Set before the peaks and the shore are drawn, since both mix it into their colours.
        l.Haze = Ink.Rgb(isNight ? "3a78b8" : "9adcff");
        l.Canvas.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Shore, [.. sky.Select(color => Ink.Rgb(color))]));
        if (isNight)
        {
            l.Specks(170, SKColors.White, 0.6f, 2.4f, 0, 330);
            foreach ((string color, float x) in (ReadOnlySpan<(string, float)>)[("4affa8", 0.08f), ("5a9aff", 0.5f), ("4affa8", 0.92f)])
                Places.Aurora(l, Ink.Rgb(color), l.Width * x);
        }
        else
        {
            l.Light(l.Right + 30, 150, 290, Ink.Rgb("fff0b0"));
            l.Canvas.Disc(l.Right + 30, 150, 42, Ink.Round(l.Right + 24, 144, 50, SKColors.White, Ink.Rgb("ffe27a")));
            l.Clouds(SKColors.White, 60, 300, 2.2f, 1, 3);
        }
        // Far peaks come first and get the most haze, 0.45, then 0.25 and none for the nearest.
        // The first and third numbers follow the landscape's width and share, while the second is
        // a fixed height.
        foreach ((float x, float top, float half, float depth) in (ReadOnlySpan<(float, float, float, float)>)
            [(0.3f, 210, 190, 0.45f), (0.7f, 220, 190, 0.45f), (0.16f, 300, 120, 0.25f), (0.85f, 318, 120, 0.25f), (0.03f, 214, 170, 0), (0.985f, 236, 150, 0)])
            DrawPeak(l, l.Width * x, top, half * l.Share, Ink.Mix(rock, l.Haze, depth), snow);
        Places.Sea(l, Shore, 760, isNight ? "2a9ac0" : "1cb8d8", isNight ? "0a2468" : "0a5cb8");
        l.Stand(l.Left + 40, Shore + 40, 74, 0.15f, c =>
        {
            // Puts the ship's waterline on the point where it stands: at half size the ship is 100
            // wide, so -50 centres it, and 158 * 0.5 - 80 = -1.
            c.Translate(-50, -80);
            c.Scale(0.5f);
            Art1017.DrawShip(c);
        });
        DrawShore(l, snow);
        l.Specks(120, SKColors.White, 1, 4.5f, 0, 720, 0.25f);
        l.Vignette(Ink.Rgb("04184e"), 0.42f);
    }

    /// <summary>Dark rock, sunlit on the right, with snow down to where it is too steep.</summary>
    static void DrawPeak(Landscape l, float x, float top, float half, SKColor rock, SKColor snow)
    {
        // All points below are shares of half and high, so one outline serves every peak. A top of
        // 210 gives a height of 464 - 210 = 254; the top must stay above the foot.
        float foot = Shore + 12, high = foot - top;
        using SKPath whole = Shapes.Traced($"M{x - half} {foot} L{x - half * 0.62f} {top + high * 0.55f} L{x - half * 0.48f} {top + high * 0.52f} L{x - half * 0.16f} {top + high * 0.1f} L{x} {top} L{x + half * 0.2f} {top + high * 0.2f} L{x + half * 0.34f} {top + high * 0.24f} L{x + half * 0.66f} {top + high * 0.64f} L{x + half} {foot} Z");
        using SKPath lit = Shapes.Traced($"M{x} {top} L{x + half * 0.08f} {top + high * 0.3f} L{x - half * 0.06f} {top + high * 0.55f} L{x + half * 0.16f} {foot} L{x + half * 2} {foot} L{x + half * 2} {top} Z");
        using SKPath cap = Shapes.Traced($"M{x - half} {top - 9} L{x - half} {top + high * 0.34f} L{x - half * 0.36f} {top + high * 0.48f} L{x - half * 0.24f} {top + high * 0.34f} L{x - half * 0.12f} {top + high * 0.56f} L{x + half * 0.02f} {top + high * 0.36f} L{x + half * 0.14f} {top + high * 0.6f} L{x + half * 0.26f} {top + high * 0.4f} L{x + half * 0.42f} {top + high * 0.56f} L{x + half} {top + high * 0.3f} L{x + half} {top - 9} Z");
        l.Canvas.Draw(whole, Ink.Around(rock.Darker(0.5f), 4));
        l.Canvas.Draw(whole, Ink.Down(top, foot, rock.Darker(0.1f), rock.Darker(0.35f)));
        // The sunlit side and the snow are drawn wider than the mountain, and the clip trims them
        // to its outline.
        l.Canvas.Within(whole, () =>
        {
            l.Canvas.Draw(lit, Ink.Down(top, foot, rock.Lighter(0.3f), rock));
            l.Canvas.Draw(cap, Ink.Down(top, top + high * 0.6f, Ink.Mix(snow, rock, 0.12f), Ink.Mix(snow, rock, 0.4f)));
            // Full snow colour goes just where snow and sunlight meet; in the shade the mix with
            // rock shows.
            l.Canvas.Within(lit, () => l.Canvas.Draw(cap, Ink.Fill(snow)));
        });
    }

    /// <summary>Snowy banks in both corners, with firs, and shields that lean on the rocks.</summary>
    static void DrawShore(Landscape l, SKColor snow)
    {
        foreach ((float x, int side) in (ReadOnlySpan<(float, int)>)[(0, 1), (l.Width, -1)])
        {
            // The sign of reach turns the same shapes inwards from either edge: with a share of 1
            // the left bank works from 0 towards 250, the right one from the width towards 250
            // less.
            float reach = side * 250 * l.Share, top = side > 0 ? 540 : 590;
            // The firs come before the bank, which then covers their feet. The left one at 0.5
            // stands at x = 125 for a share of 1 and y = 540 + 22 + 18 = 580.
            foreach ((float place, float size) in (ReadOnlySpan<(float, float)>)[(0.5f, 110), (0.08f, side > 0 ? 200 : 130), (0.3f, 150)])
                l.Stand(x + reach * place, top + 22 + place * 36, size, 0, "evergreen-tree");
            using SKPath bank = Shapes.Traced($"M{x} {top} Q{x + reach * 0.5f} {top - 4} {x + reach * 0.7f} {top + 36} T{x + reach * 1.2f} 720 H{x} Z");
            l.Canvas.Draw(bank, Ink.Around(Ink.Rgb("3a7ac8"), 4));
            l.Canvas.Draw(bank, Ink.Down(top, 720, snow, Ink.Mix(snow, l.Haze, 0.7f)));
        }
    }

    /// <summary>The boards of a ship's side, painted blue, with a row of golden nails along each.</summary>
    public static void PaintBoards(SKCanvas c, SKRect reel)
    {
        const int Boards = 6;
        float high = reel.Height / Boards;
        for (int board = 0; board < Boards; board++)
        {
            float top = reel.Top + board * high;
            // Each board has its own run from light to dark, so a dark lower edge meets a light
            // upper one and shows the seam.
            c.Box(new SKRect(reel.Left, top, reel.Right, top + high), 0, Ink.Down(top, top + high, Ink.Rgb("2c7ccc"), Ink.Rgb("144e9c"), Ink.Rgb("103f86"), Ink.Rgb("0a2a62")));
            for (int grain = 0; grain < 3; grain++)
            {
                // For a board 50 high the grain lies 15, 26 and 37 below its top. The bend changes
                // sign from line to line and from board to board, so the pattern doesn't repeat in
                // columns.
                float y = top + high * (0.3f + grain * 0.22f), bend = (board + grain) % 2 == 0 ? 5 : -5;
                using SKPath line = Shapes.Traced($"M{reel.Left} {y} Q{reel.MidX} {y + bend} {reel.Right} {y}");
                c.Draw(line, Ink.Line(Ink.Rgb("0a2c6c", 0.28f), 2));
            }
            foreach (float x in (ReadOnlySpan<float>)[reel.Left + 12, reel.Right - 12])
                c.Disc(x, top + high / 2, 3.6f, Ink.Round(x - 1, top + high / 2 - 1, 5, Ink.Rgb("fff0b0"), Ink.Rgb("d88a1c")));
        }
    }
}
