/*
 * Draws pictures through real bundle builds and examines their pixels: nothing empty, nothing
 * overlapping on a texture, symbols far enough apart, no stray parts beside a poster. One more
 * test limits the processor time that drawing a machine may take. Build, from the base class, runs
 * the recipe and hands back the finished bundle, so what is measured is what a client would load.
 * The helpers at the end read raw pixels of four bytes, the last of which is alpha.
 */
namespace Pelmora.Content.Tests;

using Pelmora.Contract;
using Pelmora.Engine;

public sealed class PictureTests : ContentTest
{
    static readonly Theme theme = new("Test Machine") { Scenery = Scenery.Wreck, Frame = FrameStyle.Wood };

    [Fact]
    public void Whatever_can_be_asked_for_is_drawn_and_keeps_apart()
    {
        BundleFile bundle = Build(_ => ArtSheets.AskForAll(theme));
        // Pictures of the shared bundle are mounted as built-ins, so the list below has to take
        // sprites from both places.
        new ContentStore(Folder, [SharedBundle.Bundle], "1").MountBuiltIns();
        Sprite[] sprites = [.. bundle.Paths.Select(bundle.Load<Sprite>).OfType<Sprite>(), .. BuiltIn.LoadAll<Sprite>()];
        // Emptied before the first assertion, so that a failure can't leave them to other tests.
        BuiltIn.Clear();
        Assert.True(sprites.Length > 400);
        // Runs all checks before failing, so one run names every empty picture.
        Assert.Multiple([.. sprites.Select(sprite => (Action)(() => Assert.True(SharePainted(sprite) > 0.02f, $"{sprite.Name} is empty")))]);
        // Areas can only collide within one texture. Starting k after i compares each pair once.
        foreach (Sprite[] page in sprites.GroupBy(s => s.Texture).Select(g => g.ToArray()))
            for (int i = 0; i < page.Length; i++)
            {
                Rect area = page[i].Area;
                Assert.True(area.XMin >= 0 && area.YMin >= 0 && area.XMax <= page[i].Texture.Width && area.YMax <= page[i].Texture.Height);
                for (int k = i + 1; k < page.Length; k++)
                    Assert.False(area.Overlaps(page[k].Area), $"{page[i].Name} overlaps {page[k].Name}");
            }
    }

    /// <summary>Symbols have to be told apart at a glance, so no two may be of nearly the same colours in the same places.</summary>
    [Fact]
    public void Symbols_of_a_machine_differ()
    {
        SymbolSheet[] symbols = Sheet1012.Sheet.Symbols;
        BundleFile bundle = Build(build =>
        {
            foreach (SymbolSheet symbol in symbols)
                build.Add($"face-{symbol.Id}", Art.Symbol(theme, symbol).Idle);
        });
        // Read back in the order of the symbols, so that an index names the same symbol in both
        // arrays.
        Sprite[] faces = [.. symbols.Select(s => bundle.Load<Sprite>($"face-{s.Id}")!)];
        for (int i = 0; i < faces.Length; i++)
            for (int k = i + 1; k < faces.Length; k++)
                Assert.True(Difference(faces[i], faces[k]) > 0.08f, $"{symbols[i].Name} looks like {symbols[k].Name}");
    }

    /// <summary>Some vector pictures have leftovers beside them: these swords a second pair, which would show behind the card.</summary>
    [Fact]
    public void Nothing_beside_a_vector_picture_is_drawn()
    {
        Theme knights = new("Test Knights") { Icons = new() { ["Swords"] = "crossed-swords" } };
        Sprite poster = Build(build => build.Add("poster", Art.Poster(knights))).Load<Sprite>("poster")!;
        Texture page = poster.Texture;
        // Looks at the alpha of the rightmost column of pixels. A faint edge up to 100 is allowed,
        // a solid leftover isn't.
        for (int y = (int)poster.Area.YMin; y < (int)poster.Area.YMax; y++)
            Assert.InRange(page.Pixels![(y * page.Width + (int)poster.Area.XMax - 1) * 4 + 3], 0, 100);
    }

