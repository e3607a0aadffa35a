/*
 * Shows what one box holds and passes its touch on. SetButtonEnable makes it ready for a new pick,
 * and SetAnimatorTriggerInt then locks it, switches on the parts for its value and starts the
 * matching animation. Parts are only ever added there, so ResettingAnimator has to hide them
 * before the box is used again.
 */
namespace SlotGame.Machine.S1018;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>One box of the pick.</summary>
public sealed class PickBox1018 : Component
{
    public const string TRIGGER_NAME = "Pick";
    public const int TRIGGER_INT_FAIL = 1, TRIGGER_INT_PICK = 2, TRIGGER_INT_UNPICK = 3;

    public SceneObject box3X;
    public SceneObject box5X;
    public SceneObject boxFail;
    public SceneObject value1X;
    public SceneObject value2X;
    public SceneObject value3X;
    public SceneObject value5X;
    public SceneObject valueFail;
    public SceneObject valueSpin;

    Button button = null!;
    Animator animator = null!;
    /// <summary>
    /// The delegate is kept because a newly written lambda would not match the one that was added
    /// and could not remove it.
    /// </summary>
    Action? listener;

    public void SetButtonEnable(Action<PickBox1018> onClick)
    {
        // Drops the listener of the last pick first, or one touch would call back several times.
        SetButtonDisable();
        button.Interactable = true;
        button.clicked.Add(listener = () => onClick(this));
        ResettingAnimator();
    }

    public void SetButtonDisable()
    {
        button.Interactable = false;
        if (listener is not null)
            button.clicked.Remove(listener);
    }

    /// <param name="isPick">False for a box that is only shown afterwards.</param>
    public void SetAnimatorTriggerInt(int value, bool isPick)
    {
        // An opened or revealed box takes no more touches until SetButtonEnable runs again.
        SetButtonDisable();
        SceneObject[] shown = value switch
        {
            0 or 1 => [boxFail, valueFail],
            2 or 3 => [box3X, value1X],
            4 or 5 => [box3X, value2X],
            6 or 7 => [box3X, value3X],
            8 => [box5X, value5X],
            Sheet1018.INDEX_PICK_ADD => [box5X, valueSpin],
            _ => [],
        };
        foreach (SceneObject part in shown)
            part.SetActive(true);
        // Being unpicked outranks being empty: value 0 gives TRIGGER_INT_FAIL when picked but
        // TRIGGER_INT_UNPICK when only revealed. Value 9 counts as a good pick although its factor
        // is 0.
        animator.SetInt(TRIGGER_NAME, !isPick ? TRIGGER_INT_UNPICK : shown.Contains(boxFail) ? TRIGGER_INT_FAIL : TRIGGER_INT_PICK);
    }

    public void ResettingAnimator()
    {
        animator.Rebind();
        HideObjectAll();
    }

    public void HideObjectAll()
    {
        foreach (SceneObject part in (ReadOnlySpan<SceneObject>)[box3X, box5X, boxFail, value1X, value2X, value3X, value5X, valueFail, valueSpin])
            part.SetActive(false);
    }

    protected override void Awake()
    {
        button = GetComponent<Button>()!;
        animator = GetComponent<Animator>()!;
        HideObjectAll();
    }
}
