/*
 * Opens the mission pass popups and runs the purchase sequence. The openers go through OpenDimmed
 * and differ in what they hand to the popup when it is initialised; a caller's hook runs before
 * the popup's own Open or Initialize. MissionPassPurchaseRoutine joins two of them: it waits for
 * the purchase popup to close and, if a pass was bought, shows the completion popup and waits for
 * that too.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.User;
using SlotGame.Popup;

public static partial class Popups
{
    public static PopupObject<MissionPassRewardPopup> MissionPassReward(
        MissionPassRewardPopup.TitleType titleType, List<RewardInfo> rewardInfos, SimpleRewardItemValueType valueType,
        Action<MissionPassRewardPopup>? onInit, bool openAsShow) =>
        OpenDimmed<MissionPassRewardPopup>("popup_missionpassreward", "MissionPassRewardPopup", popup =>
        {
            // The hook comes first, so whatever it sets on the popup is in place before Open runs.
            onInit?.Invoke(popup);
            popup.Open(titleType, rewardInfos, valueType, openAsShow);
        });

    public static PopupObject<MissionPassFreeRewardPopup> MissionPassFreeReward(
        Action<MissionPassFreeRewardPopup>? onInit, List<RewardInfo> freeRewardInfos, List<RewardInfo> bonusRewardInfos,
        MissionPassPanel missionPassPanel, bool debugMode) =>
        OpenDimmed<MissionPassFreeRewardPopup>("popup_missionpassfreereward", "MissionPassFreeRewardPopup", popup =>
        {
            onInit?.Invoke(popup);
            popup.Open(freeRewardInfos, bonusRewardInfos, missionPassPanel, debugMode);
        });

    public static PopupObject<MissionPassSeeMorePopup> MissionPassSeeMore(List<RewardInfo> rewardInfos, MissionPassSeeMorePopup.TitleType titleType) =>
        OpenDimmed<MissionPassSeeMorePopup>("popup_missionpassseemore", "MissionPassSeeMorePopup", popup => popup.Initialize(titleType, rewardInfos));

    public static PopupObject<MissionPassIncludesPopup> MissionPassIncludes(MissionPassProductType productType) =>
        OpenDimmed<MissionPassIncludesPopup>("popup_missionpassincludes", "MissionPassIncludesPopup", popup => popup.Initialize(productType));

    public static PopupObject<MissionPassLevelUpPopup> MissionPassLevelUp(int nextLevel) =>
        OpenDimmed<MissionPassLevelUpPopup>("popup_missionpass_levelup", "MissionPassLevelUpPopup", popup => popup.Open(nextLevel));

    public static PopupObject<MissionPassPurchasePopup> MissionPassPurchase(Action? onInit, Action<MissionPassProductType>? onPurchased) =>
        OpenDimmed<MissionPassPurchasePopup>("popup_missionpasspurchase", "MissionPassPurchasePopup", popup =>
        {
            // This hook is given no popup, so a caller that needs it has to go through the handle,
            // as MissionPassPurchaseRoutine does with GetPopup.
            onInit?.Invoke();
            popup.Open(onPurchased);
        });

    public static PopupObject<MissionPassPurchaseCompletePopup> MissionPassPurchaseComplete(MissionPassProductType purchasedProduct, Action? onSuperVaultAnimEnd) =>
        OpenDimmed<MissionPassPurchaseCompletePopup>(
            "popup_missionpasspurchasecom", "MissionPassPurchaseCompletePopup", popup => popup.Open(purchasedProduct, onSuperVaultAnimEnd));

    public static PopupObject<MissionPassReachLevelPopup> MissionPassReachLevel(Action<MissionPassReachLevelPopup>? onInit, Action? onPurchased) =>
        OpenDimmed<MissionPassReachLevelPopup>("popup_missionpass_reachlevel", "MissionPassReachLevelPopup", popup =>
        {
            onInit?.Invoke(popup);
            popup.Open(onPurchased);
        });

    /// <summary>
    /// No initialiser is passed, so this opener calls nothing on the popup before it shows.
    /// </summary>
    public static PopupObject<DailyQuestUnlockPopup> DailyQuestUnlock() =>
        OpenDimmed<DailyQuestUnlockPopup>("popup_dailyquest_unlock", "DailyQuestUnlockPopup", null);

    public static PopupObject<TopDollarBonusPopup> TopDollarBonus(Action<TopDollarBonusPopup>? onInit = null) =>
        OpenDimmed<TopDollarBonusPopup>("popup_topdollarbonus", "TopDollarBonusPopup", popup =>
        {
            onInit?.Invoke(popup);
            popup.Initialize();
        });

    /// <summary>Offers the passes, and celebrates the one that was bought.</summary>
    public static IEnumerator MissionPassPurchaseRoutine(
        bool runAsFake, Action<PopupObject<MissionPassPurchasePopup>>? onInit, Action? onPurchaseCompleteBegin, Action? onSuperVaultAnimEnd,
        Action? onPurchaseCompleteEnd, Action? onClose)
    {
        // Stays null unless the purchase callback runs. Being nullable, it keeps "nothing bought"
        // apart from the enum's zero value.
        MissionPassProductType? bought = null;
        PopupObject<MissionPassPurchasePopup>? popup = null;
        // The hook reads the popup variable when the popup is initialised, not when the lambda is
        // made, so the handle must be assigned by then. RunAsFake is set in the hook because that
        // runs before Open.
        popup = MissionPassPurchase(() =>
        {
            onInit?.Invoke(popup!);
            popup!.GetPopup()!.RunAsFake = runAsFake;
        }, product => bought = product).Async();
        yield return popup.WaitForClose();

        // Without a purchase the completion popup and its hooks are skipped, and the routine goes
        // straight to onClose.
        if (bought is { } pass)
        {
            onPurchaseCompleteBegin?.Invoke();
            yield return MissionPassPurchaseComplete(pass, onSuperVaultAnimEnd).Async().WaitForClose();
            onPurchaseCompleteEnd?.Invoke();
        }
        // Reached on both paths; after a purchase, only once the completion popup has closed as
        // well.
        onClose?.Invoke();
    }
}
