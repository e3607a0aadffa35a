/*
 * Checks the shapes that an image is drawn with: filled, sliced, tiled, with margins, and with its
 * proportions kept. A test sets up one image and passes it to Covered, which steps the host, reads
 * the quads of the drawn picture and sums them up as bounds and area in one string. Covered counts
 * all that is drawn, so the image must be alone on the canvas.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public class UiImageTests : UiTest
{
    /// <summary>What a frame covers, in units from the image's lower left corner: "left,bottom-right,top area".</summary>
    string Covered(Image image)
    {
        Host.Step();
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        float area = 0;
        for (int i = 0; i < Picture.Drawn.Length; i += 4)
        {
            Vector2[] p = [.. Enumerable.Range(i, 4).Select(k => At(Picture.Corners[k]))];
            for (int k = 0; k < 4; k++)
            {
                // The shoelace formula adds half a cross product for each edge. The sum is signed
                // by the winding, so the quads have to turn the same way; the sign itself is
                // dropped at the end. Gaps or overlaps that the bounds would hide show up in the
                // area.
                area += (p[k].Y * p[(k + 1) % 4].X - p[k].X * p[(k + 1) % 4].Y) / 2;
                min = Vector2.Min(min, p[k]);
                max = Vector2.Max(max, p[k]);
            }
        }
        return Picture.Drawn.Length == 0 ? "nothing" : FormattableString.Invariant($"{R(min.X)},{R(min.Y)}-{R(max.X)},{R(max.Y)} {R(MathF.Abs(area))}");

        // Adding 0 turns a negative zero, as rounding -0.04 gives, into a plain one, so that "-0"
        // never gets into the string.
        static float R(float value) => MathF.Round(value, 1) + 0f;

        Vector2 At(Vertex v)
        {
            Vector3 local = image.Transform.InverseTransformPoint(v.Position);
            // Local points count from the pivot. Taking off the rect's lower corner makes the
            // result the same for any pivot.
            return new Vector2(local.X, local.Y) - image.RectTransform.Rect.Min;
        }
    }

    static Sprite NewSprite(float width, float height, Vector4 margin = default, Vector4 border = default) =>
        new(new Texture(64, 64, null), new Rect(0, 0, width, height), null, 100, border) { Margin = margin };

    [Theory]
    [InlineData(FillMethod.Horizontal, 0, 0.25f, "0,0-25,40 1000")]
    [InlineData(FillMethod.Horizontal, 1, 0.25f, "75,0-100,40 1000")]
    [InlineData(FillMethod.Vertical, 0, 0.25f, "0,0-100,10 1000")]
    [InlineData(FillMethod.Vertical, 1, 0.25f, "0,30-100,40 1000")]
    [InlineData(FillMethod.Radial360, 2, 0.25f, "50,20-100,40 1000")]
    [InlineData(FillMethod.Radial360, 0, 0.75f, "0,0-100,40 3000")]
    [InlineData(FillMethod.Radial360, 1, 0.125f, "50,0-100,20 500")]
    [InlineData(FillMethod.Radial180, 0, 0.5f, "0,0-50,40 2000")]
    [InlineData(FillMethod.Radial180, 3, 0.5f, "0,20-100,40 2000")]
    [InlineData(FillMethod.Radial90, 0, 0.5f, "0,0-100,40 2000")]
    [InlineData(FillMethod.Radial90, 2, 1f, "0,0-100,40 4000")]
    [InlineData(FillMethod.Radial360, 0, 0f, "nothing")]
    [InlineData(FillMethod.Radial360, 0, float.NaN, "nothing")]
    public void A_gauge_shows_its_share(FillMethod method, int origin, float amount, string expected)
    {
        // Radial fills go clockwise, and their shares are of the stretched rectangle, not of the
        // true angle. From the right, 0.125 reaches the lower right corner: a triangle of 50 * 20
        // / 2 = 500. An amount of 0 or NaN draws nothing at all.
        Image image = New<Image>(100, 40);
        image.Type = ImageType.Filled;
        (image.FillMethod, image.FillOrigin, image.FillAmount) = (method, origin, amount);
        Assert.Equal(expected, Covered(image));
    }

    [Theory]
    [InlineData(ImageType.Simple, "10,4-80,40 2520")]
    [InlineData(ImageType.Filled, "10,4-50,40 1440")]
    [InlineData(ImageType.Sliced, "2,4-96,40 3384")]
    public void Margins_that_were_cut_off_stay_free(ImageType type, string expected)
    {
        Image image = New<Image>(100, 40);
        Vector4 border = type == ImageType.Sliced ? new Vector4(8) : default;
        // Margins run left, bottom, right, top. 35 by 18 with its margins is 50 by 20, drawn at
        // twice the size, so the left one takes 10 and the right one 20. The fill counts them too:
        // half of 100 ends at 50, not in the middle of the visible part. Sliced margins are not
        // stretched, hence 2 to 96.
        image.Sprite = type == ImageType.Sliced ? NewSprite(34, 36, new Vector4(2, 4, 4, 0), border) : NewSprite(35, 18, new Vector4(5, 2, 10, 0));
        (image.Type, image.FillMethod, image.FillAmount) = (type, FillMethod.Horizontal, 0.5f);
        Assert.Equal(expected, Covered(image));
    }

    [Fact]
    public void Proportions_are_kept_around_the_pivot()
    {
        Image image = New<Image>(100, 40);
        image.Sprite = NewSprite(20, 20);
        image.PreserveAspect = true;
        // A square in 100 by 40 becomes 40 by 40. The free width is shared out by the pivot: 30 on
        // each side at the middle, all of it on the right for a pivot at the left edge.
        Assert.Equal("30,0-70,40 1600", Covered(image));
        image.RectTransform.Pivot = new Vector2(0, 0.5f);
        Assert.Equal("0,0-40,40 1600", Covered(image));
        image.SetNativeSize();
        Near(new Vector2(20), image.RectTransform.Size);
    }

    [Fact]
    public void Borders_keep_their_size_and_tiles_repeat()
    {
        Image image = New<Image>(100, 40);
        image.Sprite = NewSprite(30, 30, border: new Vector4(10));
        image.Type = ImageType.Sliced;
        Assert.Equal("0,0-100,40 4000", Covered(image));
        Assert.Equal(9 * 4, Picture.Drawn.Length);
        // The least size that still holds the borders: 10 + 10 each way.
        Near(new Vector2(20), image.PreferredSize);
        image.Type = ImageType.Tiled;
        Assert.Equal("0,0-100,40 4000", Covered(image));
        // Whole tiles of 30 repeat and the last ones are cut: four columns (30, 30, 30, 10) by two
        // rows (30, 10).
        Assert.Equal(8 * 4, Picture.Drawn.Length);
    }

    [Fact]
    public void A_resized_image_is_drawn_anew()
    {
        Image image = New<Image>(100, 40);
        Assert.Equal("0,0-100,40 4000", Covered(image));
        // Nothing but the size changes here, so that alone must make the image build its quads
        // again.
        image.RectTransform.SetSize(new Vector2(50, 10));
        Assert.Equal("0,0-50,10 500", Covered(image));
    }
}
