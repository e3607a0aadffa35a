namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>The template of a symbol.</summary>
[AuthoredRecord]
public sealed class SymbolPoolInfo
{
    public string id = "";

    /// <summary>Several ids may share one.</summary>
    public Symbol referenceObject;
}
