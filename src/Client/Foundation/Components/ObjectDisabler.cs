using Pelmora.Engine;

/// <summary>Shows its object for a time and switches it off again.</summary>
public sealed class ObjectDisabler : Component
{
    public bool autoRun;

    /// <summary>Seconds; 0 switches off at once.</summary>
    public float duration = 1;
    bool isEnabling;

    /// <summary>Lets what the object shows play from its beginning, for as long as it may.</summary>
    public void Run()
    {
        if (duration > 0 && !isEnabling)
        {
            SceneObject.SetActive(false);
            SceneObject.SetActive(true);
        }
        CancelCalls(nameof(Off));
        if (duration > 0)
            CallLater(nameof(Off), duration);
        else
            Off();
    }

    public void Off() => SceneObject.SetActive(false);

    protected override void OnEnable()
    {
        isEnabling = true;
        if (autoRun)
            Run();
        isEnabling = false;
    }

    /// <summary>The object then stays off until somebody switches it on, even when only its parent was.</summary>
    protected override void OnDisable()
    {
        CancelCalls(nameof(Off));
        Off();
    }
}
