/*
 * Runs the spin cycle of the machine by overriding the states of SlotMachine and branching on
 * slotMode. SpinStartState notes the free spin counts and starts the board, SpinUpdateState wraps
 * the reels in the mystery show, and SpinStopState notes finished free games. ResultStartState
 * then adds the win to the running total and picks the next state. SpinMatch pays through its own
 * path in HitState, while the other modes use the base class. The totals live in info1062, and
 * RunningTotal picks the one that belongs to the mode.
 */
namespace SlotGame.Machine.S1062;

using System.Collections;
using Pelmora.Contract;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The candy machine: its modes, and what each of them adds to a spin.</summary>
public sealed partial class SlotMachine1062 : SlotMachine
{
    /// <summary>
    /// The order carries meaning: IsMiniGame takes everything from SpinMatch on as a small game,
    /// and the start popups are indexed by the distance from SpinMatch. A new mode must respect
    /// both.
    /// </summary>
    public enum SlotMode
    {
        Normal = 0,
        Scatter = 1,
        Free = 2,
        SpinMatch = 3,
        CollectWin = 4,
        UpgradeWin = 5,
        MajorWin = 6,
    }

    public const string POPUP_FREE_START = "Pop_FreeGame", POPUP_FREE_END = "Pop_Result_Free", POPUP_RETRIGGER = "Pop_FreeRetrigger", POPUP_JACKPOT = "Pop_Jackpot";
    public const string POPUP_MINIGAME_SPIN_MATCH = "Pop_MG01", POPUP_MINIGAME_COLLECT_WIN = "Pop_MG02", POPUP_MINIGAME_UPGRADE_WIN = "Pop_MG03", POPUP_MINIGAME_MAJOR_WIN = "Pop_MG04";
    public const string POPUP_MINIGAME_END = "Pop_Result_MG", POPUP_DOUBLE_UP = "Pop_Double";
    const int SCATTER_COLLECT_NUM = 3, BASE_IGNORE_PAYLINE_TYPE = 30, CANDY_FREE_IGNORE_PAYLINE_TYPE = 29, MINI_GAME_IGNORE_PAYLINE_TYPE = 3;

    static readonly string[] miniGamePopups = [POPUP_MINIGAME_SPIN_MATCH, POPUP_MINIGAME_COLLECT_WIN, POPUP_MINIGAME_UPGRADE_WIN, POPUP_MINIGAME_MAJOR_WIN];

    public BackgroundControl1062 backgroundControl;
    public SpinMatch1062 spinMatchMiniGame;
    public CollectWin1062 collectWinMiniGame;
    public UpgradeWin1062 upgradeWinMiniGame;
    public MajorWin1062 majorWinMiniGame;
    public SoundPlayer candyAppearSFX;
    public SoundPlayer[] scatterAppearSFX = [];

    /// <summary>
    /// exSlotMode is the mode in which the last candy feature began; it matters while a small game
    /// interrupts free games.
    /// </summary>
    SlotMode slotMode, exSlotMode;
    SlotMachineInfo1062 info1062;
    /// <summary>
    /// The two free spin numbers are snapshots from the start of a spin, not live values.
    /// scatterNum counts the scatters landed so far in the current spin.
    /// </summary>
    int exFreespinCurrentCount, exFreespinTotalCount, scatterNum;
    bool isCandyFreeEnd, isScatterFreeEnd;

    /// <summary>
    /// Null in Normal, Scatter and Free, so callers either test it or use a conditional call.
    /// </summary>
    MiniGame1062? MiniGame => slotMode switch
    {
        SlotMode.SpinMatch => spinMatchMiniGame,
        SlotMode.CollectWin => collectWinMiniGame,
        SlotMode.UpgradeWin => upgradeWinMiniGame,
        SlotMode.MajorWin => majorWinMiniGame,
        _ => null,
    };

