/*
 * Dresses the piper's symbol and his reel in the cabinet. Add first prepares the last reel so that
 * one cell can carry a figure four cells tall, then AddLooks replaces the symbol's looks with
 * dancing ones, and AddLights fills the machine's scatter fields with effects that mostly start
 * hidden or stopped. The figure and the banner behind him are separate pictures of 116 by 400, so
 * that he can move while the banner stands still. DrawOnSquare paints the same two for the pay
 * table.
 */
namespace Pelmora.Content.S1024;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1024;

/// <summary>The piper, who is as tall as his reel, and the lights around it.</summary>
static class Piper1024
{
    /// <summary>He is drawn in a box of this size.</summary>
    const float Width = 116, Height = 400;

    public static void Add(Cabinet<SlotMachine1024> cabinet)
    {
        SlotMachine1024 machine = cabinet.Machine;
        // His lowest cell draws him, also from three cells below the window.
        var reel = (VerticalReel)machine.reelGroup.reelInfoList[Sheet1024.PiperReel].reel;
        // Four rows give 2 * (4 - 1) = 6, twice the number of cells by which his lowest one can
        // lie outside the window. With too few extra symbols he would vanish while part of him
        // should still show.
        reel.subSymbolsLength = 2 * (Sheet1024.Rows - 1);
        reel.nudgeInterval = 0.25f;
        reel.nudgeCurve = Curve.EaseInOut();
        // This concerns the piper's reel alone. The count of Rows has to agree with the sheet,
        // where his id stands four times in a row on the last strip. The ids 5 to 9 are the five
        // symbols that pay least.
        machine.reelGroup.Add<ReelConverter>().converter = new()
        {
            convertType = ReelConverter.ConvertType.Long,
            longSymbolID = machine.scatterSymbolID,
            emptySymbolID = machine.emptySymbolID,
            reelIndexes = [Sheet1024.PiperReel],
            count = Sheet1024.Rows,
            randomIds = "5,6,7,8,9",
        };
        // The empty symbol gets a bare Transform as its spinning look, with no sprite on it, so it
        // adds no picture of its own while the reel turns.
        Symbol empty = cabinet.Symbol(Sheet1024.Empty);
        empty.Look(SymbolVisualType.Spin, empty.Child<Transform>("Spin"));
        AddLooks(cabinet);
        AddLights(cabinet);
    }

    static void AddLooks(Cabinet<SlotMachine1024> cabinet)
    {
        Symbol piper = cabinet.Symbol(Sheet1024.Piper);
        // The looks that the symbol came with go first, so that none is left over for a type that
        // isn't set below.
        foreach (SymbolVisualGroup group in piper.visualGroups)
            piper.WithoutLook(group.visualType);
        Sprite banner = Art.Draw(new Picture("piper-banner", Width, Height, DrawBanner)), figure = Art.Draw(new Picture("piper", Width, Height, DrawPiper));
        // Four types share this one calm look, so a change here shows in all of them. Its shine of
        // 0 keeps the light behind him dark.
        Transform rest = Look("rest", 2.4f, 1, 3, 0);
        piper.Look(SymbolVisualType.Idle, rest).Look(SymbolVisualType.Stop, rest).Look(SymbolVisualType.Disable, rest).Look(SymbolVisualType.Spin, rest)
            .Look(SymbolVisualType.Etc4, Look("nudged", 0.5f, 2, 4, 0.5f))
            .Look(SymbolVisualType.Etc3, Look("jumping", 0.45f, 0, 20, 0.9f))
            .Look(SymbolVisualType.Etc2, Look("playing", 0.7f, 4, 9, 0.6f));

        Transform Look(string name, float seconds, float sway, float hop, float shine)
        {
            // The symbol's origin is his lowest cell. Lifting the look by (4 - 1) / 2 = 1.5 cells
            // puts its centre in the middle of the four cells that he covers.
            Transform look = piper.Child<Transform>(name).At(0, (Sheet1024.Rows - 1) * cabinet.Layout.Cell.Y / 2);
            // The orders 1, 2 and 3 above the symbols put the light between the banner and the
            // figure, so it shines around him without washing him out.
            SpriteRenderer ground = look.Sprite(banner, SortingOrders.Symbol + 1, "banner"), body = look.Sprite(figure, SortingOrders.Symbol + 3, "piper");
            SpriteRenderer light = look.Light(Art.Glow(), Color.Hex("fff0a000"), 200, SortingOrders.Symbol + 2).At(0, 70);
            // All three parts are cut off at the mask, or he would stick out of the window while
            // he scrolls in or is nudged.
            ground.MaskInteraction = body.MaskInteraction = light.MaskInteraction = MaskInteraction.VisibleInside;
            // Each track ends on the value it starts with, so the loop has no jump. For "jumping"
            // he is 20 units up after 0.225 of 0.45 seconds, just as the light climbs from 0.9 / 3
            // = 0.3 to 0.9.
            look.Animate(new Clip("Dance", seconds).Along(body, AnimatedProperty.RotationZ, (0, -sway), (seconds / 2, sway), (seconds, -sway))
                .Along(body, AnimatedProperty.PositionY, (0, 0), (seconds / 2, hop * Placing.Unit), (seconds, 0))
                .Along(light, AnimatedProperty.Alpha, (0, shine / 3), (seconds / 2, shine), (seconds, shine / 3)).Loops());
            return look;
        }
    }

