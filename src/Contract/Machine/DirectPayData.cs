namespace SlotGame.Machine;

/// <summary>What single symbols pay, as parallel columns.</summary>
public class DirectPayData
{
    public int[]? syms;
    public long[]? pays;

    public long GetPay(int symbolID)
    {
        int index = syms == null ? -1 : Array.IndexOf(syms, symbolID);
        return pays != null && index >= 0 && index < pays.Length ? pays[index] : 0;
    }
}
