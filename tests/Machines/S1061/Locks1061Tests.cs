/*
 * Checks which locks of machine 1061 can be touched at each bet, and that pressing one raises the
 * bet just far enough to open it. The test starts at the lowest bet, plays a link there, then
 * presses the locks from major up to the gauge. After every step AwaitLocks compares both the bet
 * index and the reachable locks.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.DevTools;
using Pelmora.Engine;
using Pelmora.Server.Players;
using SlotGame.Machine.S1061;

public sealed class Locks1061Tests : GamePlayTest
{
    SlotMachine1061 Pots => (SlotMachine1061)Machine;

    Button GaugeLock => Pots.superBonusUI.lockViewAnim.GetComponentInChildren<Button>(true)!;

    protected override bool ClosesOffers => true;

    [Fact]
    public void Each_lock_asks_for_the_bet_that_opens_it_also_after_a_link()
    {
        EnterAndWait("1061");
        Machine.DispatchTotalBetRequest(Machine.Info.GetTotalBet(0));
        AwaitLocks(0, "grand mega major gauge");
        Spin(Array.Find(Sheet1061.Sheet.Scenarios, row => row.Name == Sheet1061.Keys)!.Id);
        AwaitLocks(0, "grand mega major gauge");
        Assert.DoesNotContain(Pots.superBonusUI.gauge, lantern => lantern.ActiveSelf);

        // The items stand in the order grand, mega, major, so index 2 is the major lock; pressing
        // it must lead to bet index 1.
        Pots.normalJakcpotHUD.itemList[2].button!.clicked.Invoke();
        AwaitLocks(1, "grand mega gauge");
        Pots.normalJakcpotHUD.itemList[1].button!.clicked.Invoke();
        AwaitLocks(2, "grand gauge");
        GaugeLock.clicked.Invoke();
        AwaitLocks(Sheet1061.UnlockBet, "");
        CheckCoins();
    }

    protected override void Prepare(Player newcomer) => Progress.Raise(newcomer, Sheet1061.Sheet.UnlockLevel);

    /// <param name="locks">Those that a finger can reach.</param>
    void AwaitLocks(int betIndex, string locks)
    {
        // The condition is never true, so the host runs for the full limit before the locks are
        // read.
        Host.RunUntil(() => false, 2);
        WaitForPlayer();
        // Names are paired with buttons by position alone, so the HUD must list grand, mega and
        // major in that order, with the gauge appended last.
        IEnumerable<string> reached = Pots.normalJakcpotHUD.itemList.Select(item => item.button!).Append(GaugeLock)
            .Zip((string[])["grand", "mega", "major", "gauge"]).Where(pair => Traveller.CanTouch(pair.First)).Select(pair => pair.Second);
        Assert.Equal((betIndex, locks), (Machine.Info.TotalBetIndex, string.Join(' ', reached)));
    }
}
