/*
 * Zooms by moving and scaling every listed layer with tweens, each in proportion to its ratio.
 * Awake records where the layers rest, Play sends them towards a point, and Stop brings them back
 * to the recorded state. Both work through Go, so whichever is called last takes over from a
 * movement still under way.
 */
namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Brings a point of the machine nearer. Layers that move by different ratios make it look deep.</summary>
public sealed class ZoomEffector : Component
{
    [AuthoredRecord]
    public sealed class ZoomInfo
    {
        public Transform target;

        /// <summary>0 stays in the middle at its own size.</summary>
        public float ratio = 1;

        /// <summary>
        /// Position in the world and scale in the parent, read once in Awake; layers added later
        /// would return to zeros.
        /// </summary>
        [NotAuthored] public Vector3 defaultPos;
        [NotAuthored] public Vector3 defaultScale;
    }

    /// <summary>The layer from which the way to the point is measured.</summary>
    public int baseIndex;
    public Vector2 offset;
    public float zoomScale = 1.2f;
    public float zoomInDuration = 3.5f;
    public float zoomInDelay;
    public Ease zoomInEase = Ease.OutQuint;
    public float zoomOutDuration = 1;
    public float zoomOutDelay;
    public Ease zoomOutEase = Ease.OutQuint;
    public List<ZoomInfo> zoomInfoList = [];

    public void Play(SceneObject target) => Play(new Vector2(target.Transform.Position.X, target.Transform.Position.Y));

    /// <param name="pos">In the world.</param>
    public void Play(Vector2 pos)
    {
        if (zoomInfoList.Count == 0)
            return;
        // An index outside the list falls back to the first layer, and the field keeps that value.
        if (baseIndex < 0 || baseIndex >= zoomInfoList.Count)
            baseIndex = 0;
        Vector3 origin = zoomInfoList[baseIndex].target.Position;
        // The shift that carries the point to the base layer's place, less the offset. With the
        // base at (0, 0), the point at (2, 1) and no offset it is (-2, -1), and a layer of ratio
        // 0.5 goes to (-1, -0.5).
        Vector2 way = new Vector2(origin.X, origin.Y) - pos - offset;
        foreach (ZoomInfo info in zoomInfoList)
        {
            // Ratio 0 gives 1 and ratio 1 gives zoomScale; with 1.2, a ratio of 0.5 gives 1.1. It
            // replaces the layer's x and y scale rather than multiplying it.
            float scale = info.ratio * (zoomScale - 1) + 1;
            Go(info, new Vector3(way * info.ratio, info.target.Position.Z), new Vector3(scale, scale, info.target.LocalScale.Z), zoomInDuration, zoomInEase, zoomInDelay);
        }
    }

    public void Stop()
    {
        foreach (ZoomInfo info in zoomInfoList)
            Go(info, info.defaultPos, info.defaultScale, zoomOutDuration, zoomOutEase, zoomOutDelay);
    }

    protected override void Awake()
    {
        foreach (ZoomInfo info in zoomInfoList)
            (info.defaultPos, info.defaultScale) = (info.target.Position, info.target.LocalScale);
    }

    static void Go(ZoomInfo info, Vector3 position, Vector3 scale, float duration, Ease ease, float delay)
    {
        // Without this, a zoom in that is still running would pull against the zoom out on the
        // same object.
        Tweens.Kill(info.target);
        info.target.TweenMove(position, duration).SetEase(ease).SetDelay(delay);
        info.target.TweenScale(scale, duration).SetEase(ease).SetDelay(delay);
    }
}
