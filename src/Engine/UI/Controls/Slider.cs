/*
 * Turns pointer positions into a number between two limits and shows it by moving the anchors of
 * the fill and the handle. A press or drag goes through MoveTo to NormalizedValue and Value, and
 * ends in Set, which limits, stores and shows the number before it invokes changed. OnPointerDown
 * also leaves grip behind for the drags that follow.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// Axis compares with BottomToTop, so the horizontal directions have to stay before the vertical
/// ones.
/// </summary>
public enum SliderDirection
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
}

/// <summary>A value to be dragged along a line. Its fill and handle move within the rectangles that hold them.</summary>
public sealed class Slider : Control, IDragBegin, IDrag
{
    [Authored] float minValue;
    [Authored] float maxValue = 1;
    [Authored] float value;
    public bool wholeNumbers;
    public SliderDirection direction;
    [Authored(Optional = true)] public RectTransform? fill;
    [Authored(Optional = true)] public RectTransform? handle;
    public BoundEvent<float> changed = new();

    float handleShare;
    /// <summary>
    /// From the handle's centre to the pressed point, in units of the line; zero when the press
    /// missed the handle.
    /// </summary>
    Vector2 grip;

    public float MinValue { get => minValue; set => Limit(ref minValue, value); }

    public float MaxValue { get => maxValue; set => Limit(ref maxValue, value); }

    /// <summary>Within its limits; what is no number counts as 0.</summary>
    public float Value { get => value; set => Set(value, true); }

    /// <summary>0 to 1 between the limits.</summary>
    public float NormalizedValue
    {
        // Equal limits would divide by zero. Swapped limits work: 5 between 10 and 0 gives -5 /
        // -10 = 0.5.
        get => maxValue == minValue ? 0 : (value - minValue) / (maxValue - minValue);
        set => Value = minValue + (maxValue - minValue) * value;
    }

    /// <summary>How much of the line the handle covers, for bars that show how much of something is in view.</summary>
    internal float HandleShare
    {
        get => handleShare;
        set
        {
            if (handleShare == value)
                return;
            handleShare = value;
            ShowValue();
        }
    }

    int Axis => direction >= SliderDirection.BottomToTop ? 1 : 0;

    bool IsReversed => direction is SliderDirection.RightToLeft or SliderDirection.TopToBottom;

    public void SetWithoutEvent(float value) => Set(value, false);

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        grip = Vector2.Zero;
        if (!IsInteractable)
            return;
        // A press on the handle only notes where it was gripped, so that the handle doesn't jump
        // to the pointer. The scale turns the handle's units into those of its parent.
        if (handle.Exists() && Pointers.ToLocal(handle, e.Position, e.PressCamera, out Vector2 onHandle) && handle.Rect.Contains(onHandle))
            grip = (onHandle - handle.Rect.Center) * new Vector2(handle.LocalScale.X, handle.LocalScale.Y);
        else
            MoveTo(e);
    }

    public void OnDragBegin(PointerEvent e) { }

    public void OnDrag(PointerEvent e)
    {
        if (IsActiveAndEnabled && IsInteractable)
            MoveTo(e);
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        ShowValue();
    }

    void MoveTo(PointerEvent e)
    {
        RectTransform line = (handle.OrNull() ?? fill.OrNull())?.Parent as RectTransform ?? RectTransform;
        if (!Pointers.ToLocal(line, e.Position, e.PressCamera, out Vector2 at))
            return;
        float room = line.Size.Along(Axis) * (1 - handleShare);
        if (room <= 0)
            return;
        // The handle's centre can't come nearer to an end than half the handle. On a line of 200
        // with a share of 0.2, room is 160, and a pointer at 100 gives (100 - 20) / 160 = 0.5.
        float share = ((at - grip - line.Rect.Min).Along(Axis) - line.Size.Along(Axis) * handleShare / 2) / room;
        NormalizedValue = Math.Clamp(IsReversed ? 1 - share : share, 0, 1);
    }

    void Limit(ref float field, float limit)
    {
        field = float.IsFinite(limit) ? limit : 0;
        Set(value, true);
        // Set draws only when the value changes, but a new limit moves the share even so: 5 of 10
        // is a half, 5 of 20 a quarter.
        ShowValue();
    }

    void Set(float wanted, bool tell)
    {
        wanted = float.IsFinite(wanted) ? wanted : 0;
        if (wholeNumbers)
            wanted = MathF.Round(wanted);
        // Limits win over rounding: with a maximum of 2.5, 2.7 rounds to 3 and ends as 2.5. Min
        // and Max are there because Clamp throws when the limits are swapped.
        wanted = Math.Clamp(wanted, Math.Min(minValue, maxValue), Math.Max(minValue, maxValue));
        if (wanted == value)
            return;
        value = wanted;
        ShowValue();
        if (tell)
            changed.Invoke(value);
    }

    void ShowValue()
    {
        float share = IsReversed ? 1 - NormalizedValue : NormalizedValue;
        if (fill.Exists())
        {
            // A filled image gets the share unreversed, since its own FillOrigin says where it
            // begins. Other fills are stretched: reversed at 0.3, from 0.7 to 1.
            if (fill.SceneObject.GetComponent<Image>() is { Type: ImageType.Filled } gauge)
                gauge.FillAmount = NormalizedValue;
            else
                Stretch(fill, IsReversed ? share : 0, IsReversed ? 1 : share);
        }
        if (handle.Exists())
            Stretch(handle, share * (1 - handleShare), share * (1 - handleShare) + handleShare);
    }

    void Stretch(RectTransform rect, float from, float to)
    {
        rect.AnchorMin = Axis == 0 ? rect.AnchorMin with { X = from } : rect.AnchorMin with { Y = from };
        rect.AnchorMax = Axis == 0 ? rect.AnchorMax with { X = to } : rect.AnchorMax with { Y = to };
    }
}
