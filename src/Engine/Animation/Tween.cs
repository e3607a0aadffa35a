namespace Pelmora.Engine;

/// <summary>
/// A change of a value over time. It belongs to a target and ends silently with it, and goes on while the target's object
/// is inactive. Settings are chained: <c>transform.TweenMove(to, 0.5f).SetEase(Ease.OutBack).OnComplete(Close)</c>.
/// </summary>
public abstract partial class Tween : IWaitable
{
    private protected float duration;
    float delay;
    int loops = 1;
    bool yoyo;
    private protected Ease ease = Ease.OutQuad;
    Curve? curve;
    float overshoot = Easing.DefaultOvershoot;
    Action? started, updated, completed, killed;

    /// <summary>What <see cref="Tweens.Kill"/> finds it by, beside its id.</summary>
    public object? Target { get; internal set; }

    public object? Id { get; private set; }

    /// <summary>In seconds, for one time without the delay.</summary>
    public float Duration => duration;

    /// <summary>Stays usable after its end: <see cref="Restart"/> plays it again.</summary>
    public bool IsKept { get; private set; }

    public bool UsesRealTime { get; private set; }

    public Tween SetEase(Ease value, float overshoot = Easing.DefaultOvershoot)
    {
        ease = value;
        curve = null;
        this.overshoot = overshoot;
        return this;
    }

    public Tween SetEase(Curve value)
    {
        curve = value;
        return this;
    }

    public Tween SetDelay(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <param name="count">How often it plays; -1 without end.</param>
    /// <param name="yoyo">Every other time backwards.</param>
    public Tween SetLoops(int count, bool yoyo = false)
    {
        loops = count;
        this.yoyo = yoyo;
        return this;
    }

    public Tween SetId(object id)
    {
        Id = id;
        return this;
    }

    public Tween SetTarget(object target)
    {
        Target = target;
        return this;
    }

    /// <summary>Jumps to the given value now, and goes from there to the present one.</summary>
    public Tween From()
    {
        if (!captured)
        {
            captured = true;
            Capture();
            Turn();
            Show(0);
        }
        return this;
    }

    public Tween Keep()
    {
        IsKept = true;
        return this;
    }

    public Tween InRealTime()
    {
        UsesRealTime = true;
        return this;
    }

    /// <summary>When its delay is over, before it takes over the value to start from.</summary>
    public Tween OnStart(Action action)
    {
        started += action;
        return this;
    }

    public Tween OnUpdate(Action action)
    {
        updated += action;
        return this;
    }

    public Tween OnComplete(Action action)
    {
        completed += action;
        return this;
    }

    /// <summary>When it is over, completed or not. A tween whose target is destroyed says nothing any more.</summary>
    public Tween OnKill(Action action)
    {
        killed += action;
        return this;
    }
}
