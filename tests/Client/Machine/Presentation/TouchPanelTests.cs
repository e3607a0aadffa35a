/*
 * Checks two panels that lie over the reels. The first follows a target and passes a tap on as a
 * spin if the bar would allow one; the second leaves a short-lived trace where the finger was.
 * Taps are made by invoking the click directly, so the tests don't depend on what a touch would
 * hit.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Panels over the reels that take touches.</summary>
public class TouchPanelTests : BarTest
{
    [Fact]
    public void TouchingTheReelsSpinsThemWhenTheBarWould()
    {
        OpenWithBar(authorMachine: template =>
        {
            SpinPanel panel = new SceneObject("Panel", template.Transform, rect: true).AddComponent<SpinPanel>();
            panel.target = new SceneObject("Target", template.Transform);
            panel.target.Transform.LocalPosition = new Vector3(1, 2, 3);
            panel.offset = new Vector3(0, 1, 0);
        });
        Assert.True(Host.RunUntil(() => IsWaiting));
        SpinPanel panel = Machine.GetComponentInChildren<SpinPanel>()!;
        CanvasGroup group = panel.GetComponent<CanvasGroup>()!;
        // Target and offset add up to (1, 3, 3), but the panel keeps its depth at 0.
        Assert.Equal((new Vector3(1, 3, 0), true), (panel.Transform.Position, group.blocksTouches));
        panel.target!.SetActive(false);
        Host.Run(0.2);
        Assert.Equal((false, false), (group.blocksTouches, group.interactable));

        Bar.OnSpinStart.Add(() => Story.Add("start"));
        Story.Take();
        // With both bar buttons off a tap must do nothing. One of them being on is enough, even
        // though the target is still inactive.
        Bar.spinButton.Interactable = Bar.autoSpinButton.Interactable = false;
        panel.GetComponent<Button>()!.clicked.Invoke();
        Assert.Equal("", Story.Take());
        Bar.spinButton.Interactable = true;
        panel.GetComponent<Button>()!.clicked.Invoke();
        Assert.Contains("start", Story.Take());
    }

    [Fact]
    public void TouchesLeaveAShortTrace()
    {
        new SceneObject("Main Camera").AddComponent<Camera>();
        Open<SlotMachine>(author: template =>
        {
            TouchEffectPanel panel = new SceneObject("Panel", template.Transform, rect: true).AddComponent<TouchEffectPanel>();
            panel.effectRefrence = SceneObject.Blueprint("Trace");
        });
        TouchEffectPanel panel = Machine.GetComponentInChildren<TouchEffectPanel>()!;
        // No finger has touched yet, so there is no place for a trace.
        panel.OnButonClick();
        Assert.Empty(Traces());
        Host.Input.SetFinger(0, true, new Vector2(640, 360));
        Host.Step();
        panel.OnButonClick();
        Host.Run(0.2);
        Host.Input.SetFinger(0, false, new Vector2(100, 360));
        Host.Step();
        panel.OnButonClick();
        // The second tap comes after the finger was lifted and uses its last place. 640 is the
        // middle, and 540 pixels to its left are -5.4 units, at 100 pixels to the unit.
        Assert.Equal([0, -5.4f], Traces().Select(trace => MathF.Round(trace.Position.X, 2)));
        // The first trace is now over 0.35 seconds old and gone, the second about 0.15 and still
        // there.
        Host.Run(0.15);
        Assert.Single(Traces());
        Host.Run(0.2);
        Assert.Empty(Traces());

        Transform[] Traces() => [.. panel.GetComponentsInChildren<TouchEffectPanel.TouchEffect>().Select(trace => trace.Transform)];
    }
}
