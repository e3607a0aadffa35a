namespace SlotGame.Machine.Piggy;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>Tells how many coins a piggy's point pays at the chosen bet.</summary>
public sealed class PointWorth : Component
{
    public SlotMachine slotMachine;
    public Text text;

    void OnSlotMachineStart()
    {
        slotMachine.OnTotalBetChange.Add(Show);
        Show(slotMachine.GetCurrentTotalBet());
    }

    void Show(long totalBet) => text.Content = $"X{(totalBet / PiggyRules.PointsInBet).ToComma()}";
}
