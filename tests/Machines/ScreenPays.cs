namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Machines;
using SlotGame.Machine;

/// <summary>Reads the lines off the reels as a player would.</summary>
static class ScreenPays
{
    /// <summary>Curved pictures have a letter behind their number.</summary>
    public static int[] Read(SlotMachine machine) => [.. machine.ReelGroup.ListShown(true).Select(symbol => int.Parse(symbol.id.TrimEnd('L', 'R')))];

    /// <summary>The lines that the reels show are those that the last record pays.</summary>
    public static void Check(SlotMachine machine, MachineSheet sheet, Func<int, int>? countsAs = null) =>
        Check(machine, sheet, [.. Read(machine).Select(countsAs ?? (id => id))]);

    /// <param name="shown">For reels that take more to read.</param>
    public static void Check(SlotMachine machine, MachineSheet sheet, int[] shown)
    {
        List<SpinData.Pay> read = [];
        new ReelSet(sheet, sheet.MainSet).PayTable.Pay(shown, machine.Info.CurrentTotalBet, read);
        Assert.Equal(machine.Info.SpinResult.GetData()!.pays!.Where(pay => pay.feature == 0).Select(pay => (pay.line, pay.pos, pay.pay)), read.Select(pay => (pay.line, pay.pos, pay.pay)));
    }
}
