/*
 * Shows the time kept by GoldenTime1010 as text, as a hand and as a gauge. UpdateMode picks the
 * gauge for a golden mode, which first fills within a second and then drains on every OnChange.
 * When a scatter arrives, ManualMoveStart plays a flash and one sweep that moves hand and gauge to
 * the new time. ManualMove keeps the regular updates away from both during that sweep, which
 * clears it at its end.
 */
namespace SlotGame.Machine.S1010;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The clock's face: its hand, its digits, and a gauge that drains in the golden modes.</summary>
public sealed class GoldenClock1010 : Component
{
    const string BOOL_ISGOLDEN = "isGolden", BOOL_ISACTIVE = "isActive", PARAM_MODE = "mode", PARAM_MOVE = "move";

    /// <summary>So many milliseconds before a golden mode ends, the clock is heard.</summary>
    const float TICKING_TIME_BOMB = 5000;

    const int PreparedFlashes = 5, GaugeFillMillis = 1000;

    public GoldenTime1010 time;
    [Plays(BOOL_ISACTIVE, PARAM_MODE, PARAM_MOVE)] public Animator clockAnim;
    public RectTransform minuteHand;
    public Text? timeText;
    [Plays(BOOL_ISACTIVE, BOOL_ISGOLDEN)] public Animator coverAnim;
    [Plays(BOOL_ISACTIVE, PARAM_MODE)] public Animator gaugeAnim;
    public Image gaugeGolden, gaugeSuperGolden;
    public SoundPlayer? coverResumeSFX, gaugeSFX, tickingTimeSFX, scatterTimeAddSFX;

    /// <summary>The flash of an arriving scatter.</summary>
    public SceneObject scatterFXTemplate;

    public Transform scatterFXRoot;
    public float scatterEffectDuration = 0.7f, scatterEffectMinuteDelay = 0.4f, scatterEffectMinuteDuration = 0.4f;

    /// <summary>Hand and gauge belong to the sweep of a scatter, not to the ticking clock.</summary>
    [NotAuthored] public bool ManualMove;

    ObjectPool<SceneObject> effectPool;
    Image? currentGauge;
    Routine? gaugeRoutine, sweep;
    /// <summary>
    /// Starts as paused, so the first Resume counts as a change and activates the animators.
    /// </summary>
    bool isPause = true, isTickingBomb;
    float lastProgress;

    public void DisplayTime(GoldenTime1010 time) => timeText.OrNull()?.Content = time.GetTimeString();

    public void UpdateMinuteHand(float angle)
    {
        if (!ManualMove)
            TurnHand(angle);
    }

    public void StartAtFreeSpin()
    {
        clockAnim.SetBool(BOOL_ISACTIVE, true);
        gaugeAnim.SetBool(BOOL_ISACTIVE, true);
    }

    public void Pause() => SetPause(true);

    public void Resume() => SetPause(false);

    public void UpdateMode(GoldenMode nextMode)
    {
        // None changes nothing: the mode and gauge shown before stay.
        if (nextMode == GoldenMode.None)
            return;
        clockAnim.SetInt(PARAM_MODE, (int)nextMode);
        gaugeAnim.SetInt(PARAM_MODE, (int)nextMode);
        coverAnim.SetBool(BOOL_ISGOLDEN, nextMode != GoldenMode.Normal);
        if (nextMode == GoldenMode.Normal)
        {
            StopGaugeProgress();
            return;
        }
        StartGaugeProgress(nextMode == GoldenMode.Super ? gaugeSuperGolden : gaugeGolden);
        if (!isPause)
            gaugeSFX.OrNull()?.Play();
    }

    public void ManualMoveStart() => StartRoutine(ManualMoveRoutine());

    protected override void Awake()
    {
        effectPool = new(PreparedFlashes, CreatePoolInstance, true);
        gaugeGolden.FillAmount = 0;
        gaugeSuperGolden.FillAmount = 0;
        time.OnSecondTick += DisplayTime;
    }

    SceneObject CreatePoolInstance()
    {
        SceneObject flash = scatterFXTemplate.Copy(scatterFXRoot);
        flash.SetActive(false);
        return flash;
    }

    void TurnHand(float angle) => minuteHand.LocalEuler = new Vector3(0, 0, angle);

    void SetPause(bool isOn)
    {
        // A repeated call ends here, so the sound plays once for each real change.
        if (isPause == isOn)
            return;
        isPause = isOn;
        foreach (Animator animator in (Animator[])[clockAnim, gaugeAnim, coverAnim])
            animator.SetBool(BOOL_ISACTIVE, !isOn);
        coverResumeSFX.OrNull()?.Play();
        // This clears isTickingBomb too, so after Resume the next DisplayGauge can start the
        // ticking again.
        if (isOn)
            StopTickingTime();
    }

