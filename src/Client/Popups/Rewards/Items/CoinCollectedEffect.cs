namespace Keltro.Popup;

using System.Collections;
using Keltro.Effect;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>Shows coins that were just claimed, and flies them into a counter: its panel's own, or a borrowed top bar.</summary>
public class CoinCollectedEffect : Component, IRewardShow
{
    const float FlightDelay = 0.3f;

    public AnimatorParser coinEffectAnimation;

    /// <summary>Holds a borrowed top bar.</summary>
    public RectTransform rootTransform;
    public Text rewardCoinText;
    public RectTransform rewardStartPosTransform;

    ITopUiSubstitute? topUiSubstitute;

    /// <summary>Shown, and not yet on their way.</summary>
    long waitingCoins;

    public bool HasUnbookedReward => waitingCoins > 0;

    public void Init(ITopUiSubstitute? topUiSubstitute)
    {
        this.topUiSubstitute = topUiSubstitute;
        rewardCoinText.Content = "";
    }

    public void UpdateContent(long rewardCoins, Action? onComplete)
    {
        SetupTopUI();
        waitingCoins += rewardCoins;
        StartRoutine(ShowRewardCoinRoutine(topUiSubstitute!, rewardCoins, onComplete));
    }

    public void ReturnTopUI()
    {
        if (topUiSubstitute is not TopUI topUI)
            return;
        TopUISystem.Instance.Return(topUI);
        topUI.IsKeepLayout = false;
        topUiSubstitute = null;
    }

    /// <summary>A panel that closes before the coins take off mustn't cost them.</summary>
    protected override void OnDisable()
    {
        MyInfo.Coin += waitingCoins;
        waitingCoins = 0;
    }

    void SetupTopUI()
    {
        if (topUiSubstitute is null)
        {
            TopUI bar = TopUISystem.Instance.Get(rootTransform, isLandscape: true, bgVisible: false);
            bar.IsKeepLayout = true;
            bar.Interactable = false;
            topUiSubstitute = bar;
        }
        topUiSubstitute.Use([TopUiItem.Coin]);
        topUiSubstitute.OrderAsDefault();
        topUiSubstitute.Hide(false);
    }

    IEnumerator ShowRewardCoinRoutine(ITopUiSubstitute counter, long rewardCoins, Action? onComplete)
    {
        coinEffectAnimation.SetTrigger();
        rewardCoinText.SetNumber(rewardCoins, StringUtils.GeneralKMBOption(0));
        counter.Show(true);
        yield return Wait.Seconds(FlightDelay);

        waitingCoins -= rewardCoins;
        EffectSystem.Instance.Coin(
            RewardThrow.Pieces, rewardStartPosTransform.FlatPosition(), counter.GetIconPosition(TopUiItem.Coin),
            onComplete: _ => Finish(),
            onFirstArrived: () => MyInfo.Coin += rewardCoins,
            onArrived: () => counter.IconAnimation(TopUiItem.Coin));

        void Finish()
        {
            // A bar that has gone back may be somebody else's by now.
            if (!this.Exists() || counter != topUiSubstitute)
                return;
            counter.Hide(true);
            onComplete?.Invoke();
        }
    }
}
