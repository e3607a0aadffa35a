/*
 * Runs the whole visit to one machine, from the guest's login to a last spin on another machine.
 * Prepare first gives the player the level and coins that the sheet's bets need; Run then either
 * shows the machine or proves it. The proof keeps the states that each scenario went through,
 * since leaving in the middle relies on them later. Coverage lasts for the whole visit, while the
 * pay watch belongs to one stay at the machine and is replaced after each return.
 */
namespace Pelmora.DevTools;

using Pelmora.Content;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Players;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>
/// Proves a machine by its sheet alone: plays every scenario, buys what it sells, leaves in the middle and comes back, and then plays
/// as impatient people do. A show has only the scenarios and the pay table.
/// </summary>
sealed partial class MachineVisit(Traveller player, MachineSheet sheet) : Journey(player)
{
    /// <summary>How many of the highest bets the player can afford.</summary>
    const int Purse = 5000;

    readonly Coverage coverage = new(sheet, ContentCheck.Bundles.First(bundle => bundle.Name == $"slot_{sheet.Id}"));
    PayWatch? pays;

    /// <summary>The index of a bet at which everything is open.</summary>
    int HighestBet => sheet.Scenarios.Select(scenario => scenario.LowestBet).Concat(sheet.Buys.Select(buy => buy.LowestBet)).Concat(sheet.BenefitRanges).Append(0).Max();

    protected override bool MeetsMissions => true;

    public override void Prepare(Player newcomer)
    {
        // The highest of three levels counts: the machine's own, that of the highest bet it needs,
        // and that of the daily missions.
        Progress.Raise(newcomer, Enumerable.Max([sheet.UnlockLevel, BetTable.Levels[HighestBet], DailyMissionTable.UnlockLevel]));
        newcomer.Missions.CountedLevel = newcomer.Level;
        newcomer.Missions.KnowsOpening = true;
        // A highest bet of 200 gives at least 1,000,000 coins; a richer player keeps what he has.
        newcomer.Coins = Math.Max(newcomer.Coins, Purse * BetTable.Amounts[HighestBet]);
    }

    public override void Run()
    {
        Hand.ClosesOffers = true;
        // The field is read at each step, so this one handler serves every later watch and does
        // nothing between Unwatch and Watch.
        Player.Stepped += () => pays?.Step();
        LogInAsGuest();
        if (Player.Host.IsShow)
        {
            Show();
            return;
        }
        Enter(sheet.Id);
        Watch();
        CheckCoins();
        // ToDictionary plays each scenario once, in the sheet's order. LeaveDuring counts the
        // results in these states to tell whether a series follows.
        Dictionary<ScenarioSheet, List<string>> ways = sheet.Scenarios.ToDictionary(scenario => scenario, Play);
        Buy();
        foreach (ScenarioSheet scenario in sheet.Scenarios.Where(scenario => scenario.Lasts).DistinctBy(scenario => scenario.Passes.FirstOrDefault()))
            LeaveDuring(scenario, ways[scenario]);
        // Before chance has its turn: what only chance reaches is reached today and missed tomorrow.
        coverage.FindUnreached().ForEach(Report);
        PlayOn();
        Unwatch();
        GoHome();
        // Another machine that opens at level 1, or this one again if there is none.
        Enter(int.Parse(Slots.FirstOrDefault(slot => slot != $"{sheet.Id}" && MachineSheets.Find(int.Parse(slot))?.UnlockLevel == 1) ?? $"{sheet.Id}"));
        Spin();
        CheckCoins();
    }

    /// <summary>
    /// Needs a machine that has been entered, and an Unwatch before the next call: the watch
    /// subscribes itself when made, and a forgotten one would go on reporting.
    /// </summary>
    void Watch()
    {
        coverage.Follow(Machine);
        pays = new PayWatch(Machine, Report);
    }

    void Unwatch()
    {
        pays?.Dispose();
        pays = null;
    }

    /// <returns>The states that it went through.</returns>
    List<string> Play(ScenarioSheet scenario)
    {
        Doing = $"in \"{scenario.Name}\"";
        RaiseBetTo(scenario.LowestBet);
        // The scenario is asked for in the first spin only; the other paid spins follow without
        // one, and their states join the same list.
        List<string> way = [.. Spin(scenario.Id)];
        for (int spin = 1; spin < scenario.PaidSpins; spin++)
            way.AddRange(Spin());
        Settle();
        Doing = "";
        foreach (string missed in Coverage.FindMissed(scenario, way))
            Report(missed);
        return way;
    }

    void Settle()
    {
        pays?.Settle();
        CheckCoins();
    }

    /// <summary>
    /// Buys the first offer only, and does nothing when the sheet sells nothing.
    /// </summary>
    void Buy()
    {
        if (sheet.Buys is not [var offer, ..])
            return;
        Doing = "after buying";
        RaiseBetTo(offer.LowestBet);
        Machine.GetComponentInChildren<BuyFeatureUI>()?.Click();
        Player.Await("the feature is offered", () => SceneObject.FindFirst<BuyFeaturePopup>() is not null, 5);
        Player.Look("the offer to buy", 1);
        Player.Press("the purchase", SceneObject.FindFirst<BuyFeaturePopup>()!.purchaseButton, 5);
        Player.Await("the bought spin begins", () => Machine.CurrentState != SlotMachineState.IDLE, 10);
        AwaitEnd("the bought feature ends");
        Settle();
        Doing = "";
    }

    /// <summary>
    /// Only ever upwards: at index 4, a call for 2 changes nothing.
    /// </summary>
    void RaiseBetTo(int index)
    {
        while (Machine.Info.TotalBetIndex < index)
            ChangeBet(Machine.MachineUI!.betUpButton);
    }

    void ChangeBet(Button button)
    {
        // Taken before the press, as the change is recognised by a total bet that differs from it.
        long before = Machine.GetCurrentTotalBet();
        AwaitAsPlayer("the bet can be changed", () => button.IsInteractable && Traveller.CanTouch(button), 20);
        Player.Press("a bet button", button, 5);
        Player.Await("the bet changes", () => Machine.GetCurrentTotalBet() != before, 5);
        AwaitEnd("the machine takes the new bet");
    }
}
