namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Announces the coming reset of the VIP classes.</summary>
public class VipResetKickOffPopup : PopupBackable
{
    /// <summary>Whether there is nothing to announce today.</summary>
    public static bool IsOpened => true;

    public void Open()
    {
    }
}
