namespace Pelmora.Server.Data.Missions;

/// <summary>The great wins, and how many bets each takes. A greater one counts as every smaller one as well.</summary>
public static class CelebrationTable
{
    static readonly (string Win, int Bets)[] rows = [("big", 10), ("huge", 30), ("mega", 50), ("epic", 100)];

    /// <summary>From 1, or 0 for what is no great win.</summary>
    public static int GradeOf(string win) => Array.FindIndex(rows, row => row.Win == win) + 1;

    public static int BetsFor(int grade) => rows[grade - 1].Bets;
}
