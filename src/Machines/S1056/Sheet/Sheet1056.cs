/*
 * Holds the rules of the machine as data: symbol numbers, reel strips, pays, jackpots and the
 * texts that explain them. Sheet gathers the fields above it, and static fields are set from top
 * to bottom, so whatever Sheet or Hot reads has to be declared before it. A jackpot's grade is its
 * place in both JackpotWilds and jackpots.
 */
namespace Pelmora.Contract;

/// <summary>Flames heat a pot. The pepper in the very middle starts respins of the outer reels, and is worth five times as much over a full pot.</summary>
public static class Sheet1056
{
    /// <summary>
    /// The strips write these numbers out, so a change here has to be made there too. Plain symbols
    /// have to stay at 30 or below, as a number above Burning is taken for a burning one: 41 is 11
    /// on fire.
    /// </summary>
    public const int Wild = 11, Wild3 = 13, Wild5 = 15, Pepper = 21, HotPepper = 25;

    /// <summary>A burning symbol has this much added to the number of the plain one.</summary>
    public const int Burning = 30;

    /// <summary>
    /// The pot's step runs from 0 to TopStep, so there are five states.
    /// </summary>
    public const int TopStep = 4, HotFactor = 5;
    public const string Rise = "pot rises", FullPot = "full pot", RespinWin = "respin win";

    /// <summary>The cells whose flames fly into the pot, the pot's step, and the respins that are still to come.</summary>
    public static readonly ExtraSlot Flames = new(0), Step = new(1), RespinsLeft = new(2);

    /// <summary>By grade: what the wilds on the two sides of the pepper multiply by, the greater first.</summary>
    public static readonly (int, int)[] JackpotWilds = [(5, 5), (5, 3), (3, 3), (5, 1), (3, 1), (1, 1)];

    /// <summary>
    /// Chilies lie only on the outer strips, and the pepper lies once on the middle one. Hot swaps
    /// it by searching for the number with a comma on both sides, so a pepper moved to the very
    /// start or end of a strip would not be swapped.
    /// </summary>
    static readonly ReelSetSheet plain = new()
    {
        Columns = 3,
        Rows = 3,
        Strips =
        [
            "6,11,4,5,6,5,4,5,31,5,1,6,1,6,2,4,43,6,5,3,6,4,6,33,3,6,5,6,5,6,3,41,6,5,4,2,6,5,31,3,6,5,4,1,5,3,15,6,4,2,6,4,2,33,6,5,6,4,3,2",
            "5,21,5,6,4,2,6,4,5,6,3,4,2,6,31,6,5,2,6,5,4,1,6,5,6,1,5,33,2,4,3,5,6,4,6,3,5,4,3,6",
            "2,41,6,5,6,4,6,5,33,2,5,3,4,6,4,5,13,4,6,2,6,1,6,31,3,6,5,4,5,4,6,11,5,6,3,6,2,5,33,6,4,5,6,2,6,5,45,6,5,3,4,3,1,31,4,3,5,6,1,6",
        ],
    };

    /// <summary>The reels over a full pot.</summary>
    public static readonly ReelSetSheet Hot = plain with { Name = "hot", Strips = [.. plain.Strips.Select(strip => strip.Replace($",{Pepper},", $",{HotPepper},"))] };

    /// <summary>
    /// The third entry of Pays is for three in a line; one or two pay nothing.
    /// </summary>
    static readonly SymbolSheet[] symbols =
    [
        new(1, "Red Seven") { Pays = [0, 0, 25] },
        new(2, "Bell") { Pays = [0, 0, 12] },
        new(3, "Triple Bar") { Pays = [0, 0, 8] },
        new(4, "Double Bar") { Pays = [0, 0, 5] },
        new(5, "Bar") { Pays = [0, 0, 4] },
        new(6, "Tomato") { Pays = [0, 0, 2] },
        new(Wild, "Green Chili", SymbolKinds.Wild) { Pays = SymbolSheet.NoLine },
        new(Wild3, "Yellow Chili", SymbolKinds.Wild) { Multiplier = 3, Text = "X3", Pays = SymbolSheet.NoLine },
        new(Wild5, "Purple Chili", SymbolKinds.Wild) { Multiplier = 5, Text = "X5", Pays = SymbolSheet.NoLine },
        new(Pepper, "Red Pepper", SymbolKinds.Wild) { Pays = SymbolSheet.NoLine },
        new(HotPepper, "Hot Pepper", SymbolKinds.Wild) { Multiplier = HotFactor, Text = "X5", Pays = SymbolSheet.NoLine },
    ];

