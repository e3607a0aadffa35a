/*
 * Steers a spin towards the scenario that a round asks for. Arrange changes the drawn cells and a
 * copy of the card before the bombs are counted, and IsWanted then checks the finished landing.
 * DrawLanding repeats both until a landing fits or its tries run out, so Arrange may fail now and
 * then, and a wish is not guaranteed. WantedBalls tells both of them which balls the full line
 * must hold.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1053;

partial class Outcomes1053
{
    /// <summary>Brings a scenario about by what the client can follow: scatters, bombs and random symbols.</summary>
    void Arrange(Round round, int[] cells, Card1053 card, List<(int, int)> dropped)
    {
        if (round.Wanted == "")
            return;
        Dice dice = round.Dice;
        if (WantedBalls(round) is { } balls)
        {
            round.Grant();
            bool takesWheel = round.Wanted is WheelSpin or WheelJackpot;
            // Only the wheel scenarios take a line through the centre; for the others it would
            // bring an unasked turn of the wheel.
            int[] line = dice.Pick(Array.FindAll(BingoLines, line => line.Contains(Centre) == takesWheel));
            // The first cell without a ball is passed over. Zip stops at the shorter side, so
            // balls that find no cell are left out, and IsWanted turns that landing down.
            foreach ((int cell, int ball) in line.Where(cell => cell != Centre && card.Balls[cell] == 0).Skip(1).Zip(balls))
            {
                card.Put(cell, ball);
                dropped.Add((cell, ball));
            }

            int[] crossing = round.Wanted == CrossedGame ? Array.FindLast(BingoLines, other => other != line && other.Contains(dropped[^1].Item1))! : [];
            // Bombs fill whatever is still unmarked, which completes the line and, for a crossed
            // game, the second line through the same ball.
            foreach (int cell in line.Concat(crossing).Where(cell => !card.IsMarked(cell)))
                cells[cell] = dice.Pick(bombs);
        }

        if (round.Wanted is Scenario.FreeSpins or Mega or Super or BingoAndScatters or GameAndScatters)
        {
            round.Grant();
            // The first lines of BingoLines are the columns, so this puts one scatter in each of
            // three columns. One may replace a bomb of the wanted line; IsWanted then refuses the
            // landing.
            foreach (int column in (int[])[0, 1, Side - 1])
                cells[dice.Pick(BingoLines[column])] = Scatter;
        }

        if (Scenario.Wins.ContainsKey(round.Wanted))
        {
            int favourite = dice.Pick(pictures);
            for (int i = dice.Below(CellCount); i > 0; i--)
                cells[dice.Below(CellCount)] = favourite;
            // The loop may have written the favourite over the centre, so the wild is put back.
            cells[Centre] = Wild;
        }
    }

    /// <summary>What the line of a wanted bingo has to hold; null when no bingo is wanted.</summary>
    int[]? WantedBalls(Round round) => round.Wanted switch
    {
        WheelSpin or WheelJackpot or BingoAndScatters => [],
        GameAndScatters or CrossedGame => [FirstGame + Blue - 1],
        Chain => [FirstGame + Blue - 1, FirstJackpot + 4, FirstGame + Red - 1],
        FullPurple => [FirstGame + Purple - 1],
        _ when Array.IndexOf(Games, round.Wanted) is >= 0 and int game => [FirstGame + game],
        _ when Array.IndexOf(TwinGames, round.Wanted) is >= 0 and int game => [FirstGame + game, FirstGame + game],
        _ => WantedJackpot(round) is >= 0 and int grade ? [FirstJackpot + grade] : null,
    };

    bool IsWanted(Round round, Landing landing)
    {
        if (round.Wanted == "")
            return true;
        // Paying cells are counted as often as they pay: a crossed game needs its ball twice, and
        // so do twin games, whose ball is listed twice. An empty list asks only for some full
        // line.
        if (WantedBalls(round) is { } balls)
            return landing.After.ListPayingCells() is { Count: > 0 } paying
                && balls.All(ball => paying.Count(cell => landing.After.Balls[cell] == ball) >= (round.Wanted == CrossedGame ? 2 : balls.Count(same => same == ball)))
                && (round.Wanted is not (BingoAndScatters or GameAndScatters) || FreeSpinsFor(round.State, landing.Cells) > 0);
        double times = LineWin(round, landing.Cells) / (double)round.State.BetInForce;
        // The lower bound belongs to the grade and the upper one does not, so a win of exactly To
        // bets is refused.
        if (Scenario.Wins.TryGetValue(round.Wanted, out (int From, int To) grade))
            return round.Wants(round.Wanted) && times >= grade.From && times < grade.To;
        return !round.Wants(Scenario.NoWin) || times == 0;
    }
}
