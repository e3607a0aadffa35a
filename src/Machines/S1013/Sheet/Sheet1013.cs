/*
 * Describes the game as data: symbols, strips, pays, help pages and test scenarios, together with
 * the numbers that the machine's code shares. The place of an entry in Prizes is its jackpot kind,
 * which also sets the scenario numbers 5 to 8, and the weights add up to 100. Multipliers has to
 * stay in rising order, since the help takes its ends as smallest and largest and SlotMachine1013
 * picks a chest's look by position. GoalOf rises by 10 a level, from 50 at level 1 to 150 at level
 * 11, and is 500 from level 12 on.
 */
namespace Pelmora.Contract;

/// <summary>Nine single cells. Chests stick through respins; corals let the player's sea grow, which ends in a pick of bubbles.</summary>
public static class Sheet1013
{
    /// <summary>
    /// These ids recur as plain numbers in the strips, and the chest's as text in
    /// SlotMachine1013.BONUS_SYMBOL_ID, so a change here has to be made there too. The corals take
    /// consecutive ids, 1 to 3.
    /// </summary>
    public const int FirstCoral = 1, Corals = 3, Wild = 10, Chest = 11, Scatter = 12;
    /// <summary>
    /// Cells is the 3 by 3 grid and sizes ChestValues. ChestsNeeded and TopLevel also appear in the
    /// help texts, which follow them by themselves. OpenBet is the lowest bet for the scenarios
    /// that need corals, as the lowest bet of all collects none.
    /// </summary>
    public const int Cells = 9, ChestsNeeded = 4, OpenBet = 1, TopLevel = 12, TopGoal = 500, ChestPay = 1, PickPay = 2;
    /// <summary>
    /// Chests and Pick name both a feature pay and a scenario, and other scenarios refer to them,
    /// so each name is kept in one place.
    /// </summary>
    public const string Chests = "chests", FullChests = "nine chests", Pick = "pick", TopPick = "pick in the full sea", RespinSet = "respins";

    /// <summary>
    /// Positions in the extra values sent with a result, which must not overlap: chests take 0 to
    /// 8, one for each cell, and the coral counts 11 to 13.
    /// </summary>
    public static readonly ExtraSlot ChestValues = new(0, Cells), SeaLevel = new(9), CoralLevel = new(10), CoralCounts = new(11, Corals), LeastBet = new(14);
    /// <summary>
    /// One amount for each kind, at 16 to 19. ExtrasLength is read from the end of this slot, so a
    /// slot placed behind it has to take over that role.
    /// </summary>
    public static readonly ExtraSlot JackpotKind = new(15), JackpotCoins = new(16, 4);

    /// <summary>What a chest can hold, in total bets.</summary>
    public static readonly long[] Multipliers = [1, 2, 3, 5, 7, 10, 20, 30, 50, 100];

    /// <summary>By kind: average bets for a goal of a hundred corals. They grow with the goal.</summary>
    public static readonly (string Name, int Bets, int Weight)[] Prizes = [("Grand", 300, 1), ("Major", 60, 8), ("Minor", 20, 31), ("Mini", 10, 60)];

    /// <summary>
    /// Symbol ids in reel order. Chests fill 4 of these 38 stops, against 3 of 16 on the respin
    /// strip, which also has no scatter.
    /// </summary>
    static readonly string[] mainStrips =
    [
        "4,1,5,11,4,2,6,10,5,3,4,7,11,1,5,8,4,2,12,6,3,9,11,5,4,1,7,2,10,3,6,11,4,5,8,12,6,7",
    ];

    /// <summary>
    /// State names as text. The first two are coroutines of SlotMachine1013, so renaming those
    /// means changing the text here, which the compiler does not check.
    /// </summary>
    static readonly string[] chestStates = ["BonusStartState", "BonusResultState"], pickStates = ["SeaUpgradeState", "PickBonusState"];

