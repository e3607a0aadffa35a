namespace Pelmora.Content;

using SkiaSharp;

/// <summary>
/// Builds a scene from far to near on a field 720 high. Whatever lies farther away is paler, softer and closer to the colour of
/// the haze: that is what gives depth.
/// </summary>
sealed class Landscape(SKCanvas canvas, float width, int seed)
{
    public const float Height = 720;

    /// <summary>Lights larger than this belong to the sky.</summary>
    const float GlareRadius = 300;

    /// <summary>In upright scenes things are smaller, or they would leave no room between them.</summary>
    public float Share { get; } = Math.Clamp(width / 900, 0.5f, 1);

    public SKCanvas Canvas => canvas;

    public float Width => width;

    public Random Random { get; } = new(seed);

    /// <summary>What far things fade into.</summary>
    public SKColor Haze { get; set; }

    /// <summary>The hour to be shown, where that isn't the one that the scene is painted in.</summary>
    public TimeOfDay? OtherHour { get; init; }

    public bool HasSky { get; init; }

    /// <summary>The middle of the strip that a cabinet leaves free on the left. Banners cover its upper half.</summary>
    public float Left => width * (width > Height ? 0.08f : 0.2f);

    /// <summary>The same on the right, which is free from the top bar down to about 560: the place for a landmark.</summary>
    public float Right => width * (width > Height ? 0.915f : 0.78f);

    /// <summary>The scene's own sun and its glare are left out under the sky of another hour.</summary>
    public bool HasOtherSky => HasSky && OtherHour is not null;

    /// <summary>The first thing that a scene draws. At another hour, all that follows takes on that hour's light.</summary>
    public void Sky(params SKColor[] colors)
    {
        if (OtherHour is { } hour)
        {
            if (HasSky)
                Daylight.Sky(this, hour);
            using SKPaint graded = new() { ColorFilter = Daylight.Grade(hour) };
            canvas.SaveLayer(new SKRect(0, 0, width, Height), graded);
        }
        if (!HasOtherSky)
            canvas.Box(new SKRect(0, 0, width, Height), 0, Ink.Down(0, Height, colors));
    }

    public void Light(float x, float y, float radius, SKColor color, float strength = 1)
    {
        if (HasOtherSky && radius > GlareRadius)
            return;
        SKColor[] steps = [color.Fade(strength), color.Fade(strength * 0.55f), color.Fade(strength * 0.2f), color.Fade(strength * 0.05f), color.Fade(0)];
        canvas.Box(new SKRect(x - radius, y - radius, x + radius, y + radius), 0, Ink.Round(x, y, radius, steps).With(SKBlendMode.Screen));
    }

    /// <summary>Clouds, murk or smoke: a soft pattern in one colour, between two heights.</summary>
    public void Clouds(SKColor color, float top, float bottom, float scale = 4, float strength = 0.6f, float flat = 2.2f, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using SKPaint layer = new() { BlendMode = mode };
        canvas.SaveLayer(new SKRect(0, top, width, bottom), layer);
        using (SKPaint pattern = Ink.Shade(Noise.Tile(scale * flat, scale, Random.Next(1000), Random.Next(1000))))
        {
            pattern.ColorFilter = Colors.Patches(color, strength * (HasOtherSky ? 0.8f : 1.6f), 0.46f);
            canvas.DrawRect(new SKRect(0, top, width, bottom), pattern);
        }
        canvas.Box(new SKRect(0, top, width, bottom), 0, Ink.Down(top, bottom, SKColors.Transparent, SKColors.White, SKColors.White, SKColors.Transparent).With(SKBlendMode.DstIn));
        canvas.Restore();
    }

