namespace SlotGame.Machine.S1047;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Lets an animation hide its own object.</summary>
public sealed class AnimationEventHelper1047 : Component
{
    public void DeactiveSelf() => SceneObject.SetActive(false);
}

/// <summary>Turns the little wheel beside the gauge as fast as its animator is told.</summary>
public sealed class GoalWheel1047 : Component
{
    const float DegreesPerSecond = 24;

    public Animator goal;

    float angle;

    protected override void Update()
    {
        angle = (angle - DegreesPerSecond * goal.GetFloat(UIGauge1047.ANIM_WHEELSPEED) * Clock.Delta) % 360;
        Transform.LocalEuler = new Vector3(0, 0, angle);
    }
}
