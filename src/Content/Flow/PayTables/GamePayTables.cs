namespace Pelmora.Content;

using Keltro.Game;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The pay table of every machine, drawn from its sheet, so that it tells what is paid.</summary>
public static class GamePayTables
{
    public static readonly ContentBundle[] All = [.. MachineSheets.All.Select(sheet => new ContentBundle($"paytable_{sheet.Id}", bundle =>
    {
        bundle.Add(nameof(PaytableInfo), new PaytableInfo
        {
            items = [.. PagesOf(sheet)],
            board = ThemeArt.Plaque(ThemeOf(sheet)),
        });
    }) { After = $"slot_{sheet.Id}" })];

    public static IEnumerable<PaytableInfo.Item> PagesOf(MachineSheet sheet) => new PayTablePages(sheet, ThemeOf(sheet)).List();

    static Theme ThemeOf(MachineSheet sheet) =>
        ContentCatalogue.All.FirstOrDefault(other => other.Machine?.Sheet == sheet)?.Machine?.Theme ?? new Theme(sheet.Name);
}

/// <summary>One machine's pages: what its symbols pay, what it can do, and along which lines it pays.</summary>
sealed class PayTablePages(MachineSheet sheet, Theme theme)
{
    const int SymbolsPerPage = 9, RemarksPerPage = 4, FeaturesPerPage = 2, LinesPerPage = 25;

    /// <summary>Below pages with prizes, for the bet that they are reckoned at.</summary>
    const float Foot = 38;

    /// <summary>What the popup has room for.</summary>
    public static readonly SKSize Flat = new(940, 490), Upright = new(600, 790);

    readonly SKSize page = sheet.Portrait ? Upright : Flat;

    public IEnumerable<PaytableInfo.Item> List()
    {
        // Wilds that pay the same are one to the player, whatever they show.
        SymbolSheet[] paying = [.. sheet.Symbols.Where(symbol => symbol.Pays.Any(pay => pay > 0))
            .DistinctBy(symbol => symbol.Is(SymbolKinds.Wild) ? string.Join(' ', symbol.Pays) : $"#{symbol.Id}")];
        foreach ((int i, SymbolSheet[] shown) in Spread(paying, SymbolsPerPage).Index())
            yield return Page("SYMBOLS", i, (c, prizes) => DrawSymbols(c, shown, prizes));
        foreach ((int i, MachineFeature[] shown) in ListFeaturePages().Index())
            yield return Page(shown.All(feature => feature.IsRemark) ? "SPECIAL SYMBOLS" : "FEATURES", i, (c, prizes) => DrawFeatures(c, shown, prizes));
        if (sheet.Lines.Length == 0 && paying.Length > 0)
            yield return Page("ALL WAYS PAY", 0, (c, prizes) => DrawFeatures(c, [MachineFeature.OfWays(sheet)], prizes));
        int first = 0;
        foreach (string[] lines in Spread(sheet.Lines, LinesPerPage))
        {
            int from = first;
            yield return Page("WIN LINES", from, (c, _) => DrawLines(c, sheet.MainSet, lines, from));
            first += lines.Length;
        }
        // Those of a small game. Larger ones only carry on what the pages before have shown.
        if (sheet.SecondLines.Length is > 0 and <= LinesPerPage)
            yield return Page("GAME LINES", 0, (c, _) => DrawLines(c, sheet.Sets.First(set => set.HasSecondLines), sheet.SecondLines, 0));
    }

    /// <summary>
    /// In their order. Remarks share a page, and so do two neighbours that are told by a symbol and some words. An upright page is high
    /// enough for a remark above a whole feature.
    /// </summary>
    List<MachineFeature[]> ListFeaturePages()
    {
        List<MachineFeature[]> pages = [];
        foreach (MachineFeature feature in MachineFeature.Of(sheet).OrderBy(feature => !feature.IsRemark))
        {
            int room = feature.IsRemark ? RemarksPerPage : FeaturesPerPage;
            bool canJoin = feature.IsShort || sheet.Portrait && pages is [[{ IsRemark: true }]];
            if (canJoin && pages is [.., var last] && last.Length < room && last.All(other => other.IsShort))
                pages[^1] = [.. last, feature];
            else
                pages.Add([feature]);
        }
        return pages;
    }

    /// <summary>As many on every page, so that the last one looks like the others.</summary>
    static IEnumerable<T[]> Spread<T>(T[] all, int perPage)
    {
        int pages = (all.Length + perPage - 1) / perPage;
        return pages == 0 ? [] : all.Chunk((all.Length + pages - 1) / pages);
    }

