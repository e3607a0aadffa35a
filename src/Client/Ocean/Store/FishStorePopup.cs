/*
 * Runs the store as a queue of states, so that requests and redraws follow one another. Open sets
 * up once, picks the tab and queues the loading; cards, tab toggles and the detail page then add
 * further states. Leaving a page or closing puts LoadFishBuy in front, so that purchases are sent
 * before the lists are redrawn or the store is released. Meanwhile OnBuyHandler adds the points of
 * purchases to currentPoint and previews them on the story's bar.
 */
namespace Keltro.Popup;

using Keltro.Lobby;
using Keltro.UI;
using Keltro.User;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>The store of fish and swimmers. What is bought reaches the server when the player leaves a fish's page.</summary>
public partial class FishStorePopup : PopupBackable
{
    /// <summary>
    /// contentVisibleToggle finds its parts by these names, so they have to match the names of the
    /// objects in the scene.
    /// </summary>
    public const string ListsName = "GrowInventoryRoot", DetailName = "FishDetailPage";

    public RotationIndicator rotationIndicator;
    public List<Toggle> toggles = [];
    public List<VisibleToggle> tabVisibleToggles = [];
    public VisibleToggle contentVisibleToggle;
    public FishStoreInventoryRoot growInventoryRoot;
    public FishDetailPage fishDetailPage;
    public Image bottomLine;
    public SeaStoryHUD seaStoryHudReference;
    public Transform seaStoryHudRoot;
    public RectTransform safePanel;
    public Button growInfoButton;
    public RectTransform closeButtonTransform;
    public float seaStoryHudMoveDistance = 200;
    public Ease seaStoryHudOpenEase = Ease.OutQuint, seaStoryHudCloseEase = Ease.OutQuint;
    public float seaStoryHudOpenTime = 0.3f, seaStoryHudCloseTime = 0.3f;
    public float seaStoryHudProgressAnimTime = 1.2f;
    public float topUiLayoutSpacing = 13;
    public float topUiLayoutPaddingLeft = -36;

    int tabIndex;
    TopUI? topUI;
    SeaStoryHUD? seaStoryHUD;
    StateQueue<FishStorePopupState>? stateQueue;
    /// <summary>The story's points with those of this visit's purchases.</summary>
    long currentPoint;

    /// <summary>
    /// The numbers go into the log as they are, so changing one changes what the log says.
    /// </summary>
    enum Logged
    {
        FishTab = 1,
        SwimmerTab = 2,
        Info = 3,
        Fish = 4,
        Swimmer = 5,
    }

    public FishDetailPage FishDetailPage => fishDetailPage;

    public RotationIndicator RotationIndicator => rotationIndicator;

    public FishStoreInventory? SelectedInventory { get; private set; }

    public void Open(FishStorePopupTabIndex tabIndex, bool isTutorial)
    {
        // A missing queue marks the first opening, so Init adds its handlers once however often
        // the store opens.
        if (stateQueue is null)
            Init();
        if (tabIndex != FishStorePopupTabIndex.None)
            this.tabIndex = (int)tabIndex;
        // Set without the event, which would run ChooseTab and so log a click and queue more
        // steps.
        foreach ((int index, Toggle toggle) in toggles.Index())
            toggle.SetWithoutEvent(index == this.tabIndex);
        rotationIndicator.IsEnabled = !isTutorial;
        // Comes before the new states are queued, since a reset after them would drop them.
        stateQueue!.Reset();
        Queue(FishStorePopupState.Reset, FishStorePopupState.LoadFishBookList, FishStorePopupState.UpdateContent);
    }

    public void OpenItemDetail(BaseBookInfo bookInfo) => stateQueue?.Add(FishStorePopupState.OpenDetail, bookInfo);

    /// <summary>
    /// On the detail page this leads back to the lists; from the lists it closes the store.
    /// </summary>
    public override void Close()
    {
        if (fishDetailPage.SceneObject.ActiveInHierarchy)
            BackFromDetail();
        else
            CloseWithSync();
    }

    /// <summary>
    /// Purchases go first, so that the redraw finds them settled.
    /// </summary>
    public void BackFromDetail() => Queue(FishStorePopupState.LoadFishBuy, FishStorePopupState.UpdateTab);

    /// <summary>
    /// The order matters: the story is asked for after the purchases have gone out, and Release
    /// comes last because it closes the popup.
    /// </summary>
    public void CloseWithSync() =>
        Queue(FishStorePopupState.LoadFishBuy, FishStorePopupState.LoadSeaStory, FishStorePopupState.LoadFishBookListUnlock, FishStorePopupState.Release);

