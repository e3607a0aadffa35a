namespace SlotGame.Machine.S1020;

using Pelmora.Engine;

/// <summary>The gate behind which the reels and the link change places.</summary>
public sealed class LinkFeatureGateAnimation : Component
{
    Animator animator;
    Action<FeatureState>? onGateClose;

    public enum FeatureState
    {
        Start = 0,
        End = 1,
    }

    public void StartAnimation(Action<FeatureState> onGateClose) => Play("Start", onGateClose);

    public void EndAnimation(Action<FeatureState> onGateClose) => Play("End", onGateClose);

    /// <summary>Called by the clips when nothing of the reels is to be seen.</summary>
    public void GateClose(FeatureState state) => onGateClose?.Invoke(state);

    public void Pause() => animator.speed = 0;

    public void Resume() => animator.speed = 1;

    protected override void Awake() => animator = GetComponent<Animator>()!;

    void Play(string trigger, Action<FeatureState> callback)
    {
        onGateClose = callback;
        animator.SetTrigger(trigger);
    }
}