    /// <param name="draw">Leaves room for prizes and notes them.</param>
    PaytableInfo.Item Page(string title, int number, Action<SKCanvas, List<PagePrize>> draw)
    {
        List<PagePrize> prizes = [];
        using (SKNoDrawCanvas nowhere = new((int)page.Width, (int)page.Height))
            draw(nowhere, prizes);
        return new()
        {
            title = title,
            texure = Art.Draw(new Picture($"paytable-{sheet.Id}-{title}-{number}", page.Width, page.Height, c => draw(c, []))),
            prizes = prizes.Count > 0 ? PagePrize.Write(prizes, page, Foot) : null,
        };
    }

    void DrawFeatures(SKCanvas c, MachineFeature[] features, List<PagePrize> prizes)
    {
        bool hasPrizes = Array.Exists(features, feature => Array.Exists(feature.Steps, step => step.Value.Bets > 0));
        new FeaturePage(sheet, theme, page with { Height = page.Height - (hasPrizes ? Foot : 0) }, prizes).Draw(c, features);
    }

    /// <summary>A panel each; a last row that isn't full stands in the middle.</summary>
    void DrawSymbols(SKCanvas c, SymbolSheet[] symbols, List<PagePrize> prizes)
    {
        const float Gap = 10;
        int columns = sheet.Portrait ? 2 : 3, rows = (symbols.Length + columns - 1) / columns;
        float width = (page.Width + Gap) / columns, height = (page.Height - Foot + Gap) / rows, side = MathF.Min(height - Gap - 12, width * 0.4f);
        for (int i = 0; i < symbols.Length; i++)
        {
            int row = i / columns, missing = row == rows - 1 ? columns * rows - symbols.Length : 0;
            SKRect panel = SKRect.Create((i % columns + missing / 2f) * width, row * height, width - Gap, height - Gap);
            c.DrawWell(theme, panel);
            float high = symbols[i].Height > 1 ? panel.Height - 16 : side;
            c.DrawSymbol(theme, symbols[i], panel.Left + 10 + (side - high) / 2, panel.MidY - high / 2, high);
            DrawPays(c, symbols[i], new SKRect(panel.Left + side + 14, panel.Top + 8, panel.Right - 14, panel.Bottom - 8), prizes);
        }
    }

    void DrawPays(SKCanvas c, SymbolSheet symbol, SKRect room, List<PagePrize> prizes)
    {
        int[] counts = [.. Enumerable.Range(1, symbol.Pays.Length).Where(count => symbol.PayFor(count) > 0).Reverse()];
        // A single pay has room for two lines.
        bool isSingle = counts.Length == 1;
        float line = isSingle ? MathF.Min(room.Width * 0.25f, room.Height / 2.2f) : MathF.Min(room.Width * 0.21f, MathF.Min(40, room.Height / counts.Length));
        float words = line * (isSingle ? 0.74f : 0.62f), top = room.MidY - line * counts.Length / 2 + (isSingle ? line / 2 : 0);
        foreach (int count in counts)
        {
            if (isSingle)
                c.Write($"{count}x", room.Right, top - line * 0.16f, room.Width, words, PageWriting.White, SKTextAlign.Right);
            else
                c.Write($"{count}x", room.Left, top + line * 0.75f, room.Width, words, PageWriting.White, SKTextAlign.Left);
            SKRect place = new(room.Left + (isSingle ? 0 : words * 1.5f), top, room.Right, top + line);
            prizes.Add(new($"{symbol.Id} {count}x", symbol.PayFor(count), sheet.CreditCount, place) { IsInList = true });
            top += line;
        }
    }

    void DrawLines(SKCanvas c, ReelSetSheet set, string[] lines, int first)
    {
        int reels = set.Columns, cells = set.Rows;
        int columns = Enumerable.Range(1, lines.Length).MaxBy(CellFor), rows = RowsFor(columns);
        float width = page.Width / columns, height = page.Height / rows, cell = CellFor(columns);
        for (int i = 0; i < lines.Length; i++)
        {
            int row = i / columns, missing = row == rows - 1 ? columns * rows - lines.Length : 0;
            float left = (i % columns + missing / 2f) * width + (width - reels * cell) / 2 + 14, top = row * height + (height - cells * cell) / 2;
            c.Write($"{first + i + 1}", left - 22, top + cells * cell / 2 + 8, 40, 24, PageWriting.Gold, SKTextAlign.Center);
            for (int reel = 0; reel < reels; reel++)
                for (int place = 0; place < cells; place++)
                {
                    bool isHit = lines[i][reel] == '0' + place;
                    c.Box(SKRect.Create(left + reel * cell, top + place * cell, cell, cell).Grown(-1.5f), cell * 0.2f, Ink.Fill(isHit ? PageWriting.Gold : Ink.Night.Fade(0.5f)));
                }
        }

        int RowsFor(int columns) => (lines.Length + columns - 1) / columns;

        float CellFor(int columns) => MathF.Min((page.Width / columns - 60) / reels, (page.Height / RowsFor(columns) - 22) / cells);
    }
}
