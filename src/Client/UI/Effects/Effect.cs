/*
 * Runs the subclass's OnPlay as a routine and reports Success when it has finished, or Cancel when
 * Stop cuts it short.
 */
namespace Keltro.Effect;

using System.Collections;
using Pelmora.Engine;

/// <summary>Something to watch that ends by itself or is cut short, and says which.</summary>
public abstract class Effect : Component
{
    Action<CompleteType>? onComplete;

    public enum CompleteType
    {
        Success,
        Cancel,
    }

    public void Play(Action<CompleteType>? onComplete)
    {
        this.onComplete = onComplete;
        StartRoutine(PlayRoutine());
    }

    public void Stop()
    {
        StopAllRoutines();
        // Cancel is reported even if OnStop throws.
        try { OnStop(); }
        finally { Complete(CompleteType.Cancel); }
    }

    protected abstract IEnumerator OnPlay();

    protected abstract void OnStop();

    IEnumerator PlayRoutine()
    {
        yield return OnPlay();
        Complete(CompleteType.Success);
    }

    void Complete(CompleteType type)
    {
        // The field is cleared before the call, so a callback runs at most once, and one that
        // calls Play again doesn't lose the new callback.
        Action<CompleteType>? callback = onComplete;
        onComplete = null;
        callback?.Invoke(type);
    }
}
