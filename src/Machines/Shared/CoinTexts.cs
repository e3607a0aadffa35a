namespace SlotGame.Machine;

using System.Globalization;

/// <summary>What is written on coins. It lies on the strips, and travels from there to the symbols.</summary>
public static class CoinTexts
{
    public const string Major = "major", Minor = "minor", Mini = "mini";

    /// <summary>Three digits at most: 12.3K, 1.5M, 999.</summary>
    public static string Amount(long coins) => coins.ToKMB(StringUtils.DefaultKMBOption() with { minLength = 3, ignorZeroDecimalPoint = true });

    /// <summary>A grade without a name on coins is told by its number.</summary>
    public static string Jackpot(long grade) => grade switch
    {
        1 => Major,
        2 => Minor,
        3 => Mini,
        _ => grade.ToString(CultureInfo.InvariantCulture),
    };

    public static bool IsJackpot(string text) => text is Major or Minor or Mini;

    /// <summary>Gives every coin on the strips a text to pass by with.</summary>
    public static void Dress(ReelGroup reels, string coinID, Func<string> drawText)
    {
        foreach (ReelGroup.ReelInfo info in reels.reelInfoList)
            Dress(info.reel.reelStrip, coinID, drawText);
    }

    public static void Dress(ReelStrip strip, string coinID, Func<string> drawText)
    {
        for (int i = 0; i < strip.Length; i++)
            if (strip.GetID(i) == coinID)
                strip.SetValue(i, drawText());
    }

    /// <summary>Writes on the place of a strip that is going to stop in a row.</summary>
    public static void WriteAtStop(BaseReel reel, ReelStopInfo stop, int mainIndex, string text) =>
        reel.reelStrip.SetValue(stop.stopIndexOnReelStrip + mainIndex, text);
}
