namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>What lies behind and around reels.</summary>
partial class Cabinet<T>
{
    /// <summary>The cabinet around the main window, for a feature that hides it.</summary>
    public Transform Body { get; private set; } = null!;

    /// <summary>The theme's cabinet around a window of that size, such as the taller one of a feature.</summary>
    public Transform AddBody(Component parent, Vector2 window)
    {
        Transform body = parent.Child<Transform>("cabinet");
        foreach ((Sprite picture, Vector2 place) in Art.Cabinet(Theme, window, stands: !Sheet.Portrait))
            body.Sprite(picture, SortingOrders.Frame).At(place.X, place.Y);
        return body;
    }

    /// <summary>A narrow frame, for further windows and single reels.</summary>
    public SpriteRenderer AddRim(Component parent, Vector2 window) =>
        parent.Sprite(Art.ReelRim(Theme), SortingOrders.Frame, "rim").Sized(window.X + 20, window.Y + 20);

    /// <summary>What the reels of a set run on.</summary>
    public Transform AddGround(Component parent, ReelSetSheet reels)
    {
        Transform ground = parent.Child<Transform>("ground");
        Vector2 reel = Layout.CellOf(reels) * new Vector2(1, reels.Rows);
        for (int i = 0; i < reels.Columns; i++)
            ground.Sprite(Art.ReelGround(Theme, reel), SortingOrders.ReelGround).At((i - (reels.Columns - 1) / 2f) * reel.X, 0);
        return ground;
    }

    /// <summary>All sets share one pool of symbols, so a set with cells of its own is scaled until the symbols fit them.</summary>
    ReelGroup MakeReels(Component parent, ReelSetSheet reels)
    {
        Vector2 cell = Layout.CellOf(reels);
        float scale = MathF.Min(cell.X / Layout.Cell.X, cell.Y / Layout.Cell.Y);
        Component holder = scale == 1 ? parent : parent.Child<Transform>("scaled").Scaled(scale);
        return holder.MakeReels(reels, Symbols, cell / scale, Layout.ReelMakerOf(reels));
    }
}
