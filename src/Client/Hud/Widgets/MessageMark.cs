/*
 * Drives a mark from its entrance to its exit with a tween sequence and a routine, both kept in
 * fields so that a later order can stop them. Awake records the resting place; an animated Show
 * drops the mark onto it from above and starts FloatAway, which waits and then lifts and fades it
 * again. Show without animation starts no countdown.
 */
namespace Keltro.UI;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>A small mark that drops in, stays a while and floats away.</summary>
public class MessageMark : Component
{
    const float FadeDuration = 0.295f;
    const float MoveDuration = 0.395f;
    const float Height = 30;

    [Authored] bool _enabled = true;

    /// <summary>What is to be seen of it.</summary>
    public CanvasGroup canvasGroup;
    public RectTransform rectTransform;

    /// <summary>Seconds that it stays.</summary>
    public float duration = 3;

    Vector2 originPosition;
    Sequence? sequence;
    Routine? ending;

    /// <summary>Switched off, it is gone with the next order.</summary>
    public new bool Enabled { get => _enabled; set => _enabled = value; }

    public void Show(bool withAnimation, float delay)
    {
        if (!_enabled)
        {
            SceneObject.SetActive(false);
            return;
        }
        canvasGroup.SceneObject.SetActive(true);
        if (!withAnimation)
            return;
        sequence?.Kill();
        // From() makes the given values the start and the present ones the end, so full opacity
        // and the resting place must be set first. Otherwise a mark caught halfway would settle
        // there.
        canvasGroup.alpha = 1;
        rectTransform.AnchoredPosition = originPosition;
        sequence = new Sequence();
        sequence
            .Insert(0, canvasGroup.TweenFade(0, FadeDuration).SetEase(Ease.OutQuint).From())
            .Insert(0, rectTransform.TweenAnchoredY(originPosition.Y + Height, MoveDuration).SetEase(Ease.OutBack).From())
            .SetDelay(delay);
        // A countdown left from an earlier Show would lift the mark too early. The new one runs
        // from this call, so a delay of 1 with a duration of 3 leaves 2 seconds.
        ending?.Stop();
        ending = StartRoutine(FloatAway());
    }

    public void Hide()
    {
        if (!_enabled)
        {
            SceneObject.SetActive(false);
            return;
        }
        canvasGroup.SceneObject.SetActive(false);
        ending?.Stop();
        sequence?.Kill();
        sequence = null;
    }

    protected override void Awake() => originPosition = rectTransform.AnchoredPosition;

    IEnumerator FloatAway()
    {
        yield return Wait.Seconds(duration);
        sequence?.Kill();
        sequence = new Sequence();
        sequence
            .Insert(0, canvasGroup.TweenFade(0, FadeDuration).SetEase(Ease.InQuint))
            .Insert(0, rectTransform.TweenAnchoredY(originPosition.Y + Height, MoveDuration).SetEase(Ease.InBack));
    }
}
