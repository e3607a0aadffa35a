namespace Pelmora.Content;

using Pelmora.Engine;

public static class Pictures
{
    extension(Component parent)
    {
        /// <summary>A picture in a user interface, of its own size; one with borders can be given any.</summary>
        public Image Picture(Sprite sprite, string? name = null)
        {
            Image image = parent.Child<Image>(name ?? ShortName(sprite));
            image.Sprite = sprite;
            image.Type = sprite.Border == default ? ImageType.Simple : ImageType.Sliced;
            image.HitTarget = false;
            image.RectTransform.SizeDelta = sprite.Size * (100 / sprite.PixelsPerUnit);
            return image;
        }

        public Image Picture(Sprite sprite, float width, float height) => parent.Picture(sprite).Sized(width, height);

        /// <summary>A few words in large letters, drawn like a sign.</summary>
        public Image Headline(string words, string accent, string main, float width, float height) =>
            parent.Picture(Art.Logo(new Theme(words) { Accent = Color.Hex(accent), Main = Color.Hex(main) }, width, height), "headline");

        /// <summary>A picture in the world.</summary>
        /// <param name="order">Higher ones cover lower ones.</param>
        public SpriteRenderer Sprite(Sprite sprite, int order = 0, string? name = null)
        {
            SpriteRenderer renderer = parent.Child<SpriteRenderer>(name ?? ShortName(sprite));
            renderer.Sprite = sprite;
            renderer.SortingOrder = order;
            renderer.Size = sprite.Size / sprite.PixelsPerUnit;
            if (sprite.Border != default)
                renderer.DrawMode = SpriteDrawMode.Sliced;
            return renderer;
        }
    }

    public static Image Tinted(this Image image, Color color)
    {
        image.Color = color;
        return image;
    }

    public static SpriteRenderer Tinted(this SpriteRenderer sprite, Color color)
    {
        sprite.Color = color;
        return sprite;
    }

    static string ShortName(Sprite sprite) => sprite.Name.Split('-')[0];
}
