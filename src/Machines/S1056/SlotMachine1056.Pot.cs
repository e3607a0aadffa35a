/*
 * Plays the pot's part of a spin: flames fly from burning symbols into the pot, which may then
 * rise, empty or start the X5 mode. SetCurrentPotStep takes the step from the last record and
 * notes whether it changed, and FeedPot relies on both, so it has to run first. FeedPot starts
 * SendFlames alongside itself, with one SendFlame for each cell, and times its own waits to them.
 * ShowPotOfBet brings the looks in line at once, without flames.
 */
namespace SlotGame.Machine.S1056;

using System.Collections;
using Pelmora.Engine;

/// <summary>The flames, and the pot that they fly into.</summary>
partial class SlotMachine1056
{
    public const string ANIM_CLIP_POT_SAVE = "UI_Pot_Sizzling_PotSave";

    /// <summary>Symbols with higher numbers carry a flame.</summary>
    const int LastPlainID = 30;

    [Plays("PotSave", "UpgradeTrigger", "Upgrade", "Hit", "Respin", "Respin5x", "Mode5x", "Idle", ANIM_CLIP_POT_SAVE)] public Animator uiPotSizzlingAnimator;

    /// <summary>A flame for each cell: reel by reel, in the order of the main rows.</summary>
    public List<SceneObject> sizzlingPotMoveList = [];

    /// <summary>The flight of one flame, and the pause before the pot's upgrade.</summary>
    public float potSaveDelayTimeValue = 0.6f;

    /// <summary>From one flame to the next.</summary>
    public float potMoveDelayTimeValue = 0.12f;

    readonly List<Symbol> cacheSideReelOverlaySymbolList = [];
    readonly List<Symbol> cacheCenterReelOverlaySymbolList = [];
    int currentPotStep;

    /// <summary>The last record has changed the step, up or down.</summary>
    bool IsUpgrade;

    int SentPotStep => (int)Info.GetExtraValue(EXTRA_POTSTEP_INDEX);

    bool Is5xModeStep => currentPotStep == MODE5X_ON_POTSTEP;

    bool Is5xModeOn => Is5xModeStep && IsUpgrade;

    void SetCurrentPotStep()
    {
        // Compared before the step is overwritten. A second call for the same record would clear
        // the flag, and the rise would not be shown.
        IsUpgrade = currentPotStep != SentPotStep;
        currentPotStep = SentPotStep;
    }

    void ApplyPotStepUpgrade()
    {
        // Set before the trigger, since the trigger's clip ends in a choice by this number.
        uiPotSizzlingAnimator.SetInt("Upgrade", currentPotStep);
        // A pot that has been emptied hasn't risen.
        if (CurrentState == SlotMachineState.ENTER || currentPotStep == 0)
            uiPotSizzlingAnimator.ResetTrigger("UpgradeTrigger");
        else
            uiPotSizzlingAnimator.SetTrigger("UpgradeTrigger");
    }

    /// <summary>Every bet has a pot of its own.</summary>
    void ShowPotOfBet()
    {
        SetCurrentPotStep();
        uiPotSizzlingAnimator.SetInt("Upgrade", currentPotStep);
        SetupReelEffectByEffectType();
        // During respins, or when the look already fits the step, the number set above is enough.
        if (IsInRespinLook || Is5xModeStep == (CurrentEffectType == EffectType.Mode5x))
            return;
        PlayBGM(Is5xModeStep ? BGMType.Mode5x : BGMType.Base);
        if (Is5xModeStep)
        {
            Show5xMode();
            return;
        }
        winSoundPlayer?.SelectJukeBox(WINSOUND_BASE_INDEX);
        SetEffectType(EffectType.Idle);
        // The top screen is left out, as Idle there plays the board with the win of the super
        // respins.
        Trigger("Idle", uiJackpotAnimator, machineAnimator, machineLightAnimator, uiPotSizzlingAnimator);
    }

