namespace Pelmora.Content;

using Keltro.Ocean;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>Each sea in a frame, with some of its fish; and frames for seas that aren't there yet.</summary>
public static class SeaThumbnails
{
    public const float Width = 400, Height = 280;

    const float Corner = 28;

    static readonly (Scenery Place, int[] Fish)[] views = [(Scenery.Reef, [2, 8, 4]), (Scenery.Wreck, [13, 22, 14]), (Scenery.Palace, [29, 26, 17])];
    static readonly (float X, float Y, float Size)[] places = [(-85, 35, 0.8f), (80, -25, 0.85f), (105, 75, 0.5f)];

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
        (Scenery place, int[] fish) = views[plan.Id - 1];
        CanvasGroup view = Framed($"{SeaThumbnailSystem.SEA_THUMBNAIL_OBJECT_PREFIX}{plan.Id}", place);
        foreach ((int id, (float x, float y, float size)) in fish.Zip(places))
            view.Picture(Art.FishIcon(FishKinds.Get(id))).At(x, y).Scaled(size).Floating(7, 2.4f + size * 2);
        return view;
    }

    static CanvasGroup Unknown(string name, string words, float size)
    {
        CanvasGroup view = Framed(name, Scenery.Trench);
        view.Title(words, size).Breathing();
        return view;
    }

    static CanvasGroup Framed(string name, Scenery place)
    {
        CanvasGroup view = Template.Ui<CanvasGroup>(Width, Height, name);
        view.Picture(Art.Draw(new Picture($"sea-view-{place}", Width, Height, canvas =>
        {
            SKRect box = SKRect.Create(Width, Height).Grown(-6);
            using SKPath window = Shapes.Rounded(box, Corner);
            canvas.Within(window, () => Places.Draw(canvas, new Theme($"sea {place}") { Scenery = place }, Width, Height));
            canvas.Box(box, Corner, Ink.Line(Ink.Across(0, 0, 0, Height, Ink.Rgb("fff4c0"), Ink.Rgb("e8a020")), 9));
        })));
        return view;
    }
}
