namespace Pelmora.Contract;

/// <summary>
/// The situations that every machine can bring about when it has the feature. A sheet lists them, and others of the machine's
/// own, under the numbers that developers send.
/// </summary>
public static class Scenario
{
    public const string FreeSpins = "free spins";
    public const string Respins = "respins";
    public const string Link = "link";
    public const string FullLink = "full link";
    public const string NoWin = "no win";

    /// <summary>Any jackpot that symbols on the grid win; <see cref="JackpotNamed"/> asks for a certain one.</summary>
    public const string Jackpot = "jackpot";

    /// <summary>Line wins by the grades that the client celebrates: from so many total bets, up to the next grade.</summary>
    public static readonly IReadOnlyDictionary<string, (int From, int To)> Wins = new Dictionary<string, (int, int)>
    {
        ["big win"] = (10, 30),
        ["huge win"] = (30, 50),
        ["mega win"] = (50, 100),
        ["epic win"] = (100, int.MaxValue),
    };

    /// <summary>One jackpot of the sheet, by symbols on the grid or on a coin of the link.</summary>
    public static string JackpotNamed(string name) => $"{name} jackpot";

    public static bool IsSeries(string name) => name is FreeSpins or Respins or Link or FullLink;

    /// <summary>Where the base machine shows a common scenario.</summary>
    public static string[] StatesOf(string name) => name switch
    {
        FreeSpins => ["FreespinStartState|ChoiceStartState", "FreespinEndState"],
        Respins => ["RespinStartState", "RespinEndState"],
        Link or FullLink => ["LinkRespinStartState", "LinkRespinEndState"],
        Jackpot => ["HitJackpotState"],
        _ => Wins.ContainsKey(name) ? ["HitBigwinState"] : [],
    };
}
