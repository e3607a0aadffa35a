namespace Pelmora.Server.Features.Seas;

/// <summary>A player's part in the contest of sea pictures.</summary>
public sealed class ContestState
{
    /// <summary>The day for which the rivals were drawn.</summary>
    public long Day { get; set; }

    /// <summary>Whose pictures are shown on that day, two at a time.</summary>
    public List<int> Rivals { get; set; } = [];

    /// <summary>How often the player has chosen on that day.</summary>
    public int Votes { get; set; }

    /// <summary>The latest picture of each sea that the player has handed in.</summary>
    public List<Entry> Entries { get; set; } = [];

    /// <param name="Time">When it was handed in.</param>
    /// <param name="VotesAnHour">How well the others like it.</param>
    public sealed record Entry(int Sea, string Title, long Time, int VotesAnHour);
}
