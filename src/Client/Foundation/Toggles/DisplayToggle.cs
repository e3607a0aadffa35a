/*
 * Holds one on/off state and passes it to the single item that displayType selects. IsOn, SetOn
 * and Awake lead to Apply, which looks the item up at each call, so a changed displayType takes
 * effect with the next one. Awake asks for the state immediately, while later changes let the item
 * take its time.
 */
namespace SlotGame;

using Pelmora.Engine;

/// <summary>Shows a state of on or off in the way that was chosen for it.</summary>
public sealed class DisplayToggle : Component
{
    public DisplayType displayType;
    /// <summary>
    /// Writing this field directly leaves the look as it is until the next Apply.
    /// </summary>
    public bool isOn;
    [Authored] ActivationToggleItem activationToggleItem = new();
    [Authored] SpriteColorToggleItem spriteColorToggleItem = new();
    [Authored] UIColorToggleItem uiColorToggleItem = new();
    [Authored] AnimatorToggleItem animatorToggleItem = new();
    [Authored] AnimatorBoolItem animatorBoolItem = new();

    public enum DisplayType
    {
        Activation = 0,
        SpriteColor = 1,
        UIColor = 2,
        Animator = 3,
        AnimatorBool = 4,
    }

    public ActivationToggleItem ActivationToggleItem => activationToggleItem;

    public SpriteColorToggleItem SpriteColorToggleItem => spriteColorToggleItem;

    public AnimatorToggleItem AnimatorToggleItem => animatorToggleItem;

    public AnimatorBoolItem AnimatorBoolItem => animatorBoolItem;

    /// <summary>Setting it shows the state anew even when it stays the same.</summary>
    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            Apply(false);
        }
    }

    /// <summary>
    /// Does nothing for an unchanged state, so a trigger isn't fired or a fade begun a second time,
    /// as the setter of IsOn would do.
    /// </summary>
    public void SetOn(bool isOn)
    {
        if (this.isOn != isOn)
            IsOn = isOn;
    }

    /// <summary>
    /// A number outside the enum gives null, and Apply then shows nothing.
    /// </summary>
    public DisplayToggleBaseItem? GetItem(DisplayType type) => type switch
    {
        DisplayType.Activation => activationToggleItem,
        DisplayType.SpriteColor => spriteColorToggleItem,
        DisplayType.UIColor => uiColorToggleItem,
        DisplayType.Animator => animatorToggleItem,
        DisplayType.AnimatorBool => animatorBoolItem,
        _ => null,
    };

    protected override void Awake() => Apply(true);

    void Apply(bool immediately) => GetItem(displayType)?.SetOn(isOn, immediately);
}
