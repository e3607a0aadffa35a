namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>A panel of the overlay. Its own object stays active, so that its keys work while its body is hidden.</summary>
public abstract class DeveloperToolsContents : Component
{
    /// <summary>Set while a text is typed, whose keys are no shortcuts of any panel.</summary>
    public static bool ignoreShortcut;

    public RectTransform target;
    [NotAuthored] public DeveloperToolsViewer viewer;

    bool isPreinitialize;

    public bool IsOn { get; set; }

    public bool IsInitialize { get; private set; }

    public RectTransform Target => target;

    /// <summary>True only the first time, for work that a panel does once when it joins the menu.</summary>
    public virtual bool PreInitialize()
    {
        bool isFirst = !isPreinitialize;
        isPreinitialize = true;
        return isFirst;
    }

    public virtual void SetActive(bool isOn)
    {
        IsOn = isOn;
        target.SceneObject.SetActive(isOn);
        if (!isOn || IsInitialize)
            return;
        IsInitialize = true;
        Initialize();
    }

    /// <summary>Runs at the first opening.</summary>
    public abstract void Initialize();
}
