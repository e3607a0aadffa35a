/*
 * Moves the content by its anchored position, and measures everything as two rectangles in the
 * window's space, which Areas supplies. A drag places the content directly in OnDrag, while wheel
 * steps, glides and timed journeys are only noted and carried out in LateUpdate. There a drag
 * comes before a journey, and a journey before a glide. Tell then compares the rectangles with
 * those last told and updates bars and listeners. Bars report back through MoveByBar, so Tell sets
 * them without an event.
 */
namespace Pelmora.Engine;

using System.Numerics;

public enum ScrollMovement
{
    Unrestricted,
    Elastic,
    Clamped,
}

/// <summary>A window onto larger content that fingers and wheel move.</summary>
[NeedsRectTransform]
public sealed class ScrollView : Component, IDragPossible, IDragBegin, IDrag, IDragEnd, IWheel
{
    /// <summary>The share of a turn of the wheel that is still to be done after a frame of 1/60 s.</summary>
    const float WheelLag = 0.72f;
    /// <summary>
    /// In units a second; a slower glide counts as standing still.
    /// </summary>
    const float Slowest = 1;

    public RectTransform content;
    [Authored(Optional = true)] public RectTransform? viewport;
    public bool horizontal = true;
    public bool vertical = true;
    public ScrollMovement movement = ScrollMovement.Elastic;

    /// <summary>About how many seconds the content takes to come back when it was pulled too far.</summary>
    public float elasticity = 0.1f;
    public bool inertia = true;

    /// <summary>The share of the speed that is left after a second of gliding.</summary>
    public float deceleration = 0.135f;

    /// <summary>How far a step of the wheel moves the content.</summary>
    public float wheelStep = 60;
    [Authored(Optional = true)] public Slider? horizontalBar;
    [Authored(Optional = true)] public Slider? verticalBar;
    public BoundEvent<Vector2> moved = new();

