/*
 * Makes the sea's pictures: skins and icons of fish, sculpted pieces, the sea bed's pattern,
 * blades, a sunbeam and jellyfish. Most methods hand Pixels a name and a function from (u, v) to a
 * colour, with v running down from the top; Pixels wraps them in a Picture that calls Paint when
 * drawn. Colours and ids go into the names to keep variants apart. FishPainter works out the fish,
 * Sculptor and Clay the sculptures.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using static System.MathF;
using static Shading;

public static partial class Art
{
    const float IconWidth = 176, IconHeight = 132;

    public static Sprite FishSkin(FishKind kind) => Pixels($"skin-{kind.Id}", BodyShape.SkinSize, BodyShape.SkinSize, new FishPainter(kind).Skin);

    /// <summary>The kind from the side, looking left.</summary>
    public static Sprite FishIcon(FishKind kind) => Draw($"fish-icon-{kind.Id}", IconWidth, IconHeight, canvas => DrawFishIcon(canvas, kind, 3));

    internal static void DrawFishIcon(SkiaSharp.SKCanvas canvas, FishKind kind, int density)
    {
        // One painter serves the whole drawing, as its constructor works out the eye. The aspect
        // passed on, 176 / 132 = 1.33, must match the painted area or the fish is stretched.
        FishPainter painter = new(kind);
        Paint(canvas, IconWidth, IconHeight, density, (u, v) => painter.Icon(u, v, IconWidth / IconHeight));
    }

    /// <summary>Modelled at twice its size, for smooth edges.</summary>
    public static Sprite Sculpted(Sculpture piece)
    {
        (int width, int height) = (piece.Size.Width / 2, piece.Size.Height / 2);
        return Recipe(new Picture($"{piece.Growth}-{piece.Foot}-{piece.Tip}-{piece.Moss}", width, height, canvas => DrawSculpted(canvas, piece, 2)) { Density = 1, Mipmaps = true });
    }

    internal static void DrawSculpted(SkiaSharp.SKCanvas canvas, Sculpture piece, int density)
    {
        // Filled at the first point that Paint asks for and kept for the rest, so that the piece
        // is modelled once per drawing, not once per point.
        Clay? clay = null;
        Paint(canvas, piece.Size.Width / 2, piece.Size.Height / 2, density, (u, v) => (clay ??= new Sculptor(piece).Model()).Lit(u, v));
    }

    /// <summary>Not for the eye: its red is a net of light, its green the ripples of sand.</summary>
    public static Sprite SeaBedPattern() => Pixels("sea-bed", 256, 256, (u, v) =>
    {
        (float nearest, float second) = Cells(u * 5 + Clouds(u * 10, v * 10, 10) * 0.55f, v * 5 + Clouds(u * 10 + 3, v * 10 + 5, 10) * 0.55f, 5);
        float ripples = 0.42f + 0.2f * Sin(v * Tau * 9 + Clouds(u * 5, v * 5, 5) * 7) + 0.25f * Hash((int)(u * 256), (int)(v * 256));
        // Exp gives 1 where two cells are equally near, on their border, and falls off quickly
        // inside: a difference of 0.2 leaves exp(-2.2), about 0.11.
        return new Vector4(Exp((nearest - second) * 11), ripples, 0, 1);
    }, true);

    public static Sprite Blade(string foot, string tip)
    {
        Vector3 low = Rgb(foot), high = Rgb(tip);
        return Pixels($"blade-{foot}-{tip}", 32, 256, (u, v) =>
        {
            // Half the blade's width less the distance from its middle, so positive inside. The
            // 0.93 keeps the sine above 0 at the foot; below 0, Pow with this exponent would give
            // NaN.
            float inside = Pow(Sin(Pow(v, 0.6f) * PI * 0.93f), 0.7f) * (0.42f + 0.05f * Sin(v * 46)) - Abs(u - 0.5f);
            return new Vector4(Mix(high, low, v * 1.1f) * (0.82f + 0.3f * Ramp(0.55f, 0.45f, u) + 0.07f * Sin(v * 46)), Ramp(0, 0.08f, inside) * Ramp(1, 0.97f, v));
        });
    }

    public static Sprite Sunbeam() => Pixels("sunbeam", 64, 64, (u, v) => new Vector4(Vector3.One, Pow(Sin(u * PI), 2) * (0.6f + 0.4f * Clouds(u * 9, 0)) * Pow(1 - v, 1.5f)));

    public static Sprite Jellyfish(string color)
    {
        Vector3 tone = Rgb(color);
        return Pixels($"jellyfish-{color}", 192, 320, (u, v) =>
        {
            float x = u * 2 - 1, fromMiddle = Length(x / 0.92f, (v - 0.36f) / 0.33f), hem = 0.37f + 0.018f * Abs(Sin(x * 11)) + 0.04f * (1 - x * x);
            float bell = Ramp(1, 0.96f, fromMiddle) * Ramp(hem, hem - 0.01f, v), arms = 0;
            for (int arm = -4; arm <= 4; arm++)
            {
                // The three inner arms are frilled, 0.03 to 0.11 wide, the others thin. Their
                // middles draw together downwards, as the factor falls from 1.15 to 0.65.
                float width = Math.Abs(arm) < 2 ? 0.07f + 0.04f * Sin(v * 70 + arm * 2) : 0.024f, middle = arm * 0.17f * (1.15f - v * 0.5f) + 0.05f * Sin(v * 13 + arm * 2);
                arms = Max(arms, Ramp(width, 0.004f, Abs(x - middle)) * Ramp(1 - 0.25f * Hash(arm, 3), 0.5f, v) * Ramp(0.28f, 0.4f, v));
            }
            float shine = Pow(Min(fromMiddle, 1), 5) * bell * 0.8f + Ramp(0.14f, 0, Length(u - 0.36f, v - 0.13f));
            return new Vector4(Mix(tone, Vector3.One, shine), Max(bell * (0.55f + 0.4f * Pow(fromMiddle, 4) + 0.08f * Sin(Atan2(x, v + 0.1f) * 20)), arms * 0.75f));
        });
    }

    static Sprite Pixels(string name, int width, int height, Func<float, float, Vector4> colorAt, bool repeats = false) =>
        Recipe(new Picture(name, width, height, canvas => Paint(canvas, width, height, 1, colorAt)) { Density = 1, Mipmaps = true, Repeats = repeats });
}
