namespace SlotGame.Machine;

/// <summary>What the last spin won, and where its reels stop.</summary>
public partial class SpinResult
{
    /// <summary>One win of the spin.</summary>
    public partial class WinInfo
    {
    }
}
