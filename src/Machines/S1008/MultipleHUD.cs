/*
 * Drives the badge that shows the free-spin multiplier as text such as X3. Awake records the
 * resting positions and text scale, and SetOn puts them back whenever the badge is switched, after
 * ending what still moves. SetCount either writes a number at once or starts CountAnimation, which
 * lifts the badge, steps through the numbers and lowers it again. The field currentCount holds the
 * number from which the next count goes on.
 */
namespace SlotGame.Machine.S1008;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Shows by what free spins multiply their wins, and counts up to it.</summary>
public sealed class MultipleHUD : Component
{
    const float StepTime = 0.3f, BodyRise = 20, TextRise = 8;

    /// <summary>How much faster it moves than at 1. The steps themselves always take the same time.</summary>
    public float animationSpeed = 2;
    public SceneObject onRoot;
    public SceneObject offRoot;

    /// <summary>Flashes at each step.</summary>
    public Image highlightBg;
    public Transform multipleObject;
    public Text multipleText;
    public Transform multipleTextRoot;
    public SoundPlayer multipleSFX;
    [Plays("Multiple")] public Animator multipleAnimator;

    Vector3 defaultMultipleObjectLocalPos;
    Vector3 defaultMultipleTextLocalPos;
    Vector3 defaultTextScale;
    int currentCount;

    public bool IsOn => onRoot.ActiveInHierarchy;

    public void SetOn(bool isOn)
    {
        onRoot.SetActive(isOn);
        offRoot.SetActive(!isOn);
        // Routines and tweens end first, since a running one would go on moving the parts after
        // they are put back. A count cut short here does not run its callback.
        StopAllRoutines();
        Tweens.Kill(multipleObject);
        Tweens.Kill(multipleTextRoot);
        multipleObject.LocalPosition = defaultMultipleObjectLocalPos;
        multipleTextRoot.LocalPosition = defaultMultipleTextLocalPos;
        multipleTextRoot.LocalScale = defaultTextScale;
        SetCount(1, false);
    }

    public void SetCount(int count, bool animation, Action? onAnimationComplete = null)
    {
        multipleAnimator.SceneObject.SetActive(count > 1);
        if (animation)
            StartRoutine(CountAnimation(count, onAnimationComplete));
        else
            Show(currentCount = count);
    }

    protected override void Awake()
    {
        // The resting pose must be read before SetOn is called, because SetOn writes these fields
        // back to the transforms.
        defaultMultipleObjectLocalPos = multipleObject.LocalPosition;
        defaultMultipleTextLocalPos = multipleTextRoot.LocalPosition;
        defaultTextScale = multipleTextRoot.LocalScale;
        highlightBg.SceneObject.SetActive(false);
        SetOn(false);
    }

    /// <summary>
    /// Counting from 2 to 4 at speed 2 takes 0.35 s to rise, 0.3 s each for X3 and X4, 0.3 s of
    /// rest and 0.35 s to sink, 1.6 s in all.
    /// </summary>
    IEnumerator CountAnimation(int count, Action? onAnimationComplete)
    {
        float pace = 1 / animationSpeed;
        multipleObject.TweenLocalMoveY(defaultMultipleObjectLocalPos.Y + BodyRise, 0.15f * pace).SetEase(Ease.OutQuint);
        multipleTextRoot.TweenLocalMoveY(defaultMultipleTextLocalPos.Y + TextRise, 0.35f * pace).SetDelay(0.05f * pace).SetEase(Ease.OutQuint);
        yield return Wait.Seconds(0.7f * pace);

        multipleAnimator.SetTrigger("Multiple");
        highlightBg.SceneObject.SetActive(true);
        Color light = highlightBg.Color.WithAlpha(1);
        for (int shown = currentCount + 1; shown <= count; shown++)
        {
            Show(shown);
            multipleSFX.Play();
            // Each step shrinks the text from scale 5, so the tween of the step before has to be
            // gone before the scale is set.
            Tweens.Kill(multipleTextRoot, true);
            multipleTextRoot.LocalScale = new Vector3(5, 5, 1);
            multipleTextRoot.TweenScale(defaultTextScale, StepTime).SetEase(Ease.OutQuint);
            Tweens.Kill(highlightBg);
            highlightBg.Color = light;
            highlightBg.TweenFade(0, StepTime);
            yield return Wait.Seconds(StepTime);
        }
        // Matters when count is not above currentCount, as the loop then shows nothing.
        Show(count);
        highlightBg.SceneObject.SetActive(false);
        yield return Wait.Seconds(StepTime);

        multipleTextRoot.TweenLocalMoveY(defaultMultipleTextLocalPos.Y, 0.3f * pace).SetEase(Ease.OutQuint);
        multipleObject.TweenLocalMoveY(defaultMultipleObjectLocalPos.Y, 0.35f * pace).SetDelay(0.05f * pace).SetEase(Ease.OutQuint);
        yield return Wait.Seconds(0.7f * pace);
        currentCount = count;
        onAnimationComplete?.Invoke();
    }

    void Show(int count) => multipleText.Content = $"X{count}";
}
