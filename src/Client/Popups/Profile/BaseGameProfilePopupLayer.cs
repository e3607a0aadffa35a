namespace Keltro.Popup;

using System.Collections;
using Pelmora.Engine;

/// <summary>A tab of the profile popup, or the header above it.</summary>
public class BaseGameProfilePopupLayer : Component
{
    [field: NotAuthored]
    public Transform? RootTransform { get; set; }

    public bool RunAsFake { get; set; }

    public virtual bool CanBack() => true;

    public virtual void Init()
    {
    }

    /// <summary>Once for each opening.</summary>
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
