namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

public partial class Paylines
{
    const int INITIAL_POOL_SIZE = 10;

    /// <summary>How far each payline lies behind the one before.</summary>
    const float LineDepth = 0.01f;

    const float HalfDashLength = 0.1f;

    public LineType lineType;

    /// <summary>Draws every line in <see cref="rootColor"/>.</summary>
    public bool useRootColor;
    public Color rootColor = Color.White;

    /// <summary>For the paylines in turns. Without any colour no line is drawn.</summary>
    public List<Color> colors = [];

    /// <summary>Shows one symbol for the cells of several reels, which then share its box.</summary>
    [Authored(Optional = true)] public BaseReel? bigReel;

    readonly Dictionary<int, LineItem> lineItems = [];

    /// <summary>The box of each cell, which all paylines through it share.</summary>
    readonly Dictionary<Vector2, LineRenderer> boxes = [];
    SceneObjectPool<LineRenderer>? paylinePool;

    void InitializeLines()
    {
        paylinePool ??= CreatePool<LineRenderer>(INITIAL_POOL_SIZE);
        lineItems.Clear();
        for (int i = 0; i < paylineDatas.Count; i++)
            lineItems[i] = new LineItem();
    }

    void ClearLines()
    {
        foreach (LineItem item in lineItems.Values)
        {
            item.isInIdle = true;
            foreach (LineRenderer line in item.lines)
                if (line.SceneObject.ActiveSelf)
                    paylinePool!.Return(line);
            item.lines.Clear();
        }
        boxes.Clear();
    }

    void DrawLine(int paylineIndex, int length, bool reversePayline)
    {
        if (!lineItems.TryGetValue(paylineIndex, out LineItem? item) || !item.isInIdle || !useRootColor && colors.Count == 0)
            return;
        Color color = useRootColor ? rootColor : colors[paylineIndex % colors.Count];
        SymbolInfo[] all = [.. paylineDatas[paylineIndex].Select(GetSymbolInfo)];
        if (all.Length == 0)
            return;
        SymbolInfo[] hit = [.. ListHitCells(paylineIndex, length, reversePayline).Select(GetSymbolInfo)];
        int side = reversePayline ? -1 : 1;
        float depth = Transform.Position.Z + paylineIndex * LineDepth;
        item.isInIdle = lineType is LineType.Box or LineType.BoxOnlyHit;
        switch (lineType)
        {
            case LineType.Default: DrawThrough(item, all, all[0].Edge(-1, 0), depth, color); break;
            case LineType.Dotline: DrawDashes(item, all, color); break;
            case LineType.Box: DrawBoxes(item, all, color); break;
            case LineType.BoxOnlyHit: DrawBoxes(item, hit, color); break;
            case LineType.BoxAndCenterLine: DrawJoinedBoxes(item, all, 1, false, color); break;
            case LineType.BoxAndCenterLineOnlyHit: DrawJoinedBoxes(item, hit, side, false, color); break;
            case LineType.BoxAndEdgeLine: DrawJoinedBoxes(item, all, 1, true, color); break;
            case LineType.BoxAndEdgeLineOnlyHit: DrawJoinedBoxes(item, hit, side, true, color); break;
            case LineType.BoxAndHarmonyLine:
                DrawBoxes(item, hit, color);
                DrawBetweenAndBehindBoxes(item, all, hit.Length, depth, color);
                break;
        }
    }

    /// <summary>From a start through the middles of the cells to the right edge of the last one.</summary>
    void DrawThrough(LineItem item, ReadOnlySpan<SymbolInfo> cells, Vector3 start, float depth, Color color)
    {
        List<Vector3> points = [start];
        foreach (SymbolInfo cell in cells)
            points.Add(cell.pos);
        points.Add(cells[^1].Edge(1, 0));
        AddLine(item, color, depth, [.. points]);
    }

    /// <summary>A short dash between every two cells.</summary>
    void DrawDashes(LineItem item, SymbolInfo[] cells, Color color)
    {
        for (int i = 1; i < cells.Length; i++)
        {
            Vector3 way = (cells[i].pos - cells[i - 1].pos) with { Z = 0 }, half = Vector3.Normalize(way) * HalfDashLength;
            Vector3 middle = cells[i - 1].pos + way / 2;
            AddLine(item, color, Transform.Position.Z, middle - half, middle + half);
        }
    }

