/*
 * Steers the machine around the piper. After a spin GetStateBeforeEnd leads to PiperBonusState if
 * he is in view; that state pays the ordinary hits, plays his effect and the bonus, and moves on
 * to the bingo, the wilds or the free spins. The bingo and the wilds both leave through
 * FindStateAfterFeature. While isPiperState is set, ResultEndState runs EndPiperSpin, which pays
 * what is still owed and returns to idle.
 */
namespace SlotGame.Machine.S1024;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A tall piper on the last reel, whose wheel leads to one of three features. Times are in seconds.</summary>
public sealed partial class SlotMachine1024 : SlotMachine
{
    /// <summary>
    /// Each value is spelled like the coroutine that plays the state, so keep the two alike when
    /// renaming.
    /// </summary>
    const string PIPER_BONUS_STATE = "PiperBonusState", WILD_SPLASH_STATE = "WildSplashState", BINGO_STATE_START = "BingoStateStart", BINGO_STATE_END = "BingoStateEnd";
    const int SCATTER_REEL_INDEX = Sheet1024.PiperReel, SCATTER_MAINSYMBOL_EDGE_INDEX = 0, MostExtrasWithoutLink = 4;
    const float ResultEndTime = 0.1f;

    public SceneObject scatterHitEffect;
    public SceneObject[] scatterParticles = [];
    public float scatterHitEffectTime = 1.3f;
    public string scatterSymbolID = "11", emptySymbolID = "100";
    public PiperBonus1024 piperBonus;
    public MouseSkeletonControl1024 mouseSkeleton;
    /// <summary>Long enough for the mouse to be back.</summary>
    public float featureEndDelayTime = 1.1f;
    /// <summary>The machine's name, and the signs that take its place with a feature's sum.</summary>
    public SceneObject title, splashSign, bingoSign;
    public SoundPlayer bgmRegular, bgmFreeWild, bgmLink;
    public SoundPlayer scatterWinSound;

    FeatureKind featureKind;
    /// <summary>
    /// The first lasts from PiperBonusState until EndPiperSpin; the second from GetStateBeforeEnd
    /// until the next spin starts, and releases the mouse's waiting routine.
    /// </summary>
    bool isPiperState, isStateBeforeEnd;
    /// <summary>
    /// Coins of this spin that were paid before the bonus, which EndPiperSpin subtracts so that
    /// they aren't paid twice.
    /// </summary>
    long earnedBeforePiper;

    BaseReel PiperReel => reelGroup.GetReel(SCATTER_REEL_INDEX)!;

    /// <summary>
    /// Only main row 0 is asked, so the piper's symbol in another row alone doesn't start the
    /// bonus.
    /// </summary>
    bool IsPiperInView => PiperReel.GetMainSymbol(SCATTER_MAINSYMBOL_EDGE_INDEX).id == scatterSymbolID;

    bool IsFree => CurrentReelMode == ReelMode.Free;

    /// <summary>The music outside the bingo.</summary>
    SoundPlayer ReelBgm => IsFree ? bgmFreeWild : bgmRegular;

    public void OnClickBtn_Pull()
    {
        // The bonus is active only while PiperBonusState runs it, so a click at another time does
        // nothing.
        if (piperBonus.SceneObject.ActiveInHierarchy)
            piperBonus.OnClickBtn_Pull();
    }

    /// <summary>
    /// The extras are checked only if the base class finds no fault, and reading them relies on it
    /// to report a missing spin.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? Sheet1024.FindFault(spinData!.extras);

    protected override IEnumerator EnterState()
    {
        isPiperState = false;
        ChangeEnvReelMove();
        particleCoin.Stop();
        SceneObject[] hidden = [piperBonus.SceneObject, scatterAccDown, scatterAccUp, bingoResultLineTrailParticle, linkFeature.SceneObject];
        Array.ForEach(hidden, part => part.SetActive(false));
        ShowHitEffect(false);
        // Done before the base class enters, so that the reel events are heard and the normal stop
        // interval is stored before a spin can change it.
        SetupAnticipation();
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        isStateBeforeEnd = false;
        ShowSign(null);
        yield return base.SpinStartState();
        StartAnticipation();
    }

    protected override IEnumerator SpinEndState()
    {
        if (Sheet1024.NudgeSteps.In(Info.extras) > 0)
            yield return Wait.Seconds(nudgeAppearDelayTime);
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultEndState() => isPiperState ? EndPiperSpin() : base.ResultEndState();

    protected override IEnumerator HitState()
    {
        if (IsPiperInView)
            yield return Wait.Seconds(scatterAppearEndDelay);
        yield return base.HitState();
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        bgmFreeWild.Play();
    }

    /// <summary>Spins that are added to running ones are announced as such.</summary>
    protected override IEnumerator OpenFreespinPopup() => Info.IsExtraSpin ? OpenExtraSpinPopup() : base.OpenFreespinPopup();

    protected override IEnumerator FreespinEndState()
    {
        mouseSkeleton.FeatureEnd(ReelMode.Regular);
        yield return base.FreespinEndState();
        bgmRegular.Play();
    }

    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart)
    {
        // More than a query: setting the flag also lets SetMotionLookingPiperToMouse go on.
        isStateBeforeEnd = true;
        return IsPiperInView ? PIPER_BONUS_STATE : FindStateAfterFeature();
    }

