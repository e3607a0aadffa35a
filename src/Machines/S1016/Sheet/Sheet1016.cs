/*
 * Holds the rules of the machine as data: symbol ids, reel strips, pays, lines, free spin choices
 * and the texts that explain them. The game's outcomes and its looks both read these constants, so
 * ids, set names and slots in the extras have one source. Much of it is tied by position, above
 * all the choices and their reel sets, and the pictures and their enchanted forms. Enchanted and
 * Plain convert between those two forms by offset alone.
 */
namespace Pelmora.Contract;

/// <summary>Fairy rings enchant winning pictures. Free spins come in three kinds, in all of which every picture is enchanted.</summary>
public static class Sheet1016
{
    /// <summary>
    /// Ids 1 to 4 are letters, 5 to 10 pictures, 11 the scatter, 12 to 17 the enchanted pictures
    /// and 18 the wild. The enchanted ones must keep the order of the pictures and end right before
    /// the wild, since Plain takes every id from 12 up to the wild as enchanted. A seventh picture
    /// would therefore move the scatter and all that follows.
    /// </summary>
    public const int FirstPicture = 5, LastPicture = 10, Scatter = 11, FirstEnchanted = 12, Wild = 18;

    /// <summary>An enchanted picture pays so many times as much.</summary>
    public const int EnchantedFactor = 3;

    /// <summary>The only choice without mirrored reels.</summary>
    public const int HighChoice = 2;
    /// <summary>
    /// These name the scenarios below and are also what Outcomes1016 compares with the wanted
    /// scenario and marks on a round, so both sides must use the constants.
    /// </summary>
    public const string NewRings = "new rings", Enchant = "enchantment";

    /// <summary>The counts and the index of the one that is won follow only when free spins become more.</summary>
    public static readonly ExtraSlot Rings = new(0), Upgrades = new(1), PickCounts = new(2, 3), PickedCount = new(5);
    /// <summary>
    /// The three counts fill the extras from slot 2 to 4, with the index of the won one in slot 5;
    /// a fourth count would need both slots moved and another weight in Outcomes1016. The reels are
    /// counted from 0, so these are the middle three, and the first of them is the one that is
    /// copied onto the others.
    /// </summary>
    public static readonly int[] ExtraSpinCounts = [2, 3, 5], MirroredReels = [1, 2, 3];

    /// <summary>The reel set of each choice.</summary>
    public static readonly string[] ChoiceSets = ["Both", "Cloned", "High"];

