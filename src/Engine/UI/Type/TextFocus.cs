namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// Keeps a text sharp: follows how large and where it stands on the screen, and tells when its letters have to be made anew.
/// While it moves or grows they are taken along as they are; once it rests they are made for exactly its pixels.
/// </summary>
public sealed class TextFocus
{
    const int RestingFrames = 5;

    /// <summary>How long a text may grow before its letters are made anew on the way.</summary>
    const int PatientFrames = 15;
    const float SameScale = 0.0015f;

    /// <summary>Everything that the place on the screen follows from.</summary>
    readonly record struct Source(int Place, Camera? Camera, int CameraPlace, float Zoom, Vector2 Screen);

    readonly record struct Stand(float Scale, Vector2 Origin, bool IsUpright);

    Source source;
    Stand stand;
    long frame;
    int still;
    int moving;
    bool isSettled;

    /// <summary>The pixels that a unit of the text has in the pictures of its letters; 0 as long as it can't be seen.</summary>
    public float Scale { get; private set; }

    /// <summary>Whether the letters are to lie on whole pixels, counted from <see cref="Origin"/>.</summary>
    public bool IsOnPixels { get; private set; }

    /// <summary>Where the text's own origin is on the screen.</summary>
    public Vector2 Origin { get; private set; }

    /// <summary>Looks where the text is in this frame; true when the letters have to be made anew.</summary>
    /// <param name="usualScale">The pixels for each unit when nothing animates its size.</param>
    public bool Follow(Transform transform, Camera? camera, float usualScale)
    {
        Source now = new(transform.Version, camera, camera.Exists() ? camera.Transform.Version : 0,
            camera.Exists() ? camera.Orthographic ? camera.HalfHeight : camera.FieldOfView : 0, Screen.Size);
        bool isNewFrame = frame != Clock.Frame;
        frame = Clock.Frame;
        if (now == source)
        {
            if (isSettled || !isNewFrame || ++still < RestingFrames)
                return false;
            isSettled = true;
            moving = 0;
            return !IsInFocus() && Take(stand.Scale, stand.IsUpright);
        }
        source = now;
        stand = Look(transform, camera, usualScale);
        still = 0;
        isSettled = Scale > 0 && IsInFocus();
        if (isSettled || stand.Scale <= 0)
            return false;
        if (Scale == 0)
            return stand.Scale > usualScale * (1 - SameScale) ? Take(stand.Scale, stand.IsUpright) : Take(usualScale, false);
        if (stand.Scale <= Scale * 1.1f || (moving += isNewFrame ? 1 : 0) <= PatientFrames)
            return false;
        moving = 0;
        return Take(stand.Scale * 1.25f, false);
    }

    /// <summary>Whether the letters are as they would be made now.</summary>
    bool IsInFocus() => IsSame(stand.Scale, Scale) && stand.IsUpright == IsOnPixels && (!IsOnPixels || IsWhole(stand.Origin - Origin));

    bool Take(float scale, bool onPixels)
    {
        Scale = scale;
        IsOnPixels = onPixels;
        Origin = onPixels ? stand.Origin : Vector2.Zero;
        return scale > 0;
    }

    static Stand Look(Transform transform, Camera? camera, float usualScale)
    {
        if (!camera.Exists())
            return new Stand(usualScale, Vector2.Zero, false);
        Vector2 origin = Pixel(Vector3.Zero), right = Pixel(Vector3.UnitX) - origin, up = Pixel(Vector3.UnitY) - origin;
        float scale = up.Length();
        bool isUpright = camera.Orthographic && up.Y > 0 && right.X > 0 && IsSame(right.X, up.Y)
            && MathF.Abs(up.X) < scale * SameScale && MathF.Abs(right.Y) < scale * SameScale;
        return new Stand(float.IsFinite(scale) && scale > 1e-4f ? scale : 0, origin, isUpright);

        Vector2 Pixel(Vector3 point)
        {
            Vector3 at = camera.WorldToScreen(transform.TransformPoint(point));
            return new Vector2(at.X, at.Y);
        }
    }

    static bool IsSame(float a, float b) => MathF.Abs(a - b) <= MathF.Max(a, b) * SameScale;

    static bool IsWhole(Vector2 pixels) => MathF.Abs(pixels.X - MathF.Round(pixels.X)) < 0.02f && MathF.Abs(pixels.Y - MathF.Round(pixels.Y)) < 0.02f;
}
