/*
 * Describes how machine 1007 looks and fills in fields that its SlotMachine1007 needs to run.
 * Bundle hands Cabinet a theme, a callback that builds the extra parts, and a change to the
 * layout. In the callback, AddGarlands and Tower supply decoration, AddReel makes the reel in the
 * tower and gives the machine its reel, strip, cover and light, and AddRinging returns the effect
 * whose clips the machine starts by name. The parts of the tower are children of one transform, so
 * they are placed relative to TowerX and ReelY.
 */
namespace Pelmora.Content.S1007;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1007;
using static Pelmora.Contract.Sheet1007;

/// <summary>Bell Boulevard: a brass cabinet beside a bell tower, which has a reel in the place of its clock.</summary>
public static class Looks1007
{
    /// <summary>The tower stands on the pavement, which only a high window shows.</summary>
    const float TowerX = -272, ReelY = -32, TowerHeight = 634;

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1007>(Sheet, new Theme("Bell Boulevard")
    {
        Scenery = Scenery.Village,
        OwnScenery = Boulevard1007.Paint,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Drums,
        Frame = FrameStyle.Brass,
        Mood = Mood.Bright,
        Typeface = Typeface.Regal,
        Plate = PlateShape.None,
        Wild = Badge.Burst,
        Main = Color.Hex("146a4a"),
        Accent = Color.Hex("ffd24a"),
        Hero = "bell + ribbon@hat",
    }, cabinet =>
    {
        SlotMachine1007 machine = cabinet.Machine;
        // Bell is 7, so symbols 1 to 7 get the Etc1 look, which the machine's ExReelSpinState
        // shows on winning symbols. The blank and the multipliers, 8 to 13, don't get it.
        foreach (SymbolSheet symbol in Sheet.Symbols.Where(symbol => symbol.Id <= Bell))
            cabinet.AddLook(symbol.Id, SymbolVisualType.Etc1, Pose.Glow);
        machine.spinSoundList = [machine.Sound(Sounds.Whoosh), machine.Sound(Sounds.Flip), machine.Sound(Sounds.Fly)];
        machine.exReelSpinSound = machine.Sound(Sounds.Anticipation);
        machine.exReelStopSound = machine.Sound(Sounds.LevelUp);

        // Two waits in a row: 0.6 s until the tower lights up, and 0.6 s more until its reel
        // starts.
        machine.exReelStartDelay = machine.exReelStartDelay2 = 0.6f;
        machine.exReelResultDelay = 0.8f;
        cabinet.Title.Scaled(0.86f);
        Transform dots = cabinet.Item.Child<Transform>("bulbs");
        dots.Animate(new Clip("Run", 1.5f).Chasing(cabinet.BulbsAround(dots, cabinet.Theme.Accent)));

        cabinet.AddPaintwork(Shades.Of(Ink.Rgb("0c7a50")));
        AddGarlands(machine, cabinet.Theme);
        Transform tower = machine.Child<Transform>("tower").At(TowerX, ReelY);
        // Taking off half the height keeps the top of the picture 314 above the reel's middle
        // whatever TowerHeight is; here the centre lands at 314 - 317 = -3. The arch, around y 162
        // in the picture, then lies about 152 up, where the bell is hung.
        tower.Sprite(Tower(), SortingOrders.ReelGround - 2).At(0, 314 - TowerHeight / 2);
        tower.Sprite(Art.Icon("bell + ribbon@hat", 96), SortingOrders.ReelGround - 1).At(0, 150).Swaying(5);
        AddReel(cabinet, tower.Child<Transform>("window").Scaled(1.2f));
        machine.exReelEffect = AddRinging(cabinet.Theme, tower);

        // The sign belongs to the canvas and not to the tower, so a change of ReelY doesn't move
        // it.
        Image sign = cabinet.Canvas.GlassPanel(cabinet.Theme, "BELL REEL", 270, 124).At(TowerX, -182);
        cabinet.SymbolPicture(sign, Bell, 0.46f).At(-86, -14);
        sign.Label("BELL WINS PAY", 22).At(28, -2, 166, 26);
        // Written by hand, so it must agree with the first and last of Factors, 2 and 25.
        sign.Title("X2 TO X25", 26).At(28, -28, 166, 30);
    }, layout => layout with { Cell = new(132, 118), Center = new(120, -58) });

