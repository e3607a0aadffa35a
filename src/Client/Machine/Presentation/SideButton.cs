namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Marks buttons, here and below, that no feature waits for: help, tooltips, bets. A game that plays itself leaves them alone.</summary>
public sealed class SideButton : Component;
