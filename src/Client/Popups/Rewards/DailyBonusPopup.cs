namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>The bonus of the day.</summary>
public class DailyBonusPopup : PopupBackable
{
    public void Open()
    {
    }
}
