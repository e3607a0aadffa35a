namespace Pelmora.Engine;

using SkiaSharp;

/// <summary>Draws one letter: its face in white, to be coloured when it is shown, or what lies behind the face in its own colours.</summary>
sealed class GlyphPainter
{
    /// <summary>How far the back reaches under the edge of the face, so that no seam shows between them.</summary>
    const float Overlap = 1.5f;

    readonly SKPaint plain = new() { IsAntialias = true, Color = SKColors.White };
    readonly SKPaint outline = new() { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round };
    readonly SKPaint shadow = new() { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round };
    readonly SKPaint cut = new() { BlendMode = SKBlendMode.DstOut };
    readonly SKPaint spare = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = Overlap, BlendMode = SKBlendMode.DstOut };
    readonly SKFont font = new() { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true, Edging = SKFontEdging.Antialias };
    readonly ushort[] single = new ushort[1];
    SKPath? shape;
    GlyphBack back;
    float shift;
    bool isBack;

    public GlyphPainter() => Draw = Paint;

    public Action<SKCanvas> Draw { get; }

    /// <summary>The picture's top left corner from the letter's origin, in pixels to the right and up.</summary>
    public int Left { get; private set; }

    public int Top { get; private set; }

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>It is a small picture, not a shape that can take any colour.</summary>
    public bool HasOwnColors { get; private set; }

    /// <summary>Finds out how large the picture will be.</summary>
    public void Begin(in GlyphKey key, in GlyphBack behind)
    {
        font.Typeface = key.Face.Typeface;
        font.Size = key.Size / 8f;
        font.Embolden = key.Bold;
        single[0] = key.Glyph;
        back = behind;
        isBack = key.Back != 0;
        shift = key.Shift / 4f;
        shape?.Dispose();
        shape = font.GetGlyphPath(key.Glyph);
        SKRect bounds;
        if (shape is null || shape.IsEmpty)
        {
            font.GetGlyphWidths(single, out SKRect[] all);
            bounds = all[0];
            HasOwnColors = !bounds.IsEmpty;
        }
        else
        {
            bounds = shape.TightBounds;
            HasOwnColors = false;
        }
        Width = Height = 0;
        if (bounds.IsEmpty || isBack && HasOwnColors)
            return;
        if (isBack)
        {
            bounds.Inflate(back.OutlineWidth, back.OutlineWidth);
            if (back.Shadow.A > 0)
            {
                SKRect dark = bounds;
                dark.Offset(back.ShadowOffset.X, -back.ShadowOffset.Y);
                dark.Inflate(back.ShadowBlur * 1.5f, back.ShadowBlur * 1.5f);
                bounds.Union(dark);
            }
        }
        Left = (int)MathF.Floor(bounds.Left + shift) - 1;
        Top = (int)MathF.Ceiling(-bounds.Top) + 1;
        Width = (int)MathF.Ceiling(bounds.Right + shift) + 1 - Left;
        Height = Top + (int)MathF.Ceiling(bounds.Bottom) + 1;
    }

    void Paint(SKCanvas canvas)
    {
        canvas.Translate(shift, 0);
        if (isBack)
            PaintBack(canvas);
        else if (HasOwnColors)
            PaintPicture(canvas);
        else
            canvas.DrawPath(shape, plain);
    }

    void PaintPicture(SKCanvas canvas)
    {
        using SKTextBlobBuilder builder = new();
        builder.AddRun(single, font);
        using SKTextBlob blob = builder.Build()!;
        canvas.DrawText(blob, 0, 0, plain);
    }

    void PaintBack(SKCanvas canvas)
    {
        if (back.Shadow.A > 0)
        {
            shadow.Color = Convert(back.Shadow);
            shadow.StrokeWidth = back.OutlineWidth * 2;
            shadow.Style = back.OutlineWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            using SKMaskFilter? blur = back.ShadowBlur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, back.ShadowBlur / 2) : null;
            shadow.MaskFilter = blur;
            canvas.Save();
            canvas.Translate(back.ShadowOffset.X, -back.ShadowOffset.Y);
            canvas.DrawPath(shape, shadow);
            canvas.Restore();
            shadow.MaskFilter = null;
        }
        if (back.OutlineWidth > 0)
        {
            outline.Color = Convert(back.Outline);
            outline.StrokeWidth = back.OutlineWidth * 2;
            canvas.DrawPath(shape, outline);
        }
        // Without the hole, text that fades would show its back through its face.
        canvas.SaveLayer(cut);
        canvas.DrawPath(shape, plain);
        canvas.DrawPath(shape, spare);
        canvas.Restore();
    }

    static SKColor Convert(Color c) => new((byte)(c.R * 255 + 0.5f), (byte)(c.G * 255 + 0.5f), (byte)(c.B * 255 + 0.5f), (byte)(c.A * 255 + 0.5f));
}
