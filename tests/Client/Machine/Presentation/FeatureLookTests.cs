/*
 * Tests when the scenery changes between regular play and a feature, and how an animated wipe
 * hides that change. Some tests give FeatureLook two objects, "day" and "night", and read with
 * ShownOf which one is active; others use OpenWithWipe, which gives it an animator with one clip
 * per direction. Listeners on the wipe, the reel mode and the state note times or words while Spin
 * plays a feature. The small machines at the end override single states to bring about an order of
 * events that SlotMachine alone doesn't.
 */
namespace Pelmora.Tests;

using System.Collections;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>When free spins get their second look.</summary>
public class FeatureLookTests : MachineTest
{
    [Theory]
    [InlineData(true, "night")]
    [InlineData(false, "day")]
    public void FreeSpinsHaveTheirLookBeforeTheirPopupIsGone(bool changesBehindPopup, string behind)
    {
        Layers.Define(5, "S_Popup");
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        AnnouncedMachine machine = Open<AnnouncedMachine>(author: template =>
        {
            FeatureLook look = new SceneObject("look", template.Transform).AddComponent<FeatureLook>();
            look.changesBehindPopup = changesBehindPopup;
            look.regular = [new SceneObject("day", look.Transform)];
            look.feature = [new SceneObject("night", look.Transform)];
            look.feature[0].SetActive(false);
        });
        PlayOn();
        // Closing tells the look as the popup goes, the next listener tells it at each count of
        // free spins. The story thus holds the look twice, at two known moments.
        machine.Closing = () => Story.Add(ShownOf(machine));
        machine.OnChangeFreespins.Add(e => Story.Add(ShownOf(machine)));
        string story = Spin(Free(0, 1, 1, true), Free(0, 0, 1));
        // With the change behind the popup, night is there when it closes. Without it, day is
        // still seen then, but night has come by the count 0/1.
        Assert.Contains($"FreespinStart win:0/0 {behind} mode:Free free:0/1 night", story);
        Assert.Equal("day", ShownOf(machine));
    }

    [Fact]
    public void TheMachineComesBackFromFeaturesBehindTheShutWipe()
    {
        SlotMachine machine = OpenWithWipe();
        FeatureLook look = machine.GetComponentInChildren<FeatureLook>()!;
        double shuts = 0;
        look.onWipe.Add(() => shuts = Clock.Now);
        // The mode may change only when coverTime has passed since the last wipe began, for only
        // then is the screen covered.
        machine.OnChangeReelMode.Add(_ => Story.Add(Clock.Now - shuts >= look.coverTime ? "unseen" : "in sight"));
        PlayOn();
        string story = Spin(Free(0, 1, 1, true), Free(0, 0, 1));
        Assert.Contains("mode:Free unseen", story);
        Assert.Contains("mode:Regular unseen", story);
        // A link must come back unseen too. Its way in isn't checked here.
        Assert.Contains("mode:Regular unseen", Spin(Link(0, 0, 1), Link(0, 1, 0)));
        Assert.False(machine.IsPause());
    }

    [Fact]
    public void ThePlayerMayPressAndLeaveWhileTheWipeShuts()
    {
        SlotMachine machine = OpenWithWipe();
        PlayOn();
        int wipes = 0;
        machine.GetComponentInChildren<FeatureLook>()!.onWipe.Add(() => wipes++);
        Table.Answers.Enqueue(Free(0, 1, 1, true));
        Table.Answers.Enqueue(Free(0, 0, 1));
        machine.StartSpin();
        // The first wipe leads into the free spins, the second one back. From its start 0.2
        // seconds pass, so the clip of one second is still running.
        Assert.True(Host.RunUntil(() => wipes == 2, 60));
        Host.Run(0.2);
        // The presses must not cut the wipe short: the machine stays in its end state with the old
        // reel mode.
        machine.StartSpin();
        machine.StartSpin();
        Assert.Equal((SlotMachineState.FREESPIN_END, ReelMode.Free), (machine.CurrentState, machine.CurrentReelMode));
        // Leaving in the middle must stop what was waiting for the wipe. Two more seconds bring no
        // third one.
        machine.SceneObject.Destroy();
        Host.Run(2);
        Assert.Equal(2, wipes);
    }

