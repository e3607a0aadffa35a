/*
 * Opens the popups for rewards and bonuses, the bet choice and the film. The methods differ in
 * whether the background is dimmed and in whether a callback of the caller runs before the popup
 * is filled.
 */
namespace Keltro.Popup;

using Keltro.Lobby;
using Keltro.User;
using SlotGame.Popup;

public static partial class Popups
{
    public static PopupObject<RewardsCenterInfoPopup> RewardsCenterInfo() =>
        Open<RewardsCenterInfoPopup>("popup_rewardscenter_info", "RewardsCenterInfoPopup", popup => popup.Open());

    public static PopupObject<AdsRewardPopup> AdsReward(Action? onOpen = null) =>
        Open<AdsRewardPopup>("popup_adsreward", "AdsRewardPopup", popup =>
        {
            // Runs before the popup's own Open, so the caller acts while the popup is still
            // unfilled.
            onOpen?.Invoke();
            popup.Open();
        });

    public static PopupObject<AccomplishedPopup> Accomplished(long reward, long vipBonus, VipBenefitTableItemInfo tableItemInfo) =>
        OpenDimmed<AccomplishedPopup>("popup_accomplished", "AccomplishedPopup", popup => popup.Open(reward, vipBonus, tableItemInfo));

    public static PopupObject<CoinBubblePopup> CoinBubble(
        long reward, long vipBonus, VipBenefitTableItemInfo tableItemInfo, CoinBubblePopupState initialState, Action? onInit = null) =>
        Open<CoinBubblePopup>("popup_coinbubble", "CoinBubblePopup", popup =>
        {
            // Comes first here too, ahead of the reward being passed on.
            onInit?.Invoke();
            popup.Open(reward, vipBonus, tableItemInfo, initialState);
        });

    /// <summary>
    /// The popup takes over slotCard and moves it under its own root; null opens it without a card.
    /// </summary>
    public static PopupObject<GameBetPopup> GameBet(string slotID, SlotCardSkin? slotCard, Action<GameBetPopup.Result>? onChooseBet) =>
        OpenDimmed<GameBetPopup>("popup_gamebet", "GameBetPopup", popup => popup.Initialize(slotID, slotCard, onChooseBet));

    /// <summary>
    /// Leaves the whole setup to onInit, from which the popup type is inferred as well.
    /// </summary>
    internal static PopupObject<FilmPopup> Film(Action<FilmPopup> onInit) => OpenDimmed("popup_film", "FilmPopup", onInit);
}
