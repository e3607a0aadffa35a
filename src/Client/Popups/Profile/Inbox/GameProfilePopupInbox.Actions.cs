/*
 * Carries out what the player does with a message: OnExecuteItem picks a routine by its type, and
 * OnDeleteItem asks first where something would be lost. A routine starts with Begin, which blocks
 * the screen and plays the animation, and must end by lifting that block, through GiveUp or Fail
 * when nothing came of it. Success leads to DeleteItem, which takes the message out of the view
 * and the list.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;

/// <summary>Collecting, sending and deleting. A view may show another message by the time that one ends, so each goes by its message.</summary>
partial class GameProfilePopupInbox
{
    const string DELETE_WARNING_COLLECT = "Are you sure to delete\nCollectible BONUS?";
    const string DELETE_WARNING_SEND = "It is easier to ‘SEND’ than delete.\nOf course, your friends and family\nWill love it, definitely!";
    const int Coins = 5;
    const float SentTime = 1;

    /// <summary>
    /// Types that aren't listed here are carried out without being logged.
    /// </summary>
    static readonly Dictionary<InboxItemType, int> loggedButtons = new()
    {
        [InboxItemType.FacebookLogin] = 2,
        [InboxItemType.SendGift1Week] = 3,
        [InboxItemType.SendGift2Week] = 4,
        [InboxItemType.InviteFriends] = 5,
    };

    /// <summary>
    /// Collecting is tested first, so a message that can be both collected and sent gets that
    /// warning. Empty text means that no question is needed, and OnDeleteItem then deletes at once.
    /// </summary>
    public static string GetDelWarningMessage(InboxItemType type) =>
        InboxItemData.IsCollectableItem((int)type) ? DELETE_WARNING_COLLECT : InboxItemData.IsSendableItem((int)type) ? DELETE_WARNING_SEND : "";

    public void OnExecuteItem(InboxPopupItem item)
    {
        if (item.Data is not { } message)
            return;
        InboxItemType type = item.ItemType;
        // The two types with a path of their own come before the general tests. Whatever can't be
        // collected is sent.
        StartRoutine(type switch
        {
            InboxItemType.InviteFriends => Invite(item, message),
            InboxItemType.FacebookLogin => FBLoginAndCollect(item, message),
            _ when InboxItemData.IsCollectableItem(message.type) => CollectReward(item, message),
            _ => Send(item, message),
        });
        if (loggedButtons.TryGetValue(type, out int button))
            KeltroGameLog.Quenlo.ButtonInbox(button);
    }

    public void OnDeleteItem(InboxPopupItem item)
    {
        if (item.Data is not { } message)
            return;
        string question = GetDelWarningMessage(item.ItemType);
        if (question.Length == 0)
            Delete();
        else
            Popups.WarningConfirm(question, "", useCloseButton: false, onOK: Delete);

        void Delete() => StartRoutine(DeleteItem(message, reqToServer: true));
    }

    /// <summary>Deletes the messages that are to be seen.</summary>
    public void DeleteAll(Action? onComplete = null) => StartRoutine(DeleteAllRoutine(onComplete));

    /// <summary>
    /// The loading cover is still up when this ends, and the item still takes no presses; only the
    /// list is enabled again. Each caller has to see to the rest.
    /// </summary>
    IEnumerator Begin(InboxPopupItem item)
    {
        Popups.ShowLoading(true);
        itemListView.Enabled = false;
        item.SetInteraction(false);
        yield return item.PlayAnim();
        itemListView.Enabled = true;
    }

    static void GiveUp(InboxPopupItem item)
    {
        Popups.HideLoading();
        item.SetInteraction(true);
        item.UpdateExpire();
    }

    /// <summary>
    /// The block is lifted before the error is reported, because OnError leads to an error popup
    /// whose closing closes the whole profile.
    /// </summary>
    void Fail(InboxPopupItem item, string error)
    {
        GiveUp(item);
        OnError?.Invoke(error);
    }

    IEnumerator CollectReward(InboxPopupItem item, InboxItemData message)
    {
        // This and the start position are read before the first wait, while the view still shows
        // this message in its place.
        bool isMystery = message.rwd == RewardData.RANDOM;
        Vector2 start = item.GetRewardStartPos();
        yield return Begin(item);
        IRequest<InboxClaimRespnose> request = NetworkSystem.HTTPRequester.InboxClaim(message.id);
        // While the count is above 0, CanBack refuses to leave the tab or close the popup.
        claims++;
        yield return request.WaitForResponse();
        claims--;
        // A made-up message has the id 0. In a fake run its reward is made up too if the server
        // doesn't grant one; any other failure leaves null.
        InboxItemRewardData? reward = request.isSuccess ? request.data!.data
            : RunAsFake && message.id == 0 ? InboxDataDummyCreator.CreateDummyReward(message) : null;
        if (reward is null)
        {
            Fail(item, request.ErrorText());
            yield break;
        }
        Popups.HideLoading();
        // One fish is enough: later rewards don't clear the mark, and Unload then fetches the
        // story.
        dirtyStorySync |= reward.rwd == RewardData.FISH;
        // Coins fly to the coin display only if there is one and the message is neither a mystery
        // nor an ocean pass reward. Everything else is shown in a popup.
        if (!isMystery && message.type != (int)InboxItemType.OceanPassReward && reward.rwd == RewardData.COIN && topUI is not null)
        {
            // The display may be gone when the coins arrive, so it is checked again then. The
            // flight isn't waited for.
            RewardFlight coins = RewardThrow.Coins(topUI, reward.val, Coins) with { OnArrived = () => topUI.OrNull()?.CoinIconAnimation() };
            coins.InvokeEffect(start);
        }
        else
        {
            RewardViewPopup.OpenType opening = isMystery ? RewardViewPopup.OpenType.MysteryBox : RewardViewPopup.OpenType.Normal;
            yield return Popups.RewardView(reward.rwd ?? "", reward.val, opening, RewardViewPopup.Location.Normal).WaitForClose();
        }
        // The claim has already gone to the server, so only the view and the list change here.
        yield return DeleteItem(message, reqToServer: false);
        if (MyInfo.VipClass.ConsumeLevelUp())
            yield return Popups.VipLevelUpRoutine(RunAsFake, gameBottomUiVipIcon: false);
    }

    IEnumerator Send(InboxPopupItem item, InboxItemData message)
    {
        yield return Begin(item);
        IRequest<InboxRespnose> request = NetworkSystem.HTTPRequester.InboxSend(message.id);
        yield return request.WaitForResponse();
        if (request.isSuccess)
            yield return ShowSent(item, message);
        else
            Fail(item, request.ErrorText());
    }

    IEnumerator ShowSent(InboxPopupItem item, InboxItemData message)
    {
        item.Sent();
        // The loading cover stays up for this second, so nothing else can be pressed while the
        // sent mark shows.
        yield return Wait.Seconds(SentTime);
        Popups.HideLoading();
        yield return DeleteItem(message, reqToServer: true);
    }

    IEnumerator DeleteItem(InboxItemData message, bool reqToServer)
    {
        if (reqToServer)
            NetworkSystem.HTTPRequester.InboxDelete(message.id);
        // The view is sought by its message, not by its place. A message that has scrolled out of
        // sight may have no view, and then there is nothing to hide.
        yield return cacheItems.Values.FirstOrDefault(view => view.Data == message)?.Hide();
        // The place is looked up after hiding, since the list may have been refilled or emptied
        // meanwhile; -1 then skips the removal.
        int index = itemList.IndexOf(message);
        if (index >= 0)
            itemListView.RemoveItem(index);
        if (IsItemEmpty())
            DisplayEmpty();
    }

    IEnumerator DeleteAllRoutine(Action? onComplete)
    {
        Popups.ShowLoading(true);
        // The messages are copied into a list first, because deleting changes the views that this
        // query reads. Messages without a view aren't reached.
        foreach (InboxItemData message in cacheItems.Values.Where(view => view.IsDeletable()).Select(view => view.Data).OfType<InboxItemData>().ToList())
            yield return DeleteItem(message, reqToServer: true);
        onComplete?.Invoke();
        Popups.HideLoading();
    }
}
