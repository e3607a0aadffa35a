namespace Keltro;

/// <summary>Every running mission at once.</summary>
public class MissionData
{
    public DailyMissionData? daily_quest;
    public MissionPassData? ocean_pass;
    public ClamHarvestData? clam_harvest;
    public TidorBlitzData? tidor_blitz;
}

/// <summary>The daily mission, and the weekly points it feeds.</summary>
public class DailyMissionData
{
    public int is_unlock;
    public int unlock;
    public int prev_step;
    public int step;
    public string? mission;
    public long curr;
    public long all;
    public long require;
    public long daily_end_ts;
    public long[]? mp_point;
    public long weekly_curr;
    public long weekly_all;
    public long weekly_end_ts;
    public int n;
}

/// <summary>What the weekly points brought.</summary>
public class DailyMissionPointClaimData
{
    public CommonRewardData[]? reward;
}
