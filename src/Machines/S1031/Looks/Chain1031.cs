/*
 * Builds the link feature's objects and hands them to LinkFeature1031 and the machine. Add creates
 * the replay cells, sounds, last-cell light, signs and start notice, and calls AddChain and
 * AddLightning for the two line effects, which share Line for their renderers. The machine's frame
 * roots must be set before Add, because the feature takes them over here. Sizes are in picture
 * units, and the values that the line code uses are multiplied by Placing.Unit.
 */
namespace Pelmora.Content.S1031;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1031;

/// <summary>The link's cells, the chain around them, and the lightning that counts them.</summary>
static class Chain1031
{
    const int ChainOrder = SortingOrders.Frame + 3;

    /// <summary>
    /// The width holds three periods of 48, so the picture repeats along an edge without a break.
    /// </summary>
    public static Sprite Links => Art.Draw(new Picture("skull-chain", 144, 32, DrawChain) { Repeats = true });

    public static void Add(Cabinet<SlotMachine1031> cabinet)
    {
        SlotMachine1031 machine = cabinet.Machine;
        Vector2 cell = cabinet.Layout.Cell, window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        LinkFeature1031 link = machine.linkFeature = cabinet.Item.Child<LinkFeature1031>("link").Hidden();
        machine.linkFeatureSymbolPool = cabinet.Symbols;
        link.reelGroup = cabinet.AddReplayCells(link, cabinet.Sheet.Sets[1]);
        // LastAccOn switches the reels to this interval, so the last cell takes 1.8 seconds.
        foreach (ReelGroup.ReelInfo info in link.reelGroup.reelInfoList)
            info.stopIntervalExtra1 = 1.8f;
        // One parent per row, from the top, matching the row that the feature gets by dividing the
        // cell number.
        link.stickyRoots = [.. Enumerable.Range(0, Sheet1031.Rows).Select(row => link.Child<Transform>($"row {row}"))];
        link.frameRoots = machine.frameRoots;
        // The shake moves the cabinet's item and the zoom its parent root, so the two don't
        // overwrite each other's position.
        link.shakeObjList = [cabinet.Item.Transform];
        link.linkFocusBGM = link.MachineMusic(Sounds.Music(cabinet.Theme, Arrangement.Feature));
        link.coinAppearSound = link.Sound(Sounds.Coin);
        link.coinLastAppearSound = link.Sound(Sounds.LevelUp);
        link.jackpotParticle = link.Sound(Sounds.Fly);
        link.respinSound = link.Sound(Sounds.Unlock);
        link.skullLaughSound = link.Sound(Sounds.Boom);
        link.resultParticleSound = link.Sound(Sounds.Lightning);
        link.resultWinCoinSound = link.Sound(Sounds.Collect);

        Transform last = link.Child<Transform>("last cell").Hidden(), light = last.HeldLight(cabinet.Theme, cell);
        // The endings take 0.4 and 0.9 seconds. LastAccOff hides the light after 1 second, so a
        // longer clip would be cut off.
        link.lastReelAcc = last.Animate(
            new Clip("Hope", 0.4f).Pulse(light, 1.07f).Loops(),
            new Clip(LinkFeature1031.LAST_REEL_ACC_TRIGGER[0], 0.4f).Scale(light, 1, 0, Ease.InBack),
            new Clip(LinkFeature1031.LAST_REEL_ACC_TRIGGER[1], 0.9f).Along(light, AnimatedProperty.Scale, (0, 1), (0.2f, 1.5f), (0.7f, 1), (0.9f, 0)));
        AddChain(link, cell, window);
        AddLightning(link, cell, window);

        // On the beam, and behind the chain where that runs along it.
        Transform rule = link.Signboard(cabinet.Theme, 380, 30, ChainOrder - 2).At(0, -window.Y / 2 - 20).Hidden();
        rule.Letters("ONLY CHAINED COINS PAY", 21, ChainOrder - 1).Sized(320, 22);
        link.ruleSign = rule.SceneObject;

        RectTransform sign = cabinet.Canvas.Box("link win").At(0, -237).Hidden();
        sign.Picture(ThemeArt.Plaque(cabinet.Theme), 460, 54);
        sign.Label("CHAIN WIN", 24).At(-132, 0);
        machine.linkWinSign = sign.SceneObject;
        machine.linkWinText = sign.Number("100,000,000", 36).At(76, 0, 260, 42).ShowsTotal();

        PickNotice notice = cabinet.Stages.PickStart(cabinet.Theme, "CHAIN LINK", "EVERY NEW LINK RAISES ALL CHAINED COINS");
        notice.Button.Click(machine.OnClickedBtn_LinkStart);
        notice.Root.TimesUpAfter(5);
        // The closing clip is named after the machine's trigger, which is how the machine starts
        // the fade.
        notice.Root.Animate(new Clip("Show").Fade(notice.Root, 0, 1), new Clip(SlotMachine1031.LINK_START_TRIGGER_CLOSE, 0.4f).Fade(notice.Root, 1, 0));
        machine.linkFeatureStartPopup = notice.Root.SceneObject;
    }

