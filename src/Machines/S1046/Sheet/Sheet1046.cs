/*
 * Describes the machine as data: reel strips, symbols and pays, lines, jackpots, free spins, help
 * texts and the scenarios to be played through. Sheet gathers all of it, and TrialReels derives
 * the reels of each trial from freeStrips and the road in Road1046. Static fields are filled from
 * top to bottom, so whatever Sheet reads while it is built, such as the strips, JackpotReel,
 * FirstBounties and the state lists, must be declared above it, or it would still be null.
 */
namespace Pelmora.Contract;

/// <summary>Every series of free spins is a step on the hero's road, and a hunt in the centre cell. A sixth reel holds the jackpots.</summary>
public static class Sheet1046
{
    /// <summary>
    /// The monsters take the ids 6 to 9 and Hercules follows at 10. SlotMachine1046 repeats these
    /// ids as its HUNTING_SYMBOL strings, so both must change together.
    /// </summary>
    public const int FirstMonster = 6, Monsters = 4, Hercules = 10, Grand = 11, Scatter = 15, Wild = 16, Blank = 17;
    /// <summary>
    /// Cell 7 is the centre of the 5 by 3 grid, whether cells are counted along rows (1 * 5 + 2) or
    /// down columns (2 * 3 + 1).
    /// </summary>
    public const int Spins = 8, MoreSpins = 4, ZoneCell = 7;
    /// <summary>
    /// Trial is also the stem of the reel set names made by TrialSet, so a new text here renames
    /// those sets too.
    /// </summary>
    public const string Trial = "trial", LastTrial = "last trial", HeroHunt = "hercules in the zone", MonsterHunt = "monster in the zone", Retrigger = "retrigger";
    public const string JackpotAndWin = "jackpot with a line";

    /// <summary>
    /// The slots lie end to end: three values from 0, then 3, then 4, then the bounties from 5 to
    /// 8. Another monster would push the bounties into 9, which TrialBet holds as a plain number.
    /// TrialBet comes last, which is why its End gives the length of the extras.
    /// </summary>
    public static readonly ExtraSlot Column = new(0, 3), Chapter = new(3), Step = new(4), Bounties = new(5, Monsters);

    /// <summary>What a trial is played at when that is less than the chosen bet, else 0.</summary>
    public static readonly ExtraSlot TrialBet = new(9);

    /// <summary>By monster, in total bets: what it pays first, and what every hit adds.</summary>
    public static readonly int[] FirstBounties = [2, 4, 6, 10];

    /// <summary>
    /// Blanks (17) and jackpots take turns, also where the strip's end meets its start. Three rows
    /// therefore show either one jackpot between two blanks or a blank between two jackpots, and
    /// the middle row never has a jackpot right beside it.
    /// </summary>
    public static readonly ReelSetSheet JackpotReel = new()
    {
        Name = "jackpot reel",
        Columns = 1,
        Rows = 3,
        Role = ReelSetRole.Following,
        Strips = ["11,17,14,17,13,17,14,17,12,17,14,17,13,17,11,17,12,17"],
    };

    /// <summary>
    /// One strip for each column, as symbol ids parted by bare commas. The first has no wild (16),
    /// here and in freeStrips.
    /// </summary>
    static readonly string[] mainStrips =
    [
        "15,2,10,2,10,3,4,5,6,9,6,5,6,5,10,7,2,10,2,9,15,7,3,6,8,9,4,2,7,3,1,2,5,10,6,7,1,2,5,6,5,9",
        "15,6,3,2,5,7,2,5,6,4,5,2,5,16,7,6,2,9,5,8,16,7,15,6,10,5,2,10,8,10,6,10,2,3,1,7,1,5,6,1,5,2,8,6",
        "15,6,7,2,8,6,10,2,7,5,2,6,9,5,6,5,16,7,6,5,6,5,9,3,7,4,5,3,10,3,10,6,1,7,5,10,16,6,3,2,4,7,2",
        "15,3,7,4,3,8,1,16,9,3,2,8,7,4,3,10,5,6,7,2,9,15,8,6,3,5,7,10,5,7,2,5,6,16,2,4,9,2,7,3,2,10,2,1",
        "15,2,6,10,2,5,1,8,10,5,2,5,8,6,7,2,10,1,3,9,6,9,5,4,6,9,3,1,10,16,4,6,1,16,3,9,7,5,8,1,4,3,5",
    ];

