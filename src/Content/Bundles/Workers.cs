namespace Pelmora.Content;

/// <summary>Does pieces of work that don't wait for each other, and returns when all are done. The longest should come first.</summary>
public delegate void Workers(IReadOnlyCollection<Action> pieces);
