namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1042;

/// <summary>Piñatas that get their prizes only at the end of the link, by the size that they have grown to.</summary>
public sealed class Outcomes1042(MachineSheet sheet) : SheetMachine<Outcomes1042.Memory>(sheet)
{
    /// <summary>So that a cell is left to turn even beside a golden block.</summary>
    const int MostAtStart = 10;

    const double PotRiseChance = 0.05, JackpotChance = 0.14;

    /// <summary>A jackpot's grade is this less the stars that win it.</summary>
    const int MostStars = 10;

    /// <summary>In tenths of the bet, for a single piñata.</summary>
    static readonly (int Tenths, int Weight)[] coins = [(5, 16), (10, 32), (15, 22), (20, 16), (30, 9), (50, 4), (100, 1)];

    /// <summary>What a coin prize is multiplied by in a piñata of one, two or three cells, in halves.</summary>
    static readonly int[] halvesBySize = [0, 2, 5, 8];

    /// <summary>The fewest stops on the reel of a larger piñata, which can have one more, and what their coin prizes are multiplied by.</summary>
    static readonly Dictionary<int, (int Stops, int Factor)> reelsBySize = new()
    {
        [4] = (3, 3),
        [6] = (4, 3),
        [8] = (5, 4),
        [9] = (5, 4),
        [10] = (6, 4),
        [12] = (7, 5),
        [15] = (8, 10),
    };

    static readonly (int Grade, int Weight)[] jackpotGrades = [(5, 40), (4, 24), (3, 12), (2, 6), (1, 3)];

    public sealed class Memory : MachineState
    {
        public int PotStep { get; set; }

        public Gauge Gauge { get; set; } = new();

        /// <summary>Those of more than one cell; in a super link the golden one first.</summary>
        public long[] Grown { get; set; } = [];

        /// <summary>For a scenario: every reel of prizes holds its best jackpot.</summary>
        public bool PromisesJackpot { get; set; }

        public bool IsSuper => Gauge.Points == GaugeGoal;
    }

    public override int ProgressOf(MachineState state) => ((Memory)state).Gauge.Points;

    public override EnterData Enter(MachineState state, Dice dice) => LinkStrips.Resume(base.Enter(state, dice), state, LinkSet);

    public override long ShownWinOf(SpinData record, int feature) =>
        record is { link_respin_cnt: > 0, link_respin: 0 } ? PinataPrize.ListIn(record.extras!.Skip(GaugeCount.End))!.Sum(prize => prize.Coins) : 0;

    protected override void Amend(Round round) => LinkStrips.Announce(round.Record, LinkSet, Main, round.State.IsInFreeSpins);

    protected override int[] CellsAtEntry(MachineState state) => state.Cells;

    /// <summary>One feature at a time.</summary>
    protected override bool Suits(Round round, int[] cells) =>
        Count(cells, SymbolKinds.Link) <= MostAtStart && new[] { StartsLink(cells), FreeSpinsFor(round.State, cells) > 0, JackpotOf(cells) >= 0 }.Count(isWon => isWon) <= 1;

    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted is Scenario.Link or Scenario.FullLink or SuperLink
        ? cells => Count(cells, SymbolKinds.Link) == Sheet.Link!.Needed && Suits(round, cells)
        : base.FitFor(round) is { } fits ? cells => fits(cells) && Suits(round, cells) : null;

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted == SuperLink ? id => id == Pinata : base.WelcomeFor(round);

    protected override Coin CoinOf(Round round, int symbol) => new(1);

    protected override void StartLink(Round round)
    {
        if (!StartsLink(round.Cells))
            return;
        Memory state = Own(round);
        BeginLink(round);
        state.PotStep = 0;
        if (round.Wants(SuperLink))
            state.Gauge.FillAlmost(state, GaugeGoal);
        if (!state.Gauge.Add(state, 1, GaugeGoal))
            return;
        round.Mark(SuperLink);
        state.Grown = [round.Dice.Pick([.. Array.Find(PinataBlocks.Kinds, kind => kind.Cells == PinataBlocks.LeastWithReel)!.Places])];
        state.LinkLeft += SuperRespins;
        foreach (int cell in Grid.CellsOf(state.Grown[0]))
            Land(round, cell, Pinata);
    }