    /// <summary>Strings of bulbs across the street.</summary>
    static void AddGarlands(SlotMachine1007 machine, Theme theme)
    {
        const int Strings = 5, Bulbs = 8;
        const float Wide = 312, High = 276, Sag = 46;
        Transform street = machine.Child<Transform>("garlands");
        // A quadratic curve dips halfway to its control point: with the ends at 2 and the control
        // point at 94 the middle is at 48, which is Sag below the ends. One sprite serves all five
        // strings.
        Sprite wire = Art.Draw(new Picture("bulb-wire", Wide, Sag + 8, c =>
        {
            using SKPath line = Shapes.Traced($"M0 2 Q{Wide / 2} {2 * Sag + 2} {Wide} 2");
            c.Draw(line, Ink.Line(Ink.Rgb("120a3a"), 3));
        }));
        List<Vector2> places = [];
        for (int i = 0; i < Strings; i++)
        {
            // Centres the row of strings on 0: -624, -312, 0, 312 and 624.
            float middle = (i - (Strings - 1) / 2f) * Wide;
            street.Sprite(wire, SortingOrders.Background + 1, "wire").At(middle, High - Sag / 2 - 2);
            // The value along is the share of the way through a string: 0.0625, 0.1875 and so on
            // to 0.9375. The term 4 * Sag * along * (1 - along) is the wire's own parabola, 46
            // deep at 0.5, and the 6 hangs the bulbs just below it.
            for (float along = 0.5f / Bulbs; along < 1; along += 1f / Bulbs)
                places.Add(new(middle + (along - 0.5f) * Wide, High - 4 * Sag * along * (1 - along) - 6));
        }
        street.Animate(new Clip("Glow", 2.4f).Chasing(street.Bulbs(places, theme.Accent, SortingOrders.Background + 2)));
    }

    /// <summary>The dark wall behind the bell reel.</summary>
    static Sprite Niche(Vector2 cell) => Art.Draw(new Picture("bell-niche", cell.X, cell.Y, c =>
    {
        SKRect wall = SKRect.Create(cell.X, cell.Y);
        c.Box(wall, 0, Ink.Round(wall.MidX, wall.MidY, cell.X * 0.75f, Ink.Rgb("2ee0a0"), Ink.Rgb("0e8a66"), Ink.Rgb("043c34")));
        // Twelve beams, 30 degrees apart, have their tips at the centre. They are cell.X long, 132
        // against about 89 from centre to corner, so they run past the edges. Save and Restore
        // keep one turn from adding to the next.
        for (int ray = 0; ray < 12; ray++)
        {
            using SKPath beam = Treasures.Polygon([new(-7, -cell.X), new(7, -cell.X), new(0, 0)]);
            c.Save();
            c.Translate(wall.MidX, wall.MidY);
            c.RotateDegrees(ray * 30);
            c.Draw(beam, Ink.Fill(Ink.Rgb("c8ffd8", 0.25f)));
            c.Restore();
        }
    }));

    static void AddReel(Cabinet<SlotMachine1007> cabinet, Transform place)
    {
        SlotMachine1007 machine = cabinet.Machine;
        Vector2 cell = cabinet.Layout.Cell;
        place.Sprite(Niche(cell), SortingOrders.ReelGround, "niche");
        cabinet.AddRim(place, cell);
        // AddReels builds a whole group, of which just the one reel is wanted. The object two
        // levels above the reel is moved to place before the group is destroyed, so that the reel
        // doesn't go with it.
        ReelGroup group = cabinet.AddReels(place, Extra with { SingleCells = true });
        machine.exReel = (VerticalReel)group.reelInfoList[0].reel;
        machine.exReel.Transform.Parent!.Parent!.SetParent(place, false);
        group.SceneObject.DestroyNow();
        machine.exReelStrip = Extra.Strips[0];

        SpriteMask opening = place.Child<SpriteMask>("opening");
        opening.sprite = Art.White();
        // The sprite spans Size / PixelsPerUnit units, so dividing the wanted size by that gives
        // the scale at which the mask fits the cell.
        opening.Transform.LocalScale = new Vector3(cell * Placing.Unit * opening.sprite.PixelsPerUnit / opening.sprite.Size, 1);
        // The machine fades this cover to 0 when the reel wakes and to exReelDimOffAlpha when it
        // rests. The light below goes the opposite way.
        machine.exReelDim = place.Sprite(Art.White(), SortingOrders.Dim, "dim").Sized(cell.X, cell.Y).Tinted(Color.Hex("04140e"));
        machine.exReelDimOffAlpha = 0.5f;
        machine.exReelLight = place.Halo(SortingOrders.Frame + 1).Sized(cell.X + 70, cell.Y + 70).Tinted(Color.Hex("b87410"));
    }

