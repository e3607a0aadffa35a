namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Tells that a new sea has opened.</summary>
public class UnlockSeaPopup : PopupBackable
{
    public void Initialize(Action<bool>? onResult)
    {
    }
}
