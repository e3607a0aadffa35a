namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.MultiplierReel;

public class MultiplierReelState : MachineState
{
    public Pot Pot { get; set; } = new();

    /// <summary>What the multiplier reel shows, from the top.</summary>
    public int[] Column { get; set; } = [Blank, Lowest, Blank];

    /// <summary>A scenario wants the running free spins to win nothing.</summary>
    public bool WinsNothing { get; set; }
}

/// <summary>The multiplier on the middle row raises all wins. In the base game it feeds the pot; in free spins there always is one.</summary>
public abstract class MultiplierReelOutcomes<TState>(MachineSheet sheet) : SheetMachine<TState>(sheet)
    where TState : MultiplierReelState, new()
{
    const int TopLevel = 5, BlankWeight = 200;

    /// <summary>How often the reel stops on each multiplier, from the lowest.</summary>
    static readonly int[] weights = [46, 26, 12, 8, 4, 3, 1];

    public override EnterData Enter(MachineState state, Dice dice)
    {
        EnterData entry = base.Enter(state, dice);
        entry.reels = WithMultipliers(entry.reels!, state.FreeTotal);
        return entry;
    }

    /// <summary>How often a multiplier bursts the pot. A locked bet, whose free spins are all plain ones, gets them more often.</summary>
    protected abstract double AwardChance(bool isLocked);

    /// <summary>How many free spins the pot brings this time.</summary>
    protected abstract int AwardSpins(Round round, bool isLocked);

    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        Scenario.FreeSpins or Mega or Epic or NoFreeWin => cells => IsQuiet(round, cells) && LineWin(round, cells) == 0,
        PotRises or WinAndPot => cells => IsQuiet(round, cells) && LineWin(round, cells) > 0,
        _ => base.FitFor(round),
    };

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted == Scenario.FreeSpins ? _ => true : base.WelcomeFor(round);

    protected override bool Suits(Round round, int[] cells) => !Own(round).WinsNothing || IsQuiet(round, cells) && LineWin(round, cells) == 0;

    protected override void DrawOtherSets(Round round)
    {
        TState state = Own(round);
        int[] strip = StripFor(state.FreeTotal);
        int id = DrawMiddle(round);
        int middle = round.Dice.Pick([.. Enumerable.Range(0, strip.Length).Where(place => strip[place] == id)]);
        state.Column = round.Forced is { } forced && forced.Length >= Main.CellCount + Column.Length
            ? DrawSet(round, Set(MultiplierReel.Set.Name))
            : [.. Enumerable.Range(middle - 1, Column.Length).Select(place => strip[(place + strip.Length) % strip.Length])];
        round.Multiplier = Sheet.FindSymbol(state.Column[1])!.Multiplier;
    }

    protected override void PlayFeatures(Round round)
    {
        TState state = Own(round);
        if (round.Kind != RoundKind.Paid || state.Column[1] == Blank)
            return;
        if (round.Wants(PotRises))
        {
            state.Pot.Level = Math.Min(TopLevel, state.Pot.Level + 1);
            return;
        }
        bool isLocked = BenefitGrade(state) == 0;
        PotSheet rule = new(StartsSeries(round) ? round.Wanted : Scenario.FreeSpins, TopLevel, AwardChance(isLocked));
        if (!state.Pot.Feed(round, rule, 1))
            return;
        state.WinsNothing = round.Wants(NoFreeWin);
        int spins = AwardSpins(round, isLocked);
        if (spins is MegaSpins or EpicSpins)
            round.Mark(spins == MegaSpins ? Mega : Epic);
        BeginFreeSpins(round, spins);
    }

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        Own(state).WinsNothing = false;
    }

    /// <summary>The multiplier reel's strip travels behind the others.</summary>
    protected override void Amend(Round round)
    {
        if (round.Record.reels is { } reels)
            round.Record.reels = WithMultipliers(reels, round.Kind == RoundKind.Free ? round.State.FreeTotal : 0);
    }

    protected ExtrasWriter CommonExtras(MachineState state) => NewExtras().Set(Column, Own(state).Column).Set(UnlockIndex, UnlockBet);

    static string[] WithMultipliers(string[] reels, int spins) => [.. reels, string.Join(',', StripFor(spins))];

    static bool StartsSeries(Round round) => round.Wanted is Scenario.FreeSpins or Mega or Epic or WinAndPot or NoFreeWin;

    static int DrawMiddle(Round round)
    {
        if (Scenario.Wins.ContainsKey(round.Wanted) || round.Wanted == Scenario.NoWin)
            return Blank;
        bool needsOne = round.Kind == RoundKind.Free || StartsSeries(round) || round.Wanted == PotRises;
        int lowest = LowestIn(round.State.FreeTotal);
        return round.Dice.Pick<int>([(Blank, needsOne ? 0 : BlankWeight), .. weights.Select((weight, i) => (Lowest + i, Lowest + i < lowest ? 0 : weight))]);
    }
}
