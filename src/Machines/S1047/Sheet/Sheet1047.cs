/*
 * Holds the fixed numbers and tables of this slot game, which the round logic and the client both
 * read. Outcomes1047 writes a record's extras through the ExtraSlot fields and SlotMachine1047
 * reads them back through the same fields, so a slot's place and length must mean the same on both
 * sides. Strips, pays, lines, help texts and scenarios come together in one MachineSheet. Its
 * second reel set is derived from the main strips by swapping the diamonds for other symbols.
 * Trail1047 supplies the steps, stages and wild cells of the map.
 */
namespace Pelmora.Contract;

/// <summary>Diamonds fill a gauge that walks a trail of wheels and free spins. Gold scatters become sticky wilds.</summary>
public static class Sheet1047
{
    /// <summary>
    /// The strips name symbols by these ids, and SlotMachine1047 repeats 13, 14, 21, 42 and 10000
    /// as strings, so a new id must be entered there too. StickyWild and Nothing stand on no strip:
    /// the first is held over a cell, and the client puts the second on the reel beneath it.
    /// </summary>
    public const int Diamond = 12, RedScatter = 13, GoldScatter = 14, DoubleScatter = 21, Wild = 41, StickyWild = 42, Nothing = 10000;
    /// <summary>
    /// A spin that takes the gauge from 48 diamonds to 52 fills it, and its record still tells 50.
    /// OpenBet is the one bound in BenefitRanges and the lowest bet of the trail's scenarios.
    /// WheelFactor applies to both rings: stops on 3 and 20 then give 6 spins and 40 average bets.
    /// </summary>
    public const int Goal = 50, OpenBet = 3, Wedges = 8, WheelPay = 1, WheelFactor = 2;
    /// <summary>
    /// A red, a gold and an X2 scatter on the first three reels give 2 * (1 + 1 + 2) = 8 spins.
    /// MegaSpins and EpicSpins are the base at a stage's end: if the wheels before it added 1 and
    /// 4, a mega stage gives 5 + 1 + 4 = 10.
    /// </summary>
    public const int ScatterReels = 3, SpinsPerScatter = 2, MegaSpins = 5, EpicSpins = 6;
    /// <summary>
    /// Values of the Mode slot, where 0 means no free spins. The client casts them straight to
    /// FreeSpinMode, so the numbers must agree with that enum.
    /// </summary>
    public const int ScatterMode = 1, PotMode = 2;
    public const string Wheel = "wheel", DoubleWheel = "double wheel", Mega = "mega spins", Epic = "epic spins", Retrigger = "retrigger", LongRun = "long run";

    /// <summary>The reels of the bets that leave the gauge locked.</summary>
    public const string LockedSet = "without diamonds";

    /// <summary>By stage: its wild cells; which of its steps multiplies, from 0, or -1; and by how much.</summary>
    public static readonly ExtraSlot StageWilds = new(0, Trail1047.Stages), MultiplierSteps = new(5, Trail1047.Stages), Multipliers = new(10, Trail1047.Stages);

    /// <summary>Where the player stands; the free spins that wait at the end of the stage; those that each step shows.</summary>
    public static readonly ExtraSlot StepOrder = new(15), Collected = new(16), StepSpins = new(17, Trail1047.Steps);

    /// <summary>The average bet is a sum of bets over their count.</summary>
    public static readonly ExtraSlot GaugeCount = new(42), GaugeTotal = new(43), BetCount = new(44), BetSum = new(45);

    /// <summary>
    /// StickyMask has one bit per cell, counted as in Trail1047.WildsOf. PotStart is 1 only in the
    /// record of a spin that has filled the gauge. The slots lie back to back, so lengthening one
    /// means moving those after it.
    /// </summary>
    public static readonly ExtraSlot StickyMask = new(46), PotStart = new(47), Mode = new(48);

    /// <summary>Extra spins within, average bets without.</summary>
    public static readonly ExtraSlot InnerValues = new(49, Wedges), OuterValues = new(57, Wedges), InnerStop = new(65), OuterStop = new(66);

