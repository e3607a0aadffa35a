/*
 * Shows the shop's free coins with their countdown, and lets the player collect them. Ticks and
 * refreshes meet in the private UpdateContent, which sets the amount, the time, the button and its
 * animation. CollectRoutine claims the coins from the server, stores the reward in shopBonus and
 * calls ShowBonus, which consumes that reward and starts the coin effect. The panel follows the
 * bonus object it picked up when enabled.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

public enum ShopBonusTimeButtonState
{
    None = 0,
    Time = 1,
    Collect = 2,
}

/// <summary>The coins that the shop gives away, or the time until it does.</summary>
public class ShopBonusPanel : BaseShopPopupContentPanel
{
    public Text valueText;
    public Button collectButton;
    public CoinCollectedEffect coinCollectedEffect;
    public ShopBalancePanel balancePanel;
    public Text timeText;
    public AnimatorParser timeAnimation;
    public AnimatorParser collectAnimation;

    MyShopBonus? shopBonus;
    long latestCoin;
    bool isClaiming;

    public EnumState<ShopBonusTimeButtonState> ButtonState { get; } = new();

    /// <summary>
    /// Collected coins fly to the balance panel, which takes the place of the top bar.
    /// </summary>
    public override void Init() => coinCollectedEffect.Init(balancePanel);

    public override IEnumerator UpdateContent(UpdateContentType updateType)
    {
        ShowBonus();
        yield break;
    }

    public override bool Close()
    {
        coinCollectedEffect.ReturnTopUI();
        return true;
    }

    /// <summary>Whoever closed the shop now would miss the coins.</summary>
    public override bool CanBack() => !isClaiming;

    public void Collect() => StartRoutine(CollectRoutine());

    /// <summary>The shop is kept, and may outlive the player who first opened it.</summary>
    protected override void OnEnable()
    {
        // A claim interrupted by hiding the shop would otherwise block CanBack from then on.
        isClaiming = false;
        shopBonus = MyInfo.Shop.Bonus;
        shopBonus.onRemainingSec += OnRemainingSec;
    }

    protected override void OnDisable()
    {
        // Unsubscribes from the remembered object, since MyInfo may hold another one by now.
        shopBonus!.onRemainingSec -= OnRemainingSec;
        // Going back to None makes the state set at the next opening count as a change, so its
        // animation is triggered again.
        ButtonState.Set(ShopBonusTimeButtonState.None);
    }

    /// <summary>
    /// A tick passes no reward, leaving an unconsumed one for ShowBonus.
    /// </summary>
    void OnRemainingSec(long seconds) => UpdateContent(shopBonus!.Coin, seconds, 0);

    void ShowBonus() => UpdateContent(shopBonus!.Coin, shopBonus.RemainingSec, shopBonus.ConsumeRewardCoin());

    void UpdateContent(long coin, long remainingSec, long rewardCoin)
    {
        if (coin != latestCoin)
            valueText.SetNumber(coin, StringUtils.GeneralKMBOption(0));
        latestCoin = coin;
        timeText.Content = remainingSec.ToSummaryDHMS("");
        ButtonState.Set(remainingSec < 1 ? ShopBonusTimeButtonState.Collect : ShopBonusTimeButtonState.Time);
        // With 90 seconds left the button shows the time and is off; at 0 it offers the coins and
        // takes clicks.
        collectButton.Interactable = remainingSec == 0;
        if (rewardCoin > 0)
            coinCollectedEffect.UpdateContent(rewardCoin, null);
        // Ticks come repeatedly with the same state, and triggering on each would restart the
        // animation.
        if (ButtonState.IsStateChanged)
            (ButtonState.CurrState == ShopBonusTimeButtonState.Time ? timeAnimation : collectAnimation).SetTrigger();
    }

    IEnumerator CollectRoutine()
    {
        isClaiming = true;
        OnInteractable?.Invoke(false);
        IRequest<ShopBonusClaimResponse> request = RunAsFake ? FakeHttpRequester.Instance.ShopBonusClaim() : NetworkSystem.HTTPRequester.ShopBonusClaim();
        yield return request.WaitBehindIndicator();
        isClaiming = false;
        if (request.isSuccess)
        {
            // The reward is stored and the next round set before ShowBonus reads both below.
            shopBonus!.UpdateReward(request.data!.coin);
            shopBonus.Update(request.data.next);
        }
        else
            OnError?.Invoke(request.ErrorText());
        // Runs after success and failure alike, or the shop would stay without input.
        OnInteractable?.Invoke(true);
        ShowBonus();
    }
}
