namespace SlotGame.Machine;

using System.Globalization;
using System.Text;

/// <summary>The result grids, by machine index: row by row, the top row first.</summary>
partial class SlotMachineInfo
{
    protected readonly List<int[]> symsList = [];

    public virtual void SetSyms(int[]? syms, SpinData.MachineData[]? machines)
    {
        symsList.Clear();
        if (machines is { Length: > 0 })
            foreach (SpinData.MachineData machine in machines)
                AddSymsToList(machine.syms);
        else
            AddSymsToList(syms);
    }

    /// <summary>A reel set that sleeps sends no grid and takes no place in the list.</summary>
    public virtual void AddSymsToList(int[]? syms)
    {
        if (syms is { Length: > 0 })
            symsList.Add(syms);
    }

    public virtual int[]? GetSyms() => GetSymsAt(0);

    public virtual int[]? GetSymsAt(int index) => index >= 0 && index < symsList.Count ? symsList[index] : null;

    public virtual int GetSymsListCount() => symsList.Count;

    /// <summary>A grid as text, for developers.</summary>
    public virtual string GetPrettySyms(int rowLength, int machineIndex) => GetPrettySyms(GetSymsAt(machineIndex), rowLength);

    public virtual string GetPrettySyms(int[]? syms, int rowLength)
    {
        StringBuilder text = new();
        foreach (int[] row in syms?.Chunk(rowLength) ?? [])
        {
            foreach (int symbol in row)
                text.Append(CultureInfo.InvariantCulture, $"{symbol:D2}, ");
            text.Append('\n');
        }
        return text.ToString();
    }
}
