namespace SlotGame.Machine;

/// <summary>Reels that are joined to start and stop as one, or whose place another reel takes.</summary>
public partial class ReelGroup
{
    /// <param name="reelIndexFlags">Bit i stands for reel i; a link can have more than 32.</param>
    public sealed record ReelSetInfo(long reelIndexFlags, ReelInfo? substitueReelInfo);

    readonly List<ReelSetInfo> reelSetInfoList = [];

    IEnumerable<ReelInfo> Substitutes => reelSetInfoList.Select(set => set.substitueReelInfo).OfType<ReelInfo>();

    /// <summary>Does nothing when one of the reels is in a set already.</summary>
    /// <param name="substituteReelInfo">Moves in place of the reels.</param>
    /// <param name="substitueReelIndex">The column whose stop the substitute takes.</param>
    public void AddReelSet(List<int> reelIndexList, ReelInfo? substituteReelInfo = null, int substitueReelIndex = 0)
    {
        foreach (int reelIndex in reelIndexList)
            if (IsReelSet(reelIndex))
                return;
        if (substituteReelInfo is not null)
        {
            substituteReelInfo.index = substitueReelIndex;
            substituteReelInfo.reel.pause = pauseSpins;
        }
        reelSetInfoList.Add(new ReelSetInfo(GetReelIndexFlags(reelIndexList), substituteReelInfo));
    }

    /// <summary>Parts the set of exactly these reels.</summary>
    public void RemoveReelSet(List<int> reelIndexList)
    {
        long flags = GetReelIndexFlags(reelIndexList);
        int index = reelSetInfoList.FindIndex(set => set.reelIndexFlags == flags);
        if (index >= 0)
            reelSetInfoList.RemoveAt(index);
    }

    public void RemoveReelSetAll() => reelSetInfoList.Clear();

    public bool IsReelSet(int reelIndex) => GetReelSetInfo(reelIndex) is not null;

    public ReelSetInfo? GetReelSetInfo(int reelIndex)
    {
        foreach (ReelSetInfo set in reelSetInfoList)
            if (Contains(set, reelIndex))
                return set;
        return null;
    }

    public long GetReelIndexFlags(List<int> reelIndexList)
    {
        long flags = 0;
        foreach (int reelIndex in reelIndexList)
            flags |= 1L << reelIndex;
        return flags;
    }

    static bool Contains(ReelSetInfo set, int reelIndex) => (set.reelIndexFlags & 1L << reelIndex) != 0;
}