    /// <summary>What the running feature has won; nothing in the games that count only at their end.</summary>
    long RunningTotal => slotMode switch
    {
        SlotMode.Scatter => info1062.TotalScatterFreeCoins,
        SlotMode.Free => info1062.TotalCandyFreeCoins,
        SlotMode.SpinMatch => info1062.TotalSpinMatchCoins,
        _ => 0,
    };

    public static bool IsMiniGame(SlotMode mode) => mode >= SlotMode.SpinMatch;

    public static bool IsFreeGame(SlotMode mode) => mode is SlotMode.Scatter or SlotMode.Free;

    public bool IsNowFreeGame() => IsFreeGame(slotMode);

    public IEnumerator OpenDoubleUpPopup() => WaitForClose(OpenOwnPopup<PopupBehaviour>(POPUP_DOUBLE_UP));

    public void SetMiniGameWinPanel(long win, float duration) => backgroundControl.SetTotalWin(win, duration);

    public override void DispatchWinCoins(long coins, float duration, WinGrade winGrade, bool coinInit)
    {
        base.DispatchWinCoins(coins, duration, winGrade, coinInit);
        if (slotMode is SlotMode.Free or SlotMode.SpinMatch)
            backgroundControl.SetWin(coins, duration);
    }

    public override void DispatchTotalWinCoins(long coins, float duration)
    {
        base.DispatchTotalWinCoins(coins, duration);
        // The panel gets the total of the whole feature, not the coins passed in. A call with 0
        // coins leaves it as it is.
        if (coins >= 1 && slotMode is SlotMode.Free or SlotMode.SpinMatch)
            backgroundControl.SetTotalWin(RunningTotal, duration);
    }

    public override IEnumerator HitSymbols(float delayTime)
    {
        // SpinMatch has no candies or lines of the main grid to animate, so just the time passes.
        if (slotMode == SlotMode.SpinMatch)
            return WaitForSeconds(delayTime);
        HitCandySymbol();
        return base.HitSymbols(delayTime);
    }

    /// <summary>
    /// Also kept under its own type, so info1062 can't be used before this has run.
    /// </summary>
    protected override SlotMachineInfo CreateSlotMachineInfo(int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType) =>
        info1062 = new SlotMachineInfo1062(reelColumn, reelRow, slotOrientationType, jackpotWinType);

    protected override void ReelStripJumpToStartIndex(EnterData enterData)
    {
        // In a small game the main reels are filled by InitializeMainReels in PostInitialize
        // instead.
        if (!IsMiniGame(slotMode))
            base.ReelStripJumpToStartIndex(enterData);
    }

    protected override IEnumerable<string> OwnPopups =>
        [POPUP_FREE_START, POPUP_FREE_END, POPUP_RETRIGGER, POPUP_JACKPOT, POPUP_MINIGAME_END, POPUP_DOUBLE_UP, .. miniGamePopups];

    protected override IEnumerator IdleState()
    {
        // Board games count the coming spin as used while still idle: 3 remaining shows 2.
        // SpinMatch shows 3 here and drops to 2 in SpinStartState.
        if (MiniGame is BoardGame1062 board)
            board.SetSpinText(Info.LinkRespinRemainCount - 1);
        if (slotMode == SlotMode.SpinMatch)
        {
            spinMatchMiniGame.SetSpinText(GetSpinMatchLeftSpinNum());
            yield return spinMatchMiniGame.IdleState();
        }
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        if (!IsMiniGame(slotMode))
        {
            Symbol.RemoveAllSubstituteVisualsAtGlobal();
            LockVisualCandySymbol();
        }
        if (IsNowFreeGame())
        {
            // Info still counts the spins before this one, so after 4 played this is the fifth.
            exFreespinCurrentCount = Info.FreespinCurrentCount + 1;
            // ExtraspinState compares this with the total after the spin to find added spins.
            exFreespinTotalCount = Info.FreespinTotalCount;
        }
        if (slotMode == SlotMode.SpinMatch)
            spinMatchMiniGame.SetSpinText(GetSpinMatchLeftSpinNum() - 1);

        // Without a frame between: the reply must not find reels that haven't started.
        (MiniGame as BoardGame1062)?.SpinStartState();
        return base.SpinStartState();
    }

