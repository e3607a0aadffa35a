/*
 * Works out from each record where the bingo and its mini games stand, and splits the pays into
 * lines, direct pays, jackpots and mini games. SetData puts the spin aside, and SetExtras then
 * sets the mini game flags, the bingo flags and the split pays, in that order, as each step reads
 * the one before. SetTotalWin uses the outcome to add up the total, by one way for base spins and
 * another for free games and stacked respins. Some flags carry over from record to record, so
 * records must be taken in the order they were played.
 */
namespace SlotGame.Machine.S1053;

/// <summary>Knows where a bingo and its mini games stand, and adds their wins up so that each coin counts once.</summary>
public sealed class SlotMachineInfo1053 : SlotMachineInfo
{
    /// <summary>
    /// Values of a pay's feature: 1 to 3 are parts of the bingo's win and 4 is their total. Pays
    /// with other values count as line wins.
    /// </summary>
    public const int FEATURE_BINGO_DIRECT_PAY = 1, FEATURE_BINGO_JACKPOT = 2, FEATURE_MINIGAME = 3, FEATURE_BINGO_TOTAL = 4;

    /// <summary>
    /// Jackpot index to coins for the current spin. If an index comes twice, the first pay is kept.
    /// </summary>
    public readonly Dictionary<int, long> cachedJackpotInfo = [];
    public SetExtrasEndDelegate? setExtraEndDelegate;

    readonly ExtraManager1053 extraManager;
    /// <summary>
    /// Filled by SetData and emptied by SetExtras, so that extras arriving without a spin don't
    /// split old pays again.
    /// </summary>
    SpinData? uncountedSpin;

    public SlotMachineInfo1053(int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType, ExtraManager1053 extraManager)
        : base(reelColumn, reelRow, slotOrientationType, jackpotWinType)
    {
        this.extraManager = extraManager;
        extraManager.Initialize(this);
    }

    public delegate void SetExtrasEndDelegate();

    /// <summary>
    /// Line win of a base spin whose bingo leads to mini games. It waits here until the last of
    /// them and is then added to the total.
    /// </summary>
    public long SaveLinePayTotalWin { get; private set; }
    public long LinePayTotalWin { get; private set; }
    public long DirectPayTotalWin { get; private set; }
    public long JackpotTotalWin { get; private set; }
    public long MiniGameTotalWin { get; private set; }
    public long BingoTotalWin { get; private set; }
    public bool IncludeMiniGame { get; private set; }
    public bool IsBingoStart { get; private set; }
    public bool IsBingoEnd { get; private set; }
    public int MiniGameIndex { get; private set; } = -1;
    public bool IsMiniGame { get; private set; }
    public bool IsMiniGameStart { get; private set; }
    public bool IsMiniGameEnd { get; private set; }
    public bool IsMiniGameFinalEnd { get; private set; }
    public bool IsMiniGameRedRestart { get; private set; }
    public bool IsMiniGameRedEnd { get; private set; }
    public bool IsMiniGameSpin => IsMiniGameStart || IsMiniGame || IsMiniGameEnd;

    Extra Extra => extraManager.extra;

    /// <summary>
    /// Answers -1 for an index that the extras don't have.
    /// </summary>
    public long GetExtra(int index) => IsValidExtra(index) ? GetExtraValue(index) : -1;

    public void ClearSymsList() => symsList.Clear();

    public override void SetData(SpinData spinData, int machineCount, int reelColumn, int reelRow, bool includeFeatureToLineWin)
    {
        // The pays are split once the extras are known, and before the result reads them.
        uncountedSpin = spinData;
        base.SetData(spinData, machineCount, reelColumn, reelRow, includeFeatureToLineWin);
    }

    public override void SetExtras(long[]? data)
    {
        base.SetExtras(data);
        // Goes first, because the two set-ups below read Extra and need the values of the new
        // record.
        setExtraEndDelegate?.Invoke();
        SetupMiniGameInfo();
        SetupBingoInfo();
        if (uncountedSpin is not null)
            SetSpecialPay(uncountedSpin);
        uncountedSpin = null;
    }

    public void RefreshMiniGameInfo()
    {
        // Makes the next mini game count as just started, but only if one is to follow and the
        // last hasn't ended.
        IsMiniGameStart = IsMiniGame = Extra.miniGameNext == 1 && Extra.miniGameFinalEnd != 1;
        IsMiniGameEnd = false;
    }

    /// <summary>
    /// The extras come first, and have told where the record stands: a spin that brings a bingo has its lines counted, the bingo is counted
    /// with them or with the last of its mini games, and the games before that add nothing.
    /// </summary>
    public override void SetTotalWin(long coins, long pearls, long tickets)
    {
        if (!IsInFreeGame && !IsInStackedRespins)
        {
            SetBaseSpinWin(coins);
            TotalWinPearls = pearls;
            TotalWinTickets = tickets;
            return;
        }

        if (IsBingoStart)
        {
            // With 1000 won so far, lines of 200 and a bingo of 500, the total becomes 1700. If
            // mini games follow, it becomes 1200 and the bingo is added when they end. The first
            // win of a free game starts from 0 instead of the old total.
            TotalWinCoins = (isFirstWinInFreeGame ? 0 : TotalWinCoins) + LinePayTotalWin + (IncludeMiniGame ? 0 : BingoTotalWin);
            IsStackedTotalWin = IncludeMiniGame || !IsFreespinEnd;
            if (isFirstWinInFreeGame)
                TotalWinPearls = TotalWinTickets = 0;
        }
        else if (IsBingoEnd)
        {
            // The lines were counted when the bingo started, so only the bingo's win is added:
            // 1200 and 500 give 1700.
            TotalWinCoins += BingoTotalWin;
            IsStackedTotalWin &= !IsFreespinEnd;
        }
        else if (IsMiniGameStart || !IsMiniGameSpin)
        {
            base.SetTotalWin(coins, pearls, tickets);
            return;
        }

        // Mini game spins between start and end also get here, with the total untouched.
        isFirstWinInFreeGame = false;
    }

