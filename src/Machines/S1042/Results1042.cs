namespace SlotGame.Machine.S1042;

using Pelmora.Contract;

/// <summary>A symbol of a prize, and its coins.</summary>
public sealed record SymbolInfo(string id, long value);

/// <summary>A size of block.</summary>
/// <param name="colCount">The rows that it spans.</param>
/// <param name="rowCount">The columns that it spans.</param>
public sealed record MergeSymbolInfo(string name, string id, int colCount, int rowCount)
{
    public int Count => colCount * rowCount;

    public static MergeSymbolInfo Of(PinataKind kind) => new(kind.Name, $"{kind.Id}", kind.Rows, kind.Columns);

    public override string ToString() => $"name {name}, id {id}, count {Count}, columnCount {colCount}, rowCount {rowCount}";
}

/// <summary>A block that bursts with one amount.</summary>
public sealed record ResultSymbolInfo(List<int> pos, SymbolInfo info)
{
    public static string Describe(List<int> cells) => $"[{string.Concat(cells.Select(cell => $"{cell}, "))}]";

    public override string ToString() => $"[ResultSymbolInfo] pos {Describe(pos)}, id {info.id}, value {info.value} ";
}

/// <summary>A block with a reel of prizes.</summary>
/// <param name="visualIndex">1 for the golden one.</param>
public sealed record ResultMergeReelInfo(List<int> pos, MergeSymbolInfo mergeInfo, int visualIndex, List<SymbolInfo> symbolList)
{
    public override string ToString() =>
        $"[ResultMergeReelInfo] \n mergeInfo => {mergeInfo} \n SymbolList => {string.Concat(symbolList.Select((stop, i) => $"({i})[{stop.id}, {stop.value}]/"))} \n"
        + $" pos => {ResultSymbolInfo.Describe(pos)} \n visualIndex => {visualIndex}";
}
