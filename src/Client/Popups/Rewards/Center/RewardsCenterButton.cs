/*
 * Plays the animation that leads a collect button from one state to the next. Subclasses keep the
 * state, build the trigger name with TransitionOf and hand it to Play, which looks it up among the
 * animations that Init has indexed.
 */
namespace Keltro.Popup;

using System.Collections;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.CustomYield;

/// <summary>A collect button that goes from one look to the next by an animation, named after both.</summary>
public abstract class RewardsCenterButton : Component
{
    public Animator animator;
    public Button collectButton;
    public List<AnimatorParser> animations = [];

    Dictionary<string, AnimatorParser> animationDict = [];

    /// <summary>Armed while such an animation plays.</summary>
    public SimpleWaitForDone WaitForUpdate { get; } = new() { waitForDone = false };

    public virtual void Init() => animationDict = animations.ToDictionary(animation => animation.Trigger);

    /// <summary>
    /// A first state has nothing to come from: None to Time gives "Time", Time to Collect gives
    /// "TimeToCollect".
    /// </summary>
    protected static string TransitionOf<T>(EnumState<T> state) where T : struct, Enum =>
        state.PrevStateStr == "None" ? state.CurrStateStr! : $"{state.PrevStateStr}To{state.CurrStateStr}";

    /// <summary>
    /// A trigger without an animation, or an inactive button, is passed over, and WaitForUpdate
    /// isn't armed then.
    /// </summary>
    protected void Play(string trigger, float delay = 0)
    {
        if (IsActiveAndEnabled && animationDict.TryGetValue(trigger, out AnimatorParser? animation))
            StartRoutine(SetTriggerRoutine(animation, delay));
    }

    /// <summary>
    /// Frees whoever waits, since a routine stopped halfway wouldn't get to its own Done.
    /// </summary>
    protected override void OnDisable() => WaitForUpdate.Done();

    IEnumerator SetTriggerRoutine(AnimatorParser animation, float delay)
    {
        WaitForUpdate.Ready();
        if (delay > 0)
            yield return Wait.Seconds(delay);
        animation.SetTrigger();
        yield return animation.WaitForDuration(0);
        WaitForUpdate.Done();
    }
}
