namespace Keltro.User;

using System.Globalization;

/// <summary>The player's seas, the one that the player is in, and what belongs to all of them.</summary>
public partial class MyOcean : IDisposable
{
    public const int MAX_STARS = 3;
    const int None = -1;

    readonly List<MySea> seaList = [];
    Dictionary<string, List<FlockLocationInfo>>? latestFlockLocations;
    PopupInPending popupInPending;

    public delegate void CurrentSeaDelegate(int seaID, string seaName, int star);

    public event CurrentSeaDelegate? OnCurrentSeaChanged;

    public int CurrentSeaID { get; private set; }

    public string CurrentSeaName { get; private set; } = "";

    /// <summary>All that lives in the current sea.</summary>
    public long CurrentFishCount { get; private set; }

    /// <summary>The first sea whose story isn't finished; -1 when there is none.</summary>
    public int LatestSeaID { get; private set; }

    /// <summary>The first sea for which the player's level is too low; -1 when there is none.</summary>
    public int PresecuredSeaID { get; private set; }

    /// <summary>The first sea that can't be entered yet; -1 when there is none.</summary>
    public int NextLockSeaID { get; private set; }

    /// <summary>The room in the current sea.</summary>
    public long MaxCapacity { get; private set; }

    /// <summary>The player level that opens the ocean.</summary>
    public int SeaUnlockLevel { get; private set; }

    /// <summary>The sea that is announced and can't be had yet.</summary>
    public MySea? LatestComingSea { get; private set; }

    public MyInventory Inventory { get; } = new();

    public MyOceanBook Book { get; } = new();

    public MySeaItemDiff SeaItemDiff { get; } = new();

    public MySeaItemSync SeaItemSync { get; } = new();

    public MySeaStory CurrentSeaStory { get; } = new();

    public int CurrentStar => GetCurrentSea()?.Star ?? 0;

    public bool IsSeaUnlocked => MyInfo.Level >= SeaUnlockLevel;

    public void UpdateSeaComing(SeaData? data)
    {
        if (data is null)
        {
            LatestComingSea = null;
            return;
        }
        LatestComingSea ??= new MySea();
        LatestComingSea.Update(data);
    }

    public void UpdateSeaList(SeaData[]? datas)
    {
        if (datas is null)
            return;
        foreach (SeaData data in datas)
        {
            MySea? sea = GetSea(data.sea);
            if (sea is null)
                seaList.Add(sea = new MySea());
            sea.Update(data);
        }
        MySea[] listed = [.. datas.Select(data => GetSea(data.sea)!)];
        int coming = LatestComingSea?.ID ?? None;
        LatestSeaID = listed.FirstOrDefault(sea => sea.IsInProgress)?.ID ?? coming;
        NextLockSeaID = listed.FirstOrDefault(sea => sea.IsInLevelLock || sea.UnlockState == SeaUnlockState.Lock)?.ID ?? None;
        PresecuredSeaID = listed.FirstOrDefault(sea => sea.IsInLevelLock)?.ID ?? None;
        if (PresecuredSeaID != None)
            return;
        PresecuredSeaID = coming;
        if (NextLockSeaID == None)
            NextLockSeaID = coming;
    }

    public void UpdateSeaMine(SeaMineData? data)
    {
        if (data is null)
            return;
        CurrentSeaID = data.sea;
        CurrentSeaName = MySea.MakeName(data.sea);
        CurrentFishCount = data.item_cnt;
        MaxCapacity = data.capa;
        SeaUnlockLevel = data.unlock;
        OnCurrentSeaChanged.Tell(listener => listener(CurrentSeaID, CurrentSeaName, CurrentStar));
    }

    public void UpdateSeaItemList(int seaID, SeaItemListData? data)
    {
        if (data is null)
            return;
        GetSea(seaID)?.UpdateItems(data.sea, data.placed, Book);
        if (data.unplaced?.ids is not null)
            Inventory.UpdateSeaItems(data.unplaced, Book);
        if (GetCurrentSea() is { } current)
            UpdateCapacity(current.ManageableItemCount, current.MaxCapacity);
    }

    public void UpdateSeaID(int seaID) => CurrentSeaID = seaID;

    /// <summary>While the player moves fish, ahead of the server's answer.</summary>
    public void UpdateCapacity(long count, long max)
    {
        CurrentFishCount = count;
        MaxCapacity = max;
    }

    public void UpdateCapacityOffset(long countOffset, long maxOffset) =>
        UpdateCapacity(CurrentFishCount + countOffset, MaxCapacity + maxOffset);

    public MySea? GetSea(int id) => seaList.Find(sea => sea.ID == id);

    public MySea? GetCurrentSea() => GetSea(CurrentSeaID);

    public int GetSeaCount() => seaList.Count;

    public MySea? GetSeaAtIndex(int index) => seaList.ElementAtOrDefault(index);

    public MySea? GetLatestSea() => GetSea(LatestSeaID) ?? (LatestComingSea?.ID == LatestSeaID ? LatestComingSea : null);

    /// <summary>0 when the player may; 1 when the level is too low, 2 when an earlier sea isn't finished.</summary>
    public int CanEnterThisSea(int seaID)
    {
        if (seaList.TakeWhile(sea => sea.ID <= seaID).Any(sea => sea.IsInLevelLock))
            return 1;
        return seaList.TakeWhile(sea => sea.ID < seaID).Any(sea => sea.IsInProgress) ? 2 : 0;
    }

    public void SetPopupInPending(PopupInPending kind) => popupInPending = kind;

    public PopupInPending ConsumePopupInPending()
    {
        PopupInPending kind = popupInPending;
        popupInPending = PopupInPending.None;
        return kind;
    }

    /// <summary>Keeps where the fish of each kind swam, until the sea is shown again.</summary>
    public void SaveFlockLocations(Dictionary<string, List<FlockLocationInfo>> locations) => latestFlockLocations = locations;

    public Dictionary<string, List<FlockLocationInfo>>? ComsumeFlockLocations()
    {
        Dictionary<string, List<FlockLocationInfo>>? locations = latestFlockLocations;
        latestFlockLocations = null;
        return locations;
    }

    public void Dispose()
    {
        SeaItemDiff.Dispose();
        CurrentSeaStory.Dispose();
        OnCurrentSeaChanged = null;
    }
}
