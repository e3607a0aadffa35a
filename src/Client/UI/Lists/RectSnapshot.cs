/*
 * Sets a rect's SizeDelta to one of two authored sizes, chosen by a flag. A second component polls
 * its own flag each frame and raises an event on a change, to which a listener can be bound.
 */
namespace SlotGame.UI;

using System.Numerics;
using Pelmora.Engine;

public enum RectSnapshotType
{
    Size = 0,
}

[AuthoredRecord]
public sealed class RectSnapshotValue
{
    public Vector2 on;
    public Vector2 off;
}

/// <summary>Switches a rect between two sizes.</summary>
[NeedsRectTransform]
public sealed class RectSnapshot : Component
{
    public RectSnapshotType snapshotType;
    public RectSnapshotValue? snapshotValue;
    /// <summary>
    /// Writing this field directly leaves the size alone until UpdateSnapshot runs.
    /// </summary>
    public bool isOn;

    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            UpdateSnapshot();
        }
    }

    public void UpdateSnapshot()
    {
        if (snapshotValue is not null && snapshotType == RectSnapshotType.Size)
            RectTransform.SizeDelta = isOn ? snapshotValue.on : snapshotValue.off;
    }
}

/// <summary>Raises its event when the authored value changes, to try out snapshots.</summary>
public sealed class RectSnapshotSimulate : Component
{
    public bool targetValue;
    public BoundEvent<bool> onTargetValueChanged = new();

    bool prevValue;

    protected override void Update()
    {
        // prevValue starts false, so an authored true raises the event on the first Update and an
        // authored false does not.
        if (prevValue == targetValue)
            return;
        prevValue = targetValue;
        onTargetValueChanged.Invoke(targetValue);
    }
}
