namespace Pelmora.Server.Players;

using Pelmora.Server.Features.Bonuses;
using Pelmora.Server.Features.Missions;
using Pelmora.Server.Features.Seas;
using Pelmora.Server.Features.Social;
using Pelmora.Server.Features.Store;

/// <summary>Everything that the server knows of one player, as it stands in the player's file.</summary>
public sealed class Player
{
    public long Id { get; set; }

    /// <summary>Counts the saved states, so that the newer of two files can be told.</summary>
    public long Revision { get; set; }

    /// <summary>The account with the games' maker that the player has last logged in with.</summary>
    public string AccountId { get; set; } = "";

    /// <summary>Unix seconds, as all times here.</summary>
    public long RegisteredAt { get; set; }

    /// <summary>When the player last did something.</summary>
    public long AnsweredAt { get; set; }

    /// <summary>How the clock was set back and hasn't returned since, the latest step last.</summary>
    public List<ClockStep> ClockSteps { get; set; } = [];

    /// <summary>When the player asked for the account to be deleted, or 0.</summary>
    public long DeletionAskedAt { get; set; }

    /// <summary>Stands for the session that is valid now, but can't be used as one.</summary>
    public string SessionDigest { get; set; } = "";

    /// <summary>The device that the session runs on, by the id of the player that it began with; 0 when that isn't known.</summary>
    public long Device { get; set; }

    public long Coins { get; set; }

    public long Pearls { get; set; }

    public long Tickets { get; set; }

    public long Spins { get; set; }

    public long Level { get; set; } = 1;

    public long Experience { get; set; }

    /// <summary>The experience with which the present level began.</summary>
    public long LevelBegan { get; set; }

    /// <summary>False in files from before levels were reckoned in usual bets.</summary>
    public bool KnowsUsualBets { get; set; }

    public long VipPoints { get; set; }

    /// <summary>Until when experience counts double.</summary>
    public long ExperienceBoostEnds { get; set; }

    /// <summary>Until when pearls count double.</summary>
    public long PearlBoostEnds { get; set; }

    public string Nick { get; set; } = "";

    public int Picture { get; set; } = 1;

    public string PictureUrl { get; set; } = "";

    public long HighestWin { get; set; }

    public long TotalWin { get; set; }

    public long ClapsSent { get; set; }

    /// <summary>The time of the latest reply that told of missions.</summary>
    public long MissionsToldAt { get; set; }

    /// <summary>The newest win of another player that this one was told of.</summary>
    public long NewsSeenAt { get; set; }

    /// <summary>The times of the latest news that the player was told and hasn't clapped for.</summary>
    public List<long> NewsToClapFor { get; set; } = [];

    /// <summary>The machines by when they were last entered, the latest first.</summary>
    public List<int> RecentMachines { get; set; } = [];

    /// <summary>The bet that the player chose last, at whatever machine; 0 until he changes one that he was offered.</summary>
    public long ChosenBet { get; set; }

    public Dictionary<string, string> Settings { get; set; } = [];

    public SeaState Seas { get; set; } = new();

    public MissionState Missions { get; set; } = new();

    public StoreState Store { get; set; } = new();

    public BonusState Bonuses { get; set; } = new();

    public SocialState Social { get; set; } = new();

    public MachineShelf Machines { get; set; } = new();

    public AnswerMemory Answers { get; set; } = new();
}
