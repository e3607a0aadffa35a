namespace Keltro.User;

/// <summary>The VIP classes; the names are part of asset names.</summary>
public enum VipClassType
{
    none = 0,
    bronze = 1,
    silver = 2,
    gold = 3,
    platinum = 4,
    diamond = 5,
    purple_diamond = 6,
    black_diamond = 7,
}
