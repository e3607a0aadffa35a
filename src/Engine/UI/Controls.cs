/*
 * Holds the values and settings of the interface's controls, and leaves it to partial hooks to
 * show them. Toggle, Slider and TextField each send their changes through a private Set, which
 * checks or trims the wanted value, returns when nothing would change, stores it and only then
 * raises the event. SetWithoutEvent takes the same path without the event. A ToggleGroup and its
 * toggles call each other, so the order of steps in Toggle.Set matters.
 */
namespace Pelmora.Engine;

public enum ControlTransition
{
    None,
    Color,
    Sprite,
    Animation,
}

public enum ControlState
{
    Normal,
    Hovered,
    Pressed,
    Disabled,
}

/// <summary>Something to press. It shows its state on a graphic by colour, sprite or animation.</summary>
[NeedsRectTransform]
public abstract partial class Control : Component
{
    [Authored] bool interactable = true;
    public ControlTransition transition = ControlTransition.Color;
    [Authored(Optional = true)] public Graphic? targetGraphic;
    public Color normalColor = Color.White;
    public Color hoveredColor = Color.White;
    public Color pressedColor = new(0.8f, 0.8f, 0.8f);
    public Color disabledColor = new(0.6f, 0.6f, 0.6f, 0.6f);
    public float fadeDuration = 0.08f;
    [Authored(Optional = true)] public Sprite? hoveredSprite;
    [Authored(Optional = true)] public Sprite? pressedSprite;
    [Authored(Optional = true)] public Sprite? disabledSprite;

    /// <summary>Triggers on the object's animator, for the transition by animation.</summary>
    public string normalTrigger = "Normal";
    public string hoveredTrigger = "Highlighted";
    public string pressedTrigger = "Pressed";
    public string disabledTrigger = "Disabled";

    /// <summary>
    /// The control's own switch alone; a group above can still forbid pressing, which
    /// IsInteractable takes into account.
    /// </summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;
            interactable = value;
            StateChanged();
        }
    }

    /// <summary>Whether it can be pressed now, groups above it included.</summary>
    public bool IsInteractable => interactable && GroupsAllow();

    /// <summary>
    /// Called after the field has changed, so a body reads the new value from interactable.
    /// </summary>
    partial void StateChanged();

    /// <summary>
    /// Walks from the control's own object up to the root, and the first enabled group that isn't
    /// interactable refuses. Disabled groups are passed over.
    /// </summary>
    bool GroupsAllow()
    {
        for (Transform? t = Transform; t is not null; t = t.Parent)
            if (t.SceneObject.GetComponent<CanvasGroup>() is { Enabled: true } group)
            {
                if (!group.interactable)
                    return false;
                // Asked after the group's own answer, so such a group can still refuse but hides
                // those above it. An interactable one with this flag allows pressing even below a
                // group that forbids it.
                if (group.ignoreParentGroups)
                    break;
            }
        return true;
    }
}

public sealed partial class Button : Control
{
    public BoundEvent clicked = new();
}

public sealed partial class Toggle : Control
{
    [Authored] bool isOn;

    /// <summary>Shown while the toggle is on.</summary>
    [Authored(Optional = true)] public Graphic? checkmark;
    [Authored(Optional = true)] public ToggleGroup? group;
    public BoundEvent<bool> changed = new();

    public bool IsOn { get => isOn; set => Set(value, true); }

    public void SetWithoutEvent(bool value) => Set(value, false);

    /// <summary>
    /// With A on and B being turned on, B stores its state, then the group turns A off, and A's
    /// event comes before B's.
    /// </summary>
    void Set(bool value, bool tell)
    {
        // Turning on is never refused; turning off needs the group's consent, if there is a group.
        if (isOn == value || !value && group.Exists() && !group.MayTurnOff(this))
            return;
        // Has to be stored before the group is called: MayTurnOff lets the other toggle go off
        // only because it finds this one on already.
        isOn = value;
        if (checkmark.Exists())
            checkmark.Enabled = value;
        if (value)
            group.OrNull()?.TurnOffOthers(this);
        if (tell)
            changed.Invoke(value);
    }
}

/// <summary>Of its toggles only one is on at a time.</summary>
public sealed partial class ToggleGroup : Component
{
    public bool allowNone;

    /// <summary>
    /// Without allowNone the last toggle that is on stays on, since no other member is found to
    /// take its place.
    /// </summary>
    internal bool MayTurnOff(Toggle toggle) => allowNone || Members.Any(t => t != toggle && t.IsOn);

