namespace Pelmora.Engine;

using System.Buffers;
using System.Numerics;

/// <summary>One thing under a point.</summary>
public readonly record struct PointerHit(SceneObject Object, Camera? Camera, Vector3 WorldPosition);

/// <summary>Finds what lies under the pointers and tells it what they do.</summary>
public static class Pointers
{
    /// <summary>Everything at a place in pixels, topmost first: by camera, sorting and hierarchy.</summary>
    public static int HitsAt(Vector2 pixel, List<PointerHit> hits)
    {
        hits.Clear();
        if (World.Current is { } world)
            PointerSystem.Of(world).Hits.Find(pixel, hits);
        return hits.Count;
    }

    /// <summary>Whether a user interface lies under that finger while it touches the screen.</summary>
    public static bool IsOverInterface(int pointerId = 0)
    {
        IReadOnlyList<Touch> touches = Input.Touches;
        for (int i = 0; i < touches.Count; i++)
            if (touches[i].Id == pointerId && World.Current is { } world)
                return PointerSystem.Of(world).Hits.FindInterface(touches[i].Position);
        return false;
    }

    /// <summary>Where a pixel lies in the space of a rectangle, as the camera sees it; false when it looks along the plane.</summary>
    /// <param name="camera">The camera that the pixel belongs to; none is the one that shows the rectangle.</param>
    public static bool ToLocal(RectTransform rect, Vector2 pixel, Camera? camera, out Vector2 local)
    {
        camera = camera.OrNull() ?? rect.SceneObject.GetComponentInParent<Canvas>()?.RootCanvas.ViewCamera;
        local = default;
        return camera is not null && FlatSpace.Meet(camera.ScreenRay(pixel), rect.LocalToWorld, out local);
    }

    /// <summary>Calls the handlers of this kind on the object, or on its nearest parent that has some; returns who took it.</summary>
    public static SceneObject? Deliver<T>(SceneObject? target, Action<T> call) where T : class
    {
        SceneObject? taker = FindTaker<T>(target);
        if (taker is not null)
            Tell<T, Action<T>>(taker, call, static (handler, action) => action(handler));
        return taker;
    }

    /// <summary>The object, or its nearest parent, that handles events of this kind now.</summary>
    public static SceneObject? FindTaker<T>(SceneObject? target) where T : class
    {
        for (Transform? t = target.OrNull()?.Transform; t is not null; t = t.Parent)
            foreach (Component component in t.SceneObject.components)
                if (component is T && component.IsActiveAndEnabled)
                    return t.SceneObject;
        return null;
    }

    /// <summary>Calls the handlers on just this object. One that fails doesn't keep the others from being called.</summary>
    internal static void Tell<T, TArgument>(SceneObject? target, TArgument argument, Action<T, TArgument> call) where T : class
    {
        if (!target.Exists())
            return;
        int count = target.components.Count;
        Component[] now = ArrayPool<Component>.Shared.Rent(count);
        target.components.CopyTo(now);
        for (int i = 0; i < count; i++)
        {
            if (now[i] is not T handler || !now[i].IsActiveAndEnabled)
                continue;
            try { call(handler, argument); }
            catch (Exception e) { Log.Exception(e, now[i], typeof(T).Name); }
        }
        ArrayPool<Component>.Shared.Return(now, true);
    }
}
