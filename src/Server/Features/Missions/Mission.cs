namespace Pelmora.Server.Features.Missions;

using Pelmora.Server.Data;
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

    /// <summary>The usual bet that it was begun with.</summary>
    public long Stake { get; set; }

    public bool IsDone => Goal > 0 && Count >= Goal;

    /// <param name="effort">Percent of what the row asks for, on top of what the level does.</param>
    public static Mission Begin(MissionRow row, long level, int effort = 100)
    {
        long stake = BetTable.UsualAt(level);
        long unit = MissionEvent.AddsUpCoins(row.Kind) ? stake * 100 : MissionRow.EffortAt(level);
        return new Mission
        {
            Kind = row.Kind,
            Goal = row.Goal * unit * effort / 10_000,
            Requirement = row.Stakes * stake,
            Stake = stake,
        };
    }

    /// <summary>What a coin of its prizes stands for. Where spins are counted, those bets are played that the player's level has by now.</summary>
    public long PrizeStakeAt(long level) => MissionEvent.AddsUpCoins(Kind) ? Stake : BetTable.UsualAt(level);

    public void Add(MissionEvent missionEvent) => Count = Math.Min(Goal, Count + missionEvent.CountFor(this));
}
