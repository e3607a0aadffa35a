/*
 * Builds a trial slot machine in code, from its sheet and cabinet to its popup, and runs it with
 * coroutine states of its own. MakeBundle and MakeSheet take the same Fault, and each value
 * changes one place in the building, the sheet or the play. In play, FreespinStartState turns
 * aside to ChestState, which waits for the player and then calls the base state to begin the free
 * spins.
 */
namespace Pelmora.Tests;

using System.Collections;
using System.Numerics;
using Pelmora.Content;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>
/// A small machine that can be built with one fault. Before its free spins it waits for a chest in the world, a button on the cabinet
/// and a popup; after them it shows their total.
/// </summary>
public sealed class TrialMachine : SlotMachine
{
    const string PopupName = "ChestPopup", Opening = "Open";

    /// <summary>
    /// Set while the machine is built and read again in play by FreespinEndState.
    /// </summary>
    public Fault fault;
    public ReelGroup linkReels = null!;
    public Text total = null!;
    public Animator lid = null!;
    public SceneObject chest = null!;
    public SceneObject lever = null!;

    /// <summary>
    /// The values from PopupLeftOut to PartShownTooLate change the bundle, WrongTotal and WrongBar
    /// the play, and the last two the sheet's scenario.
    /// </summary>
    public enum Fault
    {
        None,
        PopupLeftOut,
        FieldLeftOpen,
        LinkReelsLeftOpen,
        LinkReelsAreMainReels,
        TriggerLeftOut,
        PartShownTooLate,
        WrongTotal,
        WrongBar,
        ScenarioNeverComes,
        StateNeverEntered,
    }

    public static ContentBundle MakeBundle(Fault fault) => Cabinet.Bundle<TrialMachine>(MakeSheet(fault), new Theme("Trial"), cabinet =>
    {
        TrialMachine machine = cabinet.Machine;
        machine.fault = fault;
        // With LinkReelsLeftOpen the field stays null; with LinkReelsAreMainReels it points to the
        // group that the machine already has.
        if (fault != Fault.LinkReelsLeftOpen)
            machine.linkReels = fault == Fault.LinkReelsAreMainReels ? machine.reelGroup : cabinet.AddReels(cabinet.Item, cabinet.Sheet.MainSet);
        if (fault != Fault.FieldLeftOpen)
            machine.total = cabinet.Canvas.Label("0", 30).At(0, 250, 300, 40).Named("sum").ShowsTotal();
        RectTransform cover = cabinet.Canvas.Box("cover"), lamp = cover.Box("lamp").Hidden();
        // ChestState sets the trigger "Open", so a clip named "Other" leaves it without a match.
        // The late lamp is due at 1, past the clip's length of 0.5.
        machine.lid = cover.Animate(new Clip("Rest"), new Clip(fault == Fault.TriggerLeftOut ? "Other" : Opening, 0.5f).Show(lamp, fault == Fault.PartShownTooLate ? 1 : 0));

        TapArea chest = machine.Child<TapArea>("chest").At(-520, 0);
        chest.size = Vector2.One;
        // A press hides the chest itself, and the lever below does likewise; ChestState takes this
        // as the sign that they were used.
        chest.Add<PointerTrigger>().onDown.Bind(chest.SceneObject, nameof(SceneObject.SetActive), false);
        machine.chest = chest.Hidden().SceneObject;
        Button lever = cabinet.Canvas.Button("PULL").At(500, 0);
        lever.clicked.Bind(lever.SceneObject, nameof(SceneObject.SetActive), false);
        machine.lever = lever.Hidden().SceneObject;

        PopupBehaviour popup = Template.Ui<PopupBehaviour>(PopupName);
        popup.Button("COLLECT").Click(popup.Close);
        // RequestPopup asks for the popup by name, so it has to be in the bundle as well as built.
        if (fault != Fault.PopupLeftOut)
            BundleBuild.Current!.Add(popup);
    });

    public static MachineSheet MakeSheet(Fault fault) => new()
    {
        Id = 1,
        Name = "Trial",
        Symbols = [new(1, "Crab") { Pays = [0, 0, 2] }, new(2, "Anchor", SymbolKinds.Scatter)],
        Sets = [new() { Columns = 3, Rows = 1, Strips = ["1,1,1,1,1,2", "1,1,1,1,1,2", "1,1,1,1,1,2"] }],
        Lines = ["000"],
        FreeSpins = new() { Counts = [0, 0, 8] },
        Scenarios =
        [
            fault switch
            {
                Fault.ScenarioNeverComes => new(1, "chest") { First = Scenario.NoWin, Passes = [nameof(ChestState)] },
                Fault.StateNeverEntered => new(1, Scenario.NoWin),
                _ => new(1, Scenario.FreeSpins),
            },
        ],
    };

    protected override IEnumerator FreespinStartState()
    {
        // The base state isn't called here, or the free spins would begin before the chest.
        NextState(nameof(ChestState));
        yield break;
    }

    protected override IEnumerator FreespinEndState()
    {
        // A total of 10 is shown as 70 with WrongTotal. WrongBar leaves this text right and sends
        // the bar 1000 too much.
        total.SetNumber(Info.TotalWinCoins * (fault == Fault.WrongTotal ? 7 : 1), true);
        if (fault == Fault.WrongBar)
            DispatchTotalWinCoins(Info.TotalWinCoins + 1000, 0);
        yield return base.FreespinEndState();
    }

    IEnumerator ChestState()
    {
        chest.SetActive(true);
        lever.SetActive(true);
        // The two can be pressed in either order; the wait ends when both are hidden.
        while (chest.ActiveSelf || lever.ActiveSelf)
            yield return null;
        lid.SetTrigger(Opening);
        yield return WaitForClose(RequestPopup<PopupBehaviour>(slotAssets, PopupName, true));
        yield return base.FreespinStartState();
    }
}
