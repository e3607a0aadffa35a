namespace Pelmora.Server.Features.Seas;

/// <summary>A kind of fish or swimmer, and what the store asks for it.</summary>
/// <param name="IsSwimmer">A sea takes only one of these.</param>
/// <param name="Level">The player's level from which it can be had.</param>
/// <param name="Points">For the story of the sea that it comes to.</param>
public sealed record Creature(int Id, bool IsSwimmer, int Level, int Points, long Coins, int Pearls, int Tickets)
{
    /// <summary>As the lists of a sea name the two kinds.</summary>
    public string Letter => IsSwimmer ? "s" : "f";

    /// <summary>As the story names the two kinds.</summary>
    public int Number => IsSwimmer ? 2 : 1;
}
