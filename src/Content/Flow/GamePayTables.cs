/*
 * Makes one bundle for each machine sheet, holding a PaytableInfo with the pages as drawn
 * pictures. PayTablePages.List decides which pages there are, in the order symbols, features and
 * lines, and passes Page a drawing method for each. The drawing methods share the page size, which
 * follows from the sheet's orientation, and they write through Write and Wrap. Numbers and rules
 * are read from the sheet, so a change there shows up here without further work, while a new kind
 * of feature needs a sentence in ListRules.
 */
namespace Pelmora.Content;

using Keltro.Game;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The pay table of every machine, drawn from its sheet, so that it tells what is paid.</summary>
public static class GamePayTables
{
    /// <summary>
    /// Each bundle is set to come after the slot bundle with the same sheet id, so the two names
    /// have to keep their form.
    /// </summary>
    public static readonly ContentBundle[] All = [.. MachineSheets.All.Select(sheet => new ContentBundle($"paytable_{sheet.Id}", bundle =>
    {
        // The theme is that of the catalogue entry whose machine uses this sheet. Without such an
        // entry a theme is made from the sheet's name, so that the symbols can still be drawn.
        Theme theme = ContentCatalogue.All.FirstOrDefault(other => other.Machine?.Sheet == sheet)?.Machine?.Theme ?? new Theme(sheet.Name);
        bundle.Add(nameof(PaytableInfo), new PaytableInfo { items = [.. new PayTablePages(sheet, theme).List()] });
    }) { After = $"slot_{sheet.Id}" })];
}

/// <summary>One machine's pages: what its symbols pay, what it can do, and along which lines it pays.</summary>
sealed class PayTablePages(MachineSheet sheet, Theme theme)
{
    const float TextSize = 27;
    /// <summary>
    /// A float on purpose: with an int, the division in List would drop the remainder before it is
    /// rounded up, and 13 symbols would get one page instead of two.
    /// </summary>
    const float SymbolsPerPage = 12;
    const int LinesPerPage = 25;

    /// <summary>What the popup has room for.</summary>
    public static readonly SKSize Flat = new(940, 490), Upright = new(600, 790);

    static readonly SKColor gold = Ink.Rgb("ffd75a"), white = Ink.Rgb("e8f6ff");

    readonly SKSize page = sheet.Portrait ? Upright : Flat;

    public IEnumerable<PaytableInfo.Item> List()
    {
        // Symbols that pay nothing by themselves are left out here. If none is left, there are no
        // pages, and the loop with its division by the page count isn't entered.
        SymbolSheet[] paying = [.. sheet.Symbols.Where(symbol => symbol.Pays.Any(pay => pay > 0))];
        int pages = (int)MathF.Ceiling(paying.Length / SymbolsPerPage);
        for (int i = 0; i < pages; i++)
        {
            // Spreads the symbols evenly: 13 on 2 pages give 7 and 6 instead of 12 and 1. A page
            // never gets more than 12, and none stays empty.
            SymbolSheet[] shown = [.. paying.Chunk((int)MathF.Ceiling(paying.Length / (float)pages)).ElementAt(i)];
            yield return Page("SYMBOLS", i, c => DrawSymbols(c, shown));
        }
        (SymbolSheet?, string)[] rules = [.. ListRules()];
        // DrawRules divides the page by the number of rules, so it mustn't get an empty list.
        if (rules.Length > 0)
            yield return Page("FEATURES", 0, c => DrawRules(c, rules));
        if (sheet.Lines.Length == 0)
            yield return Page("ALL WAYS PAY", 0, c => DrawRules(c, [(null, "Equal symbols on neighbouring reels pay, from the left, wherever they stand.")]));
        for (int first = 0; first < sheet.Lines.Length; first += LinesPerPage)
        {
            // The loop variable is shared by all rounds, so a drawing that is run later would see
            // its last value. The copy keeps this page's own start.
            int from = first;
            yield return Page("WIN LINES", first, c => DrawLines(c, from));
        }
    }

    /// <summary>
    /// The picture's name is made of sheet, title and number and has to differ for each page.
    /// Symbol pages count 0, 1, 2, line pages use their first line: 0, 25, 50.
    /// </summary>
    PaytableInfo.Item Page(string title, int number, Action<SKCanvas> draw) => new()
    {
        title = title, texure = Art.Draw(new Picture($"paytable-{sheet.Id}-{title}-{number}", page.Width, page.Height, draw)),
    };

