namespace SlotGame.Machine.S1010;

/// <summary>The times of the hour.</summary>
public enum GoldenMode
{
    None = 0,
    Normal = 1,
    Golden = 2,
    Super = 3,
}
