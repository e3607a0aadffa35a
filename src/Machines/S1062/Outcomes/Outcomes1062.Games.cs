/*
 * Plays the four small games that a candy can start, one spin per call. StartGame puts a SmallGame
 * into the state; PlayGame then uses up a spin, lets PlayMatch or PlayBoard decide it, and adds
 * the win to the candy's cell in the grid in use. A board keeps its ids and pays between spins,
 * with id 0 for an empty cell, and pays when it ends. After the last spin PlayGame removes the
 * game from the state and calls GoOn, so the next feature starts within the same spin.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1062;

/// <summary>The four small games. What one wins is written on the candy that has started it.</summary>
partial class Outcomes1062
{
    const double CollectChance = 0.11, CollectorShare = 0.16, UpgradeChance = 0.17, UpgradeShare = 0.35, HighChance = 0.22, FillChance = 0.5;

    /// <summary>
    /// Weights count relative to the sum of their own list. Drops and hearts add up to 100 each, so
    /// 62 comes in 34 of 100 draws; the jewels add up to 10, so 91 is half of them.
    /// </summary>
    static readonly (int Id, int Weight)[] drops = [(62, 34), (63, 30), (64, 16), (65, 10), (66, 6), (67, 3), (68, 1)],
        hearts = [(71, 20), (72, 24), (73, 22), (74, 14), (75, 10), (76, 5), (77, 3), (78, 2)], highs = [(89, 2), (90, 3), (91, 5)];

    /// <summary>On every strip of a board, and worth nothing there.</summary>
    static readonly int[] fillers = [1, 2, 3, 5, 6, 8, 9, 10];

    static string NameOf(int game) => game switch { SpinMatch => "spin match", CollectWin => "collect win", UpgradeWin => "upgrade win", _ => "major win" };

    static bool IsDrop(int id) => id is >= FirstDrop and < FirstUpgrade;

    static void StartGame(Round round, int candy)
    {
        SmallGame game = Own(round).Game = new SmallGame
        {
            Candy = candy,
            Left = candy switch { SpinMatch => MatchSpins, CollectWin => CollectSpins, UpgradeWin => UpgradeSpins, _ => MajorSpins },
            MustFill = round.Wanted is FullCollect or FullUpgrade,
        };
        // The wild takes the centre before the first spin, so that cell is never empty and nothing
        // lands there.
        if (candy == MajorWin)
            game.Ids[Centre] = CentreWild;
        round.Mark(NameOf(candy));
    }

    void PlayGame(Round round, Course course, SmallGame game)
    {
        CandyGrid grid = Own(round).InUse();
        course.Played = game;
        // Counted down before the spin is played, so Left is 0 during the last spin. PlayBoard
        // relies on that, and may raise Left again or set it to 0.
        game.Left--;
        game.Played++;
        if (game.Candy == SpinMatch)
            PlayMatch(round);
        else
            PlayBoard(round, game);
        grid.Pays[grid.Current] += round.Win;
        if (game.Left > 0)
            return;
        // The total is read before GoOn, which moves Current on to the next candy or to -1. The
        // game also has to be gone from the state by then, as GoOn may start another.
        course.EndsFeature = true;
        course.FeatureTotal = grid.Pays[grid.Current];
        Own(round).Game = null;
        GoOn(round, course);
    }

    void PlayMatch(Round round)
    {
        int[] cells = round.Cells = DrawSet(round, round.Reels);
        for (int cell = 0; cell < cells.Length; cell += 2)
        {
            // Even cells hold left halves and odd cells right ones. Kind 0 is the wild and fits
            // everything, so the higher kind is the one that pays: wild with kind 4 pays
            // MatchPays[4], and two wilds pay MatchPays[0].
            int left = (cells[cell] - LeftWild) / 2, right = (cells[cell + 1] - RightWild) / 2;
            // The mask covers both halves: for cell 2 it is 3 << 2 = 12, which is bits 2 and 3.
            if (left == right || left == 0 || right == 0)
                round.PayFeature(SpinMatchPay, Coins(round.State, MatchPays[Math.Max(left, right)]), 3L << cell);
        }
    }

    static void PlayBoard(Round round, SmallGame game)
    {
        double chance = game.MustFill ? FillChance : game.Candy switch { CollectWin => CollectChance, UpgradeWin => UpgradeChance, _ => HighChance };
        // Just empty cells can be hit. On the last spin IsOwed adds the cells without which the
        // game would end with nothing, or unfilled when MustFill is set.
        int[] landed = [.. Enumerable.Range(0, BoardCells).Where(cell => game.Ids[cell] == 0 && (round.Dice.Hits(chance) || game.Left == 0 && IsOwed(game, cell)))];
        if (game.Candy == MajorWin)
            Array.ForEach(landed, cell => game.Ids[cell] = round.Dice.Pick(highs));
        else
            LandDrops(round, game, landed);
        // Fillers go into the shown cells alone. In game.Ids those cells stay 0 and can still be
        // hit on the next spin.
        round.Cells = [.. game.Ids.Select(id => id > 0 ? id : round.Dice.Pick(fillers))];
        bool isFull = !game.Ids.Contains(0);
        // A full board ends the game early. In the collect game a landing sets the count back to
        // CollectSpins, so even a drop on the last spin keeps the game going.
        game.Left = isFull ? 0 : game.Candy == CollectWin && landed.Length > 0 ? CollectSpins : game.Left;
        if (game.Left > 0)
            return;
        if (game.Candy == MajorWin)
        {
            PayBoardLines(round, game);
            return;
        }
        // The doubled amounts are stored back, so the record shows them as they are paid.
        if (isFull)
            game.Pays = [.. game.Pays.Select(coins => 2 * coins)];
        round.PayFeature(game.Candy == CollectWin ? CollectWinPay : UpgradeWinPay, game.Pays.Sum());
    }

    /// <summary>No game ends without a win.</summary>
    static bool IsOwed(SmallGame game, int cell) =>
        game.MustFill || (game.Candy == MajorWin ? !ListFullLines(game).Any() && cell / 3 == 1 : game.Ids.All(id => id == 0) && cell == Centre);

    static IEnumerable<int[]> ListFullLines(SmallGame game) => BoardLines.Where(line => line.All(cell => game.Ids[cell] > 0));

    /// <summary>Jars and hearts work on the drops of their own spin too, and never come before the first drop.</summary>
    static void LandDrops(Round round, SmallGame game, int[] landed)
    {
        bool collects = game.Candy == CollectWin;
        foreach (int cell in landed)
        {
            // Ids are written as the loop goes, so a drop from earlier in the same spin already
            // allows a jar or heart.
            bool isSpecial = game.Ids.Any(IsDrop) && round.Dice.Hits(collects ? CollectorShare : UpgradeShare);
            int id = game.Ids[cell] = !isSpecial ? round.Dice.Pick(drops) : collects ? Collector : round.Dice.Pick(hearts);
            game.Pays[cell] = id == Collector ? 0 : Coins(round.State, isSpecial ? UpgradePays[id - FirstUpgrade] : DropPays[id - FirstDrop]);
        }
        int[] held = [.. Enumerable.Range(0, BoardCells).Where(cell => IsDrop(game.Ids[cell]))];
        // Held has just the drops, so jars don't collect from each other. With drops of 5 and 7, a
        // jar becomes worth 12, while a heart of 2 raises them to 7 and 9.
        foreach (int special in landed.Except(held))
        {
            if (collects)
                game.Pays[special] = held.Sum(cell => game.Pays[cell]);
            else
                Array.ForEach(held, cell => game.Pays[cell] += game.Pays[special]);
        }
    }

    static void PayBoardLines(Round round, SmallGame game)
    {
        foreach (int[] line in ListFullLines(game))
        {
            // The wild is left out of the comparison: 89, wild, 89 pays as three of 89, while 89,
            // wild, 90 pays MixedLine.
            int[] kinds = [.. line.Select(cell => game.Ids[cell]).Where(id => id != CentreWild).Distinct()];
            round.PayFeature(MajorWinPay, Coins(round.State, kinds is [var only] ? HighPays[only - FirstHigh] : MixedLine), line.Sum(cell => 1L << cell));
        }
    }
}
