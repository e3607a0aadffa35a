/*
 * Builds the single link grid, the four bonanza grids and the wipe that leads to them. AddLink
 * stores the LinkFeature1039 in the machine before it calls AddGrid, because the full banner reads
 * its duration from there; it also needs the slotUI that AddDisplay creates. AddGrid makes both
 * kinds of grid and gives just the bonanza ones a window, a barred cover and an unlocking burst.
 * AddTransition makes two animators that work from the same flags: one draws the wipe, the other
 * exchanges cabinet and board while the wipe is shut. The wipe's clips call
 * LinkTransitionListener1039 at set moments.
 */
namespace Pelmora.Content.S1039;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1039;
using SkiaSharp;

/// <summary>The five grids of the link, and the way into them.</summary>
partial class Castle1039
{
    const float GridGap = 14;

    /// <summary>Iron bars with spikes, over a dark ground.</summary>
    static Sprite Bars(Vector2 size) => Art.Draw(new Picture("crypt-bars", size.X, size.Y, c =>
    {
        const int Count = 9;
        Shades iron = Shades.Of(Ink.Rgb("8078a8"));
        c.Box(new SKRect(0, 0, size.X, size.Y), 8, Ink.Fill(Ink.Rgb("10042a", 0.55f)));
        // The two rails are drawn before the upright bars, which therefore pass in front of them.
        foreach (float y in (ReadOnlySpan<float>)[70, size.Y - 56])
            c.Box(new SKRect(0, y, size.X, y + 14), 4, Ink.Down(y, y + 14, iron.Light, iron.Dark, iron.Edge));
        for (int i = 0; i < Count; i++)
        {
            // Half a step in from the edge, so the margins are half the spacing: nine bars on a
            // width of 900 stand at 50, 150 and so on to 850. Each is 12 wide below a point 32
            // wide.
            float x = size.X * (i + 0.5f) / Count;
            using SKPath bar = Shapes.Traced($"M{x} 4 l16 40 l-10 8 V{size.Y} h-12 V52 l-10 -8 Z");
            c.Draw(bar, Ink.Around(iron.Edge, 4));
            c.Draw(bar, Ink.Shade(Ink.Across(x - 8, 0, x + 8, 0, iron.Light, iron.Main, iron.Dark)));
        }
    })
    { Density = 1 });

    void AddLink()
    {
        LinkFeature1039 link = Machine.linkFeature = stage.Child<LinkFeature1039>("link").At(Center.X, Center.Y);
        link.slotUI = Machine.slotUI;
        link.linkSubstitutableIds = SlotMachine1039.SYMBOL_IDS_NOT_LINK;
        link.singleLink = AddGrid(link, Sheet.Sets[1], 0);
        // Half of a grid plus half the gap: the distance of each grid's middle from the common
        // centre.
        Vector2 step = (cabinet.Layout.SizeOf(Sheet.Sets[2]) + new Vector2(GridGap)) / 2;
        // The index gives column and row. For 0 to 3 the signs are (-1, 1), (1, 1), (-1, -1) and
        // (1, -1), which is upper left, upper right, lower left, lower right.
        link.multiLinks = [.. Enumerable.Range(0, Sheet1039.Grids).Select(index => AddGrid(link, Sheet.Sets[2], index).At((index % 2 * 2 - 1) * step.X, (1 - index / 2 * 2) * step.Y))];
        // The position in this array differs from MachineItem.index. The single grid and the first
        // of the four both have index 0, but stand at positions 1 and 2 here.
        Machine.machineItems = [cabinet.Item, link.singleLink.machineItem, .. link.multiLinks.Select(grid => grid.machineItem)];

        link.unlockMoveCurve = Curves.Ease(Ease.InOutCubic);
        link.unlockSymbolHitDuration = link.unlockMoveDuration = 0.7f;
        link.unlockSymbolDelay = 0.6f;
        // Leaves room for the cover's opening clip of 0.9 seconds and the burst of 0.8.
        link.unlockMachineDuration = 1.2f;
        link.fullPumpkinSymbolDuration = 1.2f;
        link.sumReady = 0.7f;
        link.sumInterval = 0.4f;
        link.multiplierSymbolHitDuration = 0.7f;

        LinkFeatureDebug1039 switches = cabinet.Canvas.Child<LinkFeatureDebug1039>("developer's switches").At(-420, 0).Hidden().Aside();
        switches.linkFeature = link;
        switches.sumToggle = switches.Tick("Sums at once").At(0, 30);
        switches.mulToggle = switches.Tick("Spells at once").At(0, -30);
    }

