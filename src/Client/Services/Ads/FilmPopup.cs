/*
 * Counts down on the screen and closes itself at the end. Start begins the countdown, and Close
 * stops it, whoever calls it.
 */
namespace Keltro.Popup;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The film that plays in place of an ad. Closing it early skips it.</summary>
public class FilmPopup : PopupBackable
{
    public float duration = 5;
    public Text secondsText;
    public Slider progress;

    Routine? playing;

    public bool IsWatched { get; private set; }

    public override void Close()
    {
        StopRoutine(playing);
        base.Close();
    }

    protected override void Start() => playing = StartRoutine(PlayRoutine());

    IEnumerator PlayRoutine()
    {
        for (float time = 0; time < duration; time += Clock.RealDelta)
        {
            // Rounded up, so a duration of 5 starts at 5 and ends on 1, never 0.
            secondsText.Content = $"{MathF.Ceiling(duration - time)}";
            progress.Value = time / duration;
            yield return null;
        }
        // Must come before Close, because DesktopFilms reads it after closing.
        IsWatched = true;
        Close();
    }
}
