/*
 * Settles what a spin with six or more pigs pays. IsQuiet, FitFor and WelcomeFor say which grids
 * suit the wanted outcome; PlayFeatures then draws a value for each pig, pays the sum and keeps
 * the cell-value pairs on the round, where Extras finds them. ShownWinOf works out the same win
 * from those pairs, so its formula must match the one in PlayFeatures.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1030;

/// <summary>Gives every pig of a bonus its value, and pays the jackpot for a full safe.</summary>
public sealed class Outcomes1030(MachineSheet sheet) : SheetMachine(sheet)
{
    sealed record Broken(long[] Pairs);

    /// <summary>
    /// Pairs by position: 20 weighs 310 and 500 weighs 20, out of 1000. Zip would drop a value that
    /// has no weight.
    /// </summary>
    static readonly (int, int)[] weights = [.. Values.Zip((int[])[300, 310, 220, 105, 45, 20])];

    public override long ShownWinOf(SpinData record, int feature) => Pairs.RecordsIn(record.extras).Sum(pig => pig[1]) * record.bet / PointsInBet;

    public override string? FindFault(SpinData record) => FindExtrasFault(record.extras);

    protected override bool IsQuiet(Round round, int[] cells) => base.IsQuiet(round, cells) && !HasBonus(cells);

    /// <summary>
    /// Asks the base IsQuiet, since the override above refuses every grid with a bonus.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => WantsBonus(round) ? cells => base.IsQuiet(round, cells) && HasBonus(cells) : base.FitFor(round);

    protected override Func<int, bool> WelcomeFor(Round round) => WantsBonus(round) ? id => id == Pig : base.WelcomeFor(round);

    protected override void PlayFeatures(Round round)
    {
        if (!HasBonus(round.Cells))
            return;
        long mask = MaskOf(round.Cells, SymbolKinds.Bonus);
        int[] cells = [.. Grid.CellsOf(mask)], values = Array.ConvertAll(cells, _ => round.Dice.Pick<int>(weights));
        // Six pigs get 10, 20, 50, 100, 200 and 10: 390 points, short of the jackpot.
        if (round.Wanted == GoldenPig)
            values = [.. cells.Select((_, i) => Values[i < Values.Length - 1 ? i : 0])];
        // Two pigs of 500 reach JackpotTotal whatever the others drew.
        if (round.Wanted == FullSafe)
            values[0] = values[^1] = Values[^1];
        round.Mark(Bonus);
        round.Keep(new Broken([.. cells.Zip(values).SelectMany(pig => (long[])[pig.First, pig.Second])]));
        round.PayFeature(SafePay, values.Sum() * round.State.BetInForce / PointsInBet, mask);
        if (values.Sum() >= JackpotTotal)
            PayJackpot(round, 0, mask, JackpotPay);
    }

    protected override long[] Extras(MachineState state, Round? round) => round?.Find<Broken>()?.Pairs ?? NewExtras();

    static bool WantsBonus(Round round) => round.Wanted is Bonus or GoldenPig or FullSafe;

    bool HasBonus(int[] cells) => Count(cells, SymbolKinds.Bonus) >= NeededPigs;
}
