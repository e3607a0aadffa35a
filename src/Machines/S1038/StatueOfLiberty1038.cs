/*
 * Shows a figure with a multiplier and keeps one number, currentMultiplier, that decides whether
 * it reacts at all. Appear sets the number and plays the entrance; while it is above zero, visual
 * changes of delegateSymbol play the hit and stop animations for it. StartSync then moves the
 * figure along with a target, sets the number to zero and hides the figure through ResetSkeleton.
 * Awake has to run first, as it stores the home position and subscribes to the symbol.
 */
namespace SlotGame.Machine.S1038;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Rises over the middle reel with a multiplier, wins in place of its symbols, and leaves with the next spin.</summary>
public sealed class StatueOfLiberty1038 : Component
{
    const string ANIMATION_APPEAR = "appear", ANIMATION_IDLE = "idle";
    public static readonly int[] availableMultipliers = [2, 3, 4, 5, 10];

    [Plays(ANIMATION_IDLE)] public SkeletonAnimation skeleton;
    public float appearTime = 0.3f;
    public Symbol delegateSymbol;

    /// <summary>It is gone when it has travelled so far.</summary>
    public float syncLimitDistance = 6;

    Vector3 showPos;
    int currentMultiplier = -1;
    Routine? resetSkeletonRoutine;

    public Symbol DelegateSymbol => delegateSymbol;
    public bool IsActivated => currentMultiplier > 0;

    /// <returns>Nothing for a multiplier that it has no animation for.</returns>
    public Routine? Appear(int multiplier, Action? onComplete)
    {
        // A refused multiplier changes no state, and onComplete is not called for it.
        if (!availableMultipliers.Contains(multiplier))
            return null;
        currentMultiplier = multiplier;
        return StartRoutine(AppearRoutine(onComplete));
    }

    public void Hit() => Play("hit");

    public void Stop() => Play("stop");

    public void ResetSkeleton()
    {
        if (!skeleton.SceneObject.ActiveSelf)
            return;
        skeleton.SceneObject.SetActive(false);
        resetSkeletonRoutine?.Stop();
        resetSkeletonRoutine = StartRoutine(ResetSkeletonAnimation());
    }

    public void StartSync(Transform target) => StartRoutine(SyncTargetRoutine(target));

    protected override void Awake()
    {
        showPos = skeleton.Transform.LocalPosition;
        delegateSymbol.onVisualActivationChange += OnVisualActivationChange;
        ResetSkeleton();
    }

    void Play(string animation)
    {
        // With a multiplier of 5, "hit" plays "hit5". At -1 or 0 nothing plays, so symbol changes
        // have no effect while the figure is away.
        if (IsActivated)
            skeleton.SetAnimation(0, $"{animation}{currentMultiplier}", false);
    }

    void OnVisualActivationChange(Symbol symbol, SymbolVisualType type, bool activation)
    {
        // The end of a hit, like any other visual that goes on or off, plays the stop animation.
        if (type == SymbolVisualType.Hit && activation)
            Hit();
        else
            Stop();
    }

    IEnumerator ResetSkeletonAnimation()
    {
        // Tracks can be cleared and set only once the skeleton has a state, so this waits frame by
        // frame until there is one.
        while (skeleton.State is null)
            yield return null;
        skeleton.ClearTracks();
        skeleton.SetAnimation(0, ANIMATION_IDLE, false);
    }

    IEnumerator AppearRoutine(Action? onComplete)
    {
        // The last sync has carried the skeleton away, so it goes back to its home position before
        // it is shown.
        skeleton.Transform.LocalPosition = showPos;
        skeleton.SceneObject.SetActive(true);
        yield return null;
        // A reset that is still waiting for the skeleton's state would otherwise put the idle
        // animation over the entrance.
        resetSkeletonRoutine?.Stop();
        Play(ANIMATION_APPEAR);
        yield return Wait.Seconds(appearTime);
        onComplete?.Invoke();
    }

    /// <summary>A symbol that has left its reel goes elsewhere, and can't be followed any further.</summary>
    IEnumerator SyncTargetRoutine(Transform syncTarget)
    {
        Stop();
        Vector3 syncStartPos = skeleton.Transform.Position, syncTargetPrevPos = syncTarget.Position;
        while (Vector3.Distance(skeleton.Transform.Position, syncStartPos) < syncLimitDistance && skeleton.SceneObject.ActiveSelf && syncTarget.SceneObject.ActiveInHierarchy)
        {
            // Adding the target's movement since the last frame, not its position, keeps the
            // figure's own offset from the target.
            skeleton.Transform.Position += syncTarget.Position - syncTargetPrevPos;
            syncTargetPrevPos = syncTarget.Position;
            yield return null;
        }
        // Stop needed the multiplier at the start of this routine; from here on IsActivated is
        // false and Hit and Stop do nothing.
        currentMultiplier = 0;
        ResetSkeleton();
    }
}
