/*
 * Describes the machine's theme and builds its looks on the cabinet. The callback of Bundle first
 * puts the item and the canvas under one root, then adds the looks of coins and wilds and the
 * anticipation, and last calls the storm, chain and skull builders. The looks are tied to numbered
 * visual types that the game code asks for, so a type must keep its meaning on both sides. The
 * Draw methods paint the pictures, with sizes and positions fixed in picture units.
 */
namespace Pelmora.Content.S1031;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1031;

/// <summary>Skull Storm: a wreck in a thunderstorm, under a skull that chains doubloons.</summary>
public static class Looks1031
{
    public const string Skull = "skull:gold + tricorn@hat";

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1031>(Sheet1031.Sheet, new Theme("Skull Storm")
    {
        Scenery = Scenery.Wreck,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Posts,
        Frame = FrameStyle.Obsidian,
        Ground = ReelGround.Velvet,
        Letters = LetterSet.Jewels,
        Mood = Mood.Mysterious,
        Main = Color.Hex("33246e"),
        Accent = Color.Hex("6af0ff"),
        Light = Color.Hex("7a3cff"),
        Hero = Skull,
        Without = Unasked.Anticipation | Unasked.Signal,
        Drawings = new() { ["Doubloon"] = DrawDoubloon },
        Icons = new() { ["Ghost"] = "ghost + tricorn@hat", ["Kraken"] = "octopus", ["Sabres"] = "crossed-swords", ["Anchor"] = "anchor:silver", ["Skull"] = Skull, ["Storm"] = "cloud-with-lightning" },
    }, cabinet =>
    {
        SlotMachine1031 machine = cabinet.Machine;
        // Zooming this root moves the reels and the canvas together. It must be in frameRoots
        // before Chain1031.Add, which passes that array on to the link.
        Transform root = machine.Child<Transform>("root");
        cabinet.Item.Transform.SetParent(root, false);
        cabinet.Canvas.Transform.SetParent(root, false);
        machine.frameRoots = [root];
        AddCoins(cabinet);
        AddWilds(cabinet);
        AddAnticipation(cabinet);
        Storm1031.Add(cabinet);
        Chain1031.Add(cabinet);
        Skull1031.Add(cabinet);
    });

    /// <summary>
    /// For the coin, Etc4 is the dark look for loose and counted coins, Etc3 the slide, Etc6 the
    /// moment of locking, Etc1 a jackpot turning into an amount, and Etc7 the arrival after a
    /// slide.
    /// </summary>
    static void AddCoins(Cabinet<SlotMachine1031> cabinet)
    {
        foreach (SymbolSheet sheet in cabinet.Sheet.Symbols)
        {
            Symbol symbol = cabinet.Symbol(sheet.Id);
            // The coin's dark look is Etc4, since its Etc7 is needed for arriving. The other
            // symbols have theirs under Etc7.
            symbol.Look(sheet.Id == Sheet1031.Coin ? SymbolVisualType.Etc4 : SymbolVisualType.Etc7, symbol.Transform.FindChild("Disable")!.GetComponent<SpriteRenderer>()!);
        }
        Symbol coin = cabinet.Symbol(Sheet1031.Coin);
        coin.AddCoinLabels<CoinVisual>();

        // The second is asked for while scatters celebrate, and the kit's is dark.
        SymbolVisualGroup idle = Array.Find(coin.visualGroups, group => group.visualType == SymbolVisualType.Idle)!;
        idle.elements = [idle.elements[0], idle.elements[0]];
        // Etc2 points to a child with no picture, so a coin hidden below its sticky copy draws
        // nothing around it.
        coin.Look(SymbolVisualType.Etc2, coin.Child<Transform>("held")).Look(SymbolVisualType.Sticky, coin.Transform.FindChild("Appear")!);
        cabinet.AddLooks(Sheet1031.Coin, SymbolVisualType.Etc3, Pose.Glow, Pose.Win);
        cabinet.AddLooks(Sheet1031.Coin, SymbolVisualType.Etc6, Pose.Shake);
        foreach (SymbolVisualType look in (ReadOnlySpan<SymbolVisualType>)[SymbolVisualType.Etc1, SymbolVisualType.Etc7])
            cabinet.AddLooks(Sheet1031.Coin, look, Pose.Appear);
        SceneObject sparks = Storm1031.Sparks(coin, 110, 30, SortingOrders.WinningSymbol + 6).Hidden().SceneObject;
        // Sliding and locking share one sparks object, which starts hidden and is shown for either
        // look.
        coin.Add<ParticleVisual1031>().visualInfos =
            [.. new[] { SymbolVisualType.Etc3, SymbolVisualType.Etc6 }.Select(look => new ParticleVisual1031.VisualObjectInfo { visualType = look, activeObject = sparks })];
        cabinet.AddLooks(Sheet1031.Scatter, SymbolVisualType.Etc1, Pose.Win);
    }

