/*
 * Holds the server's rules for super balls and free games. ReturnAt works out the expected return,
 * WishOf turns a wanted scenario into hits, and PlayDraw completes a draw with its multiplier and
 * free numbers, then starts or extends free games.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.KenoSheet;
using static Pelmora.Contract.Sheet1059;

/// <summary>Each super ball on a mark pays the win fourfold; three free numbers that are all drawn bring free games.</summary>
public sealed class Outcomes1059(MachineSheet sheet) : KenoMachine(sheet)
{
    protected override double ReturnAt(int marks, double lure)
    {
        // The chance that all free numbers are drawn. If it were 0.01 with 10 games, each paid
        // game would bring 0.1 / 0.9, about 0.11 free ones; the product has to stay below 1.
        double trigger = Ways(Balls, FreeNumbers.Length) / Ways(Numbers, FreeNumbers.Length);
        // Free games bring further ones as often as paid ones do.
        double freeGames = trigger * FreeGames / (1 - trigger * FreeGames);
        return Mean(marks, hits => PayOf(marks, hits) * (Factor(hits, Balls) + freeGames * FactorOfTwo(hits)));

        double Factor(int hits, int balls) => 1 + (SuperMultiplier - 1) * ChanceOfHit(lure, hits, balls);

        // Splits on the first ball: a hit pays fourfold and leaves one hit and one ball fewer for
        // the second, a miss leaves the hits as they were.
        double FactorOfTwo(int hits) =>
            ChanceOfHit(lure, hits) * SuperMultiplier * Factor(hits - 1, Balls - 1) + (1 - ChanceOfHit(lure, hits)) * Factor(hits, Balls - 1);
    }

    protected override int CountSpecialBalls(Round round) => round.Kind == RoundKind.Free ? 2 : 1;

    protected override (int Hits, int SpecialHits)? WishOf(Round round, int marks) =>
        round.Wants(SuperBall) ? (FewestPayingHits(marks), 1)
        : round.Wants(BigSuperBall) ? (marks - 2, 1)
        : round.Wants(DoubleSuperBall) ? (FewestPayingHits(marks), 2)
        : base.WishOf(round, marks);

    protected override void PlayDraw(Round round, KenoDraw draw)
    {
        if (draw is { Wins: true, SpecialHits: > 0 })
        {
            // One hit gives 4, two give 16.
            draw.Multiplier = (int)Math.Pow(SuperMultiplier, draw.SpecialHits);
            round.Mark(draw.SpecialHits == 1 ? SuperBall : DoubleSuperBall);
        }
        IEnumerable<int> open = Enumerable.Range(1, Numbers).Except(Own(round).Marks);
        // A wanted scenario must come out alone: free games take their numbers from the drawn
        // balls, and any other scenario takes undrawn ones so that no free games begin.
        if (round.Wanted != "")
            open = round.Wants(Scenario.FreeSpins) ? open.Intersect(draw.Balls) : open.Except(draw.Balls);
        draw.FreeNumbers = round.Dice.Shuffled(open)[..FreeNumbers.Length];
        if (!Array.TrueForAll(draw.FreeNumbers, draw.Balls.Contains))
            return;
        // Within free games the new ones are added to those running.
        if (round.Kind == RoundKind.Free)
            AddFreeSpins(round, FreeGames);
        else
            BeginFreeSpins(round, FreeGames);
    }
}