    static readonly string[] mainStrips =
    [
        "12,5,2,6,2,4,2,7,3,7,4,13,13,8,6,5,3,9,2,4,8,1,13,5,2,1,5,1,6,2,8,9,12,3,1,4,6,4,7,3,1,3,1",
        "14,6,3,5,2,1,12,6,7,3,5,3,8,13,1,3,4,1,2,41,5,1,9,6,1,8,13,2,9,6,2,4,41,2,4,7,1,4,8,12,2,4,7,3,5",
        "41,1,7,3,4,7,5,14,3,2,5,1,2,8,5,12,4,6,3,7,3,4,12,1,2,8,4,6,9,14,6,2,1,6,4,2,5,41,8,9,1,2,1,3",
        "14,6,4,3,6,2,13,13,1,8,3,6,1,5,12,8,2,5,9,1,41,3,4,2,5,8,7,21,3,9,2,7,4,41,7,2,1,5,1,4,12,6,4,3,2,1",
        "41,1,4,2,6,2,41,7,1,3,5,4,3,13,9,8,4,3,5,21,1,2,6,2,1,4,14,2,5,6,8,7,12,1,4,6,3,7,9,12,5,2,8,1,3",
    ];

    /// <summary>
    /// Without diamonds, as only paid spins collect them. Both reel sets share these strips.
    /// </summary>
    static readonly string[] freeStrips =
    [
        "13,3,2,4,5,4,1,6,4,3,8,2,1,9,6,3,2,6,2,7,5,3,13,13,8,1,3,5,1,7,4,3,7,1,2,9,2,8,5,4,1,6,2,4,1",
        "14,8,4,1,4,7,9,2,5,6,2,41,1,3,2,5,4,8,4,1,7,1,3,13,5,3,7,2,3,5,6,1,4,2,8,41,1,9,2,3,6,1,3,4,2,6",
        "41,6,3,7,4,2,4,2,3,4,2,14,6,5,1,2,5,7,2,1,8,4,8,14,2,6,3,1,5,3,4,1,5,9,7,41,6,2,1,9,3,1,8,3,4,1",
        "14,2,9,1,2,3,1,8,4,3,4,41,8,5,1,7,6,2,5,1,5,4,3,13,13,2,1,6,3,2,3,9,7,4,1,5,41,1,4,3,6,2,6,2,7,8,4",
        "13,4,2,1,3,1,5,9,3,1,4,21,6,2,7,4,5,7,2,1,2,3,4,41,6,1,2,7,3,4,6,9,8,6,2,41,1,3,8,3,1,5,8,4,2,5",
    ];

    static readonly string[] potStates = ["PotBonusState"];

