/*
 * Plays a spin of a game whose course hangs on two colour masks: Running picks the reels and the
 * bonuses, Waiting queues the vaults that have filled. Draw takes the cells and may nudge reels;
 * PlayFeatures then pays bonuses, feeds the vaults, walks the map and opens what waits once no
 * free spins are left. Results of the one spin, such as Landing, Announcement and Tower, are kept
 * on the round, and Extras writes them out beside the lasting state.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1049;

/// <summary>
/// Running, Waiting and the vaults share one numbering: bit 1 &lt;&lt; n stands for the vault at
/// index n.
/// </summary>
public sealed class State1049 : MachineState
{
    /// <summary>Red, green, purple.</summary>
    public Pot[] Vaults { get; set; } = [new(), new(), new()];

    /// <summary>The colours whose free spins run.</summary>
    public int Running { get; set; }

    /// <summary>The colours that have filled meanwhile, and play next.</summary>
    public int Waiting { get; set; }

    /// <summary>A mask for each jackpot, whose lowest bit is its last letter.</summary>
    public int[] Letters { get; set; } = new int[Words.Length];

    public MapWalk Map { get; set; } = new();

    /// <summary>
    /// By step; 0 means not won yet, which Approach relies on when it fills the gaps.
    /// </summary>
    public long[] StepPrizes { get; set; } = new long[Steps];
}

/// <summary>Vault symbols fill three vaults, whose free spins combine.</summary>
public sealed partial class Outcomes1049(MachineSheet sheet) : SheetMachine<State1049>(sheet)
{
    /// <summary>How often a vault whose symbol is in sight opens along with another, and how often an opening is announced.</summary>
    const double JoinChance = 0.3, MysteryChance = 0.35;

    /// <summary>Bets that leave the map locked get their share back from vaults that open more often.</summary>
    static readonly PotSheet[] vaults = MakeVaults(0.0169), vaultsWithoutMap = MakeVaults(0.0262);

    /// <summary>Where the reels stop before they nudge.</summary>
    sealed record Landing(int[] Stops, int[] Nudges);

    /// <summary>
    /// Carries no data; its presence on the round is what Extras reports as Mystery.
    /// </summary>
    sealed record Announcement;

    public override int ProgressOf(MachineState state) => Own(state).Map.Next;

    /// <summary>
    /// Any feature other than PrizePay is answered with the map's win.
    /// </summary>
    public override long ShownWinOf(SpinData record, int feature) =>
        feature == PrizePay ? BonusesIn(record.extras).Where(bonus => bonus.Kind == CoinBonus).Sum(bonus => bonus.Value) : ShownMapWin(record);

    /// <summary>
    /// A client that comes back before the first spin of a series adds up from nothing. So the spin that led from one series to the next
    /// counts as that one's first.
    /// </summary>
    public override EnterData Enter(MachineState state, Dice dice)
    {
        // With 10 left of 10, the total becomes 11, so one spin counts as played. The two then
        // differ, and entering again adds nothing more.
        if (state.Held > 0 && state.FreeLeft == state.FreeTotal)
            state.FreeTotal++;
        return base.Enter(state, dice);
    }

    protected override ReelSet ReelsOf(MachineState state) => Set(SetOf(Own(state).Running));

    /// <summary>
    /// Quiet means that the symbols in these cells would not bring the map's gauge to its goal.
    /// </summary>
    protected override bool IsQuiet(Round round, int[] cells) => Own(round).Map.Gauge.Points + CountOf(cells, High) < Goal;

    /// <summary>
    /// The test that drawn cells must pass for a wanted scenario. The Near cases bar the map
    /// symbol, so that the spin does not collect past the place Approach sets. A jackpot needs at
    /// least as many golden vaults as its word has letters, as each carries one.
    /// </summary>
    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        NearStep or NearTower or NearEnd => cells => !cells.Contains(High),
        Step or TopFloor => cells => CountOf(cells, High) > 1,
        Prizes => cells => CountOf(cells, GoldenVault) > 2,
        Nudge => cells => Enumerable.Range(0, Main.ReelCount).Count(reel => ColumnOf(cells, reel).Count(id => id == Wild) is > 0 and < WildStack) > 1,
        _ when WantedJackpot(round) is >= 0 and int grade => cells => CountOf(cells, GoldenVault) >= Words[grade].Length,
        _ when WantedVaults(round) is > 0 and int colours => cells => IsQuiet(round, cells) && Grid.CellsOf(colours).All(vault => cells.Contains(RedVault + vault)),
        _ => base.FitFor(round),
    };

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted == Prizes || WantedJackpot(round) >= 0 ? id => id == GoldenVault : base.WelcomeFor(round);

    /// <summary>On six rows the record shows the reels as they stand after their nudges.</summary>
    protected override int[] Draw(Round round)
    {
        int[] cells = base.Draw(round);
        // No Landing is kept here, so Amend leaves the reel stops null.
        if (!round.Reels.Sheet.HasSecondLines)
            return cells;
        Landing landing = round.Keep(new Landing(new int[Main.ReelCount], new int[Main.ReelCount]));
        for (int reel = 0; reel < Main.ReelCount; reel++)
        {
            int[] strip = round.Reels.StripOf(reel), column = ColumnOf(cells, reel);
            // The strip is doubled so that a column running over its end is found too: on a strip
            // of 30, six cells from 28 on match at 28. A column that occurs more than once gives
            // its first place.
            int stop = ((ReadOnlySpan<int>)[.. strip, .. strip]).IndexOf(column);
            landing.Stops[reel] = Math.Max(0, stop);
            // A reel is nudged only when wilds cover part of it. A column not found on the strip
            // is recorded as stop 0 and stays as it is.
            if (stop < 0 || column.Count(id => id == Wild) is 0 or WildStack)
                continue;
            landing.Nudges[reel] = 1;
            cells = Grid.With(cells, round.Reels.MaskOf(reel), Wild);
        }
        return cells;
    }

    protected override void Amend(Round round) => round.Record.reel_stops = round.Find<Landing>()?.Stops;

    /// <summary>
    /// The order matters. Bonuses can add free spins, so they come before the test of FreeLeft, and
    /// the vaults are fed before it so that one filled by this spin can open at once.
    /// </summary>
    protected override void PlayFeatures(Round round)
    {
        State1049 state = Own(round);
        if ((state.Running & (Red | Green)) != 0)
            PayBonuses(round);
        // Added to the mask, since colours from earlier spins may still be waiting.
        state.Waiting |= FeedVaults(round, BenefitGrade(state) < MapGrade ? vaultsWithoutMap : vaults);
        WalkMap(round);
        if (state.FreeLeft == 0 && state.Waiting != 0)
            OpenVaults(round);
    }

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        Own(state).Running = 0;
        // Letters last only as long as the free spins that collected them.
        Array.Clear(Own(state).Letters);
    }

    protected override long[] Extras(MachineState state, Round? round)
    {
        State1049 own = Own(state);
        // Without a round only the state is written, with no bonuses, nudges or tower.
        List<Bonus> bonuses = round?.Find<List<Bonus>>() ?? [];
        ExtrasWriter extras = NewExtras()
            .Set(MapStep, own.Map.Next).Set(GaugePoints, own.Map.Gauge.Points).Set(GaugeGoal, Goal).Set(GaugeBets, own.Map.Gauge.Bets).Set(GaugeCount, own.Map.Gauge.Points)
            .Set(StepPrizes, own.StepPrizes)
            .Set(VaultSteps, own.Vaults.Select((pot, vault) => (long)((own.Waiting & 1 << vault) != 0 ? FullVault : pot.Level)))
            .Set(Letters, own.Letters).Set(Running, own.Running).Set(Waiting, own.Waiting)
            .Set(Nudges, round?.Find<Landing>()?.Nudges ?? []).Set(Mystery, round?.Find<Announcement>() is not null).Set(BonusCount, bonuses.Count);
        // Appended as pairs behind the fixed fields; BonusCount tells how many follow.
        foreach (Bonus bonus in bonuses)
            extras.Append(bonus.Kind, bonus.Value);
        return round?.Find<Tower>() is { } tower ? extras.Set(TowerItems, tower.Items).Set(TowerPicks, tower.Picks) : extras;
    }

    static PotSheet[] MakeVaults(double chance) => [.. new[] { RedSpins, GreenSpins, PurpleSpins }.Select(name => new PotSheet(name, FullVault - 1, chance, 0.1))];

    static int CountOf(int[] cells, int symbol) => cells.AsSpan().Count(symbol);

    static int WantedVaults(Round round) => round.Wanted switch
    {
        RedSpins or SecondVault => Red,
        GreenSpins => Green,
        PurpleSpins => Purple,
        RedGreenSpins => Red | Green,
        AllSpins => Red | Green | Purple,
        _ => 0,
    };

    /// <returns>The colours that fill. One that is playing or waiting takes nothing.</returns>
    static int FeedVaults(Round round, PotSheet[] vaults)
    {
        State1049 state = Own(round);
        // Starts from the colours a scenario wants, so these open whatever Feed answers, if they
        // are fed at all.
        int fed = 0, full = WantedVaults(round);
        for (int vault = 0; vault < vaults.Length; vault++)
        {
            int colour = 1 << vault, symbols = CountOf(round.Cells, RedVault + vault);
            if (symbols == 0 || ((state.Running | state.Waiting) & colour) != 0)
                continue;
            fed |= colour;
            if (state.Vaults[vault].Feed(round, vaults[vault], symbols))
                full |= colour;
        }
        // Joining needs a vault that has filled by itself. If red fills and green was fed in the
        // same spin, green opens too with a chance of 0.3.
        if (full != 0 && round.Wanted == "")
            foreach (int vault in Grid.CellsOf(fed))
                if (round.Dice.Hits(JoinChance))
                    full |= 1 << vault;
        // Drops a wanted colour whose symbol is not in sight or which is already running or
        // waiting.
        return full & fed;
    }

    static void OpenVaults(Round round)
    {
        State1049 state = Own(round);
        // Only a paid spin can announce; a series that follows on from free spins cannot.
        if (round.Kind == RoundKind.Paid && round.Dice.Hits(MysteryChance))
            round.Keep(new Announcement());
        // Replaces the colours that ran before, and must read Waiting before it is cleared.
        state.Running = state.Waiting;
        state.Waiting = 0;
        foreach (int vault in Grid.CellsOf(state.Running))
            state.Vaults[vault].Level = 0;
        BeginFreeSpins(round, FreeSpinCount, (state.Running & Green) != 0 ? GreenMultiplier : 1);
    }

    /// <summary>
    /// Cells lie row by row, so with five reels, reel 1 would own cells 1, 6, 11 and so on. The
    /// result runs from the first row to the last.
    /// </summary>
    int[] ColumnOf(int[] cells, int reel) => [.. cells.Where((_, cell) => cell % Main.ReelCount == reel)];
}
