namespace Nibo.UI;

using global::System.Numerics;
using Pelmora.Engine;

/// <summary>Turns an object of the world when the player drags on the interface.</summary>
public sealed class UIDragRotator : Component, IDragBegin, IDrag, IDragEnd
{
    /// <summary>What a pixel counts for <see cref="rotationSpeed"/>.</summary>
    const float AxisPerPixel = 0.05f;

    public Transform? target;
    public Space relativeTo = Space.Self;
    public float rotationSpeed = 10;

    /// <summary>The object turns back when the player lets go.</summary>
    public bool resetOnEnd;
    public float resetDuration = 0.3f;

    /// <summary>From where the object turns when it is shown for the first time.</summary>
    public Vector3 revealRotation = new(0, 0, -90);
    public float revealDuration = 1;
    public Ease revealEase = Ease.OutQuint;

    Transform? currentTarget;
    Vector3 defaultRotation;
    Action? onBeginDrag;

    /// <summary>Whose axes the object turns about.</summary>
    public enum Space
    {
        World = 0,
        Self = 1,
    }

    public Transform? Target { set => target = value; }

    public void Listen(Action? onBeginDrag) => this.onBeginDrag = onBeginDrag;

    public void Reveal()
    {
        if (!target.Exists())
            return;
        Tweens.Complete(target);
        target.TweenLocalRotate(revealRotation, revealDuration).SetEase(revealEase).From();
    }

    public void ResetRotation()
    {
        if (!TakeTarget())
            return;
        Tweens.Kill(target);
        target!.TweenLocalRotate(defaultRotation, resetDuration).SetEase(Ease.OutQuint);
    }

    public void ResetRotationImmediately()
    {
        if (!TakeTarget())
            return;
        Tweens.Kill(target);
        target!.LocalEuler = defaultRotation;
    }

    public void OnDragBegin(PointerEvent e)
    {
        onBeginDrag?.Invoke();
        TakeTarget();
        Tweens.Kill(target);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!TakeTarget())
            return;
        Vector2 turn = e.Delta * AxisPerPixel * rotationSpeed;
        foreach (Vector3 euler in (ReadOnlySpan<Vector3>)[new(0, -turn.X, 0), new(turn.Y, 0, 0)])
        {
            if (relativeTo == Space.Self)
                target!.Rotate(euler);
            else
                target!.RotateInWorld(euler);
        }
    }

    public void OnDragEnd(PointerEvent e)
    {
        if (resetOnEnd)
            ResetRotation();
    }

    /// <summary>Notes how a new object stands, to bring it back there. False without one.</summary>
    bool TakeTarget()
    {
        if (!target.Exists())
            return false;
        if (target != currentTarget)
        {
            currentTarget = target;
            defaultRotation = target.LocalEuler;
        }
        return true;
    }
}
