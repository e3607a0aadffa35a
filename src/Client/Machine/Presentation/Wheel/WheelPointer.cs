namespace SlotGame.Machine;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A pointer that the pins between a wheel's slices push aside, so that one hears and sees how fast it still turns.</summary>
public sealed class WheelPointer : Component
{
    /// <summary>How fast it swings back, as a share of the way left in a second.</summary>
    const float Spring = 16;

    /// <summary>Ticks that come closer than this are heard as one.</summary>
    const float ShortestTick = 0.045f;

    public Wheel wheel;
    public SoundPlayer? tick;

    /// <summary>Degrees of the wheel over which a pin touches the pointer, to each side.</summary>
    public float reach = 3.5f;

    /// <summary>Degrees that it is pushed aside at most.</summary>
    public float swing = 30;

    float lastAngle;
    float lastTick;
    float pushed;
    int side = 1;

    protected override void LateUpdate()
    {
        float angle = wheel.target!.LocalEuler.Z, step = Angles.Difference(lastAngle, angle);
        lastAngle = angle;
        if (MathF.Abs(step) > 0.001f)
            side = Math.Sign(step);
        pushed -= pushed * Math.Min(1, Spring * Clock.Delta);
        foreach (Wheel.WheelItem item in wheel.items)
        {
            float ahead = Angles.Difference(item.startAngle + 90, angle) * side, before = ahead - MathF.Abs(step);
            if (MathF.Abs(ahead) < reach)
                pushed = Math.Max(pushed, (ahead + reach) / (2 * reach) * swing);
            if (ahead < -reach || before >= -reach || ahead > 90)
                continue;
            pushed = Math.Max(pushed, ahead > reach ? swing : 0);
            Tick();
        }
        Transform.LocalEuler = Transform.LocalEuler with { Z = -side * pushed };
    }

    void Tick()
    {
        if (Clock.Now < lastTick + ShortestTick)
            return;
        lastTick = Clock.Now;
        tick.OrNull()?.Play();
    }
}
