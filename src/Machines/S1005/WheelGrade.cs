namespace SlotGame.Machine.S1005;

/// <summary>Also the place in the picker's list, and what is sent as the choice.</summary>
public enum WheelGrade
{
    None = -1,
    Bronze = 0,
    Silver = 1,
    Gold = 2,
}
