namespace SlotGame.Machine;

/// <summary>How a jackpot counts in the totals of its spin.</summary>
public enum JackpotWinType
{
    Normal = 0,
    Feature = 1,
    ExcludeHitWin = 2,
}
