/*
 * Holds an on/off state that clicks and submits flip through Turn, if the control is interactable;
 * assigning IsOn skips that check. Set asks the group before turning off, and after turning on has
 * it turn off the others, which run through their own Set.
 */
namespace Pelmora.Engine;

public sealed class Toggle : Control, IPointerClick, ISubmit
{
    [Authored] bool isOn;

    /// <summary>Shown while the toggle is on.</summary>
    [Authored(Optional = true)] public Graphic? checkmark;
    [Authored(Optional = true)] public ToggleGroup? group;
    public BoundEvent<bool> changed = new();

    public bool IsOn { get => isOn; set => Set(value, true); }

    public void SetWithoutEvent(bool value) => Set(value, false);

    public void OnPointerClick(PointerEvent e) => Turn();

    public void OnSubmit() => Turn();

    protected internal override void OnEnable()
    {
        base.OnEnable();
        ShowMark();
    }

    void Turn()
    {
        if (IsActiveAndEnabled && IsInteractable)
            IsOn = !isOn;
    }

    void Set(bool value, bool tell)
    {
        if (isOn == value || !value && group.Exists() && !group.MayTurnOff(this))
            return;
        // Stored before TurnOffOthers, because MayTurnOff lets the others go only when it finds
        // another member on, namely this one.
        isOn = value;
        ShowMark();
        if (value)
            group.OrNull()?.TurnOffOthers(this, tell);
        if (tell)
            changed.Invoke(value);
    }

    void ShowMark()
    {
        if (checkmark.Exists())
            checkmark.Enabled = isOn;
    }
}

/// <summary>Of its toggles only one is on at a time.</summary>
public sealed class ToggleGroup : Component
{
    public bool allowNone;

    /// <summary>
    /// Without allowNone, the only toggle that is on can't be turned off by itself.
    /// </summary>
    internal bool MayTurnOff(Toggle toggle) => allowNone || Members.Any(t => t != toggle && t.IsOn);

    internal void TurnOffOthers(Toggle toggle, bool tell)
    {
        foreach (Toggle other in Members)
        {
            if (other == toggle)
                continue;
            if (tell)
                other.IsOn = false;
            else
                other.SetWithoutEvent(false);
        }
    }

    /// <summary>
    /// Searched anew at each use, so a changed group field counts at once.
    /// </summary>
    IEnumerable<Toggle> Members => SceneObject.FindAll<Toggle>().Where(t => t.group == this);
}
