namespace SlotGame.Machine;

/// <summary>The server lets a jackpot begin anew with the spin that wins it. Its plate keeps the won amount until the coin is collected.</summary>
public static class PendingJackpots
{
    /// <summary>Answers whether any was lower than its coin.</summary>
    public static bool Raise(List<long> shown, IEnumerable<(int Grade, long Coins)> won)
    {
        bool isChanged = false;
        foreach ((int grade, long coins) in won)
        {
            if (grade < 0 || grade >= shown.Count || shown[grade] >= coins)
                continue;
            shown[grade] = coins;
            isChanged = true;
        }
        return isChanged;
    }
}
