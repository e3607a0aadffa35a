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

    /// <summary>Smaller amounts are written in full.</summary>
    public long shortFrom;

    /// <summary>Rounded as the server does it, so that just this is paid.</summary>
    public void Show(long totalBet) =>
        text.Content = string.Format(CultureInfo.InvariantCulture, format, (pay * totalBet / credits).ToKMB(StringUtils.GeneralKMBOption(shortFrom)));
}
