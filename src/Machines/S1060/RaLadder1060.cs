namespace SlotGame.Machine.S1060;

using Pelmora.Engine;

/// <summary>Lights the rung of the multiplier. The clips of the Ra bonus display call it.</summary>
public sealed class RaLadder1060 : Component
{
    public Animator ani;

    /// <summary>From the lowest rung.</summary>
    public SceneObject[] lights = [];

    int Step
    {
        get => ani.GetInt(SlotMachine1060.RA_MULTI_STEP_INT_NAME);
        set
        {
            ani.SetInt(SlotMachine1060.RA_MULTI_STEP_INT_NAME, value);
            ShowStep();
        }
    }

    public void Begin() => Step = 1;

    public void Climb() => Step = Math.Min(Step + 1, lights.Length);

    public void End() => Step = 0;

    public void ShowStep() => lights.ShowOnly(Step - 1);
}
