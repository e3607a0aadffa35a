/*
 * Finds the collect and direct jackpot wins of a spin, plays their two states, and lights and
 * repeats the winning lines. StopSpin stores the two wins through CheckCollectPay and
 * CheckJackpot, SpinEndState picks the state from them, and SpinStartState clears them. Both
 * states mark the cells that take part in a shared buffer, hand it to the win through SetHitCells,
 * and finish in HitPiggyAndGoOn, which celebrates the total and moves to the next state.
 * Afterwards HitSymbols and RepeatWinningLines show the wins through LightCells and the payline
 * helpers.
 */
namespace SlotGame.Machine.Piggy;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The two features of the base game, and how all wins are shown.</summary>
partial class PiggyMachine
{
    /// <summary>A jingle that outlasts so many showings of a win leaves time to repeat its lines.</summary>
    const float LongJingle = 1.5f;

    public float collectMatchDelay = 0.5f;
    public float collectMatchDuration = 2;
    public float collectJackpotDelay = 2;
    public float jackpotHitStartDelayTime = 1;
    public SoundPlayer sfxCollectMatched;
    public SoundPlayer sfxPiggyJackpotWin;

    /// <summary>
    /// Holds 1 for a cell that takes part in the feature and 0 for another, numbered as in
    /// SymbolAt. SetHitCells reads it, so it must be filled before that call.
    /// </summary>
    readonly int[] collectablePosBuffer = new int[Columns * Rows];
    SpinResult.WinInfo? collectWinInfo;
    SpinResult.WinInfo? heardCollect;
    SpinResult.WinInfo? directJackpotWinInfo;

    public bool HasCollectPay => collectWinInfo is not null;
    public bool HasJackpot => directJackpotWinInfo is not null;

    IReadOnlyList<SpinResult.WinInfo> Wins => Info.SpinResult.Wins;
    WinGrade TotalWinGrade => SlotMachineUtils.GetWinGrade(Info.SpinResult.WinCoinsTotal, Info.CurrentTotalBet);

    public override IEnumerator HitSymbols(float delayTime)
    {
        if (IsValidPaylineExceptIgnoreType(paylineIgnoreType))
        {
            ShowAllWins(Info.SpinResult, paylineIgnoreType);
            yield return WaitForSeconds(delayTime);
        }
        if (!ValidRepeatWinningLines())
            yield break;
        IdleAllSymbols();
        StartRepeatWinningLines(Info.SpinResult, repeatWinningLines, paylineIgnoreType);
    }

    /// <summary>
    /// Without a win sound the comparison with null is false, and the base decides alone. With a
    /// hitAnimationTime of 2 seconds, a jingle has to last more than 3 to allow the repeat by
    /// itself.
    /// </summary>
    protected override bool ValidRepeatWinningLines() => winSoundInfo?.duration > LongJingle * hitAnimationTime || base.ValidRepeatWinningLines();

    protected override IEnumerator RepeatWinningLines(
        int enabledMachineIndex, SpinResult spinResult, WinningLinesRepeatType repeatWinningLines, PaylineIgnoreType paylineIgnoreType)
    {
        bool showsSingle = repeatWinningLines.HasFlag(WinningLinesRepeatType.SingleLine), showsAll = repeatWinningLines.HasFlag(WinningLinesRepeatType.AllLines);
        // Goes round until the routine is stopped or no valid payline is left. With neither flag
        // set it ends at once.
        while ((showsSingle || showsAll) && IsValidPaylineExceptIgnoreType(paylineIgnoreType))
        {
            foreach (SpinResult.WinInfo win in Wins.Where(win => showsSingle && ExistFeatureInPaylineIgnoreType(win.feature, paylineIgnoreType)))
            {
                LightCells([win]);
                machineGroup.ForEach(item => item.PaylinesHelper.Draw(win, paylineIgnoreType, true));
                yield return WaitForSeconds(hitAnimationTime, true);
            }
            if (!showsAll)
                continue;
            ShowAllWins(spinResult, paylineIgnoreType);
            yield return WaitForSeconds(hitAnimationTime, true);
        }
    }

    protected IEnumerator BaseCollectState()
    {
        yield return WaitForSeconds(collectMatchDelay);
        ShowDimPanel();
        IdleAllSymbols();
        // Match also starts the animation of a symbol, so this one pass both lights the cells and
        // notes them.
        for (int cell = 0; cell < collectablePosBuffer.Length; cell++)
            collectablePosBuffer[cell] = Match(SymbolAt(cell)) ? 1 : 0;
        sfxCollectMatched.Play();
        // The win is not null here, because SpinEndState enters this state on HasCollectPay.
        SetHitCells(collectWinInfo!);
        yield return WaitForSeconds(collectMatchDuration);
        // Jackpots are shown one after another, as the loop waits for each popup before it looks
        // at the next cell. Piggies with points are passed over.
        foreach (int cell in PiggyRules.CellOrder)
            if (FindPiggySymbolInfo(SymbolAt(cell).id) is { IsJackpot: true } info)
                yield return CollectJackpot(SymbolAt(cell), info.jackpotGrade);
        slotUI.ResetJackpotUI();
        // Started without waiting for it, so that it runs alongside the celebration that follows.
        StartRoutine(ReadyToResultSkip(RESULT_SKIP_DELAY));
        yield return HitPiggyAndGoOn();
    }

