namespace SlotGame.Machine;

public partial class SlotMachine
{
    /// <summary>Wins whose feature number has its bit set are left out when lines are shown.</summary>
    [Flags]
    public enum PaylineIgnoreType
    {
        Normal = 1,
        Feature1 = 2,
        Feature2 = 4,
        Feature3 = 8,
        Featuer4 = 16,
    }
}
