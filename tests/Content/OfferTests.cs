namespace Pelmora.Content.Tests;

using System.Numerics;
using Pelmora.Engine;

public sealed class OfferTests : ContentTest
{
    /// <summary>Nothing else does: a touch beside the offer would reach a machine's card and leave the lobby.</summary>
    [Fact]
    public void An_offer_keeps_touches_from_the_lobby()
    {
        foreach (ContentBundle bundle in new[] { OfferPopups.Offers, OfferPopups.OneCoupon, OfferPopups.TwoCoupons })
            Assert.All(ContentCheck.TemplatesOf(bundle), popup => Assert.Contains(popup.GetComponentsInChildren<Graphic>(true), CoversScreen));
    }

    static bool CoversScreen(Graphic graphic) =>
        graphic.HitTarget && graphic.RectTransform is { } area && area.AnchorMin == Vector2.Zero && area.AnchorMax == Vector2.One && area.SizeDelta.X >= 0;
}
