namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1053;

/// <summary>The base reels and the card. The reels go by weights, since strips with all eight bombs at their true rarity would be endless.</summary>
public sealed partial class Outcomes1053(MachineSheet sheet) : SheetMachine<State1053>(sheet)
{
    const double BombChance = 0.006, FreeBombChance = 0.03, SpreadingBombChance = 0.024, ScatterChance = 0.0205, DropChance = 0.035, GameBallChance = 0.34;

    /// <summary>Bets below the gauge's never get mega or super free spins; their ordinary ones make up for most of that.</summary>
    const double OffGaugeBombChance = 0.044;

    const int MostTries = 20_000;

    /// <summary>What free spins win on average, in total bets.</summary>
    const double PlainWorth = 12, MegaWorth = 24.5, SuperWorth = 49;

    /// <summary>What every winning of free spins earns of all that a round of the arrow is worth.</summary>
    static readonly double share = Enumerable.Range(0, SuperStep).Average(WorthOf);

    static readonly (int, int)[] pictures = [(1, 15), (2, 15), (3, 13), (4, 13), (5, 11), (6, 10), (7, 9), (8, 8), (9, 6)];
    static readonly (int, int)[] bombs = [(71, 300), (72, 300), (73, 150), (74, 120), (75, 60), (76, 30), (77, 10), (78, 3)];
    static readonly (int, int)[] jackpotBalls = [(21, 1), (22, 8), (23, 60), (24, 300), (25, 630)];
    static readonly (int, int)[] wildMultiples = [(1, 76), (2, 16), (3, 6), (5, 2)];

    /// <summary>What a spin brings to the card.</summary>
    /// <param name="Spread">What the bombs add to their neighbours, by cell.</param>
    sealed record Landing(int[] Cells, List<(int Cell, int Symbol)> Dropped, Dictionary<int, long> Spread, Card1053 Before, Card1053 After);

    public override int ProgressOf(MachineState state) => Own(state).GaugeStep;

    protected override void PlayReels(Round round)
    {
        State1053 state = Own(round);
        if (state.OpenBingo is { } open)
        {
            PlayMiniGame(round, open);
            return;
        }

        Landing landing = round.Keep(DrawLanding(round));
        round.Cells = landing.Cells;
        PayLines(round);
        Card1053 card = state.CardInPlay();
        card.Balls = [.. landing.After.Balls];
        card.Multiples = [.. landing.After.Multiples];
        if (card.ListPayingCells() is { Count: > 0 } paying)
            StartBingo(round, card, paying);
        if (state.OpenBingo is null)
            PlayScatters(round, landing.Cells);
    }

