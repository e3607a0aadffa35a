namespace Pelmora.Server.Features.Seas;

/// <summary>What a player has of this room, as a part of the player's file.</summary>
public sealed class SeaState
{
    /// <summary>The sea that the player is in.</summary>
    public int Current { get; set; } = 1;

    public SortedDictionary<int, Aquarium> Aquariums { get; set; } = [];

    /// <summary>Those that live in no sea.</summary>
    public Shoal Stock { get; set; } = new();

    /// <summary>The kinds in the stock that the player hasn't looked at yet.</summary>
    public SortedSet<int> NewInStock { get; set; } = [];

    /// <summary>Those that were bought, won or given, and that the story hasn't welcomed yet.</summary>
    public Shoal Catch { get; set; } = new();

    /// <summary>Points of those that were welcomed, but for which no story had room yet.</summary>
    public long SparePoints { get; set; }

    /// <summary>The level at which the player last looked at the books.</summary>
    public long BooksSeenAt { get; set; }

    public bool HasFreeFish { get; set; }

    /// <summary>Unix seconds, as all times here.</summary>
    public long FedAt { get; set; }

    public long CleanedAt { get; set; }

    public ContestState Contest { get; set; } = new();

    public Aquarium At(int sea)
    {
        if (!Aquariums.TryGetValue(sea, out Aquarium? aquarium))
            Aquariums[sea] = aquarium = new Aquarium();
        aquarium.Sea = sea;
        return aquarium;
    }

    /// <summary>All that the player has of a kind. Those that weren't welcomed yet don't count.</summary>
    public int CountOf(int id) => Stock.CountOf(id) + Aquariums.Values.Sum(aquarium => aquarium.Life.CountOf(id));

    /// <summary>All fish and swimmers that live in a sea or in the stock.</summary>
    public int CountAll() => Stock.Total + Aquariums.Values.Sum(aquarium => aquarium.Life.Total);
}
