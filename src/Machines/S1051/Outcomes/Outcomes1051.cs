namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1051;

public sealed class State1051 : MachineState
{
    public Gauge Gauge { get; set; } = new();

    /// <summary>Null until free spins are won.</summary>
    public StepFund? Fund { get; set; }

    /// <summary>By mini slot: the spins that it was given, and those that are left.</summary>
    public int[] MiniSpins { get; set; } = new int[DiamondJackpots.Length];

    public int[] MiniSpinsLeft { get; set; } = new int[DiamondJackpots.Length];

    public long MiniWin { get; set; }

    /// <summary>What has won the mini slots.</summary>
    public int[] CellsBelow { get; set; } = [];

    /// <summary>By mini slot: what bets have added to its jackpot, in total bets.</summary>
    public double[] DiamondGrowth { get; set; } = new double[DiamondJackpots.Length];

    /// <summary>The same in coins.</summary>
    public double[] GrowthCoins { get; set; } = [];

    public bool IsSuper => Gauge.Points == FullGauge;
}

/// <summary>The spins of the mini slots are respins on reels of their own, paid together.</summary>
public sealed class Outcomes1051(MachineSheet sheet) : SheetMachine<State1051>(sheet)
{
    const int FewestBucks = 3;

    /// <summary>What free spins win on average, in total bets.</summary>
    const double PlainWorth = 25, SuperWorth = 60;

    /// <summary>What each of the ten winnings that light the gauge earns of all that they are worth.</summary>
    const double Share = (PlainWorth * (FullGauge - 1) + SuperWorth) / FullGauge;

    /// <summary>The middle row of a mini slot.</summary>
    const long MiniLine = 0b111_000;

    ReelSet Mini => Set("mini");

    public override int ProgressOf(MachineState state) => Own(state).Gauge.Points;

    /// <summary>The client sets the base reels up first, and takes those of the mini slots from the waiting strips.</summary>
    public override EnterData Enter(MachineState state, Dice dice)
    {
        EnterData record = base.Enter(state, dice);
        if (state.RespinsLeft == 0)
            return record;
        record.reels = BaseStrips(state);
        record.next_reels = Mini.Texts(false);
        return record.WithGridBelow(Own(state).CellsBelow);
    }

    protected override ReelSet ReelsOf(MachineState state) => state.RespinsLeft > 0 ? Mini : BaseReelsOf(state);

    /// <summary>
    /// The last spin of mini slots that have won nothing wins. The free spins that fill the gauge bring no mini slots along, for these would
    /// be paid by their average bet.
    /// </summary>
    protected override bool Suits(Round round, int[] cells) =>
        round.Kind == RoundKind.Respin ? round.State.RespinsLeft > 0 || Own(round).MiniWin > 0 || MiniRowOf(LineOf(cells)) >= 0
        : !(StartsMinis(cells) && FreeSpinsFor(round.State, cells) > 0 && round.Kind == RoundKind.Paid && Own(round).Gauge.Points == FullGauge - 1);

    protected override void PayReels(Round round)
    {
        if (round.Kind == RoundKind.Respin)
        {
            PlayMiniSpin(round);
            return;
        }
        base.PayReels(round);
        if (BuckPays.ElementAtOrDefault(Count(round.Cells, SymbolKinds.Jackpot) - FewestBucks) is > 0 and double bets)
            round.PayFeature(BucksPay, (long)(bets * round.State.BetInForce), MaskOf(round.Cells, SymbolKinds.Jackpot));
    }

    protected override void StartRespins(Round round)
    {
        if (!StartsMinis(round.Cells))
            return;
        State1051 own = Own(round);
        own.MiniSpins = CountDiamonds(round.Cells);
        own.MiniSpinsLeft = [.. own.MiniSpins];
        own.MiniWin = 0;
        own.CellsBelow = round.Cells;
        BeginRespins(round, own.MiniSpins.Sum());
    }

    protected override void PlayFeatures(Round round)
    {
        State1051 own = Own(round);
        if (round.Kind != RoundKind.Paid)
            return;
        own.GrowthCoins = FeedPots(own.DiamondGrowth, own.GrowthCoins, DiamondJackpots.Select(jackpot => jackpot.Growth), own.Bet);
        if (!round.StartsFreeSpins || BenefitGrade(own) == 0)
            return;
        if (round.Wanted == SuperFreeSpins)
            own.Gauge.FillAlmost(own, FullGauge);
        own.Fund ??= StepFund.After([.. Enumerable.Repeat(PlainWorth, own.Gauge.Points)], Share, own);
        bool isSuper = own.Gauge.Add(own, 1, FullGauge);
        long averageBet = own.Fund.Pay(isSuper ? SuperWorth : PlainWorth, Share, own.Bet);
        if (!isSuper)
            return;
        own.SeriesBet = averageBet;
        round.Mark(SuperFreeSpins);
    }

