namespace SlotGame;

using Pelmora.Engine;

/// <summary>A named command for developers.</summary>
/// <param name="ID">No two in the registry have the same.</param>
public sealed record TestActionInfo(string ID, string Category, string Name, string Description, BoundEvent Action);
