/*
 * Turns calls from the gauge and the HUD into animator triggers, each let through only for the
 * step types it suits: light for Normal, stirring for Mega and Super, down for Mega.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Engine;

public enum StepType { None, Normal, Mega, Super }

/// <summary>A lamp of the gauge, or the box of mega or super free spins.</summary>
public sealed class Step1053 : Component
{
    public StepType type = StepType.Normal;
    public int step;

    /// <summary>Whether the next box begins to stir when the arrow gets here.</summary>
    public bool isMakeExpect;

    public Animator animator;
    public Transform target, trailTarget;

    public bool IsOn { get; private set; }
    public bool IsExpect { get; private set; }
    public bool IsSpecial => type is StepType.Mega or StepType.Super;

    public void LightOn(bool isForce) => Light(true, isForce);

    public void LightOff(bool isForce) => Light(false, isForce);

    public void Idle() => Stir(false);

    public void Expect() => Stir(true);

    public void Down(bool isEnter)
    {
        if (type == StepType.Mega)
            animator.Fire(isEnter ? "EnterDown" : "Down");
    }

    public void JumpReaction()
    {
        if (IsSpecial)
            animator.Fire("JumpReaction");
    }

    void Light(bool isOn, bool isForce)
    {
        // The && binds tighter than the ||, so special boxes don't light even by force, and a
        // normal lamp skips a state it already has unless isForce replays it.
        if (type != StepType.Normal || IsOn == isOn && !isForce)
            return;
        IsOn = isOn;
        animator.Fire(isOn ? "LightOn" : "LightOff");
    }

    void Stir(bool isExpect)
    {
        if (!IsSpecial)
            return;
        // An unchanged state isn't filtered here and fires again, which is why
        // Gauge1053.PlayExpectStep tests IsExpect first.
        IsExpect = isExpect;
        animator.Fire(isExpect ? "Expect" : "Idle");
    }
}
