/*
 * Schedules the guide's visits and fades its own canvas group in and out. Run admits one routine
 * at a time, with CurrentRunType as the guard. The routine waits while the group is hidden, then
 * sends him off and waits for his completion callback. Hide(bool) only fades, whereas Hide() also
 * ends the run.
 */
namespace Keltro.Lobby.NPC;

using System.Collections;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;

public enum LobbyNpcRunType
{
    None = 0,
    Smalltalk = 1,
    Info_Inventory = 2,
    Info_NewFish = 3,
    Info_BuyFish = 4,
    Info_OceanStory = 5,
}

/// <summary>Decides when the guide appears.</summary>
public class LobbyNpcManager : Component
{
    public float showDurationTime = 0.2f;
    public float hideDurationTime = 0.2f;
    public ChatterboxNPC chatterboxNPC;
    /// <summary>That he comes for a chat when the time is up.</summary>
    public float activeProbability = 0.35f;
    public int repeatSecTime = 60;

    public LobbyNpcRunType CurrentRunType { get; private set; }

    public bool IsShown { get; private set; }

    public bool IsRun => CurrentRunType != LobbyNpcRunType.None;

    public static bool IsValidChatterboxNPC() => MyInfo.Tutorial.IsComplete(TutorialChapter.PlaySlot);

    public void Run(LobbyNpcRunType runType, bool loop, Action? onComplete)
    {
        // A refused call never reaches onComplete, so the caller must not count on hearing back.
        if (IsRun || runType == LobbyNpcRunType.None || !SceneObject.ActiveInHierarchy)
            return;
        CurrentRunType = runType;
        StartRoutine(RunRoutine(runType, loop, onComplete));
    }

    public void Stop()
    {
        CurrentRunType = LobbyNpcRunType.None;
        // The routine ends here, so the onComplete that was given to Run is not called.
        StopAllRoutines();
        chatterboxNPC.Stop();
    }

    public void Reset()
    {
        Stop();
        Hide(false);
    }

    public void Show() => Fade(true, showDurationTime);

    public void Hide(bool useAnim) => Fade(false, useAnim ? hideDurationTime : 0);

    public void Hide()
    {
        Hide(true);
        Stop();
    }

    protected override void Awake() => Reset();

    void Fade(bool isShown, float duration)
    {
        CanvasGroup group = SceneObject.GetOrAddComponent<CanvasGroup>();
        // Input changes at once, even while the fade is still under way.
        IsShown = group.interactable = isShown;
        Tweens.Kill(group);
        if (duration > 0)
            group.TweenFade(isShown ? 1 : 0, duration);
        else
            group.alpha = isShown ? 1 : 0;
    }

    IEnumerator RunRoutine(LobbyNpcRunType runType, bool loop, Action? onComplete)
    {
        float timer = 0;
        do
        {
            // Hidden time is not added to the timer.
            while (!IsShown)
                yield return null;
            timer += Clock.Delta;
            bool isChat = runType == LobbyNpcRunType.Smalltalk;
            // A visit with a purpose needs no timer. For a chat with the default values a draw is
            // made after 60 seconds, and a failed one costs another 60. While the tutorial chapter
            // is incomplete the timer keeps its value, so the draw follows as soon as that
            // changes.
            if ((!isChat || timer >= repeatSecTime) && IsValidChatterboxNPC())
            {
                timer = 0;
                if (!isChat || Chance.Value <= activeProbability)
                    yield return RunChatterboxNPC(runType);
            }
            yield return null;
        }
        while (loop);
        // Cleared before the callback, because Run refuses while a type is set and the listener
        // may want to start the next run.
        CurrentRunType = LobbyNpcRunType.None;
        onComplete?.Invoke();
    }

    IWaitable RunChatterboxNPC(LobbyNpcRunType runType)
    {
        bool isGone = false;
        chatterboxNPC.Run(runType, () => isGone = true);
        // Both lambdas share isGone, so a callback that comes before the wait begins is not lost.
        return Wait.Until(() => isGone);
    }
}
