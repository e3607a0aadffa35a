/*
 * Moves the map's content sideways inside the window and shifts the background layers with it.
 * Held arrows, tapped arrows and the extra spin scroll all keep the position between contentMinX
 * and 0. Measure has to run first, as it provides those limits, and Update moves the layers
 * whenever the position has changed.
 */
namespace SlotGame.Machine.S1047;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>How the trail moves behind the window.</summary>
partial class UIMap1047
{
    /// <summary>
    /// The sign is that of the content's movement: to look further left, the content goes right.
    /// </summary>
    const int Leftwards = 1, Rightwards = -1;

    public ScrollView scrollRect;
    public RectTransform viewPort;
    public RectTransform content;
    public UIHoldButton leftArrow;
    public UIHoldButton rightArrow;
    public float arrowMoveDuration = 1;
    public Curve arrowMoveCurve = Curve.Linear();

    /// <summary>In widths of the window.</summary>
    public float arrowMoveRatio = 0.5f;

    public float arrowHoldMoveSpeed = 100;
    public float moveToMegaOrEpickHalfWidth = 150;
    public float moveToMegaOrEpickDelay = 0.6f;
    public float moveToMegaOrEpickDuration = 0.2f;
    public Curve moveToMegaOrEpickCurve = Curve.Linear();
    public ParallelCild[] parallelChilds = [];

    float viewPortW;
    float contentMinX;
    float lastConentX;
    Tween? contentMoveTween;

    float ContentX
    {
        get => content.AnchoredPosition.X;
        set => content.AnchoredPosition = content.AnchoredPosition with { X = ClampX(value) };
    }

    /// <summary>Brings the end of the stage into view.</summary>
    /// <returns>How far right of the window's middle it will then be.</returns>
    public float MoveToMegaOrEpickForExtraSpin()
    {
        if (GetNearestMegaOrEpickStep() is not { } step)
            return 0;
        // With a window of 1000 and a half width of 150, furthest is 850. A step at 900 is
        // scrolled to 850 and gives 350, while one at 600 stays and gives 100.
        float x = step.AnchoredX + ContentX, furthest = viewPortW - moveToMegaOrEpickHalfWidth;
        if (x >= furthest)
            MapMoveTo(furthest - step.AnchoredX, moveToMegaOrEpickDuration, moveToMegaOrEpickCurve, moveToMegaOrEpickDelay);
        return Math.Min(x, furthest) - viewPortW / 2;
    }

    protected override void Update()
    {
        // Compared each frame, so the layers follow whatever moved the content.
        if (IsOpen && ContentX != lastConentX)
            UpdatParallelObjects();
    }

    void Measure()
    {
        viewPortW = viewPort.Size.X;
        // Content of 3000 in a window of 1000 gives -2000. Content narrower than the window gives
        // 0, which keeps the lower limit of the clamp from passing the upper.
        contentMinX = Math.Min(0, viewPortW - content.Size.X);
    }

    void SetupButtons()
    {
        foreach ((UIHoldButton arrow, int direction) in new[] { (leftArrow, Leftwards), (rightArrow, Rightwards) })
        {
            arrow.OnButtonHold += () => MapMove(direction);
            arrow.OnButtonRelease += () =>
            {
                // The release of a held arrow adds no step. A tap in a window of 1000 moves by 500
                // at the default ratio.
                if (scrollRect.Enabled && !arrow.IsHoldTriggerd)
                    MapMoveTo(ContentX + direction * viewPortW * arrowMoveRatio, arrowMoveDuration, arrowMoveCurve, 0);
            };
        }
    }

    /// <summary>
    /// The arrows test the same flag, so this stops them too.
    /// </summary>
    void LockScroll() => scrollRect.Enabled = false;

    float ClampX(float x) => Math.Clamp(x, contentMinX, 0);

    float GetCenteringX(UIStep1047 step) => viewPortW / 2 - step.AnchoredX;

    /// <summary>One frame of a held arrow.</summary>
    void MapMove(int direction)
    {
        if (!scrollRect.Enabled)
            return;
        // A running scroll would pull against the held arrow.
        contentMoveTween?.Kill();
        ContentX += arrowHoldMoveSpeed * Clock.Delta * direction;
    }

    void MapMoveTo(float targetX, float duration, Curve curve, float delay)
    {
        contentMoveTween?.Kill();
        contentMoveTween = content.TweenAnchoredX(ClampX(targetX), duration).SetEase(curve).SetDelay(delay);
    }

    void UpdatParallelObjects()
    {
        lastConentX = ContentX;
        // Content that can't scroll has no range to divide by, so its progress is 0.
        float progress = contentMinX == 0 ? 0 : Math.Clamp(ContentX / contentMinX, 0, 1);
        // Halfway along, a layer of 1400 with ratio 1 in a window of 1000 stands at 0.5 * (1000 -
        // 1400) = -200.
        foreach (ParallelCild layer in parallelChilds)
            layer.target.AnchoredPosition = layer.target.AnchoredPosition with { X = layer.ratio * progress * (viewPortW - layer.target.Size.X) };
    }

    /// <summary>A layer that has moved by so much of its spare width when the trail has moved by all of its own.</summary>
    [AuthoredRecord]
    public sealed class ParallelCild
    {
        public RectTransform target;
        public float ratio = 1;
    }
}
