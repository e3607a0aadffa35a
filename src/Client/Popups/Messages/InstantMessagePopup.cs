namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>A short message that goes away by itself.</summary>
public class InstantMessagePopup : PopupBackable
{
    public virtual void Open(string message, Action? onOK)
    {
    }
}
