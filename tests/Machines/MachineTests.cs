/*
 * Plays the machines that Sheets lets through: their plain scenarios and a run of free play, a new
 * start in the middle of a series or at a choice, and the purchase of a feature. The theory data
 * are filters over Sheets, so a machine without a bundle drops out of all of them. A test enters
 * the machine, brings on a scenario by its number, runs the host until a state is reached and
 * compares the coins with the server through CheckCoins. After StartAnew the machine has to be
 * entered again before it can be read.
 */
namespace Pelmora.Tests;

using Keltro.User;
using Pelmora.Content;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Players;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Every machine that has a sheet and a bundle, through all that it can do, against the server and to the coin.</summary>
public sealed class MachineTests : GamePlayTest
{
    /// <summary>There are many machines, so the usual run is short.</summary>
    static readonly int plainSpins = Environment.GetEnvironmentVariable("PELMORA_LONG_TESTS") == "1" ? 500 : 50;

    /// <summary>How many seconds a spin that wins nothing may take: as a rule, and when there is anticipation.</summary>
    const double UsualSpin = 4, LongestSpin = 20;

    /// <summary>
    /// Both conditions must hold: Checkout.Tests accepts the id, and a bundle carries the matching
    /// name, as slot_1005 does for 1005.
    /// </summary>
    static IEnumerable<MachineSheet> Sheets =>
        MachineSheets.All.Where(sheet => Checkout.Tests(sheet.Id) && ContentCheck.Bundles.Any(bundle => bundle.Name == $"slot_{sheet.Id}"));

    public static TheoryData<int> Machines => [.. Sheets.Select(sheet => sheet.Id)];

    public static TheoryData<int> Choosers => [.. from sheet in Sheets where sheet.FreeSpins is { Choices.Length: > 0 } select sheet.Id];

    public static TheoryData<int> Sellers => [.. from sheet in Sheets where sheet.Buys.Length > 0 select sheet.Id];

    /// <summary>
    /// One row for each pair of machine and scenario, so a machine with two lasting series is
    /// tested twice. If nothing is left, SkipTestWithoutData skips the theory instead of failing
    /// it.
    /// </summary>
    public static TheoryData<int, string> Series =>
        [.. from sheet in Sheets from scenario in sheet.Scenarios where scenario.Lasts && Scenario.IsSeries(scenario.Name) && IsPlain(scenario) select (sheet.Id, scenario.Name)];

    [Theory, MemberData(nameof(Machines))]
    public void Pays_what_the_server_says(int id)
    {
        EnterAndWait($"{id}");
        foreach (ScenarioSheet scenario in MachineSheets.Find(id)!.Scenarios.Where(IsPlain))
        {
            Spin(scenario.Id);
            CheckCoins();

            // Or the news of other players' wins would never come again.
            Assert.True(Host.RunUntil(() => Machine.IsInPlainPlay, 1), $"{Machine.CurrentReelMode} after {scenario.Name}");
        }
        List<double> seconds = [];
        bool hasFeature = false;
        // The handler stays for all the spins below and can only raise the flag, which is why the
        // loop has to lower it before each spin.
        Machine.OnStateChange.Add(state => hasFeature |= state == SlotMachineState.SCATTER);
        for (int i = 0; i < plainSpins; i++)
        {
            (DateTimeOffset start, long count, int touches) = (Host.UtcNow, Machine.Info.SpinResult.UpdatedCount, Touches);
            hasFeature = false;
            Spin();
            // Only an undisturbed losing spin is timed. One that leads to respins or free spins
            // raises UpdatedCount by more than one, and a touch or a scatter state adds time that
            // isn't the spin's own.
            if (!hasFeature && Touches == touches && Machine.Info.TotalWinCoins == 0 && Machine.Info.SpinResult.UpdatedCount == count + 1)
                seconds.Add((Host.UtcNow - start).TotalSeconds);
        }
        CheckCoins();
        // The middle of the sorted times is held to the usual limit, so a few spins with
        // anticipation don't fail it: of 30 times, index 15 is taken, the 16th shortest. Keno gets
        // the longer limit here too. With no timed spin at all, ElementAt would throw.
        Assert.InRange(seconds.Order().ElementAt(seconds.Count / 2), 0, Machine.slotPreset!.general.machineUiType == SlotGame.MachineUiType.Keno ? LongestSpin : UsualSpin);
        Assert.InRange(seconds.Max(), 0, LongestSpin);
    }

