/*
 * Fades or sets a target's colour when a toggle changes, with the steps written once for different
 * kinds of component. The generic base picks the values for the new state, stops the old fade and
 * starts the next; its two subclasses supply only how their target is coloured and tweened. Calls
 * come in through SetOn of the base item, which has already checked that the target exists.
 */
namespace SlotGame;

using Pelmora.Engine;

/// <summary>Fades its target between two colours. One that can't be seen any more is switched off.</summary>
public abstract class ColorToggleItem<T> : DisplayToggleItem<T> where T : Component
{
    public Color onColor = Color.White;
    public float onDuration = 0.3f;
    public float onDelay;
    public float onLocalZ;
    public Color offColor = Color.White;
    public float offDuration = 0.3f;
    public float offDelay;
    public float offLocalZ;

    public override void OnChangeToggleValue(bool isOn, bool immediately)
    {
        T target = targetObject!;
        (Color color, float duration, float delay, float z) =
            isOn ? (onColor, onDuration, onDelay, onLocalZ) : (offColor, offDuration, offDelay, offLocalZ);
        // Must come first: a fade still running would go on writing its own colour against the new
        // one.
        Tweens.Kill(target);
        target.Transform.LocalPosition = target.Transform.LocalPosition with { Z = z };
        // A duration of 0 with a delay of 0.5 still takes the tween below, so the delay is kept.
        if (immediately || duration <= 0 && delay <= 0)
        {
            SetColor(target, color);
            target.Enabled = color.A != 0;
            return;
        }
        // A target that an earlier fade to alpha 0 disabled has to be enabled before the fade, or
        // nothing of it would show. Going off, it stays enabled until the callback.
        if (isOn)
            target.Enabled = true;
        Tween(target, color, duration).SetDelay(delay).OnComplete(() =>
        {
            if (color.A == 0)
                target.Enabled = false;
        });
    }

    protected abstract void SetColor(T target, Color color);

    protected abstract Tween Tween(T target, Color color, float duration);
}

public sealed class SpriteColorToggleItem : ColorToggleItem<SpriteRenderer>
{
    protected override void SetColor(SpriteRenderer target, Color color) => target.Color = color;

    protected override Tween Tween(SpriteRenderer target, Color color, float duration) => target.TweenColor(color, duration);
}

public sealed class UIColorToggleItem : ColorToggleItem<Graphic>
{
    protected override void SetColor(Graphic target, Color color) => target.Color = color;

    protected override Tween Tween(Graphic target, Color color, float duration) => target.TweenColor(color, duration);
}
