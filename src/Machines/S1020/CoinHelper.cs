/*
 * Turns coin values into the texts on the coins of machine 1020. Plain values are multiplied by
 * the total bet, while jackpots are written by name. The server's coins are written at the places
 * where the reels stop, and the rest of the strips get values drawn by weight from a table that
 * the constructor fills.
 */
namespace SlotGame.Machine.S1020;

using System.Globalization;

/// <summary>Writes on coins: the server's values on those that land, drawn ones on those that pass by.</summary>
public sealed class CoinHelper
{
    readonly WeightedRandom<string> coinValues = new();

    public CoinHelper(SlotMachine1020.CoinWeightInfo[] weights) => SetupCoinValuesAndTotalWeights(weights);

    public static string CalculateCoinValue(long totalBet, long coin) => CoinTexts.Amount(totalBet * coin);

    /// <summary>What isn't a number of bets is a jackpot's name, and stays.</summary>
    public static string CalculateCoinValue(long totalBet, string coin) =>
        long.TryParse(coin, CultureInfo.InvariantCulture, out long bets) ? CalculateCoinValue(totalBet, bets) : coin;

    /// <summary>
    /// Jackpots count from 1; anything lower means that the coin has an ordinary value. With a bet
    /// of 200, jackpot 0 and coin 5 write the amount 1000.
    /// </summary>
    public static string CalculateCoinValue(long totalBet, long jackpot, long coin) =>
        jackpot < 1 ? CalculateCoinValue(totalBet, coin) : ConvertJackpotToString(jackpot);

    public static string CalculateCoinValue(long totalBet, CoinInfo coin) => CalculateCoinValue(totalBet, coin.Jackpot, coin.Coin);

    public static string ConvertJackpotToString(long jackpot) => CoinTexts.Jackpot(jackpot);

    public static void SetReelStripsStopValueWithCoinDatas(ReelGroup reelGroup, long totalBet, CoinManager coinManager, List<ReelStopInfo> stops)
    {
        // Only coins of order 0 are written. The stops are indexed by reel, so there must be one
        // for each reel with such a coin.
        foreach (CoinInfo coin in coinManager.Coins.Where(coin => coin.Order == 0))
            CoinTexts.WriteAtStop(reelGroup.GetReel(coin.ReelIndex)!, stops[coin.ReelIndex], coin.MainSymbolIndex, CalculateCoinValue(totalBet, coin));
    }

    public void SetupCoinValuesAndTotalWeights(SlotMachine1020.CoinWeightInfo[] weights)
    {
        // Emptied first, so a second call replaces the table and doesn't add to it.
        coinValues.Clear();
        foreach (SlotMachine1020.CoinWeightInfo entry in weights)
            coinValues.Add(entry.value, entry.weight);
    }

    /// <summary>
    /// The value is drawn inside the callback, so each call of it makes a new draw.
    /// </summary>
    public void SetRandomReelStripsValueForCoins(ReelGroup reelGroup, string coinID, long totalBet) =>
        CoinTexts.Dress(reelGroup, coinID, () => CalculateCoinValue(totalBet, coinValues.GetRandom() ?? ""));
}
