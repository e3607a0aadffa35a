/*
 * Flashes a canvas group as a routine that shows it, fades it in and out and hides it again.
 */
namespace SlotGame.DeveloperTools;

using System.Collections;
using Pelmora.Engine;

/// <summary>How a panel tells what a shortcut has done.</summary>
static class Notices
{
    const float FadeIn = 0.05f, Stay = 1, FadeOut = 0.3f;

    public static IEnumerator Flash(this CanvasGroup notice)
    {
        notice.SceneObject.SetActive(true);
        // Ends a fade left over from a flash that was cut short.
        Tweens.Kill(notice);
        notice.alpha = 0;
        notice.TweenFade(1, FadeIn);
        // Counts from the start of the fade in, so the whole notice lasts 1.3 seconds.
        yield return Wait.Seconds(Stay);
        notice.TweenFade(0, FadeOut);
        yield return Wait.Seconds(FadeOut);
        notice.SceneObject.SetActive(false);
    }
}
