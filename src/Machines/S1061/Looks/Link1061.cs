/*
 * Builds the scene objects of the link and wires them into a LinkFeature1061. Add creates the
 * cells, mask, sticky roots, locks, chains and boards in turn, and the helpers return their part
 * or store it on the link. Positions come from the cabinet's layout, so the pieces follow the
 * sizes of the window and cell. Add reads settings from the machine and expects them to be set
 * before it is called.
 */
namespace Pelmora.Content.S1061;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1061;

/// <summary>The eight rows of the link, which stand on the same line as the main reels, with their fences and boards.</summary>
static class Link1061
{
    /// <summary>
    /// Leaves room for the flash one step above the fence, with both still behind the frame.
    /// </summary>
    const int FenceOrder = SortingOrders.Frame - 8;

    /// <summary>Left and right of the bar's own label.</summary>
    static readonly float[] powerPlaces = [-265, -125, 125];

    public static LinkFeature1061 Add(Cabinet<SlotMachine1061> cabinet)
    {
        ReelSetSheet set = cabinet.Sheet.Sets[1];
        Vector2 window = cabinet.Layout.SizeOf(set), cell = cabinet.Layout.CellOf(set);
        // Raising the centre by half the difference in height keeps the lower edges level: windows
        // 680 and 408 high give a rise of 136, and 136 - 340 equals -204, the lower edge of the
        // smaller one.
        float rise = (window.Y - cabinet.Layout.SizeOf(cabinet.Sheet.MainSet).Y) / 2, middle = cabinet.Layout.Center.Y + rise;
        LinkFeature1061 link = cabinet.Item.Child<LinkFeature1061>("link").At(0, rise).Hidden();
        link.slotMachine = cabinet.Machine;
        link.reelGroup = cabinet.AddLinkCells(link, set);
        link.feed = link.reelGroup.GetComponent<ReelStripFeed>()!;
        link.defaultReelStrip = set.Strips[0];
        link.spinPanel = Looks1061.AddSpinPanel(cabinet, middle, window).Hidden().SceneObject;
        // The interval is read here, so the machine must have it by now: 0.24 gives 0.34.
        link.coinFlights = cabinet.AddCoinFlights(cabinet.Machine.linkResultCoinIntervalTime + 0.1f);
        cabinet.AddGround(link, set);
        cabinet.AddRim(link, window);

        SpriteMask opening = link.Child<SpriteMask>("opening");
        opening.sprite = Art.White();
        // Divides the wanted size by the sprite's natural size, so the opening covers exactly the
        // window whatever the size of the white picture.
        opening.Transform.LocalScale = new Vector3(window * Placing.Unit / (opening.sprite.Size / opening.sprite.PixelsPerUnit), 1);
        // The reels share one mask. LinkSymbolManager1061 reads its backOrder when a symbol is
        // added, so a reel without it would fail there.
        foreach (VerticalReel1061 reel in link.reelGroup.reelInfoList.Select(info => (VerticalReel1061)info.reel))
        {
            reel.wheelReel = reel.Child<Transform>("link symbols");
            reel.targetMask = opening;
        }
        // Symbols are made for the main cell, so the roots shrink them to the lower link cell: 85
        // / 102 is about 0.83.
        link.stickyRoots = [.. Enumerable.Range(0, set.Rows).Select(row => link.Child<Transform>($"row {row}").Scaled(cell.Y / cabinet.Layout.Cell.Y))];
        link.stickyRootsOrder = [.. link.stickyRoots.Select(root => root.Add<SortingGroup>())];
        link.lockRowManager = link.Child<LockRowManager1061>("locks");
        // Row 0 is the top one, as LockRowManager1061 expects. In a window 680 high with cells of
        // 85, the centres lie at 297.5, 212.5 and so on downwards.
        link.lockRowManager.lockRows = [.. Sheet1061.CoinsOfRows.Select((coins, row) =>
            AddLock(link.lockRowManager, window.X, cell.Y, coins).At(0, window.Y / 2 - (row + 0.5f) * cell.Y))];
        link.chainController = AddChains(link, window, cell);
        AddBoards(cabinet, link, cabinet.AddCanvas(link, SortingOrders.Display).Box("boards").At(0, Looks1061.TitleY - middle));
        return link;
    }

    static LockRow1061 AddLock(Component locks, float width, float height, int coins)
    {
        LockRow1061 row = locks.Child<LockRow1061>($"lock {coins}");
        // The count that the lock falls back on when it is locked with nothing left to count.
        row.defaultCount = coins;
        SpriteRenderer fence = row.Sprite(Art1061.Fence(width, height), FenceOrder, "fence");

        // At the edge, where it covers no coin.
        Transform tag = row.Child<Transform>("tag").At(-width / 2 + 4, 0);
        tag.Sprite(Art.Icon("locked", 76), SortingOrders.Frame + 2).At(0, 6);
        tag.Sprite(Art.Plate(Tone.Red), SortingOrders.Frame + 3).At(0, -12, 120, 84).Scaled(0.5f);
        row.count = tag.Letters("19", 34, SortingOrders.Frame + 4, Fonts.White).At(0, -11, 48, 38);
        SpriteRenderer flash = row.Sprite(Art.White(), FenceOrder + 1, "flash").Sized(width, height).Tinted(Color.Hex("e8ffb000"));
        // LockRow1061 fires the clips by these trigger names. Their lengths go with its waits: 0.3
        // equals the default countDownTime, and 0.55 ends within the unlockTime of 0.7, so the
        // fence has folded before the row is hidden. A longer clip would be cut off.
        row.anim = row.AnimateFromRest(
            new Clip("shut"),
            new Clip(LockRow1061.TRIGGER_DOWN, 0.3f).Pulse(tag, 1.4f).Fade(flash, 0.2f, 0).Then("shut"),
            new Clip(LockRow1061.TRIGGER_UNLOCK, 0.55f).Fade(flash, 0.9f, 0).Along(fence, AnimatedProperty.ScaleY, (0, 1), (0.4f, 0))
                .Along(tag, AnimatedProperty.Scale, (0, 1), (0.15f, 1.6f), (0.45f, 0)));
        return row;
    }

