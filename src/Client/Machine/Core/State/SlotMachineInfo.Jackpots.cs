namespace SlotGame.Machine;

/// <summary>The jackpots by grade. While an average bet stands in for the selected one, it has jackpots of its own.</summary>
partial class SlotMachineInfo
{
    /// <summary>What is shown: a jackpot that was just won stands at its win, before anything multiplies it.</summary>
    public readonly List<long> jackpotCoins = [];

    /// <summary>What they are worth after the last record.</summary>
    public readonly List<long> finalJackpotCoins = [];

    public readonly List<long> averageJackpotCoins = [];
    public readonly List<long> averageFinalJackpotCoins = [];

    public virtual void SetJackpotCoins(long[]? jackotList, long[]? averageJackpotList, SpinResult? spinResult)
    {
        bool usesAverage = averageJackpotList is { Length: > 0 } && HasAverageTotalBet;
        SetJackpotCoins(!usesAverage, jackotList, jackpotCoins, finalJackpotCoins, spinResult);
        SetJackpotCoins(usesAverage, averageJackpotList, averageJackpotCoins, averageFinalJackpotCoins, spinResult);
    }

    public virtual void SetJackpotCoins(
        bool updateWithJackpotWin, long[]? value, List<long> jackpotCoins, List<long> finalJackpotCoins, SpinResult? spinResult)
    {
        Replace(jackpotCoins, value);
        Replace(finalJackpotCoins, value);
        if (!updateWithJackpotWin || spinResult is null || !spinResult.IsJackpot())
            return;
        // Backwards, since of several wins of one jackpot the first has taken what stood on its plate.
        for (int i = spinResult.GetWinInfoCountOfAllMachines() - 1; i >= 0; i--)
            if (spinResult.GetWinInfoFromAllMachines(i) is { jackpot: >= 0 } win && win.jackpot < jackpotCoins.Count)
                jackpotCoins[win.jackpot] = win.oriCoins;
    }

    public List<long> GetSuggestJackpotCoins() =>
        HasAverageTotalBet && averageJackpotCoins.Count > 0 ? averageJackpotCoins : jackpotCoins;

    public List<long> GetSuggestFinalJackpotCoins() =>
        HasAverageTotalBet && averageFinalJackpotCoins.Count > 0 ? averageFinalJackpotCoins : finalJackpotCoins;
}
