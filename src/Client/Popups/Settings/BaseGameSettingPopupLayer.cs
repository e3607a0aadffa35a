namespace Keltro.Popup;

using System.Collections;
using Pelmora.Engine;

/// <summary>One tab of the settings popup, which fills it whenever it is turned to.</summary>
public abstract class BaseGameSettingPopupLayer : Component
{
    public Transform? RootTransform { get; set; }

    /// <summary>Set in scenes that show the popup without a player.</summary>
    public bool RunAsFake { get; set; }

    public virtual bool CanBack() => true;

    public virtual void Init()
    {
    }

    /// <summary>Comes before the first <see cref="Reset"/> of each opening.</summary>
    public virtual void ResetOnce()
    {
    }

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
