/*
 * Derives one state from the pointer flags, the control's own switch and the groups above it, and
 * shows it by tint, sprite or animator trigger. Pointer events store a flag and call UpdateState,
 * which calls Show only when the state differs from the one shown. Update repeats that check every
 * few frames to notice changed groups, and carries a running fade on. Enabling and Refresh call
 * Show directly, so that the look is applied even if the state is the same.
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
public abstract class Control : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    /// <summary>How often a group around it is asked whether it may be pressed. Its own presses ask anyway.</summary>
    const int GroupFrames = 4;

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

    bool isOver;
    bool isPressed;
    /// <summary>
    /// The tint at the start of the fade, which may itself be halfway through an earlier one, so an
    /// interrupted fade goes on without a jump.
    /// </summary>
    Color fadeFrom;
    /// <summary>
    /// Seconds into the fade; negative while none runs.
    /// </summary>
    float fadeTime = -1;

    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;
            interactable = value;
            UpdateState();
        }
    }

    /// <summary>Whether it can be pressed now, groups above it included.</summary>
    public bool IsInteractable => interactable && GroupsAllow();

    /// <summary>What it shows now.</summary>
    public ControlState State { get; private set; }

    public virtual void OnPointerEnter(PointerEvent e) => Set(ref isOver, true);

    public virtual void OnPointerExit(PointerEvent e) => Set(ref isOver, false);

    public virtual void OnPointerDown(PointerEvent e) => Set(ref isPressed, true);

    public virtual void OnPointerUp(PointerEvent e) => Set(ref isPressed, false);

    protected internal override void OnEnable() => Show(FindState(), true);

    /// <summary>
    /// Clears the flags so that the control doesn't come back hovered or pressed, and sets the
    /// normal look without a fade, as Update won't carry one on.
    /// </summary>
    protected internal override void OnDisable()
    {
        isOver = isPressed = false;
        if (transition != ControlTransition.Animation)
            Show(ControlState.Normal, true);
    }

    protected internal override void Update()
    {
        // The id spreads the walks up the tree over the frames: id 6 checks at frames 2, 6 and 10.
        // A changed group therefore shows after at most four frames.
        if ((Clock.Frame + InstanceId) % GroupFrames == 0)
            UpdateState();
        if (fadeTime >= 0)
            Fade();
    }

    /// <summary>Shows its state anew, after the looks of the states have changed.</summary>
    public void Refresh()
    {
        if (IsActiveAndEnabled)
            Show(FindState(), true);
    }

    /// <summary>Shows the pressed look for a moment, when it was pressed by other means than a pointer.</summary>
    private protected void Flash()
    {
        // Makes Pressed the shown state, so the next call finds a difference, unless a pointer
        // really holds it, and fades from the pressed colour back to the true state.
        Show(ControlState.Pressed, true);
        UpdateState();
    }

    void Set(ref bool flag, bool value)
    {
        // Stored even while the control is disabled, so a pointer already resting on it shows as
        // hovered once it may be pressed again.
        flag = value;
        UpdateState();
    }

    void UpdateState()
    {
        // Pressed appears at once, the other states fade in.
        if (IsActiveAndEnabled && FindState() is var state && state != State)
            Show(state, state == ControlState.Pressed);
    }

    /// <summary>
    /// Order decides: disabled outranks pressed, and pressed outranks hovered. Releasing over the
    /// control thus leads to Hovered.
    /// </summary>
    ControlState FindState() =>
        !IsInteractable ? ControlState.Disabled : isPressed ? ControlState.Pressed : isOver ? ControlState.Hovered : ControlState.Normal;

    void Show(ControlState state, bool atOnce)
    {
        State = state;
        switch (transition)
        {
            case ControlTransition.Color when targetGraphic.Exists():
                fadeFrom = targetGraphic.Tint;
                // Starting at the end makes Fade set the goal in this very call; starting at 0
                // leaves the tint as it is until the next frame.
                fadeTime = atOnce ? fadeDuration : 0;
                Fade();
                break;
            case ControlTransition.Sprite when targetGraphic.OrNull() is Image image:
                image.StateSprite = state switch
                {
                    ControlState.Hovered => hoveredSprite,
                    ControlState.Pressed => pressedSprite,
                    ControlState.Disabled => disabledSprite,
                    _ => null,
                };
                break;
            case ControlTransition.Animation when SceneObject.GetComponent<Animator>() is { IsActiveAndEnabled: true } animator:
                // A trigger that the animator hasn't used yet would otherwise fire later and bring
                // back an old state.
                foreach (string trigger in (ReadOnlySpan<string>)[normalTrigger, hoveredTrigger, pressedTrigger, disabledTrigger])
                    animator.ResetTrigger(trigger);
                animator.SetTrigger(state switch
                {
                    ControlState.Hovered => hoveredTrigger,
                    ControlState.Pressed => pressedTrigger,
                    ControlState.Disabled => disabledTrigger,
                    _ => normalTrigger,
                });
                break;
        }
    }

    void Fade()
    {
        Color goal = State switch
        {
            ControlState.Hovered => hoveredColor,
            ControlState.Pressed => pressedColor,
            ControlState.Disabled => disabledColor,
            _ => normalColor,
        };
        // A duration of 0 ends here, before the division below.
        bool isOverNow = fadeDuration <= 0 || fadeTime >= fadeDuration;
        if (targetGraphic.Exists())
            targetGraphic.Tint = isOverNow ? goal : Color.Lerp(fadeFrom, goal, fadeTime / fadeDuration);
        // Real time keeps fades running while Clock.Scale is 0.
        fadeTime = isOverNow ? -1 : fadeTime + Clock.RealDelta;
    }

    /// <summary>
    /// An enabled group that isn't interactable refuses for all below it, until a nearer group with
    /// ignoreParentGroups ends the walk. That nearer one is still asked itself.
    /// </summary>
    bool GroupsAllow()
    {
        for (Transform? t = Transform; t is not null; t = t.Parent)
            if (t.SceneObject.GetComponent<CanvasGroup>() is { Enabled: true } group)
            {
                if (!group.interactable)
                    return false;
                if (group.ignoreParentGroups)
                    break;
            }
        return true;
    }
}
