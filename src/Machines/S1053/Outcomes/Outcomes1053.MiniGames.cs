/*
 * Plays the mini games of a bingo, one spin in each round. BeginMiniGame sets up a run, which
 * stays in the open bingo and carries the grid, the counts and the win from round to round.
 * PlayMiniGame hands the spin to the method of the run's colour, which changes the grid, pays and
 * returns whether the game is over. After the last spin the win is filed under the game's cell,
 * and GoOn starts the next game or ends the bingo.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1053;

partial class Outcomes1053
{
    const double CoinChance = 0.11;
    const int BlueSpins = 3;

    /// <summary>For three in a line, from the lowest symbol on, in line bets.</summary>
    static readonly int[] miniPays = [30, 30, 40, 40, 50, 50, 60, 100, 150, 250];

    static readonly (int, int)[] miniSymbols = [(41, 18), (42, 16), (43, 14), (44, 12), (45, 10), (46, 8), (47, 6), (48, 8), (49, 5), (50, 3)];
    static readonly (int, int)[] coins = [(61, 30), (62, 25), (63, 20), (64, 12), (65, 8), (66, 4), (67, 2), (68, 1)];
    static readonly (long, int)[] redMultiples = [(1, 30), (2, 32), (3, 20), (4, 10), (5, 8)], frames = [(2, 6), (3, 3), (5, 1)];
    /// <summary>
    /// Each digit is the row on one reel, counted from 0: on three reels "012" becomes the cells 0,
    /// 4 and 8.
    /// </summary>
    static readonly int[][] miniLines = [.. Sheet1053.Sheet.SecondLines.Select(line => line.Select((row, reel) => (row - '0') * line.Length + reel).ToArray())];

    sealed record Finished(MiniGameRun1053 Run);

    protected override ReelSet ReelsOf(MachineState state) => Own(state).OpenBingo is { } bingo ? Set(bingo.Run.Colour == Purple ? "coins" : "mini") : Main;

    static MiniGameRun1053 BeginMiniGame(Round round, int colour)
    {
        // The wish for a full grid is stored in the run, because PlayPurple needs it in the later
        // rounds too.
        MiniGameRun1053 run = new() { Colour = colour, MustFill = round.Wanted == FullPurple };
        round.Mark(Games[colour - 1]);
        // The symbols shown at the start are all below FirstHigh, so a blue game begins with
        // nothing held.
        run.Cells = [.. Enumerable.Range(0, MiniCells).Select(_ => round.Dice.Between(FirstLow, FirstHigh - 1))];
        if (colour != Purple)
        {
            run.Cells[MiniCentre] = MiniWild;
            return run;
        }

        run.Left = PurpleRespins;
        // Two cells get a frame of 2, 3 or 5 and the others a 1, which leaves a coin's worth as it
        // is; shuffling decides where they lie.
        run.Multiples = [.. round.Dice.Shuffled(Enumerable.Range(0, MiniCells).Select(i => i < 2 ? round.Dice.Pick(frames) : 1))];
        return run;
    }

    void PlayMiniGame(Round round, Bingo1053 bingo)
    {
        // Keeping the bingo in the round lets the record find it even after GoOn has taken it out
        // of the state.
        MiniGameRun1053 run = round.Keep(bingo).Run;
        run.Played++;
        bool isOver = run.Colour switch
        {
            Red => PlayRed(round, run),
            Purple => PlayPurple(round, run),
            Blue => PlayBlue(round, run),
            _ => PlayGreen(round, run),
        };
        round.Cells = [.. run.Cells];
        run.Win += round.Win;
        bingo.Total += round.Win;
        if (!isOver)
        {
            round.State.RespinsLeft = 1;
            return;
        }

        // GoOn may put the next game into bingo.Run, so the finished run is kept by itself for the
        // record.
        round.Keep(new Finished(run));
        bingo.GameWins[bingo.GameCells[0]] = run.Win;
        bingo.GameCells.RemoveAt(0);
        GoOn(round, bingo);
        // By now round.Cells holds the mini grid, so the scatters are counted on the reels of the
        // spin that brought the bingo.
        if (Own(round).OpenBingo is null)
            PlayScatters(round, bingo.CellsBelow);
    }

    static bool PlayRed(Round round, MiniGameRun1053 run)
    {
        long multiple = round.Dice.Pick(redMultiples);
        SpinOuterCells(round, run);
        run.Multiples.Add(multiple);
        // The list gets the sum without the multiple, while the pays themselves include it.
        run.Coins.Add(PayMiniLines(round, run, multiple));
        return run.Played == RedSpins;
    }

    static bool PlayGreen(Round round, MiniGameRun1053 run)
    {
        SpinOuterCells(round, run);
        // The lines must be paid in the first operand: the other way round, && would leave the
        // spins before GreenSpins unpaid. From then on the game lasts until a spin wins nothing.
        return PayMiniLines(round, run, 1) == 0 && run.Played >= GreenSpins;
    }

    static bool PlayBlue(Round round, MiniGameRun1053 run)
    {
        int before = run.Cells.Count(id => id >= FirstHigh);
        SpinOuterCells(round, run);
        int held = run.Cells.Count(id => id >= FirstHigh);
        // The third spin ends the game only if it added no high symbol; one more means another
        // spin. The lines are paid once, on the final grid.
        bool isOver = held == MiniCells - 1 || held == before && run.Played >= BlueSpins;
        if (isOver)
            PayMiniLines(round, run, 1);
        return isOver;
    }

    static bool PlayPurple(Round round, MiniGameRun1053 run)
    {
        // One empty cell is sure to get a coin in the first spin, and in each spin if the grid
        // must fill. There is always one to pick, since a full grid ends the game; -1 matches no
        // cell.
        int sure = run.Played == 1 || run.MustFill ? round.Dice.Pick([.. Enumerable.Range(0, MiniCells).Where(cell => run.Cells[cell] < FirstCoin)]) : -1;
        run.Left--;
        for (int cell = 0; cell < MiniCells; cell++)
        {
            if (run.Cells[cell] >= FirstCoin)
                continue;
            bool lands = cell == sure || round.Dice.Hits(CoinChance);
            run.Cells[cell] = round.Dice.Pick(lands ? coins : miniSymbols);
            // A coin restores the full count, so only a spin without any uses one up.
            run.Left = lands ? PurpleRespins : run.Left;
        }

        bool isFull = run.Cells.All(id => id >= FirstCoin);
        if (!isFull && run.Left > 0)
            return false;
        // Each coin counts times its cell's frame, and a full grid doubles the sum: a coin worth 5
        // in a frame of 3 adds 15, or 30 when full.
        long multiples = run.Cells.Select((id, cell) => id < FirstCoin ? 0 : CoinPays[id - FirstCoin] * run.Multiples[cell]).Sum();
        round.PayFeature(MiniGamePay, multiples * (isFull ? 2 : 1) * LineBetOf(round.State));
        return true;
    }

    /// <summary>The first spin always brings a pair across the wild, so that no game ends empty. In the blue game it is a pair that stays.</summary>
    static void SpinOuterCells(Round round, MiniGameRun1053 run)
    {
        bool holds = run.Colour == Blue;
        for (int cell = 0; cell < MiniCells; cell++)
            if (cell != MiniCentre && !(holds && run.Cells[cell] >= FirstHigh))
                run.Cells[cell] = round.Dice.Pick(miniSymbols);
        if (run.Played > 1)
            return;
        // Picks the left end of a row: on nine cells 0 is paired with 8, 3 with 5 and 6 with 2,
        // each across the centre.
        int left = round.Dice.Below(3) * 3;
        run.Cells[left] = run.Cells[MiniCells - 1 - left] = round.Dice.Pick(holds ? miniSymbols[(FirstHigh - FirstLow)..] : miniSymbols);
    }

    /// <returns>What the lines pay without the multiple.</returns>
    static long PayMiniLines(Round round, MiniGameRun1053 run, long multiple)
    {
        long sum = 0;
        foreach ((int index, int[] line) in miniLines.Index())
        {
            int symbol = run.Cells[line[0]];
            if (!Array.TrueForAll(line, cell => cell == MiniCentre || run.Cells[cell] == symbol))
                continue;
            long won = miniPays[symbol - FirstLow] * LineBetOf(round.State);
            // The last argument has one bit for each cell: 0, 4 and 8 give 1 + 16 + 256 = 273.
            round.PayFeature(MiniGamePay, won * multiple, line.Sum(cell => 1L << cell));
            round.Pays[^1].line = index + 1;
            sum += won;
        }

        return sum;
    }
}
