/*
 * Holds the rules and numbers of Lucky Lion Dance that server and client code share: symbols,
 * strips, lines, pays and the places of its extras. Outcomes1063 draws and pays by these
 * constants, and Looks1063 builds the cabinet from the sheet. The scenario names double as the
 * wishes that the server compares, so they are written once as constants. PayOf also serves as the
 * test for a coin, since it gives 0 for every other id.
 */
namespace Pelmora.Contract;

/// <summary>A lion fills the first reel and collects every coin.</summary>
public static class Sheet1063
{
    /// <summary>
    /// LinesInBet must equal the number of Lines below. A coin of 25 line bets therefore pays the
    /// total bet once, and one of 1250 pays it 50 times.
    /// </summary>
    public const int Reels = 5, Lion = 21, FirstCoin = 22, LionPay = 1, LinesInBet = 25;
    /// <summary>
    /// Triggered stands for a lion on the board without a line win, Mystery for one who leaps in
    /// after a line win; 0 means no dance.
    /// </summary>
    public const int Triggered = 1, Mystery = 2;
    public const string LionDance = "lion dance", NudgeUp = "nudge up", NudgeDown = "nudge down", FullLion = "full lion", MysteryLion = "mystery lion", RichLion = "rich lion";

    /// <summary>In line bets, from the first coin on.</summary>
    public static readonly long[] CoinPays = [25, 50, 75, 125, 250, 1250];

    /// <summary>
    /// The 15 places are 5 reels times 3 rows, one for each cell, in the same order as the symbols.
    /// </summary>
    public static readonly ExtraSlot Trigger = new(4), ExtraCoins = new(9, 15);

    /// <summary>
    /// Static fields are set in the order they are written, so CoinPays and ExtraCoins have to stay
    /// above the sheet that reads them.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1063,
        Name = "Lucky Lion Dance",
        UnlockLevel = 45,
        Sets =
        [
            new ReelSetSheet
            {
                // Only the first strip has lions, three in a row to fill its three rows, and it
                // has neither coins nor wilds. The coin of 250 is on the second and fourth strips,
                // the one of 1250 on the third and fifth.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "1,4,5,5,4,9,5,1,8,8,3,8,3,9,5,2,8,8,21,21,21,7,7,2,9,3,6,7,6,9,6,7,6,9,4,6,4,2,7",
                    "8,6,12,7,4,6,9,22,7,5,3,3,23,22,4,4,8,9,12,6,8,2,8,24,3,5,2,1,22,25,5,7,6,1,12,6,7,2,4,23,9,9,7,5,26,8,9",
                    "4,7,12,5,4,9,7,22,9,2,5,8,23,22,1,9,4,5,12,3,6,6,8,24,7,6,8,2,22,25,2,5,3,9,12,3,8,9,1,23,6,7,8,6,27,7,4",
                    "8,9,12,7,2,6,6,22,3,7,6,9,23,22,1,5,7,8,12,5,4,6,8,24,1,3,9,3,22,25,7,2,4,6,12,9,5,8,9,23,8,7,2,4,26,4,5",
                    "8,9,12,2,6,4,8,22,6,3,1,5,23,22,9,9,2,7,12,6,8,8,7,24,7,5,3,4,22,25,8,4,7,9,12,6,9,7,3,23,6,1,5,2,27,4,5",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Dragon") { Pays = [0, 0, 55, 185, 690] },
            new(2, "Drum") { Pays = [0, 0, 35, 115, 370] },
            new(3, "Envelope") { Pays = [0, 0, 30, 90, 230] },
            new(4, "Firecracker") { Pays = [0, 0, 25, 70, 185] },
            new(5, "Tangerine") { Pays = [0, 0, 20, 55, 140] },
            new(6, "Ace") { Pays = [0, 0, 12, 30, 90] },
            new(7, "King") { Pays = [0, 0, 12, 30, 90] },
            new(8, "Queen") { Pays = [0, 0, 7, 25, 70] },
            new(9, "Jack") { Pays = [0, 0, 7, 25, 70] },
            new(12, "Ingot", SymbolKinds.Wild),
            new(Lion, "Lion", SymbolKinds.Scatter),
            .. CoinPays.Select((pay, i) => new SymbolSheet(FirstCoin + i, $"Coin {pay}", SymbolKinds.Bonus) { Text = $"{pay}" }),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "11211", "11011", "20202", "01010", "22022",
            "12210", "22100", "00100", "10001", "21212", "10012", "01110", "10101", "00122", "02020",
            "21112", "12121", "00200", "12221", "22122",
        ],
        ExtrasLength = ExtraCoins.End,
        FeaturePays = [new(LionPay, LionDance)],
        Introductions = [(12, "Substitutes for other symbols."), (Lion, "On the first reel he collects all coins.")],
        Features =
        [
            new("LION DANCE", "A lion on the first reel moves until he fills it, throws more coins onto the reels, and collects them all. He may also leap in after any line win.", Lion)
            {
                Steps = [("1", "LION ON REEL 1"), ("+", "MORE COINS"), ("ALL", "COINS PAY")],
                Climbs = true,
            },
            new("COINS", "A coin pays by its number when the lion collects it.", FirstCoin)
            {
                Steps = [.. CoinPays.Select((pay, i) => (new StepValue("", pay / (double)LinesInBet) { Symbol = FirstCoin + i }, "COINS"))],
            },
        ],
        Scenarios =
        [
            .. ((string[])[NudgeUp, NudgeDown, FullLion, RichLion]).Select((name, i) => new ScenarioSheet(i + 1, name) { Passes = ["LionDanceState"] }),
            new(5, MysteryLion) { Passes = ["LionDanceState"] },
            new(6, "big win"),
            new(7, Scenario.NoWin),
        ],
    };

    /// <summary>In line bets; 0 for other symbols.</summary>
    public static long PayOf(long id) => id >= FirstCoin && id < FirstCoin + CoinPays.Length ? CoinPays[id - FirstCoin] : 0;

    /// <summary>
    /// Checks the length before any coin is read. An entry of 0 is an empty cell; 22 to 27 are
    /// coins, and another positive id such as 21 is a fault.
    /// </summary>
    public static string? FindExtrasFault(long[]? extras) =>
        extras is null || extras.Length < ExtraCoins.End ? "extras are missing"
        : ExtraCoins.AllIn(extras).Any(id => id > 0 && PayOf(id) == 0) ? "an extra coin is no coin"
        : null;
}
