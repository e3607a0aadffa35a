namespace Keltro.User;

/// <summary>
/// The memory of new slots. Counting changes it in memory only: whoever counts also saves it when the time has come.
/// </summary>
partial class MySlotGame
{
    public const string KEY_NEW_SLOT_INFO_LIST = "new_slot_info_list";

    NewSlotInfoList newSlotInfoList = new();

    public void LoadNewSlotInfoList()
    {
        string stored = KeltroPrefs.GetLocalValue(KEY_NEW_SLOT_INFO_LIST);
        if (stored != "")
        {
            newSlotInfoList = NewSlotInfoList.FromText(stored);
            return;
        }
        newSlotInfoList = new NewSlotInfoList();
        SaveNewSlotInfoList();
    }

    public void SaveNewSlotInfoList() => KeltroPrefs.SetLocalValue(KEY_NEW_SLOT_INFO_LIST, newSlotInfoList.ToText());

    /// <summary>Forgets the slots that are new no longer.</summary>
    public void RemoveOldNewGameInfoList()
    {
        newSlotInfoList.datas.RemoveAll(info => !IsNewSlot(info.slotID));
        SaveNewSlotInfoList();
    }

    /// <summary>Makes sure that there is an entry for the notice; false when it doesn't announce a new slot.</summary>
    public bool CheckAndCreateNewSlotInfo(int popupID, string slotID)
    {
        if (!IsNewSlot(slotID))
            return false;
        if (GetNewSlotInfo(popupID) is null)
            newSlotInfoList.datas.Add(new NewSlotInfo { slotID = slotID, popupID = popupID });
        return true;
    }

    /// <summary>Makes sure that there is an entry for the slot; false when it isn't new.</summary>
    public bool CheckAndCreateNewSlotInfo(string slotID)
    {
        if (!IsNewSlot(slotID))
            return false;
        if (GetNewSlotInfo(slotID) is null)
            newSlotInfoList.datas.Add(new NewSlotInfo { slotID = slotID });
        return true;
    }

    public void IncreaseNewSlotPopupViewCount(int popupID, string slotID)
    {
        if (!CheckAndCreateNewSlotInfo(popupID, slotID))
            return;
        foreach (NewSlotInfo info in newSlotInfoList.datas)
            if (info.slotID == slotID && info.popupID == popupID)
                info.popupViewCount++;
    }

    public void IncreaseNewSlotPosterViewCount(string slotID)
    {
        if (!CheckAndCreateNewSlotInfo(slotID))
            return;
        foreach (NewSlotInfo info in newSlotInfoList.datas)
            if (info.slotID == slotID)
                info.posterViewCount++;
    }

    public void SetNewSlotEnter(string slotID)
    {
        foreach (NewSlotInfo info in newSlotInfoList.datas)
            if (info.slotID == slotID)
                info.isEnter = true;
    }

    public NewSlotInfo? GetNewSlotInfo(string slotID) => newSlotInfoList.datas.Find(info => info.slotID == slotID);

    public NewSlotInfo? GetNewSlotInfo(int popupID) => newSlotInfoList.datas.Find(info => info.popupID == popupID);

    /// <summary>The entries of a slot that notices have made.</summary>
    public List<NewSlotInfo> GetNewSlotInfoListForValidPopupID(string slotID) =>
        newSlotInfoList.datas.FindAll(info => info.slotID == slotID && info.popupID >= 0);

    /// <summary>A slot can be listed both plainly and as new.</summary>
    bool IsNewSlot(string slotID) => slotDataDict.Values.Any(slot => slot.IsNew && slot.slotid == slotID);
}
