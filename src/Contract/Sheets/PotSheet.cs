namespace Pelmora.Contract;

/// <summary>A pot that symbols fly into. Its level is for show: whether it pays is decided by each symbol anew.</summary>
/// <param name="Name">Also the scenario in which it pays.</param>
/// <param name="TopLevel">The levels count from 0.</param>
/// <param name="AwardChance">How often one symbol makes it pay.</param>
/// <param name="RiseChance">How often one symbol lifts it by a level.</param>
public sealed record PotSheet(string Name, int TopLevel, double AwardChance, double RiseChance = 0.15);
