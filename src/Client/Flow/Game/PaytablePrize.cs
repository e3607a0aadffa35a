namespace Keltro.Game;

using System.Globalization;
using Pelmora.Engine;
using SlotGame;

/// <summary>A text on a page of a pay table that tells coins, which depend on the bet.</summary>
public sealed class PaytablePrize : Component
{
    public Text text;

    /// <summary>In credits, of which so many make a total bet.</summary>
    public long pay;
    public int credits = 1;

    public string format = "{0}";

    /// <summary>Smaller amounts are written in full, unless another one on the page isn't.</summary>
    public long shortFrom;

    public bool IsTooLong(long totalBet) => CoinsAt(totalBet) >= shortFrom;

    public void Show(long totalBet, bool shortens = false)
    {
        long from = shortens && shortFrom < long.MaxValue ? 0 : shortFrom;
        text.Content = string.Format(CultureInfo.InvariantCulture, format, CoinsAt(totalBet).ToKMB(StringUtils.GeneralKMBOption(from)));
    }

    /// <summary>Rounded as the server does it, so that just this is paid.</summary>
    long CoinsAt(long totalBet) => pay * totalBet / credits;
}
