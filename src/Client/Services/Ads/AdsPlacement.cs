namespace Keltro;

/// <summary>The places in the game where a player can watch an ad.</summary>
public enum AdsPlacement
{
    None = 0,
    RewardKey = 1,
}