    [Fact]
    public void AMachineThatCoversItselfEarlyIsCoveredOnce()
    {
        SlotMachine machine = OpenWithWipe<EarlyMachine>();
        int wipes = 0;
        machine.GetComponentInChildren<FeatureLook>()!.onWipe.Add(() => wipes++);
        PlayOn();
        Assert.Contains("mode:Regular", Spin(Link(0, 0, 1), Link(0, 1, 0)));
        // The link began in view, without a wipe, so the one wipe is the machine's own Cover. The
        // base state must not add a second, and the pause has to be lifted.
        Assert.Equal((1, false), (wipes, machine.IsPause()));
    }

    [Fact]
    public void TheMachineRestsOnlyWhenTheWipeHasOpened()
    {
        SlotMachine machine = OpenWithWipe<MixedMachine>();
        FeatureLook look = machine.GetComponentInChildren<FeatureLook>()!;
        double shuts = 0, rests = 0;
        look.onWipe.Add(() => shuts = Clock.Now);
        // Keeps the time of the latest Idle and passes over the other states.
        machine.OnStateChange.Add(state => rests = state == SlotMachineState.IDLE ? Clock.Now : rests);
        PlayOn();
        Spin(Free(0, 1, 1, true), Free(0, 0, 1));
        // Back's clip lasts one second, so Idle may come no sooner than that after the wipe began,
        // and within two.
        Assert.InRange(rests - shuts, look.wipe!.ClipLength(FeatureLook.Back), 2);
        Assert.False(machine.IsPause());
    }

    SlotMachine OpenWithWipe() => OpenWithWipe<SlotMachine>();

    T OpenWithWipe<T>() where T : SlotMachine, new() => Open<T>(author: template =>
    {
        FeatureLook look = new SceneObject("look", template.Transform).AddComponent<FeatureLook>();
        look.wipe = look.SceneObject.AddComponent<Animator>();
        // The states bear the names that FeatureLook defines, and each clip lasts one second,
        // which the times in the tests rely on.
        look.wipe.Controller = new AnimatorController { states = [.. new[] { FeatureLook.ToFree, FeatureLook.ToLink, FeatureLook.Back }.Select(name => new AnimatorState { name = name, clip = new() { Name = name, length = 1 } })] };
    });

    /// <summary>
    /// Single throws unless exactly one part is active, so this also proves that day and night are
    /// never shown together when it is asked.
    /// </summary>
    static string ShownOf(SlotMachine machine) => machine.GetComponentInChildren<FeatureLook>()!.Transform.Children.Single(part => part.SceneObject.ActiveSelf).SceneObject.Name;

    /// <summary>Its link begins in view, and has something to clear before the reel mode changes back.</summary>
    sealed class EarlyMachine : SlotMachine
    {
        protected override IEnumerator LinkRespinStartState()
        {
            // This method has no yield, so the look changes as soon as it is called, before the
            // base state takes its first step.
            GetComponentInChildren<FeatureLook>()!.ChangeInView(ReelMode.LinkRespin);
            return base.LinkRespinStartState();
        }

        protected override IEnumerator LinkRespinEndState()
        {
            // The cover comes first and the base state after it, so the base finds the screen
            // already wiped.
            yield return Cover(ReelMode.Regular);
            yield return base.LinkRespinEndState();
        }
    }

    /// <summary>Still looks like free spins when its reel mode has changed back.</summary>
    sealed class MixedMachine : SlotMachine
    {
        protected override IEnumerator FreespinEndState()
        {
            // The reel mode goes back first and the look is then set to Free again, so the two
            // disagree when the base state begins.
            SetReelMode(ReelMode.Regular);
            GetComponentInChildren<FeatureLook>()!.ChangeInView(ReelMode.Free);
            return base.FreespinEndState();
        }
    }

    /// <summary>Shows a popup where the plain test machine has none.</summary>
    sealed class AnnouncedMachine : SlotMachine
    {
        public Action? Closing;

        protected override IEnumerator OpenFreespinPopup()
        {
            FeaturePopup popup = New<FeaturePopup>("popup");
            popup.popupAutoCloser = popup.SceneObject.AddComponent<PopupAutoCloser>();
            PopupSystem.Instance.Open(popup);
            yield return Wait.Seconds(0.2f);
            // Set just before the popup closes, so the look is told at the end of the 0.2 seconds
            // and not when the popup opens.
            popup.closeDelegate = Closing;
            popup.Close();
            PopupSystem.Instance.Close(popup);
        }
    }
}
