/*
 * Looks up the waypoint for an asset and a sea animation in a list handed over by Setup, which is
 * kept and not copied. Until then the list is empty and nothing is found.
 */
namespace Keltro.Ocean;

using Pelmora.Engine;

/// <summary>Which kind takes which way during which of a sea's animations.</summary>
public sealed class FlockWaypointInfos
{
    List<FlockWaypointInfo> flockWaypointInfoList = [];

    public void Setup(List<FlockWaypointInfo> list) => flockWaypointInfoList = list;

    public bool Contains(string assetID) => flockWaypointInfoList.Exists(info => info.assetID == assetID);

    public bool Contains(string assetID, SeaAnimation seaAnimation) => Get(assetID, seaAnimation) is not null;

    /// <summary>
    /// The first matching entry wins. An entry without a waypoint gives null, so the two Contains
    /// methods can differ on it.
    /// </summary>
    public FlockWaypoint? Get(string assetID, SeaAnimation seaAnimation) =>
        flockWaypointInfoList.Find(info => info.assetID == assetID && info.seaAnimation == seaAnimation)?.flockWaypoint;
}

[AuthoredRecord]
public sealed class FlockWaypointInfo
{
    public string assetID = "";
    public FlockWaypoint flockWaypoint;
    public SeaAnimation seaAnimation;
}

public enum SeaAnimation
{
    None = 0,
    First = 1,
    Star = 2,
}

public enum FlockWaypointState
{
    Reset = 0,
    Activate = 1,
}
