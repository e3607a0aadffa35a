/*
 * Drives a sliding panel and the request behind each choice in it. A press enters at
 * OnItemClickHandler, which moves the mark at once and starts SortRequest; on success that stores
 * the sort, passes the response to the handler and raises onSortChanged, and in either case it
 * closes the panel. Opening and closing run as routines through Move, which lets just one be under
 * way. Awake must take the last sort and Start the panel's resting X before the first opening,
 * since marks and slides are measured from them.
 */
namespace Keltro.Lobby;

using System.Collections;
using System.Numerics;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The panel in which the player chooses by what the slots are sorted. The server does the sorting.</summary>
public class SlotSortingMenu : Component
{
    public const string SlotSortingType_Default = "default";
    public const string SlotSortingType_Video = "video";
    public const string SlotSortingType_Classic = "classic";
    public const string SlotSortingType_Popular = "popular";
    public const string SlotSortingType_Latest = "latest";
    public const string SlotSortingType_Recent = "recent";
    const int OpenButton = 1;
    const int FirstSortButton = 2;
    const float OpenDuration = 0.3f;
    const float CloseDuration = 0.25f;
    const float CloseDelay = 0.25f;

    /// <summary>As the log numbers them.</summary>
    static readonly string[] sorts =
    [
        SlotSortingType_Default, SlotSortingType_Video, SlotSortingType_Classic, SlotSortingType_Popular, SlotSortingType_Latest, SlotSortingType_Recent,
    ];

    /// <summary>How far to the left of its place the panel hides.</summary>
    public float menuWidgetMoveDistance = 300;
    public Transform menuWidget;
    public float moveDuration = 0.3f;
    public SceneObject loadingPanel;

    /// <summary>Covers the screen behind the open menu, to close it.</summary>
    public SceneObject closeButton;
    public HitTester? graphicsRaycaster;
    public MenuItem[] items = [];
    public SoundPlayer? clickSound;
    public BoundEvent<IReadOnlyList<SlotData>> onSortChanged = new();
    public BoundEvent<(bool isVisible, bool animation, float moveDistance, float moveDuration)> onMenuWidgetPosChanged = new();

    /// <summary>The panel is in its place.</summary>
    public BoundEvent onSetup = new();

    string currentSort = SlotSortingType_Default;

    /// <summary>Anchored, so that the menu keeps its place when the window changes.</summary>
    float menuWidgetDefaultX;
    Routine? moving;

    /// <summary>
    /// Tells what was last asked for, not what is on screen: it turns false as soon as Close is
    /// called, while the panel still waits and slides out.
    /// </summary>
    public bool IsOpened { get; private set; }

    /// <summary>In these orders the special slots lead the list, and a divider follows them.</summary>
    public static bool HasSpecialSlotsFirst(string sort) => sort is SlotSortingType_Default or SlotSortingType_Video or SlotSortingType_Classic;

    RectTransform Widget => (RectTransform)menuWidget;

    public void Toggle()
    {
        if (IsOpened)
            Close();
        else
            Open();
    }

    public void Open()
    {
        if (IsOpened)
            return;
        IsOpened = true;
        Move(OpenRoutine());
    }

    public void Close() => Close(0);

    public void Close(float delay)
    {
        if (!IsOpened)
            return;
        IsOpened = false;
        Move(CloseRoutine(delay));
    }

    /// <summary>An entry was pressed.</summary>
    public void OnItemClickHandler(string sort)
    {
        // While the loading panel shows, a request is running, so a second press can't start
        // another; the sort already in force needs none.
        if (!IsOpened || loadingPanel.ActiveInHierarchy || sort == currentSort)
            return;
        // An unlisted sort gives -1 and goes unlogged, but is still requested. "popular" stands at
        // index 3, so it is logged as 2 + 3 = 5; reordering the array changes these numbers.
        if (Array.IndexOf(sorts, sort) is >= 0 and int number)
            KeltroGameLog.Quenlo.ButtonCasinoLobby(FirstSortButton + number);
        clickSound.OrNull()?.Play();
        UpdateItemsView(sort, true);
        Sort(sort);
    }

    /// <summary>
    /// Started outside Move, so closing or reopening the panel doesn't cancel a request under way.
    /// </summary>
    public void Sort(string sort) => StartRoutine(SortRequest(sort));

    public void UpdateItemsView(string sort, bool animation)
    {
        foreach (MenuItem item in items)
            item.SetOn(item.sort == sort, animation);
    }

