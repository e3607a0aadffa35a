namespace Keltro.Lobby;

using System.Collections;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The slots of the lobby as a row of cards. It holds only as many cards as are in sight.</summary>
[NeedsRectTransform]
public partial class SlotListView : Component, IRecyclingItemProvider
{
    const float FadeDuration = 0.4f;
    const float RiseHeight = 70;

    public RecyclerListView listView;

    readonly List<SlotCardInfo> slotInfoList = [];
    readonly List<SlotData> slotDataList = [];
    CanvasGroup? slotListCanvasGroup;
    float defaultSlotListPosY;

    public RectTransform CachedTransform => RectTransform;

    /// <summary>Switches the list itself on and off as well.</summary>
    public bool enabled { get => Enabled; set => Enabled = listView.Enabled = value; }

    CanvasGroup Group => slotListCanvasGroup ??= SceneObject.GetOrAddComponent<CanvasGroup>();

    /// <summary>Shows these slots in this order, from the first on.</summary>
    public void Set(IReadOnlyList<SlotData> slotList, bool animation)
    {
        activeSlotCardList.Clear();
        if (animation)
            StartRoutine(SetSlotListWithAnimation(slotList));
        else
            SetupSlotList(slotList);
    }

    public void SetupSlotList(IReadOnlyList<SlotData> slotList)
    {
        listView.ItemProvider = null;
        knownCards.Clear();
        slotInfoList.Clear();
        slotDataList.Clear();
        slotDataList.AddRange(slotList);
        if (!MyInfo.Tutorial.IsComplete(TutorialChapter.PlaySlot))
            BringTutorialSlotForward();
        int specialSlots = 0;
        foreach (SlotData slot in slotDataList)
        {
            if (MyInfo.SlotGame.CreateSlotCardInfo(slot) is not { } info)
                continue;
            if (slot.IsSpecialState)
                specialSlots++;
            slotInfoList.Add(info);
        }
        specialItemCount = SlotSortingMenu.HasSpecialSlotsFirst(MyInfo.SlotGame.LatestSort) ? specialSlots : NoDivider;
        listView.ItemProvider = this;
        listView.GoToFirst();
    }

    /// <summary>Brings a slot's card to the start of the list.</summary>
    public void GoTo(string slotID, float duration)
    {
        int index = slotInfoList.FindIndex(info => info.slotData.slotid == slotID);
        if (index >= 0)
            listView.GoTo(index, duration);
    }

    /// <summary>Whether the list takes touches.</summary>
    public void SetInteraction(bool isOn) => Group.blocksTouches = Group.interactable = isOn;

    public bool GetInteraction() => Group is { blocksTouches: true, interactable: true };

    public bool IsShow() => listView.SceneObject.ActiveInHierarchy;

    /// <summary>The list is at rest, and not on its way to a card.</summary>
    public bool IsStop() => listView.IsStop() && !listView.IsEnabledMoveWithTime();

    /// <summary>
    /// A card of its own for the way to the slot, whose face carries the jackpots along. None for a slot that the lobby doesn't have.
    /// </summary>
    public SlotCard? DuplicateSlotCard(string slotID)
    {
        if (MyInfo.SlotGame.CreateSlotCardInfo(MyInfo.SlotGame.GetSlotData(slotID)) is not { } info)
            return null;
        SlotItemContainer item = slotItemContainerRef.CopyObject();
        item.SceneObject.SetActive(true);
        item.ToggleItem(SlotItemType.SlotCard);
        SlotCard card = item.SlotCard;
        card.SetInfo(info, FindRollingInfo(slotID));
        card.JackpotPanel.OrNull()?.Transform.SetParent(card.CurrentSkin!.Transform, true);
        return card;
    }

    protected override void Start() => defaultSlotListPosY = RectTransform.AnchoredPosition.Y;

    protected override void OnEnable()
    {
        listView.onListItemPositionChanged.Add(OnListItemPositionChanged);
        listView.onMoveItems += OnListViewMoveItems;
        listView.onUpdate += OnListViewUpdate;
    }

    protected override void OnDisable()
    {
        listView.onListItemPositionChanged.Remove(OnListItemPositionChanged);
        listView.onMoveItems -= OnListViewMoveItems;
        listView.onUpdate -= OnListViewUpdate;
    }

    IEnumerator SetSlotListWithAnimation(IReadOnlyList<SlotData> slotList)
    {
        Tweens.Kill(Group);
        Tweens.Kill(Transform);
        SetupSlotList(slotList);
        yield return null;
        Group.alpha = 0;
        Group.TweenFade(1, FadeDuration);
        RectTransform.AnchoredPosition = RectTransform.AnchoredPosition with { Y = defaultSlotListPosY + RiseHeight };
        RectTransform.TweenAnchoredY(defaultSlotListPosY, FadeDuration).SetEase(Ease.OutBack);
    }

    /// <summary>A newcomer finds the slot that he is taught on right behind the special ones.</summary>
    void BringTutorialSlotForward()
    {
        int first = slotDataList.FindIndex(slot => !slot.IsSpecialState);
        int place = slotDataList.FindIndex(slot => slot.slotid == MyInfo.Tutorial.tutorialSlotID);
        if (place <= first || slotDataList[place].IsSpecialState)
            return;
        SlotData slot = slotDataList[place];
        slotDataList.RemoveAt(place);
        slotDataList.Insert(first, slot);
    }
}