    protected override void PlayFeatures(Round round)
    {
        Memory state = Own(round);
        if (state.LinkLeft == 0 && state.PotStep < TopPotStep && round.Dice.Hits(PotRiseChance * Count(round.Cells, SymbolKinds.Wild)))
            state.PotStep++;
    }

    protected override int[] DrawLink(Round round)
    {
        // Six cells to the left and a column to the right; for a jackpot, nine in the middle.
        const long Several = 0b10000_10111_10111, Middle = 0b01110_01110_01110;
        int[] cells = base.DrawLink(round);
        Own(round).PromisesJackpot |= round.Wants(BlockJackpot);
        return Grid.With(cells, round.Wants(Blocks) ? Several : round.Wants(BlockJackpot) ? Middle : 0, Pinata);
    }

    protected override void AfterLandings(Round round)
    {
        Memory state = Own(round);
        long golden = state.IsSuper ? state.Grown[0] : 0;
        state.Grown = [.. BlocksOf(state).Where(block => PinataBlocks.SizeOf(block) > 1).OrderBy(block => (block & golden) == 0)];
    }

    protected override void PayLink(Round round)
    {
        Memory state = Own(round);
        PinataPrize[] prizes = [.. BlocksOf(state).Select(block => DrawPrize(round, block)).OrderBy(prize => prize.HasReel)];
        round.PayFeature(LinkFeature, round.Keep(prizes).Sum(prize => prize.Coins));
        if (IsLinkFull(state))
            round.Mark(Scenario.FullLink);
        if (state.IsSuper)
            state.Gauge.Clear();
        state.Grown = [];
        state.PromisesJackpot = false;
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        Memory own = Own(state);
        return NewExtras().Set(PotStep, own.PotStep).Set(GaugeCount, own.Gauge.Points)
            .Append(round?.Find<PinataPrize[]>() is { } prizes ? [.. prizes.SelectMany(prize => prize.Write())] : own.Grown);
    }

    static long[] BlocksOf(Memory state) => PinataBlocks.Merge(Grid.MaskOf(state.LinkCells, Pinata), state.Grown);

    PinataPrize DrawPrize(Round round, long block)
    {
        const int Tenths = 10;
        Memory state = Own(round);
        int size = PinataBlocks.SizeOf(block);
        long bet = state.BetInForce;
        if (size < PinataBlocks.LeastWithReel)
            return new(block, PinataBlocks.KindOf(block)!.Id, [(0, round.Dice.Pick(coins) * halvesBySize[size] * bet / (2 * Tenths))]);

        // What the golden block pays beyond a plain one was earned by all ten links of the gauge, and goes by their bets.
        bool isGolden = state.IsSuper && block == state.Grown[0];
        if (isGolden)
            bet += (SuperMultiplier - 1) * state.Gauge.AverageBet(state);
        (int fewestStops, int factor) = reelsBySize[size];
        (long, long)[] stops = [.. Enumerable.Range(0, fewestStops + round.Dice.Between(0, 1)).Select(_ => ((long)PinataPrize.CoinId, round.Dice.Pick(coins) * factor * bet / Tenths))];
        int best = MostStars - PinataBlocks.AvailableJackpot(size);
        if (state.PromisesJackpot || round.Dice.Hits(JackpotChance))
        {
            int grade = state.PromisesJackpot ? best : round.Dice.Pick(Array.FindAll(jackpotGrades, jackpot => jackpot.Grade >= best));
            stops[round.Dice.Below(stops.Length)] = (PinataPrize.FirstJackpotId + grade, TakeJackpot(round, grade));
        }

        return new(block, isGolden ? 1 : 0, stops);
    }
}
