/*
 * Leafs through lists of fish on a shared detail page. Open loads the first list and connects the
 * buttons and toggles; after that a toggle swaps the list and a button moves the index. UpdateItem
 * brings both onto the page.
 */
namespace Keltro.Popup;

using Keltro.Lobby;
using Keltro.User;
using Keltro.Util;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>A fish that no book lists.</summary>
public class OtherBookInfo : FishBookInfo
{
    public OtherBookInfo(int id) => ID = id;
}

/// <summary>A developer's way to leaf through all fish.</summary>
public class FishNaviagtorPopup : PopupBackable
{
    static readonly int[] others = [67, 121, 122, 128, 129, 133];

    public FishDetailPage fishDetailPage;
    public Button leftButton, rightButton;
    public Text idText;
    /// <summary>Fish, swimmers, others.</summary>
    public Toggle[] toggles = [];

    List<BaseBookInfo> infos = [];
    int infoIndex;

    public void Open(SeaItemType itemType)
    {
        // Other types leave the popup unconnected and without content.
        if (itemType is not (SeaItemType.f or SeaItemType.s))
            return;
        fishDetailPage.Init();
        UpdateInfos(itemType);
        infoIndex = 0;
        leftButton.clicked.Add(OnLeftButtonClick);
        rightButton.clicked.Add(OnRightButtonClick);
        foreach ((int index, Toggle toggle) in toggles.Index())
            toggle.changed.Add(value => OnToggleValueChanged(index, value));
        UpdateItem(0);
    }

    public void OnLeftButtonClick() => UpdateItem(-1);

    public void OnRightButtonClick() => UpdateItem(1);

    public void OnToggleValueChanged(int index, bool value)
    {
        // A toggle going off also reports a change, and only the one going on should load a list.
        if (!value)
            return;
        UpdateInfos(index switch { 0 => SeaItemType.f, 1 => SeaItemType.s, _ => SeaItemType.n });
        // Step 0 keeps the index, and UpdateItem corrects it if the new list is shorter.
        UpdateItem(0);
    }

    void UpdateInfos(SeaItemType itemType) =>
        infos = itemType == SeaItemType.n ? [.. others.Select(id => new OtherBookInfo(id))] : [.. MyInfo.Ocean.Book.GetBook(itemType).Values];

    void UpdateItem(int step)
    {
        if (infos.Count == 0)
            return;
        infoIndex += step;
        // Wraps at both ends: in a list of 6, -1 becomes 5 and 6 becomes 0. An index of 40 left
        // from a longer list becomes 0 too.
        infoIndex = infoIndex < 0 ? infos.Count - 1 : infoIndex < infos.Count ? infoIndex : 0;
        idText.Content = $"{infos[infoIndex].ID}";
        fishDetailPage.OpenInManage(infos[infoIndex], ScreenshotLogoAlign.LeftBottom, null);
    }
}
