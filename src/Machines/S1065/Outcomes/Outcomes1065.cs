/*
 * Decides the results on the server: the pot that frees the genie, the two picks that follow, and
 * free spins with held wild reels in up to four windows. A free spin first draws all windows, then
 * lays the wilds over them and collects sapphires, and only then pays, because the number of open
 * windows follows from the sapphires. A freed genie opens the action SuperPick, which leads to
 * JackpotPick, where the money is paid. What must last between requests lives in State1065, and
 * Extras reports it to the client.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1065;

/// <summary>
/// Kept from one request to the next; the picks and the free spins rely on it.
/// </summary>
public sealed class State1065 : MachineState
{
    public Pot Pot { get; set; } = new();

    /// <summary>What the first pick brings, from the spin that frees the genie.</summary>
    public int Wish { get; set; }

    /// <summary>
    /// Index into WildReels, drawn when free spins start and unchanged while they run.
    /// </summary>
    public int Wedge { get; set; }

    /// <summary>Collected in the running free spins.</summary>
    public int Sapphires { get; set; }

    /// <summary>
    /// Worked out from the sapphires and never stored, so the two can't disagree. Each threshold
    /// reached adds one window to the first.
    /// </summary>
    public int OpenWindows => 1 + SapphiresOfWindows.Count(needed => Sapphires >= needed);
}

/// <summary>All four windows spin in every free spin. One pays from the spin that opens it.</summary>
public sealed class Outcomes1065(MachineSheet sheet) : SheetMachine<State1065>(sheet)
{
    /// <summary>
    /// PrizeCoins is the position of the coins in the array that PayPick returns.
    /// </summary>
    const int PickPay = 1, PrizeCoins = 1;

    /// <summary>
    /// Weights are relative to the sum of the entries offered. PlayAction depends on that when it
    /// leaves entries out.
    /// </summary>
    static readonly (int Wish, int Weight)[] wishes = [(WithoutMini, 25), (Upgraded, 20), (TwoJackpots, 15), (OneJackpot, 40)];
    /// <summary>
    /// Grade 0 is the top jackpot with 1 in 1000. The lowest must stay last, because the wish
    /// without Mini cuts off the last entry.
    /// </summary>
    static readonly (int Grade, int Weight)[] grades = [(0, 1), (1, 14), (2, 85), (3, 280), (4, 620)];
    static readonly (int Wedge, int Weight)[] wedges = [(0, 18), (1, 24), (2, 2), (3, 1), (4, 1), (5, 24), (6, 22), (7, 6)];

    /// <summary>
    /// The second prize is read only under the wish for two jackpots, as PlayAction sends it only
    /// then.
    /// </summary>
    public override long ShownWinOf(string act, long[] extras) =>
        act == JackpotPick ? Prize.In(extras, PrizeCoins) + (Wish.In(extras) == TwoJackpots ? SecondPrize.In(extras, PrizeCoins) : 0) : 0;

    /// <summary>
    /// The first window is the round's own grid, so only three more are needed. All are drawn even
    /// while closed.
    /// </summary>
    protected override ReelSet[] FurtherWindowsOf(MachineState state) => state.IsInFreeSpins ? [.. Enumerable.Repeat(Set("free"), Windows - 1)] : [];

    protected override void DrawOtherSets(Round round)
    {
        base.DrawOtherSets(round);
        if (round.Kind != RoundKind.Free)
            return;
        State1065 own = Own(round);
        // Adding the masks works like joining them, since no cell belongs to two reels. A pattern
        // 01010 would hold reels 1 and 3.
        long held = Enumerable.Range(0, Main.ReelCount).Where(reel => WildReels[own.Wedge][reel] == '1').Sum(Main.MaskOf);
        round.Cells = Grid.With(round.Cells, held, Wild);
        // Wilds go on after the draw and cover what lay beneath, so a sapphire on a held reel
        // doesn't count. HasSapphires therefore looks only at the other reels.
        foreach (Window window in round.Windows)
            window.Cells = Grid.With(round.Wanted == Sapphires ? DrawUntil(round, cells => HasSapphires(round, cells)) : window.Cells, held, Wild);
        // OpenWindows is read anew on each pass. If window 0 opens the second window, the loop
        // goes on and collects from that one in the same spin. With all four open there is nothing
        // left to collect for.
        for (int window = 0; window < own.OpenWindows && own.OpenWindows < Windows; window++)
            Collect(round, Count(CellsOf(round, window), SymbolKinds.Jackpot));
    }

    protected override void PayWindow(Round round, Window window)
    {
        // Windows holds the further ones only, so index 0 is the second window and pays once two
        // are open.
        if (round.Windows.IndexOf(window) + 1 < Own(round).OpenWindows)
            base.PayWindow(round, window);
    }

    protected override void PayJackpots(Round round)
    {
        // The count is capped at the top: with TopJackpot at 9, 12 sapphires pay grade 0 like 9
        // do, and 5 pay grade 4.
        int sapphires = Math.Min(CountSapphires(round), TopJackpot);
        if (sapphires >= LeastJackpot)
            PayJackpot(round, TopJackpot - sapphires, MaskOf(round.Cells, SymbolKinds.Jackpot));
    }

    protected override void PlayFeatures(Round round)
    {
        State1065 own = Own(round);
        // A scripted scenario gets wedge 0, so its course doesn't depend on the dice.
        if (round.StartsFreeSpins)
            own.Wedge = own.ScenarioSteps.Count > 0 ? 0 : round.Dice.Pick(wedges);

        // The picks show the jackpots as the record has them, so none of them may just have been won.
        if (round.Kind != RoundKind.Paid || CountSapphires(round) >= LeastJackpot)
            return;
        // A requested genie empties the pot without feeding it. Otherwise the wilds feed it, and
        // the method ends here unless Feed reports true.
        if (WantsPot(round))
            own.Pot.Level = 0;
        else if (!own.Pot.Feed(round, Sheet1065.Pot, Count(round.Cells, SymbolKinds.Wild)))
            return;
        // Wishes must list the wishes by rising number from WithoutMini on, since the index is
        // added to it. A request that isn't among them gives -1 and leaves the choice to the
        // weights.
        own.Wish = Array.IndexOf(Wishes, round.Wanted) is >= 0 and int wanted ? wanted + WithoutMini : round.Dice.Pick(wishes);
        own.OpenAction = SuperPick;
    }

    protected override long[] PlayAction(Round round, string act, int[] extras)
    {
        RequireOpen(round, act);
        State1065 own = Own(round);
        ExtrasWriter reply = NewExtras().Set(Wish, own.Wish);
        // SuperPick only reveals the wish and opens JackpotPick; that one closes the chain with an
        // empty action, so it can't be played twice.
        own.OpenAction = act == SuperPick ? JackpotPick : "";
        if (act == SuperPick)
            return reply;

        // Reversed to put the lowest jackpot first, and read before PayPick takes one.
        if (own.Wish == Upgraded)
            reply.Set(UpgradedValues, Enumerable.Reverse(JackpotsAt(own, own.BetInForce)).Select(coins => coins * UpgradeFactor));
        // Without Mini the weights left add up to 380, so the grade above it comes with 280 in
        // 380.
        int first = round.Dice.Pick(own.Wish == WithoutMini ? grades[..^1] : grades);
        reply.Set(Prize, PayPick(round, first));
        // The first grade is left out, so the two jackpots differ.
        if (own.Wish == TwoJackpots)
            reply.Set(SecondPrize, PayPick(round, round.Dice.Pick(Array.FindAll(grades, other => other.Grade != first))));
        return reply;
    }

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        // The next free spins start to collect from nothing. Wedge stays and is drawn again when
        // they begin.
        Own(state).Sapphires = 0;
    }

    /// <summary>
    /// Gives the test a grid must pass to bring the wanted result. A wanted genie needs a wild to
    /// show where he comes from, and no jackpot, because PlayFeatures skips the pot from
    /// LeastJackpot sapphires on.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round)
    {
        bool hasWild(int[] cells) => Count(cells, SymbolKinds.Wild) > 0;
        return round.Wanted switch
        {
            Sapphires => cells => HasSapphires(round, cells),
            TenSapphires => cells => Count(cells, SymbolKinds.Jackpot) > TopJackpot,
            PotAndFreeSpins => cells => hasWild(cells) && FreeSpinsFor(round.State, cells) > 0 && JackpotOf(cells) < 0,
            _ => WantsPot(round) ? cells => hasWild(cells) && IsQuiet(round, cells) : base.FitFor(round),
        };
    }

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted switch
    {
        Sapphires or TenSapphires => id => id == Sapphire,
        PotAndFreeSpins => id => id == Scatter,
        _ => base.WelcomeFor(round),
    };

    protected override long[] Extras(MachineState state, Round? round)
    {
        State1065 own = Own(state);
        // Without a round, as on a return to the machine, the genie isn't reported as freed and
        // PotStep is the stored level. With one, the top level is sent, as the stored level may
        // already be back at 0.
        bool isFreed = round is not null && own.OpenAction == SuperPick;
        return NewExtras()
            .Set(PotStep, isFreed ? Sheet1065.Pot.TopLevel : own.Pot.Level).Set(PotTrigger, isFreed)
            .Set(SapphireCount, round is null ? 0 : CountSapphires(round)).Set(Wedge, own.Wedge).Set(WindowsOpen, own.OpenWindows)
            .Set(SapphiresNeeded, SapphiresOfWindows.Select(needed => (long)Math.Max(0, needed - own.Sapphires)));
    }

    /// <summary>
    /// Window 0 is the round's own grid, hence the shift by one for the others.
    /// </summary>
    static int[] CellsOf(Round round, int window) => window == 0 ? round.Cells : round.Windows[window - 1].Cells;

    static bool WantsPot(Round round) => round.Wanted == PotAndFreeSpins || Wishes.Contains(round.Wanted);

    static void Collect(Round round, int sapphires)
    {
        State1065 own = Own(round);
        // Compared with the number afterwards, so that two thresholds passed at once bring twice
        // the spins but a single mark, with the final number.
        int before = own.OpenWindows;
        own.Sapphires += sapphires;
        own.FreeTotal += (own.OpenWindows - before) * SpinsPerWindow;
        own.FreeLeft += (own.OpenWindows - before) * SpinsPerWindow;
        if (own.OpenWindows > before)
            round.Mark($"{own.OpenWindows} windows");
    }

    /// <summary>Two, on reels that aren't held.</summary>
    static bool HasSapphires(Round round, int[] cells) =>
        cells.Where((id, cell) => id == Sapphire && WildReels[Own(round).Wedge][cell % round.Reels.ReelCount] == '0').Count() == 2;

    /// <summary>
    /// Outside free spins only the main grid counts; in them, the sapphires of all open windows are
    /// added up.
    /// </summary>
    int CountSapphires(Round round) =>
        Enumerable.Range(0, round.Kind == RoundKind.Free ? Own(round).OpenWindows : 1).Sum(window => Count(CellsOf(round, window), SymbolKinds.Jackpot));

    long[] PayPick(Round round, int grade)
    {
        // Doubling applies to what the jackpot gave, after it is taken.
        long coins = TakeJackpot(round, grade) * (Own(round).Wish == Upgraded ? UpgradeFactor : 1);
        round.PayFeature(PickPay, coins);
        // The order is fixed for the client: the number of sapphires, the coins at PrizeCoins, and
        // the jackpot's value read after the payment.
        return [TopJackpot - grade, coins, JackpotAt(round.State, grade, round.State.BetInForce)];
    }
}