    /// <summary>
    /// A wild can grow over its whole reel from any row. The tall picture belongs to the wild's own
    /// cell, so each row needs its own offset, and the three looks (growing, resting, winning) are
    /// added once per row, in row order.
    /// </summary>
    static void AddWilds(Cabinet<SlotMachine1031> cabinet)
    {
        const int Order = SortingOrders.WinningSymbol + 10;
        Vector2 reel = cabinet.Layout.Cell * new Vector2(1, Sheet1031.Rows);
        Sprite picture = Art.Draw(new Picture("skull-wild", reel.X, reel.Y, c => DrawTallWild(c, reel)));
        Symbol wild = cabinet.Symbol(Sheet1031.Wild);
        cabinet.AddLooks(Sheet1031.Wild, SymbolVisualType.Etc4, Pose.Glow);
        for (int row = 0; row < Sheet1031.Rows; row++)
        {
            // Row 1 is the middle and needs no shift. Row 0 lifts the picture by one cell, and row
            // 2 lowers it by one.
            float rise = (1 - row) * cabinet.Layout.Cell.Y;
            // It starts back on the wild's own cell at a third of its height, reaches the reel's
            // centre in 0.3 seconds while stretching to 1.04, and settles at full size by 0.5. The
            // flash fades over it.
            Add(SymbolVisualType.Etc1, (tall, flash) => new Clip("Expand", 0.5f).Move(tall, new(0, -rise), new(0, 0), Ease.OutCubic, 0, 0.3f)
                .Along(tall, AnimatedProperty.ScaleY, (0, 0.33f), (0.3f, 1.04f), (0.5f, 1)).Fade(flash, 1, 0));
            Add(SymbolVisualType.Etc2, (_, flash) => new Clip("Rest").Fade(flash, 0, 0));
            Add(SymbolVisualType.Etc3, (_, flash) => new Clip("Win", 0.8f).Along(flash, AnimatedProperty.Alpha, (0, 0), (0.2f, 0.6f), (0.8f, 0)).Loops());

            void Add(SymbolVisualType type, Func<Component, Component, Clip> motion)
            {
                SpriteRenderer tall = wild.Sprite(picture, Order, $"{type} {row}").At(0, rise), flash = tall.Sprite(picture, Order + 1, "flash");
                // The flash is a second copy of the picture, one order higher, so the clips can
                // brighten the wild by changing only its alpha.
                flash.SharedMaterial = LightParts.Shining();
                // Both copies are cut off at the mask, or the growing picture would show outside
                // the reels.
                tall.MaskInteraction = flash.MaskInteraction = MaskInteraction.VisibleInside;
                tall.Animate(motion(tall, flash));
                wild.Look(type, tall);
            }
        }
    }

    /// <summary>
    /// The skull ends at 140, and the letters start at 146, 204, 262 and 320 and are 50 high. The
    /// content therefore needs about 374 units of height, whatever the size passed in; only the box
    /// and the horizontal places follow it.
    /// </summary>
    static void DrawTallWild(SKCanvas c, Vector2 size)
    {
        const float Letter = 58;
        Shades gold = Shades.Of(Tone.Gold);
        SKRect box = new(2, 2, size.X - 2, size.Y - 2);
        c.Box(box, 12, Ink.Down(0, size.Y, Ink.Rgb("1c9ad8"), Ink.Rgb("4a24b0"), Ink.Rgb("180c48")));
        foreach (float x in (ReadOnlySpan<float>)[22, size.X - 22])
        {
            using SKPath bolt = Shapes.Traced($"M{x} 120 l-10 50 l18 20 l-16 60 l16 24 l-14 50 l8 50");
            // The wide, blurred line must come before the thin white one, which is the core of the
            // bolt.
            c.Draw(bolt, Ink.Line(Ink.Rgb("6af0ff"), 9).Soft(5));
            c.Draw(bolt, Ink.Line(SKColors.White, 3));
        }
        Things.Picture(c, Skull, SKRect.Create(size.X / 2 - 66, 8, 132, 132));
        foreach ((int i, char letter) in "WILD".Index())
        {
            float top = 146 + i * Letter;
            using SKPath path = Lettering.Fit($"{letter}", SKRect.Create(size.X / 2 - 40, top, 80, Letter - 8));
            c.Draw(path, Ink.Around(gold.Edge, 9));
            c.Draw(path, Ink.Down(top, top + Letter, SKColors.White, gold.Light, gold.Main));
        }
        c.Box(box.Grown(-2), 12, Ink.Line(gold.Light, 5));
    }

