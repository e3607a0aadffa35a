namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1047;
using static Pelmora.Contract.Trail1047;

public sealed class State1047 : MachineState
{
    /// <summary>The order of the step that the player stands on.</summary>
    public int Step { get; set; }

    /// <summary>It stays full during the free spins that it has led to.</summary>
    public Gauge Gauge { get; set; } = new();

    /// <summary>Null until the next step is reached.</summary>
    public StepFund? Fund { get; set; }

    /// <summary>By step: the spins that its wheel has added.</summary>
    public int[] WheelSpins { get; set; } = new int[Steps];

    /// <summary>By stage: which of its steps multiplies, from 0.</summary>
    public int[] MultiplierSteps { get; set; } = [1, 1, 2, 3, 2];
}

/// <summary>Diamonds walk the trail, whose prizes go by the average bet. Scatters count in a run from the left.</summary>
public sealed class Outcomes1047(MachineSheet sheet) : SheetMachine<State1047>(sheet)
{
    static readonly (int Value, int Weight)[] innerWedges = [(1, 20), (2, 8), (1, 20), (3, 3), (1, 20), (2, 8), (1, 20), (4, 1)];

    static readonly (int Value, int Weight)[] outerWedges = [(3, 20), (10, 9), (4, 20), (20, 3), (5, 20), (8, 13), (6, 14), (50, 1)];

    /// <summary>By stage, in total bets: what one of the free spins at its end wins on average. They begin with more wilds in each.</summary>
    static readonly double[] spinWorths = [2.48, 2.64, 5.54, 12.97, 13.12];

    /// <summary>What every gauge earns: a part of all that a whole trail is worth.</summary>
    static readonly double share = Enumerable.Range(0, Stages).Sum(stage =>
    {
        int steps = EndOf(stage) - StepsBefore(stage);
        return steps * Dice.Mean(outerWedges) + (SpinsAtEnd(stage) + steps * Dice.Mean(innerWedges)) * spinWorths[stage];
    }) / Steps;

    /// <summary>The gauge has filled on this spin.</summary>
    sealed record Arrival(long Bet);

    sealed record WheelResult(int Factor, int Inner, int Outer);

    public override int ProgressOf(MachineState state) => Own(state).Step;

    public override long ShownWinOf(SpinData record, int feature) => PotStart.In(record.extras) == 1 && Mode.In(record.extras) == 0
        ? OuterValues.In(record.extras, (int)OuterStop.In(record.extras)) * (BetSum.In(record.extras) / BetCount.In(record.extras)) : 0;

    protected override ReelSet ReelsOf(MachineState state) => BenefitGrade(state) > 0 ? Main : Set(LockedSet);

    /// <summary>The client lays the sticky wilds over them itself.</summary>
    protected override int[] CellsAtEntry(MachineState state) => state.Cells;

    protected override int FreeSpinsFor(MachineState state, int[] cells) =>
        SpinsPerScatter * Grid.CellsOf(RunOf(cells)).Sum(cell => cells[cell] == DoubleScatter ? 2 : 1);

    protected override bool IsQuiet(Round round, int[] cells) => base.IsQuiet(round, cells) && !Fills(round, cells);

