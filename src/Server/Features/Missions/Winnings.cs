namespace Pelmora.Server.Features.Missions;

using Pelmora.Server.Data.Missions;
using Pelmora.Server.Machines;

/// <summary>What a machine has paid since the last paid spin. By it, a great win that the client tells of is believed.</summary>
public sealed class Winnings
{
    public int Machine { get; set; }

    public long Bet { get; set; }

    public long Coins { get; set; }

    /// <summary>Those that have come to the purse: a series holds its wins back until it ends.</summary>
    public long Paid { get; set; }

    /// <summary>Those of <see cref="Coins"/> that had come when a great win was last celebrated.</summary>
    public long Celebrated { get; set; }

    /// <summary>Whether a series has just ended. The client then celebrates all that it has won together.</summary>
    public bool IsTotalDue { get; set; }

    public void Add(Play play)
    {
        int machine = play.Machine.Sheet.Id;
        if (play.Bet > 0 || machine != Machine)
            Coins = Paid = Celebrated = 0;
        if (play.Round.Record.bet > 0)
            Bet = play.Round.Record.bet;
        Machine = machine;
        Paid += play.Round.Credit;
        // What some games within a game win is in no record, but in what they pay.
        Coins = Math.Max(Coins + play.Round.Win, Paid);
        IsTotalDue = play.Round.Kind is RoundKind.Free or RoundKind.Respin or RoundKind.Link && !play.Round.State.IsInSeries;
    }

    public bool IsAtLeast(int grade) => Coins >= CelebrationTable.BetsFor(grade) * Bet;

    /// <summary>
    /// No win is celebrated twice: what has come since must be as great by itself, or have lifted the whole series to the grade.
    /// Only the end of a series counts once more.
    /// </summary>
    public bool Celebrate(int machine, int grade)
    {
        if (grade == 0 || machine != Machine || !IsAtLeast(grade))
            return false;
        long needed = CelebrationTable.BetsFor(grade) * Bet;
        if (Coins - Celebrated < needed && Celebrated >= needed && !IsTotalDue)
            return false;
        Celebrated = Coins;
        IsTotalDue = false;
        return true;
    }
}
