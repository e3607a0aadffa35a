namespace SlotGame.UI;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>A road from node to node that is filled in as the player gets on.</summary>
[NeedsRectTransform]
public sealed class UIRoad : Component
{
    /// <summary>Follows its nodes in every frame.</summary>
    public bool autoUpdate;
    public Gradient? generalColor;
    public float generalWidth = 10;

    /// <summary>From 0 to 1: how smooth the curves are.</summary>
    public float generalQuality = 0.9f;
    public List<RoadInfo> roadList = [];

    public int NodeCount() => roadList.Count;

    public RoadInfo GetRoadInfo(int index) => roadList[index];

    public void UpdateRoad()
    {
        UpdateRoadInfoList();
        UpdateLines();
    }

    /// <summary>Gives every node but the first the line that ends at it.</summary>
    public void UpdateRoadInfoList()
    {
        for (int i = 0; i < roadList.Count; i++)
        {
            if (i == 0)
            {
                roadList[i].DestoryLine();
            }
            else if (!roadList[i].HasLine())
            {
                roadList[i].CreateLine(Transform);
                roadList[i].line!.Name = $"Line_{i}";
            }
        }
    }

    /// <summary>Takes the lines to where the nodes are.</summary>
    public void UpdateLines()
    {
        for (int i = 1; i < roadList.Count; i++)
        {
            RoadInfo road = roadList[i];
            if (road.node.Exists())
                road.prevNode = roadList[i - 1].node;
            if (!road.HasLine())
                continue;
            UILine line = road.line!;
            if (road.node.Exists() && road.prevNode.Exists())
            {
                line.SetPoint(0, PlaceOf(road.prevNode, line), generalWidth);
                line.SetPoint(line.PointCount - 1, PlaceOf(road.node, line), generalWidth);
            }
            if (generalColor is not null && (line.Colors is null || !line.Colors.Compare(generalColor)))
                line.Colors = generalColor;
            line.SubdivisionLength = (1 - generalQuality) * 50;
        }
    }

    public void SetRoadValue(int nodeIndex, float value) => SetRoadValue(roadList[nodeIndex], value);

    /// <summary>Draws so much of the way to the node, from 0 to 1.</summary>
    public static void SetRoadValue(RoadInfo road, float value)
    {
        if (road.HasLine())
            road.line!.DrawnFraction = value;
    }

    /// <summary>The road is filled in up to this node.</summary>
    public void MoveTo(int nodeIndex)
    {
        UpdateRoad();
        for (int i = 1; i < roadList.Count; i++)
            SetRoadValue(i, i <= nodeIndex ? 1 : 0);
    }

    /// <param name="durationTime">From each node to the next.</param>
    public void MoveTo(int startNodexIndex, int endNodeIndex, float durationTime, Action? onComplete = null)
    {
        StopMove();
        if (endNodeIndex >= startNodexIndex)
            StartRoutine(Move(startNodexIndex, endNodeIndex, durationTime, onComplete));
    }

    public void StopMove() => StopAllRoutines();

    protected override void Update()
    {
        if (autoUpdate)
            UpdateRoad();
    }

    IEnumerator Move(int start, int end, float duration, Action? onComplete)
    {
        MoveTo(start);
        for (int i = start + 1; i <= end; i++)
        {
            for (float time = 0; time < duration; time += Clock.Delta)
            {
                SetRoadValue(i, time / duration);
                UpdateRoad();
                yield return null;
            }
            SetRoadValue(i, 1);
        }
        onComplete?.Invoke();
    }

    static Vector3 PlaceOf(Transform node, UILine line) => line.Transform.InverseTransformPoint(node.Position) with { Z = 0 };

    [AuthoredRecord]
    public sealed class RoadInfo
    {
        public Transform? node;

        /// <summary>The way to this node. The road makes it when there is none.</summary>
        public UILine? line;
        [NotAuthored] public Transform? prevNode;

        public bool HasLine() => line.Exists();

        public void CreateLine(Transform parent)
        {
            line = new SceneObject("Line", parent, rect: true).AddComponent<UILine>();
            line.HitTarget = false;
        }

        public void DestoryLine()
        {
            line.OrNull()?.SceneObject.DestroyNow();
            line = null;
        }
    }
}
