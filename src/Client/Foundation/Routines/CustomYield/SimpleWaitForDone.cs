namespace SlotGame.CustomYield;

using Pelmora.Engine;

/// <summary>A flag that routines wait for; it begins waiting.</summary>
public class SimpleWaitForDone : IWaitable
{
    public bool waitForDone = true;

    /// <summary>Told whether to wait whenever that is set.</summary>
    public Action<bool>? onKeepWaiting;

    public bool KeepWaiting => waitForDone;

    public void Ready() => Set(true);

    public void Done() => Set(false);

    void Set(bool wait)
    {
        waitForDone = wait;
        onKeepWaiting?.Invoke(wait);
    }
}
