namespace Keltro.Game;

using Pelmora.Engine;

/// <summary>Two symbols of a machine that are worth knowing before the first spin.</summary>
public sealed class GameLoadingInfo : DataAsset
{
    public Sprite? symbol1Sprite;
    public string? symbol1Description;
    public Sprite? symbol2Sprite;
    public string? symbol2Description;

    /// <summary>The machine's world, out of focus.</summary>
    public Sprite? scenery;

    public Sprite? Symbol1 => symbol1Sprite;

    public string? Description1 => symbol1Description;

    public Sprite? Symbol2 => symbol2Sprite;

    public string? Description2 => symbol2Description;
}
