namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>The face of a slot's card, with its poster.</summary>
public class SlotCardSkin : Component
{
    /// <summary>Whether it can be pressed.</summary>
    public bool Interactable { get; set; } = true;
}