    void DrawSymbols(SKCanvas c, SymbolSheet[] symbols)
    {
        // Flat pages take 4 columns from 10 symbols on, else 3. Adding columns - 1 rounds the rows
        // up: 7 symbols in 3 columns need 3 rows.
        int columns = sheet.Portrait ? 2 : symbols.Length > 9 ? 4 : 3, rows = (symbols.Length + columns - 1) / columns;
        // The lowest 40 are kept for the sentence about the bet. With 12 symbols on a flat page a
        // cell is 235 by 150, and the symbol gets the smaller of 138 and 117.5.
        float width = page.Width / columns, height = (page.Height - 40) / rows, side = MathF.Min(height - 12, width * 0.5f);
        for (int i = 0; i < symbols.Length; i++)
        {
            SKRect cell = SKRect.Create(i % columns * width, i / columns * height, width, height);
            DrawSymbol(c, symbols[i], cell.Left + 8, cell.MidY - side / 2, side);
            DrawPays(c, symbols[i], new SKRect(cell.Left + side + 12, cell.Top + 4, cell.Right - 6, cell.Bottom - 4));
        }
        // The pays are printed as the sheet has them; this sentence tells how to turn them into
        // coins.
        string unit = sheet.CreditCount > 1 ? $"Multiply by your total bet, divided by {sheet.CreditCount}." : "Multiply by your total bet.";
        Write(c, unit, page.Width / 2, page.Height - 10, page.Width, 20, white, SKTextAlign.Center);
    }

    static void DrawPays(SKCanvas c, SymbolSheet symbol, SKRect room)
    {
        // Counts start at 1, as PayFor is asked for a number of symbols and not for an index.
        // Those that pay nothing are dropped, and the highest comes first.
        int[] counts = [.. Enumerable.Range(1, symbol.Pays.Length).Where(count => symbol.PayFor(count) > 0).Reverse()];
        // Centres the block of rows; 0.76 of a row leads from its top to the foot of the text.
        // Three rows in plenty of room are 30 high each, and the first foot is 22.2 above the
        // middle.
        float line = MathF.Min(30, room.Height / counts.Length), y = room.MidY - line * counts.Length / 2 + line * 0.76f;
        foreach (int count in counts)
        {
            Write(c, $"{count}", room.Left + 12, y, 40, line * 0.82f, white, SKTextAlign.Center);
            Write(c, $"{symbol.PayFor(count):#,##0}", room.Left + 34, y, room.Width - 30, line * 0.9f, gold, SKTextAlign.Left);
            y += line;
        }
    }

    IEnumerable<(SymbolSheet? Symbol, string Text)> ListRules()
    {
        // Gives the first symbol of that kind, or null if the sheet has none; the rules below then
        // skip their sentence.
        SymbolSheet? Find(SymbolKinds kind) => Array.Find(sheet.Symbols, symbol => symbol.Is(kind));
        if (Find(SymbolKinds.Wild) is { } wild)
            yield return (wild, "Stands for every symbol that pays along lines.");
        // A rule whose id matches no symbol gets null and is written without a picture.
        foreach ((int id, string words) in sheet.Rules)
            yield return (Array.Find(sheet.Symbols, symbol => symbol.Id == id), words);
        // A rule of the sheet for the same scatter takes precedence, so free spins aren't
        // explained twice.
        if (Find(SymbolKinds.Scatter) is { } scatter && sheet.FreeSpins is { } free && !Array.Exists(sheet.Rules, rule => rule.Symbol == scatter.Id))
            yield return (scatter, DescribeFreeSpins(free));
        if (Find(SymbolKinds.Link) is { } link && sheet.Link is { } series)
            yield return (link, $"{series.Needed} or more stay where they are and start {series.Spins} respins. Each further one starts the count anew. All are paid at the end"
                + (series.FullMultiplier > 1 ? $", x{series.FullMultiplier} when every cell is filled." : "."));
        if (Find(SymbolKinds.Jackpot) is { } jackpot && sheet.Jackpots.Any(grade => grade.Symbols > 0))
            yield return (jackpot, string.Join(", ", sheet.Jackpots.Where(grade => grade.Symbols > 0).Select(grade => $"{grade.Symbols} win the {grade.Name} jackpot")) + ".");
        // "Them" in the first sentence means the wild symbol drawn beside it, so the two belong
        // together.
        if (sheet.Respins is { } respins)
            yield return respins.HoldsWildReels ? (Find(SymbolKinds.Wild), "A reel full of them stays, and the others spin again for free.") : (null, "Any spin can be followed by a free respin.");
    }

    static string DescribeFreeSpins(FreeSpinSheet free)
    {
        // Index 0 of the counts stands for one symbol, hence the + 1: counts of 0, 0, 8 read "3 or
        // more". With choices, the spins come from the choice and not from the counts.
        if (free.Choices.Length > 0)
            return $"{Array.FindIndex(free.Counts, spins => spins > 0) + 1} or more anywhere bring free spins. You choose: " + string.Join(", ", free.Choices.Select(choice => $"{choice.Spins} spins with wins x{choice.Multiplier}")) + ".";
        // Counts of 0, 0, 10, 15 become "3 bring 10, 4 bring 15".
        string counts = string.Join(", ", free.Counts.Select((spins, i) => (spins, count: i + 1)).Where(row => row.spins > 0).Select(row => $"{row.count} bring {row.spins}"));
        return $"Free spins, wherever they stand: {counts}." + (free.Multiplier > 1 ? $" All wins are paid x{free.Multiplier} then." : "");
    }

