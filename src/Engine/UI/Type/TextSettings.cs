namespace Pelmora.Engine;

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

static class TextAlignment
{
    /// <summary>0 for left, 0.5 for the middle, 1 for right.</summary>
    public static float Across(this TextAlign align) => (int)align % 3 * 0.5f;

    /// <summary>0 for the top, 0.5 for the middle, 1 for the bottom.</summary>
    public static float Down(this TextAlign align) => (int)align / 3 * 0.5f;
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

/// <summary>Everything that decides how a text is laid out, for texts in interfaces and in the world alike.</summary>
public struct TextSettings()
{
    public string Content = "";
    public Font? Font;
    public float Size = 24;
    public TextAlign Align = TextAlign.MiddleCenter;

    /// <summary>Breaks lines at the width of the area.</summary>
    public bool Wrap = true;
    public TextOverflow Overflow;

    /// <summary>Makes the letters smaller, down to <see cref="MinSize"/>, until the text fits.</summary>
    public bool Fit;
    public float MinSize = 10;
    public float LineSpacing = 1;
    public bool RichText = true;
    public TextStyle Style = new();

    /// <summary>Where lines are left out: which filling of the area is shown, from 0.</summary>
    public int Page;
}
