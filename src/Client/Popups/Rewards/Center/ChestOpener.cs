/*
 * Opens golden and obsidian chests through a queue of states whose names match the routines. Open
 * queues Reset, a load and OpenReward: the load asks for the chest and fills rewardData and
 * openType, and OpenReward shows them. From the reward view OnReopenClick queues another load and
 * ReopenReward, which refills the same view. A failed load empties the queue, so the step that
 * would show its reward doesn't run. When the view starts closing, CheckVipLevelUp is queued.
 */
namespace Keltro.UI;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Nibo.System;
using Pelmora.Engine;
using SlotGame.Popup;
using OpenType = Keltro.Popup.RewardViewPopup.OpenType;

/// <summary>Asks the server what a chest holds, shows it in the reward view, and lets the player open the next from there.</summary>
public class ChestOpener : Component
{
    const string ChestItem = "chest2";

    readonly StateQueue<ChestOpenerState> stateQueue;
    PopupObject<RewardViewPopup>? popupObject;
    /// <summary>
    /// The last reward also says how the next chest is opened: openAds makes the golden request one
    /// by ad, and openBuy puts a purchase before the obsidian one.
    /// </summary>
    RewardData? rewardData;
    OpenType openType = OpenType.None;
    /// <summary>
    /// Keeps the object subscribed to, so that OnDisable unsubscribes from that one even if
    /// MyInfo.RewardsCenter has become another.
    /// </summary>
    MyRewardsCenter? watched;

    public ChestOpener() => stateQueue = new(this);

    /// <summary>True when the reward view opens, false when it begins to close.</summary>
    public event Action<bool>? onRewardPopupOpen;

    public enum ChestOpenerState
    {
        None = 0,
        Reset = 1,
        LoadGoldenReward = 2,
        LoadObsidianReward = 3,
        OpenReward = 5,
        ReopenReward = 6,
        CheckVipLevelUp = 7,
    }

    public bool RunAsFake { get; set; }

    public bool IsInReward => stateQueue.Contains(ChestOpenerState.OpenReward);

    public bool IsRewardPopupOpened => popupObject is not null;

    public bool IsOpening => IsInReward || IsRewardPopupOpened;

    /// <summary>
    /// Null when there is no popup or its view no longer exists, so callers use it with a null
    /// check.
    /// </summary>
    RewardViewPopup? View => popupObject?.GetPopup().OrNull();

    public void OpenGolden() => Open(ChestOpenerState.LoadGoldenReward);

    public void OpenObsidian() => Open(ChestOpenerState.LoadObsidianReward);

    public void OnReopenClick()
    {
        if (openType == OpenType.ObsidianChest)
            stateQueue.Add(ChestOpenerState.LoadObsidianReward);
        else if (openType == OpenType.GoldenChest)
            stateQueue.Add(ChestOpenerState.LoadGoldenReward);
        // Queued after the load, because it shows the rewardData which the load replaces.
        stateQueue.Add(ChestOpenerState.ReopenReward);
    }

    protected override void OnEnable()
    {
        watched = MyInfo.RewardsCenter;
        watched.onGoldChestCountChanged += OnGoldChestCountChanged;
    }

    protected override void OnDisable()
    {
        watched?.onGoldChestCountChanged -= OnGoldChestCountChanged;
        stateQueue.Reset();
        // Listeners that were told of the opening also hear of its end when this component is
        // disabled with the view open.
        if (popupObject is not null)
            onRewardPopupOpen?.Invoke(false);
        popupObject = null;
    }

    /// <summary>
    /// The rate is the caller's, while the way to display it comes from the player's VIP class.
    /// </summary>
    static VipBenefitTableItemInfo Cell(float rate, VipBenefitTableItemType row) => new(rate, MyInfo.VipClass.GetVipBenefitTableItemInfo(row).displayType);

    void Open(ChestOpenerState load)
    {
        // Set starts a fresh queue. Reset forgets the last reward first, so a first opening is
        // neither by ad nor preceded by a purchase.
        stateQueue.Set(ChestOpenerState.Reset);
        stateQueue.Add(load);
        stateQueue.Add(ChestOpenerState.OpenReward);
    }

    void OnGoldChestCountChanged()
    {
        // Without a reward the change is ignored; LoadGoldenRewardRoutine uses this to keep its
        // own update from reaching the view.
        if (rewardData is not null)
            View?.UpdateGoldChestOpenCount(MyInfo.RewardsCenter.GoldChestCount);
    }

    void GiveUp()
    {
        // The player gets the buttons back for another try, and the states still waiting are
        // dropped.
        View?.OpenButtonsInteractable(true);
        stateQueue.Reset();
    }

