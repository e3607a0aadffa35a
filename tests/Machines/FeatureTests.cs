/*
 * Enters one machine per test, plays a named scenario and compares what reels, signs and coins
 * show with the machine's own result. Where the picture matters during the play, the checks sit in
 * callbacks for state changes or refills and run while Spin is under way. Those callbacks also
 * count or are counted by their effects, and the count is checked at the end, since a callback
 * that never ran would prove nothing.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1001;
using SlotGame.Machine.S1008;

/// <summary>What single machines show of their features.</summary>
public sealed class FeatureTests : GamePlayTest
{
    [Fact]
    public void Full_reels_stay_covered_until_the_next_spin()
    {
        EnterAndWait("1001");
        SlotMachine1001 machine = (SlotMachine1001)Machine;
        Spin(Array.Find(Sheet1001.Sheet.Scenarios, row => row.Name == Sheet1001.TallWilds)!.Id);
        BaseReel[] reels = [.. machine.ReelGroup.reelInfoList.Select(info => info.reel)];
        // A reel is full when all three of its rows show the banner.
        bool[] isFull = [.. reels.Select(reel => Enumerable.Range(0, 3).All(row => reel.GetMainSymbol(row).id == $"{Sheet1001.Banner}"))];
        Assert.True(isFull.Count(full => full) >= 2);
        // Each full reel adds one to a multiplier that starts at 1, so two full reels make 3.
        Assert.Equal(isFull.Count(full => full) + 1, machine.Info.SpinResult.AllWinsMultiplay);
        // Asked with true, the same places must give the tall wild, and on exactly the reels that
        // are full.
        Assert.Equal(isFull, reels.Select(reel => Enumerable.Range(0, 3).All(row => reel.GetMainSymbol(row, true).id == $"{Sheet1001.TallWild}")));
        Assert.False(machine.allWinsEffect.SceneObject.ActiveSelf);

        PressSpin();
        // Looked at right after the press, while the new spin is still under way: by then no reel
        // may hold sticky symbols.
        Assert.DoesNotContain(reels, reel => reel.ContainsStickySymbols());
        WaitForPlayer();
    }

    [Fact]
    public void The_sign_counts_up_to_what_multiplies_the_free_spins()
    {
        EnterAndWait("1008");
        MultipleHUD sign = ((SlotMachine1008)Machine).multipleHUD;
        int counted = 0;
        Machine.OnStateChange.Add(state =>
        {
            // Only results within the free spins count; the spin that starts them is left out.
            if (state != SlotMachineState.RESULT_START || !Machine.Info.IsFreespin || Machine.Info.IsFreespinStart)
                return;
            counted++;
            Assert.Equal($"X{Machine.Info.GetExtraValue(0)}", sign.multipleText.Content);
        });
        Spin(Array.Find(Sheet1008.Sheet.Scenarios, row => row.Name == "free spins")!.Id);
        Assert.True(counted >= 7);
        Assert.False(sign.IsOn);
    }

    [Fact]
    public void Coins_stay_until_they_are_added_up()
    {
        EnterAndWait("1068");
        LinkStage link = Machine.GetComponentInChildren<LinkStage>(true)!;
        List<string> held = [];
        int refills = 0;
        // A refill must put the counter back to the full number of respins.
        link.onRefill.Add(() =>
        {
            refills++;
            Assert.Equal($"{Sheet1068.Sheet.Link!.Spins}", link.spinsText.Content);
        });
        Machine.OnStateChange.Add(state =>
        {
            if (state != SlotMachineState.SPIN_END || !link.board.ActiveInHierarchy)
                return;
            List<string> coins = [.. link.cells.reelInfoList.Select(info => info.reel.GetMainSymbol(0)).Select(symbol => symbol.isLink ? symbol.id : "")];
            // A cell that held a coin must still hold the same one, while an empty cell may gain
            // one. Going from an empty cell and a coin to two coins passes; losing or swapping the
            // coin fails. The first look has nothing to compare and just fills the list.
            Assert.All(held.Index(), cell => Assert.True(cell.Item is "" || cell.Item == coins[cell.Index]));
            held = coins;
        });
        // One link may end without a refill, so four are played and at least one refill is asked
        // of them together.
        for (int i = 0; i < 4; i++)
        {
            // Each link starts with its own coins, so those of the link before mustn't be compared
            // with it.
            held.Clear();
            Spin(Array.Find(Sheet1068.Sheet.Scenarios, row => row.Name == "link")!.Id);
            Assert.Equal(Machine.Info.TotalWinCoins.ToComma(), link.totalText.Content);
            Assert.False(link.board.ActiveInHierarchy);
        }
        Assert.True(refills > 0);
    }

    [Fact]
    public void Reels_of_wilds_stay_while_the_others_turn()
    {
        EnterAndWait("1067");
        int respins = 0;
        Machine.OnStateChange.Add(state =>
        {
            if (state != SlotMachineState.SPIN_STOP || Machine.Info.isPaid)
                return;
            respins++;
            BaseReel[] reels = [.. Machine.reelGroup.reelInfoList.Select(info => info.reel)];
            Assert.Contains(reels, reel => !reel.IsBusy);
            // Both lists say which reels stand, the second only if they are wild in all three
            // rows. They are equal just when every standing reel is full of wilds; turning reels
            // give false in both.
            Assert.Equal(reels.Select(reel => !reel.IsBusy), reels.Select(reel => !reel.IsBusy && Enumerable.Range(0, 3).All(row => reel.GetMainSymbol(row).isWild)));
        });
        Spin(Array.Find(Sheet1067.Sheet.Scenarios, row => row.Name == "respins")!.Id);
        Assert.True(respins > 0);
    }
}