    /// <summary>A line of hills, rocks or dunes.</summary>
    /// <param name="depth">0 near, 1 as far as can be seen.</param>
    /// <param name="sharp">0 round like dunes, 1 jagged like rocks.</param>
    /// <param name="rough">How much its surface varies.</param>
    /// <param name="behind">Puts things on it that look out over its edge; it is told how high the edge is at any place.</param>
    public void Ridge(float y, float rise, SKColor color, float depth, float sharp = 0.4f, float wave = 260, SKColor? light = null, float rough = 1, Action<Func<float, float>>? behind = null)
    {
        int own = Random.Next(10000);
        float Edge(float x)
        {
            float n = Noise.Line(x / wave + own, own, sharp > 0.5f ? 6 : sharp > 0.1f ? 4 : 2);
            float peak = 1 - 2 * MathF.Abs(n);
            return y - rise * (n * (1 - sharp) + peak * sharp);
        }
        behind?.Invoke(Edge);
        using SKPathBuilder outline = new(), edge = new();
        outline.MoveTo(-10, Height + 10);
        edge.MoveTo(-10, Edge(-10));
        for (float x = -10; x <= width + 10; x += 5)
        {
            SKPoint point = new(x, Edge(x));
            outline.LineTo(point);
            edge.LineTo(point);
        }
        outline.LineTo(width + 10, Height + 10);
        outline.Close();
        using SKPath shape = outline.Detach(), crest = edge.Detach();
        SKColor top = Ink.Mix(color.Lighter(0.18f), Haze, depth * 0.85f), foot = Ink.Mix(color.Darker(0.35f), Haze, Math.Min(1, depth * 0.85f + 0.12f));
        canvas.Draw(shape, Ink.Down(y - rise, Math.Min(Height, y + rise + 140), top, foot));
        float strength = 1.2f * rough * (1 - depth * 0.75f);
        float across = sharp > 0.5f ? 0.8f : 2.6f, along = sharp > 0.5f ? 1.5f : 1.1f;
        canvas.Draw(shape, Patches(foot.Darker(0.5f), strength, across, along, own));
        canvas.Draw(shape, Patches(top.Lighter(0.3f), strength * 0.8f, across, along, own + 77));
        SKColor shine = Ink.Mix(light ?? color.Lighter(0.7f), Haze, depth * 0.7f);
        canvas.Save();
        foreach ((float down, float wide, float share) in
            (ReadOnlySpan<(float, float, float)>)[(1, 2.2f, 0.6f), (2, 3, 0.34f), (2.5f, 4, 0.22f), (3.5f, 5, 0.13f), (4, 6, 0.07f)])
        {
            canvas.Translate(0, down);
            canvas.Draw(crest, Ink.Line(shine.Fade(share), wide));
        }
        canvas.Restore();
    }

    /// <summary>The brighter half of a pattern in one colour.</summary>
    static SKPaint Patches(SKColor color, float strength, float across, float along, int shift)
    {
        SKPaint paint = Ink.Shade(Noise.Tile(across, along, shift, shift * 3));
        paint.ColorFilter = Colors.Patches(color, strength, 0.52f);
        return paint;
    }

    /// <summary>Haze that gathers in front of what has been drawn so far.</summary>
    public void Mist(float top, float bottom, float strength = 0.5f, SKColor? color = null)
    {
        SKColor own = color ?? Haze;
        canvas.Box(new SKRect(0, top, width, bottom), 0, Ink.Down(top, bottom, own.Fade(0), own.Fade(strength), own.Fade(strength * 0.6f), own.Fade(0)));
    }

    /// <summary>Draws something at a place, as far away as said.</summary>
    /// <param name="draw">On a field where 0, 0 is the ground under the thing and 100 units its usual height.</param>
    public void Stand(float x, float y, float size, float depth, Action<SKCanvas> draw, bool flip = false, float blur = 0)
    {
        using SKPaint far = new() { ColorFilter = depth > 0 ? Colors.Haze(Haze, Math.Min(0.94f, depth * 0.9f)) : null, ImageFilter = blur > 0 ? SKImageFilter.CreateBlur(blur, blur) : null };
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale((flip ? -1 : 1) * size * Share / 100, size * Share / 100);
        canvas.SaveLayer(new SKRect(-130, -260, 130, 30), far);
        int state = canvas.Save();
        draw(canvas);
        canvas.RestoreToCount(state);
        canvas.Box(new SKRect(-130, -110, 130, 30), 0, Ink.Down(-105, 8, SKColors.White.Fade(0.3f), SKColors.White.Fade(0.04f), Haze.Darker(0.7f).Fade(0.1f), Haze.Darker(0.7f).Fade(0.5f)).With(SKBlendMode.SrcATop));
        canvas.Restore();
        canvas.Restore();
    }

