namespace Nibo.System;

using Pelmora.Engine;

/// <summary>One authored number that several templates share.</summary>
public sealed class IntVariable : DataAsset
{
    public int Value;
}