    /// <summary>
    /// Static fields are set in the order they are written, so this has to stay below the strips,
    /// state names, slots, multipliers and prizes it reads; above them it would find them still
    /// null or empty.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1013,
        Name = "Kelp Garden",
        UnlockLevel = 7,
        Sets =
        [
            new() { Columns = 3, Rows = 3, SingleCells = true, Strips = mainStrips },
            new() { Name = RespinSet, Columns = 3, Rows = 3, SingleCells = true, Strips = ["11,4,1,5,7,11,6,2,8,4,11,3,9,5,10,6"] },
        ],
        Symbols =
        [
            new(FirstCoral, "Red Coral") { Pays = [0, 0, 14] },
            new(2, "Violet Coral") { Pays = [0, 0, 14] },
            new(3, "Golden Coral") { Pays = [0, 0, 14] },
            new(4, "Shell") { Pays = [0, 0, 8] },
            new(5, "Shrimp") { Pays = [0, 0, 10] },
            new(6, "Crab") { Pays = [0, 0, 18] },
            new(7, "Puffer") { Pays = [0, 0, 25] },
            new(8, "Turtle") { Pays = [0, 0, 50] },
            new(9, "Octopus") { Pays = [0, 0, 120] },
            new(Wild, "Angelfish", SymbolKinds.Wild) { Pays = [0, 0, 300] },
            new(Chest, "Chest", SymbolKinds.Bonus),
            new(Scatter, "Pearl", SymbolKinds.Scatter),
        ],
        Lines = ["111", "000", "222", "012", "210"],
        FreeSpins = new() { Counts = [0, 0, 8], Multiplier = 3, Multiplied = "Line wins" },
        Respins = new() { Chance = 0 },
        HitRate = (0.1, 0.45),
        ExtrasLength = JackpotCoins.End,
        FeaturePays = [new(ChestPay, Chests), new(PickPay, Pick)],
        Features =
        [
            new("CHEST RESPINS", $"{ChestsNeeded} or more chests stay while the other cells respin, and every new one brings another respin. Then all chests pay. They are richer at the lowest bet, which collects no corals.", Chest)
            {
                // Reads 1 and 100, the two ends of the list.
                Steps = [(Multipliers[0], "SMALLEST CHEST"), (Multipliers[^1], "LARGEST CHEST")],
            },
            new("YOUR SEA", $"Above the lowest bet, you collect every coral, except during chest respins. Fill all three counters to bring new fish and corals to your sea, through {TopLevel} levels.", FirstCoral),
            new("BUBBLE JACKPOT", "Full counters start the pick: pop bubbles until 3 match. Jackpots are based on your average bet and grow with the number of corals you need. For 100 corals:", FirstCoral + 2)
            {
                Steps = [.. Prizes.Reverse().Select(prize => (prize.Bets, prize.Name.ToUpperInvariant()))],
            },
        ],
        Scenarios =
        [
            new(1, Chests) { Passes = chestStates, Lasts = true },
            new(2, Pick) { Passes = pickStates, LowestBet = OpenBet },
            new(3, Scenario.FreeSpins)
            {
                Then =
                [
                    new(ScenarioMoment.FreeSpin, Scenario.NoWin), new(ScenarioMoment.FreeSpin, Scenario.NoWin), new(ScenarioMoment.FreeSpin, Chests),
                    new(ScenarioMoment.FreeSpin, Pick), new(ScenarioMoment.LastFreeSpin, Chests),
                ],
                Passes = [.. Scenario.StatesOf(Scenario.FreeSpins), .. chestStates, "PickBonusState"],
                LowestBet = OpenBet,
            },
            new(4, FullChests) { First = Chests, Then = [new(ScenarioMoment.Respin, FullChests)], Passes = chestStates },
            .. Prizes.Select((prize, kind) => new ScenarioSheet(5 + kind, Scenario.JackpotNamed(prize.Name)) { Passes = ["PickBonusState"], LowestBet = OpenBet }),
            new(9, TopPick) { Passes = ["PickBonusState"], LowestBet = OpenBet },
            new(10, "big win"),
            new(11, Scenario.NoWin),
        ],
    };

    /// <summary>How many of each coral it takes to leave a level.</summary>
    public static int GoalOf(int level) => level >= TopLevel ? TopGoal : 40 + 10 * level;
}
