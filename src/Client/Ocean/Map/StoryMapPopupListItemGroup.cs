/*
 * Fills one page of the map with its decoration and its seas. Setup pairs the page's items with
 * the given slots, works out the state of each sea from the player's ocean and passes the items'
 * clicks on through one event. Later the start animation calls ShowItemsLock.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;

/// <summary>A page of the map.</summary>
public class StoryMapPopupListItemGroup : Component
{
    const string StartTrigger = "Start";

    public Transform decorationRoot;
    /// <summary>Brings the seas in as the map opens.</summary>
    [Plays(StartTrigger, Calls = [nameof(ShowItemsLock)])] public Animator startAnimator;
    public StoryMapPopupListItem[] items = [];

    public event Action<int, StoryMapPopupListItem.State>? onItemClick;

    public enum ItemType
    {
        Normal = 0,
        Coming = 1,
        Update = 2,
    }

    public void Setup(SceneObject decoration, (ItemType Type, int SeaID)[] slots)
    {
        decoration.Copy(decorationRoot).SetActive(true);
        // Zip stops at the shorter side, so items without a slot keep ID 0 and stay undrawn.
        foreach ((StoryMapPopupListItem item, (ItemType type, int seaID)) in items.Zip(slots))
            SetupItem(type, item, seaID);
    }

    public void PlayStartAnimation() => startAnimator.SetTrigger(StartTrigger);

    public void ShowItemsLock()
    {
        foreach (StoryMapPopupListItem item in items)
            if (item.GetState() == StoryMapPopupListItem.State.Locked)
                item.ShakeLock();
    }

    public bool ContainsSea(int seaID) => GetItem(seaID) is not null;

    public StoryMapPopupListItem? GetItem(int seaID) => Array.Find(items, item => item.ID == seaID);

    void SetupItem(ItemType itemType, StoryMapPopupListItem item, int seaID)
    {
        MyOcean ocean = MyInfo.Ocean;
        // A coming sea has data only if it is the latest one announced; for others sea stays null,
        // and the item copes with that.
        MySea? sea = itemType != ItemType.Coming ? ocean.GetSea(seaID) : ocean.LatestComingSea?.ID == seaID ? ocean.LatestComingSea : null;
        StoryMapPopupListItem.State state = itemType switch
        {
            ItemType.Update => StoryMapPopupListItem.State.Update,
            ItemType.Coming => StoryMapPopupListItem.State.ComingSoon,
            _ => ocean.CanEnterThisSea(seaID) != 0 ? StoryMapPopupListItem.State.Locked : StoryMapPopupListItem.State.Idle,
        };
        item.Setup(seaID, state, seaID == ocean.CurrentSeaID, itemType == ItemType.Normal ? sea?.Star ?? 0 : 0, sea);
        // The lambda reads the page's event at the moment of the click, so listeners that join
        // after Setup are reached too.
        item.onItemClick += (id, shown) => onItemClick?.Invoke(id, shown);
    }
}
