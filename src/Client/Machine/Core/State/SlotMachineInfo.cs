/*
 * Builds up the state of the open machine from the records that come on entering, betting,
 * spinning and choosing. Each SetData or Update overload hands the fields of its record to
 * setters, which keep their part of the state in this object. Later setters read what earlier ones
 * left there, so the order matters: respins come before free spins, which take IsRespin and
 * IsLinkRespin, and the total win comes after both. A spin also fills SpinResult before its wins
 * and jackpots are taken from it.
 */
namespace SlotGame.Machine;

/// <summary>
/// All that is known about the open machine, from the server's records: bets, jackpots, strips, the result, and how far its
/// features have come.
/// </summary>
/// <remarks>Each record is taken step by step, and later steps rely on what earlier ones have found.</remarks>
public partial class SlotMachineInfo
{
    /// <summary>The machine's copy of the player's wallet.</summary>
    public long coins;

    /// <summary>The running spin is paid for.</summary>
    public bool isPaid;

    public SlotMachineInfo(int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType)
    {
        ReelColumn = reelColumn;
        ReelRow = reelRow;
        OrientationType = slotOrientationType;
        SpinResult = new SpinResult(jackpotWinType);
    }

    public string? ID { get; set; }

    public SlotOrientationType OrientationType { get; }

    public int ReelColumn { get; private set; }

    public int ReelRow { get; private set; }

    public SpinResult SpinResult { get; }

    /// <summary>What single symbols pay.</summary>
    public DirectPayData? DirectPayData { get; set; }

    /// <summary>
    /// Payline masks are turned into rows by the size in force at that moment, so lines already
    /// read keep the old size until SetPaylines or SwitchPaylines runs again.
    /// </summary>
    public void SetReelColumnAndRow(int reelColumn, int reelRow) => (ReelColumn, ReelRow) = (reelColumn, reelRow);

    public void SetData(EnterData enterData)
    {
        ID = enterData.slotid;
        DirectPayData = enterData.direct_pays;
        SetReels(enterData.reels, enterData.multi_result);
        SetNextReels(enterData.next_reels, enterData.multi_result);
        SetBenefitRange(enterData.benefit_ranges);
        SetTotalBets(enterData.bets);
        SetPaylines(enterData);
        SetSyms(enterData.syms, enterData.multi_result);
        SetExtras(enterData.extras);
        SetRespin(false, enterData.respin);
        SetLinkRespin(enterData.link_respin_cnt, enterData.link_respin);
        SetFreespins(false, enterData.free_remained, enterData.free_total, IsRespin, IsLinkRespin);
        SetChoice(enterData.free_choice, enterData.choice);
        SetTotalWin(enterData.free_coin, enterData.free_pearl, enterData.free_ticket);
        SetVariableSymbols(enterData.vs);
    }

    public void SetData(BetData betData)
    {
        SetCurrentTotalBet(betData.bet);
        SetJackpotCoins(betData.progs, betData.avg_progs, null);
        SetReels(betData.reels, betData.multi_result);
        if (betData.syms is not null)
            SetSyms(betData.syms, null);
        SetBetExtras(betData.extras);
        SetBuyFeature(betData.buy);
    }

    public virtual void SetData(SpinData spinData, int machineCount, int reelColumn, int reelRow, bool includeFeatureToLineWin)
    {
        // Read before SetFreespins takes in the new record: if 10 free spins were running and the
        // record says 15, SetExtraSpins gets both 10 and 15. Outside free spins the old total
        // counts as 0.
        int previousFreeTotal = IsFreespin ? FreespinTotalCount : 0;
        SetReels(spinData.reels, spinData.multi_result);
        SetNextReels(spinData.next_reels, spinData.multi_result);
        SetSyms(spinData.syms, spinData.multi_result);
        SetExtras(spinData.extras);
        SetRespin(spinData.respin_start, spinData.respin);
        SetLinkRespin(spinData.link_respin_cnt, spinData.link_respin);
        SetFreespins(spinData.free_start, spinData.free_remained, spinData.free_total, IsRespin, IsLinkRespin);
        SetExtraSpins(previousFreeTotal, spinData.free_total, spinData.free_remained, IsFreespinRestart);
        SetChoice(spinData.free_choice);
        SetVariableSymbols(spinData.vs);
        // Needs SetReels and SetFreespins done, so that a start saves the strips in force with its
        // own record; a restart keeps the earlier save.
        SetReelsBeforeFreeGames(IsFreespinStart && !IsFreespinRestart, reelsList);
        SetBuyFeature(spinData.buy);
        SpinResult.SetData(spinData, CurrentTotalBet, machineCount, reelColumn, reelRow, includeFeatureToLineWin);
        SetTotalWin(SpinResult.WinCoinsTotal, SpinResult.WinPearlTotal, SpinResult.WinTicketTotal);
        SetJackpotCoins(spinData.progs, spinData.avg_progs, SpinResult);
    }

    public void Update(ChoiceData choiceData)
    {
        // The total is also passed as what remains: 10 starts free spins with 10 of 10 left, while
        // 0 is no start.
        SetFreespins(choiceData.free_total > 0, choiceData.free_total, choiceData.free_total, false, false);
        Replace(choiceExtras, choiceData.extras);
        SetChoice(0, choiceData.choice);
        SetVariableSymbols(choiceData.vs);
    }

    public void Update(SpecialData specialData) => Replace(specialExtras, specialData.extras);

    static void Replace<T>(List<T> list, IEnumerable<T>? values)
    {
        // Emptied before the values are read, so they must not be this list or a lazy query over
        // it, or nothing would be left. Null leaves the list empty.
        list.Clear();
        if (values is not null)
            list.AddRange(values);
    }
}
