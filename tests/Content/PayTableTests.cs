/*
 * Compares the amounts written in the pay tables with what the server's PayTable pays for the same
 * symbols. PrizesOf gathers the prize texts from a machine's pages, and PayFor lays out a winning
 * board and lets the server's code price it. A second test holds the prizes of certain features
 * against fixed texts.
 */
namespace Pelmora.Content.Tests;

using Keltro.Game;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Machines;
using SlotGame.Machine;

public sealed class PayTableTests : ContentTest
{
    /// <summary>Uneven, so that a credit isn't a whole number of coins; low enough for all pays to be written in full.</summary>
    const long Bet = 977;

    /// <summary>
    /// Sheets where no symbol pays for three of a kind are left out.
    /// </summary>
    public static TheoryData<int> Machines => [.. MachineSheets.All.Where(sheet => sheet.Symbols.Any(symbol => symbol.PayFor(3) > 0)).Select(sheet => sheet.Id)];

    [Theory, MemberData(nameof(Machines))]
    public void A_machine_pays_the_coins_that_its_pay_table_tells(int id)
    {
        MachineSheet sheet = MachineSheets.Find(id)!;
        PaytablePrize[] prizes = PrizesOf(sheet);
        int found = 0;
        foreach (SymbolSheet symbol in sheet.Symbols)
            for (int count = 1; count <= symbol.Pays.Length; count++)
                if (Array.Find(prizes, prize => prize.Name == $"{symbol.Id} {count}x") is { } prize)
                {
                    prize.Show(Bet);
                    Assert.Equal($"{PayFor(sheet, symbol, count):#,##0}", prize.text.Content);
                    found++;
                }
        // Skipping could otherwise hide a change of names that leaves nothing to compare.
        Assert.True(found >= 5);
    }

    /// <summary>
    /// The expected texts hold for the given bet only: 300K for the first is 300 times a bet of
    /// 1,000.
    /// </summary>
    [Theory]
    [InlineData(1013, "GRAND", 1_000, "300K")]
    [InlineData(1020, "MINI", 6_000, "60K+")]
    [InlineData(1030, "COINS PER POINT", 1_000, "50")]
    [InlineData(1037, "REELS READ 5 00 2", 1_000, "500,200")]
    [InlineData(1039, "COINS PER POINT", 1_000, "200")]
    [InlineData(1043, "COINS PER POINT", 1_000, "10")]
    [InlineData(1055, "HIGHEST BILL", 1_000, "100,000")]
    [InlineData(1058, "3 HITS", 1_000, "1K")]
    [InlineData(1068, "COINS", 1_000, "500")]
    public void Features_tell_their_prizes_in_coins(int id, string name, long bet, string shown)
    {
        PaytablePrize prize = PrizesOf(MachineSheets.Find(id)!).First(prize => prize.Name == name);
        prize.Show(bet);
        Assert.Equal(shown, prize.text.Content);
    }

    static PaytablePrize[] PrizesOf(MachineSheet sheet) =>
        [.. GamePayTables.PagesOf(sheet).SelectMany(page => page.prizes?.GetComponentsInChildren<PaytablePrize>() ?? [])];

    /// <summary>What so many of them pay on the first line, or on one way, among symbols that pay nothing.</summary>
    static long PayFor(MachineSheet sheet, SymbolSheet symbol, int count)
    {
        int columns = sheet.MainSet.Columns;
        int[] cells = new int[columns * sheet.MainSet.Rows];
        // Without lines the top row is used.
        string line = sheet.Lines.FirstOrDefault() ?? new string('0', columns);
        for (int reel = 0; reel < count; reel++)
            cells[(line[reel] - '0') * columns + reel] = symbol.Id;
        List<SpinData.Pay> wins = [];
        new PayTable(sheet, columns, sheet.Lines).Pay(cells, Bet, wins);
        // Wins on later lines are ignored, and a board that pays nothing throws here.
        return wins.First(win => win.line <= 1).ori;
    }
}
