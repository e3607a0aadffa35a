namespace orvane.Client.IAP;

using Keltro.Net;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The counter of <see cref="LocalBilling"/>: names a product and its price. Going away in any way but by its button is a no.</summary>
public sealed class BillingPopup : PopupBackable
{
    public const string Bundle = "popup_billing";

    public Text productText;
    public Text priceText;

    Action<bool>? answer;
    bool buys;

    /// <inheritdoc cref="LocalBilling.Question"/>
    public static void Ask(string name, string price, Action<bool> answer)
    {
        // The game waits for the store behind its indicator, which would keep the player from answering.
        bool wasLoading = Popups.IsLoading();
        bool isAnswered = false, isThere = false;
        PopupSystem.Instance.Open<BillingPopup>(Address.CDN_ASSETBUNDLES, Bundle, nameof(BillingPopup))!
            .OnInitialize(popup =>
            {
                isThere = true;
                popup.Open(name, price, Answer);
            })
            .OnError(() => Answer(false))
            .OnDropped(() =>
            {
                if (!isThere)
                    Answer(false);
            })
            .SetBackgroundAlpha(Popups.DEFAULT_BACKGROUND_ALPHA, true)
            .Async();

        void Answer(bool buys)
        {
            if (isAnswered)
                return;
            isAnswered = true;
            if (buys && wasLoading)
                Popups.ShowLoading(true);
            answer(buys);
        }
    }

    public void Buy() => Leave(true);

    public override void Close() => Leave(false);

    protected override void OnDisable()
    {
        base.OnDisable();
        Action<bool>? waiting = answer;
        answer = null;
        if (waiting is not null)
            MainThread.Post(() => waiting(buys));
    }

    void Open(string name, string price, Action<bool> answer)
    {
        this.answer = answer;
        productText.Content = name;
        priceText.Content = price;
        Popups.HideLoading();
    }

    /// <summary>A yes stands, whatever is pressed while the popup closes.</summary>
    void Leave(bool isBuying)
    {
        buys |= isBuying;
        base.Close();
    }
}
