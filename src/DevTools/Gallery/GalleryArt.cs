/*
 * Draws sprites with Skia into pixel arrays and shares one sprite per name. A property calls Get
 * with a name, a size in units of the reference screen and a drawing method; Get scales the
 * canvas, runs the method and keeps the sprite in drawn. The drawing methods hold no state and lay
 * their shapes from back to front, so the order of their calls matters. Small helpers make the
 * paints, and DrawPath turns SVG path text into shapes.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using System.Runtime.InteropServices;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The gallery's own pictures, drawn when first asked for.</summary>
static class GalleryArt
{
    /// <summary>Pictures have twice the pixels of the reference screen, so that they stay sharp on large ones.</summary>
    const float Density = 2;

    /// <summary>
    /// The name alone is the key, so two pictures with the same name would share whichever was
    /// drawn first. It is read and written under its own lock.
    /// </summary>
    static readonly Dictionary<string, Sprite> drawn = [];

    public static Sprite Sea => Get("sea", 1280, 720, DrawSea);
    public static Sprite Fish => Get("fish", 150, 96, c => DrawFish(c, "#ffb02e", "#ff5a3c"));
    public static Sprite BlueFish => Get("blue fish", 150, 96, c => DrawFish(c, "#67e0ff", "#2a6bff"));
    public static Sprite Bubble => Get("bubble", 48, 48, DrawBubble);
    public static Sprite Coin => Get("coin", 72, 72, DrawCoin);
    public static Sprite Gem => Get("gem", 80, 72, DrawGem);
    public static Sprite Star => Get("star", 72, 72, DrawStar);
    public static Sprite Glow => Get("glow", 128, 128, DrawGlow);
    public static Sprite Disc => Get("disc", 128, 128, c => c.DrawCircle(64, 64, 62, Fill("#ffffff")));
    public static Sprite Ring => Get("ring", 134, 134, DrawRing);
    /// <summary>
    /// The rounded corner ends 30 units in (5 + 25), within the border of 32. A larger radius in
    /// DrawPanel needs a larger border here.
    /// </summary>
    public static Sprite Panel => Get("panel", 96, 96, DrawPanel, border: 32);
    public static Sprite Slot => Get("slot", 64, 64, DrawSlot, border: 24);
    /// <summary>
    /// The round ends take 26 units (2 + 24), just what the border holds; of the height of 56 only
    /// 4 units lie between the borders.
    /// </summary>
    public static Sprite Pill => Get("pill", 96, 56, c => DrawButton(c, "#ffd84a", "#ff9a1f"), border: 26);
    public static Sprite TealPill => Get("teal pill", 96, 56, c => DrawButton(c, "#5ff0d0", "#12a8b8"), border: 26);
    public static Sprite Scale => Get("scale", 40, 40, DrawScale);

    /// <summary>
    /// The lock is held while drawing, so two threads cannot draw the same picture twice.
    /// </summary>
    static Sprite Get(string name, int width, int height, Action<SKCanvas> draw, float border = 0)
    {
        lock (drawn)
        {
            // A sprite whose texture has been destroyed is drawn anew and replaces the old entry.
            if (drawn.TryGetValue(name, out Sprite? known) && !known.Texture.IsDestroyed)
                return known;
            SKImageInfo info = new((int)(width * Density), (int)(height * Density), SKColorType.Rgba8888, SKAlphaType.Premul);
            byte[] pixels = new byte[info.BytesSize];
            // Skia writes straight to the address of the array, so the garbage collector must not
            // move it. The pin may go only after the surface is disposed, hence the inner using
            // block.
            GCHandle pinned = GCHandle.Alloc(pixels, GCHandleType.Pinned);
            using (SKSurface surface = SKSurface.Create(info, pinned.AddrOfPinnedObject(), info.RowBytes))
            {
                // Lets the drawing methods work in reference units: the fish draws on 150 by 96,
                // while the texture has 300 by 192 pixels.
                surface.Canvas.Scale(Density);
                draw(surface.Canvas);
            }
            pinned.Free();
            Texture texture = new(info.Width, info.Height, pixels) { Name = name, Mipmaps = width <= 256 };
            // Rect and border count in pixels of the texture, so the border grows with Density
            // too: 32 becomes 64.
            return drawn[name] = new Sprite(texture, new Rect(0, 0, info.Width, info.Height), null, 100 * Density, new Vector4(border * Density)) { Name = name };
        }
    }

    static void DrawSea(SKCanvas c)
    {
        c.DrawRect(0, 0, 1280, 720, Shade(new(0, 0), new(0, 720), "#35d3f0", "#0f7fd0", "#0a3f94", "#071f5c"));
        using SKPaint ray = new() { IsAntialias = true, BlendMode = SKBlendMode.Plus, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14) };
        // The light fades out at 560, before the rays end at 600, so their lower edge does not
        // show.
        ray.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 560), [SKColors.White.WithAlpha(70), SKColors.White.WithAlpha(0)], SKShaderTileMode.Clamp);
        foreach ((float x, float width, float lean) in (ReadOnlySpan<(float, float, float)>)[(180, 60, -90), (360, 110, -60), (640, 70, 10), (820, 130, 60), (1080, 80, 130)])
        {
            // A ray is 2.6 times as wide below as above: the first runs from 180 to 240 at the top
            // and from 54 to 210 at the bottom, leaning left.
            DrawPath(c, $"M{x} -20 L{x + width} -20 L{x + width * 2 + lean} 600 L{x - width * 0.6f + lean} 600 Z", ray);
        }
        // The paler reef lies farther back, so the dark one is drawn over it.
        DrawReef(c, 612, 46, "#0b3f86", 3);
        DrawReef(c, 650, 34, "#082c66", 8);
    }

    static void DrawReef(SKCanvas c, float y, float height, string color, float phase)
    {
        using SKPathBuilder ground = new();
        ground.MoveTo(0, 720);
        // The three weights add up to 1, so the ground stays within height of y: 612 and 46 keep
        // it between 566 and 658. Different wavelengths hide the repetition.
        for (float x = 0; x <= 1280; x += 8)
            ground.LineTo(x, y + height * (MathF.Sin(x / 97 + phase) * 0.6f + MathF.Sin(x / 41 + phase * 2) * 0.3f + MathF.Sin(x / 17) * 0.1f));
        ground.LineTo(1280, 720);
        using SKPath path = ground.Detach();
        using SKPaint fill = Fill(color);
        c.DrawPath(path, fill);
    }

    static void DrawFish(SKCanvas c, string light, string dark)
    {
        using SKPaint body = Shade(new(0, 14), new(0, 84), light, light, dark);
        using SKPaint line = Line("#7a1c2c", 3);
        line.Color = SKColor.Parse(dark).WithAlpha(255);
        // Tail and fins come before the body, which covers their roots.
        DrawPath(c, "M40 48 L10 20 Q2 48 10 76 Z", body, line);
        DrawPath(c, "M62 22 Q78 2 104 10 L104 30 Z M70 76 Q84 94 102 84 L100 66 Z", body, line);
        DrawPath(c, "M30 48 Q64 8 112 20 Q142 32 144 50 Q140 70 110 78 Q64 86 30 48 Z", body, line);
        using SKPaint belly = Fill("#ffffff");
        belly.Color = SKColors.White.WithAlpha(70);
        DrawPath(c, "M52 58 Q84 82 128 66 Q110 78 84 76 Q64 74 52 58 Z", belly);
        c.DrawCircle(118, 42, 11, Fill("#ffffff"));
        c.DrawCircle(121, 43, 6.5f, Fill("#16233f"));
        c.DrawCircle(123, 40, 2.4f, Fill("#ffffff"));
    }

    /// <summary>
    /// The alpha rises from 10 in the middle to 170 at the rim, so what lies behind the bubble
    /// stays visible.
    /// </summary>
    static void DrawBubble(SKCanvas c)
    {
        using SKPaint inside = new() { IsAntialias = true, Shader = SKShader.CreateRadialGradient(new(24, 24), 22, [SKColors.White.WithAlpha(10), SKColors.White.WithAlpha(40), SKColors.White.WithAlpha(170)], [0, 0.75f, 1], SKShaderTileMode.Clamp) };
        c.DrawCircle(24, 24, 21.5f, inside);
        using SKPaint shine = Fill("#ffffff");
        shine.Color = SKColors.White.WithAlpha(220);
        c.Save();
        // Turning about the oval's own centre tilts it without moving it.
        c.RotateDegrees(-38, 16, 14);
        c.DrawOval(16, 14, 6, 3.4f, shine);
        c.Restore();
    }

    static void DrawCoin(SKCanvas c)
    {
        // The dark disc lies 2 units lower than the face and shows below it as the edge of the
        // coin.
        c.DrawCircle(36, 37, 33, Fill("#b06a08"));
        c.DrawCircle(36, 35, 33, Shade(new(0, 2), new(0, 68), "#fff0a0", "#ffc93c", "#f09a14"));
        // The shading runs the other way, dark at the top, which makes the inner disc look sunken.
        c.DrawCircle(36, 35, 25, Shade(new(0, 10), new(0, 60), "#e89512", "#ffd860"));
        DrawPath(c, StarPath(36, 35, 17, 7.5f), Shade(new(0, 18), new(0, 52), "#fffbe0", "#ffe27a"));
    }

    static void DrawGem(SKCanvas c)
    {
        using SKPaint line = Line("#b5107a", 2.5f);
        DrawPath(c, "M20 6 L60 6 L76 26 L40 68 L4 26 Z", Shade(new(0, 4), new(0, 68), "#ff9ae0", "#ff3fae", "#c4188a"), line);
        DrawPath(c, "M20 6 L30 26 L4 26 Z M60 6 L50 26 L30 26 L40 6 Z", Tinted(SKColors.White, 120));
        DrawPath(c, "M30 26 L50 26 L40 68 Z", Tinted(SKColors.White, 60));
    }

    static void DrawStar(SKCanvas c)
    {
        using SKPaint line = Line("#e07a00", 3);
        line.StrokeJoin = SKStrokeJoin.Round;
        DrawPath(c, StarPath(36, 38, 32, 15), Shade(new(0, 4), new(0, 66), "#fff7a8", "#ffc21f"), line);
    }

    /// <summary>
    /// The alpha reaches 0 just at the radius of the circle, so no edge can be seen.
    /// </summary>
    static void DrawGlow(SKCanvas c) =>
        c.DrawCircle(64, 64, 64, new SKPaint { Shader = SKShader.CreateRadialGradient(new(64, 64), 64, [SKColors.White, SKColors.White.WithAlpha(90), SKColors.White.WithAlpha(0)], [0, 0.3f, 1], SKShaderTileMode.Clamp) });

    static void DrawRing(SKCanvas c)
    {
        using SKPaint gold = Shade(new(0, 0), new(0, 134), "#fff2b0", "#ffc23a", "#d98410");
        (gold.Style, gold.StrokeWidth) = (SKPaintStyle.Stroke, 4);
        // A stroke lies half on each side of its radius: this one covers 61 to 65 and leaves 2
        // units free in the square of 134.
        c.DrawCircle(67, 67, 63, gold);
    }

    static void DrawPanel(SKCanvas c)
    {
        using SKPaint shadow = new() { IsAntialias = true, Color = SKColors.Black.WithAlpha(90), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4) };
        c.DrawRoundRect(6, 9, 84, 82, 24, 24, shadow);
        // Each layer is smaller than the one below: the blue face leaves 4 units of gold around
        // it.
        c.DrawRoundRect(5, 4, 86, 84, 25, 25, Shade(new(0, 4), new(0, 88), "#fff2b0", "#ffc23a", "#d98410"));
        c.DrawRoundRect(9, 8, 78, 76, 21, 21, Shade(new(0, 8), new(0, 84), "#1c6fd6", "#0d3f9e"));
        using SKPaint rim = Line("#7fd0ff", 1.5f);
        rim.Color = rim.Color.WithAlpha(150);
        c.DrawRoundRect(11, 10, 74, 72, 19, 19, rim);
    }

    static void DrawSlot(SKCanvas c)
    {
        c.DrawRoundRect(1, 1, 62, 62, 16, 16, Tinted(SKColor.Parse("#04184a"), 170));
        using SKPaint rim = Line("#5fb6ff", 1.5f);
        rim.Color = rim.Color.WithAlpha(120);
        c.DrawRoundRect(2, 2, 60, 60, 15, 15, rim);
    }

    static void DrawButton(SKCanvas c, string light, string dark)
    {
        c.DrawRoundRect(2, 6, 92, 48, 24, 24, Tinted(SKColor.Parse("#062055"), 150));
        // The white shape sticks out 2 units around the coloured one and so forms its rim.
        c.DrawRoundRect(2, 2, 92, 48, 24, 24, Fill("#ffffff"));
        c.DrawRoundRect(4, 4, 88, 44, 22, 22, Shade(new(0, 4), new(0, 48), light, dark));
        c.DrawRoundRect(12, 7, 72, 16, 8, 8, Tinted(SKColors.White, 80));
    }

    static void DrawScale(SKCanvas c)
    {
        c.DrawRect(0, 0, 40, 40, Fill("#0e8fb4"));
        c.DrawCircle(20, 0, 19, Shade(new(0, 0), new(0, 20), "#36d0d8", "#1bb0c8"));
        // This circle and the next are halves of the same scale on the left and right edges, so
        // tiles side by side join up. Both go over the upper row.
        c.DrawCircle(0, 20, 19, Shade(new(0, 20), new(0, 40), "#36d0d8", "#1bb0c8"));
        c.DrawCircle(40, 20, 19, Shade(new(0, 20), new(0, 40), "#36d0d8", "#1bb0c8"));
    }

    /// <summary>
    /// Ten corners, 36 degrees apart, take the outer and the inner radius in turn. The first points
    /// straight up: for the coin it lies at 36, 18.
    /// </summary>
    static string StarPath(float x, float y, float outer, float inner) =>
        string.Join(' ', Enumerable.Range(0, 10).Select(i =>
        {
            float angle = MathF.PI * (i / 5f - 0.5f), radius = i % 2 == 0 ? outer : inner;
            // Path text needs a point in its decimals; a culture that writes a comma would split
            // one number into two.
            return FormattableString.Invariant($"{(i == 0 ? 'M' : 'L')}{x + MathF.Cos(angle) * radius} {y + MathF.Sin(angle) * radius}");
        })) + " Z";

    static void DrawPath(SKCanvas c, FormattableString shape, SKPaint paint) => DrawPath(c, FormattableString.Invariant(shape), [paint]);

    /// <summary>
    /// The paints are used in the order given, so an outline belongs after the fill, or the fill
    /// would cover its inner half.
    /// </summary>
    static void DrawPath(SKCanvas c, string shape, params ReadOnlySpan<SKPaint> paints)
    {
        using SKPath path = SKPath.ParseSvgPathData(shape);
        foreach (SKPaint paint in paints)
            c.DrawPath(path, paint);
    }

    static SKPaint Fill(string color) => new() { IsAntialias = true, Color = SKColor.Parse(color) };

    static SKPaint Tinted(SKColor color, byte alpha) => new() { IsAntialias = true, Color = color.WithAlpha(alpha) };

    static SKPaint Line(string color, float width) => new() { IsAntialias = true, Color = SKColor.Parse(color), Style = SKPaintStyle.Stroke, StrokeWidth = width };

    /// <summary>
    /// The colours are spread evenly: four over 720 units lie 240 apart. Beyond both ends the last
    /// colour goes on.
    /// </summary>
    static SKPaint Shade(SKPoint from, SKPoint to, params string[] colors) =>
        new() { IsAntialias = true, Shader = SKShader.CreateLinearGradient(from, to, [.. colors.Select(SKColor.Parse)], SKShaderTileMode.Clamp) };
}
