/*
 * Runs a list of predetermined wheel stops, turn by turn, and passes score, multiplier and
 * remaining turns to the HUD. Init must come before Setup, and Setup before StartWheel. Each turn
 * goes through StartSpin, StartSpinRoutine, StopSpin and ShowHit, which share currentSpinData and
 * remainCount, and then changes level if the stop calls for it. A level up gives its turn back, so
 * the list needs an entry for those extra turns too.
 */
namespace SlotGame.Machine.S1038;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Plays the stops of a bonus on the wheels of three levels.</summary>
public sealed class WheelBonus1038 : Component
{
    const string ANIM_LEVEL = "Level", ANIM_OUT = "Out", ANIM_HIT = "Hit", ANIM_IDLE = "Idle", ANIM_SPIN = "Spin";

    /// <summary>What the indicator shows.</summary>
    const int Turning = 1, Stopped = 2, HitShown = 3, JackpotPaid = 4;

    /// <summary>By level and stop: in how many of a hundred turns the first curve is taken.</summary>
    static readonly int[][] weightsByLevel =
    [
        [50, 50, 20, 50, 80, 50, 50, 50, 20, 50, 80, 50],
        [50, 50, 50, 20, 50, 80, 50, 50, 50, 20, 50, 80],
        [50, 20, 50, 80, 50, 20, 50, 80, 50, 20, 50, 80],
    ];

    [Plays(ANIM_LEVEL, ANIM_OUT)] public Animator wheelAnim;
    public List<Wheel> wheels = [];
    public List<float> wheelSpeeds = [];
    public float wheelDuration = 0.6f;
    public float wheelLastDuration = 1.8f;
    public SceneObject wheelBGFX;
    [Plays(ANIM_LEVEL)] public Animator indicator;
    public Particles indicatorParticle;
    public float hitBeforeDelay = 0.5f;
    public float indicatorAnimDuration = 0.5f;
    public float hitEndDelay = 1;
    public float hitScoreDuration = 0.5f;
    public SceneObject WheelUpText;
    public float WheelUpDuration = 3;
    public float levelUpInterval = 1;
    public float levelDownDuration = 1;
    [Plays(ANIM_SPIN, ANIM_HIT, ANIM_IDLE)] public Animator dotAnim;
    public Particles dotSpinParticle;
    public Particles dotHitParticle;

    /// <summary>Zoomed in on for the last turn.</summary>
    public List<Transform> frameRoots = [];

    public float zoomInValue = 1.3f;
    public Ease zoomInEase = Ease.InOutSine;
    public float zoomOutValue = 1;
    public Ease zoomOutEase = Ease.OutCubic;
    public float zoomInTime = 2.5f;
    public float zoomOutTime = 0.8f;
    public float movePosY = -1.2f;
    [Authored(Min = 2)] public List<Curve> decelerateAnimation = [];
    public SoundPlayer spinSound;
    public SoundPlayer lastSpinSound;

    /// <summary>For a plain wedge, a level up and a jackpot.</summary>
    public SoundPlayer indicatorSound1, indicatorSound2, indicatorSound3;

    public SoundPlayer coinCoutingSound;
    public SoundPlayer wheelChangeSound;
    public SoundPlayer wheelUpSound;

    SlotMachineHUD1038 hud = null!;
    SlotPopups1038 popups = null!;
    List<WheelSpinData> wheelSpinDatas = [];
    Action? dispatchJackpotCoins;
    /// <summary>
    /// Set by StartSpin and read by the other steps until the next turn begins.
    /// </summary>
    WheelSpinData currentSpinData;
    int currentLevel;
    int remainCount;
    int currentSpinIndex;
    /// <summary>
    /// Raised in StartSpin and lowered by the callback given to the wheel's Stop; the routine waits
    /// on it between the two.
    /// </summary>
    bool isSpinning;

    /// <summary>
    /// Levels count from 1, so this is valid only once Setup has chosen a level.
    /// </summary>
    public Wheel currentWheel => wheels[currentLevel - 1];

    /// <summary>
    /// Meant to be read after StartSpin has taken the turn off, and before LevelUp gives one back.
    /// </summary>
    bool IsLastTurn => remainCount == 0;