    [Theory(SkipTestWithoutData = true), MemberData(nameof(Series))]
    public void Goes_on_after_a_new_start(int id, string scenario)
    {
        EnterAndWait($"{id}");
        PressSpin(NumberOf(id, scenario));
        // Respins can be over after the first.
        long spins = Machine.Info.SpinResult.UpdatedCount + (scenario == Scenario.Respins ? 1 : 2);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_END && Machine.Info.SpinResult.UpdatedCount == spins, 200));
        string shown = Shown();

        StartAnew();
        // Enter, not EnterAndWait, because the resumed series must be caught at SPIN_START, before
        // its next spin changes the picture.
        Enter($"{id}");
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_START, 60));
        // Only the comparison of the pictures is waived for a covered machine. It must still
        // resume, play to the end and agree on the coins.
        if (!MeantMisses.Covers(Machine, Proofs.SamePicture))
            Assert.Equal(shown, Shown());
        WaitForPlayer(400);
        CheckCoins();
    }

    [Theory(SkipTestWithoutData = true), MemberData(nameof(Choosers))]
    public void Asks_again_after_a_new_start(int id)
    {
        EnterAndWait($"{id}");
        // First throws if no plain scenario passes through CHOICE_START, so a sheet with free spin
        // choices needs such a scenario.
        PressSpin(MachineSheets.Find(id)!.Scenarios.First(scenario => IsPlain(scenario) && scenario.Passes.Any(state => state.Contains(SlotMachineState.CHOICE_START))).Id);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.CHOICE_START, 60));

        StartAnew();
        Enter($"{id}");
        WaitForPlayer(400);
        CheckCoins();
    }

    [Theory(SkipTestWithoutData = true), MemberData(nameof(Sellers))]
    public void Sells_its_feature(int id)
    {
        EnterAndWait($"{id}");
        // Raises the bet one step at a time until the feature can be bought. If the button no
        // longer raises it, the assertion fails, so the loop can't go on forever at the highest
        // bet.
        while (!Machine.GetComponentInChildren<BuyFeatureUI>()!.IsUnlock())
        {
            long bet = Machine.GetCurrentTotalBet();
            Bar.OnBetUpButtonClick();
            Assert.True(Host.RunUntil(() => Machine.GetCurrentTotalBet() > bet));
        }
        // Read once the bet has settled, since the price is compared with what is taken at that
        // bet.
        long coins = MyInfo.Coin, price = Machine.Info.BuyFeaturePrice;
        Machine.GetComponentInChildren<BuyFeatureUI>()!.Click();
        Assert.True(Host.RunUntil(() => PopupSystem.Instance.IsOpen<BuyFeaturePopup>()));
        SceneObject.FindFirst<BuyFeaturePopup>()!.Purchase();
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_STOP, 30));
        // Compared at SPIN_STOP, while the price is the only change to the coins; after
        // WaitForPlayer the wins of the feature would be in them as well.
        Assert.Equal(coins - price, MyInfo.Coin);
        WaitForPlayer(400);
        CheckCoins();
    }

    protected override bool ClosesOffers => true;

    /// <summary>Every machine is open to him.</summary>
    protected override void Prepare(Player newcomer) => Progress.Raise(newcomer, MachineSheets.All.Max(sheet => sheet.UnlockLevel));

    /// <summary>One press at any bet brings it. The others are left to the machine's journey.</summary>
    static bool IsPlain(ScenarioSheet scenario) => scenario is { PaidSpins: 1, LowestBet: 0 };

    /// <summary>
    /// The name must stand in the machine's sheet, as the result of Array.Find is used without a
    /// check.
    /// </summary>
    static int NumberOf(int id, string scenario) => Array.Find(MachineSheets.Find(id)!.Scenarios, row => row.Name == scenario)!.Id;

    /// <summary>What the reels show, row by row from the top left.</summary>
    string Shown()
    {
        ReelGroup reels = Machine.MainMachine.reelGroup;
        // Rows are numbered from the bottom, so three rows are read as 2, 1, 0. A cell without a
        // main symbol leaves an empty entry between the spaces, and two pictures with different
        // gaps stay different.
        return string.Join(' ', from row in Enumerable.Range(0, reels.Row).Reverse() from info in reels.reelInfoList select info.reel.GetMainSymbol(row)?.id);
    }
}
