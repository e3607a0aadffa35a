using Keltro.Lobby;
using Pelmora.Engine;
using SlotGame;

/// <summary>The ribbon of a card.</summary>
public class SlotCardTagPanel : Component
{
    /// <summary>An object for each kind, called like it.</summary>
    public VisibleToggle tagVisibleToggle;

    public void UpdateContent(SlotCardTagType tagType) => tagVisibleToggle.TurnOnByNameInMultiple(tagType.ToString());
}
