namespace Pelmora.Server.Data.Seas;

/// <summary>The weekly contest of sea pictures.</summary>
public static class ContestTable
{
    /// <summary>How often a player chooses between two pictures on one day.</summary>
    public const int PairsADay = 5;

    /// <summary>Coins for having chosen as often, at level 1.</summary>
    public const long Reward = 250_000;

    public const int LongestTitle = 40;

    /// <summary>Bytes of a picture that is handed in.</summary>
    public const int LargestPicture = 1 << 20;

    /// <summary>So that a small file can't unfold into a giant.</summary>
    public const long MostPixels = 4096 * 2304;

    /// <summary>Votes that a picture gets in an hour, at most. Each has its own luck.</summary>
    public const int MostVotesAnHour = 9;

    /// <summary>What the other players call their pictures.</summary>
    public static readonly string[] Titles =
    [
        "UNTITLED", "My little reef", "Sunday evening", "Full house", "Quiet down here", "Find the crab", "So blue", "Old friends",
    ];
}
