namespace Keltro.UI;

using Pelmora.Engine;

/// <summary>What a feature's animator is asked for; its parameters are called like the members.</summary>
public enum MetaFeatureDisplayAnimState
{
    None = 0,
    Lock = 1,
    Idle = 2,

    /// <summary>Something is waiting.</summary>
    IdleBounce = 3,
    Complete = 4,
}

/// <summary>The button-sized display of one feature, which tells whether it is locked, idle or has something waiting.</summary>
public abstract class BaseMetaFeatureDisplay : Component
{
    MetaFeatureDisplayAnimState prevAnimState;
    MetaFeatureDisplayAnimState currAnimState;

    /// <summary>Set by test scenes, and passed on to what the display opens or asks.</summary>
    public bool RunAsFake { get; set; }

    /// <summary>Seconds that its last change of progress takes.</summary>
    public float ProgressDuration { get; protected set; }

    /// <summary>Where rewards fly to.</summary>
    public RectTransform CachedTransform => RectTransform;

    public MetaFeatureDisplayAnimState AnimState => currAnimState;

    public bool IsAnimStateChanged => prevAnimState != currAnimState;

    public virtual bool IsInLock() => false;

    public virtual void Reset()
    {
    }

    /// <param name="isProgressive">Changes are to be seen happening.</param>
    public virtual void Show(bool isProgressive, Action? onComplete = null)
    {
    }

    public virtual void Hide()
    {
    }

    public void SetAnimState(MetaFeatureDisplayAnimState next) => (prevAnimState, currAnimState) = (currAnimState, next);

    protected static MetaFeatureDisplayAnimState StateFor(long count) =>
        count > 0 ? MetaFeatureDisplayAnimState.IdleBounce : MetaFeatureDisplayAnimState.Idle;

    /// <summary>An animator begins anew with its object, so it has to be told again.</summary>
    protected override void OnDisable() => prevAnimState = currAnimState = MetaFeatureDisplayAnimState.None;

    /// <summary>The state before, once for each change; the animator has nothing to do while the state stays.</summary>
    protected bool ConsumeAnimStateChange(out MetaFeatureDisplayAnimState before)
    {
        before = prevAnimState;
        prevAnimState = currAnimState;
        return before != currAnimState;
    }

    protected void UpdateAnimator(Animator animator)
    {
        if (!ConsumeAnimStateChange(out _))
            return;
        if (currAnimState == MetaFeatureDisplayAnimState.Lock)
            animator.SetBool(nameof(MetaFeatureDisplayAnimState.Lock), true);
        else
            animator.SetTrigger(currAnimState.ToString());
    }
}
