/*
 * Decides which grids may be drawn, plays the statue and the wheel on them, and checks finished
 * records. Suits and FitFor filter grids before PlayFeatures marks the feature, pays it and keeps
 * its extras, which Extras hands out. A nudge keeps a direction and a number of steps, the wheel
 * its list of stops. FindFault works the payments out again from those extras, so both sides must
 * change together.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1038;

/// <summary>The count of the extras tells the feature: two for a nudge, more for the stops of a wheel.</summary>
public sealed class Outcomes1038(MachineSheet sheet) : SheetMachine(sheet)
{
    const int Rows = 5, ScattersNeeded = 3, FewTurns = 4;

    /// <summary>The statue is so tall that it would be in sight too often; most of those stops are drawn again.</summary>
    const double StatueShare = 0.22;

    /// <summary>
    /// A wheel has at least three stops, since three scatters give at least three turns, hence the
    /// test for more than two extras. Level-ups pay nothing and are left out. Lengths are compared
    /// first because Zip ends with the shorter list. A wedge of 10 at a bet of 100 must have paid
    /// 1000, without a jackpot. For a nudge, extras of -1 and 2 require a multiplier of 3.
    /// </summary>
    public override string? FindFault(SpinData record)
    {
        (int Level, int Stop)[] paying = record.extras!.Length > 2 ? [.. LevelsOf(record.extras).Where(stop => !IsLevelUp(stop.Level, stop.Stop))] : [];
        SpinData.Pay[] pays = Array.FindAll(record.pays!, pay => pay.feature == WheelPay);
        bool isPaid((int Level, int Stop) stop, SpinData.Pay pay) =>
            Wedges[stop.Level - 1][stop.Stop].Prize is int prize && (stop.Level == JackpotLevel ? pay.jp == prize : pay.jp < 0 && pay.pay == prize * record.bet);
        return paying.Length != pays.Length || !paying.Zip(pays, isPaid).All(fits => fits) ? "the wheel's stops aren't what was paid"
            : record.extras is [_, var steps] && record.allwins_mul != steps + 1 ? "the nudge's multiplier isn't what was paid"
            : null;
    }

    /// <summary>
    /// One statue in sight makes the whole middle reel count as statue, so lines are paid as they
    /// stand after the nudge.
    /// </summary>
    protected override int[] PaidGrid(Round round, int[] cells) => CountStatues(cells) > 0 ? Grid.With(cells, Main.MaskOf(MiddleReel), Statue) : cells;

    protected override bool IsQuiet(Round round, int[] cells) => CountStatues(cells) == 0 && !StartsWheel(cells) && !HidesScatter(cells);

    /// <summary>
    /// A hidden scatter rules a grid out. The dice are rolled only for grids with a statue, of
    /// which about 22 in 100 are kept.
    /// </summary>
    protected override bool Suits(Round round, int[] cells) => !HidesScatter(cells) && (CountStatues(cells) == 0 || round.Dice.Hits(StatueShare));

    protected override Func<int[], bool>? FitFor(Round round)
    {
        bool wins(int[] cells) => !HidesScatter(cells) && LineWin(round, cells) > 0;
        // Cells are numbered row by row, so cells[MiddleReel] is the top of the middle reel. One
        // statue there has four steps to go down; three without the top one have two to go up. A
        // wanted wheel gets exactly 6 turns, a wanted jackpot 4.
        return round.Wanted switch
        {
            NudgeDown => cells => CountStatues(cells) == 1 && cells[MiddleReel] == Statue && wins(cells),
            NudgeUp => cells => CountStatues(cells) == 3 && cells[MiddleReel] != Statue && wins(cells),
            Liberty => cells => CountStatues(cells) == Rows && wins(cells),
            _ => WantsWheel(round) ? cells => StartsWheel(cells) && CountTurns(cells) == FewTurns + (round.Wanted == Wheel ? 2 : 0) : base.FitFor(round),
        };
    }

    protected override Func<int, bool> WelcomeFor(Round round) =>
        WantsWheel(round) ? id => id == Scatter : round.Wanted is NudgeDown or NudgeUp or Liberty ? _ => true : base.WelcomeFor(round);

    protected override void PlayFeatures(Round round)
    {
        int statues = CountStatues(round.Cells);
        // The wheel goes before the statue, and a statue without a line win does nothing. Three
        // statues give 5 - 3 + 1 = 3 as multiplier and 2 steps; a full reel takes WholeStatue and
        // keeps no extras.
        if (StartsWheel(round.Cells))
        {
            round.Mark(Wheel);
            round.Keep(TurnWheel(round));
        }
        else if (statues > 0 && round.Pays.Count > 0)
        {
            round.Mark(statues == Rows ? Liberty : "nudge");
            round.Multiplier = statues == Rows ? WholeStatue : Rows - statues + 1;
            if (statues < Rows)
                round.Keep<long[]>([round.Cells[MiddleReel] == Statue ? -1 : 1, Rows - statues]);
        }
    }

    protected override long[] Extras(MachineState state, Round? round) => round?.Find<long[]>() ?? [];

    static int CountStatues(int[] cells) => cells.Count(id => id == Statue);

    bool HidesScatter(int[] cells) => (Grid.MaskOf(cells, Scatter) & Main.HiddenCells) != 0;

    bool StartsWheel(int[] cells) => Count(cells, SymbolKinds.Scatter) >= ScattersNeeded;

    bool WantsWheel(Round round) => round.Wanted == Wheel || WantedJackpot(round) >= 0;

    /// <summary>Each scatter counts, and so does every cell above it.</summary>
    int CountTurns(int[] cells) => Grid.CellsOf(MaskOf(cells, SymbolKinds.Scatter)).Sum(cell => cell / Main.ReelCount + 1);

    /// <summary>
    /// Scatters in the first, second and third row give 1 + 2 + 3 = 6 turns. A level-up costs none,
    /// so there can be more stops than turns.
    /// </summary>
    long[] TurnWheel(Round round)
    {
        List<long> stops = [];
        int wanted = WantedJackpot(round), level = 1, turns = CountTurns(round.Cells);
        while (turns > 0)
        {
            (int Prize, int Weight)[] wedges = Wedges[level - 1];
            // For a wanted jackpot the first stop is still drawn by weight; after it the wheel is
            // led up through the wedges of Prize 0, then to the wanted grade. Such a wedge must
            // exist, since an index of -1 would fail below.
            int stop = wanted >= 0 && stops.Count > 0 ? Array.FindIndex(wedges, wedge => wedge.Prize == (level == JackpotLevel ? wanted : 0))
                : round.Dice.Pick<int>([.. wedges.Select((wedge, index) => (index, wedge.Weight))]);
            stops.Add(stop);
            if (level == JackpotLevel)
            {
                PayJackpot(round, wedges[stop].Prize, 0, WheelPay);
                // The wanted jackpot is paid once; the remaining turns are drawn by weight again.
                wanted = -1;
            }
            else if (wedges[stop].Prize > 0)
            {
                round.PayFeature(WheelPay, wedges[stop].Prize * round.State.BetInForce);
            }
            if (!IsLevelUp(level, stop))
                turns--;
            level = LevelAfter(level, stop);
        }
        return [.. stops];
    }
}
