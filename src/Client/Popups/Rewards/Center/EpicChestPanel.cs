/*
 * Shows the stack of gold chests that leads to an epic one, and opens epic chests that are ready.
 * UpdateContent and the count event both end in UpdatePanel, which reads MyInfo afresh and sets
 * the stack button, the open button and the animation from the same count.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.UI;
using Keltro.User;

/// <summary>Epic chests, which opened gold chests add up to.</summary>
public class EpicChestPanel : BaseRewardsCenterContentPanel
{
    public RewardsCenterStackButton stackButton;

    MyRewardsCenter? watched;

    protected override RewardsCenterButton CollectButton => stackButton;

    public override IEnumerator UpdateContent(UpdateContentType updateType)
    {
        UpdatePanel();
        yield break;
    }

    public void Collect()
    {
        if (CanOpenChest)
            ChestOpener!.OpenObsidian();
    }

    protected override void OnEnable()
    {
        // Kept so that OnDisable unsubscribes from this very instance, even if
        // MyInfo.RewardsCenter has been replaced meanwhile.
        watched = MyInfo.RewardsCenter;
        watched.onEpicChestCountChanged += UpdatePanel;
        ChestOpener?.onRewardPopupOpen += OnRewardPopupOpen;
    }

    protected override void OnDisable()
    {
        watched?.onEpicChestCountChanged -= UpdatePanel;
        ChestOpener?.onRewardPopupOpen -= OnRewardPopupOpen;
    }

    void UpdatePanel()
    {
        long count = MyInfo.RewardsCenter.EpicChestCount;
        stackButton.UpdateContent(MyInfo.RewardsCenter.EpicChestStack, count, count < 1 ? RewardsCenterStackButtonState.Stack : RewardsCenterStackButtonState.Collect);
        openButton.Interactable = count > 0;
        // Has to follow stackButton.UpdateContent, which sets the state: from 0 chests to 1 the
        // collectable animation plays, from 2 to 3 nothing is triggered.
        if (stackButton.ButtonState.IsStateChanged)
            (count < 1 ? idleAnimation : collectableAnimation).SetTrigger();
    }
}
