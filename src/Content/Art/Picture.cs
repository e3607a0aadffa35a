namespace Pelmora.Content;

using System.Numerics;
using SkiaSharp;

/// <summary>A picture still to be drawn. Its name stands for all that it depends on: two of the same name are drawn once.</summary>
/// <param name="Width">In units of the reference screen, like everything that is drawn into it.</param>
public sealed record Picture(string Name, float Width, float Height, Action<SKCanvas> Draw)
{
    /// <summary>The edges that keep their size when it is stretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>0 to 1 from the lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Pixels for each unit, so that it stays sharp in a large window.</summary>
    public float Density { get; init; } = 1.5f;

    /// <summary>Without any transparency, like a background; it gets a texture of its own.</summary>
    public bool IsOpaque { get; init; }
}
