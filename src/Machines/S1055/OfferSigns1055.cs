namespace SlotGame.Machine.S1055;

using System.Globalization;
using Pelmora.Engine;

/// <summary>Shows the panel's offer with pictures for the letters that stand for signs, and what one of its line bets is worth.</summary>
public sealed class OfferSigns1055 : Component
{
    public SlotMachine slotMachine;

    /// <summary>Written by the panel, and never seen itself.</summary>
    public Text source;

    public Text digits;
    public Text lineBet;

    /// <summary>What both make together.</summary>
    public Text coins;

    public SceneObject card;
    public SceneObject wheel;
    public SceneObject arrow;

    string? shown;
    long worth;

    protected override void OnEnable()
    {
        if (slotMachine.Info is not { } info)
            return;
        worth = info.CurrentTotalBet / TopDollarFeature1055.DP_LINE_VALUE;
        lineBet.Content = $"X {worth.ToComma()}";
        shown = null;
    }

    protected override void LateUpdate()
    {
        if (source.Content == shown)
            return;
        shown = source.Content;
        bool grows = shown.EndsWith(TopDollarInfoUI1055.TEXT_ARRAOW, StringComparison.Ordinal);
        digits.Content = string.Concat(shown.Where(char.IsAsciiDigit));
        coins.Content = long.TryParse(digits.Content, CultureInfo.InvariantCulture, out long offer) && offer > 0
            ? $"= {(offer * worth).ToComma()}{(grows ? "+" : "")}" : "LINE BET";
        card.SetActive(shown is TopDollarInfoUI1055.TEXT_CARD or TopDollarInfoUI1055.TEXT_CARD_WHEEL);
        wheel.SetActive(shown == TopDollarInfoUI1055.TEXT_CARD_WHEEL);
        arrow.SetActive(grows);
    }
}
