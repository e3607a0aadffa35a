namespace Keltro;

/// <summary>The point event, with its steps and its missions.</summary>
public class TidorBlitzData
{
    public int season;
    public int day;
    public int step;
    public string[]? types;
    public long[]? values;
    public int[]? status;
    public int[]? big;
    public long end_ts;
    public long curr;
    public long all;
    public TidorBlitzMissionData[]? mission;
    public long mission_end_ts;
}

/// <summary>One mission of the point event, played on one machine.</summary>
public class TidorBlitzMissionData
{
    public int slotid;
    public string? mission;
    public long curr;
    public long all;
    public long requirement;
    public int status;
    public TidorBlitzMissionRewardData[]? reward;
    public int difficulty;
}

/// <summary>One reward of such a mission.</summary>
public class TidorBlitzMissionRewardData
{
    public string? rwd;
    public long val;
}

/// <summary>How far the mission of the machine at hand is after a spin.</summary>
public class TidorBlitzMissionSpinData
{
    public long curr;
    public long all;
    public int index;
}