    protected override int[] Draw(Round round) => DrawLanding(round).Cells;

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        Own(state).FreeCard = null;
    }

    static void PayLines(Round round)
    {
        PayGrid(round, round.Cells);
        int multiple = Scenario.Wins.ContainsKey(round.Wanted) ? 1 : round.Dice.Pick(wildMultiples);
        round.Keep(new WildDraw(multiple));
        foreach (SpinData.Pay pay in round.Pays.Where(pay => (pay.pos >> Centre & 1) != 0))
        {
            pay.mul = multiple;
            pay.pay *= multiple;
        }
    }

    /// <summary>Scatters that land with a mini game wait for the end of its bingo.</summary>
    void PlayScatters(Round round, int[] cells)
    {
        MachineState state = round.State;
        int spins = FreeSpinsFor(state, cells);
        if (spins > 0 && state.IsInFreeSpins)
        {
            state.FreeTotal += spins;
            state.FreeLeft += spins;
        }
        else if (spins > 0)
        {
            BeginFreeSpins(round, spins);
            MoveArrow(round);
        }
    }

    /// <summary>Nothing is credited before the last mini game of a bingo has ended.</summary>
    protected override void Settle(Round round, bool wasFree)
    {
        if (Own(round).OpenBingo is null)
            base.Settle(round, wasFree);
        else
            round.State.Held += round.Win;
    }

    static double WorthOf(int step) => step == 0 ? SuperWorth : MegaSteps.Contains(step) ? MegaWorth : PlainWorth;

    void MoveArrow(Round round)
    {
        State1053 state = Own(round);
        if (BenefitGrade(state) == 0)
            return;
        if (round.Wanted is Mega or Super)
            state.GaugeStep = (round.Wanted == Super ? SuperStep : MegaSteps.FirstOrDefault(step => step > state.GaugeStep, MegaSteps[0])) - 1;
        state.Fund ??= StepFund.After([.. Enumerable.Range(1, state.GaugeStep).Select(WorthOf)], share, state);
        state.GaugeStep = (state.GaugeStep + 1) % SuperStep;
        long averageBet = state.Fund.Pay(WorthOf(state.GaugeStep), share, state.Bet);
        if (state.GaugeStep > 0 && !MegaSteps.Contains(state.GaugeStep))
            return;

        round.Mark(state.GaugeStep == 0 ? Super : Mega);
        state.SeriesBet = averageBet;
        state.FreeCard = new();
        DropOn(state.FreeCard, DropCells.Length, round.Dice);
    }

    Landing DrawLanding(Round round)
    {
        for (int tries = 1; ; tries++)
        {
            Landing landing = TryLanding(round);
            if (IsPlayable(landing) && IsWanted(round, landing) || tries == MostTries)
                return landing;
        }
    }

    Landing TryLanding(Round round)
    {
        State1053 state = Own(round);
        Card1053 before = state.CardInPlay(), card = before.Copy();
        int[] cells = round.Forced is { Length: CellCount } ? DrawSet(round, Main) : DrawCells(round);
        cells[Centre] = Wild;

        // The first mega or super free spin brings the opening card instead.
        bool mayDrop = !IsOpening(state) && (round.Wants(Drops) || round.Wanted == "" && round.Dice.Hits(DropChance));
        List<(int, int)> dropped = mayDrop ? DropOn(card, round.Dice.Between(1, DropCells.Length), round.Dice) : [];
        Arrange(round, cells, card, dropped);

        Dictionary<int, long> spread = [];
        for (int cell = 0; cell < CellCount; cell++)
        {
            if (cells[cell] < FirstBomb)
                continue;
            card.Put(cell, cells[cell]);
            foreach (int neighbour in state.FreeCard is null ? [] : NeighboursOf(cell, state.GaugeStep == 0))
                spread[neighbour] = Math.Max(spread.GetValueOrDefault(neighbour), BombPays[cells[cell] - FirstBomb]);
        }

        foreach ((int cell, long multiple) in spread)
            card.Multiples[cell] += multiple;
        return new(cells, dropped, spread, before.Copy(), card);
    }

    static bool IsOpening(State1053 state) => state.FreeCard is not null && state.FreeTotal - state.FreeLeft == 1;

    double BombChanceOf(State1053 state) =>
        !state.IsInFreeSpins ? BombChance : state.FreeCard is not null ? SpreadingBombChance : BenefitGrade(state) == 0 ? OffGaugeBombChance : FreeBombChance;

    int[] DrawCells(Round round)
    {
        Dice dice = round.Dice;
        double bombChance = BombChanceOf(Own(round));
        int[] cells = new int[CellCount];
        for (int cell = 0; cell < CellCount; cell++)
            cells[cell] = round.Wanted == "" && dice.Hits(bombChance) ? dice.Pick(bombs) : dice.Pick(pictures);
        for (int column = 0; column < Side; column++)
            if (round.Wanted == "" && dice.Hits(ScatterChance * Side))
                cells[dice.Pick(BingoLines[column])] = Scatter;
        return cells;
    }

    /// <summary>Puts random symbols on empty cells, but not on the first one, which a refresh can't name.</summary>
    static List<(int Cell, int Symbol)> DropOn(Card1053 card, int count, Dice dice)
    {
        List<(int, int)> dropped = [];
        foreach (int cell in dice.Shuffled(Enumerable.Range(1, CellCount - 1).Where(cell => !card.IsMarked(cell))).Take(count))
        {
            int symbol = dice.Hits(GameBallChance) ? FirstGame + dice.Below(Games.Length) : dice.Hits(0.14) ? dice.Pick(jackpotBalls) : dice.Pick(bombs);
            card.Put(cell, symbol);
            dropped.Add((cell, symbol));
        }

        return dropped;
    }

    /// <summary>The extras can tell a player who comes back how far a game of two lines has got, but only when it is the bingo's one game.</summary>
    static bool IsPlayable(Landing landing)
    {
        int[] games = [.. landing.After.ListPayingCells().Where(landing.After.HasGame)];
        return games.Length <= 2 || games.Distinct().Count() == games.Length;
    }

    sealed record WildDraw(int Multiple);
}
