/*
 * Plays the wheel bonus as one routine, OnPlay, which waits for a start, spins both rings side by
 * side and closes after both have stopped. A start comes from the button, once the animation has
 * called OnReadyToSpin, or from the timer of auto play. Each ring reports its own stop through a
 * callback, while IsSpinning on its WheelData tells OnPlay when to go on.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The wheel before super free spins: the outer ring shows their wilds, the inner one their number.</summary>
public sealed class WheelBonus1052 : Component
{
    const string TRIGGER_SPIN = "spin", TRIGGER_STOP = "stop", TRIGGER_CLOSE = "close", TRIGGER_LOWER = "lower", TRIGGER_UPPER = "upper";

    public WheelData wheelInner = new(), wheelOuter = new();
    [Plays(TRIGGER_SPIN, TRIGGER_STOP, TRIGGER_CLOSE, Calls = [nameof(OnReadyToSpin), nameof(OnResultTrailEffect)])] public Animator anim;
    [Plays(TRIGGER_LOWER, TRIGGER_UPPER, TRIGGER_STOP)] public Animator wedgeAnim;
    public float stopDelayTime = 0.5f, closeDelayTime = 2.2f, endDelayTime = 0.8f, autoPlayTime = 10;
    public Button spinButton;
    public SoundPlayer wheelSpinSound, ringStopSound, resultSound;

    Action? OnWheelResultTrail;
    bool isReadySpin, isSpinEnable;

    public IEnumerator OnPlay(int innerIndex, int outIndex, Action onWheelResultTrail, bool isAuto)
    {
        // The callback of the first play is kept, and one passed by a later play is not taken
        // over.
        OnWheelResultTrail ??= onWheelResultTrail;
        spinButton.Interactable = true;
        // Both flags fall before the wait, so that a start left from an earlier play can't spin
        // the wheel at once.
        isReadySpin = isSpinEnable = false;
        if (isAuto)
            StartRoutine(OnAutoPlay());
        while (!isSpinEnable)
            yield return null;
        wheelSpinSound.Play();
        anim.SetTrigger(TRIGGER_SPIN);
        StartRoutine(wheelInner.Spin(innerIndex, () => OnStopRing(TRIGGER_LOWER)));
        StartRoutine(wheelOuter.Spin(outIndex, () => OnStopRing(TRIGGER_UPPER)));
        while (!IsReadyToStop())
            yield return null;
        wheelSpinSound.Stop();
        yield return Wait.Seconds(stopDelayTime);
        resultSound.Play();
        anim.SetTrigger(TRIGGER_STOP);
        wedgeAnim.SetTrigger(TRIGGER_STOP);
        yield return Wait.Seconds(closeDelayTime);
        anim.SetTrigger(TRIGGER_CLOSE);
        yield return Wait.Seconds(endDelayTime);
        SceneObject.SetActive(false);
    }

    public void OnReadyToSpin() => isReadySpin = true;

    public void OnBtnClicked_Spin()
    {
        if (!isReadySpin)
            return;
        isSpinEnable = true;
        spinButton.Interactable = false;
    }

    public void OnResultTrailEffect() => OnWheelResultTrail?.Invoke();

    public bool IsReadyToStop() => !wheelInner.IsSpinning && !wheelOuter.IsSpinning;

    protected override void Awake() => spinButton.clicked.Add(OnBtnClicked_Spin);

    IEnumerator OnAutoPlay()
    {
        // Auto play goes past the ready check: after 10 seconds by default the wait in OnPlay ends
        // even without OnReadyToSpin.
        yield return Wait.Seconds(autoPlayTime);
        isSpinEnable = true;
    }

    void OnStopRing(string trigger)
    {
        ringStopSound.Play();
        wedgeAnim.SetTrigger(trigger);
    }

    [AuthoredRecord]
    public sealed class WheelData
    {
        public Wheel wheel;
        public float speed = 0.6f, duration = 1.5f;

        public bool IsSpinning { get; private set; }

        public IEnumerator Spin(int index, Action onStop)
        {
            // Set before the wheel turns, because OnPlay takes two false flags as the sign that
            // both rings have stopped.
            IsSpinning = true;
            wheel.Spin(speed);
            yield return Wait.Seconds(duration);
            // A negative index stops on 0, so -1 and 0 end alike.
            wheel.Stop(Math.Max(0, index), () =>
            {
                IsSpinning = false;
                onStop();
            });
        }
    }
}