    /// <summary>
    /// The main set comes first and has no name; the others follow in the order of ChoiceSets,
    /// which is also that of the free spin choices, so choice 1 is "Mirror Reels" with the strips
    /// of "Cloned". The pays of enchanted pictures are written out as three times the plain ones:
    /// Pony has 30, 70, 200 and Unicorn 90, 210, 600. Changing a pay or the factor means changing
    /// both rows. ExtrasLength covers only the two masks, as the slots of a pick are appended when
    /// there is one.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1016,
        Name = "Fairy Ring",
        UnlockLevel = 12,
        Sets =
        [
            new ReelSetSheet
            {
                // Five columns by three rows make 15 cells, which the ring masks number from 0 to
                // 14; the choice sets keep this size. The strips here hold only plain pictures,
                // since rings enchant them later, while those of the choices hold only enchanted
                // ones. "High" also leaves out the letters 1 to 4. In all four sets the first
                // strip has no wild, so a line can't begin with one there.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "2,8,6,10,6,2,9,6,8,7,2,4,9,5,11,7,1,6,5,3,10,7,1,7,6,1,3,2,8,4,3,11,5,8,7,5,6,8,9,5,3,9,5,10,4,1,4",
                    "8,10,5,4,5,11,7,1,3,2,8,5,6,1,18,2,3,5,4,5,18,9,6,10,7,8,1,8,6,11,1,6,4,2,4,2,6,3,7,9,3,18,9,7,10,5,7,8,6,9",
                    "7,4,8,3,5,7,4,9,6,10,3,1,2,6,3,5,7,5,18,8,4,6,5,4,1,11,3,9,2,18,2,1,6,8,18,9,7,5,1,5,8,6,8,2,10,7,9,6,10",
                    "3,4,18,9,5,6,1,4,11,5,6,1,7,2,10,4,2,6,8,5,2,8,5,11,18,6,7,5,9,3,1,10,8,4,5,7,6,1,8,3,8,6,7,3,9,7,18,10,9,2",
                    "6,5,11,9,7,9,18,3,7,9,8,7,8,2,6,9,3,18,5,7,1,11,10,2,7,3,4,5,2,3,5,2,1,5,8,6,5,6,1,6,4,18,6,10,4,10,8,4,1,8",
                ],
            },
            new ReelSetSheet
            {
                Name = "Both",
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "13,11,13,12,13,14,1,3,17,15,14,16,2,1,13,17,13,16,4,13,15,17,12,15,17,14,2,15,13,15,3,2,14,12,17,15,12,2,13,2,4,14,12,13,16",
                    "1,15,13,12,1,17,13,14,13,14,16,3,2,11,3,13,14,4,12,16,12,16,15,13,12,15,14,2,17,12,14,12,16,2,15,4,17,15,14,12,14,3,14,12,18,16",
                    "16,14,17,12,13,15,12,14,13,15,17,13,12,14,18,4,13,17,12,1,13,3,2,16,12,14,16,3,14,15,16,4,13,14,17,16,17,12,2,11,15,1,15,12,13,15",
                    "12,13,17,16,14,11,15,12,17,12,17,12,13,3,15,13,14,17,14,12,15,16,2,3,14,15,12,13,16,15,12,16,18,2,4,1,13,1,17,14,13,15,14,4,13,16",
                    "2,15,4,12,14,3,12,13,12,15,1,11,13,15,16,3,2,12,18,13,17,15,13,1,12,13,2,17,2,4,17,14,1,13,16,12,16,17,12,15,17,14,12,13,16,17",
                ],
            },
            new ReelSetSheet
            {
                Name = "Cloned",
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "3,2,13,4,12,13,2,4,1,4,1,14,15,13,17,2,15,2,12,16,3,2,1,3,1,16,15,11,3,17,13,4,3,12,3,14,15,1,14,4,2,12,2,1,14,13,17,12,4",
                    "2,1,3,15,1,13,17,4,16,3,2,13,12,15,16,3,14,2,17,13,4,2,1,12,3,2,11,14,18,1,4,14,16,3,4,13,1,12,14,4,3,17,2,12,4,16,13,12,15,1",
                    "14,13,12,2,3,4,12,3,12,2,14,15,12,13,1,2,16,1,17,3,15,11,1,4,15,3,4,14,1,4,17,3,1,14,17,1,13,12,16,4,2,13,2,4,13,2,18,3,16,15",
                    "3,17,2,14,15,3,17,1,3,13,12,2,1,13,16,2,13,1,2,4,14,4,3,2,1,4,12,15,16,12,18,12,1,14,13,1,15,4,15,16,3,2,3,4,11,12,4,17,14,13",
                    "14,15,12,1,13,1,2,13,12,1,13,4,12,2,17,2,4,3,2,3,4,2,14,11,2,16,3,4,17,15,3,14,12,1,13,4,16,1,15,16,3,1,14,12,3,15,13,4,18,17",
                ],
            },
            new ReelSetSheet
            {
                Name = "High",
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "15,14,13,14,12,14,17,13,12,13,12,14,12,13,14,17,12,13,15,14,17,12,15,12,14,13,14,16,12,16,11,12,13,14,12,14,16,13,16,15,12,17,14",
                    "15,16,13,16,12,14,15,13,17,14,15,13,12,16,14,13,12,15,12,16,13,18,15,13,15,16,13,14,17,14,13,15,12,17,16,15,12,11,16,17,18,12,15,17,12",
                    "15,16,15,12,14,16,12,13,12,16,17,16,13,15,12,15,16,14,12,16,18,17,13,12,18,13,16,15,14,13,12,15,14,13,17,13,12,15,12,16,11,16,12,13,17",
                    "15,13,14,13,15,14,13,15,14,18,12,14,13,12,13,15,14,12,15,14,16,12,16,17,16,17,14,11,14,16,18,17,16,14,13,16,17,14,13,12,16,14,17,13,16",
                    "17,18,13,15,12,17,13,12,16,12,15,17,12,17,15,17,15,16,13,17,12,17,11,17,12,14,12,13,15,16,13,17,13,12,16,14,16,13,14,13,15,13,12,18,14",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Jack") { Pays = [0, 0, 5, 15, 40] },
            new(2, "Queen") { Pays = [0, 0, 5, 15, 40] },
            new(3, "King") { Pays = [0, 0, 8, 20, 50] },
            new(4, "Ace") { Pays = [0, 0, 8, 20, 50] },
            new(5, "Sprout") { Pays = [0, 0, 10, 30, 60] },
            new(6, "Pebble") { Pays = [0, 0, 12, 30, 70] },
            new(7, "Caterpillar") { Pays = [0, 0, 15, 35, 90] },
            new(8, "Chick") { Pays = [0, 0, 15, 45, 120] },
            new(9, "Frog") { Pays = [0, 0, 20, 50, 150] },
            new(10, "Pony") { Pays = [0, 0, 30, 70, 200] },
            new(Scatter, "Fairy", SymbolKinds.Scatter),
            new(12, "Rose") { Pays = [0, 0, 30, 90, 180] },
            new(13, "Jewel") { Pays = [0, 0, 36, 90, 210] },
            new(14, "Butterfly") { Pays = [0, 0, 45, 105, 270] },
            new(15, "Swan") { Pays = [0, 0, 45, 135, 360] },
            new(16, "Prince") { Pays = [0, 0, 60, 150, 450] },
            new(17, "Unicorn") { Pays = [0, 0, 90, 210, 600] },
            new(Wild, "Toadstool", SymbolKinds.Wild),
        ],
        Lines =
        [
            "00000", "11111", "22222", "10101", "11011", "01010", "10001", "22122", "21212", "00100",
            "21012", "11211", "01110", "01210", "12121", "21112", "12221", "00012", "21000", "01222",
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 1], Choices = [new("Both Spells", 5), new("Mirror Reels", 10), new("High Magic", 15)] },
        ExtrasLength = Upgrades.End,
        LeavesStrips = true,
        Features =
        [
            new("FAIRY RINGS", "Rings grow in the bottom row and rise with every spin. Each bet keeps its own. When a ring catches a winning picture, all pictures of that kind are enchanted.", FirstEnchanted)
            {
                // Tells the rule in order: a ring needs to catch just one Frog, all Frogs turn,
                // and the pay is tripled. X3 is plain text here, so it has to be kept equal to
                // EnchantedFactor.
                Steps = [("RING", "CATCHES A FROG"), ("PRINCE", "EVERY FROG"), ("X3", "THE PAY")],
                Climbs = true,
            },
            new("CHOOSE YOUR FREE SPINS", "3 or more fairies let you choose a spell, and all pictures are enchanted. Mirror Reels makes the 3 middle reels the same; High Magic removes the letters.", Scatter)
            {
                Steps = [("5", "MIRROR, FEW LETTERS"), ("10", "MIRROR REELS"), ("15", "HIGH MAGIC")],
            },
            new("EXTRA SPINS", "With 3 or more fairies in a free spin, pick one of them for more spins.", Scatter) { Steps = [.. ExtraSpinCounts.Select(spins => ($"+{spins}", "SPINS"))] },
        ],
        Scenarios =
        [
            new(1, NewRings) { Passes = ["SpinStopState"] },
            new(2, Enchant) { Passes = ["SpinEndState"] },
            new(3, Scenario.FreeSpins),
            new(4, "pick for extra spins") { First = Scenario.FreeSpins, Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins)], Passes = ["ExtraspinState"] },
            new(5, "big win"),
            new(6, Scenario.NoWin),
        ],
    };

    /// <summary>The higher form of a picture; any other symbol stays what it is.</summary>
    public static int Enchanted(int id) => id is >= FirstPicture and <= LastPicture ? id - FirstPicture + FirstEnchanted : id;

    /// <summary>
    /// The way back from Enchanted: 16 becomes 9, so a Prince is a Frog again. The scatter 11 and
    /// the wild 18 lie outside the range and stay, as do letters and plain pictures, so a whole
    /// grid can be passed through it.
    /// </summary>
    public static int Plain(int id) => id is >= FirstEnchanted and < Wild ? id - FirstEnchanted + FirstPicture : id;
}
