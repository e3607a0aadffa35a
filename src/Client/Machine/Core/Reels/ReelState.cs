namespace SlotGame.Machine;

/// <summary>What a reel is doing; it goes through these in turn.</summary>
public enum ReelState
{
    Idle = 0,
    Wind = 1,
    Spin = 2,
    Slowdown = 3,
    Bounce = 4,
    Nudge = 5,
    Stop = 6,
}
