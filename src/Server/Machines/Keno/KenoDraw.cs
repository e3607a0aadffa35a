namespace Pelmora.Server.Machines;

/// <summary>The balls of one round, and what they come to.</summary>
/// <param name="SpecialHits">How many of the special balls, which come last, have landed on marks.</param>
public sealed record KenoDraw(int[] Balls, int Hits, int SpecialHits, bool Wins)
{
    /// <summary>0 without one.</summary>
    public int Multiplier { get; set; }

    public int[] FreeNumbers { get; set; } = [];
}
