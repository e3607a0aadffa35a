namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>The strips alone would hardly ever fill the grid with orbs, so chance helps.</summary>
public sealed class Outcomes1057(MachineSheet sheet) : CoinRecordMachine(sheet)
{
    const double FullGridChance = 1 / 100_000.0;

    protected override int[] Draw(Round round) => DrawFullGrid(round, Sheet1057.FullGrid, FullGridChance) ?? base.Draw(round);
}
