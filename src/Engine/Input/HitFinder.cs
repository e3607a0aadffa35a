/*
 * Casts a ray through the pixel from each camera that shows it there, and gathers the graphics and
 * tap areas that the rays meet. Each candidate gets a camera and a place in that camera's drawing
 * order, and sorting then puts the topmost first. Both public methods go through Search, which
 * refills the shared lists looks and found, so a result has to be read before the next search. The
 * ray and camera in looks must be there before graphics or areas are searched.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Finds what lies under a pixel, in the reverse of the order in which it is drawn.</summary>
sealed class HitFinder(World world) : IComparer<HitFinder.Candidate>
{
    internal readonly record struct Candidate(Component Source, Camera Camera, ulong Place, Vector3 Position);

    /// <summary>A camera whose view holds the pixel.</summary>
    readonly record struct Look(Camera Camera, Ray Ray);

    readonly TrackedList cameras = world.Tracked(typeof(Camera));
    readonly TrackedList graphics = world.Tracked(typeof(Graphic));
    readonly TrackedList areas = world.Tracked(typeof(TapArea));
    readonly List<Look> looks = [];
    readonly List<Candidate> found = [];

    /// <summary>
    /// Adds to the end of hits without clearing it, so what the caller already has there stays in
    /// front.
    /// </summary>
    public void Find(Vector2 pixel, List<PointerHit> hits)
    {
        Search(pixel, true);
        foreach (Candidate hit in found)
            hits.Add(new PointerHit(hit.Source.SceneObject, hit.Camera, hit.Position));
    }

    /// <summary>
    /// Leaves out tap areas, so only a graphic makes this true.
    /// </summary>
    public bool FindInterface(Vector2 pixel)
    {
        Search(pixel, false);
        return found.Count > 0;
    }

    void Search(Vector2 pixel, bool withAreas)
    {
        found.Clear();
        looks.Clear();
        DrawOrder.ForgetLayers();
        // Cameras that draw into a target of their own don't count, since their picture isn't at
        // this pixel of the screen.
        for (int i = 0; i < cameras.Count; i++)
            if (cameras[i] is Camera { Target: null } camera && camera.PixelArea.Contains(pixel))
                looks.Add(new Look(camera, camera.ScreenRay(pixel)));
        if (looks.Count == 0)
            return;
        SearchGraphics();
        if (withAreas)
            SearchAreas();
        found.Sort(this);
    }

    void SearchGraphics()
    {
        Canvas? sameRoot = null;
        Look look = default;
        for (int i = 0; i < graphics.Count; i++)
        {
            Graphic graphic = (Graphic)graphics[i];
            if (!graphic.HitTarget || graphic.RootCanvas is not { } root)
                continue;
            // Neighbours in the list often share a root canvas, and the camera is looked up again
            // only when it changes. The list has no order, so this saves work but groups nothing.
            if (root != sameRoot)
            {
                sameRoot = root;
                look = LookAt(root);
            }
            if (look.Camera is null || !FlatSpace.Meet(look.Ray, graphic.Transform.LocalToWorld, out Vector2 local) || !graphic.RectTransform.Rect.Contains(local))
                continue;
            // Asked last, because it walks all the way up the hierarchy while the tests before
            // look at the graphic alone.
            if (IsOpen(graphic, look))
                found.Add(new Candidate(graphic, look.Camera, PlaceOf(graphic.Canvas!, look.Camera), graphic.Transform.TransformPoint(new Vector3(local, 0))));
        }
    }

    Look LookAt(Canvas root)
    {
        Look top = default;
        if (!root.IsActiveAndEnabled)
            return top;
        // Of the cameras that see the canvas, the one with the greatest depth wins; at equal depth
        // the first one found stays.
        foreach (Look look in looks)
            if (root.IsSeenBy(look.Camera) && (top.Camera is null || look.Camera.Depth > top.Camera.Depth))
                top = look;
        return top;
    }

    /// <summary>Whether nothing around the graphic keeps pointers away: its canvas, a group, or the edge that it is cut at.</summary>
    static bool IsOpen(Graphic graphic, in Look look)
    {
        // Two things carry over on the way up: whether groups further out still have a say, and
        // whether the nearest HitTester has agreed.
        bool groupsCount = true, isTested = false;
        for (Transform? t = graphic.Transform; t is not null; t = t.Parent)
        {
            foreach (Component component in t.SceneObject.components)
            {
                switch (component)
                {
                    case Canvas { Enabled: false }:
                    case CanvasGroup { Enabled: true, blocksTouches: false } when groupsCount:
                    // A clip or mask on the graphic's own object doesn't cut that graphic, only
                    // what lies below it.
                    case ClipRect { Enabled: true } clip when t != graphic.Transform && !Covers(clip.Area, t, look):
                    case ShapeMask { Enabled: true } when t != graphic.Transform && !Covers(((RectTransform)t).Rect, t, look):
                        return false;
                    // The nearest tester alone decides, and those further up are passed over. With
                    // ignoreReversed, a graphic whose forward points against the ray is refused.
                    case HitTester tester when !isTested:
                        if (!tester.Enabled || tester.ignoreReversed && Vector3.Dot(graphic.Transform.Forward, look.Ray.Direction) < 0)
                            return false;
                        isTested = true;
                        break;
                }
            }
            // Done after the object's components were looked at, so a group that ignores its
            // parents still counts itself.
            if (groupsCount && t.SceneObject.GetComponent<CanvasGroup>() is { Enabled: true, ignoreParentGroups: true })
                groupsCount = false;
        }
        // Without any HitTester on the way up, the graphic can't be hit.
        return isTested;
    }

    /// <summary>Whether an area of the object lies under the pointer.</summary>
    static bool Covers(Rect area, Transform place, in Look look) =>
        FlatSpace.Meet(look.Ray, place.LocalToWorld, out Vector2 local) && area.Contains(local);

    /// <summary>The canvas's place in the drawing order of the camera.</summary>
    static ulong PlaceOf(Canvas canvas, Camera camera)
    {
        if (canvas.IsRoot)
            return DrawOrder.Place(canvas.sortingLayer, canvas.sortingOrder, camera.GetView().Distance(canvas.Transform.Position));
        // Starts at the parent, so that the canvas doesn't find itself and recurse forever.
        ulong outer = PlaceOf(canvas.Transform.Parent!.SceneObject.GetComponentInParent<Canvas>()!, camera);
        // Without its own sorting a nested canvas shares the outer one's place, and the hierarchy
        // then decides between their graphics.
        return canvas.overrideSorting ? DrawOrder.WithSorting(outer, canvas.sortingLayer, canvas.sortingOrder) : outer;
    }

    void SearchAreas()
    {
        for (int i = 0; i < areas.Count; i++)
        {
            TapArea area = (TapArea)areas[i];
            Look top = default;
            // The mask has one bit for each layer: an object on layer 5 needs bit 32. The deepest
            // matching camera is chosen before the area is tested, so a miss there isn't tried
            // with another camera.
            foreach (Look look in looks)
                if ((look.Camera.Mask & 1 << area.SceneObject.Layer) != 0 && (top.Camera is null || look.Camera.Depth > top.Camera.Depth))
                    top = look;
            if (top.Camera is null || !FlatSpace.Meet(top.Ray, area.Transform.LocalToWorld, out Vector2 local) || !area.Contains(local))
                continue;
            (string layer, int order) = area.GetComponentInParent<SortingGroup>() is { } group ? (group.sortingLayer, group.sortingOrder)
                : area.GetComponent<Renderer>() is { } renderer ? (renderer.SortingLayer, renderer.SortingOrder) : ("Default", 0);
            Vector3 at = area.Transform.TransformPoint(new Vector3(local, 0));
            // The distance is that of the object's position, not of the point hit, so the order
            // doesn't shift as the pointer moves across the area.
            found.Add(new Candidate(area, top.Camera, DrawOrder.Place(layer, order, top.Camera.GetView().Distance(area.Transform.Position)), at));
        }
    }

    /// <summary>The topmost first.</summary>
    int IComparer<Candidate>.Compare(Candidate a, Candidate b)
    {
        // Cameras of equal depth are told apart by their ids, so that the candidates of one camera
        // stay together.
        if (a.Camera != b.Camera)
            return a.Camera.Depth != b.Camera.Depth ? b.Camera.Depth.CompareTo(a.Camera.Depth) : b.Camera.InstanceId.CompareTo(a.Camera.InstanceId);
        return a.Place != b.Place ? b.Place.CompareTo(a.Place) : -CompareInHierarchy(a.Source.Transform, b.Source.Transform);
    }

    /// <summary>Below 0 when the first is drawn before the second.</summary>
    static int CompareInHierarchy(Transform a, Transform b)
    {
        int depthA = DepthOf(a), depthB = DepthOf(b), difference = depthA - depthB;
        for (; depthA > depthB; depthA--)
            a = a.Parent!;
        for (; depthB > depthA; depthB--)
            b = b.Parent!;
        // One is then an ancestor of the other, or both are the same. A parent at depth 1 against
        // its grandchild at depth 3 gives -2, so the parent is drawn first and lies beneath.
        if (a == b)
            return difference;
        // Both are equally deep, so under different roots they run out of parents together, and
        // the roots' own sibling order decides.
        while (a.Parent != b.Parent)
            (a, b) = (a.Parent!, b.Parent!);
        return a.SiblingIndex - b.SiblingIndex;
    }

    static int DepthOf(Transform t)
    {
        int depth = 0;
        for (; t.Parent is { } parent; t = parent)
            depth++;
        return depth;
    }
}
