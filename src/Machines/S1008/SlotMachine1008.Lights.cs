/*
 * Holds the effects that SlotMachine1008 starts in SpinStartState and stops from its reel
 * handlers: inner reels, coloured lights below the reels, and the shake. The inner reels and the
 * shake stop once the last reel begins to slow down, while each bottom light stops with its own
 * reel. The running light loops are kept in reelBottomLightsRoutine so that each can be stopped
 * alone.
 */
namespace SlotGame.Machine.S1008;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>What runs, shines and shakes around the reels while they spin.</summary>
partial class SlotMachine1008
{
    const float ColorTime = 0.1f, LongestSpin = 30, LastShake = 0.3f;

    [Plays("Spin", "Idle", "Hit")] public Animator reelDotAnimator;

    /// <summary>Behind the reels of free spins, with and without a multiplier.</summary>
    public SceneObject freeReel0;
    public SceneObject freeReel1;
    public SceneObject reelLightNormal;
    public SceneObject reelLightMultiple;
    public SceneObject reelBottomLight;
    public Color[] reelBottomLightColors = [];

    /// <summary>One below each reel.</summary>
    public SpriteRenderer[] reelBottomLights = [];

    [Plays("idle1", "idle2")] public SkeletonAnimation[] innerReelSkeletons = [];
    public float innerReelsNormalSpeed = 1;
    public float innerReelsMultipleSpeed = 3;

    /// <summary>The share of their speed that the inner reels lose in each frame.</summary>
    public float innerReelStopSpeed = 0.06f;

    public Transform shakeTarget;
    public Vector3 shakeStrength = new(0.005f, 0.1f, 0);
    public int shakeVibrato = 30;
    public float shakeRandomness = 90;
    public Ease shakeEase = Ease.OutQuint;

    /// <summary>
    /// Indexed by reel; null means that no colour loop runs there. It has three places, so
    /// reelBottomLights must not be longer.
    /// </summary>
    readonly Routine?[] reelBottomLightsRoutine = new Routine?[3];

    void SetFreeReelAtMultiply(long multiple)
    {
        bool isMultiplied = multiple > 1;
        freeReel0.SetActive(!isMultiplied);
        reelLightNormal.SetActive(!isMultiplied);
        freeReel1.SetActive(isMultiplied);
        reelLightMultiple.SetActive(isMultiplied);
        reelBottomLight.SetActive(isMultiplied);
    }

    void SetupInnerReels()
    {
        for (int i = 0; i < innerReelSkeletons.Length; i++)
        {
            innerReelSkeletons[i].SetAnimation(0, i == 0 ? "idle1" : "idle2", true);
            // With a time scale of 0 the looping animation is loaded but stands still until
            // SpinInnerReels gives it a speed.
            innerReelSkeletons[i].timeScale = 0;
        }
    }

    void SpinInnerReels(float speed, string skin)
    {
        // A slow-down left from the last spin would keep eating away the new speed. It is stopped
        // by name, which works with the start by name in StopInnerReels.
        StopRoutine(nameof(StopInnerReelsRoutine));
        foreach (SkeletonAnimation reel in innerReelSkeletons)
        {
            reel.Skin = skin;
            reel.timeScale = speed;
        }
    }

    void StopInnerReels() => StartRoutine(nameof(StopInnerReelsRoutine));

    IEnumerator StopInnerReelsRoutine()
    {
        const float Standing = 0.01f;
        bool isMoving = true;
        while (isMoving)
        {
            isMoving = false;
            foreach (SkeletonAnimation reel in innerReelSkeletons)
            {
                // Each frame keeps 0.94 of the speed, which alone would never reach zero, so
                // anything below Standing is set to 0. From speed 1 that takes 75 frames, from
                // speed 3 it takes 93.
                reel.timeScale -= reel.timeScale * innerReelStopSpeed;
                if (reel.timeScale < Standing)
                    reel.timeScale = 0;
                else
                    isMoving = true;
            }
            yield return null;
        }
    }

    void StartShake()
    {
        Tweens.Kill(shakeTarget, true);
        // The length is only an upper bound, since StopShake ends this shake and puts a last one
        // of 0.3 s in its place.
        Shake(LongestSpin);
    }

    void StopShake()
    {
        Tweens.Kill(shakeTarget, true);
        Shake(LastShake);
    }

    void Shake(float seconds) => shakeTarget.TweenShakePosition(seconds, shakeStrength, shakeVibrato, shakeRandomness).SetEase(shakeEase);

    void StartChangeBottomLight(int reelIndex)
    {
        // Without colours the loop would have nothing to pick and would divide by zero in its
        // remainder.
        if (reelIndex >= reelBottomLights.Length || reelBottomLightColors.Length == 0)
            return;
        // An older loop must stop before its handle is overwritten, or nothing could stop it later
        // and two loops would tint the same light.
        if (reelBottomLightsRoutine[reelIndex] is { } running)
            StopRoutine(running);
        reelBottomLightsRoutine[reelIndex] = StartRoutine(ChangeBottomLight(reelIndex));
    }

    void StopChangeBottomLight(int reelIndex)
    {
        if (reelIndex >= reelBottomLights.Length || reelBottomLightsRoutine[reelIndex] is not { } running)
            return;
        StopRoutine(running);
        reelBottomLightsRoutine[reelIndex] = null;
        reelBottomLights[reelIndex].TweenColor(Color.White, ColorTime);
    }

    IEnumerator ChangeBottomLight(int reelIndex)
    {
        // Runs until it is stopped from outside. The random start lets the reels differ; with
        // three colours, a start at 2 goes on with 0, 1, 2. Each wait is as long as the tween, so
        // one change follows the other without a gap.
        for (int color = Chance.Range(0, reelBottomLightColors.Length); ; color = (color + 1) % reelBottomLightColors.Length)
        {
            reelBottomLights[reelIndex].TweenColor(reelBottomLightColors[color], ColorTime).SetEase(Ease.Linear);
            yield return Wait.Seconds(ColorTime);
        }
    }
}
