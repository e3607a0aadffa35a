/*
 * Shows one safe, closed or open, and passes its clicks on. Initialize gathers the graphics that
 * Dim colours, so it must run before the first Dim or nothing is tinted. Reset returns the safe to
 * closed, dimmed and deaf to clicks; OpenBonus then switches it to the view of what was found.
 */
namespace SlotGame.Machine.S1049;

using Pelmora.Engine;
using static SlotGame.Machine.S1049.SlotMachine1049;

/// <summary>A safe of the tower.</summary>
public sealed class MegaBonusGameItem1049 : Component
{
    public const string NORMAL_ANIM_TRIGGER_ON = "On", NORMAL_ANIM_TRIGGER_OFF = "Off";

    [Plays(NORMAL_ANIM_TRIGGER_ON, NORMAL_ANIM_TRIGGER_OFF)] public Animator normalAnimator;
    public SceneObject bonusRoot;
    public SceneObject normalObject;
    public SceneObject openedObject;
    public BonusInfo[] bonusInfoList = [];
    public Color dimOnColor = Color.Hex("c0b8d4");
    public Color dimOnOpenedColor = Color.Hex("787090");
    public Color dimOffColor = Color.White;
    public Button button;

    /// <summary>
    /// Includes inactive children, so views still hidden are tinted too. The button's own target
    /// graphic is left out, and graphics added after Initialize are not covered.
    /// </summary>
    List<Graphic> graphics = [];

    public event Action? onClick;

    public bool IsBonusOpen { get; private set; }

    public void Initialize() => graphics = [.. GetComponentsInChildren<Graphic>(true).Where(graphic => graphic != button.targetGraphic)];

    public void Reset()
    {
        SetInteractable(false);
        Dim(true, false, 0);
        OpenBonus(MegaBonusType.None, null);
        SetNormalItemAnimation(false);
        RemoveListeners();
    }

    /// <summary>
    /// Drops all listeners at once, whoever added them.
    /// </summary>
    public void RemoveListeners() => onClick = null;

    public void SetInteractable(bool isOn) => button.Interactable = isOn;

    public void Dim(bool isOn, bool isOpen, float duration)
    {
        // isOpen counts only while isOn is true; a safe that is not dimmed has one colour, open or
        // closed.
        Color color = !isOn ? dimOffColor : isOpen ? dimOnOpenedColor : dimOnColor;
        foreach (Graphic graphic in graphics)
        {
            // An earlier fade would otherwise go on and overwrite the new colour.
            Tweens.Kill(graphic);
            if (duration > 0)
                graphic.TweenColor(color, duration);
            else
                graphic.Color = color;
        }
    }

    /// <summary>
    /// None closes the safe again. An empty value leaves the text as it was, so Reset does not
    /// clear old text but only hides it.
    /// </summary>
    public void OpenBonus(MegaBonusType megaBonusType, string? value)
    {
        IsBonusOpen = megaBonusType != MegaBonusType.None;
        normalObject.SetActive(!IsBonusOpen);
        openedObject.SetActive(IsBonusOpen);
        bonusRoot.SetActive(IsBonusOpen);
        foreach (BonusInfo info in bonusInfoList)
        {
            info.target.SetActive(info.megaBonusType == megaBonusType);
            if (info.megaBonusType == megaBonusType && !string.IsNullOrEmpty(value))
                info.text.OrNull()?.Content = value;
        }
    }

    public void SetNormalItemAnimation(bool isOn)
    {
        // A trigger not yet consumed could otherwise fire after the new one and turn the animation
        // back.
        normalAnimator.ResetAllTriggers();
        normalAnimator.SetTrigger(isOn ? NORMAL_ANIM_TRIGGER_ON : NORMAL_ANIM_TRIGGER_OFF);
    }

    public void OnClick() => onClick?.Invoke();

    [AuthoredRecord]
    public sealed class BonusInfo
    {
        public MegaBonusType megaBonusType;
        public SceneObject target;
        public Text? text;
    }
}
