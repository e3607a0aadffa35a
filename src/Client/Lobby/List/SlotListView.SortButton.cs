namespace Keltro.Lobby;

using System.Numerics;
using Pelmora.Engine;

/// <summary>
/// What keeps the cards company: the sign before the first one, and the button for sorting, which comes when the player
/// turns back and makes room when he goes on.
/// </summary>
partial class SlotListView
{
    public SlotCategoryItem slotCategoryItemRef;

    /// <summary>Where the sign stands, from the first item.</summary>
    public float slotCategoryItemOffet = -200;

    /// <summary>What has to make room for the button.</summary>
    public RectTransform exceptSortPanelTransform;
    public RectTransform sortButtonTransform;
    public float sortButtonMoveTime = 0.6f;
    public Ease sortButtonMoveEase = Ease.OutQuint;
    public float sortButtonMoveDistance = 100;

    /// <summary>How far the player has to turn back before the button comes.</summary>
    public float moveThreshold = 10;

    float defaultSortButtonPosX;
    float sortButtonMoveOffset;
    SortButtonState sortButtonState;

    /// <summary>The button stands beside the open menu and doesn't follow the list.</summary>
    bool isBesideMenu;
    ListViewMovingDirection movingDirection;
    float prevListViewOffset;
    float listViewOffset;

    /// <summary>How far the list has gone in its present direction.</summary>
    float listViewOffsetTotal;

    enum SortButtonState
    {
        Deactivated = 0,
        Activating = 1,
        Activated = 2,
    }

    /// <summary>Where the list is turned to: to the right are later cards.</summary>
    enum ListViewMovingDirection
    {
        None = 0,
        Left = 1,
        Right = 2,
    }

    /// <summary>Takes the button from where it was authored, and hides it.</summary>
    public void SetupSortButton()
    {
        defaultSortButtonPosX = sortButtonTransform.AnchoredPosition.X;
        HideSortButton();
    }

    public void HideSortButton()
    {
        Tweens.Kill(sortButtonTransform);
        PlaceSortButton(defaultSortButtonPosX - (Screen.SafeArea.XMin + sortButtonMoveDistance));
        SetPanelLeft(0);
    }

    public void ShowSortButton()
    {
        sortButtonState = SortButtonState.Activating;
        sortButtonTransform.TweenAnchoredX(defaultSortButtonPosX, sortButtonMoveTime).SetEase(sortButtonMoveEase)
            .OnComplete(() => sortButtonState = SortButtonState.Activated);
        exceptSortPanelTransform.TweenOffsetMin(exceptSortPanelTransform.OffsetMin with { X = sortButtonMoveDistance }, sortButtonMoveTime)
            .SetEase(sortButtonMoveEase);
    }

    /// <summary>The menu of the button has opened or closed.</summary>
    public void OnMenuWidgetPosChanged(bool isVisible, bool animation, float moveDistance, float moveDuration)
    {
        if (sortButtonState != SortButtonState.Activated)
            return;
        Tweens.Kill(sortButtonTransform);
        if (isVisible)
        {
            isBesideMenu = true;
            sortButtonTransform.TweenAnchoredX(moveDistance, moveDuration).SetEase(Ease.OutQuint);
        }
        else
        {
            sortButtonTransform.TweenAnchoredX(defaultSortButtonPosX + sortButtonMoveOffset, moveDuration).SetEase(Ease.InQuint)
                .OnComplete(() => isBesideMenu = false);
        }
    }

    void ShowCategory()
    {
        slotCategoryItemRef.SceneObject.SetActive(true);
        slotCategoryItemRef.CachedTransform.SetParent(listView.Content, true);
    }

    void OnListItemPositionChanged((int index, Vector2 position, Vector2 size) item)
    {
        if (item.index != 0 || !slotCategoryItemRef.SceneObject.ActiveInHierarchy)
            return;
        RectTransform category = slotCategoryItemRef.CachedTransform;
        category.AnchoredPosition = category.AnchoredPosition with { X = item.position.X + slotCategoryItemOffet };
    }

    void OnListViewMoveItems(float offset, bool isDragging, bool isBounce)
    {
        if (isBounce && !isDragging)
            return;
        listViewOffset += offset;
        if (prevListViewOffset == 0)
            prevListViewOffset = listViewOffset;
    }

    void OnListViewUpdate()
    {
        float delta = listViewOffset - prevListViewOffset;
        prevListViewOffset = listViewOffset;
        ListViewMovingDirection before = movingDirection;
        movingDirection = delta <= 0 ? ListViewMovingDirection.Right : ListViewMovingDirection.Left;
        if (movingDirection != before && movingDirection == ListViewMovingDirection.Right)
            listViewOffsetTotal = MathF.Min(listViewOffsetTotal, 0);
        listViewOffsetTotal = MathF.Max(listViewOffsetTotal + delta, -sortButtonMoveDistance);
        OnListItemMoved(listViewOffsetTotal);
    }

    void OnListItemMoved(float moveOffset)
    {
        if (sortButtonState == SortButtonState.Activated)
        {
            sortButtonMoveOffset = MathF.Min(moveOffset, 0);
            if (!isBesideMenu)
                PlaceSortButton(defaultSortButtonPosX + sortButtonMoveOffset);
            SetPanelLeft(sortButtonMoveDistance + sortButtonMoveOffset);
        }
        else if (sortButtonState == SortButtonState.Deactivated && moveOffset >= moveThreshold)
        {
            ShowSortButton();
        }
    }

    void PlaceSortButton(float x) => sortButtonTransform.AnchoredPosition = sortButtonTransform.AnchoredPosition with { X = x };

    void SetPanelLeft(float left) => exceptSortPanelTransform.OffsetMin = exceptSortPanelTransform.OffsetMin with { X = left };
}
