namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1010;

public sealed class State1010 : MachineState
{
    /// <summary>Of the clock, in milliseconds within the hour.</summary>
    public long Position { get; set; }

    /// <summary>The server's time since which it runs on from there; null while it rests.</summary>
    public long? RunsSince { get; set; }
}

/// <summary>Each time of the hour has strips of its own and returns alike, so that neither waiting nor betting high in golden time gains anything.</summary>
public sealed class Outcomes1010(MachineSheet sheet) : SheetMachine<State1010>(sheet)
{
    /// <summary>How often a spin has a wild reel.</summary>
    const double GoldenChance = 0.3, SuperChance = 0.635;

    /// <summary>From spin to spin, where the machine is played without a clock.</summary>
    const long UsualSpinTime = 4_000;

    /// <summary>Where the scenarios set the clock.</summary>
    static readonly Dictionary<string, long> wantedTimes = new()
    {
        [GoldenTime] = GoldenStart,
        [SuperGoldenTime] = SuperStart,
        [IntoGoldenTime] = GoldenStart - Minute / 2,
        [IntoSuperTime] = SuperStart - Minute / 2,
        [FullHour] = Hour - Minute / 2,
    };

    /// <summary>Where the clock stood in a spin, and the scatters that then moved it.</summary>
    sealed record Told(long Position, int Scatters);

    sealed record WildReelAt(int Index);

    /// <summary>The clock rests until the first spin.</summary>
    public override EnterData Enter(MachineState state, Dice dice)
    {
        RunUntilNow(Own(state), 0);
        return base.Enter(state, dice);
    }

    protected override ReelSet ReelsOf(MachineState state) =>
        state.IsInFreeSpins || Own(state).Position < GoldenStart ? Main : Set(Own(state).Position < SuperStart ? GoldenTime : SuperGoldenTime);

    protected override void PlayReels(Round round)
    {
        State1010 own = Own(round);
        if (round.Kind != RoundKind.Paid)
        {
            base.PlayReels(round);
            return;
        }
        RunUntilNow(own, UsualSpinTime);
        own.Position = wantedTimes.GetValueOrDefault(round.Wanted, own.Position);
        round.Reels = ReelsOf(own);
        if (round.Reels.Sheet.Name == GoldenTime && own.SeenSet != GoldenTime)
            round.Mark(GoldenTime);
        base.PlayReels(round);
        if (round.StartsFreeSpins)
            return;

        Told told = round.Keep(new Told(own.Position, Count(round.Cells, SymbolKinds.Scatter)));
        own.Position = Math.Min(LimitAfter(own.Position), own.Position + told.Scatters * Minute) % Hour;
        own.RunsSince = own.Now ?? 0;
    }

    protected override int[] Draw(Round round)
    {
        int[] cells = base.Draw(round);
        if (round.Kind != RoundKind.Paid || round.Reels == Main || round.Forced is not null)
            return cells;
        if (round.Wanted is not (GoldenTime or SuperGoldenTime) && !round.Happens(WildReel, Own(round).Position < SuperStart ? GoldenChance : SuperChance))
            return cells;
        WildReelAt reel = round.Keep(new WildReelAt(round.Dice.Below(Main.ReelCount)));
        return Grid.With(cells, Main.MaskOf(reel.Index), Wild);
    }

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        Own(state).RunsSince = state.Now ?? 0;
    }

    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        GoldenTime or SuperGoldenTime => cells => IsQuiet(round, cells),
        IntoGoldenTime or IntoSuperTime or FullHour => cells => IsQuiet(round, cells) && Count(cells, SymbolKinds.Scatter) == 2,
        _ => base.FitFor(round),
    };

    protected override long[] Extras(MachineState state, Round? round)
    {
        Told told = round?.Find<Told>() ?? new Told(Own(state).Position, 0);
        return NewExtras().Set(Clock, told.Position).Set(Scatters, told.Scatters).Set(StackedReel, round?.Find<WildReelAt>()?.Index ?? -1);
    }

    /// <summary>Brings the clock up to date, and lets it rest.</summary>
    static void RunUntilNow(State1010 state, long withoutClock)
    {
        if (state.RunsSince is { } since)
            state.Position = (state.Position + Math.Clamp(state.Now - since ?? withoutClock, 0, RunningTime)) % Hour;
        state.RunsSince = null;
    }
}
