/*
 * Gives the honey machine its look and sound: a theme for the cabinet, then a setup step that
 * fills in the machine's settings. The setup takes symbol ids from Sheet1004, hands them to the
 * machine as text and calls AddHoney once for each of the two honey wilds, so both get the same
 * turning scene with their own picture. AddHoney reads swStartDelay from the machine, which ties
 * the blow in the scene to the shock wave in SlotMachine1004. Comb and PaintWax share DrawCells,
 * one for the patch behind a turning hive, the other for the ground of the reels.
 */
namespace Pelmora.Content.S1004;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1004;

/// <summary>Honey Hollow: bees swarm around a hive until a pot of honey bursts from it and sticks to the reels.</summary>
public static class Looks1004
{
    /// <summary>
    /// The keys of Icons and Stones are symbol names from Sheet1004, so a symbol renamed there must
    /// be renamed here too.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1004>(Sheet1004.Sheet, new Theme("Honey Hollow")
    {
        Scenery = Scenery.Farm,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Arch,
        Frame = FrameStyle.Gold,
        Ground = ReelGround.Velvet,
        OwnGround = PaintWax,
        Letters = LetterSet.Jewels,
        Plate = PlateShape.Hexagon,
        Typeface = Typeface.Comic,
        Setting = LogoSetting.Arched,
        Mood = Mood.Sweet,
        Main = Color.Hex("d98a12"),
        Accent = Color.Hex("fff06a"),
        FeatureTint = Color.Hex("14066cd0"),
        Hero = "Queen Bee",
        Icons = new()
        {
            ["Queen Bee"] = "honeybee + crown@30,12,40,-14",
            ["Ladybug"] = "lady-beetle",
            ["Bee"] = "honeybee",
            ["Hive"] = "beehive + honeybee@right",
            ["Golden Honey"] = "honey-pot + crown@50,8,44",
            ["Wild Honey"] = "honey-pot",
        },
        Stones = new() { ["Bee"] = Tone.Blue, ["Golden Honey"] = Tone.Red, ["Wild Honey"] = Tone.Purple },
    }, cabinet =>
    {
        SlotMachine1004 machine = cabinet.Machine;
        machine.reelEffect = machine.GetComponentInChildren<ReelEffect>()!;

        // What lies below sticky wilds is drawn by chance, and not kept.
        machine.MayLack(Proofs.SamePicture);
        // The sheet holds ids as numbers and the machine as text, which it parses again when it
        // rewrites the symbols of a spin.
        machine.wild1ID = $"{Sheet1004.FirstWild}";
        machine.wild2ID = $"{Sheet1004.LaterWild}";
        machine.sctterID = $"{Sheet1004.Hive}";
        // Wilds and scatters are left out, so the random symbol put below a sticky wild is never a
        // hive that would have to be turned.
        machine.otherSymbolIDs = [.. Sheet1004.Sheet.Symbols.Where(symbol => symbol.Kinds == SymbolKinds.None).Select(symbol => $"{symbol.Id}")];
        machine.shurikenSfxPlayer1 = machine.Sound(Sounds.Magic);
        machine.shurikenSfxPlayer2 = machine.Sound(Sounds.WildLand);
        AddHoney(cabinet, Sheet1004.FirstWild);
        AddHoney(cabinet, Sheet1004.LaterWild);
        cabinet.AddMascot("teddy-bear + honey-pot@right", isRight: false, 170, pedestal: 130);
        cabinet.AddMascot("honeybee + crown@30,12,40,-14", isRight: true, 150);
        cabinet.AddStartPopup<SlotGame.Popup.FreeSpinPopup>(SlotMachine.POPUP_NAME_FREE, "FREE SPINS", card => card.Caption.Content = "EVERY HIVE BECOMES A STICKY WILD");
    });

    /// <summary>The hive shakes in a swarm, turns into the wild, rises, and comes down with the shock wave.</summary>
    static void AddHoney(Cabinet<SlotMachine1004> cabinet, int id)
    {
        // Drawn from back to front: comb, hive, wild, wave, bees. The bees come last so that they
        // pass over the hive while it changes.
        const int Order = SortingOrders.WinningSymbol + 5, Bees = 5;
        const float Turn = 0.8f;
        // The shock wave waits for this same delay. Taking the value from the machine keeps the
        // blow and the knocked symbols together when the delay changes.
        float slam = cabinet.Machine.swStartDelay;
        Vector2 cell = cabinet.Layout.Cell;
        Symbol symbol = cabinet.Symbol(id);
        Transform look = symbol.Child<Transform>("Sticky"), swarm = look.Child<Transform>("swarm");
        SpriteRenderer comb = look.Sprite(Comb(cell), Order - 1, "comb");
        SpriteRenderer hive = look.Sprite(Picture(Sheet1004.Hive), Order, "hive"), wild = look.Sprite(Picture(id), Order + 1, "wild");
        SpriteRenderer wave = look.Sprite(Art.Glow(), Order + 2, "wave").Tinted(cabinet.Theme.Accent);
        wave.SharedMaterial = LightParts.Shining();
        // Five arms stand 72 degrees apart, each with a bee 76 from the middle. Turning the swarm
        // therefore sends the bees round the hive in a circle.
        for (int i = 0; i < Bees; i++)
            swarm.Child<Transform>("arm").Turned(i * 360f / Bees).Sprite(Art.Icon("honeybee", 46), Order + 3).At(0, 76);
        SlotGame.Sound.SoundPlayer thud = look.Add<SlotGame.Sound.SoundPlayer>();
        thud.audioItems[0].value = Sounds.Slam;
        // With a slam at 1.8 the clip lasts 2.3 seconds. The hive rocks between -8 and 8 degrees
        // every 0.1 seconds until 0.8, when it is hidden and the wild grows from nothing under a
        // flash of the wave. The wild swells to 1.45 by 1.65, drops to 0.9 at 1.8 with the thud
        // and the second flash, and settles at 1 by 2.0.
        look.Animate(new Clip("Turn", slam + 0.5f).Call(slam, thud.Play).Fade(comb, 1, 1)
            .Along(hive, AnimatedProperty.RotationZ, [.. Enumerable.Range(0, 9).Select(i => (Turn * i / 8, i % 2 * 16 - 8f))]).Hide(hive, Turn)
            .Along(wild, AnimatedProperty.Scale, (Turn, 0), (Turn + 0.25f, 1.3f), (slam - 0.15f, 1.45f), (slam, 0.9f), (slam + 0.2f, 1))
            .Turn(wild, 360, 0, Ease.OutCubic, Turn, slam - 0.3f)
            .Turn(swarm, 0, 720, Ease.InQuad, 0, slam).Along(swarm, AnimatedProperty.Scale, (0, 0), (0.3f, 1), (slam - 0.2f, 1.4f), (slam, 0))
            .Along(wave, AnimatedProperty.Alpha, (Turn - 0.1f, 0), (Turn, 1), (Turn + 0.3f, 0), (slam - 0.02f, 0), (slam, 1), (slam + 0.5f, 0))
            .Along(wave, AnimatedProperty.Scale, (slam, 2), (slam + 0.5f, 6)));
        symbol.Look(SymbolVisualType.Sticky, look);
        cabinet.AddStickyGround(id, Color.Hex("e89a14"));

        Sprite Picture(int shown) => Art.Symbol(cabinet.Theme, Sheet1004.Sheet.FindSymbol(shown)!, cell).Idle;
    }

    /// <summary>Dark old wax, before which letters and lines of light stand out.</summary>
    static void PaintWax(SKCanvas c, SKRect reel)
    {
        c.Box(reel, 0, Ink.Down(reel.Top, reel.Bottom, Ink.Rgb("3a1804"), Ink.Rgb("5c2c0a"), Ink.Rgb("5c2c0a"), Ink.Rgb("3a1804")));
        DrawCells(c, reel, Ink.Rgb("8a4a14", 0.5f), Ink.Rgb("6e380e", 0.5f));
    }

    static Sprite Comb(Vector2 cell) => Art.Draw(new Picture("honeycomb", cell.X, cell.Y, c =>
    {
        Shades honey = Shades.Of(Tone.Gold);
        SKRect box = SKRect.Create(cell.X, cell.Y);
        c.Box(box, 6, Ink.Fill(honey.Dark));
        DrawCells(c, box, honey.Light, honey.Main);
    }));

    static void DrawCells(SKCanvas c, SKRect box, SKColor light, SKColor dark)
    {
        // Centres are 32.4 apart in a row and rows are 28.08 apart. With odd rows shifted by 16.2,
        // a cell is about 32.4 from its neighbours in the next row as well, which keeps the comb
        // even.
        const float Radius = 18, Across = Radius * 1.8f, Down = Radius * 1.56f;
        for (int row = 0; row * Down < box.Height + Radius; row++)
        {
            for (int column = 0; column * Across < box.Width + Radius; column++)
            {
                // Adding Radius to both loop limits carries the pattern past the right and bottom
                // edges, so no bare strip is left there. Drawing at Radius - 1 leaves a seam
                // between cells.
                float x = box.Left + (column + row % 2 * 0.5f) * Across, y = box.Top + row * Down;
                using SKPath wax = Shapes.Star(x, y, Radius - 1, 3, 1);
                c.Draw(wax, Ink.Down(y - Radius, y + Radius, light, dark));
            }
        }
    }
}
