namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Settings and help.</summary>
public class GameSettingPopup : PopupBackable
{
    public void Open(int tabIndex)
    {
    }
}
