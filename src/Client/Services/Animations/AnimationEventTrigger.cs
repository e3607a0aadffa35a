namespace Keltro.Util;

using Pelmora.Engine;

/// <summary>Passes the events of an animation on to whatever is bound to them.</summary>
public class AnimationEventTrigger : Component
{
    public BoundEvent onTrigger = new();
    public BoundEvent onTrigger2 = new();
    public BoundEvent onTrigger3 = new();
    public BoundEvent onTrigger4 = new();

    public void Trigger() => onTrigger.Invoke();

    public void Trigger2() => onTrigger2.Invoke();

    public void Trigger3() => onTrigger3.Invoke();

    public void Trigger4() => onTrigger4.Invoke();
}
