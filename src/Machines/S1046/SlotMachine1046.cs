/*
 * Holds the main flow of the machine: entry, the states of a spin, forced stops and skipped
 * results, each adding its part around the base class. EnterState reads the extras first, because
 * the displays are filled from the fields that UpdateQuestInfo and UpdateHuntingBonusInfoList set.
 * In a spin the jackpot reel starts ahead of the base state, isJackpotWin is set before the stop,
 * and a sign may play before the reels halt. isForceStop carries a forced stop into the waits of
 * that sign.
 */
namespace SlotGame.Machine.S1046;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A quest of chapters, a hunt in the centre cell of free spins, and a reel of jackpots beside the others.</summary>
public sealed partial class SlotMachine1046 : SlotMachine
{
    /// <summary>
    /// Places in the extras: jackpot symbols at 0 to 2, the chapter at 3, the step at 4 and the
    /// enemies' bonuses at 5 to 8. The ranges must not overlap.
    /// </summary>
    public const int EXTRA_JACKPOT_SYMBOL_INDEX = 0, EXTRA_JACKPOT_SYMBOL_COUNT = 3, EXTRA_QUEST_CHAPTER_INDEX = 3, EXTRA_QUEST_STEP_INDEX = 4;
    public const int EXTRA_QUEST_ENEMIES_BONUS_INDEX = 5, EXTRA_QUEST_ENEMIES_BONUS_COUNT = 4;
    public const int WINSOUND_NORMAL_INDEX = 0, WINSOUND_FREE_INDEX = 1;
    public const string POPUP_FREE_1046 = "FreeSpinPopup1046", POPUP_FREE_BONUS_1046 = "BonusFreeSpinPopup1046", POPUP_FREE_BONUS_EFFECT_1046 = "BonusFreeSpinEffectPopup1046";
    public const string POPUP_EXTRAS_1046 = "ExtraSpinPopup1046", POPUP_RESULT_WIN_1046 = "ResultWinPopup1046", POPUP_JACKPOT_1046 = "JackpotPopup1046";
    public const string POPUP_QUESTMAP_1046 = "QuestMapPopup1046", POPUP_FREEINTRO_1046 = "FreeGameIntroPopup1046";
    public const string ANIM_HASH_BG_NORMAL = "normal", ANIM_HASH_BG_FREE = "free";

    [Plays(ANIM_HASH_BG_NORMAL, ANIM_HASH_BG_FREE)] public Animator bgAnimator;
    public SceneObject reelBgRegular;
    public SceneObject reelBgFree;
    public SoundPlayer normalBGM;
    public SoundPlayer freeBGM;

    /// <summary>
    /// Set by ForceStop, cleared in SpinStopState. While it is true, the waits of a sign end at
    /// once.
    /// </summary>
    bool isForceStop;

    public override void StartSpin()
    {
        if (jackpotReelGroup.IsBusy)
            jackpotReelGroup.ignoreInterval = true;
        base.StartSpin();
    }

    public override void ForceStop()
    {
        // Set before the base call, so that code run by that call already sees it.
        isForceStop = true;
        base.ForceStop();
        jackpotReelGroup.ignoreInterval = true;
        jackpotReel.SetTimeSpeedRate(forceStopReelTimeRate);
        StopShake(TargetType.Machine);
        StopShake(TargetType.JackpotReel);
        HideJackpotReelEffect();
    }

    public override void SkipResult()
    {
        base.SkipResult();
        StopShake(TargetType.JackpotReel);
        enemiesHitSFX.Stop();
        herculesHitSFX.Stop();
    }

    protected override IEnumerable<string> OwnPopups =>
    [
        POPUP_FREE_1046, POPUP_FREE_BONUS_1046, POPUP_FREE_BONUS_EFFECT_1046, POPUP_EXTRAS_1046,
        POPUP_RESULT_WIN_1046, POPUP_JACKPOT_1046, POPUP_QUESTMAP_1046, POPUP_FREEINTRO_1046,
    ];

    /// <summary>
    /// The base check comes first and has to report missing data itself, as spinData! relies on it.
    /// Null extras fail the length pattern just as short ones do; with the step at index 4, five
    /// entries are the least accepted. Then each id in the jackpot column must be known to the
    /// reel's symbol pool.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? spinData!.extras switch
    {
        not { Length: > EXTRA_QUEST_STEP_INDEX } => "too few extras",
        var extras when !Sheet1046.Column.AllIn(extras).All(id => jackpotReel.symbolPool.GetAllID().Contains($"{id}")) => "an unknown symbol on the jackpot reel",
        _ => null,
    };

