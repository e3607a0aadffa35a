/*
 * Makes the small framed views of the seas. The bundle's callback asks for a Thumbnail of each
 * plan and for three Unknown views that differ in name, words and size of lettering. Both kinds
 * begin with a backdrop clipped by Window and add Frame over the pictures; Thumbnail puts
 * landmark, corals and fish in between. Window and Frame share the outline Box, so the water ends
 * under the rim.
 */
namespace Pelmora.Content;

using Keltro.Ocean;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>Each sea in a frame, with some of its fish; and frames for seas that aren't there yet.</summary>
public static class SeaThumbnails
{
    public const float Width = 400, Height = 280;

    /// <summary>
    /// The bed's straight edges stay hidden: Box is drawn in by 7 and its line is 11 wide, so the
    /// frame covers 1.5 to 12.5 from the edge, and Rim lies within that.
    /// </summary>
    const float Corner = 28, Rim = 12, SandLine = 0.73f;

    /// <summary>
    /// A sea finds its row at Id - 1, so Ids run from 1 without gaps, and a fourth sea needs a
    /// fourth row or the lookup throws.
    /// </summary>
    static readonly (float Landmark, int[] Fish)[] views = [(190, [2, 8, 4]), (320, [13, 22, 14]), (280, [29, 26, 17])];
    static readonly (float X, float Y, float Size)[] places = [(-120, 55, 0.62f), (122, 12, 0.6f), (100, 88, 0.42f)];

    public static readonly ContentBundle Bundle = new(Keltro.Util.AssetBundleName.SEA_THUMBNAIL, bundle =>
    {
        foreach (SeaPlan plan in Seas.All)
            bundle.Add(Thumbnail(plan));
        bundle.Add(Unknown(SeaThumbnailSystem.SEA_THUMBNAIL_EMPTY_ASSET, "?", 120));
        bundle.Add(Unknown(SeaThumbnailSystem.SEA_THUMBNAIL_EMPTY_WITH_COMING_ASSET, "ON ITS WAY", 46));
        bundle.Add(Unknown(SeaThumbnailSystem.SEA_THUMBNAIL_COMINGSOON_ASSET, "COMING SOON", 46));
    });

    static CanvasGroup Thumbnail(SeaPlan plan)
    {
        (float landmark, int[] fish) = views[plan.Id - 1];
        CanvasGroup view = Template.Ui<CanvasGroup>(Width, Height, $"{SeaThumbnailSystem.SEA_THUMBNAIL_OBJECT_PREFIX}{plan.Id}");
        view.Picture(Window($"sea-water-{plan.Id}", canvas => DrawWater(canvas, plan, Width, Height)));
        RectTransform bed = view.Box("bed", Width - 2 * Rim, Height - 2 * Rim);
        bed.Add<ClipRect>();
        Stand(plan.Landmark, 0, -105, landmark);
        // Zip stops after four places, so only the plan's first four corals are shown. Outer ones
        // are wider: 120 at x -150, but 76 at -95.
        foreach ((Sculpture coral, float x) in plan.Corals.Zip((float[])[-150, 105, 165, -95]))
            Stand(coral, x, -135, MathF.Abs(x) * 0.8f);
        foreach ((int id, (float x, float y, float size)) in fish.Zip(places))
            bed.Picture(Art.FishIcon(FishKinds.Get(id))).At(x, y).Scaled(size).Floating(7, 2.4f + size * 2);
        view.Picture(Frame);
        return view;

        void Stand(Sculpture piece, float x, float foot, float width)
        {
            // The height follows the sculpture's proportions; half of it is added to foot so that
            // the piece stands there instead of being centred on it.
            float height = width * piece.Size.Height / piece.Size.Width;
            bed.Picture(Art.Sculpted(piece), width, height).At(x, foot + height / 2);
        }
    }

    static CanvasGroup Unknown(string name, string words, float size)
    {
        CanvasGroup view = Template.Ui<CanvasGroup>(Width, Height, name);
        view.Picture(Window("sea-view-unknown", canvas => Places.Draw(canvas, new Theme("unknown sea") { Scenery = Scenery.Trench }, Width, Height)));
        view.Picture(Frame);
        view.Title(words, size).Breathing();
        return view;
    }

    /// <summary>A sea's light and sand, for small views of it.</summary>
    internal static void DrawWater(SKCanvas canvas, SeaPlan plan, float width, float height)
    {
        // Shapes are shares of the given size, so a height of 280 puts the sand line at 204.4,
        // while the blurs of 30 and 12 stay fixed.
        float sand = height * SandLine;
        canvas.Box(SKRect.Create(width, height), 0, Ink.Down(0, sand, Paint(Color.Lerp(plan.Water, plan.Light, 0.45f)), Paint(plan.Water), Paint(plan.Shadow)));
        canvas.Oval(width * 0.4f, 0, width * 0.275f, height * 0.25f, Ink.Fill(Paint(plan.Light).Fade(0.5f)).Soft(30));
        canvas.Oval(width / 2, height, width, height - sand, Ink.Fill(Paint(plan.Sand)).Soft(12));
    }

    /// <summary>
    /// Alpha is dropped and the result is opaque, so DrawWater fades the light itself.
    /// </summary>
    internal static SKColor Paint(Color color) => (SKColor)new SKColorF(color.R, color.G, color.B);

    static Sprite Window(string name, Action<SKCanvas> draw) => Art.Draw(new Picture(name, Width, Height, canvas =>
    {
        using SKPath window = Shapes.Rounded(Box, Corner);
        canvas.Within(window, () => draw(canvas));
    }));

    static SKRect Box => SKRect.Create(Width, Height).Grown(-7);

    static Sprite Frame => Art.Draw(new Picture("sea-frame", Width, Height, canvas =>
        canvas.Box(Box, Corner, Ink.Line(Ink.Across(0, 0, 0, Height, Ink.Rgb("fff4c0"), Ink.Rgb("e8a020")), 11))));
}
