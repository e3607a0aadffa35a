/*
 * Feeds two lists of the gallery. FriendList offers itself to its list in Start and works each
 * friend out from the index alone, so nothing is stored for the ten thousand; FriendRow writes the
 * result into a row. NewsPages adds ready pages to the ListView on its own object.
 */
namespace Pelmora.DevTools;

using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>Ten thousand made-up friends for a list that shows seven at a time.</summary>
sealed class FriendList : Component, IRecyclingItemProvider
{
    const int Count = 10_000;

    static readonly string[] first = ["Coralie", "Finn", "Marina", "Pearl", "Sandy", "Gil", "Nerissa", "Triton", "Wanda", "Dory"];
    static readonly string[] last = ["Reef", "Tide", "Shell", "Wave", "Drift", "Bay", "Lagoon"];

    public RecyclerListView list;
    public RectTransform template;

    public int GetItemsCount() => Count;

    public RectTransform CreateItem() => template.CopyObject();

    public void RemoveItem(int index) { }

    public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item) => new(item);

    /// <summary>
    /// Index 23 gives first name 3 and last name 2, Pearl Shell. The names repeat after 70 friends.
    /// </summary>
    public void OnItemEnable(int index, RectTransform item) => item.SceneObject.GetComponent<FriendRow>()!.Show(
        index, first[index % first.Length], last[index / first.Length % last.Length]);

    public void OnItemDisable(int index, RectTransform item) { }

    protected override void Start() => list.ItemProvider = this;
}

sealed class FriendRow : Component
{
    public Image portrait;
    public Text friendName;
    public Text level;
    public Text coins;

    /// <summary>
    /// Sets all four parts, because a row given back keeps its old content.
    /// </summary>
    public void Show(int index, string first, string last)
    {
        portrait.Sprite = index % 2 == 0 ? GalleryArt.Fish : GalleryArt.BlueFish;
        friendName.Content = $"{first} {last}";
        level.Content = $"No. {(index + 1).ToComma()}";
        // Spreads the coins between 1,000 and 9,000,999: index 2000 gives 6,839,000.
        coins.Content = (index * 7919L % 9_000_000 + 1000).ToGeneralKMB();
    }
}

/// <summary>Hands its pages over to the list.</summary>
sealed class NewsPages : Component
{
    public List<RectTransform> pages = [];

    protected override void Start()
    {
        foreach (RectTransform page in pages)
            GetComponent<ListView>()!.AddItem(page);
    }
}
