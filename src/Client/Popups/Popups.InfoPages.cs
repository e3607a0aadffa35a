/*
 * Opens the info popups that consist of pages. An opener only pairs a bundle with a view;
 * InfoPages sends that pair through OpenDimmed, so they share one background and one way of being
 * initialised.
 */
namespace Keltro.Popup;

using SlotGame.Popup;

public static partial class Popups
{
    public static PopupObject<InfoPagePopup> FishStoreInfo() => InfoPages("popup_fishstoreinfo", "FishStoreInfoPopup");

    public static PopupObject<InfoPagePopup> SeaStoryInfo() => InfoPages("popup_seastoryinfo", "SeaStoryInfoPopup");

    public static PopupObject<InfoPagePopup> ClamHarvestInfo() => InfoPages("popup_clamharvestinfo", "ClamHarvestInfoPopup");

    public static PopupObject<InfoPagePopup> MissionPassInfo() => InfoPages("popup_missionpassinfo", "MissionPassInfoPopup");

    static PopupObject<InfoPagePopup> InfoPages(string bundle, string view) => OpenDimmed<InfoPagePopup>(bundle, view, popup => popup.Open());
}
