namespace Keltro.Popup;

using SlotGame.Popup;

public static partial class Popups
{
    public static PopupObject<UnlockSeaPopup> UnlockSea(Action<bool>? onResult) =>
        OpenDimmed<UnlockSeaPopup>("popup_unlocksea", "UnlockSeaPopup", popup => popup.Initialize(onResult));

    public static PopupObject<FishStorePopup> FishStore(FishStorePopupTabIndex tabIndex, bool isTutorial) =>
        Open<FishStorePopup>("popup_fishstore", "FishStorePopup", popup => popup.Open(tabIndex, isTutorial));

    public static PopupObject<StoryMapPopup> StoryMap(
        int? chapterIndexBegin,
        int? chapterIndexEnd,
        Action<int>? onChangeSea,
        Action? onClose) =>
        Open<StoryMapPopup>(
            "popup_storymap",
            "StoryMapPopup",
            popup => popup.Open(chapterIndexBegin, chapterIndexEnd, onChangeSea, onClose));
}
