namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;

/// <summary>What a coin symbol is worth, written over all of its looks.</summary>
public static class CoinLabels
{
    const int Order = SortingOrders.WinningSymbol + 8;

    /// <summary>An amount, or the name of a jackpot in the colour of its plate, whichever the symbol's value says.</summary>
    /// <param name="scale">1 for a cell of the usual size.</param>
    public static TVisual AddCoinLabels<TVisual>(this Symbol coin, float scale = 1) where TVisual : CoinVisual, new()
    {
        TVisual visual = coin.Add<TVisual>();
        visual.coinText = coin.AddCoinAmount(Fonts.White, scale);
        visual.major = Label("MAJOR", Tone.Purple);
        visual.minor = Label("MINOR", Tone.Blue);
        visual.mini = Label("MINI", Tone.Green);
        return visual;

        SceneObject Label(string name, Tone tone) => coin.Sprite(DrawName(name, tone), Order, name).Scaled(scale / 2).Hidden().SceneObject;
    }

    public static WorldText AddCoinAmount(this Symbol coin, TextStyle style, float scale = 1) =>
        coin.Letters("9.99M", 35 * scale, Order, style).Sized(86 * scale, 40 * scale).Hidden();

    /// <summary>Twice as large as it is usually shown.</summary>
    static Sprite DrawName(string name, Tone tone) => Art.Draw(new Picture($"coin-label-{name}", 232, 92, c =>
    {
        Shades ground = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        SKRect plate = new(6, 6, 226, 86);
        c.Box(plate, 30, Ink.Down(plate.Top, plate.Bottom, ground.Light, ground.Main, ground.Dark));
        c.Box(plate, 30, Ink.Line(gold.Edge, 10));
        c.Box(plate, 30, Ink.Line(gold.Light, 5));
        using SKPath word = Lettering.Fit(name, plate.Grown(-18));
        c.Draw(word, Ink.Around(ground.Edge, 9));
        c.Draw(word, Ink.Down(20, 72, SKColors.White, gold.Shine, gold.Light));
    }));
}
