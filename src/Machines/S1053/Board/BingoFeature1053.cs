/*
 * Keeps the card's cells in step with the server's Extra and turns symbol ids into cell records.
 * InitializeBingoBoard fills the cells from Extra's arrays, which run by cell index; Inspect has
 * the checker count the lines, and ExpectLine and ExpectCell light what its result lists. Lines
 * are numbered alike throughout: 0 to 4 columns, 5 to 9 rows, 10 and 11 diagonals. A result
 * describes the card at the time of the call, so a changed card needs a new Inspect.
 */
namespace SlotGame.Machine.S1053;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

using UpdateInfo = BingoSymbol1053.UpdateInfo;

/// <summary>The bingo card. It mirrors the server's, and finds the lines that are full or nearly so.</summary>
public sealed partial class BingoFeature1053 : Component
{
    public const int BINGOLINE_SIZE = 5, ROWS = 5, COLS = 5, BOARD_SIZE = 25;

    public static readonly (int Row, int Column) WHEEL_TARGET = (2, 2);

    public CellGroup1053 cellGroup;
    public BingoReward1053 bingoReward;
    public BingoEffectManager1053 bingoEffectManager;
    public PopupManager1053 popupManager;
    public ExtraManager1053 extraManager;
    public DirectPayManager1053 directPayManager;
    public TrailManager1053 trailManager;
    public Transform[] bingoLineIndexPositions = [];
    public SoundPlayer sfxLineExpect;

    Extra Extra => extraManager.extra;

    /// <summary>
    /// This and the two range checks below depend on the order of the enum's values: each tests
    /// only the first and last of its group.
    /// </summary>
    public static bool IsJackpotSymbol(long id) => id is >= (long)BingoSymbolType.Grand and <= (long)BingoSymbolType.Mini;

    public static bool IsMiniGameSymbol(long id) => id is >= (long)BingoSymbolType.Red and <= (long)BingoSymbolType.Green;

    public static bool IsDirectPaySymbol(long id) => id is >= (long)BingoSymbolType.DirectPay1 and <= (long)BingoSymbolType.DirectPay8;

    public static bool IsWheelSymbol(long id) => id == (long)BingoSymbolType.Wheel;

    /// <summary>The cell's column, its row, and its diagonal or -1.</summary>
    public static int[] JudgeBingoLineIndexByCell(int row, int col) => [col, row + COLS, row == col ? 10 : row + col == COLS - 1 ? 11 : -1];

    public Cell1053 GetCell(int cellIndex) => cellGroup.GetCell(cellIndex);

    public Vector3 GetBingoLinePosition(int bingoLineIndex) => bingoLineIndexPositions.ElementAtOrDefault(bingoLineIndex)?.Position ?? Vector3.Zero;

    /// <param name="baseLineBet">Negative for the one in force.</param>
    public void InitializeBingoBoard(InitializeBingoSymbolType initBingoSymbolType, long baseLineBet)
    {
        bool isNormal = initBingoSymbolType == InitializeBingoSymbolType.Normal;
        long[] ids = isNormal ? Extra.randomBingoSymbolID : Extra.freeEndRestoreBingoBoard1;
        long[] multiples = isNormal ? Extra.directPayMultiple : Extra.freeEndRestoreBingoBoard2;
        long lineBet = baseLineBet < 0 ? directPayManager.LineBet : baseLineBet;
        for (int i = 0; i < BOARD_SIZE; i++)
        {
            // A multiple of 3 at a line bet of 200 gives 600 coins.
            long coins = multiples[i] * lineBet, standard = Extra.standardRewardBingoBoard[i];

            // A mini game that has been played has its win in place of its symbol. The games of a free card are nothing to the restored one.
            bool isPlayedGame = isNormal && IsMiniGameSymbol(standard) && !IsMiniGameSymbol(ids[i]);
            // A played game keeps the symbol of the standard card and carries ids[i], then its
            // win, plus the coins. Otherwise coins of 1 or more replace the amount from RecordOf,
            // and with none that amount stands.
            UpdateInfo info = isPlayedGame ? new((BingoSymbolType)standard, ids[i] + coins)
                : coins >= 1 ? RecordOf(ids[i]) with { addCoins = coins }
                : RecordOf(ids[i]);
            // Empty records are skipped and don't clear a cell, so a used card has to go through
            // ClearBingoBoard first.
            if (Cell1053.JudgeCellType(info) != CellType.Empty)
                GetCell(i).InitializeBingoSymbol(info, false);
        }
    }

    public void ClearBingoBoard()
    {
        ClearCellExpect();
        HideDimmed();
        cellGroup.LoopCell(cell =>
        {
            cell.RemoveSymbol();
            cell.NotBingo();
        });
    }

    public void ClearCellExpect() => bingoEffectManager.ClearCellExpect();

    public BingoResult Inspect(long lineBet)
    {
        BingoResult result = BingoChecker1053.Check(cellGroup.cellList);
        result.lineBet = lineBet;
        return result;
    }

    /// <summary>Lights the expected lines that pass one of the cells, or all of them, and tells whether there were any.</summary>
    public bool ExpectLine(BingoResult bingoResult, List<Cell1053>? trailTargetCellList)
    {
        int[] lines = [.. trailTargetCellList?.SelectMany(cell => JudgeBingoLineIndexByCell(cell.coordinate.Row, cell.coordinate.Column))
            .Intersect(bingoResult.expectBingoLineIndexList) ?? bingoResult.expectBingoLineIndexList];
        foreach (int line in lines)
            bingoEffectManager.ExpectLine(line, GetBingoLinePosition(line));
        if (lines.Length > 0)
            sfxLineExpect.Play();
        return lines.Length > 0;
    }

    public void ExpectCell(BingoResult bingoResult, bool isEnter) => bingoEffectManager.ExpectCell(bingoResult.expectCellList, isEnter);

    /// <summary>
    /// Jackpots, mini games and the wheel keep their symbol. Other ids become None, with the bomb's
    /// pay as coins; a negative pay counts as 0, like an id that is no bomb.
    /// </summary>
    UpdateInfo RecordOf(long id) => IsJackpotSymbol(id) || IsMiniGameSymbol(id) || IsWheelSymbol(id)
        ? new((BingoSymbolType)id)
        : new(BingoSymbolType.None, IsDirectPaySymbol(id) ? Math.Max(0, directPayManager.GetDirectPay($"{id}")) : 0);
}
