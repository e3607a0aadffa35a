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
        Recipe(new Picture($"background-{theme.Key}-{width}x{height}", width, height, c => Places.Draw(c, theme, width, height)) { IsOpaque = true });

    /// <summary>
    /// The frame around a window of that size in which reels show. Its borders are as thick as the frame, so it can be sliced without
    /// its empty middle; the window lies in the picture's middle.
    /// </summary>
    public static Sprite ReelFrame(Theme theme, float width = 700, float height = 400)
    {
        float edge = Frames.Thickness + Frames.Room;
        return Recipe(new Picture($"reelframe-{theme.Key}-{width}x{height}", width + edge * 2, height + edge * 2, c =>
            Frames.Reels(c, theme, SKRect.Create(edge, edge, width, height)))
        { Border = new Vector4(edge + 24) });
    }

    /// <summary>What the reels run on, to be sliced.</summary>
    public static Sprite ReelGround(Theme theme) => Recipe(new Picture($"reelground-{theme.Key}", 16, 256, c => Frames.Ground(c, theme, new SKRect(0, 0, 16, 256)))
    { Border = new Vector4(6, 60, 6, 60), Density = 1 });

    /// <summary>The bar between two reels, to be sliced.</summary>
    public static Sprite ReelDivider(Theme theme) => Recipe(new Picture($"reeldivider-{theme.Key}", 14, 16, c => Frames.Divider(c, theme, 14, 16)) { Border = new Vector4(0, 4, 0, 4) });

    /// <summary>The machine's name in its own colours.</summary>
    public static Sprite Logo(Theme theme, float width = 420, float height = 110) =>
        Draw($"logo-{theme.Key}-{width}x{height}", width, height, c => Posters.Name(c, theme, new SKRect(8, 6, width - 8, height - 8)));

    /// <summary>A plate for a jackpot's number, the most valuable grade first, to be sliced sideways.</summary>
    public static Sprite JackpotPlate(Theme theme, int grade) =>
        Recipe(new Picture($"jackpot-{theme.Frame}-{grade}", 180, 62, c => Controls.Jackpot(c, new SKRect(5, 5, 175, 55), theme.Metal, grade)) { Border = new Vector4(40, 30, 40, 30) });

    /// <summary>The picture of a machine in the lobby.</summary>
    public static Sprite Poster(Theme theme, float width = 220, float height = 300) =>
        Draw($"poster-{theme.Key}-{width}x{height}", width, height, c => Posters.Card(c, theme, width, height));
}
