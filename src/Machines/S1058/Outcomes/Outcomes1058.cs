/*
 * Holds the server's rules for the mega ball: the expected return for a number of marks, the hits
 * that a wanted scenario needs, and the multiplier of a finished draw.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.KenoSheet;

/// <summary>The mega ball on a mark multiplies the win by the number of hits.</summary>
public sealed class Outcomes1058(MachineSheet sheet) : KenoMachine(sheet)
{
    /// <summary>
    /// With 5 hits and a chance of 0.25 that the last ball is one of them, the mean factor is 1 + 4
    /// * 0.25 = 2.
    /// </summary>
    protected override double ReturnAt(int marks, double lure) =>
        Mean(marks, hits => PayOf(marks, hits) * (1 + (hits - 1) * ChanceOfHit(lure, hits)));

    protected override (int Hits, int SpecialHits)? WishOf(Round round, int marks) =>
        round.Wants(Sheet1058.MegaBall) ? (FewestPayingHits(marks), 1)
        : round.Wants(Sheet1058.BigMegaBall) ? (marks - 2, 1)
        : base.WishOf(round, marks);

    protected override void PlayDraw(Round round, KenoDraw draw)
    {
        // A jackpot grade of 0 or more keeps its pay unmultiplied.
        if (!draw.Wins || draw.SpecialHits == 0 || KenoSheet.JackpotOf(Own(round).Marks.Length, draw.Hits) >= 0)
            return;
        draw.Multiplier = draw.Hits;
        round.Mark(Sheet1058.MegaBall);
    }
}