    protected override IEnumerator SpinUpdateState()
    {
        // The pot show has to finish before the base state lets the reels go on. The fake pot is
        // considered only when the record has no mystery.
        yield return IsMistery() ? BeginMistery() : FakePot();
        (MiniGame as DropGame1062)?.SpinPreStopState(GetLinkSymbolList());
        yield return base.SpinUpdateState();
        if (IsMistery())
            yield return EndMistery();
    }

    protected override IEnumerator SpinStopState()
    {
        (MiniGame as BoardGame1062)?.SetSpinStop();
        // When a small game comes next, the end of the free games isn't noted yet. Otherwise the
        // flags only gather, so a later record without an end can't clear one already noted.
        if (!IsMiniGame(GetNextSlotMode()))
        {
            isCandyFreeEnd |= Read(Sheet1062.CandyFreeEnded) > 0;
            isScatterFreeEnd |= Read(Sheet1062.ScatterFreeEnded) > 0;
        }
        return base.SpinStopState();
    }

    protected override IEnumerator ResultStartState()
    {
        if (MiniGame is { } game)
        {
            // Runs for every small game, but the sum takes only wins with the SpinMatch feature
            // id.
            info1062.TotalSpinMatchCoins += GetSpinMatchFeatureTotalWinCoin();
            yield return game.ResultRoutine();
        }
        else
        {
            // Comes before the adding up, so the candies have popped by the time their pays enter
            // the total.
            if (IsCandySymbolOnReel())
                yield return CandyPopRoutine();

            // A grid with a feature is added up after it.
            if (GetCurrentCandyIndex() < 0)
                AddToFreeGames(GetGridWin());
        }
        if (slotMode != SlotMode.Normal)
            info1062.SetTotalCandyPay(true, RunningTotal);
        // The end of a small game is tested first, because its result state replaces the usual hit
        // presentation.
        if (CheckEndMiniGame())
        {
            NextState(MINI_GAME_RESULT_STATE);
        }
        else if (slotMode != SlotMode.SpinMatch)
        {
            yield return base.ResultStartState();
        }
        else if (GetSpinMatchFeatureTotalWinCoin() > 0)
        {
            // Started alongside, not waited for, so that the result can be skipped while HIT runs.
            StartRoutine(ReadyToResultSkip(RESULT_SKIP_DELAY));
            NextState(SlotMachineState.HIT);
        }
        else
        {
            NextState(FindStateBeforeEnd());
        }
    }

    protected override IEnumerator HitState()
    {
        if (slotMode != SlotMode.SpinMatch)
        {
            yield return base.HitState();
            yield break;
        }
        yield return WaitForSeconds(hitDelayTime);
        // The win of this spin alone; the total of the feature is passed to PresentWin separately.
        long coins = GetSpinMatchFeatureTotalWinCoin();
        if (IsBigWin(coins))
        {
            yield return WaitForSeconds(bigwinDelayTime);
            yield return WaitForBigwinSignalEffect();
        }
        yield return PresentWin(coins, info1062.TotalSpinMatchCoins);
        // SpinMatch leaves the base hit state out, so it has to choose the following state itself.
        NextState(FindStateBeforeEnd());
    }

    /// <summary>The candy has shown the jackpot already.</summary>
    protected override IEnumerator HitJackpotState()
    {
        if (!isRemainCandy && GetGridWin() > 0)
            NextState(IsBigWin(GetGridWin()) ? SlotMachineState.HIT_BIGWIN : SlotMachineState.HIT_WIN);
        NextState(FindStateBeforeEnd());
        yield return null;
    }

