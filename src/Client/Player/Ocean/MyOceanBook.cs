/*
 * Keeps fish and swimmers apart, each as a dictionary for lookup by id and a list in the server's
 * order, both holding the same entries. The two update methods turn the server's parallel arrays
 * into entries through Rebuild, and the lookups pick a collection by item type. MyInventory and
 * MySea ask GetPoint while they build their items, so a later update here doesn't reach items
 * already made.
 */
namespace Keltro.User;

/// <summary>The two books of what can be had for a sea: fish and swimmers.</summary>
public class MyOceanBook
{
    readonly Dictionary<int, BaseBookInfo> fishBookDict = [];
    readonly List<BaseBookInfo> fishBookList = [];
    readonly Dictionary<int, BaseBookInfo> swimmerBookDict = [];
    readonly List<BaseBookInfo> swimmerBookList = [];

    public void UpdateFishBookList(FishBookListData? data)
    {
        // Null data, an update_ts of 0 or missing fishes leave the present book untouched.
        if (data is not { update_ts: not 0, fishes: { } fishes })
            return;
        // With a free_state other than 0 the free id is null, which equals no id, so no entry is
        // marked free.
        Rebuild(fishBookDict, fishBookList, fishes.ids, i => new FishBookInfo
        {
            MinLevel = fishes.min_levels.At(i),
            Pearl = fishes.pearls.At(i),
            Coin = fishes.coins.At(i),
            Point = fishes.points.At(i),
        }, data.free_state == 0 ? data.free_id : null);
    }

    public void UpdateSwimmerBookList(SwimmerBookListData? data)
    {
        if (data is not { update_ts: not 0, swimmers: { } swimmers })
            return;
        Rebuild(swimmerBookDict, swimmerBookList, swimmers.ids, i => new SwimmerBookInfo
        {
            MinLevel = swimmers.min_levels.At(i),
            Pearl = swimmers.pearls.At(i),
            Ticket = swimmers.tickets.At(i),
            Point = swimmers.points.At(i),
        }, data.free_state == 0 ? data.free_id : null);
    }

    public Dictionary<int, BaseBookInfo> GetBook(SeaItemType type) => type switch
    {
        SeaItemType.f => fishBookDict,
        SeaItemType.s => swimmerBookDict,
        _ => [],
    };

    public BaseBookInfo? GetBookInfo(SeaItemType type, int id) => GetBook(type).GetValueOrDefault(id);

    public BaseBookInfo? GetBookInfoAtIndex(SeaItemType type, int index) => GetList(type).ElementAtOrDefault(index);

    public int GetBookInfoCount(SeaItemType type) => GetList(type).Count;

    /// <summary>The one that the player may have for nothing, if there is one.</summary>
    public BaseBookInfo? GetFreeBookInfo(SeaItemType type) => GetList(type).Find(info => info.IsFree);

    /// <summary>
    /// The provider reads its ItemType once, from the first entry; created on an empty book, it
    /// keeps n even after the book fills.
    /// </summary>
    public BookInfoProvider CreateFishBookInfoProvider() => new(fishBookList);

    public BookInfoProvider CreateSwimmerBookInfoProvider() => new(swimmerBookList);

    /// <summary>0 for a kind that the book doesn't know.</summary>
    internal int GetPoint(SeaItemType type, int id) => GetBookInfo(type, id)?.Point ?? 0;

    static void Rebuild(
        Dictionary<int, BaseBookInfo> dict,
        List<BaseBookInfo> list,
        int[]? ids,
        Func<int, BaseBookInfo> make,
        int? freeID)
    {
        // Cleared in place, not replaced, because providers handed out earlier hold this same
        // list.
        dict.Clear();
        list.Clear();
        for (int i = 0; i < ids?.Length; i++)
        {
            BaseBookInfo info = make(i);
            info.ID = ids[i];
            info.IsFree = info.ID == freeID;
            // The first entry of an id wins and the list skips the rest, so both stay equal in
            // size: ids 5, 7, 5 give two entries.
            if (dict.TryAdd(info.ID, info))
                list.Add(info);
        }
    }

    List<BaseBookInfo> GetList(SeaItemType type) => type switch
    {
        SeaItemType.f => fishBookList,
        SeaItemType.s => swimmerBookList,
        _ => [],
    };
}