    /// <summary>
    /// TrialReels splits these at the commas and compares whole ids, so a space after a comma would
    /// keep a low symbol on the trial reels.
    /// </summary>
    static readonly string[] freeStrips =
    [
        "15,6,2,8,3,2,2,6,3,7,2,4,7,1,5,4,1,4,1,8,2,9,6,1,3,7,4,3,6,10,1,4,5,9,1,5,2,5,8,3,10",
        "15,1,9,6,8,8,16,2,5,6,7,1,16,3,1,4,5,4,8,3,1,7,6,10,2,2,6,4,3,9,1,5,3,5,4,3,2,4,10,7,2,1,2",
        "15,4,9,9,7,8,5,2,6,5,6,8,3,1,6,1,8,2,7,5,16,10,7,2,4,1,16,2,6,7,4,3,5,6,2,3,4,3,7,1,6,3,1",
        "15,6,4,3,10,4,1,7,1,16,3,9,6,5,5,16,2,8,1,5,1,2,10,9,1,4,2,6,4,3,6,2,2,8,7,3,1,4,5,8,7,2,3",
        "15,5,1,9,6,4,6,10,2,1,2,1,16,16,4,2,5,3,7,4,1,7,3,5,2,4,6,3,10,6,1,2,9,7,8,3,1,4,3,5,2,8,8",
    ];

    /// <summary>
    /// The state is named by text and must match the method HitPelmoraJackpotState in
    /// SlotMachine1046; renaming that method doesn't change this.
    /// </summary>
    static readonly string[] jackpotStates = ["HitPelmoraJackpotState"], freeStates = Scenario.StatesOf(Scenario.FreeSpins);

