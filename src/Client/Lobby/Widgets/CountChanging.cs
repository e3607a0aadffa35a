/*
 * Plays one sequence, built in Awake from the object's place at that time and kept for reuse: a
 * rise of 36, then a fade. Play sets the text and restarts it.
 */
namespace Keltro.Lobby;

using Pelmora.Engine;

/// <summary>A number that rises from its place and fades.</summary>
public class CountChanging : Component
{
    const float RiseHeight = 36;
    const float RiseDuration = 0.395f;
    const float FadeDuration = 0.245f;

    CanvasGroup canvasGroup;
    Text text;
    Sequence popSequence;
    Action? onComplete;

    public void Play(string value, Action? onComplete)
    {
        // The sequence's callback reads this field when it ends, so playing again before then
        // replaces the earlier callback.
        this.onComplete = onComplete;
        Transform.SetAsLastSibling();
        text.Content = value;
        popSequence.Restart();
        canvasGroup.alpha = 1;
    }

    protected override void Awake()
    {
        canvasGroup = GetComponentInChildren<CanvasGroup>(true)!;
        text = GetComponentInChildren<Text>(true)!;
        popSequence = new Sequence()
            .Append(Transform.TweenLocalMoveY(Transform.LocalPosition.Y + RiseHeight, RiseDuration).SetEase(Ease.OutCirc))
            .Append(canvasGroup.TweenFade(0, FadeDuration).SetEase(Ease.InOutQuart));
        popSequence.OnComplete(() => this.onComplete?.Invoke()).Keep().Pause();
    }
}
