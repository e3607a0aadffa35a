/*
 * Moves a light over a reel group to a chosen reel, dresses it in the golden or super golden look,
 * and ends it with a shot of particles. LightIn and LightOut each stop the routine in progress
 * before starting their own, and share running, currentReelIndex and currentEffectSFX. Awake
 * subscribes to the reel group, so the light also goes out by itself once Slowdown is reported for
 * its reel. In and Out are independent of this and only set a bool on the other animator.
 */
namespace SlotGame.Machine.S1010;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The light that travels to the reel which will stop full of wilds. It lies below its reel group.</summary>
public sealed class GoldenReelEffect1010 : Component
{
    const string PARAM_IN = "In";

    /// <summary>What moves from reel to reel.</summary>
    public Transform container;

    [Plays(PARAM_IN)] public Animator animatorTomBottom, animatorLight;
    public float moveDuration = 0.4f, effectDuration = 0.3f, stopDuration = 1;
    public Ease moveEase = Ease.OutBack;
    public Particles[] moveLeftParticles = [], moveRightParticles = [], lightParticles = [], shotParticles = [];
    public SceneObject goldenEffect, superGoldenEffect;
    public SoundPlayer? moveSFX, goldenSFX, superGoldenSFX, stackWildShotSFX;

    ReelGroup reelGroup;
    Routine? lightRoutine;
    SoundPlayer? currentEffectSFX;
    /// <summary>
    /// The reel the container stands at or is heading for. It decides between nudge and journey,
    /// and which reel's slowdown ends the light.
    /// </summary>
    int currentReelIndex = 2;

    /// <summary>A light is on, or coming on.</summary>
    bool running;

    public void In() => animatorTomBottom.SetBool(PARAM_IN, true);

    public void Out() => animatorTomBottom.SetBool(PARAM_IN, false);

    /// <summary>Nothing to wait for while another light is on.</summary>
    public Routine? LightIn(GoldenMode mode, int reelIndex)
    {
        // The light in progress stays as it is. Only LightOut clears running, so a second LightIn
        // has no effect until then.
        if (running)
            return null;
        running = true;
        StopLightRoutine();
        return lightRoutine = StartRoutine(LightInRoutine(mode, reelIndex));
    }

    public void LightOut()
    {
        if (!running)
            return;
        running = false;
        // Cuts off an entrance still under way, which could otherwise switch the light on after
        // the exit has begun.
        StopLightRoutine();
        lightRoutine = StartRoutine(LightOutRoutine());
    }

    protected override void Awake()
    {
        reelGroup = GetComponentInParent<ReelGroup>()!;
        reelGroup.OnStateEnd.Add(change => OnStateStartHandler(change.reelIndex, change.state));
        HideLight();
        Array.ForEach([.. moveLeftParticles, .. moveRightParticles], trail => trail.Stop());
    }

    void OnStateStartHandler(int reelIndex, ReelState state)
    {
        if (state == ReelState.Slowdown && reelIndex == currentReelIndex)
            LightOut();
    }

    void StopLightRoutine() => lightRoutine?.Stop();

    void HideLight()
    {
        goldenEffect.SetActive(false);
        superGoldenEffect.SetActive(false);
        animatorLight.SceneObject.SetActive(false);
    }

    IEnumerator LightInRoutine(GoldenMode mode, int reelIndex)
    {
        Vector3 place = reelGroup.GetReel(reelIndex)!.Transform.LocalPosition with { Z = 0 };
        // Already at this reel, the container only swings 0.25 left, 0.15 right and home, 0.4
        // seconds in all.
        if (reelIndex == currentReelIndex)
        {
            yield return container.TweenLocalMoveX(place.X - 0.25f, 0.2f).SetEase(Ease.InOutCirc);
            yield return container.TweenLocalMoveX(place.X + 0.15f, 0.1f).SetEase(Ease.OutCirc);
            yield return container.TweenLocalMoveX(place.X, 0.1f).SetEase(Ease.InCirc);
        }
        else
        {
            Array.ForEach(reelIndex > currentReelIndex ? moveRightParticles : moveLeftParticles, trail => trail.Play());
            // Changed only after the trail was chosen from the old value: from 2 to 4 plays the
            // right trails, from 2 to 0 the left ones.
            currentReelIndex = reelIndex;
            // The tween isn't awaited; the wait of equal length below holds the light back until
            // it arrives.
            container.TweenLocalMove(place, moveDuration).SetEase(moveEase);
            moveSFX.OrNull()?.Play();
            yield return Wait.Seconds(moveDuration);
        }

        animatorLight.SceneObject.SetActive(true);
        animatorLight.SetBool(PARAM_IN, true);
        animatorLight.Play(PARAM_IN);
        Array.ForEach(lightParticles, light => light.Play());
        goldenEffect.SetActive(mode == GoldenMode.Golden);
        superGoldenEffect.SetActive(mode == GoldenMode.Super);
        // Remembered so that LightOutRoutine can stop it. Other modes give null here and leave
        // both dresses off.
        currentEffectSFX = mode switch { GoldenMode.Golden => goldenSFX, GoldenMode.Super => superGoldenSFX, _ => null };
        currentEffectSFX.OrNull()?.Play();
        yield return Wait.Seconds(effectDuration);
    }

    IEnumerator LightOutRoutine()
    {
        animatorLight.SetBool(PARAM_IN, false);
        Array.ForEach(lightParticles, light => light.Stop());
        currentEffectSFX.OrNull()?.Stop();
        currentEffectSFX = null;
        foreach (Particles shot in shotParticles)
        {
            shot.SceneObject.SetActive(true);
            shot.Play();
        }
        stackWildShotSFX.OrNull()?.Play();
        yield return Wait.Seconds(stopDuration);
        // This deactivates the object whose exit clip is playing, so it has to come after
        // stopDuration, the length Looks1010 gives that clip.
        HideLight();
    }
}
