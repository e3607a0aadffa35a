namespace Pelmora.Content.S1020;

using SkiaSharp;

/// <summary>The tomb by torchlight. In free spins the scarabs' magic fills it.</summary>
static class Tomb1020
{
    const float FlameY = 470, EyeY = 316;

    public static void Paint(Landscape l)
    {
        Places.Tomb(l);
        if (l.OtherHour != TimeOfDay.Night)
            return;

        // What follows shines, so the hour's dark is closed first.
        l.Canvas.Restore();
        l.Canvas.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0,
            Ink.Down(0, Landscape.Height, Ink.Rgb("7a2cff"), Ink.Rgb("2c5aff"), Ink.Rgb("00c8d8"), Ink.Rgb("1c3cd0")).With(SKBlendMode.Overlay));
        float torch = l.Width * 0.09f, king = l.Width * 0.91f;
        l.Light(torch, FlameY, 240, Ink.Rgb("3ae8ff"), 0.8f);
        l.Stand(torch, FlameY + 35, 92, 0, "fire:hue180");
        l.Light(king, EyeY, 280, Ink.Rgb("8a4cff"), 0.5f);
        l.Light(king, EyeY, 90, Ink.Rgb("3ae8ff"), 0.8f);
        l.Specks(90, Ink.Rgb("a8fff0"), 0.8f, 3.4f, 60, 640, 0.3f);
    }
}
