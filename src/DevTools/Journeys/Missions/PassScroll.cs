/*
 * Scrolls the pass's list to its end and back and checks that it reuses its items instead of
 * making one for each step. Run then uses the quick-move button to jump to the player's own step.
 * The looks last half a second longer than the scrolls, so that the list is at rest when it is
 * judged.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server.Players;

/// <summary>Scrolls through all steps of the pass and back, on a handful of recycled items.</summary>
sealed class PassScroll(Traveller player) : MissionJourney(player)
{
    const float Seconds = 6;
    /// <summary>
    /// An upper bound for the item objects, far below the 50 steps that are cleared here.
    /// </summary>
    const int MostItems = 10;

    public override void Run()
    {
        LogInAsGuest();
        ChangeOnServer(books => books.Missions.Pass.Step = 50);
        MissionPassPanel panel = OpenTab<MissionPassPanel>(MissionPassPopupTab.MissionPass);
        panel.itemListView.GoToLast(Seconds / 2);
        Player.Look("end", Seconds / 2 + 0.5);
        Press(StepAt(MyInfo.MissionPass.MaxStep).missionVaultItem.GetComponentsInChildren<Button>().First(button => button.Name == "info"));
        Player.Look("vault", 0.6);
        panel.CloseTooltip();
        panel.itemListView.GoToFirst(Seconds);
        Player.Look("start", Seconds + 0.5);
        // Inactive items are counted too, so spare ones waiting for reuse can't hide a list that
        // grows.
        Player.Check("few items serve all steps", true, panel.GetComponentsInChildren<MissionPassItemContainer>(true).Count <= MostItems);
        Press(panel.rightQuickMoveButton);
        Player.Look("my-step", 1);
        Player.Check("the current step is in view", true, panel.itemListView.IsItemActive(MyInfo.MissionPass.CurrentStep));
    }
}
