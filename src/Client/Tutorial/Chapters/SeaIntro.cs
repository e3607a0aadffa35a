/*
 * Plays the sea's own intro routine to its end, then holds its message on a panel for the reading
 * time; without a sea it ends at once, pauses included.
 */
namespace Keltro.Tutorial;

using System.Collections;
using Keltro.Ocean;
using Pelmora.Engine;

/// <summary>How a sea introduces itself: its animation, then its words.</summary>
static class SeaIntro
{
    public static IEnumerator Tell(Sea2D? sea, SceneObject panel, Text text, float readingTime, float pauseAfter)
    {
        if (sea is null)
            yield break;
        yield return sea.ShowIntroRoutine();
        text.Content = sea.IntroMessage;
        panel.SetActive(true);
        yield return Wait.Seconds(readingTime);
        panel.SetActive(false);
        yield return Wait.Seconds(pauseAfter);
    }
}
