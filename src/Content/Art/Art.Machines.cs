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

/// <summary>A symbol taken apart, so that its picture can move while it wins.</summary>
/// <param name="Flash">The picture's outline in white.</param>
public sealed record SymbolPieces(Sprite? Plate, Sprite Picture, Sprite Flash, Sprite? Word);

public static partial class Art
{
    /// <summary>A symbol of a machine, from its sheet: letters, wilds and scatters get their own frames.</summary>
    /// <param name="cell">The room on the reel; 130 x 130 unless given.</param>
    public static SymbolPictures Symbol(Theme theme, SymbolSheet symbol, Vector2? cell = null)
    {
        SymbolDrawing whole = new(theme, symbol, cell ?? new Vector2(SymbolPainter.Side), SymbolLayers.All);
        return new SymbolPictures(whole.Idle, whole.Hit, whole.Dim, whole.Blur, whole.Appear);
    }

    /// <summary>The same symbol in the pieces that it has.</summary>
    public static SymbolPieces PiecesOf(Theme theme, SymbolSheet symbol, Vector2 cell)
    {
        SymbolLayers layers = new SymbolPainter(theme, cell.X).LayersOf(symbol);
        if (layers == SymbolLayers.Picture)
        {
            SymbolDrawing whole = new(theme, symbol, cell, SymbolLayers.All);
            return new(null, whole.Hit, whole.Appear, null);
        }
        SymbolDrawing picture = Layer(SymbolLayers.Picture);
        return new(Layer(SymbolLayers.Plate).Hit, picture.Idle, picture.Appear, layers.HasFlag(SymbolLayers.Word) ? Layer(SymbolLayers.Word).Idle : null);

        SymbolDrawing Layer(SymbolLayers layer) => new(theme, symbol, cell, layer);
    }

    /// <summary>The scene behind a machine or screen: one opaque picture.</summary>
    public static Sprite Background(Theme theme, float width = 1280, float height = 720) =>
        Painted(theme.OwnScenery, new Picture($"background-{theme.Key}-{width}x{height}", width, height, c => Places.Draw(c, theme, width, height)) { IsOpaque = true });

    /// <summary>The same out of focus, for a fraction of the memory.</summary>
    public static Sprite SoftBackground(Theme theme, float width, float height) => Painted(theme.OwnScenery, new Picture($"haze-{theme.Key}-{width}x{height}", width, height, c =>
    {
        using SKPaint soft = new() { ImageFilter = SKImageFilter.CreateBlur(2.5f, 2.5f, SKShaderTileMode.Clamp) };
        c.Clear(Ink.Rgb(theme.Main).Darker(0.7f));
        c.SaveLayer(soft);
        Places.Draw(c, theme, width, height);
        c.Restore();
    })
    { IsOpaque = true, Density = 0.35f });

    /// <summary>The machine's name in its own colours.</summary>
    public static Sprite Logo(Theme theme, float width = 420, float height = 110) =>
        Draw($"logo-{theme.Key}-{width}x{height}", width, height, c => Logos.Draw(c, theme, new SKRect(8, 6, width - 8, height - 8)));

    /// <summary>A plate for a jackpot's number, the most valuable grade first, to be sliced sideways.</summary>
    public static Sprite JackpotPlate(Theme theme, int grade) =>
        Recipe(new Picture($"jackpot-{theme.Frame}-{grade}", 180, 62, c => Controls.Jackpot(c, new SKRect(5, 5, 175, 55), theme.Metal, grade)) { Border = new Vector4(40, 30, 40, 30) });

    /// <summary>The picture of a machine in the lobby.</summary>
    public static Sprite Poster(Theme theme, float width = 220, float height = 300) =>
        Painted(theme.OwnScenery, new Picture($"poster-{theme.Key}-{width}x{height}", width, height, c => Posters.Card(c, theme, width, height)));

    /// <summary>What lives with its machine changes without this folder, so pictures of it can't be known by their names.</summary>
    static Sprite Painted(Delegate? own, Picture picture) => own is null ? Recipe(picture) : Draw(picture);
}
