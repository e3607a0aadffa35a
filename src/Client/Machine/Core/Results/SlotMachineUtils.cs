namespace SlotGame;

using SlotGame.Machine;

/// <summary>
/// The arithmetic of result grids. A grid lists its cells row by row, the top row first; main rows are counted from the
/// bottom.
/// </summary>
public static class SlotMachineUtils
{
    /// <summary>Cells that a 64-bit mask can name.</summary>
    const int MaskSize = 64;

    public static WinGrade GetWinGrade(long winCoins, long totalBet)
    {
        if (winCoins <= 0)
            return WinGrade.None;
        if (totalBet <= 0)
            return WinGrade.Normal;
        return (winCoins / totalBet) switch
        {
            >= 100 => WinGrade.Epic,
            >= 50 => WinGrade.Mega,
            >= 30 => WinGrade.Huge,
            >= 10 => WinGrade.Big,
            >= 5 => WinGrade.Mini,
            _ => WinGrade.Normal,
        };
    }

    public static SymbolPosition ConvertIndexToSymbolPosition(int symbolIndex, int reelColumn, int reelRow) =>
        new(symbolIndex % reelColumn, reelRow - 1 - symbolIndex / reelColumn);

    public static int ConvertSymbolPositionToIndex(SymbolPosition position, int reelColumn, int reelRow) =>
        reelColumn * (reelRow - 1 - position.mainIndex) + position.reelIndex;

    /// <summary>The same as a position whose row never leaves the grid.</summary>
    public static void ConvertIndexToSymbolPositionIndexes(int symbolIndex, int reelColumn, int reelRow, out int reelIndex, out int mainSymbolIndex)
    {
        reelIndex = symbolIndex % reelColumn;
        mainSymbolIndex = Math.Clamp(reelRow - 1 - symbolIndex / reelColumn, 0, reelRow - 1);
    }

    /// <summary>The cell of a mask's bit, or -1 and -1 when the bit isn't set.</summary>
    public static void ConvertBinaryIndexToSymbolPositionIndexes(
        long binaryPosition, int binaryPositionIndex, int reelColumn, int reelRow, out int reelIndex, out int mainSymbolIndex)
    {
        bool isSet = ContainsCell(binaryPosition, binaryPositionIndex);
        reelIndex = isSet ? binaryPositionIndex % reelColumn : -1;
        mainSymbolIndex = isSet ? reelRow - 1 - binaryPositionIndex / reelColumn : -1;
    }

    /// <summary>The cells of a mask, reel by reel, each from the top row down.</summary>
    /// <param name="result">Cleared and filled when given.</param>
    public static List<SymbolPosition> ConvertBinaryPosAsSymbolPos(int columnCount, int rowCount, int binaryPos, List<SymbolPosition>? result = null)
    {
        result ??= [];
        result.Clear();
        for (int column = 0; column < columnCount; column++)
            for (int line = 0; line < rowCount; line++)
                if (ContainsCell((uint)binaryPos, line * columnCount + column))
                    result.Add(new SymbolPosition(column, rowCount - 1 - line));
        return result;
    }

    /// <summary>The ids of each reel, the top row first.</summary>
    public static List<List<string>> ConvertSymsToList(int[] syms, int reelColumn, int reelRow)
    {
        List<List<string>> columns = new(reelColumn);
        for (int column = 0; column < reelColumn; column++)
        {
            List<string> ids = new(reelRow);
            for (int line = 0; line < reelRow; line++)
                ids.Add(ToId(syms[line * reelColumn + column]));
            columns.Add(ids);
        }
        return columns;
    }

    /// <summary>A grid from the ids of each reel, the bottom row first.</summary>
    public static string[] ConvertListToSyms(List<List<string>> list)
    {
        if (list.Count == 0)
            return [];
        int rows = list[0].Count;
        string[] syms = new string[list.Count * rows];
        for (int line = 0; line < rows; line++)
            for (int column = 0; column < list.Count; column++)
                syms[line * list.Count + column] = list[column][rows - 1 - line];
        return syms;
    }

    /// <summary>A mask of the entries that aren't 0.</summary>
    public static long ConvertSymbolIndexesToBinaryPos(int[] indexes)
    {
        long mask = 0;
        for (int i = 0; i < Math.Min(indexes.Length, MaskSize); i++)
            if (indexes[i] != 0)
                mask |= 1L << i;
        return mask;
    }

    /// <summary>The id shown in a cell, or null when the grid doesn't reach that far.</summary>
    public static string? ConvertSymbolIDFromSyms(int[]? syms, int reelColumn, int reelRow, int columnIndex, int rowIndex)
    {
        int index = columnIndex + reelColumn * (reelRow - 1 - rowIndex);
        return syms is not null && index >= 0 && index < syms.Length ? ToId(syms[index]) : null;
    }

    internal static bool ContainsCell(long mask, int cell) => cell is >= 0 and < MaskSize && (mask >> cell & 1) != 0;

    static string ToId(int symbol) => symbol.ToString(global::System.Globalization.CultureInfo.InvariantCulture);
}
