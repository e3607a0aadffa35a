namespace Keltro.Net.Client;

/// <summary>
/// Tells how far missions are. The client only takes what is newer in whole seconds than what it has, so the time of such an answer can
/// be ahead of the server's.
/// </summary>
public interface IMissionNews;

/// <summary>Answers "mission".</summary>
public class MissionResponse : ClientResponse, IMissionNews
{
    public MissionData? data;
}

/// <summary>Answers "daily_quest".</summary>
public class DailyQuestResponse : ClientResponse
{
    public DailyMissionData? data;
}

/// <summary>Answers "daily_quest_claim".</summary>
public class DailyMissionItemClaimResponse : ClientResponse, IMissionNews
{
    public int prev_step;
    public CommonRewardData[]? reward;
    public DailyMissionData? daily_quest;
    public int mission_pass_step;
}

/// <summary>Answers "weekly_reward_claim".</summary>
public class DailyMissionPointClaimResponse : ClientResponse
{
    public DailyMissionPointClaimData? data;
}

/// <summary>Answers "ocean_pass_claim".</summary>
public class MissionPassClaimResponse : ClientResponse
{
    public MissionPassClaimData? pass;
}

/// <summary>Answers "ocean_pass_all_claim" and "ocean_pass_claim_preview".</summary>
public class MissionPassClaimAllResponse : ClientResponse
{
    public MissionPassClaimData[]? free;
    public MissionPassClaimData[]? buy;

    public bool IsFreeValid() => free is { Length: > 0 };

    public bool IsBuyValid() => buy is { Length: > 0 };
}

/// <summary>Answers "clam_harvest".</summary>
public class ClamHarvestResponse : ClientResponse
{
    public ClamHarvestData? data;
    public PickaxPurchaseItemData[]? item;
}

/// <summary>Answers "gold_harvest" and "silver_harvest".</summary>
public class HarvestResponse : ClientResponse
{
    public HarvestData? data;
}

/// <summary>Answers "tidor_blitz_claim" and "tidor_blitz_mission_claim".</summary>
public class TidorBlitzClaimResponse : ClientResponse, IMissionNews
{
    public CommonRewardData[]? reward;
    public int mission_pass_step;
    public int tidor_blitz_step;
    public long tidor_blitz_curr;
}
