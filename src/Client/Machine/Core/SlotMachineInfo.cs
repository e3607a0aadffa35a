namespace SlotGame.Machine;

/// <summary>All that the server has told about the open machine.</summary>
public class SlotMachineInfo
{
    public SpinResult SpinResult { get; } = new(JackpotWinType.Normal);

    public virtual bool IsAllWays() => GetPaylinesCount() == 0;

    public virtual int GetPaylinesCount() => 0;

    public virtual int[] GetPayline(int index) => [];

    public virtual int[]? GetSyms() => GetSymsAt(0);

    /// <summary>The result of a machine item, row by row, the top row first.</summary>
    public virtual int[]? GetSymsAt(int index) => null;

    public virtual int GetVariableSymbolsCount() => 0;

    public virtual VariableSymbol GetVariableSymol(int index) => default;
}
