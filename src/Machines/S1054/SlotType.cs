namespace SlotGame.Machine.S1054;

public enum SlotType
{
    None = 0,
    Base = 1,
    Link = 2,
    Free = 3,
    Super = 4,
}

/// <summary>How a frame is shown.</summary>
public enum AddType
{
    Enter = 0,
    Normal = 1,
    Gold = 2,
    Mystery = 3,
    MysteryGold = 4,
}

/// <summary>Why frames are refreshed.</summary>
public enum UpdateType
{
    Enter = 0,
    Base = 1,
    Free = 2,
    Super = 3,
    FeatureEnd = 4,
}

/// <summary>The idle looks of a symbol on the main reels.</summary>
public enum SymbolVisualIndex
{
    Normal = 0,
    FrameNormal = 1,
    FrameWild = 2,
    Link = 3,
}
