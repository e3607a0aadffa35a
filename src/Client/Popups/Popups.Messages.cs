/*
 * Opens message popups and the highlight popup, handing them their text and callback, or the
 * object to highlight, when they are initialised. Some keep the background that Open gives them,
 * the others are dimmed.
 */
namespace Keltro.Popup;

using Keltro.UI;
using SlotGame.Popup;

public static partial class Popups
{
    /// <param name="name">Of a swimmer that there is only one of.</param>
    public static PopupObject<InstantMessagePopup> UniqueSwimmerWarning(string name) =>
        Open<InstantMessagePopup>("popup_uniquewarning", "UniqueWarningPopup", popup => popup.Open($"\" {name} \"", null));

    /// <summary>
    /// Shares its bundle with Inventory; only the view name tells the two apart.
    /// </summary>
    public static PopupObject<InstantMessagePopup> InventoryHowto() =>
        Open<InstantMessagePopup>("popup_inventory", "InventoryHowtoPopup", popup => popup.Open("", null));

    public static PopupObject<InstantMessagePopup> MissionPassOpen() =>
        OpenDimmed<InstantMessagePopup>("popup_missionpass_open", "MissionPassOpenPopup", popup => popup.Open("", null));

    public static PopupObject<InstantMessagePopup> TidorBlitzInfo() =>
        OpenDimmed<InstantMessagePopup>("popup_tidorblitz_info", "TidorBlitzInfoPopup", popup => popup.Open("", null));

    public static PopupObject<InstantClosablePopup> MissionPassCollectAll(Action? onCollect) =>
        OpenDimmed<InstantClosablePopup>("popup_missionpasscollectall", "MissionPassCollectAllPopup", popup => popup.Open("", onCollect));

    /// <summary>
    /// Register takes only the info, so onComplete is attached to the handle for the closing.
    /// MissionPassCollectAll hands its callback to the popup instead.
    /// </summary>
    public static PopupObject<HighlightPopup> Highlight(HighlightObjectInfo info, Action? onComplete) =>
        OpenDimmed<HighlightPopup>("popup_highlight", "HighlightPopup", popup => popup.Register(info)).OnClose(onComplete);
}
