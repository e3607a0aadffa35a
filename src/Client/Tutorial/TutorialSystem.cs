namespace Keltro.Tutorial;

using SlotGame;

/// <summary>Plays the chapters of the tutorial, one after another.</summary>
public class TutorialSystem : CanvasSingleton<TutorialSystem>
{
    public delegate void TutorialDelegate(TutorialChapter chapter);

    /// <summary>After a chapter has been played to its end.</summary>
    public TutorialDelegate? onComplete;

    public bool IsInPlay => false;

    public void LoadAssets(Action<bool>? onLoadComplete) => onLoadComplete?.Invoke(true);

    /// <summary>Chapters that can't be played end at once and don't count as played.</summary>
    public void Play(TutorialChapter chapter, Action? onComplete) => onComplete?.Invoke();

    public void Clear()
    {
    }
}