    /// <summary>Mini slots that come before their free spins have begun are credited by themselves.</summary>
    protected override void Settle(Round round, bool wasFree) => base.Settle(round, wasFree && round.State.FreeLeft < round.State.FreeTotal);

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        if (Own(state).IsSuper)
            Own(state).Gauge.Clear();
    }

    protected override void Amend(Round round)
    {
        if (round.StartsRespins)
            round.Record.next_reels = Mini.Texts(false);
        if (round.Kind != RoundKind.Respin)
            return;
        round.Record.reels = null;
        if (round.State.RespinsLeft > 0)
            return;
        round.Record.next_reels = BaseStrips(round.State);
        round.State.Cells = Own(round).CellsBelow;
    }

    protected override bool IsQuiet(Round round, int[] cells) => base.IsQuiet(round, cells) && !StartsMinis(cells) && Count(cells, SymbolKinds.Jackpot) < FewestBucks;

    protected override Func<int[], bool>? FitFor(Round round)
    {
        bool hasScatters(int[] cells) => FreeSpinsFor(round.State, cells) > 0;
        return round.Wanted switch
        {
            MiniSlots => cells => StartsMinis(cells) && !hasScatters(cells),
            AllMiniSlots => cells => !CountDiamonds(cells).Contains(0) && !hasScatters(cells),
            MiniSlotsAndScatters => cells => StartsMinis(cells) && hasScatters(cells),
            DiamondJackpot => cells => MiniRowOf(LineOf(cells)) == MiniPays.Length,
            Scenario.FreeSpins or SuperFreeSpins => cells => hasScatters(cells) && !StartsMinis(cells),
            FewBucks => cells => Count(cells, SymbolKinds.Jackpot) == FewestBucks + 1 && !StartsMinis(cells) && !hasScatters(cells),
            _ => round.Kind == RoundKind.Respin ? null : base.FitFor(round),
        };
    }

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted switch
    {
        MiniSlots or AllMiniSlots => id => id == Diamond,
        MiniSlotsAndScatters => id => id is Diamond or Scatter,
        SuperFreeSpins => id => id == Scatter,
        FewBucks => id => id is Buck or WildBuck,
        _ => base.WelcomeFor(round),
    };

    protected override long[] BetExtras(MachineState state) => Extras(state, null);

    /// <summary>Who comes back is told the spins that are left. The last record of super free spins has the gauge empty again.</summary>
    protected override long[] Extras(MachineState state, Round? round)
    {
        State1051 own = Own(state);
        bool isLastMiniSpin = round?.Kind == RoundKind.Respin && own.RespinsLeft == 0, isSuperOver = own.IsSuper && own.FreeLeft + own.RespinsLeft == 0;
        ExtrasWriter extras = NewExtras()
            .Set(Sheet1051.Gauge, isSuperOver ? 0 : own.Gauge.Points).Set(UnlockBetIndex, UnlockBet).Set(AverageBet, own.SeriesBet)
            .Set(DiamondCoins, DiamondJackpots.Select((_, slot) => DiamondJackpotAt(own, slot, isSuperOver ? own.Bet : own.BetInForce)));
        return own.RespinsLeft == 0 && !isLastMiniSpin ? extras
            : extras.Set(MiniSlot, isLastMiniSpin ? LastMiniSpin : NextSlot(own) + 1).Set(MiniSpins, round is null ? own.MiniSpinsLeft : own.MiniSpins).Set(MiniWin, own.MiniWin);
    }

    static int NextSlot(State1051 state) => Array.FindIndex(state.MiniSpinsLeft, spins => spins > 0);

    static IEnumerable<int> LineOf(int[] cells) => Grid.CellsOf(MiniLine).Select(cell => cells[cell]);

    static long DiamondJackpotAt(State1051 state, int slot, long bet) =>
        WithGrowth(DiamondJackpots[slot].Start, state.DiamondGrowth, state.GrowthCoins, slot, bet);

    static void PlayMiniSpin(Round round)
    {
        State1051 own = Own(round);
        int slot = NextSlot(own), row = MiniRowOf(LineOf(round.Cells));
        own.MiniSpinsLeft[slot]--;
        if (row < 0)
            return;
        bool isJackpot = row == MiniPays.Length;
        long coins = isJackpot ? DiamondJackpotAt(own, slot, own.BetInForce) : MiniPays[row].Bets * own.BetInForce;
        round.PayFeature(MiniPay, coins, MiniLine, isJackpot ? slot : -1);
        own.MiniWin += coins;
        if (!isJackpot)
            return;
        EmptyPot(own.DiamondGrowth, own.GrowthCoins, slot, own.BetInForce);
        round.Mark(DiamondJackpot);
    }

    ReelSet BaseReelsOf(MachineState state) => Own(state).IsSuper ? Set("super") : Main;

    string[] BaseStrips(MachineState state) => BaseReelsOf(state).Texts(state.FreeLeft > 0);

    bool StartsMinis(int[] cells) => Count(cells, SymbolKinds.Bonus) >= DiamondsNeeded;

    int[] CountDiamonds(int[] cells) => [.. Enumerable.Range(0, Main.ReelCount).Select(reel => (int)long.PopCount(Grid.MaskOf(cells, Diamond) & Main.MaskOf(reel)))];
}
