/*
 * Draws the totem heads and the spirit boxes as layered vector pictures, from back to front, so
 * that later shapes cover parts of earlier ones. Head and Box choose their shades from the tone
 * and the state, and hand most outlines to Carve, which gives them a dark edge and a gradient.
 * Looks1018 lays the lit head over the sleeping one, so both states have to keep the same outline.
 */
namespace Pelmora.Content.S1018;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>The carvings of Totem Thunder.</summary>
static class Art1018
{
    /// <summary>
    /// Poles set their heads this far apart. The picture is 4 higher, which leaves room for the rim
    /// that grows 2 beyond the trunk.
    /// </summary>
    public const float HeadHeight = 84;

    /// <summary>One head of a pole. They differ by their number: in wings, beak and teeth.</summary>
    public static Sprite Head(Tone tone, int number, bool isLit) => Art.Draw(new Picture($"totemhead-{tone}-{number}-{isLit}", 150, HeadHeight + 4, c =>
    {
        Shades paint = Shades.Of(tone), wood = isLit ? paint : Shades.Of(Ink.Mix(Ink.Rgb("a8683a"), paint.Dark, 0.25f)), trim = isLit ? Shades.Of(Tone.Gold) : Shades.Of(Ink.Rgb("c89a68"));
        // Wings come before the trunk, which then covers their inner ends.
        if (number % 2 == 1)
            Carve(c, "M30,18 L3,12 L8,32 L14,34 L12,46 L20,48 L20,60 L30,62 Z M120,18 L147,12 L142,32 L136,34 L138,46 L130,48 L130,60 L120,62 Z", trim);
        SKRect trunk = new(28, 3, 122, HeadHeight + 1);
        c.Box(trunk.Grown(2), 16, Ink.Fill(wood.Edge));
        c.Box(trunk, 14, Ink.Shade(Ink.Across(trunk.Left, 0, trunk.Right, 0, wood.Dark, wood.Light, wood.Main, wood.Dark)));
        Carve(c, "M34,14 Q54,4 72,20 L70,25 Q52,14 34,22 Z M116,14 Q96,4 78,20 L80,25 Q98,14 116,22 Z", trim);
        foreach (float x in (ReadOnlySpan<float>)[53, 97])
        {
            c.Oval(x, 35, 16, 11, Ink.Fill(wood.Edge));
            c.Oval(x, 35, 13, 8, Ink.Fill(isLit ? SKColors.White : wood.Main));
            c.Disc(x, 35, 6, Ink.Fill(wood.Edge));
        }
        c.Box(new SKRect(42, 58, 108, 78), 9, Ink.Fill(wood.Edge));
        // The fifth tooth ends at 47 + 4 * 11.6 + 9.6 = 103, inside the mouth that ends at 108.
        // Even numbers get long teeth, odd ones short.
        for (int tooth = 0; tooth < 5; tooth++)
            c.Box(SKRect.Create(47 + tooth * 11.6f, 61, 9.6f, number % 2 == 0 ? 14 : 7), 2, Ink.Fill(trim.Shine));
        Carve(c, number < 2 ? "M75,34 L86,54 H64 Z" : "M62,44 Q75,30 88,44 Q86,62 75,72 Q64,62 62,44 Z", trim);
    }));

    /// <summary>A carved box: shut, or with its lid off.</summary>
    public static Sprite Box(Tone tone, bool isOpen) => Art.Draw(new Picture($"spiritbox-{tone}-{isOpen}", 116, 116, c =>
    {
        Shades paint = Shades.Of(tone), wood = Shades.Of(Ink.Rgb("b06a30"));
        if (isOpen)
            Carve(c, "M12,52 L22,34 H94 L104,52 Z", Shades.Of(wood.Edge));
        Carve(c, "M12,52 H104 L98,110 H18 Z", wood);
        Carve(c, "M17,74 l13,-10 l14,10 l14,-10 l14,10 l14,-10 l13,10 l-1,18 l-12,-10 l-14,10 l-14,-10 l-14,10 l-14,-10 l-12,10 Z", paint);
        if (isOpen)
            return;
        Carve(c, "M6,54 V38 Q58,4 110,38 V54 Z", paint);
        c.Disc(58, 54, 15, Ink.Fill(wood.Edge));
        c.Disc(58, 54, 12.5f, Ink.Down(40, 68, Ink.Rgb("fff6b0"), Ink.Rgb("e89a14")));
        Carve(c, "M58,47 a3.5,3.5 0 1 1 -0.1,0 M58,52 l3,9 h-6 Z", Shades.Of(wood.Edge));
    }));

    static void Carve(SKCanvas c, string outline, Shades shades)
    {
        using SKPath path = Shapes.Svg(outline);
        // Drawn first, so that the gradient hides the part of the edge that falls inside the
        // outline.
        c.Draw(path, Ink.Around(shades.Edge, 4));
        c.Draw(path, Ink.Down(path.Bounds.Top, path.Bounds.Bottom, shades.Light, shades.Main, shades.Dark));
    }
}
