namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Tells a player that the account is blocked.</summary>
public class BlockedUserPopup : PopupBackable
{
    public void Initialize()
    {
    }
}
