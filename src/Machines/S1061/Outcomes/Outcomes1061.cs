/*
 * Decides a spin in two steps: DrawPots chooses which pots burst, and the reels are then drawn to
 * match. Draw keeps the choice in the round as a Burst, and WelcomeFor and StartLink read it from
 * there, so it has to be kept before they run. StartLink turns the burst pots into spins, locks
 * and a step on the gauge, while PlayFeatures lets coins raise the pots' levels. Extras writes the
 * state out as numbers, some of which ShownWinOf reads back.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1061;

/// <summary>Chance decides first whether pots burst; the reels then show coins of their colours.</summary>
public sealed partial class Outcomes1061(MachineSheet sheet) : SheetMachine<State1061>(sheet)
{
    const int FewestCoins = 5;
    const double RiseChance = 0.06;

    /// <summary>By benefit grade: bets without the gauge and the best jackpots get more links in their place.</summary>
    static readonly double[] linkChances = [0.0146, 0.0142, 0.0138, 0.0115];

    /// <summary>
    /// The weights add up to 99, and the sets of more than one pot make 17 of them.
    /// </summary>
    static readonly (int Pots, int Weight)[] potWeights = [(Purple, 34), (Red, 28), (Blue, 20), (Purple | Red, 7), (Purple | Blue, 5), (Red | Blue, 4), (AllPots, 1)];

    public override int ProgressOf(MachineState state) => Own(state).Lanterns.Points;

    public override EnterData Enter(MachineState state, Dice dice) => LinkStrips.Resume(base.Enter(state, dice), state, LinkSet);

    protected override int[] CellsAtEntry(MachineState state) => state is { LinkLeft: > 0, LinkPlayed: 0 } ? state.CellsBelowLink : base.CellsAtEntry(state);

    /// <summary>
    /// The cells don't decide about a link; StartLink goes by the kept burst.
    /// </summary>
    protected override bool StartsLink(int[] cells) => false;

    protected override int[] Draw(Round round)
    {
        int pots = round.Keep(new Burst(DrawPots(round))).Pots;
        // Draws until the cells show the colours of the burst pots and enough link coins. Other
        // colours may show as well, but their pots don't burst.
        return pots == 0 ? base.Draw(round) : DrawUntil(round, cells => (PotsIn(cells) & pots) == pots && Count(cells, SymbolKinds.Link) >= FewestCoins);
    }

    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted == Coins ? cells => PotsIn(cells) == AllPots : base.FitFor(round);

    protected override Func<int, bool> WelcomeFor(Round round) => round.Find<Burst>().Pots != 0 ? id => Is(id, SymbolKinds.Link) : base.WelcomeFor(round);

    protected override void StartLink(Round round)
    {
        State1061 state = Own(round);
        state.BurstPots = round.Find<Burst>().Pots;
        if (state.BurstPots == 0)
            return;
        if (IsGaugeOpen(round) && state.Lanterns.Add(state, 1, GaugeSteps))
        {
            round.Mark(Super);
            state.Lanterns.PlayInPlaceOfPlainFeature(state);
        }
        // Blue starts with zeros, which means open rows. Otherwise the table is copied, so that
        // CountDown changes the state and not CoinsOfRows.
        state.Locks = (state.BurstPots & Blue) != 0 ? new int[LockedRows] : [.. CoinsOfRows];
        BeginLink(round);
        // Set after BeginLink, so that the count for the burst pots is the one that stands.
        state.LinkLeft = SpinsOf(state);
    }

    protected override void PlayFeatures(Round round)
    {
        int[] levels = Own(round).Levels;
        // Each coin with a pot gets its own try, so three purple coins raise a pot that is still
        // low with a chance of 1 - 0.94 cubed, about 17%.
        foreach (int pot in round.Cells.Select(PotOf).Where(pot => pot != 0).Select(int.Log2))
            if (levels[pot] < TopPotLevel && (round.Wanted == Coins || round.Dice.Hits(RiseChance)))
                levels[pot]++;
    }

    protected override void Amend(Round round) => LinkStrips.Announce(round.Record, LinkSet, Main);

    protected override long[] Extras(MachineState state, Round? round)
    {
        State1061 own = Own(state);
        return NewExtras()
            .Set(PotLevels, own.Levels).Set(Sheet1061.Gauge, own.Lanterns.Points).Set(AverageBet, state.SeriesBet).Set(Pots, own.BurstPots)
            .Set(HeldCount, own.Board.Count).Set(LockedCount, own.Locks.Count(coins => coins > 0)).Set(RowCounts, own.Locks).Set(KeyCount, KeyWorth)
            .Set(Values, Run(coin => coin.Value)).Set(Upgrades, Run(coin => coin.Added)).Set(Prizes, Run(coin => coin.Prize))
            .Set(UpgradeIds, Enumerable.Range(0, LinkCells).Select(cell => (long)own.Firecrackers.GetValueOrDefault(cell)));

        // A cell without a held coin gives 0, which keeps positions in the run equal to cell
        // numbers.
        IEnumerable<long> Run(Func<State1061.HeldCoin, long> value) =>
            Enumerable.Range(0, LinkCells).Select(cell => own.Board.TryGetValue(cell, out State1061.HeldCoin? coin) ? value(coin) : 0);
    }

    static int PotsIn(int[] cells) => cells.Aggregate(0, (pots, id) => pots | PotOf(id));

    static int SpinsOf(State1061 state) => (state.BurstPots & Purple) != 0 ? PurpleSpins : Spins;

    bool IsGaugeOpen(Round round) => BenefitGrade(round.State) >= UnlockBet || round.Wanted == Super;

    int DrawPots(Round round)
    {
        State1061 state = Own(round);
        if (round.Forced is not null)
            return 0;
        // Has to come before the test in the last line, which bursts the three pots when the gauge
        // is one step short; the lantern in StartLink then fills it.
        if (round.Wanted == Super)
            state.Lanterns.FillAlmost(state, GaugeSteps);
        int pots = round.Wanted switch
        {
            Scenario.Link => round.Dice.Pick(potWeights),
            PurpleLink or Scenario.FullLink => Purple,
            RedLink => Red,
            BlueLink => Blue,
            TwoPots => Purple | Red,
            Super => AllPots,
            "" when round.Dice.Hits(linkChances[BenefitGrade(state)]) => round.Dice.Pick(potWeights),
            _ => 0,
        };
        if (pots == 0)
            return 0;
        round.Grant();
        return IsGaugeOpen(round) && state.Lanterns.Points == GaugeSteps - 1 ? AllPots : pots;
    }

    readonly record struct Burst(int Pots);
}
