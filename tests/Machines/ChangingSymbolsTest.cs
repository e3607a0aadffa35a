namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;

/// <summary>For machines whose symbols change after the server has answered.</summary>
public abstract class ChangingSymbolsTest(MachineSheet sheet) : GamePlayTest
{
    /// <summary>Plays scenarios, holds the screen of every spin against its pays, and tells the extras of those spins.</summary>
    protected List<long[]> PlayAndReadScreens(params int[] scenarios)
    {
        List<long[]> extras = [];
        List<Exception> faults = [];
        Machine.OnStateChange.Add(Read);
        foreach (int scenario in scenarios)
            Spin(scenario, 900);
        Machine.OnStateChange.Remove(Read);
        Assert.Empty(faults);
        CheckCoins();
        return extras;

        void Read(string state)
        {
            if (state != SlotMachineState.RESULT_START)
                return;
            extras.Add([.. Machine.Info.extras]);
            if (Record.Exception(CheckScreen) is { } fault)
                faults.Add(fault);
        }
    }

    protected virtual void CheckScreen() => ScreenPays.Check(Machine, sheet);

    protected void EnterOwn() => EnterAndWait($"{sheet.Id}");

    protected override void Prepare(Server.Players.Player newcomer) => Pelmora.Server.Players.Progress.Raise(newcomer, Math.Max(2, sheet.UnlockLevel));
}
