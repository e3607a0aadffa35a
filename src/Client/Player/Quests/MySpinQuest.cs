/*
 * Takes the spin quest's step, mission and goal from the server, with progress and rewards held by
 * BaseQuest. One Update sets the running step; the other books a collected reward and moves on to
 * the next step.
 */
namespace Keltro.User;

/// <summary>The quest that counts spins, step after step.</summary>
public class MySpinQuest : BaseQuest
{
    public enum MissionType
    {
        None = 0,
        Spins = 1,
    }

    public MissionType CurrentMission { get; private set; }

    /// <summary>From 1.</summary>
    public int Step { get; private set; }

    /// <summary>
    /// Both are needed: a known mission with step 0 is no quest.
    /// </summary>
    public bool HasQuest => CurrentMission != MissionType.None && Step > 0;

    public static string GetMissionName(MissionType type) => type == MissionType.Spins ? "SPINS" : type.ToString();

    /// <summary>"{0}" takes the goal.</summary>
    public static string GetToolTipText(MissionType type) =>
        type == MissionType.Spins ? "Spin <color=#ffff00>{0}</color> times\n& get rewards." : type.ToString();

    public void Update(SpinQuestData? data)
    {
        // Missing data clears the mission, and with it HasQuest, but leaves step and progress
        // untouched.
        CurrentMission = GetMissionType(data?.mission);
        if (data is null)
            return;
        SetProgress(data.curr, data.goal);
        Step = data.step;
        SetReward(data.reward_coin, data.reward_pearl, data.reward_ticket);
    }

    public void Update(SpinQuestCollectData? data)
    {
        if (data is null)
            return;
        Finish(data.reward_coin, data.reward_pearl, data.reward_ticket, data.next_goal);
        CurrentMission = GetMissionType(data.next_mission);
        Step = data.next_step;
        // The collect data already carries the next step's reward, so Coin, Pearl and Ticket are
        // up to date at once.
        SetReward(data.next_reward_coin, data.next_reward_pearl, data.next_reward_ticket);
    }

    static MissionType GetMissionType(string? mission) => mission == "spins" ? MissionType.Spins : MissionType.None;
}
