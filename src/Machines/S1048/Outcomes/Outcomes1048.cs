namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1048;

/// <summary>Stars and wands that pay anywhere, and the pot with its pick.</summary>
public sealed partial class Outcomes1048(MachineSheet sheet) : SheetMachine<Outcomes1048.Memory>(sheet)
{
    const int LeastPaying = 3, MagicGrade = 0;

    /// <summary>In total bets. The richer the bubbles in the pot are, the more seldom it boils over, so no pot is worth waiting for.</summary>
    const double PickWorthOfAWild = 0.19;

    const double RiseChance = 0.06, ShuffleChance = 0.07, StaysInPotChance = 0.72;

    static readonly (int Number, int Weight)[] pickWeights = [(5, 600), (6, 250), (7, 70), (8, 15), (9, 3)];

    public sealed class Memory : MachineState
    {
        /// <summary>The numbers of the bubbles in the pot. The best one never leaves it.</summary>
        public int[] InPot { get; set; } = [9, 7, 6, 5];

        /// <summary>Those that have been won, and lie dark beside the pot until they come back into it.</summary>
        public int[] Dimmed { get; set; } = [];

        public int PotLevel { get; set; }

        public bool HasLinkPaid { get; set; }

        /// <summary>As the record tells it.</summary>
        public long[] DescribePot() =>
            [InPot.Length, .. InPot.Concat(AllNumbers.Except(InPot)).Select(number => (long)number + (Dimmed.Contains(number) ? StateFactor : 0))];
    }

    static IEnumerable<int> AllNumbers => pickWeights.Select(kind => kind.Number);

    protected override bool IsQuiet(Round round, int[] cells) => !StartsLink(cells) && CountOf(cells, Star) < LeastPaying && CountOf(cells, Magic) < LeastPaying;

    /// <summary>One jackpot at a time, and no row that is full before the link's first spin.</summary>
    protected override bool Suits(Round round, int[] cells) =>
        !(JackpotOf(cells) >= 0 && CountOf(cells, Magic) >= WandsForMagic) && !(StartsLink(cells) && BubbleRows.FullCells(Holding(Sunk(cells))).Length > 0);

    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        Scenario.Link => cells => StartsLink(cells) && Suits(round, cells),
        TallWilds => cells => IsQuiet(round, cells) && CountOf(cells, Wild) >= 5 && LineWin(round, cells) > 0,
        _ when IsPickWanted(round) => cells => IsQuiet(round, cells) && cells.Contains(Wild),
        _ => base.FitFor(round) is { } fits ? cells => fits(cells) && Suits(round, cells) : null,
    };

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted == TallWilds ? id => id == Wild : base.WelcomeFor(round);

    protected override int[] Draw(Round round)
    {
        (int stars, int wands) =
            round.Wants(Stars) ? (4, 0) : round.Wants(Wands) ? (0, 4) : round.Wants(StarsAndMagic) ? (3, WandsForMagic) : round.Wants(WandsAndJackpot) ? (5, 3)
            : round.Wants(Scenario.JackpotNamed(Sheet.Jackpots[MagicGrade].Name)) ? (0, WandsForMagic) : (0, 0);
        if (stars + wands == 0)
            return base.Draw(round);

        // Wands along the top row, stars along the bottom one, and nothing that makes a line.
        return [.. Enumerable.Range(0, Main.CellCount).Select(cell => cell < wands ? Magic : cell >= Main.CellCount - stars ? Star : 1 + cell % BubbleRows.Columns)];
    }

    protected override void PayJackpots(Round round)
    {
        PayCount(round, Star, QuickPay, StarPays, JackpotOf(round.Cells));
        PayCount(round, Magic, MagicPay, WandPays, CountOf(round.Cells, Magic) >= WandsForMagic ? MagicGrade : -1);
    }

    protected override void PlayFeatures(Round round)
    {
        Memory state = Own(round);
        int wilds = CountOf(round.Cells, Wild);
        if (IsPickWanted(round))
        {
            state.InPot = round.Wanted == LastBubble ? [BestNumber] : [.. AllNumbers];
            state.Dimmed = [];
        }

        (int Number, int Weight)[] kinds = Array.FindAll(pickWeights, kind => state.InPot.Contains(kind.Number));
        double worth = kinds.Sum(kind => kind.Weight * Sheet.Jackpots[NumberAndGrade - kind.Number].Start) / kinds.Sum(kind => kind.Weight);
        bool mayPick = state.LinkLeft == 0 && round.Pays.TrueForAll(pay => pay.jp < 0);
        if (IsPickWanted(round) || mayPick && round.Happens(Pick, wilds * PickWorthOfAWild / worth))
            PlayPick(round, AllNumbers.FirstOrDefault(number => round.Wanted == PickOf(number), round.Dice.Pick(kinds)));
        else if (state.PotLevel < FullPot - 1 && round.Dice.Hits(wilds * RiseChance))
            state.PotLevel++;
        else if (round.Dice.Hits(ShuffleChance))
            Shuffle(round);
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        Memory own = Own(state);
        ExtrasWriter extras = NewExtras().Set(PotAfterPick, own.DescribePot());
        return round?.Find<PlayedPick>() is { } pick
            ? extras.Set(Sheet1048.Pot, pick.Pot).Set(Picks, [.. pick.Numbers.Select(number => StateFactor + number)]).Set(PotLevel, FullPot)
            : extras.Set(Sheet1048.Pot, own.DescribePot()).Set(PotLevel, own.PotLevel);
    }

    static int CountOf(int[] cells, int symbol) => cells.AsSpan().Count(symbol);

    static bool IsPickWanted(Round round) => round.Wanted == LastBubble || round.Wanted.StartsWith(Pick, StringComparison.Ordinal);

    static void Shuffle(Round round)
    {
        Memory state = Own(round);
        state.InPot = [.. AllNumbers.Where(number => number == BestNumber || round.Dice.Hits(StaysInPotChance))];
        state.Dimmed = [.. state.Dimmed.Except(state.InPot)];
    }

    void PayCount(Round round, int symbol, int feature, int[] pays, int grade)
    {
        long mask = Grid.MaskOf(round.Cells, symbol);
        int count = CountOf(round.Cells, symbol);
        if (grade >= 0)
            PayJackpot(round, grade, mask, feature);
        else if (count >= LeastPaying)
            round.PayFeature(feature, pays[count - LeastPaying] * round.State.BetInForce, mask);
    }

    /// <summary>The won bubble leaves the pot; the best one brings all of them back instead.</summary>
    void PlayPick(Round round, int number)
    {
        Memory state = Own(round);
        round.Keep(new PlayedPick(state.DescribePot(), PickPlan.Match(round.Dice, number, state.InPot).Picks));
        PayJackpot(round, NumberAndGrade - number, 0, PickPay);
        state.PotLevel = 0;
        state.InPot = number == BestNumber ? [.. AllNumbers] : [.. state.InPot.Except([number])];
        state.Dimmed = number == BestNumber ? [] : [.. state.Dimmed, number];
    }

    /// <param name="Pot">As it was before.</param>
    sealed record PlayedPick(long[] Pot, int[] Numbers);
}
