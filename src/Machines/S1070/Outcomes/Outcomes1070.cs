/*
 * Decides on the server what is particular to this machine, on top of MultiplierReelOutcomes: the
 * chance and length of free spins, and which diamonds count.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>Chance decides on the length of free spins. Only jackpot symbols on the middle row count.</summary>
public sealed class Outcomes1070(MachineSheet sheet) : MultiplierReelOutcomes<MultiplierReelState>(sheet)
{
    /// <summary>
    /// The weights add up to 100, so they read as percentages.
    /// </summary>
    static readonly (int Spins, int Weight)[] lengths = [(Sheet1070.PlainSpins, 70), (MultiplierReel.MegaSpins, 24), (MultiplierReel.EpicSpins, 6)];

    /// <summary>
    /// Awards come more often while locked, when they have the plain length unless a scenario asks
    /// for more.
    /// </summary>
    protected override double AwardChance(bool isLocked) => isLocked ? 0.0365 : 0.028;

    /// <summary>
    /// A wanted scenario goes first, even when locked. Otherwise the dice decide only if unlocked,
    /// and whatever remains gets the plain length.
    /// </summary>
    protected override int AwardSpins(Round round, bool isLocked) => round.Wanted switch
    {
        MultiplierReel.Mega => MultiplierReel.MegaSpins,
        MultiplierReel.Epic => MultiplierReel.EpicSpins,
        "" when !isLocked => round.Dice.Pick<int>(lengths),
        _ => Sheet1070.PlainSpins,
    };

    /// <summary>
    /// Turns symbols off the middle row into blanks, so that the base can count as usual.
    /// </summary>
    protected override int JackpotOf(int[] cells) => base.JackpotOf([.. cells.Select((id, cell) => IsOnMiddleRow(cell) ? id : MultiplierReel.Blank)]);

    protected override void PayJackpots(Round round)
    {
        // A negative grade means that there is no jackpot.
        if (JackpotOf(round.Cells) is >= 0 and int grade)
            PayJackpot(round, grade, Sheet.LineMask("111"));
    }

    protected override long[] Extras(MachineState state, Round? round) => CommonExtras(state).Set(Sheet1070.PotLevel, Own(state).Pot.Level);

    /// <summary>
    /// Cells run row by row: with three columns, cells 3, 4 and 5 divide to 1.
    /// </summary>
    bool IsOnMiddleRow(int cell) => cell / Main.Sheet.Columns == 1;
}
