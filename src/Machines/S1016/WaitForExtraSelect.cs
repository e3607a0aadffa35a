namespace SlotGame.Machine.S1016;

using Pelmora.Engine;

/// <summary>Waits until the pick for extra spins has been shown.</summary>
public sealed class WaitForExtraSelect : IWaitable
{
    public bool IsDone { get; private set; }

    public bool KeepWaiting => !IsDone;

    public void Done() => IsDone = true;

    public void Clear() => IsDone = false;
}
