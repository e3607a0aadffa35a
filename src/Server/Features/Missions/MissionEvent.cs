namespace Pelmora.Server.Features.Missions;

using Pelmora.Contract;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Machines;

/// <summary>What the player has just done, in the terms of the missions.</summary>
/// <param name="Bet">0 when it cost nothing.</param>
/// <param name="Levels">How many levels it has lifted the player.</param>
/// <param name="Celebrated">The grade of a great win that has just been celebrated, or 0.</param>
public readonly record struct MissionEvent(long Bet, long Win, bool IsFreeSpin, bool StartsFreeSpins, long Levels, int Celebrated)
{
    public static MissionEvent Of(Play play, long levels)
    {
        Round round = play.Round;
        bool mustChoose = round.State.MustChoose && round.Cells.Length > 0;
        return new MissionEvent(play.Bet, round.Win, round.IsFreeSpin && round.Cells.Length > 0, round.StartsFreeSpins || mustChoose, levels, 0);
    }

    public static MissionEvent Celebration(int grade) => new(0, 0, false, false, 0, grade);

    /// <summary>Whether the goal of a kind is an amount of coins.</summary>
    public static bool AddsUpCoins(string kind) => kind is "bettotal" or "wintotal";

    /// <summary>Whether a machine ever brings what a kind counts. Keno celebrates only what free games have won together.</summary>
    public static bool CanCount(string kind, MachineSheet machine) =>
        machine.FreeSpins is not null || !(kind is "free" or "freespins" || (machine.Bar == MachineBar.Keno && CelebrationTable.GradeOf(kind) > 0));

    public long CountFor(Mission mission) => mission.Kind switch
    {
        "bettotal" => Bet,
        "wintotal" => Win,
        "lvup" => Levels,
        string kind => IsCounted(kind, mission.Requirement) ? 1 : 0,
    };

    bool IsCounted(string kind, long requirement) => kind switch
    {
        "spin" or "spins" => Bet > 0,
        "wins" => Win > 0,
        "paywin" => Win >= requirement,
        "paybet" => Bet >= requirement,
        "free" => StartsFreeSpins,
        "freespins" => IsFreeSpin,
        "bigwins" => Celebrated > 0,
        _ => Celebrated > 0 && CelebrationTable.GradeOf(kind) is > 0 and int grade && Celebrated >= grade,
    };
}
