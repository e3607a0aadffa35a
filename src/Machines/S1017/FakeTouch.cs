/*
 * Holds one simulated touch: Setup marks it as in use, UpdateValue refreshes its values without
 * touching that mark, and Clear takes the mark away and returns the id to -1, its starting value.
 */
namespace SlotGame.Machine.S1017;

using System.Numerics;

/// <summary>A mouse button or wheel that stands for a finger.</summary>
public sealed class FakeTouch
{
    public int fingerId = -1;
    public Vector2 position;
    public Vector2 deltaPosition;

    public bool InUse { get; private set; }

    public void Setup() => InUse = true;

    public void Clear()
    {
        InUse = false;
        UpdateValue(-1, Vector2.Zero, Vector2.Zero);
    }

    public void UpdateValue(int fingerId, Vector2 position, Vector2 deltaPosition)
    {
        this.fingerId = fingerId;
        this.position = position;
        this.deltaPosition = deltaPosition;
    }
}
