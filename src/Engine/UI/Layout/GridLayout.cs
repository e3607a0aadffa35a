/*
 * Lays children out as a grid of equally large cells, filled line by line from a chosen corner.
 * LayoutPass asks Gather for the width, has Arrange give the children their cell size, then asks
 * for the height, which may depend on the width just settled, and calls Arrange again, which hands
 * over to Place. Place gets columns and rows from CountCells and positions the children.
 */
namespace Pelmora.Engine;

using System.Numerics;

public enum GridConstraint
{
    /// <summary>
    /// As many columns and rows as fit the rectangle; constraintCount has no say.
    /// </summary>
    Flexible,
    FixedColumns,
    FixedRows,
}

/// <summary>Where the first child lies.</summary>
public enum GridCorner
{
    UpperLeft,
    UpperRight,
    LowerLeft,
    LowerRight,
}

/// <summary>Which way a line of children runs before the next one begins.</summary>
public enum GridAxis
{
    Horizontal,
    Vertical,
}

/// <summary>Children in cells of one size.</summary>
public class GridLayout : LayoutGroup
{
    public Vector2 cellSize = new(100);
    public Vector2 spacing;
    public GridCorner startCorner;
    public GridAxis startAxis;
    public GridConstraint constraint;
    /// <summary>
    /// Values below 1 count as 1.
    /// </summary>
    public int constraintCount = 2;

    /// <summary>Whether a last line that isn't full is aligned by itself, instead of beginning where the others do.</summary>
    public bool alignLastLine;

    internal override bool Controls(int axis) => true;

    internal override LayoutWish Gather(int axis, ReadOnlySpan<LayoutWish> wishes)
    {
        int count = Children.Count, across;
        int lines = Math.Max(1, constraintCount);
        if (axis == 0)
        {
            // Seven children in 3 fixed rows need (7 + 2) / 3 = 3 columns. Without a constraint
            // the grid wishes to be about square: the root of 7, rounded up, is 3.
            across = constraint switch
            {
                GridConstraint.FixedColumns => lines,
                GridConstraint.FixedRows => Math.Max(1, (count + lines - 1) / lines),
                _ => (int)MathF.Ceiling(MathF.Sqrt(count)),
            };
            return new LayoutWish(Length(0, constraint == GridConstraint.Flexible ? 1 : across), Length(0, across), 0);
        }
        // 0 stands for fixed rows, where the height needs no column count. CellsIn(0) reads the
        // width that the pass for axis 0 has left.
        int columns = constraint switch
        {
            GridConstraint.FixedColumns => lines,
            GridConstraint.FixedRows => 0,
            _ => CellsIn(0),
        };
        return LayoutWish.Fixed(Length(1, columns == 0 ? lines : (count + columns - 1) / columns));
    }

    internal override void Arrange(int axis)
    {
        if (axis == 1)
            Place();
        else
            foreach (RectTransform child in Children)
            {
                // The position 0 is provisional, Place replaces it in the pass for axis 1. The
                // size has to be there already, because nested groups and texts work from it.
                Put(child, 0, 0, cellSize.X);
                Put(child, 1, 0, cellSize.Y);
            }
    }

    protected override void Place()
    {
        int count = Children.Count;
        if (count == 0)
            return;
        (int columns, int rows) = CountCells(count);
        bool inRows = startAxis == GridAxis.Horizontal;
        int perLine = inRows ? columns : rows;
        // Only lines that hold children are aligned: 4 children in 3 fixed columns, filled
        // downwards, make lines of 2 and use 2 columns. Flexible lines beyond those that fit run
        // past the edge.
        int usedAlong = Math.Min(perLine, count), usedLines = Math.Clamp(inRows ? rows : columns, 1, (count + perLine - 1) / perLine);
        int lastLine = count % perLine == 0 ? perLine : count % perLine;
        int along = inRows ? 0 : 1;
        Vector2 step = cellSize + spacing;
        float start = StartOf(along, usedAlong), startOfLast = alignLastLine ? StartOf(along, Math.Min(lastLine, usedAlong)) : start;
        float startOfLines = StartOf(1 - along, usedLines);
        bool fromRight = startCorner is GridCorner.UpperRight or GridCorner.LowerRight, fromBelow = startCorner is GridCorner.LowerLeft or GridCorner.LowerRight;
        bool isLineReversed = inRows ? fromRight : fromBelow, areLinesReversed = inRows ? fromBelow : fromRight;
        for (int i = 0; i < count; i++)
        {
            int line = i / perLine, place = i % perLine;
            bool isLast = i >= count - lastLine;
            // With 7 children, 3 to a line, from the right, the seventh goes to place 2, or to
            // place 0 of a line of 1 when the last line is aligned by itself.
            int inLine = alignLastLine && isLast ? Math.Min(lastLine, usedAlong) : usedAlong;
            if (isLineReversed)
                place = inLine - 1 - place;
            if (areLinesReversed)
                line = usedLines - 1 - line;
            Put(Children[i], along, (isLast ? startOfLast : start) + place * step.Along(along), cellSize.Along(along));
            Put(Children[i], 1 - along, startOfLines + line * step.Along(1 - along), cellSize.Along(1 - along));
        }
    }

    (int Columns, int Rows) CountCells(int count)
    {
        int fixedCount = Math.Max(1, constraintCount);
        return constraint switch
        {
            GridConstraint.FixedColumns => (fixedCount, (count + fixedCount - 1) / fixedCount),
            GridConstraint.FixedRows => ((count + fixedCount - 1) / fixedCount, fixedCount),
            _ => (CellsIn(0), CellsIn(1)),
        };
    }

    int CellsIn(int axis)
    {
        float step = cellSize.Along(axis) + spacing.Along(axis);
        // Cells that don't advance would all fit, and the division below would fail. Half the
        // maximum leaves room for adding the child count without overflow.
        if (step <= 0)
            return int.MaxValue / 2;
        // n cells have n - 1 gaps, so one gap is added first: 320 wide with cells of 100 and gaps
        // of 10 gives 330 / 110 = 3. The small extra keeps rounding from losing a cell.
        return Math.Max(1, (int)MathF.Floor((RectTransform.Size.Along(axis) - Around(axis) + spacing.Along(axis) + 0.001f) / step));
    }

    /// <summary>
    /// The length leaves padding out, since StartFor accounts for it.
    /// </summary>
    float StartOf(int axis, int cells) => StartFor(axis, cells * cellSize.Along(axis) + (cells - 1) * spacing.Along(axis));

    float Length(int axis, int cells) => Around(axis) + MathF.Max(0, cells * (cellSize.Along(axis) + spacing.Along(axis)) - spacing.Along(axis));

    internal override void Describe(ref LayoutMark mark)
    {
        base.Describe(ref mark);
        mark.Add(cellSize);
        mark.Add(spacing);
        // Each setting has its own bits, with the count from bit 16 up. A setting missing here
        // could change without a new layout.
        mark.Add((ulong)startCorner | (ulong)startAxis << 4 | (ulong)constraint << 8 | (alignLastLine ? 1ul << 12 : 0) | (ulong)constraintCount << 16);
    }
}
