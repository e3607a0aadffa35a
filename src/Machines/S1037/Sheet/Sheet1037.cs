namespace Pelmora.Contract;

/// <summary>The digits of the middle row make a number, which is the prize. Diamonds respin the reels without one.</summary>
public static class Sheet1037
{
    public const int Zero = 1, DoubleZero = 2, Ten = 6, Bonus5 = 7, Bonus10 = 8, Diamond = 10, Blank = 11;

    /// <summary>The number counts in this part of the total bet.</summary>
    public const int Tenths = 10;

    /// <summary>Rows that would read higher are drawn again.</summary>
    public const int HighestNumber = 9_999;

    public const string RedRespin = "red respin", ZeroRespin = "zero respin", MoreSpins = "more free spins", Number = "small number";

    /// <summary>In free spins: the multiplier of the next one, less one.</summary>
    public static readonly ExtraSlot Raises = new(1);

    static readonly string[] respinStates = Scenario.StatesOf(Scenario.Respins);

    public static readonly MachineSheet Sheet = new()
    {
        Id = 1037,
        Name = "Diamond Digits",
        UnlockLevel = 21,
        Sets =
        [
            new ReelSetSheet
            {
                Columns = 3,
                Rows = 3,
                Strips =
                [
                    "3,11,1,11,5,11,10,11,4,11,2,11,6,11,1,11,3,11,10,11",
                    "1,11,4,11,10,11,2,11,5,11,3,11,1,11,10,11,6,11,3,11",
                    "5,11,1,11,7,11,3,11,10,11,2,11,4,11,8,11,1,11,6,11,10,11",
                ],
            },
        ],
        Symbols =
        [
            new(Zero, "0"),
            new(DoubleZero, "00"),
            new(3, "1"),
            new(4, "2"),
            new(5, "5"),
            new(Ten, "10"),
            new(Bonus5, "Five Spins", SymbolKinds.Scatter) { Text = "5" },
            new(Bonus10, "Ten Spins", SymbolKinds.Scatter) { Text = "10" },
            new(Diamond, "Diamond"),
            new(Blank, "Blank", SymbolKinds.Blank),
        ],
        Lines = ["111"],
        Credits = Tenths,
        FreeSpins = new FreeSpinSheet { Counts = [] },
        ExtrasLength = Raises.End,
        Introductions = [(Diamond, "Holds the digits, and the other reels spin again."), (Bonus10, "Brings free spins in the middle of the last reel.")],
        Features =
        [
            new("READ YOUR PRIZE", "The middle row, read from left to right, makes a number of up to four digits. You win that many tenths of your bet. Gaps and leading zeros don't count.", 5)
            {
                Steps = [(2.5, "REELS READ 2 5"), (10, "REELS READ 1 0 0"), (500.2, "REELS READ 5 00 2")],
            },
            new("DIAMOND RESPIN", "A diamond on the middle row holds all digits and respins the other reels. They turn red if you already have a number, and spin backward if you don't.", Diamond),
            new("FREE SPINS", "A scatter on the middle row of the last reel brings 5 or 10 free spins, even during free spins. Each win raises the multiplier of the following spins by one.", Bonus10)
            {
                Steps = [("X1", "FIRST WIN"), ("X2", "SECOND WIN"), ("X3", "AND SO ON")],
                Climbs = true,
            },
        ],
        Scenarios =
        [
            new(1, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Number), new(ScenarioMoment.FreeSpin, RedRespin)] },
            new(2, RedRespin) { Then = [new(ScenarioMoment.Respin, Number)], Passes = respinStates },
            new(3, ZeroRespin) { Then = [new(ScenarioMoment.Respin, Number)], Passes = respinStates },
            new(4, MoreSpins)
            {
                First = Scenario.FreeSpins,
                Then = [new(ScenarioMoment.FreeSpin, ZeroRespin), new(ScenarioMoment.Respin, ZeroRespin), new(ScenarioMoment.FreeSpin, Scenario.FreeSpins)],
                Passes = ["ExtraspinState", "RespinStartState"],
            },
            new(5, Number) { Passes = ["HitNormalState"] },
            new(6, "big win"),
            new(7, Scenario.NoWin),
        ],
    };

    /// <summary>The digits that a symbol adds to the number; none for the others.</summary>
    public static string DigitsOf(int id) => id is >= Zero and <= Ten ? Sheet.FindSymbol(id)!.Name : "";
}
