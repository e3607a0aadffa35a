/*
 * Adds the collecting of golden buffalos to the states of SlotMachine. EnterState calls Initialize
 * before the base state, since the later ones need the gauge, the pool and the reels' height that
 * it prepares. SpinEndState and FreespinStartState play their own show and then hand on to the
 * base, while FreespinEndState also has work left after it. The count comes in the extras, is
 * checked by FindFault and read through GoldenCount.
 */
namespace SlotGame.Machine.S1021;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Free spins collect golden buffalos, which turn the other animals into buffalos, one kind after the other.</summary>
public sealed partial class SlotMachine1021 : SlotMachine
{
    const int PreparedEffects = 5;

    public float freespinEndDelayTime = 0.6f;
    public string goldenBuffaloSymbolID = "";
    public string buffaloSymbolID = "";

    /// <summary>What stands above and below the rows of buffalos in the intro.</summary>
    public string subSymbolID = "";
    public CanvasGroup buyFeatureRoot;
    public SoundPlayer buffalo_win_sound;
    public SoundPlayer regularBGM;
    public SoundPlayer spinStopSound;
    public float spinStopDelayNormal = 0.35f;
    public float spinStopDelayFree = 0.4f;
    /// <summary>
    /// Place of the count in the extras: 0, the same as the sheet's Collected slot.
    /// </summary>
    public int EXTRA_COUNT_GOLDEN_BUFFALO;

    bool hitBuffaloSoundPlay;

    /// <summary>
    /// FindCountFault accepts 0 to int.MaxValue, so the cast loses nothing of an accepted count.
    /// </summary>
    int GoldenCount => (int)Info.GetExtraValue(EXTRA_COUNT_GOLDEN_BUFFALO);

    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? FindCountFault(spinData!.extras);

    /// <summary>
    /// Unlike a spin, entering may bring null or empty extras; RestoreFreeSpin then leaves the
    /// gauge as it is.
    /// </summary>
    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? (enterData.extras is { Length: > 0 } ? FindCountFault(enterData.extras) : null);

    protected override IEnumerator EnterState()
    {
        Initialize();
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        reelGroup.intervalType = Info.IsFreespin ? ReelGroup.IntervalType.Extra1 : ReelGroup.IntervalType.Default;
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        hitBuffaloSoundPlay = false;
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinEndState()
    {
        if (CurrentReelMode == ReelMode.Free)
        {
            // Golden buffalos are collected first, because the panel they fill has to be announced
            // before its animals turn.
            yield return GoldenBuffaloEntrance();
            yield return ChangeBuffaloSymbol();
        }
        yield return base.SpinEndState();
    }

    protected override IEnumerator FreespinStartState()
    {
        spinStopSound.delay = spinStopDelayFree;
        yield return FreespinIntro(isInitial: false);
        yield return base.FreespinStartState();
    }

    protected override IEnumerator FreespinEndState()
    {
        ShowShop(true);
        spinStopSound.delay = spinStopDelayNormal;
        yield return Wait.Seconds(freespinEndDelayTime);
        yield return FreespinOutro();
        yield return base.FreespinEndState();
        // Comes last, so the grid of the last free spin stays on the reels until the base state
        // has ended.
        RestoreSymbols();
    }

    /// <summary>
    /// Null extras fail too, as a comparison with a missing length is false. A count of 12 passes;
    /// -1 and 3000000000 are reported.
    /// </summary>
    string? FindCountFault(long[]? extras) =>
        extras?.Length > EXTRA_COUNT_GOLDEN_BUFFALO && extras[EXTRA_COUNT_GOLDEN_BUFFALO] is >= 0 and <= int.MaxValue ? null : "no count of golden buffalos";

    void Initialize()
    {
        goldenCollect.SceneObject.SetActive(false);
        goldenCollectAnimator = goldenCollect.GetComponent<Animator>()!;
        goldenCollect.Initialize();
        collectFeatureAnimator = collectFeaturePopup.GetComponent<Animator>()!;
        enchantEffectOP = enchantEffectReference.PoolOfCopies(enchantEffectPool, PreparedEffects);

        // Free spins that are won but not begun have their gauge too.
        ChangeEnvReelMove(Info.IsFreespin ? ReelMode.Free : CurrentReelMode);
        freeBuffaloIntro.SetActive(false);
        // For a returning player FreespinIntro may have begun by now, but it moves the reels
        // sideways, so this is still their resting height.
        reelGroupDefaultPosY = reelGroup.Transform.Position.Y;
        lineTrail.SetActive(false);
        paylinesHelper.OnPaylineDrawAllEvent.Add(OnPaylineDrawAllEvent);

        // The herd is golden only until free spins begin.
        GetComponentInChildren<FeatureLook>()?.onCovered.Add(() => reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle));
    }

    void ChangeEnvReelMove(ReelMode reelMode)
    {
        if (reelMode == ReelMode.Free)
            StartRoutine(FreespinIntro(isInitial: true));
        else
            cabinetLeftAnimation.SetAnimation(0, Idle, true);
        spinStopSound.delay = reelMode == ReelMode.Free ? spinStopDelayFree : spinStopDelayNormal;
    }

    void ShowShop(bool isShown)
    {
        // The shop stays active when unseen, so its touches have to be switched off as well.
        buyFeatureRoot.alpha = isShown ? 1 : 0;
        buyFeatureRoot.blocksTouches = isShown;
    }

    void OnPaylineDrawAllEvent()
    {
        if (hitBuffaloSoundPlay || Info.SpinResult.IsBigWin())
            return;
        // Positions are listed by column. A win over three columns has no entry for the fourth, so
        // a buffalo there gives null and counts as not hit.
        hitBuffaloSoundPlay = CellsOf(buffaloSymbolID).Any(cell => Info.SpinResult.Wins.Any(win => win.hitSymbolPositions.ElementAtOrDefault(cell.Column)?.Contains(cell.Row) ?? false));
        if (hitBuffaloSoundPlay)
            buffalo_win_sound.Play();
    }

    ReelCell[] CellsOf(string id) => [.. ReelCell.AllOf(reelGroup).Where(cell => cell.Landed.id == id)];
}
