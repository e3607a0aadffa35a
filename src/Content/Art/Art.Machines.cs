namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>A symbol in all its looks, each of the same size.</summary>
/// <param name="Hit">The symbol in its own light, while it wins.</param>
/// <param name="Dim">While others win.</param>
/// <param name="Blur">While the reel runs.</param>
/// <param name="Appear">A flash of its outline, to be laid over it as it lands.</param>
public sealed record SymbolPictures(Sprite Idle, Sprite Hit, Sprite Dim, Sprite Blur, Sprite Appear);

public static partial class Art
{
    /// <summary>A symbol of a machine, from its sheet: letters, wilds and scatters get their own frames.</summary>
    /// <param name="cell">The room on the reel; 130 x 130 unless given.</param>
    public static SymbolPictures Symbol(Theme theme, SymbolSheet symbol, Vector2? cell = null)
    {
        Vector2 size = cell ?? new Vector2(130);
        Sprite Look(string look) => Draw($"symbol-{theme.Name}-{symbol.Id}-{size.X}x{size.Y}-{look}", size.X, size.Y, _ => { });
        return new SymbolPictures(Look("idle"), Look("hit"), Look("dim"), Look("blur"), Look("appear"));
    }

    /// <summary>The scene behind a machine or screen: one opaque picture.</summary>
    public static Sprite Background(Theme theme, float width = 1280, float height = 720) =>
        Recipe(new Picture($"background-{theme.Name}-{width}x{height}", width, height, _ => { }) { IsOpaque = true, Density = 1 });

    /// <summary>The frame around the reels, to be sliced; its middle is open.</summary>
    public static Sprite ReelFrame(Theme theme) => Draw($"reelframe-{theme.Frame}", 240, 240, _ => { }, 80);

    /// <summary>What the reels run on, to be sliced.</summary>
    public static Sprite ReelGround(Theme theme) => Draw($"reelground-{theme.Name}", 64, 64, _ => { }, 16);

    /// <summary>The bar between two reels, to be sliced.</summary>
    public static Sprite ReelDivider(Theme theme) => Draw($"reeldivider-{theme.Name}", 8, 64, _ => { }, 2);

    /// <summary>The machine's name in its own colours over an ornament.</summary>
    public static Sprite Logo(Theme theme, float width = 420, float height = 120) => Draw($"logo-{theme.Name}-{width}x{height}", width, height, _ => { });

    /// <summary>A plate for a jackpot's grade, the most valuable first, to be sliced.</summary>
    public static Sprite JackpotPlate(Theme theme, int grade) => Draw($"jackpot-{theme.Name}-{grade}", 160, 56, _ => { }, 28);

    /// <summary>The picture of a machine in the lobby.</summary>
    public static Sprite Poster(Theme theme, float width = 220, float height = 300) => Draw($"poster-{theme.Name}-{width}x{height}", width, height, _ => { });
}