    void DrawBoxes(LineItem item, SymbolInfo[] cells, Color color)
    {
        foreach (SymbolInfo cell in cells.Select(FindBox).Distinct())
        {
            if (!boxes.TryGetValue(cell.key, out LineRenderer? box))
            {
                boxes[cell.key] = box = paylinePool!.Get();
                SymbolInfo inner = cell with { size = cell.size - new Vector2(box.width) };
                SetPoints(box, Transform.Position.Z, inner.Edge(-1, 1), inner.Edge(1, 1), inner.Edge(1, -1), inner.Edge(-1, -1));
                box.loop = true;
            }
            box.colors = new Gradient(color, color);
            item.lines.Add(box);
        }
    }

    SymbolInfo FindBox(SymbolInfo cell) =>
        bigReel.Exists() && bigReel.GetMainSymbol(0) is var big && GetMainSymbol(new(cell.colIndex, cell.rowIndex)).delegateSymbol == big
            ? new(SizeIn(bigReel), big.Transform.Position, -1, -1)
            : cell;

    /// <param name="side">Where the next box lies: 1 to the right, -1 to the left.</param>
    /// <param name="atCorners">The lines run from corner to corner instead of from middle to middle.</param>
    void DrawJoinedBoxes(LineItem item, SymbolInfo[] cells, int side, bool atCorners, Color color)
    {
        DrawBoxes(item, cells, color);
        for (int i = 1; i < cells.Length; i++)
        {
            SymbolInfo from = cells[i - 1] with { size = cells[i].size }, to = cells[i];
            int rise = atCorners ? Math.Sign(to.rowIndex - from.rowIndex) : 0;
            AddLine(item, color, Transform.Position.Z, from.Edge(side, rise), to.Edge(-side, -rise));
        }
    }

    /// <summary>Short lines between the boxes of the cells that have won, and one through the rest of the payline.</summary>
    void DrawBetweenAndBehindBoxes(LineItem item, SymbolInfo[] cells, int hitCount, float depth, Color color)
    {
        for (int i = 1; i < cells.Length; i++)
        {
            SymbolInfo from = cells[i - 1] with { size = cells[i].size }, to = cells[i];
            // The box of a big symbol touches those beside it.
            if (FindBox(from).key != from.key || FindBox(to).key != to.key)
                continue;
            int rise = to.rowIndex - from.rowIndex;
            (int x, int y) = rise >= 2 ? (0, 1) : rise <= -2 ? (0, -1) : (1, 0);
            Vector3 leaving = FindCrossing(from, to, from, x, y);
            if (to.colIndex >= hitCount)
            {
                DrawThrough(item, cells.AsSpan(i), leaving, depth, color);
                return;
            }
            AddLine(item, color, depth, leaving, FindCrossing(from, to, to, -x, -y));
        }
    }

    /// <summary>Where the way from one cell to the next crosses a side of a box, or the end of the side that is nearest to that.</summary>
    /// <param name="x">-1 for the left side, 1 for the right one.</param>
    /// <param name="y">Or -1 for the lower side, 1 for the upper one.</param>
    static Vector3 FindCrossing(SymbolInfo from, SymbolInfo to, SymbolInfo box, int x, int y)
    {
        Vector3 way = to.pos - from.pos;
        Vector3 sideMiddle = box.Edge(x, y);
        Vector3 halfSide = (x != 0 ? box.Edge(0, 1) : box.Edge(1, 0)) - box.pos;
        float shareOfWay = x != 0 ? (sideMiddle.X - from.pos.X) / way.X : (sideMiddle.Y - from.pos.Y) / way.Y;
        return Vector3.Clamp(from.pos + way * shareOfWay, sideMiddle - halfSide, sideMiddle + halfSide);
    }

    void AddLine(LineItem item, Color color, float depth, params ReadOnlySpan<Vector3> points)
    {
        LineRenderer line = paylinePool!.Get();
        SetPoints(line, depth, points);
        line.loop = false;
        line.colors = new Gradient(color, color);
        item.lines.Add(line);
    }

    void SetPoints(LineRenderer line, float depth, params ReadOnlySpan<Vector3> points)
    {
        line.Transform.SetParent(Transform, false);
        line.PointCount = points.Length;
        for (int i = 0; i < points.Length; i++)
            line[i] = points[i] with { Z = depth };
    }
}
