/*
 * Runs the piggies that peek out from behind the frame, and the good signal that may come before a
 * strong result. The idle state starts a loop that shows one piggy at random intervals. When the
 * reels are about to stop, SpinStopState asks HasGoodSignal and then CanFakeGoodSignal, and plays
 * the full signal, a fake one or none. Both signals stop the loop first, and the next idle state
 * starts it again. These choices read the wins and the link count that StopSpin has gathered for
 * the spin, so they must come after it.
 */
namespace SlotGame.Machine.Piggy;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The piggies behind the frame: now and then one peeks out, and before a good result both may come.</summary>
partial class PiggyMachine
{
    /// <summary>
    /// One wait object serves all turns of the polling in AutoPlayRoutine.
    /// </summary>
    static readonly Wait wtfAutoFramePiggyLoop = Wait.Seconds(0.2f);

    public PlayFramePiggy leftFramePiggy;
    public PlayFramePiggy rightFramePiggy;
    public MinMaxFloat autoFramePiggyInterval = new(14, 24);
    public float autoFramePiggyDuration = 3;
    public float goodSignalProbability = 0.2f;

    /// <summary>So many piggies before the last reel let the signal of a link end with a slam.</summary>
    public int forceStopLinkCount = 8;

    public float forceStopAfterLinkGoodSignalProbability = 1;
    public MinMaxFloat startDelay = new(0.05f, 0.2f);
    public MinMaxFloat piggyAppearDuration = new(0.5f, 0.9f);
    public MinMaxFloat piggyFakeAppearDuration = new(0.6f, 0.9f);
    public float piggyGoodSignalDuration = 1.5f;
    public float piggyWinDelay = 1;
    public float goodSignalOpenDuration = 3;
    public float goodSignalOpenDurationF = 3.75f;
    public float goodSignalReelSpeed = 1.75f;
    public float goodSignalReelSpeedF = 1.75f;
    public Curve goodSignalReelSpeedCurve = Curve.Linear();
    public Curve goodSignalReelSpeedCurveF = Curve.Linear();
    public GoodSignalBanner goodSignal;
    public Transform shakeTransform;
    public float shakeDuration = 0.9f;
    public float shakeStrength = 0.22f;
    public int shakeVibrato = 24;
    public float shakeRandomness = 90;
    public float shakeDelay = 0.25f;
    public SoundPlayer sfxGoodSignal;
    public SoundPlayer sfxGoodSignalPre;
    public SoundPlayer sfxGoodSignalForceStop;
    public SoundPlayer sfxGoodSignalLight;

    Routine? autoPlayRoutine;
    double lastFrameAppearedTime;
    int linkSymbolCountInSyms;
    bool isFramePiggyPlaying;
    bool wasGoodSignalOpened;
    bool wasGoodSignalOpenedForce;

    /// <summary>Whether the stacks of this spin are worth a good signal.</summary>
    protected abstract bool HasGoodStacks { get; }

    /// <summary>
    /// Adds to a counter that SpinStartState sets to zero, so a second run in the same spin would
    /// count the piggies twice. The grid lies row by row, so cell % Columns is the reel, and the
    /// last reel is left out.
    /// </summary>
    void CheckLinkCount(int[] grid) => linkSymbolCountInSyms += grid.Where((id, cell) => cell % Columns < LastReel && IsLinkSymbol(IdOf(id))).Count();

    /// <summary>
    /// A link start or good stacks suffice alone, but a collect pay needs a big win as well, since
    /// &amp;&amp; binds before ||.
    /// </summary>
    bool IsGoodSpin() => Info.IsLinkRespinStart || HasGoodStacks || HasCollectPay && IsBigWin(TotalWinGrade);

    /// <summary>
    /// A frame piggy still on show blocks the signal, which needs both of them. If the roll fails,
    /// SpinStopState goes on to CanFakeGoodSignal, so a good spin can get the fake signal too.
    /// </summary>
    bool HasGoodSignal() => IsGoodSpin() && !isFramePiggyPlaying && GetChance(goodSignalProbability);

    /// <summary>
    /// With the default interval of 14 to 24 the average is 19, so more than 9.5 seconds must have
    /// passed since the last appearance before the roll is made.
    /// </summary>
    bool CanFakeGoodSignal() => Clock.Now > lastFrameAppearedTime + autoFramePiggyInterval.GetAverage() / 2 && GetChance(goodSignalProbability);

    bool GoodSignalForceStop() => Info.IsLinkRespinStart && linkSymbolCountInSyms >= forceStopLinkCount && GetChance(forceStopAfterLinkGoodSignalProbability);

