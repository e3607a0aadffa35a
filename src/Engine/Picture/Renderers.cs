namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// Anything drawn in the world. Order: camera depth, sorting layer, sorting order, then distance from the camera, the
/// farther first.
/// </summary>
[Tracked]
public abstract class Renderer : Component
{
    [Authored] string sortingLayer = "Default";
    [Authored] int sortingOrder;
    [Authored] Material? material;
    readonly MaterialOverrides overrides = new();

    public string SortingLayer { get => sortingLayer; set => sortingLayer = value; }

    public int SortingOrder { get => sortingOrder; set => sortingOrder = value; }

    /// <summary>The material shared with others; changes show on all of them.</summary>
    public Material? SharedMaterial { get => material; set => material = value; }

    /// <summary>A material of this renderer's own, copied from the shared one when first asked for.</summary>
    public Material Material
    {
        get
        {
            if (ownMaterial is null || ownMaterial != material)
                material = ownMaterial = material?.Copy() ?? new Material();
            return ownMaterial;
        }
        set => material = ownMaterial = value;
    }

    Material? ownMaterial;

    public bool HasOverrides { get; private set; }

    internal MaterialOverrides Overrides => overrides;

    /// <summary>Reads the values that this renderer puts over its material's.</summary>
    public void GetOverrides(MaterialOverrides target) => target.CopyFrom(overrides);

    public void SetOverrides(MaterialOverrides source)
    {
        overrides.CopyFrom(source);
        HasOverrides = overrides.Values.Count > 0;
    }

    /// <summary>The box that holds all of it, in the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>The point whose distance from the camera gives the place in the drawing order.</summary>
    internal virtual Vector3 SortPoint => Transform.Position;

    private protected MaterialOverrides? ActiveOverrides => HasOverrides ? overrides : null;

    /// <summary>Writes to its textures where they are out of date, before anything of the frame is drawn.</summary>
    internal virtual void Prepare() { }

    internal abstract void Draw(QuadBatch batch);
}

/// <summary>An upright box by its corners.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => Max - Min;
}

/// <summary>How masks cut a sprite.</summary>
public enum MaskInteraction
{
    None,
    VisibleInside,
    VisibleOutside,
}

public enum SpriteDrawMode
{
    Simple,

    /// <summary>Stretched to <see cref="SpriteRenderer.Size"/> with borders that keep their size.</summary>
    Sliced,
    Tiled,
}
