namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Something visible in a user interface, drawn in the order of the hierarchy.</summary>
[NeedsRectTransform, Tracked]
public abstract class Graphic : Component
{
    [Authored] Color color = Color.White;
    [Authored] Material? material;
    [Authored] bool hitTarget = true;

    public virtual Color Color
    {
        get => color;
        set
        {
            if (color == value)
                return;
            color = value;
            IsChanged = true;
        }
    }

    public Material? Material { get => material; set => material = value; }

    /// <summary>Whether pointers can hit it. What it draws doesn't matter, only its rectangle.</summary>
    public bool HitTarget { get => hitTarget; set => hitTarget = value; }

    /// <summary>Opacity on top of the colour's, for fades that leave the colour alone.</summary>
    [field: NotAuthored] public float FadeAlpha { get; set; } = 1;

    /// <summary>What a control puts over the colour to show its state.</summary>
    internal Color Tint
    {
        get => tint;
        set
        {
            if (tint == value)
                return;
            tint = value;
            IsChanged = true;
        }
    }

    /// <summary>The colour to draw with.</summary>
    protected Color ShownColor => Color * tint;

    internal Geometry Geometry { get; } = new();

    internal bool IsChanged { get; set; } = true;

    /// <summary>Counts every change that may alter <see cref="PreferredSize"/>.</summary>
    internal int WishVersion { get; private set; }

    Color tint = Color.White;
    Rect builtFor;
    Canvas? root;
    long rootVersion = -1;

    public Canvas? Canvas => SceneObject.GetComponentInParent<Canvas>();

    /// <summary>The canvas that lies in the world and holds everything around this.</summary>
    internal Canvas? RootCanvas
    {
        get
        {
            long version = SceneObject.World is { } world ? (long)world.HierarchyVersion << 32 | (uint)world.Tracked(typeof(Canvas)).Version : -1;
            if (version != rootVersion || version < 0)
            {
                root = Canvas?.RootCanvas;
                rootVersion = version;
            }
            return root;
        }
    }

    /// <summary>What a layout gives it when nothing else is asked for.</summary>
    public virtual Vector2 PreferredSize => Vector2.Zero;

    /// <summary>The picture that the geometry is drawn with; none draws plain colour.</summary>
    public virtual Texture? Texture => null;

    /// <summary>Makes the graphic build its geometry anew before it is drawn next.</summary>
    public virtual void MarkChanged()
    {
        IsChanged = true;
        WishVersion++;
    }

    /// <summary>Sets what changes the look alone.</summary>
    protected void SetLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        IsChanged = true;
    }

    /// <summary>Sets what a layout goes by, beside the look.</summary>
    protected void SetShape<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkChanged();
    }

    /// <summary>
    /// The geometry as it has to look now. To be asked once a frame for everything visible, before the first of it is drawn,
    /// since texts write to their textures here.
    /// </summary>
    internal Geometry Refresh()
    {
        Rect rect = RectTransform.Rect;
        if (IsChanged || rect != builtFor || IsStale())
        {
            builtFor = rect;
            IsChanged = false;
            Geometry.Clear();
            Build(Geometry);
        }
        return Geometry;
    }

    /// <summary>Whether something else than the graphic's own values asks for a new drawing.</summary>
    private protected virtual bool IsStale() => false;

    /// <summary>Builds the drawing in the space of the rectangle.</summary>
    protected internal abstract void Build(Geometry geometry);
}

/// <summary>Draws nothing and catches touches.</summary>
public sealed class TouchCatcher : Graphic
{
    protected internal override void Build(Geometry geometry) { }
}
