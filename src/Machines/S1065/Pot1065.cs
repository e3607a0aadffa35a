/*
 * Keeps the pot's step and plays its animations, giving the animator the step before the trigger
 * so that the transition can use it. UpPot takes a new step, SavePot replays the stored one, and
 * HitPot puts the stored step back to 1.
 */
namespace SlotGame.Machine.S1065;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The pot that wilds fly into.</summary>
public sealed class Pot1065 : Component
{
    const string UP_TRIGGER_NAME = "Up", SAVE_TRIGGER_NAME = "Save", HIT_TRIGGER_NAME = "Hit", STEP_INT_NAME = "Step";

    [Plays(UP_TRIGGER_NAME, SAVE_TRIGGER_NAME, HIT_TRIGGER_NAME, STEP_INT_NAME)] public Animator ani;
    public SceneObject pot;

    int potStep;

    public Vector2 GetPotPosition() => pot.Transform.Position.AsVector2();

    public void SetPot(int step)
    {
        potStep = step;
        ani.SetInt(STEP_INT_NAME, step);
    }

    public void UpPot(int step) => Play(step, UP_TRIGGER_NAME);

    public void SavePot() => Play(potStep, SAVE_TRIGGER_NAME);

    public void HitPot() => Play(1, HIT_TRIGGER_NAME);

    void Play(int step, string trigger)
    {
        SetPot(step);
        ani.SetTrigger(trigger);
    }
}
