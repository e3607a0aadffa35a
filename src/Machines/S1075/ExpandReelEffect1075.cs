namespace SlotGame.Machine.S1075;

using Pelmora.Engine;

/// <summary>Marks the light that lies over a reel while it expands.</summary>
public sealed class ExpandReelEffect1075 : Component;
