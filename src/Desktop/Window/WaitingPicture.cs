namespace Pelmora.Desktop;

using System.Numerics;
using Raylib_cs;

/// <summary>Deep water and three bobbing bubbles: what the window shows while there is no picture and no font yet.</summary>
static class WaitingPicture
{
    const int Bubbles = 3, FrameMilliseconds = 30;
    const float Radius = 11, Spacing = 42, Rise = 12;

    static readonly Color surface = new(22, 122, 190), depth = new(4, 26, 72), bubble = new(214, 242, 255);

    public static void Draw()
    {
        int width = Raylib.GetScreenWidth(), height = Raylib.GetScreenHeight();
        Raylib.BeginDrawing();
        Raylib.DrawRectangleGradientV(0, 0, width, height, surface, depth);
        for (int i = 0; i < Bubbles; i++)
        {
            float lift = MathF.Sin((float)Raylib.GetTime() * 5 - i) * Rise;
            Raylib.DrawCircleV(new Vector2(width / 2f + (i - (Bubbles - 1) / 2f) * Spacing, height / 2f - lift), Radius, bubble);
        }
        Raylib.EndDrawing();
        Thread.Sleep(FrameMilliseconds);
    }
}
