namespace SlotGame.Machine.S1031;

using Pelmora.Engine;

/// <summary>Gives a line its texture, since bundles hold textures only as parts of pictures.</summary>
public sealed class LinePicture : Component
{
    public Sprite picture;

    protected override void Awake() => GetComponent<LineRenderer>()!.texture = picture.Texture;
}