    Vector2 velocity;
    /// <summary>
    /// Distance that the wheel has asked for and Glide hasn't covered yet.
    /// </summary>
    Vector2 wheelLeft;
    /// <summary>
    /// Where the pointer was when the drag began, in the window's space; contentStart is the
    /// content's position at that moment.
    /// </summary>
    Vector2 dragStart;
    Vector2 contentStart;
    /// <summary>
    /// Position at the end of the last LateUpdate, from which MeasureSpeed takes the distance
    /// moved.
    /// </summary>
    Vector2 lastPosition;
    (Rect Content, Rect View) told;
    bool isDragging;
    (Vector2 From, Vector2 To, float Time, float Length) journey;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get => velocity; set => velocity = value; }

    /// <summary>From 0 (left, bottom) to 1 (right, top); where everything fits, 0 and 1 in turn.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            (Rect inner, Rect view) = Areas();
            // Where everything fits, the answer is left and top, 0 and 1.
            return new Vector2(Share(inner.XMin, inner.Width, view.XMin, view.Width, 0), Share(inner.YMin, inner.Height, view.YMin, view.Height, 1));

            // Content from -50 with length 300 behind a window from 0 with length 100 gives 50 /
            // 200 = 0.25. The small tolerance keeps the divisor away from zero.
            static float Share(float start, float length, float viewStart, float viewLength, float whenFitting) =>
                length <= viewLength + 0.01f ? whenFitting : Math.Clamp((viewStart - start) / (length - viewLength), 0, 1);
        }
        set
        {
            (Rect inner, Rect view) = Areas();
            Vector2 hidden = Vector2.Max(Vector2.Zero, inner.Size - view.Size);
            // The content's lower edge belongs value * hidden below the window's: with 200 hidden,
            // 0.25 puts it 50 before the window's start.
            Vector2 shift = view.Min - value * hidden - inner.Min;
            content.AnchoredPosition += new Vector2(horizontal && hidden.X > 0 ? shift.X : 0, vertical && hidden.Y > 0 ? shift.Y : 0);
            // Leftover motion would carry the content away from the place just set. The journey
            // stays, because Travel uses this setter in each of its frames.
            velocity = wheelLeft = Vector2.Zero;
        }
    }

    RectTransform View => viewport.OrNull() ?? RectTransform;

    /// <summary>Moves to a normalised position, at once or over a time.</summary>
    public void GoTo(Vector2 position, float seconds = 0)
    {
        position = Vector2.Clamp(position, Vector2.Zero, Vector2.One);
        Stop();
        if (seconds > 0)
            journey = (NormalizedPosition, position, 0, seconds);
        else
            NormalizedPosition = position;
    }

    /// <summary>
    /// Leaves isDragging alone, so a drag may call it as it begins.
    /// </summary>
    public void Stop()
    {
        velocity = wheelLeft = Vector2.Zero;
        journey = default;
    }

    public void OnDragPossible(PointerEvent e) => Stop();

    public void OnDragBegin(PointerEvent e)
    {
        // Without a point in the window isDragging stays false, and OnDrag ignores the moves that
        // follow.
        if (!IsActiveAndEnabled || !Pointers.ToLocal(View, e.Position, e.PressCamera, out dragStart))
            return;
        Stop();
        contentStart = lastPosition = content.AnchoredPosition;
        isDragging = true;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isDragging || !Pointers.ToLocal(View, e.Position, e.PressCamera, out Vector2 at))
            return;
        // Reckoned from the start of the drag, not from the last move, so resistance doesn't add
        // up and the content returns with the finger.
        Vector2 goal = contentStart + Allowed(at - dragStart);
        // Excess measures from where the content is now, hence the difference.
        Vector2 excess = Excess(goal - content.AnchoredPosition);
        goal += excess;
        // The goal lies at the edge by now; elastic movement gives back part of the pull. Pulled
        // 100 too far in a window of 400, the content goes about 48 beyond, and it never gets as
        // far as the window's size.
        if (movement == ScrollMovement.Elastic)
            goal -= new Vector2(Resist(excess.X, View.Size.X), Resist(excess.Y, View.Size.Y));
        content.AnchoredPosition = goal;

        static float Resist(float excess, float room) =>
            room <= 0 ? 0 : (1 - 1 / (MathF.Abs(excess) * 0.55f / room + 1)) * room * MathF.Sign(excess);
    }

    public void OnDragEnd(PointerEvent e) => isDragging = false;

    public void OnWheel(PointerEvent e)
    {
        journey = default;
        // Steps add up until Glide works them off. A positive turn lowers the content and so shows
        // what lies above; the horizontal axis gets the wheel only if vertical is off.
        wheelLeft += vertical ? new Vector2(0, -e.Wheel * wheelStep) : new Vector2(e.Wheel * wheelStep, 0);
    }

    protected internal override void OnEnable()
    {
        // Makes Tell see a change, so bars and listeners are brought up to date after enabling.
        told = default;
        horizontalBar.OrNull()?.changed.Add(MoveByBar);
        verticalBar.OrNull()?.changed.Add(MoveByBar);
    }

    protected internal override void OnDisable()
    {
        horizontalBar.OrNull()?.changed.Remove(MoveByBar);
        verticalBar.OrNull()?.changed.Remove(MoveByBar);
        isDragging = false;
        Stop();
    }

    protected internal override void LateUpdate()
    {
        if (!content.Exists())
            return;
        // Real time, so scrolling works while the game is halted; FrameTime caps it at a quarter
        // of a second.
        float seconds = Clock.RealDelta;
        if (isDragging)
            MeasureSpeed(seconds);
        else if (journey.Length > 0)
            Travel(seconds);
        else
            Glide(seconds);
        lastPosition = content.AnchoredPosition;
        Tell();
    }

    void MeasureSpeed(float seconds)
    {
        // Blends in a sixth of the newest speed in a frame of 1/60 s, which smooths jitter. A
        // finger that rests before it lifts lets the speed die away, so nothing is flung.
        if (inertia && seconds > 0)
            velocity = Vector2.Lerp(velocity, (content.AnchoredPosition - lastPosition) / seconds, MathF.Min(1, seconds * 10));
    }

    void Travel(float seconds)
    {
        journey.Time += seconds;
        float left = 1 - Math.Clamp(journey.Time / journey.Length, 0, 1);
        (Vector2 From, Vector2 To, float Time, float Length) now = journey;
        // The cube makes it start fast and settle gently: after half the time an eighth of the way
        // is left.
        NormalizedPosition = Vector2.Lerp(now.To, now.From, left * left * left);
        if (left == 0)
            journey = default;
    }

    void Glide(float seconds)
    {
        Vector2 excess = Excess(Vector2.Zero), position = content.AnchoredPosition;
        if (seconds <= 0 || excess == Vector2.Zero && velocity == Vector2.Zero && wheelLeft == Vector2.Zero)
            return;
        // Only elastic content springs back; clamped content is put right further down.
        if (movement != ScrollMovement.Elastic)
            excess = Vector2.Zero;
        // The power makes the pace independent of the frame rate: a step of 60 moves 16.8 in the
        // first 1/60 s, and about 29 in one frame of 1/30 s.
        Vector2 turned = wheelLeft * (1 - MathF.Pow(WheelLag, seconds * 60));
        // Less than half a unit left is done at once, as the share alone would never reach the
        // end.
        if ((wheelLeft - turned).LengthSquared() < 0.25f)
            turned = wheelLeft;
        wheelLeft -= turned;
        position += Allowed(turned);
        position.X += Advance(excess.X, ref velocity.X, seconds);
        position.Y += Advance(excess.Y, ref velocity.Y, seconds);
        Vector2 beyond = Excess(position - content.AnchoredPosition);
        // A wheel turn that is still under way also ends at the edge of elastic content, instead
        // of pushing beyond it and springing back.
        if (movement == ScrollMovement.Clamped || wheelLeft != Vector2.Zero && beyond != Vector2.Zero)
        {
            position += beyond;
            if (beyond != Vector2.Zero)
                Stop();
        }
        content.AnchoredPosition = position;
    }

    /// <summary>Comes back from beyond an edge like a spring without overshoot, or glides on.</summary>
    float Advance(float excess, ref float speed, float seconds)
    {
        if (excess != 0)
        {
            // The decay approximates e to the power of -x. With elasticity 0.1 and 1/60 s, rate is
            // 20 and decay about 0.72, so content 30 too far moves about 1.3 in the first frame
            // and gathers speed. The lower bound keeps an elasticity of 0 from dividing by zero.
            float rate = 2 / MathF.Max(1e-4f, elasticity), x = rate * seconds, decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
            float change = (speed - rate * excess) * seconds;
            speed = (speed - rate * change) * decay;
            float step = excess + (-excess + change) * decay;
            // Near the edge, or if the step would cross it, the whole excess is returned, so the
            // content lands exactly there.
            if (MathF.Abs(excess - step) > 0.05f && MathF.Sign(excess - step) == MathF.Sign(excess))
                return step;
            speed = 0;
            return excess;
        }
        // Depends on time, not on frames: 1000 units a second become 135 after a second at the
        // default.
        speed = inertia ? speed * MathF.Pow(deceleration, seconds) : 0;
        if (MathF.Abs(speed) < Slowest)
            speed = 0;
        return speed * seconds;
    }

    /// <summary>Keeps bars and listeners up to date.</summary>
    void Tell()
    {
        (Rect Content, Rect View) now = Areas();
        // Sizes are compared too, so content that grows without moving is also told.
        if (now == told)
            return;
        told = now;
        Vector2 position = NormalizedPosition;
        Show(horizontalBar, position.X, now.View.Width, now.Content.Width);
        Show(verticalBar, position.Y, now.View.Height, now.Content.Height);
        moved.Invoke(position);
    }

    static void Show(Slider? bar, float value, float seen, float whole)
    {
        if (!bar.Exists())
            return;
        bar.SceneObject.SetActive(whole > seen + 0.01f);
        // Keeps the handle from shrinking away: 50 seen of 1000 would be 0.05 and becomes 0.08.
        bar.HandleShare = whole <= 0 ? 1 : Math.Clamp(seen / whole, 0.08f, 1);
        // With an event the bar would call MoveByBar, which would stop the very motion being
        // shown.
        bar.SetWithoutEvent(bar.MinValue + (bar.MaxValue - bar.MinValue) * value);
    }

    /// <summary>
    /// Serves both bars, so it reads each one's place instead of the value passed. An axis without
    /// a bar keeps its position.
    /// </summary>
    void MoveByBar(float _)
    {
        Vector2 position = NormalizedPosition;
        if (horizontalBar.Exists())
            position.X = horizontalBar.NormalizedValue;
        if (verticalBar.Exists())
            position.Y = verticalBar.NormalizedValue;
        GoTo(position);
    }

    Vector2 Allowed(Vector2 shift) => new(horizontal ? shift.X : 0, vertical ? shift.Y : 0);

    /// <summary>How far the content has to come back after such a shift, so that no empty room shows.</summary>
    Vector2 Excess(Vector2 shift)
    {
        if (movement == ScrollMovement.Unrestricted)
            return Vector2.Zero;
        (Rect inner, Rect view) = Areas();
        Vector2 pivot = content.Pivot;
        return Allowed(new Vector2(
            Back(inner.XMin + shift.X, inner.Width, view.XMin, view.Width, pivot.X), Back(inner.YMin + shift.Y, inner.Height, view.YMin, view.Height, pivot.Y)));

        static float Back(float start, float length, float viewStart, float viewLength, float pivot)
        {
            if (length < viewLength)
            {
                // What is smaller than the window keeps to the side that its pivot lies on.
                start -= (viewLength - length) * pivot;
                length = viewLength;
            }
            // Room at the near side makes before negative: a start of 20 in a window from 0 gives
            // -20. Room at the far side makes after positive: length 300 from -230 in a window of
            // 100 gives 30.
            float before = viewStart - start, after = viewStart + viewLength - start - length;
            return before < -0.001f ? before : after > 0.001f ? after : 0;
        }
    }

    /// <summary>Content and window in the window's own space.</summary>
    (Rect Content, Rect View) Areas()
    {
        RectTransform window = View;
        Rect inner = content.Rect;
        // An unrotated direct child needs only its scale and place, which spares the way through
        // world space.
        if (content.Parent == window && content.LocalRotation.IsIdentity)
        {
            Vector2 scale = new(content.LocalScale.X, content.LocalScale.Y), place = new(content.LocalPosition.X, content.LocalPosition.Y);
            return (new Rect(place + inner.Min * scale, inner.Size * scale), window.Rect);
        }
        Span<Vector3> corners = stackalloc Vector3[4];
        content.GetWorldCorners(corners);
        // Starts inside out, so the first corner sets both bounds; the result is the box around
        // the content, even if it is rotated or nested deeper.
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (Vector3 corner in corners)
        {
            Vector3 local = window.InverseTransformPoint(corner);
            min = Vector3.Min(min, local);
            max = Vector3.Max(max, local);
        }
        return (Rect.FromEdges(min.X, min.Y, max.X, max.Y), window.Rect);
    }
}
