/*
 * Feeds the recycling list with steps and vaults and keeps the scroll aids in line with it.
 * UpdateItemList reactivates the items, which come back through OnItemEnable to be filled, and
 * then scrolls to where the player should look. cachedActiveItems maps each active index to its
 * container, and recentCompleteItemContainer points to the one at the current progress. On each
 * list update, OnListItemUpdate places the progress band and shows or hides the move buttons.
 */
namespace Keltro.Popup;

using System.Globalization;
using System.Numerics;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

partial class MissionPassPanel : IRecyclingItemProvider
{
    const int StepsShownBeforeBought = 4;
    const float BandOverhang = 200;

    public MissionPassItemContainer itemContainerRef;
    public RecyclerListView itemListView;
    public RectTransform itemListProgressBG;
    public Button leftQuickMoveButton;
    public Text leftQuickMoveText;
    public Button rightQuickMoveButton;
    public Text rightQuickMoveText;
    public VisibleToggle rightQuickMoveVisibleToggle;
    public Button prevPageMoveButton;
    public Button nextPageMoveButton;
    public float quickMoveDuration = 0.3f;
    public int pageItemCount = 5;
    public float pageMoveDuration = 0.3f;
    public float pageActiveOffsetX = 3;

    readonly Dictionary<int, MissionPassItemContainer> cachedActiveItems = [];
    MissionPassItemContainer? recentCompleteItemContainer;
    bool isInReactive;

    /// <summary>Without a pass, the vault at the end is never reached.</summary>
    static int ProgressStep => Pass.ClearedStep - (!Product.HasPurchasedPass && Pass.ClearedStep == Pass.GetItemCount() - 1 ? 1 : 0);

    /// <summary>
    /// Owners of a mission or boost pass see one place more, for the super vault they can still
    /// buy.
    /// </summary>
    public int GetItemsCount() => Pass.GetItemCount() + (Product.HasMissionPassOrBoostPass ? 1 : 0);

    public RectTransform CreateItem() => itemContainerRef.CopyObject().RectTransform;

    /// <summary>
    /// Nothing is kept for an item beyond its active time, and OnItemDisable already clears that.
    /// </summary>
    public void RemoveItem(int index)
    {
    }

