namespace Pelmora.Server.Tests;

using SlotGame.Machine;

/// <summary>
/// The client's own bookkeeping: it never reads a balance from a spin, but pays bets and collects wins by the flags of the
/// records. The server has to come to the same sums.
/// </summary>
public sealed class ClientBooks(long coins)
{
    bool free, freeStarts, freeRestarts, freeEnds, awaitsFirstFreeSpin, isFirstFreeSpin, awaitsFirstFreeWin;
    bool respin, respinStarts, respinEnds, link;
    int respinKind, freeTotal, freePlayed;
    long total;
    bool isStacked;

    public long Coins { get; private set; } = coins;

    public void Enter(EnterData record)
    {
        SetRespin(false, record.respin);
        link = record.link_respin > 0;
        SetFreeSpins(false, record.free_remained, record.free_total, respin, link);
        SetTotal(record.free_coin);
    }

    public void Choose(ChoiceData record) => SetFreeSpins(record.free_total > 0, record.free_total, record.free_total, false, false);

    public void Spin(SpinData record, long price)
    {
        Coins -= price;
        SetRespin(record.respin_start, record.respin);
        link = record.link_respin > 0;
        SetFreeSpins(record.free_start, record.free_remained, record.free_total, respin, link);
        SetTotal(WinOf(record));
        if (!isStacked)
            Coins += total;
    }

    /// <summary>A bonus that is paid beside the machine.</summary>
    public void Collect(long coins) => Coins += coins;

    public static long WinOf(SpinData record)
    {
        long lines = record.pays!.Where(pay => pay.feature < 1).Sum(pay => pay.pay);
        return lines * Math.Max(1, record.allwins_mul) + record.pays!.Where(pay => pay.feature > 0).Sum(pay => pay.pay);
    }

    void SetRespin(bool starts, int kind)
    {
        respinStarts = starts;
        respinEnds = respin && kind == 0;
        respin = kind > 0;
        if (!respinEnds)
            respinKind = kind;
    }

    void SetFreeSpins(bool start, int left, int count, bool isRespin, bool isLink)
    {
        bool wasFree = free, startsNow = start && left == count;
        freeRestarts = startsNow && wasFree;
        awaitsFirstFreeSpin |= count > 0 && left == count && !freeRestarts;
        isFirstFreeSpin = awaitsFirstFreeSpin && count - left == 1;
        awaitsFirstFreeSpin &= !isFirstFreeSpin;
        freeTotal = count;
        freePlayed = count - left;
        awaitsFirstFreeWin |= !wasFree && startsNow;
        freeStarts = startsNow && !isLink;
        freeEnds = count >= 1 && left == 0 && !isRespin && !isLink;
        free = count >= 1 && (isRespin || isLink || left != 0);
        if (startsNow && isLink)
            free = awaitsFirstFreeWin = isFirstFreeSpin = awaitsFirstFreeSpin = false;
    }

    void SetTotal(long coins)
    {
        bool all = respinKind == 2;
        if (((!free && !freeEnds) || freeStarts) && !freeRestarts && ((!respin && !respinEnds) || !all))
        {
            isStacked = false;
            total = coins;
        }
        else if (coins >= 1)
        {
            if (awaitsFirstFreeWin)
            {
                isStacked = !freeEnds;
                awaitsFirstFreeWin = false;
                total = coins;
            }
            else if (isFirstFreeSpin || (respinStarts && !free && all))
            {
                isStacked = true;
                total = coins;
            }
            else
            {
                isStacked = !(freeEnds || (respinEnds && !free && all));
                total += coins;
            }
        }
        else if (freeEnds)
        {
            isStacked = false;
        }
        else if (respinEnds && all)
        {
            isStacked = free;
            if (free && isFirstFreeSpin)
                total = 0;
        }
        else
        {
            isStacked = true;
            if ((!free && respinStarts && all) || isFirstFreeSpin)
                total = 0;
        }
        if (respinEnds && all && freeTotal >= 1 && freePlayed == 0)
            isStacked = false;
    }
}