    static void AddLights(Cabinet<SlotMachine1024> cabinet)
    {
        SlotMachine1024 machine = cabinet.Machine;
        Vector2 reel = cabinet.Layout.Cell * new Vector2(1, Sheet1024.Rows);
        // The places count from the centre of the grid. Of five reels the middle one has index 2,
        // so the piper's reel, index 4, lies two reel widths to the right.
        Transform place = cabinet.Item.Child<Transform>("piper's reel").At(2 * reel.X, 0), hope = place.Child<Transform>("hope");
        machine.scatterAcc = hope.SceneObject;
        Looks1024.Rising(hope, Art.Icon(Looks1024.Notes, 60), reel.X * 0.8f, 16, 56, 520, 0.8f, SortingOrders.Frame + 3).At(0, -reel.Y / 2).playOnAwake = false;
        // The same stream rises along the left edge (-1) and the right edge (1) of the reel, half
        // a width from its centre. A spread of 0 keeps it narrow.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Looks1024.Rising(hope, Art.Glow(), 4, 60, 60, 800, 0.55f, SortingOrders.Frame + 2).At(side * reel.X / 2, -reel.Y / 2).With(edge =>
            {
                edge.playOnAwake = false;
                edge.spread = 0;
                edge.startColor = edge.otherStartColor = cabinet.Theme.Accent;
            });
        machine.scatterAccDown = Arrows("down", -1);
        machine.scatterAccUp = Arrows("up", 1);
        machine.scatterHitEffect = place.HeldLight(cabinet.Theme, reel).Hidden().SceneObject;
        machine.scatterParticles =
            [Looks1024.Rising(place, Art.Icon(Looks1024.Notes, 90), 60, 16, 84, 620, 1.1f, SortingOrders.Effect).At(-30, 60).Turned(100).Hidden().SceneObject];
        machine.scatterNudgeSound = machine.Sound(Sounds.Magic);

