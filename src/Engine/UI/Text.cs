namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// Text in a user interface. Inline marks: &lt;color=#rrggbb&gt;, &lt;size=n&gt; or &lt;size=n%&gt;, &lt;b&gt; and &lt;br&gt;.
/// </summary>
public partial class Text : Graphic
{
    [Authored] string content = "";
    [Authored] Font? font;
    [Authored] float fontSize = 24;
    [Authored] TextAlign align = TextAlign.MiddleCenter;
    [Authored] bool wrap = true;
    [Authored] TextOverflow overflow;
    [Authored] bool fit;
    [Authored] float minSize = 10;
    [Authored] float lineSpacing = 1;
    [Authored] bool richText = true;
    [Authored] TextStyle style = new();
    [Authored] int page;

    readonly TextLayout layout = new();
    readonly TextFocus focus = new();
    bool isRead;
    Rect? arrangedFor;
    float measuredFor = float.NaN;
    Vector2 preferred;

    public string Content { get => content; set => SetShape(ref content, value ?? ""); }

    public Font? Font { get => font; set => SetShape(ref font, value); }

    public float FontSize { get => fontSize; set => SetShape(ref fontSize, value); }

    public TextAlign Align { get => align; set => SetShape(ref align, value); }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap { get => wrap; set => SetShape(ref wrap, value); }

    public TextOverflow Overflow { get => overflow; set => SetShape(ref overflow, value); }

    /// <summary>Makes the letters smaller, down to <see cref="MinSize"/>, until the text fits.</summary>
    public bool Fit { get => fit; set => SetShape(ref fit, value); }

    public float MinSize { get => minSize; set => SetShape(ref minSize, value); }

    public float LineSpacing { get => lineSpacing; set => SetShape(ref lineSpacing, value); }

    public bool RichText { get => richText; set => SetShape(ref richText, value); }

    /// <summary>After a change inside of it, <see cref="MarkChanged"/> has to be called.</summary>
    public TextStyle Style { get => style; set => SetShape(ref style, value); }

    /// <summary>With <see cref="TextOverflow.Truncate"/>: which of the rectangle's fillings is shown, from 0.</summary>
    public int Page { get => page; set => SetShape(ref page, value); }

    /// <summary>Where lines and letters lie in the rectangle as it is now.</summary>
    public TextLayout Layout => Arranged();

    /// <summary>How often the text fills the rectangle; 1 unless lines are left out.</summary>
    public int PageCount => Arranged().PageCount;

    /// <summary>As wide as the text in one line, and as high as it is in the rectangle's width.</summary>
    public override Vector2 PreferredSize
    {
        get
        {
            TextLayout read = Read();
            float width = wrap ? RectTransform.Rect.Width : float.PositiveInfinity;
            if (measuredFor != width)
            {
                preferred = new Vector2(read.Measure().X, read.Measure(width).Y);
                measuredFor = width;
            }
            return preferred;
        }
    }

    /// <summary>How large another text would be that looks like this one, in lines no longer than given.</summary>
    public Vector2 Measure(string content, float maxWidth = float.PositiveInfinity)
    {
        TextLayout other = new();
        other.Read(Settings with { Content = content });
        return other.Measure(maxWidth);
    }

    /// <summary>How far each character of the content moves the next one; inline marks count 0.</summary>
    public void GetAdvances(List<float> advances) => Arranged().GetAdvances(advances);

    public override void MarkChanged()
    {
        base.MarkChanged();
        isRead = false;
        arrangedFor = null;
        measuredFor = float.NaN;
    }

    protected internal override void Build(Geometry geometry)
    {
        Follow();
        Arranged().Draw(geometry, ShownColor, focus);
    }

    TextLayout Arranged()
    {
        TextLayout read = Read();
        Rect rect = RectTransform.Rect;
        if (arrangedFor != rect)
        {
            read.Arrange(rect);
            arrangedFor = rect;
        }
        return read;
    }

    private protected override bool IsStale() => Follow() | layout.HasLostLetters();

    bool Follow()
    {
        Canvas? root = RootCanvas;
        return focus.Follow(Transform, root?.ViewCamera, root?.ScaleFactor ?? 1);
    }

    TextLayout Read()
    {
        if (!isRead)
            layout.Read(Settings);
        isRead = true;
        return layout;
    }

    TextSettings Settings => default(TextSettings) with
    {
        Content = content,
        Font = font,
        Size = fontSize,
        Align = align,
        Wrap = wrap,
        Overflow = overflow,
        Fit = fit,
        MinSize = minSize,
        LineSpacing = lineSpacing,
        RichText = richText,
        Style = style,
        Page = page,
    };
}

/// <summary>The second kind of text that content is authored with; it has the same abilities.</summary>
public sealed class StyledText : Text;