    protected override void Awake()
    {
        currentSort = MyInfo.SlotGame.LatestSort;
        loadingPanel.SetActive(false);
        SetOpen(false);
    }

    protected override void Start()
    {
        // Read before HideMenuWidget shifts the panel; read afterwards, the hidden place would
        // count as the resting one.
        menuWidgetDefaultX = Widget.AnchoredPosition.X;
        HideMenuWidget(false);
        onSetup.Invoke();
    }

    /// <summary>Opened again while it closes, the menu stays.</summary>
    void Move(IEnumerator steps)
    {
        // A closing routine left running would reach its SetOpen(false) and switch off a panel
        // that has just been opened again.
        StopRoutine(moving);
        moving = StartRoutine(steps);
    }

    IEnumerator OpenRoutine()
    {
        UpdateItemsView(currentSort, false);
        SetOpen(true);
        ShowMenuWidget();
        yield return Wait.Seconds(OpenDuration);
    }

    IEnumerator CloseRoutine(float delay)
    {
        yield return Wait.Seconds(delay);
        HideMenuWidget(true);
        yield return Wait.Seconds(CloseDuration);
        SetOpen(false);
    }

    /// <summary>Without an answer the list keeps its order, and the menu marks that one again.</summary>
    IEnumerator SortRequest(string sort)
    {
        loadingPanel.SetActive(true);
        IRequest<SlotListResponse> request = NetworkSystem.HTTPRequester.SlotList(sort);
        yield return request.WaitForResponse();
        if (request.isSuccess)
        {
            currentSort = sort;
            NetworkSystem.HTTPHandler.Do(request.data!, sort);
            onSortChanged.Invoke(MyInfo.SlotGame.GetSlotDatas(MyInfo.SlotGame.LatestSort));
        }
        else
        {
            // OnItemClickHandler has already marked the new sort, so the mark goes back to the one
            // still in force.
            UpdateItemsView(currentSort, false);
        }
        loadingPanel.SetActive(false);
        // Reached after a failure too. If the player has closed the menu meanwhile, Close returns
        // at its IsOpened check.
        Close(CloseDelay);
    }

    void ShowMenuWidget()
    {
        KeltroGameLog.Quenlo.ButtonCasinoLobby(OpenButton);
        Tweens.Kill(menuWidget);
        Widget.TweenAnchoredX(menuWidgetDefaultX, moveDuration).SetEase(Ease.OutQuint);
        onMenuWidgetPosChanged.Invoke((true, true, menuWidgetMoveDistance, moveDuration));
    }

    void HideMenuWidget(bool animation)
    {
        // With a resting X of 100 and a distance of 300 the panel hides at -200. The sum starts
        // from the stored X, not the current one, so repeated hiding doesn't push it further out.
        float hidden = menuWidgetDefaultX - menuWidgetMoveDistance;
        Tweens.Kill(menuWidget);
        if (animation)
            Widget.TweenAnchoredX(hidden, moveDuration).SetEase(Ease.InQuint);
        else
            Widget.AnchoredPosition = Widget.AnchoredPosition with { X = hidden };
        onMenuWidgetPosChanged.Invoke((false, animation, 0, moveDuration));
    }

    void SetOpen(bool isOn)
    {
        menuWidget.SceneObject.SetActive(isOn);
        closeButton.SetActive(isOn);
        if (graphicsRaycaster.Exists())
            graphicsRaycaster.Enabled = isOn;
    }

    /// <summary>An entry of the menu.</summary>
    [AuthoredRecord]
    public class MenuItem
    {
        const float SwollenSize = 1.5f;
        const float SwellDuration = 0.02f;
        const float ShrinkDuration = 0.4f;

        public string sort = "";

        /// <summary>The mark of the chosen entry.</summary>
        public Transform onObject;
        public Transform selector;

        public void SetOn(bool isOn, bool animation)
        {
            // An earlier swell may be cut off halfway, so the scale is set back to 1 below before
            // a new one starts.
            Tweens.Kill(onObject);
            onObject.SceneObject.SetActive(isOn);
            selector.SceneObject.SetActive(isOn);
            onObject.LocalScale = Vector3.One;
            if (!isOn || !animation)
                return;
            onObject.TweenScale(new Vector3(SwollenSize, SwollenSize, 1), SwellDuration)
                .OnComplete(() => onObject.TweenScale(Vector3.One, ShrinkDuration).SetEase(Ease.OutBack));
        }
    }
}
