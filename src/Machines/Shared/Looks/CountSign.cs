namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Popup;

static class CountSign
{
    /// <summary>How many spins have won a result: a small sign on the lower edge of its board.</summary>
    /// <returns>The number.</returns>
    public static Text AddCountSign<T>(this Card<T> card, Theme theme, string words) where T : PopupBehaviour, new()
    {
        RectTransform sign = card.Front.SignBox(theme, 320, 48).At(0, -191).Hidden();
        sign.Label(words, 30).At(40, 0, 190, 38);
        card.Open.Show(sign).Scale(sign, 0, 1, Ease.OutBack, 0.3f, 0.7f);
        return sign.Number("100", 36).At(-92, 0, 74, 44);
    }
}
