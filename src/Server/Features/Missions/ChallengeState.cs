namespace Pelmora.Server.Features.Missions;

/// <summary>What the client has yet to celebrate of the challenges.</summary>
public sealed class ChallengeState
{
    public bool IsNewsNew { get; set; }

    public bool IsSeaNew { get; set; }

    /// <summary>The last gift. The client reads it when it comes to celebrate, which can be some replies later.</summary>
    public long Coins { get; set; }
}
