/*
 * Runs the machine on screen as a chain of states, adding the kitchen, the walking wilds, the chef
 * and the intro to the general slot machine. ResultStartState compares each new record with the
 * counts shown so far and raises a flag for a bonus spin or a wild. HitState lights the shelf by
 * these flags, GetStateBeforeEnd makes a detour to cook a bonus spin, and SpinStopState makes one
 * for the wilds of the next free spin. BeforeOpeningResult clears what the free spins left behind.
 */
namespace SlotGame.Machine.S1014;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>A chef cooks four ingredients into a bonus spin, and in free spins into a walking wild.</summary>
public sealed partial class SlotMachine1014 : SlotMachine
{
    public const string POPUP_FREESPIN = "FreespinPopup";
    public const string CHEF_ANIM_IDLE1 = "idle1", CHEF_ANIM_IDLE2 = "idle2", CHEF_ANIM_IDLE3 = "idle3";
    public const string CHEF_ANIM_HIT = "hit", CHEF_ANIM_WALKING_WLD = "free", CHEF_ANIM_SCATTER = "bonus";

    /// <summary>
    /// NextState finds a state by its name, so these must be spelled like the methods.
    /// </summary>
    const string STATE_INCREASE_BONUS = "IncreaseBonusState", STATE_WALKING_WILD = "WalkingWildState";
    const float PopupDimming = 0.8f;

    public float introStartDelay = 0.5f;
    public float introDuratoinTime = 4.5f;
    public float introFadeOutTime = 0.3f;
    public CanvasGroup intro;

    [Plays(CHEF_ANIM_IDLE1, CHEF_ANIM_IDLE2, CHEF_ANIM_IDLE3, CHEF_ANIM_HIT, CHEF_ANIM_WALKING_WLD, CHEF_ANIM_SCATTER)]
    public SkeletonPlayback chef;
    public SoundPlayer freeSFX;

    ChefMix1014 chefMix = null!;

    protected override IEnumerable<string> OwnPopups => [POPUP_FREESPIN];

    /// <summary>
    /// The base check goes first and is relied on to report a missing record, as the extras are
    /// read from it next. A spin must bring its extras, while entering and betting may come
    /// without.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? Sheet1014.FindExtrasFault(spinData!.extras);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? FindFaultIfAny(enterData.extras);

    protected override string? FindFault(BetData betData) => base.FindFault(betData) ?? FindFaultIfAny(betData.extras);

    protected override void Awake()
    {
        base.Awake();
        // PlayChef needs this component, so it is made before any state can play the chef.
        chefMix = chef.SceneObject.AddComponent<ChefMix1014>();
        OnTotalBetChange.Add(OnTotalBetChangeHandler);
    }

    protected override IEnumerator EnterState()
    {
        reelGroup.OnSymbolVisualActivationEvent.Add(OnSymbolVisualActivationEvent);
        // The table is restored before the intro, so that it is ready when the picture fades.
        RestoreKitchen();
        if (Info.IsFreespin)
            RestoreWalkingWilds();
        yield return Intro();
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        isBonusCountIncrease = false;
        PlayChef(Chance.Pick<string>([CHEF_ANIM_IDLE1, CHEF_ANIM_IDLE2, CHEF_ANIM_IDLE3]), true);
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        foreach (WalkingWildInfo wild in walkingWildList)
            wild.symbol.SetVisual(SymbolVisualType.Idle, 0);
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinStopState()
    {
        // The count is asked and not the list, because a wild won in the last spin is not in the
        // list yet.
        if (walkingWildCount >= 1)
            NextState(STATE_WALKING_WILD);
        else
            yield return base.SpinStopState();
    }

    protected override IEnumerator ResultStartState()
    {
        // Paid spins, the one that starts free spins among them, can raise the bonus count. All
        // others belong to the free spins, where a meal brings a wild.
        if (Info.IsFreespinStart || !Info.IsFreespin && !Info.IsFreespinEnd)
        {
            // The comparison needs the old count, so the new one is stored after it. With 2 shown
            // and 3 in the record, the flag goes up.
            isBonusCountIncrease |= Sheet1014.BonusSpins.In(Info.extras) > bonusCount;
            bonusCount = Sheet1014.BonusSpins.In(Info.extras);
        }
        else
        {
            isWalkingWildCountIncrease |= Sheet1014.WalkerCount.In(Info.extras) > walkingWildCount;
            walkingWildCount = Sheet1014.WalkerCount.In(Info.extras);
        }
        yield return base.ResultStartState();
    }

    protected override IEnumerator HitState()
    {
        // Either flag means that a meal is complete, so all four ingredients are shown although
        // the record's shelf is already empty.
        UpdateIngredientWithExtras(isBonusCountIncrease || isWalkingWildCountIncrease);
        PlayChef(CHEF_ANIM_HIT, true);
        yield return base.HitState();
    }

    protected override IEnumerator ScatterState()
    {
        PlayChef(CHEF_ANIM_SCATTER, true);
        yield return base.ScatterState();
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        // Set after the base state has run, so the panel changes once the start of the free spins
        // has been shown.
        SetBonus(bonusCount, true);
    }

    protected override IEnumerator OpenFreespinPopup()
    {
        freeSFX.Play();
        yield return WaitForClose(OpenOwnPopup<FreespinPopup1014>(POPUP_FREESPIN, popup =>
            popup.Initialize((int)bonusCount, Info.FreespinTotalCount, EnableAutoClose, useVibrate, true), PopupDimming));
    }

    protected override void BeforeOpeningResult()
    {
        base.BeforeOpeningResult();
        // The list refers to the symbols removed here, so it is emptied along with them. Count and
        // flag go back too, or the next spin would turn to WalkingWildState.
        reelGroupHelper.RemoveAllStickySymbols();
        walkingWildList.Clear();
        walkingWildCount = 0;
        isWalkingWildCountIncrease = false;

        // The bonus spins have been played.
        bonusCount = Sheet1014.BonusSpins.In(Info.extras);
        SetBonus(bonusCount, false);
    }

    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart)
    {
        if (!isBonusCountIncrease)
            return base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);
        // Lowered before the detour, so that the next question gets the base's answer and the meal
        // is not cooked twice.
        isBonusCountIncrease = false;
        return STATE_INCREASE_BONUS;
    }

    static string? FindFaultIfAny(long[]? extras) => extras is { Length: > 0 } ? Sheet1014.FindExtrasFault(extras) : null;

    void PlayChef(string anim, bool loop) => chefMix.Play(chef, anim, loop);

    IEnumerator Intro()
    {
        intro.SceneObject.SetActive(true);
        yield return Wait.Seconds(introStartDelay);
        // Waits frame by frame until the time is up, or until a touch or a left click cuts it
        // short.
        for (float time = 0; time < introDuratoinTime && Input.Touches.Count == 0 && !Input.IsDown(MouseButton.Left); time += Clock.Delta)
            yield return null;
        yield return intro.TweenFade(0, introFadeOutTime).SetEase(Ease.Linear);
        intro.SceneObject.SetActive(false);
    }
}