    /// <summary>
    /// Static fields are initialized in the order in which they are written, so this one must stay
    /// below the slots, strips and states that it reads. Placed above mainStrips, it would find
    /// null there and the class would fail to initialize.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1047,
        Name = "Diamond Trail",
        UnlockLevel = 30,
        Sets =
        [
            new() { Columns = 5, Rows = 4, Strips = mainStrips, FreeStrips = freeStrips },
            new() { Name = LockedSet, Columns = 5, Rows = 4, Strips = [.. mainStrips.Select(WithoutDiamonds)], FreeStrips = freeStrips },
        ],
        Symbols =
        [
            new(1, "Jack") { Pays = [0, 0, 8, 20, 52] },
            new(2, "Queen") { Pays = [0, 0, 8, 20, 52] },
            new(3, "King") { Pays = [0, 0, 12, 32, 80] },
            new(4, "Ace") { Pays = [0, 0, 12, 32, 80] },
            new(5, "Mushroom") { Pays = [0, 0, 16, 48, 120] },
            new(6, "Lamp") { Pays = [0, 0, 20, 60, 160] },
            new(7, "Bat") { Pays = [0, 0, 32, 80, 200] },
            new(8, "Crown") { Pays = [0, 0, 40, 100, 240] },
            new(9, "Dragon") { Pays = [0, 0, 48, 140, 360] },
            new(Diamond, "Diamond", SymbolKinds.Bonus),
            new(RedScatter, "Ruby", SymbolKinds.Scatter),
            new(GoldScatter, "Nugget", SymbolKinds.Scatter),
            new(DoubleScatter, "Twin Rubies", SymbolKinds.Scatter) { Text = "X2" },
            new(Wild, "Pickaxe", SymbolKinds.Wild),
            new(StickyWild, "Golden Pickaxe", SymbolKinds.Wild),
            new(Nothing, "Nothing", SymbolKinds.Blank),
        ],
        Lines =
        [
            "00000", "11111", "22222", "33333", "01210", "12321", "21012", "32123", "00100", "01110",
            "10001", "11011", "11211", "12221", "21112", "22122", "22322", "23332", "32223", "33233",
            "01010", "10101", "12121", "21212", "23232", "32323", "00123", "01123", "01223", "01233",
            "32100", "32110", "32210", "33210", "01232", "10123", "23210", "32101", "11123", "21000",
        ],
        BenefitRanges = [OpenBet],
        FreeSpins = new() { Counts = [0, 0, ScatterReels * SpinsPerScatter] },
        HitRate = (0.25, 0.55),
        ExtrasLength = OuterStop.End,
        FeaturePays = [new(WheelPay, Wheel)],
        Introductions = [(RedScatter, "On 3 reels in a row from the left, they bring free spins."), (Diamond, $"{Goal} of them take you to the next prize on the trail.")],
        Features =
        [
            new("FREE SPINS", $"Scatters on {ScatterReels} or more reels in a row from the left bring {SpinsPerScatter} free spins each, X2 scatters twice as many. They do so during free spins, too, even under a sticky wild.", RedScatter),
            new("STICKY WILDS", "Every golden scatter that brings free spins turns into a wild and stays until they end.", GoldScatter),
            new("THE TRAIL", $"At bets that unlock the gauge, {Goal} diamonds take you to the next of {Trail1047.Steps} steps. All prizes on the trail are based on your average bet.", Diamond),
            new("DIAMOND WHEEL", $"The outer ring pays coins. The inner ring adds free spins to the end of the stage. One wheel in each stage pays both X{WheelFactor}.", Diamond),
            new("MEGA AND EPIC SPINS", $"Each stage ends with {MegaSpins} free spins, the last with {EpicSpins}, plus all that its wheels have added. They begin with sticky wilds.", StickyWild)
            {
                Steps = [.. Enumerable.Range(0, Trail1047.Stages).Select(stage => ($"{long.PopCount(Trail1047.WildsOf(stage))} WILDS", $"STEP {Trail1047.EndOf(stage)}"))],
                Climbs = true,
            },
        ],
        Scenarios =
        [
            new(1, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Retrigger)], Passes = ["FreespinStartState", "ExtraspinState", "FreespinEndState"] },
            new(2, Wheel) { Passes = potStates, LowestBet = OpenBet },
            new(3, DoubleWheel) { Passes = potStates, LowestBet = OpenBet },
            new(4, Mega) { Passes = [.. potStates, "FreespinEndState"], LowestBet = OpenBet, Lasts = true },
            new(5, Epic) { Passes = [.. potStates, "FreespinEndState"], LowestBet = OpenBet, Lasts = true },
            new(6, LongRun) { Passes = Scenario.StatesOf(Scenario.FreeSpins), Lasts = true },
            new(7, "big win"),
            new(8, Scenario.NoWin),
        ],
        Unreachable = [.. new[] { "PotWheelState", "PotWheelEndState", "PotFreeSpinStartState" }.Select(name => new Unreachable(name, "it runs within another state"))],
    };

    /// <summary>In place of the trail these bets get more wilds and scatters.</summary>
    static string WithoutDiamonds(string strip, int reel)
    {
        int[][] standIns = [[RedScatter, 1], [Wild, RedScatter], [Wild, GoldScatter], [Wild, Wild], [Wild, 4]];
        int found = 0;
        return string.Join(',', strip.Split(',').Select(id => id == $"{Diamond}" ? $"{standIns[reel][found++ % 2]}" : id));
    }
}
