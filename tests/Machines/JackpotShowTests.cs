/*
 * Plays jackpot scenarios and checks three things around the popup: which symbols are lit and for
 * how long, how the popup splits the win, and what the plate shows until then. As a scenario
 * leaves some of its outcome to chance, the first two tests repeat it until a jackpot comes
 * together with another win. Amounts are read back from the shown texts and compared with those in
 * the machine's result.
 */
namespace Pelmora.Tests;

using System.Globalization;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>What is seen of a jackpot before its popup covers it.</summary>
public sealed class JackpotShowTests : GamePlayTest
{
    [Theory, InlineData(1006, Scenario.Jackpot), InlineData(1010, "Grand jackpot")]
    public void Its_symbols_alone_are_lit_and_nobody_waits_long_for_the_sum(int slot, string scenario)
    {
        EnterAndWait($"{slot}");
        float stopped = 0;
        // Keeps the time of the latest stop; other states leave it as it is.
        Machine.OnStateChange.Add(state => stopped = state == SlotMachineState.SPIN_END ? Clock.Now : stopped);
        bool isAlone = true;
        for (int i = 0; i < 30 && isAlone; i++)
        {
            WaitForPlayer();
            PressSpin(Array.Find(MachineSheets.Find(slot)!.Scenarios, row => row.Name == scenario)!.Id);
            Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.HIT_JACKPOT, 60));
            // Wins with a jackpot of 0 or more are jackpots. If there are no others, nothing could
            // be lit wrongly, so the scenario is played again, up to 30 times.
            isAlone = ListWins().All(win => win.jackpot >= 0);
        }
        Assert.False(isAlone);
        Host.Run(1);
        // Compares cells as pairs of reel and row: rows 1 on the first reel and 0 and 2 on the
        // second give (0, 1), (1, 0) and (1, 2). A cell may belong to several wins, hence
        // Distinct, and both sides are sorted because only the set matters.
        Assert.Equal(
            ListWins().Where(win => win.jackpot >= 0).SelectMany(win => win.hitSymbolPositions.Index().SelectMany(reel => reel.Item.Select(row => (reel.Index, row)))).Distinct().Order(),
            ReelCell.AllOf(Machine.ReelGroup).Where(cell => cell.Landed.currentVisual.visualType == SymbolVisualType.Hit).Select(cell => (cell.Column, cell.Row)).Order());
        Assert.True(Host.RunUntil(() => PopupSystem.Instance.Count > 0, 20));
        // Counted from the stop of the reels: the symbols are seen for at least 1.5 seconds, and
        // the popup is there after 3.5 at the latest.
        Assert.InRange(Clock.Now - stopped, 1.5f, 3.5f);
    }

    [Theory, InlineData(1023, Sheet1023.FullGrid, 0), InlineData(1023, Scenario.FreeSpins, 0), InlineData(1031, Scenario.FullLink, 0), InlineData(1051, "Mini jackpot", 4)]
    public void Its_popup_tells_it_apart_from_what_was_won_beside_it(int slot, string scenario, int grade)
    {
        EnterAndWait($"{slot}");
        string parts = "";
        // Now and then a jackpot comes alone.
        for (int i = 0; i < 10 && parts == ""; i++)
        {
            WaitForPlayer();
            PressSpin(Array.Find(MachineSheets.Find(slot)!.Scenarios, row => row.Name == scenario)!.Id);
            Assert.True(Host.RunUntil(PopupSystem.Instance.IsOpen<JackpotPopup>, 300));
            parts = SceneObject.FindFirst<JackpotPopup>()!.partsText!.Content;
        }
        Assert.NotEqual("", parts);
        long start = (long)MachineSheets.Find(slot)!.Jackpots[grade].Start * Machine.Info.CurrentTotalBet;
        // The second word is the amount: "JACKPOT 1,200 + OTHER WINS 300" gives 1200.
        long jackpot = long.Parse(parts.Split(' ')[1], NumberStyles.Number, CultureInfo.InvariantCulture);
        // The pot may have grown by up to a quarter: one that starts at 1,000 pays from 1,000 to
        // 1,250.
        Assert.InRange(jackpot, start, start * 5 / 4);
        // During free spins the feature's win in this spin's result is what gets split, otherwise
        // the total win. With 1,500 won and a jackpot of 1,200, 300 remain for the rest.
        long won = Machine.CurrentReelMode == ReelMode.Free ? Machine.Info.SpinResult.WinCoinsFeature : Machine.Info.TotalWinCoins;
        Assert.Equal($"JACKPOT {jackpot.ToComma()} + OTHER WINS {(won - jackpot).ToComma()}", parts);
    }

    [Theory, InlineData(1020), InlineData(1028)]
    public void Its_plate_never_falls_back_before_it_is_paid(int slot)
    {
        const int Mini = 3;
        EnterAndWait($"{slot}");
        // Gives the plate a minute to climb, so that a fall back to an earlier value would show.
        Host.Run(60);
        long before = ReadPlate();
        PressSpin(Array.Find(MachineSheets.Find(slot)!.Scenarios, row => row.Name == Scenario.JackpotNamed("Mini"))!.Id);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_START, 60));
        long won = Machine.GetJackpotCoins(Mini);
        // Only the lower bound matters: the win may not be less than the plate has already
        // promised.
        Assert.InRange(won, before, long.MaxValue);
        Assert.Equal(won, ReadPlate());
        Host.Run(5);
        // The plate must hold the won amount for five more seconds, neither climbing on nor
        // dropping.
        Assert.Equal(won, ReadPlate());

        long ReadPlate() => long.Parse(Machine.GetComponentInChildren<JackpotHUD>(true)!.GetJackpotText(Mini).Content, NumberStyles.Number, CultureInfo.InvariantCulture);
    }

    IEnumerable<SpinResult.WinInfo> ListWins() =>
        Enumerable.Range(0, Machine.Info.SpinResult.GetWinInfoCountOfAllMachines()).Select(Machine.Info.SpinResult.GetWinInfoFromAllMachines);
}
