/*
 * Compares the card with each bingo line by counting filled cells, whatever they hold. Five make a
 * bingo and four an expected line; the findings are gathered in a new BingoResult, and the card
 * isn't changed.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Contract;

public static class BingoChecker1053
{
    static readonly int[][] bingoInfos = Sheet1053.BingoLines;

    public static BingoResult Check(IReadOnlyList<Cell1053> board)
    {
        BingoResult result = new();
        foreach ((int index, int[] line) in bingoInfos.Index())
        {
            CheckType found = CheckBoard(board, line);
            if (found == CheckType.Expect)
            {
                result.expectBingoLineIndexList.Add(index);
                // Exactly one cell is empty here, so First can't fail. Two lines that lack the
                // same cell list it twice, which the marking of cells filters out.
                result.expectCellList.Add(line.Select(cell => board[cell]).First(cell => cell.CurrentType == CellType.Empty));
            }
            else if (found == CheckType.Bingo)
            {
                result.matchedBingoBoardInfo[index] = line;
                Array.ForEach(line, cell => result.finalBingoBoard[cell] = true);
            }
        }

        return result;
    }

    public static CheckType CheckBoard(IReadOnlyList<Cell1053> board, int[] answer) => answer.Count(cell => board[cell].CurrentType != CellType.Empty) switch
    {
        BingoFeature1053.BINGOLINE_SIZE => CheckType.Bingo,
        BingoFeature1053.BINGOLINE_SIZE - 1 => CheckType.Expect,
        _ => CheckType.None,
    };
}
