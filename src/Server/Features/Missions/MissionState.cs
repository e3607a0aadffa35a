namespace Pelmora.Server.Features.Missions;

/// <summary>What a player has of this room, as a part of the player's file.</summary>
public sealed class MissionState
{
    /// <summary>The level at the last reply of a machine, or 0. A difference is a level-up that missions haven't counted yet.</summary>
    public long CountedLevel { get; set; }

    /// <summary>Whether the client knows that the missions have opened. It celebrates that once.</summary>
    public bool KnowsOpening { get; set; }

    /// <summary>What the last paid spin and all that followed it have won.</summary>
    public Winnings Winnings { get; set; } = new();

    public DailyMissionState Daily { get; set; } = new();

    public MissionPassState Pass { get; set; } = new();

    /// <summary>That of the season before, or null. It holds again when a wrong clock had ended its season.</summary>
    public MissionPassState? FormerPass { get; set; }

    public PointEventState PointEvent { get; set; } = new();

    public ClamHarvestState Clams { get; set; } = new();

    public SpinQuestState SpinQuest { get; set; } = new();

    public QuestClamState QuestClam { get; set; } = new();

    public ChallengeState Challenges { get; set; } = new();
}
