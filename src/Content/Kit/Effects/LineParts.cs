/*
 * Makes the lines that mark winning symbols. Paylines sets up the component with its reels, type
 * and colours, and gives it a hidden template from MakeLine. That template is one source line with
 * four coats of light and a spark over it, which LineLight holds together.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;

/// <summary>What shows over the reels which symbols have won.</summary>
public static class LineParts
{
    static readonly string[] colors = ["ffd23f", "ff5b45", "5cf0d2", "ff6fd0", "7dff6a", "5cc8ff", "c98bff", "ff9b3d"];

    /// <summary>Glowing lines and boxes, drawn as a win is shown, along which a light runs.</summary>
    public static Paylines Paylines(this Component item, ReelGroup reels, Paylines.LineType type = SlotGame.Machine.Paylines.LineType.BoxAndHarmonyLine)
    {
        Paylines lines = item.Child<Paylines>("lines");
        (lines.lineType, lines.reelGroup, lines.colors) = (type, reels, [.. colors.Select(Color.Hex)]);
        // Made as a child of the lines and hidden, since it is a pattern and not a line to be
        // seen.
        lines.template = MakeLine(lines).SceneObject;
        return lines;
    }

    static LineRenderer MakeLine(Component lines)
    {
        // Its own renderer is disabled: it serves LineLight as the source, while the coats below
        // are what can be seen.
        LineRenderer line = lines.Child<LineRenderer>("line").Hidden();
        (line.width, line.Enabled) = (0.08f, false);
        LineLight light = line.Add<LineLight>();
        light.source = line;
        light.coats =
        [
            Coat("rim", 0.15f, SortingOrders.Line, 0, 0.5f, false),
            Coat("glow", 0.5f, SortingOrders.Line + 1, 0, 0.6f, true),
            Coat("core", 0.085f, SortingOrders.Line + 2, 0.2f, 1, false),
            Coat("shine", 0.03f, SortingOrders.Line + 3, 0.9f, 0.9f, false),
        ];
        light.spark = line.Sprite(Art.Glow(), SortingOrders.Line + 4, "spark").Sized(56, 56);
        light.spark.DrawMode = SpriteDrawMode.Sliced;
        light.spark.SharedMaterial = LightParts.Shining();
        return line;

        // A coat that shines gets the light material and the soft picture, the others a plain line
        // without a picture. The rising orders stack them from the rim to the shine, with the
        // spark on top.
        LineLight.Coat Coat(string name, float width, int order, float whiteness, float opacity, bool shines)
        {
            LineRenderer coat = line.Child<LineRenderer>(name);
            (coat.width, coat.SortingOrder) = (width, order);
            if (shines)
                coat.SharedMaterial = LightParts.Shining();
            return new() { line = coat, picture = shines ? Halo() : null, whiteness = whiteness, opacity = opacity };
        }
    }

    /// <summary>Soft light to both sides of a line.</summary>
    static Sprite Halo() => Art.Draw(new Picture("line-halo", 8, 64, canvas =>
    {
        // Alpha follows the cube of a sine across the line, so the light gathers in the middle: 0
        // at the edge, 90 a quarter of the way in, 255 at the centre, and the same back down.
        SKColor[] steps = new SKColor[17];
        for (int i = 0; i < steps.Length; i++)
            steps[i] = SKColors.White.WithAlpha((byte)(255 * MathF.Pow(MathF.Sin(i / 16f * MathF.PI), 3)));
        using SKPaint paint = new() { Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 64), steps, SKShaderTileMode.Clamp) };
        canvas.DrawPaint(paint);
    })
    { Repeats = true, Density = 1 });
}
