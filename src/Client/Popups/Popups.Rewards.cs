/*
 * Opens the popups that present rewards and bonuses. The three RewardView overloads form a chain:
 * a type and value become a RewardData, that becomes an array of one, and the array overload opens
 * the popup. Its background, Cache and AfterPrevious settings therefore stand in one place and
 * hold for all three.
 */
namespace Keltro.Popup;

using Keltro.User;
using SlotGame.Popup;

public static partial class Popups
{
    public static PopupObject<RewardViewPopup> RewardView(
        string rewardType,
        long rewardValue,
        RewardViewPopup.OpenType openType,
        RewardViewPopup.Location location,
        Action? onOpenChestClick = null) =>
        RewardView(new RewardData { typeStr = rewardType, value = rewardValue }, openType, location, onOpenChestClick);

    /// <summary>
    /// The chest callback travels on as onReopenClick. The init and closing hooks are null here, so
    /// a caller that needs them must use the array overload.
    /// </summary>
    public static PopupObject<RewardViewPopup> RewardView(
        RewardData rewardData,
        RewardViewPopup.OpenType openType,
        RewardViewPopup.Location location,
        Action? onOpenChestClick = null) =>
        RewardView([rewardData], openType, location, onOpenChestClick, null, null);

    public static PopupObject<RewardViewPopup> RewardView(
        RewardData[] rewardDatas,
        RewardViewPopup.OpenType openType,
        RewardViewPopup.Location location,
        Action? onReopenClick,
        Action? onInit,
        Action? onStartClosing) =>
        Open<RewardViewPopup>("popup_rewardview", "RewardViewPopup", popup =>
        {
            onInit?.Invoke();
            popup.Open(rewardDatas, openType, location, onReopenClick);
        }).SetBackgroundAlpha(0, true).Cache().AfterPrevious().OnStartClosing(onStartClosing);

    /// <summary>
    /// The two callbacks take different ways: onOpen runs in the initialiser before Open, while
    /// onCompelte is attached to the handle for the closing.
    /// </summary>
    public static PopupObject<DailyBonusPopup> DailyBonus(Action? onOpen = null, Action? onCompelte = null) =>
        OpenDimmed<DailyBonusPopup>("popup_dailybonus", "DailyBonusPopup", popup =>
        {
            onOpen?.Invoke();
            popup.Open();
        }).OnClose(onCompelte);

    public static PopupObject<RewardsCenterPopup> RewardsCenter(Action? onInit = null) =>
        Open<RewardsCenterPopup>("popup_rewardscenter", "RewardsCenterPopup", popup =>
        {
            onInit?.Invoke();
            popup.Open();
        });

    public static PopupObject<WelcomeBackPopup> WelcomeBack(List<RewardInfo> rewardInfos) =>
        Open<WelcomeBackPopup>("popup_welcomeback", "WelcomeBackPopup", popup => popup.Open(rewardInfos));
}
