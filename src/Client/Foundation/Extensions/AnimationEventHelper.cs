namespace SlotGame;

using Pelmora.Engine;

/// <summary>What the events of an animation can call: steps that show or play something, and events of the scene's own.</summary>
public sealed class AnimationEventHelper : Component
{
    /// <summary>Hides what the steps show until it is their turn.</summary>
    public bool activeOffWhenAwake;
    public AnimationCustom[] customs = [];
    public AnimationStep[] steps = [];
    int customEventIndex;

    public enum AnimationStepType
    {
        Activate = 0,
        Animator = 1,
        Skeleton = 2,
    }

    /// <summary>An index beyond the ends means the first or the last step, here and below.</summary>
    public void PlayStep(int index)
    {
        if (At(steps, index) is not { Target: { } target } step)
            return;
        target.SetActive(step.type != AnimationStepType.Activate || step.activate);
        if (step.type == AnimationStepType.Animator)
            step.animator!.Play(step.animationName);
        else if (step.type == AnimationStepType.Skeleton)
        {
            step.Figure!.Initialize(true);
            step.Figure.SetAnimation(0, step.skeletonAnimName, false);
        }
    }

    public void DeactivateStepAt(int index) => At(steps, index)?.Target?.SetActive(false);

    public void DeactivateAll()
    {
        foreach (AnimationStep step in steps)
            step.Target?.SetActive(false);
    }

    public void DeactivateSelf() => SceneObject.SetActive(false);

    /// <summary>Raises the own events one after another; after the last nothing happens until the order is reset.</summary>
    public void InvokeNextCustomEvent()
    {
        if (customEventIndex < customs.Length)
            InvokeCustomEvent(customEventIndex++);
    }

    public void InvokeCustomEvent(int index) => At(customs, index)?.action.Invoke();

    public void InvokeCustomEventTrigger(string trigger) => Array.Find(customs, custom => custom.id == trigger)?.action.Invoke();

    public void ResetCustomEventOrder() => customEventIndex = 0;

    protected override void Awake()
    {
        if (activeOffWhenAwake)
            DeactivateAll();
    }

    protected override void OnEnable() => ResetCustomEventOrder();

    static T? At<T>(T[] items, int index) where T : class => items.Length == 0 ? null : items[Math.Clamp(index, 0, items.Length - 1)];

    [AuthoredRecord]
    public sealed class AnimationCustom
    {
        public string id = "";
        public BoundEvent action = new();
    }

    [AuthoredRecord]
    public sealed class AnimationStep
    {
        public AnimationStepType type;
        public SceneObject? activeObject;

        /// <summary>What an Activate step does to its object.</summary>
        public bool activate;
        public Animator? animator;

        /// <summary>The state that an Animator step plays.</summary>
        public string animationName = "";

        /// <summary>The figure belongs to a user interface.</summary>
        public bool isUI;
        public SkeletonAnimation? skeleton;
        public SkeletonGraphic? skeletonUI;
        public string skeletonAnimName = "";

        public SkeletonPlayback? Figure => isUI ? skeletonUI.OrNull() : skeleton.OrNull();

        /// <summary>The object that the step shows; none when it isn't there.</summary>
        public SceneObject? Target => type switch
        {
            AnimationStepType.Activate => activeObject.OrNull(),
            AnimationStepType.Animator => animator.OrNull()?.SceneObject,
            AnimationStepType.Skeleton => Figure?.SceneObject,
            _ => null,
        };
    }
}
