/*
 * Sets the picture's horizontal offset from the clock in each update, and puts back the offset
 * read on waking when it is disabled.
 */
namespace SlotGame.Machine.S1041;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Lets a repeating picture drift sideways.</summary>
public sealed class Scrolling1041 : Component
{
    const string OffsetX = "_OffsetX", OffsetY = "_OffsetY";

    public SpriteRenderer sprite;

    /// <summary>In widths of the picture a second.</summary>
    public float scrollSpeed = 0.02f;

    Vector2 originalOffset;

    protected override void Awake() => originalOffset = new(sprite.Material.GetFloat(OffsetX), sprite.Material.GetFloat(OffsetY));

    protected override void Update()
    {
        // Only the fraction is kept, so 2.3 widths give an offset of 0.3.
        float way = Clock.Now * scrollSpeed;
        sprite.Material.SetFloat(OffsetX, way - MathF.Floor(way));
    }

    protected override void OnDisable() => sprite.Material.SetFloat(OffsetX, originalOffset.X);
}
