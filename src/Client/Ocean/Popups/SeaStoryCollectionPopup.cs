/*
 * Presents won fish as a scrolling row of cards and then releases them into the sea. Initialize
 * opens a batch of changes under this popup as its key, fills the list and, with autoCollect,
 * collects at once behind hidden content. CollectRoutine reloads the fish and sends out hearts if
 * there is a target, then ends the batch and closes.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Effect;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Shows the fish that were won since the last visit, and lets them into the sea.</summary>
public class SeaStoryCollectionPopup : PopupBehaviour, IRecyclingItemProvider
{
    const int Hearts = 20;

    public SceneObject content;
    public RecyclerListView listView;
    public SeaStoryCollectionItem refrenceListItem;
    public Button collectButton;
    public Transform collectEffectStartPos;
    public Text totalPointText, totalCountText;

    /// <summary>They are there only when the cards don't fit.</summary>
    public SceneObject[] arrows = [];
    public float itemMoveTime = 0.3f;

    List<MySeaStory.CollectionInfo.Item> items = [];
    /// <summary>
    /// Null when there is no target; then the reload, the hearts and the arrival callback are all
    /// left out.
    /// </summary>
    Vector2? collectTarget;
    int currentIndex;
    Action? onFirstEffectArrived;

    public void Initialize(long point, List<MySeaStory.CollectionInfo.Item> items, bool autoCollect, bool hasTarget, Vector2 collectTarget, Action? onFirstEffectArrived)
    {
        this.collectTarget = hasTarget ? collectTarget : null;
        this.onFirstEffectArrived = onFirstEffectArrived;
        this.items = [.. items];
        totalPointText.Content = point.ToKMB(StringUtils.DefaultKMBOption() with { kiloStartingPoint = 1 });
        totalCountText.Content = items.Sum(item => item.count).ToComma();
        collectButton.SceneObject.SetActive(true);
        SeaRequests.BeginChanges(this);
        content.SetActive(!autoCollect);
        // A few cards stand in the middle.
        float room = listView.RectTransform.Size.X - items.Sum(item => refrenceListItem.GradeOf(item.itemType, item.id).width + listView.space);
        // In a list 1000 wide, three cards of 200 with a space of 20 leave 340, so the margin is
        // 170. Seven such cards give -540: the margin is 0 and the arrows appear.
        listView.margin = listView.margin with { left = Math.Max(0, room / 2) };
        Array.ForEach(arrows, arrow => arrow.SetActive(room < 0));
        // Comes after the items and the margin, which the list needs for its layout.
        listView.ItemProvider = this;
        if (autoCollect)
            Collect();
    }

    public void Collect()
    {
        // Hiding the button keeps a second click from starting another collection.
        collectButton.SceneObject.SetActive(false);
        StartRoutine(CollectRoutine());
    }

    public void GoPrev() => listView.GoTo(--currentIndex, itemMoveTime);

    public void GoNext() => listView.GoTo(++currentIndex, itemMoveTime);

    public override void Close()
    {
        base.Close();
        listView.ItemProvider = null;
    }

    public int GetItemsCount() => items.Count;

    public RectTransform CreateItem() => refrenceListItem.CopyObject().RectTransform;

    /// <summary>
    /// The width is given by index here because the list has to place a card before Set has filled
    /// it.
    /// </summary>
    public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item) =>
        new(item.Size with { X = refrenceListItem.GradeOf(items[index].itemType, items[index].id).width }, item.Pivot);

    public void OnItemEnable(int index, RectTransform item) => item.GetComponent<SeaStoryCollectionItem>()!.Set(items[index].itemType, items[index].id, items[index].count);

    public void OnItemDisable(int index, RectTransform item) { }

    public void RemoveItem(int index) { }

    protected override void Update()
    {
        // During a timed move the index is left alone, so quick presses of the arrows add up;
        // otherwise it follows the player's own scrolling.
        if (!listView.IsEnabledMoveWithTime())
            currentIndex = listView.GetFirstActiveItemIndex();
    }

    IEnumerator CollectRoutine()
    {
        if (collectTarget is { } target)
        {
            yield return SeaRequests.ReloadFish();
            // The hearts are not waited for, so their arrival callback may come after the popup
            // has closed.
            EffectSystem.Instance.Happy(Hearts, collectEffectStartPos.FlatPosition(), target, onFirstArrived: onFirstEffectArrived);
        }
        // Ends what BeginChanges opened, with the same key and also without a target; otherwise
        // the batch would stay open.
        MyInfo.Ocean.SeaItemDiff.End(this);
        Close();
    }
}
