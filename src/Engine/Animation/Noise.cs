namespace Pelmora.Engine;

/// <summary>Smooth chance: neighbouring places have similar values, and the same place always has the same.</summary>
public static class Noise
{
    /// <summary>0 to 1; 0.5 wherever both coordinates are whole numbers.</summary>
    public static float Value(float x, float y)
    {
        float left = MathF.Floor(x), low = MathF.Floor(y), dx = x - left, dy = y - low;
        int column = (int)left, row = (int)low;
        float across = Fade(dx), up = Fade(dy);
        float bottom = Between(Slope(column, row, dx, dy), Slope(column + 1, row, dx - 1, dy), across);
        float top = Between(Slope(column, row + 1, dx, dy - 1), Slope(column + 1, row + 1, dx - 1, dy - 1), across);
        return Math.Clamp(0.5f + Between(bottom, top, up) / MathF.Sqrt(2), 0, 1);
    }

    /// <summary>The height above a grid point on a plane that is tilted there in a direction of its own.</summary>
    static float Slope(int column, int row, float dx, float dy)
    {
        uint hash = (uint)column * 0x9E3779B1 ^ (uint)row * 0x85EBCA77;
        hash = (hash ^ hash >> 15) * 0x2C1B3C6D;
        hash = (hash ^ hash >> 12) * 0x297A2D39;
        (float sin, float cos) = MathF.SinCos((hash >> 8) * (MathF.Tau / (1 << 24)));
        return cos * dx + sin * dy;
    }

    static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    static float Between(float a, float b, float t) => a + (b - a) * t;
}