    void ChangeEnvReelMove()
    {
        (Info.IsFreespin ? bgmFreeWild : bgmRegular).Play();
        mouseSkeleton.Initialize(Info.IsFreespin ? FeatureKind.Free : FeatureKind.Normal);
    }

    void ShowSign(SceneObject? sign)
    {
        // One of the three shows at a time: null brings back the title, and a sign hides the title
        // and the other sign.
        title.SetActive(sign is null);
        splashSign.SetActive(sign == splashSign);
        bingoSign.SetActive(sign == bingoSign);
    }

    IEnumerator PiperBonusState()
    {
        isPiperState = true;
        earnedBeforePiper = 0;
        // In free spins nothing is paid ahead, so earnedBeforePiper stays 0 and EndPiperSpin
        // subtracts nothing.
        if (!IsFree)
            yield return EarnCoinsBeforePiperBonus();
        StopRepeatWinningLines(true);
        HideDimPanel();
        yield return PlayScatterHitEffect();

        // The number of extras is tested first: five or more mean the bingo, whatever the splash
        // cells hold. With up to four, any splash cell means the wilds, and none means free spins.
        featureKind = Info.GetExtrasCount() > MostExtrasWithoutLink ? FeatureKind.Link : Sheet1024.SplashCells.In(Info.extras) != 0 ? FeatureKind.Wild : FeatureKind.Free;
        SetActiveUI(false, GameUIType.Machine, true);
        piperBonus.SceneObject.SetActive(true);
        if (IsFree)
            DispatchWinCoins(0, 0, WinGrade.None, true);
        else
            DispatchTotalWinCoins(0, 0);
        yield return piperBonus.OnStart(featureKind, holdType != HoldType.On);
        piperBonus.SceneObject.SetActive(false);
        SetActiveUI(true, GameUIType.Machine, true);
        // For the wilds the panel stays dimmed into the next state, where WildSplashState switches
        // it off after the last reel.
        wildDimdPanel.SetActive(featureKind == FeatureKind.Wild);
        NextState(featureKind switch { FeatureKind.Link => BINGO_STATE_START, FeatureKind.Wild => WILD_SPLASH_STATE, _ => SlotMachineState.FREESPIN_START });
    }

    IEnumerator EarnCoinsBeforePiperBonus()
    {
        earnedBeforePiper = Info.SpinResult.WinCoinsHit;
        // Without hits there is nothing to pay, and the wait for the count is skipped as well.
        if (earnedBeforePiper == 0)
            yield break;
        EarnCoins(earnedBeforePiper);
        yield return Wait.Seconds(winCoinDuration);
    }

    IEnumerator PlayScatterHitEffect()
    {
        Symbol piper = PiperReel.GetMainSymbol(SCATTER_MAINSYMBOL_EDGE_INDEX);
        scatterWinSound.Play();
        piper.SetVisual(SymbolVisualType.Etc3, 0);
        yield return Wait.Seconds(scatterHitAnimationTime);
        StartRoutine(mouseSkeleton.SetLookingPiper());
        ShowHitEffect(true);
        piper.SetVisual(SymbolVisualType.Etc2, 0);
        yield return Wait.Seconds(scatterHitEffectTime);
        ShowHitEffect(false);
    }

    void ShowHitEffect(bool isOn)
    {
        scatterHitEffect.SetActive(isOn);
        Array.ForEach(scatterParticles, particles => particles.SetActive(isOn));
    }

    IEnumerator EndPiperSpin()
    {
        // A stacked total isn't paid here. Otherwise, with 1000 won in all and 150 paid before the
        // bonus, 850 are paid now.
        if (!Info.IsStackedTotalWin)
        {
            // That is the feature's win; after a last free spin, all that the free spins have won.
            EarnCoins(Info.TotalWinCoins - earnedBeforePiper);
            EarnPearls(Info.TotalWinPearls);
            EarnTickets(Info.TotalWinTickets);
        }
        if (holdType != HoldType.On)
            yield return Wait.Seconds(ResultEndTime);
        // Gives up at least one frame before idle, even when hold mode skips the wait above.
        yield return null;
        isPiperState = false;
        NextState(SlotMachineState.IDLE);
    }
}
