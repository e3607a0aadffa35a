namespace Pelmora.Server.Features.Seas;

using Pelmora.Server.Data.Seas;

/// <summary>One of a player's seas.</summary>
public sealed class Aquarium
{
    public long StoryPoints { get; set; }

    public Shoal Life { get; set; } = new();

    /// <summary>Is told whenever the aquarium is looked up.</summary>
    internal int Sea { get; set; } = 1;

    /// <summary>The points that the steps of its story need.</summary>
    internal long[] Goals => SeaStoryTable.PointsOf(Sea);

    /// <summary>The steps of the story that are reached, up to twelve.</summary>
    internal int Step => Goals.Count(points => points <= StoryPoints);

    internal int Stars => Step / SeaStoryTable.StepsPerStar;

    internal bool IsFinished => StoryPoints >= Goals[^1];
}
