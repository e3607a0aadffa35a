namespace Keltro.Game;

using Pelmora.Engine;

/// <summary>The pages of a slot's pay table, as they lie in the slot's own bundle.</summary>
public sealed class PaytableInfo : DataAsset
{
    public Item[] items = [];

    public Item[] Items => items;

    [AuthoredRecord]
    public class Item
    {
        public string title = "";
        public Sprite texure;
    }
}
