/*
 * Shows two things that run apart from each other: the countdown to the free gold chest on the
 * time button, and the number of chests in hand, which decides the open button and the animation.
 * Both events of MyInfo.RewardsCenter lead to UpdatePanel; a tick brings the remaining seconds
 * along, while a change of the count looks them up.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.UI;
using Keltro.User;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;

public enum RewardCenterGoldChestState
{
    None = 0,
    Idle = 1,
    Collectable = 2,
}

/// <summary>Gold chests: a free one on a timer, and one for each key.</summary>
public class GoldChestPanel : BaseRewardsCenterContentPanel
{
    public RewardsCenterTimeButton timeButton;
    public SceneObject countObject;
    public Text countText;

    readonly EnumState<RewardCenterGoldChestState> goldChestState = new();
    MyRewardsCenter? watched;

    protected override RewardsCenterButton CollectButton => timeButton;

    public override IEnumerator UpdateContent(UpdateContentType updateType)
    {
        OnCountChanged();
        yield break;
    }

    public void Collect()
    {
        if (CanOpenChest)
            ChestOpener!.OpenGolden();
    }

    protected override void OnEnable()
    {
        watched = MyInfo.RewardsCenter;
        watched.onGoldChestRemainingSec += UpdatePanel;
        watched.onGoldChestCountChanged += OnCountChanged;
        ChestOpener?.onRewardPopupOpen += OnRewardPopupOpen;
    }

    protected override void OnDisable()
    {
        watched?.onGoldChestRemainingSec -= UpdatePanel;
        watched?.onGoldChestCountChanged -= OnCountChanged;
        ChestOpener?.onRewardPopupOpen -= OnRewardPopupOpen;
        // Back to None, so that the first update after the next enabling counts as a change and
        // sets the trigger again.
        goldChestState.Set(RewardCenterGoldChestState.None);
    }

    void OnCountChanged() => UpdatePanel(MyInfo.RewardsCenter.GoldChestRemainingSec);

    void UpdatePanel(long remaining)
    {
        long count = MyInfo.RewardsCenter.GoldChestCount;
        countObject.SetActive(count > 0);
        countText.Content = count.ToSingleUnit();
        // Goes by the timer alone: with 0 seconds left and no chest in hand, the time button shows
        // Collect while openButton stays off.
        timeButton.UpdateContent(remaining, remaining == 0 ? RewardsCenterTimeButtonState.Collect : RewardsCenterTimeButtonState.Time);
        openButton.Interactable = count > 0;
        goldChestState.Set(count > 0 ? RewardCenterGoldChestState.Collectable : RewardCenterGoldChestState.Idle);
        if (goldChestState.IsStateChanged)
            (count > 0 ? collectableAnimation : idleAnimation).SetTrigger();
    }
}