    /// <summary>
    /// Wins with oriPos 0 are passed without a delay, so only the others hold up the repeating
    /// display.
    /// </summary>
    protected override IEnumerator HitSymbolInRepeatWinningLinesForSingle(
        int enabledMachineIndex, SpinResult.WinInfo winInfo, PaylineIgnoreType paylineIgnoreType, bool isSkip, float delay, int hitVisualIndex) =>
        base.HitSymbolInRepeatWinningLinesForSingle(enabledMachineIndex, winInfo, paylineIgnoreType, isSkip, winInfo.oriPos == 0 ? 0 : delay, hitVisualIndex);

    /// <summary>
    /// A win of 0 shows nothing. After a big win skipResult is reset, so a skip made during it
    /// doesn't carry over to the steps that follow.
    /// </summary>
    IEnumerator PresentWin(long win, long total)
    {
        if (IsBigWin(win))
        {
            yield return HitBigwin(GetWinGrade(win), win, total, true);
            skipResult = false;
        }
        else if (win > 0)
        {
            yield return HitNormal(GetWinGrade(win), win, total, true);
        }
    }

    /// <summary>
    /// Small games and Normal keep no sum here, so their wins are dropped silently.
    /// </summary>
    void AddToFreeGames(long win)
    {
        if (slotMode == SlotMode.Scatter)
            info1062.TotalScatterFreeCoins += win;
        else if (slotMode == SlotMode.Free)
            info1062.TotalCandyFreeCoins += win;
    }

    /// <summary>
    /// Call it after slotMode changes to or from Free or a small game. Normal and Scatter share one
    /// type, which is why FreespinStartState can go from one to the other without it.
    /// </summary>
    void SetIgnorePayline() => paylineIgnoreType =
        (PaylineIgnoreType)(IsMiniGame(slotMode) ? MINI_GAME_IGNORE_PAYLINE_TYPE : slotMode == SlotMode.Free ? CANDY_FREE_IGNORE_PAYLINE_TYPE : BASE_IGNORE_PAYLINE_TYPE);

    /// <summary>Lines that came with the record of a small game were read by the shape of its board.</summary>
    void SetBasePaylinePos()
    {
        // A line on the main grid has one position per reel, so another count shows that it was
        // read by a different shape. Its positions are worked out again from oriPos. Jackpots are
        // left alone.
        foreach (SpinResult.WinInfo win in info1062.Wins.Where(win => win is { feature: NORMAL_PAY_FEATURE_ID or CANDY_FREE_PAY_FEATURE_ID, jackpot: < 0 }))
            if (win.hitSymbolPositions.Count != reelGroup.Column)
                Info.SpinResult.SetHitSymbols(win, win.oriPos, reelGroup.Column, reelGroup.Row);
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) ended)
    {
        // Each reel is handled twice: the end of Slowdown brings scatter and candy sounds, the end
        // of Stop sends the wild trails.
        if (ended.state is not (ReelState.Slowdown or ReelState.Stop))
            return;
        Symbol[] symbols = [.. Enumerable.Range(0, ended.reel.mainSymbolsLength).Select(row => ended.reel.GetMainSymbol(row))];
        if (ended.state == ReelState.Stop)
        {
            SendWildTrails(Array.FindAll(symbols, symbol => symbol.isWild));
            return;
        }
        // Relies on the first reel slowing down before the others; a reset after them would lose
        // their scatters.
        if (ended.reelIndex == 0)
            scatterNum = 0;
        foreach (Symbol symbol in symbols)
        {
            // Scatters are celebrated only while three are still within reach, counting one for
            // each reel left, this one included. With five columns, the fourth reel (index 3)
            // leaves 2: enough if one scatter has landed, too few if none has.
            if (symbol.isScatter && reelGroup.Column - ended.reelIndex >= SCATTER_COLLECT_NUM - scatterNum)
            {
                // The first scatter plays sound 0, the second sound 1. Beyond the end of the array
                // nothing plays, but the scatter still counts.
                scatterAppearSFX.ElementAtOrDefault(scatterNum++)?.Play();
                symbol.SetVisual(SymbolVisualType.Etc1, 0);
            }
            if (IsCandySymbol(symbol))
                candyAppearSFX.Play();
        }
    }
}
