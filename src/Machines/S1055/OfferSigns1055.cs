namespace SlotGame.Machine.S1055;

using Pelmora.Engine;

/// <summary>Shows the panel's offer with pictures for the letters that stand for signs, and what one of its line bets is worth.</summary>
public sealed class OfferSigns1055 : Component
{
    public SlotMachine slotMachine;

    /// <summary>Written by the panel, and never seen itself.</summary>
    public Text source;

    public Text digits;
    public Text lineBet;
    public SceneObject card;
    public SceneObject wheel;
    public SceneObject arrow;

    string? shown;

    protected override void OnEnable()
    {
        if (slotMachine.Info is { } info)
            lineBet.Content = $"X {(info.CurrentTotalBet / TopDollarFeature1055.DP_LINE_VALUE).ToComma()}";
    }

    protected override void LateUpdate()
    {
        if (source.Content == shown)
            return;
        shown = source.Content;
        digits.Content = string.Concat(shown.Where(char.IsAsciiDigit));
        card.SetActive(shown is TopDollarInfoUI1055.TEXT_CARD or TopDollarInfoUI1055.TEXT_CARD_WHEEL);
        wheel.SetActive(shown == TopDollarInfoUI1055.TEXT_CARD_WHEEL);
        arrow.SetActive(shown.EndsWith(TopDollarInfoUI1055.TEXT_ARRAOW, StringComparison.Ordinal));
    }
}
