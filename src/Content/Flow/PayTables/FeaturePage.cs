/*
 * Paints the features of one page as panels and keeps nothing between calls. Draw groups the
 * features into rows, shares out the height by weight and picks one layout per row: DrawStanding
 * puts the picture above the words, DrawLying puts it beside them and also places the steps.
 * Amounts counted in bets aren't painted; DrawValue notes them with their places in the prizes
 * list. PayTablePages runs the same drawing twice, first on a canvas that draws nothing to collect
 * that list, then for the picture with a list that is dropped, so the layout must come out the
 * same both times.
 */
namespace Pelmora.Content;

using Pelmora.Contract;
using SkiaSharp;

/// <summary>Fills a page with a machine's features: a panel for each, the larger the more there is to show.</summary>
/// <param name="prizes">Gets the places that are left for coins.</param>
sealed class FeaturePage(MachineSheet sheet, Theme theme, SKSize page, List<PagePrize> prizes)
{
    /// <summary>Prizes in total bets have up to three decimals.</summary>
    const int PartsOfBet = 1000;

    /// <summary>
    /// Words start at TextSize, or at 30 in a wide standing panel, and shrink by one down to
    /// SmallestText, where shrinking ends even if they still don't fit. Standing panels let them
    /// grow again up to LargestText. ArrowGap is both the space between steps and the measure of
    /// the arrow in it.
    /// </summary>
    const float Gap = 12, Margin = 16, TextSize = 27, SmallestText = 16, LargestText = 34, ArrowGap = 34;

    /// <summary>Of a symbol that stands above its words.</summary>
    const float LargestPicture = 300, LowestStand = 300;

    public void Draw(SKCanvas c, MachineFeature[] features)
    {
        List<MachineFeature[]> rows = Arrange(features);
        // Gaps come off first and the rest is split by weight. On an upright page 752 high, a
        // remark above a feature with steps gets (752 - 12) / (1 + 3) = 185 and the feature gets
        // 555.
        float unit = (page.Height - Gap * (rows.Count - 1)) / rows.Sum(Weight), top = 0;
        foreach (MachineFeature[] row in rows)
        {
            float height = Weight(row) * unit, width = (page.Width - Gap * (row.Length - 1)) / row.Length;
            SKRect room = new SKRect(0, 0, width, height).Grown(-Margin);
            // Decided once for the whole row, so that neighbours never mix the two layouts. Two
            // short features on a flat page of 940 by 490 have rooms of 432 by 458, which is more
            // than both 300 and 194.4, so they stand. Four of them make two rows with rooms only
            // 207 high, so they lie.
            bool areStanding = row.All(feature => feature.IsShort) && room.Height > MathF.Max(LowestStand, room.Width * 0.45f);
            for (int i = 0; i < row.Length; i++)
            {
                SKRect panel = SKRect.Create(i * (width + Gap), top, width, height);
                c.DrawWell(theme, panel);
                if (areStanding)
                    DrawStanding(c, panel.Grown(-Margin), row[i], row);
                else
                    DrawLying(c, panel.Grown(-Margin), row[i]);
            }
            top += height + Gap;
        }
    }

    /// <summary>Two that need little room share a row.</summary>
    List<MachineFeature[]> Arrange(MachineFeature[] features)
    {
        List<MachineFeature[]> rows = [];
        // Features without steps move above those with steps, and both groups keep their order.
        // Three of them on a flat page make a row of two and a row of one, which gets the full
        // width.
        MachineFeature[] small = [.. features.Where(feature => feature.Steps.Length == 0)];
        rows.AddRange(small.Chunk(sheet.Portrait ? 1 : 2));
        rows.AddRange(features.Where(feature => feature.Steps.Length > 0).Select(feature => new[] { feature }));
        return rows;
    }

    /// <summary>
    /// The first feature speaks for its row, since Arrange never puts features with and without
    /// steps together.
    /// </summary>
    float Weight(MachineFeature[] row) => row[0].Steps.Length == 0 ? 1 : sheet.Portrait ? 3 : 1.8f;

