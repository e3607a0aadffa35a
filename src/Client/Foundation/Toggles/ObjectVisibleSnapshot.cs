namespace SlotGame;

using Pelmora.Engine;

public enum VisibleState
{
    Off = 0,
    On = 1,
}

public static class VisibleStateUtil
{
    public static bool Value(VisibleState value) => value switch
    {
        VisibleState.Off => false,
        VisibleState.On => true,
        _ => throw new ArgumentOutOfRangeException(nameof(value)),
    };
}

/// <summary>Remembers for a set of objects which of them show while it is off and which while it is on.</summary>
public sealed class ObjectVisibleSnapshot : Component
{
    public bool isOn;
    public List<VisibleSnapshot> snapshots = [];

    public bool IsOn
    {
        set
        {
            isOn = value;
            UpdateVisibleInCouple();
        }
    }

    public void UpdateVisibleInCouple()
    {
        foreach (VisibleSnapshot snapshot in snapshots)
            snapshot.Target.OrNull()?.SetActive(VisibleStateUtil.Value(isOn ? snapshot.TargetState : snapshot.OriginState));
    }

    protected override void Awake() => GetComponent<Toggle>()?.changed.Add(value => IsOn = value);
}

[AuthoredRecord]
public sealed class VisibleSnapshot
{
    public SceneObject? target;
    public VisibleState originState;
    public VisibleState targetState;

    public SceneObject? Target => target;

    public VisibleState OriginState => originState;

    public VisibleState TargetState => targetState;
}

/// <summary>Turns snapshots on by the names of their objects; the others stay as they are.</summary>
public sealed class ObjectVisibleSnapshotToggle : Component
{
    public List<ObjectVisibleSnapshot> targetSnapshots = [];

    public void TurnOnByNameInMultiple(string name)
    {
        foreach (ObjectVisibleSnapshot snapshot in targetSnapshots)
            if (snapshot.Exists() && snapshot.SceneObject != SceneObject && snapshot.Name == name)
                snapshot.IsOn = true;
    }
}
