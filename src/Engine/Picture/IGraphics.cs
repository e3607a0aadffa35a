namespace Pelmora.Engine;

using System.Numerics;

/// <summary>How a drawing deals with the masks that were drawn before it. Each mask leaves its number where it is opaque.</summary>
public enum MaskMode
{
    None,

    /// <summary>
    /// Draws no colour but leaves <see cref="DrawState.Mask"/>. With an outer mask it does so only within that one, whose number
    /// is then the one before.
    /// </summary>
    Write,
    Inside,
    Outside,
}

/// <summary>How corners are turned into pixels. Drawings of one state after another arrive in one call.</summary>
/// <param name="Texture">None draws plain colour.</param>
/// <param name="Material">None is plain textured drawing.</param>
/// <param name="Cutoff">For masks: below this opacity the shape is open.</param>
public readonly record struct DrawState(
    Texture? Texture, Material? Material = null, MaterialOverrides? Overrides = null,
    MaskMode MaskMode = MaskMode.None, int Mask = 0, int OuterMask = 0, float Cutoff = 0);

/// <summary>
/// What a window offers to draw with. Everything arrives as quads of premultiplied corners in the world, already in order;
/// a world without it draws nothing and runs all the same.
/// </summary>
public interface IGraphics
{
    /// <summary>Masks have numbers from 1 to this.</summary>
    const int MaskCount = 255;

    /// <summary>Everything until the next call goes to this picture, or to the screen.</summary>
    void SetTarget(RenderTexture? target);

    /// <param name="viewport">In pixels from the lower left; nothing outside is touched.</param>
    /// <param name="worldToClip">x and y from -1 to 1, depth from 0 to 1.</param>
    void SetView(Rect viewport, in Matrix4x4 worldToClip);

    /// <summary>Fills the view.</summary>
    void Clear(Color color);

    /// <summary>Forgets every mask drawn so far.</summary>
    void ClearMasks();

    void Draw(ReadOnlySpan<Vertex> quads, in DrawState state);

    /// <summary>Premultiplied RGBA, top row first, of a part of the picture or screen given from its lower left.</summary>
    byte[] ReadPixels(RenderTexture? source, int x, int y, int width, int height);
}
