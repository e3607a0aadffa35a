namespace Pelmora.Server.Features.Missions;

using Pelmora.Server.Data.Missions;

/// <summary>Something that the player has to do so often or so much. A level-up doesn't change it, only the next one.</summary>
public sealed class Mission
{
    /// <summary>By the client's name for it; empty when there is none.</summary>
    public string Kind { get; set; } = "";

    public long Goal { get; set; }

    /// <summary>The coins that a single spin must win or bet to count, where the kind asks for it.</summary>
    public long Requirement { get; set; }

    public long Count { get; set; }

    /// <summary>What its prizes in coins are reckoned by.</summary>
    public long Stake { get; set; }

    public bool IsDone => Goal > 0 && Count >= Goal;

    /// <param name="effort">Percent of what the row asks for, on top of what the level does.</param>
    public static Mission Begin(MissionRow row, long level, int effort = 100)
    {
        StakeTable.Row stakes = StakeTable.At(level);
        long unit = MissionEvent.AddsUpCoins(row.Kind) ? stakes.Stake * 100 : stakes.Effort;
        return new Mission
        {
            Kind = row.Kind,
            Goal = row.Goal * unit * effort / 10_000,
            Requirement = row.Stakes * stakes.Stake,
            Stake = stakes.Stake,
        };
    }

    public void Add(MissionEvent missionEvent) => Count = Math.Min(Goal, Count + missionEvent.CountFor(this));
}