        SceneObject Arrows(string name, int way)
        {
            // The sign of way sets both the place and the turn: -1 puts the button at the lower
            // end of the reel, turned by -90, and 1 at the upper end, turned by 90.
            Transform light = place.HeldLight(cabinet.Theme, reel).Named(name).Hidden();
            light.Sprite(Art.RoundButton(Tone.Gold, "next", 64), SortingOrders.Frame + 4).At(0, way * reel.Y / 2).Turned(90 * way).Breathing(0.15f, 0.5f);
            return light.SceneObject;
        }
    }

    /// <summary>Over and under a square of 100, for the pay table.</summary>
    public static void DrawOnSquare(SKCanvas c)
    {
        // The last transform applies first: the centre of his box, (58, 200), moves to the origin,
        // is scaled, and lands on (50, 50). The scale is Side * 4 / 400, so a quarter of his
        // height becomes one Side. The canvas keeps this transform afterwards.
        c.Translate(50, 50);
        c.Scale(SymbolPainter.Side * Sheet1024.Rows / Height);
        c.Translate(-Width / 2, -Height / 2);
        DrawBanner(c);
        DrawPiper(c);
    }

    static void DrawBanner(SKCanvas c)
    {
        // The inset of 3 is half the width of the widest border line, 6, so that line just stays
        // inside the picture.
        SKRect box = new(3, 3, Width - 3, Height - 3);
        c.Box(box, 14, Ink.Down(0, Height, Ink.Rgb("5a2cb0"), Ink.Rgb("2f8ae0"), Ink.Rgb("9fe4ff"), Ink.Rgb("2c7a4c")));
        c.Disc(Width / 2, 110, 54, Ink.Round(Width / 2, 110, 54, Ink.Rgb("fff6c8"), Ink.Rgb("fff6c8", 0)));
        Things.Picture(c, Looks1024.Notes, SKRect.Create(12, 10, 32, 32));
        c.Box(box, 14, Ink.Line(Ink.Rgb("7a4a10"), 6));
        c.Box(box, 14, Ink.Line(Ink.Rgb("ffd86a"), 3.5f));
        SKRect plate = new(8, 356, Width - 8, 392);
        c.Box(plate, 10, Ink.Down(plate.Top, plate.Bottom, Ink.Rgb("e8483a"), Ink.Rgb("901c18")));
        c.Box(plate, 10, Ink.Line(Ink.Rgb("ffd86a"), 2.5f));
        using SKPath word = Lettering.Fit("BONUS", plate.Grown(-8));
        c.Draw(word, Ink.Fill(Ink.Rgb("fff4c0")));
    }

    static void DrawPiper(SKCanvas c)
    {
        const string Red = "e0382e", Yellow = "ffc82e", Green = "2c9a4c", Skin = "ffd2a8", Brown = "7a4420";
        // The shapes cover each other in this order, from the cloth behind him to the hands, which
        // must come after the pipe to look as if they hold it.
        Shape("M36 140 Q8 200 12 280 Q58 262 104 280 Q108 200 80 140Z", "1c6a3c");
        Shape("M38 236 L57 236 L52 330 L40 330Z", Yellow);
        Shape("M59 236 L78 236 L92 280 L78 320 L68 314 L77 282Z", Red);
        Shape("M39 324 L53 324 L54 348 L24 348 Q12 344 15 332 Q24 342 39 336Z", Brown);
        Shape("M67 308 L80 315 L77 325 Q90 334 100 326 Q100 342 84 342 L60 330Z", Brown);
        Shape("M58 136 L36 142 L28 252 L43 240 L58 256Z", Red);
        Shape("M58 136 L80 142 L88 252 L73 240 L58 256Z", Yellow);
        Shape("M31 206 H85 V218 H31Z", Brown);
        Shape("M51 203 H65 V221 H51Z", "fff0a0");
        Shape("M34 140 L58 130 L82 140 L76 158 L66 148 L58 162 L50 148 L40 158Z", Green);
        Shape("M30 90 Q22 126 36 130 L80 130 Q94 126 86 90Z", "c8641c");
        Shape("M35 92 Q32 136 58 138 Q84 136 81 92Z", Skin);
        Shape("M72 70 Q80 30 106 22 Q106 58 78 78Z", Red);
        Shape("M20 96 Q34 84 38 74 Q48 50 64 42 Q76 62 80 80 L98 94 Q58 102 20 96Z", Green);
        Shape("M35 80 Q58 86 80 80 L84 88 Q58 94 31 88Z", Yellow);
        foreach (float x in (ReadOnlySpan<float>)[47, 69])
        {
            c.Oval(x, 108, 2.8f, 4, Ink.Fill(Ink.Night));
            // The face is centred on x = 58, half of Width. A third of the eye's distance from
            // there is added, so the cheeks sit further out: at about 43.3 for the eye at 47, and
            // 72.7 for the one at 69.
            c.Disc(x + (x - 58) / 3, 119, 5.5f, Ink.Fill(Ink.Rgb("ff8a7a", 0.7f)));
        }
        Shape("M37 146 Q14 170 18 184 L28 184 L42 166Z", Yellow);
        Shape("M80 146 Q94 180 70 180 L42 164 L47 154 L72 164Z", Red);
        Shape("M55 123 L61 127 L17 198 L6 190Z", "fff0a0");
        Shape("M34 155 a7 7 0 1 0 14 0 a7 7 0 1 0 -14 0Z", Skin);
        Shape("M16 179 a7 7 0 1 0 14 0 a7 7 0 1 0 -14 0Z", Skin);

        void Shape(string outline, string color)
        {
            using SKPath path = Shapes.Svg(outline);
            // The dark outline comes first and the fill covers its inner part, so only the rim
            // shows. The fill's gradient spans the bounds of the shape itself, so small and large
            // shapes get the same shading from light to dark.
            c.Draw(path, Ink.Around(Ink.Rgb("3a1c10"), 3.5f));
            c.Draw(path, Ink.Down(path.Bounds.Top, path.Bounds.Bottom, Ink.Rgb(color).Lighter(0.2f), Ink.Rgb(color), Ink.Rgb(color).Darker(0.15f)));
        }
    }
}
