namespace Pelmora.Content;

using Pelmora.Engine;

public static partial class Art
{
    /// <summary>A picture of the vector set in the house's finish, such as "crown", "gem-stone" or "tropical-fish".</summary>
    public static Sprite Icon(string name, float size = 96) => Draw($"icon-{name}-{size}", size, size, _ => { });

    public static Sprite Coin(float size = 64) => Draw($"coin-{size}", size, size, _ => { });

    public static Sprite Pearl(float size = 64, Tone tone = Tone.White) => Draw($"pearl-{tone}-{size}", size, size, _ => { });

    public static Sprite Gem(Tone tone, float size = 64) => Draw($"gem-{tone}-{size}", size, size, _ => { });

    public static Sprite Star(Tone tone = Tone.Gold, float size = 64) => Draw($"star-{tone}-{size}", size, size, _ => { });

    public static Sprite Ticket(Tone tone = Tone.Coral, float size = 72) => Draw($"ticket-{tone}-{size}", size, size, _ => { });

    public static Sprite Chest(bool open, Tone tone = Tone.Gold, float size = 128) => Draw($"chest-{tone}-{open}-{size}", size, size, _ => { });

    /// <summary>A fish of the aquarium or a shoal, by number; any number is some fish.</summary>
    public static Sprite Fish(int kind, float size = 128) => Draw($"fish-{kind}-{size}", size, size, _ => { });

    /// <summary>The emblem of a VIP class, from 0.</summary>
    public static Sprite Vip(int rank, float size = 96) => Draw($"vip-{rank}-{size}", size, size, _ => { });

    /// <summary>One of the round profile pictures to choose from.</summary>
    public static Sprite Portrait(int number, float size = 96) => Draw($"portrait-{number}-{size}", size, size, _ => { });
}
