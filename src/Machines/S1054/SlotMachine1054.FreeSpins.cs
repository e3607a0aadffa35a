/*
 * Takes the game from a scatter win through a series of free spins and back to the base game.
 * ScatterState dresses the scatters, the popup gets ShowFreespins as its callback, and
 * FreespinEndState takes back the frames, the slot type and the average bet. A series is super
 * when FreespinEntryCount equals SUPERBONUS_ENTRY_COUNT, but its end is judged by IsSuperBonus, so
 * the average bet has to stay set until then.
 */
namespace SlotGame.Machine.S1054;

using System.Collections;
using SlotGame.Popup;

/// <summary>Free spins, of which every sixth series is played at the average bet and with a multiplier.</summary>
partial class SlotMachine1054
{
    const float SuperEntryTime = 0.5f;

    /// <summary>Reel by reel, with the hidden rows.</summary>
    string[][] savedSymbols = [];

    /// <summary>
    /// The index runs over AllSymbolsLength and is the same one that LoadSymbols hands to
    /// ChangeSymbol. The flag is not read, so it changes nothing here.
    /// </summary>
    public override void SaveSymbols(bool includeStickySymbol) =>
        savedSymbols = [.. baseReelGroup.reelInfoList.Select(info => Enumerable.Range(0, info.reel.AllSymbolsLength).Select(i => info.reel.GetSymbol(i).id).ToArray())];

    /// <summary>
    /// Until SaveSymbols has run, the array is empty and no symbol is changed.
    /// </summary>
    public override void LoadSymbols()
    {
        foreach ((int column, string[] ids) in savedSymbols.Index())
            foreach ((int i, string id) in ids.Index())
                baseReelGroup.GetReel(column)!.ChangeSymbol(i, id);
    }

    protected override IEnumerator ScatterState()
    {
        frameholdFeature.ClearVisualDelegateSymbols();
        ChangeScatterVisual();
        sfxBellScatter.Play();
        yield return base.ScatterState();
        baseCountHUD.Show(false);
        yield return trailManager.PlayScatterTrail();
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        // The popup has the same method as its callback. A repeated call leaves look and music
        // alone, because SetupSlotType returns when the type is unchanged.
        ShowFreespins();
        if (currentSlotType == SlotType.Super)
            yield return SuperFreespinEntryEffect();
    }

    protected override IEnumerator OpenFreespinPopup() => FreespinEntryCount == SUPERBONUS_ENTRY_COUNT
        ? popupManager.OpenSuperFreespinPopup(Info.FreespinTotalCount, ShowFreespins)
        : popupManager.OpenFreespinPopup(Info.FreespinTotalCount, ShowFreespins);

    protected override IEnumerator OpenResultWinPopup() => popupManager.OpenFreespinResultPopup(Info.TotalWinCoins);

    protected override IEnumerator FreespinEndState()
    {
        // The symbols that it dresses are about to be replaced.
        ClearFrameholdReel(false, true);
        yield return base.FreespinEndState();
        yield return FrameholdFeatureEnd();
        // UpdateSpinCount at the end only reaches the HUD once the type is Base again.
        SetupSlotType(SlotType.Base);
        frameholdManager.RemoveAllFramehold(false);
        ShowFrames(extraDataManager.normalFrameHoldPositionList, UpdateType.FeatureEnd);
        if (IsSuperBonus)
        {
            superBonusHUD.LockHeart();
            superBonusHUD.ResetScatterGauge();
            // Comes last in this block, since IsSuperBonus asks whether there is an average bet.
            ChangeAverageBet(null);
        }
        UpdateSpinCount(true);
    }

    void ShowFreespins()
    {
        SetupSlotType(FreespinEntryCount == SUPERBONUS_ENTRY_COUNT ? SlotType.Super : SlotType.Free);
        frameholdManager.RemoveAllFramehold(false);
    }

    void ChangeScatterVisual()
    {
        foreach (Symbol scatter in ListScatters())
            scatter.AddSubstituteVisual(SymbolVisualType.Hit, 0, SymbolVisualType.Hit, 1);
    }

    /// <summary>
    /// The bet is set first, so that both dispatches send amounts read from Info afterwards. Null
    /// ends the average bet.
    /// </summary>
    void ChangeAverageBet(long? bet)
    {
        SetAverageBet(bet);
        DispatchChangeTotalBet(Info.CurrentTotalBet);
        DispatchChangeJackpotCoins(Info.GetSuggestFinalJackpotCoins(), bet is null);
    }

    void SetAverageBetLog() => ChangeAverageBet(extraDataManager.AverageBet);

    IEnumerator SuperFreespinEntryEffect()
    {
        SetAverageBetLog();
        yield return superBonusHUD.UnlockHeart();
        yield return superBonusHUD.SetupSuperGauge(true);
        yield return WaitForSeconds(SuperEntryTime);
    }
}
