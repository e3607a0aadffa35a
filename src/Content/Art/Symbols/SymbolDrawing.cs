namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>Some layers of a symbol in a cell of some size. Only the looks that are asked for get into the bundle.</summary>
sealed class SymbolDrawing(Theme theme, SymbolSheet symbol, Vector2 cell, SymbolLayers layers)
{
    const float Density = 1.5f;

    readonly SymbolLooks looks = new(cell.X, cell.Y * symbol.Height, Density, c =>
    {
        float scale = cell.Y / SymbolPainter.Side;
        c.Scale(scale);
        new SymbolPainter(theme, cell.X / scale).Draw(c, symbol, layers);
    }, Ink.Rgb(theme.Accent));

    /// <summary>What its machine draws itself can change while all of its names stay.</summary>
    readonly string own = theme.Drawings.TryGetValue(symbol.Name, out Action<SKCanvas>? drawing) ? new Picture("own", cell.X, cell.Y, drawing).Signature : "";

    public Sprite Idle => Look("idle", looks.Idle);

    public Sprite Hit => Look("hit", looks.Hit);

    public Sprite Dim => Look("dim", looks.Dim);

    public Sprite Blur => Look("blur", looks.Blur);

    public Sprite Appear => Look("appear", looks.Appear);

    Sprite Look(string look, Action<SKCanvas> draw)
    {
        string name = $"symbol-{theme.Key}-{symbol.Id}-{symbol.Name}-{symbol.Kinds}-{symbol.Text}-{symbol.Worth}-{symbol.Height}-{cell.X}x{cell.Y}-{(int)layers}-{look}{own}";
        return Art.Draw(new Picture(name, cell.X, cell.Y * symbol.Height, draw) { Density = Density, IsRecipe = true });
    }
}
