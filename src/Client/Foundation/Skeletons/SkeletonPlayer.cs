namespace SlotGame.Skeleton;

using System.Collections;
using Pelmora.Engine;

/// <summary>Plays an animation of the figure on its object when that is switched on, or when an event asks for it.</summary>
public sealed class SkeletonPlayer : Component
{
    public string animationName = "";
    public int trackIndex;

    /// <summary>Seconds before the animation begins.</summary>
    public float delay;
    public bool loop;

    /// <summary>Seconds of rest between the rounds of a loop.</summary>
    public float loopInterval;

    /// <summary>Puts the figure back to what it was at first before it plays.</summary>
    public bool initWhenPlay = true;

    /// <summary>Plays every time it is switched on, and not only the first.</summary>
    public bool resetOnEnable = true;
    bool playOnEnable = true;
    SkeletonPlayback? skeleton;

    public void Play() => Play(animationName);

    /// <summary>Plays in the authored way, in place of what is still to come.</summary>
    public void Play(string animationName)
    {
        this.animationName = animationName;
        if (loop && loopInterval > 0)
            PlayWithIntervalLoop(delay, loopInterval, animationName);
        else if (delay > 0)
            PlayWithDelay(delay, animationName, loop);
        else
        {
            StopAllRoutines();
            Play(animationName, loop);
        }
    }

    /// <summary>Plays at once and shows the first pose in the same frame.</summary>
    public void Play(string animName, bool loop)
    {
        if (!skeleton.Exists())
            return;
        if (initWhenPlay)
            skeleton.Initialize(true);
        if (string.IsNullOrEmpty(animName))
            return;
        skeleton.SetAnimation(trackIndex, animName, loop);
        skeleton.Advance(0);
    }

    public void PlayWithDelay(float delay, string animName, bool loop)
    {
        StopAllRoutines();
        StartRoutine(DelayRoutine(delay, animName, loop));
    }

    public void PlayWithIntervalLoop(float delay, float interval, string animName)
    {
        StopAllRoutines();
        StartRoutine(IntervalLoopRoutine(delay, interval, animName));
    }

    public void SetAnimationName(string animationName) => this.animationName = animationName;

    protected override void Awake() => skeleton = GetComponent<SkeletonPlayback>();

    protected override void OnEnable()
    {
        if (playOnEnable && skeleton is not null)
        {
            if (skeleton.State is not null)
                Play(animationName);
            else
                StartRoutine(PlayWhenReadyRoutine());
        }
        playOnEnable = resetOnEnable;
    }

    IEnumerator PlayWhenReadyRoutine()
    {
        while (skeleton.Exists() && skeleton.State is null)
            yield return null;
        Play(animationName);
    }

    IEnumerator DelayRoutine(float delay, string animName, bool loop)
    {
        yield return Wait.Seconds(delay);
        skeleton.OrNull()?.SetAnimation(trackIndex, animName, loop);
    }

    IEnumerator IntervalLoopRoutine(float delay, float interval, string animName)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        while (true)
        {
            Play(animName, false);
            yield return Wait.Seconds(interval + (skeleton.OrNull()?.Current(trackIndex)?.Duration ?? 0));
        }
    }
}
