namespace Keltro.Ocean;

/// <summary>Whether a container measures its room from the one that it lies in, or from the camera alone.</summary>
public enum SpriteClippingPriority
{
    Parent = 0,
    Camera = 1,
}

public enum SpriteScaleMode
{
    None = 0,
    Width = 1,
    Height = 2,
    Shrink = 3,
    Expand = 4,
}

public enum SpriteAlignHorizontalMode
{
    None = 0,
    Left = 1,
    Right = 2,
    Both = 3,
}

public enum SpriteAlignVerticalMode
{
    None = 0,
    Top = 1,
    Bottom = 2,
    Both = 3,
}
