namespace SlotGame.Machine.S1048;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The colours of the bubbles in the pot, from the best.</summary>
public enum PICK_HIT_KIND { Red, Purple, Orange, Green, Blue }

public enum PosType { Center = 0, Left = 1, Right = 2 }

public enum StateType { Enable = 0, Disable = 1 }

public enum MoveType { ToCenter = 0, ToLeft = 1, ToRight = 2, Stay = 3 }

/// <summary>What tells one bubble from the others.</summary>
/// <param name="value">The number of its jackpot.</param>
/// <param name="index">Its colour.</param>
/// <param name="originValue">Its code in the records.</param>
public readonly record struct BubbleCoreValue(int value, int index, int originValue)
{
    public bool IsBest => value == Sheet1048.BestNumber;

    /// <summary>The best bubble always has the first.</summary>
    public int Color => IsBest ? 0 : index;

    /// <summary>Among numbers that are listed from the best down.</summary>
    public int Badge => Sheet1048.BestNumber - value;

    public bool IsSameKind(BubbleCoreValue other) => originValue == other.originValue;
}

/// <summary>One bubble of the pot: where it is, and where it is going.</summary>
public sealed class BubbleInfo1048(BubbleCoreValue core, PosType posType, StateType state)
{
    public BubbleCoreValue core { get; set; } = core;

    public PosType posType { get; private set; } = posType;

    public StateType stateType { get; set; } = state;

    public MoveType moveType { get; set; } = MoveType.Stay;

    /// <summary>The spot that it rests on, or is on its way to.</summary>
    public Transform Parent { get; private set; } = null!;

    public BubblePath1048 Bubble { get; private set; } = null!;

    public Action? onChangeSkin { get; set; }

    public void Place(BubblePath1048 view, Transform spot)
    {
        Bubble = view;
        Parent = spot;
        if (core.IsBest)
            view.Initialize(PosType.Center, 0, null, null);
        else
            view.Initialize(posType, core.index, () => onChangeSkin?.Invoke(), OnStateDisable);
        OnStateDisable();
        RestOnSpot();
    }

    /// <param name="area">That of the target.</param>
    public IEnumerator DoMove(Transform target, PosType area, float duration, Action onIdle, float shakeDuration, float hitDuration, bool pickEnd)
    {
        posType = area;
        moveType = MoveType.Stay;
        Parent = target;
        yield return Wait.Seconds(shakeDuration);
        if (!pickEnd)
        {
            OnHit();
            yield return Wait.Seconds(hitDuration);
        }

        Bubble.Move(target.Position, duration);
        yield return Wait.Seconds(duration);
        RestOnSpot();
        onIdle();
    }

    public void RestOnSpot()
    {
        Bubble.Stop();
        Bubble.Transform.SetParent(Parent, false);
        Bubble.Transform.LocalPosition = Vector3.Zero;
        Bubble.Transform.LocalScale = Vector3.One;
    }

    public void OnIdle()
    {
        OnStateDisable();
        OnStateEnable();
    }

    public void OnShake(bool movable)
    {
        if (movable)
            Bubble.OnShakeMove(stateType);
        else if (stateType != StateType.Disable)
            Bubble.OnShake(posType);
    }

    public void OnReset()
    {
        if (posType != PosType.Center || core.IsBest)
            Bubble.OnReset(posType);
    }

    public void OnStateChange() => Bubble.OnStateChange();

    public void OnStateEnable()
    {
        if (stateType != StateType.Enable)
            return;
        Bubble.SetIdle();
        if (!core.IsBest)
            Bubble.SetSkin(posType, core.index);
    }

    void OnStateDisable()
    {
        if (stateType == StateType.Disable)
            Bubble.OnStateDisable(posType);
    }

    void OnHit()
    {
        if (stateType != StateType.Disable)
            Bubble.OnHit();
    }
}
