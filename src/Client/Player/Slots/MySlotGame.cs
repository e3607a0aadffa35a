namespace Keltro.User;

using Keltro.Lobby;
using Pelmora.Engine;
using global::SlotGame;
using global::SlotGame.Skin;

/// <summary>The slots as the lobby lists them, and what is remembered of single ones.</summary>
public partial class MySlotGame : IDisposable
{
    public const string DEFAULT_ORDER = "default";
    const string NormalMark = "normal";

    /// <summary>The slot that is being entered or played.</summary>
    public string currentSlotID = "";

    readonly Dictionary<string, SlotData> slotDataDict = [];
    readonly Dictionary<string, List<string>> orderDict = [];
    readonly Dictionary<string, CheckBetData> checkBetList = [];
    SlotPresetList? slotPresetList;
    SlotPlayInfo savedSlotPlayInfo;

    public MySlotGame() => LoadNewSlotInfoList();

    /// <summary>By what the last list was sorted.</summary>
    public string LatestSort { get; private set; } = DEFAULT_ORDER;

    /// <summary>The catalogue of all slots. It comes with the program; null only when the program is incomplete.</summary>
    public SlotPresetList? SlotPresetList => slotPresetList ??= BuiltIn.Load<SlotPresetList>(nameof(SlotPresetList));

    /// <summary>Takes a list in its order. The slot played last leads it; slots that need a newer client are left out.</summary>
    public void Update(string order, SlotListData? data)
    {
        LatestSort = order;
        Version appVersion = Version.Parse(AppService.ApplicationVersion);
        List<string> keys = orderDict[order] = [];
        SlotData?[] slots = [data?.last, .. data?.list ?? []];
        foreach (SlotData slot in slots.OfType<SlotData>())
        {
            if (!Version.TryParse(slot.ver, out Version? needed) || needed > appVersion)
                continue;
            slot.IsPlayed = slot.slotid == data!.last?.slotid;
            string key = GetKey(slot);
            slotDataDict[key] = slot;
            keys.Add(key);
        }
    }

    public void UpdateLatestSort(string value) => LatestSort = value;

    /// <summary>
    /// A slot by its record's key, or by its id alone: marked records stand under a key of their own, and a slot needn't
    /// have a plain one.
    /// </summary>
    public SlotData? GetSlotData(string? key) =>
        string.IsNullOrEmpty(key) ? null
        : slotDataDict.GetValueOrDefault(key) ?? slotDataDict.Values.FirstOrDefault(slot => slot.slotid == key);

    /// <summary>The slots in the order of that sort; all of them when it was never asked for.</summary>
    public List<SlotData> GetSlotDatas(string order) =>
        orderDict.TryGetValue(order, out List<string>? keys)
            ? [.. keys.Where(slotDataDict.ContainsKey).Select(key => slotDataDict[key])]
            : [.. slotDataDict.Values];

    /// <summary>Null for a slot that isn't released.</summary>
    public SlotCardInfo? CreateSlotCardInfo(SlotData? slotData)
    {
        if (!int.TryParse(slotData?.slotid, out int id) || SlotPresetList?.Find(id) is not { show: true } posterItem)
            return null;
        SlotCardTagType tagType =
            slotData.IsNew ? SlotCardTagType.New
            : slotData.IsFeatured ? SlotCardTagType.Featured
            : slotData.IsChristmas ? SlotCardTagType.Christmas
            : SlotCardTagType.None;
        return new SlotCardInfo
        {
            slotData = slotData,
            posterItem = posterItem,
            isPlayed = slotData.IsPlayed,
            jackpotProgs = slotData.progs is { Length: > 0 } ? [.. slotData.progs] : null,
            lockLevel = slotData.unlock_level,
            lockType = tagType == SlotCardTagType.None && MyInfo.Level < slotData.unlock_level
                ? SlotCardLockType.ByLevel
                : SlotCardLockType.None,
            tagType = tagType,
            skin = Skin.ConvertToSkinType(slotData.Skin),
        };
    }

    /// <summary>Whether any slot wears that dress, so that the lobby has to load it.</summary>
    public bool ContainsSkin(SkinType skinType) => slotDataDict.Values.Any(slot => Skin.ConvertToSkinType(slot.Skin) == skinType);

    public bool ContainsCheckBet(string slotID) => checkBetList.ContainsKey(slotID);

    public CheckBetData? GetCheckBet(string slotID) => checkBetList.GetValueOrDefault(slotID);

    public void SetCheckBet(string slotID, CheckBetData data) => checkBetList[slotID] = data;

    public void SetSlotPlayInfo(string slotID, long totalBet, int autoSpinCount) =>
        savedSlotPlayInfo = new SlotPlayInfo(slotID, totalBet, autoSpinCount);

    public SlotPlayInfo GetSlotPlayInfo() => savedSlotPlayInfo;

    public void ClearSlotPlayInfo() => savedSlotPlayInfo = default;

    public void Dispose()
    {
    }

    static string GetKey(SlotData slot) => slot.mark == NormalMark ? slot.slotid : $"{slot.slotid}_{slot.mark}";
}
