/*
 * Opens the popups around playing a machine: the paytable, the way back to the lobby, growth,
 * rating, challenges and quests. Arguments are handed to the popup when it is initialised.
 * Paytable and TotalGrowth each have a landscape and a portrait view in one bundle and choose
 * between them at the call.
 */
namespace Keltro.Popup;

using Keltro.User;
using SlotGame;
using SlotGame.Popup;

public static partial class Popups
{
    /// <summary>
    /// Both BackToLobby overloads use this bundle and the view below, so they open the same popup
    /// and differ only in what they pass to its Open.
    /// </summary>
    const string BUNDLE_BACK_TO_LOBBY = "popup_backtolobby";
    const string VIEW_BACK_TO_LOBBY = "BackToLobbyPopup";

    /// <summary>
    /// The caller states the orientation here, whereas TotalGrowth asks ScreenSystem for it.
    /// </summary>
    public static PopupObject<PaytablePopup> Paytable(string slotID, bool isLandscape) =>
        Open<PaytablePopup>(
            "popup_paytable",
            isLandscape ? "PaytablePopup" : "PaytablePopupPortrait",
            popup => popup.Initialize(slotID));

    public static PopupObject<BackToLobbyPopup> BackToLobby() =>
        Open<BackToLobbyPopup>(BUNDLE_BACK_TO_LOBBY, VIEW_BACK_TO_LOBBY, popup => popup.Open()).SetBackgroundAlpha(0, true);

    public static PopupObject<BackToLobbyPopup> BackToLobby(string info, float delay) =>
        Open<BackToLobbyPopup>(BUNDLE_BACK_TO_LOBBY, VIEW_BACK_TO_LOBBY, popup => popup.Open(info, delay)).SetBackgroundAlpha(0, true);

    /// <summary>
    /// IsLandscape is evaluated when the opener is called, so the chosen view stands even if the
    /// screen turns before the popup shows.
    /// </summary>
    public static PopupObject<TotalGrowthPopup> TotalGrowth(
        long level,
        long bonusCoin,
        int shop,
        int daily,
        int free,
        int feed,
        int chest,
        int congrat) =>
        OpenDimmed<TotalGrowthPopup>(
            "popup_totalgrowth",
            ScreenSystem.IsLandscape ? "TotalGrowthPopup" : "TotalGrowthPopupPortrait",
            popup => popup.Initialize(level, bonusCoin, shop, daily, free, feed, chest, congrat));

    public static PopupObject<ShopGrowthPopup> ShopGrowth(int percent, Action? onAction) =>
        OpenDimmed<ShopGrowthPopup>("popup_shopgrowth", "ShopGrowthPopup", popup => popup.Initialize(percent, onAction));

    /// <summary>
    /// The callback goes to the popup's Open and isn't attached to the handle, so the popup decides
    /// when it runs.
    /// </summary>
    public static PopupObject<RateusPopup> Rateus(Action? onCompelte = null) =>
        OpenDimmed<RateusPopup>("popup_rateus", "RateusPopup", popup => popup.Open(onCompelte));

    public static PopupObject<GameChallengeCompletePopup> GameChallengeComplete(MyChallenge.ChallengeType challengeType) =>
        OpenDimmed<GameChallengeCompletePopup>(
            "popup_challenge_complete",
            "GameChallengeCompletePopup",
            popup => popup.Initialize(challengeType));

    /// <param name="value">The goal that was reached.</param>
    public static PopupObject<QuestClamPopup> QuestClam(MyQuestClam.MissionType missionType, long value) =>
        OpenDimmed<QuestClamPopup>("popup_questclam", "QuestClamPopup", popup => popup.Initialize(missionType, value));
}