    /// <summary>
    /// Sets holds the main reels at 0, the jackpot reel at 1 and the trial of chapter c at c + 2.
    /// FeaturePays numbers the monsters from 1 to 4, the feature numbers by which the hunt looks up
    /// its wins. LowestBet in the Major, Mega and Grand scenarios repeats the 1, 3 and 5 of
    /// BenefitRanges, so a change to one needs the other.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1046,
        Name = "Trials of Hercules",
        UnlockLevel = 29,
        Sets =
        [
            new() { Columns = 5, Rows = 3, Strips = mainStrips, FreeStrips = freeStrips },
            JackpotReel,
            .. Enumerable.Range(0, Road1046.Chapters).Select(TrialReels),
        ],
        Symbols =
        [
            new(1, "Ten") { Pays = [0, 0, 5, 15, 50] },
            new(2, "Jack") { Pays = [0, 0, 5, 15, 50] },
            new(3, "Queen") { Pays = [0, 0, 10, 20, 60] },
            new(4, "King") { Pays = [0, 0, 10, 25, 75] },
            new(5, "Ace") { Pays = [0, 0, 10, 30, 100] },
            new(FirstMonster, "Boar") { Pays = [0, 0, 15, 40, 125] },
            new(7, "Bull") { Pays = [0, 0, 20, 50, 150] },
            new(8, "Lion") { Pays = [0, 0, 25, 75, 200] },
            new(9, "Hydra") { Pays = [0, 0, 30, 100, 300] },
            new(Hercules, "Hercules") { Pays = [0, 0, 50, 150, 500] },
            new(Grand, "Grand", SymbolKinds.Jackpot),
            new(12, "Mega", SymbolKinds.Jackpot),
            new(13, "Major", SymbolKinds.Jackpot),
            new(14, "Minor", SymbolKinds.Jackpot),
            new(Scatter, "Temple", SymbolKinds.Scatter),
            new(Wild, "Thunderbolt", SymbolKinds.Wild),
            new(Blank, "Blank", SymbolKinds.Blank),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "12221", "10001", "01110",
            "21112", "01010", "21212", "11011", "11211", "10101", "12121", "00122", "22100", "10121",
            "12101", "02020", "20202", "00200", "22022",
        ],
        BenefitRanges = [1, 3, 5],
        Jackpots = [new("Grand", 500), new("Mega", 100), new("Major", 30), new("Minor", 10)],
        FreeSpins = new() { Counts = [0, 0, Spins], MoreCounts = [0, 0, MoreSpins] },
        HitRate = (0.25, 0.55),
        ExtrasLength = TrialBet.End,
        FeaturePays = [.. new[] { "boar", "bull", "lion", "hydra" }.Select((name, i) => new FeaturePaySheet(i + 1, name, false))],
        Features =
        [
            new("JACKPOTS", "The sixth reel stops last. A jackpot between its arrows is won. Higher bets unlock the Major, Mega and Grand.", Grand),
            new("THE HUNT", "In free spins a monster in the center cell pays its bounty, which then grows. Hercules in the center pays all four. Bounties start at:", Hercules)
            {
                Steps = [.. new[] { "BOAR", "BULL", "LION", "HYDRA" }.Select((name, i) => (FirstBounties[i], name))],
            },
            new("THE FOUR TRIALS", $"Every time you win free spins, you take a step on the road. Trials remove low symbols and are played at your bet, or at the average of your last {Road1046.Length} steps if that is lower.", Scatter)
            {
                Steps = [.. Enumerable.Range(0, Road1046.Chapters).Select(chapter => ($"{chapter + 1} GONE", $"STEP {Road1046.EndOf(chapter)}"))],
                Climbs = true,
            },
        ],
        Scenarios =
        [
            new(1, Scenario.FreeSpins)
            {
                // A hunt in the last free spin is listed apart from the others because the machine
                // plays it differently: HuntAround leaves out the attack when the free spins end.
                Then = [new(ScenarioMoment.FreeSpin, MonsterHunt), new(ScenarioMoment.FreeSpin, HeroHunt), new(ScenarioMoment.FreeSpin, Retrigger), new(ScenarioMoment.LastFreeSpin, MonsterHunt)],
                Passes = [.. freeStates, "ExtraspinState"],
            },
            new(2, Trial) { Passes = freeStates, Lasts = true },
            new(3, LastTrial) { Passes = freeStates, Lasts = true },
            new(4, Scenario.JackpotNamed("Minor")) { Passes = jackpotStates },
            new(5, Scenario.JackpotNamed("Major")) { Passes = jackpotStates, LowestBet = 1 },
            new(6, Scenario.JackpotNamed("Mega")) { Passes = jackpotStates, LowestBet = 3 },
            new(7, Scenario.JackpotNamed("Grand")) { Passes = jackpotStates, LowestBet = 5 },
            new(8, JackpotAndWin) { Passes = [.. jackpotStates, "HitNormalState|HitBigwinState"] },
            new(9, "big win"),
            new(10, Scenario.NoWin),
        ],
    };

    /// <summary>
    /// Chapters count from 0 and names from 1, so chapter 0 gives "trial 1".
    /// </summary>
    public static string TrialSet(int chapter) => $"{Trial} {chapter + 1}";

    /// <summary>
    /// Takes the removed ids out of every free strip and keeps the order of the rest, so the strips
    /// get shorter. In chapter 1 the ids 1 and 2 go, and a strip that begins 15,6,2,8,3,2,2,6 then
    /// begins 15,6,8,3,6. Since whole ids are compared, removing 1 leaves 10 and 15 alone.
    /// </summary>
    static ReelSetSheet TrialReels(int chapter) => new()
    {
        Name = TrialSet(chapter),
        Columns = 5,
        Rows = 3,
        Strips = [.. freeStrips.Select(strip => string.Join(',', strip.Split(',').Where(id => !Road1046.RemovedIn(chapter).Contains(id))))],
    };
}