    /// <summary>While a bingo's mini games are played, the plates keep the jackpots that it has still to pay.</summary>
    public override void SetJackpotCoins(bool updateWithJackpotWin, long[]? value, List<long> jackpotCoins, List<long> finalJackpotCoins, SpinResult? spinResult)
    {
        // For such spins the base fills a throwaway list, so the amounts shown stay as they are.
        bool keepsShown = spinResult is not null && IsMiniGameSpin && !IsBingoStart;
        base.SetJackpotCoins(false, value, keepsShown ? [] : jackpotCoins, finalJackpotCoins, spinResult);
        // Without a result the comparison with null is false, and the loop doesn't run.
        for (int i = 0; updateWithJackpotWin && i < spinResult?.GetWinInfoCountOfAllMachines(); i++)
            if (spinResult.GetWinInfoFromAllMachines(i) is { jackpot: >= 0 } win && win.jackpot < jackpotCoins.Count)
                jackpotCoins[win.jackpot] = win.winCoins;
    }

    /// <summary>
    /// Outside free games the total is set, not added to. Lines of 200 with a bingo that leads to
    /// mini games are saved and the total is left alone; when the last game brings 500, the total
    /// becomes 700. Without mini games, lines and bingo are summed at once.
    /// </summary>
    void SetBaseSpinWin(long coins)
    {
        IsStackedTotalWin = false;

        // Who comes back into a mini game is told the waiting line win as the win so far.
        if (IsBingoStart ? IncludeMiniGame : IsMiniGameStart)
            SaveLinePayTotalWin = IsBingoStart ? LinePayTotalWin : coins;
        else if (IsBingoStart)
            TotalWinCoins = BingoTotalWin + LinePayTotalWin;
        else
            TotalWinCoins = coins + (IsBingoEnd ? SaveLinePayTotalWin : 0);
    }

    void SetupMiniGameInfo()
    {
        MiniGameIndex = Extra.winMiniGame;
        IsMiniGameFinalEnd = Extra.miniGameFinalEnd == 1;
        // True at the end of each single mini game, also when another follows; IsMiniGameFinalEnd
        // tells the last one.
        IsMiniGameEnd = IsMiniGameFinalEnd || Extra.miniGameNext == 1;
        IsMiniGameRedEnd = Extra.redFreeSpinCount > 0 && Extra.redFreeSpinCount == Extra.redFreeTotal;
        // The red spins are used up but the bingo isn't over, so the red game goes on with another
        // run.
        IsMiniGameRedRestart = MiniGameIndex == (int)MiniGameType.Red && IsMiniGameRedEnd && !IsMiniGameFinalEnd;
        if (MiniGameIndex >= 1)
        {
            // Must be read before IsMiniGame is set: only the first record with a mini game finds
            // it false.
            IsMiniGameStart = !IsMiniGame;
            IsMiniGame = true;
        }
        else if (IsMiniGameEnd)
        {
            IsMiniGame = IsMiniGameStart = false;
        }
    }

    void SetupBingoInfo()
    {
        IsBingoStart = Extra.bingoStart == 1;
        // False only for a bingo without a mini game. It is true on spins without a bingo too, so
        // it means something only together with IsBingoStart or the end flags.
        IncludeMiniGame = !(IsBingoStart && MiniGameIndex < 1);
        // A bingo without mini games starts and ends on the same record.
        IsBingoEnd = IsMiniGameFinalEnd || !IncludeMiniGame;
    }

    void SetSpecialPay(SpinData spinData)
    {
        // The array is new but its pays are the spin's own, so the changes below reach the result
        // that reads them later.
        SpinData.Pay[] pays = [.. spinData.pays ?? []];
        SpinData.Pay[] parts = Array.FindAll(pays, pay => pay.feature is >= FEATURE_BINGO_DIRECT_PAY and <= FEATURE_MINIGAME);
        DirectPayTotalWin = SumOf(FEATURE_BINGO_DIRECT_PAY);
        JackpotTotalWin = SumOf(FEATURE_BINGO_JACKPOT);
        MiniGameTotalWin = SumOf(FEATURE_MINIGAME);
        LinePayTotalWin = pays.Where(pay => pay.feature is < FEATURE_BINGO_DIRECT_PAY or > FEATURE_BINGO_TOTAL).Sum(pay => pay.pay);
        SpinData.Pay? total = Array.FindLast(pays, pay => pay.feature == FEATURE_BINGO_TOTAL);
        // A missing or zero total is replaced by the direct pays and jackpots. It must be read
        // before the parts are taken off below.
        BingoTotalWin = total is { pay: not 0 } ? total.pay : DirectPayTotalWin + JackpotTotalWin;
        // Leaves in the total only what the parts don't cover: a total of 450 with parts of 100
        // and 300 keeps 50, and the sum of the pays is still 450 rather than 850.
        total?.ori -= parts.Sum(pay => pay.ori);
        total?.pay -= parts.Sum(pay => pay.pay);

        cachedJackpotInfo.Clear();
        foreach (SpinData.Pay pay in parts)
        {
            if (pay.feature == FEATURE_BINGO_JACKPOT)
                cachedJackpotInfo.TryAdd(pay.jp, pay.pay);
            else if (pay.feature == FEATURE_BINGO_DIRECT_PAY && IncludeMiniGame)
                pay.ori = pay.pay = 0;
        }

        long SumOf(int feature) => parts.Where(pay => pay.feature == feature).Sum(pay => pay.pay);
    }
}