    /// <summary>The skull is faint, since numbers stand on it.</summary>
    static void DrawDoubloon(SKCanvas c)
    {
        using SKPaint faint = new() { Color = SKColors.White.Fade(0.45f) };
        Shades gold = Shades.Of(Tone.Gold);
        SKRect edge = new(-9, -9, 109, 109);
        Plates.Draw(c, PlateShape.Disc, edge, gold, gold, hasRays: false);
        // Twenty studs, 18 degrees apart, sit on a circle of radius 50, between the outer rim and
        // the smaller teal disc.
        for (int i = 0; i < 20; i++)
            c.Disc(50 + 50 * MathF.Cos(i * MathF.PI / 10), 50 + 50 * MathF.Sin(i * MathF.PI / 10), 3.2f, Ink.Fill(gold.Shine));
        Plates.Draw(c, PlateShape.Disc, edge.Grown(-11), gold, Shades.Of(Tone.Teal), hasRays: false);
        // The layer fades the finished skull as a whole. Fading its shapes one by one would let
        // overlaps show through.
        c.SaveLayer(faint);
        Things.Picture(c, Skull, SKRect.Create(13, 9, 74, 74));
        c.Restore();
    }

    static void AddAnticipation(Cabinet<SlotMachine1031> cabinet)
    {
        SlotMachine1031 machine = cabinet.Machine;
        ReelEffectPreset scatters = cabinet.AddAnticipation(SymbolKinds.Scatter, cabinet.Sheet.EnoughScatters);
        scatters.enoughCount = scatters.startCount;
        // Coins count within a single row, so each row has a preset that looks at that row alone.
        // One preset for all rows would add up coins that don't belong together.
        for (int row = Sheet1031.Rows - 1; row >= 0; row--)
        {
            ReelEffectPreset coins = cabinet.AddAnticipation(SymbolKinds.Link, Sheet1031.CoinsInRow);
            coins.enabledRows = [.. Enumerable.Range(0, Sheet1031.Rows).Select(other => other == row)];
            coins.enoughCount = Sheet1031.CoinsInRow;
            coins.duration = 1.3f;
        }
        // The machine's own code chooses looks, sounds and endings.
        ReelEffect effect = machine.reelEffect = machine.GetComponentInChildren<ReelEffect>(true)!;
        effect.WithoutSound();
        effect.GetComponent<ReelEffectSymbolLoop>()!.items = [];
        ReelEffectElement light = scatters.template.GetComponent<ReelEffectElement>()!;
        // The machine's triggers take over the clips of the built-in ones. This must come before
        // the next line, which empties the names that are read here.
        light.animator!.OnTrigger(SlotMachine1031.EffectWin, "", light.animatorSuccessTrigger).OnTrigger(SlotMachine1031.EffectFail, "", light.animatorFailureTrigger);
        light.animatorSuccessTrigger = light.animatorFailureTrigger = "";

        foreach (ReelGroup.ReelInfo info in machine.reelGroup.reelInfoList)
        {
            info.stopIntervalExtra1 = info.stopIntervalDefault * 1.2f;
            // Only the first reel gets the long interval of 3, and the reels after it follow at
            // 0.4.
            info.stopIntervalExtra2 = info == machine.reelGroup.reelInfoList[0] ? 3 : 0.4f;
        }
        machine.coinAppearSound3 = machine.Sound(Sounds.ScatterLand(3));
        machine.signalSound = machine.Sound(Sounds.Lightning);
    }
}
