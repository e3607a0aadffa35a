/*
 * Copies a tab for each preset from a template and keeps one selected. Clicks and calls from the
 * owner both go through Select, which moves the highlight and then reports the index. Initialize
 * selects none, so the owner has to make the first choice.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>A tab for each preset.</summary>
public sealed class SymbolsContentTabMenu : Component
{
    public SymbolsContentsTabItem tabItemReference;

    readonly List<SymbolsContentsTabItem> tabList = [];
    Action<int>? onSelect;

    /// <summary>-1 before the first choice.</summary>
    public int CurrentTabIndex { get; private set; } = -1;

    public void Initialize(int presetCount, Action<int> onSelect)
    {
        this.onSelect = onSelect;
        for (int i = 0; i < presetCount; i++)
        {
            SymbolsContentsTabItem tab = tabItemReference.CopyObject(Transform);
            tab.SetID(i);
            tab.SetDisplayName($"{i + 1}");
            tab.Select(false);
            tab.OnClick += OnTabItemClickHandler;
            tabList.Add(tab);
        }
    }

    public void Select(int index)
    {
        // Choosing the current tab again doesn't reach the callback.
        if (index == CurrentTabIndex)
            return;
        // At -1 there is no such element, so the first choice deselects nothing.
        tabList.ElementAtOrDefault(CurrentTabIndex)?.Select(false);
        CurrentTabIndex = index;
        tabList[index].Select(true);
        onSelect?.Invoke(index);
    }

    void OnTabItemClickHandler(SymbolsContentsTabItem item) => Select(item.GetID());
}
