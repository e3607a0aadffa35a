namespace SlotGame.Machine.S1049;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Covers the machine for a moment, and tells when it does. Its animation hides it again.</summary>
public abstract class Intro1049 : Component
{
    Action? onStart;
    bool isShow;

    public virtual void Hide()
    {
        isShow = false;
        onStart = null;
        SceneObject.SetActive(false);
    }

    public void OnStart() => onStart?.Invoke();

    public IEnumerator WaitForHide()
    {
        do
            yield return null;
        while (SceneObject.ActiveSelf);
    }

    protected void Begin(Action? onStart)
    {
        isShow = true;
        this.onStart = onStart;
        SceneObject.Restart();
    }

    protected override void Awake()
    {
        if (!isShow)
            Hide();
    }
}
