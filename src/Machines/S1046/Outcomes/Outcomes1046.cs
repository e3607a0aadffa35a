/*
 * Decides what the jackpot reel, the road and the free spin bounties do in a round. SheetMachine
 * supplies the frame that the overrides here fill in, while State1046 carries node, step bets,
 * bounties and jackpot column from round to round. DrawOtherSets must run before PayJackpots,
 * which reads the column that it stores. PlayFeatures hunts or takes a step, EndFreeSpins closes
 * the series, and Extras reports the state.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1046;

public sealed class State1046 : MachineState
{
    /// <summary>Where the player stands on the road.</summary>
    public int Node { get; set; }

    /// <summary>The bets of the last steps, the oldest first.</summary>
    public long[] StepBets { get; set; } = [];

    /// <summary>By monster, in coins; 0 outside free spins.</summary>
    public long[] Bounties { get; set; } = new long[Monsters];

    /// <summary>What the jackpot reel shows, from the top.</summary>
    public int[] Column { get; set; } = [Grand, Blank, Grand + 3];
}

/// <summary>The jackpot reel, the road and the hunt.</summary>
public sealed class Outcomes1046(MachineSheet sheet) : SheetMachine<State1046>(sheet)
{
    const int Minor = 3, BetStep = 100;

    /// <summary>By grade, for each spin.</summary>
    static readonly double[] jackpotChances = [1 / 100_000d, 1 / 15_000d, 1 / 2_500d, 1 / 400d];

    public override int ProgressOf(MachineState state) => Own(state).Node;

    public override EnterData Enter(MachineState state, Dice dice)
    {
        EnterData entry = base.Enter(state, dice);
        // The jackpot strips go after the main ones; Amend keeps the same order for a round's
        // record.
        entry.reels = [.. entry.reels!, .. JackpotReel.Strips];
        return entry;
    }

    protected override void Amend(Round round)
    {
        if (round.Record.reels is { } reels)
            round.Record.reels = [.. reels, .. JackpotReel.Strips];
    }

    protected override ReelSet ReelsOf(MachineState state) =>
        state.IsInFreeSpins && Road1046.TrialAt(Own(state).Node) is >= 0 and int chapter ? Set(TrialSet(chapter)) : Main;

    /// <summary>
    /// Gives the test that cells must pass for a wanted outcome. MonsterHunt takes ids from
    /// FirstMonster up to but not including Hercules. A plain wanted jackpot asks for cells without
    /// a line win, JackpotAndWin for cells with one.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        Trial or LastTrial or Retrigger => cells => FreeSpinsFor(round.State, cells) > 0,
        HeroHunt => cells => cells[ZoneCell] == Hercules && IsQuiet(round, cells),
        MonsterHunt => cells => cells[ZoneCell] is >= FirstMonster and < Hercules && IsQuiet(round, cells),
        JackpotAndWin => cells => IsQuiet(round, cells) && LineWin(round, cells) > 0,
        _ when WantedJackpot(round) >= 0 => cells => IsQuiet(round, cells) && LineWin(round, cells) == 0,
        _ => base.FitFor(round),
    };

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted is Trial or LastTrial or Retrigger ? id => id == Scatter : base.WelcomeFor(round);

    protected override void DrawOtherSets(Round round)
    {
        int[] strip = Set(JackpotReel.Name).StripOf(0);
        int id = DrawJackpot(round) is >= 0 and int grade ? Grand + grade : Blank;
        // The id is already settled by chance, so the strip supplies just a place and its
        // neighbours, and a symbol's frequency on it does not alter the odds. The modulo wraps the
        // ends: on a strip of 20, place 0 has place 19 above it. The strip must hold the id.
        int middle = round.Dice.Pick([.. Enumerable.Range(0, strip.Length).Where(place => strip[place] == id)]);
        Own(round).Column = [strip[(middle + strip.Length - 1) % strip.Length], id, strip[(middle + 1) % strip.Length]];
    }

    protected override void PayJackpots(Round round)
    {
        if (Own(round).Column[1] is not Blank and int id)
            PayJackpot(round, id - Grand, 0);
    }

    protected override void PlayFeatures(Round round)
    {
        // A free round takes no step, even if it brings more free spins.
        if (round.Kind == RoundKind.Free)
            Hunt(round);
        else if (round.StartsFreeSpins)
            TakeStep(round);
    }

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        // The last trial stands on Road1046.Length, which wraps to 0 here, so the road begins
        // again.
        Own(state).Node %= Road1046.Length;
        Array.Clear(Own(state).Bounties);
    }

    /// <summary>A trial is the last step of its chapter while it lasts. Its last record already tells the start of the next.</summary>
    protected override long[] Extras(MachineState state, Round? round)
    {
        State1046 own = Own(state);
        bool isTrial = state.FreeLeft > 0 && Road1046.TrialAt(own.Node) >= 0;
        // During the last trial the node stays at Road1046.Length; once FreeLeft is 0 the same
        // node is reported as 0, the start of the road.
        int node = isTrial ? own.Node : own.Node % Road1046.Length, chapter = isTrial ? Road1046.TrialAt(node) : Road1046.ChapterFrom(node);
        return NewExtras().Set(Column, own.Column).Set(Chapter, chapter).Set(Step, node - Road1046.StartOf(chapter)).Set(Bounties, own.Bounties).Set(TrialBet, state.SeriesBet);
    }

    static void Hunt(Round round)
    {
        State1046 state = Own(round);
        for (int monster = 0; monster < Monsters; monster++)
        {
            if (round.Cells[ZoneCell] != Hercules && round.Cells[ZoneCell] != FirstMonster + monster)
                continue;
            // Pays first and raises afterwards, so at an unchanged bet a bounty pays 1, 2, then 3
            // times its first value. Hercules in the zone does this for all the monsters, a
            // monster just for itself.
            round.PayFeature(monster + 1, state.Bounties[monster], 1L << ZoneCell);
            state.Bounties[monster] += FirstBounties[monster] * state.BetInForce;
        }
    }

    static void TakeStep(Round round)
    {
        State1046 state = Own(round);
        state.Node = round.Wanted switch
        {
            Trial => Road1046.EndOf(Road1046.ChapterFrom(state.Node)),
            LastTrial => Road1046.Length,
            _ => state.Node + 1,
        };
        state.StepBets = [.. state.StepBets.TakeLast(Road1046.Length - 1), state.Bet];
        if (Road1046.TrialAt(state.Node) >= 0)
        {
            round.Mark(Trial);

            // Walking up to a trial at low bets and playing it at a high one must gain nothing.
            long average = state.StepBets.Sum() / state.StepBets.Length / BetStep * BetStep;
            // The integer divisions round down to a multiple of 100: bets of 100, 100 and 500
            // average 233, which becomes 200 and, being below the current 500, is the SeriesBet.
            // An average that is not below the current bet gives 0.
            state.SeriesBet = average < state.Bet ? average : 0;
        }
        state.Bounties = [.. FirstBounties.Select(bets => bets * state.BetInForce)];
    }

    /// <summary>What the locked jackpots would return comes as more minor ones.</summary>
    int DrawJackpot(Round round)
    {
        if (round.Wanted != "")
            return round.Wanted == JackpotAndWin ? Minor : WantedJackpot(round);
        // Grades below this number are locked: a BenefitGrade of 1 gives 2, so grades 0 and 1
        // cannot hit. Their chances go to Minor, scaled by starting value: a Grand that starts at
        // 100 times Minor adds 0.00001 * 100 = 0.001 to 0.0025.
        int locked = Minor - BenefitGrade(round.State);
        double minorChance = jackpotChances[Minor];
        for (int grade = 0; grade < Minor; grade++)
        {
            if (grade < locked)
                minorChance += jackpotChances[grade] * Sheet.Jackpots[grade].Start / Sheet.Jackpots[Minor].Start;
            else if (round.Dice.Hits(jackpotChances[grade]))
                return grade;
        }
        return round.Dice.Hits(minorChance) ? Minor : -1;
    }
}
