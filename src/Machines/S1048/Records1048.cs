/*
 * Checks a spin record before the machine's features use it, and returns the first fault found as
 * text, or null. FindFault compares jackpots and picks with the pays, then leaves the pot to
 * FindExtrasFault.
 */
namespace SlotGame.Machine.S1048;

using Pelmora.Contract;

/// <summary>What the pot, the pick and the popups rely on in a record.</summary>
static class Records1048
{
    public static string? FindFault(SpinData record)
    {
        SpinData.Pay[] pays = record.pays ?? [];
        // Jackpot 0 and MagicPay must come together: jp 0 with QuickPay is a fault, and so is jp 2
        // with MagicPay. A negative jp is passed over.
        if (Array.Exists(pays, pay => pay.jp >= 0 && pay.feature == Sheet1048.MagicPay != (pay.jp == 0)))
            return "a jackpot belongs to another feature";
        if (Sheet1048.Picks.In(record.extras) > 0 && !Array.Exists(pays, pay => pay.feature == Sheet1048.PickPay))
            return "a pick pays nothing";
        return FindExtrasFault(record.extras);
    }

    public static string? FindExtrasFault(long[]? extras)
    {
        if (extras is null || extras.Length < Sheet1048.PotAfterPick.End || Sheet1048.PotLevel.In(extras) is < 0 or > Sheet1048.FullPot)
            return "the pot is missing";
        long[] pot = Sheet1048.Pot.AllIn(extras), after = Sheet1048.PotAfterPick.AllIn(extras);
        long[] codes = CodesOf(pot[1..]), picks = CodesOf(Sheet1048.Picks.AllIn(extras).TakeWhile(value => value > 0));
        if (pot[0] is < 0 or > TopBubble1048.POT_VALUE_COUNT || after[0] is < 0 or > TopBubble1048.POT_VALUE_COUNT || codes.Distinct().Count() < codes.Length
            || codes.Any(code => !TopBubble1048.colorOrder.Contains((int)code)) || picks.Length > 0 && !CodesOf(after[1..]).Order().SequenceEqual(codes.Order()))
            return "the pot holds unknown bubbles";
        // Only the first pot[0] codes are in the pot. With 3 there, a pick of the fourth code is a
        // fault.
        return picks.Except(codes.Take((int)pot[0])).Any() || picks.Length > pot[0] * BoardInfo1048.PICK_COUNT_MAX ? "the picks don't fit the pot" : null;
    }

    /// <summary>
    /// Drops the state and keeps the code: 217 becomes 17.
    /// </summary>
    static long[] CodesOf(IEnumerable<long> values) => [.. values.Select(value => value % Sheet1048.StateFactor)];
}
