namespace Pelmora.DevTools;

using Pelmora.Content;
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
        bundle.Add(new Cards(new Theme("Gallery"), false).Buy("FREE SPINS", Art.Icon("compass", 210), "AT LEAST 10 SPINS"));
        bundle.Add(Parts());
    });

    /// <summary>Gives a popup what a machine would, so that it can be shown without one. It goes by itself after a while.</summary>
    public static void Fill(PopupBehaviour popup)
    {
        switch (popup)
        {
            case BigWinPopup win: win.Initialize(UsualCoins, true, null, false, null); break;
            case ExtraSpinPopup extra: extra.Initialize(UsualSpins, false); break;
            case FreeSpinPopup free: free.Initialize(UsualSpins, true, false, true); break;
            case ResultWinPopup result: result.Initialize(UsualCoins, true, null); break;
            case ResultLosePopup result: result.Initialize(0, true); break;
            case BuyFeaturePopup shop: shop.Initialize(new SlotMachine.BuyFeatureOptions(), UsualCoins, _ => { }); break;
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
