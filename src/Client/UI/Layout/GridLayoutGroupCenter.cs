namespace SlotGame.UI;

using Pelmora.Engine;

/// <summary>A grid whose last line, when it isn't full, is aligned by itself.</summary>
public sealed class GridLayoutGroupCenter : GridLayout
{
    public GridLayoutGroupCenter() => alignLastLine = true;
}