    public void Init(SlotMachineHUD1038 hud, SlotPopups1038 popups)
    {
        this.hud = hud;
        this.popups = popups;
        WheelUpText.SetActive(false);
    }

    public void Setup(int spinCount, List<WheelSpinData> stops, Action onJackpot)
    {
        remainCount = spinCount;
        wheelSpinDatas = stops;
        dispatchJackpotCoins = onJackpot;
        // Level 0 matches no wheel. It makes sure that SetLevel(1, 0) isn't skipped as no change
        // when the last bonus ended on level 1.
        currentSpinIndex = currentLevel = 0;
        SetLevel(1, 0);
        UpdateLeftSpinCount();
        WheelUpText.SetActive(false);
    }

    public Routine StartWheel() => StartRoutine(StartWheelRoutine());

    public void Close()
    {
        wheelAnim.SetInt(ANIM_LEVEL, 0);
        wheelAnim.SetTrigger(ANIM_OUT);
    }

    void UpdateLeftSpinCount() => hud.SetSpinCount(remainCount);

    /// <summary>
    /// Levels past the end of the list use the last speed: with two speeds, level 3 reads index 1.
    /// The list needs at least one entry.
    /// </summary>
    float GetSpeed(int level) => wheelSpeeds[Math.Min(level, wheelSpeeds.Count) - 1];

    void SetLevel(int level, int startIndex)
    {
        if (level == currentLevel)
            return;
        currentLevel = level;
        currentWheel.GoTo(startIndex);
        wheelAnim.SetInt(ANIM_LEVEL, level);
        hud.SetState(level == Sheet1038.JackpotLevel ? HUDState.Jackpot : HUDState.Wheel);
    }

    IEnumerator StartWheelRoutine()
    {
        // The count falls in StartSpin and may rise in LevelUp. Starting with 1 and a level up
        // first, it goes 1, 0, 1, 0, which makes two turns.
        for (; remainCount >= 1; currentSpinIndex++)
        {
            StartSpin();
            yield return StartSpinRoutine();
            yield return Wait.Seconds(IsLastTurn ? wheelLastDuration : wheelDuration);
            currentWheel.Stop(currentSpinData.stopIndex, () => isSpinning = false);
            while (isSpinning)
                yield return null;
            StopSpin();
            yield return Wait.Seconds(hitBeforeDelay);
            yield return ShowHit();
            // The jackpot level is tested first, so a turn there leads down a level whether or not
            // it won a jackpot.
            if (currentSpinData.IsJackpotSpin)
                yield return LevelDown();
            else if (currentSpinData.IsLevelUp)
                yield return LevelUp();
        }
    }

    void StartSpin()
    {
        currentSpinData = wheelSpinDatas[currentSpinIndex];
        // The curve is chosen before the wheel spins, and depends on the stop that this turn will
        // reach.
        currentWheel.decelerateAnimation = GetAnimationCurve();
        remainCount--;
        UpdateLeftSpinCount();
        indicator.SetInt(ANIM_LEVEL, Turning);
        isSpinning = true;
        (IsLastTurn ? lastSpinSound : spinSound).Play();
        if (IsLastTurn)
            ZoomIn();
    }

    void ZoomIn()
    {
        foreach (Transform frame in frameRoots)
        {
            frame.TweenScale(zoomInValue, zoomInTime).SetEase(zoomInEase);
            frame.TweenMoveY(movePosY, zoomInTime).SetEase(zoomInEase);
        }
    }

    void ZoomOut()
    {
        foreach (Transform frame in frameRoots)
        {
            // The zoom in may still be running when the wheel stops, and its tweens would pull
            // against those that lead back.
            Tweens.Kill(frame);
            frame.TweenScale(zoomOutValue, zoomOutTime).SetEase(zoomOutEase);
            // The frames return to local zero, so that has to be their resting position under
            // their parents.
            frame.TweenLocalMove(Vector3.Zero, zoomOutTime).SetEase(zoomOutEase);
        }
    }

