/*
 * Draws the art kit's pictures onto large sheets, one PNG for each group. The AskFor methods only
 * call Art and drop what it returns: Build runs them and yields a bundle holding the sprites that
 * were asked for. Save then loads these from the bundle, LayOut finds each a place and Blend
 * copies its pixels. The cast sheet takes its themes from a table in a README instead of from
 * code.
 */
namespace Pelmora.Content.Tests;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>
/// All pictures side by side, to be looked at: <c>./test --long Content</c> writes them to out/art. No test can tell whether they are
/// beautiful.
/// </summary>
public sealed class ArtSheets : ContentTest
{
    /// <summary>
    /// Both are in pixels. The width of a sheet is fixed, and its height follows from what has to
    /// fit.
    /// </summary>
    const int Width = 1600, Gap = 8;

    /// <summary>
    /// The keys serve as test cases and as file names, so a new entry needs nothing else to get its
    /// own sheet. Groups that look the same in every theme ignore the argument.
    /// </summary>
    static readonly Dictionary<string, Action<Theme>> sheets = new()
    {
        ["controls"] = _ => AskForControls(),
        ["things"] = _ => AskForThings(),
        ["light"] = _ => AskForLight(),
        ["symbols"] = AskForSymbols,
        ["frames"] = AskForFrames,
        ["scenes"] = AskForScenes,
    };

    public static TheoryData<string> Names => [.. sheets.Keys];

    /// <summary>
    /// Asks for every group with one theme, without laying out or writing anything, so it has to be
    /// called where Art can take requests, as inside Build.
    /// </summary>
    internal static void AskForAll(Theme theme)
    {
        foreach (Action<Theme> ask in sheets.Values)
            ask(theme);
    }

    [Theory, MemberData(nameof(Names))]
    public void Can_be_looked_at(string name)
    {
        Assert.SkipUnless(Environment.GetEnvironmentVariable("PELMORA_LONG_TESTS") == "1", "Only with --long");
        Save(name, Build(_ => sheets[name](new Theme("Coral Fortune") { Frame = FrameStyle.Coral, Hero = "tropical-fish" })));
    }

    /// <summary>Every row of the kit's cast can be built as it stands there.</summary>
    [Fact]
    public void The_cast_can_be_looked_at()
    {
        Assert.SkipUnless(Environment.GetEnvironmentVariable("PELMORA_LONG_TESTS") == "1", "Only with --long");
        // A row starts with a bar, so the split leaves row[0] empty, the number in row[1] and the
        // name in row[2]. Enum.Parse throws on an unknown word, which makes a misspelt row fail
        // the test.
        Theme[] cast = [.. File.ReadLines(Path.Combine(Checkout.Root, "src/Content/Kit/README.md")).Where(line => line.StartsWith("| 10"))
            .Select(line => line.Split('|', StringSplitOptions.TrimEntries)).Select(row => new Theme(row[2])
            {
                Scenery = Enum.Parse<Scenery>(row[3]),
                Time = Enum.Parse<TimeOfDay>(row[4]),
                Hero = row[5].Trim('`'),
                Shape = Enum.Parse<CabinetShape>(row[6]),
                Frame = Enum.Parse<FrameStyle>(row[7]),
                Main = Color.Hex(row[8][..6]),
                Accent = Color.Hex(row[8][^6..]),
            })];
        Save("cast", Build(_ => Array.ForEach(cast, theme => Art.Poster(theme, 110, 150))));
    }

    static void Save(string name, BundleFile bundle)
    {
        // Paths that hold something other than a sprite are dropped here.
        Texture sheet = LayOut([.. bundle.Paths.Select(bundle.Load<Sprite>).OfType<Sprite>()]);
        Directory.CreateDirectory("out/art");
        File.WriteAllBytes($"out/art/{name}.png", PictureFile.Png(sheet));
    }

    static void AskForControls()
    {
        foreach (Tone tone in Enum.GetValues<Tone>())
        {
            foreach (Press press in Enum.GetValues<Press>())
                _ = (Art.Button(tone, press), Art.RoundButton(tone, "play", 72, press));
            _ = (Art.Popup(tone), Art.Panel(tone), Art.Well(tone), Art.Pill(tone), Art.Ribbon(tone), Art.Plate(tone), Art.Track(tone), Art.Fill(tone), Art.Knob(tone));
            _ = (Art.Badge(tone), Art.Balloon(tone), Art.Beak(tone));
        }
        foreach (string sign in Art.SignNames)
            Art.Sign(sign);
        foreach (bool on in (ReadOnlySpan<bool>)[false, true])
            _ = (Art.Switch(on), Art.Check(on), Art.Tab(on));
    }

