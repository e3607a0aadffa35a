namespace SlotGame.Machine;

/// <summary>
/// The strips of each machine item as they came: one text per reel, its symbols separated by commas, the highest one first.
/// </summary>
partial class SlotMachineInfo
{
    protected readonly List<string[]> reelsList = [];

    /// <summary>Strips that wait for the next spin.</summary>
    protected readonly List<string[]> nextReelsList = [];

    readonly List<string[]> reelsBufferList = [];
    readonly List<string[]> savedReelsBeforeFreegames = [];

    /// <summary>The last update has brought new strips.</summary>
    public bool IsReelChanged { get; set; }

    public bool HasReels => reelsList.Count > 0;

    public bool HasNextReels => nextReelsList.Count > 0;

    public virtual string[]? GetReels() => GetReelsAt(0);

    public virtual string[]? GetReelsAt(int index) => index >= 0 && index < reelsList.Count ? reelsList[index] : null;

    public virtual void SetReels(string[]? reels, SpinData.MachineData[]? machines)
    {
        if (machines is { Length: > 0 })
            for (int i = 0; i < machines.Length; i++)
                BufferReels(machines[i].reels, i);
        else
            BufferReels(reels, 0);
        IsReelChanged = reelsBufferList.Count > 0;
        if (IsReelChanged)
            TakeBuffer(reelsList);
    }

    public virtual void SetNextReels(string[]? nextReels, SpinData.MachineData[]? machines)
    {
        if (machines is { Length: > 0 })
            foreach (SpinData.MachineData machine in machines)
                BufferNextReels(machine.next_reels);
        else
            BufferNextReels(nextReels);
        TakeBuffer(nextReelsList);
    }

    /// <summary>Puts the waiting strips in force.</summary>
    public virtual void UpdateNextReels()
    {
        IsReelChanged = HasNextReels;
        if (!HasNextReels)
            return;
        Replace(reelsList, nextReelsList);
        nextReelsList.Clear();
    }

    /// <summary>A reel without a strip keeps its previous one. Changes and returns the new strips.</summary>
    public virtual string[] ReplaceReels(string[] newReels, string[] prevReels)
    {
        for (int i = 0; i < Math.Min(newReels.Length, prevReels.Length); i++)
            if (string.IsNullOrEmpty(newReels[i]))
                newReels[i] = prevReels[i];
        return newReels;
    }

    /// <summary>A reel that still has no strip gets that of the first one that has. Changes and returns the strips.</summary>
    public virtual string[] SetFallbackReels(string[] reels)
    {
        if (Array.Find(reels, reel => !string.IsNullOrEmpty(reel)) is not { } fallback)
            return reels;
        for (int i = 0; i < reels.Length; i++)
            if (string.IsNullOrEmpty(reels[i]))
                reels[i] = fallback;
        return reels;
    }

    /// <summary>Free games may come with strips of their own.</summary>
    public void SetReelsBeforeFreeGames(bool isFreeGameStart, List<string[]> reelList)
    {
        if (isFreeGameStart)
            Replace(savedReelsBeforeFreegames, reelList.Select(CopyOf));
    }

    public void RestoreReelsBeforeFreeGames()
    {
        if (savedReelsBeforeFreegames.Count > 0)
            Replace(reelsList, savedReelsBeforeFreegames.Select(CopyOf));
    }

    static string[] CopyOf(string[] reels) => [.. reels];

    void BufferReels(string[]? reels, int index)
    {
        if (reels is not { Length: > 0 })
            return;
        if (index < reelsList.Count)
            reels = ReplaceReels(reels, reelsList[index]);
        reelsBufferList.Add(SetFallbackReels(reels));
    }

    void BufferNextReels(string[]? reels)
    {
        if (reels is { Length: > 0 })
            reelsBufferList.Add(SetFallbackReels(reels));
    }

    void TakeBuffer(List<string[]> target)
    {
        Replace(target, reelsBufferList);
        reelsBufferList.Clear();
    }
}
