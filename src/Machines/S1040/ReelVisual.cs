namespace SlotGame.Machine.S1040;

/// <summary>What a reel is seen to do.</summary>
public enum ReelVisual
{
    Idle = 0,
    Spin = 1,
    Stop = 2,
    Hit = 3,
    Shake = 4,
    ReadyToFreeSpin = 5,
    StopFree = 10,
}
