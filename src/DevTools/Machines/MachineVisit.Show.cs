/*
 * Walks through a machine for its pictures: the poster in the lobby, the cabinet at rest, each
 * scenario, the purchase, and at last the lowest bet and the pay table. The photographer is
 * stepped with the player while scenarios run and picks its own moments; the other pictures are
 * asked for here. Scenarios go through the same Play as in a proof, so their checks still report.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>All that there is to see of a machine, from its poster to its pay table.</summary>
partial class MachineVisit
{
    void Show()
    {
        FindCard(sheet.Id);
        Player.Look("poster", 0.5);
        Enter(sheet.Id);
        Player.Host.BeginChapter("at rest");
        Player.Look("at rest", 1.5);
        Watch();
        Photographer photographer = new(Player.Host, Machine, Hand);
        Player.Stepped += photographer.Step;
        foreach (ScenarioSheet scenario in sheet.Scenarios)
        {
            Player.Host.BeginChapter(scenario.Name);
            // Before Play, because planned pictures take their label from the current scenario and
            // its counters start again here.
            photographer.Begin(scenario);
            Play(scenario);
        }
        Player.Stepped -= photographer.Step;
        Player.Host.BeginChapter("afterwards");
        Buy();
        Player.Look("at rest again", 1);
        if (!Player.Host.KeepsPictures)
            return;
        ShowLocks();
        ShowPayTable();
    }

    /// <summary>
    /// Index 0 is the lowest bet; a sheet without benefit ranges has nothing to show there.
    /// </summary>
    void ShowLocks()
    {
        if (sheet.BenefitRanges.Length == 0)
            return;
        Machine.DispatchTotalBetRequest(Machine.Info.GetTotalBet(0));
        Player.Look("at the lowest bet", 2);
    }

    void ShowPayTable()
    {
        Machine.DispatchPayTable();
        Player.Await("the pay table opens", () => SceneObject.FindFirst<PaytablePopup>() is { closeButton.ActiveSelf: true }, 10);
        PaytablePopup table = SceneObject.FindFirst<PaytablePopup>()!;
        for (int page = 1; page <= table.PageCount; page++)
        {
            Player.Look($"pay table {page}", 1);
            table.Next();
        }
    }
}
