/*
 * Builds what free spins add to the machine: a second, taller set of reels, its ground, rim and
 * halo, and a locked lattice over each row that keys can open. Add creates the hidden feature,
 * fills its fields and hangs the reels beside it rather than inside it, both raised by the same
 * amount. AddRow makes one lattice with its key counter and its animations, once for each entry of
 * KeysOfRows. The order of those entries is the order of the rows from the bottom up.
 */
namespace Pelmora.Content.S1064;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1064;

/// <summary>The tall reels of free spins, which stand on the same line as the others, and the lattices over their upper rows.</summary>
static class Rows1064
{
    /// <summary>
    /// The lattice and its parts take up Order to Order + 4, which still lies below the halo at
    /// Frame - 1.
    /// </summary>
    const int Order = SortingOrders.Frame - 8;

    public static FreeFeature1064 Add(Cabinet<SlotMachine1064> cabinet)
    {
        ReelSetSheet set = cabinet.Sheet.Sets[1];
        Vector2 window = cabinet.Layout.SizeOf(set), cell = cabinet.Layout.CellOf(set);
        // Both windows are placed by their centres, so half the difference in height brings their
        // lower edges together. With windows 600 and 360 high, the rise is 120 and both end 180
        // below the origin.
        float rise = (window.Y - cabinet.Layout.SizeOf(cabinet.Sheet.MainSet).Y) / 2;
        FreeFeature1064 free = cabinet.Item.Child<FreeFeature1064>("free game").At(0, rise).Hidden();

        // Outside of the arrangement, which is switched off for a pick.
        free.reelGroup = cabinet.AddReels(cabinet.Item.Child<Transform>("tall reels").At(0, rise), set);
        free.defaultReelStrip = set.Strips[0];
        free.paylines = cabinet.Item.GetComponentInChildren<Paylines>(true)!;
        ReelStripFeed feed = free.reelGroup.GetComponent<ReelStripFeed>()!;
        cabinet.Events.OnReelStripChanged.Bind(feed, nameof(feed.OnReelStripChanged));
        cabinet.AddLandingSounds(free.reelGroup);
        cabinet.AddGround(free, set);
        cabinet.AddRim(free, window);
        free.Halo(SortingOrders.Frame - 1).Sized(window.X + 84, window.Y + 84).Tinted(cabinet.Theme.Accent).Twinkling(0.45f, 1.4f);

        SpriteMask opening = free.Child<SpriteMask>("opening");
        opening.sprite = Art.White();
        // The window, turned into engine units, is divided by the natural size of the sprite in
        // the same units, so the mask covers exactly the window whatever the size of the white
        // sprite.
        opening.Transform.LocalScale = new Vector3(window * Placing.Unit / (opening.sprite.Size / opening.sprite.PixelsPerUnit), 1);
        DimPanel dim = cabinet.Item.dimPanel!;
        // The list is replaced by a longer one that keeps the earlier targets, so the dim panel
        // must exist before this method runs.
        dim.targetList = [.. dim.targetList, free.Sprite(Art.White(), SortingOrders.Dim, "dim").Sized(window.X, window.Y).Tinted(Color.Hex("03102e4c"))];

        LockRowManager1064 rows = free.lockRowManager = free.Child<LockRowManager1064>("locks");
        // Row centres are counted from the lower edge of the window, above the rows that are open
        // from the start. With cells 100 high, 3 open rows and a window of 600, the first lattice
        // is centred at 3.5 * 100 - 300 = 50.
        rows.lockRows = [.. Sheet1064.KeysOfRows.Select((_, i) => AddRow(rows, window.X, cell.Y).At(0, (Sheet1064.OpenRows + i + 0.5f) * cell.Y - window.Y / 2))];
        return free;
    }

    static LockRow1064 AddRow(Component rows, float width, float height)
    {
        LockRow1064 row = rows.Child<LockRow1064>("row");
        SpriteRenderer lattice = row.Sprite(Art1064.Lattice(width, height), Order, "lattice");
        Transform badge = row.Child<Transform>("badge");
        badge.Sprite(Art.Plate(Tone.Red), Order + 1).Sized(128, 58);
        badge.Sprite(Art.Icon("old-key:gold", 48), Order + 2).At(-30, 1);
        row.count = badge.Letters("20", 40, Order + 2).At(22, 1, 56, 46);
        // An alpha of 00 keeps the flash unseen until the Down or Unlock clip fades it.
        SpriteRenderer flash = row.Sprite(Art.White(), Order + 3, "flash").Sized(width, height).Tinted(Color.Hex("ffe89a00"));
        Particles sparks = row.Sparkles(width, height, 90).Hidden();
        sparks.SortingOrder = Order + 4;
        // Down falls back to Locked, so it can play again for the next key. Unlock ends with the
        // lattice at alpha 0 and the badge at scale 0 and leads to no other clip. The sparks stop
        // at 1.1 seconds, shortly before its end.
        row.anim = row.AnimateFromRest(
            new Clip("Locked"),
            new Clip("Down", 0.35f).Pulse(badge, 1.35f).Fade(flash, 0.25f, 0).Heard(row, Sounds.Toggle).Then("Locked"),
            new Clip("Unlock", 1.2f).Fade(flash, 0.9f, 0, end: 0.7f).Fade(lattice, 1, 0, start: 0.1f, end: 0.5f).During(sparks, 0, 1.1f)
                .Along(badge, AnimatedProperty.Scale, (0, 1), (0.15f, 1.5f), (0.4f, 0), (1.2f, 0)).Heard(row, Sounds.Unlock));
        return row;
    }
}
