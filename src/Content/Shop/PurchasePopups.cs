/*
 * Builds the two windows around a purchase: the checkout with a product and its price, and the
 * notice that a purchase failed. Each sits in a ContentBundle whose callback builds the window and
 * adds it to the bundle. The builders lay out the parts, hand the changing texts to fields of the
 * popup and wire the buttons; what a click does lies in the popup's own methods.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using orvane.Client.IAP;
using Pelmora.Engine;

/// <summary>What the player sees of the store: its counter, and the word that something went wrong.</summary>
public static class PurchasePopups
{
    static readonly Color darkInk = Color.Hex("123a6e");

    /// <summary>
    /// After repeats "popup_shop", the name ShopScreen gives its bundle, so a change of that name
    /// has to be made in both places.
    /// </summary>
    public static readonly ContentBundle Billing = new(BillingPopup.Bundle, bundle => bundle.Add(Counter())) { After = "popup_shop" };

    public static readonly ContentBundle Failure = new("popup_purchasefail", bundle => bundle.Add(Sorry()));

    static BillingPopup Counter()
    {
        BillingPopup popup = Template.Ui<BillingPopup>();
        // canClose is false here, and CANCEL below is the control this method wires to Close.
        Image window = popup.Window("CHECKOUT", 700, 470, canClose: false);
        Image slip = window.Picture(Art.Balloon(), 610, 150).At(0, 84);
        slip.Glow(Color.Hex("ffd24a88"), 190).At(-220, 2).Twinkling(0.6f);
        slip.Picture(Art.Icon("shopping-bags", 112), 112, 112).At(-220, 4).Swaying();
        popup.productText = slip.Words("Offer with 400% more coins", 400, 44, 28).At(70, 32).Tinted(darkInk);
        popup.productText.Align = TextAlign.MiddleCenter;
        popup.priceText = slip.Number("$99.99", 54).At(70, -22, 300, 64);

        Image note = window.Picture(Art.Well(), 610, 100).At(0, -50);
        note.Picture(Art.Icon("shield", 64), 64, 64).At(-256, 0);
        note.Label("NO MONEY IS TAKEN", 27).At(30, 22, 500, 34).Tinted(Color.Hex("b8ff8a"));
        note.Words("This counter stands in for a store. What you buy here is free.", 520, 46, 18).At(34, -18).Align = TextAlign.MiddleCenter;

        window.Button("CANCEL", Tone.Coral, 240).At(-140, -160).Click(popup.Close);
        window.Button("BUY", Tone.Green, 240).At(140, -160).Click(popup.Buy);
        return popup;
    }

    static PurchaseFailPopup Sorry()
    {
        PurchaseFailPopup popup = Template.Ui<PurchaseFailPopup>();
        Image window = popup.Window("PURCHASE FAILED", 760, 490);
        window.Picture(Art.Icon("blowfish", 132), 132, 132).At(-256, 96).Floating();
        // Has to be set before the text is made, since the label takes its first words from it.
        popup.defaultMessage = "Your purchase could not be completed. Whatever you have paid for is safe, and arrives the next time you start the game. "
            + "If it doesn't, please send these lines to our support team.";
        popup.messageText = window.Words(popup.defaultMessage, 490, 150, 23).At(84, 94);
        Image slip = window.Picture(Art.Balloon(), 660, 112).At(0, -50);
        // One text holds both lines, so whoever sets it has to write user and transaction
        // together.
        popup.purchaseInfoText = slip.Words("USER ID: 0\nTRANSACTION ID: Store pruducts are not ready.", 610, 84, 23).At(0, 3).Tinted(darkInk);
        popup.purchaseInfoText.Align = TextAlign.MiddleCenter;
        window.Button("COPY", Tone.Blue, 240).At(-140, -168).ClickToCopy(popup.Copy);
        window.Button("SUPPORT", Tone.Green, 240).At(140, -168).Click(popup.Email);
        return popup;
    }
}