    /// <summary>
    /// Best first, in step with JackpotWilds: Inferno takes two X5 chilies, and Hot, at place 3, an
    /// X5 and a plain one.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Inferno", 250), new("Blazing", 120), new("Fiery", 80), new("Hot", 40), new("Spicy", 25), new("Mild", 15)];

    /// <summary>
    /// A burning number on the strips needs its copy here, made by adding 30 to 1, 3 and the three
    /// chilies. The copies name no pays, since the grid is turned back to plain numbers for paying.
    /// Scenarios 4 to 9 are numbered by grade, so a seventh jackpot would run into 10. The texts
    /// spell out 3 respins, X5 and the fourth step, and have to follow Spins, HotFactor and
    /// TopStep.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1056,
        Name = "Sizzling Peppers",
        UnlockLevel = 39,
        Sets = [plain, Hot],
        Symbols = [.. symbols, .. symbols.Where(symbol => symbol.Id is 1 or 3 or Wild or Wild3 or Wild5).Select(symbol => new SymbolSheet(symbol.Id + Burning, symbol.Name, symbol.Kinds) { Multiplier = symbol.Multiplier, Text = symbol.Text })],
        Lines = ["111", "000", "222", "012", "210"],
        Credits = 10,
        Jackpots = jackpots,
        Respins = new RespinSheet { Chance = 0, Spins = 3, PaidAtEnd = true },
        ExtrasLength = RespinsLeft.End,
        Rules = [(Wild3, "A wild on the outer reels that triples its lines."), (Wild5, "A wild on the outer reels that multiplies its lines by five.")],
        Introductions = [(Wild, "Substitutes for other symbols."), (Pepper, "In the dead center, it holds its reel for 3 respins.")],
        Features =
        [
            new("SIZZLING RESPINS", "A red pepper dead center holds its reel for 3 respins of the outer two. Whenever the last one wins, another follows.", Pepper),
            new("SIZZLING POT", "Flames on the reels fly into the pot and may heat it up a step. At the fourth step, the pepper pays lines and jackpots X5 until its next respins are over. Every bet has its own pot.", HotPepper),
            new("JACKPOTS", "Wild chilies on both sides of the pepper win a jackpot on any line. Their multipliers decide which.", Pepper)
            {
                Steps = [.. JackpotWilds.Select((wilds, grade) => ($"X{wilds.Item1} X{wilds.Item2}", jackpots[grade].Name.ToUpperInvariant())).Reverse()],
            },
        ],
        Scenarios =
        [
            new(1, Scenario.Respins) { Then = [.. Enumerable.Repeat(new ScenarioStep(ScenarioMoment.Respin, RespinWin), 3)] },
            new(2, Rise) { Passes = ["SpinEndState"] },
            new(3, "super respins")
            {
                First = FullPot,
                Then = [new(ScenarioMoment.PaidSpin, Scenario.Respins), new(ScenarioMoment.Respin, Scenario.JackpotNamed("Hot"))],
                Passes = ["RespinStartState", "HitJackpotState", "RespinEndState"],
                Lasts = true,
            },
            .. jackpots.Select((jackpot, grade) => new ScenarioSheet(4 + grade, Scenario.JackpotNamed(jackpot.Name)) { Passes = Scenario.StatesOf(Scenario.Jackpot) }),
            new(10, "big win"),
            new(11, Scenario.NoWin),
        ],
    };
}
