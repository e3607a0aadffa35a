/*
 * Covers returns to machine 1051 in the middle of a series, and the bet by which its super free
 * spins show their jackpots. Prepare gives the player a high current bet and a fund gathered at a
 * low one, so that the average bet differs clearly from the bet in play. The tests then walk
 * through the machine's states with RunUntil and compare reels, plates and the free spin text
 * before and after.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Server.Data;
using Pelmora.Server.Machines;
using Pelmora.Server.Players;
using SlotGame.Machine;
using SlotGame.Machine.S1051;
using SlotGame.UI;

public sealed class Return1051Tests : GamePlayTest
{
    /// <summary>
    /// Both bets are at or above the one that unlocks the gauge, and they must differ for the
    /// average to be told from the current bet.
    /// </summary>
    static readonly long low = BetTable.Amounts[Sheet1051.UnlockBet], high = BetTable.Amounts[Sheet1051.UnlockBet + 2];

    [Theory, InlineData(Sheet1051.MiniSlots, false), InlineData(Sheet1051.MiniSlotsAndScatters, true)]
    public void Who_comes_back_to_mini_slots_finds_the_reels_that_won_them_and_is_told_of_free_spins(string scenario, bool hasFreeSpins)
    {
        EnterAndWait("1051");
        PressSpin(NumberOf(scenario));
        RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_START);
        // These are the base reels that won the mini slots. They are noted at the first result,
        // and the player leaves only at a later SPIN_END.
        string reels = DescribeReels();
        RunUntil(() => Machine is { CurrentState: SlotMachineState.SPIN_END, Info.SpinResult.UpdatedCount: 2 });

        StartAnew();
        // Enter is used without waiting for the player, because the series goes on by itself and
        // the states of interest would be over.
        Enter("1051");
        RunUntil(() => Machine is { CurrentState: SlotMachineState.SPIN_START });
        RunUntil(() => Machine.CurrentState == SlotMachineState.RESPIN_END);
        Assert.Equal(reels, DescribeReels());
        Assert.False(Bar.FreeSpinText.SceneObject.ActiveInHierarchy);
        Assert.All(Machine.reelGroup.ListShown().Where(symbol => symbol.isExtra), diamond => Assert.Equal(SymbolVisualType.Etc1, diamond.currentVisual.visualType));
        List<string> states = [];
        // The listener is added after RESPIN_END, so the list holds only what follows the mini
        // slots, up to the next spin or the wait for the player.
        Machine.OnStateChange.Add(states.Add);
        RunUntil(() => IsWaiting || states.Contains(SlotMachineState.SPIN_START));
        // With free spins the scatters must celebrate first and the start must follow, once each;
        // without them neither state may appear.
        Assert.Equal(hasFreeSpins ? [SlotMachineState.SCATTER, SlotMachineState.FREESPIN_START] : [], states.Where(state => state is SlotMachineState.SCATTER or SlotMachineState.FREESPIN_START));
        Assert.Equal(hasFreeSpins, Bar.FreeSpinText.SceneObject.ActiveInHierarchy);
        WaitForPlayer(900);
        CheckCoins();
    }

    [Fact]
    public void The_last_super_free_spin_leaves_the_plates_at_the_average_bet()
    {
        EnterAndWait("1051");
        PressSpin(NumberOf(Sheet1051.SuperFreeSpins));
        JackpotHUD ladder = Machine.GetComponentsInChildren<JackpotHUD>(true).First(plates => plates != ((SlotMachine1051)Machine).topDiaJackpotHUD);
        RunUntil(() => Machine is { CurrentState: SlotMachineState.SPIN_START, Info.FreespinTotalCount: > 0 });
        // If the average were equal to the bet in play, the plates could not show which of the two
        // they follow.
        Assert.NotEqual(high, Machine.GetCurrentTotalBet());
        long[] plates = ListPlates();
        RunUntil(() => Machine.CurrentState == SlotMachineState.FREESPIN_END);
        // FREESPIN_END comes after the last spin, the point at which the plates could fall back to
        // the current bet too early.
        Assert.Equal(plates, ListPlates());

        long[] ListPlates() => [.. ladder.jackpotItemList.Select(plate => plate.coins)];
    }

    /// <summary>Who plays high now, and has won most free spins at a low bet.</summary>
    protected override void Prepare(Player newcomer)
    {
        Progress.Raise(newcomer, Sheet1051.Sheet.UnlockLevel);
        State1051 state = (State1051)newcomer.Machines.Open(new Outcomes1051(Sheet1051.Sheet));
        state.Bet = high;
        // 1,000 × low coins over a worth of 1,000 make an average of low, so a single spin at the
        // high bet shifts it only a little.
        state.Fund = new StepFund { Worth = 1_000, Coins = 1_000 * low };
    }

    static int NumberOf(string scenario) => Array.Find(Sheet1051.Sheet.Scenarios, row => row.Name == scenario)!.Id;

    /// <summary>
    /// The current state is the message of the assertion, so a timeout names the state in which the
    /// machine hung.
    /// </summary>
    void RunUntil(Func<bool> isThere) => Assert.True(Host.RunUntil(isThere, 900), Machine.CurrentState);

    string DescribeReels() => string.Join(' ', Machine.reelGroup.ListShown().Select(symbol => symbol.id));
}
