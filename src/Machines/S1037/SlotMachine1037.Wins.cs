namespace SlotGame.Machine.S1037;

using System.Collections;
using Pelmora.Engine;

/// <summary>Wins draw no lines here, and every symbol keeps the colour of its art.</summary>
partial class SlotMachine1037
{
    public override IEnumerator HitSymbols(float delayTime)
    {
        if (!IsValidPaylineExceptIgnoreType(paylineIgnoreType))
            yield break;
        ShowHits(Info.SpinResult.Wins);
        yield return WaitForSeconds(delayTime);
        ShowHits([]);
        if (delayTime > 1 && ValidRepeatWinningLines())
            StartRepeatWinningLines(Info.SpinResult, repeatWinningLines, paylineIgnoreType);
    }

    public override void StopRepeatWinningLines(bool resetAllSymbolsVisual)
    {
        base.StopRepeatWinningLines(false);
        foreach ((int index, VerticalReel1037 reel) in verticalReels.Index())
            for (int row = 0; row < reel.mainSymbolsLength; row++)
            {
                Symbol symbol = reel.GetMainSymbol(row);
                if (row == MAIN_ROW_INDEX ? !Info.IsRespin || !IsReelInNoneRespin(index) : symbol.currentVisual.visualType == SymbolVisualType.Disable)
                    SetVisualKeepingIndex(symbol, SymbolVisualType.Idle);
            }
    }

    protected override IEnumerator HitBigwinState()
    {
        SpinResult result = Info.SpinResult;
        repeatWinningLinesRoutineList.Add(StartRoutine(HitSymbols(hitAnimationTime)));
        yield return WaitForSeconds(bigwinDelayTime);
        yield return HitBigwin(result.WinGrade, result.WinCoinsHit, Info.TotalWinCoins - result.WinCoinsFeature, false);
        NextState(FindStateBeforeEnd());
    }

    protected override IEnumerator RepeatWinningLines(
        int enabledMachineIndex, SpinResult spinResult, WinningLinesRepeatType repeatWinningLines, PaylineIgnoreType paylineIgnoreType)
    {
        SpinResult.WinInfo[] wins = [.. spinResult.Wins.Where(win => ExistFeatureInPaylineIgnoreType(win.feature, paylineIgnoreType))];
        List<SpinResult.WinInfo[]> turns = repeatWinningLines.HasFlag(WinningLinesRepeatType.SingleLine) ? [.. wins.Chunk(1)] : [];
        if (repeatWinningLines.HasFlag(WinningLinesRepeatType.AllLines) && wins.Length > 0)
            turns.Add(wins);
        for (int turn = 0; turns.Count > 0; turn++)
        {
            ShowHits(turns[turn % turns.Count]);
            yield return WaitForSeconds(hitAnimationTime, true);
        }
    }

    static void SetVisualKeepingIndex(Symbol symbol, SymbolVisualType type) => symbol.SetVisual(type, symbol.currentVisual.index);

    /// <summary>Without any win all symbols rest.</summary>
    void ShowHits(IReadOnlyList<SpinResult.WinInfo> wins)
    {
        foreach ((int index, VerticalReel1037 reel) in verticalReels.Index())
            for (int row = 0; row < reel.mainSymbolsLength; row++)
            {
                bool isHit = wins.Any(win => win.hitSymbolPositions.ElementAtOrDefault(index)?.Contains(row) ?? false);
                SetVisualKeepingIndex(reel.GetMainSymbol(row, true), isHit ? SymbolVisualType.Hit : wins.Count > 0 ? SymbolVisualType.Disable : SymbolVisualType.Idle);
            }
    }
}
