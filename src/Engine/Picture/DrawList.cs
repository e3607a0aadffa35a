namespace Pelmora.Engine;

using System.Runtime.InteropServices;

enum DrawKind : byte
{
    Graphic,

    /// <summary>A graphic that what lies below it is cut to.</summary>
    Shape,
    Renderer,

    /// <summary>A subtree that is ordered within itself.</summary>
    Group,
    Mask,
}

/// <param name="End">For groups: the index after the last entry of the subtree.</param>
/// <param name="Scope">The innermost one around it.</param>
/// <param name="Sheet">The canvas it lies in.</param>
readonly record struct DrawEntry(DrawKind Kind, Component Source, int End, DrawScope? Scope, DrawSheet? Sheet);

/// <summary>An object whose opacity, clip or shape holds for everything below it.</summary>
sealed class DrawScope
{
    readonly Clip ownClip = new();

    public DrawScope? Parent { get; private set; }

    public CanvasGroup? Group { get; private set; }

    public ClipRect? Cutter { get; private set; }

    public ShapeMask? Shape { get; private set; }

    public float Alpha { get; private set; }

    public Clip? Clip { get; private set; }

    /// <summary>The nearest scope, this one included, that cuts to a shape.</summary>
    public DrawScope? Masked { get; private set; }

    public DrawScope Set(DrawScope? parent, CanvasGroup? group, ClipRect? cutter, ShapeMask? shape)
    {
        (Parent, Group, Cutter, Shape) = (parent, group, cutter, shape);
        return this;
    }

    /// <summary>Takes over the values of the frame. Outer scopes come first.</summary>
    public void Update()
    {
        Alpha = Math.Clamp(Group?.alpha ?? 1, 0, 1) * (Parent is null || Group is { ignoreParentGroups: true } ? 1 : Parent.Alpha);
        Clip = Parent?.Clip;
        if (Cutter is not null)
        {
            ownClip.Set(Cutter.Area, Cutter.Transform, Clip);
            Clip = ownClip;
        }
        Masked = Shape?.Graphic is { Enabled: true } ? this : Parent?.Masked;
    }
}

/// <summary>A canvas in the drawing order. One inside another only counts when it asks for a place of its own.</summary>
sealed class DrawSheet
{
    public Canvas Canvas { get; private set; } = null!;

    public DrawSheet? Parent { get; private set; }

    /// <summary>Where its entries begin.</summary>
    public int Start { get; private set; }

    /// <summary>The index after its last entry.</summary>
    public int End { get; set; }

    /// <summary>Whether the camera that draws now shows it.</summary>
    public bool IsSeen { get; private set; }

    /// <summary>Its place in the order of that camera.</summary>
    public ulong Place { get; private set; }

    public DrawSheet Set(Canvas canvas, DrawSheet? parent, int start)
    {
        (Canvas, Parent, Start) = (canvas, parent, start);
        return this;
    }

    public void Look(Camera camera, in CameraView view)
    {
        IsSeen = Parent?.IsSeen ?? Canvas.IsSeenBy(camera);
        if (!IsSeen)
            return;
        if (Parent is null)
            Place = DrawOrder.Place(Canvas.sortingLayer, Canvas.sortingOrder, view.Distance(Canvas.Transform.Position));
        else
            Place = Canvas.overrideSorting ? DrawOrder.WithSorting(Parent.Place, Canvas.sortingLayer, Canvas.sortingOrder) : Parent.Place;
    }
}

/// <summary>
/// Everything in a world that can be drawn, in the order of the hierarchy. It is put together anew only when something
/// drawable came, went or moved in the hierarchy.
/// </summary>
sealed class DrawList(World world)
{
    readonly TrackedList[] kinds =
    [
        world.Tracked(typeof(Graphic)), world.Tracked(typeof(Renderer)), world.Tracked(typeof(Canvas)), world.Tracked(typeof(CanvasGroup)),
        world.Tracked(typeof(ClipRect)), world.Tracked(typeof(ShapeMask)), world.Tracked(typeof(SortingGroup)), world.Tracked(typeof(SpriteMask)),
        world.Tracked(typeof(SkeletonPlayback)),
    ];

