/*
 * Builds a column of cells for each reel of a group and turns pointer events on them into changes
 * of ids. Initialize takes the group's size, copies the templates and places the columns; a
 * routine then places them again at intervals while the view is enabled. Painting needs an item
 * from SetTargetSymbolItem and reports each change through the callback, whereas SetReelsByPreset
 * fills the cells without reporting.
 */
namespace SlotGame.DeveloperTools;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;
using SelectType = SymbolsContentsReelItem.SelectType;

/// <summary>The grid of one reel group. A press paints a cell, a drag each cell that it enters.</summary>
public sealed class SymbolsContentReelView : Component, IDragBegin, IDrag, IDragEnd
{
    const float FollowInterval = 0.25f;

    public SymbolsContentsReelItem reelItemRefrence;
    public SymbolsContentsSymbolItem symbolItemReference;

    readonly List<SymbolsContentsReelItem> reelList = [];
    ReelGroup? reelGroup;
    bool isDrag;
    SymbolsContentsSymbolItem? targetSymbolItem;
    SymbolsContentsBaseView.SymbolSpriteFactory symbolSpriteFactory;
    SymbolChanged onSymbolChangedCallback;

    public delegate void SymbolChanged(SymbolsContentReelView reelView, int column, int row, string? id);

    public int Row { get; private set; }

    public int Column { get; private set; }

    public Vector2 SymbolSize { get; private set; }

    /// <summary>How far its cells reach from its middle.</summary>
    public Vector2 Reach => reelList.Aggregate(Vector2.Zero, (most, reel) => Vector2.Max(most, Vector2.Abs(reel.RectTransform.AnchoredPosition))) + SymbolSize * new Vector2(1, Row) / 2;

    public void Initialize(ReelGroup reelGroup, SymbolsContentsBaseView.SymbolSpriteFactory symbolSpriteFactory, SymbolChanged onSymbolChangedCallback)
    {
        this.reelGroup = reelGroup;
        this.symbolSpriteFactory = symbolSpriteFactory;
        this.onSymbolChangedCallback = onSymbolChangedCallback;
        Row = reelGroup.mainSymbolsLength;
        Column = reelGroup.Column;
        // Goes before the placing, which needs the columns and the SymbolSize that they set.
        SetupReel();
        UpdateReelPosition();
    }

    /// <summary>The cell of the palette to paint with.</summary>
    public void SetTargetSymbolItem(SymbolsContentsSymbolItem item) => targetSymbolItem = item;

    /// <param name="presets">Row by row from the top; what is missing is left to chance.</param>
    public void SetReelsByPreset(string[]? presets)
    {
        for (int i = 0; i < Row * Column; i++)
        {
            string id = presets?.ElementAtOrDefault(i) ?? "";
            // Presets count rows from the top, cells from the bottom. With 5 columns and 3 rows, i
            // = 0 is column 0 in row 2, and i = 7 is column 2 in row 3 - 1 - 1 = 1.
            SymbolsContentsSymbolItem cell = GetCell(i % Column, Row - 1 - i / Column);
            cell.SetID(id);
            cell.SetSprite(symbolSpriteFactory.GetSymbolSprite(id));
        }
    }

    public SymbolsContentsSymbolItem GetCell(int column, int row) => reelList[column].GetSymbolItem(row);

    public void UpdateReelPosition()
    {
        // The routine starts on enabling, when Initialize may not have set a group yet, and a
        // group without columns has no reel 0 to measure.
        if (reelGroup.Exists() && Column > 0)
            Mirroring.Place(reelList, column => reelGroup.GetReel(column)!.Transform, reelGroup.GetReel(0)!, SymbolSize);
    }

    public void OnDragBegin(PointerEvent e) => isDrag = true;

    public void OnDrag(PointerEvent e) => isDrag = true;

    public void OnDragEnd(PointerEvent e) => isDrag = false;

    protected override void OnEnable() => StartRoutine(FollowReels());

    protected override void OnDisable()
    {
        // A drag cut short by disabling must not leave the flag set, or later presses would be
        // ignored as part of a drag.
        isDrag = false;
        StopAllRoutines();
    }

    IEnumerator FollowReels()
    {
        while (true)
        {
            UpdateReelPosition();
            yield return Wait.Seconds(FollowInterval);
        }
    }

    void SetupReel()
    {
        for (int column = 0; column < Column; column++)
        {
            SymbolsContentsReelItem reel = reelItemRefrence.CopyObject(Transform);
            reel.Initialize(column, Row, symbolItemReference, OnReelItemClickHandler);
            reelList.Add(reel);
            // Each column overwrites the size, so that of the last one holds for the whole grid.
            SymbolSize = reel.SymbolSize;
        }
    }

    void OnReelItemClickHandler(SelectType selectType, int columnIndex, int rowIndex)
    {
        // Goes on only if both sides agree: during a drag only entering a cell counts, and outside
        // a drag only the other kinds do. Moving over the grid without dragging therefore paints
        // nothing.
        if (targetSymbolItem is null || isDrag != (selectType == SelectType.Enter))
            return;
        SymbolsContentsSymbolItem cell = GetCell(columnIndex, rowIndex);
        // A cell that already has the palette's id gets SetRandom instead, so a second press with
        // the same symbol takes the first one back. A drag that enters a cell twice does the same.
        if (cell.GetID() == targetSymbolItem.GetID())
        {
            cell.SetRandom();
        }
        else
        {
            cell.SetID(targetSymbolItem.GetID());
            cell.SetSprite(targetSymbolItem.GetSprite());
        }
        // The id is read back from the cell after the change, so the owner's preset follows what
        // the cell now holds in either case.
        onSymbolChangedCallback(this, columnIndex, rowIndex, cell.GetID());
    }
}
