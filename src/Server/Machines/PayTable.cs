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
    readonly int[][] pays;
    readonly bool[] isWild, isPlain;
    readonly int[][] lines;
    readonly int columns, credits;

    /// <param name="lines">One text per line, as in <see cref="MachineSheet.Lines"/>.</param>
    public PayTable(MachineSheet sheet, int columns, string[] lines)
    {
        this.columns = columns;
        credits = sheet.CreditCount;
        int ids = sheet.Symbols.Max(s => s.Id) + 1;
        pays = new int[ids][];
        isWild = new bool[ids];
        isPlain = new bool[ids];
        foreach (SymbolSheet symbol in sheet.Symbols)
        {
            isWild[symbol.Id] = symbol.Is(SymbolKinds.Wild);
            isPlain[symbol.Id] = !symbol.Is(NoLineSymbol | SymbolKinds.Wild);
            pays[symbol.Id] = symbol.Is(NoLineSymbol) ? [] : symbol.Pays;
        }
        scatters = [.. sheet.Symbols.Where(s => s.Is(SymbolKinds.Scatter) && s.Pays.Length > 0)];
        paying = [.. sheet.Symbols.Where(s => isPlain[s.Id] && s.Pays.Length > 0).Select(s => s.Id)];
        this.lines = [.. lines.Select(CellsOf)];
    }

    public void Pay(int[] cells, long bet, List<SpinData.Pay> wins)
    {
        if (lines.Length > 0)
            PayLines(cells, bet, wins);
        else
            PayWays(cells, bet, wins);
        foreach (SymbolSheet scatter in scatters)
            PayScatter(scatter, cells, bet, wins);
    }

    void PayLines(int[] cells, long bet, List<SpinData.Pay> wins)
    {
        for (int line = 0; line < lines.Length; line++)
        {
            int[] way = lines[line];
            int symbol = -1, run = 0, wildRun = 0;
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
            int length = asWild > asSymbol ? wildRun : run;
            long mask = 0;
            for (int i = 0; i < length; i++)
                mask |= 1L << way[i];
            wins.Add(Win(line + 1, mask, Math.Max(asSymbol, asWild), bet));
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
                    if (isWild[cells[cell]])
                        wilds++;
                    else if (cells[cell] == symbol)
                        found++;
                    else
                        continue;
                    mask |= 1L << cell;
                }
                if (wilds + found == 0)
                    break;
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
        long mask = 0;
        int count = 0;
        for (int cell = 0; cell < cells.Length; cell++)
            if (cells[cell] == scatter.Id)
            {
                mask |= 1L << cell;
                count++;
            }
        int pay = scatter.PayFor(Math.Min(count, scatter.Pays.Length));
        if (pay > 0)
            wins.Add(Win(0, mask, pay, bet));
    }

    SpinData.Pay Win(int line, long mask, long pay, long bet)
    {
        long coins = pay * bet / credits;
        return new SpinData.Pay { line = line, pos = mask, ori = coins, pay = coins, mul = 1 };
    }

    int PayFor(int symbol, int count)
    {
        int[] steps = pays[symbol];
        return count >= 1 && count <= steps.Length ? steps[count - 1] : 0;
    }

    int[] CellsOf(string line) =>
        [.. Enumerable.Range(0, line.Length).Where(reel => line[reel] != '-').Select(reel => (line[reel] - '0') * columns + reel)];
}