    /// <summary>
    /// Goes through IsOn, so the others raise their own events even if this toggle was set without
    /// one. Turning off doesn't call the group again in this way, which ends the exchange.
    /// </summary>
    internal void TurnOffOthers(Toggle toggle)
    {
        foreach (Toggle other in Members)
            if (other != toggle)
                other.IsOn = false;
    }

    /// <summary>
    /// Searched anew at each use, so toggles that have joined or left since are taken into account.
    /// </summary>
    IEnumerable<Toggle> Members => SceneObject.FindAll<Toggle>().Where(t => t.group == this);
}

public enum SliderDirection
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,
}

public sealed partial class Slider : Control
{
    [Authored] float minValue;
    [Authored] float maxValue = 1;
    [Authored] float value;
    public bool wholeNumbers;
    public SliderDirection direction;
    [Authored(Optional = true)] public RectTransform? fill;
    [Authored(Optional = true)] public RectTransform? handle;
    public BoundEvent<float> changed = new();

    public float MinValue { get => minValue; set => Limit(ref minValue, value); }

    public float MaxValue { get => maxValue; set => Limit(ref maxValue, value); }

    /// <summary>Within its limits; what is no number counts as 0.</summary>
    public float Value { get => value; set => Set(value, true); }

    /// <summary>0 to 1 between the limits.</summary>
    public float NormalizedValue
    {
        // Equal limits would divide by zero. Here value is the field, whereas in the setter below
        // it is the share passed in: limits of 10 and 30 with 0.25 give 15.
        get => maxValue == minValue ? 0 : (value - minValue) / (maxValue - minValue);
        set => Value = minValue + (maxValue - minValue) * value;
    }

    public void SetWithoutEvent(float value) => Set(value, false);

    /// <summary>
    /// Applies the present value again under the new limit: at 0.8, a MaxValue of 0.5 pulls the
    /// value to 0.5 and raises the event. A limit that isn't finite becomes 0.
    /// </summary>
    void Limit(ref float field, float limit)
    {
        field = float.IsFinite(limit) ? limit : 0;
        Set(value, true);
    }

    void Set(float wanted, bool tell)
    {
        // The limits are put in order first, because Math.Clamp throws when the lower one is
        // greater.
        wanted = Math.Clamp(float.IsFinite(wanted) ? wanted : 0, Math.Min(minValue, maxValue), Math.Max(minValue, maxValue));
        // Halves go to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4.
        if (wholeNumbers)
            wanted = MathF.Round(wanted);
        if (wanted == value)
            return;
        value = wanted;
        ShowValue();
        if (tell)
            changed.Invoke(value);
    }

    partial void ShowValue();
}

public enum ScrollMovement
{
    Unrestricted,
    Elastic,
    Clamped,
}

/// <summary>A window onto larger content that fingers and wheel move.</summary>
[NeedsRectTransform]
public sealed partial class ScrollView : Component
{
    public RectTransform content;
    [Authored(Optional = true)] public RectTransform? viewport;
    public bool horizontal = true;
    public bool vertical = true;
    public ScrollMovement movement = ScrollMovement.Elastic;
    public float elasticity = 0.1f;
    public bool inertia = true;
    public float deceleration = 0.135f;
    public float wheelStep = 60;
    [Authored(Optional = true)] public Slider? horizontalBar;
    [Authored(Optional = true)] public Slider? verticalBar;
    public BoundEvent<System.Numerics.Vector2> moved = new();
}

/// <summary>A line of text that the player types.</summary>
public sealed partial class TextField : Control
{
    public Text display;
    [Authored(Optional = true)] public Text? placeholder;
    [Authored] string content = "";

    /// <summary>0 means no limit.</summary>
    public int characterLimit;
    public bool multiline;
    public BoundEvent<string> changed = new();
    public BoundEvent<string> ended = new();

    /// <summary>Asked for each typed character at its position: what to put there, or '\0' to refuse it.</summary>
    [field: NotAuthored] public Func<string, int, char, char>? Filter { get; set; }

    public string Content { get => content; set => Set(value ?? "", true); }

    public void SetWithoutEvent(string value) => Set(value, false);

    /// <summary>
    /// Cuts before comparing, so a text that differs only beyond the limit changes nothing: with a
    /// limit of 3, "abcd" over "abc" raises no event. The limit counts UTF-16 units, and Filter
    /// isn't asked here.
    /// </summary>
    void Set(string wanted, bool tell)
    {
        if (characterLimit > 0 && wanted.Length > characterLimit)
            wanted = wanted[..characterLimit];
        if (wanted == content)
            return;
        content = wanted;
        ShowContent();
        if (tell)
            changed.Invoke(content);
    }

    partial void ShowContent();
}
