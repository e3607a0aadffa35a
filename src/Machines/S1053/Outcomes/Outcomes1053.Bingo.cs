/*
 * Pays out a bingo and leads from one of its mini games to the next. StartBingo walks the paying
 * cells, turns the wheel at the centre, pays jackpots one by one and the coins as one sum, then
 * calls GoOn. GoOn opens the game of the first waiting cell; PlayMiniGame removes that cell when
 * the game is over and calls it again. With no cell left, the bingo is closed.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1053;

partial class Outcomes1053
{
    const double WheelJackpotChance = 0.1;

    static readonly (int, int)[] wheelSegments = [(0, 26), (1, 6), (2, 22), (3, 3), (4, 18), (5, 2), (6, 12), (7, 4), (8, 9), (9, 1)];

    /// <summary>The symbols with which the card begins again after a bingo.</summary>
    sealed record Refresh(List<(int Cell, int Symbol)> Dropped);

    static long LineBetOf(MachineState state) => state.BetInForce / LineCount;

    /// <summary>
    /// A cell of two full lines is in the list twice, so its coins, its jackpot or its game count
    /// twice.
    /// </summary>
    void StartBingo(Round round, Card1053 card, List<int> paying)
    {
        Bingo1053 bingo = round.Keep(new Bingo1053 { GameCells = [.. paying.Where(card.HasGame)], CellsBelow = round.Cells });
        long lineBet = LineBetOf(round.State), coins = 0;
        round.Mark(Bingo);
        foreach (int cell in paying)
        {
            coins += card.Multiples[cell] * lineBet;
            int ball = card.Balls[cell];
            if (cell == Centre)
            {
                round.Mark(WheelSpin);
                ball = round.Happens(WheelJackpot, WheelJackpotChance) ? round.Dice.Pick(jackpotBalls) : 0;
                long prize = ball > 0 ? 0 : WheelPays[round.Dice.Pick(wheelSegments)] * lineBet;
                // One of the two is always 0, so the entry is either the id of a jackpot ball or
                // an amount of coins.
                bingo.WheelPrizes.Add(ball + prize);
                coins += prize;
            }

            if (ball is < FirstJackpot or >= FirstGame)
                continue;
            PayJackpot(round, ball - FirstJackpot, 0, JackpotPay);
            // Only the first prize of a grade is kept here; it is read from the pay that
            // PayJackpot has just added.
            if (bingo.JackpotPrizes[ball - FirstJackpot] == 0)
                bingo.JackpotPrizes[ball - FirstJackpot] = round.Pays[^1].pay;
        }

        if (coins > 0)
            round.PayFeature(DirectPay, coins);
        bingo.Total = round.Pays.Where(pay => pay.feature > 0).Sum(pay => pay.pay);
        GoOn(round, bingo);
    }

    /// <summary>Starts the bingo's next mini game, or ends it with a fresh card.</summary>
    static void GoOn(Round round, Bingo1053 bingo)
    {
        State1053 state = Own(round);
        Card1053 card = state.CardInPlay();
        if (bingo.GameCells is [int cell, ..])
        {
            bingo.Run = BeginMiniGame(round, card.Balls[cell] - FirstGame + 1);
            state.OpenBingo = bingo;
            state.RespinsLeft = 1;
            return;
        }

        state.OpenBingo = null;
        // DropOn passes over marked cells, so the old card has to be emptied first.
        card.Clear();
        round.Keep(new Refresh(DropOn(card, RefreshCells.Length, round.Dice)));
    }
}
