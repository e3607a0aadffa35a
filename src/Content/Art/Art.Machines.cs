namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>A symbol in all its looks, each of the same size.</summary>
/// <param name="Hit">The symbol in its own light, while it wins.</param>
/// <param name="Dim">While others win.</param>
/// <param name="Blur">While the reel runs.</param>
/// <param name="Appear">A flash of its outline, to be laid over it as it lands.</param>
public sealed record SymbolPictures(Sprite Idle, Sprite Hit, Sprite Dim, Sprite Blur, Sprite Appear);

public static partial class Art
{
    const float SymbolDensity = 1.5f;

    /// <summary>A symbol of a machine, from its sheet: letters, wilds and scatters get their own frames.</summary>
    /// <param name="cell">The room on the reel; 130 x 130 unless given.</param>
    public static SymbolPictures Symbol(Theme theme, SymbolSheet symbol, Vector2? cell = null)
    {
        Vector2 size = cell ?? new Vector2(SymbolPainter.Side);
        float height = size.Y * symbol.Height, scale = size.Y / SymbolPainter.Side;
        SymbolLooks looks = new(size.X, height, SymbolDensity, c =>
        {
            c.Scale(scale);
            new SymbolPainter(theme, size.X / scale).Draw(c, symbol);
        }, Ink.Rgb(theme.Accent));
        string name = $"symbol-{theme.Key}-{symbol.Id}-{symbol.Name}-{symbol.Kinds}-{symbol.Text}-{symbol.Height}-{size.X}x{size.Y}";
        Sprite Look(string look, Action<SKCanvas> draw) => Recipe(new Picture($"{name}-{look}", size.X, height, draw) { Density = SymbolDensity });
        return new SymbolPictures(Look("idle", looks.Idle), Look("hit", looks.Hit), Look("dim", looks.Dim), Look("blur", looks.Blur), Look("appear", looks.Appear));
    }

    /// <summary>The scene behind a machine or screen: one opaque picture.</summary>
    public static Sprite Background(Theme theme, float width = 1280, float height = 720) =>
        Recipe(new Picture($"background-{theme.Key}-{width}x{height}", width, height, _ => { }) { IsOpaque = true, Density = 1 });

    /// <summary>The frame around the reels, to be sliced; its middle is open.</summary>
    public static Sprite ReelFrame(Theme theme) => Draw($"reelframe-{theme.Frame}", 240, 240, _ => { }, 80);

    /// <summary>What the reels run on, to be sliced.</summary>
    public static Sprite ReelGround(Theme theme) => Draw($"reelground-{theme.Key}", 64, 64, _ => { }, 16);

    /// <summary>The bar between two reels, to be sliced.</summary>
    public static Sprite ReelDivider(Theme theme) => Draw($"reeldivider-{theme.Key}", 8, 64, _ => { }, 2);

    /// <summary>The machine's name in its own colours over an ornament.</summary>
    public static Sprite Logo(Theme theme, float width = 420, float height = 120) => Draw($"logo-{theme.Key}-{width}x{height}", width, height, _ => { });

    /// <summary>A plate for a jackpot's grade, the most valuable first, to be sliced.</summary>
    public static Sprite JackpotPlate(Theme theme, int grade) => Draw($"jackpot-{theme.Key}-{grade}", 160, 56, _ => { }, 28);

    /// <summary>The picture of a machine in the lobby.</summary>
    public static Sprite Poster(Theme theme, float width = 220, float height = 300) => Draw($"poster-{theme.Key}-{width}x{height}", width, height, _ => { });
}
