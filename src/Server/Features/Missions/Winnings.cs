namespace Pelmora.Server.Features.Missions;

using Pelmora.Server.Data.Missions;

/// <summary>What a machine has paid since the last paid spin. By it, a great win that the client tells of is believed.</summary>
public sealed class Winnings
{
    public int Machine { get; set; }

    public long Bet { get; set; }

    public long Coins { get; set; }

    /// <summary>One action is celebrated once.</summary>
    public bool IsCelebrated { get; set; }

    public void Add(Play play)
    {
        int machine = play.Machine.Sheet.Id;
        if (play.Bet > 0 || machine != Machine)
            Coins = 0;
        if (play.Round.Record.bet > 0)
            Bet = play.Round.Record.bet;
        Machine = machine;
        Coins += play.Round.Win;
        IsCelebrated = false;
    }

    public bool IsAtLeast(int grade) => Coins >= CelebrationTable.BetsFor(grade) * Bet;

    public bool Celebrate(int machine, int grade)
    {
        if (grade == 0 || IsCelebrated || machine != Machine || !IsAtLeast(grade))
            return false;
        return IsCelebrated = true;
    }
}