    /// <summary>All of a grid lies below its reels, so that it comes, goes and shrinks with them.</summary>
    LinkFeatureItem1039 AddGrid(Component link, ReelSetSheet set, int index)
    {
        bool isBonanza = set.Name == Sheet1039.Bonanza;
        LinkFeatureItem1039 grid = link.Child<LinkFeatureItem1039>($"{set.Name} {index}");
        grid.machineItem = grid.Add<MachineItem>();
        grid.machineItem.index = index;
        // One reel group fills both fields, so the link and the machine item drive the same reels.
        ReelGroup reels = grid.linkReelGroup = grid.machineItem.baseReelGroup = cabinet.AddReels(grid, set);
        reels.useIntervalForSpinningReelOnly = true;
        grid.feed = reels.GetComponent<ReelStripFeed>()!;
        grid.feed.relatvieMachineItemIndex = index;
        // Each further grid begins to stop 0.12 seconds later: 0.7, 0.82, 0.94 and 1.06 for the
        // four. Their reels therefore don't stop in step.
        grid.firstStopInterval = 0.7f + 0.12f * index;
        grid.eachStopInterval = 0.15f;

        // The first reel's symbol size is taken for all cells, converted from scene units to
        // layout units. Reels of unequal size would put the wells, window and cover out of place.
        Vector2 cell = reels.reelInfoList[0].reel.symbolSize / Placing.Unit, size = cell * Sheet1039.Side;
        // The well hangs on the reel's parent, which must exist. It is 6 smaller than the cell,
        // leaving a margin of 3 on each side.
        foreach (ReelGroup.ReelInfo info in reels.reelInfoList)
            info.reel.Transform.Parent!.Sprite(Art.Well(Tone.Purple), SortingOrders.ReelGround + 2).Sized(cell.X - 6, cell.Y - 6);
        if (isBonanza)
            AddWindow(reels, size);
        grid.stickyContainer = reels.Child<Transform>("held pumpkins");
        grid.unlockContainer = reels.Child<Transform>("locked pumpkins");
        grid.unlockDestination = reels.Child<Transform>("keyhole");
        grid.multiplierAreas = AddCellLights(reels, magic, cell);
        grid.longSpinEffectPoolContainer = reels.Child<Transform>("last cell lights").SceneObject;
        grid.fullPumpkinMark = reels.PulsingFrame(candlelight, size + new Vector2(10), CoverOrder, halo => new Clip(LinkFeatureItem1039.ANIM_OFF, 0.4f).Fade(halo, 1, 0));
        // Two above the cover and one above the flare, so the banner isn't hidden by either.
        // MakeFullBanner reads Machine.linkFeature, which AddLink has set by now.
        grid.fullPumpkinAnimation = AddPlayer(MakeFullBanner(), reels, CoverOrder + 2);
        if (!isBonanza)
        {
            grid.longSpinReelEffect = reels.AnticipationLight(Theme, cell, 0).GetComponent<ReelEffectElement>();
            // The single grid has no bars to open, so the two unlocking fields stay unset and are
            // named here as left out. A bonanza grid does the same with its long spin light.
            return grid.LeaveOut(nameof(grid.unlockCover), nameof(grid.unlockAnim));
        }

        grid.unlockCover = AddPlayer(MakeCover(size), reels, CoverOrder, true);
        Transform burst = reels.Child<Transform>("unlocked").Hidden();
        burst.Spray(24, 1500, Art.Sparkle(), Art.Star()).playOnAwake = true;
        SpriteRenderer flare = burst.Light(Art.Glow(), candlelight, 700, CoverOrder + 1);
        grid.unlockAnim = burst.Animate(new Clip("Burst", 0.8f).Flaring(flare));
        return grid.LeaveOut(nameof(grid.longSpinReelEffect));
    }

