/*
 * Lights the steps up to a value and finds the next mega or super box that may stir, while
 * Step1053 decides which kind of step reacts to which call.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Engine;

public sealed class Gauge1053 : Component
{
    /// <summary>By their value. The server counts the super step as 0, so it stands first and last.</summary>
    public Step1053[] stepArr = [];

    public Step1053 GetStep(int value) => stepArr[value];

    public int GetLength() => stepArr.Length;

    public void UpdateGauge(int gaugeValue, bool isForce, bool isEnter)
    {
        // Index 0 is passed over because the super step also stands last and would otherwise be
        // handled twice.
        for (int i = 1; i < stepArr.Length; i++)
        {
            if (i > gaugeValue)
                stepArr[i].LightOff(isForce);
            else
                stepArr[i].LightOn(isForce);
            if (isEnter && i <= gaugeValue)
                stepArr[i].Down(true);
        }
    }

    public void ResetGauge()
    {
        foreach (Step1053 step in stepArr.Skip(1))
        {
            step.LightOff(true);
            step.Idle();
        }
    }

    /// <summary>
    /// The search includes currentStep itself, so a special step there is returned before a later
    /// one.
    /// </summary>
    public Step1053? CanBeNextExpectStep(int currentStep) => stepArr.Skip(currentStep).FirstOrDefault(step => step.IsSpecial);

    public void PlayExpectStep(int value)
    {
        if (CanBeNextExpectStep(value) is { IsExpect: false } step)
            step.Expect();
    }
}
