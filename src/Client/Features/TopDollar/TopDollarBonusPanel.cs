/*
 * Shows how many games the player has collected and opens one on request. The count comes from
 * MyInfo.RewardsCenter and is drawn again at each change while the panel is enabled. Collect keeps
 * the opened popup in popupObject, which blocks going back and a second opening until OnGameClosed
 * clears it.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Lobby;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>The rewards centre's card that counts epic chests towards the next game of offers, and opens it.</summary>
public class TopDollarBonusPanel : BaseRewardsCenterContentPanel
{
    public RewardsCenterStackButton stackButton;
    public AnimatorParser collectButtonPressedAnimation;
    public AnimatorParser collectButtonNormalAnimation;

    PopupObject<TopDollarBonusPopup>? popupObject;

    protected override RewardsCenterButton CollectButton => stackButton;

    public override IEnumerator UpdateContent(UpdateContentType updateType)
    {
        // Needs no waiting, so the routine ends as soon as the count is drawn.
        ShowCount();
        yield break;
    }

    public override bool CanBack() => popupObject is null && base.CanBack();

    public void Collect()
    {
        if (!CanBack())
            return;
        collectButtonPressedAnimation.SetTrigger();
        // Closing and failing share one handler, so a game that could not open frees the panel
        // too.
        popupObject = Popups.TopDollarBonus(popup => popup.RunAsFake = RunAsFake).OnClose(OnGameClosed).OnError(OnGameClosed).Async();
    }

    protected override void OnEnable()
    {
        // A reference kept from before the panel was disabled would make CanBack refuse from then
        // on.
        popupObject = null;
        MyInfo.RewardsCenter.onTopDollarBonusCountChanged += ShowCount;
    }

    protected override void OnDisable() => MyInfo.RewardsCenter.onTopDollarBonusCountChanged -= ShowCount;

    void OnGameClosed()
    {
        popupObject = null;
        // The popup can outlast this panel, and then there are no animations left to play.
        if (!this.Exists())
            return;
        collectButtonNormalAnimation.SetTrigger();
        SceneObject.FindFirst<LobbyManager>()?.PlayBgm();
        OnRefresh?.Invoke();
    }

    void ShowCount()
    {
        // A count of 0 shows the stack and locks the button; from 1 up it can be collected.
        long count = MyInfo.RewardsCenter.TopDollarBonusCount;
        stackButton.UpdateContent(MyInfo.RewardsCenter.TopDollarBonusStack, count, count < 1 ? RewardsCenterStackButtonState.Stack : RewardsCenterStackButtonState.Collect);
        openButton.Interactable = count > 0;
        // Triggered on a change of state alone, so going from 2 to 3 does not start the animation
        // again.
        if (stackButton.ButtonState.IsStateChanged)
            (count < 1 ? idleAnimation : collectableAnimation).SetTrigger();
    }
}
