/*
 * Numbers the light states explicitly, with gaps such as 5 to 9, so a member can be put in between
 * without shifting the others.
 */
namespace SlotGame.Machine.S1040;

/// <summary>The light behind a reel.</summary>
public enum ReelColor
{
    Idle = 0,
    Red = 1,
    Orange = 2,
    Green = 3,
    Blue = 4,
    Purple = 5,
    FreeStop = 9,
    LightOff = 10,
    ReadyToFreeSpin = 11,
    HitSymbol = 12,
    ReadyToStarSpin = 14,
    Spin = 15,
    FreeSpin = 16,
    WaitScatter = 20,
    ACCScatter = 21,
    HITScatter = 22,
    ReadyStar = 25,
    Stop = 27,
    BlinkA = 30,
    BlinkB = 31,
    PreB = 40,
    PreF = 41,
}
