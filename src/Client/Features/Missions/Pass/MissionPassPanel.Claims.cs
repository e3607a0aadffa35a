/*
 * Handles claiming and buying for the panel. A click on one reward goes through Collect to
 * CollectRoutine, while CollectAll either previews the rewards for a player without a pass or
 * claims them at once. The routine fields claim and purchase act as locks, so that one claim and
 * one purchase run at a time. Once a claim has been answered or a purchase made, Refresh brings
 * the panel up to date.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;

partial class MissionPassPanel
{
    public const int ITEM_SKIN_INDEX_FREE = 0;
    public const int ITEM_SKIN_INDEX_BONUS = 1;
    const int CollectLog = 1;
    const int CollectAllLog = 2;
    const int PurchaseLog = 3;
    /// <summary>
    /// Paid for any vault claimed in debug mode, whatever reward the vault really holds.
    /// </summary>
    const long DebugVaultCoins = 9_999_999;

    /// <summary>Single claims are made up here, and nothing is sent.</summary>
    public bool debugMode;

    Routine? claim;
    Routine? purchase;

    /// <summary>
    /// False both before the first claim and after the last one has ended, so the field never needs
    /// clearing.
    /// </summary>
    bool IsClaiming => claim is { IsDone: false };
    bool IsPurchasing => purchase is { IsDone: false };

    public void OpenCollectDialog()
    {
        if (!isEnd)
            Popups.MissionPassCollectAll(CollectAll).Async();
    }

    public void CollectAll()
    {
        // Without a pass, waiting rewards on both tracks lead to the preview, and free ones alone
        // are claimed directly. If only bonus rewards wait, neither branch runs.
        if (isEnd || IsClaiming || !Pass.CollectEnabled)
            return;
        if (!Product.HasPurchasedPass && Pass is { CollectFreeEnabled: true, CollectBonusEnabled: true })
            claim = StartRoutine(PreviewRoutine());
        else if (Product.HasPurchasedPass || Pass.CollectFreeEnabled)
            claim = StartRoutine(CollectAllRoutine());
    }

    public void OpenPurchasePopup() => OpenPurchasePopup(null, null);

    public void OpenPurchasePopup(Action? onPurchaseCompleteBegin, Action? onClose)
    {
        if (isEnd || IsPurchasing)
            return;
        KeltroGameLog.Quenlo.ButtonMissionPass(PurchaseLog);
        purchase = StartRoutine(Popups.MissionPassPurchaseRoutine(RunAsFake, null, Begin, LetRefresh, LetRefresh, onClose));

        void Begin()
        {
            // The caller's callback goes first, so the free reward popup can close before the
            // panel refreshes.
            onPurchaseCompleteBegin?.Invoke();
            waitForSuperVaultAnimEnd = true;
            // Stops the list's updates from reaching the panel for now; UpdateItemList subscribes
            // again after it has reactivated the items.
            itemListView.onUpdate -= OnListItemUpdate;
            Refresh();
        }

        void LetRefresh() => waitForSuperVaultAnimEnd = false;
    }

    public void BuyLevels()
    {
        if (isEnd || IsPurchasing)
            return;
        purchase = StartRoutine(Popups.MissionPassReachLevel(popup => popup.RunAsFake = RunAsFake, () =>
        {
            // Set before Refresh, because the list items read it while they are being filled.
            isReachLevelPurchased = true;
            Refresh();
        }).Async().WaitForClose());
    }

    /// <summary>Each kind once, with its sum. Every fish is one by itself.</summary>
    public static List<RewardInfo> RewardsOf(MissionPassClaimData[]? claims, int skin)
    {
        List<RewardInfo> rewards = [];
        foreach (MissionPassClaimData claim in claims ?? [])
        {
            RewardType type = RewardTypes.FromName(claim.rwd);
            // Coins of 100 and 50 become one entry of 150, while two fish stay two entries. A
            // merged entry keeps the val2 of the first claim of its kind. Entries keep the order
            // in which their kinds first appear.
            if (type != RewardType.fish && rewards.Find(reward => reward.type == type) is { } alike)
                alike.value += claim.val;
            else
                rewards.Add(RewardInfo.New(type, claim.val, claim.val2, skinIndex: skin));
        }
        return rewards;
    }

    void Collect(int step, MissionPassItemContainer.ClickEventType click, bool isBonusEnabled)
    {
        // A vault click counts as a bonus click and reads the bonus track.
        bool isFree = click == MissionPassItemContainer.ClickEventType.Free;
        MyMissionPass.ItemInfo item = isFree ? Pass.GetFreeInfo(step) : Pass.GetBonusInfo(step);
        if (isEnd || IsClaiming)
            return;
        // This comes before the status check, so without the needed pass a bonus or vault click
        // offers the purchase even when the reward is not ready.
        if (!isFree && !isBonusEnabled)
            OpenPurchasePopup();
        else if (item.status == MyMissionPass.Status.Reward)
            claim = StartRoutine(CollectRoutine(step, click, item));
    }

    IEnumerator CollectRoutine(int step, MissionPassItemContainer.ClickEventType click, MyMissionPass.ItemInfo item)
    {
        bool isFree = click == MissionPassItemContainer.ClickEventType.Free;
        int skin = isFree ? ITEM_SKIN_INDEX_FREE : ITEM_SKIN_INDEX_BONUS;
        // Stays null when the request fails or the answer holds no pass reward; the reward popup
        // is then skipped, but the panel still refreshes.
        RewardInfo? reward = null;
        if (debugMode)
        {
            reward = click == MissionPassItemContainer.ClickEventType.Chest
                ? RewardInfo.New(RewardType.coin, DebugVaultCoins, skinIndex: skin)
                : RewardInfo.New(item.type, item.value, skinIndex: skin);
        }
        else
        {
            IRequest<MissionPassClaimResponse> request = RunAsFake
                ? FakeHttpRequester.Instance.MissionPassClaim(step, (int)click)
                : NetworkSystem.HTTPRequester.MissionPassClaim(step, (int)click);
            yield return request.WaitBehindIndicator();
            if (request.isSuccess && request.data!.pass is { } paid)
                reward = RewardInfo.New(RewardTypes.FromName(paid.rwd), paid.val, skinIndex: skin);
        }

        if (reward is not null)
        {
            KeltroGameLog.Quenlo.ButtonMissionPass(CollectLog);
            yield return MissionPassReward([reward], !isFree, SimpleRewardItemValueType.Simple | SimpleRewardItemValueType.FishPoint);
        }
        Refresh();
    }

    IEnumerator PreviewRoutine()
    {
        IRequest<MissionPassClaimAllResponse> request =
            RunAsFake ? FakeHttpRequester.Instance.MissionPassClaimAllPreview() : NetworkSystem.HTTPRequester.MissionPassClaimAllPreview();
        yield return request.WaitBehindIndicator();
        // A failed or invalid preview ends here, with no popup and no refresh.
        if (!request.isSuccess || !request.data!.IsFreeValid() || !request.data.IsBuyValid())
            yield break;

        KeltroGameLog.Quenlo.ButtonMissionPass(CollectAllLog);
        List<RewardInfo> free = RewardsOf(request.data.free, ITEM_SKIN_INDEX_FREE);
        List<RewardInfo> bonus = RewardsOf(request.data.buy, ITEM_SKIN_INDEX_BONUS);
        // The preview itself claims nothing; the popup sends the claim when the player collects.
        // It also releases both lists on closing, so they must not be used after this wait.
        yield return Popups.MissionPassFreeReward(popup => popup.RunAsFake = RunAsFake, free, bonus, this, false).Async().WaitForClose();
        Refresh();
    }

    IEnumerator CollectAllRoutine()
    {
        // Read before the request, so the title follows what was waiting when the claim began,
        // whatever changes meanwhile.
        bool hasBonus = Pass.CollectBonusEnabled;
        IRequest<MissionPassClaimAllResponse> request =
            RunAsFake ? FakeHttpRequester.Instance.MissionPassClaimAll() : NetworkSystem.HTTPRequester.MissionPassClaimAll();
        yield return request.WaitBehindIndicator();
        int skin = Product.HasPurchasedPass ? ITEM_SKIN_INDEX_BONUS : ITEM_SKIN_INDEX_FREE;
        // Bonus rewards come first, so they lead the merged list. One skin covers both tracks,
        // since kinds are summed across them.
        List<RewardInfo> rewards = request.isSuccess ? RewardsOf([.. request.data!.buy ?? [], .. request.data.free ?? []], skin) : [];
        if (rewards.Count > 0)
        {
            KeltroGameLog.Quenlo.ButtonMissionPass(CollectAllLog);
            yield return MissionPassReward(rewards, hasBonus, SimpleRewardItemValueType.Simple);
        }
        Refresh();
    }

    IEnumerator MissionPassReward(List<RewardInfo> rewards, bool isBonus, SimpleRewardItemValueType valueType) =>
        Popups.MissionPassReward(
            isBonus ? MissionPassRewardPopup.TitleType.MissionPassBonus : MissionPassRewardPopup.TitleType.MissionPassFree,
            rewards, valueType, popup => popup.RunAsFake = RunAsFake, openAsShow: true).Async().WaitForClose();
}
