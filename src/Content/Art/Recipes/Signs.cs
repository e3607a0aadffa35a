/*
 * Keeps the signs as path data and draws them in any box with the paint of the caller. Draw maps
 * the field of 24 onto the box and hands over to Paint, which looks up the outline, or computes
 * the gear and the star, and fills or strokes it. The paint is used up: Draw disposes it, so each
 * call needs a new one.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>The plain white signs of buttons, on a field of 24 by 24.</summary>
static class Signs
{
    /// <summary>Outlines; those with a width are drawn as lines.</summary>
    static readonly Dictionary<string, (string Path, float Width)> all = new()
    {
        ["close"] = ("M5.5 5.5 L18.5 18.5 M18.5 5.5 L5.5 18.5", 4.6f),
        ["back"] = ("M15.5 4.5 L7.5 12 L15.5 19.5", 4.4f),
        ["next"] = ("M8.5 4.5 L16.5 12 L8.5 19.5", 4.4f),
        ["up"] = ("M4.5 15.5 L12 7.5 L19.5 15.5", 4.4f),
        ["down"] = ("M4.5 8.5 L12 16.5 L19.5 8.5", 4.4f),
        ["plus"] = ("M12 4 L12 20 M4 12 L20 12", 4.8f),
        ["minus"] = ("M4 12 L20 12", 4.8f),
        ["menu"] = ("M4 6 L20 6 M4 12 L20 12 M4 18 L20 18", 3.4f),
        ["list"] = ("M9 6 L20.5 6 M9 12 L20.5 12 M9 18 L20.5 18 M3.8 6 L3.9 6 M3.8 12 L3.9 12 M3.8 18 L3.9 18", 3.2f),
        ["grid"] = ("M3 3 H10.5 V10.5 H3 Z M13.5 3 H21 V10.5 H13.5 Z M3 13.5 H10.5 V21 H3 Z M13.5 13.5 H21 V21 H13.5 Z", 0),
        ["play"] = ("M6.5 3.5 Q5 2.6 5 4.5 V19.5 Q5 21.4 6.6 20.5 L20 13 Q21.5 12 20 11 Z", 0),
        ["stop"] = ("M7 4.5 H17 Q19.5 4.5 19.5 7 V17 Q19.5 19.5 17 19.5 H7 Q4.5 19.5 4.5 17 V7 Q4.5 4.5 7 4.5 Z", 0),
        ["pause"] = ("M8 5 L8 19 M16 5 L16 19", 5),
        ["check"] = ("M4.5 12.5 L10 18 L20 6", 4.6f),
        ["info"] = ("M12 11 L12 18.5 M12 5.2 L12 5.3", 4.6f),
        ["help"] = ("M7.6 8 Q8 3.8 12.2 3.8 Q16.6 4 16.4 8 Q16.2 10.4 13.6 11.6 Q12 12.4 12 14.4 M12 19.6 L12 19.7", 4),
        ["lock"] = ("M7 10.5 V7.5 A5 5 0 0 1 17 7.5 V10.5 H18 Q20 10.5 20 12.5 V19.5 Q20 21.5 18 21.5 H6 Q4 21.5 4 19.5 V12.5 Q4 10.5 6 10.5 Z M9.8 10.5 H14.2 V7.6 A2.2 2.2 0 0 0 9.8 7.6 Z", 0),
        ["home"] = ("M12 2.4 Q12.8 2.4 13.6 3.1 L21.6 10.4 Q22.6 12 20.6 12.2 H19.4 V19.4 Q19.4 21.2 17.6 21.2 H14.4 V15 H9.6 V21.2 H6.4 Q4.6 21.2 4.6 19.4 V12.2 H3.4 Q1.4 12 2.4 10.4 L10.4 3.1 Q11.2 2.4 12 2.4 Z", 0),
        ["mail"] = ("M3 5 H21 Q22.4 5.2 21.4 6.4 L13.2 13.2 Q12 14 10.8 13.2 L2.6 6.4 Q1.6 5.2 3 5 Z M2 9 L9.6 15 Q12 16.6 14.4 15 L22 9 V17.4 Q22 19.4 20 19.4 H4 Q2 19.4 2 17.4 Z", 0),
        ["music"] = ("M9 4.6 Q9 3.4 10.2 3.1 L18.6 1.4 Q20 1.2 20 2.6 V15.6 A3.6 3.1 0 1 1 17.2 12.8 V7 L11.8 8.2 V18.4 A3.6 3.1 0 1 1 9 15.6 Z", 0),
        ["heart"] = ("M12 21 Q2 14.4 2 8.4 Q2.2 3.4 7 3.2 Q10.4 3.2 12 6.4 Q13.6 3.2 17 3.2 Q21.8 3.4 22 8.4 Q22 14.4 12 21 Z", 0),
        ["bolt"] = ("M14.4 1.6 L4.4 13.6 H10.6 L8.8 22.4 L19.6 9.6 H13 Z", 0),
        ["people"] = ("M8.4 4 A3.7 3.7 0 1 1 8.3 4 Z M1.6 19.6 Q1.8 12.8 8.4 12.8 Q15 12.8 15.2 19.6 Z M16.8 5.2 A3.1 3.1 0 1 1 16.7 5.2 Z M16.8 19.6 Q16.9 15.2 14.4 12.9 Q22.2 11.6 22.6 19.6 Z", 0),
        ["camera"] = ("M8.6 3.6 H15.4 L17 6.4 H20 Q22 6.4 22 8.4 V18 Q22 20 20 20 H4 Q2 20 2 18 V8.4 Q2 6.4 4 6.4 H7 Z M12 9 A4.1 4.1 0 1 0 12.1 9 Z", 0),
        ["share"] = ("M12 2 L18.4 8.4 H14.4 V15 H9.6 V8.4 H5.6 Z M3 13 H6.4 V18.6 H17.6 V13 H21 V20 Q21 22 19 22 H5 Q3 22 3 20 Z", 0),
        ["search"] = ("M10.4 4 A6.4 6.4 0 1 1 10.3 4 Z M15.4 15.4 L20.4 20.4", 3.6f),
        ["refresh"] = ("M19.6 12 A7.6 7.6 0 1 1 16.6 5.9 M17.6 1.8 L17.4 6.8 L12.4 6.2", 3.4f),
        ["sound"] = (Speaker + " M15.6 8.2 Q18.2 12 15.6 15.8 M18.6 5.2 Q23 12 18.6 18.8", -2.6f),
        ["mute"] = (Speaker + " M15.8 9 L21.4 15 M21.4 9 L15.8 15", -2.8f),
    };

    /// <summary>
    /// Entries with a negative width must begin with exactly this text, because Paint cuts off its
    /// length to find the part that is drawn as lines.
    /// </summary>
    const string Speaker = "M2 9.2 Q2 8.2 3 8.2 H6.4 L11 4 Q12.4 3 12.4 4.8 V19.2 Q12.4 21 11 20 L6.4 15.8 H3 Q2 15.8 2 14.8 Z";

    /// <summary>
    /// Must stay below the table, since static fields are set in the order of the text. The two
    /// names added here have no entry there and are handled in Paint; another computed sign needs
    /// both places.
    /// </summary>
    public static IReadOnlyCollection<string> Names { get; } = [.. all.Keys, "settings", "star"];

    public static void Draw(SKCanvas canvas, string name, SKRect box, SKPaint paint)
    {
        using (paint)
        {
            canvas.Save();
            // Moving before scaling puts the field's origin on the corner of the box and 24, 24 on
            // the opposite one. A box that is not square stretches the sign.
            canvas.Translate(box.Left, box.Top);
            canvas.Scale(box.Width / 24, box.Height / 24);
            // Callers make gradients in the coordinates of the box, but the canvas now scales
            // these too. The inverse matrix cancels that: in a box at x = 10 and 48 wide, 10
            // becomes 0 and 58 becomes 24, which the canvas maps back.
            if (paint.Shader is { } shader)
                paint.Shader = shader.WithLocalMatrix(SKMatrix.CreateTranslation(-box.Left, -box.Top).PostConcat(SKMatrix.CreateScale(24 / box.Width, 24 / box.Height)));
            Paint(canvas, name, paint);
            canvas.Restore();
        }
    }

    static void Paint(SKCanvas canvas, string name, SKPaint paint)
    {
        // Computed signs leave early; any other name has to be in the table, or an exception names
        // it.
        switch (name)
        {
            case "settings":
                using (SKPath gear = Gear())
                    canvas.DrawPath(gear, paint);
                return;
            case "star":
                using (SKPath star = Shapes.Star(12, 12.8f, 11.4f, 5, 0.5f, 0, 1.6f))
                    canvas.DrawPath(star, paint);
                return;
        }
        (string data, float width) = all.TryGetValue(name, out (string, float) known) ? known : throw new ArgumentException($"There is no sign \"{name}\"");
        using SKPath path = Shapes.Svg(data);
        // With this rule an outline inside another cuts a hole, as the opening in the shackle of
        // the lock.
        path.FillType = SKPathFillType.EvenOdd;
        // A negative width means both: the speaker is filled, then the rest is stroked with the
        // width made positive, so -2.6 gives lines of 2.6.
        if (width < 0)
        {
            using SKPath solid = Shapes.Svg(Speaker);
            canvas.DrawPath(solid, paint);
            using SKPath waves = Shapes.Svg(data[Speaker.Length..]);
            Stroke(canvas, waves, paint, -width);
        }
        else if (width > 0)
        {
            Stroke(canvas, path, paint, width);
        }
        else
        {
            canvas.DrawPath(path, paint);
        }
    }

    static void Stroke(SKCanvas canvas, SKPath path, SKPaint paint, float width)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        // Round ends also make the dots: the tiny line of 0.1 in "info" shows as a dot 4.6 across.
        // Butt ends would reduce it to a sliver.
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(path, paint);
        // Back to filling, so that the shared paint leaves as Paint expects it for solid shapes.
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>
    /// The caller disposes the path that comes back, as Paint does.
    /// </summary>
    static SKPath Gear()
    {
        using SKPathBuilder path = new();
        const int Teeth = 8;
        for (int i = 0; i < Teeth * 4; i++)
        {
            // Four corners make one tooth: two at radius 11, then two at 8.2 for the gap. They lie
            // 0.196 radians apart, and the shift of 0.03 narrows the tip to 0.136 and widens the
            // floor of the gap to 0.256, which slants the flanks.
            float angle = (i + 0.5f) * MathF.PI * 2 / (Teeth * 4) + (i % 4 is 0 or 2 ? 0.03f : -0.03f) * (i % 4 < 2 ? 1 : -1), radius = i % 4 < 2 ? 11 : 8.2f;
            SKPoint corner = new(12 + radius * MathF.Cos(angle), 12 + radius * MathF.Sin(angle));
            if (i == 0)
                path.MoveTo(corner);
            else
                path.LineTo(corner);
        }
        path.Close();
        // The circle becomes the hole in the middle through the even-odd rule set below.
        path.AddCircle(12, 12, 3.7f, SKPathDirection.CounterClockwise);
        SKPath gear = path.Detach();
        gear.FillType = SKPathFillType.EvenOdd;
        return gear;
    }
}
