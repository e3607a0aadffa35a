namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Announces the VIP classes.</summary>
public class VipOpenPopup : PopupBackable
{
    /// <summary>Whether the player has seen it.</summary>
    public static bool IsOpened => true;

    public void Open(Action? onGoToCheck)
    {
    }
}