    static ChainController1061 AddChains(Component link, Vector2 window, Vector2 cell)
    {
        ChainController1061 chains = link.Child<ChainController1061>("chains");
        chains.lineRendererPool = chains.Child<Transform>("idle chains").SceneObject;

        // Its tiles count from 1 at the bottom row.
        chains.lineRendererTarget = chains.Child<Transform>("drawn").At(-window.X / 2, -window.Y / 2 - cell.Y);
        // Scales one tile of the controller's width and height to one cell, so the controller can
        // work in its own units.
        chains.lineRendererTarget.LocalScale = new Vector3(cell * Placing.Unit / new Vector2(ChainController1061.width, ChainController1061.height), 1);
        LineRenderer line = chains.lineRendererReference = chains.Child<LineRenderer>("chain").Hidden();
        // Joins the last point to the first, so that a chain closes around its area.
        line.loop = true;
        // Points are taken relative to the line's own transform, so the place and scale of its
        // parent apply to them.
        line.useWorldSpace = false;
        line.width = 0.18f;
        chains.chainPicture = Art1061.Chain();
        line.SharedMaterial = new Material { Shader = "reveal" };
        line.SortingOrder = SortingOrders.Frame + 1;
        return chains;
    }

    static void AddBoards(Cabinet<SlotMachine1061> cabinet, LinkFeature1061 link, RectTransform boards)
    {
        // The index is the pot's number, shared by the names, tones and places, so powerPlaces
        // needs an entry for each power.
        link.powerSigns = [.. Pots1061.Powers.Select((power, pot) =>
        {
            RectTransform sign = boards.Box($"power {pot}").At(powerPlaces[pot], Looks1061.FootY - Looks1061.TitleY);
            sign.Picture(Art.Plate(Pots1061.Tones[pot]), 270, 76).Scaled(0.5f);
            sign.Label(power, 22).At(0, 1, 116, 26);
            return sign.SceneObject;
        })];
        // Both counters are built at the same place and start hidden.
        link.normalLinkHUD = AddCounter(boards, Tone.Green);
        link.purpleLinkHUD = AddCounter(boards, Tone.Purple);

        Image sum = boards.Board(cabinet.Theme, 430, 96).Scaled(0.88f).Hidden();
        sum.Label("LINK WIN", 20).At(0, 25, 170, 24);
        link.sumText = sum.Number("100,000,000", 46).At(0, -9, 370, 50).ShowsTotal();
        sum.Animate(new Clip("Open", 0.4f).Scale(sum, 0.3f, 0.88f, Ease.OutBack));
        link.sumPanel = sum.SceneObject;
    }

    /// <summary>Low enough to stay in view below the banner of a new level.</summary>
    static LinkHUD1061 AddCounter(Component boards, Tone tone)
    {
        LinkHUD1061 hud = boards.Box($"counter {tone}").At(-100, -15).Scaled(0.8f).Hidden().Add<LinkHUD1061>();
        Image plate = hud.Picture(Art.Plate(tone), 320, 76), flare = plate.Glow(Looks1061.Gold.WithAlpha(0), 1).Sized(400, 160);
        hud.count = plate.Number("4", 64).At(-100, 2, 60, 68);
        // The singular comes first and the plural second; code that picks by index relies on that
        // order.
        hud.spinText = [.. ((string[])["SPIN LEFT", "SPINS LEFT"]).Select(words => plate.Label(words, 34).At(32, 2, 190, 42).SceneObject)];
        Image held = plate.Picture(Art.Plate(tone), 290, 76).At(310, 0);
        held.Label("COINS SO FAR", 18).At(0, 20, 220, 22);
        hud.heldCoins = held.Number("100,000,000", 36).At(0, -9, 240, 42);
        // The opening time is read once here, so a later change of openAnimTime does not alter the
        // clip.
        hud.anim = hud.AnimateFromRest(
            new Clip("rest"), new Clip("open", hud.openAnimTime).Scale(plate, 0.3f, 1, Ease.OutBack), new Clip("down", 0.25f).Pulse(hud.count, 0.7f),
            new Clip("up", 0.5f).Pulse(hud.count, 1.7f).Pulse(plate, 1.08f).Fade(flare, 1, 0), new Clip("close", 0.2f).Scale(plate, 1, 0));
        return hud;
    }
}
