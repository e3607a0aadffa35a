/*
 * Puts one popup together by calling the kit's extension methods in turn, and hands it to a
 * content bundle. Later parts go on the window that Window returns, so they spring open and fade
 * with it.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Every part of the kit at once, to look at and to copy from.</summary>
public static class KitGallery
{
    public static readonly ContentBundle Bundle = new("kit_gallery", bundle => bundle.Add(Parts()));

    static PopupBehaviour Parts()
    {
        PopupBehaviour popup = Template.Ui<PopupBehaviour>("Parts");
        // Sits on the popup itself, outside the box that Opening scales and fades.
        popup.Bubbles(1200, 700).At(0, -360);
        // On upright screens this width grows by 1200 / 980, about 1.22; the ribbon stops at 520.
        Image window = popup.Window("TREASURES", 980, 560);
        window.Words("Words to read: the deep holds more than anybody has ever carried home.", 420, 70).At(-240, 170);
        window.Label("Label", 28).At(-380, 100);
        window.Number("1,234,567").At(-200, 100);
        window.Button("COLLECT").At(-330, 10).Click(popup.Close);
        window.Button("SHARE", Tone.Blue).At(-130, 10);
        window.RoundButton("plus", Tone.Gold).At(20, 10);
        window.Rays(Color.Hex("ffe9a0"), 300).At(300, 80);
        window.Glow(Color.Hex("ffd24a"), 220).At(300, 80).Twinkling();
        window.Picture(Art.Chest(true), 170, 170).At(300, 80).Floating().Breathing();
        window.Sparkles(220, 180).At(300, 80);
        return popup;
    }
}
