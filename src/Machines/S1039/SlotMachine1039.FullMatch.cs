/*
 * Follows the reels as they land, marks what has won and presents a full grid of jackpot symbols.
 * DetectJackpotMiddleSymbol compares each landed symbol with the first jackpot symbol of the spin,
 * while StartLongSpin and StopLongSpin enclose a pulsing of those that already rest. Afterwards
 * HitSymbols marks the cells and picks a sound by the best grade among them, and
 * RegularFullMatchState shows and pays the jackpot. The first id and the counts carry over from
 * one landing to the next, and the door code reads fullMatchSameCount as well.
 */
namespace SlotGame.Machine.S1039;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Skeleton;
using SlotGame.Sound;

/// <summary>Nine equal jackpot symbols, the hope for them, and the marking of wins.</summary>
partial class SlotMachine1039
{
    /// <summary>
    /// Best first, so that the index is the jackpot's grade. Counts and hit sounds are looked up by
    /// the same index.
    /// </summary>
    static readonly string[] jackpotSymbols = [SYMBOL_GRAND, SYMBOL_MAJOR, SYMBOL_MINOR, SYMBOL_MINI];

    /// <summary>
    /// The length that the unbroken run from cell 0 needs before its symbols appear with sound. At
    /// 1 the first one does; at 3, cells 0 and 1 would land quietly and cell 2 would be the first
    /// to sound.
    /// </summary>
    public int fullMachingSymbolAppearMinCount = 1;
    public float fullMachingJackpotDelay = 0.3f;
    public SkeletonPlayer[] fullMachingSkeletons = [];
    public float fullMatchDuration = 2;
    public float fullMatchLongSpinInterval = 0.5f;
    public Animator fullMatchTitleAnimator;
    public SceneObject[] fullMatchTitles = [];

    /// <summary>
    /// One for each cell, as the index is the reel's.
    /// </summary>
    [Authored(Min = Cells)]
    public SoundPlayer[] sfxMiddleAppears = [];

    [Authored(Min = 4)]
    public SoundPlayer[] sfxFullMatches = [];

    [Authored(Min = 4)]
    public SoundPlayer[] sfxMiddleSymbolHits = [];

    public SoundPlayer sfxFullMatcheLongspin;

    /// <summary>By grade: the jackpot symbols among the cells that win.</summary>
    readonly int[] jackpotSymbolHitCounts = new int[jackpotSymbols.Length];

    /// <summary>
    /// Id of the first jackpot symbol to land, whichever reel it is on; the later ones have to
    /// equal it.
    /// </summary>
    string fullMatchStartSymbolID = "";
    int fullMatchSameCount;
    /// <summary>
    /// Length of the run from cell 0, and so also the cell that has to match next. With witches on
    /// cells 0, 1 and 3 and a candle on 2, landing in order, fullMatchSameCount is 3 but this stays
    /// 2.
    /// </summary>
    int fullMatchConsecutivelyCount;
    bool fullMatchLongSpining;
    SoundPlayer? middleSymbolHitSound;

    /// <summary>
    /// The grade is negative as long as no jackpot has been won.
    /// </summary>
    public bool IsFullMatch() => Info.SpinResult.JackpotGrade >= 0;

    public bool IsFullMatchReelEffectStarted() => fullMatchLongSpining;

