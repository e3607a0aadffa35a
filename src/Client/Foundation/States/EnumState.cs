namespace Nibo.System;

/// <summary>A value and the one before it, for views that redraw only on a change.</summary>
public sealed class EnumState<T> where T : struct, Enum
{
    public bool IsStateChanged;

    public T CurrState { get; set; }

    public T PrevState { get; set; }

    /// <summary>The current value's name; null before the first <see cref="Set"/>.</summary>
    public string? CurrStateStr { get; set; }

    public string? PrevStateStr { get; set; }

    public void Set(T nextState)
    {
        PrevState = CurrState;
        CurrState = nextState;
        PrevStateStr = PrevState.ToString();
        CurrStateStr = CurrState.ToString();
        IsStateChanged = PrevStateStr != CurrStateStr;
    }
}
