/*
 * Checks the rules of machine 1031 without starting a game: how coins slide along a row, how the
 * outline of chained cells is traced, and which extras are refused. A slide goes through both the
 * client's list of moves and the server's bit mask, so the two cannot drift apart unnoticed.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Machines;
using SlotGame.Machine.S1031;

public sealed class Machine1031Tests
{
    [Theory]
    [InlineData("024", "123")]
    [InlineData("013", "012")]
    [InlineData("014", "012")]
    [InlineData("0134", "0123")]
    [InlineData("0234", "1234")]
    [InlineData("124", "123")]
    [InlineData("023", "123")]
    [InlineData("134", "234")]
    [InlineData("234", "234")]
    public void Client_and_server_slide_a_row_alike(string before, string after)
    {
        List<int> coins = [.. before.Select(column => column - '0')];
        var moves = CoinManager1031.ListMoves(coins).ToList();
        Assert.Equal(after, string.Concat(coins.Except(moves.Select(move => move.From)).Concat(moves.Select(move => move.To)).Order()));
        // Bit n stands for column n: coins in 0, 2 and 4 make 21, and the slid row 1, 2, 3 makes
        // 14.
        Assert.Equal(after.Sum(column => 1 << column - '0'), Outcomes1031.Slide(coins.Sum(column => 1 << column)));
    }

    /// <summary>
    /// A corner is written as x and y, with y rising from the lowest of three rows of five, so cell
    /// 10 starts at 00. A cell that touches the chain just at a corner gets no line, as 6 beside
    /// 10, and a hole adds a line after the bar.
    /// </summary>
    [Theory]
    [InlineData(new[] { 10 }, "00 01 11 10")]
    [InlineData(new[] { 10, 6 }, "00 01 11 10")]
    [InlineData(new[] { 5, 11 }, "01 02 12 11")]
    [InlineData(new[] { 5, 10, 11 }, "00 01 02 12 11 21 20 10")]
    [InlineData(new[] { 0, 1, 2, 5, 7, 10, 11, 12 }, "00 01 02 03 13 23 33 32 31 30 20 10|11 21 22 12")]
    [InlineData(new[] { 0, 1, 2, 3, 5, 8, 10, 11, 12, 13 }, "00 01 02 03 13 23 33 43 42 41 40 30 20 10|11 21 31 32 22 12")]
    [InlineData(new[] { 0, 1, 2, 3, 4, 5, 7, 9, 10, 11, 12, 13, 14 }, "00 01 02 03 13 23 33 43 53 52 51 50 40 30 20 10|11 21 22 12|31 41 42 32")]
    public void The_chain_runs_around_the_cells_and_their_holes(int[] cells, string corners) =>
        Assert.Equal(corners, string.Join('|', ChainController1031.CalculateLinePosition(cells).Select(line => string.Join(' ', line.Select(at => $"{at.x}{at.y}")))));

    [Theory]
    [InlineData(new long[] { 0, 0, 99, 1, 0, -1, 1 }, null)]
    [InlineData(new long[] { 1, 0, 0, 1, 0, -1, 1, 7 }, null)]
    [InlineData(new long[] { 1, 0, 15, 1, 0, -1, 1 }, "a coin fits no grid")]
    [InlineData(new long[] { 1, 0, 0, 1, 0, 4, 1 }, "a coin fits no grid")]
    [InlineData(new long[] { 1, 0, 0, 1, 2, -1, 1 }, "a chained cell has no coin")]
    public void Extras_that_cannot_be_shown_are_refused(long[] extras, string? fault) => Assert.Equal(fault, ChainCoin1031.FindFault(extras));
}
