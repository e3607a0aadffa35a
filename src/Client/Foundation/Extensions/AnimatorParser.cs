namespace SlotGame;

using Pelmora.Engine;

/// <summary>One animation of an animator: the trigger that starts it and the clip whose length others wait for.</summary>
public sealed class AnimatorParser : Component
{
    public Animator? animator;

    /// <summary>The places of clip and trigger in the lists they were chosen from; only content tools read them.</summary>
    public int animationIndex;
    public AnimationClip? animation;
    public int triggerIndex;
    public string trigger = "";

    Wait? waitForDuration;
    float targetDuration;

    public string Trigger => animator.Exists() && animation.Exists() ? trigger : "";

    /// <summary>Seconds, with two frames for the way into the state.</summary>
    public float Duration => animator.Exists() ? (animation.OrNull()?.length ?? 0) + 2 * Clock.Delta : 0;

    public void SetTrigger() => SetTrigger(Trigger);

    public void SetTrigger(string trigger) => animator.OrNull()?.SetTrigger(trigger);

    /// <summary>For a routine to yield; made anew only when its length changes.</summary>
    public Wait? WaitForDuration(float offset)
    {
        float seconds = Math.Max(0, Duration + offset);
        if (seconds != targetDuration)
        {
            targetDuration = seconds;
            waitForDuration = Wait.Seconds(seconds);
        }
        return waitForDuration;
    }

    public bool ContainsParameter(string name) => animator.OrNull()?.Parameters.Any(p => p.name == name) ?? false;
}
