/*
 * Fades a word in while it shrinks from 1.2 to its own size, holds it and fades it out, in 0.395 +
 * 0.5 + 0.245 = 1.14 seconds.
 */
namespace Keltro.Lobby;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The word that pops up for each fish that is bought.</summary>
public class PurchaseComplete : Component
{
    const float InTime = 0.395f, StayTime = 0.5f, OutTime = 0.245f;

    public CanvasGroup canvasGroup;

    Tween? popSequence;

    public void Play(Action onComplete)
    {
        // An unfinished run would go on changing the same alpha and scale.
        popSequence?.Kill();
        Transform.SetAsLastSibling();
        canvasGroup.alpha = 0;
        Transform.LocalScale = new Vector3(1.2f);
        popSequence = new Sequence()
            .Append(Transform.TweenScale(1, InTime))
            .Join(canvasGroup.TweenFade(1, InTime).SetEase(Ease.OutCirc))
            .AppendInterval(StayTime)
            .Append(canvasGroup.TweenFade(0, OutTime).SetEase(Ease.InOutCirc))
            .SetEase(Ease.OutCirc).SetTarget(this).OnComplete(onComplete);
    }
}
