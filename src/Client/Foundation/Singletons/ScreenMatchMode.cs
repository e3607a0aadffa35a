namespace SlotGame;

/// <summary>Which side of the reference resolution a layer keeps when the screen has another shape.</summary>
public enum ScreenMatchMode
{
    Height = 0,
    Width = 1,

    /// <summary>The reference always fits whole.</summary>
    Expand = 2,
}
