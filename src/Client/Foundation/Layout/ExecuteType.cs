namespace SlotGame;

/// <summary>When a component lays out its object.</summary>
public enum ExecuteType
{
    /// <summary>Only when it is called.</summary>
    Manual = 0,
    Created = 1,
    FirstFrame = 2,
    EveryFrame = 10,
}
