namespace Keltro.UI;

using Pelmora.Engine;
using SlotGame;

/// <summary>The words of a copy button, which tell for a moment that it is done.</summary>
public class TextReaction : Component
{
    public Text targetText;
    public string msgOrigin = "COPY";
    public string msgReact = "COPIED";
    public float copiedDuration = 0.345f;
    public Ease copiedEase = Ease.OutCirc;

    Sequence? sequence;

    /// <summary>From the start, however far the last time was.</summary>
    public void Do()
    {
        if (sequence is null)
            sequence = MakeSequence();
        else
            sequence.Restart();
    }

    protected override void OnDestroy() => sequence?.Kill();

    Sequence MakeSequence()
    {
        Sequence made = new();
        made.AppendCallback(() => Write(msgReact))
            .Append(targetText.TweenFade(1, copiedDuration).SetEase(copiedEase))
            .AppendCallback(() => Write(msgOrigin))
            .Append(targetText.TweenFade(1, copiedDuration).SetEase(copiedEase))
            .Keep();
        return made;
    }

    void Write(string words)
    {
        targetText.Content = words;
        targetText.SetAlpha(0);
    }
}
