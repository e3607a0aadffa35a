namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>Room for maps and picks, which are part of the machine and no popups.</summary>
partial class Cabinet<T>
{
    /// <summary>A layer of user interface over the reels and their effects, below the wipe.</summary>
    public Canvas Stages => field ??= AddCanvas(Machine, SortingOrders.Effect + 20);

    /// <summary>A further canvas, which moves with its parent.</summary>
    public Canvas AddCanvas(Component parent, int order)
    {
        Canvas made = MakeCanvas();
        made.Name = Placing.FreeName(parent, "layer");
        made.Transform.SetParent(parent.Transform, false);
        made.sortingOrder = order;
        return made;
    }

    /// <summary>Puts the machine's name into a box, with which it can be moved, scaled and hidden.</summary>
    public RectTransform BoxTitle(Component parent)
    {
        RectTransform box = parent.Box("name");
        title!.Transform.SetParent(box, false);
        return box;
    }

    /// <summary>A scenery that covers the machine in any window and takes every touch. Bars and banners leave 940 x 550 of it free.</summary>
    /// <param name="world">The machine's theme, or one with another scenery or hour.</param>
    public RectTransform AddStageGround(Component parent, Theme world, string tint = "b4b4c8")
    {
        const float Widest = 4 / 3f;
        RectTransform ground = parent.Box("ground");
        System.Numerics.Vector2 size = Layout.Screen * Widest;
        ground.Picture(Art.Background(world, Layout.Screen.X, Layout.Screen.Y), size.X, size.Y).Tinted(Color.Hex(tint)).HitTarget = true;
        ground.Sparkles(Layout.Screen.X, Layout.Screen.Y * 0.7f, 7);
        return ground;
    }
}
