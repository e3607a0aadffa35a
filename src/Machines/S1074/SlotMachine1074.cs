/*
 * Runs the machine's states and adds its own steps around those of the base class. SpinEndState
 * collects the upgraded wins, ResultStartState notes whether the spin has a multiplier, and
 * HitState plays the bottle feature before the usual hits. currentMultiply is set back to 0 at the
 * start of a spin and before the scatters are shown, so no symbol wears an old multiplier. Popups
 * are cached by name in SetupPopups and taken out by the same names in RemovePopups.
 */
namespace SlotGame.Machine.S1074;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Bottles are shot off a train until one is left, which multiplies all wins of the spin.</summary>
public sealed partial class SlotMachine1074 : SlotMachine
{
    public const string MAIN_ANIM_TRIGGER_NORMAL = "Normal", MAIN_ANIM_TRIGGER_FREESPIN = "Freespin";
    public const string MAIN_ANIM_TRIGGER_MULTIPLE = "Multiple", MAIN_ANIM_TRIGGER_MULTIPLERESULT = "MultipleResult";
    public const string MAIN_ANIM_TRIGGER_FREESPINIDLE_SKIP = "FreespinIdleSkip", MAIN_ANIM_TRIGGER_MULTIPLE_SKIP = "MultipleSkip";
    public const string POPUP_FREEGAME_1074 = "FreeSpinPopup1074", POPUP_RESULT_WIN_1074 = "ResultWinPopup1074", POPUP_EXTRA_1074 = "ExtraSpinPopup1074";

    /// <summary>
    /// The id of Sheet1074.Scatter as text, since the symbols on the reels are compared by text.
    /// </summary>
    const string SCATTER_SYMBOL_ID = "13";

    public float freeGameStartPopupDimmedValue = 0.7f;
    public float freeGameResultPopupDimmedValue = 0.7f;
    public float extraSpinPopupDimmedValue = 0.7f;

    [Plays(MAIN_ANIM_TRIGGER_NORMAL, MAIN_ANIM_TRIGGER_FREESPIN, MAIN_ANIM_TRIGGER_MULTIPLE, MAIN_ANIM_TRIGGER_MULTIPLERESULT,
        MAIN_ANIM_TRIGGER_FREESPINIDLE_SKIP, MAIN_ANIM_TRIGGER_MULTIPLE_SKIP)]
    public Animator mainAnim;
    public SoundPlayer introSFX;

    static string[] BigWinPopups => [POPUP_NAME_BIGWIN, POPUP_NAME_HUGEWIN, POPUP_NAME_MEGAWIN, POPUP_NAME_EPICWIN];

    /// <summary>
    /// The base check comes first, and its fault wins. A multiplier of 0 means no feature and needs
    /// no bottle, but one above 0 does, because the trail starts from that bottle's position.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData)
        ?? (spinData!.allwins_mul > 0 && multipleFeature.GetBottleInfoWithMultiply(spinData.allwins_mul) is null ? $"no bottle for x{spinData.allwins_mul}" : null);

    protected override void SetupPopups()
    {
        PopupSystem popups = PopupSystem.Instance;
        // The popups for big wins and for a loss need the common assets; the machine's own three
        // are cached either way.
        if (commonAssets is not null)
        {
            foreach (string name in BigWinPopups)
                popups.AddCachedPopup<BigWinPopup>(PreferOwn(commonAssets, name), name);
            popups.AddCachedPopup<ResultLosePopup>(PreferOwn(commonAssets, POPUP_NAME_RESULT_LOSE), POPUP_NAME_RESULT_LOSE);
        }
        popups.AddCachedPopup<FreeSpinPopup1074>(slotAssets!, POPUP_FREEGAME_1074);
        popups.AddCachedPopup<ExtraSpinPopup>(slotAssets!, POPUP_EXTRA_1074);
        popups.AddCachedPopup<ResultWinPopup1074>(slotAssets!, POPUP_RESULT_WIN_1074);
    }

    /// <summary>
    /// A popup that is added in SetupPopups needs its name here too, or it stays in the cache after
    /// the machine.
    /// </summary>
    protected override void RemovePopups()
    {
        foreach (string name in (string[])[.. BigWinPopups, POPUP_NAME_RESULT_LOSE, POPUP_FREEGAME_1074, POPUP_EXTRA_1074, POPUP_RESULT_WIN_1074])
            PopupSystem.InstanceOrNull?.RemoveCachedPopup(name);
    }

