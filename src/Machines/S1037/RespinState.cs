namespace SlotGame.Machine.S1037;

/// <summary>Red when the middle row is a number already, zero when it is none yet.</summary>
public enum RespinState
{
    None = 0,
    Red = 1,
    Zero = 2,
}

public enum FreespinState
{
    None = 0,
    True = 1,
}
