namespace Keltro.User;

using System.Globalization;

/// <summary>What is new and not looked at yet, as the badges of the menus show it.</summary>
public class MyAlarms : IDisposable
{
    /// <summary>The number of new unplaced items has changed.</summary>
    public event Action? OnInventoryNewFishes;

    /// <summary>The number of new entries in one of the books has changed.</summary>
    public event Action? OnBookNewFishes;

    public event Action? onInboxChanged;

    public HashSet<int> BookNewFishes { get; } = [];

    public HashSet<int> BookNewSwimmers { get; } = [];

    /// <summary>Keys as <see cref="MakeKeyOfNewFish"/> makes them.</summary>
    public HashSet<string> InventoryNewFishes { get; } = [];

    /// <summary>Unread messages.</summary>
    public long InboxCount { get; private set; }

    public static string MakeKeyOfNewFish(SeaItemType type, int id) => string.Create(CultureInfo.InvariantCulture, $"{type}_{id}");

    public void Update(UserData? data)
    {
        if (data?.alarms is { } alarms)
            UpdateInbox(alarms.inbox);
    }

    public void UpdateInbox(long count)
    {
        if (count == InboxCount)
            return;
        InboxCount = count;
        onInboxChanged.Tell(listener => listener());
    }

    public void UpdateBookNewFishes(FishBookListData? data) => Replace(BookNewFishes, data?.new_fishes, OnBookNewFishes);

    public void UpdateBookNewSwimmers(SwimmerBookListData? data) => Replace(BookNewSwimmers, data?.new_fishes, OnBookNewFishes);

    public void UpdateInventoryNewFishes(SeaItemListItemsData? unplaced)
    {
        if (unplaced?.ids is not { } ids)
            return;
        List<string> keys = [];
        for (int i = 0; i < ids.Length; i++)
            if (unplaced.news.At(i) == 1)
                keys.Add(MakeKeyOfNewFish(SeaItemTypes.FromName(unplaced.types.At(i)), ids[i]));
        Replace(InventoryNewFishes, keys, OnInventoryNewFishes);
    }

    /// <summary>Tells whether there was anything new, and ends it.</summary>
    public bool ConsumeInventoryNewFishes()
    {
        if (InventoryNewFishes.Count == 0)
            return false;
        InventoryNewFishes.Clear();
        OnInventoryNewFishes.Tell(listener => listener());
        return true;
    }

    /// <summary>Tells whether there was anything new in the books, and ends it.</summary>
    public bool ConsumeBookNewFishes()
    {
        if (BookNewFishes.Count + BookNewSwimmers.Count == 0)
            return false;
        BookNewFishes.Clear();
        BookNewSwimmers.Clear();
        OnBookNewFishes.Tell(listener => listener());
        return true;
    }

    public void Dispose()
    {
        OnInventoryNewFishes = null;
        OnBookNewFishes = null;
    }

    static void Replace<T>(HashSet<T> marks, IEnumerable<T>? news, Action? changed)
    {
        if (news is null)
            return;
        int count = marks.Count;
        marks.Clear();
        marks.UnionWith(news);
        if (marks.Count != count)
            changed.Tell(listener => listener());
    }
}