    void DrawLying(SKCanvas c, SKRect room, MachineFeature feature)
    {
        if (feature.Steps.Length == 0)
        {
            // Example cells are square, so their number times the height is what they take from
            // the right. They are left out when the room is less than four times as wide as high.
            // Three symbols in a room of 908 by 207 take 621 and leave 287 for the head.
            float example = sheet.Portrait || feature.Example.Length == 0 || room.Width < room.Height * 4 ? 0 : room.Height * feature.Example.Length;
            DrawHead(c, room with { Right = room.Right - example }, feature);
            if (example > 0)
                DrawExample(c, room with { Left = room.Right - example }, feature);
        }
        else if (room.Width > room.Height * 4)
        {
            // So low a strip has no height for stacking, so head and steps halve the width
            // instead.
            float middle = room.Left + room.Width * 0.5f;
            DrawHead(c, room with { Right = middle - Gap }, feature);
            DrawSteps(c, room with { Left = middle }, feature);
        }
        else
        {
            float head = room.Top + room.Height * (sheet.Portrait ? 0.38f : 0.42f);
            DrawHead(c, room with { Bottom = head - Gap }, feature);
            DrawSteps(c, room with { Top = head }, feature);
        }
    }

    /// <summary>The picture on the left, words beside it.</summary>
    void DrawHead(SKCanvas c, SKRect room, MachineFeature feature)
    {
        // The picture may take up to 45% of the width, but the words move over only by the width
        // that DrawPicture reports, so a narrow symbol leaves them more. Without a symbol they
        // start at the left edge.
        float side = MathF.Min(room.Height, 150), left = room.Left;
        if (feature.Symbol is not null)
            left += DrawPicture(c, SKRect.Create(room.Left, room.MidY - side / 2, room.Width * 0.45f, side), feature, SKTextAlign.Left) + Margin;
        float width = room.Right - left, title = MathF.Min(40, room.Height * 0.26f), size = TextSize;
        while (size > SmallestText && PageWriting.Measure(feature.Words, width, size) > room.Height - title)
            size--;
        // Title, a gap of 0.3 text sizes and the words are centred as one block, so short words
        // don't cling to the top.
        float top = room.MidY - (title + size * 0.3f + PageWriting.Measure(feature.Words, width, size)) / 2;
        c.Headline(feature.Title, SKRect.Create(left, top, width, title), SKTextAlign.Left);
        c.Write(feature.Words, left, top + title + size * 1.3f, width, size, PageWriting.White, SKTextAlign.Left);
    }

    /// <summary>The picture above, words below it.</summary>
    /// <param name="row">All that stand side by side, so that their titles do so too.</param>
    void DrawStanding(SKCanvas c, SKRect room, MachineFeature feature, MachineFeature[] row)
    {
        // True when the panel has its row to itself: 908 against half of 940, where one of two
        // panels has 432.
        bool isWide = room.Width > page.Width / 2;
        float title = isWide ? 46 : 38, size = isWide ? 30 : TextSize;
        // The longest words of the row set the size for all its panels, so text and picture come
        // out equal in each and the titles line up. MeasureLongest reads the current size at every
        // turn.
        while (size > SmallestText && MeasureLongest() > room.Height * 0.5f)
            size--;
        // What the title, the words and two margins leave: with a title of 38 and words 150 high,
        // a room 458 high has 238 for the picture.
        float text = MeasureLongest(), picture = room.Height - title - text - Margin * 2;
        // A symbol one cell high stops at LargestPicture, while reels and taller symbols may use
        // the whole width. An example must fit all its cells across, so it lowers the side
        // further.
        float side = MathF.Min(picture, feature is { Places: null, Symbol.Height: 1 } ? LargestPicture : room.Width);
        if (feature.Example.Length > 0)
            side = MathF.Min(side, room.Width / feature.Example.Length);
        SKRect place = SKRect.Create(room.Left, room.Top + (picture - side) / 2, room.Width, side);
        if (feature.Places is null)
            DrawLight(c, place);
        if (feature.Example.Length > 0)
            DrawExample(c, SKRect.Create(room.MidX - side * feature.Example.Length / 2, place.Top, side * feature.Example.Length, side), feature);
        else
            DrawPicture(c, place, feature, SKTextAlign.Center);
        c.Headline(feature.Title, SKRect.Create(room.Left, room.Top + picture + Margin, room.Width, title));
        // Beside longer words there is room for larger ones.
        while (size < LargestText && PageWriting.Measure(feature.Words, room.Width, size + 1) <= text)
            size++;
        // Shorter words are centred in the height kept for the longest, which leaves the titles
        // where they are.
        float top = room.Bottom - text + (text - PageWriting.Measure(feature.Words, room.Width, size)) / 2;
        c.Write(feature.Words, room.MidX, top + size, room.Width, size, PageWriting.White, SKTextAlign.Center);

        float MeasureLongest() => row.Max(other => PageWriting.Measure(other.Words, room.Width, size));
    }

