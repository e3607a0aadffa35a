namespace Pelmora.Server.Data;

using Keltro.User;

/// <summary>Something that a row of a table gives: boosters in minutes, a fish by its id, all else by its number.</summary>
public readonly record struct Gift(RewardType Kind, long Value);
