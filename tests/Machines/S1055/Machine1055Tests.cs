/*
 * Follows the Top Dollar deal of machine 1055 from the offer to the payment. Most tests work the
 * screen: a spin opens the board, AwaitOffer waits until an offer can be answered, and the test
 * takes it or tries again, then compares signs, tiles and bar with the player's coins. The last
 * test sends the same acts straight to the outcomes, where a refusal can be seen. Coins have to be
 * read before an offer is taken, because taking it can change them.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Machines;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1055;

public sealed class Machine1055Tests : GamePlayTest
{
    TopDollarFeature1055 Board => ((SlotMachine1055)Machine).topDollarFeature;

    /// <summary>
    /// The pays of the selected tiles in board order, copied into a new array, so that an offer can
    /// be kept and compared after a restart.
    /// </summary>
    long[] LitTiles => [.. Board.topDollarObjects.Where(tile => tile.IsSelected).Select(tile => tile.DirectPay)];

    [Fact]
    public void The_wheel_stops_on_the_multiplier_that_is_paid_and_the_tiles_add_up_to_the_win()
    {
        EnterAndWait("1055");
        TakeHandsOff();
        PressSpin(2);
        AwaitOffer();
        // Read once the offer stands, so the price of the spin is already gone and only the deal
        // can raise the coins.
        long coins = AskForCoins();
        Board.OnClickedTakeOffer();
        Assert.True(Host.RunUntil(() => Board.cardPickPopup.IsActiveAndEnabled, 10));
        Board.cardPickPopup.OnClickedBtn(2);
        Wheel1055 wheel = Board.wheelPopup;
        Assert.True(Host.RunUntil(() => wheel.IsActiveAndEnabled && wheel.anim.State == "Stopped", 30));
        Assert.Equal(Sheet1055.Factor.In(Machine.Info.extras), wheel.multiOrders[Wheels.AtPointer(wheel.wheel)]);
        Assert.True(Host.RunUntil(() => Board.resultPopup.IsActiveAndEnabled, 30));
        // The wheel's tile is left out of the sum. The other lit tiles count in line bets: 150 in
        // all at a line bet of 10 must raise the coins by 1,500.
        long lineBets = Board.topDollarObjects.Where(tile => tile.IsSelected && tile.kind != TopDollar1055.Kind.Wheel).Sum(tile => tile.DirectPay);
        WaitForPlayer();
        Assert.Equal(coins + lineBets * Machine.Info.CurrentLineBet, AskForCoins());
        CheckCoins();
    }

    [Fact]
    public void An_offer_pays_the_coins_on_its_sign()
    {
        EnterAndWait("1055");
        TakeHandsOff();
        PressSpin(1);
        AwaitOffer();
        // Card and wheel add what isn't known yet.
        while (Board.topDollarObjects.Any(tile => tile.IsSelected && !tile.IsDollar))
        {
            Board.OnClickedTryAgain();
            AwaitOffer();
        }
        string sign = Board.infoUI.GetComponentInChildren<OfferSigns1055>(true)!.coins.Content;
        long coins = AskForCoins();
        Board.OnClickedTakeOffer();
        WaitForPlayer();
        Assert.Equal($"= {(AskForCoins() - coins).ToComma()}", sign);
    }

    [Fact]
    public void The_bar_ends_with_the_lines_and_the_deal_of_a_spin_together()
    {
        EnterAndWait("1055");
        long coins = AskForCoins(), lines = 0;
        // Keeps the win as it stood when the deal began and ignores other states. The check for a
        // value other than zero proves that the spin had a line win to add to the deal.
        Machine.OnStateChange.Add(state => lines = state == "TopDollarFeatureStart" ? Machine.Info.TotalWinCoins : lines);
        Spin(Array.Find(Sheet1055.Sheet.Scenarios, row => row.Name == Sheet1055.Last)!.Id);
        Assert.NotEqual(0, lines);
        // The coins also paid for the spin, so the bet is added back: from 1,000 to 1,200 at a bet
        // of 100 makes a total win of 300.
        Assert.Equal(AskForCoins() - coins + Machine.Info.CurrentTotalBet, Bar.GetTotalWinCoins());
    }

    /// <summary>There is no line to show meanwhile.</summary>
    [Fact]
    public void The_jingle_of_a_small_deal_is_played_to_its_end_in_auto_spin_too()
    {
        const string Deal = "TopDollarFeatureEnd";
        EnterAndWait("1055");
        // A value of -1 means that no small deal has been timed yet. It keeps the loop going for
        // up to 20 deals, and fails the range check if none came.
        float wanted = 0, begin = 0, lasted = -1;
        Machine.OnWinCoins.Add(win =>
        {
            if (Machine.CurrentState != Deal || win.winGrade is not (WinGrade.Normal or WinGrade.Mini))
                return;
            // An event with a duration starts the count, and the next one without a duration ends
            // it.
            if (win.duration > 0)
                (wanted, begin) = (win.duration, Clock.Now);
            else
                lasted = Clock.Now - begin;
        });
        for (int deal = 0; deal < 20 && lasted < 0; deal++)
        {
            PressSpin(1);
            Machine.AutoSpin = true;
            Assert.True(Host.RunUntil(() => Machine.CurrentState == Deal, 200));
            Assert.True(Host.RunUntil(() => Machine.CurrentState != Deal, 200));
            // Turned off before the wait, so that the machine can come to rest and the next deal
            // starts from a press again.
            Machine.AutoSpin = false;
            WaitForPlayer();
        }
        Assert.InRange(lasted, wanted - 0.1f, wanted + 0.5f);
    }

    [Fact]
    public void An_open_offer_is_there_again_after_a_restart()
    {
        EnterAndWait("1055");
        TakeHandsOff();
        PressSpin(1);
        AwaitOffer();
        Board.OnClickedTryAgain();
        AwaitOffer();
        long[] offer = LitTiles;
        StartAnew();
        Enter("1055");
        TakeHandsOff();
        AwaitOffer();
        Assert.Equal(offer, LitTiles);
        Assert.Equal("3", Board.infoUI.leftOffer.Content);
        Board.OnClickedTakeOffer();
        // An offer with a card tile opens the card popup first, others go back to idle, and either
        // shows that the restored offer can be taken.
        Assert.True(Host.RunUntil(() => Machine.CurrentState == "IdleState" || Board.cardPickPopup.IsActiveAndEnabled, 90));
    }

    [Fact]
    public void Only_the_offer_that_is_taken_pays_and_only_once()
    {
        SheetMachine outcomes = MachineCatalogue.Make(Sheet1055.Sheet);
        MachineState state = outcomes.NewState(1_000);
        Dice dice = new(1);
        outcomes.Play(new Round(state, dice) { Wanted = Sheet1055.Board });
        for (int offer = 0; offer < Sheet1055.LastOffer; offer++)
            Assert.Equal(0, Send(Sheet1055.Try));
        Assert.Throws<Refusal>(() => Send(Sheet1055.Try));
        // Read after the refused try, so the payment below also shows that the refusal left the
        // last offer open.
        long worth = Sheet1055.WorthOf(outcomes.Enter(state, dice).extras!);
        Assert.Equal(worth * state.Bet, Send(Sheet1055.Take));
        Assert.Throws<Refusal>(() => Send(Sheet1055.Take));

        long Send(string act)
        {
            // A new round for each act, so that Credit holds what this act alone has paid, while
            // the state is shared by all acts.
            Round round = new(state, dice);
            outcomes.Act(round, act, []);
            return round.Credit;
        }
    }

    /// <summary>
    /// The machine is looked up first, because after a restart there may be none yet and Board
    /// would throw.
    /// </summary>
    void AwaitOffer() => Assert.True(Host.RunUntil(() => SceneObject.FindFirst<SlotMachine1055>() is not null && Board.takeButton.Interactable, 60));
}
