/*
 * Checks how texts are broken, measured, shrunk, cut, aligned and drawn. Layout cases make a text
 * with NewText, set its properties and read PreferredSize or Layout directly, without a step,
 * since these follow the properties when asked. Drawing cases step the Host and read from Picture
 * which corners and textures the frame used. The expected numbers come from the widths of the font
 * made in code, where "i" and "." are as narrow as a blank.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

/// <summary>At size 20 a letter is 10 wide, a blank 5, "W" 20; a line is 20 high.</summary>
public class UiTextTests : UiTest
{
    /// <summary>The lines as they are shown, with "|" between them.</summary>
    static string Lines(Text text) => string.Join('|', Enumerable.Range(0, text.Layout.LineCount).Select(text.Layout.GetLine));

    /// <summary>
    /// "one two" is 30 + 5 + 30 = 65 wide, so it fits into 65 and breaks at 64. Blanks at a break
    /// vanish, even two of them, while those at the start of the text stay. A word longer than a
    /// line begins on a new one and is then cut by letters, with at least one letter to a line. A
    /// final line break leaves an empty line behind it, and "\r\n" is one break.
    /// </summary>
    [Theory]
    [InlineData("one two three", 200, "one two three")]
    [InlineData("one two three", 65, "one two|three")]
    [InlineData("one two three", 64, "one|two|three")]
    [InlineData("one  two", 40, "one|two")]
    [InlineData("  one", 100, "  one")]
    [InlineData("unbreakable", 50, "unbre|akabl|e")]
    [InlineData("a unbreakable", 50, "a|unbre|akabl|e")]
    [InlineData("one\ntwo\n", 200, "one|two|")]
    [InlineData("one\r\n\r\ntwo", 200, "one||two")]
    [InlineData("", 200, "")]
    [InlineData("WWW", 5, "W|W|W")]
    public void Lines_break_at_blanks(string content, float width, string expected)
    {
        Text text = NewText(content, width, 500);
        Assert.Equal(expected, Lines(text));
    }

    /// <summary>
    /// Bold adds 0.6 to a letter at size 20, hence 31.2 for three letters of which two are bold.
    /// The largest size sets the height of a line. What isn't a known or complete mark counts as
    /// letters: "&lt;i&gt;a" is 10 + 5 + 10 + 10 = 35, and "&lt;size=" is 55.
    /// </summary>
    [Theory]
    [InlineData("abc", 30, 20)]
    [InlineData("a b", 25, 20)]
    [InlineData("Wi", 25, 20)]
    [InlineData("ab\nabcd", 40, 40)]
    [InlineData("<b>ab</b><color=#ff0000>c</color>", 31.2f, 20)]
    [InlineData("<size=40>ab</size>c", 50, 40)]
    [InlineData("<size=50%>ab</size>c", 20, 20)]
    [InlineData("a<br>bc", 20, 40)]
    [InlineData("<i>a", 35, 20)]
    [InlineData("a < b > c", 70, 20)]
    [InlineData("<color=#07356F><size=10>(ab)</size></color>", 20, 10)]
    [InlineData("<size=", 55, 20)]
    public void Marks_and_letters_are_measured(string content, float width, float height) =>
        Near(new Vector2(width, height), NewText(content, 1000).PreferredSize);

    [Fact]
    public void Without_rich_text_marks_show_as_written()
    {
        Text text = NewText("<b>a</b>", 1000);
        text.RichText = false;
        // All eight characters count, 10 each.
        Near(80, text.PreferredSize.X);
    }

    [Fact]
    public void The_preferred_size_is_one_line_wide_and_as_high_as_the_wrapped_text()
    {
        Text text = NewText("one two three", 70);
        // The width is that of the unwrapped text, 30 + 5 + 30 + 5 + 50 = 120, but the height is
        // that of the two lines that it takes at 70.
        Near(new Vector2(120, 40), text.PreferredSize);
        text.RectTransform.SetWidth(30);
        // At 30 "three" is cut into "thr" and "ee", which makes four lines.
        Near(new Vector2(120, 80), text.PreferredSize);
        text.Wrap = false;
        Near(new Vector2(120, 20), text.PreferredSize);
        // Measure gives the width of the widest wrapped line instead, and wraps at the given 34
        // although Wrap is off.
        Near(new Vector2(30, 60), text.Measure("one two six", 34));
    }

    /// <summary>
    /// The path starts on its own line and breaks after the last slash that fits: "/ab/cd/" is 70,
    /// with "ef/" it would be 100. Numbers with a slash between them stay whole, so the 110 of the
    /// second case has to shrink to 80.
    /// </summary>
    [Theory]
    [InlineData("in /ab/cd/ef/gh.x", "in|/ab/cd/|ef/gh.x", false)]
    [InlineData("12345/12345", "12345/12345", true)]
    public void A_long_path_breaks_after_its_slashes_instead_of_shrinking(string content, string expected, bool shrinks)
    {
        Text text = NewText(content, 80, 200);
        text.Fit = true;
        text.MinSize = 1;
        // Lines and ratio are compared as a pair, since breaking in the right place while also
        // shrinking would be wrong.
        Assert.Equal((expected, shrinks), (Lines(text), text.Layout.Ratio < 1));
    }

    [Fact]
    public void Line_and_letter_spacing_count_between_but_not_at_the_ends()
    {
        Text text = NewText("ab\nab\nab", 1000);
        text.LineSpacing = 1.5f;
        text.Style = new TextStyle { letterSpacing = 0.1f };
        // One gap between two letters adds 0.1 * 20 = 2. Three lines have two distances of 30 and
        // one plain height of 20, which makes 80.
        Near(new Vector2(22, 80), text.PreferredSize);
    }

    /// <summary>
    /// The text is 20 wide in a box from -100 to 100 and from -50 to 50. At the top the baseline is
    /// 50 - 16 = 34, at the bottom -50 + 4 = -46. In the middle it is -7, which puts capitals, 14
    /// high, evenly around 0; centring the whole line would give -6.
    /// </summary>
    [Theory]
    [InlineData(TextAlign.UpperLeft, -100, 34)]
    [InlineData(TextAlign.UpperCenter, -10, 34)]
    [InlineData(TextAlign.MiddleRight, 80, -7)]
    [InlineData(TextAlign.MiddleCenter, -10, -7)]
    [InlineData(TextAlign.LowerLeft, -100, -46)]
    [InlineData(TextAlign.LowerRight, 80, -46)]
    public void Text_stands_at_one_of_nine_places(TextAlign align, float x, float baseline)
    {
        Text text = NewText("ab");
        text.Align = align;
        Near(new Vector2(x, baseline), text.Layout.PlaceOf(0));
    }

    [Fact]
    public void Fitted_text_shrinks_until_it_fits_but_not_below_its_smallest_size()
    {
        Text text = NewText("0000000000", 50, 30);
        text.Wrap = false;
        text.Fit = true;
        // Ten digits are 100 wide and have 50, so 0.5 is the most that fits. The range leaves some
        // room below for how closely the size is found.
        Assert.InRange(text.Layout.Ratio, 0.48f, 0.5f);
        text.MinSize = 15;
        // 15 / 20: the smallest size wins, though the text is then 75 wide and still sticks out.
        Near(0.75f, text.Layout.Ratio);
        text.Content = "000";
        Near(1, text.Layout.Ratio);
        text.Wrap = true;
        text.MinSize = 1;
        text.Content = "000000 000000";
        // Each word is 60 wide in 50. Fitting must shrink them to about 0.83 or less rather than
        // cut them at a larger size.
        Assert.Equal("000000|000000", Lines(text));
        Assert.InRange(text.Layout.Ratio, 0.7f, 0.834f);
    }

    /// <summary>
    /// 45 holds two lines of 20 but not three, so five lines make three pages. A page beyond the
    /// end shows the last one. With Overflow everything is one page, and Ellipsis puts its dots
    /// behind the last line that fits.
    /// </summary>
    [Theory]
    [InlineData(TextOverflow.Overflow, 0, "a|b|c|d|e", 1)]
    [InlineData(TextOverflow.Truncate, 0, "a|b", 3)]
    [InlineData(TextOverflow.Truncate, 1, "c|d", 3)]
    [InlineData(TextOverflow.Truncate, 2, "e", 3)]
    [InlineData(TextOverflow.Truncate, 7, "e", 3)]
    [InlineData(TextOverflow.Ellipsis, 0, "a|b...", 3)]
    public void What_does_not_fit_is_left_out_by_pages(TextOverflow overflow, int page, string expected, int pages)
    {
        Text text = NewText("a\nb\nc\nd\ne", 200, 45);
        text.Overflow = overflow;
        text.Page = page;
        Assert.Equal(expected, Lines(text));
        Assert.Equal(pages, text.PageCount);
    }

    /// <summary>
    /// Three dots take 15. With its narrow "i", "abcdefghi" is 85, so the dots end exactly at 100.
    /// In the last case the blank before the dots would still fit, 65 + 15 = 80, but is dropped.
    /// </summary>
    [Theory]
    [InlineData("abcdefghij", 100, "abcdefghij")]
    [InlineData("abcdefghijk", 100, "abcdefghi...")]
    [InlineData("abcdef ghijk", 80, "abcdef...")]
    public void Dots_take_the_place_of_what_is_too_long(string content, float width, string expected)
    {
        Text text = NewText(content, width, 20);
        text.Wrap = false;
        text.Overflow = TextOverflow.Ellipsis;
        Assert.Equal(expected, Lines(text));
    }

    [Fact]
    public void Each_character_has_its_advance_and_marks_have_none()
    {
        List<float> advances = [];
        NewText("<b>W</b>i a").GetAdvances(advances);
        // One entry for each character of the content, marks included, so an index into the
        // content is an index into the list. The 20.6 is a bold "W". Rounding takes away the error
        // of the float sum.
        Assert.Equal([0, 0, 0, 20.6f, 0, 0, 0, 0, 5, 5, 10], advances.Select(a => MathF.Round(a, 2)));
    }

    [Fact]
    public void Even_digits_keep_a_number_from_moving()
    {
        Text narrow = NewText("111"), wide = NewText("888");
        narrow.Font = wide.Font = UiTestFont.UnevenDigits;
        // Makes sure that the font really has uneven digits, 18 against 30, or the rest would
        // prove nothing.
        Assert.NotEqual(narrow.PreferredSize.X, wide.PreferredSize.X);
        narrow.Style = wide.Style = new TextStyle { evenDigits = true };
        Near(wide.PreferredSize.X, narrow.PreferredSize.X);
        // The digits are widened to the widest one, not narrowed.
        Near(30, wide.PreferredSize.X);
    }

    /// <summary>
    /// At 40 the text breaks into "one" and "two", with lines starting at x = -20 and baselines at
    /// 34 and 14. Indices count the blank at the break as well, so "two" starts at 4.
    /// </summary>
    [Fact]
    public void The_caret_finds_its_place_and_back()
    {
        Text text = NewText("one two", 40);
        text.Align = TextAlign.UpperLeft;
        TextLayout layout = text.Layout;
        Near(new Vector2(-20, 34), layout.PlaceOf(0));
        // Index 3 lies before the swallowed blank and belongs to the end of the first line, not to
        // the start of the second.
        Near(new Vector2(10, 34), layout.PlaceOf(3));
        Near(new Vector2(-10, 14), layout.PlaceOf(5));
        Near(new Vector2(10, 14), layout.PlaceOf(7));
        // The nearest gap between letters counts: x = 1 is closest to the one at 0, after "on". A
        // point beside a line gives that line's start or end.
        Assert.Equal(2, layout.IndexAt(new Vector2(1, 40)));
        Assert.Equal(4, layout.IndexAt(new Vector2(-30, 10)));
        Assert.Equal(7, layout.IndexAt(new Vector2(90, 10)));
    }

    /// <summary>
    /// Halves of surrogate pairs without their partner, characters with no width of their own, and
    /// marks with values that make no sense or that close nothing.
    /// </summary>
    [Theory]
    [InlineData("\ud83d\ude00 \ud83d ok \udc00")]
    [InlineData("\u200d\ufe0f\t\0")]
    [InlineData("<color=#zz0000>x</color></size></b><size=-3><size=NaN>")]
    public void Odd_input_never_breaks_a_text(string content)
    {
        Text text = NewText(content);
        // Sends the same input through the search for a fitting size too.
        text.Fit = true;
        Assert.True(float.IsFinite(text.PreferredSize.X));
        Host.Step();
    }

    [Fact]
    public void A_damaged_font_is_reported_and_replaced()
    {
        Text text = NewText("abc");
        // Making the font from useless bytes must not throw; the damage shows when the text uses
        // it.
        text.Font = new Font(new byte[] { 1, 2, 3, 4 });
        Host.Step(2);
        Assert.Equal(3, text.Layout.GetLine(0).Length);
        // One report, although the font was asked for in two frames and by the layout.
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_font_is_found_in_a_bundle()
    {
        // Just the bytes of the font go into the bundle, so its name has to come from the path.
        // The path is asked for in other letter case than it was written.
        BundleWriter writer = new("fonts", new ContentHash(1, 2));
        writer.Add("Type/Boxes.ttf", Font.Format, UiTestFont.Shared.Data.ToArray());
        Text text = NewText("ab");
        text.Font = BundleFile.Open(writer.ToArray())!.Load<Font>("type/boxes.ttf");
        Assert.Equal("boxes", text.Font!.Name);
        Near(20, text.PreferredSize.X);
    }

    [Fact]
    public void A_counting_number_reuses_its_letters_and_its_memory()
    {
        Text text = NewText("0", 600);
        text.Style = new TextStyle { outline = Color.Black, outlineWidth = 2, shadow = Color.Black, shadowBlur = 2 };
        // Formatted beforehand, so that making the strings isn't counted as memory of the text.
        // The long keeps the product from overflowing an int.
        string[] numbers = [.. Enumerable.Range(0, 400).Select(n => (n * 7919L * 7919).ToString("N0", global::System.Globalization.CultureInfo.InvariantCulture))];
        // The first round paints the letters and lets buffers grow; the second is the one that is
        // measured.
        Show();
        int painted = Picture.TextureChanges;
        long before = GC.GetAllocatedBytesForCurrentThread();
        Show();
        // At most 100 bytes for each number on average, layout and drawing included.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100 * numbers.Length);
        Assert.Equal(painted, Picture.TextureChanges);
        // Without letters on the screen both limits above would hold for no good reason.
        Assert.NotEqual(0, Picture.Drawn.Length);

        void Show()
        {
            foreach (string number in numbers)
            {
                text.Content = number;
                Host.Step();
            }
        }
    }

    [Fact]
    public void Letters_are_made_for_the_pixels_of_the_screen_once_the_text_rests()
    {
        Text text = NewText("H");
        Host.Step();
        Assert.Equal(1, Picture.TextureChanges);
        // A capital is 0.7 * 20 = 14 high, and the drawn box is 2 pixels higher.
        Near(14 + 2, HeightInPixels());
        // Twice the screen size doubles the pixels of each letter. The ten frames give the text
        // time to rest, after which the letter is painted a second time.
        Host.SetScreenSize(2560, 1440);
        Host.Step(10);
        Assert.Equal(2, Picture.TextureChanges);
        Near(28 + 2, HeightInPixels());
        // The scale changes in every frame, so the text doesn't rest, and painting for each size
        // in between would raise the count.
        for (int i = 0; i < 30; i++)
        {
            text.Transform.LocalScale = new Vector3(0.5f + i * 0.01f);
            Host.Step();
        }
        Assert.Equal(2, Picture.TextureChanges);
        // Half the scale on twice the screen is 14 pixels again, so the letter painted first is
        // used once more and nothing new is written.
        text.Transform.LocalScale = new Vector3(0.5f);
        Host.Step(10);
        Near(14 + 2, HeightInPixels());
        Assert.Equal(2, Picture.TextureChanges);
    }

    [Fact]
    public void Letters_lie_on_whole_pixels()
    {
        Text text = NewText("HHH");
        // Fractions on both axes, so that the corners would miss whole pixels if nothing moved
        // them there.
        text.RectTransform.AnchoredPosition = new Vector2(3.3f, 7.7f);
        Host.Step();
        // Four corners for each of three letters, which also keeps the loop from passing on
        // nothing.
        Assert.Equal(12, Picture.Drawn.Length);
        foreach (Vertex corner in Picture.Drawn)
        {
            Vector3 pixel = Camera.WorldToScreen(corner.Position);
            Near(new Vector3(MathF.Round(pixel.X), MathF.Round(pixel.Y), pixel.Z), pixel);
        }
    }

    [Fact]
    public void The_letters_of_all_sizes_share_a_bounded_number_of_pictures()
    {
        Text old = NewText("W"), text = NewText("ABCDEFGHIJKLM", 5000, 500);
        Host.Step();
        // While hidden, the old letter isn't drawn and may lose its place to the 50 sizes that
        // follow.
        old.Enabled = false;
        for (int size = 200; size < 400; size += 4)
        {
            text.FontSize = size;
            Host.Step();
        }
        // The set holds each texture ever drawn from, so this limits how many were made in all,
        // not just those in use at the end.
        Assert.InRange(Picture.Textures.Count, 4, 12);
        text.Enabled = false;
        old.Enabled = true;
        Host.Step();
        // The letter has to come back, newly painted or not, without a further texture beyond the
        // limit.
        Assert.Equal(4, Picture.Drawn.Length);
        Assert.InRange(Picture.Textures.Count, 4, 12);
    }

    [Fact]
    public void The_letters_of_many_scenes_make_room_and_what_stays_is_drawn_anew()
    {
        // The texts hang on the canvas and are seen by the camera, so both must outlive the scene
        // change for the text to remain.
        Canvas.SceneObject.KeepAcrossScenes();
        Camera.SceneObject.KeepAcrossScenes();
        Text kept = NewText("W"), text = NewText("ABCDEFGHIJKLM", 5000, 500);
        for (int size = 200; size < 400; size += 10)
        {
            text.FontSize = size;
            Host.Step();
        }
        text.Enabled = false;
        // Copied before the set is emptied. After that it collects just what is drawn from here
        // on, which the single texture below relies on.
        Texture[] before = [.. Picture.Textures];
        Picture.Textures.Clear();
        Scenes.Source = name => SceneObject.Blueprint(name);
        SceneLoad next = Scenes.Load("next");
        Assert.True(Host.RunUntil(() => next.IsDone));
        Host.Step();
        // The old textures must be given up even though the kept text drew from one of them; its
        // letter then comes from a new one.
        Assert.All(before, page => Assert.True(page.IsDestroyed));
        Assert.Equal(4, Picture.Drawn.Length);
        Assert.False(Assert.Single(Picture.Textures).IsDestroyed);
        Assert.True(kept.IsActiveAndEnabled);
    }

    /// <summary>
    /// The height of the first drawn box, from its lower to its upper corner. It reads the last
    /// frame, so a step that draws a letter must come before it.
    /// </summary>
    float HeightInPixels() => Camera.WorldToScreen(Picture.Drawn[1].Position).Y - Camera.WorldToScreen(Picture.Drawn[0].Position).Y;
}
