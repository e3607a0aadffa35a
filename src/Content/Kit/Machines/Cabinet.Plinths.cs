namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>Columns for what would hover beside the reels.</summary>
partial class Cabinet<T>
{
    /// <summary>Stands with its upper edge at the place that it is given. Its foot is below the picture in any window.</summary>
    public Transform AddPlinth(Component parent, float width, int order = SortingOrders.Background + 12)
    {
        const float Height = 340;
        Transform plinth = parent.Child<Transform>("plinth");
        plinth.Sprite(Art.Draw(new Picture($"plinth-{Theme.Key}-{width:0}", width, Height, c => DrawPlinth(c, width, Height))), order).At(0, -Height / 2);
        return plinth;
    }

    void DrawPlinth(SKCanvas c, float width, float height)
    {
        Shades metal = Theme.Metal;
        Part(0.12f, 30, height, Shades.Of(Ink.Rgb(Theme.Main)));
        Part(0.07f, 26, 42, metal);
        Part(0, 0, 26, metal);

        void Part(float inset, float top, float bottom, Shades paint)
        {
            SKRect box = new SKRect(width * inset, top, width * (1 - inset), bottom).Grown(-2);
            c.Box(box.Grown(2), 7, Ink.Fill(paint.Edge));
            c.Box(box, 5, Ink.Shade(Ink.Across(box.Left, 0, box.Right, 0, paint.Main, paint.Light, paint.Light, paint.Main, paint.Dark)));
            c.Box(box.Grown(-2), 4, Ink.Line(paint.Shine.Fade(0.5f), 1.6f));
        }
    }
}
