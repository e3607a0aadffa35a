/*
 * Holds the server's state of one sea together with the items placed in it. Update takes the
 * story, lock and goal, UpdateItems the contents and capacity, and UpdateStep moves only the story
 * on between two server lists. MyOcean finds a sea by its ID, which is 0 until the first Update,
 * and derives the latest and locked seas from the flags stored here.
 */
namespace Keltro.User;

using System.Globalization;

/// <summary>One sea: how far its story has come, and what lives in it.</summary>
public class MySea
{
    const int StepsPerStar = 4;
    /// <summary>
    /// 4 steps for each of 3 stars, so 12.
    /// </summary>
    const int LastStep = StepsPerStar * MyOcean.MAX_STARS;

    readonly List<SeaItemInfo> manageableItemInfoList = [];

    public int ID { get; private set; }

    public string Name { get; private set; } = "";

    /// <summary>The step that the story has reached.</summary>
    public int step { get; private set; }

    /// <summary>
    /// Whole division counts only completed stars: step 7 gives 1, step 12 gives 3, and the clamp
    /// holds anything beyond at 3.
    /// </summary>
    public int Star => Math.Clamp(step / StepsPerStar, 0, MyOcean.MAX_STARS);

    public int UnlockLevel { get; private set; }

    public bool IsInProgress { get; private set; }

    public bool IsInLevelLock { get; private set; }

    public long Bonus { get; private set; }

    public long Curr { get; private set; }

    public long All { get; private set; }

    public SeaUnlockState UnlockState { get; private set; }

    public long MaxCapacity { get; private set; }

    /// <summary>All that lives in the sea, swimmers included.</summary>
    public int ManageableItemCount { get; private set; }

    public int SwimmerItemCount { get; private set; }

    public SeaPresecuredInfo PresecuredInfo { get; } = new();

    /// <summary>What lives in the sea, by <see cref="SeaItemInfo.MakeKey"/>.</summary>
    public Dictionary<string, SeaItemInfo> ItemInfoDict { get; } = [];

    public int ManageableItemInfoCount => manageableItemInfoList.Count;

    public static string MakeName(int seaID) => string.Create(CultureInfo.InvariantCulture, $"SEA STORY {seaID}");

    public void Update(SeaData data)
    {
        ID = data.sea;
        Name = MakeName(data.sea);
        step = data.step;
        UnlockLevel = data.unlock_level;
        Bonus = data.bonus;
        Curr = data.curr;
        All = data.all;
        UnlockState = (SeaUnlockState)data.status;
        IsInProgress = step < LastStep;
        // Compared with the player's level at this moment; a level gained later shows only after
        // the next Update.
        IsInLevelLock = MyInfo.Level < UnlockLevel && UnlockState == SeaUnlockState.Lock;
        PresecuredInfo.Update(Curr, All);
    }

    public void UpdateItems(SeaItemListSeaData? sea, SeaItemListItemsData? placed, MyOceanBook book)
    {
        // List, dictionary and totals start over together, so a null placed empties the sea. The
        // old SeaItemInfo objects are dropped, not changed, since MySeaItemDiff may still hold
        // them to compare counts.
        manageableItemInfoList.Clear();
        ItemInfoDict.Clear();
        ManageableItemCount = 0;
        SwimmerItemCount = 0;
        for (int i = 0; i < placed?.ids?.Length; i++)
        {
            SeaItemType type = SeaItemTypes.FromName(placed.types.At(i));
            int id = placed.ids[i];
            int count = placed.cnts.At(i);
            string key = SeaItemInfo.MakeKey(type, id);
            if (ItemInfoDict.TryGetValue(key, out SeaItemInfo? listed))
            {
                // A kind listed twice becomes one entry: rows of 2 and 3 for f 5 end as key f5
                // with Count 5. List and dictionary share the object, so both see the sum.
                listed.Add(count);
            }
            else
            {
                SeaItemInfo info = new(type, id, count, book.GetPoint(type, id), isNew: false);
                manageableItemInfoList.Add(info);
                ItemInfoDict.Add(key, info);
            }
            ManageableItemCount += count;
            if (type == SeaItemType.s)
                SwimmerItemCount += count;
        }
        // Without sea data the capacity known so far stays.
        if (sea is not null)
            MaxCapacity = sea.capa;
    }

    /// <summary>For a step that was reached since the server last listed the seas.</summary>
    public void UpdateStep(int reached)
    {
        // Star is computed from the step and follows by itself, while IsInProgress is stored and
        // must be set again here.
        step = reached;
        IsInProgress = step < LastStep;
    }

    public bool Exists(SeaItemType type, int id) => ItemInfoDict.ContainsKey(SeaItemInfo.MakeKey(type, id));

    /// <summary>
    /// 0 when the kind doesn't live here.
    /// </summary>
    public int GetManageableItemCount(SeaItemType type, int id) => ItemInfoDict.GetValueOrDefault(SeaItemInfo.MakeKey(type, id))?.Count ?? 0;

    public SeaItemInfo? GetManageableItemInfo(int index) => manageableItemInfoList.ElementAtOrDefault(index);
}
