/*
 * Compares what link features, jackpots and free spins show on the screen with the result record
 * and with the player's coins. Handlers catch texts and sums while the feature runs, because they
 * can't be read any more once play has come to rest. Prepare makes the newcomer rich and high
 * enough in level for EnterAtHighestBet, which has to come before the scenario is pressed. IdOf
 * turns a scenario's name into the number that Spin and PressSpin take.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Data;
using SlotGame;
using SlotGame.Machine;
using SlotGame.UI;

public sealed class ReplayedLinkTests : GamePlayTest
{
    [Theory]
    [InlineData(1020, Scenario.FullLink)]
    [InlineData(1057, Scenario.FullLink)]
    [InlineData(1028, Scenario.FullLink)]
    [InlineData(1024, Scenario.FullLink)]
    [InlineData(1031, Scenario.FullLink)]
    [InlineData(1023, Sheet1023.FullGrid)]
    public void The_sum_on_the_screen_is_the_credit_beyond_32_bits(int machine, string scenario)
    {
        EnterAtHighestBet(machine);
        string shown = "";
        void Note(Component text, string words) => shown = words;
        // The event belongs to the type and not to this machine, so the handler must be taken off
        // even when the spin fails, or it would go on into other tests. Each call overwrites the
        // last, which leaves the final total.
        ShownTotal.Shown += Note;
        try { Spin(IdOf(machine, scenario)); }
        finally { ShownTotal.Shown -= Note; }
        long win = Machine.Info.SpinResult.WinCoinsFeature;
        // Guards the case itself: a win of 2,147,483,647 or less would fit into 32 bits, and the
        // equality below would prove nothing about larger ones.
        Assert.True(win > int.MaxValue);
        Assert.Equal(win.ToComma(), shown);
        CheckCoins();
    }

    [Theory]
    [InlineData(1020)]
    [InlineData(1023)]
    [InlineData(1028)]
    [InlineData(1057)]
    public void The_bar_counts_what_the_link_adds_up(int machine)
    {
        EnterAtHighestBet(machine);
        long atTheEnd = 0;
        Machine.OnStateEnd.Add(state =>
        {
            // The bar is read as the link's state ends, before later states can change what it
            // counts.
            if (state == "LinkFeatureStartState")
                atTheEnd = Bar.GetTotalWinCoins();
        });
        PressSpin(IdOf(machine, Scenario.Link));
        // IsWaiting ends the run also when the state never came or left nothing on the bar;
        // atTheEnd is then still 0, and the comparison with the win fails.
        Host.RunUntil(() => atTheEnd > 0 || IsWaiting, 400);
        Assert.Equal(Machine.Info.TotalWinCoins, atTheEnd);
        WaitForPlayer(400);
    }

    [Theory]
    [InlineData(1020)]
    [InlineData(1057)]
    [InlineData(1028)]
    [InlineData(1023)]
    [InlineData(1024, "BingoStateStart")]
    [InlineData(1031, "LinkFeatureStateStart")]
    public void Leaving_in_the_middle_loses_nothing(int machine, string state = "LinkFeatureStartState")
    {
        EnterAtHighestBet(machine);
        long before = AskForCoins();
        PressSpin(IdOf(machine, Scenario.Link));
        // The link has taken over the screen once the reels are hidden. The state is asserted
        // next, so that the player really leaves from inside the feature.
        Host.RunUntil(() => !Machine.reelGroup.SceneObject.ActiveInHierarchy, 60);
        Assert.Equal(state, Machine.CurrentState);
        // With 1,000,000 coins before, a bet of 10,000 and a win of 50,000, at least 1,040,000
        // must be there after the return. It is only a lower limit, since more may be won by then.
        long due = before - Machine.GetCurrentTotalBet() + Machine.Info.TotalWinCoins;
        StartAnew();
        EnterAndWait($"{machine}");
        Assert.InRange(AskForCoins(), due, long.MaxValue);
        CheckCoins();
    }

    [Theory]
    [InlineData(1057)]
    [InlineData(1028, "PotBonusState")]
    [InlineData(1023)]
    [InlineData(1031, "LinkFeatureStateStart")]
    public void A_jackpots_plate_stands_until_its_feature_and_has_begun_anew_after_it(int machine, string state = "LinkFeatureStartState")
    {
        const int Major = 1;
        EnterAndWait($"{machine}");
        JackpotHUD plates = Machine.GetComponentInChildren<JackpotHUD>(true)!;
        long before = plates.GetCoins(Major);
        PressSpin(IdOf(machine, Scenario.JackpotNamed("Major")));
        Host.RunUntil(() => Machine.CurrentState == state, 60);
        // Four seconds inside the feature give a plate that is reset too early the time to show
        // it.
        Host.Run(4);
        Assert.Equal(state, Machine.CurrentState);
        // The smaller of the plate's value and its text is tested, so neither may drop early. A
        // fiftieth of the bet is allowed for, which is 20 coins at a bet of 1,000.
        Assert.InRange(Math.Min(plates.GetCoins(Major), Shown()), before - Machine.GetCurrentTotalBet() / 50, long.MaxValue);
        WaitForPlayer(400);
        long anew = Machine.Info.finalJackpotCoins[Major];
        Assert.True(anew < before);
        // The plate may already have grown a little from its new start, again by no more than a
        // fiftieth of the bet.
        Assert.InRange(Shown(), anew, anew + Machine.GetCurrentTotalBet() / 50);

        long Shown() => long.Parse(plates.GetJackpotText(Major).Content.Replace(",", ""));
    }

    [Theory]
    [InlineData(1057)]
    [InlineData(1028)]
    [InlineData(1023)]
    [InlineData(1024)]
    [InlineData(1031)]
    public void The_reels_show_the_lines_that_are_paid_also_in_free_spins(int machine)
    {
        EnterAndWait($"{machine}");
        MachineSheet sheet = MachineSheets.Find(machine)!;
        List<(string Paid, string Read)> spins = [];
        // Works out the line pays a second time from the symbols on the screen, with the pay table
        // of the main set, and keeps them beside those of the record. An id is cut at its first
        // underscore, so "12_3" counts as 12.
        Machine.OnStateChange.Add(state =>
        {
            if (state != SlotMachineState.RESULT_START)
                return;
            // A cell that another symbol covers counts as that one.
            int[] shown = [.. Machine.reelGroup.ListShown().Select(symbol => int.Parse((symbol.GetVisualDelegate() ?? symbol).id.Split('_')[0]))];
            List<SpinData.Pay> read = [];
            new Server.Machines.ReelSet(sheet, sheet.MainSet).PayTable.Pay(shown, Machine.Info.CurrentTotalBet, read);
            spins.Add((Lines(Machine.Info.SpinResult.GetData()!.pays ?? []), Lines(read)));
        });
        // Spins 0 and 15 bring on free spins, and the other 28 name no scenario.
        for (int spin = 0; spin < 30; spin++)
            Spin(spin % 15 == 0 ? IdOf(machine, Scenario.FreeSpins) : -1, 1500);
        // Thirty presses alone would give about thirty results, so more than 40 shows that the
        // handler has read free spins as well.
        Assert.True(spins.Count > 40);
        Assert.All(spins, spin => Assert.Equal(spin.Paid, spin.Read));
        CheckCoins();

        // Lines are joined in the order of the list, so the record and the pay table must agree on
        // the order too. Pays of a feature or without a line are left out on both sides.
        static string Lines(IEnumerable<SpinData.Pay> pays) => string.Join(' ', pays.Where(pay => pay is { feature: 0, line: > 0 }).Select(pay => $"{pay.line}:{pay.pos}"));
    }

    /// <summary>
    /// The base goes first, so that the level and coins set here are the ones that stand.
    /// </summary>
    protected override void Prepare(Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        newcomer.Level = BetTable.Levels[^1];
        newcomer.Coins = BetTable.Amounts[^1] * 1000;
    }

    static int IdOf(int machine, string scenario) => Array.Find(MachineSheets.Find(machine)!.Scenarios, row => row.Name == scenario)!.Id;

    void EnterAtHighestBet(int machine)
    {
        EnterAndWait($"{machine}");
        // The bet is only requested here; the assertion after the wait makes sure it was taken, as
        // the tests rely on its size.
        Machine.DispatchTotalBetRequest(BetTable.Amounts[^1]);
        WaitForPlayer();
        Assert.Equal(BetTable.Amounts[^1], Machine.GetCurrentTotalBet());
    }
}
