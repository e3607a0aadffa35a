/*
 * Turns the symbols shown on a grid into a list of wins. The constructor resolves a machine's
 * sheet into arrays indexed by symbol id and into cell lists for the lines, and nothing changes
 * them afterwards. A call to Pay reads the grid along the lines, or column by column when there
 * are none, then adds the scatters. Each win is appended to the caller's list, with its cells as
 * bits of a long, so cell numbers have to stay below 64.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using SlotGame.Machine;

/// <summary>What the symbols of a grid pay: along the lines, or in all ways when a machine has no lines.</summary>
public sealed class PayTable
{
    const SymbolKinds NoLineSymbol =
        SymbolKinds.Scatter | SymbolKinds.Link | SymbolKinds.Bonus | SymbolKinds.Jackpot | SymbolKinds.Blank;

    readonly SymbolSheet[] scatters;
    readonly int[] paying;
    /// <summary>
    /// By symbol id, then by count less one. An id that the sheet skips leaves null here, so grids
    /// may hold only ids of the sheet.
    /// </summary>
    readonly int[][] pays;
    readonly bool[] isWild, isPlain;
    readonly int[] multipliers;
    readonly int[][] lines, linesFromRight;
    readonly int columns, credits;
    /// <summary>
    /// Bit n stands for cell n, counted row by row.
    /// </summary>
    readonly long hiddenCells;
    readonly bool paysBothWays;

    /// <param name="lines">One text per line, as in <see cref="MachineSheet.Lines"/>.</param>
    /// <param name="hiddenCells">Those that no way passes, and on which no scatter counts.</param>
    public PayTable(MachineSheet sheet, int columns, string[] lines, long hiddenCells = 0)
    {
        this.hiddenCells = hiddenCells;
        paysBothWays = sheet.PaysBothWays;
        this.columns = columns;
        credits = sheet.CreditCount;
        int ids = sheet.Symbols.Max(s => s.Id) + 1;
        pays = new int[ids][];
        isWild = new bool[ids];
        isPlain = new bool[ids];
        multipliers = new int[ids];
        foreach (SymbolSheet symbol in sheet.Symbols)
        {
            isWild[symbol.Id] = symbol.Is(SymbolKinds.Wild);
            multipliers[symbol.Id] = symbol.Multiplier;
            isPlain[symbol.Id] = !symbol.Is(NoLineSymbol | SymbolKinds.Wild);
            pays[symbol.Id] = isPlain[symbol.Id] || isWild[symbol.Id] && !symbol.Is(SymbolKinds.Scatter) ? symbol.Pays : [];
        }
        scatters = [.. sheet.Symbols.Where(s => s.Is(SymbolKinds.Scatter) && s.Pays.Length > 0)];
        paying = [.. sheet.Symbols.Where(s => isPlain[s.Id] && s.Pays.Length > 0).Select(s => s.Id)];

        // A wild without pays of its own stands for the best symbol, also when nothing but wilds are on the line.
        int[] best = [.. Enumerable.Range(1, columns).Select(count => paying.Select(id => PayFor(id, count)).DefaultIfEmpty().Max())];
        // Needs the pays of the plain symbols, so it follows the loop above. With pays of 0, 0,
        // 10, 50 and 0, 0, 5, 80 the wild gets 0, 0, 10, 80. A wild that is also a scatter had its
        // line pays emptied and gets these too.
        foreach (SymbolSheet wild in sheet.Symbols.Where(s => isWild[s.Id] && pays[s.Id].Length == 0))
            pays[wild.Id] = best;
        this.lines = [.. lines.Select(CellsOf)];
        linesFromRight = [.. this.lines.Select(way => Enumerable.Reverse(way).ToArray())];
    }

    public void Pay(int[] cells, long bet, List<SpinData.Pay> wins)
    {
        if (lines.Length > 0)
            PayLines(cells, bet, wins, false);
        else
            PayWays(cells, bet, wins);
        if (paysBothWays)
            PayLines(cells, bet, wins, true);
        foreach (SymbolSheet scatter in scatters)
            PayScatter(scatter, cells, bet, wins);
    }

    /// <param name="fromRight">Reads the lines from the last reel. A line that pays both ways and is full pays only from the first.</param>
    public void PayLines(int[] cells, long bet, List<SpinData.Pay> wins, bool fromRight)
    {
        for (int line = 0; line < lines.Length; line++)
        {
            int[] way = (fromRight ? linesFromRight : lines)[line];
            int symbol = -1, run = 0, wildRun = 0;
            // The first plain symbol fixes what the line pays; wildRun grows only while everything
            // before was wild. Wild, wild, A, A, B ends with run 4 for A and wildRun 2.
            for (; run < way.Length; run++)
            {
                int id = cells[way[run]];
                if (isWild[id])
                    wildRun += wildRun == run ? 1 : 0;
                else if (symbol < 0 && isPlain[id])
                    symbol = id;
                else if (id != symbol)
                    break;
            }
            int asSymbol = symbol < 0 ? 0 : PayFor(symbol, run);
            int asWild = wildRun == 0 ? 0 : PayFor(cells[way[0]], wildRun);
            if (asSymbol == 0 && asWild == 0)
                continue;
            // The better reading wins and only its cells are marked and multiplied. A tie goes to
            // the symbol, whose run is at least as long.
            int length = asWild > asSymbol ? wildRun : run;
            if (fromRight && paysBothWays && length == way.Length)
                continue;
            long mask = 0;
            int multiplier = 1;
            for (int i = 0; i < length; i++)
            {
                mask |= 1L << way[i];
                multiplier *= multipliers[cells[way[i]]];
            }
            SpinData.Pay win = Win(line + 1, mask, Math.Max(asSymbol, asWild), bet, multiplier);
            win.r = fromRight ? 1 : 0;
            wins.Add(win);
        }
    }

    void PayWays(int[] cells, long bet, List<SpinData.Pay> wins)
    {
        foreach (int symbol in paying)
        {
            long ways = 1, wildWays = 1, mask = 0;
            int run = 0;
            for (; run < columns; run++)
            {
                int wilds = 0, found = 0;
                for (int cell = run; cell < cells.Length; cell += columns)
                {
                    // Ends the column instead of skipping one cell, so hidden cells have to form
                    // its lower end.
                    if ((hiddenCells >> cell & 1) != 0)
                        break;
                    if (isWild[cells[cell]])
                        wilds += multipliers[cells[cell]];
                    else if (cells[cell] == symbol)
                        found++;
                    else
                        continue;
                    mask |= 1L << cell;
                }
                if (wilds + found == 0)
                    break;
                // One A and one wild in the first column, then a single wild in each of two more,
                // give 2 ways, of which 1 is all wild; A is paid for 1.
                ways *= wilds + found;
                wildWays *= wilds;
            }
            // A way of nothing but wilds belongs to no symbol.
            long pay = PayFor(symbol, run) * (run == 0 ? 0 : ways - wildWays);
            if (pay > 0)
                wins.Add(Win(0, mask, pay, bet));
        }
    }

    void PayScatter(SymbolSheet scatter, int[] cells, long bet, List<SpinData.Pay> wins)
    {
        long mask = Grid.MaskOf(cells, scatter.Id) & ~hiddenCells;
        // More scatters than the table has steps count as its last step, whereas PayFor gives 0
        // beyond the table.
        int pay = scatter.PayFor(Math.Min((int)long.PopCount(mask), scatter.Pays.Length));
        if (pay > 0)
            wins.Add(Win(0, mask, pay, bet));
    }

    SpinData.Pay Win(int line, long mask, long pay, long bet, int multiplier = 1)
    {
        // The division drops fractions before the multiplier applies: pay 20 at bet 100 with 30
        // credits gives 66, and times 3 makes 198, not 200.
        long coins = pay * bet / credits;
        return new SpinData.Pay { line = line, pos = mask, ori = coins, pay = coins * multiplier, mul = multiplier };
    }

    int PayFor(int symbol, int count)
    {
        int[] steps = pays[symbol];
        return count >= 1 && count <= steps.Length ? steps[count - 1] : 0;
    }

    /// <summary>
    /// Each character is the row on its reel, and a dash leaves the reel out. With 4 columns "10-2"
    /// becomes cells 4, 1, 11, so a run continues across the gap and the line is full at 3.
    /// </summary>
    int[] CellsOf(string line) =>
        [.. Enumerable.Range(0, line.Length).Where(reel => line[reel] != '-').Select(reel => (line[reel] - '0') * columns + reel)];
}