    void StartGaugeProgress(Image gauge)
    {
        // Removes the old subscription first; otherwise DisplayGauge could be attached twice.
        StopGaugeProgress();
        gaugeRoutine = StartRoutine(GaugeProgress(gauge));
    }

    void StopGaugeProgress()
    {
        // The routine may be stopped before it has subscribed; removing a handler that isn't
        // attached does nothing.
        time.OnChange -= DisplayGauge;
        lastProgress = 0;
        gaugeRoutine?.Stop();
        if (currentGauge is not null)
        {
            Tweens.Kill(currentGauge);
            currentGauge.FillAmount = 0;
        }
        currentGauge = null;
        StopTickingTime();
    }

    IEnumerator GaugeProgress(Image gauge)
    {
        const float Seconds = GaugeFillMillis / 1000f;
        currentGauge = gauge;
        // The time info is asked for with the tween's own length in milliseconds, so both come
        // from GaugeFillMillis.
        gauge.TweenFill(1 - time.GetModeTimeInfo(GaugeFillMillis).GetProgress(), Seconds).SetEase(Ease.InOutQuad);
        yield return Wait.Seconds(Seconds);
        // Subscribed after the fill, since DisplayGauge would otherwise set the amount while the
        // tween is moving it.
        time.OnChange += DisplayGauge;
    }

    /// <summary>Within a mode the gauge never fills again.</summary>
    void DisplayGauge(GoldenTime1010 time)
    {
        GoldenTime1010.ModeTimeInfo mode = time.GetModeTimeInfo();
        if (currentGauge is null || ManualMove || mode.GetProgress() < lastProgress)
            return;
        lastProgress = mode.GetProgress();
        // A progress of 0.25 leaves the gauge three quarters full.
        currentGauge.FillAmount = 1 - lastProgress;
        if (!isTickingBomb && mode.GetRemainTime() <= TICKING_TIME_BOMB)
            StartTickingTime();
    }

    void StartTickingTime()
    {
        if (isPause)
            return;
        tickingTimeSFX.OrNull()?.Play();
        isTickingBomb = true;
    }

    void StopTickingTime()
    {
        tickingTimeSFX.OrNull()?.Stop();
        isTickingBomb = false;
    }

    /// <summary>Scatters that arrive together share one sweep.</summary>
    IEnumerator ManualMoveRoutine()
    {
        SceneObject flash = effectPool.Get();
        // Every scatter gets its own flash, but a new sweep starts just when none is running.
        sweep ??= StartRoutine(TweenMinuteHand());
        flash.SetActive(true);
        yield return Wait.Seconds(scatterEffectDuration);
        flash.SetActive(false);
        effectPool.Return(flash);
    }

    IEnumerator TweenMinuteHand()
    {
        yield return Wait.Seconds(scatterEffectMinuteDelay);
        clockAnim.SetTrigger(PARAM_MOVE);
        scatterTimeAddSFX.OrNull()?.Play();

        // The hand turns forwards only, that is towards smaller angles.
        float startAngle = (minuteHand.LocalEuler.Z + 360) % 360, endAngle = time.GetClockAngle();
        // From 30 to 350 the end becomes -10, so the hand turns 40 degrees forwards. The spare
        // degree keeps a tiny step back, such as 30 to 30.5, from becoming a full turn.
        if (endAngle > startAngle + 1)
            endAngle -= 360;
        // Without a gauge the fill counts as 1, so the progress starts at 0.
        float startProgress = 1 - (currentGauge?.FillAmount ?? 1), endProgress = time.GetModeTimeInfo().GetProgress();
        // Less progress than shown would fill the gauge again, so it drains to empty instead.
        if (endProgress < startProgress)
            endProgress = 1;
        Image? gauge = currentGauge;
        // The loop ends after a pass with t at 1, so hand and gauge reach their exact end values.
        for (float elapsed = 0, t = 0; t < 1; elapsed += Clock.SmoothDelta)
        {
            t = Math.Min(1, elapsed / scatterEffectMinuteDuration);
            TurnHand(float.Lerp(startAngle, endAngle, t));
            // If the mode changes during the sweep, the new gauge is left to its own routine.
            if (gauge == currentGauge)
                gauge?.FillAmount = 1 - float.Lerp(startProgress, endProgress, t);
            yield return null;
        }
        // From here the next scatter can start a sweep, and the ticking clock moves hand and gauge
        // again.
        sweep = null;
        ManualMove = false;
    }
}
