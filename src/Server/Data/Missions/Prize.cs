namespace Pelmora.Server.Data.Missions;

using Keltro.User;

/// <summary>One thing that a mission brings.</summary>
/// <param name="Amount">Coins are counted in stakes of the player's level (see <see cref="StakeTable"/>), where the table doesn't say otherwise.</param>
public readonly record struct Prize(RewardType Kind, long Amount);
