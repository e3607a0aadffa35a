namespace Keltro.Lobby;

using Nibo.UI;
using Pelmora.Engine;

/// <summary>A <see cref="ValueText"/> with an icon that stays beside it.</summary>
public class MagnetValueText : ValueText
{
    public Magnet? magnet;

    protected override void SetText(string text)
    {
        base.SetText(text);
        magnet.OrNull()?.Align();
    }
}