    /// <summary>Rays in the machine's light, from behind a picture.</summary>
    void DrawLight(SKCanvas c, SKRect picture)
    {
        // The lower bound of 150 gives small pictures wide rays too; the clip cuts them off at a
        // margin around the picture.
        float radius = MathF.Max(picture.Height * 0.95f, 150);
        using SKPaint tint = new() { ColorFilter = SKColorFilter.CreateBlendMode(Ink.Rgb(theme.Accent, 0.3f), SKBlendMode.Modulate) };
        // Two saves need two restores: the first closes the layer, which lays the rays down
        // through the tint, and the second drops the clip.
        c.Save();
        c.ClipRect(picture.Grown(Margin));
        c.SaveLayer(tint);
        c.Translate(picture.MidX - radius, picture.MidY - radius);
        Lights.Rays(c, radius * 2);
        c.Restore();
        c.Restore();
    }

    /// <summary>The symbol, or reels with the symbol where it has to lie. A theme can name a picture for the feature itself.</summary>
    /// <returns>How wide it has become.</returns>
    float DrawPicture(SKCanvas c, SKRect room, MachineFeature feature, SKTextAlign align)
    {
        // The feature must have a symbol here: DrawHead checks for it, and only short features,
        // which have one, are drawn standing.
        SymbolSheet symbol = theme.Icons.ContainsKey(feature.Title) ? feature.Symbol! with { Name = feature.Title } : feature.Symbol!;
        (float reels, int rows) = feature.Places is null ? (1f / symbol.Height, 1) : (sheet.MainSet.Columns, sheet.MainSet.Rows);
        // For a lone symbol the cell is the full height of its picture. One that is three cells
        // high counts as a third of a reel, so a room of 432 by 300 gives a cell of 300 and a
        // width of 100. It is drawn in a square of 300 centred on that width.
        float cell = MathF.Min(room.Height / rows, room.Width / reels), width = cell * reels;
        float left = align == SKTextAlign.Left ? room.Left : room.MidX - width / 2, top = room.MidY - cell * rows / 2;
        if (feature.Places is not { } places)
            c.DrawSymbol(theme, symbol, left + (width - cell) / 2, top, cell);
        else
            for (int reel = 0; reel < reels; reel++)
                // Shorter reels stand on the same ground.
                for (int row = rows - sheet.MainSet.RowsOf(reel); row < rows; row++)
                    DrawCell(c, SKRect.Create(left + reel * cell, top + row * cell, cell, cell), places(reel, row) ? symbol : null);
        return width;
    }

    /// <summary>Symbols side by side, in cells as high as the room.</summary>
    void DrawExample(SKCanvas c, SKRect room, MachineFeature feature)
    {
        // Cells follow from the height alone, so a caller has to pass a room as wide as its height
        // times the number of symbols.
        for (int i = 0; i < feature.Example.Length; i++)
            DrawCell(c, SKRect.Create(room.Left + i * room.Height, room.Top, room.Height, room.Height), feature.Example[i]);
    }

