namespace Pelmora.Content;

using Keltro.Game;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>A place on a page for coins. The popup writes them there, since they depend on the bet.</summary>
/// <param name="Name">For whoever looks for one among them.</param>
/// <param name="Pay">In credits, of which so many make a total bet.</param>
sealed record PagePrize(string Name, long Pay, int Credits, SKRect Box)
{
    /// <summary>Up to here there is room for a whole number.</summary>
    const long FullInList = 10_000_000, FullInBox = 1_000_000;

    /// <summary>The letters' height and the width of a digit, as shares of the font's size.</summary>
    const float LetterHeight = 0.72f, DigitWidth = 0.56f;

    /// <summary>Whether it is what a symbol pays, one of many small ones below each other.</summary>
    public bool IsInList { get; init; }

    /// <summary>Whether there can be more to win.</summary>
    public bool Grows { get; init; }

    /// <summary>All of a page, with the bet that they are reckoned at on its last line.</summary>
    public static SceneObject Write(IEnumerable<PagePrize> prizes, SKSize page, float foot)
    {
        SceneObject root = SceneObject.Blueprint("prizes", true);
        root.Transform.Sized(page.Width, page.Height);
        foreach (PagePrize prize in prizes)
        {
            Text text = prize.IsInList ? prize.WriteInList(root.Transform) : prize.WriteLarge(root.Transform);
            (float right, float middle) = (prize.Box.Right - page.Width / 2, page.Height / 2 - prize.Box.MidY);
            text.Named(prize.Name).At(prize.IsInList ? right : right - prize.Box.Width / 2, middle);
        }
        Text bet = root.Transform.Words("COINS AT YOUR BET OF 999,999,999", page.Width, foot, 21).At(0, foot / 2 - page.Height / 2).With(text => text.Font = Fonts.Strong);
        bet.Add<PaytablePrize>().With(note => (note.text, note.pay, note.format, note.shortFrom) = (bet, 1, "Coins at your bet of {0}", long.MaxValue));
        return root;
    }

    Text WriteInList(Component page)
    {
        Text text = page.Words("9,999,999", Box.Width, Box.Height, Box.Height * 0.8f).Right();
        (text.Font, text.Wrap, text.Color) = (Fonts.Strong, false, Color.Hex("ffd75a"));
        return Connect(text, FullInList);
    }

    /// <summary>As large as a prize of the usual length allows, so that those side by side are of one size.</summary>
    Text WriteLarge(Component page)
    {
        bool isShort = Box.Width < Box.Height * 2.2f;
        float digits = (isShort ? 4.5f : 7) + (Grows ? 1 : 0);
        float size = MathF.Min(Box.Height / LetterHeight, Box.Width / (digits * DigitWidth));
        Text text = page.Number(isShort ? "999K" : "999,999", size).Sized(Box.Width, size * 1.3f);
        // Like the other values, which are drawn.
        (text.Style.top, text.Style.bottom, text.Style.outline) = (Color.Hex("fffbd0"), Color.Hex("ffbe28"), Color.Hex("020a2ad8"));
        return Connect(text, isShort ? 0 : FullInBox);
    }

    Text Connect(Text text, long shortFrom)
    {
        PaytablePrize prize = text.Add<PaytablePrize>();
        (prize.text, prize.pay, prize.credits, prize.shortFrom) = (text, Pay, Credits, shortFrom);
        if (Grows)
            prize.format = "{0}+";
        return text;
    }
}
