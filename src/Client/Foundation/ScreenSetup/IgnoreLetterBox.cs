namespace SlotGame;

using Pelmora.Engine;

/// <summary>The object's camera draws behind the bars as well.</summary>
public sealed class IgnoreLetterBox : Component;