    static void AskForThings()
    {
        foreach (Tone tone in Enum.GetValues<Tone>())
            _ = (Art.Gem(tone), Art.Pearl(64, tone), Art.Star(tone), Art.Ticket(tone), Art.Chest(false, tone), Art.Chest(true, tone));
        for (int i = 0; i < 24; i++)
            _ = (Art.Fish(i), Art.Portrait(i));
        for (int i = 0; i < 8; i++)
            Art.Vip(i);
        for (int i = 0; i < 6; i++)
            Art.TurningCoin(i);
        _ = (Art.Coin(), Art.Icon("crown"));
    }

    static void AskForLight() =>
        _ = (Art.White(), Art.Glow(), Art.Rays(), Art.Sparkle(), Art.Bubble(), Art.Shadow(), Art.Trail(), Art.Shaft(), Art.Caustics());

    static void AskForSymbols(Theme theme)
    {
        // Kinds and names to be seen whatever the machine's own sheet contains: special kinds, a
        // text on the symbol and one three cells high.
        SymbolSheet[] special =
        [
            new(20, "Seven"), new(21, "Bar"), new(22, "Double Bar"), new(23, "Triple Bar"), new(24, "00"), new(25, "Gift", SymbolKinds.Bonus), new(26, "Grand", SymbolKinds.Jackpot),
            new(27, "Coin", SymbolKinds.Link), new(28, "Times", SymbolKinds.Multiplier) { Text = "x5" }, new(29, "Mermaid", SymbolKinds.Wild) { Height = 3 },
        ];
        foreach (SymbolSheet symbol in (SymbolSheet[])[.. Sheet1012.Sheet.Symbols, .. special])
            Art.Symbol(theme, symbol);
        foreach (PlateShape plate in Enum.GetValues<PlateShape>())
            Art.Symbol(theme with { Plate = plate }, new SymbolSheet(1, "Dragon"));
    }

    static void AskForFrames(Theme theme)
    {
        foreach (FrameStyle frame in Enum.GetValues<FrameStyle>())
            _ = (Art.Cabinet(theme with { Frame = frame }, new(460, 260), stands: false), Art.ReelRim(theme with { Frame = frame }));
        for (int grade = 0; grade < 5; grade++)
            Art.JackpotPlate(theme, grade);
        _ = (Art.Logo(theme), Art.Poster(theme));
    }

    static void AskForScenes(Theme theme)
    {
        foreach (Scenery scenery in Enum.GetValues<Scenery>())
            Art.Background(theme with { Scenery = scenery }, 512, 288);
    }

    /// <summary>
    /// Fills rows from left to right in the given order, then makes a sheet just high enough and
    /// paints the sprites onto it. Places are collected first because the height is known only
    /// after the last one.
    /// </summary>
    static Texture LayOut(Sprite[] sprites)
    {
        int x = Gap, y = Gap, row = 0;
        List<(Sprite Sprite, int X, int Y)> places = [];
        foreach (Sprite sprite in sprites)
        {
            // After a sprite 1000 wide x is 1016; one of 700 would end at 1724 with its gap,
            // beyond 1600, so it opens a new row below the tallest of the last. A sprite wider
            // than the sheet still gets a place and is cut off by Blend.
            if (x + (int)sprite.Area.Width + Gap > Width)
                (x, y, row) = (Gap, y + row + Gap, 0);
            places.Add((sprite, x, y));
            (x, row) = (x + (int)sprite.Area.Width + Gap, Math.Max(row, (int)sprite.Area.Height));
        }
        Texture sheet = new(Width, y + row + Gap, new byte[Width * (y + row + Gap) * 4]);
        // Four bytes a pixel, with full alpha. Blend writes only the three colours, so the sheet
        // stays opaque.
        for (int i = 0; i < sheet.Pixels!.Length; i += 4)
            (sheet.Pixels[i], sheet.Pixels[i + 1], sheet.Pixels[i + 2], sheet.Pixels[i + 3]) = (28, 96, 150, 255);
        foreach ((Sprite sprite, int left, int top) in places)
            Blend(sprite, sheet, left, top);
        return sheet;
    }

    static void Blend(Sprite sprite, Texture sheet, int left, int top)
    {
        byte[] from = sprite.Texture.Pixels!, to = sheet.Pixels!;
        for (int y = 0; y < (int)sprite.Area.Height; y++)
            for (int x = 0; x < Math.Min((int)sprite.Area.Width, Width - left); x++)
            {
                // A sprite may be one area of a larger texture, so the source index uses the
                // texture's width and the area's corner, the target index the sheet's width.
                int source = (((int)sprite.Area.YMin + y) * sprite.Texture.Width + (int)sprite.Area.XMin + x) * 4, target = ((top + y) * Width + left + x) * 4;
                // The source colour is added as it is, with its alpha already multiplied in. 100
                // at alpha 128 over 96 gives 100 + 96 * 127 / 255 = 147; the limit keeps bright
                // pixels of low alpha from wrapping around.
                for (int channel = 0; channel < 3; channel++)
                    to[target + channel] = (byte)Math.Min(255, from[source + channel] + to[target + channel] * (255 - from[source + 3]) / 255);
            }
    }
}
