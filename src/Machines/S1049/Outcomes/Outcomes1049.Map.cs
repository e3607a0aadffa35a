/*
 * Collects map symbols towards a goal and pays for each step reached, either a drawn prize or a
 * tower climb. WalkMap leads: it may move the state close to a step for a wanted scenario,
 * collects, then pays and stores the win. PlayTower draws the tower and keeps it on the round, and
 * Climb reckons its win from the extras. ShownMapWin and ReckonWorths use the same Climb, so the
 * paid win, the shown win and the expected worth follow one rule.
 */
namespace Pelmora.Server.Machines;

using SlotGame.Machine;
using static Pelmora.Contract.Sheet1049;

/// <summary>The map, and the towers on it.</summary>
partial class Outcomes1049
{
    /// <summary>In total bets.</summary>
    static readonly (int Bets, int Weight)[] stepPrizes = [(2, 30), (3, 32), (4, 18), (5, 12), (8, 6), (15, 2)];

    /// <summary>What each floor holds, from the bottom; coins in total bets.</summary>
    static readonly (int Kind, int Value)[][] floors =
    [
        [(CoinItem, 1), (CoinItem, 2), (CoinItem, 2), (CoinItem, 3), (WinAllItem, 0)],
        [(CoinItem, 1), (CoinItem, 2), (CoinItem, 3), (MultipleItem, 2), (WinAllItem, 0)],
        [(CoinItem, 2), (CoinItem, 4), (MultipleItem, 2), (EndItem, 0)],
        [(CoinItem, 3), (MultipleItem, 2), (WinAllItem, 0), (EndItem, 0)],
        [(CoinItem, 6), (MultipleItem, 3), (EndItem, 0)],
        [(CoinItem, 10), (CoinItem, 20), (MultipleItem, 5)],
    ];

    /// <summary>By step, in total bets.</summary>
    double[] Worths => field ??= ReckonWorths();

    /// <summary>
    /// Items holds kind and value in turn, floor after floor; Picks holds one place per floor,
    /// counted from 1.
    /// </summary>
    sealed record Tower(long[] Items, int[] Picks);

    /// <summary>A step's prize stands among the extras; the last step, after which they are wiped, is a tower.</summary>
    static long ShownMapWin(SpinData record) =>
        TowerItems.In(record.extras) > 0 ? Climb(record.extras!)
        : Array.Exists(record.pays!, pay => pay.feature == MapPay) ? StepPrizes.In(record.extras, (int)MapStep.In(record.extras) - 1)
        : 0;

    /// <summary>What the picks among these extras win.</summary>
    static long Climb(long[] extras)
    {
        // An end item stops the climb but takes nothing away.
        List<(long Kind, long Value)> found = [];
        for (int floor = 0; floor < FloorSizes.Length && !found.Exists(item => item.Kind == EndItem); floor++)
        {
            (long Kind, long Value)[] items = FloorIn(extras, floor);
            (long Kind, long Value) picked = items[TowerPicks.In(extras, floor) - 1];
            // Winning all takes in an end item on the same floor as well, so on the fourth floor
            // it also ends the climb.
            found.AddRange(picked.Kind == WinAllItem ? items : [picked]);
        }
        // Multipliers are added, not multiplied, and none at all counts as 1. Coins of 3, a
        // multiplier of 2, coins of 4, then all of the fourth floor give (3 + 4 + 3) * (2 + 2) =
        // 40.
        return SumOf(CoinItem) * Math.Max(1, SumOf(MultipleItem));

        long SumOf(int kind) => found.Where(item => item.Kind == kind).Sum(item => item.Value);
    }

    /// <summary>Of all the ways up a tower, each is as likely as any other.</summary>
    double[] ReckonWorths()
    {
        // Grows to 5 * 5 * 4 * 4 * 3 * 3 = 3600 ways. Ways that end early still count with all
        // their unused upper picks, which keeps the weights right.
        IEnumerable<int[]> ways = [[]];
        foreach ((int, int)[] floor in floors)
            ways = ways.SelectMany(way => Enumerable.Range(1, floor.Length).Select(pick => (int[])[.. way, pick]));
        // Left unscaled by a bet, so the average comes out in total bets.
        long[] items = [.. floors.SelectMany(floor => floor).SelectMany(item => new long[] { item.Kind, item.Value })];
        double tower = ways.Average(picks => Climb(NewExtras().Set(TowerItems, items).Set(TowerPicks, picks)));
        return [.. Enumerable.Range(0, Steps).Select(step => IsTower(step) ? tower : Dice.Mean(stepPrizes))];
    }

    void WalkMap(Round round)
    {
        State1049 state = Own(round);
        if (BenefitGrade(state) < MapGrade)
            return;
        // Before Collect, so that this spin's symbols are added to the place set here.
        if (round.Wanted is NearStep or NearTower or NearEnd)
            Approach(round);
        if (state.Map.Collect(round, CountOf(round.Cells, High), Goal, Worths) is not { } arrival)
            return;
        round.Mark(IsTower(arrival.Step) ? "mega bonus" : Step);
        // Both wins rest on the bet that the arrival carries: a draw of 5 at a bet of 200 pays
        // 1000.
        long win = IsTower(arrival.Step) ? PlayTower(round, arrival.Bet) : round.Dice.Pick(stepPrizes) * arrival.Bet;
        round.PayFeature(MapPay, win);
        state.StepPrizes[arrival.Step] = win;
        // The walk is back at its start, so the next round of the map begins without prizes.
        if (state.Map.Next == 0)
            Array.Clear(state.StepPrizes);
    }

    /// <summary>The steps that a scenario jumps over have been won as well.</summary>
    static void Approach(Round round)
    {
        State1049 state = Own(round);
        // NearEnd accepts the last step alone, NearTower any tower, and NearStep any step that is
        // not a tower.
        state.Map.Approach(state, Goal, Steps, step => round.Wanted == NearEnd ? step == Steps - 1 : IsTower(step) == (round.Wanted == NearTower));
        foreach (int step in Enumerable.Range(0, state.Map.Next).Where(step => state.StepPrizes[step] == 0))
            state.StepPrizes[step] = round.Dice.Pick(stepPrizes) * state.Map.Gauge.AverageBet(state);
    }

    long PlayTower(Round round, long bet)
    {
        (int Kind, int Value)[][] shuffled = [.. floors.Select(round.Dice.Shuffled)];
        // Only coins are scaled by the bet; multipliers stay plain factors. For TopFloor the picks
        // are the win-all item on the lowest two floors and the first coin item above, so no end
        // item is met and the climb reaches the top.
        Tower tower = round.Keep(new Tower(
            [.. shuffled.SelectMany(items => items).SelectMany(item => new[] { item.Kind, item.Kind == CoinItem ? item.Value * bet : item.Value })],
            [.. shuffled.Select((items, floor) => 1 + (round.Wanted == TopFloor
                ? Array.FindIndex(items, item => item.Kind == (floor < 2 ? WinAllItem : CoinItem)) : round.Dice.Below(items.Length)))]));
        return Climb(NewExtras().Set(TowerItems, tower.Items).Set(TowerPicks, tower.Picks));
    }
}
