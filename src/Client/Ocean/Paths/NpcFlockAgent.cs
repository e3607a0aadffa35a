/*
 * Steers one swimmer through a single routine that SetState swaps. Idle puts it at the start of
 * its path and lets it follow; the hidden story makes it glide to the watching place, wait, glide
 * back to a random point of its round and follow again. Its Name is its key in both waypoints, so
 * agents that share a waypoint need different names.
 */
namespace Keltro.Ocean;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

public enum NpcFlockState
{
    Idle = 0,
    HiddenStory = 1,
}

/// <summary>A swimmer that belongs to the sea itself. It makes its rounds, and comes to watch when the hidden story plays.</summary>
public sealed class NpcFlockAgent : Component
{
    const float RampSeconds = 1;

    /// <summary>Its start is the swimmer's place during the hidden story.</summary>
    public FlockWaypoint hiddenStoryWaypoint;

    public float positionDuration = 3;
    public float rotationDuration = 0.395f;
    public FlockWaypoint idleWaypoint;
    public int startPathIndex;
    /// <summary>
    /// Despite the name this is a share, not a time: 0.1 closes a tenth of the remaining gap at
    /// each step.
    /// </summary>
    public float positionLerpTime = 0.1f;
    public float rotationLerpTime = 0.1f;

    Routine? stateRoutine;

    public NpcFlockState State { get; private set; }

    /// <param name="duration">Of the hidden story, in seconds.</param>
    public void SetState(NpcFlockState state, float duration = 0)
    {
        State = state;
        StopRoutine(stateRoutine);
        if (idleWaypoint.Type == FlockWaypointType.OnTheRoad)
            stateRoutine = StartRoutine(state == NpcFlockState.Idle ? IdleRoutine() : HiddenStoryRoutine(duration));
    }

    /// <summary>
    /// Without a yield of its own this is a plain method, so the swimmer is in place before the
    /// routine starts.
    /// </summary>
    IEnumerator IdleRoutine()
    {
        idleWaypoint.Setup(Name, startPathIndex, 0);
        idleWaypoint.GetPathInfo(Name).Pull(Transform, 1, 1);
        return FollowRoutine(0);
    }

    IEnumerator HiddenStoryRoutine(float duration)
    {
        float start = Clock.Now;
        hiddenStoryWaypoint.Setup(Name, 0, 0);
        yield return GlideRoutine(hiddenStoryWaypoint.UpdateDistance(Name).position, Ease.InSine);
        // The glide counts as part of the story: of 10 seconds, a glide of 3 leaves about 7 to
        // wait. A story shorter than the glide gives 0.
        yield return Wait.Seconds(MathF.Max(0, duration - (Clock.Now - start)));

        float offset = Chance.Range(0, idleWaypoint.pathPresets[startPathIndex].TotalDuration);
        idleWaypoint.Setup(Name, startPathIndex, Clock.Now - offset);
        yield return GlideRoutine(idleWaypoint.UpdateDistance(Name).position, Ease.OutSine);
        // The clock ran on during the glide. Setting the same offset anew puts the path back at
        // the point just reached; with an offset of 5 and a glide of 3 it would otherwise be at 8
        // seconds already.
        idleWaypoint.Setup(Name, startPathIndex, Clock.Now - offset);
        yield return FollowRoutine(RampSeconds);
    }

    IEnumerator GlideRoutine(Vector3 target, Ease ease)
    {
        Vector3 from = Transform.Position;
        for (float start = Clock.Now; ;)
        {
            float elapsed = Clock.Now - start;
            Transform.Position = Motion.Slerp(from, target, Easing.Evaluate(ease, MathF.Min(1, elapsed / positionDuration)));
            // Tested after the move, so the last step has a share of 1 and lands on the target.
            if (elapsed > positionDuration)
                yield break;
            // On the target itself there is no direction left to look in.
            if (target - Transform.Position is var way && !way.IsZero())
                Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angles.LookRotation(way), Easing.Evaluate(Ease.OutSine, MathF.Min(1, elapsed / rotationDuration)));
            yield return null;
        }
    }

    /// <param name="ramp">The seconds in which the pull of the path grows from nothing.</param>
    IEnumerator FollowRoutine(float ramp)
    {
        for (float start = Clock.Now; ;)
        {
            float pull = ramp > 0 ? MathF.Min(1, (Clock.Now - start) / ramp) : 1;
            FlockPathInfo info = idleWaypoint.UpdateDistance(Name);
            info.Pull(Transform, positionLerpTime * pull, rotationLerpTime * pull);
            // Stopping here matters, since another UpdateDistance on a finished path would throw.
            if (info.IsFinished)
                yield break;
            yield return null;
        }
    }
}
