/*
 * Shows progress through four stages as rows of lamps, from a stage number and a step count that
 * runs on across the stages. OnEnter has to come first, as it makes the pool of flashes and
 * restores the saved state without playing them. After that UpdateStep lights added steps, and
 * UpgradeStep changes the stage or starts it over. Both go through SetLightGauge, which starts the
 * lighting as a routine of its own, so their waits are separate from it.
 */
namespace SlotGame.Machine.S1045;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The gauge: four stages of lights, of which every series of free spins lights one.</summary>
public sealed class MegaBonus1045 : Component
{
    [AuthoredRecord]
    public sealed class LightControl
    {
        public SceneObject on;
        public SceneObject off;

        public bool IsActiveLightOn => on.ActiveSelf;

        /// <summary>In the world.</summary>
        public Vector3 GetLocalPos() => on.Transform.Position;

        public void LightOn() => Switch(true);

        public void LightOff() => Switch(false);

        /// <summary>
        /// Keeps the pair opposite, so that asking only the lit object tells the state of the lamp.
        /// </summary>
        void Switch(bool isOn)
        {
            off.SetActive(!isOn);
            on.SetActive(isOn);
        }
    }

    const string EPIC_UPGRADE_TRIGGER = "upgrade", EPIC_STEP_TRIGGER = "step";
    /// <summary>
    /// MAX_STEP_COUNT is the last index of the stages and of megaBonusIndex, and GetNexStep relies
    /// on that. At step 17 the next is 18, at index 3, which gives 2; at step 5 it is 6, at index
    /// 1, which gives 1; at step 3 it is 4, not found, which gives 0.
    /// </summary>
    const int MAX_STEP_COUNT = 3, PreparedLights = 3;

    /// <summary>The steps at which the stages end.</summary>
    static readonly int[] megaBonusIndex = [2, 6, 11, 18];

    [Plays(EPIC_UPGRADE_TRIGGER, EPIC_STEP_TRIGGER)] public Animator epicAnimator;
    public float upgradeTime = 0.8f;
    public float upgradeStartTime = 0.4f;
    public float upgradeEndDelayTime = 0.2f;
    public float stepUpTime = 0.9f;
    public float gaugeOffTime = 0.8f;
    public float resetLightDelayTime = 0.15f;
    public SceneObject gaugeLightPool;
    public Transform gaugeLightReference;
    public LightControl[] lightStep1 = [];
    public LightControl[] lightStep2 = [];
    public LightControl[] lightStep3 = [];
    public LightControl[] lightStep4 = [];
    public SoundPlayer freeIntro_ui_light_Sound;
    public SoundPlayer gaugeUpgradeSound;

    /// <summary>The stage that is shown, from 0.</summary>
    int currentEpicStep;
    /// <summary>
    /// Counted from the start of the first stage, not of the one shown.
    /// </summary>
    int currentStepIndex;
    SceneObjectPool<Transform> gaugeLightOP;

    LightControl[][] Stages => [lightStep1, lightStep2, lightStep3, lightStep4];

    public void OnEnter(int clearCount, int stepIndex)
    {
        // Entering again keeps the pool that was made the first time.
        gaugeLightOP ??= gaugeLightReference.PoolOfCopies(gaugeLightPool, PreparedLights);
        AllDiableLight();
        Take(clearCount, stepIndex);
        RestoreStep();
    }

    public void RestoreStep()
    {
        epicAnimator.SetInt(EPIC_STEP_TRIGGER, currentEpicStep);
        SetLightGauge(true, false);
    }

    /// <summary>Lights the steps that have been added.</summary>
    public IEnumerator UpdateStep(int clearCount, int stepIndex)
    {
        if (stepIndex != currentStepIndex)
        {
            currentStepIndex = stepIndex;
            // Without init the lit lamps stay on and are passed over, so only the new ones flash.
            SetLightGauge(false, true);
        }
        yield return Wait.Seconds(stepUpTime);
    }

    /// <summary>Goes on to another stage, or begins anew.</summary>
    public IEnumerator UpgradeStep(int clearCount, int stepIndex)
    {
        int next = Math.Clamp(clearCount, 0, MAX_STEP_COUNT);
        if (next != currentEpicStep)
        {
            yield return Wait.Seconds(upgradeStartTime);

            // The stage may still be lit from the time before.
            LightOff(next);
            // The row changes first; the new numbers are taken only after the animation, so the
            // lamps light in a row that has arrived.
            epicAnimator.SetInt(EPIC_UPGRADE_TRIGGER, next);
            gaugeUpgradeSound.Play();
            yield return Wait.Seconds(upgradeTime);
            Take(next, stepIndex);
            SetLightGauge(true, true);
        }
        else if (stepIndex < currentStepIndex)
        {
            // Same stage but fewer steps: the lamps are put out and lit anew, as SetLightStep by
            // itself never removes a light beyond the count.
            AllDiableLight();
            Take(next, stepIndex);
            SetLightGauge(true, true);
        }
        yield return Wait.Seconds(upgradeEndDelayTime);
    }

    /// <summary>0 before an ordinary step, 1 before the end of a stage, 2 before the last of all.</summary>
    public int GetNexStep() => Array.IndexOf(megaBonusIndex, currentStepIndex + 1) switch { < 0 => 0, MAX_STEP_COUNT => 2, _ => 1 };

    void Take(int clearCount, int stepIndex)
    {
        currentEpicStep = Math.Clamp(clearCount, 0, MAX_STEP_COUNT);
        currentStepIndex = stepIndex;
    }

    /// <param name="init">Puts the stage's lights out first.</param>
    /// <param name="lightOn">One by one, each with a flash.</param>
    void SetLightGauge(bool init, bool lightOn) => StartRoutine(SetLightStep(currentEpicStep, init, lightOn));

    IEnumerator SetLightStep(int stage, bool init, bool lightOn)
    {
        if (init)
            LightOff(stage);
        // Turns the running count into lamps of this stage: step 4 in stage 1 gives 4 - 2 = 2.
        // Zero or less lights none, and a surplus stops at the last lamp.
        foreach (LightControl light in Stages[stage].Take(currentStepIndex - (stage == 0 ? 0 : megaBonusIndex[stage - 1])))
        {
            if (light.IsActiveLightOn)
                continue;
            light.LightOn();
            // Without flashes no wait is reached, so the whole row lights in one go.
            if (!lightOn)
                continue;
            StartRoutine(GaugeLightOn(light.GetLocalPos()));
            yield return Wait.Seconds(resetLightDelayTime);
        }
    }

    IEnumerator GaugeLightOn(Vector3 pos)
    {
        // Flashes overlap, each lasting 0.8 seconds while the next starts after 0.15, so each
        // needs its own copy.
        Transform light = gaugeLightOP.Get();
        light.Position = pos;
        freeIntro_ui_light_Sound.Play();
        yield return Wait.Seconds(gaugeOffTime);
        gaugeLightOP.Return(light);
    }

    void LightOff(int stage) => Array.ForEach(Stages[stage], light => light.LightOff());

    void AllDiableLight()
    {
        for (int stage = 0; stage <= MAX_STEP_COUNT; stage++)
            LightOff(stage);
    }
}
