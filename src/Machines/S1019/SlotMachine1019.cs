/*
 * Runs the client's side of the machine by adding steps around the base class's spin states. When
 * a spin stops, the last record decides between walking the wilds and expanding the merged reels,
 * and only then do the reels go on to stop. Events from the reels end the laser, hide or show the
 * rows outside the window and sound new wilds. The other two parts of the class hold the big
 * symbols and the wilds; all three share the reels, the cabinet's root and the last record.
 */
namespace SlotGame.Machine.S1019;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A laser merges reels into one with big symbols; in free spins wilds walk to the left.</summary>
public sealed partial class SlotMachine1019 : SlotMachine
{
    public const string TRANSITION_INTRO = "Intro", TRANSITION_ISFREE = "IsFree", TRANSITION_TRANCE = "trance";
    /// <summary>
    /// A reel holds 3 hidden rows, 4 in the window and 3 more hidden: indexes 0 to 2, 3 to 6 and 7
    /// to 9.
    /// </summary>
    public const int SUM_SYMBOL_LENGTH = 3, ALL_SYMBOL_LENGTH = 10;

    const float IntroRootY = -11, IntroMusicDelay = 2, CoveredShrinkTime = 0.2f;

    /// <summary>The cabinet.</summary>
    public Transform root;
    public ReelEffect reelEffect;
    public SoundPlayer regularBGM, paylineSFX;

    public Animator introTitleAnimator;
    public float introTitleDuration = 0.5f;
    public SoundPlayer introTitleSound, introTitleSoundReel;
    public float rootMoveDelay = 2, rootMoveDuration = 0.4f;
    public Ease rootMoveEase = Ease.InOutCirc;
    [Plays(TRANSITION_INTRO)] public Animator bgAnimator, topAnimator;
    public Animator bgMoveAnimator;

    public float hideDuration = 0.2f, showDuration = 0.2f;
    public Ease hideEase = Ease.OutExpo, showEase = Ease.OutExpo;
    public Vector3 subSymbolHideScale = Vector3.Zero;
    public SoundPlayer reelAcc1, reelAcc2;

    Vector3 rootPosition;
    /// <summary>
    /// The anticipation sound that was started last, kept so that ReelEffectDisappear stops the
    /// right one.
    /// </summary>
    SoundPlayer? currentReelAccSFX;
    bool introComplete;

    /// <summary>The last record is that of a free spin.</summary>
    bool IsWalking => Info.IsFreespin && !Info.IsFreespinStart || Info.IsFreespinEnd;

    public override void StopSpin(SpinData spinData)
    {
        base.StopSpin(spinData);
        UpdateVariableSymbols(reelGroup);
    }

    public override IEnumerator HitSymbols(float delayTime)
    {
        // This method is no iterator, so the sound starts at the call and not when the routine
        // takes its first step.
        paylineSFX.Play();
        return base.HitSymbols(delayTime);
    }

    /// <summary>For the change to regular spins.</summary>
    public void PlayRegularBGM() => regularBGM.PlayWithDelay(introComplete ? 0 : IntroMusicDelay);

    /// <summary>For the anticipation's event.</summary>
    public void ReelEffectAppear((int presetIndex, int reelIndex, BaseReel reel) effect)
    {
        // Level 0 has a sound of its own and all higher levels share the other. The preset's level
        // also sets how long it plays.
        int level = reelEffect.GetLevelIndex(effect.presetIndex);
        currentReelAccSFX = level != 0 ? reelAcc2 : reelAcc1;
        currentReelAccSFX.PlayWithDuration(reelEffect.GetPreset(effect.presetIndex).GetLevelDuration(level));
    }

    public void ReelEffectDisappear()
    {
        currentReelAccSFX?.Stop();
        currentReelAccSFX = null;
    }

    protected override void Awake()
    {
        base.Awake();
        introTitleAnimator.SceneObject.SetActive(false);
        // Has to be kept before the cabinet is moved out of place, as Intro brings it back to
        // here.
        rootPosition = root.LocalPosition;
        root.LocalPosition = rootPosition with { Y = IntroRootY };
    }

    /// <summary>
    /// On five reels a pair may start at reel 3, since 3 + 2 = 5, but not at reel 4. The code for
    /// big symbols looks up the merged reels without a check of its own.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) =>
        Sheet1019.BigSize.In(spinData?.extras) is (2 or 3) and long size && Sheet1019.BigReel.In(spinData?.extras) + size > reelGroup.Column
            ? "a big symbol beyond the last reel"
            : base.FindFault(spinData);

