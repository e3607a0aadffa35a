namespace Pelmora.Server.Players;

/// <summary>How far a clock was set back, and what had been taken until then.</summary>
public sealed class ClockStep
{
    public long Seconds { get; set; }

    /// <summary>In the order in which <see cref="ClockCorrection"/> knows them.</summary>
    public long[] Taken { get; set; } = [];

    /// <summary>When what had ended by then would end once more by the new time.</summary>
    public HashSet<long> Kept { get; set; } = [];

    public Dictionary<int, long> CouponDays { get; set; } = [];

    public Dictionary<int, long> MessageDays { get; set; } = [];
}
