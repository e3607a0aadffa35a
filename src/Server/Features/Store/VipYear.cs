namespace Pelmora.Server.Features.Store;

/// <summary>Where a player's VIP points stood as the year went by.</summary>
public sealed class VipYear
{
    /// <summary>0 until the player is first seen.</summary>
    public int Year { get; set; }

    public long PointsAtBeginning { get; set; }

    /// <summary>Null before December.</summary>
    public long? PointsAtDecember { get; set; }

    /// <summary>What the last reset has carried over from the months before December.</summary>
    public long CarriedFromYear { get; set; }

    public long CarriedFromDecember { get; set; }
}
