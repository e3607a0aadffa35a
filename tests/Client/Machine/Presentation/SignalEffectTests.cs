/*
 * Gives a machine a list of signal items, feeds it a prepared spin result and looks at which
 * item's target is active. Create builds the items and waits until the machine is ready, and Begin
 * queues the answer, starts the spin and returns when the reels are about to stop. Shown then
 * reads the names of the active targets, which are the ids of their items. Starts and ends of
 * signals go to a story of their own.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Which teases come, and how long the machine waits for them.</summary>
public class SignalEffectTests : MachineTest
{
    readonly Story signals = new();

    [Theory]
    [InlineData(SignalEffect.SpinCondition.Bigwin, 999, false)]
    [InlineData(SignalEffect.SpinCondition.Bigwin, 1000, true)]
    [InlineData(SignalEffect.SpinCondition.EpicWin, 1000, false)]
    [InlineData(SignalEffect.SpinCondition.None, 1000, false)]
    [InlineData(SignalEffect.SpinCondition.FreeGame, 1000, false)]
    public void ATeaseNeedsItsResult(SignalEffect.SpinCondition condition, long win, bool comes)
    {
        // Item b takes any big win, so it tells a refused condition from a result that is too
        // small. At 1000 with EpicWin, a is refused and b comes; at 999 neither does. Where both
        // fit, a comes first.
        Create(Item("a", (condition, 1)), Item("b", (SignalEffect.SpinCondition.Bigwin, 1)));
        Begin(Win(win));
        Host.Run(0.3);
        Assert.Equal(comes ? "a" : win >= 1000 ? "b" : "", Shown());
    }

    [Fact]
    public void AForcedTeaseKeepsToTheChanceOfItsFirstCondition()
    {
        // Neither item fits a spin that wins nothing, so a signal can come by force alone. The
        // first condition of a has no chance although its second is certain, while b is certain,
        // and b is the one seen.
        Create(Item("a", (SignalEffect.SpinCondition.Bigwin, 0), (SignalEffect.SpinCondition.FreeGame, 1)), Item("b", (SignalEffect.SpinCondition.Bigwin, 1)));
        Machine.SignalEffect!.ForcePlayOnce(SignalEffect.SignalPosition.Spin, "a");
        Machine.SignalEffect.ForcePlayOnce(SignalEffect.SignalPosition.Spin, 1);
        Begin(Win(0));
        Host.Run(0.3);
        Assert.Equal("b", Shown());
        Assert.True(Host.RunUntil(() => IsWaiting, 20));
        // The same result again, now without forcing, shows that a forced signal is good for one
        // spin.
        Begin(Win(0));
        Host.Run(0.3);
        Assert.Equal("", Shown());
    }

    [Fact]
    public void TheReelsWaitForTheTeaseAndNotForItsEnd()
    {
        Create(Item("a", (SignalEffect.SpinCondition.FreeGame, 1)));
        Begin(Free(0, 5, 5, true));
        double begin = Clock.RealNow;
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_STOP, 5));
        // The reels wait for the delay of 0.2 and the life time of 1. The target stays for its
        // duration of 2, so it is still up here and gone a second later.
        Assert.Equal(1.2, Clock.RealNow - begin, 0.1);
        Assert.Equal("a", Shown());
        Host.Run(1);
        Assert.Equal("", Shown());
        Assert.Equal("start end", signals.Take());
    }

    void Create(params SignalEffect.SpinSignalItem[] items)
    {
        Open<SlotMachine>(author: template =>
        {
            SignalEffect effect = new SceneObject("Signals", template.Transform).AddComponent<SignalEffect>();
            effect.spinList = [.. items];
            // The target is named after the item's id and placed below the effect, which is where
            // Shown looks.
            foreach (SignalEffect.SpinSignalItem item in items)
                item.target = new SceneObject(item.id, effect.Transform);
        });
        Assert.True(Host.RunUntil(() => IsWaiting));
    }

    static SignalEffect.SpinSignalItem Item(string id, params (SignalEffect.SpinCondition Condition, float Probability)[] conditions) => new()
    {
        id = id,
        delay = 0.2f,
        duration = 2,
        lifeTime = 1,
        conditions = [.. conditions.Select(c => new SignalEffect.SpinConditionItem { condition = c.Condition, probability = c.Probability })],
    };

    void Begin(SpinData answer)
    {
        // Clears the listeners first, because a test may begin several spins and would otherwise
        // hear each signal more than once.
        foreach (SignalEffect.BaseSignalItem item in Machine.SignalEffect!.GetItemList(SignalEffect.SignalPosition.Spin))
        {
            item.OnSignalStart.RemoveAll();
            item.OnSignalEnd.RemoveAll();
            item.OnSignalStart.Add(() => signals.Add("start"));
            item.OnSignalEnd.Add(() => signals.Add("end"));
        }
        signals.Take();
        Table.Answers.Enqueue(answer);
        Machine.StartSpin();
        Assert.True(Host.RunUntil(() => Machine.CurrentState is SlotMachineState.SPIN_PRESTOP or SlotMachineState.SPIN_STOP, 5));
    }

    string Shown() => string.Join(' ', Machine.SignalEffect!.Transform.Children.Where(target => target.SceneObject.ActiveSelf).Select(target => target.Name));
}