    /// <summary>
    /// A weight of 20 takes curve 0 when the draw is below 20, and curve 1 otherwise. The level
    /// comes from the stop's data, not from currentLevel.
    /// </summary>
    Curve GetAnimationCurve() => decelerateAnimation[Chance.Range(0, 100) < weightsByLevel[currentSpinData.level - 1][currentSpinData.stopIndex] ? 0 : 1];

    IEnumerator StartSpinRoutine()
    {
        const float Patience = 3;
        // After a change of level the wheel may not be visible yet. The wait ends once it is
        // active or 3 has been counted up, and the wheel is then switched on in either case.
        for (float waited = 0; waited < Patience && !currentWheel.SceneObject.ActiveInHierarchy; waited += Clock.Delta)
            yield return null;
        currentWheel.SceneObject.SetActive(true);
        currentWheel.Spin(GetSpeed(currentLevel));
        dotAnim.SetTrigger(ANIM_SPIN);
        dotSpinParticle.Play();
    }

    void StopSpin()
    {
        lastSpinSound.Stop();
        if (IsLastTurn)
            ZoomOut();
        dotAnim.SetTrigger(ANIM_HIT);
        dotSpinParticle.Stop();
        indicator.SetInt(ANIM_LEVEL, Stopped);
        (currentSpinData.IsJackpot ? indicatorSound3 : currentSpinData.IsLevelUp ? indicatorSound2 : indicatorSound1).Play();
    }

    IEnumerator ShowHit()
    {
        dotHitParticle.Play();
        wheelBGFX.SetActive(true);
        indicatorParticle.Play();
        if (currentSpinData.pay > 0 && IsLastTurn)
            hud.SetLastSpin(SlotMachineHUD1038.LastSpinPaid);
        yield return Wait.Seconds(indicatorAnimDuration);
        // Both branches pay the score themselves, so the result is in the HUD before the indicator
        // changes and the end delay runs.
        yield return currentSpinData.IsJackpot ? HitJackpot() : HitNormal();
        indicator.SetInt(ANIM_LEVEL, HitShown);
        yield return Wait.Seconds(hitEndDelay);
        dotAnim.SetTrigger(ANIM_IDLE);
        wheelBGFX.SetActive(false);
    }

    IEnumerator HitNormal()
    {
        AddPay();
        // Mul is the pay divided by the total bet in whole numbers: a pay of 500 on a bet of 100
        // adds 5. A level up adds no multiplier.
        if (!currentSpinData.IsLevelUp)
            hud.AddMultiplier(currentSpinData.Mul);
        yield return Wait.Seconds(hitScoreDuration);
    }

    IEnumerator HitJackpot()
    {
        indicator.SetInt(ANIM_LEVEL, HitShown);
        yield return popups.OpenWheelJackpot(currentSpinData.jackpot, currentSpinData.pay);
        // Runs only after the popup's wait has ended, and before the pay is added to the score.
        dispatchJackpotCoins?.Invoke();
        AddPay();
        indicator.SetInt(ANIM_LEVEL, JackpotPaid);
        yield return Wait.Seconds(hitScoreDuration);
    }

    void AddPay()
    {
        if (currentSpinData.pay > 0)
            coinCoutingSound.Play();
        hud.AddScore(currentSpinData.pay, hitScoreDuration);
    }

    IEnumerator LevelUp()
    {
        // The HUD isn't told here. With 2 turns left on show the count becomes 3, and the next
        // StartSpin takes it back to 2, so the player sees no change.
        remainCount++;
        wheelChangeSound.Play();
        SetLevel(currentLevel + 1, 0);
        yield return Wait.Seconds(levelUpInterval);
        // The jackpot wheel is reached without the level-up text and its sound.
        if (currentLevel == Sheet1038.JackpotLevel)
            yield break;
        WheelUpText.SetActive(true);
        wheelUpSound.Play();
        yield return Wait.Seconds(WheelUpDuration);
        WheelUpText.SetActive(false);
    }

    IEnumerator LevelDown()
    {
        wheelChangeSound.Play();
        SetLevel(currentLevel - 1, 0);
        yield return Wait.Seconds(levelDownDuration);
    }
}
