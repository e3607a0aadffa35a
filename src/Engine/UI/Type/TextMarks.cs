/*
 * Keeps track of colour, size and boldness while a caller walks through marked-up text. Begin must
 * come first for each text: it drops marks an earlier text left open and sets the size that shares
 * refer to. Read then takes one mark at a time, updates Look and tells the caller how many
 * characters to skip. Opening marks save the former value on a stack, or raise a count for bold,
 * and end marks bring it back.
 */
namespace Pelmora.Engine;

using System.Globalization;

/// <summary>What inline marks have said about the letters that follow.</summary>
struct LetterLook
{
    public float Size;
    public Color? Color;
    public bool Bold;
}

/// <summary>
/// Reads the marks &lt;color=#rrggbb&gt;, &lt;size=n&gt;, &lt;size=n%&gt;, &lt;b&gt; and &lt;br&gt; with their ends. Anything else in such
/// brackets is ordinary text.
/// </summary>
sealed class TextMarks
{
    readonly Stack<float> sizes = new();
    readonly Stack<Color?> colors = new();
    float baseSize;
    int bold;

    public LetterLook Look { get; private set; }

    public void Begin(float size)
    {
        sizes.Clear();
        colors.Clear();
        bold = 0;
        baseSize = size;
        Look = new LetterLook { Size = size };
    }

    /// <summary>Takes in the mark that begins the text; returns its length, or 0 when there is none.</summary>
    public int Read(ReadOnlySpan<char> text, out bool isBreak)
    {
        isBreak = false;
        int end = text.IndexOf('>');
        // No closing bracket gives -1 and an empty pair gives 1; neither holds a name.
        if (end < 2)
            return 0;
        ReadOnlySpan<char> mark = text[1..end];
        // This is a copy of a struct, stored back only once a mark is understood, so refused text
        // leaves Look as it was.
        LetterLook look = Look;
        if (mark.StartsWith("color=", StringComparison.OrdinalIgnoreCase) && Color.TryHex(mark[6..].Trim('"'), out Color color))
        {
            colors.Push(look.Color);
            look.Color = color;
        }
        else if (mark.Equals("/color", StringComparison.OrdinalIgnoreCase))
        {
            // An end without a beginning sets the colour to null.
            look.Color = colors.TryPop(out Color? before) ? before : null;
        }
        else if (mark.StartsWith("size=", StringComparison.OrdinalIgnoreCase) && TryReadSize(mark[5..], out float size))
        {
            sizes.Push(look.Size);
            look.Size = size;
        }
        else if (mark.Equals("/size", StringComparison.OrdinalIgnoreCase))
        {
            look.Size = sizes.TryPop(out float before) ? before : baseSize;
        }
        else if (mark.Equals("b", StringComparison.OrdinalIgnoreCase))
        {
            // Counted, so that after two beginnings and one end the letters are still bold.
            look.Bold = ++bold > 0;
        }
        else if (mark.Equals("/b", StringComparison.OrdinalIgnoreCase))
        {
            bold = Math.Max(0, bold - 1);
            look.Bold = bold > 0;
        }
        else if (mark.Equals("br", StringComparison.OrdinalIgnoreCase) || mark.Equals("br/", StringComparison.OrdinalIgnoreCase))
        {
            isBreak = true;
        }
        else
        {
            return 0;
        }
        Look = look;
        return end + 1;
    }

    bool TryReadSize(ReadOnlySpan<char> text, out float size)
    {
        bool isShare = text.EndsWith("%");
        if (!float.TryParse(isShare ? text[..^1] : text, NumberStyles.Float, CultureInfo.InvariantCulture, out size) || !float.IsFinite(size) || size <= 0)
            return false;
        // Shares refer to the base size even inside another size mark: with a base of 24, 50%
        // gives 12.
        if (isShare)
            size *= baseSize / 100;
        return true;
    }
}
