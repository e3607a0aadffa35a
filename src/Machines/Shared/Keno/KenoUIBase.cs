namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Names a panel beside the keno board.</summary>
public enum KenoUIState
{
    PayTable = 0,
    HotCold = 1,
    None = 2,
}

/// <summary>One of two panels that take turns in the same place.</summary>
public abstract class KenoUIBase : Component
{
    public Button changeStateBtn;

    protected KenoUIState currentState = KenoUIState.None;

    public virtual void Initialize(Action<KenoUIState> onChangeState) => changeStateBtn.clicked.Add(() => onChangeState(currentState));

    /// <param name="state">The panel whose button was pressed, and which now makes room.</param>
    public virtual void SetState(KenoUIState state)
    {
        if (state == currentState)
            Close();
        else
            Open();
    }

    public virtual void Open() => SceneObject.SetActive(true);

    public virtual void Close() => SceneObject.SetActive(false);
}

public abstract class KenoUIEvent : Component
{
    public readonly BoundEvent<KenoUIState> onStateChange = new();
}
