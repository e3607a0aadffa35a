/*
 * Gathers bonus symbols in a gauge and, when it is full, leads to the map and its stage.
 * FlyBonusIcons runs beside the states and sends an icon from each bonus symbol to the gauge,
 * where the first one to fly brings the points to UpdateBonusPointSlider. If the spin has filled
 * the gauge, GetStateBeforeEnd chooses BonusMaxState, which plays the effect, empties the gauge
 * and passes on to MapFeatureState. SetupBonus has to run first, as it sizes the slider and makes
 * the icon pool.
 */
namespace SlotGame.Machine.S1017;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The gauge, and the stage that it leads to.</summary>
partial class SlotMachine1017
{
    public const string STATE_BONUS_MAX = "BonusMaxState", STATE_MAP_FEATURE = "MapFeatureState";
    const int MAX_STAGE_INDEX = Sheet1017.Stages - 1, PoolSize = 5;
    const float bonusLayerOffset = 0.01f, bonusIconPosOffest = 0.3f, HopTime = 0.3f, GaugeTime = 1;

    public Slider bonusSlider;
    public Transform bonusPos;
    public BonusIcon1017 bonusIconReference;
    public SceneObject bonusIconPool;
    public Transform bonusIconRoot;
    public float bonusIconMoveDelay = 0.02f;
    public float bonusIntervalTime = 0.2f;
    public string bonusSymbolID = "";
    public int bonusMaxCount = 120;

    /// <summary>What an empty gauge shows.</summary>
    public int bonusGaugeStart = 3;

    /// <summary>The end of the gauge, which only the last symbol fills.</summary>
    public int bonusLastGaugeLength = 5;
    [Plays("GaugeFull")] public Animator bonusFullEffectAnimator;
    public SceneObject bonusFreeMode;
    public SceneObject bonusButton;
    public float bonusFullEffectTime = 1.6f;
    public float bonusIntroTime = 2.2f;
    public SoundPlayer vikingSigSound;
    public SoundPlayer bonusSound;
    public SoundPlayer bonusGaugePullSound;

    /// <summary>
    /// The value that the slider moves to, with bonusGaugeStart included, and so not the total from
    /// the extras. BonusMaxState sets it to 0, and the next update lifts it to bonusGaugeStart
    /// before adding points.
    /// </summary>
    long myBonusCount;
    SceneObjectPool<BonusIcon1017> bonusIconOP = null!;
    Button bonusCachedButton = null!;
    /// <summary>
    /// False from the start of FlyBonusIcons until UpdateBonusPointSlider has given the slider its
    /// new target.
    /// </summary>
    bool isDoneUpdateSlider;

    public void OnClickedBtn_MapFeature() => mapFeaturePopup.OpenMapFeature(GetExtraValueIndex(Sheet1017.Stage));

    /// <summary>
    /// The full gauge goes before whatever the base would choose. Free spins won in the same spin
    /// aren't lost, because ResultMapFeature asks FindStateAfterFeature where to go on.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        IsBonusCountMax() ? STATE_BONUS_MAX : base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);

    /// <summary>
    /// A total of 0 means either an empty gauge or one just filled, and this spin's symbols tell
    /// them apart: count 3 with total 0 is full, count 0 with total 0 is empty.
    /// </summary>
    bool IsBonusCountMax() => GetExtraValueIndex(Sheet1017.BonusCount) >= 1 && GetExtraValueIndex(Sheet1017.BonusTotal) == 0;

    /// <summary>The extras already name the stage after the one that is played.</summary>
    int GetNextStageIndex() => Sheet1017.PlayedStage(Info.extras);

    void SetupBonus()
    {
        bonusCachedButton = bonusButton.GetComponent<Button>()!;

        // It also ends for lack of coins, with the machine idle already.
        OnAutoSpin.Add(isOn => bonusCachedButton.Interactable = !isOn && CurrentState == SlotMachineState.IDLE);
        // At the defaults this is 5 + 3 + 120 = 128. An empty gauge stands at 3, a total of 119 at
        // 122, and the jump to 128 is left for a full one.
        bonusSlider.MaxValue = bonusLastGaugeLength + bonusGaugeStart + bonusMaxCount;
        UpdateBonusPointSlider(GetExtraValueIndex(Sheet1017.BonusTotal), 0);
        bonusIconOP = bonusIconReference.PoolOfCopies(bonusIconPool, PoolSize);
        bonusFullEffectAnimator.keepsState = true;
        bonusFreeMode.SetActive(false);
    }

    /// <summary>
    /// Adds to what is shown: from 0, 7 points give max(0, 3) + 7 = 10. A filled gauge takes
    /// MaxValue in place of the sum, so that its end part fills as well.
    /// </summary>
    void UpdateBonusPointSlider(int points, float animationTime)
    {
        myBonusCount = Math.Max(myBonusCount, bonusGaugeStart) + points;
        if (IsBonusCountMax())
            myBonusCount = (int)bonusSlider.MaxValue;
        MoveSlider(animationTime);
        isDoneUpdateSlider = true;
    }