    void AddWindow(Component reels, Vector2 size)
    {
        reels.Sprite(Art.White(), SortingOrders.ReelGround, "ground").Sized(size.X, size.Y).Tinted(Color.Hex("1c0a38"));
        reels.Sprite(Art.ReelRim(Theme with { Frame = FrameStyle.Gold }), SortingOrders.Frame, "rim").Sized(size.X + 28, size.Y + 28);
        SpriteMask opening = reels.Child<SpriteMask>("opening");
        opening.sprite = Art.White();
        // Scale is the wanted size divided by the sprite's own size in scene units: an opening 3
        // units wide from a sprite of 0.04 needs 75. The sprite has to be assigned first, since
        // its size is read here.
        opening.Transform.LocalScale = new Vector3(size * Placing.Unit / (opening.sprite.Size / opening.sprite.PixelsPerUnit), 1);
    }

    static Figure MakeCover(Vector2 size)
    {
        // The hinge lies on the top edge and the bars hang half their height below it, so they
        // stay centred. For a height of 300 that is 150 and -150. Scaling the hinge to 0 then
        // draws the bars up to the edge instead of into the middle.
        Transform parts = SceneObject.Blueprint("cover").Transform, hinge = parts.Child<Transform>("top").At(0, size.Y / 2);
        hinge.Sprite(Bars(size), 0).At(0, -size.Y / 2);
        SpriteRenderer padlock = parts.Sprite(Art.Icon("locked:gold", 150), 1, "padlock");
        // The padlock swells and is gone at 0.4, while the bars begin to rise at 0.3, so the two
        // movements overlap a little.
        return new Figure("cover", parts).Moves(
            new Clip(LinkFeatureItem1039.SKELETON_IDLE, 2).Rocking(padlock, 4),
            new Clip(LinkFeatureItem1039.SKELETON_HIT, 0.9f).Along(padlock, AnimatedProperty.Scale, (0, 1), (0.2f, 1.5f), (0.4f, 0))
                .Along(hinge, AnimatedProperty.ScaleY, (0.3f, 1), (0.9f, 0)));
    }

    Figure MakeFullBanner()
    {
        Transform parts = SceneObject.Blueprint("banner").Transform, sign = parts.Child<Transform>("sign");
        sign.Sprite(ThemeArt.Plaque(Theme), 0).At(0, -60, 470, 170);
        sign.Sprite(Art.Icon(Theme.HeroIcon, 200), 1, "hero").At(0, 92);
        sign.Sprite(LinkEffects.Words("FULL PUMPKIN", 420, 76), 2).At(0, -32);
        sign.Sprite(LinkEffects.Words("ALL POINTS X2", 360, 60, Tone.Green), 2).At(0, -96);
        return new Figure("banner", parts).Moves(new Clip("Show", Machine.linkFeature.fullPumpkinPopupDuration).Popping(sign));
    }

