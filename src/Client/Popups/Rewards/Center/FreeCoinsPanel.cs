/*
 * Counts down to the next free coins, claims them and shows them. Collect starts the claim, which
 * stores the coins and the next waiting time in MyInfo.RewardsCenter and then asks for a refresh
 * through OnRefresh. The refresh ends in UpdateContent, which takes the stored coins out and hands
 * them to the coin effect. Timer ticks update the same panel but carry no coins. Coins that are
 * still stored when the panel is disabled go straight to the balance.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>Coins that come back on a timer.</summary>
public class FreeCoinsPanel : BaseRewardsCenterContentPanel, IRewardShow
{
    public RewardsCenterTimeButton timeButton;
    public CoinCollectedEffect coinCollectedEffect;

    MyRewardsCenter? watched;
    bool isClaiming;

    public bool HasUnbookedReward => watched is { HasRewardCoins: true };

    protected override RewardsCenterButton CollectButton => timeButton;

    public override void Init()
    {
        coinCollectedEffect.Init(null);
        base.Init();
    }

    public override bool Close()
    {
        coinCollectedEffect.ReturnTopUI();
        return true;
    }

    public override IEnumerator UpdateContent(UpdateContentType updateType)
    {
        UpdatePanel(MyInfo.RewardsCenter.FreeCoinsRemainingSec, MyInfo.RewardsCenter.ConsumeRewardCoins());
        yield break;
    }

    /// <summary>Whoever closed the center now would miss the coins.</summary>
    public override bool CanBack() => !isClaiming && base.CanBack();

    public void Collect()
    {
        if (CanBack())
            StartRoutine(CollectFreeCoinsRoutine());
    }

    protected override void OnEnable()
    {
        // A claim cut short by disabling would leave this set, and CanBack and Collect would
        // refuse from then on.
        isClaiming = false;
        watched = MyInfo.RewardsCenter;
        watched.onFreeCoinsRemainingSec += OnRemainingSec;
    }

    protected override void OnDisable()
    {
        if (watched is null)
            return;
        watched.onFreeCoinsRemainingSec -= OnRemainingSec;

        // Claimed, but a failed refresh has kept them from being shown.
        MyInfo.Coin += watched.ConsumeRewardCoins();
    }

    /// <summary>
    /// Passes 0 coins, so that a tick doesn't use up a claimed reward before the refresh shows it.
    /// </summary>
    void OnRemainingSec(long seconds) => UpdatePanel(seconds, 0);

    void UpdatePanel(long remaining, long rewardCoins)
    {
        timeButton.UpdateContent(remaining, remaining <= 0 ? RewardsCenterTimeButtonState.Collect : RewardsCenterTimeButtonState.Time);
        openButton.Interactable = remaining < 1;
        // Coins win over the timer: a refresh with 500 coins plays the collectable animation even
        // if the button has just gone from Collect to Time.
        if (rewardCoins > 0)
        {
            coinCollectedEffect.UpdateContent(rewardCoins, OnRefresh);
            collectableAnimation.SetTrigger();
        }
        else if (timeButton.ButtonState.IsStateChanged)
        {
            idleAnimation.SetTrigger();
        }
    }

    IEnumerator CollectFreeCoinsRoutine()
    {
        isClaiming = true;
        OnInteractable?.Invoke(false);
        IRequest<FreeBonusClaimResponse> request = RunAsFake ? FakeHttpRequester.Instance.FreeCoinsClaim() : NetworkSystem.HTTPRequester.FreeBonusClaim();
        yield return request.WaitBehindIndicator();
        isClaiming = false;
        if (request.isSuccess)
        {
            if (request.data!.data is { } claim)
            {
                // Stored before OnRefresh, since the update that it asks for reads both values.
                MyInfo.RewardsCenter.UpdateRewardCoins(claim.coin);
                MyInfo.RewardsCenter.UpdateFreeCoins(claim.next);
            }
            OnRefresh?.Invoke();
        }
        else
        {
            OnError?.Invoke(request.ErrorText());
        }
        OnInteractable?.Invoke(true);
    }
}
