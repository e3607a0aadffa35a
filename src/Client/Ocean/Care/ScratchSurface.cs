/*
 * Draws the covering picture as a grid of quads whose corners fade as they are wiped. Update turns
 * the first touch into a stroke, Wipe raises the wiped share of the corners near it and reports
 * the mean, and Build turns those shares into alpha. Touches count only while inputEnabled is set
 * from outside.
 */
namespace Keltro.Lobby;

using System.Numerics;
using Keltro.User;
using Pelmora.Engine;

/// <summary>A picture that is rubbed away under a finger. It is a net of corners, each with its own share of what is left.</summary>
public sealed class ScratchSurface : Graphic
{
    const int Columns = 64, Rows = 36;
    /// <summary>The share of the brush's radius that wipes quite clean.</summary>
    const float Core = 0.75f;

    public Sprite covering;
    public float brushRadius = 110;

    /// <summary>
    /// One share for each of the 65 * 37 = 2405 corners, row by row: 0 is covered, 1 is clean.
    /// Strokes only raise it; Reset alone brings it back to 0.
    /// </summary>
    readonly float[] wiped = new float[(Columns + 1) * (Rows + 1)];
    internal Camera? camera;
    internal bool inputEnabled;

    /// <summary>Tells the share that is clean.</summary>
    public event Action<float>? OnProgress;

    public override Texture? Texture => covering?.Texture;

    public void Reset()
    {
        Array.Clear(wiped);
        MarkChanged();
    }

    protected override void Update()
    {
        if (!inputEnabled || Input.Touches is not [{ Phase: TouchPhase.Began or TouchPhase.Moved } finger, ..])
            return;
        // A touch that has just begun wipes a dot at its place, since its delta belongs to no
        // stroke on this surface.
        if (Pointers.ToLocal(RectTransform, finger.Position - finger.Delta, camera, out Vector2 from) && Pointers.ToLocal(RectTransform, finger.Position, camera, out Vector2 to))
            Wipe(finger.Phase == TouchPhase.Began ? to : from, to);
    }

    protected override void Build(Geometry geometry)
    {
        Rect area = RectTransform.Rect, uv = covering.Uv;
        for (int y = 0; y < Rows; y++)
            for (int x = 0; x < Columns; x++)
            {
                Span<Vertex> quad = geometry.AddQuad();
                quad[0] = Corner(x, y);
                quad[1] = Corner(x + 1, y);
                quad[2] = Corner(x + 1, y + 1);
                quad[3] = Corner(x, y + 1);
            }

        Vertex Corner(int x, int y)
        {
            int index = y * (Columns + 1) + x;
            return new Vertex
            {
                Position = new Vector3(area.Min + area.Size * ShareOf(index), 0),
                Uv = uv.Min + uv.Size * ShareOf(index),
                Color = Geometry.Pack(ShownColor.WithAlpha(ShownColor.A * (1 - wiped[index]))),
            };
        }
    }

    /// <summary>
    /// A row has 65 corners, so corner 70 is column 5 of row 1 and gives (5 / 64, 1 / 36). The row
    /// number needs the whole-number division before the cast.
    /// </summary>
    static Vector2 ShareOf(int corner) => new((float)(corner % (Columns + 1)) / Columns, (float)(corner / (Columns + 1)) / Rows);

    void Wipe(Vector2 from, Vector2 to)
    {
        Rect area = RectTransform.Rect;
        Vector2 stroke = to - from;
        for (int i = 0; i < wiped.Length; i++)
        {
            Vector2 corner = area.Min + area.Size * ShareOf(i) - from;
            // Finds the nearest point of the stroke, 0 at its start and 1 at its end. A stroke
            // without length is taken apart, as it would divide by zero.
            float along = stroke == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(corner, stroke) / stroke.LengthSquared(), 0, 1);
            float distance = Vector2.Distance(corner, stroke * along) / brushRadius;
            // Distance is in brush radii: up to 0.75 gives 1, and 0.9 gives 0.1 / 0.25 = 0.4. From
            // 1 on the result is 0 or less, and the old share, as lower bound, stays.
            wiped[i] = Math.Clamp((1 - distance) / (1 - Core), wiped[i], 1);
        }
        MarkChanged();
        OnProgress?.Invoke(wiped.Average());
    }
}
