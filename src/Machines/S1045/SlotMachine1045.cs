/*
 * Ties the flow of the multiplier machine to a gauge, megaBonus, whose step and stage arrive in
 * the extras of a result. The overrides add their part around the base states: entering restores
 * the gauge and the pot's backdrop, and the title updates the gauge and shows the average bet. The
 * end of the free spins takes that bet back before the gauge climbs.
 */
namespace SlotGame.Machine.S1045;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Every series of free spins lights a step of a gauge, and the one that ends a stage is longer and richer.</summary>
public sealed class SlotMachine1045 : MultiplierReelMachine
{
    const int EXTRA_INDEX_EPIC_STEP = 3, EXTRA_INDEX_EPIC_CLEAR_COUNT = 4, AverageBetIndex = 7;

    public SlotUI1045 slotUI;
    public MegaBonus1045 megaBonus;

    /// <summary>Behind the pot, by what it will bring: ordinary, mega or epic free spins.</summary>
    [Authored(Min = 3)] public SceneObject[] potStepBG = [];

    /// <summary>How long a result waits for the pot: when coins fall in, and when it rises.</summary>
    public float potAppearTime = 0.3f;
    public float potUpgradeDelayTime = 0.8f;
    [Authored(Min = 3)] public SoundPlayer[] freeIntro_title_Sound = [];
    public SoundPlayer freeExtraDelMoveSound;

    protected override FreeRespinDisplay Display => slotUI;

    protected override int EXTRA_INDEX_POT_STATE => 5;

    int EpicStep => (int)Info.GetExtraValue(EXTRA_INDEX_EPIC_STEP);

    int EpicClearCount => (int)Info.GetExtraValue(EXTRA_INDEX_EPIC_CLEAR_COUNT);

    protected override IEnumerator EnterState()
    {
        // Index 4 lies above index 3, so this one check covers both values; without them the gauge
        // starts at zero.
        bool hasGauge = Info.IsValidExtra(EXTRA_INDEX_EPIC_CLEAR_COUNT);
        megaBonus.OnEnter(hasGauge ? EpicClearCount : 0, hasGauge ? EpicStep : 0);
        // Asks megaBonus for its next step, so OnEnter has to come first.
        SetPotStepBG();
        if (Info.IsFreespin)
            ShowAverageBet(Info.extras.ElementAtOrDefault(AverageBetIndex));
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        if (CurrentReelMode == ReelMode.Free)
        {
            flexibleAnimator.SetBool(FREE_MULTI_TRIGGER, false);
            slotUI.OffFreeMultiple();
        }
        yield return base.SpinStartState();
    }

    protected override IEnumerator BeforeTitle()
    {
        yield return megaBonus.UpdateStep(0, EpicStep);
        // An index outside the list gives null, and no sound plays.
        freeIntro_title_Sound.ElementAtOrDefault(slotUI.GetTitleIndex(Info.FreespinTotalCount))?.Play();
        ShowAverageBet(Info.extras.ElementAtOrDefault(AverageBetIndex));
    }

    protected override void OnClearingMoves() => freeExtraDelMoveSound.Play();

    protected override IEnumerator FreespinEndState()
    {
        ShowFreeResult();
        yield return WaitForSeconds(freeToResultTime);
        yield return base.FreespinEndState();
        ShowAverageBet(0);
        SetPotStepBG();
        yield return ReturnToNormal();
        // The gauge and its lock are restored after the normal view is back, and UpgradeStep comes
        // later still, so that it climbs from the restored step.
        megaBonus.RestoreStep();
        slotUI.RestoreLockFreespinEnd();
        yield return PlayResetCoins();
        yield return megaBonus.UpgradeStep(EpicClearCount, EpicStep);
        slotUI.OffFreeResult();
    }

    protected override IEnumerator ResultEndState()
    {
        // No wait in free spins or without a pot state; otherwise 0.8 seconds for Upgade and 0.3
        // for the others, unless the scene sets other times.
        if (CurrentReelMode == ReelMode.Regular && potState != PotState.None)
            yield return WaitForSeconds(potState == PotState.Upgade ? potUpgradeDelayTime : potAppearTime);
        yield return base.ResultEndState();
    }

    void SetPotStepBG()
    {
        // Switches each backdrop, so one at most stays on; a step beyond the list turns them all
        // off.
        for (int i = 0; i < potStepBG.Length; i++)
            potStepBG[i].SetActive(i == megaBonus.GetNexStep());
    }

    /// <param name="bet">0 for the chosen one.</param>
    void ShowAverageBet(long bet)
    {
        // Extras that are too short give 0 through ElementAtOrDefault, and so end up here as null,
        // the chosen bet.
        Info.SetAverageTotalBet(bet > 0 ? bet : null);
        DispatchChangeAverageBet(Info.CurrentAverageTotalBet);
    }
}