    public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item) => new(item);

    public void OnItemEnable(int index, RectTransform item)
    {
        MissionPassItemContainer container = cachedActiveItems[index] = item.GetComponent<MissionPassItemContainer>()!;
        int vault = Pass.GetItemCount() - 1;
        bool hasSuperPass = Product.IsState(MissionPassProductType.SuperPass);
        // With 101 steps, vault is 100. A super pass turns place 100 into the super vault; with a
        // mission or boost pass, 100 is the mission vault and the extra place 101 the super vault.
        bool isSuperVault = index > vault || (index == vault && hasSuperPass);
        container.OnClick = Collect;
        // Set before the container is filled, because the vaults receive this callback during
        // filling.
        container.OnTooltipVisibleChanged = tooltipCloser.SetActive;
        if (isSuperVault)
        {
            container.SetSuperVault(index, ProgressStep, Pass.GetBonusInfo(index), hasSuperPass, latestPurchasedPass);
            if (latestPurchasedPass == MissionPassProductType.SuperPass)
                superVaultEffectOnAnimation.SetTrigger();
        }
        else if (index == vault)
        {
            // With 101 steps all cleared and no pass, ProgressStep is 99 rather than 100, so this
            // vault still counts as ahead.
            container.SetMissionVault(index, ProgressStep, Pass.GetBonusInfo(index), Product.HasPurchasedPass);
        }
        else
        {
            container.SetNormal(index, ProgressStep, Pass.GetBonusInfo(index), Pass.GetFreeInfo(index), Product.HasPurchasedPass,
                MyInfo.VipClass.Type, isInReactive, latestPurchasedPass, isReachLevelPurchased);
        }
        if (index == ProgressStep)
            recentCompleteItemContainer = container;
    }

    public void OnItemDisable(int index, RectTransform item)
    {
        // The container will be reused for another step, so the progress band must not keep
        // following it.
        if (recentCompleteItemContainer?.RectTransform == item)
            recentCompleteItemContainer = null;
        cachedActiveItems.Remove(index);
    }

    /// <summary>
    /// The index counts from the leftmost active item: with 7 to 12 active, 2 gives item 9. For an
    /// index of zero or more, the count check also keeps Min away from an empty dictionary.
    /// </summary>
    public RectTransform? GetActiveRewardItem(int index) =>
        index < cachedActiveItems.Count ? cachedActiveItems.GetValueOrDefault(cachedActiveItems.Keys.Min() + index)?.RectTransform : null;

    public void JumpToFirst() => itemListView.GoToFirst();

    public void MoveToCurrentProgressItem() => MoveTo(Pass.CurrentStep, quickMoveDuration);

    public void MoveToPrevPage() => MoveTo(itemListView.GetFirstActiveItemIndex() - pageItemCount, pageMoveDuration);

    public void MoveToNextPage() => MoveTo(itemListView.GetFirstActiveItemIndex() + pageItemCount, pageMoveDuration);

    public void CloseTooltip()
    {
        foreach (MissionPassItemContainer container in cachedActiveItems.Values)
            container.CloseTooltip();
        tooltipCloser.SetActive(false);
    }

    void MoveTo(int index, float seconds = 0)
    {
        // Clamping lets callers overshoot: a page back from item 3 asks for -2 and lands on 0. The
        // check for an empty list is needed because Math.Clamp throws when its upper bound is
        // below the lower.
        if (GetItemsCount() > 0)
            itemListView.GoTo(Math.Clamp(index, 0, GetItemsCount() - 1), seconds);
    }

    /// <summary>
    /// Rebuilds the items, then picks one scroll target at most: current progress if asked for,
    /// otherwise the steps just bought, otherwise the super vault's end. After a level purchase
    /// with step 20 cleared, it goes to 16, so some of the earlier steps are in view. With no
    /// reason to move, the list stays where it is.
    /// </summary>
    void UpdateItemList(bool jumpToCurrentStep)
    {
        if (!itemListView.IsInitialize)
            itemListView.Initialize();
        recentCompleteItemContainer = null;
        // True only during the reactivation, so items filled now may animate their changes, while
        // those scrolled in later do not for this reason.
        isInReactive = true;
        itemListView.ItemProvider = this;
        itemListView.ReactivateAllItems();
        isInReactive = false;
        // Removing before adding leaves exactly one subscription, however often the list is
        // rebuilt.
        itemListView.onUpdate -= OnListItemUpdate;
        itemListView.onUpdate += OnListItemUpdate;

        // With tracks of equal length the pass never counts as all cleared, so the last step is asked for too.
        if (jumpToCurrentStep)
            MoveTo(Pass.AllCleared || Pass.ClearedStep >= Pass.MaxStep ? GetItemsCount() - 1 : Pass.ClearedStep);
        else if (latestPurchasedPass == MissionPassProductType.BoostPass || isReachLevelPurchased)
            MoveTo(Pass.ClearedStep - StepsShownBeforeBought);
        else if (latestPurchasedPass == MissionPassProductType.SuperPass)
            MoveTo(Pass.MaxStep);
    }

    void OnListItemUpdate()
    {
        UpdateItemProgressBG();
        UpdateQuickMoveButtons();
        // An item that is not active counts as reaching out, so the button shows. For an active
        // one, with a list 1000 wide, an item 200 wide and an offset of 3, a signed distance of
        // 405 gives 502, which is over 500, while 403 gives exactly 500 and hides the button.
        prevPageMoveButton.SceneObject.SetActive(ReachesOut(0, -1));
        nextPageMoveButton.SceneObject.SetActive(ReachesOut(GetItemsCount() - 1, 1));
    }

    void UpdateItemProgressBG()
    {
        // True when progress lies to the right of all active items. The band is then parked past
        // the list's width, at 1200 for a width of 1000. If progress lies to the left instead, the
        // band is hidden.
        bool isAllBehind = itemListView.GetLastActiveItemIndex() < Pass.ClearedStep;
        itemListProgressBG.SceneObject.SetActive(recentCompleteItemContainer is not null || isAllBehind);
        if (recentCompleteItemContainer?.RectTransform is { } item)
            itemListProgressBG.Position = itemListProgressBG.Position with { X = item.TransformPoint(new Vector3(item.Size.X / 2, 0, 0)).X };
        else if (isAllBehind)
            itemListProgressBG.AnchoredPosition = itemListProgressBG.AnchoredPosition with { X = itemListView.RectTransform.Size.X + BandOverhang };
    }

    void UpdateQuickMoveButtons()
    {
        int current = Pass.CurrentStep;
        // While the current step is active, neither button shows, so the two are never on
        // together.
        Show(leftQuickMoveButton, leftQuickMoveText, current < itemListView.GetFirstActiveItemIndex());
        Show(rightQuickMoveButton, rightQuickMoveText, itemListView.GetLastActiveItemIndex() < current);
        rightQuickMoveVisibleToggle.TurnOnByIndexInMultiple((int)Pass.GetLevelType(current));

        void Show(Button button, Text text, bool isShown)
        {
            button.SceneObject.SetActive(isShown);
            if (isShown)
                text.Content = current.ToString(CultureInfo.InvariantCulture);
        }
    }

    /// <summary>Whether an item lies, or reaches, beyond the list's left (-1) or right (1) edge.</summary>
    bool ReachesOut(int index, int side) =>
        cachedActiveItems.GetValueOrDefault(index)?.RectTransform is not { } item
        || side * itemListView.Transform.InverseTransformPoint(item.Position).X + item.Size.X / 2 - pageActiveOffsetX > itemListView.RectTransform.Size.X / 2;
}
