namespace Pelmora.Engine;

using System.Numerics;
using System.Text;

/// <summary>
/// Breaks a text into lines and places its letters in an area, without any window. Texts in interfaces and in the world
/// each keep one; it reuses its memory, so that a number may count up every frame.
/// </summary>
public sealed partial class TextLayout
{
    /// <summary>Sizes that a fitted text can take, each this share of the one before, so that a growing number keeps to few.</summary>
    const float FitStep = 0.96f;

    /// <summary>How much wider a letter gets by being made bold, as a share of the size.</summary>
    const float BoldWidth = 0.03f;

    readonly List<Letter> letters = [];
    readonly List<TextLine> lines = [];
    readonly TextMarks marks = new();
    TextSettings settings = new();

    /// <summary>What rounding may add up to.</summary>
    float Tolerance => settings.Size * 5e-4f;
    int firstLine;
    int lineCount;

    enum LetterKind : byte
    {
        Visible,
        Blank,
        Break,
    }

    struct Letter
    {
        /// <summary>Where it stands in the content.</summary>
        public int Index;
        public LetterKind Kind;
        public FontFace Face;
        public ushort Glyph;
        public float Advance;

        /// <summary>How far it stands inside its room.</summary>
        public float Inset;
        public LetterLook Look;
    }

    struct TextLine
    {
        /// <summary>The first letter and the one after the last.</summary>
        public int Start, End;
        public float Width, Ascent, Descent, CapHeight;

        /// <summary>Where its letters begin, on the line that they stand on.</summary>
        public Vector2 Place;
        public bool EndsInDots;

        public readonly float Height => Ascent + Descent;
    }

    /// <summary>How many fillings of the area the text makes; 1 unless lines are left out.</summary>
    public int PageCount { get; private set; } = 1;

    /// <summary>How much smaller than asked for the letters are, to fit.</summary>
    public float Ratio { get; private set; } = 1;

    /// <summary>How many lines are shown.</summary>
    public int LineCount => lineCount;

    ReadOnlySpan<TextLine> VisibleLines => global::System.Runtime.InteropServices.CollectionsMarshal.AsSpan(lines).Slice(firstLine, lineCount);

    /// <summary>Takes over a text, so that it can be measured and arranged.</summary>
    public void Read(in TextSettings value)
    {
        settings = value;
        letters.Clear();
        marks.Begin(settings.Size);
        Font font = settings.Font.OrNull() ?? Font.Default;
        ReadOnlySpan<char> text = settings.Content;
        for (int i = 0; i < text.Length;)
        {
            if (settings.RichText && text[i] == '<' && marks.Read(text[i..], out bool isBreak) is > 0 and int length)
            {
                if (isBreak)
                    AddBlank(i, LetterKind.Break, font);
                i += length;
                continue;
            }
            Rune.DecodeFromUtf16(text[i..], out Rune rune, out int used);
            Add(i, rune.Value, font);
            i += used;
        }
    }

    void Add(int index, int character, Font font)
    {
        switch (character)
        {
            case '\n':
                AddBlank(index, LetterKind.Break, font);
                return;
            case '\r' or 0xfeff or 0x200b or 0x200d or (>= 0xfe00 and <= 0xfe0f):
                return;
            case ' ' or '\t':
                AddBlank(index, LetterKind.Blank, font);
                return;
        }
        if (Find(character, font.Face) is not { } face)
            return;
        FontGlyph glyph = face.Find(character);
        LetterLook look = marks.Look;
        float width = glyph.Advance, cell = settings.Style.evenDigits && character is >= '0' and <= '9' ? face.DigitWidth : width;
        letters.Add(new Letter
        {
            Index = index,
            Face = face,
            Glyph = glyph.Id,
            Inset = (cell - width) / 2 * look.Size,
            Advance = (cell + (look.Bold ? BoldWidth : 0)) * look.Size,
            Look = look,
        });
    }

