namespace SlotGame.Machine;

/// <summary>What kind of spins a machine plays.</summary>
public enum ReelMode
{
    None = 0,
    Regular = 1,
    Free = 2,
    RespinOnRegular = 3,
    RespinOnFree = 4,
    LinkRespin = 5,
}