    /// <summary>A place on the reels, lit when there is a symbol.</summary>
    void DrawCell(SKCanvas c, SKRect box, SymbolSheet? symbol)
    {
        // Everything is a share of the side, so cells look alike at any size. The symbol is inset
        // by 7% on both sides, which leaves 86%.
        float side = box.Width;
        c.Box(box.Grown(-side * 0.02f), side * 0.16f, Ink.Fill(Ink.Rgb(theme.Bright, symbol is null ? 0.3f : 0.6f)));
        if (symbol is null)
            return;
        c.Box(box.Grown(-side * 0.035f), side * 0.15f, Ink.Line(PageWriting.Gold, side * 0.03f));
        c.DrawSymbol(theme, symbol, box.Left + side * 0.07f, box.Top + side * 0.07f, side * 0.86f);
    }

    /// <summary>
    /// From 0 for the first step to 1 for the last. A single step counts as the last, which avoids
    /// dividing zero by zero.
    /// </summary>
    static float Share(int step, int count) => count == 1 ? 1 : step / (count - 1f);

    void DrawSteps(SKCanvas c, SKRect room, MachineFeature feature)
    {
        FeatureStep[] steps = feature.Steps;
        // One step with an example is an exchange, as when a machine has a single number of
        // scatters that starts free spins.
        if (steps.Length == 1 && feature.Example.Length > 0)
        {
            DrawExchange(c, room, feature);
            return;
        }
        if (sheet.Portrait && !feature.Climbs)
        {
            // Each height includes the gap below it, and the last gap is taken off again. Three
            // steps in a room 400 high get (400 + 12) / 3 = 137.3 each, of which 125.3 is painted.
            float height = MathF.Min(150, (room.Height + Gap) / steps.Length), top = room.MidY - (height * steps.Length - Gap) / 2;
            for (int i = 0; i < steps.Length; i++)
                DrawLine(c, SKRect.Create(room.Left, top + i * height, room.Width, height - Gap), steps[i]);
            return;
        }
        // Two or three steps make no stairs: arrows lead from one to the next.
        bool isStairs = feature.Climbs && steps.Length > 3, hasArrows = feature.Climbs && !isStairs;
        // The width stops at 1.7 times the height, so that a few steps don't stretch over the
        // room; the group is then centred.
        float gap = steps.Length > 6 ? 5 : hasArrows ? ArrowGap : Gap, width = MathF.Min((room.Width - gap * (steps.Length - 1)) / steps.Length, room.Height * 1.7f);
        float left = room.MidX - (width * steps.Length + gap * (steps.Length - 1)) / 2;
        for (int i = 0; i < steps.Length; i++)
        {
            // Stairs share their ground and differ in their tops: five steps in a room 200 high
            // begin 100, 75, 50, 25 and 0 below its top.
            float rise = isStairs ? (1 - Share(i, steps.Length)) * room.Height * 0.5f : 0;
            DrawStep(c, SKRect.Create(left + i * (width + gap), room.Top + rise, width, room.Height - rise), steps[i]);
            if (hasArrows && i > 0)
                DrawArrow(c, left + i * (width + gap) - gap / 2, room.MidY);
        }
    }

    static void DrawArrow(SKCanvas c, float x, float y)
    {
        // This makes 10.2, so the arrow is 20.4 wide and leaves 6.8 of the gap free on both sides.
        const float Side = ArrowGap * 0.3f;
        using SKPathBuilder arrow = new();
        arrow.AddPoly([new(x - Side, y - Side * 1.5f), new(x + Side, y), new(x - Side, y + Side * 1.5f)]);
        using SKPath path = arrow.Detach();
        c.Draw(path, Ink.Around(Ink.Night.Fade(0.85f), 4));
        c.Draw(path, Ink.Fill(PageWriting.Gold));
    }

    /// <summary>The symbols that it takes, and what they bring.</summary>
    void DrawExchange(SKCanvas c, SKRect room, MachineFeature feature)
    {
        int count = feature.Example.Length;
        // The prize takes its width first and the symbols share the rest. In a room of 908 by 200
        // the prize gets 260, and three symbols get the lesser of 160 and (908 - 260 - 36) / 3 =
        // 204. The count isn't zero, since DrawSteps comes here only with an example.
        float prize = MathF.Min(room.Height * 1.3f, room.Width * 0.36f), side = MathF.Min(room.Height * 0.8f, (room.Width - prize - Gap * 3) / count);
        float left = room.MidX - (side * count + Gap * 3 + prize) / 2;
        DrawExample(c, SKRect.Create(left, room.MidY - side / 2, side * count, side), feature);
        DrawStep(c, SKRect.Create(left + side * count + Gap * 3, room.Top, prize, room.Height), feature.Steps[0]);
    }

