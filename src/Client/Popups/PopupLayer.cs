namespace Keltro.Popup;

using System.Collections;
using Pelmora.Engine;

/// <summary>A tab of a popup, which fills it whenever it is turned to.</summary>
public abstract class PopupLayer : Component
{
    [field: NotAuthored]
    public Transform? RootTransform { get; set; }

    /// <summary>Set in scenes that show the popup without a player.</summary>
    public bool RunAsFake { get; set; }

    public virtual bool CanBack() => true;

    public virtual void Init()
    {
    }

    /// <summary>Once for each opening, before the first <see cref="Reset"/>.</summary>
    public virtual void ResetOnce()
    {
    }

    /// <summary>Before every update, and at every change of the tab.</summary>
    public virtual void Reset()
    {
    }

    public virtual IEnumerator Unload()
    {
        yield break;
    }

    public virtual IEnumerator UpdateContent()
    {
        yield break;
    }
}