    /// <summary>A picture of the vector set on the ground.</summary>
    public void Stand(float x, float y, float size, float depth, string picture, bool flip = false, float blur = 0, float turn = 0, float tilt = 0) =>
        Stand(x, y, size, depth, c =>
        {
            c.RotateDegrees(tilt);
            Things.Picture(c, picture, new SKRect(-50, -96, 50, 4), turn);
        }, flip, blur);

    /// <summary>Beams that fall from above.</summary>
    public void Beams(int count, SKColor color, float strength = 0.35f, float lean = 0.25f, float reach = 620)
    {
        for (int i = 0; i < count; i++)
        {
            float x = width * (i + 0.2f + 0.6f * Random.NextSingle()) / count, wide = 22 + 60 * Random.NextSingle(), end = reach * (0.6f + 0.4f * Random.NextSingle());
            float spread = (x - width / 2) * lean + end * 0.05f;
            using SKPath beam = Treasures.Polygon([new(x - wide / 2, -20), new(x + wide / 2, -20), new(x + wide * 1.5f + spread, end), new(x - wide * 1.3f + spread, end)]);
            canvas.Draw(beam, Ink.Down(0, end, color.Fade(strength * (0.4f + 0.6f * Random.NextSingle())), color.Fade(strength * 0.25f), color.Fade(0)).Soft(9).With(SKBlendMode.Screen));
        }
    }

    /// <summary>Small lights or flakes all over a part of the scene.</summary>
    public void Specks(int count, SKColor color, float smallest, float largest, float top = 0, float bottom = Height, float soft = 0)
    {
        for (int i = 0; i < count; i++)
        {
            float size = smallest + (largest - smallest) * MathF.Pow(Random.NextSingle(), 3);
            SKPaint dot = Ink.Fill(color.Fade(0.25f + 0.75f * Random.NextSingle()));
            canvas.Disc(Random.NextSingle() * width, top + Random.NextSingle() * (bottom - top), size, soft > 0 ? dot.Soft(soft * size) : dot);
        }
    }

    public void Bubbles(int count, float largest = 13)
    {
        for (int i = 0; i < count; i++)
        {
            float size = 3 + (largest - 3) * MathF.Pow(Random.NextSingle(), 2);
            canvas.Save();
            canvas.Translate(Random.NextSingle() * width, Random.NextSingle() * Height);
            using SKPaint faint = new() { Color = SKColors.White.Fade(0.35f + 0.5f * Random.NextSingle()) };
            canvas.SaveLayer(new SKRect(0, 0, size * 2, size * 2), faint);
            Lights.Bubble(canvas, size * 2);
            canvas.Restore();
            canvas.Restore();
        }
    }

    /// <summary>A shoal of small fish far away.</summary>
    public void Shoal(float x, float y, int count, float spread, SKColor color)
    {
        using SKPath fish = Shapes.Svg("M-10 0 Q-2 -6 7 0 Q-2 6 -10 0 Z M-8 0 L-15 -5 L-13 0 L-15 5 Z");
        bool left = Random.Next(2) == 0;
        for (int i = 0; i < count; i++)
        {
            canvas.Save();
            canvas.Translate(x + (Random.NextSingle() + Random.NextSingle() - 1) * spread * 1.7f, y + (Random.NextSingle() + Random.NextSingle() - 1) * spread * 0.7f);
            float size = 0.5f + 0.5f * Random.NextSingle();
            canvas.Scale(left ? -size : size, size);
            canvas.Draw(fish, Ink.Fill(color.Fade(0.5f + 0.4f * Random.NextSingle())));
            canvas.Restore();
        }
    }

    /// <summary>Darkens the rim, so that the eye stays in the middle.</summary>
    public void Vignette(SKColor color, float strength = 0.55f)
    {
        using SKPaint shade = Ink.Shade(SKShader.CreateRadialGradient(new(0, 0), 1, [color.Fade(0), color.Fade(0), color.Fade(strength * 0.45f), color.Fade(strength)], [0, 0.55f, 0.85f, 1.1f],
            SKShaderTileMode.Clamp, SKMatrix.CreateScaleTranslation(width * 0.68f, Height * 0.78f, width / 2, Height * 0.46f)));
        canvas.DrawRect(new SKRect(0, 0, width, Height), shade);
    }
}
