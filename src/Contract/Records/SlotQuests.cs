namespace Keltro;

/// <summary>The quest that counts spins.</summary>
public class SpinQuestData
{
    public string? mission;
    public long curr;
    public long goal;
    public long reward_coin;
    public long reward_pearl;
    public long reward_ticket;
    public int step;
}

/// <summary>What the spin quest brought, and the next one.</summary>
public class SpinQuestCollectData
{
    public long reward_coin;
    public long reward_pearl;
    public long reward_ticket;
    public string? next_mission;
    public long next_goal;
    public long next_reward_coin;
    public long next_reward_pearl;
    public long next_reward_ticket;
    public int next_step;
}

/// <summary>The mission of the clam, whose progress comes with every spin.</summary>
public class QuestClamData
{
    public long unlock;
    public string? mission;
    public long curr;
    public long goal;
    public long reward_coin;
    public long reward_pearl;
    public long reward_ticket;
}

/// <summary>What the clam's quest brought, and the next one.</summary>
public class QuestClamCollectData
{
    public long reward_coin;
    public long reward_pearl;
    public long reward_ticket;
    public string? next_mission;
    public long next_goal;
}

/// <summary>Goals that open the news of great wins and the next sea as the player levels up.</summary>
public class ChallengeData
{
    public int noti;
    public int noti_level;
    public int sea;
    public int sea_level;
    public long reward_coin;
}

/// <summary>The bets that a machine recommends by level and balance.</summary>
public class CheckBetData
{
    public long[]? rookies;
    public long[]? min_levels;
    public long[]? high_roller;
    public long[]? min_coin;
    public int high_unlock_level;
}
