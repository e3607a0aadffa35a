/*
 * Draws one step of the trail by setting texts, sprites and animator flags; it decides nothing
 * about the game itself. The parts that not all steps have are nullable, and calls that need a
 * missing one do nothing, so the map can treat its steps alike. The only value it remembers is the
 * free spin count.
 */
namespace SlotGame.Machine.S1047;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;
using static SlotGame.Machine.S1047.SlotMachine1047;

/// <summary>A step of the map.</summary>
public sealed class UIStep1047 : Component
{
    public const string ANIM_NOW = "IsNow", ANIM_COLLECT = "IsCollect", ANIM_ADDCOUNT = "AddCount", ANIM_MULTIPLIER = "Multiplier", ANIM_RESET = "Reset";

    public StepType stepType;
    public RectTransform naviTarget;
    public Text? stepNum;
    public Animator? animator;
    public Text? freeSpinCount;
    public Image? stikcyImage;
    public Sprite[] stikcySprites = [];
    public SceneObject? normalObject;
    public SceneObject? multiplierObject;

    /// <summary>
    /// The base that AddFreeSpin adds to. It stays 0 on an Empty step or one without a count text.
    /// </summary>
    int freeSpinCountValue;

    /// <summary>Where the marker stands, among the steps.</summary>
    public Vector3 NaviPos => Transform.LocalPosition + naviTarget.LocalPosition;

    public float AnchoredX => RectTransform.AnchoredPosition.X;

    public void SetStepOrder(int order) => stepNum?.Content = $"{order}";

    public void SetStage(int stage) => stikcyImage?.Sprite = stikcySprites[stage];

    public void UpdateMultiplierWheel(int value, bool playMultiplierAnim)
    {
        if (stepType != StepType.Wheel)
            return;
        // A multiplier of 0 or 1 shows the normal wheel, 2 or more the multiplied one.
        normalObject?.SetActive(value < 2);
        multiplierObject?.SetActive(value >= 2);
        if (value >= 2 && playMultiplierAnim)
            animator?.SetTrigger(ANIM_MULTIPLIER);
    }

    public void SetFreeSpin(int value, float duration)
    {
        if (stepType == StepType.Empty || freeSpinCount is null)
            return;
        freeSpinCountValue = value;
        freeSpinCount.SetNumber(value, false, duration, EasingFunction.Ease.Linear);
    }

    /// <summary>
    /// Holding 5 and given 3, the step counts to 8 over the duration and holds 8 from then on.
    /// </summary>
    public void AddFreeSpin(int value, float duration) => SetFreeSpin(freeSpinCountValue + value, duration);

    public void Now() => SetFlags(true, false);

    public void Collect() => SetFlags(false, true);

    public void Idle() => SetFlags(false, false);

    public void AddCount() => animator?.SetTrigger(ANIM_ADDCOUNT);

    public void ResetMap() => animator?.SetTrigger(ANIM_RESET);

    /// <summary>
    /// Both flags are written each time, so a step can't be current and collected at once.
    /// </summary>
    void SetFlags(bool isNow, bool isCollect)
    {
        animator?.SetBool(ANIM_NOW, isNow);
        animator?.SetBool(ANIM_COLLECT, isCollect);
    }
}
