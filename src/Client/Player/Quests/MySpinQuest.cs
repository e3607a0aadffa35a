namespace Keltro.User;

/// <summary>The quest that counts spins, step after step.</summary>
public class MySpinQuest : IDisposable
{
    public enum MissionType
    {
        None = 0,
        Spins = 1,
    }

    public MissionType CurrentMission { get; private set; }

    /// <summary>From 1.</summary>
    public int Step { get; private set; }

    public long Current { get; private set; }

    public long Max { get; private set; }

    /// <summary>What the current step will bring.</summary>
    public long Coin { get; private set; }

    public long Pearl { get; private set; }

    public long Ticket { get; private set; }

    /// <summary>What the last finished step has brought.</summary>
    public long RewardCoin { get; private set; }

    public long RewardPearl { get; private set; }

    public long RewardTicket { get; private set; }

    public bool IsCompelte { get; private set; }

    public bool HasQuest => CurrentMission != MissionType.None && Step > 0;

    public static string GetMissionName(MissionType type) => type == MissionType.Spins ? "SPINS" : type.ToString();

    /// <summary>"{0}" takes the goal.</summary>
    public static string GetToolTipText(MissionType type) =>
        type == MissionType.Spins ? "Spin <color=#ffff00>{0}</color> times\n& get rewards." : type.ToString();

    public void Update(SpinQuestData? data)
    {
        CurrentMission = GetMissionType(data?.mission);
        if (data is null)
            return;
        Current = data.curr;
        Max = data.goal;
        IsCompelte = data.curr == data.goal && data.goal > 0;
        Step = data.step;
        SetReward(data.reward_coin, data.reward_pearl, data.reward_ticket);
    }

    public void Update(SpinQuestCollectData? data)
    {
        if (data is null)
            return;
        RewardCoin = data.reward_coin;
        RewardPearl = data.reward_pearl;
        RewardTicket = data.reward_ticket;
        CurrentMission = GetMissionType(data.next_mission);
        Current = 0;
        Max = data.next_goal;
        IsCompelte = false;
        Step = data.next_step;
        SetReward(data.next_reward_coin, data.next_reward_pearl, data.next_reward_ticket);
    }

    public void Dispose()
    {
    }

    static MissionType GetMissionType(string? mission) => mission == "spins" ? MissionType.Spins : MissionType.None;

    void SetReward(long coin, long pearl, long ticket)
    {
        Coin = coin;
        Pearl = pearl;
        Ticket = ticket;
    }
}
