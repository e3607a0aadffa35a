/*
 * Turns the server's mission data into the clam's current mission, while BaseQuest holds progress
 * and rewards. One Update takes the state of the running mission; the other takes the result of
 * collecting, which books the reward and starts the next mission at zero. The static methods map
 * the server's mission names to MissionType, and that to the texts for the player.
 */
namespace Keltro.User;

/// <summary>The mission of the clam, one at a time.</summary>
public class MyQuestClam : BaseQuest
{
    public enum MissionType
    {
        None = 0,
        Spins = 1,
        Wins = 2,
        Freespins = 3,
        BigWins = 4,
        BetTotal = 5,
        WinTotal = 6,
    }

    public MissionType CurrentMission { get; private set; }

    /// <summary>From this player level on the clam is open.</summary>
    public long UnlockLevel { get; private set; }

    public bool HasQuest => CurrentMission != MissionType.None;

    /// <summary>
    /// The match is exact, including case. Null and unknown names give None, which makes HasQuest
    /// false.
    /// </summary>
    public static MissionType GetMissionType(string? mission) => mission switch
    {
        "spins" => MissionType.Spins,
        "wins" => MissionType.Wins,
        "freespins" => MissionType.Freespins,
        "bigwins" => MissionType.BigWins,
        "bettotal" => MissionType.BetTotal,
        "wintotal" => MissionType.WinTotal,
        _ => MissionType.None,
    };

    /// <summary>
    /// A type without a text of its own shows its enum name.
    /// </summary>
    public static string GetMissionName(MissionType type) => type switch
    {
        MissionType.Spins => "SPINS",
        MissionType.Wins => "WINS",
        MissionType.Freespins => "FREE SPINS",
        MissionType.BigWins => "BIG WINS",
        MissionType.BetTotal => "BET TOTAL",
        MissionType.WinTotal => "WIN TOTAL",
        _ => type.ToString(),
    };

    /// <summary>"{0}" takes the goal.</summary>
    public static string GetToolTipText(MissionType type) => type switch
    {
        MissionType.Spins => "Spin <color=#ffff00>{0}</color> times\n& get rewards.",
        MissionType.Wins => "Win <color=#ffff00>{0}</color> times\n& get rewards.",
        MissionType.Freespins => "Spin <color=#ffff00>{0}</color> times\nduring Free Spin\n& get rewards.",
        MissionType.BigWins => "Big Win <color=#ffff00>{0}</color> times\n& get rewards.",
        MissionType.BetTotal => "Bet total of <color=#ffff00>{0}</color> coins \n& get rewards.",
        MissionType.WinTotal => "Win total of <color=#ffff00>{0}</color> coins \n& get rewards.",
        _ => type.ToString(),
    };

    public void Update(QuestClamData? data)
    {
        // Set before the null check on purpose of order: missing data ends the mission, while
        // progress, rewards and UnlockLevel keep their last values.
        CurrentMission = GetMissionType(data?.mission);
        if (data is null)
            return;
        UnlockLevel = data.unlock;
        SetProgress(data.curr, data.goal);
        SetReward(data.reward_coin, data.reward_pearl, data.reward_ticket);
    }

    /// <summary>What the next mission will bring comes with the next spin.</summary>
    public void Update(QuestClamCollectData? data)
    {
        // Here missing data leaves the running mission as it is, unlike in the other overload.
        if (data is null)
            return;
        // The collected amounts go to the Reward properties, and a next goal of 50 gives a
        // progress of 0 of 50. Coin, Pearl and Ticket still hold the old mission's amounts until
        // the other Update runs.
        Finish(data.reward_coin, data.reward_pearl, data.reward_ticket, data.next_goal);
        CurrentMission = GetMissionType(data.next_mission);
    }
}
