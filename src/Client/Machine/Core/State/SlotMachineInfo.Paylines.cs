namespace SlotGame.Machine;

partial class SlotMachineInfo
{
    /// <summary>The tables as they came: one mask of cells for each payline.</summary>
    protected List<long[]>? originPaylines;

    /// <summary>For each payline its main row on every reel, or -1.</summary>
    protected List<int[]>? paylines;

    public virtual void SetPaylines(EnterData enterData)
    {
        originPaylines = [];
        if (enterData.paylines is not null)
            originPaylines.Add(enterData.paylines);
        if (enterData.paylines2 is not null)
            originPaylines.Add(enterData.paylines2);
        SwitchPaylines(0);
    }

    /// <summary>Plays by another of the machine's tables; one that isn't there has no lines.</summary>
    public virtual void SwitchPaylines(int index)
    {
        paylines = [];
        if (originPaylines is null || index >= originPaylines.Count)
            return;
        // A mask of 32 cells may come as a signed 32-bit number.
        foreach (long mask in originPaylines[index])
            paylines.Add(ReadPayline(mask is < 0 and >= int.MinValue ? (uint)mask : mask));
    }

    /// <summary>Every way across the reels pays, so there are no lines.</summary>
    public virtual bool IsAllWays() => GetPaylinesCount() == 0;

    public virtual int GetPaylinesCount() => paylines?.Count ?? 0;

    /// <summary>Of the table that has the most.</summary>
    public int GetLongestPaylinesCount() => originPaylines?.Max(table => (int?)table.Length) ?? 0;

    /// <summary>A copy of the caller's own.</summary>
    public virtual int[] GetPayline(int index) => [.. paylines![index]];

    int[] ReadPayline(long mask)
    {
        int[] rows = new int[ReelColumn];
        Array.Fill(rows, -1);
        for (int cell = 0; cell < ReelColumn * ReelRow; cell++)
            if (SlotMachineUtils.ContainsCell(mask, cell))
                rows[cell % ReelColumn] = ReelRow - 1 - cell / ReelColumn;
        return rows;
    }
}
