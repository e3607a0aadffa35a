/*
 * Decides and checks the wheel that three scatters start. PlayFeatures draws a wedge, keeps it in
 * the round as a Stop and pays it at once; Extras later finds that Stop and writes it out beside
 * the pay type of each line. FitFor, WelcomeFor and Suits steer the reels towards a wanted
 * outcome, and keep scatters out when none is wanted. FindFault goes the other way and compares a
 * record's extras with its pays.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1050;

/// <summary>A scatter on every reel turns the wheel, which is decided and paid with the spin.</summary>
public sealed class Outcomes1050(MachineSheet sheet) : SheetMachine(sheet)
{
    const int Grand = 0, NoWheel = -1;

    /// <summary>
    /// Counts from 0 as Wedges does, while the extras count from 1: wedge 0 goes out as 1 and wedge
    /// 21 as 22.
    /// </summary>
    sealed record Stop(int Wedge);

    /// <summary>The wedge that the extras name must be the one that is paid.</summary>
    public override string? FindFault(SpinData record)
    {
        SpinData.Pay? pay = record.pays!.FirstOrDefault(pay => pay.feature == WheelPay);
        long stop = WheelStop.In(record.extras);
        if (stop == NoWheel || pay is null)
            return stop == NoWheel == pay is null ? null : "a wheel without its pay, or a pay without its wheel";
        (int credits, int jackpot, _) = Wedges[stop - 1];
        return pay.jp == jackpot && (jackpot >= 0 || pay.pay == credits * record.bet / Sheet.CreditCount) ? null : $"wedge {stop - 1} isn't what was paid";
    }

    protected override bool IsQuiet(Round round, int[] cells) => base.IsQuiet(round, cells) && !StartsWheel(cells);

    /// <summary>The bar shows the wheel's win alone, so nothing else wins beside it.</summary>
    protected override bool Suits(Round round, int[] cells) => !StartsWheel(cells) || JackpotOf(cells) < 0 && LineWin(round, cells) == 0;

    /// <summary>
    /// The order matters: a wanted wheel comes first, and a small win must stay under five bets, so
    /// a bet of 1,000 allows 1 to 4,999.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) =>
        WantsWheel(round) ? cells => StartsWheel(cells) && Suits(round, cells)
        : round.Wanted == SmallWin ? cells => IsQuiet(round, cells) && LineWin(round, cells) is > 0 and long win && win < 5 * round.State.Bet
        : base.FitFor(round) is { } fits ? cells => fits(cells) && !StartsWheel(cells)
        : null;

    protected override Func<int, bool> WelcomeFor(Round round) => WantsWheel(round) ? id => id == Scatter : base.WelcomeFor(round);

    protected override void PlayFeatures(Round round)
    {
        if (!StartsWheel(round.Cells))
            return;
        round.Mark(Wheel);
        (int credits, int jackpot, _) = Wedges[round.Keep(new Stop(DrawWedge(round))).Wedge];
        long scatters = MaskOf(round.Cells, SymbolKinds.Scatter);
        if (jackpot >= 0)
            PayJackpot(round, jackpot, scatters, WheelPay);
        else
            round.PayFeature(WheelPay, credits * round.State.BetInForce / Sheet.CreditCount, scatters);
    }

    /// <summary>A line's pay type is the symbol that it has paid as.</summary>
    protected override long[] Extras(MachineState state, Round? round)
    {
        // Lines without a win keep 0. Wilds are passed over, so cells 6, 4, 4 give 4, and only 6,
        // 6, 6 gives 6.
        long[] types = new long[PayTypes.Length];
        foreach (SpinData.Pay pay in round?.Pays.Where(pay => pay.line > 0) ?? [])
            types[pay.line - 1] = Grid.CellsOf(pay.pos).Select(cell => round!.Cells[cell]).FirstOrDefault(id => id != Star, Star);
        return NewExtras().Set(WheelStop, round?.Find<Stop>()?.Wedge + 1 ?? NoWheel).Set(PayTypes, types);
    }

    bool StartsWheel(int[] cells) => Count(cells, SymbolKinds.Scatter) >= Main.ReelCount;

    bool WantsWheel(Round round) => round.Wanted is Wheel or LastWedge || WantedJackpot(round) is >= 0 and int grade && Sheet.Jackpots[grade].Symbols == 0;

    int DrawWedge(Round round)
    {
        if (round.Wanted == LastWedge)
            return Wedges.Length - 1;
        if (WantedJackpot(round) is >= 0 and int grade)
            return Array.FindIndex(Wedges, wedge => wedge.Jackpot == grade);
        // Closed wedges weigh 0. All weights add up to 1,000, so the Grand has 1 chance in 1,000
        // when open. A wanted plain wheel draws no jackpot.
        bool isOpen(int jackpot) => jackpot < 0 || round.Wanted == "" && (jackpot != Grand || BenefitGrade(round.State) > 0);
        return round.Dice.Pick<int>([.. Wedges.Select((wedge, index) => (index, isOpen(wedge.Jackpot) ? wedge.Weight : 0))]);
    }
}
