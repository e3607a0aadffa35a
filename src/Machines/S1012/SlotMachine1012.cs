namespace SlotGame.Machine.S1012;

/// <summary>Plays as every machine does, under a type of its own.</summary>
public sealed class SlotMachine1012 : SlotMachine;
