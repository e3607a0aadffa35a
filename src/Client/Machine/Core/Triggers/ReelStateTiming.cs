namespace SlotGame.Machine;

/// <summary>Which end of a reel's state counts.</summary>
public enum ReelStateTiming
{
    Start = 0,
    End = 1,
}
