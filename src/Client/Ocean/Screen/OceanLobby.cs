/*
 * Holds the lobby's scene references and answers its menu buttons. OceanManager must call
 * Initialize first, because the handlers use the stored manager and the menus need their places
 * recorded. Most popups go through the private Open, which logs the button and shows the popup.
 * CheckPopupInPending is different: the manager's checks run it, and it waits until its popup has
 * closed.
 */
namespace Keltro.Lobby;

using System.Collections;
using System.Numerics;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.Tutorial;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The aquarium's menus, which slide in from three sides, and the popups that they lead to.</summary>
public partial class OceanLobby : Component
{
    /// <summary>Seconds in which the view backs away from the sea, or returns.</summary>
    public const float ZoomTime = 3;

    public Canvas canvas;
    public Transform bannerUI;
    public SceneObject oceanButtonPos;
    public MenuInfo[] menuList = [];
    public SeaStoryHUD seaStoryHUD;
    public SeaStoryBonusEffect seaStoryBonusEffect;
    public Transform itemGainTransform;
    public FeedView feedView;
    public Button storeButton;
    public SceneObject gameButton;
    public SceneObject backToSlotButton;
    public BoundEvent onShow = new();
    public BoundEvent onHide = new();

    OceanManager manager;
    LobbyBannerUI? bannerUiComponent;
    /// <summary>
    /// The longest hideDuration in menuList, found by SetupMenuList; Hide uses it to time the
    /// canvas.
    /// </summary>
    float canvasHideTime;

    /// <summary>The numbers under which the buttons are logged.</summary>
    internal enum MenuButton
    {
        /// <summary>
        /// LogButton sends these values as plain integers, so renumbering a member would log its
        /// presses under another number.
        /// </summary>
        View = 1,
        Share = 3,
        Store = 4,
        Inventory = 5,
        Map = 6,
        Feed = 8,
        Contest = 9,
        Lobby = 10,
        StoryInfo = 11,
    }

    public SeaStoryHUD SeaStoryHUD => seaStoryHUD;

    public SeaStoryBonusEffect SeaStoryBonusEffect => seaStoryBonusEffect;

    public LobbyBannerUI BannerUiComponent => bannerUiComponent ??= bannerUI.GetComponent<LobbyBannerUI>()!;

    public FeedView FeedView => feedView;

    /// <summary>
    /// Hands the manager to the feed view and sets up the menus before anything can show or hide
    /// them. The item gain display starts switched off.
    /// </summary>
    public void Initialize(OceanManager manager)
    {
        this.manager = manager;
        feedView.Init(manager);
        SetupMenuList();
        itemGainTransform.SceneObject.SetActive(false);
    }

    public void OpenGame()
    {
        // While the manager enters or changes a sea, a press is dropped and not logged, so that
        // two scene loads do not get in each other's way.
        if (manager.CurrentState != OceanManager.State.Execute)
            return;
        LogButton(MenuButton.Lobby);
        SceneSystem.LoadLobby();
    }

    public void DoFeed()
    {
        manager.Feed();
        LogButton(MenuButton.Feed);
    }

    public void ShowFeedTime() => feedView.ShowNoti();

    public void OpenFishStore(FishStorePopupTabIndex tabIndex) => Open(Popups.FishStore(tabIndex, false), MenuButton.Store);

    /// <summary>
    /// Differs from OpenFishStore only in the flag passed to the popup; both are logged as Store.
    /// </summary>
    public void OpenFishStoreInTutorial(FishStorePopupTabIndex tab) => Open(Popups.FishStore(tab, true), MenuButton.Store);

    public void OpenInventory() => Open(Popups.Inventory(), MenuButton.Inventory);

    public void OpenSocial() => Open(Popups.Social(), MenuButton.Contest);

    /// <summary>
    /// Without chapter bounds; a chosen sea goes straight to the manager's ChangeSea.
    /// </summary>
    public void OpenStoryMap() => OpenStoryMap(null, null, manager.ChangeSea, null);

    public PopupObject<StoryMapPopup> OpenStoryMap(int? chapterIndexBegin, int? chapterIndexEnd, Action<int>? onChangeSea, Action? onClose) =>
        Open(Popups.StoryMap(chapterIndexBegin, chapterIndexEnd, onChangeSea, onClose), MenuButton.Map);

    public PopupObject<StoryMapPopup> OpenOcean(int chapterIndex) => OpenStoryMap(chapterIndex, null, manager.ChangeSea, null);

    /// <summary>Opens what the screen before has left for the aquarium to open.</summary>
    public IEnumerator CheckPopupInPending()
    {
        // Leaves before the pending entry is consumed, so it is kept for a check after the
        // tutorial.
        if (TutorialSystem.Instance.IsInPlay)
            yield break;
        PopupInPending pending = MyInfo.Ocean.ConsumePopupInPending();
        // For GrowFish, new fish take precedence over new swimmers: 1 fish and 2 swimmers open the
        // Fish tab, 0 and 2 open UniqueSwimmer. With neither, nothing opens, though the entry has
        // been consumed.
        bool hasNewFish = MyInfo.Alarms.BookNewFishes.Count > 0;
        if (pending == PopupInPending.Manage)
            yield return Popups.Inventory().Async().Cache().WaitForClose();
        else if (pending == PopupInPending.GrowFish && (hasNewFish || MyInfo.Alarms.BookNewSwimmers.Count > 0))
            yield return Popups.FishStore(hasNewFish ? FishStorePopupTabIndex.Fish : FishStorePopupTabIndex.UniqueSwimmer, false).Async().Cache().WaitForClose();
    }

    public Vector2 GetOceanButtonPosition() => oceanButtonPos.Transform.FlatPosition();

    internal static void LogButton(MenuButton button) => KeltroGameLog.Quenlo.ButtonSeaMenu((int)button);

    static PopupObject<T> Open<T>(PopupObject<T> popup, MenuButton button) where T : PopupBehaviour
    {
        // Logs the press before the popup is requested; the popup object is returned so that
        // callers can wait for its closing.
        LogButton(button);
        return popup.Async().Cache();
    }
}
