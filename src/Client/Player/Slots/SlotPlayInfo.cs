namespace Keltro.User;

/// <summary>How a slot was being played, to go on the same way later.</summary>
public readonly record struct SlotPlayInfo(string? slotID, long totalBet, int autoSpinCount)
{
    public bool IsValid => !string.IsNullOrEmpty(slotID);
}
