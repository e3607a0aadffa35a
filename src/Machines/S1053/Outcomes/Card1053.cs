namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1053;

public sealed class Card1053
{
    /// <summary>The jackpot or mini game of each cell, or 0.</summary>
    public int[] Balls { get; set; } = new int[CellCount];

    /// <summary>The coins of each cell, in line bets.</summary>
    public long[] Multiples { get; set; } = new long[CellCount];

    public Card1053 Copy() => new() { Balls = [.. Balls], Multiples = [.. Multiples] };

    public bool IsMarked(int cell) => cell == Centre || Balls[cell] > 0 || Multiples[cell] > 0;

    public bool HasGame(int cell) => Balls[cell] >= FirstGame;

    /// <summary>The cells of all full lines, in the order in which they pay; a cell of two lines comes twice.</summary>
    public List<int> ListPayingCells() => [.. BingoLines.Where(line => Array.TrueForAll(line, IsMarked)).SelectMany(line => line)];

    public void Put(int cell, int symbol)
    {
        if (symbol >= FirstBomb)
            Multiples[cell] += BombPays[symbol - FirstBomb];
        else
            Balls[cell] = symbol;
    }

    public void Clear()
    {
        Array.Clear(Balls);
        Array.Clear(Multiples);
    }

    public long[] ListIds() =>
        [.. Enumerable.Range(0, CellCount).Select(cell => cell == Centre ? Wheel : Balls[cell] > 0 ? Balls[cell] : Multiples[cell] > 0 ? FirstBomb : 0L)];
}
