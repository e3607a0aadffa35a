namespace SlotGame.CustomYield;

using Pelmora.Engine;

/// <summary>Something that one side finishes, as done, failed or cancelled, while a routine waits for it.</summary>
/// <typeparam name="T">The deriving class, as its listeners want to get it.</typeparam>
public class Generic<T> : IWaitable where T : Generic<T>
{
    public Generic() => Ready();

    /// <summary>Called once with this wait when it has finished.</summary>
    public event Action<T>? OnCompleteEvent;

    public bool IsDone { get; protected set; }

    public bool IsCancelled { get; set; }

    public string? ErrorMessage { get; protected set; }

    public int ErrorCode { get; protected set; }

    public bool HasError => ErrorCode >= 1 || !string.IsNullOrEmpty(ErrorMessage);

    public bool IsSuccess => IsDone && !HasError && !IsCancelled;

    public virtual float progress => IsDone ? 1 : 0;

    public bool KeepWaiting => !IsDone;

    /// <summary>Makes routines wait again. An earlier error stays.</summary>
    public virtual void Ready() => IsDone = false;

    public virtual void Fail() => Fail("Failed", 0);

    public virtual void Fail(string errorMessage) => Fail(errorMessage, 0);

    public virtual void Fail(int errorCode) => Fail("", errorCode);

    public virtual void Fail(string errorMessage, int errorCode)
    {
        ErrorMessage = errorMessage;
        ErrorCode = errorCode;
        Done();
    }

    public virtual void Cancel()
    {
        IsCancelled = true;
        Done();
    }

    public virtual void Done()
    {
        IsDone = true;
        Action<T>? listeners = OnCompleteEvent;
        OnCompleteEvent = null;
        listeners?.Invoke((T)this);
    }
}
