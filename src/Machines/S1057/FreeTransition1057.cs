namespace SlotGame.Machine.S1057;

using Pelmora.Engine;

/// <summary>Covers the screen on the way into a feature and out of it, and has something done meanwhile.</summary>
public class FreeTransition1057 : Component
{
    [Plays("IsIn", Calls = [nameof(ExecuteTransition)])] public Animator anim;

    Action? onTransition;

    public void In(Action action) => Play(true, action);

    public void Out(Action action) => Play(false, action);

    /// <summary>Called by the clips when everything is covered.</summary>
    public void ExecuteTransition() => onTransition?.Invoke();

    void Play(bool isIn, Action action)
    {
        onTransition = action;
        SceneObject.SetActive(true);
        anim.SetBool("IsIn", isIn);
    }
}
