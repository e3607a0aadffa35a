/*
 * Queues announcements and plays them one at a time, in the order they were asked for. Unlock
 * picks the view by type and appends it with its id; PlaySequence starts a view and waits until it
 * reports its end through the callback. One routine serves the queue, so what is asked for while a
 * view plays is just appended.
 */
namespace Keltro.Game;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Announces below the experience gauge what a new level has opened, one thing after the other.</summary>
public class GameUnlockController : Component
{
    public BaseGameUnlock? slotUnlockView;
    public BaseGameUnlock? fishUnlockView;
    public BaseGameUnlock? swimmerUnlockView;
    public SoundPlayer unlockSFX;

    readonly Queue<(BaseGameUnlock unlockView, string id)> sequence = new();
    Routine? playing;

    public enum UnlockType
    {
        Slot = 0,
        Fish = 1,
        Swimmer = 2,
    }

    public RectTransform CachedTransform => RectTransform;

    public void Unlock(UnlockType unlockType, string? id)
    {
        BaseGameUnlock? view = unlockType switch
        {
            UnlockType.Fish => fishUnlockView,
            UnlockType.Slot => slotUnlockView,
            _ => swimmerUnlockView,
        };
        if (!view.Exists() || string.IsNullOrEmpty(id))
            return;
        sequence.Enqueue((view, id));
        if (playing is null or { IsDone: true })
            playing = StartRoutine(PlaySequence());
    }

    protected override void OnEnable() => sequence.Clear();

    IEnumerator PlaySequence()
    {
        while (sequence.TryDequeue(out (BaseGameUnlock unlockView, string id) next))
        {
            bool isDone = false;
            unlockSFX.Play();
            // A view with nothing to show stops within Play: isDone is then already true, and the
            // next entry follows without waiting a frame.
            next.unlockView.Play(next.id, () => isDone = true);
            while (!isDone)
                yield return null;
        }
    }
}
