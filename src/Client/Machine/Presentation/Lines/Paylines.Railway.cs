namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

public partial class Paylines
{
    /// <summary>Seconds that a marker takes along a payline.</summary>
    public float railwayMoveDuration = 0.5f;

    /// <summary>How far beside the reels a marker starts and ends.</summary>
    public float railwayMargin = 1;

    readonly Dictionary<int, RailwayItem> railwayItems = [];

    /// <summary>Those that start together at the end of the frame.</summary>
    readonly List<RailwayItem> tempRailwayItems = [];

    /// <summary>Stretches along which a marker runs already; others on them stay hidden until their ways part.</summary>
    readonly HashSet<RailwayPos> activatedRailwayPos = [];
    Routine? railwayRoutine;

    void InitializeRailways()
    {
        _ = ObjectPool;
        railwayItems.Clear();
        for (int i = 0; i < paylineDatas.Count; i++)
            if (paylineDatas[i] is { Count: > 0 } cells)
                railwayItems[i] = new() { rowList = [.. Enumerable.Range(0, ReelColumns).Select(column => FindRow(cells, column))] };
    }

    void ClearRailways()
    {
        foreach (RailwayItem item in railwayItems.Values)
        {
            item.isInIdle = true;
            if (item.obj is not { } marker)
                continue;
            Tweens.Kill(marker);
            ObjectPool.Return(marker);
            item.obj = null;
        }
        tempRailwayItems.Clear();
        activatedRailwayPos.Clear();
        railwayRoutine = null;
    }

    void DrawRailway(int paylineIndex, bool reversePayline)
    {
        if (!railwayItems.TryGetValue(paylineIndex, out RailwayItem? item) || !item.isInIdle)
            return;
        item.reversePayline = reversePayline;
        if (!tempRailwayItems.Contains(item))
            tempRailwayItems.Add(item);
        railwayRoutine ??= StartRoutine(RunRailways());
    }

    IEnumerator RunRailways()
    {
        yield return Wait.EndOfFrame;
        RailwayItem[] items = [.. tempRailwayItems];
        tempRailwayItems.Clear();
        railwayRoutine = null;
        float duration = railwayMoveDuration / (ReelColumns + 1);
        for (int step = 0; step <= ReelColumns; step++)
        {
            foreach (RailwayItem item in items)
                Run(item, step, duration);
            yield return Wait.Seconds(duration);
        }
    }

    /// <summary>From one reel to the next, with a step before the first and one behind the last.</summary>
    void Run(RailwayItem item, int step, float duration)
    {
        int to = item.reversePayline ? ReelColumns - 1 - step : step, from = item.reversePayline ? to + 1 : to - 1;
        if (step == 0)
        {
            item.isInIdle = false;
            item.obj = ObjectPool.Get();
            item.obj.SetParent(Transform, false);
            item.obj.SceneObject.SetActive(false);
        }
        Transform marker = item.obj!;
        (Vector3 start, int startRow) = FindPlace(item, from);
        (Vector3 end, int endRow) = FindPlace(item, to);
        float depth = marker.Position.Z;
        marker.Position = start with { Z = depth };
        if (activatedRailwayPos.Add(new RailwayPos(new Vector2(from, startRow), new Vector2(to, endRow))))
            marker.SceneObject.SetActive(true);
        marker.TweenMove(end with { Z = depth }, duration).SetEase(Ease.Linear);
    }

    (Vector3 Place, int Row) FindPlace(RailwayItem item, int column)
    {
        int nearest = Math.Clamp(column, 0, ReelColumns - 1), row = item.rowList[nearest];
        return (GetMainSymbol(new PaylineItem(nearest, row)).Transform.Position + new Vector3((column - nearest) * railwayMargin, 0, 0), row);
    }

    /// <summary>Over a reel without a cell the marker keeps its height.</summary>
    static int FindRow(List<PaylineItem> cells, int column) => cells[Math.Max(0, cells.FindLastIndex(cell => cell.column <= column))].row;
}
