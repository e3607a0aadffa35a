/*
 * Decides when the lion comes and what he collects. Draw and Suits choose the board, PlayFeatures
 * then reads its line wins, drops extra coins and pays for all of them, and Extras writes the
 * stored Dance into the record. ShownWinOf works out the same sum from a finished record, so its
 * formula and the one in PlayFeatures must stay equal.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;
using static Pelmora.Contract.Sheet1063;

/// <summary>The lion lands only without a line win, and leaps in only after one.</summary>
public sealed class Outcomes1063(MachineSheet sheet) : SheetMachine(sheet)
{
    sealed record Dance(int Trigger, int[] Coins);

    const double LionChance = 1 / 90.0, MysteryChance = 1 / 70.0;
    const int FewestCoins = 3, MostCoins = 7;

    /// <summary>
    /// The weights add up to 100, so the dearest coin is picked once in 100. There must be one
    /// weight for each coin.
    /// </summary>
    static readonly (int, int)[] coinWeights = [.. ((int[])[36, 28, 16, 12, 7, 1]).Select((weight, i) => (FirstCoin + i, weight))];

    public override EnterData Enter(MachineState state, Dice dice)
    {
        EnterData record = base.Enter(state, dice);
        record.direct_pays = new() { syms = [.. Enumerable.Range(FirstCoin, CoinPays.Length)], pays = CoinPays };
        return record;
    }

    public override long ShownWinOf(SpinData record, int feature) =>
        Trigger.In(record.extras) == 0 ? 0 : Sum(record.syms!, ExtraCoins.AllIn(record.extras), record.bet);

    /// <summary>
    /// Without a line win a Mystery is wrong, and with one Triggered is wrong. A trigger of 0
    /// passes in both cases.
    /// </summary>
    public override string? FindFault(SpinData record) => FindExtrasFault(record.extras)
        ?? (Trigger.In(record.extras) == (record.pays!.Any(pay => pay.feature == 0) ? Triggered : Mystery) ? "the lion comes in the wrong form" : null);

    protected override int[] Draw(Round round) =>
        round.Forced is null && round.Happens(LionDance, LionChance) ? DrawUntil(round, cells => cells.Contains(Lion) && Suits(round, cells)) : base.Draw(round);

    /// <summary>
    /// A lion needs both the mark of his dance and a board without line wins.
    /// </summary>
    protected override bool Suits(Round round, int[] cells) => !cells.Contains(Lion) || round.HasMark(LionDance) && LineWin(round, cells) == 0;

    protected override bool IsQuiet(Round round, int[] cells) => !cells.Contains(Lion);

    protected override Func<int[], bool>? FitFor(Round round)
    {
        return round.Wanted switch
        {
            NudgeUp => Lions(top: false, bottom: true),
            NudgeDown => Lions(top: true, bottom: false),
            FullLion or RichLion => Lions(top: true, bottom: true),
            MysteryLion => cells => IsQuiet(round, cells) && LineWin(round, cells) > 0,
            _ => base.FitFor(round),
        };

        // Cells run row by row, so 0 is the top of the first reel and 2 * 5 = 10 its bottom. The
        // middle is not checked.
        Func<int[], bool> Lions(bool top, bool bottom) => cells => cells[0] == Lion == top && cells[2 * Reels] == Lion == bottom && LineWin(round, cells) == 0;
    }

    protected override void PlayFeatures(Round round)
    {
        // With line wins only chance brings him; without them he must be on the board.
        int trigger = round.Pays.Count == 0 ? round.Cells.Contains(Lion) ? Triggered : 0 : round.Happens(MysteryLion, MysteryChance) ? Mystery : 0;
        if (trigger == 0)
            return;
        int[] coins = new int[round.Cells.Length];
        // Neither the first reel, which he fills, nor cells with a coin may take an extra one, so
        // no coin is lost in Sum.
        IEnumerable<int> free = Enumerable.Range(0, coins.Length).Where(cell => cell % Reels > 0 && PayOf(round.Cells[cell]) == 0);
        foreach (int cell in round.Dice.Shuffled(free).Take(round.Dice.Between(FewestCoins, MostCoins)))
            coins[cell] = round.Wanted == RichLion ? coinWeights[^1].Item1 : round.Dice.Pick<int>(coinWeights);
        round.Keep(new Dance(trigger, coins));
        // Each coin is divided by itself: 75 line bets at a bet of 50 pay 75 * 50 / 25 = 150.
        round.PayFeature(LionPay, round.Cells.Concat(coins).Sum(id => PayOf(id) * round.State.BetInForce / LinesInBet));
    }

    protected override long[] Extras(MachineState state, Round? round) =>
        round?.Find<Dance>() is { } dance ? NewExtras().Set(Trigger, dance.Trigger).Set(ExtraCoins, dance.Coins) : NewExtras();

    /// <summary>A coin that has landed stays where an extra one would drop.</summary>
    long Sum(int[] cells, long[] extraCoins, long bet) =>
        cells.Select((id, cell) => PayOf(PayOf(id) > 0 ? id : extraCoins[cell]) * bet / LinesInBet).Sum();
}
