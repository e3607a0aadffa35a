namespace SlotGame.Machine;

using System.Collections;
using System.Globalization;
using Pelmora.Engine;

/// <summary>
/// Every record is looked through once, where it comes in. One that can't be shown changes nothing: the reels come to rest,
/// and the host is told.
/// </summary>
partial class SlotMachine
{
    const string ErrorTitle = "Error";
    const string ErrorMessage = "Something went wrong in this slot.";

    readonly HashSet<string> knownSymbols = [];
    bool isGivingUpSpin;

    /// <summary>Why the machine can't play the spin, or null. For machines that show less, or something else.</summary>
    protected virtual string? FindFault(SpinData? spinData)
    {
        if (spinData is null)
            return "it is empty";
        long[]? jackpots = Info.HasAverageTotalBet && spinData.avg_progs is { Length: > 0 } ? spinData.avg_progs : spinData.progs;
        return FindGridFault(spinData.syms, spinData.multi_result, machineGroup.EnabledCount)
            ?? FindStripFault(spinData.reels, spinData.next_reels, spinData.multi_result)
            ?? FindSymbolFault(spinData.vs)
            ?? FindCountFault(spinData.free_remained, spinData.free_total, spinData.link_respin, spinData.link_respin_cnt)
            ?? ListPays(spinData).Select(pay => FindPayFault(pay, jackpots)).FirstOrDefault(fault => fault is not null);
    }

    /// <summary>Asked before anything is set up. For machines that can be entered in a feature with another grid.</summary>
    protected virtual string? FindFault(EnterData enterData)
    {
        if (enterData.bets is not { Length: > 0 })
            return "no bets";
        bool hasGrid = ListGrids(enterData.syms, enterData.multi_result).Any();
        return (hasGrid ? FindGridFault(enterData.syms, enterData.multi_result, 1) : null)
            ?? FindStripFault(enterData.reels, enterData.next_reels, enterData.multi_result)
            ?? FindSymbolFault(enterData.vs)
            ?? FindCountFault(enterData.free_remained, enterData.free_total, enterData.link_respin, enterData.link_respin_cnt);
    }

    protected virtual string? FindFault(BetData betData) =>
        (betData.syms is { Length: > 0 } ? FindGridFault(betData.syms, null, 1) : null)
        ?? FindStripFault(betData.reels, null, betData.multi_result);

    protected virtual string? FindFault(ChoiceData choiceData) =>
        FindSymbolFault(choiceData.vs) ?? FindCountFault(choiceData.free_total, choiceData.free_total, 0, 0);

    /// <summary>
    /// The first step of every <see cref="StopSpin"/>, also of one that replaces the base's. When it says no, the spin is over
    /// or none was running; otherwise the win is credited even if a later state breaks off.
    /// </summary>
    protected bool AcceptSpin(SpinData spinData)
    {
        if (!IsInitialized() || CurrentState != SlotMachineState.SPIN_START || isGivingUpSpin)
            return false;
        if (FindFault(spinData) is { } fault)
        {
            Refuse("spin", fault);
            StartRoutine(GiveUpSpin());
            return false;
        }
        hasOpenWin = true;
        wasLastTotalOver = IsLastTotalOver;
        return true;
    }

    /// <summary>Takes the error road for a record that can't be shown.</summary>
    protected void Refuse(string record, string fault)
    {
        Log.Error($"{SceneObject.Path}: a \"{record}\" record can't be used: {fault}");
        DispatchError(ErrorTitle, ErrorMessage, false);
    }

    /// <summary>Ends a spin that has no result: the reels go back to what they showed before.</summary>
    IEnumerator GiveUpSpin()
    {
        isGivingUpSpin = true;
        EndAutoSpin();
        Info.buyFeaturePurchased = false;
        yield return LandReels();
        isGivingUpSpin = false;
        NextState(SlotMachineState.IDLE);
    }

