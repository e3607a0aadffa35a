namespace Pelmora.Contract;

/// <summary>A page of the pay table about something that only this machine does.</summary>
/// <param name="Title">Replaces the page of that title that is told from the sheet, such as "FREE SPINS".</param>
/// <param name="Symbol">The one that does it.</param>
public sealed record FeatureSheet(string Title, string Words, int? Symbol = null)
{
    /// <summary>What there is to win or to choose: a large value, and a few words under it.</summary>
    public (string Value, string Words)[] Steps { get; init; } = [];

    /// <summary>Whether each step follows from the one before.</summary>
    public bool Climbs { get; init; }
}
