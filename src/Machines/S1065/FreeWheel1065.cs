/*
 * Plays a wheel whose outcome is known beforehand. SetWheel stores the stop index, speed and
 * sticky reels, SetWheelRoutine opens the wheel and waits, and a click starts SpinRoutine, which
 * turns, stops and hides it. The two coroutines meet in isCompleteSpin, and SetWheel must come
 * before the click, which uses the stored values.
 */
namespace SlotGame.Machine.S1065;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Marks wild reels, with one object for each reel.</summary>
[AuthoredRecord]
public sealed class FreeWheelWild
{
    public SceneObject[] wildObjectList = [];
}

/// <summary>The wheel that tells which reels stay wild in free spins.</summary>
public sealed class FreeWheel1065 : Component
{
    const string SPIN_TRIGGER_NAME = "Spin", RESULT_TRIGGER_NAME = "Result";

    public SceneObject root;
    [Plays(SPIN_TRIGGER_NAME, RESULT_TRIGGER_NAME)] public Animator ani;
    public Wheel wheel;
    public Button spinButton;
    public FreeWheelWild[] wheelWildList = [];
    public float wheelOpenDuration = 1.4f, wheelBeforeSpinDuration = 0.2f, wheelSpinDuration = 1.2f, wheelStopDuration = 3.6f, wheelResultDuration = 2.8f;
    public SoundPlayer sfxSpinWheel, sfxResultWheel;

    List<int> sticyReelList = [];
    int wheelIndex;
    float wheelSpinSpeed;
    bool isCompleteSpin;

    public void SetActive(bool show) => root.SetActive(show);

    public void SetWheel(int index, List<int> stickyList, float speed)
    {
        SetActive(true);
        spinButton.Interactable = false;
        // A copy, so later changes to the caller's list don't reach the marks.
        sticyReelList = [.. stickyList];
        wheelIndex = index;
        wheelSpinSpeed = speed;
        SetWildObject();
    }

    /// <param name="callback">Told when the wheel covers the reels and waits for the player.</param>
    public IEnumerator SetWheelRoutine(Action callback)
    {
        SetActive(true);
        // Without this, the true left by an earlier spin would end the wait below at once.
        isCompleteSpin = false;
        spinButton.Interactable = false;
        yield return Wait.Seconds(wheelOpenDuration);
        spinButton.Interactable = true;
        callback();
        while (!isCompleteSpin)
            yield return null;
    }

    public void OnClickSpinButton()
    {
        sfxSpinWheel.Play();
        spinButton.Interactable = false;
        StartRoutine(SpinRoutine());
    }

    public void StopWheel() => wheel.Stop(wheelIndex);

    protected override void Awake() => spinButton.clicked.Add(OnClickSpinButton);

    void SetWildObject()
    {
        // Every entry shows the same reels: 0,1,0,1,0 lights objects 1 and 3. The list needs a
        // number for each object, or the index runs out of range.
        foreach (FreeWheelWild wilds in wheelWildList)
            for (int i = 0; i < wilds.wildObjectList.Length; i++)
                wilds.wildObjectList[i].SetActive(sticyReelList[i] > 0);
    }

    /// <summary>
    /// With the default durations this takes 0.2 + 1.2 + 3.6 + 2.8 = 7.8 seconds.
    /// </summary>
    IEnumerator SpinRoutine()
    {
        ani.SetTrigger(SPIN_TRIGGER_NAME);
        yield return Wait.Seconds(wheelBeforeSpinDuration);
        wheel.Spin(wheelSpinSpeed);
        yield return Wait.Seconds(wheelSpinDuration);
        StopWheel();
        yield return Wait.Seconds(wheelStopDuration);
        sfxResultWheel.Play();
        ani.SetTrigger(RESULT_TRIGGER_NAME);
        yield return Wait.Seconds(wheelResultDuration);
        SetActive(false);
        // Set last, so that SetWheelRoutine returns only after the wheel is hidden.
        isCompleteSpin = true;
    }
}
