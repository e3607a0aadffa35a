namespace Nibo.System;

/// <summary>A number and the one before it, for views that redraw only on a change.</summary>
public sealed class CountState(long initialValue)
{
    public bool IsStateChanged;

    public long CurrValue { get; private set; } = initialValue;

    public long PrevValue { get; private set; }

    public void Set(long nextValue)
    {
        PrevValue = CurrValue;
        CurrValue = nextValue;
        IsStateChanged = CurrValue != PrevValue;
    }
}