    [Fact]
    public void A_machine_is_drawn_in_about_four_core_seconds()
    {
        void Ask() => _ = (Sheet1012.Sheet.Symbols.Select(s => Art.Symbol(theme, s)).ToArray(), Art.Background(theme), Art.Cabinet(theme, new(700, 400), stands: false), Art.Logo(theme), Sounds.Music(theme.Mood));
        double second = ProcessorSeconds(WorkForAboutASecond);
        double drawing = ProcessorSeconds(() => Build(_ => Ask()));
        // The yardstick only loosens the limit: if it took 1.5 s, drawing may take 6 s, but if it
        // took 0.7 s, the limit stays at 4 s.
        Assert.True(drawing < 4 * Math.Max(1, second), $"Drawing took {drawing:F1} s where a second's work took {second:F1} s");
    }

    /// <summary>A yardstick: busy or slow processors stretch this as much as they stretch the drawing.</summary>
    static void WorkForAboutASecond()
    {
        float[] pixels = new float[4_000_000];
        // Each value needs the one just before it, which keeps the work in sequence.
        for (int pass = 0; pass < 60; pass++)
            for (int i = 1; i < pixels.Length; i++)
                pixels[i] = (pixels[i - 1] + pixels[i]) * 0.5f + pass;
    }

    /// <summary>
    /// Counts the time of all threads of the process, so drawing in parallel gains nothing, and
    /// anything else running meanwhile counts too.
    /// </summary>
    static double ProcessorSeconds(Action work)
    {
        TimeSpan before = Environment.CpuUsage.TotalTime;
        work();
        return (Environment.CpuUsage.TotalTime - before).TotalSeconds;
    }

    /// <summary>
    /// Samples every second pixel both ways and counts those with an alpha above 8. An area without
    /// pixels gives 0 / 0, which isn't a number, and so fails the caller's comparison.
    /// </summary>
    static float SharePainted(Sprite sprite)
    {
        byte[] pixels = sprite.Texture.Pixels!;
        int painted = 0, all = 0;
        for (int y = (int)sprite.Area.YMin; y < (int)sprite.Area.YMax; y += 2)
            for (int x = (int)sprite.Area.XMin; x < (int)sprite.Area.XMax; x += 2, all++)
                if (pixels[(y * sprite.Texture.Width + x) * 4 + 3] > 8)
                    painted++;
        return painted / (float)all;
    }

    /// <summary>The mean distance of the colours on a coarse grid, 0 to 1.</summary>
    static float Difference(Sprite a, Sprite b)
    {
        const int Cells = 12;
        float sum = 0;
        for (int i = 0; i < Cells * Cells; i++)
            for (int channel = 0; channel < 3; channel++)
                sum += Math.Abs(At(a, i % Cells, i / Cells, channel) - At(b, i % Cells, i / Cells, channel));
        // Divides by the largest possible sum: 144 cells, 3 channels, 255 each. Alpha isn't
        // compared.
        return sum / (Cells * Cells * 3 * 255f);

        static int At(Sprite sprite, int column, int row, int channel)
        {
            // Takes the centre of the cell on the full size and subtracts the trimmed margin. With
            // a width of 120, column 0 lies at 5; a margin of 8 makes that -3, outside the stored
            // area, which counts as 0.
            int x = (int)((column + 0.5f) / Cells * sprite.Size.X - sprite.Margin.X), y = (int)((row + 0.5f) / Cells * sprite.Size.Y - sprite.Margin.W);
            return x < 0 || y < 0 || x >= sprite.Area.Width || y >= sprite.Area.Height ? 0
                : sprite.Texture.Pixels![(((int)sprite.Area.YMin + y) * sprite.Texture.Width + (int)sprite.Area.XMin + x) * 4 + channel];
        }
    }
}
