namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>One look of a symbol: an object below it that is shown, and what happens then.</summary>
[AuthoredRecord]
public sealed class SymbolVisualElement
{
    public SymbolVisualElementType currentType;

    /// <summary>Shown at the depth <see cref="localZ"/> instead of its own.</summary>
    public bool changeLocalZ;
    public float localZ;

    /// <summary>Drawn in the order <see cref="sortingOrder"/> instead of its own.</summary>
    public bool changeSortingOrder;
    public int sortingOrder;

    public SceneObject? sceneObject;

    public SpriteRenderer? spriteRenderer;

    /// <summary>Tinted with <see cref="color"/> instead of its own colour.</summary>
    public bool changeColor;
    public Color color = Color.White;

    public SkeletonAnimation? skeletonAnimation;
    public string skeletonAnimationName = "";
    public bool skeletonLoop;

    /// <summary>Waits for the animation that plays instead of cutting it off.</summary>
    public bool skeletonAddAnimation;
    public bool changeSkeletonTimeScale;
    public float skeletonTimeScale = 1;

    public Animator? animator;
    public string animatorTrigger = "";

    [NotAuthored] public int additionalSortingOrder;

    SceneObject? rootObject;
    Vector3 defaultLocalPostion;
    int defaultSortingOrder;
    Color defaultColor = Color.White;

    /// <summary>What is switched on and off for this look.</summary>
    public SceneObject? RootObject => rootObject;

    /// <summary>The look's picture, if it has one.</summary>
    public SpriteRenderer? SpriteView => spriteRenderer ??= rootObject.OrNull()?.GetComponent<SpriteRenderer>();

    /// <summary>Remembers how everything was authored.</summary>
    public void Init()
    {
        rootObject = currentType switch
        {
            SymbolVisualElementType.Sprite => spriteRenderer?.SceneObject,
            SymbolVisualElementType.Skeleton => skeletonAnimation?.SceneObject,
            SymbolVisualElementType.Animator => animator?.SceneObject,
            _ => sceneObject,
        };
        if (currentType == SymbolVisualElementType.Sprite && spriteRenderer is not null)
        {
            defaultColor = spriteRenderer.Color;
            defaultSortingOrder = spriteRenderer.SortingOrder;
        }
        if (currentType == SymbolVisualElementType.Skeleton && skeletonAnimation is not null)
            defaultSortingOrder = skeletonAnimation.sortingOrder;
        if (rootObject is not null)
            defaultLocalPostion = rootObject.Transform.LocalPosition;
    }

    public void SetActive(bool value) => rootObject.OrNull()?.SetActive(value);

    public void Execute()
    {
        if (!rootObject.Exists())
            return;
        Transform transform = rootObject.Transform;
        transform.LocalPosition = changeLocalZ ? transform.LocalPosition with { Z = localZ } : defaultLocalPostion;
        int order = additionalSortingOrder + (changeSortingOrder ? sortingOrder : defaultSortingOrder);
        switch (currentType)
        {
            case SymbolVisualElementType.Sprite:
                spriteRenderer!.Color = changeColor ? color : defaultColor;
                spriteRenderer.SortingOrder = order;
                break;
            case SymbolVisualElementType.Skeleton:
                skeletonAnimation!.sortingOrder = order;
                PlaySkeleton(skeletonAnimation);
                break;
            case SymbolVisualElementType.Animator:
                animator!.ResetAllTriggers();
                animator.SetTrigger(animatorTrigger);
                break;
        }
    }

    /// <summary>Whether the animation is the one that plays on the track.</summary>
    public bool EqualCurrentSkeletonAnimationName(string animation, int track) =>
        skeletonAnimation.OrNull()?.Current(track)?.Name == animation;

    /// <summary>Whether the animation has come that far, from 0 to 1, or doesn't play on the track at all.</summary>
    public bool IsSkeletonAnimationComplete(string animation, int track, float progress)
    {
        if (!skeletonAnimation.Exists() || skeletonAnimation.State is null)
            return false;
        TrackEntry? entry = skeletonAnimation.Current(track);
        return entry is null || entry.Name != animation || entry.AnimationTime >= Math.Min(progress, 1) * entry.Duration;
    }

    void PlaySkeleton(SkeletonAnimation skeleton)
    {
        TrackEntry entry;
        if (skeletonAddAnimation)
        {
            entry = skeleton.AddAnimation(0, skeletonAnimationName, skeletonLoop);
        }
        else
        {
            skeleton.Initialize(true);
            entry = skeleton.SetAnimation(0, skeletonAnimationName, skeletonLoop);
        }
        if (changeSkeletonTimeScale)
            entry.TimeScale = skeletonTimeScale;
        skeleton.Advance(0);
    }
}
