namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.KenoSheet;

/// <summary>
/// Keeps the marks and draws 20 of 80, each as likely as any other. The pays alone return very different shares for different numbers
/// of marks. What evens that out is the lure: how much more, or less, often than by chance a hit is the ball that comes last.
/// </summary>
public abstract class KenoMachine(MachineSheet sheet) : SheetMachine<KenoState>(sheet)
{
    /// <summary>Of the return, at most.</summary>
    const double JackpotShare = 0.003;

    /// <summary>What a draw adds to a number's heat, of which a sixteenth is lost in every round.</summary>
    const int Warmth = 1000, Cooling = 16;

    static readonly int[] board = [.. Enumerable.Range(1, Numbers)];

    double[] Lures => field ??= [.. Enumerable.Range(0, MostMarks + 1).Select(marks => marks < FewestMarks ? 0 : FindLure(marks))];

    public override string? FindFault(SpinData record)
    {
        long[] balls = KenoSheet.Draw.AllIn(record.extras);
        if (!AreDistinctNumbers(balls))
            return "the balls aren't different numbers of the board";
        return balls.Intersect(Marks.AllIn(record.extras)).Count() == Hits.In(record.extras) ? null : "the hits aren't those on the board";
    }

    /// <summary>The mean over all numbers of hits, each weighed by its chance.</summary>
    protected static double Mean(int marks, Func<int, double> ofHits) => Enumerable.Range(0, marks + 1)
        .Sum(hits => ofHits(hits) * Ways(marks, hits) * Ways(Numbers - marks, Balls - hits) / Ways(Numbers, Balls));

    /// <summary>In how many ways some can be chosen out of all.</summary>
    protected static double Ways(int all, int some) => Enumerable.Range(0, some).Aggregate(1.0, (ways, i) => ways * (all - i) / (i + 1));

    /// <summary>The chance that a special ball is a hit, when so many hits and balls are still to be given their place.</summary>
    protected static double ChanceOfHit(double lure, int hits, int balls = Balls) => Math.Clamp(lure * hits / balls, 0, 1);

    /// <summary>What a paid round returns without jackpots, in total bets, with all that follows from it.</summary>
    protected abstract double ReturnAt(int marks, double lure);

    /// <summary>Sets the draw's multiplier, and starts what it has won besides.</summary>
    protected abstract void PlayDraw(Round round, KenoDraw draw);

    protected virtual int CountSpecialBalls(Round round) => 1;

    protected virtual double LureOf(Round round) => Lures[Own(round).Marks.Length];

    /// <summary>The hits that a scenario takes; null leaves them to chance.</summary>
    protected virtual (int Hits, int SpecialHits)? WishOf(Round round, int marks) =>
        round.Wants(Scenario.NoWin) ? (1, 0)
        : round.Wants(FewHits) ? (FewestPayingHits(marks), 0)
        : round.Wants(ManyHits) ? (marks - 2, 0)
        : round.Wants(Scenario.Jackpot) ? (marks, 0)
        : null;

    protected static void AddFreeSpins(Round round, int spins)
    {
        round.State.FreeTotal += spins;
        round.State.FreeLeft += spins;
        round.Mark("retrigger");
    }

    protected override long[] PlayAction(Round round, string act, int[] extras)
    {
        if (act != Pick)
            throw Refusal.UnknownAction;
        if (extras.Length is < FewestMarks or > MostMarks || !AreDistinctNumbers([.. extras.Select(mark => (long)mark)]))
            throw Refusal.BadRequest("marks");
        if (round.State.IsInSeries)
            throw Refusal.BadRequest("free games keep their marks");
        Own(round).Marks = [.. extras];
        // A scenario that was sent along is meant for the spin that follows.
        round.Grant();
        return [];
    }

    protected override void PlayReels(Round round)
    {
        KenoState state = Own(round);
        KenoDraw draw = round.Keep(DrawBalls(round, state.Marks));
        round.Cells = [Spot];
        PlayDraw(round, draw);
        if (draw.Wins)
            Pay(round, draw, state.Marks.Length);
        Remember(state, draw.Balls);
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        KenoState own = Own(state);
        int[] byHeat = [.. board];
        Array.Sort([.. own.Heat], byHeat);
        ExtrasWriter extras = NewExtras().Set(Marks, own.Marks).Set(Step, own.Step).Set(Super, own.LastBalls)
            .Set(Hot, [.. Enumerable.Reverse(byHeat).Take(Hot.Length)]).Set(Cold, byHeat[..Cold.Length]);
        if (round?.Find<KenoDraw>() is not { } draw)
            return extras.Set(Multiplier, MultiplierAtEntry(own));
        return extras.Set(FreeNumbers, draw.FreeNumbers).Set(KenoSheet.Draw, draw.Balls).Set(Hits, draw.Hits).Set(Multiplier, draw.Multiplier);
    }

    protected virtual int MultiplierAtEntry(KenoState state) => 0;

    static void Remember(KenoState state, int[] balls)
    {
        for (int i = 0; i < Numbers; i++)
            state.Heat[i] -= state.Heat[i] / Cooling;
        foreach (int ball in balls)
            state.Heat[ball - 1] += Warmth;
        state.LastBalls = [balls[^1], .. state.LastBalls.Take(Super.Length - 1)];
    }

    KenoDraw DrawBalls(Round round, int[] marks)
    {
        Dice dice = round.Dice;
        (int Hits, int SpecialHits)? wish = WishOf(round, marks.Length);
        List<int> balls = wish is { Hits: int wanted }
            ? [.. dice.Shuffled([.. dice.Shuffled(marks)[..wanted], .. dice.Shuffled(board.Except(marks))[..(Balls - wanted)]])]
            : [.. dice.Shuffled(board)[..Balls]];
        int hits = balls.Count(marks.Contains), specialHits = 0;
        List<int> specials = [];
        while (specials.Count < CountSpecialBalls(round))
        {
            bool isHit = wish is null ? dice.Hits(ChanceOfHit(LureOf(round), hits - specialHits, balls.Count)) : specialHits < wish.Value.SpecialHits;
            specials.Add(dice.Pick(balls.FindAll(ball => marks.Contains(ball) == isHit)));
            balls.Remove(specials[^1]);
            specialHits += isHit ? 1 : 0;
        }
        return new KenoDraw([.. balls, .. specials], hits, specialHits, hits >= FewestPayingHits(marks.Length));
    }

    void Pay(Round round, KenoDraw draw, int marks)
    {
        int grade = KenoSheet.JackpotOf(marks, draw.Hits);
        long coins = grade >= 0 ? TakeJackpot(round, grade) : (long)(PayOf(marks, draw.Hits) * round.State.BetInForce);
        // The multiplier that comes with the start of free spins is theirs.
        int factor = round.StartsFreeSpins && Own(round).Step > 0 ? 1 : Math.Max(1, draw.Multiplier);
        round.Pays.Add(new SpinData.Pay { ori = coins, pay = coins * factor, mul = factor, jp = grade });
    }

    /// <summary>By halving: the return grows with the lure.</summary>
    double FindLure(int marks)
    {
        double low = 0, high = Balls;
        while (high - low > 1e-6)
        {
            double middle = (low + high) / 2;
            if (ReturnAt(marks, middle) < Sheet.ReturnRate - JackpotShare)
                low = middle;
            else
                high = middle;
        }
        return low;
    }
}
