/*
 * Holds the timed sequences of the card: showing a bingo, paying it, clearing, dropping new
 * symbols and spreading bombs. BingoEnd clears the card and then lets RefreshBingoBoard run beside
 * the popup. Random symbols, the start of a super free card and the refresh share Drop, which
 * waits, flies the trails and only then writes the cells. ExtraTrail leaves the cells it has hit
 * in finalExtraTrailCellList, where they stay until ClearFinalExtraTrailCellList.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

partial class BingoFeature1053
{
    const int CentreColumn = 2;

    public float openBingoPopupDelayTime = 2, bingoBoardClearTime = 2, randomBingoSymbolTrailDelayTime = 1.5f, refreshBingoSymbolTrailDelayTime = 1.5f;
    public SceneObject bingoBoardClearEffect, bingoBoardRandomEffect, bingoBoardDimmedPanel;
    public SoundPlayer sfxBingoBoardHit, sfxBingoBoardClear, sfxRandomBingoSymbolNormal, sfxRandomBingoSymbolJackpot;

    readonly List<Cell1053> finalExtraTrailCellList = [];

    public void ShowDimmed() => bingoBoardDimmedPanel.SetActive(true);

    public void HideDimmed() => bingoBoardDimmedPanel.SetActive(false);

    public void UnactiveBingoBoard() => SceneObject.SetActive(false);

    public void ActiveBingoBoard(BingoResult bingoResult)
    {
        SceneObject.SetActive(true);
        ShowDimmed();
        cellGroup.LoopCell(cell =>
        {
            if (bingoResult.finalBingoBoard[cell.cellIndex])
                cell.Bingo();
            else
                cell.NotBingo();
        });
    }

    public IEnumerator HitBingoBoard(BingoResult bingoResult)
    {
        ActiveBingoBoard(bingoResult);
        sfxBingoBoardHit.Play();
        foreach (int line in bingoResult.matchedBingoBoardInfo.Keys)
            bingoEffectManager.HitLine(line, GetBingoLinePosition(line));
        bingoEffectManager.HitMachine(GetBingoLinePosition(CentreColumn));
        yield return Wait.Seconds(openBingoPopupDelayTime);
    }

    public IEnumerator BingoRewardStart(BingoResult bingoResult, bool isEnter) => bingoReward.RewardStart(cellGroup.cellList, bingoResult, isEnter);

    public IEnumerator BingoReward(BingoResult bingoResult)
    {
        // This method has no yield, so the card is set at the call, before the returned routine
        // takes its first step.
        ActiveBingoBoard(bingoResult);
        return bingoReward.Reward();
    }

    public IEnumerator CloseRewardPanel()
    {
        // Lowered before the call, since a flag left from the last close would end the wait at
        // once, and one raised during the call would be lost if it were lowered afterwards.
        bingoReward.isRewardPanelClose = false;
        bingoReward.CloseRewardPannel();
        while (!bingoReward.isRewardPanelClose)
            yield return null;
    }

    public IEnumerator BingoEnd()
    {
        yield return ClearBingoBoard(true);
        bingoReward.Clear();
        StartRoutine(RefreshBingoBoard());
        yield return popupManager.OpenBingoBoardSignalPopup(BingoBoardSignalPopup1053.OpenType.Refresh);
    }

    public IEnumerator ClearBingoBoard(bool isEffect)
    {
        ClearBingoBoard();
        if (isEffect)
            sfxBingoBoardClear.Play();
        bingoBoardClearEffect.SetActive(isEffect);
        yield return isEffect ? Wait.Seconds(bingoBoardClearTime) : null;
        bingoBoardClearEffect.SetActive(false);
    }

    public IEnumerator RestoreBingoBoard()
    {
        yield return ClearBingoBoard(false);
        InitializeBingoBoard(InitializeBingoSymbolType.FreespinEnd, -1);
    }

    /// <summary>
    /// A count outside 1 to 9 is taken as no random symbols, so with 0 or 10 ListRandomCells is
    /// empty and RandomBingoBoard drops nothing.
    /// </summary>
    public bool AppearedRandomBingoSymbol() => Extra.randomBingoSymbolCount is >= 1 and <= 9;

    public IEnumerator RandomBingoBoard() => Drop(ListRandomCells().Select(cell => (cell, Extra.randomBingoSymbolID[cell])), randomBingoSymbolTrailDelayTime, true);

    /// <summary>The cells that this spin has marked without a bomb.</summary>
    public IEnumerable<int> ListRandomCells() => AppearedRandomBingoSymbol() ? Extra.randomBingoSymbolReelIndexes.Take(Extra.randomBingoSymbolCount) : [];

    /// <summary>
    /// Here the array's index is the cell: an id of 0 is no symbol, and the wheel is left out.
    /// </summary>
    public IEnumerator SuperFreeInitBoard() =>
        Drop(Extra.randomBingoSymbolID.Index().Where(cell => cell.Item > 0 && !IsWheelSymbol(cell.Item)), randomBingoSymbolTrailDelayTime, false);

    public List<Cell1053> GetFinalExtraTrailCellList() => finalExtraTrailCellList;

    public void ClearFinalExtraTrailCellList() => finalExtraTrailCellList.Clear();

    /// <summary>Spreads bombs to their neighbours. One that two bombs reach is hit once.</summary>
    public IEnumerator ExtraTrail(FeatureType type, List<int> targetCellIndex)
    {
        if (type is not (FeatureType.FreeMega or FeatureType.FreeSuper))
            yield break;
        (int From, int To)[] ways = [.. targetCellIndex.SelectMany(bomb => Sheet1053.NeighboursOf(bomb, type == FeatureType.FreeSuper).Select(cell => (bomb, cell)))];
        // There is one trail for each pair of bomb and neighbour, so a cell between two bombs gets
        // two trails.
        CurveMovement[] trails = [.. ways.Select(way => trailManager.ExtraBombTrail(GetCell(way.From).Position, GetCell(way.To).Position))];
        trailManager.PlaySfxExtraTrail();
        yield return trailManager.GetTrailDuration(TrailType.ExtraBomb);
        finalExtraTrailCellList.AddRange(ways.Select(way => way.To).Distinct().Order().Select(GetCell));
        // Goes through the whole list, so cells of an earlier spread are hit again unless the list
        // was cleared in between.
        finalExtraTrailCellList.ForEach(cell => cell.HitBomb(true, -1));
        trailManager.PlaySfxExtraArrive();
        yield return trailManager.GetTrailAfterDelay(TrailType.ExtraBomb);
        foreach (CurveMovement trail in trails)
            trailManager.ReturnPoolTrail(TrailType.ExtraBomb, trail);
    }

    IEnumerator RefreshBingoBoard()
    {
        // The first entry counts even when it is 0, as that is a valid cell, while later zeros are
        // taken as unused places. So 0, 12, 0 gives 2 and takes cells 0 and 12; used entries have
        // to come first.
        int count = 1 + Extra.afterRandomBingoReelIndex.Skip(1).Count(cell => cell > 0);
        return Drop(Extra.afterRandomBingoReelIndex.Zip(Extra.afterRandomBingoSymbolID, (cell, id) => (cell, (long)id)).Take(count), refreshBingoSymbolTrailDelayTime, false);
    }

    IEnumerator Drop(IEnumerable<(int Cell, long Id)> symbols, float delay, bool isExtra)
    {
        (int Cell, long Id)[] dropped = [.. symbols];
        yield return Wait.Seconds(delay);
        bingoBoardRandomEffect.SetActive(true);
        yield return trailManager.RandomBingoSymbolTrail(dropped.Select(drop => drop.Cell));
        // Trails fly to each dropped cell, but an id whose record judges as Empty leaves the cell
        // untouched.
        foreach ((int index, long id) in dropped.Where(drop => Cell1053.JudgeCellType(RecordOf(drop.Id)) != CellType.Empty))
        {
            GetCell(index).UpdateBingoSymbol(CreateType.Strong, RecordOf(id), isExtra);
            PlaySFXRandomBingoSymbol(GetCell(index).CurrentType);
        }

        bingoBoardRandomEffect.SetActive(false);
    }

    /// <summary>
    /// CellType is tested as a set of flags, so a cell that is a jackpot among other things gets
    /// the jackpot sound.
    /// </summary>
    void PlaySFXRandomBingoSymbol(CellType cellType) => (cellType.HasFlag(CellType.Jackpot) ? sfxRandomBingoSymbolJackpot : sfxRandomBingoSymbolNormal).Play();
}