    void Show5xMode()
    {
        winSoundPlayer?.SelectJukeBox(WINSOUND_SPECIAL_INDEX);
        SetEffectType(EffectType.Mode5x);
        uiPotSizzlingAnimator.SetInt("Upgrade", currentPotStep);
        Trigger("Mode5x", uiJackpotAnimator, machineAnimator, machineLightAnimator, uiPotSizzlingAnimator);
    }

    void CacheOverlaySymbols()
    {
        foreach ((int cell, Symbol symbol) in reelGroup.ListShown().Index())
        {
            // The cells go row by row, so the remainder is the reel, and 1 is the middle one.
            List<Symbol> cache = cell % reelGroup.Column == 1 ? cacheCenterReelOverlaySymbolList : cacheSideReelOverlaySymbolList;
            if (int.TryParse(symbol.id, out int id) && id > LastPlainID && !cache.Contains(symbol))
                cache.Add(symbol);
        }
    }

    IEnumerator FeedPot()
    {
        int mask = (int)Info.GetExtraValue(EXTRA_OVERLAY_INDEX), reels = reelGroup.Column;
        // Sorted by reel, then from the top: with three reels, mask 12 holds cells 2 and 3, and 3
        // flies first as it is on the left reel. A mask of 0 or less gives no flames.
        int[] cells = [.. Enumerable.Range(0, reels * reelGroup.Row).Where(cell => mask > 0 && (mask >> cell & 1) != 0).OrderBy(cell => cell % reels)];
        float spacing = potMoveDelayTimeValue * cells.Length;
        if (cells.Length > 0)
        {
            // Not waited for, so the flight and the waits below run side by side. On a change of
            // step or in the X5 mode, the last flame lands without the pot's catch and its sound.
            StartRoutine(SendFlames(cells, IsUpgrade || Is5xModeStep));
            if (Info.IsRespin)
                yield return WaitForSeconds(spacing + uiPotSizzlingAnimator.ClipLength(ANIM_CLIP_POT_SAVE));
        }
        if (!IsUpgrade)
            yield break;
        // Lets the last flame land first: outside a respin, the second of two flames leaves at
        // 0.12 and lands at 0.72 seconds, and the two waits end at 0.84.
        yield return WaitForSeconds(spacing);
        yield return WaitForSeconds(potSaveDelayTimeValue);
        // Show5xMode sets the step's number itself, so this branch ends without
        // ApplyPotStepUpgrade.
        if (Is5xModeOn)
        {
            Show5xMode();
            yield return OpenTopScreenByState(EffectType.Mode5x);
            ShowJackpots();
            yield break;
        }
        if (currentPotStep != 0)
            basePotUpgradeSFX.Play();
        ApplyPotStepUpgrade();
    }

    /// <summary>Flames fly on while a new level holds the machine.</summary>
    IEnumerator SendFlames(int[] cells, bool isLastSilent)
    {
        // The reels may turn again before the last flame has left.
        Symbol[] shown = [.. reelGroup.ListShown()];
        foreach (int cell in cells)
        {
            // Shown cells count row by row from the top, flames reel by reel from the bottom. With
            // three of each, cell 5 has row 1 and flame 1 + 3 * 2 = 7.
            int row = reelGroup.Row - 1 - cell / reelGroup.Column;
            StartRoutine(SendFlame(sizzlingPotMoveList[row + reelGroup.Column * (cell % reelGroup.Column)], shown[cell], isLastSilent && cell == cells[^1]));
            yield return Wait.Seconds(potMoveDelayTimeValue);
        }
    }

    IEnumerator SendFlame(SceneObject flame, Symbol symbol, bool isSilent)
    {
        flame.SetActive(true);
        baseFlameTrailSFX.Play();
        // If the group is busy by now, the symbol keeps its look, but the flame still flies.
        if (!machineGroup.IsBusy)
        {
            symbol.SetVisual(SymbolVisualType.Etc1, 0);
            symbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Etc1, 0);
        }
        yield return Wait.Seconds(potSaveDelayTimeValue);
        flame.SetActive(false);
        if (isSilent)
            yield break;
        uiPotSizzlingAnimator.SetTrigger("PotSave");
        baseFlameGetSFX.Play();
    }
}
