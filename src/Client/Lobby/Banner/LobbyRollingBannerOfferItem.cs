/*
 * Makes a page of an offer, which Info keeps for the click, for IsValid and for the banner's
 * search after a purchase.
 */
namespace Keltro.Lobby;

using Keltro.Popup;
using Pelmora.Engine;

public sealed class LobbyRollingBannerOfferItem : LobbyRollingBannerBaseItem
{
    public Text moreText;

    public OfferInfo? Info { get; private set; }

    public void Initialize(OfferInfo info)
    {
        Info = info;
        // The invariant culture keeps the decimal point, so 4.99 gives $4.99.
        Initialize(info.BannerImagePath, FormattableString.Invariant($"${info.Price}"));
        moreText.Content = info.More ?? "";
    }

    public override void OnClick()
    {
        base.OnClick();
        Popups.Offer(Info!);
    }

    public override bool IsValid() => OfferSystem.Instance.IsValidInfo(Info);
}
