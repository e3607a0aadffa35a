namespace Keltro.Game;

using Pelmora.Engine;

/// <summary>One announcement. Its animation begins when it is shown, and ends it.</summary>
[Plays(Calls = [nameof(Stop)])]
public abstract class BaseGameUnlock : Component
{
    Action? onComplete;

    public void Play(string id, Action onComplete)
    {
        this.onComplete = onComplete;
        SceneObject.SetActive(false);
        SceneObject.SetActive(true);
        OnPlay(id);
    }

    /// <summary>For the end of the animation, and for views that have nothing to show.</summary>
    public void Stop()
    {
        SceneObject.SetActive(false);
        Action? callback = onComplete;
        onComplete = null;
        callback?.Invoke();
    }

    protected abstract void OnPlay(string id);

    /// <summary>Hidden until it is its turn, which may be now.</summary>
    protected override void Awake()
    {
        if (onComplete is null)
            SceneObject.SetActive(false);
    }
}
