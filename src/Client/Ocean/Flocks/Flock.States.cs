/*
 * Runs the school's states as routines. SetState gives the fish the rule of the new state, stops
 * what is running and starts the method named after the state plus "State", so these methods are
 * reached through a string. Debut and CallToFront lead to FirstStop, which asks for a merge;
 * Nomad, NomadMoving and NomadFloating form a circle; the idle states repeat until another state
 * is set. The rules come from Setup, and the view test needs the camera from Spawn.
 */
namespace Keltro.Ocean;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

public sealed partial class Flock
{
    /// <summary>The seconds in which fish go over from one rule to the next.</summary>
    public const float UsualBlend = 0.5f;

    const float FacingSeconds = 0.1f;
    const float LongestFirstStop = 20;
    /// <summary>
    /// Squared distances, to compare without a root: about 0.7 for an arrival, 2 for the debut and
    /// about 1.2 for the front.
    /// </summary>
    const float SqrArrived = 0.5f, SqrAtDebut = 4, SqrAtFront = 1.5f;

    int nomadCount;

    public FlockState State { get; private set; }

    /// <param name="withTransition">The state's routine waits until every fish has blended over to its rule.</param>
    public void SetState(
        FlockState state, bool withTransition, float durationMin = UsualBlend, float durationMax = UsualBlend, Action<FlockAgent>? onBehaviorChanged = null)
    {
        State = state;
        SetBehavior(state, durationMin, durationMax);
        // Has to come before the new routine starts, or it would stop that one too. It also ends a
        // running goal transition.
        StopAllRoutines();
        // A new state needs a routine of this name and an entry in flockBehaviorDict.
        string routine = $"{state}State";
        if (withTransition)
        {
            StartRoutine(BehaviorTransitionRoutine(routine, onBehaviorChanged));
            return;
        }
        ChangeBehavior();
        StartRoutine(routine);
    }

    public void SetBehavior(FlockState state, float durationMin, float durationMax)
    {
        foreach (FlockAgent fish in activeAgents)
            fish.SetBehavior(state, flockBehaviorDict[state], Chance.Range(durationMin, durationMax));
    }

    public void ChangeBehavior()
    {
        foreach (FlockAgent fish in activeAgents)
            fish.ChangeBehavior();
    }

    IEnumerator BehaviorTransitionRoutine(string routine, Action<FlockAgent>? onBehaviorChanged)
    {
        while (true)
        {
            foreach (FlockAgent fish in activeAgents)
                if (Clock.Now > fish.ChangingBehaviorEnd && fish.ChangeBehavior())
                    onBehaviorChanged?.Invoke(fish);
            // Also true for an empty school, which goes on at once.
            if (activeAgents.TrueForAll(static fish => fish.IsBehaviorChanged))
                break;
            yield return null;
        }
        yield return StartRoutine(routine);
    }

    IEnumerator IdleSmallState() => IdleRoutine(false);

    IEnumerator IdleBigState() => IdleRoutine(true);

    IEnumerator IdleRoutine(bool isBig)
    {
        while (true)
        {
            float start = Clock.Now;
            GoalResetCycle = DrawIdleSeconds();
            SetGoalAsRegion(isBig, false);
            // Waits at least one frame, so that even a cycle of 0 can't lock up the loop.
            do
                yield return null;
            while (Clock.Now - start < GoalResetCycle);
        }
    }

    /// <summary>
    /// Sets no goal and no next state; the school stays here until SetState is called from
    /// elsewhere.
    /// </summary>
    IEnumerator StopState()
    {
        yield return null;
    }

    IEnumerator DebutState() => GoToRoutine(WriteDebutPosition, static (sqrDistance, isVisible) => sqrDistance <= SqrAtDebut || isVisible);

    IEnumerator CallToFrontState() => GoToRoutine(WriteCallToFrontPosition, static (sqrDistance, isVisible) => sqrDistance <= SqrAtFront && isVisible);

    IEnumerator GoToRoutine(Func<Vector3> readTarget, Func<float, bool, bool> isDone)
    {
        yield return null;
        Vector3 target = readTarget();
        SetGoalAsGroup(new GoalPosition(target), true);
        foreach (FlockAgent fish in activeAgents)
            fish.Transform.TweenRotate(Angles.ToEuler(Angles.LookRotation(target - fish.Transform.Position)), FacingSeconds);
        // Once a fish has been seen this stays true, so the front state can end after the fish has
        // left the view again.
        bool isVisible = false;
        while (!isDone(Vector3.DistanceSquared(target, GetCenterPosition()), isVisible = isVisible || IsInView()))
            yield return null;
        SetState(FlockState.FirstStop, true);
    }

    IEnumerator FirstStopState()
    {
        yield return null;
        Vector3 target = WriteFirstStopPosition();
        SetGoalAsGroup(new GoalPosition(target), true);
        float start = Clock.Now;
        while (Vector3.DistanceSquared(target, GetCenterPosition()) > SqrArrived && Clock.Now - start <= LongestFirstStop)
            yield return null;
        mergeRequested?.Invoke(this);
    }

    IEnumerator NomadState()
    {
        for (int left = Chance.Range(1, (int)FlockAgentConfig.nomadCycle.x + 1); left > 0; left--)
        {
            SetGoalAsGroup(null, false);
            yield return Wait.Seconds(DrawIdleSeconds());
        }
        SetGoalAsGroup(null, false);
        // With w = 2 the school moves and floats twice: the first float leaves 1 and goes back to
        // moving, the second leaves 0 and returns to Nomad.
        nomadCount = (int)FlockAgentConfig.nomadCycle.w;
        SetState(FlockState.NomadMoving, false);
    }

    IEnumerator NomadMovingState()
    {
        for (float start = Clock.Now; Clock.Now - start <= FlockAgentConfig.nomadCycle.y;)
            yield return null;
        SetNomadState(FlockState.NomadFloating, SetGoalAsIndividual);
    }

    IEnumerator NomadFloatingState()
    {
        GoalPosition saved = GoalPosition;
        // Since wander starts at 0, the first draw comes at once and later ones about a second
        // apart. In each draw a fish gets a goal of its own with chance v.
        for (float start = Clock.Now, wander = 0; Clock.Now - start <= FlockAgentConfig.nomadCycle.z;)
        {
            wander -= Clock.Delta;
            if (wander < 0)
            {
                foreach (FlockAgent fish in activeAgents)
                    if (Chance.Value < FlockAgentConfig.nomadCycle.v)
                        SetGoalAsIndividual(fish);
                wander = 1;
            }
            yield return null;
        }
        SetGoalAsGroup(saved, false);
        SetNomadState(--nomadCount >= 1 ? FlockState.NomadMoving : FlockState.Nomad, null);
    }

    /// <summary>
    /// Blend times drawn from goalChasingDelay let the fish change over at different moments.
    /// </summary>
    void SetNomadState(FlockState state, Action<FlockAgent>? onBehaviorChanged) =>
        SetState(state, true, FlockAgentConfig.goalChasingDelay.x, FlockAgentConfig.goalChasingDelay.y, onBehaviorChanged);

    float DrawIdleSeconds() => Chance.Range(FlockAgentConfig.idleReset.x, FlockAgentConfig.idleReset.y);

    /// <summary>
    /// One fish is enough. Z must be positive, as a point behind the camera can also fall between 0
    /// and 1 in X and Y.
    /// </summary>
    bool IsInView()
    {
        foreach (FlockAgent fish in activeAgents)
            if (oceanCamera.Camera.WorldToViewport(fish.Transform.Position) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 })
                return true;
        return false;
    }
}
