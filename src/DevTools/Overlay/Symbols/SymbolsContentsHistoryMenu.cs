/*
 * Makes a fixed row of buttons in advance, all hidden. SetActiveMenuItem then shows or hides them
 * one by one, and a click passes the item's index to the callback given to Initialize.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>A button for each remembered spin: 0 is the last one, -1 the one before.</summary>
public sealed class SymbolsContentsHistoryMenu : Component
{
    public SymbolsContentsTabItem historyItemReference;

    readonly List<SymbolsContentsTabItem> historyItems = [];
    Action<int>? onSelectCallback;

    public void Initialize(int historyCount, Action<int> onSelectCallback)
    {
        this.onSelectCallback = onSelectCallback;
        SetupMenu(historyCount);
    }

    /// <summary>
    /// Adds to the items already there and counts ids from 0 again, so an item's id matches its
    /// list position for the first call alone.
    /// </summary>
    public void SetupMenu(int historyCount)
    {
        for (int i = 0; i < historyCount; i++)
        {
            SymbolsContentsTabItem item = historyItemReference.CopyObject(Transform);
            item.SetID(i);
            // The name is the negated index, but the id stays positive: item 2 reads "-2" and
            // reports 2.
            item.SetDisplayName($"{-i}");
            item.Select(true);
            item.OnClick += OnHistoryItemClickHandler;
            item.SceneObject.SetActive(false);
            historyItems.Add(item);
        }
    }

    /// <summary>
    /// An index without an item is ignored.
    /// </summary>
    public void SetActiveMenuItem(int itemIndex, bool value) => historyItems.ElementAtOrDefault(itemIndex)?.SceneObject.SetActive(value);

    void OnHistoryItemClickHandler(SymbolsContentsTabItem item) => onSelectCallback?.Invoke(item.GetID());
}