    /// <summary>The first font that has the character: the text's own, the program's, or the machine's.</summary>
    static FontFace? Find(int character, FontFace own) =>
        own.Find(character).Id != 0 ? own
        : Font.Default.Face is var other && other.Find(character).Id != 0 ? other
        : SystemFont.Shared.Face is var last && last.Find(character).Id != 0 ? last : null;

    void AddBlank(int index, LetterKind kind, Font font)
    {
        LetterLook look = marks.Look;
        float advance = font.Face.Find(' ') is { Id: > 0 } blank ? blank.Advance : 0.25f;
        letters.Add(new Letter { Index = index, Kind = kind, Face = font.Face, Advance = kind == LetterKind.Break ? 0 : advance * look.Size, Look = look });
    }

    /// <summary>The size of the text when its lines may be this long.</summary>
    public Vector2 Measure(float maxWidth = float.PositiveInfinity) => Break(maxWidth, 1, null, out _);

    /// <summary>Places the lines in an area of the text's own space.</summary>
    public void Arrange(Rect area)
    {
        float width = settings.Wrap ? area.Width : float.PositiveInfinity;
        Ratio = settings.Fit ? FindRatio(area.Size, width) : 1;
        lines.Clear();
        Break(width, Ratio, lines, out _);
        ChooseLines(area.Height);
        if (settings.Overflow == TextOverflow.Ellipsis && lineCount > 0)
            EndInDots(area.Width);
        PlaceLines(area);
    }

    float FindRatio(Vector2 area, float width)
    {
        float smallest = Math.Clamp(settings.MinSize / settings.Size, 0.01f, 1);
        int low = 0, high = (int)MathF.Ceiling(MathF.Log(smallest) / MathF.Log(FitStep));
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (Fits(MathF.Pow(FitStep, middle)))
                high = middle;
            else
                low = middle + 1;
        }
        return MathF.Max(smallest, MathF.Pow(FitStep, low));

