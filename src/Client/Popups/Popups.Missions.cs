namespace Keltro.Popup;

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
            onInit?.Invoke();
            popup.Open(tab, syncData, interactable);
        });

    public static PopupObject<InstantMessagePopup> MissionPassOpen() =>
        OpenDimmed<InstantMessagePopup>("popup_missionpass_open", "MissionPassOpenPopup", popup => popup.Open("", null));
}