    /// <summary>A step across an upright page: its words on the left, its value on the right.</summary>
    void DrawLine(SKCanvas c, SKRect box, FeatureStep step)
    {
        ThemeArt.DrawPlaque(c, theme, box, 6);
        SKRect room = box.Grown(-20);
        // y is the middle of the words; it moves up when a plate takes the lower half of the left
        // side.
        float middle = room.Left + room.Width * 0.56f, words = MathF.Min(34, room.Height * 0.5f), value = MathF.Min(58, room.Height * 0.8f), y = room.MidY;
        if (step.Worth != "")
        {
            SKRect sign = SKRect.Create(room.Left, room.MidY + 2, middle - room.Left - Gap * 2, room.Height / 2);
            Controls.Plate(c, sign, Tone.Gold);
            c.Headline(step.Worth, sign.Grown(-sign.Height * 0.24f), isGold: false);
            y -= room.Height * 0.28f;
        }
        c.Headline(step.Words, SKRect.Create(room.Left, y - words / 2, middle - room.Left - Gap * 2, words), SKTextAlign.Left, isGold: false);
        DrawValue(c, step, new SKRect(middle, room.MidY - value / 2, room.Right, room.MidY + value / 2));
    }

    void DrawStep(SKCanvas c, SKRect box, FeatureStep step)
    {
        ThemeArt.DrawPlaque(c, theme, box, 6);
        // This rectangle shrinks as parts are taken from it: plate and then words from the bottom,
        // the symbol from the top. The value is centred in what remains, so the order of these
        // blocks decides where each part stands.
        SKRect room = box.Grown(-MathF.Min(20, box.Width * 0.14f));
        // Both heights come from the full room, before anything is taken. A room 260 high gives 24
        // and 50, which with a gap of 8 each leave 170.
        float words = step.Words == "" ? 0 : MathF.Min(24, room.Height * 0.2f), plate = step.Worth == "" ? 0 : MathF.Min(50, room.Height * 0.32f);
        if (plate > 0)
        {
            SKRect sign = new(room.Left, room.Bottom - plate, room.Right, room.Bottom);
            Controls.Plate(c, sign, Tone.Gold);
            c.Headline(step.Worth, new SKRect(sign.Left + 16, sign.Top + plate * 0.26f, sign.Right - 16, sign.Bottom - plate * 0.26f), isGold: false);
            room.Bottom = sign.Top - 8;
        }
        if (words > 0)
        {
            c.Headline(step.Words, new SKRect(room.Left, room.Bottom - words, room.Right, room.Bottom - 2), isGold: false);
            room.Bottom -= words + 8;
        }
        if (step.Symbol is { } symbol)
        {
            // Two thirds of what is left at most, so that the value still has room below the
            // symbol.
            float side = MathF.Min(room.Width, room.Height * 0.66f);
            c.DrawSymbol(theme, symbol, room.MidX - side / 2, room.Top, side);
            room.Top += side + 4;
        }
        float value = MathF.Min(MathF.Min(room.Height, 90), box.Width * (words > 0 ? 0.6f : 0.4f));
        DrawValue(c, step, SKRect.Create(room.Left, room.MidY - value / 2, room.Width, value));
    }

    void DrawValue(SKCanvas c, FeatureStep step, SKRect box)
    {
        // The prize is kept as a whole number of thousandths, so 2.5 bets become 2500 parts of
        // 1000. Rounding comes before the cast, which would otherwise cut off a product that falls
        // just short. A value without bets is painted as text at once.
        if (step.Value.Bets > 0)
            prizes.Add(new(step.Words, (long)Math.Round(step.Value.Bets * PartsOfBet), PartsOfBet, box) { Grows = step.Value.Grows });
        else
            c.Headline(step.Value.Text, box);
    }
}