    protected IEnumerator BaseJackpotState()
    {
        // A direct jackpot belongs to no single symbol, so all cells count as hit.
        Array.Fill(collectablePosBuffer, 1);
        SetHitCells(directJackpotWinInfo!);
        LightCells([directJackpotWinInfo!]);
        yield return WaitForSeconds(jackpotHitStartDelayTime);
        DispatchChangeJackpotCoins(Info.finalJackpotCoins);
        yield return HitPiggyAndGoOn();
    }

    /// <summary>
    /// Cells count row by row from the top, main symbols from the bottom of their reel. Cell 0 is
    /// symbol Rows - 1 of reel 0, and cell Columns, one row lower, is symbol Rows - 2 of the same
    /// reel.
    /// </summary>
    internal Symbol SymbolAt(int cell) => reelGroup.GetReel(cell % Columns)!.GetMainSymbol(Rows - 1 - cell / Columns);

    void CheckCollectPay() => collectWinInfo = FindWin(PiggyRules.CollectPay);

    void CheckJackpot() => directJackpotWinInfo = FindWin(PiggyRules.DirectJackpotPay);

    /// <summary>
    /// A feature listed with zero coins counts as no win, and the null that results keeps
    /// SpinEndState from entering its state.
    /// </summary>
    SpinResult.WinInfo? FindWin(int feature) => Wins.FirstOrDefault(win => win.feature == feature && win.winCoins > 0);

    /// <summary>Lights a symbol that takes part in a collect; false for any other.</summary>
    bool Match(Symbol symbol)
    {
        if (symbol.isLink)
            symbol.PlayThenRest(IsJackpotLinkSymbol(symbol.id) ? SymbolVisualType.Etc1 : SymbolVisualType.Etc6, 0, PiggySymbol.Collected);
        else if (symbol.isExtra)
            symbol.PlayThenRest(SymbolVisualType.Hit, 0, PiggySymbol.Landed);
        return symbol.isLink || symbol.isExtra;
    }

    void SetHitCells(SpinResult.WinInfo win) =>
        Info.SpinResult.SetHitSymbols(win, SlotMachineUtils.ConvertSymbolIndexesToBinaryPos(collectablePosBuffer), Columns, Rows);

    IEnumerator CollectJackpot(Symbol symbol, int grade)
    {
        PiggySymbol piggy = PiggySymbol.Of(symbol);
        symbol.PlayThenRest(SymbolVisualType.Hit, 1, PiggySymbol.Collected);
        slotUI.WinJackpot(grade);
        piggy.PlayJackpotReady();
        sfxPiggyJackpotWin.Play();
        yield return Wait.Seconds(collectJackpotDelay);
        piggy.PlayJackpot();
        yield return slotUI.OpenJackpotPopup(grade);
        // Takes back the won grade once the popup is done, before the display turns to the next
        // value of that jackpot.
        slotUI.WinJackpot(PiggyUI.NoGrade);
        slotUI.UpdateToNextJackpotValue(grade);
    }

    IEnumerator HitPiggyAndGoOn()
    {
        yield return HitPiggy(true);
        NextState(FindStateBeforeEnd());
    }

    /// <summary>Celebrates lines and feature as one win.</summary>
    IEnumerator HitPiggy(bool hitSymbols)
    {
        SpinResult result = Info.SpinResult;
        // A jackpot goes before the grade of the total, so it gets its own show even where the
        // total alone would not make a big win.
        if (result.WinCoinsJackpot > 0)
            return HitJackpot(result.JackpotGrade, result.WinCoinsTotal, Info.TotalWinCoins, hitSymbols);
        return IsBigWin(TotalWinGrade)
            ? HitBigwin(TotalWinGrade, result.WinCoinsTotal, Info.TotalWinCoins, hitSymbols)
            : HitNormal(TotalWinGrade, result.WinCoinsTotal, Info.TotalWinCoins, hitSymbols);
    }

    void IdleAllSymbols() => machineGroup.ForEachGroupHelper(helper => helper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true));

    void ShowAllWins(SpinResult result, PaylineIgnoreType ignored)
    {
        LightCells([.. Wins]);
        machineGroup.ForEach(item => item.PaylinesHelper.DrawAll(result, ignored));
    }

    /// <summary>
    /// Sets all main symbols in one pass: hit if any of the given wins covers that row of the
    /// column, disabled if none does. Passing one win therefore dims the cells of the others.
    /// </summary>
    void LightCells(SpinResult.WinInfo[] wins) => machineGroup.ForEachGroup(group =>
    {
        for (int column = 0; column < group.Column; column++)
        {
            BaseReel reel = group.GetReel(column)!;
            reel.SetVisualAllSubSymbols(SymbolVisualType.Idle, 0);
            for (int row = 0; row < reel.mainSymbolsLength; row++)
                reel.GetMainSymbol(row).SetVisual(wins.Any(win => win.hitSymbolPositions[column].Contains(row)) ? SymbolVisualType.Hit : SymbolVisualType.Disable, 0);
        }
    });

    void OnPaylineDrawAllEvent()
    {
        if (HasCollectPay && !Info.SpinResult.IsBigWin())
            sfxLinkOutroSpring.Play();
    }

    /// <summary>The lines are shown again and again, but heard once.</summary>
    void OnPaylineDrawEvent(SpinResult.WinInfo win)
    {
        // SpinStartState clears heardCollect, so a collect is heard on its first showing and stays
        // silent when the same win comes round again.
        if (win is not { feature: PiggyRules.CollectPay, winCoins: > 0 } || win == heardCollect)
            return;
        heardCollect = win;
        sfxLinkOutroSpring.Play();
    }
}
