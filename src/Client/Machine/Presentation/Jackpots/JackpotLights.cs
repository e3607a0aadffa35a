namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Lights the plate of the jackpot that is being celebrated, and tells what multiplies it.</summary>
public sealed class JackpotLights : Component
{
    /// <summary>One for each jackpot, in the machine's order.</summary>
    public SceneObject[] lights = [];

    /// <summary>One on each light.</summary>
    public Text[] factors = [];

    SlotMachine machine;

    /// <summary>None for a grade that there isn't.</summary>
    public void Show(int grade)
    {
        int factor = machine.Info.SpinResult.AllWinsMultiplay;
        for (int i = 0; i < lights.Length; i++)
        {
            lights[i].SetActive(i == grade);
            factors[i].Content = factor > 1 ? $"X{factor}" : "";
        }
    }

    void OnSlotMachineAwake()
    {
        machine = GetComponentInParent<SlotMachine>()!;
        machine.OnStateChange.Add(OnStateChange);
    }

    void OnStateChange(string state)
    {
        if (state == SlotMachineState.HIT_JACKPOT)
            Show(machine.Info.SpinResult.JackpotGrade);
        else if (state == SlotMachineState.RESULT_END)
            Show(-1);
    }
}
