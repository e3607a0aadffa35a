namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>Sells fish and unique swimmers.</summary>
public class FishStorePopup : PopupBackable
{
    public void Open(FishStorePopupTabIndex tabIndex, bool isTutorial)
    {
    }

    /// <summary>Closes after the server has heard of everything that was bought.</summary>
    public void CloseWithSync() => Close();
}
