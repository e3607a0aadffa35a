/*
 * Supplies the log's list view with rows from currentLogList. CreateItem copies a row,
 * OnItemEnable fills it for the index it is to show, and a click on it opens the detail view.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;
using SlotGame.UI;

partial class LogContents : IRecyclingItemProvider
{
    public RecyclerListView listView;
    public LogContentsItem itemReference;

    /// <summary>The reader has scrolled away from the end, and new messages leave him there.</summary>
    bool isScrollLock;

    public int GetItemsCount() => currentLogList.Count;

    public RectTransform CreateItem() => itemReference.CopyObject(listView.Transform).RectTransform;

    public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item) => new(item);

    public void OnItemEnable(int index, RectTransform item)
    {
        // An index outside the list leaves the row as it is.
        if (currentLogList.ElementAtOrDefault(index) is not { } log)
            return;
        LogContentsItem row = item.GetComponent<LogContentsItem>()!;
        row.Status = log.status;
        row.Message = $"{log.time} : {log.message}";
        row.Detail = log.detail;
        row.onClick = OnLogItemClickHandler;
    }

    /// <summary>
    /// Nothing needs undoing, because OnItemEnable overwrites the status, texts and click handler
    /// of a row that is used again.
    /// </summary>
    public void OnItemDisable(int index, RectTransform item)
    {
    }

    public void RemoveItem(int index)
    {
    }

    void OnLogItemClickHandler(LogStatus status, string detail)
    {
        detailView.SceneObject.SetActive(true);
        detailView.Draw(status, detail, ShowMessagePopup);
    }

    void ShowLastRow()
    {
        // The view has to learn the new count before the check for an empty list and the jump to
        // the end.
        listView.UpdateCount();
        if (listView.GetCount() == 0)
            return;
        listView.GoToLast();
        listView.ForceUpdate();
    }
}
