namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Draws a line through the places where its object has lately been, beginning with the newest.</summary>
public sealed class TrailRenderer : Component
{
    const float ShortestStep = 0.04f;

    public LineRenderer line;

    /// <summary>Seconds for which a place stays part of the trail.</summary>
    public float time = 0.3f;

    readonly List<(Vector3 Place, float Time)> visited = [];

    public void Clear()
    {
        visited.Clear();
        line.PointCount = 0;
    }

    protected override void OnDisable() => Clear();

    protected override void LateUpdate()
    {
        if (visited.Count == 0 || Vector3.Distance(visited[0].Place, Transform.Position) >= ShortestStep)
            visited.Insert(0, (Transform.Position, Clock.Now));
        visited.RemoveAll(visit => Clock.Now - visit.Time >= time);
        line.SetPoints(visited.Select(visit => visit.Place));
    }
}