    public override IEnumerator HitSymbols(float delayTime)
    {
        if (!IsValidPaylineExceptIgnoreType(paylineIgnoreType))
            yield break;
        // Comes before the sound, which is chosen from the counts that this call fills.
        HitSymbols(Info.SpinResult);
        PlayMiddleSymbolHitSound();
        yield return WaitForSeconds(delayTime);
        if (!ValidRepeatWinningLines())
            yield break;
        machineGroup.ForEachGroupHelper(helper => helper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true));
        StartRepeatWinningLines(Info.SpinResult, repeatWinningLines, paylineIgnoreType);
    }

    static bool IsHit(SpinResult result, int reelIndex, int mainSymbolIndex) => result.Wins.Any(win => win.hitSymbolPositions[reelIndex].Contains(mainSymbolIndex));

    IEnumerator RegularFullMatchState()
    {
        yield return Wait.Seconds(fullMachingJackpotDelay);
        // The show borrows the link's delay for big wins and gives it back before it moves on to
        // the next state.
        bigwinHitDelayTime = linkBigwinHitDelayTime;
        int grade = Info.SpinResult.JackpotGrade;
        long win = Info.SpinResult.WinCoinsJackpot, total = Info.TotalWinCoins;
        slotUI.JackpotHit(grade);
        fullMachingSkeletons[grade].SceneObject.SetActive(true);
        sfxFullMatches[grade].Play();
        fullMatchTitles.ShowOnlyAt(grade);
        fullMatchTitleAnimator.SceneObject.SetActive(true);
        yield return Wait.Seconds(fullMatchDuration);

        fullMachingSkeletons[grade].SceneObject.SetActive(false);
        fullMatchTitleAnimator.SceneObject.SetActive(false);
        StartRoutine(ReadyToResultSkip(RESULT_SKIP_DELAY));
        WinGrade winGrade = GetWinGrade(win);
        // The grand has a show of its own whatever its amount; the other grades go by the size of
        // the win.
        yield return grade == 0 ? HitJackpot(grade, win, total, true) : IsBigWin(winGrade) ? HitBigwin(winGrade, win, total, true) : HitNormal(winGrade, win, total, true);
        bigwinHitDelayTime = regularBigwinHitDelayTime;
        NextState(FindStateBeforeEnd());
    }

    /// <summary>
    /// True for any jackpot symbol, even one that does not match the first.
    /// </summary>
    bool DetectJackpotMiddleSymbol(int reelIndex, BaseReel reel)
    {
        Symbol symbol = reel.GetMainSymbol(0);
        if (!symbol.isJackpot)
            return false;
        if (fullMatchStartSymbolID == "")
            fullMatchStartSymbolID = symbol.id;
        if (!DetectFullMatchJackpotSymbol(reel))
            return true;
        fullMatchSameCount++;
        if (reelIndex != fullMatchConsecutivelyCount)
            return true;
        fullMatchConsecutivelyCount++;
        if (fullMatchConsecutivelyCount < fullMachingSymbolAppearMinCount)
            return true;
        sfxMiddleAppears[reelIndex].Play();
        symbol.SetVisual(SymbolVisualType.Etc1, 0);
        if (fullMatchLongSpining)
            symbol.SetVisual(SymbolVisualType.Etc2, 1);
        return true;
    }

    bool DetectFullMatchJackpotSymbol(BaseReel reel) => reel.GetMainSymbol(0) is { isJackpot: true } symbol && symbol.id == fullMatchStartSymbolID;

    void StopJackpotUIAnimation()
    {
        fullMatchStartSymbolID = "";
        slotUI.StopJackpotAnimation();
    }

    void StartLongSpin(int grade)
    {
        // Set before the routine starts, as its loop would otherwise end at once.
        fullMatchLongSpining = true;
        slotUI.JackpotLongspin(grade);
        sfxFullMatcheLongspin.Play();
        StartRoutine(PlayPiggyLongSpin());
    }

    IEnumerator PlayPiggyLongSpin()
    {
        while (fullMatchLongSpining)
        {
            // Reels that still turn or slow down are passed over, and the pulsing ends at the
            // first landed cell without a jackpot symbol.
            IEnumerable<BaseReel> landed = MainReels.Where(reel => !reel.IsSpinning && reel.CurrentState != ReelState.Slowdown);
            foreach (Symbol symbol in landed.Select(reel => reel.GetMainSymbol(0)).TakeWhile(symbol => symbol.isJackpot))
                if (symbol.GetComponent<MiddleJackpotSymbol1039>()!.CanLongSpin())
                    symbol.SetVisual(SymbolVisualType.Etc2, 0);
            yield return Wait.Seconds(fullMatchLongSpinInterval);
        }
    }

    void StopLongSpin()
    {
        if (!fullMatchLongSpining)
            return;
        // Also ends the loop in PlayPiggyLongSpin, which notices when its current interval is
        // over.
        fullMatchLongSpining = false;
        foreach (BaseReel reel in MainReels)
            if (reel.GetMainSymbol(0) is { isJackpot: true, currentVisual.visualType: SymbolVisualType.Etc2 } symbol)
                symbol.SetVisual(SymbolVisualType.Idle, 0);
    }

    void HitSymbols(SpinResult result)
    {
        foreach ((int cell, BaseReel reel) in MainReels.Index())
        {
            reel.SetVisualAllSubSymbols(SymbolVisualType.Idle, 0);
            Symbol symbol = reel.GetMainSymbol(0);
            bool isHit = IsHit(result, cell, 0);
            symbol.SetVisual(isHit ? SymbolVisualType.Hit : SymbolVisualType.Disable, 0);
            if (isHit && symbol.isJackpot)
                AddJackpotSymbolHitCount(symbol.id);
        }

        MainMachine.PaylinesHelper.DrawAll(result, paylineIgnoreType);
    }

    /// <summary>
    /// The id has to be in jackpotSymbols: IndexOf gives -1 for any other, and the access would
    /// throw.
    /// </summary>
    void AddJackpotSymbolHitCount(string symbolID) => jackpotSymbolHitCounts[Array.IndexOf(jackpotSymbols, symbolID)]++;

    /// <summary>
    /// The counts only add up in HitSymbols, so without this the last spin's symbols would still
    /// choose the sound.
    /// </summary>
    void ClearJackpotSymbolHitCount()
    {
        Array.Clear(jackpotSymbolHitCounts);
        middleSymbolHitSound?.Stop();
        middleSymbolHitSound = null;
    }

    void PlayMiddleSymbolHitSound()
    {
        // Grades run from the best down, so the first count above 0 decides: 0, 2, 0, 1 gives
        // grade 1. FindIndex returns -1 if no jackpot symbol has won, and a full match plays its
        // own sound instead.
        if (IsFullMatch() || Array.FindIndex(jackpotSymbolHitCounts, count => count > 0) is not (>= 0 and int grade))
            return;
        middleSymbolHitSound = sfxMiddleSymbolHits[grade];
        middleSymbolHitSound.Play();
    }
}
