/*
 * Turns a touch that is short in time and long enough in pixels into one of four direction events.
 * Update notes where and when a touch began and hands its end to Check, which measures the way and
 * the time. Check then asks IsOverTarget whether the target is what the finger was lifted from,
 * and fires at most one event.
 */
namespace Nibo.UI;

using global::System.Numerics;
using Pelmora.Engine;

/// <summary>Recognises quick movements of a finger that end over an object.</summary>
public sealed class SwipeDetector : Component
{
    /// <summary>What belongs to it may lie over the target. Empty for the detector's own object.</summary>
    public Transform? rootTransform;
    public SceneObject? targetObject;

    /// <summary>The shortest swipe, in pixels.</summary>
    public float swipeThreshold = 20;

    /// <summary>The slowest swipe, in seconds.</summary>
    public float timeThreshold = 0.3f;
    public BoundEvent OnSwipeLeft = new();
    public BoundEvent OnSwipeRight = new();
    public BoundEvent OnSwipeUp = new();
    public BoundEvent OnSwipeDown = new();

    readonly List<PointerHit> hits = [];
    Vector2 fingerDown;
    float fingerDownTime;

    protected override void Awake() => rootTransform = rootTransform.OrNull() ?? Transform;

    protected override void Update()
    {
        IReadOnlyList<Touch> touches = Input.Touches;
        for (int i = 0; i < touches.Count; i++)
        {
            Touch touch = touches[i];
            if (touch.Phase == TouchPhase.Began)
                (fingerDown, fingerDownTime) = (touch.Position, Clock.Now);
            else if (touch.Phase == TouchPhase.Ended)
                Check(touch.Position);
        }
    }

    void Check(Vector2 fingerUp)
    {
        Vector2 way = fingerUp - fingerDown, length = Vector2.Abs(way);
        fingerDown = fingerUp;
        if (Clock.Now - fingerDownTime > timeThreshold || !IsOverTarget(fingerUp))
            return;
        // The longer axis decides. With a threshold of 20, a way of (30, -12) is a swipe to the
        // right, (15, 10) is too short, and (25, 25) fires nothing because neither axis is longer.
        if (length.X > length.Y && length.X > swipeThreshold)
            (way.X > 0 ? OnSwipeRight : OnSwipeLeft).Invoke();
        else if (length.X < length.Y && length.Y > swipeThreshold)
            (way.Y > 0 ? OnSwipeUp : OnSwipeDown).Invoke();
    }

    bool IsOverTarget(Vector2 position)
    {
        if (!targetObject.Exists())
            return false;
        Pointers.HitsAt(position, hits);
        foreach (PointerHit hit in hits)
        {
            if (hit.Object == targetObject)
                return true;
            // Objects under rootTransform that come before the target in the hit list are looked
            // past, but the first one from elsewhere counts as covering the target and ends the
            // search.
            if (!hit.Object.Transform.IsChildOf(rootTransform!))
                return false;
        }
        return false;
    }
}
