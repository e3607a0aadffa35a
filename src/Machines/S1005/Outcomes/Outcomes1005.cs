/*
 * Settles the rounds of sheet 1005. After a spin, PlayFeatures banks points for the sevens and
 * sets MustChoose if enough scatters lie. FindPending then offers the wheel up to the grade that
 * the points reach, and PlayChoice takes the price, draws a wedge and pays it. Points and
 * MustChoose in the state carry from the spin to the choice. Wishes in round.Wanted narrow the
 * cells, lift the points or fix the wedge.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1005;

public sealed class State1005 : MachineState
{
    /// <summary>In coins.</summary>
    public long Points { get; set; }
}

/// <summary>Each grade costs one more bet of points and adds the bronze prizes once more, so a point is worth the same at every bet.</summary>
public sealed class Outcomes1005(MachineSheet sheet) : SheetMachine<State1005>(sheet)
{
    const int ScattersNeeded = 3;

    public override PendingAction? FindPending(MachineState state, Dice dice) =>
        state.MustChoose ? new PendingAction(PendingAction.Choose, ReachedGrade(Own(state))) : null;

    public override long ShownWinOf(string act, long[] extras) => Coins.In(extras);

    /// <summary>Only the wheel brings free spins.</summary>
    protected override int FreeSpinsFor(MachineState state, int[] cells) => 0;

    protected override bool IsQuiet(Round round, int[] cells) => !OpensWheel(cells);

    /// <summary>The bar shows the wheel's win alone, so no line wins beside it.</summary>
    protected override bool Suits(Round round, int[] cells) => !OpensWheel(cells) || round.Kind == RoundKind.Paid && LineWin(round, cells) == 0;

    /// <summary>
    /// A wished wheel has to bring a seven as well as its scatters, and a wished sevens round needs
    /// both kinds of seven but no wheel.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) =>
        WantsWheel(round) ? cells => OpensWheel(cells) && Suits(round, cells) && CountShares(cells) > 0
        : round.Wanted == Sevens ? cells => IsQuiet(round, cells) && cells.Contains(Seven) && cells.Contains(TripleSeven)
        : base.FitFor(round);

    protected override Func<int, bool> WelcomeFor(Round round) => WantsWheel(round) ? id => id == Scatter : base.WelcomeFor(round);

    protected override void PlayFeatures(Round round)
    {
        State1005 state = Own(round);
        // Multiplied before it is divided, because whole numbers drop the rest: 4 shares at a bet
        // of 100 give 400 / 125 = 3 points, while 4 / 125 first would give 0.
        state.Points += CountShares(round.Cells) * state.Bet / SevensPerBet;
        // Lifts the points to the price of the wished grade, one or two bets, and leaves a fuller
        // pot as it is.
        if (round.Wanted is Silver or Gold)
            state.Points = Math.Max(state.Points, state.Bet * (round.Wanted == Gold ? 2 : 1));
        state.MustChoose = OpensWheel(round.Cells);
        if (state.MustChoose)
            round.Mark(Wheel);
    }

    protected override ChoiceData PlayChoice(Round round, int choice)
    {
        State1005 state = Own(round);
        // Checked before the state changes. The upper limit also keeps the pot from falling below
        // zero when the price is taken.
        if (choice < 0 || choice > ReachedGrade(state))
            throw Refusal.NothingToChoose;
        state.MustChoose = false;
        state.Points -= choice * state.Bet;
        // Gold is choice 2, so times is 3: at a bet of 100 it costs 200 points, and wedge 30 pays
        // 30 * 3 * 100 = 9000.
        int times = choice + 1, wedge = DrawWedge(round, times), prize = Wedges[wedge].Prize;
        if (prize == JackpotWedge)
            PayJackpot(round, 0, 0, WheelPay);
        else if (prize == FreeWedge)
            BeginFreeSpins(round, FreeSpinCount * times, Sheet.FreeSpins!.Multiplier);
        else
            round.PayFeature(WheelPay, prize * times * state.Bet);
        return new ChoiceData
        {
            choice = choice,
            free_total = state.FreeTotal,
            extras = new ExtrasWriter(NextJackpot.End).Set(Points, state.Points).Set(Stop, wedge + 1).Set(Coins, round.Win).Set(IsJackpot, prize == JackpotWedge)
                .Set(NextJackpot, JackpotAt(state, 0, state.Bet)),
        };
    }

    protected override long[] Extras(MachineState state, Round? round) => NewExtras().Set(Points, Own(state).Points);

    protected override long[] BetExtras(MachineState state) => Extras(state, null);

    static bool WantsWheel(Round round) => round.Wanted is Wheel or Silver or Gold;

    static int CountShares(int[] cells) => cells.Sum(id => id switch { Seven => 1, TripleSeven => 3, _ => 0 });

    /// <summary>
    /// With 250 points at a bet of 100 this gives 2, gold; 900 points give 9, cut to 2. The cut
    /// comes before the cast, so a huge pot can't overflow the int. The bet must not be zero.
    /// </summary>
    static int ReachedGrade(State1005 state) => (int)Math.Min(Grades.Length - 1, state.Points / state.Bet);

    bool OpensWheel(int[] cells) => Count(cells, SymbolKinds.Scatter) >= ScattersNeeded;

    int DrawWedge(Round round, int times)
    {
        int? wanted = round.Wanted switch
        {
            LeastPrize => Wedges.Where(wedge => wedge.Prize > 0).Min(wedge => wedge.Prize),
            TopPrize => Wedges.Max(wedge => wedge.Prize),
            FreePrize => FreeWedge,
            _ => WantedJackpot(round) == 0 ? JackpotWedge : null,
        };
        // Only the jackpot's weight grows with the grade: 2 of 1000 on bronze, 4 of 1002 on
        // silver, 6 of 1004 on gold.
        if (wanted is null)
            return round.Dice.Pick<int>([.. Wedges.Select((wedge, index) => (index, wedge.Weight * (wedge.Prize == JackpotWedge ? times : 1)))]);
        round.Grant();
        // Finds the first match, so a wished free prize stops at index 3 though index 9 has the
        // same prize.
        return Array.FindIndex(Wedges, wedge => wedge.Prize == wanted);
    }
}