    /// <summary>Brings the reels to rest on the last result that was taken, or anywhere without one.</summary>
    IEnumerator LandReels()
    {
        Info.SpinResult.ReelStopInfoList.Clear();
        CreateReelStopInfo();
        machineGroup.ForEachWithIndex((item, machineIndex) =>
        {
            if (Info.GetSymsAt(machineIndex) is null)
                foreach (ReelGroup.ReelInfo reelInfo in item.reelGroup.reelInfoList)
                    Info.SpinResult.AddStopInfo(new ReelStopInfo(machineIndex, reelInfo.index, reelInfo.reel.reelStrip.CurrentIndex, 0));
        });
        machineGroup.StopSpin(Info.SpinResult.ReelStopInfoList);
        while (machineGroup.IsBusy)
            yield return null;
    }

    /// <summary>How many cells a record's grid must have at least. Fewer than the reels show, for machines with small games.</summary>
    protected virtual int CountNeededCells(ReelGroup group, int[] grid) => group.Column * group.mainSymbolsLength;

    string? FindGridFault(int[]? syms, SpinData.MachineData[]? machines, int gridCount)
    {
        int machineIndex = 0;
        foreach (int[] grid in ListGrids(syms, machines))
        {
            ReelGroup group = machineGroup.GetEnableItem(machineIndex)?.reelGroup ?? reelGroup;
            int cells = CountNeededCells(group, grid);
            if (grid.Length < cells)
                return $"a grid of {grid.Length} cells for {cells}";
            for (int i = 0; i < cells; i++)
                if (!IsKnownSymbol(grid[i].ToString(CultureInfo.InvariantCulture)))
                    return $"unknown symbol {grid[i]}";
            if (++machineIndex == gridCount)
                return null;
        }
        return $"{machineIndex} grids for {gridCount} reel sets";
    }

    string? FindStripFault(string[]? reels, string[]? nextReels, SpinData.MachineData[]? machines)
    {
        foreach (string[]? strips in (machines ?? []).SelectMany(machine => new[] { machine.reels, machine.next_reels }).Append(reels).Append(nextReels))
            foreach (string? strip in strips ?? [])
                foreach (Range part in strip.AsSpan().Split(','))
                    if (!IsKnownSymbol(strip.AsSpan()[part]))
                        return $"unknown symbol {strip[part]} on a strip";
        return null;
    }

    /// <param name="vs">Pairs, of which the second is what is shown.</param>
    string? FindSymbolFault(int[]? vs)
    {
        for (int i = 1; i < vs?.Length; i += 2)
            if (!IsKnownSymbol(vs[i].ToString(CultureInfo.InvariantCulture)))
                return $"unknown symbol {vs[i]} in place of {vs[i - 1]}";
        return null;
    }

    static string? FindCountFault(int freeRemained, int freeTotal, int linkRemained, int linkPlayed) =>
        freeRemained < 0 || freeRemained > freeTotal ? $"{freeRemained} of {freeTotal} free spins left"
        : linkRemained < 0 || linkPlayed < 0 ? $"{linkPlayed} link respins played and {linkRemained} left"
        : null;

    string? FindPayFault(SpinData.Pay pay, long[]? jackpots)
    {
        if (pay.line < 0 || pay.feature <= 0 && pay.line > Info.GetLongestPaylinesCount() && !Info.IsAllWays())
            return $"a win on line {pay.line}";
        return jackpots is { Length: > 0 } && pay.jp >= jackpots.Length ? $"jackpot {pay.jp} of {jackpots.Length}" : null;
    }

    static IEnumerable<int[]> ListGrids(int[]? syms, SpinData.MachineData[]? machines) =>
        (machines is { Length: > 0 } ? machines.Select(machine => machine.syms) : [syms]).OfType<int[]>().Where(grid => grid.Length > 0);

    IEnumerable<SpinData.Pay> ListPays(SpinData spinData) =>
        Enumerable.Range(0, machineGroup.EnabledCount).SelectMany(machineIndex => spinData.GetPaysAt(machineIndex) ?? []);

    /// <summary>Nothing stands for no symbol. Machines can get further reels while they are played.</summary>
    bool IsKnownSymbol(ReadOnlySpan<char> id)
    {
        if (id.IsEmpty || knownSymbols.GetAlternateLookup<ReadOnlySpan<char>>().Contains(id))
            return true;
        foreach (BaseReel reel in GetComponentsInChildren<BaseReel>(true))
            knownSymbols.UnionWith(reel.symbolPool.GetAllID());
        return knownSymbols.GetAlternateLookup<ReadOnlySpan<char>>().Contains(id);
    }
}
