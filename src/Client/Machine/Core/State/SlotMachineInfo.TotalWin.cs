namespace SlotGame.Machine;

/// <summary>The win that is shown: that of the last spin, or of all spins of a series so far.</summary>
partial class SlotMachineInfo
{
    public long TotalWinCoins { get; set; }

    public long TotalWinPearls { get; set; }

    public long TotalWinTickets { get; set; }

    /// <summary>The series goes on, so its wins aren't credited yet.</summary>
    public bool IsStackedTotalWin { get; set; }

    /// <summary>The record belongs to free spins that began before it.</summary>
    protected bool IsInFreeGame => (IsFreespin || IsFreespinEnd) && !IsFreespinStart || IsFreespinRestart;

    /// <summary>The record belongs to respins whose wins are added up.</summary>
    protected bool IsInStackedRespins => (IsRespin || IsRespinEnd) && CurrentRespinResultType == RespinResultType.AllSpins;

    /// <summary>Relies on what the same record says about free spins and respins.</summary>
    public virtual void SetTotalWin(long coins, long pearls, long tickets)
    {
        bool paysTogether = CurrentRespinResultType == RespinResultType.AllSpins;
        bool beginsRespinTotal = IsRespinStart && paysTogether && !IsFreespin;
        bool endsRespinTotal = IsRespinEnd && paysTogether;

        if (!IsInFreeGame && !IsInStackedRespins)
        {
            IsStackedTotalWin = false;
            Set();
        }
        else if (coins > 0)
        {
            // The win of a last respin belongs to the respins, not to the free spins that it starts.
            bool leadsToFreeGame = endsRespinTotal && IsFreespinStart && !IsFreespinRestart;
            if (isFirstWinInFreeGame && !leadsToFreeGame)
            {
                IsStackedTotalWin = !IsFreespinEnd;
                isFirstWinInFreeGame = false;
                Set();
            }
            else if (isFirstSpinInFreeGame || beginsRespinTotal)
            {
                IsStackedTotalWin = !IsFreespinEnd;
                Set();
            }
            else
            {
                IsStackedTotalWin = !(IsFreespinEnd || endsRespinTotal && !IsFreespin);
                TotalWinCoins += coins;
                TotalWinPearls += pearls;
                TotalWinTickets += tickets;
            }
        }
        else
        {
            // The win that brought the free spins is credited by now, even when the first of them is the last.
            IsStackedTotalWin = !(IsFreespinEnd || endsRespinTotal && !IsFreespin);
            if (isFirstSpinInFreeGame || beginsRespinTotal)
                Set();
        }

        if (endsRespinTotal && FreespinTotalCount > 0 && FreespinCurrentCount == 0)
            IsStackedTotalWin = false;

        void Set() => (TotalWinCoins, TotalWinPearls, TotalWinTickets) = (coins, pearls, tickets);
    }
}
