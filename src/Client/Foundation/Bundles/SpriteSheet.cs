namespace SlotGame.AssetBundle;

using Pelmora.Engine;

/// <summary>Pictures that belong together, such as the frames of a movement, found under one name.</summary>
public sealed class SpriteSheet : DataAsset
{
    public List<Sprite> frames = [];
}
