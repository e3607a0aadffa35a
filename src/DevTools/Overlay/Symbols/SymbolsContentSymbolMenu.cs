/*
 * Fills the palette with a copied item for each symbol that the sprite factory lists, and
 * remembers the chosen one. A click moves the selection and passes the item to the callback,
 * through which SymbolsContentView hands it to its grids for painting.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>The palette: the machine's symbols, two in a row.</summary>
public sealed class SymbolsContentSymbolMenu : Component
{
    const int PerRow = 2;

    public RectTransform root;
    public SymbolsContentsSymbolItem symbolItemReference;
    public RectTransform symbolContainerRefrence;

    Action<SymbolsContentsSymbolItem>? onSelectCallback;

    public SymbolsContentsSymbolItem? CurrentSymbolItem { get; private set; }

    public void Initialize(SymbolsContentsBaseView.SymbolSpriteFactory symbolSpriteFactory, Action<SymbolsContentsSymbolItem> onSelectCallback)
    {
        this.onSelectCallback = onSelectCallback;
        SetupMenu(symbolSpriteFactory);
    }

    public void SetupMenu(SymbolsContentsBaseView.SymbolSpriteFactory symbolSpriteFactory)
    {
        RectTransform? row = null;
        symbolSpriteFactory.ForEach((id, sprite) =>
        {
            // Five symbols make rows of 2, 2 and 1. The children of the row are counted, so this
            // relies on the container template having none of its own.
            if (row is null or { ChildCount: PerRow })
                row = symbolContainerRefrence.CopyObject(root);
            SymbolsContentsSymbolItem item = symbolItemReference.CopyObject(row);
            item.SetID(id);
            item.SetSprite(sprite);
            item.OnClick += OnSymbolMenuClickHandler;
        });
    }

    void OnSymbolMenuClickHandler(SymbolsContentsSymbolItem item)
    {
        // The old item is deselected before the new one is selected, so a click on the current
        // item leaves it selected.
        CurrentSymbolItem?.Select(false);
        CurrentSymbolItem = item;
        item.Select(true);
        onSelectCallback?.Invoke(item);
    }
}
