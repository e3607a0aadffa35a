namespace Keltro.Lobby;

using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>What the items of the list show. The divider counts as an item, so that cards behind it have other numbers.</summary>
partial class SlotListView
{
    const int NoDivider = -1;

    public SlotItemContainer slotItemContainerRef;

    /// <summary>A card came into sight or left it.</summary>
    public BoundEvent<(SlotCardActivationType type, string slotID)> onSlotCardActivationChanged = new();

    /// <summary>The cards in sight.</summary>
    readonly List<SlotCard> activeSlotCardList = [];

    /// <summary>Every card that has shown a slot since the list was filled.</summary>
    readonly List<SlotCard> knownCards = [];

    /// <summary>The divider's place among the items.</summary>
    int specialItemCount = NoDivider;

    public enum SlotCardActivationType
    {
        On = 0,
        Off = 1,
    }

    bool HasSlotDivider => specialItemCount != NoDivider;

    public int GetItemsCount() => slotInfoList.Count + (HasSlotDivider ? 1 : 0);

    public RectTransform CreateItem() => slotItemContainerRef.CopyObject().RectTransform;

    public void RemoveItem(int index) => slotInfoList.RemoveAt(index);

    public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item) => new(item);

    public void OnItemEnable(int index, RectTransform? item)
    {
        if (!item.Exists() || index >= GetItemsCount())
            return;
        SlotItemContainer container = GetItemContainer(item);
        if (index == specialItemCount)
        {
            container.ToggleItem(SlotItemType.SlotDivider);
            return;
        }
        container.ToggleItem(SlotItemType.SlotCard);
        SlotCard card = container.SlotCard;
        int cardIndex = CardIndexOf(index);
        SlotCardInfo info = slotInfoList[cardIndex];
        card.SetInfo(info, FindRollingInfo(info.slotData.slotid));
        card.CurrentSkin!.OnClick += OnSlotCardClickHandler;
        activeSlotCardList.Add(card);
        if (!knownCards.Contains(card))
            knownCards.Add(card);
        onSlotCardActivationChanged.Invoke((SlotCardActivationType.On, card.ID));
        if (cardIndex == 0)
            ShowCategory();
    }

    public void OnItemDisable(int index, RectTransform? item)
    {
        if (!item.Exists() || index >= GetItemsCount() || index == specialItemCount)
            return;
        SlotCard card = GetItemContainer(item).SlotCard;
        card.CurrentSkin!.OnClick -= OnSlotCardClickHandler;
        card.CurrentSkin.Forget();
        activeSlotCardList.Remove(card);
        onSlotCardActivationChanged.Invoke((SlotCardActivationType.Off, card.ID));
        if (CardIndexOf(index) == 0)
            slotCategoryItemRef.SceneObject.SetActive(false);
    }

    /// <summary>A locked slot stays closed, unless the player is being taught on it.</summary>
    public void OnSlotCardClickHandler(string slotID, SlotCardSkin card)
    {
        bool isTaught = TutorialSystem.Instance is { IsInPlay: true, CurrPlayingChapter: TutorialChapter.PlaySlot } && slotID == MyInfo.Tutorial.tutorialSlotID;
        if (isTaught || card.Info is { lockType: SlotCardLockType.None })
            PlaySlotGame(slotID, card);
    }

    public void PlaySlotGame(string slotID, SlotCardSkin card) => GetComponentInParent<LobbyManager>()?.PlayGame(slotID);

    /// <summary>The card that shows the slot, or the one that did so last.</summary>
    public SlotCard? GetSlotCard(string slotID) =>
        activeSlotCardList.Find(card => card.ID == slotID) ?? knownCards.Find(card => card.ID == slotID);

    public SlotItemContainer GetItemContainer(RectTransform item) => item.GetComponent<SlotItemContainer>()!;

    int CardIndexOf(int itemIndex) => HasSlotDivider && specialItemCount < itemIndex ? itemIndex - 1 : itemIndex;

    static JackpotRollingInfo? FindRollingInfo(string slotID) => GamePosterSystem.Instance.PosterOptions?.GetJackpotRollingInfo(slotID);
}
