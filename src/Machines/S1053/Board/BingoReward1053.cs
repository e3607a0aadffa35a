/*
 * Pays completed lines one cell at a time and adds each payment to the panel's running total.
 * RewardStart must run first, because it builds one record per cell per line, in the order that
 * Reward walks them. Reward ends early at a mini game that has not been played. Calling it again
 * walks the same records from the top, and their flags skip what is already paid. For a returning
 * player, TallyPaidCells rebuilds those flags and the total without animation. The records last
 * until Clear or the next RewardStart.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Pays the full lines cell by cell. It stops at a mini game, and is started again after it.</summary>
public sealed class BingoReward1053 : Component
{
    public TrailManager1053 trailManager;
    public PopupManager1053 popupManager;
    public ExtraManager1053 extraManager;
    public SlotMachine1053 slotMachine;
    public WheelFeature1053 wheelFeature;
    public BingoRewardPanel1053 rewardPanel;
    public JackpotHUD1053 jackpotHUD;
    public float rewardPanelDelayTime = 0.7f, rewardCellDelayTime = 0.25f, openCloseFeatureDelayTime = 0.45f, openCloseWheelFeatureDelayTime = 0.83f;
    public SoundPlayer sfxOpenRewardPanel, sfxCloseRewardPanel, sfxJackpotBell, sfxWheelHit;
    public SoundPlayer[] sfxMiniGameIntroArray = [];

    readonly List<RewardInfo[]> rewardInfo = [];
    BingoResult bingoResult = new();

    /// <summary>
    /// The panel sets this to true when its close animation calls CloseAsync, so it follows
    /// CloseRewardPannel with a delay.
    /// </summary>
    public bool isRewardPanelClose { get; set; }

    Extra Extra => extraManager.extra;
    Wait FeatureDelay => Wait.Seconds(openCloseFeatureDelayTime);

    public IEnumerator RewardStart(IReadOnlyList<Cell1053> board, BingoResult result, bool isEnter)
    {
        bingoResult = result;
        // The records must exist before CountTo, because TallyPaidCells walks them. The panel is
        // switched on before it too, as SetCoins only animates on an active object.
        InitializeRewardInfo(board);
        rewardPanel.SceneObject.SetActive(true);
        CountTo(isEnter ? TallyPaidCells() : 0);
        if (!isEnter)
            sfxOpenRewardPanel.Play();
        yield return isEnter ? null : Wait.Seconds(rewardPanelDelayTime);
    }

    public IEnumerator Reward()
    {
        foreach (RewardInfo[] line in rewardInfo)
        {
            // A line is restored only when it starts fresh. After a mini game in mid-line the
            // first record is already paid or played, so the cells paid so far keep their coins.
            if (!line[0].isReward && !line[0].isPlayedMiniGame)
                RestoreLine(line);
            foreach (RewardInfo record in line)
            {
                // Reached on a later run, or after a tally: the cell was paid before and only goes
                // back to rest.
                if (record.isReward)
                {
                    record.cell.Idle();
                }
                else if (record.isMiniGame && !record.isPlayedMiniGame)
                {
                    // winMiniGame counts from 1, so game 1 plays entry 0. With 0, or with no entry
                    // for the game, ElementAtOrDefault gives null and nothing plays.
                    sfxMiniGameIntroArray.ElementAtOrDefault(Extra.winMiniGame - 1)?.Play();
                    record.cell.IntroFeature();
                    yield return FeatureDelay;

                    // The machine plays it now, and starts this again afterwards.
                    record.isPlayedMiniGame = true;
                    // The flag set above sends this record to PlayRewardInfo on the next run,
                    // which pays the win. Without it the intro would play again and the line would
                    // never get past this cell.
                    yield break;
                }
                else
                {
                    // Takes plain coins, jackpots and the wheel, and also a mini game that has
                    // been played but not yet paid.
                    yield return PlayRewardInfo(record);
                }
            }
        }
    }

    public void CloseRewardPannel()
    {
        sfxCloseRewardPanel.Play();
        rewardPanel.Close(this);
    }

    public void Clear() => rewardInfo.Clear();

    /// <summary>A cell of two lines pays its jackpot, game or wheel in each.</summary>
    static void RestoreLine(RewardInfo[] line)
    {
        foreach (RewardInfo record in line)
        {
            // An earlier line may have turned this cell into plain coins. Loading brings back the
            // saved symbol, and does nothing if none was saved.
            if (record.isJackpot || record.isMiniGame || record.isWheel)
                record.cell.LoadBingoSymbolInfo();
            record.cell.Bingo();
        }
    }

    static void TurnIntoCoins(RewardInfo record, long coins)
    {
        // The wheel symbol takes addCoins as its whole amount. The other symbols would add it to
        // what they hold, so they get targetCoins, which replaces, and the forced direct pay,
        // which drops the jackpot type.
        if (record.isWheel)
            record.cell.UpdateBingoSymbol(CreateType.None, new(BingoSymbolType.None, coins));
        else
            record.cell.UpdateBingoSymbol(CreateType.Normal, new(BingoSymbolType.None, 0, coins, true));
    }

    /// <summary>Where lines cross, the cell adds its pays up, so that the lit ones tell the whole win.</summary>
    void Book(RewardInfo record, long coins)
    {
        record.isReward = true;
        record.paid = coins;
        // Each line has its own record for a shared cell, so the sum covers all its lines, this
        // payment included. A cell of 500 in two lines sums to 500 the first time and is left
        // alone; the second time it sums to 1000 and shows that.
        long paid = rewardInfo.SelectMany(line => line).Where(other => other.cell == record.cell).Sum(other => other.paid);
        if (paid > coins)
            record.cell.ShowCoins(paid);
    }

    /// <summary>
    /// Takes the new total, not an increase, so PlayRewardInfo adds the panel's current coins
    /// itself.
    /// </summary>
    void CountTo(long coins)
    {
        rewardPanel.SetCoins(coins);
        slotMachine.ShowBingoWin(0, rewardPanel.coinDuration);
    }

    void InitializeRewardInfo(IReadOnlyList<Cell1053> board)
    {
        // The middle cell can lie in several lines and is spun once for each. The first line
        // through it takes the first result, the next line the second, and an empty queue gives 0.
        Queue<long> wheelResultQueue = new(Extra.wheelResultSymbolIDs);
        Clear();
        foreach (int[] line in bingoResult.matchedBingoBoardInfo.Values)
            rewardInfo.Add([.. line.Select(index => board[index])
                .Select(cell => new RewardInfo(cell, cell.CurrentType == CellType.Wheel && wheelResultQueue.TryDequeue(out long result) ? result : 0))]);
    }

    /// <summary>For a player who comes back: all that lies before the running mini game has been paid.</summary>
    long TallyPaidCells()
    {
        // Walks the records in the order of Reward and stops at the game still to be paid. Say a
        // game cell holds 200 coins and winMiniGameCoins is 300: its first record counts as paid
        // with 500 and wonBefore drops to 0, so the next game record ends the tally. With
        // winMiniGameCoins at 0, the first game record ends it.
        long tally = 0, wonBefore = Extra.winMiniGameCoins;
        foreach (RewardInfo record in rewardInfo.SelectMany(line => line))
        {
            (int row, int column) = record.cell.coordinate;
            if (BingoFeature1053.IsMiniGameSymbol(Extra.standardRewardBingoBoard2D[row, column]) && BingoFeature1053.IsMiniGameSymbol(Extra.randomBingoSymbolID2D[row, column]))
            {
                // A game of two lines is played for the second one when it has already won something.
                record.isReward = wonBefore > 0;
                // Set on the record that ends the tally too, so that Reward pays it instead of
                // introducing the game again.
                record.isPlayedMiniGame = true;
                if (!record.isReward)
                    break;
                record.paid = record.coins + wonBefore;
                tally += record.paid;
                wonBefore = 0;
                continue;
            }

            long coins = record.coins + (record.jackpotGrade >= 0 ? TakeJackpot(record.jackpotGrade) : 0);
            tally += coins;
            if (record.isJackpot || record.isWheel)
            {
                // Must come before TurnIntoCoins, which overwrites the type and coins being saved.
                record.cell.SaveBingoSymbolInfo();
                TurnIntoCoins(record, coins);
            }

            Book(record, coins);
        }

        return tally;
    }

    /// <summary>The same grade pays its starting value from then on.</summary>
    long TakeJackpot(int grade)
    {
        // The amount is read before it is overwritten. If a grade stands at 5000 and restarts at
        // 1000, the first line to hit it gets 5000 and a second one 1000.
        long won = bingoResult.GetJackpotCoins(grade), reset = slotMachine.Info.GetSuggestFinalJackpotCoins().ElementAtOrDefault(grade);
        jackpotHUD.ResetJackpotUnit(reset, grade);
        bingoResult.SetJackpotPayInfo(grade, reset);
        return won;
    }

    IEnumerator PlayRewardInfo(RewardInfo record)
    {
        Cell1053 cell = record.cell;
        // Starts from the coins noted when the record was built, not from those on the cell, which
        // may already show the sum of several lines.
        long sum = record.coins;
        cell.SaveBingoSymbolInfo();
        if (record.isWheel)
            yield return SpinWheel(record);
        // Tests the grade rather than isJackpot, because a wheel that stopped on a jackpot is paid
        // here as well.
        if (record.jackpotGrade >= 0)
        {
            sfxJackpotBell.Play();
            jackpotHUD.Hit(record.jackpotGrade);
            cell.IntroFeature();
            yield return FeatureDelay;
            // The popup has to come before TakeJackpot, which resets the amount that is shown
            // here.
            yield return popupManager.OpenJackpotPopup(record.jackpotGrade, bingoResult.GetJackpotCoins(record.jackpotGrade));
            sum += TakeJackpot(record.jackpotGrade);
            TurnIntoCoins(record, sum);
        }
        else if (record.isMiniGame)
        {
            yield return FeatureDelay;
            // The symbol adds the win to the coins it already shows, as sum does below: 200 on the
            // ball and a win of 300 make 500 in both.
            cell.UpdateBingoSymbol(CreateType.None, new(BingoSymbolType.None, Extra.winMiniGameCoins));
            sum += Extra.winMiniGameCoins;
        }

        if (record.isWheel || record.isJackpot || record.isMiniGame)
        {
            cell.OutroFeature();
            if (record.isWheel)
                cell.PlusCoins();
            yield return FeatureDelay;
        }

        cell.Reward();
        yield return trailManager.RewardTrail(cell.Position, rewardPanel.target.Position);
        rewardPanel.HitEffect();
        // The total rises only after the trail has arrived, and Book marks the record as paid
        // after that.
        CountTo(sum + rewardPanel.coins);
        Book(record, sum);
        yield return Wait.Seconds(rewardCellDelayTime);
    }

    IEnumerator SpinWheel(RewardInfo record)
    {
        sfxWheelHit.Play();
        record.cell.IntroFeature();
        yield return Wait.Seconds(openCloseWheelFeatureDelayTime);
        slotMachine.PlayBGM(FeatureType.Wheel);
        yield return wheelFeature.StartWheel(record.stopWheelCondition, bingoResult.lineBet);
        slotMachine.PlayBGM(FeatureType.Bingo);
        // A coin result has grade -1, so the amount travels in coins. A jackpot result has 0
        // coins, and the type, counted up from Grand, carries the grade.
        record.cell.UpdateBingoSymbol(CreateType.None, new(BingoSymbolType.Grand + record.jackpotGrade, record.coins));
    }

    /// <summary>One cell in one full line.</summary>
    sealed class RewardInfo
    {
        public readonly Cell1053 cell;
        /// <summary>
        /// Fixed when the record is built, so they still tell what the cell was after it has been
        /// turned into coins.
        /// </summary>
        public readonly bool isJackpot, isMiniGame, isWheel;
        public readonly int jackpotGrade;
        public readonly long stopWheelCondition, coins;
        public bool isReward, isPlayedMiniGame;
        public long paid;

        public RewardInfo(Cell1053 bingoCell, long wheelResult)
        {
            cell = bingoCell;
            stopWheelCondition = wheelResult;
            isWheel = cell.CurrentType == CellType.Wheel;
            isMiniGame = cell.CurrentType.HasFlag(CellType.MiniGame);
            isJackpot = cell.CurrentType.HasFlag(CellType.Jackpot);
            // A wheel result is either a jackpot's symbol number or an amount of coins. Grand + 1
            // gives grade 1 and no coins; a result that is no jackpot becomes the coins on the
            // next line.
            jackpotGrade = BingoFeature1053.IsJackpotSymbol(wheelResult) ? (int)wheelResult - (int)BingoSymbolType.Grand : cell.GetJackpotGrade();
            coins = !isWheel ? cell.GetCoins() : jackpotGrade < 0 ? wheelResult : 0;
        }
    }
}
