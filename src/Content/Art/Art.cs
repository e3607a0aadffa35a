namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>
/// Every picture of the game, by name or recipe. Ask for them while a bundle is built: the answer can be wired into templates at
/// once, has its final size, and is drawn later. What the house keeps in stock is shared by all bundles.
/// </summary>
public static partial class Art
{
    /// <summary>A picture of one's own. Within a bundle, the name stands for the picture: two of one name are drawn once.</summary>
    public static Sprite Draw(Picture picture) => BundleBuild.Current?.Take(picture) ?? picture.Promise();

    static Sprite Draw(string name, float width, float height, Action<SKCanvas> draw, float border = 0) =>
        Recipe(new Picture(name, width, height, draw) { Border = new Vector4(border) });

    static Sprite Recipe(Picture picture) => Draw(picture with { IsRecipe = true });
}
