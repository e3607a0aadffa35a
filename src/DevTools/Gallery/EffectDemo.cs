namespace Pelmora.DevTools;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Plays the effects of machines over and over, for those who look at them.</summary>
public sealed class EffectDemo : Component
{
    public Wheel[] wheels = [];

    /// <summary>Each flies from its own place to the goal, one after the other.</summary>
    public MovableEffect[] flights = [];
    public Transform? goal;

    protected override void Start()
    {
        foreach (Wheel wheel in wheels)
            StartRoutine(Turn(wheel));
        if (goal is not null)
            StartRoutine(Fly(goal));
    }

    static IEnumerator Turn(Wheel wheel)
    {
        for (int slice = 1; ; slice = (slice + 3) % wheel.items.Length)
        {
            bool isOver = false;
            wheel.Spin(1);
            yield return Wait.Seconds(2);
            wheel.Stop(slice, () => isOver = true);
            while (!isOver)
                yield return null;
            yield return Wait.Seconds(1.5f);
        }
    }

    IEnumerator Fly(Transform goal)
    {
        while (true)
        {
            foreach (MovableEffect flight in flights)
            {
                flight.Play(goal.Position);
                yield return Wait.Seconds(0.12f);
            }
            yield return Wait.Seconds(1.4f);
        }
    }
}
