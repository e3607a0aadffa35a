namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>
/// The reel windows of a machine, the main one first. The machine index by which results name them counts those that are
/// awake.
/// </summary>
public sealed class MachineItemGroup
{
    readonly List<MachineItem> itemList = [];

    public int Count => itemList.Count;

    public int EnabledCount => GetEnableItemsCount();

    public MachineItem MainItem => itemList[0];

    public bool IsBusy => itemList.Exists(item => !item.IsSleeping && item.reelGroup.IsBusy);

    public bool IsSpinning => itemList.Exists(item => !item.IsSleeping && item.reelGroup.IsSpinning);

    public int GetEnableItemsCount() => itemList.Count(item => !item.IsSleeping);

    public void Add(MachineItem item)
    {
        if (!Contains(item))
            itemList.Add(item);
    }

    public bool Contains(MachineItem item) => itemList.Contains(item);

    public void Remove(MachineItem item)
    {
        if (itemList.Remove(item))
            item.reelGroup.PrecedingReelGroup = null;
    }

    public MachineItem? GetItem(int index) => index >= 0 && index < itemList.Count ? itemList[index] : null;

    /// <summary>The item by its machine index.</summary>
    public MachineItem? GetEnableItem(int index) => itemList.Where(item => !item.IsSleeping).ElementAtOrDefault(index);

    /// <param name="force">Sleeping items as well.</param>
    public void ForEach(Action<MachineItem> action, bool force = false)
    {
        for (int i = 0; i < itemList.Count; i++)
            if (force || !itemList[i].IsSleeping)
                action(itemList[i]);
    }

    /// <summary>With a number that counts the items that are visited.</summary>
    /// <param name="force">Sleeping items as well.</param>
    public void ForEachWithIndex(Action<MachineItem, int> action, bool force = false)
    {
        int machineIndex = 0;
        ForEach(item => action(item, machineIndex++), force);
    }

    /// <param name="force">Sleeping items as well.</param>
    public void ForEachGroup(Action<ReelGroup> action, bool force = false) => ForEach(item => action(item.reelGroup), force);

    /// <param name="force">Sleeping items as well.</param>
    public void ForEachPayline(Action<PaylinesHelper> action, bool force = false) => ForEach(item => action(item.PaylinesHelper), force);

    /// <param name="force">Sleeping items as well.</param>
    public void ForEachGroupHelper(Action<ReelGroupHelper> action, bool force = false) => ForEach(item => action(item.ReelGroupHelper), force);

    /// <summary>Nobody waits for a turn to start or to stop any more.</summary>
    public void IgnoreInterval() => ForEachGroup(group => group.ignoreInterval = true);

    /// <summary>Each strip begins somewhere.</summary>
    public void AllReelStripsJumpToStartIndex() => ForEachGroup(group =>
    {
        foreach (ReelGroup.ReelInfo reelInfo in group.reelInfoList)
            reelInfo.reel.reelStrip.Jump(Chance.Range(0, reelInfo.reel.reelStrip.Length));
    });

    /// <summary>The strips begin where they show what the server has sent.</summary>
    public void AllReelStripsJumpToStartIndexFromServer(SlotMachineInfo info) => ForEachWithIndex((item, machineIndex) =>
    {
        if (info.GetSymsAt(machineIndex) is not { } syms)
            return;
        ReelGroup group = item.reelGroup;
        List<List<string>> columns = SlotMachineUtils.ConvertSymsToList(syms, group.Column, group.mainSymbolsLength);
        for (int i = 0; i < columns.Count; i++)
        {
            ReelStrip strip = group.GetReel(i)!.reelStrip;
            strip.Jump(item.ReelStripHelper.FindStopIndexOnReelStrip(strip, columns[i]));
        }
    });

    /// <param name="reelIndexList">For each machine index the reels to start; none of them for all.</param>
    public void StartSpin(List<List<int>> reelIndexList) => ForEachWithIndex((item, machineIndex) =>
    {
        if (item.reelGroup.IsActiveAndEnabled)
            item.reelGroup.StartSpin(reelIndexList[machineIndex]);
    });

    /// <summary>All groups stop at the same time.</summary>
    public void StopSpin(List<ReelStopInfo> reelStopDataList) =>
        ForEachWithIndex((item, machineIndex) => item.reelGroup.StopSpin(reelStopDataList, machineIndex));

    /// <summary>Each group begins to stop when the last reel of the one before it slows down.</summary>
    public IEnumerator StopSpinInSequence(List<ReelStopInfo> reelStopDataList)
    {
        int machineIndex = 0;
        foreach (MachineItem item in itemList.ToArray())
        {
            if (item.IsSleeping)
                continue;
            ReelGroup group = item.reelGroup;
            group.StopSpin(reelStopDataList, machineIndex++);
            if (FindLastSpinningReel(group) is not { } last)
                continue;
            while (last.CurrentState != ReelState.Slowdown && !group.ignoreInterval)
                yield return null;
        }
    }

    static BaseReel? FindLastSpinningReel(ReelGroup group)
    {
        for (int i = group.Column - 1; i >= 0; i--)
            if (group.GetReel(i) is { CurrentState: not (ReelState.Idle or ReelState.Stop) } reel)
                return reel;
        return null;
    }
}
