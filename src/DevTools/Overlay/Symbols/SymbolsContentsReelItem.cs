/*
 * Builds the column of cells for one reel and reports pointer events on them with reel and row.
 * Initialize copies the cells, and the callback it was given hears of each press or entry from
 * then on.
 */
namespace SlotGame.DeveloperTools;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The cells of one reel, counted from the bottom.</summary>
public sealed class SymbolsContentsReelItem : Component
{
    static readonly Vector3 cellScale = new(0.8f, 0.8f, 1);

    readonly List<SymbolsContentsSymbolItem> symbolList = [];

    public enum SelectType
    {
        Click = 0,
        Enter = 1,
    }

    public Vector2 SymbolSize { get; private set; }

    /// <param name="index">Of the reel.</param>
    /// <param name="row">How many cells it has.</param>
    /// <param name="onSelectCallback">Is told reel and row.</param>
    public void Initialize(int index, int row, SymbolsContentsSymbolItem symbolItemReference, Action<SelectType, int, int> onSelectCallback)
    {
        symbolList.Clear();
        // The foreach variable is new in each round, so each handler below keeps its own row. The
        // counter of a for loop would be shared, and all cells would report its final value.
        foreach (int rowIndex in Enumerable.Range(0, row))
        {
            SymbolsContentsSymbolItem cell = symbolItemReference.CopyObject(Transform);
            cell.Transform.LocalScale = cellScale;
            // Each new cell goes before the earlier ones, so three rows lie in the order 2, 1, 0
            // among the children, while symbolList stays in row order.
            cell.Transform.SetAsFirstSibling();
            cell.SetRandom();
            cell.OnEnter += _ => onSelectCallback(SelectType.Enter, index, rowIndex);
            // Click is reported when the pointer goes down, not when the button's click completes.
            cell.OnDown += _ => onSelectCallback(SelectType.Click, index, rowIndex);
            symbolList.Add(cell);
            // The cells are copies of one reference, so the last one speaks for all; with no rows
            // the size stays as it was.
            SymbolSize = cell.SymbolSize;
        }
    }

    public SymbolsContentsSymbolItem GetSymbolItem(int index) => symbolList[index];

    public int Count() => symbolList.Count;
}
