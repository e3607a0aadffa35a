namespace SlotGame.Machine.S1063;

using Pelmora.Engine;

/// <summary>Lets a repeating picture drift along its height.</summary>
public sealed class ScrollTexture1063 : Component
{
    public SpriteRenderer renderer;

    /// <summary>In heights of the picture a second.</summary>
    public float speed = 0.2f;

    protected override void Update() => renderer.Material.SetFloat("_OffsetY", Clock.Now * speed % 1);
}
