/*
 * Checks that a ReelSpeedController stretches one state of a landing reel when its target symbol
 * comes into view. Measure plays a whole spin on an opened machine and returns how long reel 0
 * stayed in the state and which events were told. The tests compare such runs with each other or
 * step in while the state lasts.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Reel 0 takes its time when the symbol "9" comes into view.</summary>
public class ReelSpeedTests : MachineTest
{
    const float Frame = 1 / 60f;

    /// <summary>
    /// The usual time comes from a run whose target matches no symbol. A rate of 0, or a landing
    /// place that keeps "9" out of view, must leave the time the same to within half a frame and
    /// tell nothing. In Bounce only the start is told.
    /// </summary>
    [Theory]
    [InlineData(ReelState.Slowdown, 1, 0, "start end")]
    [InlineData(ReelState.Bounce, 1, 0, "start")]
    [InlineData(ReelState.Slowdown, 0, 0, "")]
    [InlineData(ReelState.Slowdown, 1, 12, "")]
    public void AReelSlowsDownForItsTarget(ReelState state, float rate, int place, string events)
    {
        float usual = Measure(state, controller => controller.targetSymbolID = "none", place).Seconds;
        (float seconds, string told) = Measure(state, controller => (controller.targetSymbolID, controller.timeRate) = ("9", rate), place);
        Assert.Equal(events, told);
        if (events.Length > 0)
            Assert.InRange(seconds, usual + 2 * Frame, usual * 2 + 2 * Frame);
        else
            Assert.Equal(usual, seconds, Frame / 2);
    }

    /// <summary>
    /// The check runs inside the state: the reel is slowed to 0.1 or less, and a quick stop brings
    /// it back to 1 within two frames.
    /// </summary>
    [Fact]
    public void AQuickStopEndsTheChange()
    {
        Measure(ReelState.Bounce, controller => (controller.targetSymbolID, controller.timeRate) = ("9", 0.1f), 0, () =>
        {
            Host.Run(0.2);
            Assert.InRange(Reel.timeRate, 0, 0.1f);
            Machine.ReelGroup.ignoreInterval = true;
            Host.Step(2);
            Assert.Equal(1, Reel.timeRate);
        });
        Assert.Equal(Machine.defaultReelTimeRate, Reel.timeRate);
    }

    BaseReel Reel => Machine.ReelGroup.GetReel(0)!;

    /// <summary>How long the reel is in a state while it lands, with "9" at the bottom of the strip's first window but one.</summary>
    (float Seconds, string Told) Measure(ReelState state, Action<ReelSpeedController> author, int place, Action? inState = null)
    {
        // The controller is added to the template before the machine opens, so the one on the live
        // reel has to be looked up afterwards.
        Open<SlotMachine>(author: template =>
        {
            ReelSpeedController added = template.reelGroup.GetReel(0)!.SceneObject.AddComponent<ReelSpeedController>();
            added.reelState = state;
            author(added);
        });
        Story told = new();
        ReelSpeedController controller = Reel.GetComponent<ReelSpeedController>()!;
        controller.OnChangeSpeedStart.Add(reel => told.Add("start"));
        controller.OnChangeSpeedEnd.Add(() => told.Add("end"));
        PlayOn();
        // The answer is queued before the spin that uses it.
        Table.Answers.Enqueue(new SpinData { syms = Grid(place + 6, 0, 0, 0, 0) });
        Machine.StartSpin();
        Assert.True(Host.RunUntil(() => Reel.CurrentState == state, 20));
        float start = Clock.Now;
        inState?.Invoke();
        Assert.True(Host.RunUntil(() => Reel.CurrentState != state, 20));
        float seconds = Clock.Now - start;
        PlayOn();
        return (seconds, told.Take());
    }
}
