namespace Pelmora.Content;

using SkiaSharp;

/// <summary>How much body a flat picture gets: light from above, shade below, an edge around it and a shadow under it.</summary>
sealed record Relief
{
    /// <summary>Lengths are in units of the drawing.</summary>
    public float Light { get; init; } = 2.5f;

    public float LightStrength { get; init; } = 0.75f;

    public SKColor LightColor { get; init; } = SKColors.White;

    public float Shade { get; init; } = 5;

    public float ShadeStrength { get; init; } = 0.5f;

    public SKColor ShadeColor { get; init; } = Ink.Rgb("10103a");

    public float Edge { get; init; } = 2.5f;

    public SKColor EdgeColor { get; init; } = Ink.Rgb("0c1a4a");

    /// <summary>A second edge around the first.</summary>
    public float Rim { get; init; }

    public SKColor RimColor { get; init; } = SKColors.White;

    public float Shadow { get; init; } = 4;

    public SKColor ShadowColor { get; init; } = Ink.Rgb("000418", 0.55f);

    /// <summary>Draws something with all of this around it.</summary>
    /// <param name="room">Where it lies, if that is far less than the whole canvas: filters work on every pixel.</param>
    public void Draw(SKCanvas canvas, Action<SKCanvas> draw, SKRect? room = null)
    {
        using SKPaint paint = new() { ImageFilter = Filter() };
        canvas.Save();
        if (room is { } part)
            canvas.ClipRect(part.Grown(Edge + Rim + Shadow * 3 + 2));
        canvas.SaveLayer(paint);
        draw(canvas);
        canvas.Restore();
        canvas.Restore();
    }

    SKImageFilter Filter()
    {
        SKImageFilter? body = null;
        if (Shade > 0)
            body = Inside(body, -Shade * 0.4f, -Shade, Shade, ShadeColor, ShadeStrength);
        if (Light > 0)
            body = Inside(body, Light * 0.4f, Light, Light * 0.45f, LightColor, LightStrength);
        List<SKImageFilter> layers = [];
        float reach = Edge + Rim;
        if (Shadow > 0)
            layers.Add(SKImageFilter.CreateDropShadowOnly(0, Shadow, Shadow * 0.6f, Shadow * 0.6f, ShadowColor, reach > 0 ? Around(reach, ShadowColor.WithAlpha(255)) : null));
        if (Rim > 0)
            layers.Add(Around(reach, RimColor));
        if (Edge > 0)
            layers.Add(Around(Edge, EdgeColor));
        layers.Add(body!);
        return SKImageFilter.CreateMerge([.. layers]);
    }

    /// <summary>The shape grown on all sides, round at the corners, in one colour.</summary>
    public static SKImageFilter Around(float width, SKColor color, SKImageFilter? input = null)
    {
        float sigma = width / 1.3f;
        // A blurred edge has fallen to about a tenth at this distance; there it is made sharp again.
        float gain = sigma * 8, offset = 0.5f - 0.097f * gain;
        return SKImageFilter.CreateColorFilter(Painted(color, gain, offset), SKImageFilter.CreateBlur(sigma, sigma, input));
    }

    /// <summary>A glow of one colour around and under the shape.</summary>
    public static SKImageFilter Halo(float blur, SKColor color, float gain = 1.6f, SKImageFilter? input = null) =>
        SKImageFilter.CreateColorFilter(Painted(color, gain, 0), SKImageFilter.CreateBlur(blur, blur, input));

    /// <summary>Paints the inner edges that look away from the offset.</summary>
    static SKImageFilter Inside(SKImageFilter? body, float dx, float dy, float blur, SKColor color, float strength)
    {
        SKImageFilter moved = SKImageFilter.CreateOffset(dx, dy, SKImageFilter.CreateBlur(blur, blur));
        SKImageFilter edge = SKImageFilter.CreateColorFilter(Painted(color, strength, 0), SKImageFilter.CreateBlendMode(SKBlendMode.DstOut, null, moved));
        return SKImageFilter.CreateBlendMode(SKBlendMode.SrcATop, body, edge);
    }

    /// <summary>One colour, with an opacity from that of the picture.</summary>
    static SKColorFilter Painted(SKColor color, float gain, float offset) => SKColorFilter.CreateColorMatrix(
    [
        0, 0, 0, 0, color.Red / 255f,
        0, 0, 0, 0, color.Green / 255f,
        0, 0, 0, 0, color.Blue / 255f,
        0, 0, 0, gain * color.Alpha / 255f, offset * color.Alpha / 255f,
    ]);
}
