namespace Keltro.User;

/// <summary>What one step of the point event brings.</summary>
public class TidorBlitzPointRewardInfo(RewardType type, long value, TidorBlitzPointRewardStatus status, bool isBigIndex)
    : RewardInfo(type, value, 0, false, 0)
{
    public TidorBlitzPointRewardStatus status { get; } = status;

    /// <summary>One of the rewards to aim for.</summary>
    public bool isBigIndex { get; } = isBigIndex;
}

public enum TidorBlitzPointRewardStatus
{
    None = -1,
    InProgress = 0,

    /// <summary>Reached and not collected.</summary>
    Done = 1,
    Collected = 2,
}
