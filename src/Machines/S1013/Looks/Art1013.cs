namespace Pelmora.Content.S1013;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>What only Kelp Garden has: its sand bank, the brass of its cells, and the water above.</summary>
static class Art1013
{
    public static Sprite Bank() => Art.Draw(new Picture("kelp-bank", 1000, 300, c =>
    {
        using SKPath bank = Shapes.Svg("M0,300 Q60,120 170,50 Q250,6 360,22 Q500,0 640,20 Q750,8 830,50 Q940,120 1000,300 Z");
        c.Draw(bank, Ink.Down(0, 300, Ink.Rgb("f8e4a8"), Ink.Rgb("c8a868"), Ink.Rgb("2c7a74"), Ink.Rgb("0c4a54", 0)));
        for (int i = 0; i < 40; i++)
            c.Oval(200 + i * 137 % 600, 44 + i * 53 % 80, 4 + i % 4, 2 + i % 3, Ink.Fill(Ink.Rgb("8a7448", 0.45f)));
    }));

    /// <summary>A riveted rim just within a cell.</summary>
    public static Sprite CellFrame(Vector2 cell, bool isGolden) => Art.Draw(new Picture($"kelp-cell-{isGolden}", cell.X, cell.Y, c =>
    {
        Shades metal = isGolden ? Shades.Of(Tone.Gold) : Shades.Of(Ink.Rgb("b08a48"));
        SKRect box = SKRect.Create(cell.X, cell.Y).Grown(-3);
        c.Box(box, 9, Ink.Line(metal.Edge, 7));
        c.Box(box, 9, Ink.Line(Ink.Across(0, 0, 0, cell.Y, metal.Shine, metal.Main, metal.Dark), isGolden ? 6 : 3.5f));
        for (int corner = 0; corner < 4; corner++)
            c.Disc(corner % 2 == 0 ? 10 : cell.X - 10, corner < 2 ? 10 : cell.Y - 10, 3, Ink.Fill(metal.Light));
    }));

    /// <summary>Bright water under the surface, which fades out towards the deep.</summary>
    public static Sprite Shallows() => Art.Draw(new Picture("kelp-shallows", 16, 256, c =>
        c.Box(SKRect.Create(16, 256), 0, Ink.Down(0, 256, [.. "a0f4f0 4cc8e4 1c98cc 1474b0 106ca0 1c8ca0 3cb0a4 7cd4b0".Split().Select(hex => Ink.Rgb(hex)), Ink.Rgb("7cd4b0", 0)]))));

    /// <summary>A scallop with a jackpot's name on a band.</summary>
    public static Sprite Scallop(string name, Tone tone) => Art.Draw(new Picture($"kelp-scallop-{name}", 136, 112, c =>
    {
        Shades shell = Shades.Of(tone);
        foreach (int rib in (ReadOnlySpan<int>)[-3, 3, -2, 2, -1, 1, 0])
        {
            c.Save();
            c.RotateDegrees(rib * 13, 68, 104);
            using SKPath shape = Shapes.Svg("M68,106 L54,24 Q68,-4 82,24 Z");
            c.Draw(shape, Ink.Around(shell.Edge, 3));
            c.Draw(shape, Ink.Down(8, 106, shell.Shine, shell.Main, shell.Dark));
            c.Restore();
        }
        c.Box(new SKRect(8, 60, 128, 98), 14, Ink.Fill(Shades.Of(Tone.Gold).Light));
        c.Box(new SKRect(11, 63, 125, 95), 11, Ink.Down(63, 95, shell.Dark, shell.Edge));
        using SKPath letters = Lettering.Fit(name, new SKRect(20, 68, 116, 90));
        c.Draw(letters, Ink.Fill(SKColors.White));
    })
    { Density = 3 });
}
