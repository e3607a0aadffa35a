namespace Pelmora.Server.Data.Missions;

using Pelmora.Server.Data.Seas;

/// <summary>Levels that open something new, each with a gift of coins. They follow one another.</summary>
public static class ChallengeTable
{
    /// <summary>Opens the news of other players' wins.</summary>
    public static readonly (int Level, long Coins) News = (3, 100_000);

    /// <summary>Opens the first sea.</summary>
    public static readonly (int Level, long Coins) Sea = (SeaTable.At(1).Level, 200_000);
}
