/*
 * Adjusts what the base class reads from a spin before anything is shown. SetData lets the base
 * fill in its totals, then takes the wins of three features out of TotalWinCoins and sets them to
 * zero in SpinResult itself, so a later look at Wins finds no coins there. SetJackpotCoins
 * corrects the jackpot amounts on show, raising them for candies that have yet to pop. The
 * remaining setters override the total or the free spin flags from outside.
 */
namespace SlotGame.Machine.S1062;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1062;

/// <summary>Leaves out the wins that the machine presents itself, and keeps the running totals of its features.</summary>
public sealed class SlotMachineInfo1062(int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType)
    : SlotMachineInfo(reelColumn, reelRow, slotOrientationType, jackpotWinType)
{
    const int SPIN_MATCH_PAY_FEATURE_ID = 2, MAJOR_WIN_PAY_FEATURE_ID = 3, CANDY_FREE_TOTAL_PAY_FEATRUE_ID = 4, EXTRA_NEXT_GAME_MODE = 51;

    /// <summary>As they were sent, without what has been won.</summary>
    public readonly List<long> notProgJackpotCoins = [];

    public long TotalSpinMatchCoins { get; set; }

    public long TotalCandyFreeCoins { get; set; }

    public long TotalScatterFreeCoins { get; set; }

    /// <summary>The record starts the scatters' free games.</summary>
    public bool IsExtraScatter { get; private set; }

    /// <summary>
    /// Reads SpinResult anew at each enumeration and hands out its own objects, so a change to a
    /// win stays.
    /// </summary>
    public IEnumerable<SpinResult.WinInfo> Wins => Enumerable.Range(0, SpinResult.GetWinInfoCountOfAllMachines()).Select(SpinResult.GetWinInfoFromAllMachines);

    public override void SetData(SpinData spinData, int machineCount, int reelColumn, int reelRow, bool includeFeatureToLineWin)
    {
        base.SetData(spinData, machineCount, reelColumn, reelRow, includeFeatureToLineWin);
        foreach (SpinResult.WinInfo win in Wins.Where(win => win.feature is SPIN_MATCH_PAY_FEATURE_ID or MAJOR_WIN_PAY_FEATURE_ID or CANDY_FREE_TOTAL_PAY_FEATRUE_ID))
        {
            // The coins must leave the total before they are set to zero, or nothing would be
            // subtracted.
            IgnoreFeatureCoin(win.winCoins);
            win.winCoins = 0;
        }
        SpinResult.UpdateWin(CurrentTotalBet);
        // No free game is used up as long as the remaining ones equal the total.
        IsExtraScatter = spinData.free_start && spinData.free_remained == spinData.free_total && extras[EXTRA_NEXT_GAME_MODE] == 0;
    }

    public override void SetJackpotCoins(bool updateWithJackpotWin, long[]? value, List<long> jackpotCoins, List<long> finalJackpotCoins, SpinResult? spinResult)
    {
        base.SetJackpotCoins(false, value, jackpotCoins, finalJackpotCoins, spinResult);

        // The lists of the average bet pass here too.
        if (!updateWithJackpotWin)
            return;
        // Copied before the raises below, so this list keeps the amounts as the base left them.
        notProgJackpotCoins.Clear();
        notProgJackpotCoins.AddRange(finalJackpotCoins);
        if (spinResult is null)
            return;
        (int, long)[] waiting = [.. ListWaitingJackpots(BaseCandy, BaseIds, BasePays), .. ListWaitingJackpots(FreeCandy, FreeIds, FreePays)];
        PendingJackpots.Raise(jackpotCoins, waiting);
        PendingJackpots.Raise(finalJackpotCoins, waiting);
        foreach (IGrouping<int, SpinResult.WinInfo> grade in Wins.Where(win => win.jackpot >= 0 && win.jackpot < jackpotCoins.Count).GroupBy(win => win.jackpot))
        {
            // Grades and benefit ranges run in opposite directions: with 4 ranges, grade 0 looks
            // at range 3 and grade 3 at range 0. Grade 4 would give -1 and skips the bet check.
            int range = GetBenefitRangeCount() - 1 - grade.Key;
            if (range < 0 || TotalBetIndex >= GetBenefitIndex(range))
                jackpotCoins[grade.Key] = grade.Max(win => win.winCoins);
        }
    }

    /// <summary>While a candy's feature is played, others of its grid have yet to pop. Golden ones, jackpots and free games, do so after all others.</summary>
    IEnumerable<(int Grade, long Coins)> ListWaitingJackpots(ExtraSlot candy, ExtraSlot ids, ExtraSlot pays)
    {
        int current = (int)candy.In(extras);
        if (current < 0)
            return [];
        // With a golden candy in play, cells before it in pop order are done and get skipped. With
        // an ordinary one nothing is skipped, and all jackpots of the grid are listed.
        bool isGolden = IsFree(ids.In(extras, current));
        return ListPopOrder().SkipWhile(cell => isGolden && cell != current).Where(cell => ids.In(extras, cell) is >= FirstJackpot and < FirstFree)
            .Select(cell => ((int)ids.In(extras, cell) - FirstJackpot, pays.In(extras, cell)));
    }

    public void SetSymList(int[] syms) => SetSyms(syms, null);

    /// <summary>
    /// Stops at zero: 150 taken from a total of 100 leaves 0.
    /// </summary>
    public void IgnoreFeatureCoin(long coin) => TotalWinCoins = Math.Max(0, TotalWinCoins - coin);

    public void SetTotalCandyPay(bool isStack, long coin)
    {
        IsStackedTotalWin = isStack;
        TotalWinCoins = coin;
    }

    public void SetForceIsFreeSpin() => IsFreespinEnd = IsFreespin = false;

    public void SetForceScatterFreeSpin()
    {
        IsFreespin = true;
        TotalWinCoins = 0;
    }
}
