/*
 * Follows the machine's state: STATE_BASE_COLLECT starts Count, and the next spin or link respin
 * ends it and clears the board. Count takes the sum from the extras once, then lets the number run
 * up while the coins set out one by one.
 */
namespace SlotGame.Machine.Piggy;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Shows what a collect symbol gathers: coins fly to it from each piggy, and a board adds them up.</summary>
public sealed class CollectSum : Component
{
    public PiggyMachine slotMachine;
    public SceneObject board;
    public Text sumText;
    public CoinFlights coins;

    /// <summary>Seconds in which all coins set out, and which one of them flies.</summary>
    public float sendingTime = 1.2f, flightTime = 0.4f;

    Routine? counting;

    long Sum => PiggyRules.Values.AllIn(slotMachine.Info.extras).Sum();

    void OnSlotMachineAwake() => slotMachine.OnStateChange.Add(state =>
    {
        if (state == PiggyMachine.STATE_BASE_COLLECT)
        {
            counting = StartRoutine(Count());
        }
        else if (state is SlotMachineState.SPIN_START or SlotMachineState.LINK_RESPIN_START)
        {
            // Stopped before the board is hidden, or a count still in its opening delay would show
            // it again.
            counting?.Stop();
            board.SetActive(false);
        }
    });

    IEnumerator Count()
    {
        long sum = Sum;
        Symbol[] symbols = [.. PiggyRules.CellOrder.Select(slotMachine.SymbolAt)], piggies = Array.FindAll(symbols, symbol => symbol.isLink);
        // Without a collect symbol on the grid the coins fly to the sum itself.
        Transform collector = Array.Find(symbols, symbol => symbol.isExtra)?.Transform ?? sumText.Transform;
        sumText.SetNumber(0, true);
        yield return slotMachine.WaitForSeconds(slotMachine.collectMatchDelay);
        board.SetActive(true);
        sumText.SetNumber(sum, true, sendingTime + flightTime, EasingFunction.Ease.Linear);
        foreach (Symbol piggy in piggies)
        {
            coins.Fly(piggy.Transform.Position, collector.Position);
            // Spreads the coins over sendingTime: six piggies send one each 0.2 s. Without piggies
            // the loop, and so the division, is never reached.
            yield return Wait.Seconds(sendingTime / piggies.Length);
        }
    }
}
