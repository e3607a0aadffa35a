namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

public static partial class Art
{
    /// <summary>A soft round light, white, to be tinted.</summary>
    public static Sprite Glow(float size = 128) => Draw($"glow-{size}", size, size, c => Lights.Glow(c, size));

    /// <summary>Rays from a middle, white, to be tinted and turned.</summary>
    public static Sprite Rays(float size = 512) => Recipe(new Picture($"rays-{size}", size, size, c => Lights.Rays(c, size)) { Density = 1 });

    /// <summary>A small star of light for particles.</summary>
    public static Sprite Sparkle(float size = 48) => Draw($"sparkle-{size}", size, size, c => Lights.Sparkle(c, size));

    public static Sprite Bubble(float size = 48) => Draw($"bubble-{size}", size, size, c => Lights.Bubble(c, size));

    /// <summary>A slanting beam from the surface, white, to be tinted.</summary>
    public static Sprite Shaft() => Recipe(new Picture("shaft", 240, 640, Lights.Shaft) { Density = 0.5f });

    /// <summary>The net of light that waves throw on the ground; tiles without a seam.</summary>
    public static Sprite Caustics() => Recipe(new Picture("caustics", 256, 256, c => Lights.Caustics(c, 256)) { Density = 1, Repeats = true });

    /// <summary>A soft shadow under panels, to be sliced.</summary>
    public static Sprite Shadow() => Draw("shadow", 96, 96, Lights.Shadow, 46);

    /// <summary>A soft streak behind what flies, bright at its right end.</summary>
    public static Sprite Trail() => Draw("trail", 192, 32, Lights.Trail);

    /// <summary>Plain white, for grounds and curtains.</summary>
    public static Sprite White() => Draw("white", 8, 8, c => c.Clear(SKColors.White), 2);
}
