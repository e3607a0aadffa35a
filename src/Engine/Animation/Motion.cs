namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Steps of values towards others, as followers, dragged things and swimmers take them frame by frame.</summary>
public static class Motion
{
    /// <summary>Turns from one vector to the other, its length going along evenly. Opposite ones turn about the view's axis.</summary>
    /// <param name="share">0 to 1; the ends hold beyond.</param>
    public static Vector3 Slerp(Vector3 from, Vector3 to, float share)
    {
        share = Math.Clamp(share, 0, 1);
        float a = from.Length(), b = to.Length();
        if (a < 1e-6f || b < 1e-6f)
            return Vector3.Lerp(from, to, share);
        Vector3 start = from / a, end = to / b;
        float cos = Math.Clamp(Vector3.Dot(start, end), -1, 1);
        Vector3 side = end - start * cos;
        if (side.LengthSquared() < 1e-10f)
        {
            if (cos > 0)
                return Vector3.Lerp(from, to, share);
            side = Vector3.Cross(Vector3.UnitZ, start);
            if (side.LengthSquared() < 1e-10f)
                side = Vector3.UnitX;
        }
        (float sin, float along) = MathF.SinCos(MathF.Acos(cos) * share);
        return (start * along + Vector3.Normalize(side) * sin) * (a + (b - a) * share);
    }

    /// <summary>One step of a spring that comes to rest at its goal as fast as it can without passing it.</summary>
    /// <param name="velocity">Kept by the caller from step to step.</param>
    /// <param name="smoothTime">About how long the way takes, in seconds.</param>
    public static Vector3 SmoothDamp(Vector3 from, Vector3 to, ref Vector3 velocity, float smoothTime, float delta)
    {
        if (delta <= 0)
            return from;
        float omega = 2 / MathF.Max(0.0001f, smoothTime), x = omega * delta;
        float damping = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        Vector3 gap = from - to, push = (velocity + omega * gap) * delta;
        velocity = (velocity - omega * push) * damping;
        Vector3 result = to + (gap + push) * damping;
        if (Vector3.Dot(-gap, result - to) <= 0)
            return result;
        velocity = Vector3.Zero;
        return to;
    }

    public static Vector2 SmoothDamp(Vector2 from, Vector2 to, ref Vector2 velocity, float smoothTime, float delta)
    {
        Vector3 speed = new(velocity, 0);
        Vector3 result = SmoothDamp(new Vector3(from, 0), new Vector3(to, 0), ref speed, smoothTime, delta);
        velocity = new Vector2(speed.X, speed.Y);
        return new Vector2(result.X, result.Y);
    }

    public static float SmoothDamp(float from, float to, ref float velocity, float smoothTime, float delta)
    {
        Vector3 speed = new(velocity, 0, 0);
        float result = SmoothDamp(new Vector3(from, 0, 0), new Vector3(to, 0, 0), ref speed, smoothTime, delta).X;
        velocity = speed.X;
        return result;
    }
}
