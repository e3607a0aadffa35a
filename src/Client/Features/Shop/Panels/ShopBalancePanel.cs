/*
 * Shows the player's coins inside the shop and stands in for the top bar as the target of flying
 * coins. While enabled it follows MyInfo.OnCoinsChanged and counts up or down to each new balance,
 * whereas Reset shows the present one at once.
 */
namespace Keltro.Popup;

using System.Numerics;
using Keltro.UI;
using Keltro.User;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The player's coins. The shop covers the top bar, so its free coins fly here.</summary>
public class ShopBalancePanel : BaseShopPopupContentPanel, ITopUiSubstitute
{
    const float CountTime = 0.5f;
    const float BumpTime = 0.3f;
    const float BumpScale = 1.5f;

    public RectTransform coinTransform;
    public Text valueText;

    /// <summary>
    /// Starting from -1 lets a first balance of 0 count as a change and be written.
    /// </summary>
    readonly CountState valueState = new(-1);

    public bool IsKeepLayout { get; set; }

    public override void Reset() => UpdateValue(MyInfo.Coin, 0);

    public void UpdateValue(long value, float duration)
    {
        valueState.Set(value);
        if (valueState.IsStateChanged)
            valueText.SetNumber(value, true, duration, EasingFunction.Ease.Linear);
    }

    public Vector2 GetIconPosition(TopUiItem item) => coinTransform.FlatPosition();

    public void IconAnimation(TopUiItem item)
    {
        // Coins still in flight may land after the shop is gone.
        if (IsDestroyed)
            return;
        // The tween runs from 1.5 back to the scale found at its start. Finishing the previous one
        // first keeps a half-shrunk icon from becoming the new resting size.
        Tweens.Complete(coinTransform);
        coinTransform.TweenScale(BumpScale, BumpTime).SetEase(Ease.OutBack).From();
    }

    /// <summary>
    /// This and the next three methods fulfil the interface without effect, as the panel has a
    /// single, fixed counter.
    /// </summary>
    public void Show(bool animation)
    {
    }

    public void Hide(bool animation)
    {
    }

    public void Use(IReadOnlyList<TopUiItem> items)
    {
    }

    public void OrderAsDefault()
    {
    }

    protected override void OnEnable() => MyInfo.OnCoinsChanged += OnCoinsChanged;

    protected override void OnDisable() => MyInfo.OnCoinsChanged -= OnCoinsChanged;

    void OnCoinsChanged(long balance) => UpdateValue(balance, CountTime);
}
