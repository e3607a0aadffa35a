namespace SlotGame.Machine;

/// <summary>Changes of strips that can be taken back.</summary>
public partial class LongSymbolConverter
{
    readonly record struct ChangedReelStripInfo(ReelStrip reelStrip, int reelStripIndex, string symbolID, bool isInsert);

    readonly List<ChangedReelStripInfo> restoreInfo = [];

    /// <summary>Remembers what an entry was before it was changed, or that it is new.</summary>
    public void SetChangedReelStripInfo(ReelStrip strip, int index, string id, bool isInsert) =>
        restoreInfo.Add(new ChangedReelStripInfo(strip, index, id, isInsert));

    /// <summary>Gives every entry its id back; new ones become long symbols.</summary>
    public void RestoreConvertReelStrip()
    {
        foreach (ChangedReelStripInfo info in restoreInfo)
            info.reelStrip.SetID(info.reelStripIndex, info.isInsert ? longSymbolID : info.symbolID);
        restoreInfo.Clear();
    }
}
