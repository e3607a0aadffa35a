/*
 * Opens the popups about seas, their missions and stories, the fish store, the inventory and the
 * social popup. An opener names a bundle and a view and passes its arguments on when the popup is
 * initialised. The unlock, new sea and mission popups are dimmed; the others keep the background
 * from Open or set its alpha to 0.
 */
namespace Keltro.Popup;

using System.Numerics;
using Keltro.Lobby;
using Keltro.User;
using SlotGame;
using SlotGame.Popup;

public static partial class Popups
{
    public static PopupObject<UnlockSeaPopup> UnlockSea(Action<bool>? onResult) =>
        OpenDimmed<UnlockSeaPopup>("popup_unlocksea", "UnlockSeaPopup", popup => popup.Initialize(onResult));

    /// <summary>
    /// The close callback goes to the popup itself, as it takes an int; Social attaches its own to
    /// the handle.
    /// </summary>
    public static PopupObject<NewSeaPopup> NewSea(int seaID, Action<int>? onClose) =>
        OpenDimmed<NewSeaPopup>("popup_newsea", "NewSeaPopup", popup => popup.Open(seaID, onClose));

    public static PopupObject<SeaMissionClearPopup> SeaMissionClear(int starCount) =>
        OpenDimmed<SeaMissionClearPopup>("popup_seamissionclear", "SeaMissionClearPopup", popup => popup.Initialize(starCount));

    /// <summary>
    /// The bundle depends on the sea the player is in and is worked out at the call, so a later
    /// change of CurrentSeaID doesn't alter a request already made.
    /// </summary>
    public static PopupObject<SeaMissionPopup> SeaMission(Action<bool>? onDetailView) =>
        OpenDimmed<SeaMissionPopup>(Keltro.Util.AssetBundleName.Sea(MyInfo.Ocean.CurrentSeaID), "SeaMissionPopup", popup => popup.Initialize(onDetailView));

    public static PopupObject<FishStorePopup> FishStore(FishStorePopupTabIndex tabIndex, bool isTutorial) =>
        Open<FishStorePopup>("popup_fishstore", "FishStorePopup", popup => popup.Open(tabIndex, isTutorial));

    public static PopupObject<InventoryPopup> Inventory() => Open<InventoryPopup>("popup_inventory", "InventoryPopup", popup => popup.Open());

    public static PopupObject<StoryMapPopup> StoryMap(int? chapterIndexBegin, int? chapterIndexEnd, Action<int>? onChangeSea, Action? onClose) =>
        Open<StoryMapPopup>("popup_storymap", "StoryMapPopup", popup => popup.Open(chapterIndexBegin, chapterIndexEnd, onChangeSea, onClose));

    public static PopupObject<SeaStoryCollectionPopup> SeaStoryCollection(
        long point, List<MySeaStory.CollectionInfo.Item> items, bool autoCollect, bool hasTarget, Vector2 collectTarget, Action? onFirstEffectArrived) =>
        Open<SeaStoryCollectionPopup>(
            "popup_seastorycollection", "SeaStoryCollectionPopup", popup => popup.Initialize(point, items, autoCollect, hasTarget, collectTarget, onFirstEffectArrived))
        .SetBackgroundAlpha(0, true);

    /// <summary>
    /// Open takes no callback here, so onCompelte is attached to the handle and tied to the
    /// closing.
    /// </summary>
    public static PopupObject<SocialPopup> Social(Action? onCompelte = null) =>
        Open<SocialPopup>("popup_social", "SocialPopup", popup => popup.Open()).SetBackgroundAlpha(0, false).OnClose(onCompelte);
}
