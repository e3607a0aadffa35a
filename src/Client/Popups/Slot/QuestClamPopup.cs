/*
 * Collects the rewards of a finished mission from the server and hands them to the player's local
 * totals. Initialize hides everything and sends the request, OnCollected checks the answer and
 * stores it in MyInfo.QuestClam, and ShowRewards reads it from there to fill and reveal the items.
 * Only then can the claim button be pressed, and Collect sends each reward to the top bar, where
 * its arrival raises the total. activeItemList ties the steps together: Fill adds to it,
 * ShowRewards and Collect walk through it.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Effect;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Pays out a finished mission of the clam: the rewards come one by one, and fly to the top bar when they are claimed.</summary>
public class QuestClamPopup : PopupBackable
{
    /// <summary>Hidden until the server has answered.</summary>
    public SceneObject contentRoot;
    public Button claimButton;

    /// <summary>Seconds from the claim to the end.</summary>
    public float closeDelayTime = 1;
    public SceneObject missionView;
    public Text missionText;
    public MissionTitle[] missionTitles = [];

    /// <summary>Seconds before each reward.</summary>
    public float itemDelayTime = 0.15f;

    /// <summary>In the order in which they are filled.</summary>
    [Authored(Min = 1)] public ItemInfo[] missionItems = [];

    /// <summary>
    /// The filled places, in order. Its count is also the index of the next free place in
    /// currentItems.
    /// </summary>
    readonly List<ItemInfo> activeItemList = [];
    ItemInfo[] currentItems = [];
    long missionValue;
    MyQuestClam.MissionType missionType;

    public enum CollectType
    {
        Mission = 0,
    }

    public enum CurrencyType
    {
        Coin = 0,
        Pearl = 1,
        Ticket = 2,
    }

    public void Initialize(MyQuestClam.MissionType missionType, long value)
    {
        this.missionType = missionType;
        Initialize(CollectType.Mission, value);
    }

    /// <param name="value">The goal that was reached.</param>
    public void Initialize(CollectType collectType, long value)
    {
        activeItemList.Clear();
        foreach (ItemInfo item in missionItems)
        {
            item.container.SetActive(false);
            // The contents must be off here, since each item starts its count when it is enabled
            // later.
            item.content.SceneObject.SetActive(false);
        }
        claimButton.Interactable = false;
        (currentItems, missionValue) = (missionItems, value);
        missionView.SetActive(collectType == CollectType.Mission);
        contentRoot.SetActive(false);
        Popups.ShowLoading(true);
        NetworkSystem.HTTPRequester.CollectQuestClam(OnCollected);
    }

    /// <summary>
    /// The claim button is pressable only between the last reward's appearance and the claim, so at
    /// other times going back is refused.
    /// </summary>
    public override bool CanBack() => base.CanBack() && claimButton.Interactable;

    /// <summary>For the claim button.</summary>
    public void Collect()
    {
        // Switched off first, so that a second press can't pay the same items again, and CanBack
        // refuses from here on.
        claimButton.Interactable = false;
        claimButton.SceneObject.SetActive(false);
        TopUI? bar = SceneObject.FindFirst<TopUI>();
        foreach (ItemInfo item in activeItemList)
        {
            item.content.SceneObject.SetActive(true);
            item.content.ClaimAnimation();
            if (bar is not null)
                Fly(item.content, bar);
        }
        // The popup stays for closeDelayTime seconds while the claim animations and the flights
        // run.
        CallLater(nameof(Close), closeDelayTime);
    }

    void OnCollected(QuestClamCollectResponse response)
    {
        Popups.HideLoading();
        // The answer can come after the popup is gone. The loading screen is taken away before
        // this check, because it has to go in either case.
        if (IsDestroyed)
            return;
        // Success needs the flag, a ret of 0 and a data object, all three; anything else shows the
        // warning, and closing that closes this popup.
        if (response is not { isSuccess: true, ret: 0, data: { } reward })
        {
            Popups.Warning(response.error ?? "", WarningPopup.ActionType.None, WarningPopup.TitleType.Network, "", true, onClose: Close);
            return;
        }
        // Without a single reward of at least 1 there would be nothing to claim, so the popup
        // closes before its content is ever shown.
        if (reward is { reward_coin: < 1, reward_pearl: < 1, reward_ticket: < 1 })
        {
            Close();
            return;
        }
        // Has to precede ShowRewards, which takes the amounts from MyInfo.QuestClam and not from
        // the response.
        MyInfo.QuestClam.Update(reward);
        StartRoutine(ShowRewards());
    }

    IEnumerator ShowRewards()
    {
        allowBackButton = false;
        contentRoot.SetActive(true);
        missionText.Content = missionValue.ToKMB(0, false, 1, true);
        foreach (MissionTitle title in missionTitles)
            title.title.SetActive(title.missionType == missionType);
        yield return Wait.Seconds(itemDelayTime);

        MyQuestClam clam = MyInfo.QuestClam;
        // The order of these calls decides which reward takes which place and appears first.
        Fill(CurrencyType.Coin, clam.RewardCoin);
        Fill(CurrencyType.Pearl, clam.RewardPearl);
        Fill(CurrencyType.Ticket, clam.RewardTicket);
        foreach (ItemInfo item in activeItemList)
        {
            yield return Wait.Seconds(itemDelayTime);
            item.content.SceneObject.SetActive(true);
        }
        // Comes last, so a claim can't start while items are still being revealed.
        claimButton.Interactable = true;
    }

    /// <summary>
    /// Amounts below 1 take no place, so no gap is left: 500 coins, 0 pearls and 2 tickets put the
    /// coins in place 0 and the tickets in place 1. The length check keeps the index within
    /// currentItems.
    /// </summary>
    void Fill(CurrencyType type, long value)
    {
        if (value < 1 || activeItemList.Count == currentItems.Length)
            return;
        ItemInfo item = currentItems[activeItemList.Count];
        item.content.Set(type, value);
        item.container.SetActive(true);
        activeItemList.Add(item);
    }

    static void Fly(QuestClamItem item, TopUI bar)
    {
        // The effects work in two dimensions, so the depth of the item's position is left out.
        Vector2 start = new(item.Transform.Position.X, item.Transform.Position.Y);
        // Copied, so the callbacks add the amount of this claim even if the item is set anew
        // before the icons arrive.
        long value = item.Value;
        EffectSystem effects = EffectSystem.Instance;
        switch (item.CurrencyType)
        {
            case CurrencyType.Coin:
                // The whole amount is added once, when the first icon arrives; onArrived only
                // plays the bar's animation.
                effects.Coin(start, bar.GetCoinIconPosition(), bar.GetCoinIcon(), onFirstArrived: () => MyInfo.Coin += value, onArrived: bar.CoinIconAnimation);
                break;
            case CurrencyType.Pearl:
                effects.Pearl(start, bar.GetPearlIconPosition(), onFirstArrived: () => MyInfo.Pearl += value, onArrived: bar.PearlIconAnimation);
                break;
            case CurrencyType.Ticket:
                effects.Ticket(start, bar.GetTicketIconPosition(), bar.GetTicketIcon(), onFirstArrived: () => MyInfo.Ticket += value, onArrived: bar.TicketIconAnimation);
                break;
        }
    }

    [AuthoredRecord]
    public class MissionTitle
    {
        public MyQuestClam.MissionType missionType;
        public SceneObject title;
    }

    /// <summary>A place for a reward.</summary>
    [AuthoredRecord]
    public class ItemInfo
    {
        public SceneObject container;
        public QuestClamItem content;
    }
}