    protected override void OnReelModeChanged(ReelMode reelMode)
    {
        base.OnReelModeChanged(reelMode);
        SetMainAnim(reelMode == ReelMode.Free ? MAIN_ANIM_TRIGGER_FREESPIN : MAIN_ANIM_TRIGGER_NORMAL);
        // Free spins play from jukebox 1, all other modes from jukebox 0.
        winSoundPlayer?.SelectJukeBox(reelMode == ReelMode.Free ? 1 : 0);
    }

    protected override IEnumerator EnterState()
    {
        isMultipleFeatureOn = false;
        // One place per cell, since the bottle feature writes its positions by column and row.
        symbolPositions = new System.Numerics.Vector2[reelGroup.Column, reelGroup.Row];
        multipleFeatureState = MultipleFeatureState.None;
        bottleTrailEffect.Stop();
        introSFX.Play();
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        isMultipleFeatureOn = false;
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        currentMultiply = 0;
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinStopState()
    {
        // Decided before the base class stops the reels, so that the scatters land in the right
        // look.
        if (!IsValidScatterSymbolAppearAnimation())
            SetScatterSymbolAppearAnimation(false);
        yield return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        // Has to run for each spin before its wins are shown, as the showing reads this list and
        // would otherwise upgrade by the wins of the last spin.
        UpdateWinInfoForUpgrade(Info.SpinResult);
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        // Ends what SpinStopState may have set. The substitute is global, so it would otherwise
        // reach the next spin.
        SetScatterSymbolAppearAnimation(true);
        // A multiplier of 1 counts as well: its bottles are shot, though no win grows.
        isMultipleFeatureOn = Info.SpinResult.AllWinsMultiplay > 0;
        yield return base.ResultStartState();
    }

    protected override IEnumerator HitState()
    {
        // The feature runs to its end first, so the usual hits begin with the multiplier already
        // known to the symbols.
        if (isMultipleFeatureOn)
            yield return MultipleFeature(Info.SpinResult.AllWinsMultiplay);
        yield return base.HitState();
    }

    protected override IEnumerator ScatterState()
    {
        // Symbols that turn to Hit from here on ask for 0 and so show no multiplier.
        currentMultiply = 0;
        yield return base.ScatterState();
    }

    protected override void HitScatterSymbols() => machineGroup.ForEachGroupHelper(helper => helper.HitScatterSymbols(HIT_SYMBOL_VISUALINDEX_UPGRADE, false));

    protected override IEnumerator OpenFreespinPopup(string name, int freeSpinCount) => WaitForClose(OpenOwnPopup<FreeSpinPopup1074>(
        POPUP_FREEGAME_1074, popup => popup.Initialize(freeSpinCount, holdType == HoldType.Off, useVibrate, muteBgmWhenFreeSpinPopupOpens), freeGameStartPopupDimmedValue));

    protected override IEnumerator OpenResultWinPopup() => WaitForClose(OpenOwnPopup<ResultWinPopup1074>(
        POPUP_RESULT_WIN_1074, popup => popup.Initialize(Info.TotalWinCoins, Info.FreespinTotalCount, EnableAutoClose, ShareAction), freeGameResultPopupDimmedValue));

    protected override IEnumerator OpenExtraSpinPopup(string name) => WaitForClose(OpenOwnPopup<ExtraSpinPopup>(
        POPUP_EXTRA_1074, popup => popup.Initialize(Info.ExtraSpinCount, muteBgmWhenExtraPopupOpens), extraSpinPopupDimmedValue));

    void SetMainAnim(string trigger)
    {
        // Leaves just the newest trigger waiting. An older one that wasn't used yet could
        // otherwise start its animation after this one, for instance when a skip follows quickly.
        mainAnim.ResetAllTriggers();
        mainAnim.SetTrigger(trigger);
    }

    /// <summary>A scatter on the last reel alone can't lead to anything.</summary>
    bool IsValidScatterSymbolAppearAnimation() =>
        SlotMachineUtils.ConvertSymsToList(Info.GetSyms()!, Info.ReelColumn, Info.ReelRow).SkipLast(1).Any(reel => reel.Contains(SCATTER_SYMBOL_ID));

    static void SetScatterSymbolAppearAnimation(bool isOn)
    {
        // On is the natural state, without a substitute. Off shows Idle in place of Appear for all
        // scatters, not just for one symbol.
        if (isOn)
            Symbol.RemoveSubstituteVisualAtGlobal(SCATTER_SYMBOL_ID, SymbolVisualType.Appear, 0);
        else
            Symbol.AddSubstituteVisualAtGlobal(SCATTER_SYMBOL_ID, SymbolVisualType.Appear, 0, SymbolVisualType.Idle, 0);
    }
}