    void AddTransition()
    {
        const string Held = "Held", HeldForBonanza = "Held for the bonanza", Out = "Out";
        const string Link = SlotMachine1039.ANIM_LINK, Bonanza = SlotMachine1039.ANIM_BONANZA, AtOnce = SlotMachine1039.ANIM_IMMEDIATELY;
        const float Hold = 1.4f;
        Wipe wipe = cabinet.AddWipe();
        LinkTransitionListener1039 listener = Machine.transition = wipe.Root.Add<LinkTransitionListener1039>();
        // Three ways lead to "Held": the link's wipe, the bonanza's wipe, or the immediate flag
        // without a wipe. The way out takes two steps so that both flags must be off: Link off
        // leads to "Held for the bonanza", Bonanza off from there to "Out". In a plain link the
        // second step follows at once, as its flag is already off.
        Animator curtain = wipe.Animate(
            In("In", "PUMPKIN LINK", "PUMPKINS STAY AND PAY"), In("Bonanza in", "BONANZA!", "FOUR GRIDS: KEYS UNLOCK THEM"), new Clip(Held), new Clip(HeldForBonanza),
            Calling(wipe.Pass(Out)))
            .OnFlag(AtOnce, true, "Idle", Held).OnFlag(Link, true, "Idle", "In").OnFlag(Bonanza, true, "Idle", "Bonanza in")
            .OnFlag(Link, false, Held, HeldForBonanza).OnFlag(Bonanza, false, HeldForBonanza, Out);

        // The four grids take the cabinet's place, behind the shut wipe.
        Transform ground = cabinet.Item.Transform.FindChild("ground")!, board = stage.Child<Transform>("bonanza board").At(Center.X, Center.Y).Hidden();
        // Two grids and the gap between them, with 44 more for a border of 22 on each side.
        Vector2 size = cabinet.Layout.SizeOf(Sheet.Sets[2]) * 2 + new Vector2(GridGap + 44);
        board.Sprite(ThemeArt.Plaque(Theme), SortingOrders.ReelGround - 2).Sized(size.X, size.Y);
        // The bonanza flag starts the exchange in both directions, and the passing scenes wait for
        // Wipe.Shut before they change anything. The immediate flag skips that wait. The link flag
        // leads from the board straight back to the cabinet.
        Animator scene = stage.Animate(Scene("Cabinet", false, 0), Scene("To the bonanza", true, Wipe.Shut).Then("Bonanza"), Scene("Bonanza", true, 0), Scene("Back", false, Wipe.Shut).Then("Cabinet"))
            .OnFlag(Bonanza, true, "Cabinet", "To the bonanza").OnFlag(AtOnce, true, "To the bonanza", "Bonanza").OnFlag(Bonanza, false, "Bonanza", "Back")
            .OnFlag(Link, true, "Bonanza", "Cabinet");
        Machine.anims = [curtain, scene];

        // Calls for the bottom panel 1.6 seconds after the wipe shuts, between the transition and
        // the end. ListenInEvent waits for the three in that order. The way out has no such call,
        // and ListenOutEvent doesn't wait for one.
        Clip In(string name, string title, string caption) => Calling(wipe.Pass(name, Hold, title, caption)).Call(Wipe.Shut + Hold + 0.2f, listener.ShowBottomPanel).Then(Held);

        // The transition call comes 0.05 after the wipe shuts, when the scene has been exchanged.
        // The end call lies just inside the clip, before it gives way to the next.
        Clip Calling(Clip pass) => pass.Call(Wipe.Shut + 0.05f, listener.Transition).Call(pass.Seconds - 0.01f, listener.End);

        Clip Scene(string name, bool isBonanza, float time)
        {
            Clip clip = new(name, time + 0.05f);
            // Reads as (part == board) == isBonanza: the board shows in the bonanza and hides
            // outside it, while body and ground do the opposite.
            foreach (Transform part in (Transform[])[cabinet.Body, ground, board])
                _ = part == board == isBonanza ? clip.Show(part, time) : clip.Hide(part, time);
            float widened = size.X / (Window.X + 30), width = isBonanza ? widened : 1;

            // The kit's frame of light belongs to the main grid, and would cross the outer cells of the four.
            clip.Along(cabinet.Item.Transform, AnimatedProperty.ScaleX, (time, time == 0 ? width : isBonanza ? 1 : widened), (time + 0.01f, width));
            return clip.Along(cabinetLight, AnimatedProperty.ScaleX, (0, width), (clip.Seconds, width));
        }
    }
}
