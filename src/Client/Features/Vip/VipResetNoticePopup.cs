namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Tells that the VIP classes have been reset.</summary>
public class VipResetNoticePopup : PopupBackable
{
    /// <summary>Whether the player has seen it this year.</summary>
    public static bool IsOpened => true;

    public void Open(Action? onGoToCheck)
    {
    }
}
