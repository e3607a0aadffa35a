namespace SlotGame.Machine.S1057;

/// <summary>Carries an orb's value to the sum.</summary>
public sealed class ThunderEffect1057 : Bolt;
