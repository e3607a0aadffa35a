/*
 * Opens the mission pass itself and the reward of a daily mission, both dimmed. The caller's hook
 * runs during initialisation, not at the time of the call, and the arguments then go to the
 * popup's Open.
 */
namespace Keltro.Popup;

using Keltro.UI;
using SlotGame.Popup;

public static partial class Popups
{
    public static PopupObject<MissionPassPopup> MissionPass(
        MissionPassPopupTab tab,
        bool syncData,
        bool interactable,
        Action? onInit = null) =>
        OpenDimmed<MissionPassPopup>("popup_missionpass", "MissionPassPopup", popup =>
        {
            // Runs while the popup exists but has not yet been given its tab.
            onInit?.Invoke();
            popup.Open(tab, syncData, interactable);
        });

    /// <param name="dailyMissionDisplay">The display of a bar that the popup lifts above itself.</param>
    public static PopupObject<DailyMissionRewardPopup> DailyMissionReward(
        DailyMissionDisplay dailyMissionDisplay,
        bool autoProgressEnabled,
        Action? onOpen = null) =>
        OpenDimmed<DailyMissionRewardPopup>("popup_dailymission_reward", "DailyMissionRewardPopup", popup =>
        {
            onOpen?.Invoke();
            popup.Open(dailyMissionDisplay, autoProgressEnabled);
        });
}
