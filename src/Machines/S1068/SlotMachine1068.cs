namespace SlotGame.Machine.S1068;

/// <summary>Plays as every machine does, under a type of its own.</summary>
public sealed class SlotMachine1068 : SlotMachine;