    /// <summary>
    /// The chains are placed from the window's lower left corner, and the steps along them are one
    /// cell wide and high. The reference line stays hidden as a pattern, and its loop joins the
    /// last point to the first, closing the outline.
    /// </summary>
    static void AddChain(LinkFeature1031 link, Vector2 cell, Vector2 window)
    {
        ChainController1031 chain = link.Add<ChainController1031>();
        chain.width = cell.X * Placing.Unit;
        chain.height = cell.Y * Placing.Unit;
        chain.lineRendererPool = link.Child<Transform>("spare chains").SceneObject;
        chain.lineRendererTarget = link.Child<Transform>("chains").At(-window.X / 2, -window.Y / 2);
        chain.lineRendererReference = Line(link, "chain", Links, 30, ChainOrder).Hidden();
        chain.lineRendererReference.loop = true;
    }

    static void AddLightning(LinkFeature1031 link, Vector2 cell, Vector2 window)
    {
        // Half a cell beneath the window is the centre of an imagined row below the grid. One step
        // up from there is the centre of the bottom row, which is why LightningLine1031 adds 1 to
        // the tile's y.
        LightningLine1031 lightning = link.lightningLine = link.Child<LightningLine1031>("lightning").At(0, -(window.Y + cell.Y) / 2).Hidden();
        lightning.interval = cell.Y * Placing.Unit;
        lightning.lineRenderer = Line(lightning, "bolt", BoltParts.DrawFork(2, Storm1031.Lightning, true), 120, SortingOrders.Display - 1);
        // Its steps are square, and the cells are not.
        lightning.lineRenderer.Transform.LocalScale = new Vector3(cell.X / cell.Y, 1, 1);
        // Both bursts last 0.2 seconds and wait for ShowLightning to play them.
        lightning.dotStartParticle = Burst();
        lightning.dotEndParticle = Burst();
        lightning.resolutionTr = lightning.Child<ResolutionTransform>("fit");
        // It has no children and serves only for reading the scale, so it must not remove itself
        // for being empty.
        lightning.resolutionTr.destoryWhenEmptyChildren = false;

        Particles Burst() => Storm1031.Sparks(lightning, 110, 120, SortingOrders.Effect).With(sparks =>
        {
            sparks.playOnAwake = sparks.prewarm = sparks.loop = false;
            sparks.duration = 0.2f;
        });
    }

    /// <summary>
    /// Points are local, so a line follows its parent's place and scale. Each line gets a material
    /// of its own, since the lightning changes shader values while it plays.
    /// </summary>
    static LineRenderer Line(Component parent, string name, Sprite picture, float width, int order) => parent.Child<LineRenderer>(name).With(line =>
    {
        line.useWorldSpace = false;
        line.capVertices = 0;
        line.width = width * Placing.Unit;
        line.Add<LinePicture>().picture = picture;
        line.SharedMaterial = new Material { Shader = "reveal" };
        line.SortingOrder = order;
    });

    /// <summary>The length of a cell's edge: rings, and the links between them seen from the side.</summary>
    static void DrawChain(SKCanvas c)
    {
        const float Pair = 48;
        // The glow runs past both ends, so its soft edge doesn't show as a gap where the picture
        // repeats.
        c.Box(new SKRect(-20, 7, 164, 25), 0, Ink.Fill(Ink.Rgb(Storm1031.Lightning, 0.75f)).Soft(4));
        for (float x = 0; x < 144; x += Pair)
        {
            SKRect ring = SKRect.Create(x + 8, 7, 32, 18);
            c.Box(ring, 9, Ink.Line(Ink.Night, 9));
            c.Box(ring, 9, Ink.Line(Ink.Across(0, 4, 0, 28, SKColors.White, Ink.Rgb("b8d0e8"), Ink.Rgb("6a88b8")), 5));
        }
        // This loop includes 144, unlike the one for the rings. The link at 0 shows only its right
        // half and the one at 144 only its left, and they join at the seam. Drawn last, the links
        // cover the ends of the rings.
        for (float x = 0; x <= 144; x += Pair)
        {
            SKRect edge = SKRect.Create(x - 16, 13, 32, 6);
            c.Box(edge.Grown(2), 5, Ink.Fill(Ink.Night));
            c.Box(edge, 3, Ink.Down(13, 19, SKColors.White, Ink.Rgb("8aa8d0")));
        }
    }
}