    void MoveSlider(float seconds)
    {
        // An earlier tween would go on pulling the slider towards its old value.
        Tweens.Kill(bonusSlider);
        bonusSlider.TweenValue(myBonusCount, seconds);
    }

    /// <summary>Runs beside the states.</summary>
    IEnumerator FlyBonusIcons()
    {
        isDoneUpdateSlider = false;
        int bonusCount = GetExtraValueIndex(Sheet1017.BonusCount), flown = 0;
        // Auto spin rests during the stage. ResultMapFeature turns it on again by isAutoSpin,
        // which still holds the value from the start of the spin.
        if (IsBonusCountMax() && isAutoSpin)
            AutoSpin = false;
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup))
        {
            if (cell.Landed.id == bonusSymbolID)
            {
                cell.Landed.SetVisual(SymbolVisualType.Idle, 0);
                // The first icon brings the whole count and the others bring 0, so the gauge moves
                // once however many fly. Their Z differs by bonusLayerOffset, so the third lies
                // 0.02 from the first and they don't share a depth.
                FlyIcon(cell.Landed.Transform.Position with { Z = bonusIconRoot.Position.Z - flown * bonusLayerOffset }, flown == 0 ? bonusCount : 0);
                flown++;
                yield return Wait.Seconds(bonusIconMoveDelay);
            }
            if (cell.Row == reelGroup.Row - 1)
                bonusSound.Play();
        }
    }

    /// <param name="points">What the gauge gains when it arrives.</param>
    void FlyIcon(Vector3 start, int points)
    {
        BonusIcon1017 icon = bonusIconOP.Get();
        Transform place = icon.Transform;
        place.SetParent(bonusIconRoot, false);
        place.Position = start;
        place.LocalScale = Vector3.One;
        // Starting the curve doesn't hold up the sequence, so the icon shrinks while it flies. The
        // points arrive two intervals plus the curve's duration after that start, 0.4 s plus the
        // duration at the defaults. The icon returns to the pool last, when its effect has had
        // time to show.
        new Sequence()
            .Append(place.TweenMove(start + new Vector3(-bonusIconPosOffest, bonusIconPosOffest, 0), HopTime))
            .AppendInterval(bonusIntervalTime / 2)
            .AppendCallback(() => icon.CurveMovement.Move(bonusPos.Position with { Z = start.Z }))
            .AppendInterval(bonusIntervalTime)
            .Append(place.TweenScale(0.5f, icon.CurveMovement.duration))
            .AppendInterval(bonusIntervalTime)
            .AppendCallback(() =>
            {
                icon.StartRoutine(icon.StartEffect());
                if (points > 0)
                    UpdateBonusPointSlider(points, GaugeTime);
            })
            .AppendInterval(2 * bonusIntervalTime)
            .AppendCallback(() => bonusIconOP.Return(icon))
            .SetTarget(icon);
    }

    IEnumerator BonusMaxState()
    {
        StopRepeatWinningLines(true);
        paylinesHelper.Clear();
        if (!isDoneUpdateSlider)
            yield return null;
        yield return Wait.Seconds(GaugeTime);
        bonusGaugePullSound.Play();
        bonusFullEffectAnimator.SetTrigger("GaugeFull");
        yield return Wait.Seconds(bonusFullEffectTime);
        intro.SetActive(true);
        vikingSigSound.Play();
        introAnimation.SetAnimation(0, "gauge", false);
        yield return Wait.Seconds(bonusIntroTime);
        intro.SetActive(false);
        NextState(STATE_MAP_FEATURE);
        myBonusCount = 0;
        MoveSlider(GaugeTime);
    }

    IEnumerator MapFeatureState()
    {
        mapFeaturePopup.AwakeFeature(holdType);
        // The extras hold the next stage, so the one to play is a step back, wrapped round the
        // map: 6 gives 5, and 0 gives (0 + 20 - 1) % 20 = 19, the last stage.
        yield return mapFeaturePopup.OpenMapFeature(
            GetNextStageIndex(), Info.SpinResult.WinCoinsFeature, Sheet1017.OtherPrizes.AllIn(Info.extras),
            GetExtraValueIndex(Sheet1017.PickIndex), Sheet1017.GradeCoins.AllIn(Info.extras));
        yield return ResultMapFeature();
    }

    IEnumerator ResultMapFeature()
    {
        if (!normalBGM.IsInPlay())
            normalBGM.Play();
        yield return this.HitFeatureWin();

        // The player may have stopped it on the bar meanwhile.
        if (isAutoSpin && MachineUI is not { IsAutoSpin: false })
            AutoSpin = true;
        NextState(FindStateAfterFeature());
    }
}