    void DrawRules(SKCanvas c, (SymbolSheet? Symbol, string Text)[] rules)
    {
        float height = page.Height / rules.Length, side = MathF.Min(130, height - 16);
        for (int i = 0; i < rules.Length; i++)
        {
            (SymbolSheet? symbol, string text) = rules[i];
            // A symbol starts at 20 and is followed by a gap of 24; text without one starts at 20
            // itself.
            float middle = height * (i + 0.5f), left = symbol is null ? 20 : side + 44;
            if (symbol is not null)
                DrawSymbol(c, symbol, 20, middle - side / 2, side);
            float width = page.Width - left - 20;
            using SKFont font = MakeFont(TextSize);
            // Wraps once just to count the lines. Write wraps again, so font size and width have
            // to be the same in both calls.
            int lines = Wrap(font, text, width).Count;
            // Lines are 1.3 sizes apart, so half of that per further line moves the block up, and
            // 0.35 sizes lead down to the foot of the text. Three lines of 27 start 25.65 above
            // the middle.
            Write(c, text, left, middle - (lines - 1) * TextSize * 0.65f + TextSize * 0.35f, width, TextSize, white, SKTextAlign.Left);
        }
    }

    void DrawLines(SKCanvas c, int first)
    {
        string[] lines = [.. sheet.Lines.Skip(first).Take(LinesPerPage)];
        // A full page of 25 lines makes 5 by 5 on a flat page and 4 by 7 on an upright one.
        int columns = sheet.Portrait ? 4 : 5, rows = (lines.Length + columns - 1) / columns;
        int reels = sheet.MainSet.Columns, cells = sheet.MainSet.Rows;
        float width = page.Width / columns, height = page.Height / rows;
        // Leaves 60 beside each grid for its number. On a flat page with 25 lines, 5 reels and 3
        // rows give the smaller of 25.6 and 28.
        float cell = MathF.Min((width - 60) / reels, (height - 14) / cells);
        for (int i = 0; i < lines.Length; i++)
        {
            float left = i % columns * width + (width - reels * cell) / 2 + 14, top = i / columns * height + (height - cells * cell) / 2;
            // Numbers run on over the pages: the second one starts at 26.
            Write(c, $"{first + i + 1}", left - 22, top + cells * cell / 2 + 8, 40, 24, gold, SKTextAlign.Center);
            for (int reel = 0; reel < reels; reel++)
                for (int row = 0; row < cells; row++)
                {
                    // A line is a string with one digit for each reel, the row counted from the
                    // top: "01210" goes down to the third row and up again. It has to be at least
                    // as long as there are reels.
                    bool isHit = lines[i][reel] == '0' + row;
                    c.Box(SKRect.Create(left + reel * cell, top + row * cell, cell, cell).Grown(-1.5f), cell * 0.2f, Ink.Fill(isHit ? gold : Ink.Night.Fade(0.5f)));
                }
        }
    }

    void DrawSymbol(SKCanvas c, SymbolSheet symbol, float x, float y, float side)
    {
        // A symbol may be several cells tall, and its whole height has to fit the side. At height
        // 2 and side 100 it is 50 wide, and the shift below centres it with 25 on either side.
        float scale = side / (SymbolPainter.Side * symbol.Height);
        c.Save();
        c.Translate(x + (side - SymbolPainter.Side * scale) / 2, y);
        c.Scale(scale);
        // Keeps the painter's layers from being as large as the page.
        c.ClipRect(new SKRect(0, 0, SymbolPainter.Side, SymbolPainter.Side * symbol.Height).Grown(SymbolPainter.Side * 0.1f));
        new SymbolPainter(theme, SymbolPainter.Side).Draw(c, symbol);
        c.Restore();
    }

    /// <param name="y">The foot of the first line.</param>
    static void Write(SKCanvas c, string text, float x, float y, float width, float size, SKColor color, SKTextAlign align)
    {
        using SKFont font = MakeFont(size);
        using SKPaint edge = Ink.Line(Ink.Night.Fade(0.7f), size * 0.16f), fill = Ink.Fill(color);
        foreach (string line in Wrap(font, text, width))
        {
            // The dark edge goes first, so that the fill covers its inner half and the letters
            // keep their shape.
            c.DrawText(line, x, y, align, font, edge);
            c.DrawText(line, x, y, align, font, fill);
            y += size * 1.3f;
        }
    }

    /// <summary>
    /// The caller owns the font and has to dispose of it.
    /// </summary>
    static SKFont MakeFont(float size) => new(SKTypeface.FromFile(MaterialFiles.PathOf("Nunito_900Black.ttf")), size) { Subpixel = true };

    static List<string> Wrap(SKFont font, string text, float width)
    {
        List<string> lines = [];
        string line = "";
        foreach (string word in text.Split(' '))
        {
            string longer = line.Length == 0 ? word : $"{line} {word}";
            // Breaks only when the line already has a word, so a word wider than the room gets a
            // line of its own instead of an empty one before it. The last line is added after the
            // loop, which makes even an empty text give one line.
            if (line.Length > 0 && font.MeasureText(longer) > width)
            {
                lines.Add(line);
                longer = word;
            }
            line = longer;
        }
        lines.Add(line);
        return lines;
    }
}
