namespace Keltro.User;

/// <summary>The two clam beds; the names are part of their request names.</summary>
public enum ClamHarvestClamType
{
    gold = 0,
    silver = 1,
}