    /// <summary>The last reward is kept, so that another try is paid for in the same way.</summary>
    void Fail(IRequest request)
    {
        GiveUp();
        Popups.Error(request.ErrorText(), ErrorPopup.ActionType.None).Cache();
        // The chest may be gone although no answer came.
        if (!RunAsFake)
            NetworkSystem.HTTPRequester.RewardCenter(NetworkSystem.HTTPHandler.Do);
    }

    IEnumerator ResetRoutine()
    {
        popupObject = null;
        rewardData = null;
        openType = OpenType.None;
        yield break;
    }

    IEnumerator LoadGoldenRewardRoutine()
    {
        // False on a first opening, since Reset has cleared rewardData.
        bool byAd = rewardData is { openAds: true };
        IRequest<GoldenRewardResponse> request = RunAsFake ? FakeHttpRequester.Instance.GoldenReward(byAd) : NetworkSystem.HTTPRequester.GoldenReward(byAd);
        yield return request.WaitBehindIndicator();
        // An answer that succeeds but carries no chest is treated as a failure.
        if (!request.isSuccess || request.data!.data is not { } chest)
        {
            Fail(request);
            // Its film has been watched.
            if (byAd)
                View?.UpdateGoldChestOpenCount(1);
            yield break;
        }
        // Cleared before the update, so that a count change raised by it finds no reward and
        // leaves the view alone until ReopenReward.
        rewardData = null;
        MyInfo.RewardsCenter.Update(chest);
        rewardData = new RewardData(
            RewardData.FISH, chest.fish, chest.bonus_coin, chest.vip_bonus, 0, chest.key, chest.ads > 0, false, 0,
            Cell(chest.vip_rate, VipBenefitTableItemType.GoldChest));
        openType = OpenType.GoldenChest;
    }

    IEnumerator LoadObsidianRewardRoutine()
    {
        // Set by the previous obsidian answer, so the purchase comes up when opening again from
        // the view.
        if (rewardData is { openBuy: true })
        {
            yield return PurchaseSystem.Instance.Purchase(ChestItem, null, null, -1, "", null, false);
            if (PurchaseSystem.Instance.IsFailed)
            {
                // A failed purchase ends the attempt before the chest is asked for. openBuy stays
                // true, so the next try starts with the purchase again.
                GiveUp();
                yield break;
            }

            // If the opening fails now, another try mustn't be paid for again.
            rewardData.openBuy = false;
            View?.ShowPaid();
        }
        IRequest<ObsidianRewardResponse> request = RunAsFake ? FakeHttpRequester.Instance.ObsidianReward() : NetworkSystem.HTTPRequester.ObsidianReward();
        yield return request.WaitBehindIndicator();
        if (!request.isSuccess || request.data!.data is not { } chest)
        {
            Fail(request);
            yield break;
        }
        // The update comes first, because EpicChestCount is read from the rewards center just
        // below.
        MyInfo.RewardsCenter.Update(chest);
        rewardData = new RewardData(
            RewardData.FISH, chest.fish, chest.bonus_coin, chest.vip_bonus, 0, MyInfo.RewardsCenter.EpicChestCount, false, chest.buy, chest.price,
            Cell(chest.vip_rate, VipBenefitTableItemType.EpicChest));
        openType = OpenType.ObsidianChest;
    }

    IEnumerator OpenRewardRoutine()
    {
        if (rewardData is null)
            yield break;
        onRewardPopupOpen?.Invoke(true);
        // The callback on closing adds to the queue rather than replacing it, so states already
        // waiting come first.
        popupObject = Popups.RewardView(
            [rewardData], openType, RewardViewPopup.Location.RewardsCenter, OnReopenClick,
            onInit: () => View?.RunAsFake = RunAsFake,
            onStartClosing: () => stateQueue.Add(ChestOpenerState.CheckVipLevelUp));
    }

    IEnumerator ReopenRewardRoutine()
    {
        if (rewardData is not null)
            View?.Reopen([rewardData]);
        yield break;
    }

    IEnumerator CheckVipLevelUpRoutine()
    {
        if (popupObject is not null)
        {
            onRewardPopupOpen?.Invoke(false);
            // popupObject is kept until the view has closed, so IsOpening stays true meanwhile and
            // the level-up popup comes after the view.
            yield return popupObject.WaitForClose();
            popupObject = null;
        }
        if (MyInfo.VipClass.ConsumeLevelUp())
            yield return Popups.VipLevelUpRoutine(RunAsFake, gameBottomUiVipIcon: false);
    }
}
