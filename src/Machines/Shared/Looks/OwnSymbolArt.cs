namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;

public static class OwnSymbolArt
{
    /// <summary>Gives every look that the kit has made for a symbol one picture of the machine's own.</summary>
    public static void Wears(this Symbol symbol, Sprite picture)
    {
        foreach (SpriteRenderer part in symbol.GetComponentsInChildren<SpriteRenderer>(true))
        {
            if (part.Name is "plate" or "word")
                part.Enabled = false;
            if (part.Name is "Idle" or "Disable" or "Spin" or "picture" or "flash" or "shine")
                part.Sprite = picture;
            if (part.Name == "Disable")
                part.Color = Color.Hex("70707c");
        }
    }
}
