/*
 * Turns a figure made of world sprites into one that a user interface can draw. MakeInterfaceParts
 * copies the tree, so the template keeps its sprites, and Replace walks the copy, handing what
 * each SpriteRenderer shows to a new graphic. Build later makes the geometry from those values
 * alone.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Draws a part of a figure in a user interface just as its sprite is drawn in the world.</summary>
sealed class FigurePart : Graphic
{
    [Authored] Sprite? sprite;
    [Authored] Rect area;
    [Authored] bool flipX;
    [Authored] bool flipY;

    public override Texture? Texture => sprite.OrNull()?.Texture;

    /// <summary>The same tree with graphics in the place of its sprites.</summary>
    public static SceneObject MakeInterfaceParts(SceneObject parts)
    {
        SceneObject made = parts.Copy(SceneObject.Blueprint(parts.Name).Transform);
        made.Name = parts.Name;
        Replace(made);
        return made;
    }

    protected internal override void Build(Geometry geometry)
    {
        if (!sprite.Exists())
            return;
        // Interface units per sprite unit on each axis: a 50 by 100 sprite in a 100 by 100 area
        // gives (2, 1), which scales margin and drawn size alike.
        Vector2 pixel = area.Size / sprite.Size;
        geometry.AddRect(new Rect(area.Min + new Vector2(sprite.Margin.X, sprite.Margin.Y) * pixel, sprite.Area.Size * pixel), sprite.Uv, Color);
        // Mirrors about the middle of the whole area, not of the drawn rectangle, so uneven
        // margins change sides too.
        if (flipX || flipY)
            geometry.Mirror(area.Center, flipX, flipY);
    }

    static void Replace(SceneObject part)
    {
        if (part.GetComponent<SpriteRenderer>() is { } drawn)
        {
            FigurePart graphic = part.AddComponent<FigurePart>();
            graphic.sprite = drawn.Sprite;
            graphic.area = drawn.LocalArea;
            (graphic.flipX, graphic.flipY) = (drawn.FlipX, drawn.FlipY);
            graphic.Color = drawn.Color;
            graphic.Material = drawn.SharedMaterial;
            graphic.HitTarget = false;
            drawn.DestroyComponentNow();
        }
        for (int i = 0; i < part.Transform.ChildCount; i++)
            Replace(part.Transform.GetChild(i).SceneObject);
    }
}
