namespace SlotGame.Machine.S1067;

/// <summary>Plays as every machine does, under a type of its own.</summary>
public sealed class SlotMachine1067 : SlotMachine;