    /// <summary>The bar begins anew for a step of the trail, so the spin that reaches one wins nothing else.</summary>
    protected override bool Suits(Round round, int[] cells) => !Fills(round, cells) || WinsNothing(round, cells);

    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        Scenario.FreeSpins => cells => RunOf(cells) != 0 && !Fills(round, cells),
        Retrigger => cells => (RunOf(cells) & round.State.Sticky.Mask()) != 0,
        LongRun => cells => FreeSpinsFor(round.State, cells) > 7 * SpinsPerScatter && !Fills(round, cells),
        _ when WantedSteps(round) is not null => cells => Count(cells, SymbolKinds.Bonus) > 1 && WinsNothing(round, cells),
        _ => base.FitFor(round),
    };

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted is Retrigger or LongRun ? id => Is(id, SymbolKinds.Scatter) : base.WelcomeFor(round);

    protected override void PlayFeatures(Round round)
    {
        State1047 state = Own(round);
        state.Sticky.Hold(round.Cells, RunOf(round.Cells) & Grid.MaskOf(round.Cells, GoldScatter), StickyWild);
        if (round.Kind == RoundKind.Paid)
            Collect(round);
        else if (state.FreeLeft == 0 && state.Step == Steps)
            LayNewTrail(round);
    }

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        if (state.SeriesBet == 0)
            return;
        Own(state).Gauge.Clear();
        Own(state).Step %= Steps;
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        State1047 own = Own(state);
        Arrival? arrival = round?.Find<Arrival>();
        int points = arrival is null ? own.Gauge.Points : Goal, bets = Math.Max(1, points);
        ExtrasWriter extras = NewExtras()
            .Set(StageWilds, Enumerable.Range(0, Stages).Select(WildsOf)).Set(MultiplierSteps, own.MultiplierSteps).Set(Multipliers, Enumerable.Repeat<long>(WheelFactor, Stages))
            .Set(StepOrder, own.Step).Set(Collected, SpinsOf(own, EndOf(StageOf(Math.Min(own.Step + 1, Steps)))))
            .Set(StepSpins, Enumerable.Range(1, Steps).Select(order => (long)SpinsOf(own, order)))
            .Set(GaugeCount, points).Set(GaugeTotal, Goal).Set(BetCount, bets).Set(BetSum, bets * (arrival?.Bet ?? AverageBetOf(own)))
            .Set(StickyMask, state.Sticky.Mask()).Set(PotStart, arrival is not null).Set(Mode, !state.IsInFreeSpins ? 0 : state.SeriesBet > 0 ? PotMode : ScatterMode);
        return round?.Find<WheelResult>() is not { } wheel ? extras : extras
            .Set(InnerValues, innerWedges.Select(wedge => (long)wedge.Value * wheel.Factor)).Set(InnerStop, wheel.Inner)
            .Set(OuterValues, outerWedges.Select(wedge => (long)wedge.Value * wheel.Factor)).Set(OuterStop, wheel.Outer);
    }

    /// <summary>The chosen bet counts for the next step's average.</summary>
    protected override long[] BetExtras(MachineState state) => Extras(state, null);

    /// <summary>What a step's wheel has added, or all that waits at the end of a stage.</summary>
    static int SpinsOf(State1047 state, int order) =>
        !EndsStage(order) ? state.WheelSpins[order - 1] : SpinsAtEnd(StageOf(order)) + state.WheelSpins[StepsBefore(StageOf(order))..order].Sum();

    static int SpinsAtEnd(int stage) => stage == Stages - 1 ? EpicSpins : MegaSpins;

    /// <summary>In total bets, once the gauge has led to it. A wheel's own spins are paid at the end of the stage.</summary>
    static double WorthOf(State1047 state, int order) =>
        EndsStage(order) ? SpinsOf(state, order) * spinWorths[StageOf(order)] : Dice.Mean(outerWedges) * (Multiplies(state, order) ? WheelFactor : 1);

    /// <summary>By which the next step would pay if the gauge were full now, or by which the last one is paying.</summary>
    static long AverageBetOf(State1047 state) =>
        state.SeriesBet > 0 ? state.SeriesBet : FundOf(state).AverageBet(WorthOf(state, state.Step % Steps + 1), share, state.Gauge.AverageBet(state));

    static StepFund FundOf(State1047 state) =>
        state.Fund ?? StepFund.After([.. Enumerable.Range(1, state.Step).Select(order => WorthOf(state, order))], share, state);

    static bool Multiplies(State1047 state, int order) => order == StepsBefore(StageOf(order)) + state.MultiplierSteps[StageOf(order)] + 1;

    static Func<int, bool>? WantedSteps(Round round) => round.Wanted switch
    {
        Wheel or DoubleWheel => order => !EndsStage(order) && Multiplies(Own(round), order) == (round.Wanted == DoubleWheel),
        Mega or Epic => order => EndsStage(order) && order == Steps == (round.Wanted == Epic),
        _ => null,
    };

    static void TurnWheel(Round round, long bet)
    {
        State1047 state = Own(round);
        WheelResult wheel = round.Keep(new WheelResult(Multiplies(state, state.Step) ? WheelFactor : 1, StopOf(innerWedges), StopOf(outerWedges)));
        state.WheelSpins[state.Step - 1] = innerWedges[wheel.Inner].Value * wheel.Factor;
        round.PayFeature(WheelPay, outerWedges[wheel.Outer].Value * wheel.Factor * bet);
        state.Gauge.Clear();

        int StopOf((int Value, int Weight)[] wedges) => round.Dice.Pick([.. wedges.Select((wedge, i) => (i, wedge.Weight))]);
    }

    /// <summary>The last record of the epic spins already tells the next trail, which the client shows right after them.</summary>
    static void LayNewTrail(Round round)
    {
        Array.Clear(Own(round).WheelSpins);
        Own(round).MultiplierSteps = [.. Enumerable.Range(0, Stages).Select(stage => round.Dice.Below(EndOf(stage) - StepsBefore(stage) - 1))];
    }

    /// <summary>The wheels that a scenario jumps over have been won as well.</summary>
    static void Approach(Round round, Func<int, bool> suits)
    {
        State1047 state = Own(round);
        state.Step = Enumerable.Range(state.Step, Steps).Select(step => step % Steps).First(step => suits(step + 1));
        state.Gauge.FillAlmost(state, Goal);
        state.Fund = null;
        foreach (int order in Enumerable.Range(1, state.Step).Where(order => !EndsStage(order) && state.WheelSpins[order - 1] == 0))
            state.WheelSpins[order - 1] = round.Dice.Pick(innerWedges) * (Multiplies(state, order) ? WheelFactor : 1);
    }

    void Collect(Round round)
    {
        State1047 state = Own(round);
        if (WantedSteps(round) is { } suits)
            Approach(round, suits);
        if (!state.Gauge.Add(state, Count(round.Cells, SymbolKinds.Bonus), Goal))
            return;
        state.Fund = FundOf(state);
        state.Step++;
        Arrival arrival = round.Keep(new Arrival(state.Fund.Pay(WorthOf(state, state.Step), share, state.Gauge.AverageBet(state))));
        if (!EndsStage(state.Step))
        {
            TurnWheel(round, arrival.Bet);
            return;
        }
        round.Mark(state.Step == Steps ? Epic : Mega);
        state.SeriesBet = arrival.Bet;
        state.Sticky.Hold(round.Cells, WildsOf(StageOf(state.Step)), StickyWild);
        BeginFreeSpins(round, SpinsOf(state, state.Step));
    }

    bool Fills(Round round, int[] cells) => round.Kind == RoundKind.Paid && Own(round).Gauge.Points + Count(cells, SymbolKinds.Bonus) >= Goal;

    bool WinsNothing(Round round, int[] cells) => RunOf(cells) == 0 && LineWin(round, cells) == 0;

    /// <summary>The scatters on the reels in a row from the left, if those are enough.</summary>
    long RunOf(int[] cells)
    {
        long scatters = MaskOf(cells, SymbolKinds.Scatter), run = 0;
        int reel = 0;
        for (; reel < Main.ReelCount && (scatters & Main.MaskOf(reel)) is not 0 and var found; reel++)
            run |= found;
        return reel >= ScatterReels ? run : 0;
    }
}
