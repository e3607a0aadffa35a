namespace SlotGame.Machine;

/// <summary>How big a win is beside its bet.</summary>
public enum WinGrade
{
    None = 0,
    Normal = 1,
    Mini = 2,
    Big = 3,
    Huge = 4,
    Mega = 5,
    Epic = 6,
}