    public override bool CanBack() => !Popups.IsLoading();

    public void OpenGrowInfoPopup()
    {
        LogButton(Logged.Info);
        Popups.FishStoreInfo();
    }

    /// <summary>Tells the player what is lacking for a fish, if anything is.</summary>
    public bool CheckNeedMoreResources(BaseBookInfo entry)
    {
        // The flags are joined, so one popup can name several shortages: a price of 500 coins and
        // 3 pearls against 300 coins and 1 pearl gives Coin and Pearl. A balance equal to the
        // price is enough.
        NeedMorePopup.ResourceType lacking =
            (entry.Coin > MyInfo.Coin ? NeedMorePopup.ResourceType.Coin : 0)
            | (entry.Pearl > MyInfo.Pearl ? NeedMorePopup.ResourceType.Pearl : 0)
            | (entry.Ticket > MyInfo.Ticket ? NeedMorePopup.ResourceType.Ticket : 0);
        if (entry.IsFree || lacking == NeedMorePopup.ResourceType.None)
            return false;
        Popups.NeedMore(lacking, Close).Async();
        return true;
    }

    /// <summary>
    /// Story and HUD take turns: turning the story on fades the line and slides the HUD out,
    /// turning it off undoes both.
    /// </summary>
    public void StoryFromDetail(bool isOn)
    {
        Tweens.Kill(bottomLine);
        bottomLine.TweenFade(isOn ? 0 : 1, FishStoryView.FadeDuration).SetEase(Ease.OutQuint);
        SlideSeaStoryHUD(!isOn);
    }

    public void OnBuyHandler(long point)
    {
        // The hearts of the last purchase may land after the store has closed.
        if (topUI is null)
            return;
        // With 1200 points, a purchase worth 50 moves the guide to 1250. The sum is also written
        // to the shared story as its guidePoint.
        currentPoint += point;
        seaStoryHUD?.GetProgressBar().SetGuideValue(currentPoint, seaStoryHudProgressAnimTime, Ease.Linear, true, true);
        MyInfo.Ocean.CurrentSeaStory.guidePoint = currentPoint;
    }

    protected override void OnApplicationPause(bool paused)
    {
        // A paused app may not come back, so purchases are sent at once, past the queue. Without a
        // queue, Init has not yet prepared the page.
        if (paused && stateQueue is not null)
            fishDetailPage.LoadFishBuy(null, null, null);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        ReturnTopUI();
    }

    static void LogButton(Logged button, int itemID = -1) => KeltroGameLog.Quenlo.ButtonFishStore((int)button, itemID);

    void Init()
    {
        stateQueue = new(this);
        foreach ((int index, Toggle toggle) in toggles.Index())
            toggle.changed.Add(isOn =>
            {
                // A change of tab switches one toggle off and another on; just the one going on
                // may count.
                if (isOn)
                    ChooseTab(index);
            });
        fishDetailPage.Init();
        fishDetailPage.onBuy += OnBuyHandler;
        fishDetailPage.onRevert += TakeBackPreview;
        growInventoryRoot.Init(OpenItemDetail);
    }

    void ChooseTab(int index)
    {
        // Set before the steps are queued, because UpdateTab and UpdateContent read it when they
        // run.
        tabIndex = index;
        LogButton(index == 0 ? Logged.FishTab : Logged.SwimmerTab);
        BackFromDetail();
    }

    void TakeBackPreview(long point)
    {
        // Takes off what the purchase had added, such as 1250 - 50 = 1200; the bar is then reset
        // and set to that sum without the paging animation.
        OnBuyHandler(-point);
        seaStoryHUD?.Reset();
        seaStoryHUD?.GetProgressBar().SetGuideValue(currentPoint, enablePagingAnimation: false, enableListMovement: true, updateText: true);
    }

    void Queue(params ReadOnlySpan<FishStorePopupState> states)
    {
        foreach (FishStorePopupState state in states)
            stateQueue?.Add(state);
    }

    void SlideSeaStoryHUD(bool isShown)
    {
        // An unfinished slide is killed, or two tweens would move the HUD at once.
        Tweens.Kill(seaStoryHUD?.Transform);
        seaStoryHUD?.Transform.TweenLocalMoveY(isShown ? 0 : -seaStoryHudMoveDistance, isShown ? seaStoryHudOpenTime : seaStoryHudCloseTime)
            .SetEase(isShown ? seaStoryHudOpenEase : seaStoryHudCloseEase);
    }
}
