namespace Pelmora.Engine;

using System.Numerics;

/// <summary>How corners are turned into pixels.</summary>
public readonly record struct DrawState(Texture? Texture, Material? Material, MaterialOverrides? Overrides, bool WritesMask, int MaskLevel, bool OutsideMask);

/// <summary>
/// What a window offers to draw with. Everything arrives as quads of premultiplied corners in the world, already in order;
/// a world without it draws nothing and runs all the same.
/// </summary>
public interface IGraphics
{
    /// <summary>Everything until the next call goes to this picture, or to the screen.</summary>
    void SetTarget(RenderTexture? target);

    /// <param name="viewport">In pixels from the lower left.</param>
    void SetView(Rect viewport, in Matrix4x4 worldToClip);

    void Clear(Color color);

    /// <summary>Forgets every mask drawn so far.</summary>
    void ClearMasks();

    void Draw(ReadOnlySpan<Vertex> quads, in DrawState state);

    /// <summary>Premultiplied RGBA, top row first, of a part of the screen given from its lower left.</summary>
    byte[] ReadPixels(int x, int y, int width, int height);
}
