namespace Keltro.User;

/// <summary>What swims in a sea; the names are part of asset names and of the server's lists.</summary>
public enum SeaItemType
{
    n = 0,

    /// <summary>A fish.</summary>
    f = 1,

    /// <summary>A unique swimmer.</summary>
    s = 2,
}
