/*
 * Plays the opening of the big clam and the collection of its rewards. UpdateRewards is the last
 * step of the layer's UpdateContent; once all clams are picked it runs ShowPrize, which opens the
 * rewards in turn while OnItemOpen adds the coins to totalWin, and then opens the button. The
 * "reward" animation event makes that button interactable, Collect counts the total down and calls
 * OnCollect, and CollectRoutine sends the rewards off. The sum is kept in totalWin itself.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

partial class ClamHarvestPanelPickingLayer
{
    const float CountTime = 0.5f;
    const int FlyingCoins = 20;
    const long ShortTotal = 10_000_000_000;

    public SoundPlayer openClamPrizeSound;
    public ClamHarvestPanelClamGotcha clamGotcha;
    public float bigClamOpenDelay;
    public HorizontalLayout horizontalLayoutGroup;
    public List<RewardItemSpace> rewardItemSpaces = [];
    public AnimatorParser bigClamOpenAnimation;
    public AnimatorParser rewardOpenAnimation;
    public float resultOpenDelay = 1.5f;
    public float itemOpenDelay = 1;
    public float itemThrowDelay = 0.3f;
    public float coinOpeningInterval = 1;
    public float itemOpeningInterval = 0.35f;
    public float totalWinAddDelay = 0.1f;
    public SetNumberPlayerTM totalWin;
    public AnimatorParser totalWinAddAnimation;
    public AnimatorParser resultOpenAnimation;
    public AnimatorParser buttonOpenAnimation;
    public SoundPlayer addCoinSound;
    public Button collectButton;
    public CanvasGroup collectButtonGroup;
    public SimpleRewardItemCollector itemCollector;
    public AnimatorParser closeAnimation;

    /// <summary>
    /// An interactable button isn't enough: it must also be active and at full alpha, so that going
    /// back is refused while it is still fading in.
    /// </summary>
    public bool IsCollectable => collectButton.SceneObject.ActiveInHierarchy && collectButtonGroup.alpha == 1 && collectButton.Interactable;

    public void OnAnimationEvent(string name)
    {
        if (name == "reward")
            collectButton.Interactable = true;
    }

    public void Collect()
    {
        if (!collectButton.Interactable)
            return;
        totalWin.Play(totalWin.endValue, 0, CountTime, EasingFunction.Ease.Linear, "", "");
        // Turned off before OnCollect, so that a second click stops at the check above.
        collectButton.Interactable = false;
        OnCollect?.Invoke();
    }

    public IEnumerator CollectRoutine()
    {
        closeAnimation.SetTrigger();
        MissionPassPointTransition transition = MissionPassPointTransition.GetOrAdd(SceneObject);
        transition.Setup(itemCollector, missionPassTabInfo, true);
        // Added before the collector starts, so that the coins leave the total when its effect
        // begins.
        itemCollector.OnEffectBegin.Add(ThrowCoins);
        yield return itemCollector.CollectRoutine(itemThrowDelay);
        yield return transition.WaitForDone();
        OnTabBlock?.Invoke(false);
    }

    void ThrowCoins()
    {
        if (totalWin.endValue > 0)
            RewardThrow.Coins(itemCollector.TopUI!, totalWin.endValue, FlyingCoins).InvokeEffect(totalWin.Transform.FlatPosition());
    }

    void ResetTotalWin()
    {
        // OnItemOpen adds to endValue, so it must be 0 on each enable, or the previous prize would
        // be counted in.
        totalWin.startValue = totalWin.endValue = 0;
        totalWin.useKMB = true;
        totalWin.kmbOption = StringUtils.GeneralKMBOption(ShortTotal);
        totalWin.Stop(reset: true);
    }

    IEnumerator UpdateRewards()
    {
        // A null reward list becomes an empty one: the animations and the button still play,
        // without any items.
        if (Clam.IsAllClamsPicked)
            yield return ShowPrize(Clam.rewardedInfos ?? []);
        else
            clamGotcha.SceneObject.SetActive(false);
        // Reached only after the prize has been shown, and also when clams are left.
        Harvest.UpdateClamHarvestDisplayInfo();
    }

    IEnumerator ShowPrize(List<RewardInfo> rewards)
    {
        yield return Wait.Seconds(bigClamOpenDelay);
        clamGotcha.visibleToggle.TurnOnByNameInMultiple(ClamName);
        clamGotcha.SceneObject.SetActive(true);
        openClamPrizeSound.Play();
        // Takes the first row whose count covers the rewards, so the rows must be in ascending
        // order. With rows for 3 and 5, four rewards use the row for 5 and seven use the last one;
        // without rows the spacing is 0.
        horizontalLayoutGroup.spacing = (rewardItemSpaces.Find(row => row.count >= rewards.Count) ?? rewardItemSpaces.LastOrDefault())?.value ?? 0;

        // All coins fly together, from the total.
        rewards.ForEach(reward => reward.skipEffect |= reward.IsCoinType());
        itemCollector.Setup(rewards, SimpleRewardItemValueType.Simple, false);
        rewardOpenAnimation.SetTrigger();
        // Waits for the longer of the two openings and then for resultOpenDelay. If the rewards
        // take 2 s and the big clam 0.5 + 1 s, that makes 2 + 1.5 = 3.5 s.
        yield return Wait.Seconds(Math.Max(rewardOpenAnimation.Duration, bigClamOpenDelay + bigClamOpenAnimation.Duration) + resultOpenDelay);
        resultOpenAnimation.SetTrigger();
        yield return resultOpenAnimation.WaitForDuration(itemOpenDelay);
        if (itemCollector.CanOpen)
            yield return itemCollector.OpenRoutine(GetOpenInterval, reward => reward.IsCoinType() ? TRIGGER_OPEN : "Scale", OnItemOpen);
        buttonOpenAnimation.SetTrigger();
        yield return buttonOpenAnimation.WaitForDuration(0);
    }

    /// <summary>
    /// The pause depends on the reward before it: after coins it is longer by default, 1 against
    /// 0.35, which leaves time for the total to count up.
    /// </summary>
    float GetOpenInterval(RewardInfo previous) => previous.IsCoinType() ? coinOpeningInterval : itemOpeningInterval;

    void OnItemOpen(RewardInfo reward)
    {
        if (!reward.IsCoinType())
            return;
        // Ends a count that may still be running and starts from the sum so far. Coins of 100 and
        // then 50 count from 0 to 100, then from 100 to 150.
        totalWin.Stop(reset: false);
        totalWin.startValue = totalWin.endValue;
        totalWin.endValue += reward.value;
        CallLater(nameof(TotalWinAdd), totalWinAddDelay);
    }

    void TotalWinAdd()
    {
        totalWin.Play(totalWin.startValue, totalWin.endValue, CountTime, EasingFunction.Ease.EaseOutSine, "", "");
        totalWinAddAnimation.SetTrigger();
        addCoinSound.Play();
    }
}

/// <summary>The gap between rewards, for rows of up to so many.</summary>
[AuthoredRecord]
public class RewardItemSpace
{
    public int count;
    public float value;
}
