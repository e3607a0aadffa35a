/*
 * Builds a small trial machine with one chosen fault and expects the checks to name it. Faults in
 * the content are looked for in the bundle itself through ContentCheck; faults that only show in
 * use are found by Play, which runs the machine and gathers the reports of several watchers into
 * one text. The machine without a fault has to pass both ways, which shows that the complaints
 * come from the faults.
 */
namespace Pelmora.Tests;

using Keltro;
using Pelmora.Content;
using Pelmora.Contract;
using Pelmora.DevTools;
using Pelmora.Engine;
using SlotGame.Machine;
using Fault = TrialMachine.Fault;

/// <summary>The checks that every machine has to pass find what they are there for, and say it.</summary>
public sealed class HollowMachineTests : GameTest
{
    /// <summary>
    /// The trial machine's types and the drawing layers have to be known before a bundle is made or
    /// shown; xUnit runs this anew for each test.
    /// </summary>
    public HollowMachineTests()
    {
        AuthoredTypes.Register(typeof(TrialMachine).Assembly);
        DrawingLayers.Define();
    }

    [Fact]
    public void A_whole_machine_passes()
    {
        Assert.Empty(ContentCheck.ProblemsOf(TrialMachine.MakeBundle(Fault.None)));
        Assert.Equal("", Play(Fault.None));
    }

    /// <summary>
    /// The expected words need only be part of one line of the report, so other complaints beside
    /// them do no harm.
    /// </summary>
    [Theory]
    [InlineData(Fault.FieldLeftOpen, ".total is left open")]
    [InlineData(Fault.LinkReelsLeftOpen, ".linkReels was guessed")]
    [InlineData(Fault.LinkReelsAreMainReels, ".linkReels is the main reels")]
    [InlineData(Fault.PartShownTooLate, "cover shows lamp at 1 s of Open, which has ended by then")]
    public void The_content_check_names(Fault fault, string line) =>
        Assert.Contains(line, string.Join('\n', ContentCheck.ProblemsOf(TrialMachine.MakeBundle(fault))));

    /// <summary>
    /// A fault that stands here more than once has to bring each of those lines, as it is noticed
    /// by different watchers.
    /// </summary>
    [Theory]
    [InlineData(Fault.PopupLeftOut, "the popup \"ChestPopup\" is in no bundle")]
    [InlineData(Fault.TriggerLeftOut, "has no trigger \"Open\"")]
    [InlineData(Fault.WrongTotal, "showed the total")]
    [InlineData(Fault.WrongBar, "the bar showed the win")]
    [InlineData(Fault.WrongBar, "the bar went up to")]
    [InlineData(Fault.ScenarioNeverComes, "the scenario \"chest\" never came to ChestState")]
    [InlineData(Fault.StateNeverEntered, "no scenario reaches the state ChestState")]
    [InlineData(Fault.StateNeverEntered, "no scenario reaches the popup ChestPopup")]
    public void Playing_names(Fault fault, string line) => Assert.Contains(line, Play(fault));

    [Fact]
    public void Keno_numbers_are_marked_before_the_first_spin()
    {
        bool isMarked = false;
        // A trial sheet with the Keno bar and a cabinet that has little more than a button named
        // quickPick, which is what gets pressed.
        MachineStage.Show(Cabinet.Bundle<SlotMachine>(TrialMachine.MakeSheet(Fault.None) with { Bar = MachineBar.Keno }, new Theme("Trial"), cabinet =>
            cabinet.Canvas.Button("MARK").At(500, 0).Named("quickPick")), 0);
        Assert.True(Host.RunUntil(() => SceneObject.Find("quickPick") is not null));
        SceneObject.Find("quickPick")!.GetComponent<Button>()!.clicked.Add(() => isMarked = true);
        // The test never presses the button itself; by the time the first spin starts, the stage
        // must have done so.
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<SlotMachine>()!.CurrentState == SlotMachineState.SPIN_START));
        Assert.True(isMarked);
    }

    /// <summary>Plays its scenario under the eyes of those who watch a journey, and returns what they say.</summary>
    string Play(Fault fault)
    {
        ContentBundle bundle = TrialMachine.MakeBundle(fault);
        MachineSheet sheet = bundle.Machine!.Value.Sheet;
        List<string> lines = [], states = [];
        using MissList misses = new();
        // Nothing below presses spin: the stage plays the machine on its own.
        MachineStage.Show(bundle, 1);
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<SlotMachine>()?.CurrentState == SlotMachineState.IDLE));
        SlotMachine machine = SceneObject.FindFirst<SlotMachine>()!;
        // The watchers are attached once the machine is idle, before the round they are to judge.
        Coverage coverage = new(sheet, bundle);
        coverage.Follow(machine);
        using PayWatch pays = new(machine, lines.Add);
        machine.OnStateChange.Add(states.Add);
        int paidSpins = 0;
        machine.OnPayCoins.Add(_ => paidSpins++);
        // The second payment marks the end of the round that the first began. The pay watch has to
        // be stepped by hand, so it looks again each time the condition is asked.
        Assert.True(Host.RunUntil(() => { pays.Step(); return paidSpins == 2; }, 300), $"{machine.CurrentState} doesn't end");
        // An empty text means that no watcher had anything to say, which the test of the whole
        // machine relies on.
        return string.Join('\n', [.. lines, .. Coverage.FindMissed(sheet.Scenarios[0], states), .. coverage.FindUnreached(), .. misses.Lines]);
    }
}
