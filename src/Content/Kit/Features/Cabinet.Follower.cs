namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Reels beside the main ones, which the machine's code starts with them and stops after them.</summary>
partial class Cabinet<T>
{
    /// <summary>The machine's name above the reels, for a machine that needs its place.</summary>
    public Image Logo => title!;

    /// <summary>
    /// A set on the right of the main reels, in a rim of its own; one cabinet then stands around both. It has the sheet's strips until the
    /// server sends others, behind those of the main reels.
    /// </summary>
    /// <param name="place">The middle of its window, for lights and frames.</param>
    public ReelGroup AddFollower(ReelSetSheet reels, out Transform place, float gap = 16)
    {
        Vector2 main = Layout.SizeOf(Sheet.MainSet), window = Layout.SizeOf(reels);
        place = Machine.Child<Transform>(reels.Name).At(Layout.Center.X + (main.X + window.X) / 2 + gap, Layout.Center.Y);
        Body.SceneObject.DestroyNow();
        Body = AddBody(Item, main with { X = main.X + gap + window.X }).At((gap + window.X) / 2, 0);
        place.Sprite(Art.White(), SortingOrders.ReelGround - 1, "gap").At(-(window.X + gap) / 2, 0, gap + 4, window.Y).Tinted(Theme.Dark);
        AddGround(place, reels);
        AddRim(place, window).SortingOrder++;
        SpriteMask opening = place.Child<SpriteMask>("opening");
        opening.sprite = Art.White();
        opening.Transform.LocalScale = new Vector3(window * Placing.Unit * opening.sprite.PixelsPerUnit / opening.sprite.Size, 1);
        ReelGroup group = MakeReels(place, reels);
        ReelStripFeed feed = group.GetComponent<ReelStripFeed>()!;
        feed.startColumnIndex = Sheet.MainSet.Columns;
        Events.OnReelStripChanged.Bind(feed, nameof(feed.OnReelStripChanged));
        return group;
    }
}
