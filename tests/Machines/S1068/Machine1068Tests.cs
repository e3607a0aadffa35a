/*
 * Plays machine 1068 through its "link" scenario and watches the LinkStage: its held coins, its
 * refills, its total and its way back after a restart. Listeners on onRefill and OnStateChange
 * check while the game runs, and Host.RunUntil drives the game up to the moment a test needs.
 * After StartAnew and Enter the stage has to be looked up again from Machine.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.DeveloperTools;
using SlotGame.Machine;

public sealed class Machine1068Tests : GamePlayTest
{
    [Fact]
    public void Coins_stay_until_they_are_added_up()
    {
        EnterAndWait("1068");
        LinkStage link = Machine.GetComponentInChildren<LinkStage>(true)!;
        List<string> held = [];
        int refills = 0;
        link.onRefill.Add(() =>
        {
            refills++;
            // The text must show the sheet's full count by the time the listeners are told.
            Assert.Equal($"{Sheet1068.Sheet.Link!.Spins}", link.spinsText.Content);
        });
        Machine.OnStateChange.Add(state =>
        {
            if (state != SlotMachineState.SPIN_END || !link.board.ActiveInHierarchy)
                return;
            List<string> coins = [.. link.cells.reelInfoList.Select(info => info.reel.GetMainSymbol(0)).Select(symbol => symbol.isLink ? symbol.id : "")];
            // Compares with the stop before: "" may become a coin, but a coin must keep its cell
            // and id. From ["", "11"] to ["11", "11"] passes, to ["11", ""] fails.
            Assert.All(held.Index(), cell => Assert.True(cell.Item is "" || cell.Item == coins[cell.Index]));
            held = coins;
        });
        for (int i = 0; i < 4; i++)
        {
            // The listener stays for all four rounds, so the coins of the last round must be
            // forgotten or they would be expected in the next.
            held.Clear();
            Spin(Array.Find(Sheet1068.Sheet.Scenarios, row => row.Name == "link")!.Id);
            Assert.Equal(Machine.Info.TotalWinCoins.ToComma(), link.totalText.Content);
            Assert.False(link.board.ActiveInHierarchy);
        }
        Assert.True(refills > 0);
    }

    [Fact]
    public void A_press_on_the_lit_button_ends_the_adding_up()
    {
        EnterAndWait("1068");
        LinkStage link = Machine.GetComponentInChildren<LinkStage>(true)!;
        PressSpin(Array.Find(Sheet1068.Sheet.Scenarios, row => row.Name == "link")!.Id);
        Assert.True(Host.RunUntil(() => link.totalText.SceneObject.ActiveInHierarchy && Bar.GetSpinButtonInteractable(), 120));
        Assert.True(Machine.IsPause());
        Bar.OnSpinButtonClick();
        // The first press must bring the text to the full win within 0.1 seconds; only the second
        // one ends the pause.
        Assert.True(Host.RunUntil(() => link.totalText.Content == Machine.Info.SpinResult.WinCoinsTotal.ToComma(), 0.1));
        Bar.OnSpinButtonClick();
        Assert.True(Host.RunUntil(() => !Machine.IsPause(), 0.1));
        WaitForPlayer();
        CheckCoins();
    }

    [Fact]
    public void Who_comes_back_finds_the_spins_that_are_left_and_in_the_end_the_reels_that_were_spun()
    {
        EnterAndWait("1068");
        int refills = 0;
        Machine.GetComponentInChildren<LinkStage>(true)!.onRefill.Add(() => refills++);
        PressSpin(Array.Find(Sheet1068.Sheet.Scenarios, row => row.Name == "link")!.Id);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_START, 60));
        // Noted at RESULT_START, before the board covers anything, to be compared once all respins
        // are over.
        string reels = DescribeReels();
        Assert.True(Host.RunUntil(() => refills > 0 && Machine.CurrentState == SlotMachineState.SPIN_START, 60));

        StartAnew();
        Enter("1068");
        LinkStage link = Machine.GetComponentInChildren<LinkStage>(true)!;
        Assert.True(Host.RunUntil(() => link.board.ActiveInHierarchy, 60));
        // Collects each text seen during the pause. Equality with a single entry then fails if the
        // count ever changed, and also if there was no pause at all.
        HashSet<string> spins = [];
        Assert.True(Host.RunUntil(() =>
        {
            bool isOpening = Machine.IsPause();
            if (isOpening)
                spins.Add(link.spinsText.Content);
            return !isOpening;
        }, 60));
        Assert.Equal([$"{Machine.Info.LinkRespinRemainCount}"], spins);
        WaitForPlayer(300);
        CheckCoins();
        Assert.Equal(reels, DescribeReels());
    }

    /// <summary>The line win of the spin that brings the link is paid by itself, before the first respin.</summary>
    [Fact]
    public void The_win_on_the_bar_never_falls_while_coins_are_held()
    {
        EnterAndWait("1068");
        LinkStage link = Machine.GetComponentInChildren<LinkStage>(true)!;
        CheatInfo.symbols = [1, 1, 1, 1, 1, 11, 11, 11, 11, 11, 11, 7, 2, 3, 4];
        PressSpin();
        // The symbols are static, so they are cleared at once and only the spin just pressed gets
        // them.
        CheatInfo.symbols = null;
        Assert.True(Host.RunUntil(() => link.board.ActiveInHierarchy, 60));
        Assert.NotEqual(0, Machine.Info.TotalWinCoins);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_START, 60));
        List<long> shown = [];
        Assert.True(Host.RunUntil(() =>
        {
            // Only changes are noted, so comparing with the sorted list finds a fall: 0, 50, 120
            // passes, while 50, 0, 120 doesn't.
            if (shown.Count == 0 || shown[^1] != Bar.GetTotalWinCoins())
                shown.Add(Bar.GetTotalWinCoins());
            return !link.board.ActiveInHierarchy;
        }, 300));
        Assert.Equal(shown.Order(), shown);
        WaitForPlayer();
        CheckCoins();
    }

    string DescribeReels() => string.Join(' ', Machine.ReelGroup.ListShown().Select(symbol => symbol.id));
}