    protected override IEnumerator EnterState()
    {
        reelGroup.OnStateStart.Add(OnReelStateStart);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        // Creates the maker that RestoreBigSymbols needs.
        SetupBigSymbols();
        RestoreBigSymbols();
        // A duration of 0 hides the outer rows at once. Restored big symbols have to be in place
        // by now, because they are recognised by id and left out.
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            ChangeSubSymbols(info.reel, 0, subSymbolHideScale, hideEase, true, true);
        // A player who comes back during free spins gets the wilds here, since FreespinStartState
        // runs only at their beginning.
        if (Info.IsFreespin)
            StartWalkingWilds();
        yield return Intro();
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        wlkWildInfoList.ForEach(wild => wild.symbol.SetVisual(SymbolVisualType.Sticky, 0));
        // With 0 merged reels the condition holds for every line, so all separators come back on.
        ShowReelLines(0);
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinStopState()
    {
        if (IsWalking)
            WalkOff();
        // Runs to its end before the base stops the reels. The spin that starts free spins doesn't
        // count as walking and goes to Expand, which ends at once because the server never merges
        // reels in such a spin.
        yield return IsWalking ? Walk() : Expand();
        yield return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        if (bigMaker.IsActivated())
            StopBigSymbol();
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultEndState()
    {
        yield return base.ResultEndState();
        // New wilds stick only now, when the result has been shown on the reels' own symbols.
        // Outside free spins the cells are dropped, and the list is emptied either way so that
        // none carries over to the next spin.
        if (Info.IsFreespin)
            reservedWalkingWildPosList.ForEach(AddWalkingWild);
        reservedWalkingWildPosList.Clear();
    }

    protected override IEnumerator ScatterState()
    {
        // The substitute is registered globally, so it has to be removed again or later hits of
        // the wild would keep this look.
        Symbol.AddSubstituteVisualAtGlobal(SYMBOL_ID_WILD, SymbolVisualType.Hit, 0, SymbolVisualType.Etc2, 0);
        yield return base.ScatterState();
        Symbol.RemoveSubstituteVisualAtGlobal(SYMBOL_ID_WILD, SymbolVisualType.Hit, 0);
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        SetBackground(true);
        StartWalkingWilds();
    }

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        SetBackground(false);
        // Comes after the base's state, so the wilds stay in place until that has finished.
        StopWalkingWilds();
    }

    IEnumerator Intro()
    {
        // Until this is true again, PlayRegularBGM holds the music back by IntroMusicDelay.
        introComplete = false;
        SetBackground(Info.IsFreespin);
        introTitleAnimator.SceneObject.SetActive(true);
        introTitleSound.Play();
        // The tween runs alongside the title. With the defaults it starts after 2 seconds and ends
        // at 2.4, so the yield below waits about 1.9 seconds more after the 0.5 of the title.
        Tween rise = root.TweenLocalMove(rootPosition, rootMoveDuration).SetDelay(rootMoveDelay).SetEase(rootMoveEase);
        topAnimator.SetTrigger(TRANSITION_INTRO);
        yield return Wait.Seconds(introTitleDuration);
        introTitleSoundReel.Play();
        bgAnimator.SetTrigger(TRANSITION_INTRO);
        yield return rise;
        introComplete = true;
    }

    void SetBackground(bool isFree)
    {
        bgAnimator.SetBool(TRANSITION_ISFREE, isFree);
        bgMoveAnimator.SetBool(TRANSITION_TRANCE, isFree);
    }

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        BaseReel reel = change.reel;
        // Only the upper hidden rows are shown for the spin; Bounce hides both ends again.
        if (change.state == ReelState.Wind)
            ChangeSubSymbols(reel, showDuration, Vector3.One, showEase, true, false);
        else if (change.state == ReelState.Slowdown)
            EndExpansion(change.reelIndex);
        if (change.state != ReelState.Bounce)
            return;
        // A symbol that comes to rest under a sticky wild would show around it, so it shrinks
        // away.
        for (int row = 0; row < reel.mainSymbolsLength; row++)
            if (reel.IsStickyMainSymbol(row))
                reel.GetMainSymbol(row).Transform.TweenScale(Vector3.Zero, CoveredShrinkTime);
        ChangeSubSymbols(reel, hideDuration, subSymbolHideScale, hideEase, true, true);
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown || !IsWalking)
            return;
        // A walking id that isn't sticky is a wild that has just landed. Those that walked here
        // make no sound.
        for (int row = 0; row < change.reel.mainSymbolsLength; row++)
            if (change.reel.GetMainSymbol(row).id == SYMBOL_ID_WALKING && !change.reel.IsStickyMainSymbol(row))
                walkingWildAppearSFX.Play();
    }

    /// <summary>Scales the hidden rows of a reel. Big symbols reach into the window from there, and stay as they are.</summary>
    void ChangeSubSymbols(BaseReel reel, float duration, Vector3 scale, Ease ease, bool top, bool bottom)
    {
        for (int i = 0; i < ALL_SYMBOL_LENGTH; i++)
        {
            Symbol symbol = reel.GetSymbol(i);
            bool isMeant = bottom && i < SUM_SYMBOL_LENGTH || top && i >= ALL_SYMBOL_LENGTH - SUM_SYMBOL_LENGTH;
            if (!isMeant || IsBig(symbol))
                continue;
            // Showing and hiding can follow each other closely, and an older tween would pull the
            // scale the other way.
            Tweens.Kill(symbol.Transform);
            if (duration > 0)
                symbol.Transform.TweenScale(scale, duration).SetEase(ease);
            else
                symbol.Transform.LocalScale = scale;
        }
    }
}
