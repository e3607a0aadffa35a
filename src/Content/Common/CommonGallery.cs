namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>Parts that machines can have, to look at: <c>--scene common_gallery/Parts</c>.</summary>
public static class CommonGallery
{
    const long UsualCoins = 48_250_000;
    const int UsualSpins = 10;

    public static readonly ContentBundle Bundle = new("common_gallery", bundle =>
    {
        bundle.Add(BuyFeatureParts.Popup("FREE SPINS", Art.Icon("compass", 210), "AT LEAST 10 SPINS"));
        bundle.Add(Parts());
    });

    /// <summary>Gives a popup what a machine would, so that it can be shown without one. It goes by itself after a while.</summary>
    /// <param name="number">What it tells; 0 for something usual.</param>
    public static void Fill(PopupBehaviour popup, long number = 0)
    {
        long coins = number > 0 ? number : UsualCoins;
        int spins = number > 0 ? (int)number : UsualSpins;
        switch (popup)
        {
            case BigWinPopup win: win.Initialize(coins, true, null, false, null); break;
            case ExtraSpinPopup extra: extra.Initialize(spins, false); break;
            case FreeSpinPopup free: free.Initialize(spins, true, false, true); break;
            case ResultWinPopup result: result.Initialize(coins, true, null); break;
            case ResultLosePopup result: result.Initialize(0, true); break;
            case BuyFeaturePopup shop: shop.Initialize(new SlotMachine.BuyFeatureOptions(), coins, _ => { }); break;
        }
    }

    static RectTransform Parts()
    {
        RectTransform parts = Template.Ui<CanvasGroup>("Parts").RectTransform;
        parts.BuyButton("FREE SPINS").At(-300, 0);
        parts.Word("LETTERS", Tone.Gold, Tone.Purple, 120).At(160, 0);
        return parts;
    }
}
