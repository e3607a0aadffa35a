namespace Keltro.Game;

using Pelmora.Engine;
using SlotGame.Skin;

/// <summary>Pictures of the slots for the news, some in a seasonal dress.</summary>
public class WinBroadcastTexture : DataAsset
{
    const string Prefix = "Broad_SlotImg_";

    public Sprite[] sprites = [];

    public Sprite? Get(string slotID, SkinType skin) =>
        (skin == SkinType.None ? null : Find($"{Prefix}{slotID}_{skin}")) ?? Find(Prefix + slotID);

    Sprite? Find(string name) => Array.Find(sprites, sprite => sprite.Name == name);
}