    PlayFramePiggy PickFramePiggy() => GetChance(0.5f) ? leftFramePiggy : rightFramePiggy;

    IEnumerator PlayGoodSignal()
    {
        wasGoodSignalOpenedForce = GoodSignalForceStop();
        StopAutoFramePiggy();
        // Set before the first wait, so that a ForceStop during the signal does not run the base
        // stop and cut across its timing.
        wasGoodSignalOpened = true;
        yield return WaitForSeconds(startDelay.GetRandom());
        PlayFramePiggy first = PickFramePiggy(), second = first == leftFramePiggy ? rightFramePiggy : leftFramePiggy;
        first.Appear();
        yield return WaitForSeconds(piggyAppearDuration.GetRandom());
        second.GoodSignal();
        bgmBase.Stop();
        sfxGoodSignalPre.Play();
        sfxGoodSignal.Play();
        yield return WaitForSeconds(piggyGoodSignalDuration);
        first.Win(piggyWinDelay);
        second.Win(piggyWinDelay);
        yield return WaitForSeconds(piggyWinDelay);
        yield return wasGoodSignalOpenedForce
            ? SpeedUpReels(goodSignalReelSpeedF, goodSignalOpenDurationF, goodSignalReelSpeedCurveF)
            : SpeedUpReels(goodSignalReelSpeed, goodSignalOpenDuration, goodSignalReelSpeedCurve);
        if (wasGoodSignalOpenedForce)
            SlamReels();
        lastFrameAppearedTime = Clock.Now;
    }

    IEnumerator SpeedUpReels(float rate, float duration, Curve curve)
    {
        sfxGoodSignalLight.Play();
        goodSignal.Open();
        Tweens.To(() => 1f, reelGroupHelper.SetTimeRateAll, rate, duration).SetEase(curve).SetTarget(this);
        yield return WaitForSeconds(duration);
        // Runs apart, so the caller goes on to the slam or the stop of the reels while the banner
        // is still closing.
        StartRoutine(goodSignal.Hide());
    }

    void SlamReels()
    {
        machineGroup.IgnoreInterval();
        machineGroup.ForEachGroupHelper(helper => helper.SetTimeRateAll(goodSignalReelSpeed));
        sfxGoodSignalForceStop.Play();
        DisaptchForceStop();
        Shake();
    }

    void Shake()
    {
        Tweens.Kill(shakeTransform, true);
        shakeTransform.TweenShakePosition(shakeDuration, shakeStrength, shakeVibrato, shakeRandomness).SetEase(Ease.OutQuint).SetDelay(shakeDelay);
    }

    IEnumerator PlayFakeGoodSignal()
    {
        StopAutoFramePiggy();
        yield return WaitForSeconds(startDelay.GetRandom());
        PickFramePiggy().FakeAppear(piggyAppearDuration.GetRandom());
        yield return WaitForSeconds(piggyFakeAppearDuration.GetRandom());
        lastFrameAppearedTime = Clock.Now;
    }

    /// <summary>
    /// Idle states may call this again and again: a loop already under way is kept, and so is its
    /// current wait.
    /// </summary>
    void PlayAutoFramePiggy() => autoPlayRoutine ??= StartRoutine(AutoPlayRoutine());

    void StopAutoFramePiggy()
    {
        autoPlayRoutine?.Stop();
        autoPlayRoutine = null;
    }

    IEnumerator AutoPlayRoutine()
    {
        while (true)
        {
            yield return Wait.Seconds(autoFramePiggyInterval.GetRandom());
            // A piggy may appear while the machine idles or the reels are busy. In any other state
            // with the reels at rest it is put off in steps of 0.2 seconds.
            while (CurrentState != SlotMachineState.IDLE && !reelGroup.IsBusy)
                yield return wtfAutoFramePiggyLoop;
            // The appearance is a routine of its own, so StopAutoFramePiggy ends the loop without
            // leaving isFramePiggyPlaying stuck at true.
            if (CurrentReelMode != ReelMode.LinkRespin)
                StartRoutine(AutoAppearRoutine());
        }
    }

    IEnumerator AutoAppearRoutine()
    {
        isFramePiggyPlaying = true;
        lastFrameAppearedTime = Clock.Now;
        PickFramePiggy().FakeAppear(piggyAppearDuration.GetRandom());
        yield return Wait.Seconds(autoFramePiggyDuration);
        isFramePiggyPlaying = false;
    }
}
