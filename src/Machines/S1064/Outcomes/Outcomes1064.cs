/*
 * Decides the features of this machine on the server: a pot fed by wilds that pays a jackpot with
 * upgrades, and free spins in which collected keys open more rows. PayReels counts the keys and
 * drops pays on lines that are still locked, PlayFeatures feeds or bursts the pot, and Extras
 * reports the result to the client. State1064 carries pot, keys and the covered grid from one
 * round to the next. FitFor and WelcomeFor steer the grid when a certain scenario is wanted, and
 * WantsPot keeps them in step with PlayFeatures.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1064;

public sealed class State1064 : MachineState
{
    public Pot Pot { get; set; } = new();

    /// <summary>Landed in the running free spins.</summary>
    public int Keys { get; set; }

    /// <summary>What has won them. They are played on other reels.</summary>
    public int[] CellsBelow { get; set; } = [];
}

/// <summary>The pot pays a jackpot with its upgrades at once: the pick only uncovers it.</summary>
public sealed class Outcomes1064(MachineSheet sheet) : SheetMachine<State1064>(sheet)
{
    /// <summary>
    /// Applies only to a round for which the Keys scenario is wanted.
    /// </summary>
    const int ManyKeys = 5;

    /// <summary>
    /// The weights add up to 1000, so grade 0 has 2 chances in 1000 and grade 4 has 600.
    /// </summary>
    static readonly (int Grade, int Weight)[] grades = [(0, 2), (1, 13), (2, 85), (3, 300), (4, 600)];
    /// <summary>
    /// The weights add up to 100, which makes a mean of 0.88 upgrades for each pot that bursts.
    /// </summary>
    static readonly (int Count, int Weight)[] upgrades = [(0, 45), (1, 30), (2, 17), (3, 8)];

    /// <summary>The tall reels show many more wilds.</summary>
    static readonly PotSheet freePot = Sheet1064.Pot with { AwardChance = 0.002, RiseChance = 0.01 };

    /// <summary>
    /// Kept with the round, so that Extras can tell later whether the pot paid and with how many
    /// upgrades.
    /// </summary>
    sealed record Award(int Upgrades);

    /// <summary>
    /// A player who comes back during free spins also needs the grid under the tall reels, which is
    /// sent from the state.
    /// </summary>
    public override EnterData Enter(MachineState state, Dice dice)
    {
        EnterData record = base.Enter(state, dice);
        return state.IsInFreeSpins ? record.WithGridBelow(Own(state).CellsBelow, Main.Texts(false)) : record;
    }

    /// <summary>A row pays from the spin that opens it.</summary>
    protected override void PayReels(Round round)
    {
        base.PayReels(round);
        if (round.Kind != RoundKind.Free)
            return;
        // The keys of this spin are added before the rows are counted, otherwise a row would pay
        // only from the next spin on.
        Own(round).Keys += Count(round.Cells, SymbolKinds.Bonus);
        int lines = Sheet.Lines.Length + LinesPerRow * CountOpened(Own(round));
        round.Pays.RemoveAll(pay => pay.line > lines);
    }

    protected override void PlayFeatures(Round round)
    {
        MachineState state = round.State;
        // Only the paid round that starts the free spins is remembered. Free spins won during free
        // spins must not replace it, since their cells belong to the tall reels.
        if (round is { StartsFreeSpins: true, Kind: RoundKind.Paid })
            Own(round).CellsBelow = round.Cells;
        Pot pot = Own(round).Pot;
        // A wanted pot bursts without being fed, so its level is set to 0 here. In other rounds
        // Feed decides, and a false result ends the method without an award.
        if (WantsPot(round))
            pot.Level = 0;
        else if (!pot.Feed(round, round.Kind == RoundKind.Free ? freePot : Sheet1064.Pot, Count(round.Cells, SymbolKinds.Wild)))
            return;
        int grade = WantedJackpot(round) is >= 0 and int wanted ? wanted : round.Dice.Pick(grades);
        Award award = round.Keep(new Award(round.Dice.Pick(upgrades)));
        // The upgrades are paid along with the jackpot: 2 upgrades worth 500 each add 1000 to it.
        round.PayFeature(PotPay, TakeJackpot(round, grade) + award.Upgrades * UpgradeValue(state, Sheet.Jackpots[grade]), jackpot: grade);
    }

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        Own(state).Keys = 0;
        // The reels below get back the grid that started the free spins.
        state.Cells = Own(state).CellsBelow;
    }

    protected override Func<int[], bool>? FitFor(Round round)
    {
        bool hasWild(int[] cells) => Count(cells, SymbolKinds.Wild) > 0;
        // WantsPot also holds for the two combined scenarios, so they need their own cases before
        // the default one. Pots need at least one wild in the grid, which gives the client a coin
        // to throw.
        return round.Wanted switch
        {
            Keys => cells => IsQuiet(round, cells) && Count(cells, SymbolKinds.Bonus) >= ManyKeys,
            PotAndFreeSpins => cells => hasWild(cells) && !IsQuiet(round, cells),
            PotAndBigWin => cells => hasWild(cells) && IsQuiet(round, cells) && LineWin(round, cells) >= Scenario.Wins["big win"].From * round.State.BetInForce,
            _ => WantsPot(round) ? cells => hasWild(cells) && IsQuiet(round, cells) : base.FitFor(round),
        };
    }

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted switch
    {
        Keys => id => id == Key,
        PotAndFreeSpins => id => id == Scatter,
        PotAndBigWin => id => id == Wild,
        _ => base.WelcomeFor(round),
    };

    protected override long[] Extras(MachineState state, Round? round)
    {
        State1064 own = Own(state);
        Award? award = round?.Find<Award>();
        return NewExtras()
            .Set(KeysNeeded, KeysOfRows.Select(keys => (long)Math.Max(0, keys - own.Keys))).Set(RowsOpen, OpenRows + CountOpened(own))
            .Set(PotLevel, own.Pot.Level).Set(Upgrades, award?.Upgrades ?? 0).Set(PotWin, award is not null)
            .Set(UpgradeValues, Sheet.Jackpots.Select(jackpot => UpgradeValue(state, jackpot)));
    }

    /// <summary>
    /// A row opens as soon as the keys equal its number. The result is used as a count of rows from
    /// the bottom, so KeysOfRows must rise.
    /// </summary>
    static int CountOpened(State1064 state) => KeysOfRows.Count(keys => state.Keys >= keys);

    /// <summary>
    /// The cast drops any fraction, so 12.7 becomes 12. PlayFeatures pays and Extras shows this
    /// same rounded value.
    /// </summary>
    static long UpgradeValue(MachineState state, JackpotSheet jackpot) => (long)(jackpot.Start * state.BetInForce / UpgradeParts);

    bool WantsPot(Round round) => round.Wanted is PotAndFreeSpins or PotAndBigWin || round.Wanted == Sheet1064.Pot.Name || WantedJackpot(round) >= 0;
}
