namespace SlotGame;

using Pelmora.Engine;

/// <summary>A switch made of two buttons, of which the one for the present state shows.</summary>
public sealed class ButtonToggle : Component
{
    /// <summary>Shows the button for "on" or for "off".</summary>
    public VisibleToggle visibleToggle;

    /// <summary>Shown while on; pressing it turns the switch off.</summary>
    public ButtonToggleItem onButton;
    public ButtonToggleItem offButton;
    public BoundEvent<bool> OnValueChanged = new();

    /// <summary>Setting it changes neither the look nor tells anybody.</summary>
    public bool IsOn { get; set; }

    /// <summary>The buttons change places after the pressed one has shown its press.</summary>
    public void UpdateValue(bool isOn, bool animation)
    {
        CancelCalls(nameof(ChangeVisible));
        ChangeVisible();
        if (isOn == IsOn)
            return;
        AnimatorParser? press = (IsOn ? onButton : offButton).PressAnim.OrNull();
        IsOn = isOn;
        OnValueChanged.Invoke(isOn);
        if (animation && press is not null)
        {
            press.SetTrigger();
            CallLater(nameof(ChangeVisible), press.Duration);
        }
        else
        {
            ChangeVisible();
        }
    }

    public void ChangeVisible() => visibleToggle.IsOn = IsOn;

    public void OnButtonDown() => UpdateValue(false, true);

    public void OffButtonDown() => UpdateValue(true, true);

    protected override void OnEnable()
    {
        onButton.OnDown.Add(OnButtonDown);
        offButton.OnDown.Add(OffButtonDown);
    }

    protected override void OnDisable()
    {
        onButton.OnDown.Remove(OnButtonDown);
        offButton.OnDown.Remove(OffButtonDown);
    }
}

public sealed class ButtonToggleItem : Component, IPointerDown
{
    public AnimatorParser? normalAnim;
    public AnimatorParser? pressAnim;
    public BoundEvent OnDown = new();

    public AnimatorParser? NormalAnim => normalAnim;

    public AnimatorParser? PressAnim => pressAnim;

    public void OnPointerDown(PointerEvent e) => OnDown.Invoke();
}
