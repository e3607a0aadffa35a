/*
 * Leads the school along a waypoint's path in one of two ways. PathSettingState pulls the fish
 * themselves to the path, while PathChasingSmallState moves their goal along it and sets their
 * speed. SetWaypoint must come before either state. When the path is finished, both call
 * ConsumeWaypoint, which tells the owner but leaves Waypoint set.
 */
namespace Keltro.Ocean;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

public sealed partial class Flock
{
    const float PathEasing = 0.1f;

    /// <summary>The time on the path at which a pause holds it; 0 without a pause.</summary>
    float waypointTimePassed;

    /// <summary>It knows the school by <see cref="Name"/>, which stays the same when fish come or go on the way.</summary>
    public FlockWaypoint? Waypoint { get; private set; }

    public void SetWaypoint(FlockWaypoint waypoint)
    {
        Waypoint = waypoint;
        waypoint.Setup(Name, 0, 0);
    }

    public void PauseWaypoint()
    {
        if (State == FlockState.PathSetting && Waypoint is not null)
            waypointTimePassed = Clock.Now - Waypoint.GetPathInfo(Name).timeBegin;
    }

    public void ResumeWaypoint() => waypointTimePassed = 0;

    public void ResetWaypoint()
    {
        Waypoint = null;
        foreach (FlockAgent fish in activeAgents)
            fish.ResetMovementSpeed();
    }

    public void ConsumeWaypoint() => waypointConsumed?.Invoke(this);

    /// <summary>So that the weighted sum of the rules moves the fish at this speed.</summary>
    public void SetWaypointSpeed(float speed)
    {
        // The first fish's weight stands for the whole school, so there must be one. A speed of 3
        // with a total weight of 1.5 gives each fish 2.
        float weight = flockBehaviorDict[State].TotalWeight(activeAgents[0]);
        foreach (FlockAgent fish in activeAgents)
            fish.SetMovementSpeed(speed / weight);
    }

    IEnumerator PathSettingState()
    {
        StopRoutine(goalTransition);
        if (Waypoint is not { Type: FlockWaypointType.OnTheRoad } waypoint)
            yield break;
        // Fetched once and read on each step, so the waypoint has to go on updating this same
        // object.
        FlockPathInfo info = waypoint.GetPathInfo(Name);
        Follow(info, 1);
        while (true)
        {
            // Shifts the start along with the clock: paused 3 seconds in, at time 50 the path
            // begins at 47, so no stretch is skipped after ResumeWaypoint.
            if (waypointTimePassed > 0)
                info.timeBegin = Clock.Now - waypointTimePassed;
            else
                Follow(waypoint.UpdateDistance(Name), PathEasing);
            if (info.IsFinished)
                break;
            yield return null;
        }
        ConsumeWaypoint();
    }

    IEnumerator PathChasingSmallState()
    {
        if (Waypoint is not { } waypoint)
            yield break;
        FlockPathInfo info = waypoint.GetPathInfo(Name);
        foreach (FlockAgent fish in activeAgents)
            fish.SetGoalPosition(info.position);
        Follow(info, 1);
        while (true)
        {
            // One path has ended and the next hasn't begun. The school then waits until its centre
            // is within about 0.7 of the position or MaxDelayToNextPath has passed. Before the
            // first path timeEnd is 0, so nothing waits.
            bool isBetweenPaths = !info.IsRunning && info.distance == 0 && info.timeEnd != 0;
            if (!isBetweenPaths || Vector3.DistanceSquared(info.position, GetCenterPosition()) <= SqrArrived || Clock.Now - info.timeEnd > waypoint.MaxDelayToNextPath)
                waypoint.UpdateDistance(Name);
            if (info.IsRunning)
            {
                SetWaypointSpeed(waypoint.GetSpeed(Name));
                SetGoalPosition(info.position);
            }
            if (info.IsFinished)
                break;
            yield return null;
        }
        ConsumeWaypoint();
    }

    void Follow(FlockPathInfo info, float share)
    {
        foreach (FlockAgent fish in activeAgents)
            info.Pull(fish.Transform, share, share);
    }
}
