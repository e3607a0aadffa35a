namespace SlotGame.Machine.S1020;

/// <summary>Carries a coin's value to the link's win.</summary>
public sealed class ThunderEffect : Bolt;
