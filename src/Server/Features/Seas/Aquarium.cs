namespace Pelmora.Server.Features.Seas;

using Pelmora.Server.Data.Seas;

/// <summary>One of a player's seas.</summary>
public sealed class Aquarium
{
    public long StoryPoints { get; set; }

    public Shoal Life { get; set; } = new();

    /// <summary>The steps of the story that are reached, up to twelve.</summary>
    internal int Step => SeaStoryTable.Points.Count(points => points <= StoryPoints);

    internal int Stars => Step / SeaStoryTable.StepsPerStar;

    internal bool IsFinished => StoryPoints >= SeaStoryTable.Points[^1];
}
