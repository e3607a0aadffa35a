namespace Pelmora.Server.Features.Bonuses;

using System.Numerics;
using Pelmora.Server.Data.Bonuses;

/// <summary>What a kind of top-dollar game can bring, reckoned from all of its hands.</summary>
public sealed class TopDollarOdds
{
    static readonly TopDollarOdds normal = new(TopDollarTable.Normal), deluxe = new(TopDollarTable.Deluxe);

    readonly List<(long Value, double Chance)> outcomes = [];

    /// <summary>By the offers that are still to come: what they are worth to somebody who plays them well.</summary>
    readonly double[] worth = new double[TopDollarTable.Offers];

    TopDollarOdds(TopDollarTable.Game game)
    {
        for (int drawn = 1; drawn < 1 << game.Cards.Length; drawn++)
            foreach ((int count, int weight) in TopDollarTable.Hands)
                if (BitOperations.PopCount((uint)drawn) == count)
                    Add(game, [.. game.Cards.Where((_, place) => (drawn >> place & 1) > 0)], weight / Combinations(game.Cards.Length, count));
        double all = outcomes.Sum(outcome => outcome.Chance);
        for (int left = 1; left < worth.Length; left++)
            worth[left] = outcomes.Sum(outcome => Math.Max(outcome.Value, worth[left - 1]) * outcome.Chance / all);
    }

    public long Highest => outcomes.Max(outcome => outcome.Value);

    public static TopDollarOdds Of(bool isDeluxe) => isDeluxe ? deluxe : normal;

    /// <summary>Whether a hand is worth more than what can be hoped for from the offers after it.</summary>
    public bool IsBest(long value, int offersLeft) => value >= worth[offersLeft];

    public static long ValueOf(long[] hand, long pick, long multiplier)
    {
        long sum = hand.Sum(card => card switch
        {
            TopDollarTable.Pick => pick,
            TopDollarTable.Wheel => 0,
            _ => card,
        });
        return hand.Contains(TopDollarTable.Wheel) ? sum * multiplier : sum;
    }

    void Add(TopDollarTable.Game game, long[] hand, double chance)
    {
        long[] picks = hand.Contains(TopDollarTable.Pick) ? game.Picks : [0];
        long[] multipliers = hand.Contains(TopDollarTable.Wheel) ? TopDollarTable.Multipliers : [1];
        foreach (long pick in picks)
            foreach (long multiplier in multipliers)
                if (ValueOf(hand, pick, multiplier) is > 0 and long value)
                    outcomes.Add((value, chance / picks.Length / multipliers.Length));
    }

    static double Combinations(int of, int count) =>
        Enumerable.Range(0, count).Aggregate(1.0, (product, step) => product * (of - step) / (step + 1));
}