        bool Fits(float ratio)
        {
            Vector2 size = Break(width, ratio, null, out bool brokeWord);
            return !brokeWord && size.X <= area.X + Tolerance && size.Y - TopSlack(ratio) <= area.Y + Tolerance;
        }
    }

    /// <summary>The room over the capitals of a first line, which may lie outside the area without anything being cut.</summary>
    float TopSlack(float ratio) => (settings.Font.OrNull() ?? Font.Default).Face is var face ? (face.Ascent - face.CapHeight) * settings.Size * ratio : 0;

    /// <summary>Breaks at blanks; a word that is longer than a line, after a slash or anywhere. Blanks at a break belong to no line.</summary>
    Vector2 Break(float maxWidth, float ratio, List<TextLine>? into, out bool brokeWord)
    {
        float gap = settings.Style.letterSpacing * settings.Size * ratio;
        Vector2 total = Vector2.Zero;
        float height = 0;
        brokeWord = false;
        int next = 0;
        do
        {
            TextLine line = new() { Start = next };
            int lastBlank = -1, afterSlash = -1;
            float widthAtBlank = 0, widthAtSlash = 0, pen = 0;
            bool isHard = false;
            int i = next;
            for (; i < letters.Count; i++)
            {
                Letter letter = letters[i];
                if (letter.Kind == LetterKind.Break)
                {
                    isHard = true;
                    break;
                }
                float advance = letter.Advance * ratio;
                if (letter.Kind == LetterKind.Blank)
                {
                    if (i > line.Start && letters[i - 1].Kind == LetterKind.Visible)
                    {
                        lastBlank = i;
                        widthAtBlank = line.Width;
                    }
                }
                else if (pen + advance > maxWidth + Tolerance && line.Width > 0)
                {
                    break;
                }
                else
                {
                    line.Width = pen + advance;
                    if (i > line.Start && IsSlashOfPath(letter.Index))
                    {
                        afterSlash = i + 1;
                        widthAtSlash = line.Width;
                    }
                }
                pen += advance + gap;
            }
            line.End = i;
            next = isHard ? i + 1 : i;
            if (!isHard && i < letters.Count)
            {
                if (lastBlank >= 0)
                {
                    line.End = next = lastBlank;
                    line.Width = widthAtBlank;
                    while (next < letters.Count && letters[next].Kind == LetterKind.Blank)
                        next++;
                }
                else if (afterSlash >= 0)
                {
                    line.End = next = afterSlash;
                    line.Width = widthAtSlash;
                }
                else
                {
                    brokeWord = true;
                }
            }
            SetHeights(ref line, ratio);
            total.X = MathF.Max(total.X, line.Width);
            total.Y = height + line.Height;
            height += line.Height * settings.LineSpacing;
            into?.Add(line);
            if (isHard && next == letters.Count)
            {
                line = new TextLine { Start = next, End = next };
                SetHeights(ref line, ratio);
                total.Y = height + line.Height;
                into?.Add(line);
            }
        }
        while (next < letters.Count);
        return total;
    }

    /// <summary>Counts such as 12/20 stay together.</summary>
    bool IsSlashOfPath(int index) => settings.Content[index] is '/' or '\\' && !char.IsAsciiDigit(settings.Content[index - 1]);

    void SetHeights(ref TextLine line, float ratio)
    {
        if (line.Start == line.End)
        {
            int before = Math.Min(line.Start, letters.Count - 1);
            FontFace face = before >= 0 ? letters[before].Face : (settings.Font.OrNull() ?? Font.Default).Face;
            Raise(ref line, face, (before >= 0 ? letters[before].Look.Size : settings.Size) * ratio);
            return;
        }
        for (int i = line.Start; i < line.End; i++)
            Raise(ref line, letters[i].Face, letters[i].Look.Size * ratio);
    }

    static void Raise(ref TextLine line, FontFace face, float size)
    {
        line.Ascent = MathF.Max(line.Ascent, face.Ascent * size);
        line.Descent = MathF.Max(line.Descent, face.Descent * size);
        line.CapHeight = MathF.Max(line.CapHeight, face.CapHeight * size);
    }

    /// <summary>Where lines are left out: divides them into pages of the area's height, each of one line at least.</summary>
    void ChooseLines(float height)
    {
        firstLine = 0;
        lineCount = lines.Count;
        PageCount = 1;
        if (settings.Overflow == TextOverflow.Overflow)
            return;
        int page = 0, start = 0;
        float used = 0;
        for (int i = 0; i <= lines.Count; i++)
        {
            if (i < lines.Count && (i == start || used + lines[i].Height <= height + lines[start].Ascent - lines[start].CapHeight + Tolerance))
            {
                used += lines[i].Height * settings.LineSpacing;
                continue;
            }
            if (page <= Math.Max(0, settings.Page))
            {
                firstLine = start;
                lineCount = i - start;
            }
            if (i == lines.Count)
                break;
            page++;
            start = i;
            used = lines[i].Height * settings.LineSpacing;
        }
        PageCount = page + 1;
    }

    void EndInDots(float width)
    {
        TextLine line = lines[firstLine + lineCount - 1];
        if (firstLine + lineCount == lines.Count && line.Width <= width + Tolerance)
            return;
        float gap = settings.Style.letterSpacing * settings.Size * Ratio;
        float dots = Dot(line, out _).Advance * 3 * Ratio + gap * 3;
        float pen = 0, kept = 0;
        int end = line.Start;
        for (int i = line.Start; i < line.End; i++)
        {
            pen += letters[i].Advance * Ratio;
            if (pen + dots > width + Tolerance)
                break;
            if (letters[i].Kind == LetterKind.Visible)
            {
                kept = pen;
                end = i + 1;
            }
            pen += gap;
        }
        line.End = end;
        line.Width = kept + dots;
        line.EndsInDots = true;
        lines[firstLine + lineCount - 1] = line;
    }

    /// <summary>The dot that a shortened line ends in, looking like the letter before it.</summary>
    Letter Dot(in TextLine line, out float start)
    {
        Letter like = line.End > line.Start ? letters[line.End - 1] : letters.Count > 0 ? letters[Math.Min(line.Start, letters.Count - 1)] : default;
        FontFace face = like.Face ?? Font.Default.Face;
        FontGlyph glyph = face.Find('.');
        Letter dot = like with { Kind = LetterKind.Visible, Face = face, Glyph = glyph.Id, Advance = glyph.Advance * like.Look.Size, Inset = 0 };
        float gap = settings.Style.letterSpacing * settings.Size * Ratio;
        start = line.Width - dot.Advance * 3 * Ratio - gap * 2;
        return dot;
    }

    void PlaceLines(Rect area)
    {
        if (lineCount == 0)
            return;
        float below = 0;
        for (int i = firstLine; i < firstLine + lineCount - 1; i++)
            below += NextLine(i);
        TextLine first = lines[firstLine], last = lines[firstLine + lineCount - 1];
        // In the middle, the body of the letters counts: capitals and digits look centred, whatever room the font leaves above.
        float y = settings.Align.Down() switch
        {
            0 => area.YMax - first.Ascent,
            1 => area.YMin + last.Descent + below,
            _ => area.Center.Y + (below - first.CapHeight) / 2,
        };
        float across = settings.Align.Across();
        for (int i = firstLine; i < firstLine + lineCount; i++)
        {
            TextLine line = lines[i];
            line.Place = new Vector2(area.XMin + (area.Width - line.Width) * across, y);
            lines[i] = line;
            y -= i + 1 < lines.Count ? NextLine(i) : 0;
        }
    }

    /// <summary>How far the line after this one lies below it.</summary>
    float NextLine(int index) =>
        lines[index].Height * settings.LineSpacing - lines[index].Ascent + lines[index + 1].Ascent;

    /// <summary>What a line shows, without marks.</summary>
    public string GetLine(int index)
    {
        TextLine line = VisibleLines[index];
        StringBuilder shown = new();
        for (int i = line.Start; i < line.End; i++)
            shown.Append(Rune.GetRuneAt(settings.Content, letters[i].Index).ToString());
        return shown.Append(line.EndsInDots ? "..." : "").ToString();
    }

    /// <summary>How wide each character of the content is; those of marks are 0.</summary>
    public void GetAdvances(List<float> advances)
    {
        advances.Clear();
        for (int i = 0; i < settings.Content.Length; i++)
            advances.Add(0);
        float gap = settings.Style.letterSpacing * settings.Size;
        foreach (Letter letter in letters)
            advances[letter.Index] = (letter.Advance + (letter.Kind == LetterKind.Break ? 0 : gap)) * Ratio;
    }

    /// <summary>Where a letter begins that stands, or would stand, at this place of the content; on the line that it stands on.</summary>
    public Vector2 PlaceOf(int index)
    {
        if (lineCount == 0)
            return Vector2.Zero;
        ReadOnlySpan<TextLine> visible = VisibleLines;
        float gap = settings.Style.letterSpacing * settings.Size * Ratio;
        for (int i = 0; i < visible.Length; i++)
        {
            int next = i + 1 < visible.Length ? visible[i + 1].Start : int.MaxValue;
            if (next < letters.Count && letters[next].Index <= index)
                continue;
            float pen = 0;
            for (int k = visible[i].Start; k < visible[i].End && letters[k].Index < index; k++)
                pen += letters[k].Advance * Ratio + gap;
            return visible[i].Place + new Vector2(pen, 0);
        }
        return visible[^1].Place;
    }

    /// <summary>The place in the content that lies nearest to a point, for putting a caret there.</summary>
    public int IndexAt(Vector2 point)
    {
        ReadOnlySpan<TextLine> visible = VisibleLines;
        if (visible.Length == 0)
            return 0;
        int row = 0;
        while (row + 1 < visible.Length && point.Y < visible[row].Place.Y - visible[row].Descent)
            row++;
        TextLine line = visible[row];
        float pen = line.Place.X, gap = settings.Style.letterSpacing * settings.Size * Ratio;
        for (int k = line.Start; k < line.End; k++)
        {
            float advance = letters[k].Advance * Ratio;
            if (point.X < pen + advance / 2)
                return letters[k].Index;
            pen += advance + gap;
        }
        return line.End < letters.Count ? letters[line.End].Index : settings.Content.Length;
    }
}
