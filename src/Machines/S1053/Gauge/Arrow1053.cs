/*
 * Moves the arrow along the steps of the gauge. Move starts a jump animation, waits until that
 * animation calls StartJump, and only then slides the arrow to the next step, so picture and
 * motion leave together.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Engine;

public sealed class Arrow1053 : Component
{
    /// <summary>
    /// This array, the durations and the curves in Move are all indexed by JumpType, so their order
    /// must match the enum.
    /// </summary>
    static readonly string[] jumpTriggers = ["Jump_Basic", "Jump_Mega", "Jump_Super"];
    static readonly float[] jumpDurationArr = [0.5f, 0.5f, 0.45f];

    [Plays("Idle", "Jump_Basic", "Jump_Mega", "Jump_Super", "Jump_Intro", Calls = [nameof(StartJump)])]
    public Animator animator;

    /// <summary>Higher than the sign that a mini game hangs over the gauge.</summary>
    public SceneObject tip;

    public Curve normalJumpCurve = Curve.Linear(), megaJumpCurve = Curve.Linear(), superJumpCurve = Curve.Linear();

    bool isJumpDelay = true;

    public enum JumpType { Normal, Mega, Super }

    public void SetupStep(Step1053 step) => Transform.Position = step.target.Position;

    public void Idle() => animator.Fire("Idle");

    public void Intro(Step1053 step)
    {
        SceneObject.SetActive(true);
        SetupStep(step);
        animator.Fire("Jump_Intro");
    }

    /// <summary>The jump's animation calls this when the arrow leaves the ground.</summary>
    public void StartJump() => isJumpDelay = false;

    public IEnumerator Move(Step1053 startStep, Step1053 nextStep)
    {
        // The step being jumped to decides the kind of jump, not the one being left.
        JumpType type = nextStep.type switch { StepType.Mega => JumpType.Mega, StepType.Super => JumpType.Super, _ => JumpType.Normal };
        SceneObject.SetActive(true);
        SetupStep(startStep);
        // Set before the trigger, or the false left by the previous jump would let the arrow slide
        // at once.
        isJumpDelay = true;
        animator.Fire(jumpTriggers[(int)type]);
        // Also ends when the arrow is hidden, so that the wait does not hang on a StartJump that
        // never comes.
        while (isJumpDelay && SceneObject.ActiveInHierarchy)
            yield return null;
        Curve[] jumpCurveArr = [normalJumpCurve, megaJumpCurve, superJumpCurve];
        // Only X is moved here; the tween leaves the height alone.
        yield return Transform.TweenMoveX(nextStep.target.Position.X, jumpDurationArr[(int)type]).SetEase(jumpCurveArr[(int)type]);
    }
}
