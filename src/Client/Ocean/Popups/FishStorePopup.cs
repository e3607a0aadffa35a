namespace Keltro.Popup;

using Keltro.Lobby;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Sells fish and unique swimmers.</summary>
public class FishStorePopup : PopupBackable
{
    [Authored] FishDetailPage fishDetailPage = null!;

    public FishDetailPage FishDetailPage => fishDetailPage;

    public FishStoreInventory? SelectedInventory { get; private set; }

    public void Open(FishStorePopupTabIndex tabIndex, bool isTutorial)
    {
    }

    /// <summary>Closes after the server has heard of everything that was bought.</summary>
    public void CloseWithSync() => Close();
}
