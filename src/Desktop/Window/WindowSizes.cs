namespace Pelmora.Desktop;

using System.Numerics;
using Raylib_cs;

/// <summary>How large the window becomes where the player hasn't said so. In the system's points, of which each can be several pixels.</summary>
public static class WindowSizes
{
    /// <summary>The rest is for title bar and panels.</summary>
    const float MostOfScreen = 0.85f;

    /// <summary>What the usual size takes of a usual screen.</summary>
    const float LeastOfScreen = 2 / 3f;

    /// <summary>What a square window becomes when it is turned.</summary>
    const float UsualShape = 0.75f;

    public static Vector2 Usual => new(1280, 720);

    /// <summary>What the window has. The library tells the size that it asked for last, and a full screen or a tile grants none.</summary>
    public static Vector2 Current => new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()) / PixelsOfPoint;

    public static Vector2 PixelsOfPoint => OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI() : Vector2.One;

    public static Vector2 First(Vector2 screen)
    {
        float whole = MathF.Min(screen.X / Usual.X, screen.Y / Usual.Y);
        return whole > 0 ? Vector2.Truncate(Usual * MathF.Max(MathF.Min(1, whole * MostOfScreen), whole * LeastOfScreen)) : Usual;
    }

    /// <param name="room">What the screen has for it; nothing when that isn't known.</param>
    public static Vector2 Turned(Vector2 window, bool upright, Vector2 room)
    {
        float longer = MathF.Max(window.X, window.Y), shorter = MathF.Min(MathF.Min(window.X, window.Y), longer * UsualShape);
        Vector2 size = upright ? new Vector2(shorter, longer) : new Vector2(longer, shorter);
        return Vector2.Truncate(room.X > 0 && room.Y > 0 ? size * MathF.Min(1, MathF.Min(room.X / size.X, room.Y / size.Y)) : size);
    }
}
