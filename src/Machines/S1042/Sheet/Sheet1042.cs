namespace Pelmora.Contract;

/// <summary>A street party with piñatas that grow together into blocks, and a gauge that leads to a golden one.</summary>
public static class Sheet1042
{
    public const int Scatter = 11, Star = 12, Wild = 13, Pinata = 19;
    public const int GaugeGoal = 10, TopPotStep = 5;

    /// <summary>What the golden block of a super link multiplies its coins by, and the respins that it brings.</summary>
    public const int SuperMultiplier = 5, SuperRespins = 2;

    public const string SuperLink = "super link", Blocks = "blocks", BlockJackpot = "block jackpot", LinkInFreeSpins = "link in free spins", Retrigger = "retrigger";

    /// <summary>Behind these follow the link's blocks, or at its end their prizes.</summary>
    public static readonly ExtraSlot PotStep = new(0), GaugeCount = new(1);

    static readonly JackpotSheet[] jackpots =
    [
        new("Royal", 2500, 10) { Growth = 0.0005 }, new("Grand", 500, 9) { Growth = 0.0005 }, new("Mega", 150, 8), new("Major", 60, 7), new("Minor", 25, 6), new("Mini", 10, 5),
    ];

    static readonly string[] link = Scenario.StatesOf(Scenario.Link), free = Scenario.StatesOf(Scenario.FreeSpins);

