/*
 * Gives flying rewards a point to aim at and makes the icon they reach jump in size. The position
 * getters go through PlaceOf, and the animations through Bump; both put up with a missing element.
 * Pearls and tickets choose their goal by UseSecondaryCurrencies in both halves, so the flight and
 * the jump have to be changed together.
 */
namespace Keltro.UI;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Where flying rewards go, and how their arrival shows.</summary>
partial class TopUI
{
    const float BumpScale = 1.5f;
    const float BumpDuration = 0.3f;

    public void CoinIconAnimation() => Bump(coinIcon);

    public void PearlIconAnimation() => Bump(UseSecondaryCurrencies ? pearlIcon : profileTransform);

    public void TicketIconAnimation() => Bump(UseSecondaryCurrencies ? ticketIcon : profileTransform);

    public void ProfileAnimation() => Bump(profileTransform);

    public void PiggyBankAnimation() => Bump(piggyBankTransform);

    public void HomeIconAnimation() => Bump(homeButtonBasic.OrNull()?.RectTransform);

    /// <summary>
    /// Items other than the coin are ignored here, just as GetIconPosition gives them zero.
    /// </summary>
    public void IconAnimation(TopUiItem item)
    {
        if (item == TopUiItem.Coin)
            CoinIconAnimation();
    }

    public Vector2 GetIconPosition(TopUiItem item) => item == TopUiItem.Coin ? GetCoinIconPosition() : Vector2.Zero;

    public Vector2 GetCoinIconPosition() => PlaceOf(coinIcon);

    /// <summary>A bar without pearls and tickets sends them to the player's picture, behind which they are counted.</summary>
    public Vector2 GetPearlIconPosition() => UseSecondaryCurrencies ? PlaceOf(pearlIcon) : GetProfileIconPosition();

    public Vector2 GetTicketIconPosition() => UseSecondaryCurrencies ? PlaceOf(ticketIcon) : GetProfileIconPosition();

    public Vector2 GetProfileIconPosition() => PlaceOf(profileCenterPosition);

    public Vector2 GetSecondaryCurrenciesPosition() => PlaceOf(secondaryCurrenciesGroup);

    public Vector2 GetShopPosition() => PlaceOf(shopButtonCenter);

    public Vector2 GetLevelPosition() => PlaceOf(levelRectTransform);

    public Vector2 GetHomePosition() => PlaceOf(homeButtonBasic.RectTransform);

    public RectTransform GetCoinIcon() => coinIcon;

    public RectTransform? GetPearlIcon() => pearlIcon;

    public RectTransform? GetTicketIcon() => ticketIcon;

    public RectTransform GetProfileIcon() => profileTransform;

    /// <summary>
    /// Depth is dropped. Zero stands for a missing element, so a caller can't tell it from an
    /// element that really lies at zero.
    /// </summary>
    static Vector2 PlaceOf(RectTransform? element) =>
        element.Exists() ? new Vector2(element.Position.X, element.Position.Y) : Vector2.Zero;

    /// <summary>Rewards may still be on their way when the bar is gone.</summary>
    void Bump(RectTransform? element)
    {
        if (IsDestroyed || !element.Exists())
            return;
        // The tween runs from 1.5 back to the scale the element has when it starts. Completing the
        // old one first restores the resting scale; a second reward arriving at 1.2 would
        // otherwise leave the icon at 1.2.
        Tweens.Kill(element, complete: true);
        element.TweenScale(new Vector3(BumpScale, BumpScale, 1), BumpDuration).SetEase(Ease.OutBack).From();
    }
}
