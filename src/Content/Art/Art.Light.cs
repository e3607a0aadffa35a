namespace Pelmora.Content;

using Pelmora.Engine;

public static partial class Art
{
    /// <summary>A soft round light, white, to be tinted.</summary>
    public static Sprite Glow(float size = 128) => Draw($"glow-{size}", size, size, _ => { });

    /// <summary>Rays from a middle, white, to be tinted and turned.</summary>
    public static Sprite Rays(float size = 512) => Draw($"rays-{size}", size, size, _ => { });

    /// <summary>A small star of light for particles.</summary>
    public static Sprite Sparkle(float size = 48) => Draw($"sparkle-{size}", size, size, _ => { });

    public static Sprite Bubble(float size = 48) => Draw($"bubble-{size}", size, size, _ => { });

    /// <summary>A slanting beam from the surface, white, to be tinted.</summary>
    public static Sprite Shaft() => Draw("shaft", 240, 640, _ => { });

    /// <summary>The net of light that waves throw on the ground; tiles without a seam.</summary>
    public static Sprite Caustics() => Draw("caustics", 256, 256, _ => { });

    /// <summary>A soft shadow under panels, to be sliced.</summary>
    public static Sprite Shadow() => Draw("shadow", 96, 96, _ => { }, 46);

    /// <summary>A soft streak behind what flies.</summary>
    public static Sprite Trail() => Draw("trail", 192, 32, _ => { });

    /// <summary>Plain white, for grounds and curtains.</summary>
    public static Sprite White() => Draw("white", 8, 8, _ => { }, 2);
}
