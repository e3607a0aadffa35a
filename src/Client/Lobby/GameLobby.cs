/*
 * Passes the lobby's requests on to the card list, the sorting menu and the bottom bar, and keeps
 * the canvas and the list's arrows in step with them. Initialize comes first: it hooks up the
 * menu, measures the bar, hides the arrows and fills the list. Show and Hide then move cards and
 * bar together, and the arrows come once the cards have arrived. A new order from the menu reaches
 * the list through OnSortChanged, and OnDestroy takes the menu's handlers off again.
 */
namespace Keltro.Lobby;

using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Nibo.UI;
using Pelmora.Engine;

/// <summary>Holds together what the slot lobby shows between its top bar and its ground: the cards, their menu and the bottom bar.</summary>
public partial class GameLobby : Component
{
    const int ProfileButton = 2;

    public Canvas canvas;
    public SlotListView slotListView;
    public SlotSortingMenu sortingMenu;
    public GameBottomUI bottomUI;

    /// <summary>The arrows beside the list, on platforms that need them.</summary>
    public PlatformActivator slotListControlPanel;
    public CanvasGroup slotListControCanvasGroup;
    public float slotListControlShowDuration = 0.2f;
    public BoundEvent onShow = new();
    public BoundEvent onHide = new();

    public SlotListView SlotListView => slotListView;

    public SlotSortingMenu SortingMenu => sortingMenu;

    public GameBottomUI BottomUI => bottomUI;

    public void Initialize(IReadOnlyList<SlotData> slotList)
    {
        SetupSortingMenu();
        SetupBottomUI();
        HideSlotListControlPanel();
        slotListView.Set(slotList, false);
    }

    public void SetupSortingMenu()
    {
        sortingMenu.onSortChanged.Add(OnSortChanged);
        sortingMenu.onSetup.Add(OnSortingMenuSetup);
        sortingMenu.onMenuWidgetPosChanged.Add(OnMenuWidgetPosChanged);
    }

    public void SetSlotList(IReadOnlyList<SlotData> slotList, bool animation) => slotListView.Set(slotList, animation);

    public void Show(bool animation)
    {
        canvas.Enabled = true;
        ShowSlotListView(animation);
        // ShowBottomUI enables the canvas once more, which matters when Show interrupts an
        // animated Hide: finishing the leaving cards runs Hide's callback, and that has just
        // turned the canvas off.
        ShowBottomUI(animation);
    }

    public void ShowSlotListView(bool animation)
    {
        canvas.Enabled = true;
        slotListView.Show(animation, ShowSlotListControlPanel);
        // Fires as soon as the cards set off, not when they have arrived; with animation the
        // arrows come later, through the callback above.
        onShow.Invoke();
    }

    /// <summary>The canvas stays until the last card has gone.</summary>
    public void Hide(bool animation)
    {
        if (!animation)
            canvas.Enabled = false;
        HideSlotListView(animation, animation ? () => canvas.Enabled = false : null);
        HideBottomUI(animation);
    }

    public void HideSlotListView(bool animation, Action? onComplete = null)
    {
        slotListView.Hide(animation, onComplete);
        // Has to follow slotListView.Hide: if the cards were still coming in, that call finishes
        // them and so runs ShowSlotListControlPanel, which would bring the arrows back.
        HideSlotListControlPanel();
        onHide.Invoke();
    }

    public void ShowSlotListControlPanel()
    {
        if (!slotListControlPanel.IsValid)
            return;
        slotListControlPanel.SceneObject.SetActive(true);
        Tweens.Kill(slotListControCanvasGroup);
        slotListControCanvasGroup.alpha = 0;
        slotListControCanvasGroup.TweenFade(1, slotListControlShowDuration).OnComplete(() => SetControlPanelInteraction(true));
    }

    public void HideSlotListControlPanel()
    {
        if (!slotListControlPanel.IsValid)
            return;
        SetControlPanelInteraction(false);
        slotListControlPanel.SceneObject.SetActive(false);
    }

    public void OpenProfile()
    {
        Popups.GameProfile(0).Async().Cache();
        KeltroGameLog.Quenlo.ButtonLobbyMenu(ProfileButton);
    }

    protected override void OnDestroy()
    {
        // The menu may be destroyed before the lobby, and then there is nothing left to take the
        // handlers from.
        if (!sortingMenu.Exists())
            return;
        sortingMenu.onSortChanged.Remove(OnSortChanged);
        sortingMenu.onSetup.Remove(OnSortingMenuSetup);
        sortingMenu.onMenuWidgetPosChanged.Remove(OnMenuWidgetPosChanged);
    }

    void OnSortChanged(IReadOnlyList<SlotData> slotList) => slotListView.Set(slotList, true);

    void OnSortingMenuSetup()
    {
        // Comes before ShowSortButton, as it records the place that the button later moves to and
        // puts the button aside.
        slotListView.SetupSortButton();
        // Otherwise who left the lobby in another order would look in vain for the other slots.
        if (MyInfo.SlotGame.LatestSort != SlotSortingMenu.SlotSortingType_Default)
            slotListView.ShowSortButton();
    }

    void OnMenuWidgetPosChanged((bool isVisible, bool animation, float moveDistance, float moveDuration) menu) =>
        slotListView.OnMenuWidgetPosChanged(menu.isVisible, menu.animation, menu.moveDistance, menu.moveDuration);

    void SetControlPanelInteraction(bool isOn) => slotListControCanvasGroup.interactable = slotListControCanvasGroup.blocksTouches = isOn;
}
