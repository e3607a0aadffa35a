namespace SlotGame.Machine.S1038;

public enum HUDState
{
    None = 0,
    Normal = 1,
    Wheel = 2,
    Jackpot = 3,
}
