namespace Keltro;

using Pelmora.Engine;

/// <summary>The jackpots of one machine as its card shows them in turn.</summary>
[AuthoredRecord]
public class JackpotRollingInfo : IComparable<JackpotRollingInfo>
{
    public string slotID = "";
    public string slotName = "";

    /// <summary>0 to 3.</summary>
    public int jackpotCount;

    /// <summary>Which name is shown now.</summary>
    public int currIndex;
    public List<string> jackpotNames = [];
    public JackpotRollingType jackpotType;

    /// <summary>Follows from the number of jackpots unless something else was authored.</summary>
    public JackpotRollingType JackpotType
    {
        get
        {
            if (jackpotType == JackpotRollingType.None)
                jackpotType = (JackpotRollingType)jackpotCount;
            return jackpotType;
        }
    }

    public int CompareTo(JackpotRollingInfo? other) => string.CompareOrdinal(slotID, other?.slotID);
}

/// <summary>How a card shows jackpots.</summary>
public enum JackpotRollingType
{
    None = 0,
    Single = 1,
    QuickHit = 2,
    Basic = 3,
}
