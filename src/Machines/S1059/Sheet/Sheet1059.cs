/*
 * Describes the game to the rest of the program: its numbers, the texts of its rules and the
 * scenarios that can be asked for. KenoSheet.Make builds the common keno sheet, and Sheet is a
 * copy of it with the unlock level, the shell symbol and the free games added. SlotMachine1059
 * takes its multipliers from here, so its popups and these texts agree on them.
 */
namespace Pelmora.Contract;

/// <summary>Keno with a super ball that pays fourfold, and free games with two of them.</summary>
public static class Sheet1059
{
    public const int FreeGames = 8, SuperMultiplier = 4, FreeNumber = 3;
    public const string SuperBall = "super ball", BigSuperBall = "big super ball", DoubleSuperBall = "double super ball";

    /// <summary>
    /// Static fields are set in the order they are written: this list must stand before keno, and
    /// keno before Sheet, or the later one would read null.
    /// </summary>
    static readonly string[] inFreeGames = ["FreespinStartState", "FreespinEndState"];

    static readonly MachineSheet keno = KenoSheet.Make(1059, "Puffer Keno", ("Super Ball", $"On a marked spot it pays the win X{SuperMultiplier}."),
        [
            new("SUPER BALL", "The last ball is the super ball; in free games the last two are. On your spots they multiply the win.", KenoSheet.SpecialBall)
            {
                // Two super balls multiply one another: 4 * 4 gives X16, not X8.
                Steps = [($"X{SuperMultiplier}", "ONE ON A SPOT"), ($"X{SuperMultiplier * SuperMultiplier}", "TWO ON SPOTS")],
            },
            new("FREE GAMES", "Three shells appear on the board before every draw. If all three are drawn, you win free games on the spots you marked, even during free games.", FreeNumber)
            {
                Steps = [($"{FreeGames}", "FREE GAMES"), ("2", "SUPER BALLS")],
            },
        ],
        [
            new(1, SuperBall) { Passes = [KenoSheet.WinState] },
            new(2, BigSuperBall) { Passes = [KenoSheet.WinState] },
            new(3, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, DoubleSuperBall)] },
            new(4, "more free games")
            {
                First = Scenario.FreeSpins,
                Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins)],
                Passes = [.. inFreeGames, "ExtraspinState"],
            },
        ]);

    /// <summary>
    /// The third count is for three shells, which win 8 games; the two before it are 0, so fewer
    /// shells win none.
    /// </summary>
    public static readonly MachineSheet Sheet = keno with
    {
        UnlockLevel = 41,
        Symbols = [.. keno.Symbols, new(FreeNumber, "Shell")],
        FreeSpins = new() { Counts = [0, 0, FreeGames] },
    };
}
