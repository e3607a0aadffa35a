namespace SlotGame.Machine;

/// <summary>A symbol of the strips, and the one that it stands for now.</summary>
public readonly record struct VariableSymbol(string origin, string current);
