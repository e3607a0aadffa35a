namespace Keltro.Ocean;

using Keltro.User;

/// <summary>So many fish of one kind, and how they come into the sea.</summary>
/// <param name="coID">The kind whose first school they keep company; -1 for none.</param>
public sealed class FishFlockCount(
    SeaItemType type, int id, int count, SeaItemType coType = SeaItemType.n, int coID = -1, FlockState state = FlockState.NotAssigned, float flickerDuration = 0)
{
    public SeaItemType type { get; } = type;
    public int id { get; } = id;
    public int count { get; } = count;
    public SeaItemType coType { get; } = coType;
    public int coID { get; } = coID;
    public FlockState state { get; set; } = state;
    public float flickerDuration { get; } = flickerDuration;
}

/// <summary>How far the schools move towards the viewer, and how much closer they keep, in a sea of so many fish.</summary>
public record struct CenterOffset(int count, float z, float radius, float idleResetMultiplier);
