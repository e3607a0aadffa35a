namespace SlotGame.Machine.S1071;

/// <summary>Plays as every machine does, under a type of its own.</summary>
public sealed class SlotMachine1071 : SlotMachine;
