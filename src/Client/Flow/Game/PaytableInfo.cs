namespace Keltro.Game;

using Pelmora.Engine;

/// <summary>The pages of a slot's pay table, as they lie in the slot's own bundle.</summary>
public sealed class PaytableInfo : DataAsset
{
    public Item[] items = [];

    /// <summary>What window and title wear in place of the house's colours. Sliced.</summary>
    public Sprite? board;

    public Item[] Items => items;

    [AuthoredRecord]
    public class Item
    {
        public string title = "";
        public Sprite texure;

        /// <summary>What depends on the bet is written over the picture.</summary>
        public SceneObject? prizes;
    }
}
