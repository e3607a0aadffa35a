/*
 * Shows a fish's story in place of the popup's buttons and moves the items out of its way.
 * OpenFishStory and HideFishStory both end in MakeRoomForStory, which sets isStoryOpened and runs
 * the same fades and moves in either direction. ResetFishStory puts everything back without
 * waiting for them.
 */
namespace Keltro.Popup;

using Keltro.Lobby;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The story of a fish, for which the items make room.</summary>
partial class RewardViewPopup
{
    const float ButtonsFadeDuration = 0.2f;
    const float HolderMoveDuration = 0.3f;

    bool isStoryOpened;
    Image? storyButtonImage;
    float originItemHolderY;

    void OpenFishStory(BaseBookInfo book, Button storyButton)
    {
        // Items that are on their way out can't be moved aside any more.
        if (isStoryOpened || areItemsLeaving)
            return;
        storyButtonImage = storyButton.GetComponent<Image>();
        storyView.Show(book.ID, book.Story);
        MakeRoomForStory(true);
    }

    void HideFishStory(bool immediately)
    {
        if (!isStoryOpened)
            return;
        storyView.Hide(immediately);
        MakeRoomForStory(false);
    }

    void MakeRoomForStory(bool isOpened)
    {
        isStoryOpened = isOpened;
        float alpha = isOpened ? 0 : 1;
        storyButtonImage.OrNull()?.TweenFade(alpha, FishStoryView.FadeDuration).SetEase(Ease.OutQuint);
        buttonCanvasGroup.interactable = !isOpened;
        buttonCanvasGroup.TweenFade(alpha, ButtonsFadeDuration);
        itemHolder.TweenAnchoredY(isOpened ? itemHolderYOnStoriView : originItemHolderY, HolderMoveDuration);
    }

    void ResetFishStory()
    {
        HideFishStory(true);
        // HideFishStory has just started new tweens; left running, they would overwrite the values
        // set below.
        Tweens.Kill(buttonCanvasGroup);
        Tweens.Kill(itemHolder);
        buttonCanvasGroup.interactable = true;
        buttonCanvasGroup.alpha = 1;
        itemHolder.AnchoredPosition = itemHolder.AnchoredPosition with { Y = originItemHolderY };
    }
}
