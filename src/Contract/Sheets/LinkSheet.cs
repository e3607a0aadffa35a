namespace Pelmora.Contract;

/// <summary>Spins that hold the link symbols and begin to count anew whenever another one lands.</summary>
public sealed record LinkSheet
{
    /// <summary>Link symbols that start it.</summary>
    public int Needed { get; init; } = 6;

    /// <summary>What starts it, in a player's words, where that isn't their number.</summary>
    public string Start { get; init; } = "";

    /// <summary>What the machine calls it.</summary>
    public string Name { get; init; } = "Hold and Spin";

    public int Spins { get; init; } = 3;

    /// <summary>Multiplies what has been collected when every cell is filled.</summary>
    public int FullMultiplier { get; init; } = 1;

    /// <summary>The grade of the jackpot that filling every cell wins, or -1.</summary>
    public int FullJackpot { get; init; } = -1;

    /// <summary>The feature number of its win.</summary>
    public int Feature { get; init; } = 1;

    /// <summary>Whether the spin that starts it decides and pays all of it, and the client replays it without asking again.</summary>
    public bool IsReplayed { get; init; }

    /// <summary>How often an empty cell of a replayed link is filled in one respin. Other links go by their strips.</summary>
    public double LandingChance { get; init; } = 0.07;

    /// <summary>What a link symbol without a worth of its own can bring, in total bets, with how often each value comes.</summary>
    public (double Worth, int Weight)[] Values { get; init; } = [(0.5, 40), (1, 30), (2, 15), (3, 8), (5, 5), (10, 2)];

    /// <summary>The jackpots that such a symbol can bring instead, with weights like those of the values.</summary>
    public (int Grade, int Weight)[] Jackpots { get; init; } = [];

    /// <summary>Whether a player who comes back into it is told what the reels below it show, as <c>AddLink</c> in the looks needs it.</summary>
    public bool TellsReelsBelow { get; init; }

    /// <summary>The reel set that it is played on; the main one by default.</summary>
    public string Set { get; init; } = "main";
}