    public static readonly MachineSheet Sheet = new()
    {
        Id = 1042,
        Name = "Piñata Parade",
        UnlockLevel = 26,
        Sets =
        [
            new ReelSetSheet
            {
                Columns = PinataBlocks.Columns,
                Rows = PinataBlocks.Rows,
                Strips =
                [
                    "19,8,1,9,6,1,3,11,7,1,8,3,6,9,11,3,1,2,6,4,3,11,2,3,4,2,1,5,9,9,2,5,3,1,6,19,19,19,8,2,5,1,8,11,4,5,9,3,1,12,12,1,3,4,1,3,12,2,5,3,6,5",
                    "12,12,1,2,8,3,2,6,5,3,19,8,3,4,1,3,4,5,19,19,3,1,9,4,3,7,5,13,13,6,2,3,8,9,6,5,13,3,2,7,1,2,6,1,19,19,19,5,6,7,3,8,1,2,12,8,3,4,2,6,1,3",
                    "11,2,8,7,1,4,19,7,1,2,5,4,12,12,3,1,9,7,1,11,8,2,7,8,2,13,13,3,7,6,3,8,11,3,4,5,6,7,11,6,2,3,1,4,12,1,9,8,3,9,19,19,19,3,1,4,7,13,3,7,8,2",
                    "19,19,19,6,3,2,6,5,1,2,5,12,4,2,3,8,6,2,3,12,12,6,3,1,6,8,2,1,19,8,1,3,2,6,7,3,13,13,5,1,2,5,1,3,6,19,19,4,6,8,7,2,3,4,13,3,1,9,8,1,4,9",
                    "19,3,5,2,9,3,13,13,9,1,6,9,7,11,4,3,5,2,4,12,6,4,1,6,9,11,2,1,8,3,7,11,3,2,5,1,3,12,12,5,4,2,6,8,19,19,19,4,7,1,8,4,13,2,3,8,2,11,3,4,7,3",
                ],
                FreeStrips =
                [
                    "11,3,2,6,8,1,19,2,1,8,5,9,11,8,2,6,1,4,19,19,5,1,3,2,5,9,9,8,6,2,3,6,19,19,19,1,2,4,6,3,11,2,5,1,7,3,11,6,5,4,3,12,1,3,5,4,12,12,3,1,5,7",
                    "13,13,13,13,13,13,2,9,3,1,2,6,12,5,4,6,7,2,5,19,9,3,1,6,7,8,12,12,3,5,6,1,4,2,19,19,19,4,7,6,4,5,8,19,19,2,3,6,5,2,9,13,4,5,8,1,4,3,13,13,6,9,4,6,3",
                    "13,13,13,13,13,13,4,3,2,1,19,3,7,1,6,12,12,6,9,3,5,13,7,5,3,2,11,1,2,6,3,11,2,7,6,1,13,13,8,3,2,6,19,19,2,6,7,12,8,4,6,19,19,19,7,6,8,11,6,2,7,11,6,3,7",
                    "19,19,3,4,8,1,2,3,13,13,5,2,3,1,6,4,12,12,8,6,1,3,6,5,19,9,1,5,7,1,5,19,19,19,4,5,6,8,3,7,12,3,6,7,1,5,4,13,5,2,6,8,1,5,13,13,13,13,13,13,9,1,6,2,1",
                    "12,12,1,7,8,1,13,13,13,13,13,13,5,3,1,2,12,3,2,7,9,13,3,6,5,2,11,4,2,9,1,13,13,4,9,5,3,19,19,19,1,9,3,2,11,4,2,9,19,1,5,8,11,6,5,1,11,7,4,1,19,19,6,7,2",
                ],
            },
            new ReelSetSheet
            {
                Name = "link",
                Columns = PinataBlocks.Columns,
                Rows = PinataBlocks.Rows,
                SingleCells = true,
                Strips = ["19,3,7,9,5,8,7,5,6,4,2,5,8,4,7,6,19,1,8,6,3,8,4,6,5,9,1,4,2,7,8,9,19,4,8,1,2,5,4,7,5,6,8,9,6,7,9,19,6,8,5,4,2,6,9,3,4,8,5,9,2,4"],
            },
        ],
        Symbols =
        [
            new(9, "Dancer") { Pays = [0, 0, 60, 250, 800] },
            new(8, "Guitar") { Pays = [0, 0, 50, 150, 500] },
            new(7, "Maracas") { Pays = [0, 0, 30, 100, 300] },
            new(6, "Cactus") { Pays = [0, 0, 25, 80, 250] },
            new(5, "Taco") { Pays = [0, 0, 20, 60, 200] },
            new(4, "Ace") { Pays = [0, 0, 15, 40, 120] },
            new(3, "King") { Pays = [0, 0, 12, 30, 100] },
            new(2, "Queen") { Pays = [0, 0, 10, 30, 80] },
            new(1, "Jack") { Pays = [0, 0, 10, 25, 75] },
            new(Wild, "Wild", SymbolKinds.Wild),
            new(Scatter, "Scatter", SymbolKinds.Scatter),
            new(Star, "Jackpot", SymbolKinds.Jackpot),
            new(Pinata, "Pinata", SymbolKinds.Link) { Text = "FIESTA" },

            // The server never sends these: the screen makes them of the piñatas.
            .. PinataBlocks.Kinds.Skip(1).Select(kind => new SymbolSheet(kind.Id, $"Block {kind.Name}", SymbolKinds.Blank)),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "11011",
            "11211", "01010", "21212", "10101", "12121", "01110", "21112", "00122", "22100", "10121",
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10] },
        Link = new LinkSheet { Set = "link" },
        Jackpots = jackpots,
        ExtrasLength = GaugeCount.End,
        Features =
        [
            new("HOLD AND SPIN", "6 or more piñatas start the Fiesta with 3 spins. Piñatas stay, and each new one brings the 3 spins back. At the end every one bursts and pays.", Pinata),
            new("GROWING BLOCKS", "Piñatas that form an upright pair or a rectangle merge into a block. Blocks of 4 or more cells hold a reel of prizes, with jackpots up to the one shown.", Pinata)
            {
                Steps = [("4", "MINI"), ("6", "MINOR"), ("8-9", "MAJOR"), ("10-12", "MEGA"), ("15", "GRAND")],
                Climbs = true,
            },
            new("SUPER FIESTA", "Every tenth Fiesta starts with a golden block and 2 extra spins. Its coins pay X5: once at your bet, and 4 times at the average bet of the ten. It grows like any other block.", Pinata),
            new("CANDY POT", "Wilds throw candy into the pot, and each Fiesta empties it. How full it looks doesn't change your chances.", Wild),
        ],
        Scenarios =
        [
            new(1, Scenario.Link),
            new(2, SuperLink) { Passes = link, Lasts = true },
            new(3, Blocks) { First = Scenario.Link, Then = [new(ScenarioMoment.LinkSpin, Blocks)], Passes = link },
            new(4, BlockJackpot) { First = Scenario.Link, Then = [new(ScenarioMoment.LinkSpin, BlockJackpot)], Passes = link },
            new(5, Scenario.FullLink),
            new(6, Scenario.FreeSpins),
            new(7, Retrigger) { First = Scenario.FreeSpins, Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins)], Passes = [.. free, "ExtraspinState"] },
            new(8, LinkInFreeSpins) { First = Scenario.FreeSpins, Then = [new(ScenarioMoment.LastFreeSpin, Scenario.Link)], Passes = [.. free, .. link] },
            .. jackpots.Reverse().Select((jackpot, i) => new ScenarioSheet(9 + i, Scenario.JackpotNamed(jackpot.Name)) { Passes = ["HitState"] }),
            new(15, "big win"),
            new(16, Scenario.NoWin),
        ],
    };
}
