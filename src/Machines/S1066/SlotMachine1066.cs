namespace SlotGame.Machine.S1066;

/// <summary>Plays as every machine does, under a type of its own.</summary>
public sealed class SlotMachine1066 : SlotMachine;
