/*
 * Draws one sprite through the batch it is given. The simple mode hands over a single quad; the
 * sliced and tiled ones go through Shape, which keeps a geometry in the object's own space and
 * rebuilds it only when a setting it depends on has changed. LocalArea is the base of both that
 * geometry and the bounds, which ToWorld derives from its corners.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Draws a sprite in the world.</summary>
public sealed class SpriteRenderer : Renderer
{
    [Authored] Sprite? sprite;
    [Authored] Color color = Color.White;
    [Authored] bool flipX;
    [Authored] bool flipY;
    [Authored] SpriteDrawMode drawMode;
    [Authored] Vector2 size = Vector2.One;
    [Authored] MaskInteraction maskInteraction;
    /// <summary>
    /// Null until the first sliced or tiled drawing; valid only while shapeOf equals the current
    /// settings.
    /// </summary>
    Geometry? shape;
    (Sprite?, Color, bool, bool, SpriteDrawMode, Vector2) shapeOf;

    public Sprite? Sprite { get => sprite; set => sprite = value; }

    public Color Color { get => color; set => color = value; }

    public bool FlipX { get => flipX; set => flipX = value; }

    public bool FlipY { get => flipY; set => flipY = value; }

    public SpriteDrawMode DrawMode { get => drawMode; set => drawMode = value; }

    /// <summary>In world units, for every draw mode but the simple one.</summary>
    public Vector2 Size { get => size; set => size = value; }

    public MaskInteraction MaskInteraction { get => maskInteraction; set => maskInteraction = value; }

    public override Bounds Bounds => LocalArea.ToWorld(Transform);

    /// <summary>What the sprite covers in the object's own space.</summary>
    public Rect LocalArea
    {
        get
        {
            // Without a sprite the bounds shrink to the object's position.
            if (sprite is null)
                return default;
            Vector2 extent = drawMode == SpriteDrawMode.Simple ? sprite.Size / sprite.PixelsPerUnit : size;
            // The pivot is a fraction of the extent and lies at the object's origin. With 100 by
            // 50 pixels at 100 per unit and a pivot of (0.5, 0.5), the area starts at (-0.5,
            // -0.25) and measures 1 by 0.5.
            return new Rect(-sprite.Pivot * extent, extent);
        }
    }

    internal override void Draw(QuadBatch batch)
    {
        // Leaves before Begin, which could otherwise flush the batch for nothing visible.
        if (color.A <= 0 || !sprite.Exists())
            return;
        batch.Begin(sprite.Texture, SharedMaterial, ActiveOverrides);
        if (drawMode == SpriteDrawMode.Simple)
            batch.AddSprite(sprite, Transform.LocalToWorld, Geometry.Pack(color), flipX, flipY);
        else
            batch.Add(Shape().Vertices, Transform.LocalToWorld);
        batch.End();
    }

    Geometry Shape()
    {
        (Sprite?, Color, bool, bool, SpriteDrawMode, Vector2) now = (sprite, color, flipX, flipY, drawMode, size);
        // The colour counts too, because it is baked into the vertices.
        if (shape is not null && shapeOf == now)
            return shape;
        shapeOf = now;
        shape ??= new Geometry();
        shape.Clear();
        if (drawMode == SpriteDrawMode.Sliced)
            SpriteShapes.AddSliced(shape, sprite!, LocalArea, 1 / sprite!.PixelsPerUnit, color);
        else
            SpriteShapes.AddTiled(shape, sprite!, LocalArea, 1 / sprite!.PixelsPerUnit, color);
        // Mirrored about the middle of the area, not the pivot, so the shape still fills
        // LocalArea.
        if (flipX || flipY)
            shape.Mirror(LocalArea.Center, flipX, flipY);
        return shape;
    }
}

static class AreaExtensions
{
    /// <summary>The upright box around a flat area wherever its object stands.</summary>
    public static Bounds ToWorld(this Rect area, Transform transform)
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        // All four corners are needed once the object is turned: a unit square turned by 45
        // degrees has two opposite corners straight above each other, and these alone would give a
        // box without width.
        foreach (Vector2 corner in (ReadOnlySpan<Vector2>)[area.Min, area.Max, new(area.XMin, area.YMax), new(area.XMax, area.YMin)])
        {
            Vector3 at = transform.TransformPoint(new Vector3(corner, 0));
            min = Vector3.Min(min, at);
            max = Vector3.Max(max, at);
        }
        return new Bounds(min, max);
    }
}