    protected override IEnumerator EnterState()
    {
        // These two come before ShowDisplaysOf, which reads the quest position and, in free spins,
        // huntingBonusList.
        UpdateQuestInfo();
        UpdateHuntingBonusInfoList(false);
        SetupJackpotReel();
        questHUD.onQuestMapOpen.Add(() => OpenQuestMap());
        HideSpinSignEffects();
        bigwinAfterSignEffect.effect.SetActive(false);
        bonusFreeGameSighEffect.effect.SetActive(false);
        (Info.IsFreespin ? freeBGM : normalBGM).Play();
        winSoundPlayer?.SelectJukeBox(Info.IsFreespin ? WINSOUND_FREE_INDEX : WINSOUND_NORMAL_INDEX);
        benefitJackpotHUD.onValueChanged.Add(change => OnBenefitJackpotValueChanged(change.jackpotIndex, change.isOn, change.isFirstUpdate));
        reelGroup.GetReel(ZoneReel)!.OnStateStart.Add(OnZoneReelStateStart);
        herculerAttackEffect.SetActive(false);
        ShowDisplaysOf(Info.IsFreespin ? ReelMode.Free : ReelMode.Regular);
        if (Info.IsFreespin)
        {
            UpdateTrialBet();
            PlaceHuntingZone();
            huntingZone.ShowImmediately();
        }
        else
        {
            huntingZone.HideImmediately();
        }
        for (int i = 0; i < jackpotSymbols.Length; i++)
            SetJackpotSymbol(i, benefitJackpotHUD.IsOn(i));
        // The method is no iterator: the setup above runs in full at the call, before the first
        // step of the base routine.
        return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        alwaysInitWinCoinsDispatch = false;
        if (huntingZone.SceneObject.ActiveSelf)
            huntingZone.ShowImmediately();
        StartJackpotReel();
        return base.SpinStartState();
    }

    protected override IEnumerator SpinPreStopState()
    {
        // Kept for ChooseSpinSignEffect, which SpinStopState calls.
        isJackpotWin = Info.SpinResult.IsJackpot();
        return base.SpinPreStopState();
    }

    protected override IEnumerator SpinStopState()
    {
        UpdateHuntingBonusInfoList(Info.IsFreespinStart && Info.FreespinCurrentCount == 0);
        SignEffectInfo? sign = ChooseSpinSignEffect();
        // Cleared just before the sign, so a stop forced earlier in the spin doesn't shorten it,
        // while one forced during the sign does.
        isForceStop = false;
        if (sign is not null)
            yield return ShowSpinSignEffect(sign);
        // Told to stop before the base reels and awaited after them, so the state lasts until both
        // have finished.
        StopJackpotReel();
        yield return base.SpinStopState();
        yield return WaitForJackpotReel();
    }

    protected override IEnumerator SpinEndState()
    {
        if (Info.IsExtraSpin || Info.IsFreespinStart)
            foreach (Symbol scatter in reelGroup.ListShown().Where(symbol => symbol.isScatter))
                scatter.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Etc2, 0);
        return base.SpinEndState();
    }

    /// <summary>The road belongs to the base game, the enemies to free spins.</summary>
    void ShowDisplaysOf(ReelMode mode)
    {
        bool isFree = mode == ReelMode.Free;
        SetBackground(mode);
        questHUD.SceneObject.SetActive(!isFree);
        questHUD.SetChapter(currentChapter, currentStep);
        enemiesHUD.SceneObject.SetActive(isFree);
        // The HUD's count drives the loop, so huntingBonusList needs at least as many entries. For
        // regular reels the condition is false at once and no coin value is written.
        for (int i = 0; isFree && i < enemiesHUD.GetCount(); i++)
            enemiesHUD.SetCoinValue(i, huntingBonusList[i].current, 0);
    }

    void SetBackground(ReelMode mode)
    {
        bgAnimator.SetTrigger(mode == ReelMode.Free ? ANIM_HASH_BG_FREE : ANIM_HASH_BG_NORMAL);
        reelBgFree.SetActive(mode == ReelMode.Free);
        // Tested against Free, so that any other mode gets the regular background.
        reelBgRegular.SetActive(mode != ReelMode.Free);
    }
}
