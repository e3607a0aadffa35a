namespace Pelmora.Server.Players;

using System.Text.Json.Serialization;

/// <summary>How far a clock was set back, and what had been taken until then.</summary>
public sealed class ClockStep
{
    public long Seconds { get; set; }

    /// <summary>By the names that <see cref="ClockCorrection"/> has for them.</summary>
    [JsonConverter(typeof(ClockTimes))]
    public Dictionary<string, long> Times { get; set; } = [];

    /// <summary>What earlier versions called them. A new name, so that these can still read the file.</summary>
    [JsonConverter(typeof(ClockTimes))]
    public Dictionary<string, long> Taken { set => Times = value; }

    /// <summary>When what had ended by then would end once more by the new time.</summary>
    public HashSet<long> Kept { get; set; } = [];

    public Dictionary<int, long> CouponDays { get; set; } = [];

    public Dictionary<int, long> MessageDays { get; set; } = [];
}
