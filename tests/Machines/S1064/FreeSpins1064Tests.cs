/*
 * Checks what machine 1064 shows around its free spins: the reels that triggered them, and a total
 * that includes jackpots from the pots. The first test breaks off in the middle and returns as the
 * same player; the second watches the bar throughout the free spins. Both find their spin by
 * scenario name and wait through RunUntil.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Players;
using SlotGame.Machine;

public sealed class FreeSpins1064Tests : GamePlayTest
{
    protected override bool ClosesOffers => true;

    [Fact]
    public void After_free_spins_the_reels_show_what_won_them_also_to_a_player_who_comes_back()
    {
        EnterAndWait("1064");
        PressSpin(NumberOf(Scenario.FreeSpins));
        RunUntil(() => Machine.CurrentState == SlotMachineState.SCATTER);
        // The winning picture is taken in the SCATTER state, before the free spins put other
        // symbols on the reels.
        string[] reels = ListReels();
        RunUntil(() => Machine is { CurrentState: SlotMachineState.RESULT_END, Info.FreespinCurrentCount: 2 });
        StartAnew();
        Enter("1064");
        WaitForPlayer(400);
        Assert.Equal(reels, ListReels());
        // The whole strips are searched, so a Key that waits outside the visible rows fails as
        // well.
        Assert.DoesNotContain($"{Sheet1064.Key}", Machine.reelGroup.reelInfoList.SelectMany(info => Enumerable.Range(0, info.reel.reelStrip.Length).Select(info.reel.reelStrip.GetID)));
        CheckCoins();
    }

    [Fact]
    public void A_pot_adds_its_jackpot_to_what_the_free_spins_have_won()
    {
        EnterAndWait("1064");
        List<(long Celebrated, long Spin)> picks = [];
        // Both amounts are taken at the moment the big win opens, since the spin's result may
        // differ later.
        Machine.OnBigWinOpened.Add(win =>
        {
            if (Machine.CurrentState == "OnPickFeature")
                picks.Add((win.coins, Machine.Info.SpinResult.WinCoinsTotal));
        });
        PressSpin(NumberOf("pots in free spins"));
        // Watching starts with the first free spin, so the bar's change to the new total isn't
        // taken for a fall.
        RunUntil(() => Machine is { CurrentReelMode: ReelMode.Free, CurrentState: SlotMachineState.SPIN_START });
        long most = 0;
        // The total may rise or stand still but never drop. At FREESPIN_END the highest value is
        // thus also the last, and must equal the machine's total win.
        RunUntil(() =>
        {
            long told = Bar.GetTotalWinCoins();
            Assert.True(told >= most, $"{most} falls back to {told} in {Machine.CurrentState}");
            most = told;
            return Machine.CurrentState == SlotMachineState.FREESPIN_END;
        });
        Assert.Equal(Machine.Info.TotalWinCoins, most);
        Assert.Equal(2, picks.Count);
        Assert.All(picks, pick => Assert.Equal(pick.Spin, pick.Celebrated));
    }

    protected override void Prepare(Player newcomer) => Progress.Raise(newcomer, Sheet1064.Sheet.UnlockLevel);

    static int NumberOf(string scenario) => Array.Find(Sheet1064.Sheet.Scenarios, row => row.Name == scenario)!.Id;

    /// <summary>
    /// On a timeout the message names the state in which the machine is stuck, as it is read after
    /// the wait.
    /// </summary>
    void RunUntil(Func<bool> isThere) => Assert.True(Host.RunUntil(isThere, 900), Machine.CurrentState);

    string[] ListReels() => [.. Machine.reelGroup.ListShown().Select(symbol => symbol.id)];
}