    readonly List<DrawEntry> entries = [];
    readonly Supply<DrawScope> scopes = new();
    readonly Supply<DrawSheet> sheets = new();
    long version = -1;

    public ReadOnlySpan<DrawEntry> Entries => CollectionsMarshal.AsSpan(entries);

    public ReadOnlySpan<DrawScope> Scopes => scopes.Taken;

    public ReadOnlySpan<DrawSheet> Sheets => sheets.Taken;

    public void Refresh()
    {
        long now = world.HierarchyVersion;
        foreach (TrackedList kind in kinds)
            now += kind.Version;
        if (now == version)
            return;
        version = now;
        entries.Clear();
        scopes.Clear();
        sheets.Clear();
        foreach (List<Transform> top in world.TopLevels)
            for (int i = 0; i < top.Count; i++)
                Visit(top[i].SceneObject, null, null);
    }

    void Visit(SceneObject node, DrawScope? scope, DrawSheet? sheet)
    {
        if (!node.activeInHierarchy)
            return;
        List<Component> components = node.components;
        Canvas? canvas = null;
        CanvasGroup? opacity = null;
        ClipRect? cutter = null;
        ShapeMask? shape = null;
        Component? sorted = null;
        bool draws = false;
        for (int i = 1; i < components.Count; i++)
        {
            Component component = components[i];
            if (component.componentType.TrackedAs is null)
                continue;
            if (component is Canvas { Enabled: false })
                return;
            if (!component.enableCalled)
                continue;
            switch (component)
            {
                case Graphic or Renderer or SpriteMask: draws = true; break;
                case Canvas found: canvas = found; break;
                case CanvasGroup found: opacity = found; break;
                case ClipRect found: cutter = found; break;
                case ShapeMask found: shape = found; break;
                case SortingGroup or SkeletonAnimation: sorted = component; break;
            }
        }
        int start = entries.Count;
        if (canvas is not null)
            sheet = sheets.Take().Set(canvas, sheet, start);
        if (opacity is not null)
            scope = scopes.Take().Set(scope, opacity, null, null);
        if (sorted is not null)
            entries.Add(default);
        if (draws)
            AddDrawings(components, scope, sheet, shape);
        if (cutter is not null || shape is not null)
            scope = scopes.Take().Set(scope, null, cutter, shape);
        Transform transform = node.Transform;
        for (int i = 0; i < transform.ChildCount; i++)
            Visit(transform.GetChild(i).SceneObject, scope, sheet);
        if (canvas is not null)
            sheet!.End = entries.Count;
        if (sorted is not null)
            entries[start] = new DrawEntry(DrawKind.Group, sorted, entries.Count, scope, sheet);
    }

    void AddDrawings(List<Component> components, DrawScope? scope, DrawSheet? sheet, ShapeMask? shape)
    {
        for (int i = 1; i < components.Count; i++)
        {
            if (components[i] is not { enableCalled: true } component)
                continue;
            if (component is Renderer)
                entries.Add(new DrawEntry(DrawKind.Renderer, component, 0, scope, sheet));
            else if (component is SpriteMask)
                entries.Add(new DrawEntry(DrawKind.Mask, component, 0, scope, sheet));
            else if (component is Graphic && sheet is not null)
                entries.Add(new DrawEntry(shape is null ? DrawKind.Graphic : DrawKind.Shape, component, 0, scope, sheet));
        }
    }

    /// <summary>Objects that are used again each time the list is put together.</summary>
    sealed class Supply<T> where T : class, new()
    {
        readonly List<T> items = [];
        int taken;

        public ReadOnlySpan<T> Taken => CollectionsMarshal.AsSpan(items)[..taken];

        public void Clear() => taken = 0;

        public T Take()
        {
            if (taken == items.Count)
                items.Add(new T());
            return items[taken++];
        }
    }
}
