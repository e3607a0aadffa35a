/*
 * Shows rewards as items, optionally out of a box or chest, and closes through a queue of states.
 * Open stores its arguments and starts loading; OnLoadComplete then builds the view in Reset and
 * starts OpenRoutine. Reopen skips the loading and does the same for the next chest. Clear undoes
 * what Reset set up: it returns the pooled items and the borrowed bars and badge, and it runs
 * before each build as well as on disabling. Close only queues the last states, and ReleaseRoutine
 * does the real closing.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Lobby;
using Keltro.UI;
using Keltro.User;
using Nibo.Popup;
using Nibo.System;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>Opens a reward, a box or a chest before the player's eyes, and flies what was in it into the bars.</summary>
public partial class RewardViewPopup : PreLoadingPopup, IRewardShow
{
    const string MysteryTrigger = "Mystery";
    const string GoldTrigger = "Gold";
    const string GoldAgainTrigger = "GoldAgain";
    const string ObsidianTrigger = "Obsidian";
    const string ObsidianAgainTrigger = "ObsidianAgain";
    const string OpenTrigger = "Open";
    const string CollectTrigger = "Collect";
    const int ItemsAtFirst = 3;

    /// <summary>Seconds until the items come out.</summary>
    public float mysteryDuration = 1;
    public float goldDuration = 1;
    public float obsidianDuration = 1;

    /// <summary>Holds the borrowed bars.</summary>
    public RectTransform uiRoot;

    [Plays(MysteryTrigger, GoldTrigger, GoldAgainTrigger, ObsidianTrigger, ObsidianAgainTrigger, OpenTrigger, CollectTrigger)]
    public Animator animator;
    public Button closeButton;
    public Button infoButton;
    public SceneObject noAdsObject;
    public float noAdsDuration = 4;
    public RectTransform itemPoolRoot;
    public RectTransform itemLayoutGroup;
    public RewardViewItem rewardItemTemplate;
    public float openInterval = 0.2f;
    public CanvasGroup buttonCanvasGroup;
    public FishStoryView storyView;
    public RectTransform itemHolder;
    public float itemHolderYOnStoriView = 80;

    [Plays(CollectTrigger)]
    public Animator labelPurchase;
    public SoundPlayer boxDropSFX;
    public SoundPlayer boxShakeSFX;
    public SoundPlayer boxOpenSFX;
    public float autoCollectDelay = 0.3f;

    /// <summary>The buttons that open another chest, in the order of <see cref="OpenButtonType"/>.</summary>
    public VisibleToggle openButtonToggle;
    public Button normalOpenButton;
    public AdsRewardButton adsOpenButton;
    public Button buyOpenButton;
    public Text openCountText;
    public Text openPriceText;
    public RectTransform vipBonusBadgePosition;
    public Button collectButton;
    public AnimatorParser collectButtonShowAnimation;

    readonly List<RewardViewItem> items = [];
    TopUI? topUI;
    GameBottomUI? bottomUI;
    VipBonusBadge? vipBonusBadge;
    SceneObjectPool<RewardViewItem>? itemPool;
    StateQueue<RewardViewPopupState> stateQueue;
    OpenType openType;
    Location location;
    /// <summary>
    /// Kept after the items are built, because Close looks through it again.
    /// </summary>
    RewardData[] rewardDatas = [];
    Action? onReopenClick;

    /// <summary>Seconds saved on a chest that stands there already.</summary>
    float reopenOffset;

    public enum OpenType
    {
        Normal = 0,
        MysteryBox = 1,
        GoldenChest = 2,
        ObsidianChest = 3,
        None = 4,
    }

    public enum OpenButtonType
    {
        NormalButton = 0,
        AdsButton = 1,
        BuyButton = 2,
    }

    public enum Location
    {
        Normal = 0,
        Purchase = 1,
        RewardsCenter = 2,
    }

    public bool RunAsFake { get; set; }

    /// <summary>
    /// Turns false as soon as the items start to leave, or when Clear empties the list.
    /// </summary>
    public bool HasUnbookedReward => items.Count > 0 && !areItemsLeaving;

    public void Open(RewardData[] rewardDatas, OpenType openType, Location location, Action? onReopenClick)
    {
        // All of this has to be stored before StartLoading, since OnLoadComplete and Reset read it
        // from the fields.
        this.rewardDatas = rewardDatas;
        this.openType = openType;
        this.location = location;
        this.onReopenClick = onReopenClick;
        reopenOffset = 0;
        StartLoading();
    }

    /// <summary>Goes on with the next chest.</summary>
    public void Reopen(RewardData[] rewardDatas)
    {
        // Reset makes the items from this field, so the new rewards must be in place first. The
        // open type, location and callback stay as Open has set them.
        this.rewardDatas = rewardDatas;
        Reset();
        reopenOffset = 1;
        StartRoutine(OpenRoutine());
    }

    public void OnCloseClick() => Close();

    public override void Close()
    {
        // With Release already in the queue, a further call must not add the closing states again.
        if (stateQueue.Contains(RewardViewPopupState.Release))
            return;
        HideFishStory(true);
        // In these two states the queue is emptied, so that closing comes next. In others, such as
        // a running collection, closing lines up behind what is queued.
        if (stateQueue.CurrentState is RewardViewPopupState.None or RewardViewPopupState.NoAds)
            stateQueue.Reset();
        OpenButtonsInteractable(false);
        // One reward of these types is enough. With a golden one among them the queue gets
        // LoadRewardCenter, then Release; with none of them, Release alone.
        if (Array.Exists(rewardDatas, data => data.Type is RewardType.golden or RewardType.obsidian or RewardType.fish))
            stateQueue.Add(RewardViewPopupState.LoadRewardCenter);
        stateQueue.Add(RewardViewPopupState.Release);
    }

    /// <summary>
    /// Going back means collecting here, so it is possible only while the collect button is. Clear
    /// switches that button off, which blocks it until the items can be collected.
    /// </summary>
    public override bool CanBack() => collectButton.Interactable;

    public override void GoBack() => Collect();

    protected override void Awake()
    {
        base.Awake();
        Init();
    }

    protected override void OnDisable()
    {
        Clear();
        base.OnDisable();
    }

    protected override IEnumerator OnLoading(Action<Result> onResult)
    {
        yield break;
    }

    protected override void OnLoadComplete(Result? result)
    {
        Reset();
        stateQueue.Reset();
        // OpenType.None counts as a box here too, as only Normal is left out.
        if (openType != OpenType.Normal)
            ResetBoxSounds();
        StartRoutine(OpenRoutine());
    }

    void Init()
    {
        // The template only serves to be copied by the pool and is not shown itself.
        rewardItemTemplate.SceneObject.SetActive(false);
        storyView.Setup(null, () => HideFishStory(false));
        // Read before a story can have moved the holder. ResetFishStory writes this value back, so
        // it must be known before the first Clear.
        originItemHolderY = itemHolder.AnchoredPosition.Y;
        stateQueue = new(this);
        normalOpenButton.clicked.Add(OnReopenClick);
        buyOpenButton.clicked.Add(OnReopenClick);
        // A finished ad takes the same way as the normal and the paid button; only a failed one
        // goes to OnOpenFail.
        adsOpenButton.onFinish.Add(OnReopenClick);
        adsOpenButton.onFail.Add(OnOpenFail);
        closeButton.clicked.Add(OnCloseClick);
    }

    void Reset()
    {
        // Gives back the items and bars of the last round before new ones are taken.
        Clear();
        // Made on the first call and kept for later ones, so reopening uses the same copies again.
        itemPool ??= new(itemPoolRoot.SceneObject, ItemsAtFirst, () => rewardItemTemplate.CopyObject(), autoPooling: true, autoActivating: true);
        topUI = TopUISystem.Instance.Get(uiRoot, isLandscape: true, bgVisible: false);
        // Needs the top bar, so it comes after the bar has been borrowed.
        RewardThrow.Prepare(topUI);
        bottomUI = GameBottomUISystem.Instance.Get(uiRoot);
        bottomUI.Reset();
        labelPurchase.SceneObject.SetActive(location == Location.Purchase);
        foreach (RewardData data in rewardDatas)
            AddItem(data);
        adsOpenButton.SetMode(AdsRewardButton.ButtonMode.AdsReward);
    }

    void AddItem(RewardData data)
    {
        RewardViewItem item = itemPool!.Get();
        item.Transform.SetParent(itemLayoutGroup, false);
        item.Setup(data, MyInfo.VipClass.Type);
        item.OnClickStory += OpenFishStory;
        items.Add(item);
        // There is one badge for the whole popup, and the first item with extra coins gets it.
        // With 0, 50 and 70 the first item is passed over, the second gets a badge with 50, and
        // the third finds it taken.
        if (data.additionalVipCoin <= 0 || vipBonusBadge is not null)
            return;
        vipBonusBadge = VipBonusBadgeSystem.Instance.Get(vipBonusBadgePosition);
        vipBonusBadge.Setup(item.RectTransform, data.additionalVipCoin, data.tableItemInfo);
    }

    /// <summary>
    /// Also runs before anything has been built, so each step must cope with nothing being there.
    /// </summary>
    void Clear()
    {
        animator.ResetAllTriggers();
        // The pool is null until the first Reset, but the list is still empty then, so the pool
        // isn't touched.
        foreach (RewardViewItem item in items)
            itemPool!.Return(item);
        // Emptied at once, so that a second Clear doesn't return the same items again.
        items.Clear();
        isCollecting = areItemsLeaving = false;
        ResetFishStory();
        BorrowedParts.Return(ref topUI);
        BorrowedParts.Return(ref bottomUI);
        BorrowedParts.Return(ref vipBonusBadge);
        labelPurchase.SceneObject.SetActive(false);
        labelPurchase.ResetTrigger(CollectTrigger);
        foreach (Component control in (ReadOnlySpan<Component>)[closeButton, infoButton, collectButton, openButtonToggle])
            control.SceneObject.SetActive(false);
        collectButton.Interactable = false;
        // Takes back the lock that Close puts on these buttons, for the next time the popup opens.
        OpenButtonsInteractable(true);
        noAdsObject.SetActive(false);
        openCountText.Content = "";
    }

    /// <summary>The animations of the boxes play their sounds by showing them.</summary>
    void ResetBoxSounds()
    {
        foreach (SoundPlayer sound in (ReadOnlySpan<SoundPlayer>)[boxDropSFX, boxShakeSFX, boxOpenSFX])
        {
            // Switched off first, so that showing them in the animation is a fresh enabling, which
            // is what sets off the sound.
            sound.SceneObject.SetActive(false);
            sound.triggerType = AudioTriggerType.OnEnable;
        }
    }

    IEnumerator LoadRewardCenterRoutine() => RewardThrow.LoadRewardCenter(RunAsFake);

    IEnumerator ReleaseRoutine()
    {
        base.Close();

        // Stays the current state while the view fades, so that it isn't closed twice.
        yield return Wait.While(() => IsActiveAndEnabled);
    }
}
