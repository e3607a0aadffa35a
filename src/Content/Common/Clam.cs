/*
 * Builds an animated clam from layered pictures and hands back the whole and its pearl, so that a
 * caller can place the one and write on the other. AddClam stacks the sprites from Upper and Lower
 * with the pearl between them. Both shells take their outline from Fan and their ribs from Ray,
 * and these two get their points from At, which turns a share of a half circle into a place.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>A giant clam that opens and shows a pearl.</summary>
static class Clam
{
    const float Width = 560, UpperHeight = 330, LowerHeight = 190;
    internal const int Ribs = 9;

    /// <summary>The clam with its pearl, on which there is room for a number.</summary>
    public static (RectTransform Whole, RectTransform Pearl) AddClam(this Component parent)
    {
        RectTransform whole = parent.Box("clam", Width, 400);
        whole.Glow(Color.Hex("fff0c0"), 620).At(0, 20).Twinkling(0.5f, 1.6f);
        // The pivot lies 0.06 * 330 = 19.8 above the picture's lower edge, close to the hinge that
        // Upper draws 24 above it. ScaleY therefore folds the shell at its hinge, not around its
        // middle.
        Image upper = whole.Picture(Upper(), "upper shell");
        upper.RectTransform.Pivot = new(0.5f, 0.06f);
        upper.At(0, -78);
        RectTransform pearl = whole.Box("pearl", 240, 240).At(0, 30);
        pearl.Picture(Art.Pearl(240));
        whole.Picture(Lower(), "lower shell").At(0, -104);
        // The clam shakes until 0.25, when shell and pearl begin to spring up. Their scales end at
        // 1, where Breathing starts and ends too, so neither the change of clips nor the loop
        // jumps.
        whole.Animate(
            new Clip("Opening", 1).Along(upper, AnimatedProperty.ScaleY, (0, 0.16f), (0.25f, 0.12f), (0.55f, 1.1f), (0.75f, 0.96f), (1, 1))
                .Along(whole, AnimatedProperty.RotationZ, (0, 0), (0.06f, 2.5f), (0.12f, -2.5f), (0.18f, 2), (0.25f, 0))
                .Along(pearl, AnimatedProperty.Scale, (0.25f, 0.1f), (0.65f, 1.12f), (0.85f, 1)).Then("Breathing"),
            new Clip("Breathing", 2.6f).Along(upper, AnimatedProperty.ScaleY, (0, 1), (1.3f, 0.95f), (2.6f, 1)).Along(pearl, AnimatedProperty.Scale, (0, 1), (1.3f, 1.04f), (2.6f, 1)).Loops());
        return (whole, pearl);
    }

    /// <summary>Seen from inside: mother-of-pearl.</summary>
    static Sprite Upper() => Art.Draw(new Picture("clam-upper", Width, UpperHeight, canvas =>
    {
        Shades coral = Shades.Of(Tone.Coral), pearl = Shades.Of(Tone.Pink);
        SKPoint hinge = new(Width / 2, UpperHeight - 24);
        using SKPath shell = Fan(hinge, Width / 2 - 36, UpperHeight - 58), inner = Fan(hinge, Width / 2 - 66, UpperHeight - 92);
        // The line goes first; the fill then covers its inner half and leaves about 4.5 of the 9
        // as a rim.
        canvas.Draw(shell, Ink.Line(coral.Edge, 9));
        canvas.Draw(shell, Ink.Down(10, UpperHeight, coral.Light, coral.Main, coral.Dark));
        canvas.Draw(inner, Ink.Line(coral.Dark, 5));
        canvas.Draw(inner, Ink.Round(hinge.X, hinge.Y, UpperHeight, pearl.Main, Ink.Rgb("ffb8d8"), Ink.Rgb("ffeef6"), SKColors.White));
        canvas.Within(inner, () =>
        {
            // Rays 0 and 9 would lie along the flat hinge side, so 1 to 8 are drawn. They reach
            // past the inner shell, and Within cuts them off at its edge.
            for (int i = 1; i < Ribs; i++)
                canvas.Draw(Ray(hinge, i, Width, UpperHeight), Ink.Line(pearl.Dark.Fade(0.28f), 5).Soft(1.5f));
        });
    }));

    /// <summary>Seen from outside.</summary>
    static Sprite Lower() => Art.Draw(new Picture("clam-lower", Width, LowerHeight, canvas =>
    {
        Shades coral = Shades.Of(Tone.Coral);
        SKPoint hinge = new(Width / 2, LowerHeight - 16);
        using SKPath shell = Fan(new SKPoint(Width / 2, 34), Width / 2 - 32, -(LowerHeight - 66));
        canvas.Draw(shell, Ink.Line(coral.Edge, 9));
        canvas.Draw(shell, Ink.Down(16, LowerHeight, coral.Shine, coral.Light, coral.Main, coral.Dark));
        canvas.Within(shell, () =>
        {
            for (int i = 1; i < Ribs; i++)
            {
                using SKPath ray = Ray(new SKPoint(Width / 2, 34), i, Width, -LowerHeight * 1.2f);
                canvas.Draw(ray, Ink.Line(coral.Dark.Fade(0.55f), 6).Soft(1));
            }
            canvas.Oval(Width / 2, 30, Width * 0.46f, 20, Ink.Fill(SKColors.White.Fade(0.45f)).Soft(7));
        });
        canvas.Oval(hinge.X, 34, Width / 2 - 46, 15, Ink.Fill(Ink.Rgb("ffe3ee")));
        canvas.Oval(hinge.X, 38, Width / 2 - 66, 10, Ink.Fill(coral.Dark.Fade(0.55f)).Soft(3));
    }));

    /// <summary>A half shell with a wavy edge around its hinge; a height below 0 hangs down.</summary>
    internal static SKPath Fan(SKPoint hinge, float wide, float high)
    {
        using SKPathBuilder path = new();
        path.MoveTo(hinge.X - wide, hinge.Y);
        for (int i = 0; i < Ribs; i++)
        {
            // The bulge is a control point that the curve doesn't touch. In the middle scallop of
            // the upper shell it lies at y = -9.5, outside the picture, while the curve gets no
            // higher than about 14.
            SKPoint to = At(hinge, (i + 1f) / Ribs, wide, high, 1), bulge = At(hinge, (i + 0.5f) / Ribs, wide, high, 1.16f);
            path.QuadTo(bulge, to);
        }
        path.QuadTo(new SKPoint(hinge.X, hinge.Y + high * 0.1f), new SKPoint(hinge.X - wide, hinge.Y));
        path.Close();
        return path.Detach();
    }

    internal static SKPath Ray(SKPoint hinge, int rib, float wide, float high)
    {
        using SKPathBuilder path = new();
        path.MoveTo(hinge);
        // Without the cast, whole-number division would put ribs 1 to 8 at share 0.
        path.LineTo(At(hinge, rib / (float)Ribs, wide, high, 1));
        return path.Detach();
    }

    /// <summary>
    /// Share 0 is the left end, 0.5 the middle and 1 the right end. With the hinge at (280, 306),
    /// wide 244 and high 272 these are (36, 306), (280, 34) and (524, 306).
    /// </summary>
    static SKPoint At(SKPoint hinge, float share, float wide, float high, float reach)
    {
        (float sine, float cosine) = MathF.SinCos(MathF.PI * (1 - share));
        return new(hinge.X + cosine * wide * reach, hinge.Y - sine * high * reach);
    }
}
