namespace Pelmora.Engine;

using System.Numerics;

/// <summary>A type face.</summary>
public sealed partial class Font : Asset
{
    public Font(ReadOnlyMemory<byte> data) => Data = data;

    public ReadOnlyMemory<byte> Data { get; }
}

/// <summary>In reading order, so that the numbers are the nine places of a grid.</summary>
public enum TextAlign
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

public enum TextOverflow
{
    /// <summary>Goes on outside the rectangle.</summary>
    Overflow,

    /// <summary>Lines that don't fit are left out.</summary>
    Truncate,

    /// <summary>The last line that fits ends in three dots.</summary>
    Ellipsis,
}

/// <summary>How the letters of a text look, beyond their face and size.</summary>
[AuthoredRecord]
public sealed class TextStyle
{
    /// <summary>Multiplied with the text's colour, from top to bottom of each line.</summary>
    public Color top = Color.White;
    public Color bottom = Color.White;
    public Color outline = Color.Clear;

    /// <summary>In units of the interface.</summary>
    public float outlineWidth;
    public Color shadow = Color.Clear;
    public Vector2 shadowOffset;
    public float shadowBlur;

    /// <summary>Extra room between letters, as a share of the size.</summary>
    public float letterSpacing;
}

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

    public string Content { get => content; set => Set(ref content, value ?? ""); }

    public Font? Font { get => font; set => Set(ref font, value); }

    public float FontSize { get => fontSize; set => Set(ref fontSize, value); }

    public TextAlign Align { get => align; set => Set(ref align, value); }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap { get => wrap; set => Set(ref wrap, value); }

    public TextOverflow Overflow { get => overflow; set => Set(ref overflow, value); }

    /// <summary>Makes the letters smaller, down to <see cref="MinSize"/>, until the text fits.</summary>
    public bool Fit { get => fit; set => Set(ref fit, value); }

    public float MinSize { get => minSize; set => Set(ref minSize, value); }

    public float LineSpacing { get => lineSpacing; set => Set(ref lineSpacing, value); }

    public bool RichText { get => richText; set => Set(ref richText, value); }

    public TextStyle Style { get => style; set => Set(ref style, value); }

    /// <summary>With <see cref="TextOverflow.Truncate"/>: which of the rectangle's fillings is shown, from 0.</summary>
    public int Page { get => page; set => Set(ref page, value); }

    protected internal override void Build(Geometry geometry) { }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkChanged();
    }
}

/// <summary>The second kind of text that content is authored with; it has the same abilities.</summary>
public sealed class StyledText : Text;
