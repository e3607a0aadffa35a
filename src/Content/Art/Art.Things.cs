namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

public static partial class Art
{
    /// <summary>A picture of the vector set in the house's finish, such as "crown", "gem-stone" or "tropical-fish".</summary>
    public static Sprite Icon(string name, float size = 96) => Square($"icon-{name}", size, c => Things.Icon(c, name));

    public static Sprite Coin(float size = 64) => Square("coin", size, c => Treasures.Coin(c));

    /// <summary>The coin as it turns, for flights and showers: frame 0 from the front, 5 almost from the side.</summary>
    public static Sprite TurningCoin(int frame, float size = 48) => Square($"coin-turned-{frame}", size, c => Treasures.Coin(c, frame / 5.5f));

    public static Sprite Pearl(float size = 64, Tone tone = Tone.White) => Square($"pearl-{tone}", size, c => Treasures.Pearl(c, 50, 48, 44, tone));

    public static Sprite Gem(Tone tone, float size = 64) => Square($"gem-{tone}", size, c => Treasures.Gem(c, tone));

    public static Sprite Star(Tone tone = Tone.Gold, float size = 64) => Square($"star-{tone}", size, c => Treasures.Star(c, tone));

    public static Sprite Ticket(Tone tone = Tone.Coral, float size = 72) => Square($"ticket-{tone}", size, c => Treasures.Ticket(c, tone));

    public static Sprite Chest(bool open, Tone tone = Tone.Gold, float size = 128) => Square($"chest-{tone}-{open}", size, c => Treasures.Chest(c, open, tone));

    /// <summary>A fish of the aquarium or a shoal, by number; any number is some fish.</summary>
    public static Sprite Fish(int kind, float size = 128) => Square($"fish-{kind}", size, c => Things.Fish(c, kind));

    /// <summary>The emblem of a VIP class, from 0.</summary>
    public static Sprite Vip(int rank, float size = 96) => Square($"vip-{rank}", size, c => Things.Vip(c, rank));

    /// <summary>One of the round profile pictures to choose from.</summary>
    public static Sprite Portrait(int number, float size = 96) => Square($"portrait-{number}", size, c => Things.Portrait(c, number));

    /// <summary>Recipes of this kind draw on a field of 100 by 100, whatever the size.</summary>
    static Sprite Square(string name, float size, Action<SKCanvas> draw) => Draw($"{name}-{size}", size, size, c =>
    {
        c.Scale(size / 100);
        draw(c);
    });
}
