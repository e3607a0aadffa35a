namespace SlotGame.Machine.S1020;

/// <summary>A coin that stands on the grid, or is going to land in the link.</summary>
public sealed class CoinInfo(int reelColumn, int reelRow)
{
    /// <summary>The respin in which it lands: 0 for a coin of the spin's own grid, -1 for the grand, which never does.</summary>
    public int Order { get; set; }

    public int ReelIndex { get; set; }

    public int MainSymbolIndex { get; set; }

    /// <summary>In total bets, but a jackpot in coins.</summary>
    public long Coin { get; set; }

    public int Jackpot { get; set; }

    public int Pos { get; set; }

    /// <summary>What is written on it.</summary>
    public string Value { get; set; } = "";

    public void Set(long order, long pos, long coin, long jackpot, string value)
    {
        Order = (int)order;
        Pos = (int)pos;
        Coin = coin;
        Jackpot = (int)jackpot;
        Value = value;
        SlotMachineUtils.ConvertIndexToSymbolPositionIndexes(Pos, reelColumn, reelRow, out int reelIndex, out int mainSymbolIndex);
        ReelIndex = reelIndex;
        MainSymbolIndex = mainSymbolIndex;
    }

    public bool IsJackpot() => Jackpot >= 0;
}
