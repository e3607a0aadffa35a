namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// Text that stands among the sprites of the world. It is laid out and marked up like the texts of user interfaces, and its
/// sizes are in their units: 100 of them are one of the world's.
/// </summary>
public sealed class WorldText : Renderer
{
    const float Unit = 0.01f;

    [Authored] string content = "";
    [Authored] Font? font;
    [Authored] float fontSize = 24;
    [Authored] float characterSize = 1;
    [Authored] TextAlign align = TextAlign.MiddleCenter;
    [Authored] Vector2 area;
    [Authored] Color color = Color.White;
    [Authored] TextStyle style = new();

    readonly TextLayout layout = new();
    readonly TextFocus focus = new();
    readonly Geometry geometry = new();
    bool isArranged;
    bool isDrawn;

    public string Content { get => content; set => Set(ref content, value ?? ""); }

    public Font? Font { get => font; set => Set(ref font, value); }

    public float FontSize { get => fontSize; set => Set(ref fontSize, value); }

    /// <summary>Multiplies the font's size.</summary>
    public float CharacterSize { get => characterSize; set => Set(ref characterSize, value); }

    /// <summary>Which point of the text, or of its <see cref="Area"/>, lies at the object.</summary>
    public TextAlign Align { get => align; set => Set(ref align, value); }

    /// <summary>In the units of the world: lines break at its width, and letters shrink to fit. None means as large as it gets.</summary>
    public Vector2 Area { get => area; set => Set(ref area, value); }

    /// <summary>After a change inside of it, it has to be set again.</summary>
    public TextStyle Style
    {
        get => style;
        set
        {
            style = value;
            isArranged = isDrawn = false;
        }
    }

    public Color Color
    {
        get => color;
        set
        {
            isDrawn &= color == value;
            color = value;
        }
    }

    /// <summary>How large the text is in the object's own space.</summary>
    public Vector2 Size => Arranged().Measure(area.X > 0 ? area.X : float.PositiveInfinity);

    public override Bounds Bounds
    {
        get
        {
            Vector2 size = Vector2.Max(Size, area);
            return new Rect(-size * new Vector2(align.Across(), 1 - align.Down()), size).ToWorld(Transform);
        }
    }

    internal override void Prepare()
    {
        Camera? camera = Camera.TopmostFor(SceneObject);
        float usual = camera is { Orthographic: true } ? camera.PixelArea.Height / (camera.HalfHeight * 2) : 0;
        if (!(focus.Follow(Transform, camera, usual) | layout.HasLostLetters()) && isDrawn)
            return;
        isDrawn = true;
        geometry.Clear();
        Arranged().Draw(geometry, color, focus);
    }

    internal override void Draw(QuadBatch batch) => batch.Draw(geometry, null, SharedMaterial, ActiveOverrides, Transform.LocalToWorld);

    TextLayout Arranged()
    {
        if (isArranged)
            return layout;
        isArranged = true;
        layout.Read(new TextSettings
        {
            Content = content,
            Font = font,
            Size = fontSize * characterSize * Unit,
            MinSize = 0.04f,
            Align = align,
            Wrap = area.X > 0,
            Fit = area.Y > 0,
            Style = style.Scaled(Unit),
        });
        layout.Arrange(new Rect(-area * new Vector2(align.Across(), 1 - align.Down()), area));
        return layout;
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        isArranged = isDrawn = false;
    }
}

static class WorldTextStyles
{
    /// <summary>The same look where a unit is so large.</summary>
    public static TextStyle Scaled(this TextStyle style, float unit) => new()
    {
        top = style.top,
        bottom = style.bottom,
        outline = style.outline,
        outlineWidth = style.outlineWidth * unit,
        shadow = style.shadow,
        shadowOffset = style.shadowOffset * unit,
        shadowBlur = style.shadowBlur * unit,
        letterSpacing = style.letterSpacing,
        evenDigits = style.evenDigits,
    };
}