    /// <summary>
    /// Builds the big ringing bell in front of the tower's smaller one. The clip names must match
    /// those the machine plays: appear as the tower lights up, win while its reel spins, stop once
    /// that has halted. The words are held at scale 0 in the first two and show in stop.
    /// </summary>
    static SkeletonAnimation AddRinging(Theme theme, Transform tower)
    {
        // The yoke is the pivot: the bell hangs 46 below it, so turning the yoke makes the bell
        // swing.
        Transform parts = SceneObject.Blueprint("ringing").Transform, yoke = parts.Child<Transform>("yoke").At(0, 200);
        SpriteRenderer rays = parts.Light(Art.Rays(), theme.Accent, 330, 0).At(0, 150), flash = parts.Light(Art.Glow(), Color.White.WithAlpha(0), 300, 2);
        yoke.Sprite(Art.Icon("bell + ribbon@hat", 140), 1).At(0, -46);
        SpriteRenderer words = parts.Sprite(Art.Plate(Tone.Red), 3, "words").At(0, -77, 206, 50);
        words.Sprite(Art.Logo(theme with { Name = "All Wins" }, 166, 38), 4);
        return (SkeletonAnimation)new Figure("ringing", parts).Moves(
            new Clip("appear", 0.6f).Scale(yoke, 0.7f, 1, Ease.OutBack).Turn(yoke, 0, 0).Scale(rays, 0, 1).Fade(flash, 1, 0).Scale(words, 0, 0),
            Swing(new Clip("win", 0.4f), 26).Beating(flash, 0.12f).Scale(words, 0, 0),
            Swing(new Clip("stop", 1.2f), 8).Fade(flash, 0, 0).Pulse(words)).PutInto(tower, SortingOrders.Display + 2);

        // Swings from -degrees to degrees and back, so a loop ends where it began. In win that is
        // 26 degrees within 0.4 s, in stop a calmer 8 within 1.2 s.
        Clip Swing(Clip clip, float degrees) => clip.Turn(rays, 0, 360f / 14, Ease.Linear).Scale(yoke, 1, 1).Scale(rays, 1, 1)
            .Along(yoke, AnimatedProperty.RotationZ, (0, -degrees), (clip.Seconds / 2, degrees), (clip.Seconds, -degrees)).Loops();
    }

    static Sprite Tower() => Art.Draw(new Picture("bell-tower", 290, TowerHeight, c =>
    {
        Shades brick = Shades.Of(Ink.Rgb("a8543a")), copper = Shades.Of(Ink.Rgb("1f9a72")), gold = Shades.Of(Tone.Gold), stone = Shades.Of(Ink.Rgb("c8b098"));
        SKRect wall = new(30, 90, 260, TowerHeight - 20);
        c.Box(wall.Grown(3), 4, Ink.Fill(brick.Edge));
        c.Box(wall, 2, Ink.Shade(Ink.Across(wall.Left, 0, wall.Right, 0, brick.Dark, brick.Light, brick.Main, brick.Dark)));
        using SKPath face = Shapes.Rounded(wall, 2), arch = Shapes.Svg("M82 222 V160 A63 58 0 0 1 208 160 V222 Z"), roof = Shapes.Svg("M8 96 Q110 70 145 12 Q180 70 282 96 Z");
        c.Within(face, () =>
        {
            // Five bricks of 46 fill the wall's 230, and the sixth closes the gap that odd rows,
            // moved left by 23, would leave at the right. The 24 rows of 22 make 528 for a wall
            // 524 high; Within cuts off what sticks out.
            for (int row = 0; row < 24; row++)
                for (int i = 0; i < 6; i++)
                    c.Box(SKRect.Create(wall.Left + i * 46 - row % 2 * 23, wall.Top + row * 22, 46, 22), 3, Ink.Line(brick.Edge.Fade(0.4f), 2));
        });
        c.Draw(arch, Ink.Around(gold.Edge, 16));
        c.Draw(arch, Ink.Around(gold.Main, 11));
        c.Draw(arch, Ink.Round(145, 170, 90, copper.Dark, Ink.Night));
        c.Draw(roof, Ink.Around(copper.Edge, 6));
        c.Draw(roof, Ink.Shade(Ink.Across(8, 0, 282, 0, copper.Dark, copper.Light, copper.Main, copper.Dark)));
        foreach (float y in (float[])[88, 218])
            c.Box(SKRect.Create(14, y, 262, 12), 6, Ink.Down(y, y + 12, gold.Shine, gold.Main, gold.Dark));
        // The lower step, grown by 3 for its edge, ends at TowerHeight - 1, just inside the
        // picture.
        foreach ((float edge, float top) in (ReadOnlySpan<(float, float)>)[(18, TowerHeight - 48), (6, TowerHeight - 26)])
        {
            SKRect step = new(edge, top, 290 - edge, top + 22);
            c.Box(step.Grown(3), 5, Ink.Fill(stone.Edge));
            c.Box(step, 3, Ink.Down(step.Top, step.Bottom, stone.Light, stone.Main, stone.Dark));
        }
        c.Disc(145, 12, 10, Ink.Round(142, 9, 12, gold.Shine, gold.Main, gold.Dark));
    }));
}
