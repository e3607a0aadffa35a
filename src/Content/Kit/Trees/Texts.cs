namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>Texts in the styles of the house. Without a size they take the room that their first words need.</summary>
public static class Texts
{
    static readonly Color ink = Color.Hex("e2f4ff");

    extension(Component parent)
    {
        /// <summary>A heading in gold.</summary>
        public Text Title(string words, float size = 44) => Make(parent, "title", words, Fonts.Title, Fonts.Gold, size);

        /// <summary>A short text that has to stand out: white with a dark edge.</summary>
        public Text Label(string words, float size = 26) => Make(parent, "label", words, Fonts.Title, Fonts.White, size);

        /// <summary>What has been or can be won. Its digits stand still while it counts.</summary>
        /// <param name="widest">A number as long as it may get, for the room that it needs.</param>
        public Text Number(string widest, float size = 36) => Make(parent, "number", widest, Fonts.Title, Fonts.Gold, size);

        /// <summary>Something to read, in lines as wide as given.</summary>
        public Text Words(string words, float width, float height, float size = 22)
        {
            Text text = Make(parent, "words", words, Fonts.Text, Fonts.Plain, size).Sized(width, height);
            text.Wrap = true;
            text.Color = ink;
            return text;
        }

        /// <summary>A text among the sprites of the world.</summary>
        public WorldText Letters(string words, float size = 36, int order = 0, TextStyle? style = null)
        {
            WorldText text = parent.Child<WorldText>("letters");
            (text.Content, text.FontSize, text.Font, text.Style, text.SortingOrder) = (words, size, Fonts.Title, style ?? Fonts.Gold, order);
            return text;
        }
    }

    /// <summary>Its place means its left end.</summary>
    public static Text Left(this Text text) => text.Aligned(TextAlign.MiddleLeft, 0);

    /// <summary>Its place means its right end.</summary>
    public static Text Right(this Text text) => text.Aligned(TextAlign.MiddleRight, 1);

    public static Text Tinted(this Text text, Color color)
    {
        text.Color = color;
        return text;
    }

    /// <summary>For what players have written: their pointed brackets are no marks.</summary>
    public static Text AsTyped(this Text text)
    {
        text.RichText = false;
        return text;
    }

    static Text Aligned(this Text text, TextAlign align, float pivot)
    {
        text.Align = align;
        text.RectTransform.Pivot = text.RectTransform.Pivot with { X = pivot };
        return text;
    }

    static Text Make(Component parent, string name, string words, Font font, TextStyle style, float size)
    {
        Text text = parent.Child<Text>(name);
        (text.Content, text.Font, text.Style, text.FontSize, text.Wrap, text.HitTarget) = (words, font, style, size, false, false);
        text.RectTransform.SizeDelta = text.Measure(words);
        return text;
    }
}
