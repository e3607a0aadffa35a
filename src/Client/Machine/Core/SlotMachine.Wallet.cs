namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>
/// The coins and bets as the machine knows them. The server decides every amount; here they only move on the screen, and the
/// host books what the events tell.
/// </summary>
partial class SlotMachine
{
    MaxbetType maxbetType;

    /// <summary>The player hasn't got the win of the last result yet.</summary>
    bool hasOpenWin;

    /// <summary>The summary as authored, before the line bet was written into it.</summary>
    string summaryFormat = "";

    public void SetCoins(long coins)
    {
        Info.coins = coins;
        MachineUI.OrNull()?.SetBalance(coins);
    }

    /// <summary>Takes a new bet with everything that depends on it.</summary>
    public void SetBet(BetData betData)
    {
        if (FindFault(betData) is { } fault)
        {
            Refuse("bet", fault);
            return;
        }
        Info.SetData(betData);
        if (Info.IsReelChanged)
            DispatchReelStripChanged();
        if (changeSymbolsByTotalbet && betData.syms is { Length: > 0 })
            MainMachine.ChangeSymbols(betData.syms);
        UpdateLineBetSummary();
        DispatchChangeTotalBet(betData.bet);
        DispatchChangeJackpotCoins(Info.GetSuggestFinalJackpotCoins(), true);
    }

    /// <summary>Plays for this bet instead of one of the list, until it is cleared.</summary>
    public void SetAverageBet(long? averageBet)
    {
        Info.SetAverageTotalBet(averageBet);
        DispatchChangeAverageBet(averageBet);
    }

    public void ClearAverageBet() => SetAverageBet(null);

    public bool HasEnoughCoinsForSpin() => Info.coins >= Info.CurrentTotalBet;

    /// <summary>False, and nothing is paid, when the coins don't suffice.</summary>
    public bool PayCoins(long cost)
    {
        if (Info.coins < cost)
            return false;
        Info.coins -= cost;
        DispatchPayCoins(cost);
        return true;
    }

    public void EarnCoins(long coins)
    {
        hasOpenWin = false;
        DispatchEarnCoins(coins);
    }

    public void EarnPearls(long amount) => DispatchEarnPearls(amount);

    public void EarnTickets(long amount) => DispatchEarnTickets(amount);

    public long GetCurrentTotalBet() => Info.CurrentTotalBet;

    public long? GetCurrentAverageBet() => Info.CurrentAverageTotalBet;

    public long GetNextTotalBet() => IsLastTotalBet() ? GetCurrentTotalBet() : Info.GetTotalBet(Info.TotalBetIndex + 1);

    public bool IsLastTotalBet() => Info.TotalBetIndex + 1 == Info.GetTotalBetCount();

    public long GetPrevTotalBet() => IsFirstTotalBet() ? GetCurrentTotalBet() : Info.GetTotalBet(Info.TotalBetIndex - 1);

    public bool IsFirstTotalBet() => Info.TotalBetIndex == 0;

    public long GetMaxTotalBet() => maxbetType == MaxbetType.Index ? GetMaxTotalBetForIndex() : GetMaxTotalBetForCoins();

    public long GetMaxTotalBetForIndex() => Info.GetTotalBet(Info.MaxTotalbetIndex);

    /// <summary>0 when even the first bet is too high.</summary>
    public long GetMaxTotalBetForCoins()
    {
        long highest = 0;
        for (int i = 0; i < Info.GetTotalBetCount() && Info.GetTotalBet(i) <= Info.coins; i++)
            highest = Info.GetTotalBet(i);
        return highest;
    }

    public bool IsMaxTotalBet() => maxbetType == MaxbetType.Index ? IsMaxTotalBetForIndex() : IsMaxTotalBetForCoins();

    public bool IsMaxTotalBetForIndex() => GetCurrentTotalBet() >= GetMaxTotalBet();

    public bool IsMaxTotalBetForCoins() => GetCurrentTotalBet() >= GetMaxTotalBetForCoins();

    public int GetJackpotCoinsCount() => Info.GetSuggestJackpotCoins().Count;

    public long GetJackpotCoins(int index) => Info.GetSuggestJackpotCoins()[index];

    /// <summary>Free spins played.</summary>
    public int GetCurrentFreeSpinIndex() => Info.FreespinCurrentCount;

    public int GetTotalFreeSpins() => Info.FreespinTotalCount;

    public void UpdateLineBetSummary()
    {
        if (useLineFormatSummary && summaryLines > 0)
            summary = StringUtils.Format(summaryFormat, (Info.CurrentTotalBet / summaryLines).ToComma());
    }

    /// <summary>Refreshes the jackpots at the moment that the machine has chosen.</summary>
    protected virtual void UpdateJackpotCoins()
    {
        string moment = resetJackpotCoins == ResetJackpotCoins.Idle ? SlotMachineState.IDLE : SlotMachineState.SPIN_START;
        if (CurrentState == moment)
            DispatchChangeJackpotCoins(Info.GetSuggestFinalJackpotCoins(), Info.SpinResult.IsJackpot());
    }
}
